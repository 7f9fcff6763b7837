/*
 * Opens a panel with a scrolling list from a layout file, uses it as a player would, and closes
 * it. The layout text is written by describe, turned into a binary layout or a property list, and
 * loaded by SeedPanel. The visit method then taps, drags and closes, while Choice records what the
 * list reported and Farm counts the touches that got through. Each test makes two visits and
 * demands the same picture from both, closing once with the back key and once with the button.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Platform/Java.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MItemRenderer.h"
#include "Framework/UI/MList/MItemRendererFactory.h"
#include "Framework/UI/MList/MList.h"
#include "Framework/UI/MList/MScrollView.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/LayoutFile.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"
#include "engine-additions/EngineAdditions.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;

namespace
{
// These tags must match the numbers written in the layout text of describe, since the panel finds
// its parts by them.
constexpr int listTag = 5;
constexpr int menuTag = 6;
constexpr int closeTag = 7;

/// What the player did with the list.
struct Choice
{
    // It is -1 while no seed is pressed.
    int held = -1; ///< under the finger
    std::vector<int> picked;
};

// One cell of the list. It reports to a Choice it does not own, so that object must outlive the
// cells; here both belong to the panel.
class Seed : public MItemRenderer
{
public:
    Seed(Choice& choice, const Size& size) : m_choice(choice)
    {
        setContentSize(size);
        // Ten less in both directions and a position of 5, 5 leave a margin of 5 on all sides.
        m_ground = ColorLayer::create(resting, size.width - 10, size.height - 10);
        m_ground->setPosition(5, 5);
        addChild(m_ground);
        m_name = Label::create("", "", 28);
        m_name->setColor({90, 60, 30});
        m_name->setPosition(size.width / 2, size.height / 2);
        addChild(m_name);
    }

    void setData(Object* data) override
    {
        MItemRenderer::setData(data);
        // The name comes from the tag, not from the data, so it shows the number that is also
        // reported when the seed is picked.
        m_name->setString("Seed " + std::to_string(getTag()));
    }
    void selected() override
    {
        m_choice.held = getTag();
        m_ground->setColor({250, 200, 90});
    }
    void unselected() override
    {
        m_choice.held = -1;
        // This colour is set without alpha, so the three channels are passed one by one.
        m_ground->setColor({resting.r, resting.g, resting.b});
    }
    void activate() override { m_choice.picked.push_back(getTag()); }

private:
    static constexpr Color4B resting{255, 250, 225, 255};
    Choice& m_choice;
    ColorLayer* m_ground;
    Label* m_name;
};

// Makes the cells for the list and passes on the panel's Choice, which it only refers to.
class SeedFactory : public MItemRendererFactory
{
public:
    SeedFactory(Choice& choice, const Size& size) : m_choice(choice), m_size(size) {}
    // The argument is not needed: a cell gets its content later through setData. The caller
    // receives an autoreleased object and has to retain it to keep it.
    Object* createObject(Object*) override { return autoreleased(new Seed(m_choice, m_size)); }

private:
    Choice& m_choice;
    Size m_size;
};

/// A shop with two columns of seeds.
class SeedPanel : public Zentik::CPanel, public SelectorResolver
{
public:
    // Builds the panel from a layout and starts showing it. It answers false when the base cannot
    // be initialised or the layout cannot be loaded. The list is filled before willShow, so it is
    // already there while the panel opens.
    bool open(const std::string& layout)
    {
        if (!init())
            return false;
        Zentik::CLayoutManager* const layouts = Zentik::getEngine()->getLayoutManager();
        // A binary layout goes through the cache and asks this panel for its handlers by selector.
        // A property list has no selectors, so its handler is given directly.
        Node* const root = layout.ends_with(".ccbi")
                               ? layouts->loadCCBILayoutFromCache(layout.c_str(), this, nullptr, true)
                               : layouts->loadCCBLayout(layout.c_str(), {this, &SeedPanel::onMenu});
        if (!root)
            return false;
        addChild(root);
        setPanel(root);
        addMask();
        fill(*root->childByTag(listTag));
        willShow();
        return true;
    }

    void onMenu(Object* sender)
    {
        // Items with other tags do nothing.
        if (static_cast<Node*>(sender)->getTag() == closeTag)
            onMenuItemClose(sender);
    }
    // Whatever the selector is called, it leads to onMenu, which tells the items apart by tag.
    MenuHandler onResolveCCBCCMenuItemSelector(Object*, const char*) override { return {this, &SeedPanel::onMenu}; }
    ControlHandler onResolveCCBCCControlSelector(Object*, const char*) override { return {}; }

    // The middle of the close button in world coordinates, where a tap has to land. The panel must
    // have been opened, as the button is looked up by tag.
    Point closeButton() const
    {
        const Node* const item = getPanel()->childByTag(menuTag)->childByTag(closeTag);
        return item->convertToWorldSpace({item->getContentSize().width / 2, item->getContentSize().height / 2});
    }

    Choice choice;

private:
    // A holder of 230 by 160 gives cells of 115 by 40. Thirty seeds in two columns make 15 rows,
    // of which four fit, so there is plenty to scroll.
    void fill(Node& holder)
    {
        constexpr int rows = 4, columns = 2;
        const Size size(holder.getContentSize().width / columns, holder.getContentSize().height / rows);
        m_list = MList::createList(rows, columns, size, 0, 0, Ref<SeedFactory>::adopt(new SeedFactory(choice, size)));
        Array* const seeds = Array::create();
        for (int i = 0; i < 30; ++i)
            seeds->addObject(Integer::create(i));
        m_list->setData(seeds);
        holder.addChild(m_list->getView());
    }

    Ref<MList> m_list;
};

/// The farm below.
class Farm : public ColorLayer
{
public:
    // Answering false leaves the touch unclaimed. The counter grows only when nothing above the
    // farm has swallowed the touch.
    bool ccTouchBegan(Touch*, Event*) override
    {
        ++touches;
        return false;
    }

    int touches = 0;
};

/// The canvas is that of the design. Property lists have no selectors, and no canvas.
std::string describe(const std::string& picture, const std::string& before, const std::string& selector)
{
    // The parameter before goes in front of the root, for the canvas, and selector goes into the
    // menu item. Both may be empty; otherwise each has to end with a comma to keep the text valid.
    return "{" + before + R"("root": { "size": [260, 220], "anchor": [0.5, 0.5], "children": [
        { "kind": "colorLayer", "size": [260, 220], "color": [222, 180, 120] },
        { "kind": "colorLayer", "size": [240, 170], "position": [10, 10], "color": [190, 140, 80] },
        { "kind": "label", "text": "Seeds", "fontSize": 30, "position": [130, 200], "color": [92, 64, 40] },
        { "tag": 5, "size": [230, 160], "position": [15, 15] },
        { "kind": "menu", "tag": 6, "children": [ { "kind": "menuItem", "tag": 7, "size": [20, 20], "position": [245, 205], )" +
           selector + R"("picture": ")" + picture + R"(" } ] } ] } })";
}

// Sets up the stage, the farm and the picture of the close button, and holds the steps both tests
// share.
class PanelTest : public testing::Test
{
protected:
    PanelTest()
    {
        getGraphics()->init();
        installEngineAdditions();
        farm->initWithColor({90, 170, 70, 255});
        farm->setTouchMode(TouchMode::OneByOne);
        farm->setTouchEnabled(true);
        stage.add(farm);
        // A red square of 40 by 40 with a white cross. Row 8 is white at columns 8, 9, 31 and 32,
        // and row 31 at the same ones, so both strokes stay inside the square.
        Painting rows(40, std::string(40, 'R'));
        for (size_t i = 8; i < 32; ++i)
            rows[i][i] = rows[i][i + 1] = rows[i][39 - i] = rows[i][40 - i] = 'W';
        paintFile(picture, rows);
    }
    // Cached layouts, the resolution order and the picture file outlive the test object, so they
    // are cleared here for the tests that follow.
    ~PanelTest() override
    {
        LayoutReader::cleanCache();
        Files::setResolutionOrder({});
        std::filesystem::remove(picture);
    }

    static Zentik::CGraphicsContext* getGraphics() { return Zentik::getEngine()->getGraphicsContext(); }

    std::vector<uint8_t> photograph(const std::string& name)
    {
        stage.save(name);
        // Reads all 640 by 360 pixels of the stage's screen, which is half its design size, so
        // that two visits can be compared exactly.
        return gl::readPixels(0, 0, 640, 360);
    }

    // Goes the way the platform does, through the native method of the Java class, and demands
    // that it exists.
    static void pressBack() { EXPECT_TRUE(engine::java::run("com/zentik/meadowrun/Meadowrun", "closeWindow")); }

    /// Opens the panel, uses all of it, and closes it. Answers what it looked like when it had come.
    std::vector<uint8_t> visit(const std::string& layout, const std::string& name, bool closesWithBackKey)
    {
        const auto panel = Ref<SeedPanel>::adopt(new SeedPanel);
        if (!panel->open(layout))
        {
            ADD_FAILURE() << layout;
            return {};
        }
        // The order of 1 puts the panel above the farm.
        stage.scene()->addChild(panel, 1);
        stage.run(5);
        stage.save(name + "-opening");
        stage.tap(panel->closeButton()); // too early
        stage.run(6, 0.1f);
        EXPECT_TRUE(panel->hasShowed());
        EXPECT_FALSE(panel->willBeClosed());
        // Taken before the list is touched, because scrolling and picking would change the
        // picture.
        const std::vector<uint8_t> look = photograph(name);

        const Size window = panel->getContentSize();
        const Point centre(window.width / 2, window.height / 2);
        const int before = farm->touches;
        const Point rightColumn = centre + Point(100, 0);
        Choice& choice = panel->choice;
        stage.tap(rightColumn);
        // Seeds are numbered across and then down, so the second row of the right column is 1 * 2
        // + 1 = 3.
        EXPECT_THAT(choice.picked, ElementsAre(3));
        // A drag over the cells must scroll the list and not pick the seed under the finger.
        stage.drag(rightColumn, rightColumn + Point(0, 160), 8);
        stage.run(20, 0.1f);
        EXPECT_EQ(choice.picked.size(), 1u);
        stage.touchBegin(rightColumn);
        stage.run();
        // Copied now, because the cell sets it back to -1 when it is no longer selected.
        const int held = choice.held;
        stage.save(name + "-scrolled");
        stage.touchEnd(rightColumn);
        // At least two rows further than seed 3 is 3 + 2 * 2 = 7, and an odd number means the
        // right column.
        EXPECT_GE(held, 7);
        EXPECT_EQ(held % 2, 1);
        EXPECT_THAT(choice.picked, ElementsAre(3, held));
        // Both taps miss the panel. Its mask must keep them from the farm without closing the
        // panel.
        stage.tap({20, 20});
        stage.tap({window.width - 20, centre.y});
        EXPECT_EQ(farm->touches, before);
        EXPECT_FALSE(panel->willBeClosed());

        closesWithBackKey ? pressBack() : closeByButton(*panel, name);
        EXPECT_EQ(panel->getParent(), nullptr);
        EXPECT_TRUE(Inspector::instance()->getInstVec().empty());
        stage.run();
        // The same spot reaches the farm again, which shows that the mask went away with the
        // panel.
        stage.tap({20, 20});
        EXPECT_EQ(farm->touches, before + 1);
        return look;
    }

    // Closes the panel with its button, then taps that spot again while it is closing, which must
    // do no harm. The frames after that let the closing finish before visit checks the parent.
    void closeByButton(SeedPanel& panel, const std::string& name)
    {
        stage.tap(panel.closeButton());
        EXPECT_TRUE(panel.willBeClosed());
        stage.tap(panel.closeButton());
        stage.run(14);
        stage.save(name + "-closing");
        stage.run(3, 0.1f);
    }

    // Members are destroyed in reverse order, so the farm's reference is released while the stage
    // still exists.
    Stage stage{{1280, 720}, {640, 360}};
    const JavaMachine java;
    const GameServices services;
    const Ref<Farm> farm = Ref<Farm>::adopt(new Farm);
    const std::string picture = std::filesystem::temp_directory_path() / "close.png";
};
}

TEST_F(PanelTest, FromABinaryLayoutOpensAgainFromTheCache)
{
    const std::string source = describe(picture, R"("canvas": [480, 320], )", R"("selector": "onMenu", )");
    auto file = std::make_unique<LayoutFile>(source);
    const std::string path = file->path();
    const auto first = visit(path, "panel-binary", true);
    // The layout file is given up before the second visit, which therefore has to be served from
    // the cache. The path was copied before, as the object that knew it is gone.
    file.reset();
    EXPECT_TRUE(visit(path, "panel-cached", false) == first);
}

TEST_F(PanelTest, FromAPropertyListOpensAgain)
{
    // Without a canvas and a selector, as property lists have neither.
    const LayoutFile file(describe(picture, "", ""), LayoutFile::PropertyList);
    const auto first = visit(file.path(), "panel-list", true);
    EXPECT_TRUE(visit(file.path(), "panel-list-again", false) == first);
}
