/*
 * Sends touches through the stage to gesture recognizers and compares the words that Listener has
 * written down. GestureTest holds the node; watch adds a recognizer to it as a child and ties its
 * main target to "recognised", while the tests tie further targets to words of their choice, so
 * "moved" or "failed" may stand for something else. Time passes only as the stage runs frames,
 * which lets durations be set exactly. Taking the log empties it, so each expectation covers what
 * came since the last one.
 */
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/UI/DragDropRecognizer.h"
#include "Framework/UI/LongPressGestureRecognizer.h"
#include "Framework/UI/PanGestureRecognizer.h"
#include "Framework/UI/PinchGestureRecognizer.h"
#include "Framework/UI/SwipeGestureRecognizer.h"
#include "Framework/UI/TapGestureRecognizer.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
/// Hears of gestures and writes them down.
struct Listener : Object
{
    std::string log;
    // Holds a reference, because the tests read the result after the callback has returned.
    Ref<Object> last;

    void recognised(Object* result) { hear("recognised", result); }
    void started(Object* result) { hear("started", result); }
    void moved(Object* result) { hear("moved", result); }
    void failed(Object* result) { hear("failed", result); }
    void stopped() { hear("stopped", nullptr); }
    void lifted() { hear("lifted", nullptr); }
    std::string take() { return std::exchange(log, {}); }

private:
    void hear(const char* what, Object* result)
    {
        // The space after each word lets several events be compared as one string, in their order.
        // Events without a result leave the last one in place.
        log += what + std::string(" ");
        if (result)
            last = result;
    }
};

/// A node of 100 x 50 points, with its centre at (200, 100), that a recognizer watches.
struct GestureTest : testing::Test
{
    Stage stage;
    Listener listener;
    Node* const node = Node::create();
    const Point centre{200, 100};

    GestureTest()
    {
        node->setContentSize({100, 50});
        node->setAnchorPoint({0.5f, 0.5f});
        node->setPosition(centre);
        stage.add(node);
    }

    template <class T> T* watch()
    {
        T* const recognizer = T::create();
        recognizer->setTarget({&listener, &Listener::recognised});
        node->addChild(recognizer);
        stage.run();
        return recognizer;
    }

    /// Presses for so many frames of 10 ms.
    void press(const Point& at, int frames)
    {
        stage.touchBegin(at);
        stage.run(frames, 0.01f);
        stage.touchEnd(at);
    }
};
}

TEST_F(GestureTest, TapsCountOnTheirNodeOnly)
{
    TapGestureRecognizer* const taps = watch<TapGestureRecognizer>();
    // The node reaches from 150 to 250 and from 75 to 125. Its edges still count, and a point
    // beyond them doesn't.
    const struct
    {
        Point at;
        bool isOn;
    } cases[] = {{{250, 100}, true}, {{251, 100}, false}, {{200, 75}, true}, {{200, 74}, false}};
    for (const auto& test : cases)
    {
        press(test.at, 1);
        EXPECT_EQ(listener.take(), test.isOn ? "recognised " : "") << test.at.x << ", " << test.at.y;
    }
    node->setRotation(90);
    // Turned by 90 degrees the node reaches from 50 to 150 in height, so 148 is on it, though it
    // was outside before.
    press({200, 148}, 1);
    EXPECT_EQ(listener.take(), "recognised ");
    node->setRotation(0);

    taps->setTouchFunc(nullptr);
    press(centre, 1);
    // The touch function is restored first, so that only the hidden scene can be what keeps the
    // second press silent.
    taps->setDefaultTouchFunc();
    stage.scene()->setVisible(false);
    press(centre, 1);
    EXPECT_EQ(listener.take(), "");
}

