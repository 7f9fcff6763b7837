/*
 * Checks how VIP points turn into levels and perks, and how packs are claimed from the server. The
 * fixture parses a JSON section into the shared VipConfig, and the tests then change the points in
 * VipData and ask the manager and the rules for the outcome. Finished requests and level changes
 * arrive as signals and are appended to one text. takeTold hands that text out and empties it, so
 * a check sees just what was told since the last one.
 */
#include "Game/Offers/Vip/VipManager.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Houses/DishTable/CANeighborData.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Offers/Vip/VipConfig.h"
#include "Game/Offers/Vip/VipData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

#include <utility>

namespace
{
/// A player without VIP points, and three levels.
class Vip : public ActionQueue, public engine::has_slots
{
protected:
    Vip()
    {
        // Numbers and texts are mixed on purpose of the checks below: the threshold "500" has to
        // count as 500, a point value of -50 has to become 0, and the pack numbers "3x" and 7 have
        // to give 3 and 0.
        parse(R"({"setting": {"login_point": 30, "payment_point": 1, "cost_rc_point": 2, "level": [100, "500", 2000],
            "perks": {"1": {"pack_num": "2", "power_increase": "5", "unlock_accept_all": "True"},
                      "2": {"pack_num": "3x", "power_increase": "8", "unlock_accept_all": "true", "farm_sign": "4"},
                      "3": {"pack_num": 7, "dish_table_increase": "2", "say \"hi\"": "a\\b\n", "power_increase": "20"}}},
            "data": {"point": -50}})");
        // Connected after the parse, so nothing that it may signal gets into told.
        vip.requestDone.connect(this, &Vip::onRequestDone);
        getApp()->getEventCenter()->sigVipLevelUp.connect(this, &Vip::onLevelUp);
    }
    static void parse(const std::string& section)
    {
        const std::string text = R"({"vip": )" + section + "}";
        Zentik::CJSONReader reader;
        // ASSERT_TRUE returns from the function it stands in, so it needs one that returns void
        // and can't be used in a constructor.
        ASSERT_TRUE(reader.parse(text.data(), text.size()));
        VipConfig::inst()->parse(reader.getRootDataObject());
    }
    void onRequestDone(VipManager::VipRequestStatus status, const std::string& request)
    {
        told += request + " " + std::to_string(status) + ";";
    }
    // The signal passes the new level first, but the text puts the old one first.
    void onLevelUp(int now, int before) { told += std::to_string(before) + " to " + std::to_string(now) + ";"; }
    std::string takeTold() { return std::exchange(told, ""); }

    const Scripts scripts{*getApp()->getLuaService()};
    VipManager& vip = *VipManager::instance();
    VipConfig& rules = *VipConfig::inst();
    VipData& data = *GlobalData::instance()->getPlayerData()->getVipData();
    std::string told;
};
}

TEST_F(Vip, LevelsFollowThePoints)
{
    EXPECT_EQ(data.getVipPoints(), 0);
    // Both sides of each threshold are tried: 499 is still level 1 and 500 is level 2.
    const struct
    {
        int points;
        int level;
    } cases[] = {{0, 0}, {99, 0}, {100, 1}, {499, 1}, {500, 2}, {1999, 2}, {2000, 3}, {50000, 3}};
    for (const auto& each : cases)
        EXPECT_EQ(rules.calVipLevel(each.points), each.level) << each.points;
    EXPECT_EQ(rules.getLevelPoints(0), 0);
    // A level beyond the highest is answered with the points of the highest, here 2000 for level
    // 3.
    EXPECT_EQ(rules.getLevelPoints(9), 2000);

    const struct
    {
        // As a float, 4.99 lies slightly below its decimal value, so a hundredfold with the
        // fraction cut off would give 498. The expected 499 needs rounding.
        float dollars;
        int points;
    } payments[] = {{4.99f, 499}, {0.99f, 99}, {0, 0}};
    for (const auto& each : payments)
        EXPECT_EQ(data.caculateVipPointForCharging(each.dollars), each.points) << each.dollars;

    // The level list is taken over, but the 20 points behind the missing perks are not.
    parse(R"({"setting": {"level": [10]}, "data": {"point": 20}})");
    EXPECT_EQ(rules.getMaxLevel(), 1);
    EXPECT_EQ(data.getVipPoints(), 0) << "without perks the section is cut short";
}

