/*
 * Loads sprite sheets through the texture manager and tells by a sprite's width where its picture
 * came from: 1 and 2 are the two sheets, 3 is the replacement for what is missing. Both sheets
 * name their frame "spark", so the width shows which was loaded. Frames and textures live in
 * caches shared by all tests, and the packing atlas is shared too. Each sheet is therefore
 * unloaded before the next one is tried, and the fixture empties the caches at the end.
 */
#include "Framework/Graphics/CTextureManager.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Library/Files/IFileManager.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"
#include "engine-additions/EngineAdditions.h"
#include "engine-additions/TextureSet.h"

#include <gtest/gtest.h>

using namespace engine;

class CTextureManagerTest : public testing::Test
{
protected:
    CTextureManagerTest()
    {
        // The members are already built here, so the folder's path and the manager can be used.
        // The "ui" directory must exist before the second sheet is written into it.
        installEngineAdditions();
        Files::addSearchPath(folder);
        services.getFileManager()->createDirectoryAtPath((folder + "ui").c_str());
        manager.setMissingTextureReplacement((folder + "hole.png").c_str());
        paintFile(folder + "hole.png", {"MMM"});
        writeSheet("fx", 1);
        writeSheet("ui/fx", 2);
    }
    ~CTextureManagerTest() override
    {
        // Otherwise the next test could find "spark" without loading anything.
        SpriteFrameCache::instance()->removeAll();
        TextureCache::instance()->removeAll();
    }

    /// A sheet with one frame, "spark", of this width.
    void writeSheet(const std::string& name, int width)
    {
        // One row of red pixels with a frame that covers it all: for a width of 2 the rectangle
        // reads "0,0,2,1".
        paintFile(folder + name + ".png", {std::string(static_cast<size_t>(width), 'R')});
        const std::string size = std::to_string(width) + ",1";
        Files::replace(folder + name + ".plist",
                       "<plist><dict><key>frames</key><dict><key>spark</key><dict><key>frame</key><string>0,0," + size +
                           "</string><key>offset</key><string>0,0</string><key>sourceSize</key><string>" + size +
                           "</string></dict></dict></dict></plist>");
    }

    /// 1 or 2: the sheet it comes from; 3: the replacement.
    float sparkWidth() { return manager.spriteWithFrameNameSafe("spark")->getContentSize().width; }

    Stage stage;
    Services services;
    const std::string folder = Files::getWritablePath() + "sheets/";
    Zentik::CTextureManager manager;
};

TEST_F(CTextureManagerTest, FindsSheetsInTheirDirectoryFirst)
{
    // A named string, because the table keeps only pointers into it. The doubled slash must make
    // no difference.
    const std::string ui = folder + "ui//";
    // A directory given with the call is searched first, an empty one leaves the current directory
    // in force, and one without the sheet falls back to the search path.
    const struct
    {
        const char* current;
        const char* directory;
        float width;
    } cases[] = {{nullptr, nullptr, 1}, {nullptr, ui.c_str(), 2}, {ui.c_str(), "", 2}, {nullptr, "/nowhere", 1}};
    for (const auto& [current, directory, width] : cases)
    {
        manager.setCurrentDirectory(current);
        manager.loadTextureSheet("fx.plist", directory);
        EXPECT_EQ(sparkWidth(), width);
        // A weak reference, so the test itself doesn't keep the texture alive.
        const Weak<Texture> texture = SpriteFrameCache::instance()->frame("spark")->getTexture();
        // Only the "/nowhere" row goes to the other branch and unloads without a directory, as its
        // sheet came from the search path. The name works with or without its extension.
        if (!directory || *directory != '/' || width == 2)
            manager.unloadTextureSheet("fx", directory);
        else
            manager.unloadTextureSheet("fx.plist");
        // The sprite made for measuring still holds the texture until the pool is drained.
        AutoreleasePool::drain();
        EXPECT_FALSE(texture) << "it still takes memory";
    }
    // Null and empty names are passed over.
    manager.loadTextureSheet(nullptr);
    manager.loadTextureSheet("");
    manager.unloadTextureSheet(nullptr);
    manager.unloadTexture(nullptr);
}

TEST_F(CTextureManagerTest, NeverLacksAPicture)
{
    // Refused, and the replacement set by the fixture stays in use, as the width of 3 below shows.
    EXPECT_FALSE(manager.setMissingTextureReplacement(nullptr));
    for (Sprite* const sprite : {manager.spriteWithFrameNameSafe(nullptr), manager.spriteWithFrameNameSafe("none"),
                                 manager.spriteWithFileNameSafe(nullptr), manager.spriteWithFileNameSafe("none.png"),
                                 manager.spriteWithFileNameSafeToTexSet("none.png", false),
                                 manager.spriteWithFileNameSafeToTexSet("none.png", true)})
    {
        ASSERT_TRUE(sprite);
        EXPECT_EQ(sprite->getContentSize().width, 3);
        EXPECT_FALSE(TextureSet::sharedInstance()->isEnabled());
    }
    manager.loadTextureSheet("fx.plist");
    // The name may also be that of a loaded frame, here the one of width 1.
    EXPECT_EQ(manager.spriteWithFileNameSafeToTexSet("spark", true)->getContentSize().width, 1);
}

TEST_F(CTextureManagerTest, PacksIntoTheAtlasWhatIsAskedFor)
{
    TextureSet* const atlas = TextureSet::sharedInstance();
    atlas->clear(64, false);
    atlas->switchMode();
    paintFile(folder + "flag.png", {"RG", "BW"});

    Sprite* const sprite = Sprite::create("fx.png");
    manager.setTextureWithFileNameSafeToTexSet(sprite, "flag.png");
    // The sprite began with a texture 1 pixel wide; 64 is the size given to the atlas, so the flag
    // was packed into it.
    EXPECT_EQ(sprite->getTexture()->getPixelsWide(), 64);
    // A missing picture leaves the sprite with the flag, which is what gets drawn below.
    manager.setTextureWithFileNameSafeToTexSet(sprite, "none.png");
    manager.setTextureWithFileNameSafeToTexSet(nullptr, "flag.png");
    // Centred here, the 2 x 2 sprite covers exactly the pixels from (10, 10) that are read back.
    sprite->setPosition(11, 11);
    stage.add(sprite);
    stage.run();
    EXPECT_EQ(seen(stage, 10, 10, 2, 2), Painting({"RG", "BW"}));

    for (const bool packs : {false, true})
    {
        manager.setPlistToTexEnabled(packs);
        manager.loadTextureSheetToTexSet("fx.plist");
        // The sprite still uses the atlas texture, so sharing it means the sheet was packed too.
        EXPECT_EQ(SpriteFrameCache::instance()->frame("spark")->getTexture() == sprite->getTexture(), packs);
        EXPECT_FALSE(atlas->isEnabled());
        // The second pass must load the sheet again and not find the frame of the first.
        manager.unloadTextureSheet("fx");
    }
}
