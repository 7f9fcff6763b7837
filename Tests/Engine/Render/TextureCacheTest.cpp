/*
 * Checks what the texture cache returns for a path, when it reads a file again and which broken
 * files it turns down, and also how images are loaded and saved. A typical test writes a small
 * picture, loads it through the cache or a sprite, runs a frame on a Stage and reads back a pixel.
 * The cache is reached through one instance, so entries, hold level and extension carry over
 * between calls. Where a file changes under the same path, remove has to come before the next
 * load.
 */
#include "Engine/Render/TextureCache.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/EtcTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureExtension.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Engine/Render/Pictures.h"
#include "Tests/Support/FullDisk.h"
#include "Tests/Support/Stage.h"

#include <sanitizer/allocator_interface.h>
#include <zlib.h>

#include <fstream>

using namespace engine;

namespace
{
void write(const std::string& path, const std::string& bytes)
{
    std::ofstream(path, std::ios::binary) << bytes;
}

std::string read(const std::string& path)
{
    std::ifstream file(path, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
}
}

TEST(TextureCache, RemovingForgetsAndTheNextLoadReadsTheFileAgain)
{
    Stage stage;
    TextureCache* const cache = TextureCache::instance();
    const std::string path = pictures::file("changing.png", 10, 10, {255, 0, 0, 255});
    Sprite* const old = Sprite::create(path);
    old->setPosition({10, 10});
    stage.add(old);
    EXPECT_EQ(cache->load(path), old->getTexture());

    pictures::file("changing.png", 10, 10, {0, 255, 0, 255});
    cache->remove(path);
    EXPECT_EQ(cache->get(path), nullptr);
    Sprite* const fresh = Sprite::create(path);
    fresh->setPosition({30, 10});
    stage.add(fresh);
    stage.run();
    // The old sprite holds on to the red texture that the cache has forgotten, so both colours
    // show at once.
    EXPECT_EQ(stage.pixel(10, 10), Color4B(255, 0, 0, 255));
    EXPECT_EQ(stage.pixel(30, 10), Color4B(0, 255, 0, 255));
}

TEST(TextureCache, ALostContextReadsFromTheRestoreFolder)
{
    Stage stage;
    const std::string path = pictures::file("early.png", 10, 10, {255, 0, 0, 255});
    pictures::file("later.png", 10, 10, {0, 255, 0, 255});
    Sprite* const sprite = Sprite::create(path);
    sprite->setPosition({10, 10});
    stage.add(sprite);
    // The arguments are beginnings of paths rather than whole folders: a path that ends in
    // early.png turns into one that ends in later.png, which the reload then reads.
    TextureCache::instance()->changeRestoreFolder(Files::getWritablePath() + "early",
                                                  Files::getWritablePath() + "later");
    stage.loseContext();
    TextureCache::instance()->reloadAll();
    stage.run();
    EXPECT_EQ(stage.pixel(10, 10), Color4B(0, 255, 0, 255));
}

TEST(TextureCache, ACompressedPictureGoesOnRepeatingAfterALostContext)
{
    using namespace std::literals;
    Stage stage;
    ASSERT_TRUE(EtcTexture::isSupported());
    // Four black columns, four white ones.
    const std::string path = Files::getWritablePath() + "columns.etc.ccz";
    // A big-endian header of 16 bytes, giving 8 x 4 both as the padded and as the real size, then
    // two blocks of 8 bytes. The data goes in unpacked although the name ends in ccz.
    write(path, "PKM 10\0\0\0\x08\0\x04\0\x08\0\x04"s + std::string(8, '\0') + "\xFF\xFF\xFF\0\0\0\0\0"s);
    Texture* const texture = TextureCache::instance()->load(path);
    ASSERT_TRUE(texture);
    texture->setParameters({0x2600, 0x2600, 0x2901, 0x2901}); // the nearest pixel, repeated
    Sprite* const sprite = Sprite::create(texture);
    // Twice as wide as the texture. Column 10 shows column 10 - 8 = 2, a black one; clamped to the
    // edge it would be white.
    sprite->setTextureRect({0, 0, 16, 4});
    sprite->setAnchorPoint({});
    stage.add(sprite);
    for (const bool isRestored : {false, true})
    {
        if (isRestored)
            stage.loseContext();
        stage.run();
        EXPECT_GT(stage.pixel(6, 2).r, 200);
        EXPECT_LT(stage.pixel(10, 2).r, 50) << "after a lost context: " << isRestored;
    }
}

TEST(TextureCache, CleaningUpSparesWhatIsShownAndWhatWasLoadedToStay)
{
    Stage stage;
    TextureCache* const cache = TextureCache::instance();
    const std::string shown = pictures::file("shown.png", 2, 2, {1, 2, 3, 255});
    const std::string held = pictures::file("held.png", 2, 2, {1, 2, 3, 255});
    const std::string unused = pictures::file("unused.png", 2, 2, {1, 2, 3, 255});
    stage.add(Sprite::create(shown));
    cache->load(unused);
    // The level in force during load stays with the texture: held survives although the level is
    // back at 1 before the clean-up.
    cache->setHoldLevel(3);
    cache->load(held);
    cache->setHoldLevel(1);
    stage.run();
    cache->releaseUnusedTexMemory();
    EXPECT_TRUE(cache->get(shown));
    EXPECT_TRUE(cache->get(held));
    EXPECT_FALSE(cache->get(unused));
}

TEST(TextureCache, AnExtensionRenamesReadsAndShares)
{
    struct Atlas : TextureExtension
    {
        Ref<Texture> shared = pictures::texture(64, 64, {9, 9, 9, 255});
        std::string inserted;
        Weak<Image> decoded;

        // The cache keeps and finds a texture under the mapped name, so x.png leads to the entry
        // x.own in load and remove alike.
        std::string mapPath(const std::string& path) override { return path == "x.png" ? "x.own" : path; }
        bool readsTexture(const std::string& path) override { return path == "x.own"; }
        bool loadTexture(const std::string&, Texture& into) override
        {
            return into.initWithPixels("abc", PixelFormat::RGB888, 1, 1, {1, 1});
        }
        // Returning true means that the picture has been taken in. From then on findPart answers
        // for this path, and the cache keeps no texture for it.
        bool insertImage(const std::string& path, Image& image) override
        {
            inserted = path;
            decoded = &image;
            return true;
        }
        Texture* findPart(const std::string& path, TexturePart& part) override
        {
            // Until insertImage has seen the path the answer is null, so the file still gets
            // decoded.
            if (path != inserted)
                return nullptr;
            part = {shared, Rect(8, 8, 4, 4), true};
            return shared;
        }
    };
    Stage stage;
    TextureCache* const cache = TextureCache::instance();
    auto* const atlas = new Atlas;
    cache->setExtension(std::unique_ptr<TextureExtension>(atlas));

    EXPECT_TRUE(cache->load("x.png"));
    EXPECT_TRUE(cache->get("x.own"));
    cache->remove("x.png");
    EXPECT_FALSE(cache->get("x.own"));

    const std::string small = pictures::file("small.png", 4, 4, {1, 2, 3, 255});
    TexturePart part;
    EXPECT_EQ(cache->load(small, &part), atlas->shared.get());
    EXPECT_TRUE(part.rotated);
    EXPECT_FALSE(cache->get(small)) << "a shared picture takes no texture of its own";
    EXPECT_FALSE(atlas->decoded) << "many decoded pictures don't fit into one frame";
    cache->setExtension(nullptr);
}

#if __has_feature(address_sanitizer)
TEST(TextureCache, PicturesTakeNoMoreMemoryThanTheirTextures)
{
    constexpr int side = 1024;
    constexpr size_t bytes = side * side * 4;
    const Stage stage;
    const std::string large = pictures::file("large.png", side, side, {1, 2, 3, 100});
    // Garbage from making the file has to go first. Freed during the load, it would lower the
    // count, and the unsigned difference could wrap round to a huge number.
    AutoreleasePool::drain();
    const size_t before = __sanitizer_get_current_allocated_bytes();
    // The texture takes 1024 * 1024 * 4 = 4194304 bytes and the limit is 6291456. A decoded copy
    // still alive after load would bring the sum to 8388608.
    TextureCache::instance()->load(large);
    // The off-screen driver keeps its textures in memory, too.
    EXPECT_LT(__sanitizer_get_current_allocated_bytes() - before, bytes * 3 / 2);
}
#endif

TEST(TextureCache, CompressedPicturesAreReadFromTheirFiles)
{
    Stage stage;
    // One block in a single grey: 0x88 twice in each channel, and modifiers that add 2.
    const std::string header("PKM 10\0\0\0\4\0\4\0\4\0\4", 16);
    const std::string block("\x88\x88\x88\0\0\0\0\0", 8);
    std::string packed(100, '\0');
    // Goes in as the room in packed and comes out as the compressed length.
    uLongf size = packed.size();
    const std::string plain = header + block;
    compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(plain.data()),
             plain.size());
    packed.resize(size);
    const std::string path = Files::getWritablePath() + "grey.etc.ccz";
    write(path, packed);

