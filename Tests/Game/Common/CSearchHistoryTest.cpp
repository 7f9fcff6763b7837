/*
 * Checks the list of recent search words: its order, its limit of seven, and its storage by
 * player. The list is stored in the user defaults under a prefix and the player's display id.
 */
#include "Game/Common/CSearchHistory.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
// A prefix of its own keeps the test apart from real search histories.
struct History : CSearchHistory
{
    History() { m_keyPrefix = "search-test_"; }
};
}

TEST(CSearchHistory, KeepsTheLastSevenWordsOfEachPlayer)
{
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    player->setDisplayId("F1");
    engine::UserDefaults::instance()->setString("search-test_F1", "a__b");
    History history;
    history.initRecentSearchKeywords();
    EXPECT_THAT(history.getRecentSearchList(), ElementsAre("a", "_b"));

    // The underscore separates stored words, so "a_b" becomes "a b". The second "corn" moves to
    // the front, the empty word is dropped, and the eighth entry, "_b", falls off the end.
    for (const char* const word : {"corn", "a_b", "corn", "", "1", "2", "3", "4"})
        history.addToRecentSearchList(word);
    EXPECT_THAT(history.getRecentSearchList(), ElementsAre("4", "3", "2", "1", "corn", "a b", "a"));
    History later;
    later.initRecentSearchKeywords();
    EXPECT_EQ(later.getRecentSearchList(), history.getRecentSearchList());

    player->setDisplayId("F2");
    // The list belongs to the new player at once, without another call to
    // initRecentSearchKeywords.
    history.addToRecentSearchList("egg");
    EXPECT_THAT(history.getRecentSearchList(), ElementsAre("egg"));
    player->setDisplayId("");
}
