/*
 * Loads a table view of 100 x 200 points from a source whose cell count and sizes the tests
 * change, then scrolls, taps and reloads it and compares which cells lie in its container. With 50
 * cells of 50 points, filled from the top, the content is 2500 high: offset -2300 shows cell 0 and
 * offset 0 the last one. Setting an offset brings in the visible cells at once, without a frame.
 * Delegates step in during the table's calls to scroll, reload or destroy it, and a subclass
 * replaces the layout by a grid.
 */
#include "Engine/Scroll/TableView.h"
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <map>

using namespace engine;

namespace
{
// Hands out cells in one of two ways: it keeps one cell per index for good, or takes a used one
// from the table and makes a new one only when there is none. The count of new ones shows how well
// cells are reused.
class Source : public Object, public TableViewDataSource
{
public:
    unsigned count = 50;
    Size size{100, 50};
    bool keepsCells = false;
    int made = 0;

    // Doubles both sides of the tall cell, so 100 x 50 becomes 200 x 100.
    Size tableCellSizeForIndex(TableView*, unsigned index) override { return index == tallIndex ? size * 2 : size; }
    // The largest unsigned value matches no index in use here, so by default the cells are all of
    // one size.
    unsigned tallIndex = ~0u;

    unsigned numberOfCellsInTableView(TableView*) override { return count; }
    TableViewCell* tableCellAtIndex(TableView* table, unsigned index) override
    {
        if (keepsCells)
        {
            // The map's reference keeps the cell alive after the table has let go of it. The first
            // request for an index makes an empty entry, which is then filled.
            Ref<TableViewCell>& cell = m_kept[index];
            if (!cell)
                cell = makeCell();
            return cell;
        }
        TableViewCell* const free = table->dequeueCell();
        return free ? free : makeCell();
    }

private:
    TableViewCell* makeCell()
    {
        ++made;
        return TableViewCell::create();
    }

    std::map<unsigned, Ref<TableViewCell>> m_kept;
};

// Counts the table's calls. React runs after the counting, so the numbers are right even when it
// scrolls or destroys the table.
class Owner : public Object, public TableViewDelegate
{
public:
    int touched = -1;
    int scrolls = 0;
    int moves = 0;
    int animations = 0;
    std::function<void(TableView*)> react;

    void tableCellTouched(TableView* table, TableViewCell* cell) override
    {
        touched = static_cast<int>(cell->getIndex());
        if (react)
            react(table);
    }
    void scrollViewDidScroll(ScrollView*) override { ++scrolls; }
    void tableViewDidEndMoving(TableView* table) override
    {
        ++moves;
        if (react)
            react(table);
    }
    void scrollViewAnimatedScrollEnd(ScrollView*) override { ++animations; }
};

/// Several cells in a row; a cell stands on the upper edge of its slot.
class Grid : public TableView
{
public:
    unsigned columns = 3;
    Point cellsOffset{0, 10};

    using TableView::noIndex;

    Size cellSize() { return getDataSource()->tableCellSizeForIndex(this, 0); }
    unsigned cells() { return getDataSource()->numberOfCellsInTableView(this); }