    Sprite* const sprite = Sprite::create(path);
    ASSERT_TRUE(sprite);
    sprite->setPosition({10, 10});
    stage.add(sprite);
    stage.run();
    // The four bits of 8 widen to 0x88 = 136, and 136 + 2 = 138.
    EXPECT_EQ(stage.pixel(10, 10), Color4B(138, 138, 138, 255));

    // A zlib stream ends in a checksum of 4 bytes, so losing 8 cuts into the compressed data as
    // well. The entry from the whole file must go, too, or it would answer the load.
    write(path, packed.substr(0, size - 8));
    TextureCache::instance()->remove(path);
    EXPECT_FALSE(TextureCache::instance()->load(path));
}

TEST(TextureCache, DamagedAndMissingPicturesGiveNull)
{
    TextureCache* const cache = TextureCache::instance();
    const std::string path = pictures::file("cut.png", 50, 50, {1, 200, 3, 100});
    const std::string whole = read(path);
    for (const size_t length : {size_t(0), size_t(20), whole.size() / 2})
    {
        write(path, whole.substr(0, length));
        EXPECT_FALSE(cache->load(path)) << length;
        EXPECT_FALSE(cache->loadImage(path)) << length;
    }
    // 8 bytes of signature and 25 of the IHDR chunk. The chunk written behind them claims 0x100 =
    // 256 bytes and has none.
    constexpr size_t header = 33;
    write(path, whole.substr(0, header) + std::string("\0\0\1\0bKGD", 8));
    EXPECT_FALSE(cache->load(path)) << "a chunk that goes on behind the end";
    // These 29 bytes announce 0x4000 = 16384 pixels each way, and 16384 * 16384 * 4 bytes make 1
    // GiB.
    write(path, std::string("GIF89a\0\x40\0\x40\0\0\0,\0\0\0\0\0\x40\0\x40\0\2\2D\1\0;", 29));
    EXPECT_FALSE(cache->loadImage(path)) << "a gigabyte of pixels";
    EXPECT_FALSE(cache->load("nowhere.png"));
    EXPECT_FALSE(cache->load(""));
}

