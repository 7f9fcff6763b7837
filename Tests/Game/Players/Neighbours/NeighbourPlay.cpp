/*
 * Plays the game as a user would, by taps on texts, tags and objects, and checks visits to
 * neighbours, the panels about friends and the requests that reach the server. Functions given to
 * ask run inside the game and can bring a value back, while saved looks up a request by its name.
 * During a visit GlobalData holds the neighbour's map, so the same call answers for another farm
 * than at home. Waits stand between the steps, since a tap needs a panel or a camera that has come
 * to rest. Names, levels and stocks come from the test's farm and server, and the expected numbers
 * depend on them.
 */
#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Scroll/EditBox.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Photos/WechatShareWindow.h"
#include "Game/Players/Neighbours/Adding/AddCloseFriendCell.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/ListPanel/NeighborCellNormal.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Players/Neighbours/NeighborDriftBottle.h"
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderLayer.h"
#include "Game/Players/Visit/NeighbourReminderLayer.h"
#include "Game/Players/Visit/NeighbourRewardBanner.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Host/GameServer.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gmock/gmock.h>

using namespace std::chrono_literals;

namespace
{
// Corn grows at home and not at Juniper's, where grapes stand, so these two tell whose map is
// loaded.
constexpr int corn = 4;
constexpr int sunflower = 18;
constexpr int grapes = 29;
constexpr int closeFriendsTab = 24;
constexpr int neighborsTab = 22;

/// Leads the camera to an object and taps it.
void goToAndTap(Player& player, int number)
{
    // The object may lie off the screen, where a tap can't reach it. The pause lets the camera
    // stop, as a tap during the move could miss.
    player.ask([](int oid) { sceneMoveToNode(CGameMapHelper::getAreaByObjId(oid), 0.5f, 0.4f, 0, 0); }, number);
    player.pass(1s);
    player.tapObject(number);
}

/// On the card of a neighbour whom the list shows.
engine::Point findPortrait(Player& player, const std::string& name)
{
    // The name tells the cards apart, so the portrait is reached from it: 67 further down, as y
    // grows downwards for taps.
    constexpr float belowTheName = 67;
    return waitForPlace(player, name) + engine::Point(0, belowTheName);
}
}

TEST(NeighbourPlay, ALongPauseOnTheWayToANeighbourEndsTheVisit)
{
    Player player;
    player.pass(2s);
    const auto visit = []
    {
        // What the player did last is saved first.
        QMGameStateController::instance()->saveAction(nullptr, "genericAction", "water_plants", nullptr, 0, 1, true);
        getApp()->startNeighborLoad("juniper");
    };
    player.ask(visit);
    // Leaves right after the start, so the day passes while the neighbour's farm is still to be
    // loaded. The game has to come back to the own farm and clear its loading flag.
    player.leave(24h);
    player.waitForFarm();
    player.pass(10s);
    EXPECT_FALSE(player.ask([] { return getApp()->isOnLoading(); })) << "nobody would come to a farm any more";
}

TEST(NeighbourPlay, APlayerVisitsANeighbourAndFindsTheOwnFarmUntouched)
{
    Player player;
    player.pass(2s);
    // Kept as text, so that any change to the map during the visits would show in the comparison
    // at the end.
    const std::string before = player.getFarm()["map"].text();
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    player.tap(closeFriendsTab);
    player.waitFor("Clover");
    player.look("neighbours-close-friends");
    player.tap(neighborsTab);
    player.waitFor("Basil");
    player.pass(1s); // the switch glides to its side
    player.look("neighbours");

    // More than one card can have a "Visit" button, so the one beside Juniper's name is meant.
    player.tapBeside("Juniper", "Visit");
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    player.look("neighbour-farm");
    // The map in GlobalData is the neighbour's now: it has grapes and lacks the corn from home.
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->isThereAreaOnMap(grapes); }));
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isThereAreaOnMap(corn); }));

    constexpr int dairy = 2201;
    constexpr int cow = 5;
    constexpr int hive = 45;
    // Taps on things that belong to the neighbour must leave the own map as it was, which the last
    // check compares.
    for (const int item : {grapes, dairy, cow, hive})
    {
        player.tapObject(findThere(player, item));
        player.pass(1s);
    }
    player.tap(1100, 250); // takes the hint to the question mark away
    player.pass(1s);

    // The reward for the visit, and then the next neighbour.
    player.tap(NeighbourRewardBanner::collectTag);
    player.waitFor("12,500"); // 10 for the grapes, which grow faster now
    player.pass(2s);
    // The same button leads on now: the first tap took the reward, this one goes to the next farm.
    player.tap(NeighbourRewardBanner::collectTag);
    player.waitFor("Basil's farm");
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    player.look("neighbour-next");
    // Saved before the next farm, or Juniper would offer it again.
    EXPECT_EQ(player.saved("water_plants")["id"], "juniper");
    player.tap(HUDTag::backHomeItem);
    player.waitFor(HUDTag::shop);
    player.pass(2s);
    // Corn is there again, so the own map has been loaded and not kept from the last neighbour.
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->isThereAreaOnMap(corn); }));
    EXPECT_EQ(player.getFarm()["map"].text(), before);
}

