/*
 * Keeps what is known about collectable decorations: rewards by item, records by object, cleaners
 * by uid and the order in which rewards rank. Decorations, scripts and the warehouse search read
 * from these maps, and a lookup that finds nothing gives null. What the player does is saved as a
 * farm action and, for cleaning and crediting, also entered in the maps, so counts and states are
 * right at once. Records of both farms share one map, so ids pass through getObjectIdByScene.
 * Returned pointers lead into the maps and end with their entries.
 */
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CleanDecoHintPanel.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/WebService/RequestToken.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <climits>
#include <cstdlib>
#include <string_view>

namespace
{
constexpr int secondFarmBit = 0x2000000; ///< objects of both farms share their numbers
// The position of a reward that has none of its own; it ranks behind all positions below 1000.
constexpr int unlisted = 1000;

// The result points into the map itself, so it lasts no longer than the entry. For a const map it
// is a pointer to const.
template <class Map, class Key> auto* findIn(Map& map, const Key& key)
{
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

const std::string& ownUid()
{
    return GlobalData::instance()->getPlayerData()->getUid();
}
}

// What the server says

void CollectableDecorationController::clearDecorationData()
{
    m_configs.clear();
    m_buddyCleanTimes.clear();
    m_decorations.clear();
    m_players.clear();
    m_itemOrder.clear();
    m_secondFarmItemOrder.clear();
    m_kindOrder.clear();
    m_secondFarmKindOrder.clear();
    // Once true, this flag is never counted again, so it would carry over to the next farm if it
    // weren't reset with the records.
    m_haveCleanedInNeighbor = false;
}

void CollectableDecorationController::addRewardConfig(int itemId, const CollectableDecorationConfig& config)
{
    m_configs[itemId] = config;
}

CollectableDecorationConfig* CollectableDecorationController::getDecorationRewards(int itemId)
{
    return findIn(m_configs, itemId);
}

std::vector<CollectRewardData>* CollectableDecorationController::getCleanReward(int itemId)
{
    CollectableDecorationConfig* const config = getDecorationRewards(itemId);
    return config ? &config->getHelpNeighborRewards() : nullptr;
}

std::vector<CollectRewardData>* CollectableDecorationController::getCurrCollectReward(int objectId)
{
    const AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    const CollectableDecorationData* const decoration = getMapDecorationData(objectId);
    CollectableDecorationConfig* const config = record ? getDecorationRewards(record->getId()) : nullptr;
    if (!decoration || !config)
        return nullptr;
    // With 3 special times, the counts 0, 1 and 2 get the special list and 3 gets the usual one.
    // The default of -1 rules out special rewards for any count from 0 up.
    return decoration->getSpCollectTimes() < config->getSpRewardTimes() ? &config->getSpecialRewards()
                                                                        : &config->getCollectDecorationRewards();
}

int CollectableDecorationController::getObjectIdByScene(int objectId) const
{
    // On the second farm 5 becomes 0x2000005, elsewhere it stays 5. An id that already has the bit
    // comes out unchanged there.
    return currentScene() == SceneTypeSecondFarm ? objectId | secondFarmBit : objectId;
}

void CollectableDecorationController::addMapDecorationDataForParse(const char* key, CollectableDecorationData* data)
{
    constexpr std::string_view secondFarmEnding = "_s2";
    // Owned from the start, so the record is deleted if the key turns out to hold no number.
    std::unique_ptr<CollectableDecorationData> owned(data);
    std::string number = key;
    // Here the key names the farm, not the scene on show: "17_s2" is stored as 17 with the bit,
    // "17" as 17. That is why getObjectIdByScene isn't used.
    const bool isSecondFarm = number.size() > secondFarmEnding.size() && number.ends_with(secondFarmEnding);
    if (isSecondFarm)
        number.resize(number.size() - secondFarmEnding.size());
    // atoi gives 0 for a key that doesn't start with a number, and such a record is dropped.
    if (const int objectId = std::atoi(number.c_str()))
        m_decorations[isSecondFarm ? objectId | secondFarmBit : objectId] = std::move(owned);
}

void CollectableDecorationController::addMapDecorationData(int objectId, CollectableDecorationData* data)
{
    // The map takes ownership, and a former record under this id is deleted.
    m_decorations[getObjectIdByScene(objectId)].reset(data);
}

CollectableDecorationData* CollectableDecorationController::getMapDecorationData(int objectId)
{
    const auto* const decoration = findIn(m_decorations, getObjectIdByScene(objectId));
    return decoration ? decoration->get() : nullptr;
}

void CollectableDecorationController::removeMapDecorationData(int objectId)
{
    m_decorations.erase(getObjectIdByScene(objectId));
}

void CollectableDecorationController::updateCleanDecoPlayerData(const std::string& uid,
                                                                const CleanDecorationPlayerData& player)
{
    m_players[uid] = player;
}

CleanDecorationPlayerData* CollectableDecorationController::getCleanDecorationPlayerData(const char* uid)
{
    return uid ? findIn(m_players, uid) : nullptr;
}

// Only the first cleaner is named. Null means that nobody cleaned or that the player isn't in
// m_players. The text belongs to the player's record and must not be kept after that changes.
const char* CollectableDecorationController::getNameOfFirst(const std::vector<std::string>& cleaners)
{
    const CleanDecorationPlayerData* const player =
        cleaners.empty() ? nullptr : getCleanDecorationPlayerData(cleaners.front().c_str());
    return player ? player->name.c_str() : nullptr;
}

const char* CollectableDecorationController::getTodayCleanerName(int objectId)
{
    const CollectableDecorationData* const decoration = getMapDecorationData(objectId);
    return decoration ? getNameOfFirst(decoration->todayCleaners) : nullptr;
}

const char* CollectableDecorationController::getYesterdayCleanerName(int objectId)
{
    const CollectableDecorationData* const decoration = getMapDecorationData(objectId);
    return decoration ? getNameOfFirst(decoration->yesterdayCleaners) : nullptr;
}

engine::Array* CollectableDecorationController::getPlayerSnsidCleanedDecoYesterday(int objectId)
{
    // Without a record or cleaners the result is an empty array, not null.
    engine::Array* const uids = engine::Array::create();
    if (const CollectableDecorationData* const decoration = getMapDecorationData(objectId))
        for (const std::string& uid : decoration->yesterdayCleaners)
            uids->addObject(engine::String::create(uid));
    return uids;
}

int CollectableDecorationController::getCleanTimesByFriendLevel(int level) const
{
    // An empty list has to be caught here, because size() - 1 would wrap around below.
    if (level < 0 || m_buddyCleanTimes.empty())
        return 0;
    // Levels beyond the list get its last entry: with 1, 2 and 4 in it, level 1 gives 2 and level
    // 7 gives 4.
    return m_buddyCleanTimes[std::min(static_cast<size_t>(level), m_buddyCleanTimes.size() - 1)];
}

// The order in which rewards are shown

void CollectableDecorationController::addRewardOrder(bool isMainFarm, int itemId, const char* text, int position)
{
    // An item id decides before the text. Of the rewards without an item, only coins can be given
    // a position.
    if (itemId > 0)
        (isMainFarm ? m_itemOrder : m_secondFarmItemOrder)[itemId] = position;
    else if (text && std::string_view(text) == "coins")
        (isMainFarm ? m_kindOrder : m_secondFarmKindOrder)[COLLECT_REWARD_DATA_COINS] = position;
}

int CollectableDecorationController::getRewardOrder(const CollectRewardData& reward) const
{
    const bool isMainFarm = currentScene() == SceneTypeDefault;
    // Looks first at the item id and then at the kind, the same split by which addRewardOrder
    // files positions. Scenes other than the default one use the second farm's order.
    const int* const position = reward.itemId > 0
                                    ? findIn(isMainFarm ? m_itemOrder : m_secondFarmItemOrder, reward.itemId)
                                    : findIn(isMainFarm ? m_kindOrder : m_secondFarmKindOrder, reward.kind);
    return position ? *position : unlisted;
}

// What can be done

bool CollectableDecorationController::checkIsCollectableDecorationByItemId(int itemId)
{
    // The scripts are asked only about kinds that have no config.
    if (getDecorationRewards(itemId))
        return true;
    return CLuaHelper::askBool("decoration_upgrades/controller.lua", "Decoration_isCollectable", {itemId});
}

bool CollectableDecorationController::checkIsCollectableDecorationByObjectId(int objectId)
{
    const int itemId = GlobalData::instance()->getObjectItemIdByOid(objectId);
    // An object without a positive item id is turned down before it can reach the scripts.
    return itemId > 0 && checkIsCollectableDecorationByItemId(itemId);
}

bool CollectableDecorationController::checkIsValidRcTree(int itemId)
{
    const RcTreeData* const tree = controllers()->getPromotionController()->getRcTreeData();
    return tree && tree->getProductId() == itemId;
}

int CollectableDecorationController::getCleanCountBySNSID(const char* uid)
{
    if (!uid)
        return 0;
    ptrdiff_t count = 0;
    // Adds up entries, not decorations, over the records of both farms: a uid in today's lists of
    // two decorations gives 2.
    for (const auto& [key, decoration] : m_decorations)
        count += std::count(decoration->todayCleaners.begin(), decoration->todayCleaners.end(), uid);
    return static_cast<int>(count);
}

bool CollectableDecorationController::canCleanCollectableDecoInNeighbor()
{
    const GlobalData* const data = GlobalData::instance();
    const PlayerData* const neighbor = data->isNeighbor() ? data->getCurrentNeighbour() : nullptr;
    // False at home, where there is no neighbour. With a maximum of 3, two cleanings leave room
    // for another and three don't.
    return neighbor && getCleanCountBySNSID(ownUid().c_str()) < neighbor->getBuddyCleanDecoMaxCount();
}

bool CollectableDecorationController::checkHaveCleanedInNeighbor()
{
    if (!GlobalData::instance()->isNeighbor())
        return false;
    // Only a yes is remembered. A no is counted anew on each call, so a cleaning entered later is
    // still noticed.
    if (!m_haveCleanedInNeighbor)
        m_haveCleanedInNeighbor = getCleanCountBySNSID(ownUid().c_str()) > 0;
    return m_haveCleanedInNeighbor;
}

// At home this finds the first stored decoration with something to collect, at a neighbour's the
// stored cleanable one with the best ranked reward. It gives 0 when none fits.
int CollectableDecorationController::getObjectIdOfStoredCollectableDecoration()
{
    const bool isVisiting = GlobalData::instance()->isNeighbor();
    int bestId = 0;
    int bestOrder = INT_MAX;
    int bestAmount = 0;
    for (engine::Object* const entry : *GlobalData::instance()->getMapDataArray(0))
    {
        const auto* const record = static_cast<const AreaData*>(entry);
        CollectableDecorationData* const decoration =
            record->isInWarehouse() ? getMapDecorationData(record->getObjectId()) : nullptr;
        if (!decoration)
            continue;
        const int state = decoration->getDecorationState();
        if (!isVisiting && state == DecorationStateCanCollectable)
            return record->getObjectId();
        CollectRewardData reward;
        // The reward comes last in the test, since finding it may call the scripts.
        if (!isVisiting || state != DecorationStateCanClean || !findCleanReward(*record, reward))
            continue;
        const int order = getRewardOrder(reward);
        // A lower order wins, then a larger amount: order 2 with 5 pieces beats order 3 with 50
        // and loses to order 2 with 8. In a full tie the earlier record stays. Starting at INT_MAX
        // lets even an unlisted reward win at first.
        if (order < bestOrder || (order == bestOrder && reward.amount > bestAmount))
        {
            bestId = record->getObjectId();
            bestOrder = order;
            bestAmount = reward.amount;
        }
    }
    return bestId;
}

// Only the first reward is used for ranking. The output is filled in from the list only when there
// is one, so callers must test the result.
bool CollectableDecorationController::findCleanReward(const AreaData& record, CollectRewardData& reward)
{
    if (record.isUpgradable())
        return CollectableDecoration::getUpgradableDecoReward(record.getObjectId(), false, reward);
    const std::vector<CollectRewardData>* const rewards = getCleanReward(record.getId());
    if (!rewards || rewards->empty())
        return false;
    reward = rewards->front();
    return true;
}

// What the player does

void CollectableDecorationController::cleanNeighborCollectDecoration(int objectId, const char* neighborUid)
{
    if (!neighborUid)
        return;
    // A neighbour missing from the list doesn't stop the cleaning; the action below is saved
    // either way.
    if (PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getNeighborByUid(neighborUid))
        neighbor->setCleanablePackage(0);
    const std::string oid = std::to_string(objectId);
    saveFarmAction("neighborClean", {{"oid", oid}, {"neighborid", neighborUid}, {"token", requestToken(oid)}});
    // An existing record is left alone. CollectableDecoration::clean enters the player there
    // through setHaveCleanNeighbor, and a second entry would count one cleaning twice.
    if (getMapDecorationData(objectId))
        return;
    addMapDecorationData(objectId, new CollectableDecorationData);
    // Can't be null, as the line before stored a record under the same id and scene.
    recordOwnCleaning(*getMapDecorationData(objectId));
}

void CollectableDecorationController::cleanNeighborCollectDecoration(AreaData* record, const char* neighborUid)
{
    if (record)
        cleanNeighborCollectDecoration(record->getObjectId(), neighborUid);
}

void CollectableDecorationController::collectSelfCollectDecoration(int objectId, int scene)
{
    saveFarmAction("collectableDoecrationCollect",
                   {{"oid", std::to_string(objectId)}, {"scene", std::to_string(scene)}});
}

void CollectableDecorationController::collectSelfCollectDecoration(AreaData* record)
{
    // Unlike the form with two numbers, this one sends no scene.
    if (record)
        saveFarmAction("collectableDoecrationCollect", {{"oid", std::to_string(record->getObjectId())}});
}

void CollectableDecorationController::creditCollected(int objectId, const std::vector<CollectRewardData>& rewards)
{
    for (const CollectRewardData& reward : rewards)
    {
        CRewardAnimator::addReward(reward, true);
        controllers()->getAchievementController()->onAchievementUpdate(
            QMEvent("collectableDoecrationCollect", std::to_string(reward.itemId), reward.amount));
    }
    CollectableDecorationData* const decoration = getMapDecorationData(objectId);
    // The rewards are credited even without a record; just the marks below need one.
    if (!decoration)
        return;
    decoration->setCanCollected(false);
    const CollectableDecorationConfig* const config =
        getDecorationRewards(GlobalData::instance()->getObjectItemIdByOid(objectId));
    // The count stops at the limit: with 3 special times it goes from 0 to 3 and stays. As it
    // decides what getCurrCollectReward returns, the rewards have to be fetched before this call,
    // or the last special collection would already yield the usual list.
    if (config && decoration->getSpCollectTimes() < config->getSpRewardTimes())
        decoration->setSpCollectTimes(decoration->getSpCollectTimes() + 1);
}

void CollectableDecorationController::collectRcTreeAction()
{
    const RcTreeData* const tree = controllers()->getPromotionController()->getRcTreeData();
    // Without promotion data there is no product to name, so nothing is saved.
    if (tree)
        saveFarmAction("rcTreeCollect", {{"id", std::to_string(tree->getProductId())}});
}

void CollectableDecorationController::recordOwnCleaning(CollectableDecorationData& decoration)
{
    // The player's own record is stored as well, since getNameOfFirst could find no name for the
    // uid otherwise.
    updateCleanDecoPlayerData(ownUid(), CleanDecorationPlayerData(GlobalData::instance()->getPlayerData()));
    // Duplicates are kept on purpose of the count: each entry is one cleaning for
    // getCleanCountBySNSID, so this must run once per cleaning.
    decoration.todayCleaners.push_back(ownUid());
}

void CollectableDecorationController::setHaveCleanNeighbor(int objectId)
{
    CollectableDecorationData* const decoration = getMapDecorationData(objectId);
    // Without a record nothing is counted and the flag below stays as it was; the log gets a
    // warning.
    if (!decoration)
        return getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::CollectDecoration,
                                                            "map on this data : %d", objectId);
    recordOwnCleaning(*decoration);
    // Spares checkHaveCleanedInNeighbor the count for the rest of the visit.
    m_haveCleanedInNeighbor = true;
}

void CollectableDecorationController::removeAllDecorationLogoSpriteOnMap()
{
    // The map holds other objects too, and the cast passes over them. Stored decorations are shown
    // by the warehouse, which clears its own marks if it exists.
    for (engine::Object* const object : *CGameMapHelper::getMapObjs())
        if (auto* const decoration = dynamic_cast<CollectableDecoration*>(object))
            decoration->removeCollectOrCleanSprite();
    if (BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0))
        warehouse->removeCollectableDecorationState();
}

void CollectableDecorationController::refreshAllCombineBaseState()
{
    controllers()->getCombineController()->cleanAllBaseState();
}

void CollectableDecorationController::showAnswerLayer()
{
    CleanDecoHintPanel::show(nullptr);
}
