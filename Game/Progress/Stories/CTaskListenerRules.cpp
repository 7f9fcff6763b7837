/*
 * Decides what one event, or the state the player has reached, means to one subtask, and leaves
 * the count itself with the progress handler. updateSubTaskProgress gathers handler, subtask and
 * event in a Counting and chooses by category: "action" subtasks add the amounts of fitting
 * events, while "collect" subtasks look up a rule by their type and mostly store what it reads
 * from the game. Rules pass back an optional. A bool in it is final; without one the caller adds
 * 0, so that the handler judges the count as it stands.
 */
#include "Engine/Platform/Log.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Progress/Stories/CTaskHelper.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/ISubTaskProgressHandler.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/NearestInt.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <map>
#include <optional>
#include <string_view>

namespace
{
using std::string_view;

/// A subtask, what happened, and where the count is kept. Each rule answers whether the subtask is complete, or nothing
/// when it has no say.
struct Counting
{
    // The references and the string views below own nothing, so a Counting must not outlive the
    // handler, subtask and event it was built from. Members are initialised in the order of
    // declaration, so subTask has to stay above the fields that read it.
    ISubTaskProgressHandler& progress;
    const SubTaskData& subTask;
    const QMEvent& event;

    const int index = subTask.getId();
    const int total = subTask.getTotal();
    const string_view action = subTask.getAction();
    const string_view filter = subTask.getFilter();
    const string_view type = subTask.getType();
    const string_view properties = subTask.getProperties();

