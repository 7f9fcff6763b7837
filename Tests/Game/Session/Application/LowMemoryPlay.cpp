#include "Engine/Base/Dictionary.h"
#include "Engine/Render/TextureCache.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Host/Phone.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// The play fails by itself when a picture is missing.
void openPanel(Player& player, int button)
{
    player.tap(button);
    player.pass(2s);
    player.look("low-memory-" + std::to_string(button));
    player.back();
    player.pass(2s);
}
}

TEST(LowMemoryPlay, PicturesComeBackWhenTheyAreNeeded)
{
    Player player;
    player.pass(2s);
    player.ask([] { phone::reportLowMemory(); });
    player.waitFor("Don't show again");
    player.back();
    player.pass(1s);
    for (const int button : {HUDTag::barn, HUDTag::shop, HUDTag::giftBox})
        openPanel(player, button);

    player.ask([] { phone::reportLowMemory(); });
    player.tap("OK"); // the farm loads with smaller pictures
    player.waitFor(HUDTag::neighbor);
    player.pass(2s);
    openPanel(player, HUDTag::neighbor);
}

TEST(LowMemoryPlay, SmallScreensKeepTheirSmallPicturesUnlessThePlayerWantsOthers)
{
    setenv("PLAY_SURFACE", "960x540", 1);
    const auto isSmall = [] { return GameScene::sharedInstance()->isIn16BitsMode(); };
    Player player;
    unsetenv("PLAY_SURFACE");
    player.pass(2s);
    player.look("low-memory-small-screen");
    EXPECT_TRUE(player.ask(isSmall));
    player.ask([] { GameScene::sharedInstance()->switchTo16BitsMode(false); });
    player.saved("setClientInfo");
    player.restart();
    EXPECT_FALSE(player.ask(isSmall));
}

TEST(LowMemoryPlay, ClosedPanelsKeepNoPicturesAboveTheLimit)
{
    Player player;
    const auto countPictures = [] { return engine::TextureCache::instance()->snapshot()->count(); };
    for (const int button : {HUDTag::barn, HUDTag::shop})
        openPanel(player, button);
    const int before = player.ask(countPictures);
    player.ask([] { engine::TextureCache::instance()->setUsageLimit(1); });
    player.pass(3s);
    EXPECT_LT(player.ask(countPictures), before);
    openPanel(player, HUDTag::barn);
}
