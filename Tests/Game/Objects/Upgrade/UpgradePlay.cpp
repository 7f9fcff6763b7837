#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(UpgradePlay, DigsTheWellDeeper)
{
    constexpr int wellItem = 2310;
    constexpr int fromBarn = 3; ///< the button beside a material that the barn has
    Player player(R"({"gifts": {"3201": 0, "3202": 0, "3203": 0}})"); // all materials are bought
    const int well = static_cast<int>(player.findObject(wellItem)["oid"].number());
    player.tapObject(well);
    player.waitFor("Water for 10 sprinklers");
    player.pass(1s);
    player.look("upgrade");

    player.tap("Pay");
    player.waitFor("500 / 500");
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getPlayerData()->getGold(); }), 12480 - 500);

    player.tap(fromBarn);
    player.tap("OK");
    player.waitFor("2 / 2");
    player.look("upgrade-paid");

    player.tap("2 gems");
    player.tap("OK");
    player.pass(3s);
    player.look("upgrade-done");
    player.saved("finish_invite_object");
    const Json dug = player.findObject(wellItem);
    EXPECT_EQ(dug["upgrade_level"], 2);
    EXPECT_EQ(dug["original_obtained_materials"].size(), 0u);

    player.restart();
    player.tapObject(well);
    player.waitFor("Water for 20 sprinklers");
    player.pass(1s);
    player.look("upgrade-next-level");
}
