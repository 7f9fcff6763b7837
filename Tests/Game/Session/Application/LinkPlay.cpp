#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/CDeepLinkHandler.h"
#include "Tests/Play/Player.h"

using namespace std::chrono_literals;

namespace
{
constexpr int nail = 3201;

/// As when the player taps a link of the makers: the game comes back after a while, and loads what is new.
void follow(Player& player, const char* name, const char* value)
{
    player.ask(
        [](const std::string& key, const std::string& text)
        {
            CDeepLinkHandler::getInstance()->setActionParams(key.c_str(), text.c_str());
            return true;
        },
        std::string(name), std::string(value));
    player.leave(3h);
    player.waitForFarm();
}

int countNails(Player& player)
{
    return player.ask([] { return CGiftService::instance()->getGiftItemCountById(nail, false); });
}
}

TEST(LinkPlay, LinksOpenTheInboxAndBringAPresentOnce)
{
    Player player;
    follow(player, "go_panel", "msg_box");
    player.waitFor("Tansy");
    player.pass(1s);
    player.back();
    player.pass(2s);
    EXPECT_FALSE(player.sees("Tansy"));
    player.tap(HUDTag::message);
    player.waitFor("Tansy");
    player.back();

    const int before = countNails(player);
    follow(player, "fb_reward", "/spring");
    player.pass(15s);
    EXPECT_EQ(countNails(player), before + 2);
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], before + 2);
    follow(player, "fb_reward", "/spring");
    player.waitFor("Ducks at last!"); // what is new, in place of a second present
    EXPECT_EQ(countNails(player), before + 2);
}
