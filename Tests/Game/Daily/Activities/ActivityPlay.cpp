/*
 * Plays activities through the whole game, from the tap that opens a panel to the farm that is
 * saved afterwards. Each test starts a Player, on a prepared farm where the outcome depends on it,
 * lets game time pass between touches so that panels can open and close, and then asks the running
 * scene or the saved farm for the result. Code that needs the game's own objects is handed to the
 * player's ask, with its values passed as arguments.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(ActivityPlay, FreeBonusesLeadToThePlacesWhereTheyAre)
{
    Player player;
    player.pass(2s);
    // The object is looked up by its item number because this test uses the standard farm and does
    // not set the object's own number itself.
    player.tapObject(static_cast<int>(player.findObject(33000)["oid"].number()));
    player.pass(1s);
    player.look("events-all");
    player.tap("Free bonuses");
    player.waitFor("Token store");
    player.pass(1s);
    player.look("free-bonuses");
    player.tap("Token store");
    player.pass(1s);
    player.tap("Take");
    player.pass(3s);
    EXPECT_TRUE(player.ask([] { return GameScene::sharedInstance()->hasLayer("MysteryShopLayer"); }));
}

TEST(ActivityPlay, TheMailboxTellsWhatIsOnAndPaysTheStoryOfTheWeek)
{
    // The story stands at 5 of 6, so the single harvest of object 2 finishes it. The fixed 1000
    // coins make the reward measurable at the end.
    Player player(farmAround(
        R"({"itemid": 33000, "oid": 1, "x": 12, "y": 24},
        {"itemid": 4, "oid": 2, "x": 20, "y": 24, "start_time": -999})",
        R"("coins": 1000, "custom_activity": {"weekly_story": [{"story_id": "901", "progress": {"1": 5}, "start_time": 5,
        "end_time": 2000000000, "is_rewarded": false, "checked_new": false}]})"));
    player.pass(2s);
    // A touch that the phone breaks off costs no later one.
    player.ask([](engine::Point at) { Hands::get().drag({at}, phone::TouchPhase::Cancelled); }, player.getPlace(1));
    player.tapObject(1);
    player.waitFor("Harvest corn 5/6");
    player.pass(1s);
    player.back();
    player.pass(1s);

    player.tapObject(2);
    player.pass(1s);
    player.tapObject(2); // with the sickle
    player.pass(3s);
    player.tap(400, 500); // puts the sickle away
    player.pass(1s);
    player.tapObject(1);
    player.waitFor("Take");
    player.pass(1s);
    player.tap("Take");
    player.waitFor("Done. Come back next week.");
    EXPECT_EQ(findDisagreement(player), "");
    // The restart shows that the reward and the finished state come from the saved farm and not
    // from what the running game remembers.
    player.restart();
    player.tapObject(1);
    player.waitFor("Done. Come back next week.");
    EXPECT_EQ(player.getFarm()["coins"], 1000 + 200);
}

TEST(ActivityPlay, ADoubleHarvestIsOneAlsoWhenThePlotIsSoldWithIt)
{
    constexpr const char* corn = "2004";
    Player player(farmAround(R"({"itemid": 4, "oid": 1, "x": 20, "y": 24, "start_time": 1})"));
    player.pass(1s);
    // Read before the sale, because the check at the end compares with this amount.
    const double before = player.getFarm()["storage"][corn].number();
    player.ask(
        []
        {
            // Redefining the global script function makes the harvest factor 2 for the sale that
            // follows, so one crop has to reach the storage as two.
            engine::LuaEngine::instance()->executeString("function getCropsHarvestFactor() return 2 end");
            mapOnScreen()->sellObject(CGameMapHelper::getArea(4), true);
        });
    player.saved("remove_object");
    EXPECT_EQ(player.getFarm()["storage"][corn].number(), before + 2);
}

TEST(ActivityPlay, EachActivityLeadsToItsPlace)
{
    const struct
    {
        // A piece of JSON that starts in the middle of an object: the value of activity_type, then
        // any further keys. The loop below completes it, so the first case becomes
        // {"activity_detail": true, "activity_type": "open_store", "item_id": 13}.
        const char* activity;
        const char* panel;
    } cases[] = {{R"("open_store", "item_id": 13)", "ShopLayer"},
                 {R"("open_store_tab", "tab_name": "trees")", "ShopLayer"},
                 {R"("open_mys_store_tab", "tab_name": "general")", "MysteryShopLayer"},
                 {R"("open_wheel")", "FortuneWheelLayer"},
                 {R"("open_order_panel")", "OrderBoard"},
                 {R"("open_factory")", "ShopLayer"},
                 {R"("open_invite_reward")", "AddNeighborLayer"},
                 {R"("open_gifting")", "free_gifts"}};
    std::string activities;
    for (const auto& [activity, panel] : cases)
        activities += std::string(activities.empty() ? "" : ",") + R"({"activity_detail": true, "activity_type": )" +
                      activity + "}";
    Player player(R"({"custom_activity": {"setting": {"system_activity": [)" + activities + "]}}}");
    player.pass(2s);
    // The index serves both the cases and the game's list. That works because the activities carry
    // no sort value and so keep the order in which they were written.
    for (int i = 0; i < static_cast<int>(std::size(cases)); ++i)
    {
        player.ask(
            [](int index)
            {
                CActivityContext* const activities = controllers()->getActivityContext();
                activities->goActivity(activities->getActivity(index, kTagActivityGame));
            },
            i);
        player.pass(2s);
        EXPECT_TRUE(player.ask([](const std::string& panel)
                               { return GameScene::sharedInstance()->hasLayer(panel.c_str()); },
                               std::string(cases[i].panel)))
            << cases[i].activity;
        // The panel must go before the next round. The first two cases both expect ShopLayer, and
        // the second could otherwise pass on the panel of the first.
        player.back();
        player.pass(1s);
    }
}