TEST_F(GestureTest, TapsFailWhenTheyMoveOrTakeTooLong)
{
    TapGestureRecognizer* const taps = watch<TapGestureRecognizer>();
    taps->setTapStartTarget({&listener, &Listener::started});
    taps->setTapFailedTarget({&listener, &Listener::failed});
    // 100 frames of 10 ms are the 1000 ms that the tap reports below.
    press(centre, 100);
    EXPECT_EQ(listener.take(), "started recognised ") << "time doesn't count at first";
    EXPECT_NEAR(static_cast<Tap*>(listener.last.get())->getDuration(), 1000, 2);
    stage.drag(centre, centre + Point(21, 0));
    EXPECT_EQ(listener.take(), "started failed ");
    taps->ignoreTapDistance(true);
    stage.drag(centre, centre + Point(21, 0));
    EXPECT_EQ(listener.take(), "started recognised ");
    // Once time counts, 160 ms are too long, while the presses of 100 ms below are short enough.
    taps->ignoreTapDuration(false);
    press(centre, 16);
    EXPECT_EQ(listener.take(), "started failed ");

    taps->setNumberOfTapsRequired(2);
    // The second tap still counts after 200 ms. After 250 ms the first one has failed and the
    // second begins a new pair. That case stands last because it leaves a tap waiting for its
    // partner.
    for (const int pause : {20, 25})
    {
        press(centre, 10);
        stage.run(pause, 0.01f);
        press(centre, 10);
        EXPECT_EQ(listener.take(), pause == 20 ? "started started recognised " : "started failed started ");
    }
}

TEST_F(GestureTest, ALostTouchDoesntCostTheNextTap)
{
    TapGestureRecognizer* const taps = watch<TapGestureRecognizer>();
    taps->setTapFailedTarget({&listener, &Listener::failed});
    stage.touchBegin(centre);
    // A cancelled touch is reported as a failed tap at once and leaves nothing behind that could
    // spoil the next one.
    stage.touchCancel(centre);
    press(centre, 1);
    EXPECT_EQ(listener.take(), "failed recognised ");
}

TEST_F(GestureTest, ANodeThatLeavesUnderTheFingerComesBackReady)
{
    watch<TapGestureRecognizer>();
    watch<PanGestureRecognizer>();
    watch<DragDropRecognizer>()->setDropTarget({&listener, &Listener::moved});
    SwipeGestureRecognizer* const swipes = watch<SwipeGestureRecognizer>();
    swipes->setSwipeStartTarget({&listener, &Listener::started});
    // Otherwise a recognizer that takes the touch could keep it from the others. The cast holds
    // because the node has no children but recognizers.
    for (Object* const recognizer : *node->getChildren())
        static_cast<GestureRecognizer*>(recognizer)->setCancelsTouchesInView(false);

    // Keeps the node alive while it is off the stage, which is when the finger is lifted.
    const Ref<Node> kept = node;
    stage.touchBegin(centre);
    node->removeFromParent(false);
    stage.touchEnd(centre);
    stage.add(node);
    stage.run();
    // What was heard during the interruption doesn't matter, only that the next touch works.
    listener.take();
    // 15 points are short enough for a tap and still a move for the others.
    stage.drag(centre, centre + Point(15, 0), 1);
    const std::string heard = listener.take();
    // The words of four recognizers mix, so they are counted and not compared in order. One that
    // still waited for the lost touch would leave a word out.
    for (const auto& [what, times] : {std::pair("recognised", 2), {"moved", 1}, {"started", 1}})
    {
        int count = 0;
        for (size_t at = heard.find(what); at != std::string::npos; at = heard.find(what, at + 1))
            ++count;
        EXPECT_EQ(count, times) << heard;
    }
}

