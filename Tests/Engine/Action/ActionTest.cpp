/*
 * Plays actions on a node in a running scene, frame by frame, and checks where the node ends up
 * and how often callbacks ran. The fixture puts the node on stage, run() starts an action and lets
 * time pass, and Panel counts calls and can react to one of them by stopping, removing or
 * restarting things. Several tests also count destroyed panels to show who keeps whom alive. The
 * easing curves are checked at the end without a scene.
 */
#include "Engine/Action/ActionManager.h"
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Tests/Engine/Scene/RunningScene.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace
{
struct Panel : Node
{
    explicit Panel(int* deaths = nullptr) : deaths(deaths) {}
    ~Panel() override
    {
        if (deaths)
            ++*deaths;
    }
    void call()
    {
        ++calls;
        // The reaction is taken out before it runs, so it happens for one call only and may itself
        // set the next one.
        if (const auto now = std::exchange(then, nullptr))
            now();
    }

    int* deaths;
    int calls = 0;
    std::function<void()> then;
};

/// Moves its node about and puts it back at the end.
struct Shake : IntervalAction
{
    void startWithTarget(Node* target) override
    {
        IntervalAction::startWithTarget(target);
        place = target->getPosition();
    }
    // The offset is added to the stored place and not to the current position, so it does not grow
    // from frame to frame.
    void update(float) override { getTarget()->setPosition(place + Point(3, 4)); }
    void stop() override
    {
        // The node is put back before the base class ends the action, while the target is still at
        // hand.
        getTarget()->setPosition(place);
        IntervalAction::stop();
    }
    Point place;
};

struct ActionTest : testing::Test
{
    ActionTest() { scene->addChild(node); }
    IntervalAction* call() { return CallFunction::create({panel.get(), &Panel::call}); }
    /// One frame more than told: the first one is that of the input.
    void run(Action* action, int frames, double seconds)
    {
        node->runAction(action);
        scene.frames(frames + 1, seconds);
    }

    RunningScene scene;
    // This reference keeps the node alive while a test has it out of the scene.
    Ref<Node> node = Node::create();
    Ref<Panel> panel = Ref<Panel>::adopt(new Panel);
};
}

TEST_F(ActionTest, ASequenceLastsItsSum)
{
    // The null entry is skipped. After 0.8 s the last move is 0.05 s into its 0.25 s, a fifth of
    // the way, which puts y at 0.8.
    run(Sequence::create({MoveBy::create(0.25f, {1, 0}), call(), nullptr, Delay::create(0.5f), Delay::create(0),
                          MoveBy::create(0.25f, {0, 4}), call()}),
        1, 0.8);
    EXPECT_EQ(panel->calls, 1);
    EXPECT_NEAR(node->getPositionY(), 0.8f, 1e-4);
    scene.frame(0.2);
    EXPECT_EQ(node->getPosition(), Point(1, 4));
    EXPECT_EQ(panel->calls, 2);
    EXPECT_EQ(node->getRunningActionCount(), 0);
}

TEST_F(ActionTest, AnEndlessLoopWithoutDurationRunsOnceAFrame)
{
    // An endless loop of no length must give up the frame after one round or it would never
    // return. A counted one may finish at once: the five rounds below fit into a single frame, 10
    // + 5 = 15.
    run(RepeatForever::create(Sequence::create({Delay::create(0), call()})), 10, 0.1);
    EXPECT_EQ(panel->calls, 10);
    node->stopAllActions();
    run(Repeat::create(call(), 5), 1, 0.1);
    EXPECT_EQ(panel->calls, 15);
}

