/*
 * Draws plain layers, a gradient and a scene that fades in on a stage of 100 x 100, and compares
 * single pixels with worked-out colours. All of them go through expectPixel, which lets a channel
 * be off by 2 for rounding.
 */
#include "Engine/Scene/ColorLayer.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
void expectPixel(const Stage& stage, const Point& at, const Color3B& expected)
{
    const Color4B pixel = stage.pixel(at.x, at.y);
    EXPECT_NEAR(pixel.r, expected.r, 2) << at.x << ' ' << at.y;
    EXPECT_NEAR(pixel.g, expected.g, 2) << at.x << ' ' << at.y;
    EXPECT_NEAR(pixel.b, expected.b, 2) << at.x << ' ' << at.y;
}
}

TEST(ColorLayer, DrawsItsColorAndFadesAlone)
{
    Stage stage({100, 100});
    ColorLayer* const white = ColorLayer::create({255, 255, 255, 255});
    ColorLayer* const red = ColorLayer::create({255, 0, 0, 128}, 50, 50);
    stage.add(white);
    white->addChild(red);
    stage.run();
    // Alpha 128 leaves 127 / 255 of the white beneath, which shows in green and blue.
    expectPixel(stage, {25, 25}, {255, 127, 127});
    expectPixel(stage, {75, 75}, {255, 255, 255});

    white->setOpacity(0);
    // Setting up a layer that is already on stage changes its size, too: (75, 10) lay outside the
    // former 50 x 50.
    red->initWithColor({0, 0, 255, 255}, {100, 20});
    stage.run();
    expectPixel(stage, {75, 10}, {0, 0, 255});
    expectPixel(stage, {75, 75}, {0, 0, 0});
}

TEST(GradientLayer, RunsAlongItsVector)
{
    Stage stage({100, 100});
    GradientLayer* const layer = GradientLayer::create({255, 0, 0, 255}, {0, 0, 255, 255});
    stage.add(layer);
    stage.run();
    expectPixel(stage, {50, 99}, {254, 0, 1});
    // A quarter of the way up from blue: 255 / 4 = 64 of red.
    expectPixel(stage, {50, 25}, {64, 0, 191});
    layer->setVector({1, 0});
    stage.run();
    expectPixel(stage, {25, 50}, {191, 0, 64});
}

TEST(Director, FadesTheNewSceneIn)
{
    Stage stage({100, 100});
    Scene* const scene = Scene::create();
    scene->addChild(ColorLayer::create({255, 255, 255, 255}));
    Director::instance()->replaceScene(scene, 1);
    // The first frame only starts the fade, so its 5 seconds don't count. The next two make 2 *
    // 0.25 = 0.5 of 1 second, hence 127.
    stage.run(1, 5);
    expectPixel(stage, {50, 50}, {0, 0, 0});
    stage.run(2, 0.25f);
    expectPixel(stage, {50, 50}, {127, 127, 127});
    stage.run(2, 0.25f);
    expectPixel(stage, {50, 50}, {255, 255, 255});
}
