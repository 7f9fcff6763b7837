/*
 * Manages the farm's road and pond pieces, both by item kind and as single objects. Registered
 * item ids, filled by parseRoadConfig or by script, feed the questions about road unlock levels;
 * ponds are told by their id range instead. Pieces taken off the map wait in m_storedRoads, a list
 * of object ids per item, while separate request methods record the moves as farm actions, so a
 * caller must keep both in step. Questions about pets, visitors and boxes go to Lua, and the
 * binding at the end offers methods of this class to scripts in turn.
 */
#include "Game/Farm/Map/Roads/RoadController.h"

#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/HUDRoadsEditPanel.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <iterator>

namespace
{
// Both ends count as ponds: 40002 is one, 40003 is not.
constexpr int firstPondId = 39999;
constexpr int lastPondId = 40002;
constexpr int nativeRoadIds[] = {1008, 590015, 590016, 590128, 590174, 590194, 598001, 598002};
// Start value of the search for the lowest level, and so the answer while no road item is
// registered.
constexpr int neverUnlocked = 1000;
constexpr int farmOnScreen = 0;

constexpr const char* petScript = "pet_system/controller.lua";
constexpr const char* npcScript = "npc_system/controller.lua";

StoreData* itemOf(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

/// Yes, unless the script says otherwise.
bool isAllowed(const char* script, const char* function, const CLuaHelper::Values& arguments = {})
{
    return CLuaHelper::askBool(script, function, arguments, true);
}

/// The numbers that a script answers; all 0 when it answers fewer.
std::vector<int> askNumbers(const char* script, const char* function, int count)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction(script, function, answers, count);
    // Starts as zeros and is filled only if enough answers came, so callers may read any index
    // below count.
    std::vector<int> numbers(static_cast<size_t>(count));
    if (answers.size() >= numbers.size())
        std::transform(answers.begin(), answers.begin() + count, numbers.begin(),
                       [](const engine::LuaValue& answer) { return CLuaHelper::getIntValue(answer); });
    return numbers;
}

/// How many pets, visitors and boxes are on the map.
std::vector<int> countWalkers()
{
    return askNumbers(petScript, "PetSystem_getPetNpcBoxNum", 3);
}

engine::Node* askNode(const char* function)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction(petScript, function, answers, 1);
    // No answer, an answer that is no object and an object that is no Node all end as null.
    const auto* const answer = answers.empty() ? nullptr : answers.front().as<engine::LuaValue::Instance>();
    return answer ? dynamic_cast<engine::Node*>(answer->object.get()) : nullptr;
}

void saveWarehouseMove(const char* method, engine::Dictionary* parameters)
{
    // The action is saved before the controller hears of it. The event carries the method name and
    // 0, not the piece's id.
    saveFarmAction(method, parameters);
    EventReactController::sharedInstance()->mapObjEdited(0, method);
}
}

RoadController* RoadController::sharedInstance()
{
    static Zentik::Lasting<RoadController> one;
    return one.get();
}

RoadController::RoadController() = default;
RoadController::~RoadController() = default;

// Items

void RoadController::registerRoadsObjectItemId(int itemId)
{
    // An item without store data stays out of the set as well, so it can still be registered once
    // its data exists. The set drops duplicates and the vector keeps the order of registration.
    if (itemOf(itemId) && m_roadItemIdSet.insert(itemId).second)
        m_roadItemIds.push_back(itemId);
}

void RoadController::parseRoadConfig(Zentik::IDataObject* list)
{
    // Adds to what is registered; a second list does not replace the first.
    for (Zentik::IDataObject* const itemId : Zentik::DataElements(list))
        registerRoadsObjectItemId(itemId->getInt32(0));
}

void RoadController::getRoadsObjectItemIds(std::vector<int>& itemIds)
{
    itemIds = m_roadItemIds;
}

bool RoadController::isRoadsObjectItemId(int itemId)
{
    return m_roadItemIdSet.count(itemId) > 0;
}

bool RoadController::isPondObjectItemId(int itemId)
{
    return itemId >= firstPondId && itemId <= lastPondId;
}