TEST_F(ActionTest, RelativeMovesAddUpAndDoNotDrift)
{
    node->runAction(MoveTo::create(1, {10, 20}));
    // This move by nothing outlasts the other one. It must not pull the node back to where it
    // stood when both began.
    node->runAction(MoveBy::create(2, {}));
    scene.frames(4, 0.5);
    EXPECT_EQ(node->getPosition(), Point(10, 20));

    node->runAction(MoveBy::create(1, {3, 0}));
    node->runAction(JumpBy::create(1, {4, 0}, 50, 2));
    // The first frame takes no time, so five of 0.2 s make the full second: 10 + 3 + 4 = 17, and
    // the jump is back on the ground at 20.
    scene.frames(6, 0.2);
    EXPECT_NEAR(node->getPositionX(), 17, 1e-4);
    EXPECT_NEAR(node->getPositionY(), 20, 1e-4);

    node->setPosition(Point(0.1f, 0.7f));
    // A round lasts 0.2 s, so 10000 of them take 2000 s, or 100 rounds in each 20 s frame. The
    // 101st frame leaves room for 0.1f not being exactly a tenth. An error left by each round
    // would add up beyond the tolerance.
    run(Repeat::create(Sequence::create({MoveBy::create(0.1f, {0, 10}), MoveBy::create(0.1f, {0, -10})}), 10000), 101,
        20);
    EXPECT_EQ(node->getRunningActionCount(), 0);
    EXPECT_NEAR(node->getPositionY(), 0.7f, 1e-5);
}

TEST_F(ActionTest, TurnsFullCircleOnEachRound)
{
    // The second round begins with the node already at 360 and must still turn. After 1.25 s it is
    // a quarter into that round, at 90.
    run(RepeatForever::create(RotateTo::create(1, 360)), 1, 0.75);
    EXPECT_NEAR(node->getRotation(), 270, 1e-3);
    scene.frame(0.5);
    EXPECT_NEAR(node->getRotation(), 90, 1e-3);
}

TEST_F(ActionTest, EasesWhatHoldsOtherActions)
{
    IntervalAction* const steps =
        Sequence::create({MoveBy::create(1, {10, 0}), call(), Ease::create(MoveBy::create(1, {10, 0}), Curve::In, 3)});
    // Out with 2 turns half the time into 1 - 0.5 * 0.5 = 0.75, which is 1.5 s of the inner 2 s.
    // The second step is then half done, and In with 3 makes that 0.5 cubed, 0.125 of its 10.
    run(Ease::create(Parallel::create({steps, ScaleTo::create(1, 3, 5)}), Curve::Out, 2), 1, 1);
    // Half of the time is three quarters of the way: half of the second step.
    EXPECT_EQ(panel->calls, 1);
    EXPECT_NEAR(node->getPositionX(), 10 + 10 * 0.125f, 1e-4);
    EXPECT_EQ(node->getScaleY(), 5);
    scene.frame(1);
    EXPECT_EQ(node->getPositionX(), 20);

    // Some curves go back at first. What happens at the beginning still happens once.
    panel->calls = 0;
    run(Ease::create(
            Sequence::create({Repeat::create(call(), 1), Parallel::create({call(), MoveBy::create(1, {10, 0})})}),
            Curve::BackIn),
        4, 0.1);
    // At 0.4 of the time BackIn is about -0.099, so the move that began at 20 stands near 19.
    // Progress has been below zero in all the timed frames, yet both calls have run.
    EXPECT_LT(node->getPositionX(), 20);
    EXPECT_EQ(panel->calls, 2);
}

TEST_F(ActionTest, GoesOnAtTheNextEntryUnlessCleanedUp)
{
    const Ref<Node> elsewhere = Node::create();
    run(Sequence::create({MoveTo::create(1, {10, 0}), call()}), 1, 0.5);
    // The new parent is not in the scene, so the action waits at x = 5 through three seconds of
    // frames and later needs just its remaining half second.
    elsewhere->addChild(node);
    scene.frames(3, 1);
    EXPECT_EQ(node->getPositionX(), 5);
    scene->addChild(elsewhere);
    scene.frame(0.5);
    EXPECT_EQ(node->getPositionX(), 10);
    EXPECT_EQ(panel->calls, 1);

    const Ref<Shake> shake = Ref<Shake>::adopt(new Shake);
    shake->initWithDuration(10);
    node->runAction(Sequence::create({Delay::create(5), call()}));
    run(shake, 2, 1);
    EXPECT_EQ(node->getPosition(), Point(13, 4));
    // Unlike the move to another parent, this removal ends the actions: stop() puts the shaken
    // node back at once, and the waiting delay is dropped, so its call does not come after the
    // node returns.
    elsewhere->removeFromParent();
    EXPECT_EQ(node->getPosition(), Point(10, 0));
    scene->addChild(elsewhere);
    scene.frames(3, 10);
    EXPECT_EQ(panel->calls, 1);
}

