/*
 * Schedules reminders for what grows or is produced on the player's farm.
 * scheduleMatureNotification builds a chain of links, feeds it the objects of the shown farm and
 * of the hidden one, then lets the chain remind and deletes it. An object travels down the links
 * until one takes it by isRightType, so the order in which createMatureNotifications appends them
 * matters. Links first gather seconds by item id and remind only in doNotify, once the objects of
 * both farms are in.
 */
#include "Game/Objects/Reminders/MatureNotifications.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/NotificationSchedulers.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"

#include <functional>
#include <optional>

namespace
{
constexpr int secondsBetweenWoodTrees = 6 * 3600;
constexpr int landItem = 1; ///< no object of the player's

using Times = std::vector<std::pair<int, int>>;

/// One reminder of all items when the last is done, and one of each other item.
void remindOfAllAndEach(const Times& times, NOTIFICATION_TYPE all, const std::string& allText, NOTIFICATION_TYPE each,
                        const std::function<std::string(int)>& getText)
{
    // An empty list has no last item, which back() and end() - 1 below both need.
    if (times.empty())
        return;
    // The list comes sorted by time, so its last entry tells when everything is done. With both
    // types on, items at 100, 300 and 800 s give the reminder of all at 800 and single ones at 100
    // and 300. A lone item gets no single reminder. The blacklist counts for the single ones only.
    if (isReminderOn(all))
        remind(times.back().second, allText, all);
    if (!isReminderOn(each))
        return;
    for (auto item = times.begin(); item != times.end() - 1; ++item)
        if (!isBlacklisted(item->first))
            remind(item->second, getText(item->first), each);
}

/// Empty for an unknown item.
std::string getTextWithName(const char* key, int itemId)
{
    return GlobalData::instance()->getStoreData(itemId) ? getReminderText(key, getItemName(itemId)) : "";
}

std::string getOwnText(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? item->getStringValue("notification") : "";
}

std::string getType(const AreaBase* object)
{
    // An object without area data gets an empty type, which matches none of the types that the
    // links ask for.
    return object->m_areaData ? object->m_areaData->getType() : "";
}

bool isWoodTree(const AreaBase* object)
{
    // The leading :: names the global function for area data, not this one.
    return object->m_areaData && ::isWoodTree(object->m_areaData);
}

/// 0 when the object's own time is over before.
int getTimeToRipen(AreaBase* object)
{
    return object->isValidToProduceForLimitedItem() ? object->remainingProcessingTime() : 0;
}
}

// Crops

void CSeedsMatureNotification::doNotify()
{
    // The texts of single crops come from the lambda, so getNotificationText below can stay empty.
    remindOfAllAndEach(getSorted(), NotificationTypeAllCrops, getReminderText("notific_crop_all"),
                       NotificationTypeCrops,
                       [](int itemId) { return getTextWithName("notific_crop_onetype", itemId); });
    // Each link has to start the next: without this call the links behind this one would stay
    // silent.
    CNotificationInterface::doNotify();
}

std::string CSeedsMatureNotification::getNotificationText(int)
{
    return {};
}

bool CSeedsMatureNotification::isRightType(AreaBase* object)
{
    return getType(object) == "seeds";
}

int CSeedsMatureNotification::getRemainingTime(AreaBase* object)
{
    return object->remainingProcessingTime();
}

// Wood trees

void CWoodTreeMatureNotification::doNotify()
{
    // Time of the latest reminder given in this loop. It is unset at first, so the first tree
    // isn't held to the gap.
    std::optional<int> last;
    for (const auto& [itemId, seconds] : getSorted())
    {
        // Trees that are already done are skipped, and so are those within six hours of the
        // previous reminder. Times of 3600, 25200 and 25201 s give reminders at 3600 and 25201,
        // because 25200 lies exactly 21600 s after the first and the gap must be longer. The times
        // ascend, so the difference is never negative. A skipped item leaves last as it was.
        if (seconds < 1 || (last && seconds - *last <= secondsBetweenWoodTrees) || isBlacklisted(itemId))
            continue;
        last = seconds;
        remind(seconds, getNotificationText(itemId), getNotificationType());
    }
    CNotificationInterface::doNotify();
}

