/*
 * Checks a table view that lays its cells out in several columns: first the sums that lead from an
 * index to a place and back, then which cells exist while the table is shown, tapped and dragged.
 * Shelf supplies the cells and notes what is asked of it, and Table opens up the inner methods.
 * The fixture joins them with three columns of 100x50 cells in a view of 310x120.
 */
#include "engine-additions/CustomColumnTableView.h"

#include "Engine/Scene/ColorLayer.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;

namespace
{
class Shelf : public TableViewDataSource, public TableViewDelegate
{
public:
    Size cellSizeForTable(TableView*) override { return {100, 50}; }
    unsigned numberOfCellsInTableView(TableView*) override { return count; }
    TableViewCell* tableCellAtIndex(TableView*, unsigned index) override
    {
        ++made;
        TableViewCell* const cell = TableViewCell::create();
        // The red of a cell tells its index, so 4 gives 80. The 20 cells reach 230; from index 22
        // on the value would no longer fit in a byte.
        const auto shade = static_cast<uint8_t>(40 + index * 10);
        ColorLayer* const ground = ColorLayer::create({shade, 0, 0, 255}, 90, 40);
        // The cell's origin is its upper left corner, so the ground hangs below it, with a margin
        // of 5 on each side.
        ground->setPosition(5, -45);
        cell->addChild(ground);
        return cell;
    }
    void tableCellTouched(TableView*, TableViewCell* cell) override { touched.push_back(cell->getIndex()); }

    unsigned count = 20;
    int made = 0;
    std::vector<unsigned> touched;
};

// The using lines make inherited methods callable from the tests.
class Table : public CustomColumnTableView
{
public:
    using CustomColumnTableView::__offsetFromIndex;
    using CustomColumnTableView::_indexFromOffset;
    using CustomColumnTableView::_offsetFromIndex;
    using CustomColumnTableView::_updateContentSize;
    const std::set<unsigned>& shown() const { return m_shownIndices; }
};

class CustomColumnTableViewTest : public testing::Test
{
protected:
    CustomColumnTableViewTest()
    {
        table->setColumns(3);
        table->initWithViewSize({310, 120}, nullptr, -129, false);
        table->setDataSource(&shelf);
        table->setTableDelegate(&shelf);
        table->setFillOrder(FillOrder::TopDown);
        table->setPosition(100, 100);
    }
    // The members go in the order table, shelf, stage. A stage that still holds the table would
    // keep it alive longer than the shelf, so it has to forget the shelf here.
    ~CustomColumnTableViewTest() override
    {
        table->setDataSource(nullptr);
        table->setTableDelegate(nullptr);
    }

    Stage stage;
    Shelf shelf;
    const Ref<Table> table = Ref<Table>::adopt(new Table);
};
}

TEST_F(CustomColumnTableViewTest, LaysCellsOutInRows)
{
    shelf.count = 7;
    table->setCellsOffset({0, 10});
    table->_updateContentSize();
    // Seven cells in three columns need three rows: 3 * 50 and the offset of 10 make 160.
    EXPECT_EQ(table->getContentSize(), Size(300, 160));
    // Cell 4 is in column 1 of row 1. The first method counts down from the top, 10 + 50 = 60; the
    // second counts up from the bottom, 160 - 60 = 100.
    EXPECT_EQ(table->__offsetFromIndex(4), Point(100, 60));
    EXPECT_EQ(table->_offsetFromIndex(4), Point(100, 100));
    // Points above the first row or right of the last column count as the nearest cell. Empty
    // places give ~0u: {150, 20} would be cell 7, one past the last.
    const struct
    {
        Point point;
        unsigned index;
    } cases[] = {{{150, 165}, 1}, {{150, 155}, 1}, {{299, 101}, 2},  {{305, 101}, 2},
                 {{50, 99}, 3},   {{50, 20}, 6},   {{150, 20}, ~0u}, {{50, -60}, ~0u}};
    for (const auto& [point, index] : cases)
        EXPECT_EQ(table->_indexFromOffset(point), index) << point.x << ' ' << point.y;

    shelf.count = 2;
    table->_updateContentSize();
    EXPECT_EQ(table->getContentSize(), Size(300, 120)); // never less than the view
    EXPECT_EQ(table->getRealContentSize(), Size(300, 60));
    shelf.count = 0;
    table->reloadData();
    EXPECT_EQ(table->_indexFromOffset({0, 0}), ~0u);
    table->setColumns(0);
    EXPECT_EQ(table->getColumns(), 1);
}

TEST_F(CustomColumnTableViewTest, KeepsOnlyTheRowsInSight)
{
    table->reloadData();
    stage.add(table);
    stage.run();
    stage.save("columns");
    EXPECT_EQ(*table->shown().begin(), 0u);
    EXPECT_GE(*table->shown().rbegin(), 8u); // two rows and a half are in sight
    EXPECT_LE(*table->shown().rbegin(), 11u);
    // The view's top is at 100 + 120 = 220, so cell 0 spans 170 to 220 and cell 4, a row lower and
    // a column on, 120 to 170.
    EXPECT_EQ(stage.pixel(150, 195), Color4B(40, 0, 0, 255));
    EXPECT_EQ(stage.pixel(250, 145), Color4B(80, 0, 0, 255));

    stage.tap({250, 145});
    EXPECT_THAT(shelf.touched, ElementsAre(4u));
    stage.tap({250, 95}); // in a cell, but below the view
    EXPECT_EQ(shelf.touched.size(), 1u);

    // 100 points up are two rows of three, so cell 6 becomes the first. The frames that follow let
    // the movement come to rest, and the drag must not count as a touch.
    stage.drag({250, 120}, {250, 220}, 10);
    stage.run(120);
    EXPECT_GE(*table->shown().begin(), 6u);
    EXPECT_LE(table->shown().size(), 14u);
    EXPECT_EQ(shelf.touched.size(), 1u);

    // Everything in sight is made anew, and the old cells have to leave the container, or it would
    // have more children than indices shown.
    const int before = shelf.made;
    table->scrollViewDidScrollAll(table);
    EXPECT_EQ(shelf.made - before, static_cast<int>(table->shown().size()));
    EXPECT_EQ(table->getContainer()->getChildCount(), static_cast<int>(table->shown().size()));
}
