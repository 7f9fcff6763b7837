/*
 * Checks how a mask dims what lies below it, which touches it keeps, and how it looks with a
 * blurred background. Each test calls build for a white ground with a blue sky over its upper
 * half, adds a mask above both, waits for the fade and reads single pixels. The ground counts the
 * touches that get past the mask.
 */
#include "Framework/UI/MaskLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
constexpr float fadeIn = 0.15f;
constexpr float fadeOut = 0.3f;

/// White, and counts its touches.
class Ground : public ColorLayer
{
public:
    bool ccTouchBegan(Touch*, Event*) override
    {
        ++touches;
        return true;
    }

    int touches = 0;
};

class MaskLayerTest : public testing::Test
{
protected:
    // Has to run before add and wait, which use the stage made here. The size varies by test, so
    // the stage cannot be a plain member.
    void build(const Size& size = {480, 320})
    {
        stage = std::make_unique<Stage>(size);
        ground->initWithColor({255, 255, 255, 255});
        ground->setTouchMode(TouchMode::OneByOne);
        ground->setTouchEnabled(true);
        stage->add(ground);
        ColorLayer* const sky = ColorLayer::create({0, 0, 200, 255}, size.width, size.height / 2);
        sky->setPosition(0, size.height / 2);
        stage->add(sky);
    }
    void add(MaskLayer* added)
    {
        // Only the newest mask is kept here. An earlier one stays in the scene, and a test that
        // still needs it holds its own pointer.
        mask = added;
        stage->scene()->addChild(mask, 1);
        stage->run();
    }
    // Eleven steps of a tenth run slightly past the end: a fade of 0.3 seconds gets 0.33.
    void wait(float seconds) { stage->run(11, seconds / 10); }

    // Declared first and so destroyed last, after the Refs below have let go of their layers.
    std::unique_ptr<Stage> stage;
    const Ref<Ground> ground = Ref<Ground>::adopt(new Ground);
    Ref<MaskLayer> mask;
};
}

TEST_F(MaskLayerTest, DimsTheScreenAndTakesItsTouches)
{
    build();
    add(MaskLayer::create());
    EXPECT_EQ(stage->pixel(10, 10).r, 255);
    wait(fadeIn);
    // White falls from 255 to 105, which is what black with an alpha of 150 leaves.
    EXPECT_EQ(stage->pixel(10, 10).r, 105);
    stage->tap({240, 160});
    // This corner lets touches through only once the close button is enabled; until then the mask
    // takes them here too.
    stage->tap({456, 288});
    EXPECT_EQ(ground->touches, 0);
    mask->setIsCloseButtonEnabled(true);
    stage->tap({240, 160});
    EXPECT_EQ(ground->touches, 0);
    stage->tap({456, 288});
    EXPECT_EQ(ground->touches, 1);
    mask->setTouchEnabled(false);
    stage->tap({240, 160});
    EXPECT_EQ(ground->touches, 2);

    mask->willClose();
    // A second call must not start another fade beside the first.
    mask->willClose();
    EXPECT_EQ(mask->getRunningActionCount(), 1);
    wait(fadeOut);
    EXPECT_EQ(stage->pixel(10, 10).r, 255);
    // Fading out does not take the mask off the stage; that is left to its owner.
    EXPECT_TRUE(mask->isOnStage());
    mask->removeFromParent();
    stage->tap({240, 160});
    EXPECT_EQ(ground->touches, 3);
}

TEST_F(MaskLayerTest, IsLighterWhereAPanelHasDarkenedTheFarmAlready)
{
    build();
    MaskLayer* const ofPanel = MaskLayer::create();
    add(ofPanel);
    wait(fadeIn);
    const int withPanel = stage->pixel(10, 10).r;
    add(MaskLayer::create());
    wait(fadeIn);
    const int withBoth = stage->pixel(10, 10).r;
    // If withPanel is 105, as in the first test, a second mask of full strength would leave about
    // 43, but more than 52 is asked for.
    EXPECT_GT(withBoth, withPanel * 0.5f);

    RenderTexture* const picture = RenderTexture::create(480, 320);
    picture->begin();
    // This visit comes on top of the stage's own drawing and must not change how dark the mask is
    // in the next frame.
    stage->scene()->visit();
    picture->end();
    stage->run();
    EXPECT_EQ(stage->pixel(10, 10).r, withBoth) << "also in the frame in which a picture of it is taken";

    mask->coverPanels();
    stage->run();
    EXPECT_LT(stage->pixel(10, 10).r, withPanel * 0.4f) << "a page that explains the panel";

    ofPanel->willClose();
    wait(fadeOut);
    constexpr int green = 15;
    EXPECT_NEAR(stage->pixel(10, 10).r, withPanel, green);
}

TEST_F(MaskLayerTest, ShowsABlurredPictureOfTheScreen)
{
    build();
    stage->run(); // the picture is one of the last frame
    // With blur the alpha sets the brightness: 102 / 255 * 1.25 is 0.5, so the sky's 200 becomes
    // 100. Without blur it darkens, and white keeps 255 - 102 = 153.
    MaskLayer* const blurred = MaskLayer::node({0, 0, 0, 102});
    blurred->setIsBlurEffectEnabled(true);
    add(blurred);
    wait(fadeIn);
    stage->save("blur");
    // Half as bright, and upright: the ground is white, the sky above it blue.
    EXPECT_NEAR(stage->pixel(100, 40).r, 127, 2);
    EXPECT_NEAR(stage->pixel(100, 280).b, 100, 2);
    EXPECT_NEAR(stage->pixel(100, 280).r, 0, 2);
    // On the border of ground and sky, blurring mixes the white into the blue, so red lies between
    // the two sides.
    const int edge = stage->pixel(100, 160).r;
    EXPECT_TRUE(edge > 20 && edge < 110) << edge;

    mask->setIsBlurEffectEnabled(false);
    // The blurred picture is a child of the mask and goes when the effect is switched off.
    EXPECT_EQ(mask->getChildCount(), 0);
    wait(fadeIn);
    EXPECT_EQ(stage->pixel(100, 40).r, 153);

    mask->setIsBlurEffectEnabled(true);
    wait(fadeIn);
    EXPECT_EQ(mask->getChildCount(), 1);
    mask->willClose();
    wait(fadeOut);
    EXPECT_EQ(stage->pixel(100, 40).r, 255);
}

TEST_F(MaskLayerTest, BlursAnyScreen)
{
    build({60, 40});
    stage->run();
    // By the same rule a full alpha brightens by 1.25: the sky's 200 becomes 250, and white stops
    // at 255.
    MaskLayer* const blurred = MaskLayer::node({0, 0, 0, 255});
    blurred->setIsBlurEffectEnabled(true);
    add(blurred);
    wait(fadeIn);
    EXPECT_EQ(stage->pixel(30, 10), (Color4B{255, 255, 255, 255})); // no brighter than white
    EXPECT_EQ(stage->pixel(30, 30).b, 250);
}