std::string CWoodTreeMatureNotification::getNotificationText(int itemId)
{
    return getOwnText(itemId);
}

bool CWoodTreeMatureNotification::isRightType(AreaBase* object)
{
    return isWoodTree(object);
}

int CWoodTreeMatureNotification::getRemainingTime(AreaBase* object)
{
    return object->remainingProcessingTime();
}

// Fruit trees

void CTreeMatureNotification::doNotify()
{
    remindOfAllAndEach(getSorted(), NotificationTypeAllTrees, getReminderText("treesMature"), NotificationTypeTree,
                       [this](int itemId) { return getNotificationText(itemId); });
    CNotificationInterface::doNotify();
}

std::string CTreeMatureNotification::getNotificationText(int itemId)
{
    return getOwnText(itemId);
}

bool CTreeMatureNotification::isRightType(AreaBase* object)
{
    // Wood trees must be ruled out here too: when their reminder is off, their link isn't in the
    // chain, and those of type "trees" would be counted as fruit trees.
    return getType(object) == "trees" && !isWoodTree(object);
}

int CTreeMatureNotification::getRemainingTime(AreaBase* object)
{
    return getTimeToRipen(object);
}

// Machines and animals

void CMachineMatureNotification::doNotify()
{
    remindOfAllAndEach(getSorted(), NotificationTypeAllMachines, getReminderText("notific_machine_all"),
                       NotificationTypeMachine,
                       [](int itemId) { return getTextWithName("notific_machine_onetype", itemId); });
    CNotificationInterface::doNotify();
}

std::string CMachineMatureNotification::getNotificationText(int)
{
    return {};
}

bool CMachineMatureNotification::isRightType(AreaBase* object)
{
    const std::string type = getType(object);
    return type == "gear" || type == "animals";
}

int CMachineMatureNotification::getRemainingTime(AreaBase* object)
{
    // A machine can be of either class, so both casts are tried; an object that is neither counts
    // as 0 s.
    if (auto* const machine = dynamic_cast<MakerUI*>(object))
        return machine->getAllRemainingProcessingTime();
    const auto* const machine = dynamic_cast<NewMachine*>(object);
    return machine ? machine->getAllRemainingProcessingTime() : 0;
}

// Production houses

void CProductionHouseNotification::addToNotify(AreaBase* object)
{
    if (!isRightType(object))
        return CNotificationInterface::addToNotify(object);
    const int seconds = getRemainingTime(object);
    // A house that isn't producing comes back as 0 and isn't noted, so doNotify needs no check of
    // the time. It still counts as taken and doesn't go on to the next link.
    if (seconds >= 1)
        m_times.emplace(object->getId(), seconds);
}

void CProductionHouseNotification::doNotify()
{
    for (const auto& [itemId, seconds] : m_times)
        if (!isBlacklisted(itemId))
            remind(seconds, getNotificationText(itemId), getNotificationType());
    CNotificationInterface::doNotify();
}

std::string CProductionHouseNotification::getNotificationText(int itemId)
{
    return getTextWithName("notification_production_house", itemId);
}

bool CProductionHouseNotification::isRightType(AreaBase* object)
{
    // The type can only be "buildings" when there is area data, so getKind isn't reached with a
    // null pointer.
    return getType(object) == "buildings" && object->m_areaData->getKind() == "production_house";
}

int CProductionHouseNotification::getRemainingTime(AreaBase* object)
{
    auto* const house = dynamic_cast<ProductionHouse*>(object);
    return house && house->inProducing() ? house->getRemainingTime() : 0;
}

// What else there is to collect

