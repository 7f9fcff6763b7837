#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreData.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/StoryData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>
#include <ctime>

namespace
{
constexpr int day = 86400; ///< seconds

const ConfigData& getWishes()
{
    return *GlobalData::instance()->getConfigData();
}

bool hasMap()
{
    return GameScene::sharedInstance()->getGameMapLayer() != nullptr;
}

/// On how many days in a row the player is reminded.
int getDays(NOTIFICATION_TYPE type)
{
    const NotifSetting* const setting = getNotificationContext().getNotifSetting(type);
    return setting ? std::max(setting->m_nReminderDays, 1) : 1;
}

/// On its first days and on its last ones. Both times are the server's.
void remindOfStory(int64_t start, int64_t end, const std::string& title, const NotifSetting& setting)
{
    const int64_t now = getServerSeconds();
    if (now <= start || now >= end)
        return;
    for (int64_t i = 1; i <= setting.m_nStartDay && start + day * i < end; ++i)
        remind(start + day * i - now, getReminderText("notific_mission_limit_start", title),
               NotificationTypeLimitedStory);
    for (int64_t i = std::min<int64_t>(setting.m_nEndDay, (end - now) / day); i >= 1; --i)
        remind(end - day * i - now, getReminderText("notific_mission_limit_end", {title, std::to_string(i)}),
               NotificationTypeLimitedStory);
}

void remindByScripts(const char* name)
{
    // Its script may drop it.
    const engine::Ref<Zentik::CFeature> feature = getApp()->getFeatureManager()->getFeature(name);
    if (feature && GlobalData::instance()->getPlayerData()->getLevel() >= feature->getUnlcoklevel())
        feature->scheduleFeatureLocalNotif();
}
}

void scheduleLoginNotification()
{
    if (!isReminderOn(NotificationTypeLogout))
        return;
    for (int i = 1; i <= getDays(NotificationTypeLogout); ++i)
    {
        const std::string key = "notific_logout_" + std::to_string(i) + "_days";
        remind(static_cast<int64_t>(day) * i, getReminderText(key.c_str()), NotificationTypeLogout);
    }
}

void schedulePowerFullNotification()
{
    if (!hasMap() || !getWishes().getIsPowerNotificationEnabled() || !isReminderOn(NotificationTypeKitchenPower) ||
        !controllers()->getKitchenController()->isKitchenComplete())
        return;
    const KitchenConfig& kitchen = getWishes().getKitchenConfig();
    const int64_t missing = kitchen.getPowerLimit() - GlobalData::instance()->getKitchenData()->getPower();
    if (missing >= 1)
        remind(missing * kitchen.getPowerIncInterval(), getReminderText("notific_power_full"),
               NotificationTypeKitchenPower);
}

void scheduleBatchProducingNotification()
{
    if (!getWishes().getIsBatchProducingNotificationEnabled() || !isReminderOn(NotificationTypeBatchProduction))
        return;
    for (engine::Object* const object : *controllers()->getBatchProducingController()->getContext()->getStateList())
    {
        auto* const batch = static_cast<CBatchProducingState*>(object);
        if (batch->isMachineInWarehouse()) // where it doesn't go on
            continue;
        // The machine may stand on the farm that isn't shown.
        remind(batch->getRemainingTime(),
               getReminderText("batch_produtcion_notification_finish", getItemName(batch->getProducerId())),
               NotificationTypeBatchProduction);
    }
}

void scheduleFishingPierNotification()
{
    if (!getWishes().getIsFishingPierNotificationEnabled() || !isReminderOn(NotificationTypeFishingChance))
        return;
    const CFishingContext& fishing = *controllers()->getFishingController()->getContext();
    const int64_t missing = fishing.getMaxFishingChance() - fishing.getCurrFishingChance();
    if (missing >= 1)
        remind(missing * fishing.getFishingChanceIncreaseInterval() -
                   (getServerSeconds() - fishing.getFishingChanceLastRecoverTime()),
               getReminderText("Fishing_FC_notification"), NotificationTypeFishingChance);
}