TEST(NeighbourPlay, ACloseFriendHasAPresentForTheVisitor)
{
    constexpr int package = 2813;
    const auto countPackages = [](int item) { return CGiftService::instance()->getGiftItemCountById(item, false); };
    Player player;
    player.pass(2s);
    // The player may own such packages already, so the count before the visit is what one more is
    // added to.
    const int before = player.ask(countPackages, package);
    visit(player, "clover");
    player.look("neighbour-friend");
    player.tap(NeighbourRewardBanner::collectTag);
    player.pass(2s);
    player.look("neighbour-present");
    EXPECT_EQ(player.ask(countPackages, package), before + 1);
    EXPECT_EQ(player.saved("water_plants")["id"], "clover");
    // Counts the present a second time, in the farm's JSON and not in the gift service of the
    // running game.
    EXPECT_EQ(player.getFarm()["gifts"]["2813"].number(), before + 1);
}

TEST(NeighbourPlay, WhoVisitsAnIslandFirstIsRewardedByItsOwner)
{
    Player player;
    player.pass(2s);
    // The last argument picks the island instead of the farm.
    visit(player, "juniper", true);
    player.look("neighbour-island");
    player.tap(NeighbourRewardBanner::collectTag);
    EXPECT_EQ(player.saved("water_plants")["id"], "juniper");
}

TEST(NeighbourPlay, TheShopSellsNothingForTheFarmDuringAVisit)
{
    Player player;
    player.pass(2s);
    visit(player, "clover");
    player.ask([] { return GameScene::sharedInstance()->showRcTabInShop(), 0; });
    // The shop must be seen first: before it opens, "Supplies" would be missing too and the check
    // below would prove nothing.
    player.waitFor("RMB 6");
    player.look("neighbour-shop");
    EXPECT_FALSE(player.sees("Supplies")) << "the other shelves lead to the neighbour's land";
}

TEST(NeighbourPlay, TheSignStillTellsWhoseFarmItIsWhenTheFriendshipHasEnded)
{
    Player player;
    player.pass(2s);
    player.ask([] { return GameUtil::visitNeighbor("juniper", false), 0; });
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    // The way to the next friend may fail after that; the player stays here.
    player.ask(
        []
        {
            // The reference keeps Juniper's record alive even if dismiss takes her out of the list
            // that held it.
            const engine::Ref<PlayerData> juniper = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
            return controllers()->getNeighborController()->dismiss(*juniper), 0;
        });
    constexpr int info = 24;
    player.tap(info);
    player.waitFor("Juniper");
}

TEST(NeighbourPlay, WhoGotAGiftTodayGetsNoOtherOneDuringAVisit)
{
    // Day 18518 is today for this farm, so Clover counts as served already. The flag must also
    // stand on the record that the visit uses.
    Player player(R"({"server": {"sent": {"day": 18518, "gifts": ["clover"], "wishes": [], "special_gifts": [],
        "special_wishes": []}}})");
    player.pass(2s);
    player.ask([] { return GameUtil::visitNeighbor("clover", false), 0; });
    player.waitFor(HUDTag::backHomeItem);
    EXPECT_TRUE(player.ask([] { return CNeighborList::sharedNeighborList()->getCurrentNeighbor()->getIsSendGift(); }));
}