TEST_F(GestureTest, RecognisedTapsAreTakenFromWhatLiesBelow)
{
    Menu* const menu = Menu::create();
    menu->setPosition({});
    MenuItem* const item = MenuItem::create({&listener, &Listener::moved});
    item->setContentSize({480, 320});
    item->setAnchorPoint({});
    menu->addChild(item);
    // The menu item covers the whole stage but lies below the node, so it hears only of touches
    // that the recognizer leaves to it.
    stage.scene()->addChild(menu, -1);
    TapGestureRecognizer* const taps = watch<TapGestureRecognizer>();
    press(centre, 1);
    EXPECT_EQ(listener.take(), "recognised ");
    stage.touchBegin(centre, 1);
    stage.touchBegin(centre, 2);
    // The second finger comes and goes while the first one rests. That alone spoils the tap, and
    // the menu gets the first touch.
    stage.touchEnd(centre, 2);
    stage.touchEnd(centre, 1);
    EXPECT_EQ(listener.take(), "moved ") << "two fingers don't tap";
    taps->setCancelsTouchesInView(false);
    press(centre, 1);
    EXPECT_EQ(listener.take(), "recognised moved ");
}

TEST_F(GestureTest, DragsAreFollowedFromStartToDrop)
{
    DragDropRecognizer* const drags = watch<DragDropRecognizer>();
    drags->setDragStartTarget({&listener, &Listener::started});
    drags->setDragTarget({&listener, &Listener::moved});
    // In this test "failed" stands for the drop.
    drags->setDropTarget({&listener, &Listener::failed});
    drags->setUserData(&listener);
    stage.drag(centre, centre + Point(100, 0), 2);
    EXPECT_EQ(listener.take(), "started moved moved failed ");
    const auto* const drop = static_cast<DragDrop*>(listener.last.get());
    EXPECT_EQ(drop->getBeginPoint(), centre);
    EXPECT_EQ(drop->getEndPoint(), centre + Point(100, 0));
    EXPECT_EQ(drop->getUserData(), &listener);
    drags->setEnabled(false);
    stage.drag(centre, centre + Point(100, 0), 2);
    EXPECT_EQ(listener.take(), "");
}

TEST_F(GestureTest, LongPressesNeedARestingFinger)
{
    LongPressGestureRecognizer* const presses = watch<LongPressGestureRecognizer>();
    presses->setStopTarget({&listener, &Listener::stopped});
    presses->setTouchEndTarget({&listener, &Listener::lifted});
    // 380 ms are too short for a long press and 800 ms are enough. The order tells the two apart:
    // "stopped" follows the lifting in a short press, but comes before it once the press was
    // recognised.
    press(centre, 38);
    EXPECT_EQ(listener.take(), "lifted stopped ");
    press(centre, 80);
    EXPECT_EQ(listener.take(), "recognised stopped lifted ") << "once";

    TouchDispatcher* const dispatcher = Director::instance()->getTouchDispatcher();
    const float threshold = dispatcher->getTouchThreshold();
    // The dispatcher would otherwise hold back small moves before the recognizer sees them. It is
    // shared, so the old threshold is set again below.
    dispatcher->setTouchThreshold(0);
    stage.touchBegin(centre);
    stage.touchMove(centre + Point(2, 0));
    EXPECT_EQ(listener.take(), "");
    // Two points away from the start still count as resting; one more to the side ends the press.
    // Lifting the finger then doesn't report a second stop.
    stage.touchMove(centre + Point(2, 1));
    EXPECT_EQ(listener.take(), "stopped ");
    stage.touchEnd(centre);
    EXPECT_EQ(listener.take(), "lifted ");
    dispatcher->setTouchThreshold(threshold);

    // Without a finger nothing is pressed.
    stage.touchBegin(centre);
    stage.touchCancel(centre);
    // A second would be long enough for a press, so the silence shows that waiting ended with the
    // cancelled touch.
    stage.run(100, 0.01f);
    EXPECT_EQ(listener.take(), "stopped ");
}

