/*
 * Writes small sheets, a plist with a PNG beside it, and checks which frames the cache keeps,
 * drops and reads again. A sheet can be rewritten under the same name, so a changed picture or a
 * missing frame shows whether it was read anew. Further tests let an extension place frames on a
 * texture of its own, and feed in damaged sheets. Both caches are shared between the tests, so the
 * fixture empties them after each one.
 */
#include "Engine/Render/SpriteFrameCache.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <memory>

using namespace engine;

namespace
{
// The rectangle goes in as text, unchecked, so that damaged ones can be written too. It counts
// from the top left of the sheet: 0, 1, 2, 1 is the second row.
std::string frame(const std::string& name, const std::string& rect)
{
    return "<key>" + name + "</key><dict><key>frame</key><string>" + rect +
           "</string><key>rotated</key><false/><key>offset</key><string>0, 0</string><key>sourceSize</key>"
           "<string>2, 1</string></dict>";
}

/// Answers the path of a new sheet with its picture beside it.
std::string sheet(const std::string& name, const std::string& frames, const Painting& picture)
{
    const std::string path = Files::getWritablePath() + name;
    Files::replace(path + ".plist", "<plist><dict><key>frames</key><dict>" + frames + "</dict></dict></plist>");
    paintFile(path + ".png", picture);
    return path + ".plist";
}

struct SpriteFrameCacheTest : testing::Test
{
    SpriteFrameCache* cache = SpriteFrameCache::instance();

    void TearDown() override
    {
        cache->removeAll();
        TextureCache::instance()->removeAll();
    }
};
}

TEST_F(SpriteFrameCacheTest, WhatIsShownOutlivesItsSheetWhichIsReadAgainForTheNextSprite)
{
    Stage stage;
    const std::string path = sheet("sheet", frame("a", "0, 0, 2, 1") + frame("b", "0, 1, 2, 1"), {"RG", "BW"});
    // Removing a sheet that is not loaded yet must do no harm.
    cache->removeFrames(path);
    cache->addFrames(path);
    SpriteFrame* first = cache->frame("b");
    // Adding a loaded sheet again must keep its frames and not make new ones.
    cache->addFrames(path);
    ASSERT_TRUE(first);
    EXPECT_EQ(cache->frame("b"), first);

    Sprite* old = Sprite::createWithFrameName("b");
    old->setAnchorPoint({0, 0});
    stage.add(old);
    // Empties both caches, while the sprite on the stage must keep its picture.
    cache->removeFrames(path);
    TextureCache::instance()->removeAll();

    sheet("sheet", frame("b", "0, 0, 2, 1"), {"YY"});
    // The frames are gone, but the cache must still know which sheet had b, and read the new file.
    Sprite* fresh = Sprite::createWithFrameName("b");
    ASSERT_TRUE(fresh);
    fresh->setAnchorPoint({0, 0});
    fresh->setPosition(10, 0);
    stage.add(fresh);
    stage.run();
    EXPECT_EQ(seen(stage, 0, 0, 2, 1), Painting{"BW"});
    EXPECT_EQ(seen(stage, 10, 0, 2, 1), Painting{"YY"});
}

TEST_F(SpriteFrameCacheTest, ForgottenFramesComeBackWhenSomebodyAsks)
{
    const std::string path = sheet("unused", frame("a", "0, 0, 2, 1") + frame("b", "0, 1, 2, 1"), {"RG", "BW"});
    cache->addFrames(path);
    const Ref<SpriteFrame> used = cache->frame("a");
    const Weak<SpriteFrame> unused = cache->frame("b");
    // Lets go of what the pool still holds, so that only the cache holds b, while used keeps a.
    AutoreleasePool::drain();
    cache->removeUnused();
    EXPECT_EQ(cache->frame("a"), used);
    EXPECT_FALSE(unused);
    EXPECT_TRUE(cache->frame("b"));

    cache->removeFrames(path);
    sheet("unused", frame("b", "0, 1, 2, 1"), {"RG", "BW"});
    EXPECT_FALSE(cache->frame("a")) << "the sheet no longer has it";
    EXPECT_TRUE(cache->frame("b"));
    // Drops the frames but not the knowledge of their sheets: b must come back once more.
    cache->removeFramesOfAll();
    EXPECT_TRUE(cache->frame("b"));
}

TEST_F(SpriteFrameCacheTest, TheGameMayPackTheFramesOnATextureOfItsOwn)
{
    struct Packer : TextureExtension
    {
        // Chooses sheets by their path, so packed goes to the extension and other does not.
        bool wantsSheet(const std::string& picture) override { return picture.find("packed") != std::string::npos; }
        bool insertSheet(const SheetFile& sheet, Image& image, std::vector<TexturePart>& parts) override
        {
            EXPECT_EQ(image.getWidth(), 2);
            EXPECT_EQ(sheet.frames.at(0).name, "a");
            // Turned clockwise, so that its left end is on top.
            parts.push_back({paintTexture({".Y", ".C"}), {1, 0, 2, 1}, true});
            return true;
        }
        bool ownsSheet(const std::string& plist) override { return plist.find("packed") != std::string::npos; }
    };

    Stage stage;
    TextureCache::instance()->setExtension(std::make_unique<Packer>());
    cache->addFrames(sheet("packed", frame("a", "0, 0, 2, 1"), {"RG"}));
    cache->addFrames(sheet("other", frame("b", "0, 0, 2, 1"), {"BB"}));
    // Weak references show whether removeUnused let the frames go; ownsSheet is what keeps the
    // first.
    const Weak<SpriteFrame> own = cache->frame("a");
    const Weak<SpriteFrame> other = cache->frame("b");
    AutoreleasePool::drain();
    cache->removeUnused();
    EXPECT_TRUE(own);
    EXPECT_FALSE(other);
    Sprite* sprite = Sprite::createWithFrameName("a");
    // Taken off before the next check can end the test, so that later tests do not meet it.
    TextureCache::instance()->setExtension(nullptr);
    ASSERT_TRUE(sprite);
    sprite->setAnchorPoint({0, 0});
    stage.add(sprite);
    stage.run();
    // The file holds RG, so YC can only come from the extension's texture, where it runs down the
    // right column.
    EXPECT_EQ(seen(stage, 0, 0, 2, 1), Painting{"YC"});
}

TEST_F(SpriteFrameCacheTest, ADamagedSheetGivesNoFramesAndOneLine)
{
    const Painting picture = {"RG"};
    const struct
    {
        const char* fault;
        std::string path;
    } cases[] = {
        {"three numbers", sheet("three", frame("a", "0, 0, 2"), picture)},
        {"a word", sheet("word", frame("a", "0, 0, 2, wide"), picture)},
        {"outside", sheet("outside", frame("a", "1, 0, 2, 1"), picture)},
        {"no number", sheet("nan", frame("a", "nan, 0, 2, 1"), picture)},
        {"cut", sheet("cut", "<key>a</key><dict>", picture)},
        {"missing", Files::getWritablePath() + "missing.plist"},
    };
    // The outside case reaches from 1 to 3 in a picture 2 wide, and the cut one leaves a dict
    // open. None of them may leave a frame a behind, or the cases after it would find it.
    for (const auto& each : cases)
    {
        testing::internal::CaptureStderr();
        cache->addFrames(each.path);
        // Ends the capture before asking for the frame, so only lines from addFrames are counted.
        const std::string log = testing::internal::GetCapturedStderr();
        EXPECT_EQ(cache->frame("a"), nullptr) << each.fault;
        EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 1) << each.fault << "\n" << log;
    }
}
