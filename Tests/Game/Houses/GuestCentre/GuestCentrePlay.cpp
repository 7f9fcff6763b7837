#include "Engine/Script/LuaEngine.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(GuestCentrePlay, RisesWithWhatThePlayerBrings)
{
    constexpr int fromGiftBox = 3; ///< the button beside a material that the gift box has
    Player player(R"({"gifts": {"3201": 2}})");
    player.pass(2s);
    player.ask(
        []
        {
            engine::LuaEngine::instance()->executeString(R"(
                local centre = CNpcLevelUpController:sharedInstance()
                local levels = '{"1": {"3201": {"qty": 2, "rp_price": 1}, "farm_level": {"qty": 5, "rp_price": 9}}}'
                centre:parseLevelUp(levels, #levels)
                centre:getLevelupContext():updateAreaBase()
                centre:tryLevelUp())");
        });
    player.pass(2s);
    player.look("guest-centre");
    player.tap(fromGiftBox);
    player.tap("OK");
    player.pass(2s);
    player.look("guest-centre-paid");
    EXPECT_EQ(player.saved("npcLevelUpgrade")["type"], "use_gift");
}
