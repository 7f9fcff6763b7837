/*
 * Loads a small skeleton from files written to a temporary folder, then plays its animations and
 * lifts and lowers it. Mill supplies the nodes the skeleton needs and collects the names of
 * finished animations. The cache root has to be set before the resource path is read, and a
 * skeleton must be loaded before an animation can play.
 */
#include "Game/Objects/SpineAreaBase.h"

#include "Engine/Scene/Node.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using engine::Node;
using engine::Ref;

namespace
{
/// A mill that goes back to rest after everything else.
struct Mill : SpineAreaBase
{
    Node* getSpineRoot() override { return root; }
    Node* getGroundRoot() override { return ground; }
    void onResourceAnimationCompleted(const char* name) override { completed += std::string(name) + " "; }

    Ref<Node> root = Node::create();
    Ref<Node> ground = Node::create();
    std::string completed;
};
}

TEST(SpineAreaBase, AnswersTapsAndIsLifted)
{
    const GameServices services;
    Stage stage;
    services->getResourceManager()->setCacheRootPath((testing::TempDir() + "mill").c_str());
    const std::string folder = QMUtils::getResourcePath() + "/7/7";
    writeFile(folder + ".json", R"({"bones": [{"name": "root"}], "animations": {
        "idle": {"bones": {"root": {"rotate": [{"time": 0, "angle": 0}, {"time": 0.2, "angle": 9}]}}},
        "saodong1": {"bones": {"root": {"rotate": [{"time": 0, "angle": 0}, {"time": 0.2, "angle": 9}]}}},
        "saodong3": {"bones": {"root": {"rotate": [{"time": 0, "angle": 0}, {"time": 0.2, "angle": 9}]}}}}})");
    writeFile(folder + ".atlas", "");

    Mill mill;
    stage.add(mill.root);
    EXPECT_FALSE(mill.loadSpine(8));
    // No file exists for 8, so there is no skeleton yet, and lifting has to cope with that.
    mill.playMoveUpAnimation();
    ASSERT_TRUE(mill.loadSpine(7));
    // The skeleton has no animation of this name, which gives false instead of a start.
    EXPECT_FALSE(mill.playSpineAnimation("saodong2", false));
    mill.playSaodongAnimation();
    stage.run(30);
    // The 0.2 seconds of the animation fit into the run, and the idle one adds no name.
    EXPECT_EQ(mill.completed, "saodong1 ");

    mill.root->setContentSize({100, 80});
    mill.playMoveUpAnimation();
    stage.run(20);
    // Lifted, it rests at half the width and the full height. Going down starts at once from 96,
    // which is 1.2 times the height of 80, and ends at 40, half of it.
    EXPECT_EQ(mill.getSpine()->getPosition(), engine::Point(50, 80));
    mill.playMoveDownAnimation();
    EXPECT_EQ(mill.getSpine()->getPosition(), engine::Point(50, 96));
    stage.run(20);
    EXPECT_EQ(mill.getSpine()->getPosition(), engine::Point(50, 40));
}
