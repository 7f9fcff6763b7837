/*
 * Checks which items a list shows, where they stand and how few renderers it needs for them.
 * Renderer and Factory write into one Recorder: what was bound, selected or activated, and how
 * many renderers were made. Tests build a list with make, which empties the log, then scroll,
 * touch or change the data and compare the log or ask itemAt what stands at a point. Through
 * Recorder::react a test can also change the list from inside a callback, while the list is still
 * at work.
 */
#include "Framework/UI/MList/MList.h"
#include "Engine/Base/NotificationCenter.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/ColorNode.h"
#include "Framework/UI/MList/MItemRenderer.h"
#include "Framework/UI/MList/MItemRendererFactory.h"
#include "Framework/UI/MList/MScrollView.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <functional>
#include <set>

using namespace engine;

namespace
{
constexpr int side = 50;

/// Writes down what happens to items, by their numbers.
struct Recorder
{
    std::string log;
    int made = 0;
    // Called from within the renderer's own callback, if set, so what it does to the list happens
    // in the middle of an update or a touch.
    std::function<void(const std::string& what, int item)> react;

    std::string take() { return std::exchange(log, {}); }
};

class Renderer : public MItemRenderer
{
public:
    explicit Renderer(Recorder& recorder) : m_recorder(recorder) { setContentSize({side, side}); }

    int item() const { return getData() ? static_cast<Integer*>(getData())->getValue() : -1; }
    void setData(Object* data) override
    {
        // The base class has to store the data first, because record reads the number from there.
        MItemRenderer::setData(data);
        record("bound");
    }
    void selected() override { record("selected"); }
    void unselected() override { record("unselected"); }
    void activate() override { record("activated"); }

private:
    void record(const std::string& what)
    {
        m_recorder.log += what + " " + std::to_string(item()) + ", ";
        // This comes last because react may drop the list, and the renderer perhaps with it.
        if (m_recorder.react)
            m_recorder.react(what, item());
    }
    Recorder& m_recorder;
};

class Factory : public MItemRendererFactory
{
public:
    explicit Factory(Recorder& recorder) : m_recorder(recorder) {}
    Object* createObject(Object*) override
    {
        // Counts new renderers only; one that is used again doesn't pass through here.
        ++m_recorder.made;
        return autoreleased(new Renderer(m_recorder));
    }

private:
    Recorder& m_recorder;
};

Array* numbers(int count)
{
    Array* const array = Array::create();
    for (int i = 0; i < count; ++i)
        array->addObject(Integer::create(i));
    return array;
}

struct MListTest : testing::Test
{
    Stage stage;
    Recorder recorder;
    Ref<MList> list;

    // With direction 1 the list scrolls vertically, with 0 horizontally. A second call replaces
    // the list but doesn't take the old view off the stage; tests that loop do so themselves.
    void make(int rows, int cols, int count, int direction = 1, const Size& extra = {}, float gap = 0)
    {
        const Ref<Factory> factory = Ref<Factory>::adopt(new Factory(recorder));
        list = MList::createList(rows, cols, {side, side}, gap, gap, factory, direction, extra);
        list->setData(numbers(count));
        stage.add(list->getView());
        stage.run();
        recorder.take();
    }

    // The items that renderers hold, also those outside the visible part. An item held twice
    // appears once.
    std::set<int> shown() const
    {
        std::set<int> items;
        for (Object* const renderer : *list->getElements())
            items.insert(static_cast<Renderer*>(renderer)->item());
        return items;
    }

    /// Which item the player sees at a point of the stage; -1 = none.
    int itemAt(const Point& point) const
    {
        // Goes by where the renderers really stand and not by the list's own arithmetic, so a
        // wrongly placed one is noticed.
        for (Object* const object : *list->getElements())
        {
            auto* const renderer = static_cast<Renderer*>(object);
            if (renderer->isOnShow() && Rect({}, {side, side}).contains(renderer->convertToNodeSpace(point)))
                return renderer->item();
        }
        return -1;
    }
};

std::set<int> range(int first, int last)
{
    std::set<int> items;
    for (int i = first; i <= last; ++i)
        items.insert(i);
    return items;
}
}