TEST(NeighbourPlay, HelpAndLikesReachTheNeighbour)
{
    // Today the player has helped Juniper three times, of five.
    Player player(R"({"server": {"helped": {"juniper": {"day": 18518, "times": 3}}}})");
    player.pass(2s);
    visit(player, "juniper");
    constexpr int like = 23;
    player.tap(like);
    player.pass(1s);
    player.look("neighbour-liked");
    EXPECT_EQ(player.saved("doit")["tosnsid"], "juniper");
    constexpr int info = 24;
    constexpr int cross = 650000;
    player.tap(info);
    player.waitFor("About this farm");
    player.pass(1s);
    player.look("neighbour-info");
    player.tap(cross);
    player.pass(1s);
    player.tapObject(findThere(player, grapes));
    player.pass(2s);
    EXPECT_EQ(player.saved("friend_fertilize")["fertilize"][0]["friend_id"], "juniper");
    // With three helps given before, the grapes make four and this sunflower five, the limit for a
    // day. That is why the game then says that the player has helped as much as possible.
    goToAndTap(player, findThere(player, sunflower)); // a ripe one
    player.pass(2s);
    player.look("neighbour-harvested");
    player.waitFor("as much as you can");
    player.tap("OK");
    EXPECT_EQ(player.saved("neighbor_harvest")["friend_id"], "juniper");

    // A tag like 0 says little in a whole scene, so the heart is looked up step by step: the
    // visible banner, its menu, then the heart.
    tapNode(player,
            []
            {
                constexpr int menu = 13;
                constexpr int yellowHeart = 0;
                return findNode(findVisible<NeighbourRewardBanner>(), {menu, yellowHeart});
            });
    player.waitFor("Become close friends?");
    player.look("neighbour-close-friend");
    player.tap("OK");
    player.waitFor("Ask them");
    player.pass(1s);
    player.tap("Ask them");
    player.waitFor("will hear of it soon");
    player.pass(2s);

    // A star tells which plant has been helped already.
    player.restart();
    player.pass(2s);
    visit(player, "juniper");
    EXPECT_EQ(player.ask(
                  []
                  {
                      const std::vector<AreaBase*>& objects = mapOnScreen()->getObjects();
                      return std::count_if(objects.begin(), objects.end(),
                                           [](const AreaBase* object)
                                           { return object->m_areaData->getFriendFertilizerTime() > 0; });
                  }),
              1);
}

TEST(NeighbourPlay, ALongPressLetsThePlayerRemoveNeighbours)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Juniper");
    player.pass(1s);
    const engine::Point portrait = findPortrait(player, "Juniper");
    // Held for 1.5 seconds, since a short tap on the portrait opens the bubble instead of bringing
    // out the crosses.
    player.hold(portrait.x, portrait.y, 1500ms);
    player.pass(500ms);
    player.look("neighbours-remove");
    // The two kinds of neighbours are removed by different requests, which also name the uid under
    // different parameters.
    const struct
    {
        const char* name;
        const char* uid;
        const char* request;
        const char* parameter;
    } cases[] = {{"Juniper", "juniper", "dismissNeighbors", "fromsnsid"},
                 {"Sage", "sage", "removeMobileNeighbor", "nuid"}};
    for (const auto& [name, uid, request, parameter] : cases)
    {
        constexpr int cross = 3;
        // The cross has the same tag on both cards, so it is sought within the card that bears the
        // name.
        tapNode(
            player,
            [](const std::string& friendsName)
            { return findTagged<engine::MenuItem>(findCell<NeighborCellNormal>(friendsName), cross); },
            std::string(name));
        player.waitFor(std::string("Remove ") + name);
        player.tap("OK");
        player.pass(1s);
        EXPECT_FALSE(player.sees(name));
        EXPECT_EQ(player.saved(request)[parameter], uid);
    }
}