    // Works with y measured down from the content's top. The cast cuts towards zero, so the 10
    // points above the first row count as row 0: (0 - 10) / 50 = -0.2 becomes 0. Places further up
    // can give a negative index, which is held at 0 before it turns unsigned.
    unsigned __indexFromOffset(Point offset) override
    {
        const int index = static_cast<int>(offset.x / cellSize().width) +
                          static_cast<int>(columns) * static_cast<int>((offset.y - cellsOffset.y) / cellSize().height);
        return static_cast<unsigned>(std::max(index, 0));
    }
    // Turns y from the content's bottom into y from its top, then refuses slots past the last
    // cell. In content 160 high, (150, 5) gets y 155: column 1, row 2, so 1 + 3 * 2 = 7, which is
    // noIndex when there are 7 cells.
    unsigned _indexFromOffset(Point offset) override
    {
        offset.y = getContentSize().height - offset.y;
        const unsigned index = __indexFromOffset(offset);
        return index < cells() ? index : noIndex;
    }
    Point __offsetFromIndex(unsigned index) override
    {
        return cellsOffset + Point(cellSize().width * static_cast<float>(index % columns),
                                   cellSize().height * static_cast<float>(index / columns));
    }
    // The same flip the other way. With 3 columns, cell 4 is in column 1, row 1, at (100, 10 + 50)
    // from the top, so its y is 160 - 60 = 100.
    Point _offsetFromIndex(unsigned index) override
    {
        const Point offset = __offsetFromIndex(index);
        return {offset.x, getContentSize().height - offset.y};
    }
    void _updateContentSize() override
    {
        // Rounds up, so a partly filled row gets its full height: 7 cells in 3 columns make (7 +
        // 2) / 3 = 3 rows, and the content is 3 * 50 + 10 = 160 high.
        const auto rows = static_cast<float>((cells() + columns - 1) / columns);
        setContentSize({cellSize().width * static_cast<float>(columns), cellSize().height * rows + cellsOffset.y});
        // Filled from the top, the first cell's place follows from the content's height, so this
        // comes after setContentSize().
        goToFirstCellIfNew();
    }
};

class TableViewTest : public testing::Test
{
protected:
    TableViewTest()
    {
        table->setFillOrder(FillOrder::TopDown);
        table->setTableDelegate(owner);
        stage.add(table);
    }

    void load()
    {
        table->reloadData();
        stage.run(2);
    }

    /// Until every scroll has ended.
    void settle() { stage.run(20, 0.1f); }

    /// The shown cells' indices, from the top of the screen down; empty when one lies twice in the container.
    std::vector<unsigned> shown() const
    {
        // Sorted by place, since the order of the container's children need not follow it. The
        // cast relies on the container holding nothing but cells.
        std::vector<TableViewCell*> cells;
        for (Object* const child : *table->getContainer()->getChildren())
            cells.push_back(static_cast<TableViewCell*>(child));
        std::sort(cells.begin(), cells.end(), [](auto* a, auto* b) { return a->getPositionY() > b->getPositionY(); });
        std::vector<unsigned> indices;
        for (TableViewCell* const cell : cells)
            indices.push_back(cell->getIndex());
        return indices;
    }

    Stage stage;
    Ref<Source> source = Ref<Source>::adopt(new Source);
    Ref<Owner> owner = Ref<Owner>::adopt(new Owner);
    Ref<TableView> table = TableView::create(source, {100, 200});
};
}

TEST_F(TableViewTest, KeepsCellsForTheVisibleRangeOnly)
{
    for (const bool keeps : {false, true})
    {
        source->keepsCells = keeps;
        source->made = 0;
        load();
        EXPECT_EQ(shown().front(), 0u) << "the first load begins at the first cell";
        EXPECT_EQ(table->cellAtIndex(0)->getPositionY(), 2450);

        // The view's top is 1010 below the content's. It begins inside cell 20 (1010 / 50 = 20.2)
        // and ends inside cell 24 (1210 / 50 = 24.2), so five cells show where four would fill the
        // view.
        table->setContentOffset({0, -2300 + 1010});
        EXPECT_EQ(shown(), std::vector<unsigned>({20, 21, 22, 23, 24}));
        EXPECT_EQ(table->cellAtIndex(0), nullptr);
        // Steps of 7 bring the cells in one by one. Kept cells 0 to 24 may be made once each, 25
        // in all; with reuse, 7 must do for the whole way.
        for (float offset = -1290; offset >= -2300; offset -= 7)
            table->setContentOffset({0, offset});
        table->setContentOffset({0, -2300});
        EXPECT_EQ(shown(), std::vector<unsigned>({0, 1, 2, 3, 4}));
        EXPECT_LE(source->made, keeps ? 25 : 7);
    }
}

