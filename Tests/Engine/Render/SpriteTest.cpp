/*
 * Draws sprites of a few pixels on a stage and compares them with letter paintings, the top row
 * first. Frames are tried trimmed, turned and at two pixels per point, and must look like the
 * plain picture. Other tests cover opacity, a texture that changes its size, the choice of the
 * shader program and creation from nothing. The last two stretch nine-slice sprites, where the
 * middle takes up the space that the borders leave. Nodes stand by their lower left corner, so one
 * letter is one point.
 */
#include "Engine/Render/Sprite.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
const Painting whole = {".....", //
                        "RGB..", //
                        "WYC..", //
                        ".....", //
                        "....."};

/// The same picture without its rim, turned clockwise, among others.
SpriteFrame* trimmedAndTurned()
{
    // The rim of M surrounds the frame and must not show. Turned clockwise, the left column of the
    // picture, W below R, becomes the top row WR.
    Texture* sheet = paintTexture({"MMMM", "MWRM", "MYGM", "MCBM"});
    // The rectangle gives the size before turning, 3 x 2, and covers 2 x 3 on the sheet. The
    // trimmed part has its centre at 1.5, 3 in a picture centred at 2.5, 2.5, hence the offset -1,
    // 0.5.
    return SpriteFrame::create(sheet, {1, 1, 3, 2}, true, {-1, 0.5f}, {5, 5});
}

void place(Stage& stage, Node* node, const Point& at)
{
    node->setAnchorPoint({0, 0});
    node->setPosition(at);
    stage.add(node);
}
}

TEST(Sprite, ATrimmedAndTurnedFrameLooksLikeTheWholePicture)
{
    Stage stage;
    Sprite* plain = Sprite::create(paintTexture(whole));
    Sprite* framed = Sprite::create(trimmedAndTurned());
    place(stage, plain, {10, 10});
    place(stage, framed, {20, 10});
    EXPECT_EQ(plain->getContentSize(), framed->getContentSize());

    const struct
    {
        bool flipX, flipY;
        Rect part;
        Painting expected;
    } cases[] = {
        {false, false, {0, 0, 1, 1}, whole},
        {true, false, {0, 0, 1, 1}, {".....", "..BGR", "..CYW", ".....", "....."}},
        {false, true, {0, 0, 1, 1}, {".....", ".....", "WYC..", "RGB..", "....."}},
        {true, true, {0, 0, 1, 1}, {".....", ".....", "..CYW", "..BGR", "....."}},
        {false, false, {0.2f, 0, 0.8f, 0.6f}, {".....", ".....", ".YC..", ".....", "....."}},
        {true, false, {0, 0.6f, 0.6f, 0.4f}, {".....", "..B..", ".....", ".....", "....."}},
    };
    // The display rectangle is a fraction of the whole picture, counted from the lower left and
    // applied after flipping. With flipX and 0, 0.6, 0.6, 0.4 the three left columns of the two
    // top rows remain, and of ..BGR only B is left.
    for (const auto& each : cases)
    {
        for (Sprite* sprite : {plain, framed})
        {
            sprite->setFlipX(each.flipX);
            sprite->setFlipY(each.flipY);
            sprite->setDisplayRect(each.part);
        }
        stage.run();
        EXPECT_EQ(seen(stage, 10, 10, 5, 5), each.expected);
        EXPECT_EQ(seen(stage, 20, 10, 5, 5), each.expected);
    }
}

TEST(Sprite, OpacityAndColourSuitTheAlphaOfTheTexture)
{
    Stage stage;
    for (const bool premultiplied : {true, false})
    {
        Texture* texture = new Texture;
        const uint8_t white[] = {255, 255, 255, 255};
        autoreleased(texture, texture->initWithPixels(white, PixelFormat::RGBA8888, 1, 1, {1, 1}));
        // An opaque white pixel is the same either way. The flag changes how colour and opacity
        // have to be combined, and both ways must give the same half-strength yellow.
        texture->setPremultipliedAlpha(premultiplied);
        Sprite* sprite = Sprite::create(texture);
        sprite->setColor({255, 255, 0});
        sprite->setOpacity(128);
        place(stage, sprite, {10, 10});
        stage.run();
        EXPECT_EQ(seen(stage, 10, 10, 1, 1), Painting{"y"}) << premultiplied;
        // Clears the place, or the next sprite would blend over this one.
        sprite->removeFromParent();
    }
}

TEST(Sprite, FollowsItsTextureToAnotherSize)
{
    Stage stage;
    Texture* texture = paintTexture({"RG"});
    Sprite* sprite = Sprite::create(texture, {0, 0, 1, 1});
    place(stage, sprite, {10, 10});
    stage.run();
    // Widens the texture from 2 to 8 pixels. The sprite's single pixel was half of the width and
    // is now an eighth, so its old texture coordinates would reach into the white.
    texture->initWithImage(paintImage({"BWWWWWWW"}));
    stage.run();
    EXPECT_EQ(seen(stage, 10, 10, 2, 1), Painting{"B."});
}

TEST(Sprite, FramesCountPixelsAndNodesPoints)
{
    Stage stage;
    Director::instance()->setContentScaleFactor(2);
    // All numbers are pixels: 4 of 6 columns are kept and moved by -1, to the left end. At two
    // pixels per point this makes a node of 3 x 1 whose texture part is 1, 0, 2, 1.
    SpriteFrame* frame = SpriteFrame::create(paintTexture({"RRGGBB", "RRGGBB"}), {2, 0, 4, 2}, false, {-1, 0}, {6, 2});
    Sprite* sprite = Sprite::create(frame);
    EXPECT_EQ(sprite->getContentSize(), Size(3, 1));
    EXPECT_EQ(sprite->getTextureRect(), Rect(1, 0, 2, 1));
    place(stage, sprite, {10, 10});
    place(stage, NineSliceSprite::create(frame), {20, 10});
    stage.run();
    // Put back so that later tests start from 1 again.
    Director::instance()->setContentScaleFactor(1);
    EXPECT_EQ(seen(stage, 10, 10, 3, 1), Painting{"GB."});
    EXPECT_EQ(seen(stage, 20, 10, 3, 1), Painting{"GB."});
}

