/*
 * Runs the ambient effects on a stage and checks how they go with the weather flags in GlobalData.
 * The test sets the rain and the clouds follow it, while the snowing flag follows the snow layers.
 * The flags are shared, so both tests end with theirs off.
 */
#include "Engine/Base/Array.h"
#include "Game/Common/GlobalData.h"
#include "Game/UI/Fx/Ambient/BirdFlyFx.h"
#include "Game/UI/Fx/Ambient/ButterflyFx.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Fx/Ambient/WhiteCloudFx.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"

using AmbientTest = EffectsTest;

TEST_F(AmbientTest, AnimalsAndCloudsPassOverTheFarm)
{
    ButterflyFx* const butterfly = engine::autoreleased(new ButterflyFx);
    ASSERT_TRUE(butterfly->init());
    butterfly->setPosition(500, 0);
    WhiteCloudFx* const clouds = engine::autoreleased(new WhiteCloudFx);
    clouds->setMapSize(1600, 2200);
    clouds->reset();
    clouds->setPosition(600, 0);
    stage.add(clouds);
    stage.add(butterfly);
    for (const int kind : {1, 2, 3, -1, -2, -3})
    {
        BirdFlyFx* const bird = BirdFlyFx::create();
        ASSERT_TRUE(bird);
        stage.add(bird);
        // Adding 3 spreads the birds for the picture, from x = 120 for kind -3 to 1020 for kind 3.
        bird->startMove({120 + static_cast<float>(kind + 3) * 150, 420}, kind);
    }
    stage.run(70);
    stage.save("fx-ambient");

    GlobalData::instance()->setIsRaining(true);
    stage.run(100);
    // The same cloud is followed throughout: it fades out in the rain and returns to 230.
    const auto cloud = static_cast<engine::Sprite*>(clouds->getChildren()->first());
    EXPECT_EQ(cloud->getOpacity(), 0);
    GlobalData::instance()->setIsRaining(false);
    stage.run(100);
    EXPECT_EQ(cloud->getOpacity(), 230);
}

TEST_F(AmbientTest, SnowFallsUntilItIsSwitchedOff)
{
    // A picture that can't be found makes create fail.
    EXPECT_FALSE(FxSnowLayer::create({"nowhere.png"}));
    FxSnowLayer* const fine = FxSnowLayer::create(0);
    FxSnowLayer* const large = FxSnowLayer::create(1);
    ASSERT_TRUE(fine && large);
    stage.add(fine);
    stage.add(large);
    stage.run();
    EXPECT_TRUE(GlobalData::instance()->getIsSnowing());
    stage.run(300);
    stage.save("fx-snow");
    fine->setSnowEnable(false);
    EXPECT_FALSE(fine->isVisible());
    // Hiding the layer was the other switch. After this one the flag goes down, although the large
    // layer was not switched off.
    fine->setEnable(false);
    stage.run(10);
    EXPECT_FALSE(GlobalData::instance()->getIsSnowing()) << "no time goes by";
}