    // Passes the subtask's total along, so that the handler can tell whether it is reached. An
    // amount of 0 serves as a plain question.
    bool count(int amount) const { return progress.addCollected(index, amount, total); }
    bool count() const { return count(event.count); }
    // Hands over the value itself and not an increase, even when it is below the present count.
    bool set(int value) const { return progress.setCollected(index, value, total); }
    // Keeps the highest value seen: with 5 counted, 3 changes nothing and 8 is stored. It gives no
    // verdict, so the rules that use it return nothing and the caller asks with count(0).
    void raiseTo(int value) const
    {
        if (progress.getCollected(index) < value)
            set(value);
    }
    // Reads the subtask's own text, since atoi needs a terminating zero and a string_view doesn't
    // promise one. A filter that doesn't start with a number gives 0.
    int getFilterId() const { return std::atoi(subTask.getFilter()); }
    // An empty filter fits no item, not even that of an event without one.
    bool isItem() const { return !filter.empty() && filter == event.item; }
    bool isItemOrAll(string_view all) const { return filter == all || isItem(); }
};
using Result = std::optional<bool>;

// The array's size is deduced, so names can be added to a table without keeping a count in step.
template <size_t size> bool isAmong(const string_view (&names)[size], const string_view name)
{
    return std::find(std::begin(names), std::end(names), name) != std::end(names);
}

/// Reads "key:value". False for any other number of parts.
bool splitPair(string_view text, std::string& key, std::string& value)
{
    // Both outputs are written only on success: "fishing_star:3" gives "fishing_star" and "3",
    // while "a:b:c" has three parts and leaves them as they were.
    std::vector<std::string> parts;
    Zentik::stringSplit(std::string(text).c_str(), ":", parts);
    if (parts.size() != 2)
        return false;
    key = parts[0];
    value = parts[1];
    return true;
}

/// What a script function answers. Nothing when it is missing.
std::optional<int> askScript(const char* script, const char* function, const CLuaHelper::Values& parameters = {})
{
    CLuaHelper::Values results;
    // The result list is read only after the call has succeeded, since front() needs at least one
    // entry.
    if (!CLuaHelper::executeGlobalFunction(script, function, parameters, results, 1))
        return std::nullopt;
    return CLuaHelper::getIntValue(results.front());
}

// Events

/// Events that count for their item.
constexpr string_view itemActions[] = {"plow_soils",
                                       "add_plant",
                                       "move_object",
                                       "add_animal",
                                       "feed_object",
                                       "sell_items",
                                       "quick_finish_producing",
                                       "cook",
                                       "recycle_product",
                                       "finish_order",
                                       "seaFoodProduce",
                                       "seaFoodGet",
                                       "beautyShopProduce",
                                       "beautyShopGet",
                                       "remove_object",
                                       "setPlayerName",
                                       "productionHouseProduce",
                                       "getProductionHouseProduct",
                                       "workshopProduce",
                                       "addTransferQueue",
                                       "getFromTransferQueue",
                                       "finishHelicopterOrder",
                                       "sf_expand",
                                       "addFarmAides",
                                       "loadfarm",
                                       "rc_increase",
                                       "rc_decrease",
                                       "mine_bomb_collect",
                                       "mine_bomb_cunsume",
                                       "castSkill",
                                       "processingSmelt",
                                       "market_buy",
                                       "coins_increase",
                                       "cruisesFinishOrder",
                                       "produce_product",
                                       "petChangeEquip",
                                       "collect_product",
                                       "spend_rp",
                                       "add_object",
                                       "buy_item",
                                       "harvest_plants",
                                       "plant_seeds"};
// These and the actions for any item below are looked at only in countItemEvent. A new name has to
// be in itemActions too, or it won't get there.
constexpr string_view transferActions[] = {"addTransferQueue", "getFromTransferQueue", "finishHelicopterOrder"};
constexpr string_view actionsForAnyItem[] = {"market_buy", "finish_order", "cruisesFinishOrder", "coins_increase"};
constexpr string_view gardenActions[] = {"flowerpotCross", "flowerpotNeighbourSet", "sellFlowerpot", "gardenTakeCare"};
constexpr string_view editorActions[] = {"map_editor_copy", "map_editor_bath_place", "map_editor_mini_map"};
// Neither filter nor properties are compared for these. It is enough that the subtask's action
// names the event.
constexpr string_view actionsThatAlwaysCount[] = {"exchangePetFood", "feedPet", "digPetChest", "petHandleOrder",
                                                  "todo_add"};

/// Collectable decorations yield goods that don't count as produced.
bool isFromCollectable(const QMEvent& event)
{
    if (event.action != "collect_product")
        return false;
    // The event carries its producer as the property "producerId". Without it, or when the store
    // doesn't know the producer, the product counts as an ordinary one.
    std::map<std::string, std::string> properties;
    propertiesToMap(event.properties.c_str(), properties);
    const auto producer = properties.find("producerId");
    const StoreData* const item =
        producer == properties.end() ? nullptr : GlobalData::instance()->getStoreData(producer->second);
    return item && item->getType() == "collectable";
}

// Goes from the special cases to the plain comparison of items, and the first rule that fits
// decides, so that an event is added once even if several would fit.
Result countItemEvent(const Counting& counting)
{
    const QMEvent& event = counting.event;
    const bool fits = counting.properties.empty() || counting.properties == event.properties;
    if (isAmong(transferActions, event.action) && counting.isItemOrAll("all") && fits)
        return counting.count();
    // The item isn't compared here: a "market_buy" event with a count of 3 adds 3 whatever was
    // bought.
    if (isAmong(actionsForAnyItem, event.action))
        return counting.count();
    // For these subtasks the filter is held against the event's properties, not its item.
    if (counting.action == "produce_product" && counting.properties == "type:collectable" && !counting.filter.empty() &&
        event.properties == counting.filter)
        return counting.count();
    if (counting.isItem() && !isFromCollectable(event))
        return counting.count();
    // Selling can also count by its proceeds: with the filter "coins", 3 products at 20 each add
    // 60.
    if (event.action != "sell_items" || counting.filter != "coins")
        return std::nullopt;
    // A product the barn doesn't know gives false rather than nothing, so the subtask is reported
    // as incomplete without asking the handler. Widening the count first keeps a whole-number
    // price from overflowing int in the multiplication.
    const ProduceData* const product = controllers()->getBarnController()->getProductData(event.item.c_str());
    return product && counting.count(nearestInt(int64_t{event.count} * product->getSellFor()));
}

// Compares the fish on the current fishing state with a condition such as "fishing_star:3". This
// only says whether the event fits; countEvent adds its amount.
bool isWantedFish(const Counting& counting)
{
    std::string key;
    std::string value;
    CFishingContext* const fishing = controllers()->getFishingController()->getContext();
    const CFishingState* const state = fishing->getFishingState();
    if (!state || !splitPair(counting.properties, key, value))
        return false;
    // Values that are words, such as "all" or the name of a kind, become 0 here. Their branches
    // compare the text instead.
    const int number = std::atoi(value.c_str());
    const CFish* const fish = state->getFish();
    const CFishConfig* const kind = fish ? fish->getConfig() : nullptr;
    // Stands before the check for a kind because "boost_fishing:all" needs no fish, just the
    // boost.
    if (key == "boost_fishing")
        return fishing->getIsFishBoosting() && (value == "all" || (kind && kind->getId() == number));
    // A kind was read from a fish, so past this point both pointers are set.
    if (!kind)
        return false;
    if (key == "fishing_fish")
        return kind->getId() == number;
    // A minimum: "fishing_star:3" accepts the weight levels 3 and 4 but not 2.
    if (key == "fishing_star")
        return kind->getWeightLevel(fish->getWeight()) >= number;
    if (key == "fishing_kind")
        return kind->getKind() == value;
    // An upper limit that is itself excluded: "fishing_taps:5" accepts a fish tapped 4 times, not
    // 5. Unknown keys end here as false.
    return key == "fishing_taps" && fish->getTappedCount() < number;
}

bool isWantedHook(const Counting& counting)
{
    std::string key;
    std::string value;
    const CFishingContext* const fishing = controllers()->getFishingController()->getContext();
    // splitPair has to come first, as it fills the key and value that the other conditions read.
    return splitPair(counting.properties, key, value) && key == "fishing_hook" && fishing->getFishingState() &&
           fishing->getCurrFishhookId() == std::atoi(value.c_str());
}

bool isWantedInGarden(const Counting& counting)
{
    std::map<std::string, std::string> required;
    std::map<std::string, std::string> event;
    propertiesToMap(counting.subTask.getProperties(), required);
    propertiesToMap(counting.event.properties.c_str(), event);
    // The subtask's properties go in as the required side, the event's as the side to be checked.
    // The filter has to agree as well, where "ignore" and "all" both accept whatever item the
    // event has.
    return (counting.filter == "ignore" || counting.isItemOrAll("all")) && isPropertiesMatchForGarden(required, event);
}

bool isWantedGift(const Counting& counting)
{
    if (!counting.isItem())
        return false;
    // For a construction, the gift counts once the building named by the filter is finished. Other
    // types than these two don't count.
    return counting.type == "default" ||
           (counting.type == "constructions" && CGameMapHelper::isBuildingFinished(counting.getFilterId()));
}

/// The events that each have a rule of their own.
bool isWanted(const Counting& counting)
{
    const QMEvent& event = counting.event;
    const string_view action = event.action;
    // isNamed accepts parts of names, so a "mine_bomb" event also comes through for a subtask with
    // "mine_bomb_collect". The exact comparison keeps it from counting there.
    if (action == "mine_bomb")
        return counting.action == "mine_bomb";
    // "fertilize" in the filter takes the place of "all" and accepts whatever was fertilized.
    if (action == "fertilize")
        return counting.isItemOrAll("fertilize");
    if (action == "water_tree" || action == "friend_fertilize")
        return counting.filter == action;
    // Both item and properties must agree, and an event without properties doesn't count even if
    // the subtask has none either.
    if (action == "refill_object" || action == "collect_surprise")
        return counting.isItem() && !event.properties.empty() && counting.properties == event.properties;
    if (action == "use_gift")
        return isWantedGift(counting);
    if (action == "fish")
        return isWantedFish(counting);
    if (action == "beginFish")
        return isWantedHook(counting);
    if (isAmong(gardenActions, action))
        return isWantedInGarden(counting);
    if (isAmong(editorActions, action))
        return counting.filter == "ignore" || counting.isItemOrAll("all");
    if (action == "resort_building_order")
        return counting.isItem();
    // Events without a rule end here and don't count, so a new event needs an entry in this
    // function or in itemActions.
    return action == "plow_water_soil" || isAmong(actionsThatAlwaysCount, action);
}

bool isDish(const Counting& counting)
{
    // The two names share no common part, so isNamed would miss this pair. Both countEvent and the
    // early exit in updateSubTaskProgress rely on this exception.
    return counting.event.action == "stove_cook" && counting.action == "stoveClaimProduct";
}

/// Whether the subtask's action names that of the event.
bool isNamed(const Counting& counting)
{
    // The subtask's action may be longer than the event's, not the other way round. The empty name
    // is ruled out first because find would report it in every text.
    return !counting.event.action.empty() && counting.action.find(counting.event.action) != string_view::npos;
}

// Returns nothing when the event doesn't fit, which leaves the count as it is.
Result countEvent(const Counting& counting)
{
    const QMEvent& event = counting.event;
    if (!isNamed(counting))
    {
        // Without a filter, the subtask's properties name the dish that is left out: "a" against
        // an event with "a" doesn't count, against "b" it does. Empty properties leave none out.
        const bool isOtherDish =
            counting.filter.empty() && (counting.properties.empty() || counting.properties != event.properties);
        return isDish(counting) && (counting.isItem() || isOtherDish) ? Result(counting.count()) : std::nullopt;
    }
    // Item events are settled here and don't reach isWanted, even when no item rule fits.
    if (isAmong(itemActions, event.action))
        return countItemEvent(counting);
    if (!isWanted(counting))
        return std::nullopt;
    // Watering plowed soil counts once per event, whatever amount the event gives.
    return counting.count(event.action == "plow_water_soil" ? 1 : event.count);
}

/// Activities whose scripts aren't ready don't count.
bool isActivityReady(int storyId)
{
    GlobalData* const data = GlobalData::instance();
    // The script's answer is read from this shared number, so an old value must be cleared before
    // the call. Only a call that returns true and leaves 0 means not ready; an untouched -1 lets
    // the activity count.
    data->setTempInt(-1);
    return !getApp()->getLuaService()->callLuaFunctionWithInt("more_activities/controller.lua",
                                                              "more_activities_IsActivityStoryReady", storyId) ||
           data->getTempInt() != 0;
}

// What the player has

bool isHome()
{
    return GlobalData::instance()->isMyFarm();
}

bool isHomeOn(SceneType scene)
{
    return isHome() && currentScene() == scene;
}

/// What stands on one farm doesn't count for a story of the other.
bool isOnFarmOf(const Counting& counting)
{
    // A subtask whose story isn't found counts on either farm, as long as the player is at home.
    const TaskData* const story = CTaskService::instance()->getStoryData(counting.subTask.getStoryId());
    return isHome() && (!story || controllers()->getSceneManager()->isAvailableForCurrentScene(story->getSceneMask()));
}

bool isWorkingHomeOn(SceneType scene)
{
    return isHome() && controllers()->getSceneManager()->getCurrentWorkingScene() == scene;
}

// Stores present values, so the event's own amount plays no part. A filter without a rule, or one
// whose place doesn't fit, leaves the count alone.
Result readPlayer(const Counting& counting)
{
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const string_view filter = counting.filter;
    if (filter == "coins")
        return counting.set(player->getGold());
    if (filter == "level" && isHome())
        return counting.set(player->getLevel());
    if (filter == "neighbor")
        return counting.set(CNeighborList::sharedNeighborList()->getPermanentNeighborsCount());
    // The map's size belongs to the loaded farm, so it is read only while the main one is being
    // worked on.
    if (filter == "size_x" && isWorkingHomeOn(SceneTypeDefault))
        return counting.set(static_cast<int>(GlobalData::instance()->getCurrentMapSize().width));
    if (filter == "max_batch_num")
        return counting.set(
            controllers()->getBatchProducingController()->getContext()->getLevelupContext()->getCurrentLevel());
    if (filter == "dp")
        return counting.set(player->getDevelopPoints());
    return std::nullopt;
}

Result readMap(const Counting& counting)
{
    if (!isOnFarmOf(counting))
        return std::nullopt;
    // Roads are counted by their own controller and need no id, so this comes before the filter is
    // read as a number.
    if (counting.properties == "type:road")
        return counting.set(RoadController::sharedInstance()->getRoadsCountInMap());
    const int id = counting.getFilterId();
    const StoreData* const item = GlobalData::instance()->getStoreData(id);
    // An animal with an add-on is counted by the add-on's id: if animal 10 has add-on 25, the map
    // is searched for 25. Unknown items and others without one are counted by their own id.
    const int addOn = item && item->getType() == "animals" ? item->getAddOn() : 0;
    return counting.set(addOn > 0 ? CGameMapHelper::getItemCount(addOn, true)
                                  : CGameMapHelper::getItemCount(id, false));
}

Result readBuildings(const Counting& counting)
{
    if (!isOnFarmOf(counting) || counting.action != "finish_invite_object")
        return std::nullopt;
    // Without an item the event is no more than a request to look again, so the finished buildings
    // are counted afresh.
    if (counting.event.item.empty())
        return counting.set(CGameMapHelper::getBuildingFinishedCount(counting.getFilterId()));
    // A building that has just been finished is added to the count instead. Events for other
    // buildings change nothing.
    if (counting.isItem() && counting.event.action == counting.action)
        return counting.count();
    return std::nullopt;
}

Result readBarn(const Counting& counting)
{
    const ProduceData* const product = controllers()->getBarnController()->getProductData(counting.subTask.getFilter());
    // A product the barn doesn't know is stored as 0, not skipped.
    return counting.set(product ? product->getNum() : 0);
}

Result readWarehouse(const Counting& counting)
{
    if (counting.filter != "level" || !isOnFarmOf(counting))
        return std::nullopt;
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    // Without a warehouse the level is stored as 0.
    return counting.set(warehouse ? warehouse->getLevel() : 0);
}

Result readIslandTile(const Counting& counting)
{
    if (!isHomeOn(SceneTypeSecondFarm))
        return std::nullopt;
    // Filters number the tiles from 1, the controller from 0: "5" asks for tile 4. The answer is
    // stored as 1 or 0.
    return counting.set(controllers()->getMapTileController(0)->isUnlocked(counting.getFilterId() - 1));
}

Result readBuildingArea(const Counting& counting)
{
    if (!isHomeOn(SceneTypeDefault))
        return std::nullopt;
    GameMapExpandBlock* const block = controllers()->getMapTileController(0)->getGameMapExpandBlock();
    // Numbered from 1 in the filter as well. A missing block or tile counts as locked and stores
    // 0.
    const GameMapExpandTile* const tile = block ? block->getTile(counting.getFilterId() - 1) : nullptr;
    return counting.set(tile && tile->isUnlocked());
}

Result readGallery(const Counting& counting)
{
    if (!isHome())
        return std::nullopt;
    CCollectionHouse* const gallery = CCollectionHouse::sharedInstance();
    // Points are a sum and have no id, so they are handled before the filter is read. The other
    // types store 1 or 0, and a single item must be rewarded as well as registered.
    if (counting.type == "gallery_points")
        return counting.set(gallery ? gallery->getCurrentPoints() : 0);
    const int id = counting.getFilterId();
    return counting.set(gallery && (counting.type == "gallery_set" ? gallery->isSetRegistered(id)
                                                                   : gallery->isItemRegisteredAndRewarded(id)));
}

Result readLandscape(const Counting& counting)
{
    // Runs for events about "lsp" and for those without an action, which ask for a general look.
    // Other events leave the stored value as it was.
    if (!isHomeOn(SceneTypeDefault) || (counting.event.item != "lsp" && !counting.event.action.empty()))
        return std::nullopt;
    int roads = 0;
    int landscape = 0;
    RoadController::sharedInstance()->getRoadCountAndLandscape(roads, landscape);
    return counting.set(landscape);
}

Result readPetLevel(const Counting& counting)
{
    constexpr int unreachable = 9999;
    std::string key;
    std::string level;
    const bool hasLevel = splitPair(counting.properties, key, level);
    // Without a readable "key:level" pair, 9999 is asked for. The key itself isn't checked.
    counting.raiseTo(CTaskHelper::getPetNumEGLevel(hasLevel ? std::atoi(level.c_str()) : unreachable));
    return std::nullopt;
}

Result readPetNpc(const Counting& counting)
{
    // Stored as 1 of 1, whatever total the subtask has. While the answer is no, nothing is
    // written, so an earlier count stays.
    if (CLuaHelper::askBool("npc_system/controller.lua", "npc_hasNPCEverExisted"))
        counting.progress.setCollected(counting.index, 1, 1);
    return std::nullopt;
}

/// The scripts' number, where they have one.
Result setFrom(const Counting& counting, const std::optional<int>& answer)
{
    // A missing script must not wipe the count, so nothing is stored then. Either way the verdict
    // comes from the caller's count(0).
    if (answer)
        counting.set(*answer);
    return std::nullopt;
}

Result readPlots(const Counting& counting)
{
    // Planted and empty plots together make the total: 12 with seeds and 8 of bare soil give 20.
    // As the count is only raised, plots removed later don't take it back.
    if (isWorkingHomeOn(SceneTypeDefault))
        counting.raiseTo(CGameMapHelper::getAreasByType("seeds")->count() +
                         CGameMapHelper::getAreasByType("soil")->count());
    return std::nullopt;
}

struct StateRule
{
    string_view type;
    // A plain function pointer, so the lambdas in the table must not capture anything.
    Result (*read)(const Counting& counting);
};

// Searched from the top by the exact type, so a second entry with the same type would not be
// reached. Lambdas that return both a bool and nullopt need the written Result, as the two have no
// common type to deduce. For "skill_upgrade_times" the larger of stored and present number wins,
// so a lower present number doesn't reduce the count.
constexpr StateRule stateRules[] = {
    {"user", readPlayer},
    {"current_user", readPlayer},
    {"map", readMap},
    {"constructions", readBuildings},
    {"barn", readBarn},
    {"current_barn", readBarn},
    {"warehouse", readWarehouse},
    {"sf_expand",
     [](const Counting& c) -> Result
     {
         // Tiles of the second farm can be counted only while the player is there; elsewhere the
         // last count stays.
         if (!isHomeOn(SceneTypeSecondFarm))
             return std::nullopt;
         return c.set(controllers()->getMapTileController(0)->getUnlockTileCount());
     }},
    {"sf_expand_exist", readIslandTile},
    {"building_area_exist", readBuildingArea},
    {"machine_mastery",
     [](const Counting& c) -> Result
     { return c.set(GlobalData::instance()->getPlayerData()->getMachineMastery(c.getFilterId())); }},
    {"gallery_register", readGallery},
    {"gallery_points", readGallery},
    {"gallery_set", readGallery},
    {"garden_map",
     [](const Counting& c) -> Result
     {
         if (!isHomeOn(SceneTypeSecondFarm))
             return std::nullopt;
         return c.set(CGarden::sharedInstance()->getPotCount(c.subTask.getProperties()));
     }},
    {"skill_upgrade_times",
     [](const Counting& c) -> Result
     { return c.set(std::max(c.progress.getCollected(c.index), SkillManager::sharedInstance()->getUpgradeTimes())); }},
    {"sterile_box",
     [](const Counting& c) -> Result { return c.set(controllers()->getLabBarnController()->getCurrentLevel()); }},
    {"pet_road",
     [](const Counting& c) -> Result
     {
         // Keeps the largest number seen on the road at one time, so pets that leave it later
         // don't lower the count.
         c.raiseTo(CTaskHelper::getPetNumOnRoad());
         return std::nullopt;
     }},
    {"petNpc", readPetNpc},
    {"lsp", readLandscape},
    {"petLevel", readPetLevel},
    {"water_map",
     [](const Counting& c) -> Result
     {
         // An empty filter would be read as id 0, so the script isn't asked then.
         if (!c.filter.empty())
             c.set(CLuaHelper::askBool("resort/controller.lua", "Resort_IsTileUnlockedById", {c.getFilterId()}));
         return std::nullopt;
     }},
    {"resort_point",
     [](const Counting& c) { return setFrom(c, askScript("resort/controller.lua", "Resort_GetPoint")); }},
    {"hotel_level",
     [](const Counting& c) { return setFrom(c, askScript("resort/controller.lua", "Resort_GetLevel")); }},
    {"vavuzu_map",
     [](const Counting& c)
     {
         // Away from home the script isn't asked, and the count stays as it was.
         return isHome()
                    ? setFrom(c, askScript("vavuzu/controller.lua", "vavuzu_getFurnitureCountOnMap", {c.getFilterId()}))
                    : std::nullopt;
     }},
    {"room_point", [](const Counting& c)
     { return isHome() ? setFrom(c, askScript("vavuzu/controller.lua", "vavuzu_getRoomPoint")) : std::nullopt; }},
    {"total_plots", readPlots},
    {"get_animal",
     [](const Counting& c) -> Result
     {
         // Only raises the count, so animals that disappear from the farm later don't undo it.
         if (isOnFarmOf(c))
             c.raiseTo(CGameMapHelper::getTaskAnimalCount(c.getFilterId()));
         return std::nullopt;
     }},
};

Result readState(const Counting& counting)
{
    const auto* const rule = std::find_if(std::begin(stateRules), std::end(stateRules),
                                          [&](const StateRule& other) { return other.type == counting.type; });
    // A type without a rule leaves the decision to the caller.
    return rule == std::end(stateRules) ? std::nullopt : rule->read(counting);
}
}

