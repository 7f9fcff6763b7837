/*
 * Decides from the clock, the player's level and the state of other features whether an activity
 * runs, is finished, leads somewhere and is listed. isActivityActive() joins the end time with
 * isActivityFinished(); isValid() asks the feature behind the type; isActivityAvailable() lets
 * some types answer for themselves and puts the others through isTargetThere() and
 * isActivityActive(). Nothing is cached, so the answers can change from one call to the next.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Daily/Activities/Activity.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Progress/Orders/OrderBoard.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>
#include <cstdlib>
#include <optional>

namespace
{
constexpr int guestCentre = 650011;
constexpr int wheelStages = 3;

/// Nothing for panels that are always open.
std::optional<bool> isPromotionOpen(const std::string& panel)
{
    // An empty optional differs from false: isActivityAvailable() then goes on to its general
    // tests.
    CPromotionController* const offers = controllers()->getPromotionController();
    if (panel == "rc_tree")
        return offers->isRcTreePromotionValid();
    if (panel == "lucky_package")
        return offers->getLuckyPackageContexts()->isValid();
    if (panel == "on_sale_package")
        return offers->getSalePackageContext()->getValidPackageList() != nullptr;
    if (panel == "diy_package")
        return CLuaHelper::askBool("discountdata/launcherWithTabID.lua", "isPromotionDIYValid");
    return std::nullopt;
}

bool isOrderWaiting()
{
    COrderController* const orders = controllers()->getOrderController();
    return (orders->isThereOrderBoardOnMap() || GlobalData::instance()->isThereAreaOnMap(OrderBoard::itemId)) &&
           !orders->getOrderComplete();
}

bool canPlayStory(const std::string& story)
{
    const CTLMissionContext* const missions = controllers()->getTLMissionController()->getContext();
    // Limited stories have their own rule in the mission context; for others it is enough that the
    // story's data exists.
    return missions->isLimitedStory(story) ? missions->isAvailableLimiteStory(story)
                                           : CTaskService::instance()->getStoryData(story) != nullptr;
}

bool isTokenShopOpen(const std::string& kind)
{
    CMysteryStoreController* const store = controllers()->getMysteryStoreController();
    return store->isShopKindEnabled(kind) && store->isKindUnlocked(kind);
}
}

// Times and levels

bool Activity::isActivityEternal() const
{
    return startTime == 0 && endTime == 0;
}

bool Activity::isActivityStarted() const
{
    return QMGameStateController::getServerTime() >= startTime;
}

bool Activity::isActivityExpired() const
{
    return QMGameStateController::getServerTime() >= endTime;
}

bool Activity::isActivityLevelLimited() const
{
    // A range with its ends reversed is no limit. 0 to 10 limits and 5 to 9 limits, but 5 to 0
    // does not.
    return (minLevel > 0 || maxLevel > 0) && maxLevel >= minLevel;
}

bool Activity::isPaidAmountEnough() const
{
    return paidAmount >= minCash;
}

// States

bool Activity::isActivityFinished()
{
    const CTaskService* const tasks = CTaskService::instance();
    // Every listed story has to be finished. An empty list counts as finished, since all_of is
    // true for it.
    if (type == kActivityGotoTask)
        return std::all_of(storyIds.begin(), storyIds.end(),
                           [&](const std::string& id) { return tasks->isTaskFinished(std::atoi(id.c_str())); });
    // Types other than the weekly one get no story here and so are never finished.
    const TaskData* const story = type == kActivityWeekly ? tasks->getStoryData(storyId) : nullptr;
    const SubTaskData* const first = story ? story->getSubTaskData(0) : nullptr;
    const auto collected = storyProgress.collected.find(1);
    // Progress is kept under key 1, while the subtask it belongs to has index 0. With a total of
    // 20, a count of 19 is not enough and 20 is. No entry means not finished.
    return first && collected != storyProgress.collected.end() && collected->second >= first->getTotal();
}

bool Activity::isActivityActive()
{
    return !isActivityExpired() && !isActivityFinished();
}

bool Activity::isValid()
{
    // The server's switch comes before any question about the type.
    if (!valid)
        return false;
    switch (type)
    {
    case kActivityInvalid:
        return false;
    case kActivityGoFishing:
        return playerLevel() >= controllers()->getFishingController()->getContext()->getUnlockLevel();
    case kActivityFortuneWheel:
        return controllers()->getFortuneWheelController()->getSpinTimes() < wheelStages;
    case kActivityOrder:
        return isOrderWaiting();
    case kActivityGotoTask:
        // One playable story is enough here, while isActivityFinished() wants all of them done. An
        // empty list leads nowhere.
        return std::any_of(storyIds.begin(), storyIds.end(), canPlayStory);
    case kActivityPayGift:
        return !rewarded;
    case kActivityWeekly:
        return CTaskService::instance()->getStoryData(storyId) && isActivityActive();
    default:
        return true;
    }
}

bool Activity::isTargetThere()
{
    switch (type)
    {
    case kActivityDiningTable:
        return CDishTable::getInstanceIfExist();
    case kActivityGotoTask:
    case kActivityGoFishing:
        // These two go through isValid(), so the server's switch also takes them off the list. The
        // other types here don't look at it.
        return isValid();
    case kActivtityOpenMysShopTab:
        return isTokenShopOpen(tabName);
    case kActivityOpenShopTab:
        return controllers()->getShopController()->checkShopTabAvailable(tabName);
    case kActivityOpenHelipad:
        return CGameMapHelper::getArea(guestCentre);
    default:
        return true;
    }
}

bool Activity::isActivityAvailable()
{
    // The level range matters only before the start. With a range of 10 to 20, a player at level 8
    // is turned away here until startTime and passes this test afterwards.
    if (isActivityLevelLimited() && !isActivityStarted() && (playerLevel() < minLevel || playerLevel() > maxLevel))
        return false;
    // A panel with an answer of its own skips the time tests below; others fall through to them.
    if (type == kActivityPromotion)
        if (const std::optional<bool> open = isPromotionOpen(panelId))
            return *open;
    // A weekly story stays listed as long as its data exists, even when it is finished or expired.
    if (type == kActivityWeekly)
        return CTaskService::instance()->getStoryData(storyId);
    if (type == kActivityOpenRecharge)
        return CLuaHelper::askBool("discountdata/purchasePointCtrl.lua", "PurchasePointController_isValid");
    // Both tests are needed: a target can exist after the activity has ended, and a running one
    // can lack its target.
    return isTargetThere() && isActivityActive();
}
