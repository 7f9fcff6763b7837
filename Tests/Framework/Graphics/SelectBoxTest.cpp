/*
 * Draws outlines around blocks of tiles on a test stage and compares single pixels, sizes and
 * textures with what the tile counts predict. The show helper places a box and hands it back, so
 * that a test can go on to examine it. Pixels can be read after stage.run() has drawn the scene.
 */
#include "Framework/Graphics/SelectBox.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
Sprite* show(Stage& stage, Sprite* box, const Point& at)
{
    box->setPosition(at);
    stage.add(box);
    return box;
}
}

TEST(SelectBox, OutlinesTheTilesInTheColourAskedFor)
{
    Stage stage;
    const Sprite* const first = show(stage, SelectBox::create(4, 4, {255, 0, 0}, 255), {100, 100});
    const Sprite* const second = show(stage, SelectBox::create(4, 4, {0, 255, 0}, 128), {300, 100});
    show(stage, SelectBox::create(6, 2, {255, 255, 0}, 255), {100, 240});
    show(stage, SelectBox::createCube(80, 40, {0, 0, 255}, 255), {300, 240});
    stage.run();
    stage.save("SelectBox");

    EXPECT_EQ(first->getTexture(), second->getTexture()) << "drawn once";
    // Both counts add up to 8 steps of 15 by 7, plus 12 each way: 132 by 68.
    EXPECT_EQ(first->getContentSize(), Size(8 * 15 + 12, 8 * 7 + 12));
    const Color4B empty(0, 0, 0, 255);
    const Color4B red(255, 0, 0, 255);
    EXPECT_EQ(stage.pixel(100, 100), empty);
    // Half way along each of the four edges.
    for (const Point& edge : {Point(-30, -14), Point(30, -14), Point(30, 14), Point(-30, 14)})
        EXPECT_EQ(stage.pixel(100 + edge.x, 100 + edge.y), red) << edge.x << ", " << edge.y;
    EXPECT_NEAR(stage.pixel(330, 114).g, 128, 2);
    EXPECT_EQ(stage.pixel(100, 100 + 29), empty) << "the upper corner is round";
}

TEST(SelectBox, HasThePixelsOfTheScreen)
{
    Stage stage;
    Director::instance()->setContentScaleFactor(2);
    const Sprite* const box = SelectBox::create(3, 1, {}, 255);
    EXPECT_EQ(box->getTexture()->getPixelsWide(), 144);
    EXPECT_EQ(box->getTexture()->getPixelsHigh(), 80);
    // 1 by 3 is as large as 3 by 1, since both add up to 4, but it leans the other way and needs
    // its own texture.
    EXPECT_NE(SelectBox::create(1, 3, {}, 255)->getTexture(), box->getTexture());
    Director::instance()->setContentScaleFactor(1);
    EXPECT_FALSE(SelectBox::create(-5, 1, {}, 255));
}