TEST_F(ActionTest, ACallBackThatTakesTheNodeOffStageHoldsTheRestOfItsStep)
{
    IntervalAction* const inner = Sequence::create({Delay::create(0.5f), call(), call()});
    // The false leaves the actions in place, so they are held and not ended.
    panel->then = [&] { scene->removeChild(node, false); };
    // One frame of 1 s covers the whole sequence, but the first call takes the node away. The
    // second inner call, the outer call and the placing must wait until it is back, even inside
    // the nested ease.
    run(Sequence::create({Ease::create(inner, Curve::Out, 2), call(), Place::create({7, 7})}), 2, 1);
    EXPECT_EQ(panel->calls, 1);
    scene->addChild(node);
    scene.frames(2, 0.1);
    EXPECT_EQ(panel->calls, 3);
    EXPECT_EQ(node->getPosition(), Point(7, 7));
    EXPECT_EQ(node->getRunningActionCount(), 0);
}

TEST_F(ActionTest, CallBacksMayStopRemoveAndRestart)
{
    const Ref<IntervalAction> action = Sequence::create({call(), MoveBy::create(0, {1, 0}), call()});
    // Stopping from within the first call must also drop the move and the second call of the step
    // that is under way.
    panel->then = [&] { node->stopAllActions(); };
    run(action, 3, 0.1);
    EXPECT_EQ(panel->calls, 1);
    EXPECT_EQ(node->getPositionX(), 0);

    // Its own action anew: from the start, in the next frame.
    panel->then = [&] { node->runAction(action); };
    // The first call restarts the very action that is running, so the rest of the old run is
    // dropped and the count stops at 2. The next frame plays the new run in full, with two more
    // calls and the move.
    run(action, 1, 0.1);
    EXPECT_EQ(panel->calls, 2);
    scene.frame(0.1);
    EXPECT_EQ(panel->calls, 4);
    EXPECT_EQ(node->getPositionX(), 1);

    panel->then = [&]
    {
        // The scene's and the fixture's hold on the node both go during the call. Nothing else of
        // the parallel action may run after that, so the count rises by one only.
        node->removeFromParent();
        node = nullptr;
    };
    run(Parallel::create({action, call()}), 2, 0.1);
    EXPECT_EQ(panel->calls, 5);
}

TEST_F(ActionTest, CallBacksKeepTheirObjectUnlessItOwnsTheNode)
{
    int deaths = 0;
    auto* const helper = new Panel(&deaths);
    node->runAction(Sequence::create({Delay::create(0.1f), CallFunction::create({helper, &Panel::call})}));
    // The call sets -1 and the destructor adds 1, so 0 proves both, in that order. A helper that
    // died without being called would leave 1, and one never freed would leave -1.
    helper->then = [&] { deaths = -1; };
    helper->release();
    scene.frames(3, 0.1);
    EXPECT_EQ(deaths, 0) << "called, then gone with the action";

    for (const bool shown : {false, true})
    {
        deaths = 0;
        auto* const owner = new Panel(&deaths);
        auto* const child = new Panel(&deaths);
        owner->addChild(child);
        // The owner holds the child, the child its action, and the action names the owner and the
        // child again. If the action kept either alive, the circle would never be freed and fewer
        // than 2 deaths would be counted.
        child->runAction(RepeatForever::create(
            Sequence::create({Delay::create(5), CallFunction::create({owner, &Panel::call}),
                              CallFunction::create({owner, &Node::setUserObject}, static_cast<Object*>(child))})));
        if (shown)
        {
            scene->addChild(owner);
            scene.frames(2, 0.1);
            // Removed without ending its actions, so the circle has to come apart by the releases
            // alone.
            scene->removeChild(owner, false);
        }
        child->release();
        owner->release();
        scene.frame(0);
        EXPECT_EQ(deaths, 2);
    }

    // Built from below, and dropped before it was ever shown.
    deaths = 0;
    auto* const owner = new Panel(&deaths);
    Node* const row = Node::create();
    Node* const label = Node::create();
    row->addChild(label);
    // The owner is not yet above the label when the action starts and becomes so only with the
    // next line, so the tie cannot be judged for good at this moment.
    label->runAction(CallFunction::create({owner, &Panel::call}));
    owner->addChild(row);
    owner->release();
    scene.frame(0);
    EXPECT_EQ(deaths, 1);
}

