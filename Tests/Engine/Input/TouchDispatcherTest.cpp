/*
 * Checks in which order delegates are offered a touch, and who goes on hearing it once somebody
 * claims, swallows, cancels or disappears. Probes append what they hear to one shared log, so a
 * single string shows both the receivers and their order. A test builds probes, lets a frame pass
 * with stage.run(), sends touches through the stage or straight into the dispatcher, and compares
 * the log. The dispatcher belongs to the Director and is shared by the tests, so a changed setting
 * has to be put back.
 */
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Base/Set.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/View.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace
{
TouchDispatcher& dispatcher()
{
    return *Director::instance()->getTouchDispatcher();
}

/// Writes down what it hears, each word with its own name in front, and does what the test tells it to.
class Probe : public Node, public TouchDelegate
{
public:
    // The log is held by reference and has to outlive the calls made to the probe.
    Probe(std::string name, std::string& log) : m_name(std::move(name)), m_log(log) {}

    // The answer to ccTouchBegan. A targeted probe that leaves it false hears "began" and nothing
    // more of that touch.
    bool claims = false;
    std::function<void(const std::string& heard)> react;

    bool ccTouchBegan(Touch*, Event*) override
    {
        hear("began");
        return claims;
    }
    void ccTouchMoved(Touch*, Event*) override { hear("moved"); }
    void ccTouchEnded(Touch*, Event*) override { hear("ended"); }
    void ccTouchCancelled(Touch*, Event*) override { hear("cancelled"); }
    void touchesBegan(Set*, Event*) override { hear("began"); }
    void touchesMoved(Set*, Event*) override { hear("moved"); }
    void touchesEnded(Set*, Event*) override { hear("ended"); }
    void touchesCancelled(Set*, Event*) override { hear("cancelled"); }

private:
    void hear(const std::string& word)
    {
        // The word is logged before react runs, so whatever react sets off comes later in the log.
        // react stands last because it may drop the references to this very probe.
        m_log += m_name + " " + word + ", ";
        if (react)
            react(word);
    }

    std::string m_name;
    std::string& m_log;
};

class TouchDispatcherTest : public testing::Test
{
protected:
    // Registers with priority 0 throughout, so the order of probes comes from their place in the
    // scene unless a test sets something else.
    Ref<Probe> probe(const std::string& name, Node* parent, int z = 0, bool swallows = false)
    {
        const Ref<Probe> fresh = Ref<Probe>::adopt(new Probe(name, log));
        parent->addChild(fresh, z);
        dispatcher().addTargetedDelegate(fresh, 0, swallows);
        return fresh;
    }
    // Empties the log as well, so the next expectation covers only what came since.
    std::string takeLog() { return std::exchange(log, {}); }

    Stage stage;
    std::string log;
};
}

TEST_F(TouchDispatcherTest, AsksWhoIsDrawnLastFirst)
{
    // The button is a child of the panel and the panel lies above the map, so without preparation
    // the order is button, panel, map. The claims stay false, so a touch is offered to one probe
    // after the other and "began" is the only word heard. Marking the panel as highest doesn't
    // lift its button, which then comes after the map; hiding the panel silences its button too.
    const struct
    {
        const char* name;
        std::function<void(Probe& map, Probe& panel, Probe& button)> prepare;
        const char* order;
    } cases[] = {
        {"numbers don't decide", [](Probe& map, Probe&, Probe&) { dispatcher().addTargetedDelegate(&map, -99, false); },
         "button began, panel began, map began, "},
        {"pre-touch", [](Probe&, Probe& panel, Probe&) { panel.setPreTouchOrder(1); },
         "panel began, button began, map began, "},
        {"lowest", [](Probe&, Probe&, Probe& button) { button.setLowestOrder(true); },
         "panel began, map began, button began, "},
        {"pre-touch beats lowest",
         [](Probe&, Probe& panel, Probe&)
         {
             panel.setLowestOrder(true);
             panel.setPreTouchOrder(1);
         },
         "panel began, button began, map began, "},
        {"highest, by number",
         [](Probe& map, Probe& panel, Probe&)
         {
             map.setHighestOrder(true, -1);
             panel.setHighestOrder(true, -2);
         },
         "panel began, map began, button began, "},
        {"hidden", [](Probe&, Probe& panel, Probe&) { panel.setHide(true); }, "map began, "},
    };
    for (const auto& test : cases)
    {
        const Ref<Probe> panel = probe("panel", stage.scene(), 1);
        const Ref<Probe> button = probe("button", panel);
        // Added last but with a lower z than the panel, so z and not the order of adding puts it
        // at the bottom.
        const Ref<Probe> map = probe("map", stage.scene());
        test.prepare(*map, *panel, *button);
        stage.run();
        stage.tap({10, 10});
        EXPECT_EQ(takeLog(), test.order) << test.name;
        stage.scene()->removeAllChildren();
    }
}