std::string CCollectableItemNotification::getNotificationText(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return {};

    constexpr std::pair<const char*, const char*> words[] = {{"coins", "collecting_coins"},
                                                             {"op", "collecting_OP"},
                                                             {"power", "collecting_power"},
                                                             {"gas", "collecting_gas"}};
    // Four kinds take their word from the reminder texts: "gas" gives the text of collecting_gas.
    // For "barn" and "gift" it is the name of the item whose id stands in collect_content. Another
    // kind leaves collected empty, and then the whole text is empty.
    const std::string kind = item->getStringValue("collect_type");
    std::string collected;
    for (const auto& [word, key] : words)
        if (kind == word)
            collected = getReminderText(key);
    if (kind == "barn" || kind == "gift")
        collected = getItemName(item->getIntValue("collect_content"));
    return collected.empty() ? "" : getReminderText("notification_collectable_item", {item->getName(), collected});
}

bool CCollectableItemNotification::isRightType(AreaBase* object)
{
    // Takes an object by its collect type, whatever its main type. Its link therefore stands last,
    // so that the links for crops, trees, machines and houses choose first.
    return object->m_areaData && !object->m_areaData->getCollectType().empty();
}

int CCollectableItemNotification::getRemainingTime(AreaBase* object)
{
    return getTimeToRipen(object);
}

void scheduleMatureNotification()
{
    GameScene* const shown = GameScene::sharedInstance();
    // On a friend's farm, or before there is a map, nothing is scheduled.
    if (!shown->getGameMapLayer() || !GlobalData::instance()->isMyFarm())
        return;
    CNotificationInterface* const chain = createMatureNotifications();
    if (!chain)
        return;
    const auto add = [chain](GameScene* farm)
    {
        if (const GameMap* const map = farm->getGameMapLayer())
            for (AreaBase* const object : map->getObjects())
                if (object && object->getId() != landItem)
                    chain->addToNotify(object);
    };
    add(shown);
    // Things go on growing on the farm that stands hidden beside it.
    if (GameScene* const other = GameScene::getTheOtherScene(); other != shown && other->getContentValid())
        add(other);
    // Has to follow both farms. Links that use CMatureNotification::addToNotify keep the longest
    // time, so a crop with 600 s here and 900 s on the other farm counts once, with 900.
    chain->doNotify();
    destroyMatureNotifications(chain);
}

// The caller owns the links and frees them with destroyMatureNotifications. Null means that no
// reminder is wanted.
CNotificationInterface* createMatureNotifications()
{
    const ConfigData& wishes = *GlobalData::instance()->getConfigData();
    CNotificationInterface* head = nullptr;
    CNotificationInterface* last = nullptr;
    const auto append = [&](CNotificationInterface* link)
    {
        if (last)
            last->setNextTypeNotification(link);
        else
            head = link;
        last = link;
    };

    // A link that serves two reminder types is made when either is on; remindOfAllAndEach checks
    // them again one by one.
    if (wishes.getIsPlantMatureNotificationEnabled() &&
        (isReminderOn(NotificationTypeCrops) || isReminderOn(NotificationTypeAllCrops)))
        append(new CSeedsMatureNotification);
    if (wishes.getIsTreeMatureNotificationEnabled() && isReminderOn(NotificationTypeWoodTree))
        append(new CWoodTreeMatureNotification);
    if (wishes.getIsTreeMatureNotificationEnabled() &&
        (isReminderOn(NotificationTypeTree) || isReminderOn(NotificationTypeAllTrees)))
        append(new CTreeMatureNotification);
    if (isReminderOn(NotificationTypeMachine) || isReminderOn(NotificationTypeAllMachines))
        append(new CMachineMatureNotification);
    if (wishes.getIsProductionHouseNotificationEnabled() && isReminderOn(NotificationTypeProductionHouse))
        append(new CProductionHouseNotification);
    if (wishes.getIsCollectableItemNotificationEnabled() && isReminderOn(NotificationTypeCollectableDecoration))
        append(new CCollectableItemNotification);
    return head;
}

void destroyMatureNotifications(CNotificationInterface* head)
{
    while (head)
    {
        // Read before the delete, as the pointer is gone with its link.
        CNotificationInterface* const next = head->getNextTypeNotification();
        delete head;
        head = next;
    }
}
