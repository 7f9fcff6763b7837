/*
 * Checks the order of children, entering and leaving the stage, timers, drawing order, coordinates
 * and opacity of nodes. Actor logs a letter for each event and can run a hook at that very moment,
 * which lets a test move or remove nodes in the middle of an operation. Frames of a given length
 * drive timers and visits, and a visit gives the nodes it shows their drawing order, while hidden
 * ones have 0.
 */
#include "Engine/Scene/Node.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/ColorNode.h"
#include "Tests/Engine/Scene/RunningScene.h"

#include <gtest/gtest.h>

#include <functional>
#include <string>

using namespace engine;

namespace
{
/// Notes what happens to it: e(nter), f(inished entering), r(efresh), d(raw), (e)x(it).
struct Actor : Node
{
    static Actor* create() { return make<Actor>(); }

    // The letter is logged before the hook runs. The exchange takes the hook out first, so it runs
    // once even if it sets off the same event again, and the local copy lives on should the hook
    // destroy the actor.
    void note(char what)
    {
        log += what;
        if (const auto then = std::exchange(onNext[what], nullptr))
            then();
    }
    void onEnter() override
    {
        // Runs before Node::onEnter, while the node isn't running yet, and leaves no letter.
        if (beforeEntry)
            std::exchange(beforeEntry, nullptr)();
        Node::onEnter();
        note('e');
    }
    void onEnterTransitionDidFinish() override
    {
        Node::onEnterTransitionDidFinish();
        note('f');
    }
    void onExit() override
    {
        Node::onExit();
        note('x');
    }
    void refresh() override { note('r'); }
    void draw() override { note('d'); }
    void tick(float) { ++ticks; }

    std::string log;
    std::function<void()> beforeEntry;
    std::unordered_map<char, std::function<void()>> onNext;
    int ticks = 0;
};

std::string tagsOf(const Node* node)
{
    std::string tags;
    for (Object* child : *node->getChildren())
        tags += std::to_string(static_cast<Node*>(child)->getTag());
    return tags;
}
}

TEST(Node, ChildrenStandByZThenByAdding)
{
    const Ref<Node> parent = Node::create();
    // The extreme values would overflow if z were compared by subtraction. With equal z the order
    // of adding counts: 3 before 7, 1 before 4.
    const int order[][2] = {{1, 5}, {2, -3}, {3, 0}, {4, 5}, {5, 2147483647}, {6, -2147483647 - 1}, {7, 0}};
    for (const auto& [tag, z] : order)
        parent->addChild(Node::create(), z, tag);
    EXPECT_EQ(tagsOf(parent), "6237145");

    // A new z puts a node behind those that already have it: 4 behind 2, then 1 behind 3 and 7.
    parent->childByTag(4)->setZOrder(-3);
    parent->childByTag(1)->setZOrder(0);
    EXPECT_EQ(tagsOf(parent), "6241375");

    // A child that has a parent moves, and what can't be done changes nothing.
    const Ref<Node> other = Node::create();
    other->addChild(parent->childByTag(3));
    other->addChild(nullptr);
    // This would make a node its own ancestor, so it has to be ignored.
    other->childByTag(3)->addChild(other);
    other->removeChildByTag(99);
    EXPECT_EQ(tagsOf(parent), "624175");
    EXPECT_EQ(tagsOf(other), "3");
}

