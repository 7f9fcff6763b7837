/*
 * Checks pictures packed as PKMZ, from the bytes of the file to the pixels on the stage. The tests
 * encode small pictures into the writable folder, load them through sprites, maps or the texture
 * cache, and then read the screen or ask PkmzManager about texture names. setSamsungGtiDevice
 * picks the path: with false the colours stay compressed and alpha lives in a second texture, with
 * true the picture is decoded into an ordinary pixel format. That switch, the default format and
 * the cache are global, so the fixture puts them back after each test.
 */
#include "engine-additions/TexturePkmz.h"

#include "Engine/Files/Files.h"
#include "Engine/Map/TiledMap.h"
#include "Engine/Render/ClippingNode.h"
#include "Engine/Render/EtcTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Configuration.h"
#include "Tests/Support/Stage.h"
#include "Tools/PictureCompiler/PkmzEncoder.h"
#include "engine-additions/EngineAdditions.h"
#include "engine-additions/PkmzManager.h"

#include <gtest/gtest.h>
#include <zlib.h>

#include <cmath>
#include <filesystem>

using namespace engine;

namespace
{
/// A soft round spot on a ground that runs from one colour to another.
std::vector<uint8_t> spot(int width, int height)
{
    std::vector<uint8_t> pixels;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
        {
            // The distance from the middle is 0 there and 1 at the middle of each side, whatever
            // the proportions of the picture.
            const float fromMiddle = std::hypot(2.0f * x / width - 1, 2.0f * y / height - 1);
            for (const int value : {255 * x / width, 200 - 150 * y / height, 60})
                pixels.push_back(static_cast<uint8_t>(value));
            // Alpha is full up to half way out and then falls evenly to the edge: 255 at a
            // distance of 0.5, 127 at 0.75, 0 from 1 on. The corners, at about 1.4, would be
            // negative without the clamp.
            pixels.push_back(static_cast<uint8_t>(std::clamp(510 * (1 - fromMiddle), 0.0f, 255.0f)));
        }
    return pixels;
}

std::string write(const std::string& name, const std::string& bytes)
{
    // The path is returned so that a call can stand right inside the one that loads the file.
    const std::string path = Files::getWritablePath() + name;
    Files::replace(path, bytes);
    return path;
}
}

// The stage is a member, so it is there before the constructor's body installs the additions, and
// still there when the destructor's body empties the cache.
class TexturePkmzTest : public testing::Test
{
protected:
    TexturePkmzTest() { installEngineAdditions(); }
    ~TexturePkmzTest() override
    {
        Configuration::instance()->setSamsungGtiDevice(false);
        Texture::defaultFormat = PixelFormat::RGBA8888;
        TextureCache::instance()->removeAll();
    }

    Stage stage;
};

