/*
 * Checks textures by drawing them: storage formats, new contents for a texture already on show,
 * recovery after a lost context, and the ETC decoder against what the driver draws. The tests put
 * sprites on a Stage, run a frame and compare pixels with worked-out colours or with an earlier
 * frame. Texture::defaultFormat is static and read when a picture is stored, so the format test
 * has to put it back at its end.
 */
#include "Engine/Render/Texture.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Render/EtcTexture.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Engine/Render/Pictures.h"
#include "Tests/Support/Stage.h"

#include <SDL.h>

#include <random>

using namespace engine;

TEST(Texture, PicturesAreStoredInTheDefaultFormat)
{
    // The colours show what each format loses. RGB565 drops low bits: 200 >> 3 = 25, and 25 * 255
    // / 31 gives 206. RGBA4444 keeps 200 >> 4 = 12, which shows as 204. The grey formats weigh the
    // channels: 0.299 * 200 + 0.587 * 100 + 0.114 * 50 = 124. A8 keeps no colour and is drawn
    // black, which only a white sheet beneath makes visible.
    const struct
    {
        PixelFormat format;
        int bits;
        Color4B shown; ///< over white
    } cases[] = {{PixelFormat::RGBA8888, 32, {200, 100, 50, 255}}, {PixelFormat::RGB888, 24, {200, 100, 50, 255}},
                 {PixelFormat::RGB565, 16, {206, 101, 49, 255}},   {PixelFormat::A8, 8, {0, 0, 0, 255}},
                 {PixelFormat::I8, 8, {124, 124, 124, 255}},       {PixelFormat::AI88, 16, {124, 124, 124, 255}},
                 {PixelFormat::RGBA4444, 16, {204, 102, 51, 255}}, {PixelFormat::RGB5A1, 16, {206, 99, 49, 255}}};
    Stage stage;
    stage.add(Sprite::create(pictures::texture(400, 400, {255, 255, 255, 255})));
    const Ref<Image> image = Image::createWithPixels(pictures::filled(5, 5, {200, 100, 50, 255}).data(), 5, 5, true);
    for (const auto& [format, bits, shown] : cases)
    {
        SCOPED_TRACE(static_cast<int>(format));
        Texture::defaultFormat = format;
        const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
        EXPECT_TRUE(texture->initWithImage(image));
        EXPECT_EQ(texture->getPixelFormat(), format);
        EXPECT_EQ(texture->getBitsPerPixel(), bits);
        Sprite* const sprite = Sprite::create(texture);
        sprite->setPosition({50, 50});
        stage.add(sprite);
        stage.run();
        EXPECT_EQ(stage.pixel(50, 50), shown);
        // The next format has to be drawn over white, not over this sprite.
        sprite->removeFromParent();
    }
    Texture::defaultFormat = PixelFormat::RGBA8888;
}

TEST(Texture, ANewPictureAppearsOnAllWhoShowTheTexture)
{
    Stage stage;
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    ASSERT_TRUE(texture->initPlaceholder(PixelFormat::RGBA8888, 8, 8));
    Sprite* const sprite = Sprite::create(texture);
    sprite->setPosition({20, 20});
    stage.add(sprite);
    stage.run();
    EXPECT_EQ(sprite->getContentSize(), Size(8, 8));
    EXPECT_EQ(stage.pixel(20, 20), Color4B(0, 0, 0, 255));

    // The vector dies at the end of the statement, so the texture must have taken over the pixels
    // by then. The sprite isn't touched and finds the new picture through the same Texture object.
    texture->initWithPixels(pictures::filled(8, 8, {0, 0, 255, 255}).data(), PixelFormat::RGBA8888, 8, 8, {8, 8});
    stage.run();
    EXPECT_EQ(stage.pixel(20, 20), Color4B(0, 0, 255, 255));
}

