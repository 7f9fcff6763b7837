/*
 * Takes a whole panel through its life: loading, opening, picking and scrolling in a list, and
 * closing with the back key. SeedPanel builds itself from a layout and feeds a table with two
 * columns, while the Farm below counts the touches that get past it. Each test calls visit twice
 * on the same layout and expects the same pixels, so nothing may carry over from one opening to
 * the next. The fixture sets up the graphics and the layout cache first, as loading depends on
 * them.
 */
#include "Engine/Files/Files.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CView.h"
#include "Framework/UI/MaskLayer.h"
#include "Tests/Support/LayoutFile.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"
#include "engine-additions/CustomColumnTableView.h"
#include "engine-additions/NodeClone.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;

namespace
{
// Both tags have to match those written out in describe.
constexpr int listTag = 5;
constexpr int closeTag = 7;

/// A shop with two columns of seeds.
class SeedPanel : public Zentik::CView, public SelectorResolver, public TableViewDataSource, public TableViewDelegate
{
public:
    // The order matters: the table takes its size from the holder in the loaded layout, and
    // willShow comes last, when the panel is complete. False means that nothing was loaded.
    bool open(const std::string& layout)
    {
        if (!init())
            return false;
        Zentik::CLayoutManager* const layouts = Zentik::getEngine()->getLayoutManager();
        // A binary layout asks this object for its handlers by selector; a property list has none
        // and gets the handler directly.
        Node* const root = layout.ends_with(".ccbi")
                               ? layouts->loadCCBILayoutFromCache(layout.c_str(), this, nullptr, true)
                               : layouts->loadCCBLayout(layout.c_str(), {this, &SeedPanel::onMenu});
        if (!root)
            return false;
        addChild(root);
        setPanel(root);
        addMask();
        // The list is only a sized, empty node in the layout, and the table is put into it here.
        Node* const holder = root->childByTag(listTag);
        table = CustomColumnTableView::create(this, holder->getContentSize(), 2, -129, false);
        table->setFillOrder(FillOrder::TopDown);
        // The delegate is what receives the picks; without it tableCellTouched is never called.
        table->setTableDelegate(this);
        table->reloadData();
        holder->addChild(table);
        willShow();
        return true;
    }

    void onMenu(Object* sender)
    {
        if (static_cast<Node*>(sender)->getTag() == closeTag)
            onMenuItemClose(sender);
    }
    // Whatever the selector is called, the answer is onMenu, which tells the buttons apart by
    // their tag.
    MenuHandler onResolveCCBCCMenuItemSelector(Object*, const char*) override { return {this, &SeedPanel::onMenu}; }
    ControlHandler onResolveCCBCCControlSelector(Object*, const char*) override { return {}; }
    // Passes by onMenu, which reads the sender's tag and so cannot do with null.
    void keyBackClicked() override { onMenuItemClose(nullptr); }

    Size cellSizeForTable(TableView*) override { return {230, 80}; }
    unsigned numberOfCellsInTableView(TableView*) override { return 30; }
    TableViewCell* tableCellAtIndex(TableView*, unsigned index) override
    {
        TableViewCell* const cell = TableViewCell::create();
        ColorLayer* const ground = ColorLayer::create({255, 250, 225, 255}, 220, 70);
        // A cell hangs down from its origin: the ground reaches from -75 to -5 in a height of 80
        // and from 5 to 225 in a width of 230, which leaves 5 on each side.
        ground->setPosition(5, -75);
        cell->addChild(ground);
        Label* const name = Label::create("Seed " + std::to_string(index), "", 28);
        name->setColor({90, 60, 30});
        name->setPosition(115, -40);
        cell->addChild(name);
        return cell;
    }
    void tableCellTouched(TableView*, TableViewCell* cell) override { picked.push_back(cell->getIndex()); }

    CustomColumnTableView* table = nullptr;
    std::vector<unsigned> picked;
};

/// The farm below.
class Farm : public ColorLayer
{
public:
    bool ccTouchBegan(Touch*, Event*) override
    {
        ++touches;
        // Counts the touch without claiming it.
        return false;
    }