TEST(NeighbourPlay, AFailedVisitLeavesThePlayerOnTheOwnFarm)
{
    Player player;
    player.pass(2s);
    // The answer arrives with status 200 but holds no farm. It is given up to nine times, so that
    // repeated attempts fail as well.
    player.getServer().answer("/mobilegateway.php", {.status = 200, .body = R"({"nothing": 1})", .times = 9});
    // Errors that a test brings about are announced before the step that causes them.
    player.expectInLog("Loading neighbor error");
    player.expectInLog("error code = 1030001");
    player.ask([] { return GameUtil::visitNeighbor("juniper", true), 0; }); // the island
    player.waitFor("OK");
    EXPECT_TRUE(player.ask([] { return isOnHomeFarm(); }));
    // With no times left the prepared answer is gone, and the server answers by itself again, so
    // the later visit can succeed.
    player.getServer().answer("/mobilegateway.php", {.times = 0});
    player.tap("OK");
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isNeighbor(); }));

    // The same on the way from one neighbour to the next.
    player.tapBeside("Juniper", "Visit");
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    player.tap(NeighbourRewardBanner::collectTag);
    // Waits until the first visit is saved; otherwise the false answer set next could go to that
    // save instead of the next farm.
    player.saved("water_plants");
    player.getServer().answer("/mobilegateway.php", {.status = 200, .body = R"({"nothing": 1})", .times = 9});
    player.tap(NeighbourRewardBanner::collectTag);
    player.tap("OK");
    player.getServer().answer("/mobilegateway.php", {.times = 0});
    // The failed step must leave Juniper as the current neighbour, so that the next tap tries
    // Basil's farm again and not the one after it.
    EXPECT_EQ(player.ask([] { return CNeighborList::sharedNeighborList()->getCurrentNeighbor()->getUid(); }),
              "juniper");
    player.tap(NeighbourRewardBanner::collectTag);
    player.waitFor("Basil's farm");
}

TEST(NeighbourPlay, AFarmerIsFoundByTheNumberOfTheFarm)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    player.tap("Add");
    player.waitFor("Find friends");
    player.pass(1s);
    player.look("add-neighbour");
    tapFirst<engine::EditBox>(player);
    // The line break ends the input, so the number is taken over before "Add" is tapped.
    player.type("2000004\n");
    player.pass(1s);
    player.tap("Add");
    player.waitFor("Invitation sent");
    player.tap("Copy");
    player.back();
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    // The copied number is 1000001 and not the 2000004 typed above. The clipboard belongs to the
    // platform, so the test looks at the recorded call.
    EXPECT_THAT(player.takeCalls(), testing::Contains("NQMUtils.copyToClipBoard(1000001)"));
}

TEST(NeighbourPlay, NeighboursAreAskedToBecomeCloseFriends)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    player.tap(closeFriendsTab);
    player.waitFor("Clover");
    player.tap("Add");
    player.waitFor("Ask them");
    constexpr int box = 41;
    tapIn<AddCloseFriendCell>(player, box); // Juniper's, the first one
    // The boxes share one tag, so Basil's is found by way of the name: from the label up two
    // parents, to the node that also holds the box.
    tapNode(player,
            []
            {
                const auto* const name =
                    findVisible<engine::Label>(findVisible<AddCloseFriendCell>(),
                                               [](engine::Label& label) { return label.getString() == "Basil"; });
                return findTagged<engine::MenuItem>(name->getParent()->getParent(), box);
            });
    player.look("add-close-friend");
    player.tap("Ask them");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Basil"));
    // Juniper was ticked first, yet basil stands first, so the order of the ticks doesn't decide
    // the order in the request.
    const Json asked = player.saved("sendCloseFirendMsg")["tosnsids"];
    EXPECT_EQ(asked[0], "basil");
    EXPECT_EQ(asked[1], "juniper");
}

TEST(NeighbourPlay, AScriptLetsThePlayerChooseACloseFriend)
{
    Player player;
    player.pass(2s);
    // The script's callback for closing either closes the panel itself or does nothing. The raw
    // string begins with a line break, so the assignment put before it stays a line of its own.
    const auto choose = [](bool closesAtOnce)
    {
        const std::string script = R"(
            local farm = GameScene:sharedInstance()
            local function close() if closesAtOnce then farm:closePanel("ChooseFriend") end end
            farm:showPanel(NeighborLayer:createForSpecialGift(1, function() end, close), "ChooseFriend"))";
        engine::LuaEngine::instance()->executeString(
            ((closesAtOnce ? "closesAtOnce = true" : "closesAtOnce = false") + script).c_str());
    };
    for (const bool closesAtOnce : {true, false})
    {
        player.ask(choose, closesAtOnce);
        player.waitFor("Clover"); // in a list that comes from the server first
        player.pass(1s);
        player.look("neighbours-for-gift");
        // One step back must be enough in both cases, with no layer left, even when the script has
        // closed the panel before the game does.
        player.back();
        player.pass(1s);
        EXPECT_FALSE(player.sees("Clover")) << "closed by the script: " << closesAtOnce;
        EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer(); }));
    }
}