TEST_F(MListTest, HasRenderersForItemsNearTheVisibleOnesOnly)
{
    make(3, 2, 5);
    EXPECT_EQ(list->getViewSize(), Size(2 * side, 3 * side));
    EXPECT_EQ(shown(), range(0, 4));

    list->setData(numbers(50));
    // Six of the ten items are visible; the other four are the two rows kept ready below.
    EXPECT_EQ(shown(), range(0, 9));
    list->setContentOffset(7, false);
    // Item 7 shares its row with 6, which stands on the left.
    EXPECT_EQ(itemAt({1, 1}), 6) << "the row of the item lies at the lower edge";
    list->setContentBeginAtIndex(20, false);
    EXPECT_EQ(itemAt({1, 3 * side - 1}), 20) << "and here at the upper one";

    // The extra width cuts a fourth column short: 4 * 50 - 20 = 180 points. Rows then have four
    // items, so the last visible point of the first row, x = 179, shows item 3.
    make(3, 3, 50, 1, {20, 0});
    EXPECT_EQ(list->getViewSize(), Size(4 * side - 20, 3 * side)) << "20 points of a fourth column are hidden";
    EXPECT_EQ(itemAt({4 * side - 21, 3 * side - 1}), 3);
}

TEST_F(MListTest, EveryVisibleItemOfThousandsIsShownByFewRenderers)
{
    const struct
    {
        const char* name;
        int rows, cols, direction;
        MList::GrowDirection grow;
        float headGap;
    } cases[] = {{"column", 4, 1, 1, MList::kGrowVertical, 0},
                 {"grid", 3, 3, 1, MList::kGrowVertical, 80},
                 {"row", 1, 4, 0, MList::kGrowVertical, 80},
                 {"columns", 3, 4, 0, MList::kGrowVertical, 0},
                 {"pages", 2, 3, 0, MList::kGrowHorizontal, 0}};
    constexpr int count = 10'000;
    for (const auto& test : cases)
    {
        SCOPED_TRACE(test.name);
        recorder.made = 0;
        // The list starts empty because the direction of growth is set before the data comes.
        make(test.rows, test.cols, 0, test.direction);
        list->setGrowDirection(test.grow);
        list->setData(numbers(count));
        list->setGap(test.headGap, 0);

        const Size view = list->getViewSize();
        const Size content = list->getScrollView()->getContentSize();
        const float length = test.direction ? content.height - view.height : content.width - view.width;
        int madeEarly = 0;
        std::set<int> seen;
        // 63 isn't a multiple of 50, so the edge of the view cuts the items at a different place
        // from step to step.
        for (float way = 0; way < length; way += 63)
        {
            // A vertical list begins at its lowest offset, -length, and rises to 0; a horizontal
            // one begins at 0 and falls.
            const Point offset = test.direction ? Point(0, way - length) : Point(-way, 0);
            list->setContentOffset(offset, false);
            // Keeps the count from the last step below 1000 points, by when the list should have
            // all the renderers it will need.
            madeEarly = way < 1000 ? recorder.made : madeEarly;
            // Beside the head gap and the rest of a last page, there is an item everywhere.
            if (way < test.headGap || way > length - 2 * side)
                continue;
            // The points are 49 apart and the items 50 wide, so no visible column or row is
            // missed.
            for (float x = 1; x < view.width; x += side - 1)
                for (float y = 1; y < view.height; y += side - 1)
                {
                    const int item = itemAt({x, y});
                    ASSERT_GE(item, 0) << "nothing at " << x << ", " << y << " after " << way;
                    seen.insert(item);
                }
        }
        EXPECT_GT(seen.size(), count * 0.95);
        EXPECT_EQ(recorder.made, madeEarly) << "scrolling on makes no further renderers";
        // About four views' worth of renderers for 10,000 items; for the column that is 4 * 1 * 4
        // + 4 = 20.
        EXPECT_LE(madeEarly, test.rows * test.cols * 4 + 4);
        list->getView()->removeFromParent();
    }
}

TEST_F(MListTest, LastItemOfAnUnfilledPageCanBeReached)
{
    make(2, 3, 0, 0);
    list->setGrowDirection(MList::kGrowHorizontal);
    list->setData(numbers(10));
    // The lowest offset shows the last page. It holds items 6 to 9, with 6, 7 and 8 in its upper
    // row and 9 below, so the upper right corner shows 8.
    list->setContentOffset(list->getScrollView()->getMinContainerOffset(), false);
    EXPECT_EQ(itemAt({3 * side - 1, 2 * side - 1}), 8);
    EXPECT_TRUE(list->isScrollToEnd());
}

