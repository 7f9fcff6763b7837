/*
 * Plays the whole game through a Player, by taps and waits, to see the weather on the farm. One
 * play buys rain in the shop and follows it until the crops are ripe. The other has the server's
 * configuration ask for snow.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/UI/Fx/Weather/WeatherLayer.h"
#include "Library/Util/CSingleton.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(WeatherPlay, RainFromTheShopRipensTheCrops)
{
    const auto check = [] { return mapOnScreen()->canPerformRain(); };
    const auto weather = [] { return Zentik::CSingleton<WeatherLayer>::instance()->getSubType(); };
    Player player;
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Farm aides");
    player.pass(1s);
    // Scrolls the list by 400 points to reach the offers further down.
    player.drag({{640, 600}, {640, 400}, {640, 200}});
    player.pass(2s);
    EXPECT_EQ(player.ask(check), OKForRain);
    player.buy("Rainbow Rain");
    player.tap("OK");
    player.waitFor([] { return Zentik::CSingleton<WeatherLayer>::instance()->getSubType() == "CloudyDayEnter"; });
    EXPECT_EQ(player.ask(check), WaitRainOver);
    player.pass(4500ms);
    player.look("weather-thunderstorm");
    EXPECT_EQ(player.ask(weather), "CloudyDayExecute");
    player.waitFor([] { return Zentik::CSingleton<WeatherLayer>::instance()->getType() == "RainbowDay"; });
    player.pass(1200ms);
    player.look("weather-rainbow");
    // An empty type means that no weather is left, so the crops are judged only after the rain is
    // over.
    player.waitFor([] { return Zentik::CSingleton<WeatherLayer>::instance()->getType().empty(); });
    player.pass(1s);
    EXPECT_EQ(player.ask(check), NoNeedRain) << "all has ripened";
    // The answer has to outlast a restart, so the ripe crops must have been kept.
    player.restart();
    EXPECT_EQ(player.ask(check), NoNeedRain);
}

TEST(WeatherPlay, ItSnowsWhereTheServerSaysSo)
{
    Player player(R"({"mobile_game_config": {"snow": true}})");
    player.pass(20s);
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->getIsSnowing(); }));
    player.look("weather-snow");
}
