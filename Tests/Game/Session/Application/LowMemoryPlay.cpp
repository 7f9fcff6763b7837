/*
 * Plays the game on screens of chosen sizes and checks that pictures dropped or shrunk to save
 * memory are there again when a panel needs them. The screen size travels through an environment
 * variable, so a Screen has to exist before the Player that is to see it.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Render/TextureCache.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Host/Phone.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <string>

using namespace std::chrono_literals;

namespace
{
/// The players of its time have a screen of this size.
class Screen
{
public:
    explicit Screen(const char* size)
    {
        // An empty m_before stands for a variable that was not set, and the destructor then
        // removes it.
        if (const char* const before = std::getenv(variable))
            m_before = before;
        setenv(variable, size, 1);
    }
    ~Screen() { m_before.empty() ? unsetenv(variable) : setenv(variable, m_before.c_str(), 1); }
    // A copy would restore the variable a second time, and too early.
    Screen(const Screen&) = delete;
    Screen& operator=(const Screen&) = delete;

private:
    static constexpr const char* variable = "PLAY_SURFACE";
    std::string m_before;
};

/// The play fails by itself when a picture is missing.
void openPanel(Player& player, int button)
{
    player.tap(button);
    player.pass(2s);
    player.look("parts/low-memory-" + std::to_string(button));
    player.back();
    player.pass(2s);
}
}

TEST(LowMemoryPlay, PicturesComeBackWhenTheyAreNeeded)
{
    // Declared before the player, so the size is set when the game starts and put back after the
    // player is gone.
    const Screen screen("1280x720"); // a smaller one has small pictures from the beginning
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
    const Screen screen("960x540");
    const auto isSmall = [] { return GameScene::sharedInstance()->isIn16BitsMode(); };
    Player player;
    player.pass(2s);
    player.look("parts/low-memory-small-screen");
    EXPECT_TRUE(player.ask(isSmall));
    player.ask([] { GameScene::sharedInstance()->switchTo16BitsMode(false); });
    // The choice has to reach the server before the restart, or the game would come back with
    // small pictures.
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
    // A limit this low makes the cache give up pictures that are not in use. The barn is opened
    // again at the end to show that its pictures can be loaded once more.
    player.ask([] { engine::TextureCache::instance()->setUsageLimit(1); });
    player.pass(3s);
    EXPECT_LT(player.ask(countPictures), before);
    openPanel(player, HUDTag::barn);
}