void scheduleNetFishing()
{
    CFishingController* const fishing = controllers()->getFishingController();
    if (isReminderOn(NotificationTypeFishingChance) && fishing->isNetFishingUnlocked() &&
        fishing->getContext()->isNetFishing())
        remind(fishing->getContext()->getNetFishEndTime() - getServerSeconds(), getReminderText("notific_net_fish"),
               NotificationTypeFishingChance);
}

void scheduleDailyBonusAndCalendarNotification()
{
    if (!isReminderOn(NotificationTypeDailyBonus))
        return;
    constexpr int afterMidnight = 120;
    const time_t now = getServerSeconds();
    tm local{};
    localtime_r(&now, &local);
    const int first = day + afterMidnight - 3600 * local.tm_hour - 60 * local.tm_min;
    for (int i = 0; i < getDays(NotificationTypeDailyBonus); ++i)
        remind(first + static_cast<int64_t>(day) * i, getReminderText("notific_dailybonus_calendar"),
               NotificationTypeDailyBonus);
}

void scheduleLimitStoryNotification()
{
    const NotifSetting* const setting = getNotificationContext().getNotifSetting(NotificationTypeLimitedStory);
    if (!setting || !setting->m_bEnable)
        return;
    const CTLMissionContext& missions = *controllers()->getTLMissionController()->getContext();
    std::vector<StoryData> stories;
    missions.limitStorysWithoutCollectStorys(stories);
    for (const StoryData& story : stories)
    {
        const CTLMissionData* const mission = missions.getLimiteStory(story.getId());
        const TaskData* const task = CTaskService::instance()->getStoryData(story.getId());
        const char* const title = task ? task->getTitle() : nullptr;
        if (missions.isAvailableLimiteStory(story.getId()) && mission && mission->getStoryType() && title)
            remindOfStory(mission->getStartTime(), mission->getEndTime(), title, *setting);
    }
}

void scheduleNormalDiscountExpirationNotification()
{
    const NotifSetting* const setting = getNotificationContext().getNotifSetting(NotificationTypeDiscount);
    const DiscountData* const discount = DiscountData::sharedInstance();
    if (!setting || !setting->m_bEnable || setting->m_nEndMinutes < 1 || !discount || discount->getIsFirstDiscount())
        return;
    const int rate = std::max(discount->getDiscountRate(1), discount->getDiscountRate(2));
    remind(discount->getEndTime() - 60 * static_cast<int64_t>(setting->m_nEndMinutes) - getServerSeconds(),
           getReminderText("notific_discount_extrabonus", std::to_string(rate) + "%"), NotificationTypeDiscount);
}

void scheduleLuaFunctionNotification()
{
    const ConfigData& wishes = getWishes();
    const std::pair<const char*, bool> features[] = {
        {"gallery", wishes.getIsGalleryNotificationEnabled() && isReminderOn(NotificationTypeGallery)},
        {"garden", wishes.getIsGardenNotificationEnabled() &&
                       (isReminderOn(NotificationTypeGardenPot) || isReminderOn(NotificationTypeAllGardenPots))},
        {"custom_activity", wishes.getIsEnableActivityTimeOutAlert() && isReminderOn(NotificationTypeMonkeyBoost)},
        {"pet_team", isReminderOn(NotificationTypePetTeam)},
        {"resort_order", isReminderOn(NotificationTypeResortOrder)},
        {"seafood", wishes.getIsSeafoodHouseNotificationEnabled() && isReminderOn(NotificationTypeSeafoodHouse)},
        {"lucky_wheel", isReminderOn(NotificationTypeLuckyWheel)}};
    for (const auto& [name, isOn] : features)
        if (isOn)
            remindByScripts(name);
    CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "npcSystem_scheduleNotification");
}

void scheduleMysteryCoinStoreNotification()
{
    if (!hasMap() || !getWishes().getIsMysteryCoinShopNotificationEnabled())
        return;
    CMysteryStoreData* const store = controllers()->getMysteryStoreController()->getMysteryStoreDatabyType("general");
    // Only what was used comes back.
    if (store && store->getRefreshConfig()->refreshedFreeTimes > 0)
        remind(store->getEndTime() - getServerSeconds(), getReminderText("store_chances_full"),
               NotificationTypeMysteryStore);
}