TEST_F(Vip, AJumpOverSeveralLevelsIsOneRise)
{
    KitchenConfig& kitchen = config.getKitchenConfig();
    const int powerBefore = kitchen.getPowerLimit();
    const int dishesBefore = CDishTable::getNeighborData()->m_nTotalCanEatCount;
    // With cost_rc_point at 2, spending 1000 gives 2000 points, which is just enough for level 3.
    data.addVPByConsumption(1000);
    EXPECT_EQ(takeTold(), "0 to 3;");
    // The power grows by the 20 of the level reached, not by 5 + 8 + 20 for the levels passed on
    // the way.
    EXPECT_EQ(kitchen.getPowerLimit(), powerBefore + 20);
    EXPECT_EQ(CDishTable::getNeighborData()->m_nTotalCanEatCount, dishesBefore + 2);
    // 2000 - 1500 leaves 500, which is level 2. A fall is not signalled.
    data.addVipPoints(-1500);
    EXPECT_EQ(data.getVipLevel(), 2);
    EXPECT_EQ(takeTold(), "");
    data.setVipPoints(std::numeric_limits<int>::max());
    // The sum has to stop at the largest int; a wrap to a negative number would drop the level to
    // 0.
    data.addVipPoints(1);
    EXPECT_EQ(data.getVipLevel(), 3) << "there are no more points than that";
}

TEST_F(Vip, PerksAreTextsOfTheServer)
{
    data.setVipPoints(100);
    EXPECT_FALSE(vip.isAcceptAllUnlock()) << "only \"true\" is true";
    EXPECT_EQ(vip.getCurrPackNum(), 2);
    data.setVipPoints(500);
    EXPECT_TRUE(vip.isAcceptAllUnlock());
    EXPECT_EQ(vip.getCurrPackNum(), 3);
    EXPECT_EQ(rules.getNumOfPacksOnlevel(3), 0) << "a number is no text";
    // The total adds up the levels: 5 from level 1 and 8 from level 2.
    EXPECT_EQ(rules.getTotalIncreasedPowerBylevel(2), 13);
    EXPECT_EQ(vip.getIncPowerLimit(10, 1), 15);
    EXPECT_EQ(vip.getFarmSignUnlockLevel(4), 2);
    // No level brings sign 6, and 65535 is the answer for that.
    EXPECT_EQ(vip.getFarmSignUnlockLevel(6), 65535);
    EXPECT_EQ(vip.getSignImagePath(5), "farm_sign_6_big.png");

    EXPECT_EQ(rules.getPerksStr(1), "local perks = nil \nperks = { {\"pack_num\", \"2\"}, {\"power_increase\", \"5\"}, "
                                    "{\"unlock_accept_all\", \"True\"}, } \nreturn perks\n");
    // The generated script is run as a function, and the value of the odd key in level 3 is
    // matched from end to end. The note is made only if quotes, backslash and line break have
    // survived the escaping.
    Scripts::run("(function() " + rules.getPerksStr() +
                 R"(end)()[3]['say "hi"'][2]:gsub('^a\\b\n$', function() note('whole') end))");
    EXPECT_EQ(scripts.takeNotes(), "whole;") << "whatever the server sends stays a text";
    Scripts::run("note(#(function() " + rules.getPerksTypes() + "end)())");
    EXPECT_EQ(scripts.takeNotes(), "29;");
}

TEST_F(Vip, PacksThatDontComeAreNotCounted)
{
    config.setPostMergeEnabled(false);
    data.setVipPoints(500);
    // Claimed login points alone don't finish the day; the three packs of level 2 are still open.
    data.setClaimLoginPoints(true);
    EXPECT_FALSE(vip.isDailyVipClaimed());
    const auto claim = [this](int count, const std::string& reply)
    {
        // The packs are counted before the request goes out, so a failed answer has to give them
        // back.
        vip.addPackClaimedNum(count);
        vip.requestPackItems(count);
        ASSERT_EQ(web.requests.size(), 1u);
        answer(reply);
    };
    claim(2, R"({"error_code": 7})");
    EXPECT_EQ(takeTold(), "getVipPack 1;");
    EXPECT_EQ(vip.getAwailablePackNum(), 3);
    // An answer without data counts as a failure too, although it carries no error code.
    claim(2, "{}");
    EXPECT_EQ(takeTold(), "getVipPack 1;");
    EXPECT_EQ(vip.getAwailablePackNum(), 3);

    // Item counts may come as numbers or as texts, so "50" has to become 50.
    claim(3, R"({"data": {"3201": 4, "coins": "50"}})");
    EXPECT_EQ(takeTold(), "getVipPack 0;");
    ASSERT_EQ(vip.getVipPackItems().size(), 2u);
    EXPECT_EQ(vip.getVipPackItems()[1].item_num_, 50);
    EXPECT_EQ(vip.getAwailablePackNum(), 0);
    EXPECT_TRUE(vip.isDailyVipClaimed());
}
