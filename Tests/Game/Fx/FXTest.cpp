/*
 * Draws effects on the stage of the fixture and checks what can be measured: programs, shared
 * textures, pixels and parents. One test rebuilds the programs after the graphics context is lost,
 * one puts outlines and glows around nodes, and one follows a collected product until it leaves
 * the stage. The saved pictures show the rest.
 */
#include "Game/Fx/FX.h"

#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Text/Label.h"
#include "Game/Animation/CollectProductDemo.h"
#include "Tests/Game/Fx/EffectsTest.h"

using engine::Node;
using engine::Sprite;

using FXTest = EffectsTest;

TEST_F(FXTest, ProgramsCompileAndComeBackAfterALostContext)
{
    // The first round uses the programs that the fixture loaded. The second finds them after the
    // context was lost and the resources were set up again, so a program missing from that setup
    // fails here.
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
            // The assertion ends the test on a null program, before the next line would use it.
            ASSERT_TRUE(program) << name;
            EXPECT_TRUE(program->getName()) << name;
        }
        stage.loseContext();
        FX::initFxResource();
    }
}

TEST_F(FXTest, OutlinesAndGlowsSurroundWhatTheyBelongTo)
{
    engine::Label* const label = engine::Label::create("+5 Carrot", "GillSans-Bold.ttf", 40);
    label->setPosition(240, 240);
    Sprite* const outline = FX::createStrokeFx(label, 2, {0, 0, 0}, 255);
    // An equal request shares the texture of the first outline, while another colour must bring
    // its own, or a red outline would come out black.
    EXPECT_EQ(FX::createStrokeFx(label, 2, {0, 0, 0}, 255)->getTexture(), outline->getTexture());
    EXPECT_NE(FX::createStrokeFx(label, 2, {255, 0, 0}, 255)->getTexture(), outline->getTexture());
    stage.add(outline);
    stage.add(label);

    Sprite* const glowing = add("icon_coins.png", 120, 100);
    ASSERT_TRUE(FX::addOuterGlowForNode(glowing, {255, 255, 0}, 4, 1));
    add("icon_rc.png", 240, 100)->setGrayMode(true);
    add("icon_rc.png", 300, 100)->setMaskMode(true);
    add("icon_rc.png", 360, 100)->setBlink(true);
    stage.run(2);
    stage.save("fx-outlines");
    // The point is 24 to the left of the coin's centre, at x = 96, where the green background has
    // a red part of 143. Yellow light raises it above 160.
    const engine::Color4B beside = stage.pixel(120 - 24, 100);
    EXPECT_GT(beside.r, 160) << "yellow shines beside the coin";
    FX::removeOuterGlowFromNode(glowing, true);
    EXPECT_EQ(glowing->getChildCount(), 0);
}

TEST_F(FXTest, ACollectedProductHopsBeforeItFlies)
{
    // This reference keeps the product alive after it has left the stage, so that its parent can
    // still be asked for at the end.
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
