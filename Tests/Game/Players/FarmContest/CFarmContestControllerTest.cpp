/*
 * Checks how the farm contest keeps entries on disk, by round and player. An entry is saved, its
 * folder is filled by hand as a download would fill it, and the entry is loaded again and
 * serialized. Names and rounds that lead to no entry must give null or false.
 */
#include "Game/Players/FarmContest/CFarmContestController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Game/Players/FarmContest/CFarmContestEntry.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

TEST(CFarmContestControllerTest, KeepsEntriesByRoundAndPlayer)
{
    const engine::AutoreleasePool pool;
    const GameServices services;
    services->getResourceManager()->setCacheRootPath((engine::Files::getWritablePath() + "contest").c_str());
    CFarmContestController contest;
    CFarmContestEntry entry;
    entry.setRound(2);
    entry.setSnsid("anna");
    entry.setMessage("My farm");
    EXPECT_TRUE(contest.saveEntryToCache(&entry));
    // The path is null until the picture exists, so callers have to check it.
    EXPECT_EQ(entry.getThumbnailPicPath(), nullptr);
    // getFolder() ends with a separator, so file names are simply appended.
    writeFile(entry.getFolder() + "thumbnail.png", "picture");
    EXPECT_TRUE(entry.getThumbnailPicPath());

    // The next visit finds what the contest's server has written there.
    writeFile(entry.getFolder() + "fc.dat", R"({"message": "Hi", "map": [{"id": "7"}]})");
    CFarmContestEntry* const loaded = contest.loadEntryFromCache("anna", 2);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->getMessage(), "Hi");
    engine::Dictionary* const content = engine::Dictionary::create();
    loaded->serialize(content);
    const auto* const items = dynamic_cast<engine::Array*>(content->objectForKey("map"));
    ASSERT_TRUE(items);
    EXPECT_EQ(items->count(), 1);

    // Taken as a path, "a/../anna" would lead to "anna" again; null shows that such a name is
    // refused, not followed.
    for (const char* const player : {"", "ben", "../2/anna", "..", "a/../anna"})
        EXPECT_EQ(contest.loadEntryFromCache(player, 2), nullptr) << player;
    EXPECT_EQ(contest.loadEntryFromCache("anna", 0), nullptr);
    entry.setSnsid("../../anna");
    EXPECT_FALSE(contest.saveEntryToCache(&entry));
    EXPECT_FALSE(contest.saveEntryToCache(nullptr));
}
