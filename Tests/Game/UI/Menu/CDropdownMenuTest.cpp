/*
 * Opens a menu of coloured sheets, picks one with the finger and opens the menu again. Words
 * supplies the items and Choice records the tag of the one picked; the menu calls both.
 */
#include "Game/UI/Menu/CDropdownMenu.h"

#include "Engine/Files/Files.h"
#include "Engine/Scene/ColorLayer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
/// Seven items in three columns.
class Words : public CDropdownMenuData
{
public:
    Words()
    {
        setItemColumnCount(3);
        setItemCount(7);
        setItemSize({100, 40});
        setBGFrameName("button_gray1.png");
    }
    engine::Node* dropdownMenuItemAtIndex(unsigned, const engine::Size& size, CDropdownMenu* menu) override
    {
        // A node from the menu's queue is used again when there is one. Otherwise a sheet is made,
        // 8 smaller than its cell so that gaps show. It gets no tag here: the menu has to number
        // the items itself.
        engine::Node* const used = menu->dequeueItem();
        reused += used != nullptr;
        return used ? used : engine::ColorLayer::create({200, 100, 50, 255}, size.width - 8, size.height - 8);
    }
    int reused = 0;
};

class Choice : public CDropdownMenuDelegate
{
public:
    void onSelectDropdownMenuItem(engine::Node* item) override { chosen = item->getTag(); }
    int chosen = -1;
};
}

TEST(CDropdownMenu, UnfoldsAndTellsWhatTheFingerLeavesOn)
{
    const GameServices services;
    Stage stage({1138, 640});
    engine::Files::addSearchPath("images");
    services->getGraphicsContext()->init();
    services->getTextureManager()->loadTextureSheet("general.plist");

    Words words;
    Choice choice;
    CDropdownMenu* const menu = CDropdownMenu::create(&words, &choice);
    ASSERT_TRUE(menu);
    menu->setPosition(240, 300);
    stage.add(menu);
    stage.run();
    stage.tap({240, 280});
    EXPECT_EQ(choice.chosen, -1) << "closed";

    menu->showDropdownMenu(true);
    stage.run(30);
    stage.save("dropdown");
    const auto place = [menu](unsigned index)
    { return menu->convertToWorldSpace(menu->getMenuItemByIndex(index)->getPosition()); };
    // With three columns, item 3 lies under 0 and item 5 under 2.
    EXPECT_GT(place(0).y, place(3).y);
    // The item under the finger when it lifts counts, not the one where it came down.
    stage.drag(place(2), place(5));
    EXPECT_EQ(choice.chosen, 5);
    EXPECT_FALSE(menu->getIsShowed());

    // Recreating asks for all seven items again, and each has to come out of the queue instead of
    // being made anew.
    menu->setNeedRecreate(true);
    menu->showDropdownMenu(true);
    EXPECT_EQ(words.reused, 7);
}
