/*
 * Plays through what a player sees around a new version: the slides and gift after an update, the
 * panel that forces an update, and the one that merely offers it. The first test sets this up
 * through the farm's own data. The other two start the game at once and let servesFrom() answer
 * the version request, where the least served version decides which kind of panel appears. Taps,
 * screen texts, recorded platform calls and saved farm data serve as evidence.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Settings/AppUpdate/CForceUpdateLayer.h"
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <optional>

using namespace std::chrono_literals;

namespace
{
// Buttons are found by these tags where the tests don't use a text.
constexpr int updateCross = 0;
constexpr int playButton = 4;

/// From the least version that its server serves, while 9.0 is out.
void servesFrom(Player& player, const std::string& version)
{
    const std::string document = R"({"product": "qms.cn.android", "servers": [{"version_min": ")" + version +
                                 R"(", "url": ")" + player.getServer().getUrl() +
                                 R"("}], "versions": {"new": {"version": "9.0", "url_store": "https://store.localhost/",
                                 "url_package": "https://package.localhost/", "display_per_day": 1}}})";
    // The handler is kept by the server and runs after this function has returned, so it holds its
    // own copy of the document. For other addresses it returns an empty optional and thus gives no
    // answer of its own.
    player.getServer().answerEach(
        [document](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            if (request.url.find("/conf/qms") == std::string::npos)
                return {};
            return GameServer::Answer{.status = 200, .body = document};
        });
}
}

TEST(UpdatePlay, ANewVersionBringsSlidesAndAGift)
{
    Player player(R"({"mobile_game_config": {"show_update_introduction": true, "show_version_desc_level": 5},
        "updating_gift": {"1.0": {"can_be_rewarded": true}},
        "server": {"switches": {"app_version": "1.0",
            "updating_gift": {"1.0": {"des": "Gems for you!", "reward_type": "rc", "reward_quantity": 5}}}}})");
    player.waitFor("What is new");
    player.pass(2s);
    player.look("update-first");
    // The back key must not end the slides, since the drags and the Close button below still need
    // them.
    player.back();
    player.pass(1s);
    // Two drags to the left lead from the first slide to the last.
    for (int page = 0; page < 2; ++page)
    {
        player.drag({{900, 380}, {400, 380}});
        player.pass(2s);
    }
    player.look("update-last");
    player.tap("Close");
    player.pass(2s);

    player.ask([] { GameScene::sharedInstance()->showUpdatingRewardLayer(); });
    player.waitFor("A new version");
    player.pass(2s);
    player.look("update-gift");
    player.tap("Take");
    player.pass(2s);
    EXPECT_EQ(player.saved("updating_gift_reward")["version_num"], "1.0");

    player.restart();
    player.pass(3s);
    EXPECT_FALSE(player.sees("What is new"));
    // The reward is marked on the server's farm, and the 5 of reward_quantity have been added to
    // the 35 points it had before.
    EXPECT_EQ(player.getFarm()["updating_gift"]["1.0"]["is_rewarded"], "true");
    EXPECT_EQ(player.getFarm()["reward_points"], 35 + 5);
}

TEST(UpdatePlay, AVersionWithoutAServerCanOnlyBeUpdated)
{
    Player player("", Player::Start::AtOnce);
    // The least served version equals the newest one, 9.0, so the running game has no server left
    // and the panel has no cross.
    servesFrom(player, "9.0");
    player.waitFor("There is a new version");
    player.pass(1s);
    player.look("update-forced");
    player.back();
    EXPECT_FALSE(player.ask(
        [] { return findTagged<engine::MenuItem>(findVisible<CForceUpdateLayer>(), updateCross) != nullptr; }));
    // The panel has to outlast a long absence and still react to its buttons.
    player.leave(10min);
    player.pass(2s);
    // Throws away the calls recorded so far, so that the store's address found below can only come
    // from the tap.
    player.takeCalls();
    player.tap("Update now");
    player.pass(1s);
    EXPECT_THAT(player.takeCalls(), testing::Contains(testing::HasSubstr("https://store.localhost/")));
    player.tap("Download");
    player.pass(1s);
    EXPECT_THAT(player.takeCalls(), testing::Contains(testing::HasSubstr("https://package.localhost/")));
    // Neither button closes the panel, because this version can't be played on.
    EXPECT_TRUE(player.sees("There is a new version"));
}

TEST(UpdatePlay, ANewerVersionIsOfferedAsOftenAsItsDocumentSays)
{
    Player player("", Player::Start::AtOnce);
    // Version 1.0 is still served, so the same panel now has a cross, and closing it leads on to
    // the farm.
    servesFrom(player, "1.0");
    player.waitFor("There is a new version");
    player.pass(1s);
    player.look("update-offered");
    tapIn<CForceUpdateLayer>(player, updateCross);
    player.pass(1s);
    player.tap(playButton);
    player.waitForFarm();
    player.restart();
    player.pass(2s);
    // The document allows one showing a day, and the one before the restart has used it up.
    EXPECT_FALSE(player.sees("There is a new version"));
}
