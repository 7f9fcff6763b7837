/*
 * Plays a whole dialog on a stage with simulated touches: a list of buttons over a mask, and below
 * both a map with a button of its own. Shop and Farm record what reaches them. While the dialog
 * shows, a touch ends at the list or the mask; once it is hidden the map's button gets the tap,
 * and when that button is disabled the map layer does.
 */
#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scroll/TableView.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
constexpr int maskPriority = -2000500000;
constexpr Size row = {200, 40};
constexpr Point corner = {140, 60}; ///< of the list

/// What lies below a dialog: a map that is panned, and a button on it.
class Farm : public Layer
{
public:
    int touches = 0;
    int presses = 0;

    void touchesBegan(Set*, Event*) override { ++touches; }
    void touchesMoved(Set*, Event*) override { ++touches; }
    void press(Object*) { ++presses; }
};

/// A list of buttons as wide as itself, whose presses a scroll drops.
class Shop : public Object, public TableViewDataSource
{
public:
    // Must be set before the first press, because buy() asks it whether the list was scrolled.
    TableView* list = nullptr;
    std::vector<int> bought;

    Size cellSizeForTable(TableView*) override { return row; }
    unsigned numberOfCellsInTableView(TableView*) override { return 30; }
    TableViewCell* tableCellAtIndex(TableView*, unsigned index) override
    {
        MenuItem* const button = MenuItem::create({this, &Shop::buy});
        // The button fills its row, so a drag in the list has to begin on a button.
        button->setContentSize(row);
        // The tag carries the row's index to buy(), which gets nothing but the button.
        button->setTag(static_cast<int>(index));
        button->setPosition({row.width / 2, row.height / 2});
        Menu* const menu = Menu::create();
        menu->setPosition(Point());
        menu->addChild(button);
        TableViewCell* const cell = TableViewCell::create();
        cell->addChild(menu);
        return cell;
    }
    void buy(Object* button)
    {
        if (!list->isScrollYMoved())
            bought.push_back(static_cast<Node*>(button)->getTag());
    }
};
}

TEST(Dialog, AButtonInItsListActsAndNothingBelowItsMaskDoes)
{
    Stage stage;
    const Ref<Farm> farm = Ref<Farm>::adopt(new Farm);
    farm->init();
    farm->setLowestOrder(true);
    farm->setTouchEnabled(true);
    MenuItem* const plot = MenuItem::create({farm.get(), &Farm::press});
    plot->setContentSize({480, 320});
    farm->addChild(Menu::create());
    static_cast<Menu*>(farm->getChildren()->first())->addChild(plot);
    stage.add(farm);

    const Ref<Shop> shop = Ref<Shop>::adopt(new Shop);
    Node* const dialog = Node::create();
    ColorLayer* const mask = ColorLayer::create({0, 0, 0, 150});
    mask->setTouchMode(TouchMode::OneByOne);
    mask->setTouchPriority(maskPriority);
    mask->setTouchEnabled(true);
    dialog->addChild(mask, -1);
    shop->list = TableView::create(shop, {row.width, 5 * row.height});
    shop->list->setFillOrder(FillOrder::TopDown);
    shop->list->setPosition(corner);
    shop->list->reloadData();
    dialog->addChild(shop->list);
    stage.scene()->addChild(dialog, 20);
    stage.run(2);

    // Five rows of 40 show and y grows upwards, so the middle of the top row is 180 above the
    // corner, at (240, 240).
    const Point firstRow = corner + Point(100, 4.5f * row.height);
    const Point beside = {20, 20};
    stage.tap(firstRow);
    EXPECT_EQ(shop->bought, std::vector{0});

    // The finger goes up by 80, which scrolls the list by two rows, and the run afterwards gives
    // it time to come to rest.
    stage.drag(firstRow - Point(0, 2 * row.height), firstRow);
    stage.run(300);
    EXPECT_EQ(shop->bought, std::vector{0}) << "a drag that began on a button buys nothing";
    stage.tap(firstRow);
    ASSERT_EQ(shop->bought.size(), 2u);
    // At least rows 0 and 1 have left the top; the list may have run on further after the drag.
    EXPECT_GE(shop->bought[1], 2);

    stage.tap(beside);
    stage.drag(beside, {400, 20});
    // Counts the whole test so far, the touches on the list as well as those beside it.
    EXPECT_EQ(farm->touches + farm->presses, 0);

    // The dialog is still in the scene, but hidden its list and mask must let touches pass.
    dialog->setVisible(false);
    stage.tap(firstRow);
    EXPECT_EQ(shop->bought.size(), 2u);
    EXPECT_EQ(farm->presses, 1);
    dialog->removeFromParent();
    // A disabled button no longer takes the touch, so the layer gets the one touchesBegan of the
    // tap.
    plot->setEnabled(false);
    stage.tap(beside);
    EXPECT_EQ(farm->touches, 1);
}
