/*
 * Checks how the guest centre works out the conditions of its next level, counts what has been
 * delivered, and rises. The controllers are shared instances, so prepare() sets the level table,
 * the progress and the level anew for a test. Small Lua scripts answer the controllers and note
 * some of the calls, and sentParameters() reads back what was queued for the server.
 */
#include "Game/Houses/GuestCentre/CNpcLevelUpController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Houses/GuestCentre/CNpcLimitedLevelUpController.h"
#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

#include <cstring>
#include <string>

namespace
{
// note() records a call for takeNotes(), which also empties the record. The fixed answers 700, 2
// and 77 turn up again in the expected texts, and level + 10 shows which level was asked about.
constexpr const char* guestScript = R"(
    function getNpcHighestRevenue(level, star, limited) note("revenue", level, star, tostring(limited)) return 700 end
    function getNpcHighestScore() return 40 end
    function g_getNpcLevelStarIdx2Int(limited, level) return level + 10, 2 end
    function getCurrentTimeLimitedId() return 77 end
    function onNpcSystemLevelUp(level, limited) note("level", level, tostring(limited)) end
)";
// Pet 101 counts twice and another pet once, so have_pet for 101 and 102 comes to 2 + 1 = 3.
constexpr const char* petScript = "function PetSystem_getPetNumById(id) return id == 101 and 2 or 1 end";
// Level 2 needs 3 of item 3201, three pets, sales of 500 at level 2 with star 3, and farm level 7.
constexpr const char* levels = R"({
    "1": {"3201": {"qty": 2, "rp_price": 1}},
    "2": {"3201": {"qty": 3, "rp_price": 1}, "have_pet": {"id": [101, 102], "qty": 3, "rp_price": 5},
          "total_sales": {"level": 2, "star": 3, "qty": 500}, "farm_level": {"qty": 7}}})";

class GuestCentre : public ActionQueue
{
protected:
    GuestCentre()
    {
        scripts.write("npc_system/launcher.lua", guestScript);
        scripts.write("pet_system/controller.lua", petScript);
        // Level 9 is above the 7 that farm_level asks for, so this condition is met from the
        // start.
        GlobalData::instance()->getPlayerData()->setLevel(9);
    }

    /// At level 1, with the second one to come.
    static AreaData& prepare(CNpcLevelUpController& centre)
    {
        // The table comes first, then the progress and the level that select a row of it. The
        // record is ready to be read after updateAreaBase().
        centre.parseLevelUp(levels, static_cast<int>(std::strlen(levels)));
        centre.parseLevelUpData("{}", 2);
        centre.setCurrentLevel(1);
        AreaData& record = *centre.getDummyAreaBase()->m_areaData;
        centre.getLevelupContext()->updateAreaBase();
        return record;
    }
    /// The parameters of the last action.
    std::string sentParameters()
    {
        // Queued actions have to be posted before a body can be read.
        QMGameStateController::instance()->postActions(true);
        const rapidjson::Document document = readBody();
        std::string text;
        if (!document.IsObject())
            return text;
        // The queue sits in the second element of data, and its last entry is the newest action.
        const auto& queued = document["data"][1]["queue"].GetArray();
        for (const auto& [name, value] : queued[queued.Size() - 1]["data"].GetObject())
            text += std::string(name.GetString()) + "=" + value.GetString() + " ";
        return text;
    }

    const Scripts scripts{*getApp()->getLuaService()};
};
}

