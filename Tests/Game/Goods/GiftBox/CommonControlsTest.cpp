/*
 * Runs a switch and a list on a stage and checks them after taps, drags and direct calls. The
 * fixture makes the images ready before a test builds its control. Owner counts the changes that
 * the switch reports, and Tiles supplies the list with its items.
 */
#include "Engine/Files/Files.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Scene/ColorLayer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Goods/GiftBox/CCheckBox.h"
#include "Game/Goods/GiftBox/CListView.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
class ControlsTest : public testing::Test
{
protected:
    ControlsTest()
    {
        engine::Files::addSearchPath("images");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
    }

    // Declared before the stage, so it is built first and destroyed last.
    const GameServices services;
    Stage stage{{1138, 640}};
};

struct Owner : engine::Object
{
    void onChanged(engine::Object*) { ++changes; }
    int changes = 0;
};

class Tiles : public IListViewDelegate
{
public:
    int getItemWidth() const override { return 100; }
    int getItemHeight() const override { return 80; }
    int getItemCount() const override { return count; }
    engine::Node* getItemAtIndex(int index) override
    {
        engine::Node* const item = engine::Node::create();
        engine::ColorLayer* const tile =
            engine::ColorLayer::create({static_cast<uint8_t>(30 * index), 150, 200, 255}, 90, 70);
        // The tile hangs down from the item's origin, and with its 90 by 70 it leaves a gap of 10
        // in a place of 100 by 80.
        tile->setPosition(0, -70);
        item->addChild(tile);
        return item;
    }
    int count = 7;
};
}

TEST_F(ControlsTest, ASwitchTakesTapsAndDragsOfItsKnob)
{
    Owner owner;
    const auto box = engine::Ref<CCheckBox>::adopt(new CCheckBox(&owner, {&owner, &Owner::onChanged}, false));
    box->setPosition(569, 320);
    stage.add(box);
    stage.run(20);
    stage.tap({569, 320});
    EXPECT_TRUE(box->isChecked());
    EXPECT_EQ(owner.changes, 1);
    stage.run(20);
    stage.save("switch");

    // The knob stands on the right now, and leaves the switch with the finger.
    const float knob = 569 + box->getMenuItem()->getContentSize().width / 2 - 20;
    stage.drag({knob, 320}, {300, 320});
    EXPECT_FALSE(box->isChecked());
    EXPECT_EQ(owner.changes, 2);
    // A change made by code flips the state without telling the owner, so the count stays at 2.
    box->switchState();
    EXPECT_TRUE(box->isChecked());
    EXPECT_EQ(owner.changes, 2);

    // Whoever pulls a list that is at its end leaves the switch, too.
    stage.run(20);
    for (const float aside : {0.f, 12.f})
        stage.drag({knob - aside, 320}, {knob - aside, 500});
    EXPECT_TRUE(box->isChecked());
    EXPECT_EQ(owner.changes, 2);
}

TEST_F(ControlsTest, AListMakesRowsScrollsToAnItemAndClosesGaps)
{
    Tiles tiles;
    const engine::Ref<CListView> list = CListView::node({{300, 200}, {324, 160}});
    list->setListViewDelegate(&tiles);
    list->selectItem(6);
    stage.add(list);
    stage.run();
    stage.save("list");
    // Three items of 100 fit into the width of 324, so 7 items need 3 rows: 3 * 80 = 240. Item 3
    // begins the second row, at 240 - 80 = 160, and an item is widened to 324 / 3 = 108.
    EXPECT_FLOAT_EQ(list->getContentSize().height, 240);
    EXPECT_EQ(list->getItem(3)->getPosition(), engine::Point(0, 160));
    EXPECT_FLOAT_EQ(list->getItem(0)->getContentSize().width, 108);
    EXPECT_EQ(list->getContentOffset(), engine::Point()) << "the last row, without a gap below it";

    const engine::Ref<engine::Node> second = list->getItem(1);
    const engine::Point first = list->getItem(0)->getPosition();
    list->removeAtIndex(0);
    EXPECT_EQ(second->getPosition(), first);
    // The tag follows the item's index, which the removal has changed from 1 to 0.
    EXPECT_EQ(second->getTag(), 0);

    tiles.count = 0;
    list->update();
    // Without items the content is still as tall as the view.
    EXPECT_FLOAT_EQ(list->getContentSize().height, 160);
}