TEST(Sprite, AProgramSetByHandGoesBeforeTheModes)
{
    ShaderCache* cache = ShaderCache::instance();
    ShaderProgram* standard = cache->get("ShaderPositionTextureColor");
    const auto gray = Ref<ShaderProgram>::adopt(new ShaderProgram);
    const auto own = Ref<ShaderProgram>::adopt(new ShaderProgram);

    Sprite* sprite = Sprite::create(paintTexture({"R"}));
    EXPECT_EQ(sprite->getShaderProgram(), standard);
    // The gray program is added to the cache only after this, so the sprite must find it when
    // asked and not settle on a program here.
    sprite->setGrayMode(true);
    cache->add("draw_gray", gray);
    EXPECT_EQ(sprite->getShaderProgram(), gray);
    sprite->setShaderProgram(own);
    EXPECT_EQ(sprite->getShaderProgram(), own);
    // Setting the standard program counts as setting none, so the mode decides again.
    sprite->setShaderProgram(standard);
    EXPECT_EQ(sprite->getShaderProgram(), gray);
}

TEST(Sprite, NothingMakesNoSprite)
{
    // The casts pick the overload, as a bare nullptr would fit more than one.
    EXPECT_EQ(Sprite::create(static_cast<SpriteFrame*>(nullptr)), nullptr);
    EXPECT_EQ(Sprite::create(static_cast<Texture*>(nullptr)), nullptr);
    EXPECT_EQ(Sprite::create("missing.png"), nullptr);
    EXPECT_EQ(Sprite::createWithFrameName("missing"), nullptr);
    EXPECT_EQ(NineSliceSprite::create("missing.png"), nullptr);
    EXPECT_NE(Sprite::create(Sprite::create()->getDisplayFrame()), nullptr) << "but an empty one can be copied";
}

TEST(NineSliceSprite, StretchesTheMiddleAndSqueezesTheBorders)
{
    Stage stage;
    Texture* plain = paintTexture({"RGB", "YCM", "WRG"});
    // The plain picture turned clockwise; as a turned frame it must give the same result.
    Texture* turned = paintTexture({"WYR", "RCG", "GMB"});
    const struct
    {
        Ref<SpriteFrame> frame;
        Size size;
        Painting expected;
    } cases[] = {
        {SpriteFrame::create(plain), {5, 4}, {"RGGGB", "YCCCM", "YCCCM", "WRRRG"}},
        {SpriteFrame::create(turned, {0, 0, 3, 3}, true, {}, {3, 3}), {5, 4}, {"RGGGB", "YCCCM", "YCCCM", "WRRRG"}},
        {SpriteFrame::create(plain), {2, 2}, {"RB", "WG"}},
        {SpriteFrame::create(paintTexture({"RRRGGGBBB"})), {2, 1}, {"RB"}},
        {SpriteFrame::create(paintTexture({"RRRGGGBBB"})), {0, 1}, {"."}},
    };
    // At 5 x 4 the borders stay 1 wide and the middle takes 3 x 2; at 2 x 2 no middle is left. The
    // strip of 9 is squeezed into a width of 2, where only its end colours show, and a width of 0
    // shows nothing.
    for (const auto& each : cases)
    {
        NineSliceSprite* sprite = NineSliceSprite::create(each.frame);
        // Until a size is set, the sprite has that of its untrimmed frame.
        EXPECT_EQ(sprite->getContentSize(), each.frame->getUntrimmedSize());
        sprite->setPreferredSize(each.size);
        place(stage, sprite, {10, 10});
        stage.run();
        const int width = static_cast<int>(each.expected[0].size());
        EXPECT_EQ(seen(stage, 10, 10, width, static_cast<int>(each.expected.size())), each.expected);
        sprite->removeFromParent();
    }
}

TEST(NineSliceSprite, InsetsCountFromTheTopLeft)
{
    Stage stage;
    // The rectangle is the middle, 1 x 1 at 1, 1 in a picture of 4 x 2. That leaves 1 at the left,
    // 4 - 1 - 1 = 2 at the right, 1 on top and 0 below.
    NineSliceSprite* sprite = NineSliceSprite::create(paintTexture({"RGBY", "WCMR"}), {1, 1, 1, 1});
    EXPECT_EQ(sprite->getInsetLeft(), 1);
    EXPECT_EQ(sprite->getInsetRight(), 2);
    EXPECT_EQ(sprite->getInsetBottom(), 0);
    sprite->setContentSize({6, 3});
    place(stage, sprite, {10, 10});
    stage.run();
    // Across, G gets 6 - 1 - 2 = 3 points; upwards, the lower row gets 3 - 1 = 2.
    EXPECT_EQ(seen(stage, 10, 10, 6, 3), (Painting{"RGGGBY", "WCCCMR", "WCCCMR"}));

    // Widens the middle to G and B. Y must stay at the right end, and the left inset must not
    // move.
    sprite->setInsetRight(1);
    stage.run();
    EXPECT_EQ(seen(stage, 10, 12, 6, 1)[0].back(), 'Y');
    EXPECT_EQ(sprite->getInsetLeft(), 1);
}