TEST_F(TouchDispatcherTest, APressWaitsForTheFrameThatShowsWhatTheLastOneDid)
{
    const Ref<Probe> button = probe("button", stage.scene());
    Ref<Probe> question;
    button->claims = true;
    button->react = [&](const std::string& heard)
    {
        // Only the first end opens the question; later ones must not add another.
        if (heard != "ended" || question)
            return;
        question = probe("question", stage.scene(), 1, true);
        question->claims = true;
    };
    // Sends both taps without a frame between them, which is the situation under test.
    const auto tapTwice = []
    {
        for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended, TouchPhase::Began, TouchPhase::Ended})
            dispatcher().receive(phase, {1}, {10.0f}, {10.0f});
    };
    stage.run();
    // The first tap opens the question. The second press is held back until a frame has shown it,
    // and then goes to the question, which swallows it, instead of the button.
    tapTwice();
    EXPECT_EQ(takeLog(), "button began, button ended, ");
    stage.run(2);
    EXPECT_EQ(takeLog(), "question began, question ended, ");

    // What still waits when the player leaves the game is forgotten, but no finger stays down.
    stage.run();
    // Finger 2 and the first tap of finger 1 are delivered. The second press of finger 1 waits,
    // with the cancel of finger 2 behind it. Stopping drops that press, but finger 2 still hears
    // its cancel.
    dispatcher().receive(TouchPhase::Began, {2}, {10.0f}, {10.0f});
    tapTwice();
    dispatcher().receive(TouchPhase::Cancelled, {2}, {10.0f}, {10.0f});
    Director::instance()->stopAnimation();
    Director::instance()->startAnimation();
    stage.run(2);
    EXPECT_EQ(takeLog(), "question began, question began, question ended, question cancelled, ");
}

TEST_F(TouchDispatcherTest, SwallowedTouchesStillReachTheSubtreeOfAPreTouchNode)
{
    const Ref<Probe> map = probe("map", stage.scene());
    const Ref<Probe> list = probe("list", stage.scene(), 1, true);
    const Ref<Probe> button = probe("button", list);
    // The list is asked before its own button and swallows. The button still hears the touch
    // because it lies in the list's subtree; the map lies outside and hears nothing.
    list->setPreTouchOrder(1);
    list->claims = button->claims = map->claims = true;
    stage.run();
    stage.tap({10, 10});
    EXPECT_EQ(takeLog(), "list began, button began, list ended, button ended, ");
}

TEST_F(TouchDispatcherTest, WhoSawATouchBeginHearsItsEndWhoeverSwallowsSince)
{
    const Ref<Probe> pan = Ref<Probe>::adopt(new Probe("pan", log));
    stage.add(pan);
    dispatcher().addAllAtOnceDelegate(pan);
    const Ref<Probe> object = probe("object", stage.scene(), 1);
    object->claims = true;
    // Swallowing is switched on inside the "moved" call and already holds for that same event: the
    // pan misses the move. It still hears the end, because it saw the touch begin.
    object->react = [&](const std::string& heard)
    { dispatcher().findHandler(object)->setSwallowing(heard == "moved"); };
    stage.run();

    stage.touchBegin({10, 10});
    stage.touchMove({12, 10});
    EXPECT_EQ(takeLog(), "object began, pan began, ") << "a move within the threshold is none";
    stage.touchMove({50, 10});
    stage.touchEnd({50, 10});
    EXPECT_EQ(takeLog(), "object moved, object ended, pan ended, ");

    // Without a claim the object hears no move, so it never starts to swallow and the pan gets the
    // whole touch.
    object->claims = false;
    stage.touchBegin({10, 10});
    stage.touchMove({50, 10});
    stage.touchCancel({50, 10});
    EXPECT_EQ(takeLog(), "object began, pan began, pan moved, pan cancelled, ");
}

TEST_F(TouchDispatcherTest, AThumbMayRollAsFarOnAWindowWithMorePoints)
{
    const Ref<Probe> object = probe("object", stage.scene());
    object->claims = true;
    stage.run();

    Director::instance()->getView()->setDesignResolution(960, 640, View::showAll);
    // The steps to 15 and 17 bracket the threshold at this resolution: 5 units are no move yet, 7
    // are one.
    stage.touchBegin({10, 10});
    stage.touchMove({15, 10});
    EXPECT_EQ(takeLog(), "object began, ");
    stage.touchMove({17, 10});
    stage.touchEnd({17, 10});
    EXPECT_EQ(takeLog(), "object moved, object ended, ");
}

