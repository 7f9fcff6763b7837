#include "Game/Session/Loading/KnownPictures.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/TextureCache.h"
#include "Tests/Support/PanelTest.h"

#include <filesystem>

using engine::Files;
using engine::TextureCache;

using KnownPicturesTest = PanelTest;

TEST_F(KnownPicturesTest, TheNextStartReadsTheLargeOnesAhead)
{
    TextureCache* const pictures = TextureCache::instance();
    const std::string gone = Files::getWritablePath() + "gone.png";
    std::filesystem::copy_file(Files::fullPath("fishing.png"), gone);
    pictures->removeAll();
    for (const std::string& name : {gone, std::string("menu.png"), std::string("setting.png")})
        ASSERT_TRUE(pictures->load(name)) << name;
    KnownPictures::remember();
    pictures->removeAll();
    std::filesystem::remove(gone);

    KnownPictures known;
    EXPECT_TRUE(known.readNext());
    EXPECT_TRUE(pictures->get("setting.png")) << "the larger one comes first";
    EXPECT_FALSE(pictures->get("menu.png"));
    EXPECT_TRUE(known.readNext());
    EXPECT_TRUE(pictures->get("menu.png"));
    EXPECT_FALSE(known.readNext());
}
