/*
 * Plays the gallery building and the house for collectables in the running game. An item is chosen
 * on the farm, confirmed, registered for a time and then rewarded with points; a part of a
 * combined decoration can go the same way. A guest sees a neighbour's gallery without being able
 * to register. Collectables move into their house and out again, across a restart. Both the
 * requests sent and the state after them are checked.
 */
#include "Engine/Scroll/ScrollView.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/CombinedBases/CRegisterPartSelectPanel.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

// Follows one lantern through the whole round: chosen, confirmed, a minute at work, ready,
// rewarded. The lantern is known by its item id in the gallery and by its object id on the farm.
TEST(GalleryPlay, ALanternIsRegisteredAndTheGalleryGrows)
{
    constexpr int lantern = 100026;
    Player player(R"({"story_data": {"152": {}}})");
    player.pass(1s);
    const int object = static_cast<int>(player.findObject(lantern)["oid"].number());
    // Brings the building to the middle of the screen, so that the tap on it can land.
    player.ask([] { sceneMoveToNode(CCollectionHouse::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(1s);
    player.look("gallery-building");
    player.tap(CollectionHouseTag);
    player.waitFor("Post box");
    player.pass(1s);
    player.look("gallery");
    player.ask([] { return CLuaHelper::executeGlobalFunction("showArrowToSet", CLuaHelper::Values{1}); });
    player.pass(2s);
    player.look("gallery-pointed");
    player.tap(lantern);
    player.pass(2s);
    player.look("gallery-choose");

    player.tapObject(object);
    player.waitFor("Show Lantern in the gallery?");
    player.pass(500ms);
    player.look("gallery-confirm");
    EXPECT_TRUE(player.sees("00h:01min:00s"));
    player.tap("OK");
    // Matches any time left from 50 to 59 seconds, as the clock is already running.
    player.waitFor("0:5");
    player.pass(4s);
    player.look("gallery-registering");
    EXPECT_EQ(player.saved("galleryRegister")["item_id"], lantern);

    player.tap(closeWindow);
    player.ask([] { sceneMoveToNode(CCollectionHouse::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(1s);
    player.look("gallery-at-work");
    // Together with the seconds already gone this outlasts the registration of one minute.
    player.pass(1min);
    player.look("gallery-ready");
    player.tap(CollectionHouseTag);
    player.waitFor("Take reward");
    player.tap(lantern);
    // Four points each, and five for the set of both.
    EXPECT_EQ(player.saved("galleryReward")["item_id"], lantern);
    // 4 + 4 + 5 = 13. The saved farm and the running building must agree on it, hence the second
    // check.
    EXPECT_EQ(player.getFarm()["gallery"]["points"], 13);
    EXPECT_EQ(player.ask([] { return CCollectionHouse::sharedInstance()->getCurrentPoints(); }), 13);
    player.waitFor("Now people come to see them.");
    player.look("gallery-story");
}

// The drummer stands on a stage and is no separate target for a tap. Tapping the stage opens a
// panel of its parts, and one is picked there.
TEST(GalleryPlay, APartOfAStageIsRegisteredAlone)
{
    constexpr int stage = 1;
    constexpr int drummer = 2246;
    // The decoration entry ties object 2, the drummer, to object 1, the stage; both stand on the
    // same spot.
    Player player(
        farmAround(R"({"oid": 1, "itemid": 2245, "x": 14, "y": 24}, {"oid": 2, "itemid": 2246, "x": 14, "y": 24})", "",
                   R"("super_decoration": {"data": {"1": {"1": 2}}})"));
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::gallery);
    player.pass(1s);
    player.tapObject(stage);
    player.pass(4s);
    player.look("gallery-parts");
    // The parts are found by their place in the strip rather than by text or tag. The last child
    // is the drummer, as the question that follows confirms.
    tapNode(player,
            []
            {
                auto* const strip = findVisible<engine::ScrollView>(findVisible<CRegisterPartSelectPanel>());
                return static_cast<engine::Node*>(strip->getContainer()->getChildren()->last());
            });
    player.waitFor("Show Drummer in the gallery?");
    player.tap("OK");
    // Any time from 9:50 to 9:59 will do.
    player.waitFor("9:5");
    EXPECT_EQ(player.saved("galleryRegister")["item_id"], drummer);

    player.tap(closeWindow);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::gallery);
    // The drummer is still being registered, so choosing another item is refused, and OK leads
    // back to the gallery instead.
    player.waitFor("still at work on something");
    player.pass(4s);
    player.look("gallery-conflict");
    player.tap("OK");
    player.waitFor("Post box");
}

// The neighbour's level is shown, but the button to register must be absent, since only the owner
// may change a gallery.
TEST(GalleryPlay, GuestsSeeWhatANeighbourHas)
{
    Player player;
    player.pass(2s);
    visit(player, "juniper");
    player.ask([] { sceneMoveToNode(CCollectionHouse::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.tap(CollectionHouseTag);
    player.waitFor("Level 4");
    player.pass(1s);
    player.look("gallery-of-neighbour");
    EXPECT_FALSE(player.sees("Register"));
}

// Stores a frog, restarts, and takes it out again. It must come back ready to be collected, just
// as it went in.
TEST(GalleryPlay, AFrogWaitsInItsHouseUntilItIsWantedAgain)
{
    constexpr int frog = 7;
    Player player(
        farmAround(R"({"itemid": 2906, "oid": 7, "x": 30, "y": 30}, {"itemid": 1001, "oid": 8, "x": 22, "y": 30})"));
    player.pass(1s);
    player.ask([] { return CLuaHelper::executeGlobalFunction("collectable_house/launcher.lua", "openHouseUi"); });
    player.waitFor("can wait here");
    player.look("collectables-none");
    player.tap("Store one");
    player.pass(1s);
    // Object 8 is no collectable. The refusal must leave the choice open, because the frog is
    // tapped right after it.
    player.tapObject(8);
    player.waitFor("Only collectables go into this house.");
    player.look("collectables-choose");
    player.tapObject(frog);
    player.pass(1s);
    player.look("collectables-chosen");
    player.tap(MoveRingTag::tick);
    EXPECT_EQ(player.saved("collectableHouseMoveIn")["oid"], frog);
    // Counted by the item id 2906, while the requests name the object id 7.
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getCollectableHouseAreaCount(2906); }), 1);

    // The stored frog must now come from the saved farm. The window is gone as well and has to be
    // opened once more.
    player.restart();
    player.pass(1s);
    player.ask([] { return CLuaHelper::executeGlobalFunction("collectable_house/launcher.lua", "openHouseUi"); });
    player.waitFor("Wishing frog");
    player.look("collectables");
    player.tap("Take out");
    player.pass(1s);
    // Taking out ends like placing: the frog returns to the farm at the spot confirmed by the
    // tick.
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.look("collectables-out");
    EXPECT_EQ(player.saved("collectableHouseMoveOut")["oid"], frog);
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getCollectableHouseAreaCount(2906); }), 0);
    EXPECT_TRUE(player.ask([](int id) { return CGameMapHelper::getAreaByObjId(id)->isCanCollect(); }, frog))
        << "it was full when it went in";
    player.tapObject(frog);
}
