/*
 * Runs actions on nodes of a Stage, whose run(steps, seconds) moves the clock by hand, and checks
 * the values they leave on the nodes. The expected numbers rest on one timing rule: an action's
 * first step counts no time, so two steps of 0.5 make half a second. The last test instead follows
 * sprites and labels that enter a static record when they come on stage and leave it again when
 * taken off.
 */
#include "Engine/Action/Flow.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/AutoRemoveLabel.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/ChangeTo.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Framework/Graphics/RunNumber.h"
#include "Framework/Graphics/ShakeAction.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(ShakeAction, PutsTheNodeBackAsItWas)
{
    Stage stage;
    for (const bool wobbles : {false, true})
    {
        Node* const node = Node::create();
        node->setContentSize({100, 50});
        node->setScale(2);
        node->setRotation(10);
        node->setPosition(30, 40);
        node->setAnchorPoint({0.5f, 0.5f});
        const AffineTransform before = node->getNodeToParentTransform();
        stage.add(node);
        // Both kinds of shake must meet the same checks, so they share one loop.
        Action* const shake =
            wobbles ? ShakeExtAction::actionWithDuration(1000, 3, true) : ShakeAction::actionWithDuration(1000, 3, 5);
        node->runAction(shake);
        bool hasMoved = false;
        for (int i = 0; i < 20; ++i)
        {
            stage.run();
            // (50, 25) is the middle of the 100 x 50 content. With the anchor at one half, that
            // point lies at the node's position (30, 40) whatever the scale and rotation, so its
            // distance from there is the shake alone.
            const Point centre = node->convertToWorldSpace({50, 25});
            // Collected over all the steps, because a single one may leave the node where it
            // began.
            hasMoved |= centre != Point(30, 40);
            EXPECT_LT(centre.distance({30, 40}), 20) << "the other anchor doesn't move it";
        }
        EXPECT_TRUE(hasMoved);
        node->stopAction(shake);
        EXPECT_EQ(node->getNodeToParentTransform(), before);
    }
}

TEST(FadeToEx, FadesEverythingBelow)
{
    Stage stage;
    ColorNode* const top = ColorNode::create();
    Node* const plain = Node::create();
    ColorNode* const below = ColorNode::create();
    stage.add(top);
    top->addChild(plain);
    plain->addChild(below);
    // The node between the two has no opacity of its own, so the fade must pass through it to
    // reach the lowest one. Halfway from 255 to 0 is 127.5, kept as 127.
    top->runAction(FadeToEx::create(1, 0));
    stage.run(2, 0.5f);
    EXPECT_EQ(top->getOpacity(), 127);
    EXPECT_EQ(below->getOpacity(), 127);
}

TEST(RunNumber, ReportsEachStep)
{
    struct Counter : Object
    {
        std::vector<float> numbers;
        // The cast is unchecked, so the handler relies on the action passing a Float.
        void count(Object* number) { numbers.push_back(static_cast<Float*>(number)->getValue()); }
    } counter;
    Stage stage;
    Node* const node = Node::create();
    stage.add(node);
    RunNumber* const action = RunNumber::create(2, 0, 100);
    action->setUpdateHandler({&counter, &Counter::count});
    node->runAction(action);
    // Five steps give four reports: the first counts no time and reports nothing, then each 0.5 of
    // the 2 seconds adds 25.
    stage.run(5, 0.5f);
    EXPECT_EQ(counter.numbers, (std::vector<float>{25, 50, 75, 100}));
}

TEST(ChangeTo, MovesAPropertyOfNodesThatHaveIt)
{
    // Offers its radius by name, comparing the text and not the pointer. Another name leaves both
    // the node and the caller's value untouched.
    struct Spotlight : Node, PropertyProtocol<float>
    {
        float radius = 10;
        void setProperty(const char* name, const float& value) override
        {
            if (std::string(name) == "radius")
                radius = value;
        }
        void getProperty(const char* name, float& value) const override
        {
            if (std::string(name) == "radius")
                value = radius;
        }
    };
    Stage stage;
    Spotlight* const light = autoreleased(new Spotlight);
    stage.add(light);
    light->runAction(ChangeTo<float>::create(1, "radius", 30));
    // Nothing is checked on the scene afterwards; the action only has to run there without harm.
    stage.scene()->runAction(ChangeTo<float>::create(1, "radius", 30));
    stage.run(2, 0.5f);
    EXPECT_EQ(light->radius, 20);
    stage.run(2, 0.5f);
    EXPECT_EQ(light->radius, 30);
}

TEST(AutoRemoveSprite, AllOnStageLeaveTogether)
{
    Stage stage;
    // The Ref keeps the sprite alive between its removal and its second time on stage.
    const Ref<AutoRemoveSprite> outer = Ref<AutoRemoveSprite>::adopt(new AutoRemoveSprite);
    auto* const inner = autoreleased(new AutoRemoveSprite);
    outer->addChild(inner);
    stage.add(outer);
    // Taking the outer sprite off also takes its child off, so both must leave the record.
    outer->removeFromParent(false);
    EXPECT_TRUE(AutoRemoveSprite::recordedSprites.empty());

    Node* const other = Node::create();
    stage.add(other);
    other->addChild(outer);
    stage.add(autoreleased(new AutoRemoveSprite));
    EXPECT_EQ(AutoRemoveSprite::recordedSprites.size(), 3u);
    // Removing the outer sprite takes the inner one off stage too, so the record can shrink while
    // it is being cleared. The plain node stays, as the scene's one child.
    AutoRemoveSprite::clearRecordedSprites();
    EXPECT_TRUE(AutoRemoveSprite::recordedSprites.empty());
    EXPECT_EQ(other->getChildCount(), 0);
    EXPECT_EQ(stage.scene()->getChildCount(), 1);

    stage.add(autoreleased(new AutoRemoveLabel));
    EXPECT_EQ(AutoRemoveLabel::recordedLabels.size(), 1u);
    AutoRemoveLabel::clearRecordedLabels();
    EXPECT_EQ(stage.scene()->getChildCount(), 1);
}
