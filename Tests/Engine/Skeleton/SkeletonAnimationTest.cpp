#include "Engine/Skeleton/SkeletonAnimation.h"

#include "Engine/Render/Image.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Skeleton/SkeletonFile.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{

const std::string folder = "skeletons/windmill/windmill";

}

class SkeletonAnimationTest : public testing::Test
{
protected:
    Stage stage;
};

TEST_F(SkeletonAnimationTest, DrawsTheSample)
{
    SkeletonAnimation* const mill = SkeletonAnimation::createWithJsonFile(folder + ".json", folder + ".atlas", 2);
    ASSERT_TRUE(mill);
    mill->setPosition(240, 40);
    ColorLayer* const sky = ColorLayer::create({150, 200, 240, 255});
    stage.add(sky);
    stage.add(mill);
    mill->setAnimation("idle", true);
    stage.run(3, 0.2f);
    stage.save("windmill");
    mill->showSkin("option_hint");
    stage.run(1, 0.2f);
    stage.save("windmill-hint");
}