TEST(Image, SurvivesSavingWithItsAlpha)
{
    const AutoreleasePool pool;
    Image* const image = Image::create(pictures::file("saved.png", 3, 2, {200, 100, 50, 128}));
    ASSERT_TRUE(image);
    EXPECT_TRUE(image->hasAlpha());
    const std::vector<uint8_t> first(image->getPixels(), image->getPixels() + 4);
    // 200 * 128 / 255 gives 100; in the same way 100 turns into 50 and 50 into 25.
    EXPECT_EQ(first, (std::vector<uint8_t>{100, 50, 25, 128})) << "multiplied by alpha";

    const std::string again = Files::getWritablePath() + "again.png";
    ASSERT_TRUE(image->saveToFile(again));
    const Image* const second = Image::create(again);
    // Loading multiplies by alpha once more, so saving has to divide by it. Otherwise red would
    // come back as 100 * 128 / 255 = 50.
    EXPECT_TRUE(std::equal(first.begin(), first.end(), second->getPixels()));

    ASSERT_TRUE(image->saveToFile(again, true));
    EXPECT_FALSE(Image::create(again)->hasAlpha());
}

TEST(Image, LeavesTheOldFileWhenTheDiskIsFull)
{
    const AutoreleasePool pool;
    for (const char* const name : {"kept.png", "kept.jpg"})
    {
        const std::string path = pictures::file(name, 3, 2, {200, 100, 50, 255});
        {
            // The block ends the shortage before the picture is read again. Had saving emptied the
            // old file first, that read would fail.
            const FullDisk disk(50);
            EXPECT_FALSE(Image::create(path)->saveToFile(path)) << name;
        }
        EXPECT_TRUE(Image::create(path)) << name;
    }
}
