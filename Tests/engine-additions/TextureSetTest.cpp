/*
 * Checks the shared atlas, which gathers small pictures in one texture so that their sprites are
 * drawn together. Pictures are first collected without being visible; switchMode() makes the
 * texture, and those that come later go into it at once. The tests reach the atlas through
 * ordinary sprites and sheets as well as through its own insert methods, and compare what the
 * stage shows. The atlas outlives each test, so the fixture clears it before and after.
 */
#include "engine-additions/TextureSet.h"

#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"
#include "engine-additions/EngineAdditions.h"

#include <gtest/gtest.h>

#include <fstream>

using namespace engine;

namespace
{
// No picture looks the same upside down or on its side, so a wrong turn cannot pass unnoticed.
const Painting flag = {"RRGG", "BBWW"};
const Painting pole = {"R", "G", "B", "W", "C"};
}

class TextureSetTest : public testing::Test
{
protected:
    TextureSetTest()
    {
        installEngineAdditions();
        atlas->clear(256, false);
        atlas->setEnable(true);
    }
    ~TextureSetTest() override
    {
        // Left enabled, the shared atlas would also take in pictures of other tests in the same
        // process.
        atlas->setEnable(false);
        atlas->clear(256, false);
        SpriteFrameCache::instance()->removeAll();
        TextureCache::instance()->removeAll();
    }

    std::string file(const std::string& name, const Painting& rows)
    {
        const std::string path = Files::getWritablePath() + name;
        paintFile(path, rows);
        return path;
    }

    /// The sprite with its lower left corner at a point of the stage.
    Sprite* show(Sprite* sprite, float x, float y)
    {
        sprite->setAnchorPoint({});
        sprite->setPosition(x, y);
        stage.add(sprite);
        return sprite;
    }

    Stage stage;
    TextureSet* const atlas = TextureSet::sharedInstance();
};

TEST_F(TextureSetTest, ShowsWhatItCollectedOnceTheModeIsSwitched)
{
    const std::string sheet = Files::getWritablePath() + "signs.plist";
    // The left four columns repeat the flag. The two on the right hold a picture that the sheet
    // stores turned.
    file("signs.png", {"RRGGBW", "BBWWGR", "......"});
    std::ofstream(sheet) << R"(<plist><dict><key>frames</key><dict>
        <key>upright</key><dict><key>frame</key><string>0,0,4,2</string><key>rotated</key><false/>
            <key>offset</key><string>0,0</string><key>sourceSize</key><string>4,2</string></dict>
        <key>turned</key><dict><key>frame</key><string>4,0,2,2</string><key>rotated</key><true/>
            <key>offset</key><string>0,0</string><key>sourceSize</key><string>2,2</string></dict>
        </dict></dict></plist>)";

    // Some pictures come while the atlas is collected, and the last one after it went to the graphics card.
    const bool isCollected = !atlas->isDrawTextureMode(); // only once in a process
    const Sprite* const first = show(Sprite::create(file("flag.png", flag)), 10, 10);
    SpriteFrameCache::instance()->addFrames(sheet);
    show(Sprite::createWithFrameName("upright"), 20, 10);
    const Sprite* const turned = show(Sprite::createWithFrameName("turned"), 30, 10);
    stage.run();
    if (isCollected)
    {
        // Sprites of collected pictures exist already but show nothing until the switch.
        EXPECT_EQ(seen(stage, 10, 10, 4, 2), Painting({"....", "...."}));
    }
    atlas->switchMode();
    const Sprite* const last = show(Sprite::create(file("pole.png", pole)), 40, 10);
    stage.run();
    // The sprite was made before the switch and is not made again, so it must find its picture in
    // the new texture.
    EXPECT_EQ(seen(stage, 10, 10, 4, 2), flag);
    EXPECT_EQ(seen(stage, 20, 10, 4, 2), flag);
    // The sheet has BW over GR. Turned back, counterclockwise, its right column becomes the top
    // row, WR, and its left one the bottom row, BG.
    EXPECT_EQ(seen(stage, 30, 10, 2, 2), Painting({"WR", "BG"}));
    EXPECT_EQ(seen(stage, 40, 10, 1, 5), pole);
    EXPECT_EQ(first->getTexture(), last->getTexture());
    EXPECT_EQ(first->getTexture(), turned->getTexture());
    // Four sprites share one texture, one of them turned, and none may break the batch.
    EXPECT_EQ(g_uNumberOfDraws, 1u);

    // A phone may lose all textures at any time.
    stage.loseContext();
    stage.run();
    // Both kinds have to be restored: the flag was collected before the switch, the pole was added
    // to the finished texture.
    EXPECT_EQ(seen(stage, 10, 10, 4, 2), flag);
    EXPECT_EQ(seen(stage, 40, 10, 1, 5), pole);

    EXPECT_TRUE(atlas->containPlist(sheet));
    // Unused frames are cleared away, but those of a sheet in the atlas have to stay.
    SpriteFrameCache::instance()->removeUnused();
    EXPECT_TRUE(SpriteFrameCache::instance()->frame("upright"));
    atlas->clear(256, false);
    EXPECT_FALSE(atlas->containPlist(sheet));
}