bool RoadController::isValidPond(AreaData* record)
{
    return record && isPondObjectItemId(record->getId());
}

bool RoadController::isNativeRoadItemId(int itemId)
{
    return std::find(std::begin(nativeRoadIds), std::end(nativeRoadIds), itemId) != std::end(nativeRoadIds);
}

// An unknown item answers 0 here, yet isRoadsEnabled refuses it, so a level of 0 doesn't prove
// that the item can be used.
int RoadController::getRoadsUnlockLevel(int itemId)
{
    const StoreData* const item = itemOf(itemId);
    return item ? item->getUnlockLevel() : 0;
}

int RoadController::getRoadsUnlockLevel()
{
    // Levels 12, 7 and 30 give 7. Levels above 1000 can't raise the result, since the search
    // starts there.
    int lowest = neverUnlocked;
    for (const int itemId : m_roadItemIds)
        lowest = std::min(lowest, getRoadsUnlockLevel(itemId));
    return lowest;
}

bool RoadController::isRoadsEnabled(int itemId)
{
    const StoreData* const item = itemOf(itemId);
    return item && GlobalData::instance()->getPlayerData()->getLevel() >= item->getUnlockLevel();
}

bool RoadController::isRoadsEnabled()
{
    return std::any_of(m_roadItemIds.begin(), m_roadItemIds.end(),
                       [this](int itemId) { return isRoadsEnabled(itemId); });
}

int RoadController::getPondUnlockLevel()
{
    // The first pond item speaks for all of them, here and in isPondEnabled.
    return getRoadsUnlockLevel(firstPondId);
}

bool RoadController::isPondEnabled()
{
    return isRoadsEnabled(firstPondId);
}

bool RoadController::isTimeLimitedObject(int itemId)
{
    StoreData* const item = itemOf(itemId);
    const LimitConfig* const sale = item ? item->getLimitConfig() : nullptr;
    // A sale setup isn't enough: it also needs a positive limitDuration and a start time set on
    // the item.
    return sale && sale->limitDuration > 0 && item->getIntValue("limit_start_time") != 0;
}

bool RoadController::isOutOfTimeLimited(int itemId)
{
    StoreData* const item = itemOf(itemId);
    const LimitConfig* const sale = item ? item->getLimitConfig() : nullptr;
    // Without a start time and a duration the item never runs out. With a sale end of 5000, 4999
    // is still in time and 5000 is out.
    return sale && sale->startTime >= 1 && sale->duration >= 1 &&
           QMGameStateController::getServerTime() >= sale->getSaleEnd();
}

// Pieces in store

void RoadController::addRoadsObjectId(int itemId, int objectId)
{
    // The index operator creates the list for an item's first piece. Duplicates aren't checked, so
    // an id added twice counts twice.
    m_storedRoads[itemId].push_back(objectId);
}

void RoadController::removeRoadsObjectId(int itemId, int objectId)
{
    const auto stored = m_storedRoads.find(itemId);
    if (stored == m_storedRoads.end())
        return;
    std::vector<int>& objectIds = stored->second;
    const auto found = std::find(objectIds.begin(), objectIds.end(), objectId);
    // Takes out one entry at most and leaves an emptied list in the map, which is why
    // getOneRoadsObjectId also tests for empty().
    if (found != objectIds.end())
        objectIds.erase(found);
}

int RoadController::getOneRoadsObjectId(int itemId)
{
    const auto stored = m_storedRoads.find(itemId);
    // Gives the piece stored longest and leaves it in the list: after adding 7 and then 9 the
    // answer stays 7 until removeRoadsObjectId takes it out. 0 means none.
    return stored == m_storedRoads.end() || stored->second.empty() ? 0 : stored->second.front();
}

int RoadController::getRoadsExistNumber(int itemId)
{
    const auto stored = m_storedRoads.find(itemId);
    return stored == m_storedRoads.end() ? 0 : static_cast<int>(stored->second.size());
}

bool RoadController::isRoadsObjectIdInWare(int objectId)
{
    return std::any_of(m_storedRoads.begin(), m_storedRoads.end(),
                       [objectId](const auto& stored)
                       {
                           const std::vector<int>& objectIds = stored.second;
                           return std::find(objectIds.begin(), objectIds.end(), objectId) != objectIds.end();
                       });
}