TEST(Node, EntriesAndExitsPairUp)
{
    RunningScene scene;
    const Ref<Actor> byHand = Actor::create();
    byHand->onEnter();
    scene->addChild(byHand);
    scene->removeChild(byHand);
    EXPECT_EQ(byHand->log, "efx");

    const Ref<Actor> marked = Actor::create();
    marked->schedule({marked.get(), &Actor::tick});
    // Starts the timers without counting as an entry, so addChild still brings both "e" and "f".
    // After an onEnter by hand it brings only "f".
    marked->setRunning(true);
    scene.frames(2, 0.1);
    EXPECT_EQ(marked->ticks, 1);
    scene->addChild(marked);
    EXPECT_EQ(marked->log, "ef");

    // A node may leave in its own entry, and a parent may be emptied by a child.
    const Ref<Actor> shy = Actor::create();
    shy->onNext['e'] = [&] { shy->removeFromParent(); };
    scene->addChild(shy);
    EXPECT_EQ(shy->log, "ex");
    shy->beforeEntry = [&] { shy->removeFromParent(); };
    scene->addChild(shy);
    EXPECT_FALSE(shy->isRunning());
    const Ref<Actor> wild = Actor::create();
    // Empties the scene while removeChild is still at work; wild must log its exit just once.
    wild->onNext['x'] = [&] { scene->removeAllChildren(); };
    scene->addChild(wild);
    scene->removeChild(wild);
    EXPECT_EQ(wild->log, "efx");
    EXPECT_EQ(marked->log, "efx");
    EXPECT_EQ(scene->getChildCount(), 0);

    // Its parent comes back on stage while it leaves.
    const Ref<Node> goal = Node::create();
    scene->addChild(goal);
    goal->addChild(wild);
    // goal is added again while wild is leaving it, and its new entry mustn't bring wild back
    // along.
    wild->onNext['x'] = [&] { scene->addChild(goal); };
    goal->removeChild(wild);
    EXPECT_FALSE(wild->isOnStage());

    // On its way to a new parent it goes somewhere else.
    const Ref<Node> elsewhere = Node::create();
    scene->addChild(wild);
    wild->onNext['x'] = [&] { elsewhere->addChild(wild); };
    // addChild first takes wild out of the scene. The hook then puts it into elsewhere, and
    // addChild has to give up its own plan.
    goal->addChild(wild);
    EXPECT_EQ(goal->getChildCount(), 0);
    EXPECT_EQ(wild->getParent(), elsewhere);
}

TEST(Node, TimersWaitOffStageUnlessCleanedUp)
{
    RunningScene scene;
    const Ref<Actor> actor = Actor::create();
    actor->schedule({actor.get(), &Actor::tick});
    scene.frames(3, 0.1);
    EXPECT_EQ(actor->ticks, 0);
    scene->addChild(actor);
    scene.frames(2, 0.1);
    EXPECT_EQ(actor->ticks, 2);
    // Without clean-up the timer only waits: the frame off stage adds nothing, and the next one on
    // stage makes 3. The plain removeChild further down drops the timer for good.
    scene->removeChild(actor, false);
    scene.frame(0.1);
    scene->addChild(actor);
    scene.frame(0.1);
    EXPECT_EQ(actor->ticks, 3);
    scene->removeChild(actor);
    scene->addChild(actor);
    scene.frame(0.1);
    EXPECT_EQ(actor->ticks, 3);
}

TEST(Node, VisitsWhatIsShownInOrder)
{
    RunningScene scene;
    const Ref<Actor> parent = Actor::create();
    const Ref<Actor> below = Actor::create();
    const Ref<Actor> above = Actor::create();
    const Ref<Node> elsewhere = Node::create();
    scene->addChild(parent);
    parent->addChild(above);
    parent->addChild(below, -1);
    scene.frame(0);
    EXPECT_LT(0u, below->getDrawingOrder());
    EXPECT_LT(below->getDrawingOrder(), parent->getDrawingOrder());
    EXPECT_LT(parent->getDrawingOrder(), above->getDrawingOrder());

    // With pre-touch order it comes after its subtree. A visit by hand between two frames numbers nobody.
    parent->setPreTouchOrder(1);
    scene.frame(0);
    above->visit();
    EXPECT_LT(above->getDrawingOrder(), parent->getDrawingOrder());

    // The plus turns each lambda into a function pointer, which gives the list a single type.
    for (void (*const hide)(Node*) :
         {+[](Node* node) { node->setVisible(false); }, +[](Node* node) { node->setHide(true); },
          +[](Node* node) { node->setVisibilityMask(true); }})
    {
        parent->setVisible(true);
        parent->setHide(false);
        parent->setVisibilityMask(false);
        // A frame in plain view comes first, so that the 0 after hiding can't be left over from
        // before.
        scene.frame(0);
        above->log.clear();
        hide(parent);
        scene.frame(0);
        EXPECT_EQ(above->log, "");
        EXPECT_EQ(above->getDrawingOrder(), 0u);
    }

    // Moving away while it is drawn leaves out the rest of the visit.
    parent->setVisibilityMask(false);
    above->log.clear();
    above->onNext['r'] = [&] { elsewhere->addChild(above); };
    scene.frame(0);
    EXPECT_EQ(above->log, "rx");
    // So does dying.
    parent->addChild(Actor::create(), 0, 7);
    // The hook takes parent, and with it this node, off the stage in the middle of the visit, and
    // the frame has to get through that. The Ref above keeps parent itself alive.
    static_cast<Actor*>(parent->childByTag(7))->onNext['r'] = [&] { scene->removeAllChildren(); };
    scene.frame(0);
}