TEST_F(TouchDispatcherTest, AGestureTakesTheTouchFromAllOthers)
{
    const Ref<Probe> below = probe("below", stage.scene());
    const Ref<Probe> gesture = probe("gesture", stage.scene(), 1);
    const Ref<Probe> pan = Ref<Probe>::adopt(new Probe("pan", log));
    stage.add(pan);
    dispatcher().addAllAtOnceDelegate(pan);
    below->claims = gesture->claims = true;
    stage.run();

    const Ref<Set> touches = Ref<Set>::adopt(new Set);
    // Collects the touch objects so that the test can cancel them later. It claims nothing and
    // writes no log, so the expected text is unaffected.
    struct Catcher : TouchDelegate
    {
        Set& touches;
        explicit Catcher(Set& set) : touches(set) {}
        bool ccTouchBegan(Touch* touch, Event*) override
        {
            touches.add(touch);
            return false;
        }
    } catcher(*touches);
    dispatcher().addTargetedDelegate(&catcher, -1, false);

    // Cancels the touch while its end is being delivered. The gesture has had its end and hears no
    // cancel; the others get "cancelled" in place of "ended".
    gesture->react = [&](const std::string& heard)
    {
        if (heard == "ended")
            dispatcher().touchesCancelled(touches, nullptr);
    };
    stage.tap({10, 10});
    EXPECT_EQ(takeLog(), "gesture began, below began, pan began, gesture ended, below cancelled, pan cancelled, ");
}

TEST_F(TouchDispatcherTest, CallBacksMayRemoveAndDestroyDelegates)
{
    Ref<Probe> last = probe("last", stage.scene());
    Ref<Probe> next = probe("next", stage.scene(), 1);
    Ref<Probe> first = probe("first", stage.scene(), 2);
    last->claims = next->claims = first->claims = true;
    stage.run();

    // The order is first, next, last. Clearing the test's reference after the removal lets a probe
    // be destroyed in the middle of delivery; "last" must still be reached both times.
    first->react = [&](const std::string& heard)
    {
        if (heard == "moved")
        {
            next->removeFromParent();
            next = nullptr;
        }
        if (heard == "ended")
        {
            first->removeFromParent();
            first = nullptr;
        }
    };
    stage.touchBegin({10, 10});
    stage.touchMove({50, 10});
    stage.touchEnd({50, 10});
    EXPECT_EQ(takeLog(), "first began, next began, last began, first moved, last moved, first ended, last ended, ");
}

TEST_F(TouchDispatcherTest, SwitchingOffCancelsWhatIsHeldAndOffersNothingNew)
{
    const Ref<Probe> below = probe("below", stage.scene());
    const Ref<Probe> top = probe("top", stage.scene(), 1);
    below->claims = top->claims = true;
    stage.run();

    // The top probe has already heard the end of finger 0, so only the one below gets a cancel for
    // it. Finger 1 is still held by both, which gives the other two cancels.
    top->react = [&](const std::string& heard)
    {
        if (heard == "ended")
            dispatcher().setDispatchEvents(false);
    };
    stage.touchBegin({10, 10}, 0);
    stage.touchBegin({20, 10}, 1);
    log.clear();
    stage.touchEnd({10, 10}, 0);
    EXPECT_EQ(takeLog(), "top ended, below cancelled, top cancelled, below cancelled, ");

    // A touch that begins while dispatching is off stays unheard to its end, even if dispatching
    // is switched on meanwhile.
    stage.touchBegin({10, 10}, 2);
    dispatcher().setDispatchEvents(true);
    stage.touchMove({50, 10}, 2);
    stage.touchEnd({50, 10}, 2);
    EXPECT_EQ(takeLog(), "");
    stage.tap({10, 10});
    EXPECT_EQ(takeLog(), "top began, below began, top ended, below cancelled, ");
    // The tap has switched dispatching off again through react, and later tests use the same
    // dispatcher.
    dispatcher().setDispatchEvents(true);
}

TEST_F(TouchDispatcherTest, ADialogKeepsTheMapFromMovingOnlyWhileItIsShown)
{
    struct Counter : Object
    {
        int presses = 0;
        void press(Object*) { ++presses; }
    } counter;

    const Ref<Probe> map = probe("map", stage.scene(), 0, true);
    map->claims = true;
    map->setLowestOrder(true);

    // The mask asks to come before everything, also before the button on top of it.
    Layer* const mask = Layer::create();
    mask->setTouchMode(TouchMode::OneByOne);
    mask->setTouchPriority(-2000500000);
    mask->setTouchEnabled(true);
    Menu* const menu = Menu::create();
    MenuItem* const button = MenuItem::create({&counter, &Counter::press});
    button->setContentSize({40, 20});
    menu->addChild(button);
    mask->addChild(menu);
    stage.scene()->addChild(mask, 1);
    stage.run();

    stage.tap({240, 160});
    EXPECT_EQ(counter.presses, 1);
    // Starts beside the button, so the mask itself has to keep the touch from the map.
    stage.drag({20, 20}, {100, 20});
    EXPECT_EQ(takeLog(), "");

    // Hiding the mask takes its menu along: the button no longer counts presses and the map is
    // reached again.
    mask->setVisible(false);
    stage.tap({240, 160});
    EXPECT_EQ(counter.presses, 1);
    EXPECT_EQ(takeLog(), "map began, map ended, ");
}
