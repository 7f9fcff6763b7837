/*
 * Checks the drawing side of the effects: shader programs, batching of textures, outlines, glows,
 * light and blur. A test puts nodes on the stage, runs frames and then reads pixels, counts draw
 * calls or asks the nodes for their state; some also save a picture for the eye. Programs and
 * textures belong to the graphics context, so after a lost one FX::initFxResource() has to run
 * again before the next frame is drawn.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Game/Common/GlobalData.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Fx/BlurSprite.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Fx/ShaderSprite.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"
#include "Tests/Support/Paint.h"
#include "engine-additions/PkmzManager.h"

using engine::Sprite;

using FXTest = EffectsTest;

// The first round covers a fresh start, the second the programs made anew after the context was
// lost. Each name has to give a program whose GL name isn't 0.
TEST_F(FXTest, ProgramsCompileAndComeBackAfterALostContext)
{
    for (int round = 0; round < 2; ++round)
    {
        for (const char* const name :
             {"hsv_color",       "hsv_texture",     "hsv_texture_color",  "water_effect",     "second_map",
              "sunshine_effect", "fishline_effect", "spritedance_effect", "glow_effect",      "draw_id",
              "draw_gray",       "draw_mask",       "draw_batch",         "draw_skillCircle", "draw_laser",
              "draw_laser_tree", "draw_ponds",      "draw_papercut",      "draw_snow",        "draw_snow2",
              "draw_snow3",      "draw_snow4",      "blink_color",        "line_shinning"})
        {
            engine::ShaderProgram* const program = engine::ShaderCache::instance()->get(name);
            ASSERT_TRUE(program) << name;
            EXPECT_TRUE(program->getName()) << name;
        }
        stage.loseContext();
        FX::initFxResource();
    }
}

TEST_F(FXTest, FourTexturesAreOneDrawCall)
{
    const Painting colors = {"RBMYW"};
    for (int i = 0; i < 5; ++i)
    {
        // Each letter becomes a texture of its own, one pixel in size: i = 2 takes the M and,
        // centred at 2.5, covers just pixel 2. Five textures are one more than a batch takes,
        // hence the third draw call.
        Sprite* const sprite = Sprite::create(paintTexture({colors[0].substr(static_cast<size_t>(i), 1)}));
        sprite->setPosition(static_cast<float>(i) + 0.5f, 0.5f);
        stage.add(sprite);
    }
    for (int round = 0; round < 2; ++round)
    {
        stage.run();
        EXPECT_EQ(seen(stage, 0, 0, 5, 1), colors);
        EXPECT_EQ(engine::g_uNumberOfDraws, 3u) << "the green below, four pictures, and the last one";
        stage.loseContext();
        FX::initFxResource();
    }
}

TEST_F(FXTest, CompressedPicturesAreDrawnWithOthers)
{
    Sprite* const coin = add("icon_coins.png", 100, 100);
    EXPECT_TRUE(PkmzManager::getInstance()->isPkmzTexture(coin->getTexture()->getName()));
    // 128 of 255 is about half, so this coin's colour must lie midway between the ground and the
    // opaque coin at (200, 100).
    coin->setOpacity(128);
    const std::vector<uint8_t> pixels(10 * 10 * 4, 200);
    const std::string path = engine::Files::getWritablePath() + "plain.png";
    engine::Image::createWithPixels(pixels.data(), 10, 10)->saveToFile(path);
    Sprite* const plain = Sprite::create(path);
    plain->setPosition(600, 300);
    stage.add(plain);
    add("icon_coins.png", 200, 100);
    stage.run();
    // The coins have a compressed texture and the plain picture comes from a PNG written just now,
    // yet they don't break the batch.
    EXPECT_EQ(engine::g_uNumberOfDraws, 1u);

    const engine::Color4B green = stage.pixel(10, 10);
    const engine::Color4B whole = stage.pixel(200, 100);
    const engine::Color4B half = stage.pixel(100, 100);
    EXPECT_GT(whole.r, 200) << "gold";
    EXPECT_NEAR(half.r, (green.r + whole.r) / 2, 3);
    EXPECT_NEAR(half.b, (green.b + whole.b) / 2, 3);
    EXPECT_EQ(stage.pixel(100 - 25, 100 - 25), green) << "nothing beside the coin";
}

TEST_F(FXTest, OutlinesAndGlowsSurroundWhatTheyBelongTo)
{
    engine::Label* const label = engine::Label::create("+5 Carrot", "GillSans-Bold.ttf", 40);
    label->setPosition(240, 240);
    Sprite* const outline = FX::createStrokeFx(label, 2, {0, 0, 0}, 255);
    // Equal text, width, colour and opacity share one texture instead of painting a second;
    // another colour needs its own.
    EXPECT_EQ(FX::createStrokeFx(label, 2, {0, 0, 0}, 255)->getTexture(), outline->getTexture());
    EXPECT_NE(FX::createStrokeFx(label, 2, {255, 0, 0}, 255)->getTexture(), outline->getTexture());
    // The outline goes in first so that the label is drawn over it.
    stage.add(outline);
    stage.add(label);

    Sprite* const glowing = add("icon_coins.png", 120, 100);
    ASSERT_TRUE(FX::addOuterGlowForNode(glowing, {255, 255, 0}, 4, 1));
    add("icon_rc.png", 240, 100)->setGrayMode(true);
    add("icon_rc.png", 300, 100)->setMaskMode(true);
    add("icon_rc.png", 360, 100)->setBlink(true);
    stage.run(2);
    stage.save("fx-outlines");
    // The left edge of the coin. The ground has a red of 143, so more than 160 shows the yellow
    // laid over it.
    const engine::Color4B beside = stage.pixel(120 - glowing->getContentSize().width / 2, 100);
    EXPECT_GT(beside.r, 160) << "yellow shines beside the coin";
    // The glow hangs on the sprite as a child, so no child may be left once it is removed.
    FX::removeOuterGlowFromNode(glowing, true);
    EXPECT_EQ(glowing->getChildCount(), 0);
}

TEST_F(FXTest, ACollectedProductHopsBeforeItFlies)
{
    // The reference keeps the product alive after it has left the stage, so that its parent can
    // still be asked for.
    const engine::Ref<CollectProductDemo> product = CollectProductDemo::create();
    ASSERT_TRUE(product);
    product->setSprite(Sprite::createWithFrameName("icon_coins.png"));
    product->setPosition(300, 300);
    stage.add(product);
    stage.run(10);
    stage.save("fx-product");
    EXPECT_TRUE(product->getParent());
    stage.run(40);
    EXPECT_FALSE(product->getParent()) << "there is no barn to fly to";
}

TEST_F(FXTest, AShaderSpriteHearsTheTimeUntilItHasValues)
{
    ShaderSprite* const sprite = ShaderSprite::createWithFrameName("icon_coins.png");
    ASSERT_TRUE(sprite);
    EXPECT_FALSE(ShaderSprite::createWithFile(nullptr));
    // The shader is loaded by path, so its source has to be written to a file first.
    const std::string fragment = engine::Files::getWritablePath() + "timed.fsh";
    engine::Files::replace(fragment, "precision mediump float; uniform float time; uniform vec2 tint;"
                                     "void main() { gl_FragColor = vec4(min(time, 1.0), tint, 1.0); }");
    sprite->loadShader("shaders/draw_gray.vsh", fragment.c_str());
    sprite->setPosition(200, 200);
    stage.add(sprite);
    stage.run(60);
    // The shader shows the time as red, capped at 1, so the red has grown strong after 60 frames.
    // Further down the two values of the tint become green (0.5, about 128) and blue (1, so 255).
    EXPECT_GT(stage.pixel(200, 200).r, 200);
    engine::Array* const tint = engine::Array::create();
    tint->addObject(engine::String::create("0.5"));
    tint->addObject(engine::String::create("1"));
    sprite->setParamsf("tint", tint);
    stage.run(1);
    EXPECT_NEAR(stage.pixel(200, 200).g, 128, 2);
    EXPECT_EQ(stage.pixel(200, 200).b, 255);
}

TEST_F(FXTest, ALightSpotDarkensAllButItsHoleAndTakesTheTouchesBeside)
{
    struct Below : engine::Layer
    {
        // A count above 0 converts to true, so the layer claims each touch that reaches it.
        bool ccTouchBegan(engine::Touch*, engine::Event*) override { return ++touches; }
        int touches = 0;
    };
    Below* const below = engine::autoreleased(new Below);
    below->setTouchMode(engine::TouchMode::OneByOne);
    below->setTouchEnabled(true);
    stage.add(below);
    LightSpot* const light = LightSpot::create(0.8f, 0.95f);
    ASSERT_TRUE(light);
    stage.add(light);
    light->setup(300, 300, 100, true, true, true);
    stage.run(60);
    stage.save("fx-light");
    const engine::Color4B grass(143, 201, 79, 255);
    // The hole has a radius of 100: 70 from its centre the ground keeps its colour, at 100 the
    // green has fallen from 201 to below 140.
    EXPECT_EQ(stage.pixel(300, 300), grass);
    EXPECT_EQ(stage.pixel(300, 370), grass);
    EXPECT_LT(stage.pixel(300, 400).g, 140);
    EXPECT_LT(stage.pixel(1100, 20).g, 140);

    stage.tap({300, 300});
    EXPECT_EQ(below->touches, 1);
    // This is 300 from the centre, in the dark, where the light takes the tap itself and the count
    // stays at 1.
    stage.tap({600, 300});
    EXPECT_EQ(below->touches, 1);

    GlobalData::instance()->setIsLightOn(false);
    stage.run();
    EXPECT_EQ(stage.pixel(1100, 20), grass);
}

TEST_F(FXTest, ABlurStartsFromTheSharpPictureAndCanBeTakenBack)
{
    // The picture is only five by three pixels, so the point read lies close to the border of red
    // and white, where a blur must change the colour.
    BlurSprite* const sprite = BlurSprite::createWithSprite(Sprite::create(paintTexture({"RRRRW", "RRRWW", "RRWWW"})));
    sprite->setPosition(300, 300);
    stage.add(sprite);
    stage.run();
    const engine::Color4B sharp = stage.pixel(300, 300);
    // There is no blurred texture until the first performBlur().
    EXPECT_FALSE(sprite->getBlurredTexture());
    sprite->performBlur(3);
    stage.run();
    EXPECT_FALSE(stage.pixel(300, 300) == sharp);
    sprite->performBlur(0);
    stage.run();
    // A blur of 0 has to come back to the sharp colour within 2 levels, while restore() must match
    // it exactly.
    EXPECT_NEAR(stage.pixel(300, 300).r, sharp.r, 2);
    sprite->performBlur(3);
    sprite->restore();
    stage.run();
    EXPECT_EQ(stage.pixel(300, 300), sharp);
}