TEST_F(GuestCentre, TellsWhatTheNextLevelTakesAndHowFarItIs)
{
    CNpcLevelUpController& centre = *CNpcLevelUpController::sharedInstance();
    AreaData& record = prepare(centre);
    std::string conditions;
    // A condition is written as type, item, quantity, event name and parameter. For total_sales
    // the item is 2 * 1000 + 3 = 2003, from level 2 and star 3.
    for (const UpgradeCond& each : record.getCurrRequiredMaterials()->getConditions())
        conditions += std::to_string(each.type) + " " + std::to_string(each.item_id) + " " + std::to_string(each.qty) +
                      " " + each.event.name + each.event.param + ", ";
    EXPECT_EQ(conditions, "0 3201 3 , 4 0 3 have_pet101,102, 4 2003 500 total_sales, 4 0 7 farm_level, ");
    EXPECT_EQ(centre.getDummyAreaBase()->canUseMaterial(2003), 0) << "that is a level and a star, and no item";

    centre.addLevelupData("3201", 1);
    centre.getLevelupContext()->updateAreaBase();
    centre.getLevelupContext()->updateObtainedInfo(false);
    std::string delivered;
    for (const auto& [name, count] : *record.obtained_materials)
        delivered += name + " " + static_cast<engine::String*>(count.get())->text() + ", ";
    // One piece was delivered by addLevelupData(); the rest is worked out afresh: 2 + 1 pets, 700
    // from the script and the player's level 9.
    EXPECT_EQ(delivered, "3201 1, have_pet 3, total_sales 700, farm_level 9, ");
    EXPECT_EQ(scripts.takeNotes(), "revenue 2 3 false;");
    // Two went into level 1, and one has been delivered towards level 2.
    EXPECT_EQ(centre.itemConsumedInLevelUp(3201), 2 + 1);
}

TEST_F(GuestCentre, AsksOnceForWhatWasSkippedWithGems)
{
    CNpcLevelUpController& centre = *CNpcLevelUpController::sharedInstance();
    const AreaData& record = prepare(centre);
    constexpr const char* next = R"({"1": {}, "2": {"dev_points": {"qty": 5, "rp_price": 2}, "3201": {"qty": 1}}})";
    // Replaces the table of prepare() with one in which level 2 wants 5 dev_points.
    centre.parseLevelUp(next, static_cast<int>(std::strlen(next)));
    EXPECT_TRUE(centre.skipEventByRc("dev_points", 5));
    // Refreshing the obtained amounts must keep the 5 that were skipped.
    centre.getLevelupContext()->updateObtainedInfo(false);
    const auto* const reached =
        dynamic_cast<const engine::String*>(record.obtained_materials->objectForKey("dev_points"));
    EXPECT_EQ(reached ? reached->toInt() : 0, 5);
}

TEST_F(GuestCentre, RisesBeforeItReportsThePayment)
{
    CNpcLevelUpController& centre = *CNpcLevelUpController::sharedInstance();
    AreaData& record = prepare(centre);
    // Drops what prepare() noted, so that the next check sees the calls of useGiftForLevelup()
    // alone.
    scripts.takeNotes();
    EXPECT_TRUE(centre.useGiftForLevelup(3201, 1));
    EXPECT_EQ(scripts.takeNotes(), "revenue 2 3 false;") << "two are missing";
    // Amounts are kept as strings. With 3 of item 3201 in the record, and the pets, the sales and
    // the farm level met as well, the next gift raises the level.
    record.obtained_materials->setObject(engine::String::create("3"), "3201");
    EXPECT_TRUE(centre.useGiftForLevelup(3201, 2));
    EXPECT_EQ(scripts.takeNotes(), "level 2 nil;");
    // unlock_level is 2 + 10, so the level had already risen when the action was put together.
    EXPECT_EQ(sentParameters(), "type=use_gift itemnum=2 itemid=3201 unlock_level=12 unlock_star=2 ");
}

TEST_F(GuestCentre, OfAnEventNamesTheEvent)
{
    CNpcLimitedLevelUpController& centre = *CNpcLimitedLevelUpController::sharedInstance();
    prepare(centre);
    scripts.takeNotes();
    EXPECT_TRUE(centre.levelupBySpendRC(50));
    // The event passes true, where the ordinary centre leaves the second argument nil.
    EXPECT_EQ(scripts.takeNotes(), "level 1 true;");
    // btype and bid are added for the event; 77 is the id that getCurrentTimeLimitedId() returned.
    EXPECT_EQ(sentParameters(), "type=spend_all itemnum=50 unlock_level=12 unlock_star=2 btype=1 bid=77 ");
    // The table ends at level 2, so there is no further level to pay for.
    centre.setCurrentLevel(2);
    EXPECT_FALSE(centre.levelupBySpendRC(50)) << "at the highest level";
}