TEST(NeighbourPlay, APortraitTellsMoreAndMakesAFavourite)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    const engine::Point portrait = findPortrait(player, "Juniper");
    player.tap(portrait.x, portrait.y);
    player.waitFor("Favourite");
    player.pass(1s);
    player.look("neighbour-bubble");
    constexpr int favourite = 5563;
    player.tap(favourite);
    player.pass(1s);
    EXPECT_TRUE(
        player.ask([] { return CNeighborList::sharedNeighborList()->getNeighborByUid("juniper")->getIsFavorite(); }));
    player.tap(640, 640); // takes the bubble away
    player.pass(1s);
    constexpr int questionMark = 13;
    player.tap(questionMark);
    player.waitFor("1/5");
    constexpr int nextPage = 10;
    player.tap(nextPage);
    player.pass(1s);
    player.look("neighbour-guide");
    player.back();
    player.pass(1s);
    player.tapBeside("Juniper", "Visit");
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    // Put on the scene directly, at z-order 1000, so that it can be looked at without the events
    // that would show it.
    player.ask([] { return GameScene::sharedInstance()->addChild(NeighbourReminderLayer::create(), 1000), 0; });
    player.pass(1s);
    player.look("neighbour-reminder");
}

TEST(NeighbourPlay, ASuggestedNeighbourIsAskedWhenTheListCloses)
{
    constexpr int addButton = 20170222;
    Player player;
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Sage");
    player.pass(1s);
    const engine::Point portrait = findPortrait(player, "Sage");
    player.tap(portrait.x, portrait.y);
    // This tap asks Sage, and opening the bubble once more shows that it was done. The request
    // goes out when the list closes, hence the step back before the check at the end.
    player.tap(addButton);
    player.pass(1s);
    player.tap(portrait.x, portrait.y);
    player.waitFor("Invitation sent");
    player.pass(1s);
    player.look("neighbour-suggested-asked");
    player.tap(640, 640); // takes the bubble away
    player.pass(1s);
    player.back();
    EXPECT_EQ(player.saved("addNeighbor")["tosnsid"][0], "sage");
}

TEST(NeighbourPlay, ANewCloseFriendIsConfirmed)
{
    // The server starts with Juniper among the close friends still to be confirmed, so the tab
    // offers "Confirm" at once.
    Player player(R"({"server": {"closeFriends": {"juniper": true}}})");
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    player.tap(closeFriendsTab);
    player.pass(1s);
    player.tap("Confirm");
    player.waitFor("Juniper is now your friend!");
    player.pass(1s);
    player.look("neighbour-confirm");
    player.tap("OK");
    player.pass(1s);
    player.look("neighbour-confirmed");
    EXPECT_FALSE(player.sees("Confirm"));
    EXPECT_EQ(player.saved("closeFriendConfrim")["key"], "c1");
}

