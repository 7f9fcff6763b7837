/*
 * Tries three parts of the photo editor without the editor itself: the recorder of undoable
 * commands, the colour slider and the pager of a scroll view. The recorder is driven by direct
 * calls. The slider gets drags on the test stage, while the pager is told where a drag began and
 * ended and then gets time to settle. Most checks concern the edges, such as an empty history, the
 * end of the track or the last page.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Game/Photos/CColorSelector.h"
#include "Game/Photos/CCommand.h"
#include "Game/Photos/COperationRecorder.h"
#include "Game/Photos/CScrollViewPager.h"
#include "Tests/Support/PanelTest.h"

using engine::Array;
using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
class EditorWidgets : public PanelTest
{
protected:
    static Sprite* makeSprite(float width, float height, const Point& place)
    {
        const auto texture = engine::Ref<engine::Texture>::adopt(new engine::Texture);
        texture->initPlaceholder(engine::PixelFormat::RGBA8888, static_cast<int>(width), static_cast<int>(height));
        Sprite* const sprite = Sprite::create(texture);
        sprite->setPosition(place);
        return sprite;
    }
};
}

TEST_F(EditorWidgets, PlacementsAreTakenBackInTurnAndMadeAgain)
{
    Node* const picture = Node::create();
    Array* const placed = Array::create();
    // Held by a Ref, because an undo takes the node out of both the picture and the array, and a
    // redo needs it alive.
    const engine::Ref<Node> first = Node::create();
    const engine::Ref<Node> second = Node::create();
    COperationRecorder recorder;
    // With an empty history both calls have to do nothing.
    recorder.undo(true);
    recorder.redo(true);
    for (Node* const node : {first.get(), second.get()})
    {
        // The node is placed by hand, and the command only records that. If adding the command
        // placed it again, the count after one undo would not be 1.
        picture->addChild(node);
        placed->addObject(node);
        recorder.addCommand(new CCmdAddNode(node, placed));
    }

    recorder.undo(false);
    EXPECT_FALSE(second->getParent());
    EXPECT_EQ(placed->count(), 1);
    recorder.undo(false);
    recorder.redo(false);
    EXPECT_EQ(first->getParent(), picture);
    recorder.redo(false);
    EXPECT_EQ(placed->objectAtIndex(1), second.get());
    EXPECT_FALSE(recorder.canRedo());

    // With true the undone command is dropped instead of being kept for a redo, so one of the two
    // is left.
    recorder.undo(true);
    EXPECT_FALSE(recorder.canRedo());
    const std::vector<CCommand*> commands = recorder.getCommands(CCmdAddNode::type);
    ASSERT_EQ(commands.size(), 1u);
    EXPECT_TRUE(recorder.getCommands(0).empty());
    // Removing hands the command back to the caller, who has to delete it. It is no undo: the
    // first node stays in the picture.
    recorder.removeCommand(commands[0]);
    EXPECT_FALSE(recorder.canUndo());
    delete commands[0];
    EXPECT_EQ(first->getParent(), picture);
}

TEST_F(EditorWidgets, AColourIsChosenWithTheThumb)
{
    // Five colours share a track of 200, so each has a stretch of 40.
    const std::vector<engine::Color3B> colors = {{1, 0, 0}, {2, 0, 0}, {3, 0, 0}, {4, 0, 0}, {5, 0, 0}};
    CColorSelector* const selector =
        CColorSelector::createWithSprites(makeSprite(20, 30, {300, 200}), makeSprite(200, 20, {300, 200}));
    ASSERT_TRUE(selector);
    selector->setColors(colors);
    stage.add(selector);
    stage.run();
    EXPECT_EQ(selector->getSelectedColor(), colors[0]);

    stage.drag({200, 200}, {290, 200}); // the track goes from 200 to 400
    // The thumb stands 90 from the start, and 90 / 40 falls into the third stretch.
    EXPECT_EQ(selector->getSelectedColor(), colors[2]);
    stage.drag({350, 200}, {390, 200}); // beside the thumb
    EXPECT_EQ(selector->getSelectedColor(), colors[2]);
    // The value stops at 200. Divided by 40 that is 5, one past the last index, so the end needs
    // its own limit.
    stage.drag({290, 200}, {700, 200});
    EXPECT_EQ(selector->getSelectedColor(), colors[4]) << "the very end belongs to the last colour";

    selector->setSelectedColor(colors[3]);
    // A colour set by code puts the thumb in the middle of its stretch, here between 120 and 160.
    EXPECT_FLOAT_EQ(selector->getValue(), 140);
    // An unknown colour falls back to the first.
    selector->setSelectedColor({9, 9, 9});
    EXPECT_EQ(selector->getSelectedColor(), colors[0]);
}

TEST_F(EditorWidgets, APagerMovesByWholePagesAndKnowsItsItems)
{
    constexpr float viewWidth = 300;
    engine::ScrollView* const view = engine::ScrollView::create({viewWidth, 40});
    view->setDirection(engine::ScrollDirection::Horizontal);
    view->setPosition(100, 100);
    stage.add(view);
    CScrollViewPager pager(view, 2, 5, 3000);
    pager.setItemInfo(40, 20); // five of them leave 10 on each side
    Node* last = nullptr;
    for (int i = 0; i < 8; ++i)
        pager.addPageItem(last = Node::create());
    // The eighth item is the third on the second page: one view width, the margin of 10 and two
    // steps of 40 + 20.
    EXPECT_EQ(last->getPosition(), Point(viewWidth + 10 + 2 * 60, 0));

    // A drag of 50 springs back and one of 70 turns the page. On the last page a further drag
    // forward changes nothing.
    const struct
    {
        Point begin;
        Point end;
        float offset;
    } drags[] = {{{0, 0}, {-50, 0}, 0},
                 {{0, 0}, {-70, 0}, -viewWidth},
                 {{-viewWidth, 0}, {-viewWidth - 70, 0}, -viewWidth},
                 {{-viewWidth, 0}, {-viewWidth + 70, 0}, 0}};
    for (const auto& [begin, end, offset] : drags)
    {
        // Puts the view where the finger would have left it; adjust then only has to choose the
        // page.
        view->setContentOffset(end);
        pager.adjust(begin, end);
        stage.run(30);
        EXPECT_EQ(view->getContentOffset().x, offset) << begin.x << " to " << end.x;
    }

    pager.scrollToNextPage();
    // There are just two pages, so the second call has to stay on the last one.
    pager.scrollToNextPage();
    // The touch is 5 into the second item of the second page, which follows the five of the first:
    // 5 + 1.
    EXPECT_EQ(pager.getTouchedItemIndex({100 + 10 + 60 + 5, 110}), 6);
    // The margin on the left, the gap between 50 and 70, and the margin on the right.
    for (const float beside : {5.0f, 10 + 45.0f, 295.0f})
        EXPECT_EQ(pager.getTouchedItemIndex({100 + beside, 110}), -1) << beside;
}