TEST_F(MListTest, ScrollsToThePageOfAnItem)
{
    make(2, 3, 60, 0, {}, 10);
    list->setGrowDirection(MList::kGrowHorizontal);
    // Item 58 is the fifth on its page of six, so the list has to stop at the page's first item,
    // 54. The gap of 10 puts the upper row at 60 to 110, and y = 85 is its middle.
    list->setContentOffset(9 * 6 + 4, false);
    EXPECT_EQ(itemAt({side / 2, side * 1.5f + 10}), 9 * 6);
}

TEST_F(MListTest, ShortListsStandWhereTheyAreAligned)
{
    // Two items of 50 stand in a view of 200, which leaves 100 free. Centred, half of that lies on
    // each side: the first item of a column starts at 100 and the second at 50.
    const struct
    {
        int direction;
        MList::tAlignType align;
        Point first; ///< lower left corner of the first of two items
    } cases[] = {{1, MList::KVerticalTop, {0, 150}},     {1, MList::KVerticalCenter, {0, 100}},
                 {1, MList::KVerticalBottom, {0, 50}},   {0, MList::KHorizontalLeft, {0, 0}},
                 {0, MList::KHorizontalCenter, {50, 0}}, {0, MList::KHorizontalRight, {100, 0}}};
    for (const auto& test : cases)
    {
        make(test.direction ? 4 : 1, test.direction ? 1 : 4, 2, test.direction);
        list->setAlignType(test.align);
        EXPECT_EQ(itemAt(test.first + Point(1, 1)), 0) << "alignment " << test.align;
        list->getView()->removeFromParent();
    }
}

TEST_F(MListTest, BindsOnlyRenderersWhoseItemHasChanged)
{
    make(4, 1, 4);
    list->addItem(Integer::create(9), 2);
    // Item 9 pushes 2 and 3 one place on, so three places have new contents and the first two are
    // left alone. Removing it changes two places back.
    EXPECT_EQ(recorder.take(), "bound 9, bound 2, bound 3, ");
    list->removeItem(2);
    EXPECT_EQ(recorder.take(), "bound 2, bound 3, ");
    list->updateItem(list->getData()->objectAtIndex(1));
    EXPECT_EQ(recorder.take(), "bound 1, ");
    EXPECT_EQ(shown(), range(0, 3));
}

TEST_F(MListTest, TapsActivateAndDragsDoNot)
{
    make(3, 1, 50);
    // The second item covers 50 to 100 in height.
    const Point onSecond(25, 75);
    stage.tap(onSecond);
    EXPECT_EQ(recorder.take(), "selected 1, unselected 1, activated 1, ");

    stage.drag(onSecond, onSecond + Point(0, 40));
    EXPECT_EQ(recorder.take().find("activated"), std::string::npos);
    // The drag has moved the contents, so they are put back for the taps that follow.
    list->setContentOffset(0, false);
    recorder.take();

    stage.tap({25, 151});
    EXPECT_EQ(recorder.take(), "") << "above the view";
    list->turnOnTouchEvent(false);
    stage.tap(onSecond);
    EXPECT_EQ(recorder.take(), "");
    list->turnOnTouchEvent(true);

    // A finger that is on the list when that leaves the stage doesn't block it.
    const Ref<Node> view = list->getView();
    stage.touchBegin(onSecond);
    view->removeFromParent();
    stage.touchEnd(onSecond);
    stage.add(view);
    stage.run();
    recorder.take();
    stage.tap(onSecond);
    EXPECT_EQ(recorder.take(), "selected 1, unselected 1, activated 1, ");
}