TEST(NeighbourPlay, TheListIsSortedSearchedAndSwept)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    player.pass(1s);
    // Compares two neighbours that stand one after the other. Their levels must differ, since
    // equal ones would fail the check too.
    const auto isAbove = []
    {
        const CNeighborList& list = *CNeighborList::sharedNeighborList();
        return list.getNeighborBySortedIndexForLayer(1)->getLevel() >
               list.getNeighborBySortedIndexForLayer(2)->getLevel();
    };
    // The button bears the present rule, so "Favourites" opens the choice and "Level" takes one
    // from it.
    player.tap("Favourites");
    player.tap("Level");
    player.pass(1s);
    EXPECT_TRUE(player.ask(isAbove));

    // "New friends" lies over the button for a visit. The second time it is the present rule.
    for (const char* const present : {"Level", "New friends"})
    {
        player.tap(present);
        player.pass(1s);
        player.tap("New friends");
        player.pass(1s);
    }
    // A tap that went through the choice to the button beneath would have begun a visit.
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isNeighbor(); }));

    constexpr int searchButton = 12;
    player.tap(searchButton);
    player.pass(1s);
    // One letter is enough, as "n" occurs in Juniper and not in Basil. Another tap on the search
    // button ends the search and brings the whole list back.
    player.type("n\n");
    player.pass(1s);
    player.look("neighbours-searched");
    EXPECT_TRUE(player.sees("Juniper"));
    EXPECT_FALSE(player.sees("Basil"));
    player.tap(searchButton);
    player.waitFor("Basil");
    player.tap(searchButton);
    player.pass(1s);
    player.type("x\n");
    player.pass(1s);
    player.look("neighbours-nobody-found");
    EXPECT_TRUE(player.sees("None of your friends has this name."));

    constexpr int sweepButton = 18;
    player.tap(sweepButton);
    player.pass(1s);
    player.look("neighbours-sweep-guide");
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("NX")) << "the search lies over the tools for sweeping";
    player.tap("Suggest");
    player.pass(1s);
    player.look("neighbours-sweep");
    // "Suggest" has ticked five farms, one for each broom. Tapping Linden and Fern takes two away,
    // which leaves basil, poppy and reed.
    for (const std::string friendsName : {"Linden", "Fern"})
        tapNode(
            player,
            [](const std::string& name) { return findVisible<engine::MenuItem>(findCell<NeighborCellNormal>(name)); },
            friendsName);
    player.tap("Orders");
    player.pass(1s);
    player.look("neighbours-sweep-order");
    player.back();
    player.pass(1s);
    player.tap("Sweep (3)");
    // Three farms at 10 coins each make 30.
    player.waitFor("Your friends thank you with 30 coins.");
    EXPECT_EQ(player.saved("sweepFarms")["farms"], "basil,poppy,reed");
    player.tap(HUDTag::neighbor);
    player.pass(2s);
    player.tap(sweepButton);
    player.pass(1s);
    // Three of the five brooms are used up, so a new suggestion covers just 5 - 3 = 2 farms.
    player.tap("Suggest");
    player.waitFor("Sweep (2)"); // five brooms a day
}

TEST(NeighbourPlay, BottlesBringNewNeighbours)
{
    Player player;
    player.pass(2s);
    const auto open = [] { GameScene::sharedInstance()->addChild(engine::make<NeighborDriftBottleLayer>(), 1000); };
    player.ask(open);
    player.waitFor("Tansy");
    player.look("drift-bottles");
    constexpr int firstBottle = 0;
    player.tap(firstBottle);
    player.waitFor("on its way");
    player.pass(1s);
    player.back();

    // Where nobody is looked for, nothing is waited for.
    player.ask([] { GlobalData::instance()->getConfigData()->setIsMatchingEnabled(false); });
    player.ask(open);
    player.pass(2s);
    player.back();
    player.pass(1s);
    // The barn can open only when the bottles' layer has gone and lets taps through, so this shows
    // that nothing was left waiting.
    player.tap(HUDTag::barn);
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("StoreLayer"); });
}

TEST(NeighbourPlay, PanelsTellWhatALogInIsGoodFor)
{
    Player player;
    player.pass(2s);
    player.ask(
        []
        {
            // The game asks for an account instead, where it has accounts.
            GameScene* const farm = GameScene::sharedInstance();
            farm->addChild(CFacebookLoginReminderLayer::create(), 1000,
                           farm->registerLayer("CFacebookLoginReminderLayer"));
        });
    player.waitFor("Connect");
    player.pass(1s);
    player.look("login-reminder");
    constexpr int questionMark = 1;
    player.tap(questionMark);
    player.waitFor("Why log in?");
    player.pass(1s);
    player.look("login-tips");
    player.back();
    player.ask([] { return controllers()->getNodeQueueManager()->showSNSConnectingLayer(), 0; });
    player.pass(1s);
    player.look("login-connecting");
    player.tap("OK");
    player.ask(
        []
        {
            const auto window =
                engine::Ref<WechatShareWindow>::adopt(new WechatShareWindow("Show your farm!", nullptr));
            return engine::Director::instance()->getRunningScene()->addChild(window, 1000), 0;
        });
    player.pass(1s);
    player.look("share-choice");
    player.tap("Moments");
    player.pass(1s);
    // Choosing a target has to close the window, and with it goes the button.
    EXPECT_FALSE(player.sees("Moments"));
}

