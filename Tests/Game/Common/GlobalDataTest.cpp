/*
 * Checks the rules for the player's resources: how they are spent and capped, how experience
 * becomes levels, which map data a scene uses, and what is written for scripts and the server. The
 * fixture owns a separate GlobalData, but the signals still pass through the event center of the
 * running app. They are written to one string, so a check covers both the amounts and their order.
 * The last test queues values for the server and reads the request that results.
 */
#include "Game/Common/GlobalData.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

#include <limits>
#include <utility>

namespace
{
/// A game of its own beside the process's one, and what it tells.
class Resources : public ActionQueue, public engine::has_slots
{
protected:
    Resources()
    {
        CQMEventCenter& events = *getApp()->getEventCenter();
        events.sigGoldChanged.connect(this, &Resources::note);
        events.sigLevelChanged.connect(this, &Resources::note);
        events.sigExperienceAdded.connect(this, &Resources::note);
        events.sigTCChanged.connect(this, &Resources::note);
    }
    void note(int amount) { told += std::to_string(amount) + " "; }
    // Empties the record as it reads it, so the next check sees only later signals.
    std::string takeTold() { return std::exchange(told, ""); }

    const Scripts scripts{*services->getLuaService()};
    GlobalData game;
    // Refers into the game, which therefore has to be declared before it.
    PlayerData& player = *game.getPlayerData();
    std::string told;
};
}

TEST_F(Resources, CanOnlyBeSpentWhenThereAreEnough)
{
    player.setGold(10);
    EXPECT_FALSE(game.deductGold(11));
    EXPECT_EQ(takeTold(), "");
    EXPECT_TRUE(game.deductGold(4));
    // The signal carries the new total, 10 - 4 = 6, and not the amount spent.
    EXPECT_EQ(takeTold(), "6 ");

    player.setTradeCurrency(20);
    EXPECT_FALSE(game.tryDeductTradeCurrency(50));
    // Trying to spend 50 out of 20 is refused, but adding -50 goes through and stops at 0.
    game.addTradeCurrency(-50);
    EXPECT_EQ(takeTold(), "0 ");

    player.setDevPointMax(100);
    player.setDevelopPoints(90);
    // 90 + 30 would be 120, so the maximum of 100 applies.
    game.addDevPoint(30);
    EXPECT_EQ(player.getDevelopPoints(), 100);
    player.setFluidCount(4);
    game.deductFluid(10);
    EXPECT_EQ(player.getFluidCount(), 0);

    constexpr int blue = 1003;
    EXPECT_FALSE(game.tryDeductToken(blue, 0)) << "the player never had one";
    // Taking from a token the player never had answers -1. Adding creates it, and taking 9 from 5
    // then stops at 0.
    EXPECT_EQ(game.changeTokenData(blue, -5), -1);
    EXPECT_EQ(game.changeTokenData(blue, 5), 5);
    EXPECT_FALSE(game.tryDeductToken(blue, 6));
    EXPECT_EQ(game.changeTokenData(blue, -9), 0);
}

TEST_F(Resources, OfExperienceRaiseTheLevelUpToTheLastOne)
{
    // The sum of experience that ends each level, from level 1 on. With 5 + 30 = 35 the player
    // passes 10 and 30 and reaches level 3. The last level never ends: 35 + 100 is cut to 59, one
    // below 60.
    game.expMilestones = {10, 30, 60};
    const struct
    {
        int experience;
        int level;
        int left;
        // The level is told before the experience, and only when it has changed.
        const char* told;
    } cases[] = {{5, 1, 5, "5 "}, {30, 3, 35, "3 35 "}, {100, 3, 59, "59 "}, {1, 3, 59, "59 "}};
    for (const auto& [experience, level, left, signals] : cases)
    {
        game.addExperience(experience);
        EXPECT_EQ(player.getLevel(), level) << experience;
        EXPECT_EQ(player.getExperience(), left);
        EXPECT_EQ(takeTold(), signals);
    }
    EXPECT_EQ(player.getOriLevel(), 1) << "where the preview of new levels begins";
    // Level 4 has no entry among the three milestones, so adding experience sends no signal.
    player.setLevel(4);
    game.addExperience(5);
    EXPECT_EQ(takeTold(), "") << "beyond the table";
}