// Works for one subtask and one event, and changes the count through the handler alone. Action
// events are first sorted out by name, which needs no script. If the name doesn't fit, the scripts
// are asked only when the subtask is already complete.
bool CTaskListener::updateSubTaskProgress(ISubTaskProgressHandler* handler, SubTaskData* subTask, const QMEvent& event)
{
    // Without a handler or subtask there is nothing to count, so this is reported and taken as
    // incomplete.
    if (!handler || !subTask)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "no subtask to count for");
        return false;
    }
    const Counting counting{*handler, *subTask, event};
    const string_view category = subTask->getCategory();
    Result result;
    if (category == "action")
    {
        // Each event comes by all subtasks of all stories. Asking the scripts for each takes long when there are many.
        if (!isNamed(counting) && !isDish(counting))
            return counting.count(0) && isActivityReady(subTask->getStoryId());
        // Has to come before countEvent, which would already add the amount for an activity that
        // isn't ready.
        if (!isActivityReady(subTask->getStoryId()))
            return false;
        result = countEvent(counting);
    }
    else if (category == "collect")
    {
        // The "neighbors" type isn't in the table, so it is tried once the lookup has brought
        // nothing.
        result = readState(counting);
        if (!result && counting.type == "neighbors" && counting.filter == "neighbor")
            result = counting.set(CNeighborList::sharedNeighborList()->getPermanentNeighborsCount());
    }
    // Adding 0 gets the handler's verdict without counting. Events that don't fit, rules that only
    // raise the count and unknown categories all end here.
    return result ? *result : counting.count(0);
}