TEST(NeighbourPlay, TheMessageBoardShowsTheGreeting)
{
    // The object gets oid 1 here, which is the number that tapObject needs below.
    Player player(farmAround(R"({"itemid": 650001, "oid": 1, "x": 20, "y": 24})"));
    player.pass(2s);
    player.tapObject(1);
    player.waitFor("Welcome to my farm!");
    player.pass(1s);
    player.look("message-board");
}

TEST(NeighbourPlay, ACloseFriendHelpsAPlantEachDayAndIsShownAboveIt)
{
    Player player;
    // A day has to pass, and the farm has to be loaded anew, before a friend's help shows on a
    // plant.
    player.leave(24h);
    player.restart();
    player.pass(2s);
    const auto findHelped = []
    {
        // Gives the id of the first record that bears a friend's help. The 0 for none works
        // because it is not expected as the id of an object.
        engine::Array* const records = GlobalData::instance()->getMapDataArray(0);
        for (int place = 0; place < records->count(); ++place)
            if (const auto* const record = static_cast<AreaData*>(records->objectAtIndex(place));
                record->getFriendFertilizerTime() > 0)
                return record->getObjectId();
        return 0;
    };
    const int oid = player.ask(findHelped);
    ASSERT_NE(oid, 0);
    const engine::Point plant = player.getPlace(oid);
    // The portrait floats above the plant, so the tap goes 50 higher, which is less on the y axis
    // of the screen.
    player.tap(plant.x, plant.y - 50); // the portrait
    player.waitFor("Friends have helped");
    player.pass(1s);
    player.look("neighbour-helpers");
    EXPECT_TRUE(player.sees("Clover"));
    EXPECT_EQ(player.saved("cleanFriendFert")["oid"], oid);
    player.tap("Thank you!");
    // Asked again after a restart, so the thanks must have been saved and not just taken off the
    // screen.
    player.restart();
    EXPECT_EQ(player.ask(findHelped), 0);
}

TEST(NeighbourPlay, CloseFriendsAreHelpedOnWithThePlayersFertilizer)
{
    // Today the player has given Clover all free helps.
    Player player(R"({"farm_aides": {"fertilizer": {"25": 77}},
                      "server": {"helped": {"clover": {"day": 18518, "times": 5}}}})");
    player.pass(2s);
    visit(player, "clover");
    constexpr int tomatoes = 15;
    // The five free helps for today are used, so a tap on a growing plant offers the player's own
    // packs. Their number is the 77 from the farm above; one is spent and 76 remain.
    goToAndTap(player, findThere(player, tomatoes)); // growing
    player.pass(1s);
    player.look("neighbour-own-fertilizer");
    EXPECT_TRUE(player.sees("77")) << "the packs that stand here are Clover's";
    player.tap("77");
    player.pass(2s);
    EXPECT_EQ(player.saved("friend_fertilize")["fertilize"][0]["kind"], "fertilizer");
    EXPECT_EQ(player.getFarm()["farm_aides"]["fertilizer"]["25"].number(), 76);

    const auto findTree = []
    {
        // Looks for a tree that is still growing, below 100 percent, since the can is of use only
        // there. Without one the result is 0, and the tap that follows has no object.
        for (AreaBase* const object : mapOnScreen()->getObjects())
            if (dynamic_cast<Tree*>(object) && object->remainingProcessingTimeInPercentage() < 100)
                return object->getObjectId();
        return 0;
    };
    goToAndTap(player, player.ask(findTree));
    player.pass(1s);
    player.look("neighbour-own-can");
    // The 10 is the player's stock of cans, tapped by its number. One is used up, so 9 stay under
    // "kettle".
    player.tap("10");
    player.pass(2s);
    player.pass(5s);
    EXPECT_EQ(player.getFarm()["farm_aides"]["kettle"]["25"].number(), 9);
}