TEST(Node, PlacesAndConversions)
{
    const Ref<Node> parent = Node::create();
    const Ref<Node> node = Node::create();
    parent->addChild(node);
    parent->setPosition(Point(100, 50));
    parent->setScaleX(-2);
    node->setContentSize({20, 10});
    node->setAnchorPoint({0.5f, 0.5f});
    node->setPosition(Point(30, 0));
    // The point (20, 5) lies 10 to the right of the anchor at (10, 5). Turned, it lies 10 below
    // the position: (30, -10).
    node->setRotation(90);

    const auto expectNear = [](const Point& actual, const Point& expected)
    {
        EXPECT_NEAR(actual.x, expected.x, 1e-3);
        EXPECT_NEAR(actual.y, expected.y, 1e-3);
    };
    // Clockwise: the right end points down.
    expectNear(node->getNodeToParentTransform().apply({20, 5}), {30, -10});
    // The parent's scale and position give 100 - 2 * 30 = 40 and 50 - 10 = 40.
    expectNear(node->convertToWorldSpace({20, 5}), {40, 40});
    expectNear(node->convertToNodeSpace({40, 40}), {20, 5});
    expectNear(node->convertToNodeSpaceAR({40, 40}), {10, 0});
    expectNear(node->getBoundingBox().origin, {25, -10});

    node->setRotation(0);
    node->setSkewX(45);
    // The point is 5 above the anchor, and the tangent of 45 degrees, which is 1, shifts it 5 to
    // the right.
    expectNear(node->getNodeToParentTransform().apply({10, 10}), {35, 5});
    node->setSkewX(0);

    // Without its anchor the corner stands on the position, but it still grows from the middle.
    node->setIgnoreAnchor(true);
    expectNear(node->getBoundingBox().origin, {30, 0});
    node->setScale(2);
    // The middle stays at (40, 5), and the doubled size puts the corner at 40 - 20 and 5 - 10.
    expectNear(node->getBoundingBox().origin, {20, -5});

    // A scale of 0 can't be inverted. The converted point must still fall outside, or a node
    // without any extent could be hit.
    node->setScale(0);
    EXPECT_FALSE(Rect({}, node->getContentSize()).contains(node->convertToNodeSpace({40, 40})));
}

TEST(ColorNode, OpacityCascadesOnlyWhenAskedTo)
{
    const Ref<ColorNode> parent = ColorNode::create();
    const Ref<ColorNode> child = ColorNode::create();
    parent->addChild(child);
    parent->setOpacity(0);
    EXPECT_EQ(child->getDisplayedOpacity(), 255);

    parent->setCascadeOpacity(true);
    EXPECT_EQ(child->getDisplayedOpacity(), 0);
    parent->setOpacity(128);
    child->setOpacity(100);
    EXPECT_EQ(child->getDisplayedOpacity(), 50);
    // Replaces only what is shown. The node's own 100 stays, and the next change of the parent
    // works from it.
    child->setDisplayedOpacity(7);
    EXPECT_EQ(child->getOpacity(), 100);
    parent->setOpacity(255);
    EXPECT_EQ(child->getDisplayedOpacity(), 100);

    parent->setOpacity(50);
    parent->removeChild(child);
    // If the former parent still counted, this would be 255 * 50 / 255 = 50.
    child->setOpacity(255);
    EXPECT_EQ(child->getDisplayedOpacity(), 255) << "as of no parent";
}