TEST(Texture, EverythingLooksTheSameAfterALostContext)
{
    Stage stage;
    const auto place = [&](Node* node, float x)
    {
        node->setPosition({x, 20});
        stage.add(node);
    };
    place(Sprite::create(pictures::file("lost.png", 10, 10, {255, 0, 0, 255})), 20);
    place(Sprite::create(pictures::texture(10, 10, {0, 255, 0, 255})), 40);
    RenderTexture* const canvas = RenderTexture::create(10, 10);
    canvas->clear(0, 0, 1, 1);
    place(canvas, 60);
    // The canvas of this one is gone, its texture lives on.
    RenderTexture* const other = RenderTexture::create(10, 10);
    other->clear(1, 0, 1, 1);
    place(Sprite::create(other->getSprite()->getTexture()), 80);
    stage.run();
    const std::vector<uint8_t> before = gl::readPixels(0, 0, 480, 320);
    // Makes sure that the canvases were drawn at all; two empty frames would compare equal, too.
    ASSERT_EQ(stage.pixel(60, 20), Color4B(0, 0, 255, 255));
    ASSERT_EQ(stage.pixel(80, 20), Color4B(255, 0, 255, 255));

    NotificationCenter::instance()->post("event_come_to_background");
    // The phone was locked, and somebody looked at the time.
    SDL_GL_MakeCurrent(nullptr, nullptr);
    // With no current context nothing can be read back, so this second event mustn't replace what
    // the first one kept.
    NotificationCenter::instance()->post("event_come_to_background");
    stage.loseContext();
    gl::invalidateState();
    ShaderCache::instance()->reloadDefaults();
    TextureCache::instance()->reloadAll();
    stage.run();
    EXPECT_TRUE(gl::readPixels(0, 0, 480, 320) == before);
}

TEST(Texture, WhatIsMadeWithoutAContextIsDrawnOnceThereIsOne)
{
    Stage stage;
    stage.loseContext();
    // From here until contextCreated textures get no name, but sizes are known and a frame may
    // still run.
    gl::contextLost();
    Sprite* const sprite = Sprite::create(pictures::texture(10, 10, {255, 0, 0, 255}));
    EXPECT_EQ(sprite->getTexture()->getName(), 0u);
    EXPECT_EQ(sprite->getContentSize(), Size(10, 10));
    sprite->setPosition({20, 20});
    stage.add(sprite);
    RenderTexture* const canvas = RenderTexture::create(10, 10);
    canvas->clear(1, 1, 1, 1);
    EXPECT_EQ(canvas->newImage(), nullptr);
    canvas->setPosition({40, 20});
    stage.add(canvas);
    stage.run();

    gl::contextCreated();
    stage.run();
    EXPECT_EQ(stage.pixel(20, 20), Color4B(255, 0, 0, 255));
    // The white clear had no context to draw in, so the canvas comes up empty.
    EXPECT_EQ(stage.pixel(40, 20), Color4B(0, 0, 0, 255));
}

TEST(EtcTexture, DecodesAsTheGraphicsCardDoes)
{
    Stage stage({16, 16});
    std::mt19937 random(7);
    // 14 x 15 pixels round up to 4 x 4 blocks of 8 bytes, 128 in all.
    std::string blocks(EtcTexture::blockBytes(14, 15), '\0');
    // The seed is fixed, so each run gets the same blocks. The loop after this one sets the top
    // bits of the three colour bytes to 01: a five-bit base is then 8 to 15, and a difference of
    // -4 to 3 leads to 4 to 18, within 0 to 31.
    for (size_t i = 0; i < blocks.size(); ++i)
        blocks[i] = static_cast<char>(random());
    // Differences must not lead out of the range of colours.
    for (size_t block = 0; block < blocks.size(); block += 8)
        for (size_t channel = 0; channel < 3; ++channel)
            blocks[block + channel] = static_cast<char>((blocks[block + channel] & 0x3F) | 0x40);

    EtcTexture compressed;
    ASSERT_TRUE(compressed.genETCTexture(14, 15, static_cast<int>(blocks.size()), blocks.data(), "random"));
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    ASSERT_TRUE(texture->initWithName(compressed.takeName(), 14, 15, EtcTexture::bitsPerPixel));
    texture->setAliased();
    Sprite* const sprite = Sprite::create(texture);
    sprite->setAnchorPoint({0, 0});
    stage.add(sprite);
    stage.run();

    const std::vector<uint8_t> decoded = EtcTexture::decode(blocks, 14, 15);
    ASSERT_EQ(decoded.size(), 14u * 15 * 3);
    for (int y = 0; y < 15; ++y)
        for (int x = 0; x < 14; ++x)
        {
            // The stage counts rows from the bottom, the decoder from the top: stage row 0 is
            // decoded row 14, which starts at byte 14 * 14 * 3 = 588.
            const uint8_t* const pixel = &decoded[static_cast<size_t>((14 - y) * 14 + x) * 3];
            ASSERT_EQ(stage.pixel(static_cast<float>(x), static_cast<float>(y)),
                      Color4B(pixel[0], pixel[1], pixel[2], 255))
                << x << ", " << y;
        }
    // 17 columns need 5 blocks in a row, so 5 * 4 * 8 = 160 bytes instead of 128.
    EXPECT_TRUE(EtcTexture::decode(blocks, 17, 15).empty()) << "too few blocks";
}