void RoadController::clearRoadsObjects()
{
    m_storedRoads.clear();
}

void RoadController::storeRoadObject(AreaBase* object)
{
    GameMap* const map = mapOnScreen();
    if (!object || !object->m_areaData || !map)
        return;
    // Keeps the object alive while the map lets go of it. The ids are read beforehand for the
    // steps after removal.
    const engine::Ref<AreaBase> piece(object);
    const int itemId = object->getId();
    const int objectId = object->getObjectId();
    // Only a piece with a price other than 0 goes into store; one without is sold.
    if (controllers()->getShopController()->getItemPrice(itemId, 1).price != 0)
    {
        addRoadsObjectId(itemId, objectId);
        object->m_areaData->setPlaceType(storeInRoadWarehouse);
        map->removeAreaBase(object);
        // In the mode without requests the piece is still stored here, but no farm action is
        // saved.
        if (!map->getIsMapEditModeNoRequest())
            requestMoveInToWare(objectId);
    }
    else
        map->sellObject(object, true);
    // Comes after both branches, so the stored count is already up to date when the panel
    // refreshes its label.
    HUDLayer* const hud = hudOnScreen();
    if (HUDRoadsEditPanel* const panel = hud ? hud->getRoadsEditPanel() : nullptr)
        panel->updateLabelNumber(itemId);
}

void RoadController::requestMoveInToWare(int objectId)
{
    saveWarehouseMove("plugWarehouseMoveIn",
                      actionParameters({{"oid", std::to_string(objectId)}, {"plugtype", "surface"}}));
}

// Records the move without touching m_storedRoads, so the caller has to take the id out with
// removeRoadsObjectId.
void RoadController::requestMoveOutFromWare(int objectId, int x, int y, int flipped)
{
    saveWarehouseMove("plugWarehouseMoveOut", actionParameters({{"oid", std::to_string(objectId)},
                                                                {"x", std::to_string(x)},
                                                                {"y", std::to_string(y)},
                                                                {"f", std::to_string(flipped)},
                                                                {"plugtype", "surface"}}));
}

// On the map

int RoadController::getRoadsCountInMap()
{
    return AreaBaseManager::sharedInstance(farmOnScreen)->getRoadsCount();
}

void RoadController::clearRoadsMap()
{
    AreaBaseManager::sharedInstance(farmOnScreen)->clearRoadsMap();
}

int RoadController::getPondsCountInMap()
{
    // A set, so a pond met more than once counts once.
    std::set<Pond*> ponds;
    if (GameMap* const map = mapOnScreen())
        map->getAllPondsSet(ponds);
    return static_cast<int>(ponds.size());
}

void RoadController::beginRoadEdit()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    map->setSelectedItemId(1);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_plow);
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    // The HUD's menu handler expects the pressed button, so a bare node with the right tag takes
    // that part. The state change above has gone out even if there is no HUD.
    engine::Node* const button = engine::Node::create();
    button->setTag(HUDTag::roadsRoad);
    hud->menuCallback(button);
}

bool RoadController::isRoadShowingLandscape()
{
    const GameMap* const map = mapOnScreen();
    return map && map->isRoadCharmInspectMode();
}

// What the scripts answer

bool RoadController::isTreasureBoxOnRoad(int objectId)
{
    // isAllowed falls back to true, so without an answer from the script the box counts as being
    // on a road.
    return isAllowed(petScript, "PetSystem_isTreasureBoxOnRoad", {objectId});
}

bool RoadController::isRoadEditable(int objectId)
{
    return isAllowed(petScript, "PetSystem_isRoadPondEditable", {objectId});
}

bool RoadController::isRoadStoreable()
{
    return isAllowed(npcScript, "npc_system_isRoadStoreable");
}

bool RoadController::isPondStoreable()
{
    return isAllowed(npcScript, "npc_system_isPondStoreable");
}