TEST_F(ActionTest, FadesWhatHasAnOpacity)
{
    const Ref<ColorNode> picture = ColorNode::create();
    node->addChild(picture);
    picture->runAction(FadeTo::create(1, 55, true));
    run(FadeOut::create(1), 1, 0.5);
    // Halfway from 255 to 55. The FadeOut on the plain parent has no effect on the picture, and
    // the picture's own opacity stays at 255.
    EXPECT_EQ(picture->getDisplayedOpacity(), 155);
    EXPECT_EQ(picture->getOpacity(), 255);

    // What is shown again after it was hidden still has its full opacity.
    picture->runAction(FadeIn::create(1));
    scene.frames(2, 0.2);
    // From full opacity the fade begins at 0, and 0.2 of 255 is 51. The second fade finds 51 and
    // goes on from there: 51 + 204 / 2 = 153.
    EXPECT_EQ(picture->getOpacity(), 51);
    picture->stopAllActions();
    picture->runAction(FadeIn::create(1));
    scene.frames(2, 0.5);
    EXPECT_EQ(picture->getOpacity(), 153) << "half faded: it goes on from there";
}

TEST_F(ActionTest, ShowsFramesInTurnAndRestoresTheFirst)
{
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    texture->initPlaceholder(PixelFormat::RGBA8888, 8, 8);
    Array* const frames = Array::create();
    for (const float width : {1, 2, 3})
        frames->addObject(SpriteFrame::create(texture, Rect(0, 0, width, 1)));
    Sprite* const sprite = Sprite::create(SpriteFrame::create(texture, Rect(0, 0, 7, 1)));
    scene->addChild(sprite);

    // The first frame takes no time and still shows 7. Pictures then change at 0.5 and 1 s, and at
    // 1.5 s the original frame returns while the delay keeps the sequence going.
    sprite->runAction(Sequence::create({Animate::create(frames, 0.5f, true), Delay::create(1)}));
    std::vector<float> widths;
    for (int i = 0; i < 8; ++i)
    {
        scene.frame(0.25);
        widths.push_back(sprite->getContentSize().width);
    }
    EXPECT_EQ(widths, (std::vector<float>{7, 1, 2, 2, 3, 3, 7, 7}));
}

TEST(Ease, Curves)
{
    // The value at a quarter of the way, which also tells "in" from "out".
    const struct
    {
        Curve curve;
        float parameter;
        float quarter;
    } cases[] = {
        {Curve::Linear, 0, 0.25f},
        {Curve::In, 2, 0.0625f},
        {Curve::Out, 2, 0.4375f},
        {Curve::InOut, 3, 0.0625f},
        {Curve::BackIn, 0, -0.064137f},
        {Curve::BackOut, 0, 0.817410f},
        {Curve::BackInOut, 0, -0.099682f},
        {Curve::SineIn, 0, 0.076120f},
        {Curve::SineOut, 0, 0.382683f},
        {Curve::ExponentialIn, 0, 0.00552f},
        {Curve::ElasticIn, 0.3f, -0.00552f},
        {Curve::ElasticOut, 0.3f, 0.91161f},
    };
    for (const auto& [curve, parameter, quarter] : cases)
    {
        // Both ends are compared exactly, also for curves that overshoot on the way, because an
        // eased action has to start and finish precisely at its end points.
        EXPECT_EQ(easedProgress(curve, 0, parameter), 0);
        EXPECT_EQ(easedProgress(curve, 1, parameter), 1);
        EXPECT_NEAR(easedProgress(curve, 0.25f, parameter), quarter, 1e-4) << static_cast<int>(curve);
    }
}
