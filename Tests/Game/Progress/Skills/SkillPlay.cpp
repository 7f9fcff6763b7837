/*
 * Plays each skill in a running game, from the lab button to the goods, and compares the game's
 * own counts with the saved farm. A test usually finds an object's oid by its item, calls cast()
 * to choose the skill, then touches the target and waits until no skill runs. Many then restart,
 * leave or load another farm in the middle, because goods given over time must count once however
 * the farm is loaded. Skills aimed at the middle of the screen need the farm moved first, which
 * lookAt() and putBelow() do.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/Plants/BeesSprite.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/Pieces.h"
#include "Host/GameServer.h"
#include "Host/Phone.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace std::chrono_literals;

namespace
{
// An item id, like the other kinds of object named in the tests; getOid() turns it into the oid of
// one object on the farm.
constexpr int emptySoil = 1;
// The lab's buttons are numbered by skill: this plus the SkillId casts it, and 100 more opens its
// upgrade.
constexpr int firstButton = 20160400;
constexpr int labButton = 20160321;
constexpr int stopButton = 20160319;
constexpr int fromGiftBox = 3; ///< the button beside a material that the gift box has

bool isIdle()
{
    return !SkillManager::sharedInstance()->isRunningSkill();
}

// Only chooses the skill. No essence is spent until a target is touched, so the skill can still be
// stopped for free.
void cast(Player& player, SkillId skill)
{
    player.tap(labButton);
    player.tap(firstButton + skill);
    player.pass(1s);
}

/// Brings it into the middle of the screen, or to another part of it.
void lookAt(Player& player, int objectId, float x = 0.5f, float y = 0.5f)
{
    player.ask(
        [](int id, float toX, float toY)
        {
            sceneMoveToNode(CGameMapHelper::getAreaByObjId(id), toX, toY, 0, 0);
            return true;
        },
        objectId, x, y);
    player.pass(1s);
}

/// Moves the farm until the object lies below this place.
void putBelow(Player& player, int objectId, const engine::Point& wanted)
{
    lookAt(player, objectId);
    const engine::Point way = wanted - player.getPlace(objectId);
    const engine::Point screen = player.ask(
        []
        {
            const engine::Size window = getWindow();
            // The lower right corner less the upper left one, each a unit inside the window. The
            // window counts y upwards and the surface downwards, so both sides come out positive.
            return *Hands::toSurface({window.width - 1, 1}) - *Hands::toSurface({1, window.height - 1});
        });
    lookAt(player, objectId, 0.5f + way.x / screen.x, 0.5f - way.y / screen.y);
}

// Sends one phase of a touch by finger 0, in pixels of the surface. A press lasts until a later
// call ends or cancels it, so the time passed in between is how long the finger holds.
void touchMiddle(Player& player, phone::TouchPhase phase)
{
    player.ask(
        [](phone::TouchPhase now)
        {
            const engine::Size& surface = engine::Director::instance()->getView()->getFrameSize();
            phone::touch(now, 0, surface.width / 2, surface.height / 2);
            return true;
        },
        phase);
}

/// As the game has counted them; the server keeps its own count.
int getGoods(Player& player, int itemId)
{
    return player.ask([](int id) { return controllers()->getBarnController()->getProductCount(id); }, itemId);
}

int getOid(Player& player, int itemId)
{
    return static_cast<int>(player.findObject(itemId)["oid"].number());
}
}

TEST(SkillPlay, GasLetsWhatLiesAroundTheMiddleOfTheScreenGrow)
{
    constexpr int sunflower = 15;
    Player player;
    const int oid = getOid(player, sunflower);
    const int64_t planted = player.findObject(sunflower)["start_time"].number();
    // The gas works around the middle of the screen, so the sunflower has to be there before the
    // finger goes down.
    lookAt(player, oid);
    player.tap(labButton);
    player.pass(1s);
    player.look("skill-lab");
    player.tap(firstButton + SkillIdRipeningGas);
    player.pass(1s);
    player.look("skill-ripening");
    touchMiddle(player, phone::TouchPhase::Began);
    player.pass(1.2s);
    touchMiddle(player, phone::TouchPhase::Ended);
    player.pass(0.7s);
    player.look("skill-ripened");
    player.saved("castSkill");
    player.waitFor([] { return isIdle(); });
    // Growth is hastened by moving the start of the plant into the past, so a smaller time means a
    // riper plant.
    EXPECT_LT(player.findObject(sunflower)["start_time"].number(), planted);
}

TEST(SkillPlay, PowderMakesOnePlotCheaper)
{
    Player player;
    const int plot = getOid(player, emptySoil);
    cast(player, SkillIdFrugalPowder);
    player.look("skill-powder");
    player.tapObject(plot);
    player.pass(1s);
    EXPECT_EQ(player.saved("castSkill")["oid"], plot);
    EXPECT_EQ(player.getFarm()["skill_system"]["essence"], 58);
    // The powder stays in hand after a plot, for use on further ones, so the cast ends only with
    // the stop button.
    EXPECT_FALSE(player.ask([] { return isIdle(); }));
    player.tap(stopButton);
    player.waitFor([] { return isIdle(); });

    // The price is also the text to tap. A tenth less than 9 is 8.1, and 8 coins are taken.
    constexpr const char* priceOfCarrots = "9";
    const int coins = player.ask(getCoins);
    player.tapObject(plot);
    player.pass(1s);
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.tapObject(plot);
    player.saved("add_plant");
    EXPECT_EQ(player.ask(getCoins), coins - 8) << "a tenth less";
}

TEST(SkillPlay, LabOpensWhenNoEssenceIsLeft)
{
    // Just enough for one cast of the powder, so the lab is opened with nothing left.
    Player player(R"({"skill_system": {"essence": 2}})");
    cast(player, SkillIdFrugalPowder);
    player.tapObject(getOid(player, emptySoil));
    player.saved("castSkill");
    player.tap(stopButton);
    // Makes the lab open from the saved state rather than from what the running game remembers.
    player.restart();
    player.tap(labButton);
    player.waitFor(firstButton + SkillIdFrugalPowder);
}

TEST(SkillPlay, ZapperHarvestsATreeForGood)
{
    constexpr int appleTree = 48;
    constexpr int apples = 2048;
    Player player;
    const int before = getGoods(player, apples);
    const int tree = getOid(player, appleTree);
    player.pinch(640, 360, 1.7f); // from near, what grows at the land's edge comes into the middle of any screen
    // The finger presses the middle of the screen, so the farm is moved to bring the tree there.
    putBelow(player, tree, {640, 400});
    cast(player, SkillIdTreeZapper);
    player.look("skill-zapper-aim");
    touchMiddle(player, phone::TouchPhase::Began);
    player.pass(1s);
    // A press that is cancelled after a second must not fire later, so three more seconds pass
    // before the apples are counted. The next press is held long enough for the shot.
    touchMiddle(player, phone::TouchPhase::Cancelled);
    player.pass(3s);
    EXPECT_EQ(getGoods(player, apples), before) << "no finger holds it any more";
    touchMiddle(player, phone::TouchPhase::Began);
    player.pass(2.7s);
    player.look("skill-zapper-shot");
    touchMiddle(player, phone::TouchPhase::Ended);
    player.waitFor([] { return isIdle(); });
    player.look("skill-zapper-done");
    EXPECT_EQ(player.saved("castSkill")["oid"], tree);
    EXPECT_EQ(getGoods(player, apples), before + 3);
    // The game and the server count goods separately, so both have to show the same 3 apples.
    EXPECT_EQ(player.getFarm()["storage"]["2048"], before + 3);
    EXPECT_TRUE(player.ask([](int id) { return CGameMapHelper::getAreaByObjId(id) == nullptr; }, tree));
}

TEST(SkillPlay, MachineProducesAtOnce)
{
    constexpr int bakery = 10;
    constexpr int bread = 2110;
    Player player;
    const int before = getGoods(player, bread);
    cast(player, SkillIdInstantProduce);
    player.look("skill-produce");
    player.tapObject(getOid(player, bakery));
    player.waitFor([] { return isIdle(); });
    // The product is sent as a text, not as a number.
    EXPECT_EQ(player.saved("castSkill")["product"], std::to_string(bread));
    EXPECT_EQ(getGoods(player, bread), before + 3);
    // Loads the farm anew, so bread that only the running game had counted would be missing below.
    player.restart();
    EXPECT_EQ(getGoods(player, bread), before + 3);
}

TEST(SkillPlay, BeesBringHoneyFromRipeCrops)
{
    constexpr int hive = 45;
    constexpr int honey = 46;
    Player player;
    const int before = getGoods(player, honey);
    cast(player, SkillIdBees);
    player.look("skill-bees");
    player.tapObject(getOid(player, hive));
    player.pass(2s);
    player.look("skill-bees-flying");
    player.waitFor([] { return isIdle(); });
    // The cast names the objects it used, and a third one has to be among them, as 3 honey come of
    // it.
    EXPECT_TRUE(player.saved("castSkill")["objects"][2]);
    EXPECT_EQ(getGoods(player, honey), before + 3);
    EXPECT_EQ(player.getFarm()["storage"]["46"], before + 3);
}

TEST(SkillPlay, BeesThatAreCalledHomeKeepTheirHoney)
{
    constexpr int hive = 45;
    Player player;
    player.pass(6s);
    // Waits for the moment at which honey could get lost: the bees are on their way home and
    // already carry it.
    player.waitFor(
        []
        {
            const auto* const house = dynamic_cast<MakerUI*>(CGameMapHelper::getArea(hive));
            return house && house->getBees()->comingBack() && house->getBees()->carryingHoney();
        });
    player.ask(
        []
        {
            // Both calls are made in one go, so the skill is cancelled before the bees can do
            // anything for it.
            SkillManager::sharedInstance()->runSkill(SkillIdBees, engine::Dictionary::create());
            SkillManager::sharedInstance()->cancelRunningSkill();
            return true;
        });
    player.pass(65s);
    // With the honey kept, a tap on the hive after this time collects it.
    player.tapObject(getOid(player, hive));
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], 46);
}

TEST(SkillPlay, HungryAnimalGivesItsNextProductsWithoutFood)
{
    constexpr int cow = 5;
    constexpr int milk = 2105;
    Player player;
    const int animal = getOid(player, cow);
    const int before = getGoods(player, milk);
    cast(player, SkillIdWildHunger);
    player.look("skill-hunger");
    player.tapObject(animal);
    EXPECT_EQ(player.saved("castSkill")["oid"], animal);
    player.waitFor([] { return isIdle(); });
    // Some products are out by now and others still to come, which is when a fresh start would
    // give too many.
    player.pass(30s);
    // Picked up and put down again, it doesn't begin anew.
    player.ask(
        [](int id)
        {
            AreaBase* const cow = CGameMapHelper::getAreaByObjId(id);
            // Moves the cow to the place where it already stands, which is enough to go through
            // being picked up and put down.
            mapOnScreen()->tryMoveAreaBase(cow, cow->getPosAtLocalMap());
        },
        animal);
    player.pass(2min);
    // Still 3 in all, in spite of the move; after the restart the count must be the same and the
    // hunger over.
    EXPECT_EQ(getGoods(player, milk), before + 3);
    player.restart();
    EXPECT_EQ(getGoods(player, milk), before + 3);
    EXPECT_EQ(player.getFarm()["storage"]["2105"], before + 3);
    EXPECT_FALSE(
        player.ask([](int id) { return CGameMapHelper::getAreaByObjId(id)->getIsWildHungerEnabled(); }, animal));
}

TEST(SkillPlay, AHungryFlockTakesItsTimeForEachProduct)
{
    constexpr int henHouse = 11;
    constexpr int egg = 2111;
    Player player;
    const int house = getOid(player, henHouse);
    const int before = getGoods(player, egg);
    lookAt(player, house);
    cast(player, SkillIdWildHunger);
    player.tapObject(house);
    player.waitFor([] { return isIdle(); });
    // In 45 seconds two eggs are due at one in 20, but only one at the hens' own pace.
    player.pass(45s); // one egg comes every 20 seconds, though hens lay one in 30
    EXPECT_EQ(getGoods(player, egg), before + 2);
}

TEST(SkillPlay, WhatAHungryAnimalGaveMeanwhileComesOnce)
{
    constexpr int cow = 5;
    constexpr int milk = 2105;
    Player player;
    const int before = getGoods(player, milk);
    cast(player, SkillIdWildHunger);
    player.tapObject(getOid(player, cow));
    player.waitFor([] { return isIdle(); });
    // All the milk falls due while the game is away. It has to be there on return, and the two
    // minutes that follow must not bring it again.
    player.leave(10min);
    player.waitForFarm();
    player.pass(2min);
    EXPECT_EQ(getGoods(player, milk), before + 3);
}

TEST(SkillPlay, WhatAHungryAnimalGaveCanBeSoldAtOnce)
{
    constexpr int cow = 5;
    constexpr int milk = 2105;
    Player player;
    cast(player, SkillIdWildHunger);
    player.tapObject(getOid(player, cow));
    player.waitFor([] { return isIdle(); });
    player.pass(2min);
    player.ask(
        []
        {
            BarnController* const barn = controllers()->getBarnController();
            barn->sellItemInBarn(barn->getProductData(milk), 100);
            return true;
        });
    player.saved("sell_partial_storage");
    // The running game would show its own count. After a restart the barn is empty only if the
    // sale, with the milk from the cast in it, was saved.
    player.restart();
    EXPECT_EQ(getGoods(player, milk), 0);
}

TEST(SkillPlay, MachineGivesGoodsOutOfNowhere)
{
    constexpr int bakery = 10;
    constexpr int bread = 2110;
    Player player(R"({"skill_system": {"skills": {"33": {"level": 2, "paid": {}}}}})");
    const int before = getGoods(player, bread);
    cast(player, SkillIdOutOfNowhere);
    player.look("skill-nowhere");
    player.tapObject(getOid(player, bakery));
    player.waitFor([] { return isIdle(); });
    EXPECT_EQ(getGoods(player, bread), before + 2);
    EXPECT_EQ(player.getFarm()["storage"]["2110"], before + 2);
}

TEST(SkillPlay, ACastThatTheServerRefusesCostsNothing)
{
    constexpr int bakery = 10;
    Player player;
    player.pass(2s);
    cast(player, SkillIdOutOfNowhere);
    player.allowInLog("Not today.");
    // Refuses the request that carries the cast and lets the others through, as an empty result
    // leaves them to the server. The error is filed under the method_id of the first queued
    // action, which ties it to that cast.
    player.getServer().answerEach(
        [](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            if (request.body.find("castSkill") == std::string::npos)
                return {};
            const Json sent = Json::parse(request.body)["data"][1]["queue"][0];
            return GameServer::Answer{.status = 200,
                                      .body = R"({"errorinfo": [], "result_map": {")" + sent["method_id"].text() +
                                              R"(": {"error": "Not today."}}})"};
        });
    player.tapObject(getOid(player, bakery));
    player.waitFor("Not today.");
    // Takes the refusal away again, so that later requests reach the server as usual.
    player.getServer().answerEach({});
    player.waitFor([] { return isIdle(); });
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(SkillPlay, GoodsOfACastCountOnceWhenAnotherFarmLoadsMeanwhile)
{
    // Each skill is paired with an item that it works on. All four are cast in one game, one after
    // another, so goods that one leaves unsettled would also show in the checks of the next.
    const struct
    {
        SkillId skill;
        int target; ///< an item
    } casts[] = {{SkillIdInstantProduce, 10}, {SkillIdBees, 45}, {SkillIdOutOfNowhere, 10}, {SkillIdWildHunger, 5}};
    Player player(R"({"server": {"switches": {"fast_scene_switch": false}}})");
    player.pass(2s);
    for (const auto& [skill, target] : casts)
    {
        SCOPED_TRACE("skill " + std::to_string(skill));
        cast(player, skill);
        player.tapObject(getOid(player, target));
        // Short enough that goods may still be under way when the farm is left.
        player.pass(2s);
        goToIsland(player);
        EXPECT_EQ(findDisagreement(player), "");
        player.pass(25s);
        goHome(player);
        EXPECT_EQ(findDisagreement(player), "") << "at home again";
    }
}

TEST(SkillPlay, AnAnimalThatWasHungryBeforeARestartGivesNoGoodsTwice)
{
    constexpr int cow = 5;
    Player player;
    cast(player, SkillIdWildHunger);
    player.tapObject(getOid(player, cow));
    player.waitFor([] { return isIdle(); });
    // The cow is still hungry at this point, so its remaining milk has to be taken up from the
    // saved farm. The trip to the island then lets it fall due while another farm is on the
    // screen.
    player.restart();
    player.pass(25s);
    goToIsland(player);
    player.pass(2min);
    EXPECT_EQ(findDisagreement(player), "");
    goHome(player);
    player.pass(1min);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(SkillPlay, AStoryCountsAnEggThatIsLaidWhileTheFarmLoads)
{
    constexpr int henHouse = 11;
    Player player(R"({"level": 8, "experience": 1450, "story_data": {"401": {}}})");
    player.pass(1s);
    cast(player, SkillIdWildHunger);
    player.tapObject(getOid(player, henHouse));
    player.waitFor([] { return isIdle(); });
    player.ask([] { getApp()->startLightLoad(false); });
    // Waits for the short time in which the new map already has its hungry hens running while the
    // game still counts as loading.
    player.waitFor(
        []
        {
            GameMap* const map = GameScene::sharedFirstInstance()->getGameMapLayer();
            const auto isHungry = [](AreaBase* object)
            { return object->isRunning() && object->getIsWildHungerEnabled(); };
            return getApp()->isOnLoading() && map && std::ranges::any_of(map->getObjects(), isHungry);
        });
    constexpr double untilTheNextEggs = 45;
    // Runs as one long frame, so at one egg in 20 seconds two fall due before the loading can end.
    player.ask([] { Hands::get().runFrame(untilTheNextEggs); });
    player.waitForFarm();
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(SkillPlay, WhatLiesOverTheFarmKeepsItsTouchesWhileASkillWaits)
{
    // Seven skills, each with an item it could work on, so a touch that got through to the farm
    // would spend essence.
    const struct
    {
        SkillId skill;
        int target;
    } cases[] = {{SkillIdBees, 45},        {SkillIdInstantProduce, 10}, {SkillIdFrugalPowder, emptySoil},
                 {SkillIdTreeZapper, 48},  {SkillIdRipeningGas, 15},    {SkillIdWildHunger, 5},
                 {SkillIdOutOfNowhere, 10}};
    constexpr engine::Point barn{464, 280}; // between two kinds of goods
    Player player;
    const auto getEssence = [] { return SkillManager::sharedInstance()->getEssencePoints(); };
    const int essence = player.ask(getEssence);
    for (const auto& [skill, target] : cases)
    {
        SCOPED_TRACE(skill);
        const int oid = getOid(player, target);
        lookAt(player, oid);
        cast(player, skill);
        // Puts the target right under the barn button, so that a tap passing through the button
        // would hit it.
        putBelow(player, oid, waitForPlace(player, HUDTag::barn));
        player.tap(HUDTag::barn);
        player.pass(1s);
        putBelow(player, oid, barn);
        // Held longer than the gas and the zapper need in their own tests, so that skills which
        // wait for a long press would go off too.
        player.hold(barn.x, barn.y, 3s);
        EXPECT_EQ(player.ask(getEssence), essence) << "in the barn";
        player.tap(stopButton);
        EXPECT_FALSE(player.ask([] { return isIdle(); })) << "the barn covers the cross";
        // Several panels may lie over one another, so it goes back until the barn is gone.
        while (player.sees("Your barn")) // and may show what was tapped there
        {
            player.back();
            player.pass(1s);
        }
        // Now the target lies under the stop button: the tap has to end the skill without casting
        // it there.
        putBelow(player, oid, waitForPlace(player, stopButton));
        player.tap(stopButton);
        player.pass(1s);
        EXPECT_TRUE(player.ask([] { return isIdle(); }));
        EXPECT_EQ(player.ask(getEssence), essence);
    }
}

TEST(SkillPlay, SkillRisesByMaterials)
{
    constexpr int upgradeButton = firstButton + 100 + SkillIdTreeZapper;
    // As many pieces as the upgrade asks for, so the gift box alone can fill this material.
    Player player(R"({"gifts": {"3201": 3}})");
    player.tap(labButton);
    player.tap(upgradeButton);
    player.pass(1s);
    player.look("skill-upgrade");
    player.tap(fromGiftBox);
    player.tap("OK");
    player.pass(1s);
    player.look("skill-upgrade-used");
    player.restart();
    // Sets aside what was saved for the gift, so that the material looked up below is the coins.
    player.takeSaved();
    player.tap(labButton);
    player.tap(upgradeButton);
    // The pieces used before the restart are still counted, and the coins are all that is left to
    // pay.
    player.waitFor("3 / 3");
    player.tap("Pay");
    player.pass(1s);
    EXPECT_EQ(player.saved("addUpgradeSkillMaterial")["item_id"], "coins");
    EXPECT_EQ(player.getFarm()["skill_system"]["skills"]["11"]["level"], 2);
}