TEST_F(TexturePkmzTest, ShowsTheSameCompressedAndDecoded)
{
    // Neither side is a multiple of four, so the last blocks are only partly filled: 101 = 25 * 4
    // + 1 and 66 = 16 * 4 + 2.
    constexpr int width = 101;
    constexpr int height = 66;
    const std::vector<uint8_t> source = spot(width, height);
    write("spot.pkmz", encodePkmz(source.data(), width, height));
    stage.add(ColorLayer::create({255, 255, 255, 255}));
    Configuration::instance()->setSamsungGtiDevice(false);
    ASSERT_TRUE(EtcTexture::isSupported());

    for (const bool isDecoded : {false, true})
    {
        Configuration::instance()->setSamsungGtiDevice(isDecoded);
        // Only spot.pkmz was written. Asking for the PNG tests the change of name too, and the
        // cache knows the texture by the PNG's path.
        Sprite* const sprite = Sprite::create(Files::getWritablePath() + "spot.png");
        ASSERT_TRUE(sprite);
        EXPECT_EQ(PkmzManager::getInstance()->isPkmzTexture(sprite->getTexture()->getName()), !isDecoded);
        sprite->setAnchorPoint({});
        stage.add(sprite);
        for (const bool isRestored : {false, true})
        {
            // The second time round, the picture has to come back after its textures are lost, in
            // either form.
            if (isRestored)
                stage.loseContext();
            stage.run();
            stage.save(isDecoded ? "pkmz-decoded" : "pkmz-compressed");
            double error = 0;
            for (int y = 0; y < height; ++y)
                for (int x = 0; x < width; ++x)
                {
                    // The stage counts rows from the bottom and the source from the top, so y = 0
                    // is compared with row 65.
                    const uint8_t* const pixel = &source[static_cast<size_t>((height - 1 - y) * width + x) * 4];
                    const Color4B shown = stage.pixel(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
                    const uint8_t channels[] = {shown.r, shown.g, shown.b};
                    // What a pixel should be on the white ground: a channel of 60 with an alpha of
                    // 51 gives 255 - 195 * 51 / 255 = 216.
                    for (int i = 0; i < 3; ++i)
                        error += std::pow(255 + (pixel[i] - 255) * pixel[3] / 255.0 - channels[i], 2);
                }
            // The compression loses detail, so single pixels may differ. The limit is for the root
            // of the mean square over all channels.
            EXPECT_LT(std::sqrt(error / (width * height * 3)), 4);
        }
        sprite->removeFromParent();
        // Otherwise the second round would get the compressed texture from the cache and never
        // decode.
        TextureCache::instance()->remove(Files::getWritablePath() + "spot.png");
    }
}

TEST_F(TexturePkmzTest, KeepsAlphaOnlyForPicturesWithHoles)
{
    std::vector<uint8_t> source(20 * 20 * 4, 255);
    const auto hasAlpha = [](Texture* texture)
    { return PkmzManager::getInstance()->isPkmzTexture(texture->getName()); };
    Texture* const opaque = TextureCache::instance()->load(write("opaque.pkmz", encodePkmz(source.data(), 20, 20)));
    EXPECT_FALSE(hasAlpha(opaque));
    // A block of 4x4 pixels takes eight bytes, which is 4 bits a pixel. An alpha texture adds 8,
    // hence the 12 below.
    EXPECT_EQ(opaque->getBitsPerPixel(), 4);

    // A white square in what nobody sees, which is black as in any PNG.
    for (size_t i = 0; i < source.size(); i += 4)
        if (const size_t x = i / 4 % 20, y = i / 80; x < 5 || x >= 15 || y < 5 || y >= 15)
            std::fill_n(&source[i], 4, uint8_t(0));
    // Only columns and rows 5 to 14 are still white. The rest is black with no alpha.
    Sprite* const square = Sprite::create(write("square.pkmz", encodePkmz(source.data(), 20, 20)));
    EXPECT_TRUE(hasAlpha(square->getTexture()));
    EXPECT_EQ(square->getTexture()->getBitsPerPixel(), 12);
    // Enlarged, the screen's points fall between the square and its hidden surroundings. If the
    // black there were kept, it would be mixed into the edges, so the row of points below runs
    // across both of them.
    square->setScale(3.3f);
    square->setPosition(100, 100);
    stage.add(ColorLayer::create({255, 255, 255, 255}));
    stage.add(square);
    stage.run();
    for (float x = 60; x < 140; ++x)
        EXPECT_GT(stage.pixel(x, 100).r, 250) << "a dark rim at " << x;
}

TEST_F(TexturePkmzTest, ClipsByItsAlpha)
{
    const std::vector<uint8_t> source = spot(40, 40);
    Sprite* const stencil = Sprite::create(write("stencil.pkmz", encodePkmz(source.data(), 40, 40)));
    stencil->setPosition(100, 100);
    ClippingNode* const clipping = ClippingNode::create(stencil);
    clipping->setAlphaThreshold(0.5f);
    clipping->addChild(ColorLayer::create({255, 255, 255, 255}));
    stage.add(clipping);
    stage.run();
    // The middle of the stencil has full alpha. The point at 83 lies inside its 40x40 rectangle
    // but about 1.2 radii out, where alpha is 0, so it shows that alpha clips and not the
    // rectangle. The last point is outside altogether.
    EXPECT_EQ(stage.pixel(100, 100).r, 255);
    EXPECT_EQ(stage.pixel(83, 83).r, 0);
    EXPECT_EQ(stage.pixel(300, 100).r, 0);
}

TEST_F(TexturePkmzTest, DrawsTilesWithTheirAlpha)
{
    const std::vector<uint8_t> source = spot(40, 40);
    write("tile.pkmz", encodePkmz(source.data(), 40, 40));
    const std::string map = write("alpha.tmx", R"(<map orientation="isometric" width="1" height="1" tilewidth="40"
        tileheight="40"><tileset tilewidth="40" tileheight="40"><image source="tile.pkmz"/></tileset>
        <layer width="1" height="1"><data encoding="csv">1</data></layer></map>)");
    stage.add(ColorLayer::create({255, 255, 255, 255}));
    stage.add(TiledMap::create(map.c_str()));
    stage.run();
    // The tile's corner has no alpha and must leave the ground white. In its middle the spot is
    // opaque with a blue of 60, which a white ground shining through would raise.
    EXPECT_EQ(stage.pixel(1, 1), Color4B(255, 255, 255, 255));
    EXPECT_LT(stage.pixel(20, 20).b, 100);
}

TEST_F(TexturePkmzTest, DecodesIntoEveryFormat)
{
    Configuration::instance()->setSamsungGtiDevice(true);
    // One block of a single colour, whose blue has two bits more than 4 can hold.
    const std::vector<uint8_t> source = {0xFF, 0x84, 0x10, 0x7F};
    const std::string path = write("dot.pkmz", encodePkmz(source.data(), 1, 1));
    for (const PixelFormat format : {PixelFormat::RGBA8888, PixelFormat::RGB888, PixelFormat::RGB565, PixelFormat::A8,
                                     PixelFormat::I8, PixelFormat::AI88, PixelFormat::RGBA4444, PixelFormat::RGB5A1})
    {
        // The default is read when a picture is loaded, so each turn has to set it before loading
        // and remove the texture afterwards. A cached one would keep the format of the turn
        // before.
        Texture::defaultFormat = format;
        Texture* const texture = TextureCache::instance()->load(path);
        ASSERT_TRUE(texture);
        EXPECT_EQ(texture->getPixelFormat(), format);
        EXPECT_FALSE(texture->hasPremultipliedAlpha());
        TextureCache::instance()->remove(path);
    }
}

TEST_F(TexturePkmzTest, StandsInForPicturesOfItsName)
{
    const std::vector<uint8_t> source = spot(4, 4);
    const std::string png = Files::getWritablePath() + "barn.png";
    // An earlier run may have left the file, and then the first expectation would fail.
    std::filesystem::remove(Files::getWritablePath() + "barn.pkmz");
    EXPECT_EQ(PkmzManager::changeToPkmzPath(png), png);
    const std::string pkmz = write("barn.pkmz", encodePkmz(source.data(), 4, 4));
    EXPECT_EQ(PkmzManager::changeToPkmzPath(png), pkmz);
    EXPECT_EQ(PkmzManager::changeToPkmzPath("barn.jpg"), "barn.jpg");

    Texture* const texture = TextureCache::instance()->load(png);
    // The names are noted now because the texture is gone after its removal from the cache.
    const unsigned name = texture->getName();
    const unsigned alpha = PkmzManager::getInstance()->getAlphaTextureName(name);
    EXPECT_TRUE(PkmzManager::getInstance()->isAlphaTexture(alpha));
    texture->setAliased();
    // Colour and alpha are sampled separately, so a change of filter has to reach both textures.
    EXPECT_EQ(PkmzManager::getInstance()->getAlphaTexture(name)->getParameters().mag, texture->getParameters().mag);
    TextureCache::instance()->remove(png);
    stage.run();
    // OpenGL hands out the names of deleted textures again. An entry left behind would give a
    // later, unrelated texture this one's alpha.
    EXPECT_FALSE(PkmzManager::getInstance()->isPkmzTexture(name));
    EXPECT_FALSE(PkmzManager::getInstance()->isAlphaTexture(alpha));
}

TEST_F(TexturePkmzTest, RefusesCutAndLyingFiles)
{
    const std::vector<uint8_t> source = spot(30, 10);
    const std::string packed = encodePkmz(source.data(), 30, 10);
    // A header of 16 bytes, then the colours, then one alpha byte for each of the 30 * 10 pixels.
    // The colours cover 32x12 pixels, the size rounded up to whole blocks: 8 * 3 blocks of 8 bytes
    // are 192.
    std::string plain(16 + 192 + 300, '\0');
    uLongf size = plain.size();
    ASSERT_EQ(uncompress(reinterpret_cast<Bytef*>(plain.data()), &size, reinterpret_cast<const Bytef*>(packed.data()),
                         packed.size()),
              Z_OK);
    EXPECT_EQ(size, plain.size());
    // After the magic, version and format come four numbers of two bytes, high byte first: the
    // rounded size, 32 and 12, and the true one, 30 and 10. The length is given because the text
    // contains zeros.
    EXPECT_EQ(plain.substr(0, 16), std::string("PKM 10\0\0\0\x20\0\x0C\0\x1E\0\x0A", 16));

    const auto deflated = [](const std::string& bytes)
    {
        uLongf length = compressBound(bytes.size());
        std::string result(length, '\0');
        compress(reinterpret_cast<Bytef*>(result.data()), &length, reinterpret_cast<const Bytef*>(bytes.data()),
                 bytes.size());
        // compressBound gives only an upper limit, and compress puts the real length in its place.
        result.resize(length);
        return result;
    };
    // Packs the changed bytes anew, so that the stream itself is sound and only a look at its
    // contents can refuse it.
    const auto changed = [&](size_t at, char byte)
    {
        std::string copy = plain;
        copy[at] = byte;
        return deflated(copy);
    };
    // The cuts fall at chosen places: 100 bytes end within the blocks, which reach to 208, and one
    // byte less than all leaves 299 alpha values for 300 pixels. Byte 13 is the low half of the
    // width: 26 would round up to 28 and not to the 32 of the blocks. Byte 14 is the high half of
    // the height, which 127 makes 127 * 256 + 10 = 32522.
    const struct
    {
        const char* what;
        std::string bytes;
        bool isGood;
    } cases[] = {
        {"as it is", packed, true},
        {"more than the picture needs", deflated(plain + std::string(100000, 'x')), true},
        {"a cut stream", packed.substr(0, packed.size() - 8), false},
        {"a broken stream", packed.substr(0, 40) + "????" + packed.substr(44), false},
        {"too little alpha", deflated(plain.substr(0, plain.size() - 1)), false},
        {"too few blocks", deflated(plain.substr(0, 100)), false},
        {"a header alone", deflated(plain.substr(0, 16)), false},
        {"another version", changed(4, '2'), false},
        {"another format", changed(7, 1), false},
        {"a size unlike its blocks", changed(13, 26), false},
        {"no width", changed(13, 0), false},
        {"a picture for no graphics card", changed(14, 127), false},
        {"nothing", "", false},
    };
    for (const auto& [what, bytes, isGood] : cases)
        EXPECT_EQ(TexturePkmz().initWithFile(write("case.pkmz", bytes)), isGood) << what;
    EXPECT_FALSE(TextureCache::instance()->load(write("bad.pkmz", "PKM")));
}