TEST_F(TableViewTest, CellsOutOfSightWaitAndReusedOnesBeginAnew)
{
    source->keepsCells = true;
    load();
    const Ref<TableViewCell> cell = table->cellAtIndex(0);
    cell->runAction(MoveBy::create(1, {10, 0}));
    stage.run(1, 0.1f);
    stage.run(1, 0.1f);
    // Cell 0 leaves 0.2 s into a move of 1 s. The 2 s that follow would finish the move if it went
    // on out of sight.
    table->setContentOffset({0, -1000});
    stage.run(20, 0.1f);
    EXPECT_FALSE(cell->isRunning());
    EXPECT_LT(cell->getPositionX(), 10);
    table->setContentOffset({0, -2300});
    EXPECT_EQ(cell->getRunningActionCount(), 1) << "a kept cell goes on where it was";

    table->setContentOffset({0, -1000});
    // The test doesn't rely on the order of used cells: it takes them until its own turns up, and
    // fails if they run out first. Dequeuing clears a cell's actions, while a kept cell that comes
    // back by itself goes on with them.
    TableViewCell* reused = nullptr;
    while (reused != cell)
        ASSERT_NE(reused = table->dequeueCell(), nullptr);
    EXPECT_EQ(reused->getRunningActionCount(), 0);
    EXPECT_EQ(reused->getIndex(), 0u) << "the last index is readable";
}

TEST_F(TableViewTest, AWaitingCellThatCallsItsPanelDoesNotKeepItAlive)
{
    class Panel : public Node
    {
    public:
        void hear() {}
    };
    Ref<Panel> panel = Ref<Panel>::adopt(new Panel);
    stage.add(panel);
    panel->addChild(table);
    source->keepsCells = true;
    load();
    TableViewCell* const cell = table->cellAtIndex(0);
    table->setContentOffset({0, -1000});
    ASSERT_EQ(cell->getParent(), nullptr);
    // The source still holds this cell and its action after the panel and the table are let go, so
    // a strong reference from the action to the panel would keep the panel alive.
    cell->runAction(Sequence::create({Delay::create(1), CallFunction::create({panel.get(), &Panel::hear})}));

    const Weak<Panel> removed = panel.get();
    panel->removeFromParent();
    panel = nullptr;
    table = nullptr;
    stage.run(2);
    EXPECT_EQ(removed.get(), nullptr);
}

TEST_F(TableViewTest, ReloadingAsksForAllSizesAndKeepsTheOffset)
{
    load();
    table->setContentOffset({0, -2000});
    // The calls of this scroll are over before the counters are cleared, so the sum below belongs
    // to the reload alone.
    stage.run(2);
    *owner = Owner();

    source->tallIndex = 3;
    table->reloadData();
    stage.run(2);
    // 49 cells of 50 and one of 100.
    EXPECT_EQ(table->getContentSize().height, 2550);
    EXPECT_EQ(table->getContentOffset(), Point(0, -2000));
    EXPECT_EQ(owner->scrolls + owner->animations, 0);

    source->count = 2;
    table->reloadData();
    EXPECT_EQ(shown(), std::vector<unsigned>({0, 1})) << "what is left is in sight";
    source->count = 0;
    table->reloadData();
    EXPECT_TRUE(shown().empty());
}

TEST_F(TableViewTest, ScrollsOverWhatItHasLoadedWhileItsDataChange)
{
    source->count = 10;
    load();
    // Until a reload the table goes by the 10 cells it has measured, so at offset 0 it shows the
    // last four of those. When the source has only 8, cells 8 and 9 may not be asked for: of 5 to
    // 9, which lie in sight at offset -1, 5 to 7 remain.
    source->count = 20;
    table->setContentOffset({0, 0});
    EXPECT_EQ(shown(), std::vector<unsigned>({6, 7, 8, 9}));
    source->count = 8;
    table->setContentOffset({0, -1});
    EXPECT_EQ(shown(), std::vector<unsigned>({5, 6, 7}));
}

TEST_F(TableViewTest, ATapTouchesACellAndADragDoesNot)
{
    load();
    // The tap is 80 below the view's top at 200, and cell 1 covers 50 to 100 from there.
    stage.tap({50, 120});
    EXPECT_EQ(owner->touched, 1);
    EXPECT_EQ(table->getTouchedInCell(50, 120), table->cellAtIndex(1));
    EXPECT_EQ(table->getTouchedInCell(50, 220), nullptr) << "a cell lies there, but out of sight";

    owner->touched = -1;
    stage.drag({50, 50}, {50, 90});
    settle();
    EXPECT_EQ(owner->touched, -1);
    EXPECT_EQ(owner->moves, 1);
}