TEST_F(GestureTest, SwipesHaveToBeQuickLongAndInAnAllowedDirection)
{
    SwipeGestureRecognizer* const swipes = watch<SwipeGestureRecognizer>();
    swipes->setSwipeFailedTarget({&listener, &Listener::failed});
    const struct
    {
        int allowed;
        Point way;
        int frames;
        // How far the way may stray across the swipe's direction: with 10, a swipe to the right
        // that rises by 11 fails and one that rises by 9 passes.
        float threshold;
        int direction; ///< 0 = none
    } cases[] = {{0, {70, 0}, 1, -1, 0},
                 {SwipeRight | SwipeLeft, {-70, 0}, 20, -1, SwipeLeft},
                 {SwipeRight | SwipeLeft, {-70, 0}, 40, -1, 0},
                 {SwipeRight | SwipeLeft, {-50, 0}, 1, -1, 0},
                 {SwipeRight | SwipeLeft, {0, 70}, 1, -1, 0},
                 {SwipeUp | SwipeDown, {0, 70}, 1, -1, SwipeUp},
                 {SwipeRight, {70, 11}, 1, 10, 0},
                 {SwipeRight, {70, 9}, 1, 10, SwipeRight}};
    // The swipes start half their way from the centre. Upwards that is at 100 - 35 = 65, below the
    // lower edge of the usual node at 75.
    node->setContentSize({200, 200});
    for (const auto& test : cases)
    {
        swipes->setDirection(test.allowed);
        swipes->setOffsetThreshold(test.threshold);
        const Point start = centre - test.way * 0.5f;
        // No moves are sent between the two ends, so where and when the touch begins and ends must
        // be enough for the recognizer.
        stage.touchBegin(start);
        stage.run(test.frames, 0.01f);
        stage.touchEnd(start + test.way);
        EXPECT_EQ(listener.take(), test.direction ? "recognised " : "failed ") << test.way.x << ", " << test.way.y;
        if (!test.direction)
            continue;
        const auto* const swipe = static_cast<Swipe*>(listener.last.get());
        EXPECT_EQ(swipe->getDirection(), test.direction);
        EXPECT_EQ(swipe->getLocation(), start);
    }
}

TEST_F(GestureTest, PinchesNeedFingersThatMoveApartOrTogether)
{
    watch<PinchGestureRecognizer>();
    const auto pinch = [this](const Point& move, const Point& otherMove)
    {
        // The fingers start 40 points apart. Moving by -20 and 20 makes that 80, type 2; by 10 and
        // -10 makes it 20, type 1. Moving by 10 and 20 makes it 50, but both go the same way,
        // which is no pinch.
        const Point first = centre - Point(20, 0);
        const Point second = centre + Point(20, 0);
        stage.touchBegin(first, 1);
        stage.touchBegin(second, 2);
        for (const float step : {0.5f, 1.0f})
        {
            stage.touchMove(first + move * step, 1);
            stage.touchMove(second + otherMove * step, 2);
        }
        // The touches are cancelled and not ended, so every later call also checks that the
        // recognizer has let go of them.
        stage.touchCancel(first, 1);
        stage.touchCancel(second, 2);
        return listener.take().empty() ? 0 : static_cast<Pinch*>(listener.last.get())->getType();
    };
    EXPECT_EQ(pinch({-20, 0}, {20, 0}), 2);
    EXPECT_EQ(pinch({10, 0}, {-10, 0}), 1);
    EXPECT_EQ(pinch({10, 0}, {20, 0}), 0);
    EXPECT_EQ(pinch({-20, 0}, {20, 0}), 2) << "cancelled fingers leave it ready";
}

TEST_F(GestureTest, PansReportEveryMove)
{
    watch<PanGestureRecognizer>();
    stage.drag(centre, centre + Point(100, 0), 2);
    EXPECT_EQ(listener.take(), "recognised recognised ");
    const auto* const pan = static_cast<Pan*>(listener.last.get());
    EXPECT_EQ(pan->getLocation(), centre + Point(100, 0));
    // The delta is the way since the previous move, half of the 100 points, not since the start.
    EXPECT_EQ(pan->getDelta(), Point(50, 0));
}