TEST_F(Resources, OfExperienceWaitForTheServerWhereItChecksLevels)
{
    game.expMilestones = {10, 30, 60};
    game.getConfigData()->setCheckLevel(true);
    // 12 is beyond the first milestone, but the level waits. The next call applies it, even though
    // that call adds nothing.
    game.addExperience(12);
    EXPECT_EQ(player.getLevel(), 1);
    EXPECT_TRUE(game.getIsWaittingForServerLevelInfo());
    game.addExperience(0);
    EXPECT_EQ(player.getLevel(), 2);
    EXPECT_EQ(game.getSavedLevelDiff(), 0);
}

TEST_F(Resources, OfTheFarmsChangePlacesDuringVisits)
{
    CNeighborController& neighbors = *controllers()->getNeighborController();
    // The pointers are taken before the swap, so the checks show that the data objects themselves
    // change places. A second swap undoes the first.
    MapData* const second = game.getMapData(SceneTypeSecondFarm);
    MapData* const visited = game.getNeighborMapData();
    neighbors.setNeighborLoadingScence(SceneTypeSecondFarm);
    game.swapMapData();
    EXPECT_EQ(game.getMapData(SceneTypeSecondFarm), visited);
    game.swapMapData();
    EXPECT_EQ(game.getMapData(SceneTypeSecondFarm), second);
    neighbors.setNeighborLoadingScence(SceneTypeNull);

    // Without fast switching the second farm has no map data of its own and shares that of the
    // default scene.
    game.setFastSwitch(false);
    EXPECT_EQ(game.getMapData(SceneTypeSecondFarm), game.getMapData(SceneTypeDefault));
    game.setObjectMaxNumber(5);
    // A smaller number does not lower the maximum, so the next object gets 5 + 1 = 6.
    game.setObjectMaxNumber(3);
    EXPECT_EQ(game.getObjectNumberAndIncrease(), 6);
    // One more than this would overflow, yet the answer must still be a usable number above 6.
    game.setObjectMaxNumber(std::numeric_limits<int>::max());
    EXPECT_GT(game.getObjectNumberAndIncrease(), 6) << "there is always room for another object";
}

TEST_F(Resources, AreWrittenForScriptsAsTheyReadThem)
{
    EXPECT_EQ(game.getAvatarIdsStr(), "return {}");
    game.addAvatarId("cat", 3);
    // The quote and the backslash have to be escaped in the Lua text, or the script could not read
    // the id back.
    game.addAvatarId("a\"b\\", 4);
    game.addAvatarFrameId(5);
    game.addAvatarFrameId(7);
    EXPECT_EQ(game.getAvatarFrameIdsStr(), "return { 5, 7, }");
    // The long brackets hand the text to loadstring unchanged, so its escapes are read once, as
    // they are when a script loads it.
    scripts.run("local ids = loadstring([==[" + game.getAvatarIdsStr() +
                "]==])() note(ids[1][1], ids[2][1], ids[2][2])");
    EXPECT_EQ(scripts.takeNotes(), "cat a\"b\\ 4;");
}

TEST_F(Resources, ThatFollowThePlayerGoToTheServer)
{
    ServerStoredData kept;
    engine::UserDefaults& device = *engine::UserDefaults::instance();
    kept.setBoolForKey("guide", true);
    EXPECT_TRUE(kept.getBoolForKey("guide", false));
    // Sends the waiting actions. The value travels in one request, with true written as the text
    // "1".
    QMGameStateController::instance()->postActions(false);
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_NE(web.getBody(*web.requests[0]).find(R"("guide":"1")"), std::string::npos);

    EXPECT_TRUE(kept.getBoolAndCheckLocal("unknown", true));
    // Values that exist only on the device are found there and taken over, so the store has both
    // keys afterwards.
    device.setBool("old", true);
    device.setString("old text", "5.1");
    EXPECT_TRUE(kept.getBoolAndCheckLocal("old"));
    EXPECT_EQ(kept.getStringAndCheckLocal("old text"), "5.1");
    EXPECT_TRUE(kept.hasKey("old") && kept.hasKey("old text"));
    // Once the store has a key, its value wins over the device's, which is still true.
    kept.setBoolForKey("old", false);
    EXPECT_FALSE(kept.getBoolAndCheckLocal("old")) << "the device's value was an old one";
}
