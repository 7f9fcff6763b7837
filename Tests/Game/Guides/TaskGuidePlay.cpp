/*
 * Plays the guides that start from a task: a hand points at the next thing to touch until the deed
 * is done, or the guide gives up. show() starts a guide and lets it settle, followHand() does what
 * the hand shows, and isGuided() and pointsAt() look at the layer and the hand from inside the
 * game. Each test brings the farm that its guide needs, mostly as JSON, where "itemid" is the kind
 * of a thing and "oid" the single object. Besides the way to the goal, the tests cover locked
 * features, popups, leaving the farm and touches that nothing answers.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Session/Application/CQMAppContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/Rating/CRatingLayer.h"
#include "Game/Settings/Rating/ReviewLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Tests/Game/Farm/Island/NewIsland.h"
#include "Tests/Game/Progress/Stories/OpenStory.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/GuideHand.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace std::chrono_literals;

namespace
{
/// As a task's button does.
void show(Player& player, TaskGuide guide, int itemId = 0)
{
    // The lambda captures nothing, so the guide travels as an int and becomes the enum again
    // inside.
    player.ask([](int kind, int item)
               { CTaskGuideLayer::show(static_cast<TaskGuide>(kind), 1, 0, 0, item, 640, 360, "", 1); },
               static_cast<int>(guide), itemId);
    // The callers look at the hand or the screen right after show(), so the time it needs is spent
    // here.
    player.pass(3s);
}

// True if the hand's target lies within the object's bounding box. A missing object or a missing
// hand gives false, so a failure can mean any of the three.
bool pointsAt(Player& player, int itemId)
{
    return player.ask(
        [](int id)
        {
            AreaBase* const object = CGameMapHelper::getArea(id);
            engine::Node* const hand = findHand(GameScene::sharedInstance());
            return object && hand && object->isInBoundingBox(getHandTarget(*hand));
        },
        itemId);
}

// The layer is reachable through instance() only while a guide runs, so a null pointer means that
// it has ended.
bool isGuided(Player& player)
{
    return player.ask([] { return CTaskGuideLayer::instance() != nullptr; });
}
}

TEST(TaskGuidePlay, PointsAtObjectsAsTheyAreDrawn)
{
    constexpr int bakery = 10;
    constexpr int treesAtTheEdge[] = {48, 59}; // with nothing but free land before them
    const struct
    {
        TaskGuide guide;
        // Zero where the guide finds its goal without being told: the machine guide is expected at
        // the bakery, and the tree guide at the tree of kind 59.
        int item;
        int target;
    } cases[] = {
        {TaskGuideFocusMachine, 0, bakery}, {TaskGuideFocusBuilding, 0, 100234},   {TaskGuideFindObject, 5, 5},
        {TaskGuideFindObject, 11, 11},      {TaskGuideFindObject, 2201, 2201},     {TaskGuideFindObject, 48, 48},
        {TaskGuideFindObject, 4, 4},        {TaskGuideFindObject, 690000, 690000}, {TaskGuideFindTree, 0, 59}};
    Player player;
    player.pass(2s);
    for (const auto& [guide, item, target] : cases)
    {
        show(player, guide, item);
        // Only the picture is left out for the trees at the edge; where the hand points is checked
        // for them too.
        if (std::ranges::find(treesAtTheEdge, target) == std::end(treesAtTheEdge))
            player.look("guide-" + std::to_string(guide) + "-" + std::to_string(target));
        EXPECT_TRUE(pointsAt(player, target)) << guide << " " << target;
        // Moving the map a little ends the guide, which also clears the way for the next row.
        player.drag({{640, 400}, {600, 380}});
        EXPECT_FALSE(isGuided(player)) << guide;
    }
}

TEST(TaskGuidePlay, LeadsThroughMovingFlippingAndSelling)
{
    constexpr int mushroom = 2;
    // This is the object with oid 2, which starts at x 32. The check after the move relies on that
    // number.
    Player player(farmAround(R"({"itemid": 50, "oid": 1, "x": 27, "y": 36},
                                      {"itemid": 50, "oid": 2, "x": 32, "y": 36},
                                      {"itemid": 100, "oid": 3, "x": 24, "y": 30},
                                      {"itemid": 1001, "oid": 4, "x": 20, "y": 20})",
                             R"("story_data": {"106": {}})"));
    player.pass(2s);

    // The tools, the hand among them, the bench, the arrows above it, the tick
    openStory(player, "106");
    player.tap("Go there");
    player.pass(3s);
    // Five touches, one for each thing named above.
    followHand(player, 5);
    EXPECT_FALSE(isGuided(player));
    player.saved("move_object");
    // A flip is saved as a move too; the field "f" is what tells that the bench has been turned.
    EXPECT_EQ(player.findObject(1001)["f"], 1);

    openStory(player, "106");
    player.tap("Go there");
    player.pass(3s);
    followHand(player, 3);
    player.look("guide-move");
    // An empty point means that no hand is in sight, and the drag below would then lead to the
    // corner of the screen.
    EXPECT_NE(getHandTarget(player), engine::Point()) << "the place is out of sight";
    // The hand shows only where to go, so the drag starts at the mushroom itself.
    player.drag({player.getPlace(mushroom), getHandTarget(player)});
    player.pass(1s);
    followHand(player);
    // It stood at x 32 before, so another x means that the move was accepted and not undone.
    EXPECT_NE(player.ask([] { return CGameMapHelper::getAreaByObjId(mushroom)->getPosAtServerMap().x; }), 32);
    player.waitFor("Well done!");
    player.tap("OK");
    player.pass(2s);

    show(player, TaskGuideRemoveItem);
    followHand(player, 3);
    // The hand leads as far as the question; the answer is the player's own, and with it the guide
    // ends.
    player.tap("OK");
    EXPECT_FALSE(isGuided(player));
    player.pass(10s);
    EXPECT_FALSE(player.findObject(100));
}

TEST(TaskGuidePlay, LeadsFromFeedingToTheMilk)
{
    // The first two tasks of the story already have a count of 1, so the play starts in the midst
    // of it.
    Player player(farmAround(R"({"itemid": 5, "oid": 1, "x": 30, "y": 30})",
                             R"("story_data": {"104": {"1": 1, "2": 1}}, "op": 5)"));
    player.pass(2s);
    openStory(player, "104");
    player.tap("Go there");
    player.pass(3s);
    followHand(player);
    player.look("guide-feeding"); // the hand shows what is quicker
    // With the step before the picture these make three, and the story has to be complete after
    // them.
    followHand(player, 2);
    player.waitFor("Well done!");
}

TEST(TaskGuidePlay, ShowsTheSawsForARipeTree)
{
    // Neither a spruce nor an oak, which would need no explanation
    Player player(R"({"map": {"map": [{"itemid": 8021, "oid": 1, "x": 20, "y": 20, "start_time": -900},
        {"itemid": 48, "oid": 2, "x": 13, "y": 22}, {"itemid": 59, "oid": 3, "x": 22, "y": 13},
        {"itemid": 15, "oid": 4, "x": 26, "y": 20}, {"itemid": 15, "oid": 5, "x": 26, "y": 24},
        {"itemid": 2205, "oid": 6, "x": 8, "y": 10}, {"itemid": 2404, "oid": 7, "x": 18, "y": 28}]}})");
    player.pass(2s);
    // The guide starts from a tap on the tree itself, not from a task. Of all the trees here only
    // this one has a start_time.
    player.tapObject(1);
    // The explanations come one after the other, and each OK has to bring the next. "Grown trees"
    // follows the last of them.
    for (const char* const text : {"old enough", "A saw", "A super saw"})
    {
        player.waitFor(text);
        player.look("guide-saw");
        player.tap("OK");
    }
    player.waitFor("Grown trees");
}

TEST(TaskGuidePlay, FindsFreeLandForAGift)
{
    // The gift is not on the map yet, and two trees stand near the place where the search may
    // begin.
    Player player(R"({"gifts": {"1001": 1}, "map": {"map": [{"itemid": 48, "oid": 1, "x": 10, "y": 36},
                                                             {"itemid": 48, "oid": 2, "x": 8, "y": 34}]}})");
    player.pass(2s);
    show(player, TaskGuideGiftBox, 1001);
    followHand(player);
    player.tap("Use");
    // The gift is confirmed without being dragged anywhere. That add_object is saved shows that
    // the place found for it was free.
    player.tap(MoveRingTag::tick);
    player.saved("add_object");
}

TEST(TaskGuidePlay, LetsGoWhenNothingAnswers)
{
    Player player;
    player.pass(2s);
    // With editing switched off, the hand still points at things to move, but touching them has no
    // effect.
    player.ask([] { mapOnScreen()->setMapEditEnabled(false); });
    show(player, TaskGuideMoveItem);
    followHand(player, 2);
    player.pass(2s);
    // A guide that still held on to the touches would keep the shop from opening.
    player.tap(HUDTag::shop);
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); });
    EXPECT_FALSE(isGuided(player));
}

TEST(TaskGuidePlay, EndsAtWhatIsStillLocked)
{
    // All the things that the guides ask for are there, so the level alone stands in the way.
    Player player(farmAround(R"({"itemid": 50, "oid": 1}, {"itemid": 50, "oid": 2}, {"itemid": 100, "oid": 3},
                                {"itemid": 1001, "oid": 4}, {"itemid": 2205, "oid": 5, "x": 20, "y": 20})",
                             R"("level": 1, "experience": 0)"));
    player.pass(2s);
    // Moving and flipping open together at level 2 and share one reason; selling follows at level
    // 3.
    const std::pair<TaskGuide, const char*> cases[] = {{TaskGuideMoveItem, "Moving things opens at level 2."},
                                                       {TaskGuideFlipItem, "Moving things opens at level 2."},
                                                       {TaskGuideRemoveItem, "Selling things opens at level 3."}};
    for (const auto& [guide, reason] : cases)
    {
        show(player, guide);
        EXPECT_TRUE(player.sees(reason)) << guide;
        EXPECT_FALSE(isGuided(player)) << guide;
        if (guide == TaskGuideRemoveItem)
            player.look("guide-locked");
        // Gives the message time to go. The first two rows expect the same words, so a message
        // left over would let the second pass without one of its own.
        player.pass(5s);
    }

    // The last cake that the patisserie learns: its panel tells what it takes
    show(player, TaskGuideProduceItem, 2224);
    // The way to the machine is shown although the cake can't be made yet; the guide ends at the
    // panel.
    followHand(player, 3);
    player.look("guide-locked-cake");
    EXPECT_FALSE(isGuided(player));
    EXPECT_TRUE(player.sees("Birthday cake"));
}

TEST(TaskGuidePlay, LetsGoOfWhoeverGoesElsewhere)
{
    // The tag of the button that closes the shop.
    constexpr int closeShop = 1;
    // The objects 2 to 6 are listed under the house's decorations, so they are in the warehouse
    // and only the tree, object 1, stands on the farm.
    Player player(R"({"map": {"map": [{"itemid": 48, "oid": 1, "x": 27, "y": 36}, {"itemid": 1001, "oid": 2},
            {"itemid": 2403, "oid": 3}, {"itemid": 2404, "oid": 4}, {"itemid": 50, "oid": 5}, {"itemid": 2410, "oid": 6}],
        "house": {"decoration": {"2": 1, "3": 1, "4": 1, "5": 1, "6": 1}}}})");
    player.pass(2s);

    // The warehouse has a bench already, and another one is not wanted after all
    show(player, TaskGuideShop, 1001);
    // A guide to the shop ends up in the warehouse when the thing is in stock, and "x1" is the
    // single bench stored above.
    player.waitFor("Take out");
    player.waitFor("x1");
    player.look("guide-warehouse");
    EXPECT_FALSE(isGuided(player));
    player.back();
    player.pass(1s);

    // The shop has the animals that the farm lacks, and the back key closes it
    show(player, TaskGuideCollectAnimal);
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); });
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); }));

    show(player, TaskGuidePlaceBought);
    // This guide outlasts the opening of the shop, since it waits for a purchase. Closing the shop
    // without one has to end it.
    EXPECT_TRUE(isGuided(player));
    player.tap(closeShop);
    player.pass(2s);
    EXPECT_FALSE(isGuided(player));

    // No cherry tree stands here, but the shop has some
    show(player, TaskGuideFindTree);
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); });
    player.tap(closeShop);
    player.pass(2s);

    // The hand still points at the barn when the player leaves for the island
    show(player, TaskGuideBarn, 2004);
    EXPECT_TRUE(isGuided(player));
    player.tap(HUDTag::secondFarm);
    // The change of farms takes a while, and the guide must not survive it.
    player.pass(5s);
    EXPECT_FALSE(isGuided(player));
    player.tap(HUDTag::switchFarm);
    player.pass(5s);

    // The hand points at the gift box, and the player opens the menu
    show(player, TaskGuideGiftBox, 2004);
    EXPECT_TRUE(isGuided(player));
    player.tap(HUDTag::menu);
    // The player touches something other than the hand's target, and the guide gives way instead
    // of blocking the menu.
    player.pass(1s);
    EXPECT_FALSE(isGuided(player));
    player.back();
    player.pass(1s);

    // A popup covers what the hand points at
    show(player, TaskGuideFindObject, 48);
    // Checked before the popup comes; otherwise the empty point below could also mean that there
    // was no hand from the start.
    EXPECT_NE(getHandTarget(player), engine::Point());
    player.ask([]
               { controllers()->getNodeQueueManager()->pushNodeToQueue(CRatingLayer::create(), 15, 0, false, true); });
    player.waitFor("Later");
    // While the popup is open the hand is hidden, as it would point at something that can't be
    // reached.
    EXPECT_EQ(getHandTarget(player), engine::Point());
    player.tap("Later");
    player.pass(2s);

    // What wants an answer waits until the player can give one
    show(player, TaskGuidePlow);
    player.ask(
        []
        {
            getApp()->getAppContext()->setAppCategory("qms.dev.android");
            ReviewLayer::showReviewLayer();
        });
    player.pass(2s);
    // The question is held back while the hand leads, but it isn't lost: it comes once the two
    // steps are done.
    EXPECT_FALSE(player.sees("Do you like your farm?"));
    followHand(player, 2);
    player.waitFor("Do you like your farm?");
}

TEST(TaskGuidePlay, ShowsTheIslandToWhoArrives)
{
    // The tour is marked as not yet seen, and the island's own data are joined on after it.
    Player player(R"({"clientInfo": {"sec_guide": "0"}, )" + newIsland + "}");
    player.pass(2s);
    player.tap(HUDTag::secondFarm);
    player.waitFor("Your father");
    // The popup is queued while the letter is open. It has to wait for the letter and the four
    // stops of the tour, and appears only then.
    player.ask([]
               { controllers()->getNodeQueueManager()->pushNodeToQueue(CRatingLayer::create(), 15, 0, false, true); });
    player.pass(1s);
    player.look("island-letter");
    player.tap("OK");
    int picture = 0;
    // The stops in the order in which they must come; OK leads from one to the next.
    for (const char* const text : {"Shall I show you around", "takes you home", "These plots are yours", "in the mist"})
    {
        player.waitFor(text);
        player.pass(1s);
        player.look("island-tour-" + std::to_string(++picture));
        EXPECT_FALSE(player.sees("Do you like your farm?")) << "popups wait for the end of the tour";
        player.tap("OK");
    }
    player.pass(1s);
    EXPECT_FALSE(isGuided(player));
    // Now that the tour is over, the popup from the beginning gets its turn.
    player.waitFor("Later");
    player.tap("Later");
    player.pass(2s);

    // The board in the mist, and the button above it
    show(player, TaskGuideExpandSecondFarm, 1);
    player.look("guide-land");
    // Two touches, the board and then the button, open the offer of land, and that ends the guide.
    followHand(player, 2);
    player.waitFor("More land");
    EXPECT_FALSE(isGuided(player));
    player.back();
    player.pass(1s);

    // The gallery is at home
    show(player, TaskGuideGallerySet);
    // A guide whose goal is on the other farm says so and ends at once, without showing a hand.
    EXPECT_TRUE(player.sees("on the other farm"));
    EXPECT_FALSE(isGuided(player));
}

TEST(TaskGuidePlay, LeadsIntoTheGalleryAndToAFriendAndBack)
{
    // Here it is the kind of thing, not an object's id as in the test about moving.
    constexpr int mushroom = 50;
    Player player(R"({"story_data": {"110011": {}}})");
    player.pass(2s);
    show(player, TaskGuideGalleryRegister, mushroom);
    player.look("guide-gallery");
    followHand(player);
    player.waitFor("Gallery");
    EXPECT_FALSE(isGuided(player));
    player.tap(closeWindow);
    player.pass(1s);

    // The menu, the list, which the player has seen before, and there the friend whom everybody has
    player.ask([] { GameScene::sharedInstance()->showNeighborLayer(); });
    player.pass(2s);
    // Closes the list again, so that the guide has to lead there from the farm.
    player.back();
    player.pass(1s);
    show(player, TaskGuideVisitVavuzu);
    followHand(player, 2);
    player.look("guide-friend");
    EXPECT_NE(getHandTarget(player), engine::Point());
    // The button is chosen by the name next to it, as other friends may have one with the same
    // word.
    player.tapBeside("Old Oakley", "Visit");
    // Both conditions are needed: the hand can show something on the friend's farm only when its
    // loading is over too.
    player.waitFor([] { return GlobalData::instance()->isNeighbor() && !getApp()->isOnLoading(); });
    player.pass(4s);
    player.look("guide-friend-plant");
    followHand(player, 2);
    player.tap("OK");
    player.pass(4s);
    player.look("guide-friend-home");
    // The last step is the way home. The guide has to last through the visit and to end only with
    // it.
    followHand(player);
    player.waitForFarm();
    // Back at home the flag must be cleared again, or the game would still take this farm for the
    // friend's.
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isNeighbor(); }));
    EXPECT_FALSE(isGuided(player));
}
