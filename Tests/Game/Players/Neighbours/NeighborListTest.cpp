/*
 * Loads neighbours from JSON into the shared list and checks the order shown, the current
 * neighbour and what a removal leaves. Each uid is one letter, so a whole order can be compared as
 * one string. Loading replaces the player records, which is why the current neighbour has to be
 * found again by uid. Rule, direction and players outlive a test, so the fixture sets a known
 * state before it and clears up afterwards.
 */
#include "Game/Players/Neighbours/CNeighborList.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"

#include <gmock/gmock.h>

namespace
{
class NeighborListTest : public Farm
{
protected:
    NeighborListTest()
    {
        controllers()->getNeighborController()->setRelationExpMilestone({{1, 10}, {2, 30}, {3, 60}});
        neighbors.setIsShowingMiyou(false);
        neighbors.setSortingRule(BY_NOTHING);
    }
    ~NeighborListTest() override
    {
        CNeighborList::setIsReverseSort(false);
        GlobalData::instance()->setIsNeighbor(false);
        load("[]");
    }

    static void load(const std::string& players)
    {
        Zentik::CJSONReader reader;
        // ASSERT_TRUE leaves only this function; the test itself would go on with the old list.
        ASSERT_TRUE(reader.parse(players.data(), players.size())) << players;
        ParseHelper::parseNeighboursData(reader.getRootDataObject());
    }
    /// The uids as the panel shows them.
    std::string getShown() const
    {
        std::string uids;
        // The loop ends at the first null, which the list returns past its last player.
        for (unsigned i = 0; const PlayerData* const player = neighbors.getNeighborBySortedIndex(i); ++i)
            uids += player->getUid();
        return uids;
    }

    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
};

// Here a, b and c are plain neighbours, t is a suggested one, n and N are built in, and x is a
// close friend by its relation_exp and is shown in a list of its own.
constexpr const char* everyKind = R"([
    {"snsid": "a", "level": 9, "logintime": 500, "fav": true}, {"snsid": "b", "level": 3, "logintime": 100},
    {"snsid": "c", "level": 9, "fertilize_num": 4, "logintime": 300, "last_be_helped_time": 7},
    {"snsid": "t", "level": 50, "mobile": true}, {"snsid": "n", "level": 1, "isnpc": true},
    {"snsid": "N", "level": 2, "isnpc": true}, {"snsid": "x", "level": 5, "relation_exp": 12}])";

struct FriendshipBar : engine::has_slots
{
    void onChanged(int experience) { shown = experience; }
    int shown = 0;
};
}

TEST_F(NeighborListTest, SortsByEachRuleWithBuiltInNeighboursFirstAndSuggestedOnesLast)
{
    load(everyKind);
    // The last login sorts the oldest time first: b 100, c 300, a 500. The other rules put the
    // larger value or the favourite first.
    const struct
    {
        NeighborsSortingRules rule;
        const char* order;
    } cases[] = {{BY_FAVORITE, "Nnacbt"},
                 {BY_RECENTHELPEDME, "Nncabt"},
                 {BY_LEVEL, "Nncabt"},
                 {BY_LASTLOGIN, "Nnbcat"},
                 {BY_FERTILIZERCOUNT, "Nncabt"}};
    for (const auto& [rule, order] : cases)
    {
        neighbors.setSortingRule(rule);
        EXPECT_EQ(getShown(), order) << rule;
    }
    // The last rule of the loop still holds, so c, a, b turns into b, a, c, while N, n and t keep
    // their places.
    CNeighborList::setIsReverseSort(true);
    EXPECT_EQ(getShown(), "Nnbact") << "each kind for itself";

    neighbors.switchToMiyou(true);
    EXPECT_EQ(getShown(), "x");
    EXPECT_EQ(neighbors.getNeighborsCountWithoutNPC(), 5U);
    EXPECT_EQ(neighbors.getPermanentNeighborsCount(), 6) << "all but t";
}

TEST_F(NeighborListTest, KeepsTheCurrentNeighbourThroughEveryOrder)
{
    load(everyKind);
    neighbors.setSortingRule(BY_FAVORITE);
    EXPECT_FALSE(neighbors.getCurrentNeighbor() && neighbors.neighbor()->getUid().empty());
    ASSERT_TRUE(neighbors.neighbor(neighbors.getNeighborByUid("a")));
    GlobalData::instance()->setIsNeighbor(true);
    neighbors.setSortingRule(BY_LASTLOGIN);
    EXPECT_EQ(neighbors.getCurrentNeighbor()->getUid(), "a");
    // The order is Nnbcat now, so a is followed by t. Each call moves the current neighbour on,
    // which makes N the one that the reload must find again.
    EXPECT_EQ(neighbors.getNextNeighbor()->getUid(), "t") << "who follows in the new order";
    EXPECT_EQ(neighbors.getNextNeighbor()->getUid(), "N") << "and round again";

    // A new list has new records.
    load(everyKind);
    EXPECT_EQ(neighbors.getCurrentNeighbor(), neighbors.getNeighborByUid("N"));
}

TEST_F(NeighborListTest, RemovesThePlayerWhoWasChosenWhateverIsShown)
{
    load(everyKind);
    neighbors.setSortingRule(BY_LEVEL);
    // Both a and c have level 9. Here a comes first; in the sorting test c does, where the rule
    // before had put it there.
    neighbors.removeNeighbor(neighbors.getNeighborByUid("b"));
    EXPECT_EQ(getShown(), "Nnact");
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getNeighborsCount(), 6);

    neighbors.removeNeighbor(neighbors.getNeighborByUid("x"));
    EXPECT_EQ(getShown(), "Nnactx") << "a close friend becomes a neighbour like others";
    EXPECT_EQ(neighbors.getListWithSorting(true)->getNeighborsCount(), 0U);
    // 100U picks the overload with an index, here beyond the end, and nullptr the one with a
    // player. Neither changes the list.
    neighbors.removeNeighbor(100U);
    neighbors.removeNeighbor(nullptr);
    EXPECT_EQ(neighbors.getNeighborsCount(), 6U);
}

TEST_F(NeighborListTest, ANewListLeavesTheFriendshipThatAVisitShows)
{
    const std::string friends = R"([{"snsid": "x", "relation_exp": 12}, {"snsid": "y", "relation_exp": 40}])";
    load(friends);
    ASSERT_TRUE(neighbors.neighbor(neighbors.getNeighborByUid("x")));
    FriendshipBar bar;
    // Connected only after the friend was chosen, so the 12 must come from the second load. The 40
    // of y must not take its place.
    services->getEventCenter()->sigRelationExpChanged.connect(&bar, &FriendshipBar::onChanged);
    load(friends);
    EXPECT_EQ(bar.shown, 12);
}

TEST_F(NeighborListTest, WhoWasACloseFriendCanBeAskedAgain)
{
    neighbors.recordNeighborsRequestCloseFriend({{"x", true}});
    load(R"([{"snsid": "x", "relation_exp": 12}])");
    // Removing a close friend also drops the recorded request, which would otherwise still count
    // as sent.
    neighbors.removeNeighbor(neighbors.getNeighborByUid("x"));
    EXPECT_FALSE(neighbors.closeFriendRequesHasSend("x"));
}