TEST_F(TableViewTest, AnOwnerMayRecentreTheTableWhenItHasMoved)
{
    load();
    *owner = Owner();
    // The recentring must end with an animated call and not with another end of moving, or it
    // would set itself off again and again.
    owner->react = [](TableView* moved) { moved->setContentOffset({0, -1000}, true); };
    for (int i = 1; i <= 2; ++i)
    {
        stage.drag({50, 50}, {50, 90});
        settle();
        EXPECT_EQ(owner->moves, i);
        EXPECT_EQ(owner->animations, i);
        EXPECT_EQ(table->getContentOffset(), Point(0, -1000));
    }
}

TEST_F(TableViewTest, AnOwnerMayScrollOrReloadTheTableWhileCellsComeAndGo)
{
    struct Restless : TableViewDelegate
    {
        std::function<void(unsigned index)> whenShown = [](unsigned) {};
        std::function<void()> whenRecycled = [] {};
        void tableCellTouched(TableView*, TableViewCell*) override {}
        void tableCellShown(TableViewCell* cell) override { whenShown(cell->getIndex()); }
        void tableCellWillRecycle(TableView*, TableViewCell*) override { whenRecycled(); }
    } restless;
    load();
    table->setContentOffset({0, -1000});
    // Cells 26 to 30, noted to compare with what the nested scroll leaves.
    const std::vector<unsigned> there = shown();
    table->setContentOffset({0, -2300});
    table->setTableDelegate(&restless);
    restless.whenShown = [this](unsigned index)
    {
        if (index == 10)
            table->setContentOffset({0, -1000});
    };
    // This brings in the cells from 10 on, and the call for cell 10 scrolls elsewhere. The outer
    // scroll must then not add the cells it was still about to show.
    table->setContentOffset({0, -1800});
    EXPECT_EQ(shown(), there);

    restless.whenRecycled = [&]
    {
        restless.whenRecycled = [] {};
        source->count = 3;
        table->reloadData();
    };
    // Updating a cell recycles it, and that call reloads the table with 3 cells. The update must
    // not bring back a cell for its old index afterwards.
    table->updateCellAtIndex(there[1]);
    EXPECT_EQ(shown(), std::vector<unsigned>({0, 1, 2}));
    // The delegate lives on this function's stack, while the table belongs to the fixture and
    // outlives it.
    table->setTableDelegate(nullptr);
}

TEST_F(TableViewTest, ATouchedCellMayDestroyItsTable)
{
    load();
    // Lets go of the table in the scene and in the test, and of its source, while the table is
    // still handling the touch.
    owner->react = [this](TableView* touched)
    {
        touched->removeFromParent();
        table = nullptr;
        source = nullptr;
    };
    stage.tap({50, 120});
    EXPECT_EQ(table.get(), nullptr);
    stage.run(2);
}

TEST_F(TableViewTest, ASubclassLaysCellsOutInRows)
{
    source->count = 7;
    const Ref<Grid> grid = Ref<Grid>::adopt(new Grid);
    ASSERT_TRUE(grid->initWithViewSize({300, 100}));
    grid->setDataSource(source);
    grid->setFillOrder(FillOrder::TopDown);
    grid->setPosition({150, 0});
    stage.add(grid);
    grid->reloadData();

    EXPECT_EQ(grid->getContentSize(), Size(300, 160));
    EXPECT_EQ(grid->_offsetFromIndex(4), Point(100, 100));
    EXPECT_EQ(grid->_indexFromOffset({10, 170}), 0u);
    EXPECT_EQ(grid->_indexFromOffset({150, 5}), Grid::noIndex);

    // The view of 100 shows the lower part of 160, so the top row with cells 0 to 2 is out of
    // sight.
    grid->setContentOffset({0, 0});
    for (unsigned i = 0; i < source->count; ++i)
        EXPECT_EQ(grid->cellAtIndex(i) != nullptr, i >= 3) << i;
}