void RoadController::forceStoreRoadAndPond()
{
    CLuaHelper::executeGlobalFunction(npcScript, "npc_system_forceStoreRoadOrPond");
}

bool RoadController::isAnyNPCPetBoxOnMap()
{
    const std::vector<int> counts = countWalkers();
    // Boxes count here but not in isAnyNPCOnMap: counts of 0, 0 and 2 give true here and false
    // there.
    return counts[0] > 0 || counts[1] > 0 || counts[2] > 0;
}

bool RoadController::isAnyNPCOnMap()
{
    const std::vector<int> counts = countWalkers();
    return counts[0] > 0 || counts[1] > 0;
}

int RoadController::BoxNumOnMap()
{
    return countWalkers()[2];
}

engine::Node* RoadController::getIsolatedPetNode()
{
    return askNode("PetSystem_getIsolatedPet");
}

engine::Node* RoadController::getIsolatedNpcNode()
{
    return askNode("PetSystem_getIsolatedNPC");
}

engine::Node* RoadController::getIsolatedBoxNode()
{
    return askNode("PetSystem_getIsolatedBox");
}

int RoadController::getCurrentLevelRoadNum()
{
    // One script function answers both numbers, roads first and ponds second. Both are asked for
    // although one is used, and fewer than two answers give 0.
    return askNumbers("npc_system/launcher.lua", "getCurrentLevelRoadNum", 2)[0];
}

int RoadController::getCurrentLevelPondNum()
{
    return askNumbers("npc_system/launcher.lua", "getCurrentLevelRoadNum", 2)[1];
}

// Methods with two overloads are bound twice under one script name; engine::overload names the
// parameters that pick the C++ function.
static const auto binding =
    engine::ScriptClass<RoadController>("Game", "RoadController")
        .function("sharedInstance", &RoadController::sharedInstance)
        .method("registerRoadsObjectItemId", &RoadController::registerRoadsObjectItemId)
        .method("isRoadsObjectItemId", &RoadController::isRoadsObjectItemId)
        .method("isRoadsObjectIdInWare", &RoadController::isRoadsObjectIdInWare)
        .method("isRoadsEnabled", engine::overload<>(&RoadController::isRoadsEnabled))
        .method("isRoadsEnabled", engine::overload<int>(&RoadController::isRoadsEnabled))
        .method("isPondObjectItemId", &RoadController::isPondObjectItemId)
        .method("isPondEnabled", &RoadController::isPondEnabled)
        .method("isValidPond", &RoadController::isValidPond)
        .method("getPondUnlockLevel", &RoadController::getPondUnlockLevel)
        .method("getRoadsUnlockLevel", engine::overload<>(&RoadController::getRoadsUnlockLevel))
        .method("getRoadsUnlockLevel", engine::overload<int>(&RoadController::getRoadsUnlockLevel))
        .method("addRoadsObjectId", &RoadController::addRoadsObjectId)
        .method("removeRoadsObjectId", &RoadController::removeRoadsObjectId)
        .method("getOneRoadsObjectId", &RoadController::getOneRoadsObjectId)
        .method("getRoadsExistNumber", &RoadController::getRoadsExistNumber)
        .method("storeRoadObject", &RoadController::storeRoadObject)
        .method("requestMoveOutFromWare", &RoadController::requestMoveOutFromWare)
        .method("requestMoveInToWare", &RoadController::requestMoveInToWare)
        .method("parseRoadConfig", &RoadController::parseRoadConfig)
        .method("getRoadsCountInMap", &RoadController::getRoadsCountInMap)
        .method("getPondsCountInMap", &RoadController::getPondsCountInMap)
        .method("getNearestRoadId", &RoadController::getNearestRoadId)
        .method("getlandscapeValue", &RoadController::getlandscapeValue)
        .method("getRoadCountAndLandscape",
                [](RoadController& roads)
                {
                    // The C++ method answers through reference parameters, so locals receive the
                    // numbers and a tuple hands both to the script.
                    int count = 0;
                    int value = 0;
                    roads.getRoadCountAndLandscape(count, value);
                    return std::tuple(count, value);
                })
        .method("beginRoadEdit", &RoadController::beginRoadEdit);