    int touches = 0;
};

/// The canvas is that of the design. Property lists have no selectors, and no canvas.
std::string describe(const std::string& picture, const std::string& before, const std::string& selector)
{
    // The two optional pieces go in front of another key, so each must be empty or end with a
    // comma.
    return "{" + before + R"("root": { "size": [260, 220], "anchor": [0.5, 0.5], "children": [
        { "kind": "colorLayer", "size": [260, 220], "color": [222, 180, 120] },
        { "kind": "colorLayer", "size": [240, 170], "position": [10, 10], "color": [190, 140, 80] },
        { "kind": "label", "text": "Seeds", "fontSize": 30, "position": [130, 200], "color": [92, 64, 40] },
        { "tag": 5, "size": [230, 160], "position": [15, 15] },
        { "kind": "menu", "children": [ { "kind": "menuItem", "tag": 7, "size": [20, 20], "position": [245, 205], )" +
           selector + R"("picture": ")" + picture + R"(" } ] } ] } })";
}

class PanelTest : public testing::Test
{
protected:
    PanelTest()
    {
        getGraphics()->init();
        // The reader keeps only a pointer to this member, so the destructor has to take it back
        // before the cache is gone.
        LayoutReader::setCache(&cache);
        farm->initWithColor({90, 170, 70, 255});
        farm->setTouchMode(TouchMode::OneByOne);
        farm->setTouchEnabled(true);
        stage.add(farm);
        Painting rows(40, std::string(40, 'R'));
        // Draws a white cross two pixels thick on red: row 8 is white at 8, 9, 31 and 32, and row
        // 31 at the same four.
        for (size_t i = 8; i < 32; ++i)
            rows[i][i] = rows[i][i + 1] = rows[i][39 - i] = rows[i][40 - i] = 'W';
        paintFile(picture, rows);
    }
    ~PanelTest() override
    {
        LayoutReader::cleanCache();
        LayoutReader::setCache(nullptr);
        Files::setResolutionOrder({});
        std::filesystem::remove(picture);
    }

    static Zentik::CGraphicsContext* getGraphics() { return Zentik::getEngine()->getGraphicsContext(); }

    std::vector<uint8_t> photograph(const std::string& name)
    {
        stage.save(name);
        return gl::readPixels(0, 0, 640, 360);
    }

    /// Opens the panel, uses all of it, and closes it with the back key. Answers what it looked like when it had come.
    std::vector<uint8_t> visit(const std::string& layout, const std::string& name)
    {
        // Keeps the panel alive after it has left the scene, since its parent is still looked at
        // then.
        const auto panel = Ref<SeedPanel>::adopt(new SeedPanel);
        if (!panel->open(layout))
        {
            ADD_FAILURE() << layout;
            return {};
        }
        stage.scene()->addChild(panel, 1);
        stage.run(5);
        stage.save(name + "-opening");
        panel->keyBackClicked(); // too early
        stage.run(6, 0.1f);
        EXPECT_TRUE(panel->hasShowed());
        EXPECT_FALSE(panel->willBeClosed());
        // Taken before the list is touched, so that two visits can be compared.
        const std::vector<uint8_t> look = photograph(name);

        const Size window = panel->getContentSize();
        const Point centre(window.width / 2, window.height / 2);
        // Both visits of a test share the farm, so only the difference counts.
        const int before = farm->touches;
        const Point rightColumn = centre + Point(100, 0);
        stage.tap(rightColumn);
        // The panel is drawn at twice its layout size, so the list is 320 high and its top is 130
        // above the centre. With rows of 80 that is the second row, and its right cell is 2 + 1 =
        // 3.
        EXPECT_THAT(panel->picked, ElementsAre(3u));
        // Dragging up by 160 moves the list by two rows of two, so the same point then shows 3 + 4
        // = 7, or a later cell if the list glides on.
        stage.drag(rightColumn, rightColumn + Point(0, 160), 8);
        stage.run(20, 0.1f);
        stage.save(name + "-scrolled");
        // A drag must not count as a pick.
        EXPECT_EQ(panel->picked.size(), 1u);
        stage.tap(rightColumn);
        EXPECT_GE(panel->picked.back(), 7u);
        // The right column holds the odd indexes.
        EXPECT_EQ(panel->picked.back() % 2, 1u);
        stage.tap({20, 20});
        stage.tap({window.width - 20, centre.y});
        // Touches beside the panel reach neither the farm nor close the panel, as the mask takes
        // them.
        EXPECT_EQ(farm->touches, before);
        EXPECT_FALSE(panel->willBeClosed());

        panel->keyBackClicked();
        // Pressing again while the panel is closing must change nothing.
        panel->keyBackClicked();
        stage.run(18);
        stage.save(name + "-closing");
        stage.run(2, 0.1f);
        // The panel removes itself when it has closed, and its mask goes with it, so the next tap
        // reaches the farm.
        EXPECT_EQ(panel->getParent(), nullptr);
        stage.tap({20, 20});
        EXPECT_EQ(farm->touches, before + 1);
        return look;
    }

    Stage stage{{1280, 720}, {640, 360}};
    const Services services;
    NodeCloneCache cache;
    const Ref<Farm> farm = Ref<Farm>::adopt(new Farm);
    // The process id keeps test runs at the same time from sharing the picture.
    const std::string picture = std::filesystem::temp_directory_path() / ("close" + std::to_string(getpid()) + ".png");
};
}

TEST_F(PanelTest, FromABinaryLayoutOpensAgainFromTheCache)
{
    const std::string source = describe(picture, R"("canvas": [480, 320], )", R"("selector": "onMenu", )");
    auto file = std::make_unique<LayoutFile>(source);
    // Copied, because the path is needed after the file object is gone.
    const std::string path = file->path();
    const auto first = visit(path, "panel-binary");
    // With the file gone, the second visit has to build the panel from what the first left in the
    // cache.
    file.reset();
    EXPECT_TRUE(visit(path, "panel-cached") == first);
}

TEST_F(PanelTest, FromAPropertyListOpensAgain)
{
    // Stays in place for both visits, unlike the binary layout above.
    const LayoutFile file(describe(picture, "", ""), LayoutFile::PropertyList);
    const auto first = visit(file.path(), "panel-list");
    EXPECT_TRUE(visit(file.path(), "panel-list") == first);
}