TEST_F(MListTest, FifteenPointsMakeAScroll)
{
    // The first flag needs 15 points between start and finger, the second more than 15 of travel.
    // Going 12 up and 12 back ends where it began, but is 24 points of travel, so only the second
    // flag is set.
    const struct
    {
        std::vector<float> ways; ///< of the finger, from where it began
        bool isMoved, isTouchMoved;
    } cases[] = {{{14}, false, false}, {{15}, true, false}, {{16}, true, true}, {{12, 0}, false, true}};
    make(3, 1, 50);
    const MScrollView* const view = list->getScrollView();
    for (const auto& test : cases)
    {
        stage.touchBegin({25, 75});
        for (const float way : test.ways)
            stage.touchMove({25, 75 + way});
        EXPECT_EQ(view->isContentMoved(), test.isMoved) << test.ways[0];
        EXPECT_EQ(view->isContentTouchMoved(), test.isTouchMoved) << test.ways[0];
        stage.touchBegin({25, 100}, 2);
        EXPECT_EQ(view->isContentTouchMoved(), test.isTouchMoved) << "a second finger is refused";
        stage.touchEnd({25, 100}, 2);
        stage.touchEnd({25, 75 + test.ways.back()});
    }
}

TEST_F(MListTest, TapActivatesTheItemUnderTheFingerAlsoWhenRenderersWereExchanged)
{
    make(3, 1, 4);
    // One renderer waits in the pool, so that the others change places at the next update.
    list->setData(numbers(3));
    stage.touchBegin({25, 75});
    list->updateData();
    // Drops what was noted as the finger came down and the renderers were bound again; only the
    // lifting is of interest.
    recorder.take();
    stage.touchEnd({25, 75});
    // Both events name the item that was touched, although another renderer may show it by now.
    EXPECT_EQ(recorder.take(), "unselected 1, activated 1, ");
}

TEST_F(MListTest, PullingBeyondTheEndAsksForMore)
{
    struct Observer : Object
    {
        int calls = 0;
        void call(Object*) { ++calls; }
    } observer;
    NotificationCenter::instance()->addObserver({&observer, &Observer::call}, "downloadNewList");

    make(3, 1, 10);
    // Brings the end of the list into view, so that pulling upwards goes beyond it.
    list->setContentOffset(9, false);
    stage.drag({25, 20}, {25, 145});
    EXPECT_EQ(observer.calls, 0) << "the list isn't marked for it";
    list->setIsForDownloadNewList(true);
    // Gives the list time to come to rest before it is pulled again.
    stage.run(60);
    // The list is marked now, but 20 points are too short a pull; the 125 below are enough.
    stage.drag({25, 20}, {25, 40});
    EXPECT_EQ(observer.calls, 0);
    stage.run(60);
    stage.drag({25, 20}, {25, 145});
    EXPECT_GT(observer.calls, 0);
    EXPECT_EQ(itemAt({25, 149}), 7) << "the last items are still there";
}

TEST_F(MListTest, ABoundRendererMayHaveAnotherOneMadeAnew)
{
    make(3, 1, 50);
    // Binding item 21 has item 20 updated while the list is still filling its places. Each of the
    // three must still end up where it belongs.
    recorder.react = [this](const std::string& what, int item)
    {
        if (what == "bound" && item == 21)
            list->updateItem(list->getData()->objectAtIndex(20));
    };
    list->setContentBeginAtIndex(20, false);
    EXPECT_EQ(itemAt({25, 125}), 20);
    EXPECT_EQ(itemAt({25, 75}), 21);
    EXPECT_EQ(itemAt({25, 25}), 22);
}

TEST_F(MListTest, CallbacksMayChangeOrDropTheList)
{
    make(3, 1, 50);
    recorder.react = [this](const std::string& what, int item)
    {
        // Takes the item out while it is being bound, in the middle of the list's own update.
        if (what == "bound" && item == 7)
            list->removeItem(7);
        if (what == "activated" && item == 1)
            list->setData(numbers(2));
        else if (what == "activated")
            list = nullptr;
    };
    list->setContentOffset(8, false);
    EXPECT_EQ(shown().count(7), 0u);
    // The set holds each number once, so equal counts mean that no item has two renderers.
    EXPECT_EQ(list->getElements()->count(), static_cast<int>(shown().size())) << "each item once";

    list->setContentOffset(0, false);
    stage.tap({25, 75});
    EXPECT_EQ(shown(), range(0, 1));
    // The view stays on the stage after the list is gone, so the last frame shows that it can run
    // without its list.
    const Ref<Node> view = list->getView();
    // This taps item 0, whose activation drops the last reference the test holds to the list while
    // the touch is still being handled.
    stage.tap({25, 125});
    EXPECT_FALSE(list);
    stage.run();
}