TEST_F(TextureSetTest, TurnsPicturesThatFitOnlyOnTheirSide)
{
    atlas->switchMode();
    for (const bool use16Bits : {false, true})
    {
        // Beside the first picture there is room for a high one alone, and the last one is wide.
        atlas->clear(16, use16Bits);
        // With a border of one pixel all round, the picture takes 12x16 of the 16x16, which leaves
        // a strip of 4x16. The wide one needs 10x3 with its border and fits only as 3x10. The grey
        // is 85, or 0x55, which comes back unchanged when a channel is cut to four bits and
        // widened again.
        const std::vector<uint8_t> grey(10 * 14 * 3, 85);
        EXPECT_TRUE(atlas->insertImage(grey.data(), 10, 14, "grey", false, 3, 8));
        Sprite* const wide = Sprite::create(file("wide.png", {"RGBWCMYR"}));
        EXPECT_TRUE(wide->isTextureRotated());
        // The size is the one seen on the stage, not the 1x8 that is stored.
        EXPECT_EQ(wide->getContentSize(), Size(8, 1));
        show(wide, 10, 20);

        Rect rect;
        EXPECT_TRUE(atlas->getTexture("grey", rect, true));
        EXPECT_EQ(rect, Rect(1, 1, 10, 14));
        // Goes by way of a frame, so that a frame made from a part of the atlas is tested too.
        show(Sprite::create(Sprite::create(wide->getTexture(), rect)->getDisplayFrame()), 30, 20);
        stage.run();
        EXPECT_EQ(seen(stage, 10, 20, 8, 1), Painting({"RGBWCMYR"}));
        // The grey picture's last pixel, at its upper right: 30 + 9 and 20 + 13.
        EXPECT_EQ(stage.pixel(39, 33), Color4B(85, 85, 85, 255));
        stage.save(use16Bits ? "atlas-16-bits" : "atlas");
    }
}

TEST_F(TextureSetTest, RefusesWhatItCannotHold)
{
    const std::vector<uint8_t> pixels(64 * 64 * 4, 255);
    const auto insert = [&](int width, int height, const char* name)
    { return atlas->insertImage(pixels.data(), width, height, name, false, 4, 8); };

    // What the next start makes larger is noted once.
    UserDefaults::instance()->setInt("texSetSize", 0);
    atlas->clear(64, false);
    // The border makes it 63 + 2 = 65 wide, one more than the side. The next one, 62 + 2, fills
    // the atlas exactly.
    EXPECT_FALSE(insert(63, 10, "too wide"));
    EXPECT_TRUE(atlas->isNotLargeEnough());
    EXPECT_EQ(UserDefaults::instance()->getInt("texSetSize"), 44);
    EXPECT_TRUE(insert(62, 62, "full"));
    EXPECT_FALSE(insert(1, 1, "no room"));
    // The name is looked up before any room is sought, so neither the full atlas nor the other
    // size matters.
    EXPECT_TRUE(insert(1, 1, "full")) << "known already";

    atlas->clear(100000, false);
    EXPECT_FALSE(atlas->isNotLargeEnough());
    EXPECT_FALSE(insert(0, 5, "nothing"));
    // Columns 60 to 64 are asked for, and the source ends at 63. The next call starts before its
    // first column. Copying either would read pixels that are not the rectangle's.
    EXPECT_FALSE(atlas->insertFromSource(pixels.data(), 64, 64, 60, 0, 5, 5, "outside", false, 4, 8));
    EXPECT_FALSE(atlas->insertFromSource(pixels.data(), 64, 64, -1, 0, 5, 5, "outside", false, 4, 8));
    EXPECT_FALSE(atlas->findImage("outside"));

    Rect rect(1, 2, 3, 4);
    EXPECT_FALSE(atlas->getTexture("unknown", rect, true));
    // A failed search leaves the caller's rectangle as it was.
    EXPECT_EQ(rect, Rect(1, 2, 3, 4));

    // Large pictures keep a texture of their own.
    const std::string large = Files::getWritablePath() + "large.png";
    Image::createWithPixels(std::vector<uint32_t>(201 * 200, ~0u).data(), 201, 200)->saveToFile(large);
    // In the atlas the width would be that of the shared texture.
    EXPECT_EQ(Sprite::create(large)->getTexture()->getPixelsWide(), 201);

    atlas->setEnable(false);
    EXPECT_FALSE(insert(5, 5, "disabled"));
}

TEST_F(TextureSetTest, HoldsWholeSheetsAndPixelsOf16Bits)
{
    // Two pixels, red and half green.
    const uint16_t sheet[] = {0xF00F, 0x0F08};
    // Each pixel has four bits for red, green, blue and alpha in turn, so 0x0F08 is full green
    // with an alpha of 8 out of 15.
    EXPECT_TRUE(atlas->insertPlistImageBuffer(sheet, 2, 1, "tiny.plist", 4));
    Rect green(1, 0, 1, 1);
    atlas->insertPlistTile(green, "green");
    // The rectangle goes in relative to the sheet and comes back relative to the atlas. The sheet
    // lies at (1, 1), behind the border, so (1, 0) becomes (2, 1).
    EXPECT_EQ(green, Rect(2, 1, 1, 1));
    atlas->switchMode();
    Rect found;
    Texture* const texture = atlas->getTexture("green", found, false);
    ASSERT_TRUE(texture);
    show(Sprite::create(texture, found), 10, 10);
    stage.run();
    // The four bits of green, 0xF, are moved up to 0xF0, and the half alpha does not darken them.
    EXPECT_EQ(stage.pixel(10, 10).g, 0xF0);

    const std::string path = Files::getWritablePath() + "look.bmp";
    const uint8_t pixels[] = {1, 2, 3, 4, 5, 6, 7, 8};
    EXPECT_TRUE(TextureSet::bmpOut(pixels, path, 1, 2));
    std::string bytes;
    Files::read(path, bytes);
    // Headers of 54 bytes and two pixels of four. The lower row comes first, and red and blue
    // change places: 5, 6, 7, 8 is written as 7, 6, 5, 8, the last of which is \10 in octal.
    EXPECT_EQ(bytes.size(), 62u);
    EXPECT_EQ(bytes.substr(54), "\7\6\5\10\3\2\1\4");
    EXPECT_TRUE(Image::create(path));
}
