/*
 * Fills the list of hidden gifts, presses the button of the panel that shows them, and checks what
 * reaches the gift box.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CMysticalGiftLayer.h"
#include "Tests/Support/PanelTest.h"

namespace
{
class MysticalGiftTest : public PanelTest
{
protected:
    // The service is one instance for the whole program. Destroying it before and after a test
    // keeps gifts from leaking into the next, and the destructor here runs before the one of
    // PanelTest.
    MysticalGiftTest() { CGiftService::destroy(); }
    ~MysticalGiftTest() override { CGiftService::destroy(); }

    // The count is a text, stored under the key "qty".
    static void add(int id, const char* name, const char* count)
    {
        const auto gift = engine::Ref<StoreData>::adopt(new StoreData);
        gift->setId(id);
        gift->setName(name);
        gift->setStringValue("qty", count);
        CGiftService::instance()->getMysticalGiftList()->addObject(gift);
    }
};
}

TEST_F(MysticalGiftTest, ThePanelPutsWhatItShowsIntoTheGiftBox)
{
    add(2105, "Milk", "3");
    add(9999998, "Empty parcel", "1");
    add(2211, "Cheese", "5");
    add(2110, "Bread", "2");
    CMysticalGiftLayer* const panel = CMysticalGiftLayer::create();
    ASSERT_TRUE(panel);
    stage.add(panel);
    stage.run(20);
    stage.save("mystical-gifts");

    CGiftService* const gifts = CGiftService::instance();
    engine::Node* const menu = panel->getPanel()->childByTag(0);
    // The handler is called directly with the button, so no tap has to hit it.
    panel->onMenuPressed(menu->childByTag(1));
    EXPECT_EQ(gifts->getGiftItemCountById(2105, false), 3);
    EXPECT_EQ(gifts->getGiftItemCountById(2211, false), 5);
    // The gift box was empty before, so 4 hidden gifts less the parcel make 3 entries.
    EXPECT_EQ(gifts->getGiftMap(false).size(), 3u) << "the empty parcel is nothing";
    // The list is emptied as well, so the same gifts cannot be handed out again.
    EXPECT_EQ(gifts->getMysticalGiftList()->count(), 0);
}
