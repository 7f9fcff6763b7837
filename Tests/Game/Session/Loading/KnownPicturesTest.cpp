/*
 * Checks that the pictures loaded when remember() runs are read again by a later KnownPictures,
 * one for each readNext() and the larger one first, and are held until letGo().
 */
#include "Game/Session/Loading/KnownPictures.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/TextureCache.h"
#include "Tests/Support/PanelTest.h"

#include <filesystem>

using engine::Files;
using engine::TextureCache;

using KnownPicturesTest = PanelTest;

TEST_F(KnownPicturesTest, TheNextStartReadsTheLargeOnesAhead)
{
    TextureCache* const pictures = TextureCache::instance();
    pictures->removeAll();
    // The sides decide the order: large.png (200) comes before small.png (150) although it is
    // created later. gone.png would be first but its file is deleted, and tiny.png (9) isn't worth
    // a read, so the third readNext() returns false.
    for (const auto& [name, side] :
         {std::pair{"gone.png", 300}, {"small.png", 150}, {"large.png", 200}, {"tiny.png", 9}})
    {
        const std::vector<uint8_t> pixels(static_cast<size_t>(side * side * 4), 255);
        const std::string path = Files::getWritablePath() + name;
        engine::Image::createWithPixels(pixels.data(), side, side)->saveToFile(path);
        ASSERT_TRUE(pictures->load(path)) << name;
    }
    // This has to run while the pictures are still loaded, so before removeAll().
    KnownPictures::remember();
    pictures->removeAll();
    std::filesystem::remove(Files::getWritablePath() + "gone.png");

    KnownPictures known;
    EXPECT_TRUE(known.readNext());
    EXPECT_TRUE(pictures->get(Files::getWritablePath() + "large.png"));
    EXPECT_FALSE(pictures->get(Files::getWritablePath() + "small.png"));
    EXPECT_TRUE(known.readNext());
    EXPECT_TRUE(pictures->get(Files::getWritablePath() + "small.png"));
    EXPECT_FALSE(known.readNext());

    pictures->removeUnused();
    EXPECT_TRUE(pictures->get(Files::getWritablePath() + "large.png")) << "the load that begins now needs it";
    known.letGo();
    pictures->removeUnused();
    EXPECT_FALSE(pictures->get(Files::getWritablePath() + "large.png"));
}
