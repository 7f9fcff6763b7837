/*
 * Plays the registration of one object in the gallery, from the building on the map to the reward.
 * The lantern is chosen and confirmed, the minute of work passes, and the reward is taken. Saved
 * actions, the farm's data and the running building are compared along the way, and pictures are
 * taken at the main stages.
 */
#include "Game/CollectMachine/CCollectionHouse.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/GameSceneConstants.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int windowsCloseButton = 650000;
}

TEST(GalleryPlay, ALanternIsRegisteredAndTheGalleryGrows)
{
    // The same number finds the object on the farm, names the gallery entry to tap, and is the
    // item id in the saved actions.
    constexpr int lantern = 100026;
    Player player(R"({"story_data": {"152": {}}})");
    player.pass(1s);
    const int object = static_cast<int>(player.findObject(lantern)["oid"].number());
    // The building has to be in the middle of the view before its tag can be tapped; the window
    // closed later needs the same move again.
    player.ask([] { sceneMoveToNode(CCollectionHouse::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(1s);
    player.look("gallery-building");
    player.tap(CollectionHouseTag);
    player.waitFor("Post box");
    player.pass(1s);
    player.look("gallery");
    player.tap(lantern);
    player.pass(2s);
    player.look("gallery-choose");

    player.tapObject(object);
    player.waitFor("Show Lantern in the gallery?");
    player.pass(500ms);
    player.look("gallery-confirm");
    EXPECT_TRUE(player.sees("00h:01min:00s"));
    player.tap("OK");
    // Waits until the countdown has started and shows less than a minute.
    player.waitFor("0:5");
    player.look("gallery-registering");
    EXPECT_EQ(player.saved("galleryRegister")["item_id"], lantern);

    player.tap(windowsCloseButton);
    player.ask([] { sceneMoveToNode(CCollectionHouse::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(1s);
    player.look("gallery-at-work");
    // A full minute covers whatever is left of the countdown.
    player.pass(1min);
    player.look("gallery-ready");
    player.tap(CollectionHouseTag);
    player.waitFor("Take reward");
    player.tap(lantern);
    player.pass(900ms);
    player.look("gallery-grows");
    // Four points each, and five for the set of both.
    EXPECT_EQ(player.saved("galleryReward")["item_id"], lantern);
    EXPECT_EQ(player.getFarm()["gallery"]["points"], 13);
    // The farm's data and the building in the running game must agree on 4 + 4 + 5 = 13.
    EXPECT_EQ(player.ask([] { return CCollectionHouse::sharedInstance()->getCurrentPoints(); }), 13);
    player.waitFor("Now people come to see them.");
    player.look("gallery-story");
}
