/*
 * Draws nodes into textures by visiting them between begin and end, then shows the textures on a
 * stage or reads them back. The tests check that this leaves the frame under way and its clipping
 * alone, that strokes add up the right way round, that half transparent colours blend the same by
 * either route, and that a canvas can start from given pixels. Canvases stand by their centre, so
 * one of 40 x 40 at 100, 100 begins at 80, 80.
 */
#include "Engine/Render/RenderTexture.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Engine/Render/Pictures.h"
#include "Tests/Support/Stage.h"

using namespace engine;

namespace
{
/// Shows a sprite below a clipping, and may draw another node into textures just before that.
struct Painter : Node
{
    Ref<Node> subject;
    Ref<Sprite> sprite;
    bool paints = false;

    void refresh() override
    {
        if (!paints)
            return;
        RenderTexture* const outer = RenderTexture::create(50, 50);
        RenderTexture* const inner = RenderTexture::create(20, 20);
        outer->begin();
        // No popScissor follows: the test expects end to bring back the clipping that stood before
        // begin. If this one leaked, hardly anything of the frame would show.
        gl::pushScissor({0, 0, 1, 1});
        inner->begin();
        subject->visit();
        inner->end();
        // Visits the subject again once inner has ended, when outer must be the target once more.
        subject->visit();
        outer->end();
    }
    void draw() override
    {
        // The sprite is 30 high and stands at 95, so this cuts off its top, and a lost clipping
        // would show in the comparison.
        gl::pushScissor({0, 0, 100, 100});
        sprite->visit();
        gl::popScissor();
    }
};
}

TEST(RenderTexture, DrawingIntoOneInTheMiddleOfAFrameLeavesTheFrameAlone)
{
    Stage stage;
    Texture* const texture = pictures::texture(30, 30, {255, 128, 0, 255});
    const Ref<Sprite> shown = Sprite::create(texture);
    shown->setPosition({200, 200});
    stage.add(shown);
    const Ref<Painter> painter = Ref<Painter>::adopt(new Painter);
    painter->subject = shown;
    painter->sprite = Sprite::create(texture);
    painter->sprite->setPosition({20, 95});
    painter->setPosition({7, 3});
    stage.add(painter);

    stage.run();
    const std::vector<uint8_t> before = gl::readPixels(0, 0, 480, 320);
    // The painter visits this same node out of turn in the second run, which must not change its
    // place in the order.
    const unsigned order = shown->getDrawingOrder();
    painter->paints = true;
    stage.run();
    EXPECT_TRUE(gl::readPixels(0, 0, 480, 320) == before);
    EXPECT_EQ(shown->getDrawingOrder(), order);
}

TEST(RenderTexture, StrokesAddUpAndShowUpright)
{
    Stage stage;
    RenderTexture* const canvas = RenderTexture::create(40, 40);
    // A stroke has a begin and end of its own, so begin must keep what earlier strokes left.
    const auto stamp = [&](const Color4B& color, Point at)
    {
        Sprite* const sprite = Sprite::create(pictures::texture(10, 10, color));
        sprite->setPosition(at);
        canvas->begin();
        sprite->visit();
        canvas->end();
    };
    stamp({255, 0, 0, 255}, {5, 5});
    stamp({0, 255, 0, 255}, {35, 35});
    canvas->setPosition({100, 100});
    stage.add(canvas);
    stage.run();
    EXPECT_EQ(stage.pixel(85, 85), Color4B(255, 0, 0, 255));
    EXPECT_EQ(stage.pixel(115, 115), Color4B(0, 255, 0, 255));
    EXPECT_EQ(stage.pixel(100, 100), Color4B(0, 0, 0, 255));

    const Ref<Image> image = Ref<Image>::adopt(canvas->newImage());
    // Row 35 from the top is among the lowest ten, where the red stamp lies.
    EXPECT_EQ(image->getPixels()[(35 * 40 + 5) * 4], 255) << "the bottom left is red, the top row first";
    EXPECT_EQ(image->getPixels()[(20 * 40 + 20) * 4 + 3], 0) << "a canvas starts transparent";

    canvas->setViewportScale(2, 2);
    // The stamp covers 10 to 20 across and 0 to 10 up. Doubled, that is 20 to 40 and 0 to 20, so
    // the point 118, 98, which is 38, 18 on the canvas, turns blue and the red corner stays.
    stamp({0, 0, 255, 255}, {15, 5});
    stage.run();
    EXPECT_EQ(stage.pixel(85, 85), Color4B(255, 0, 0, 255));
    EXPECT_EQ(stage.pixel(118, 98), Color4B(0, 0, 255, 255));
}

TEST(RenderTexture, HalfTransparentPicturesLookTheSameAsDrawnDirectly)
{
    Stage stage;
    Sprite* const ground = Sprite::create(pictures::texture(200, 200, {255, 255, 255, 255}));
    stage.add(ground);
    const std::string file = pictures::file("half.png", 10, 10, {200, 100, 0, 128});
    Texture* const straight = pictures::texture(10, 10, {200, 100, 0, 128});

    float x = 10;
    // One sprite comes from a PNG file, the other from pixels in memory. Both are drawn into a
    // canvas first and then placed below it on the stage.
    for (Sprite* const sprite : {Sprite::create(file), Sprite::create(straight)})
    {
        RenderTexture* const canvas = RenderTexture::create(10, 10);
        sprite->setPosition({5, 5});
        canvas->begin();
        sprite->visit();
        canvas->end();
        canvas->setPosition({x, 50});
        sprite->setPosition({x, 10});
        stage.add(canvas);
        stage.add(sprite);
        x += 20;
    }
    stage.run();
    for (const Point at : {Point(10, 10), Point(10, 50), Point(30, 10), Point(30, 50)})
    {
        const Color4B pixel = stage.pixel(at.x, at.y);
        // Over white, 200 at alpha 128 gives 200 * 128 / 255 + 127, about 227.
        EXPECT_NEAR(pixel.r, 227, 2) << at.x << ", " << at.y;
        EXPECT_NEAR(pixel.g, 177, 2) << at.x << ", " << at.y;
        EXPECT_NEAR(pixel.b, 127, 2) << at.x << ", " << at.y;
    }
}

TEST(RenderTexture, DrawsOverAGivenTexture)
{
    Stage stage;
    std::vector<Color4B> pixels = pictures::filled(4, 4, {255, 0, 0, 255});
    std::fill_n(pixels.begin(), 8, Color4B(0, 255, 0, 255)); // the lower half
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    RenderTexture* const canvas = RenderTexture::create(4, 4, texture, pixels.data());
    ASSERT_TRUE(canvas);
    canvas->begin();
    Sprite* const stamp = Sprite::create(pictures::texture(1, 1, {0, 0, 255, 255}));
    stamp->setPosition({0.5f, 0.5f});
    stamp->visit();
    canvas->end();
    canvas->setPosition({12, 12});
    stage.add(canvas);
    stage.run();
    // The canvas spans 10 to 14, so this is the stamped corner; the next two points show the lower
    // and the upper half beside it.
    EXPECT_EQ(stage.pixel(10, 10), Color4B(0, 0, 255, 255));
    EXPECT_EQ(stage.pixel(13, 10), Color4B(0, 255, 0, 255));
    EXPECT_EQ(stage.pixel(13, 13), Color4B(255, 0, 0, 255));
    EXPECT_FALSE(RenderTexture::create(4, 4, nullptr, pixels.data()));
}
