/*
 * Carries out what the player picks in the activity panel, the free bonus list or at the mailbox.
 * goActivity is the main switch from an activity's type to a shop, building, script or link;
 * startActivity puts a few differing rules in front of it and hands on the rest. Targets that
 * stand on the farm may be missing or on locked land, so the helpers check that and may offer the
 * shop or move the camera instead. showActivityUI opens the panel itself, and chooses its page
 * from the state of the stories.
 */
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Daily/Activities/ActivityMailBox.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/OuterMap/FortuneWheel.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Progress/Orders/OrderBoard.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Platform/IApplication.h"

#include <algorithm>
#include <string_view>

namespace
{
constexpr int fortuneWheel = 34000;
constexpr int factory = 650012;
constexpr const char* panelScript = "activity/controller.lua";
constexpr const char* promotionScript = "discountdata/launcherWithTabID.lua";

GameScene* farm()
{
    return GameScene::sharedInstance();
}

void openShopTab(const std::string& name)
{
    // Tabs are named by the server but opened by index, so the name is looked up among the normal
    // shop's classes. The token shop has its own list, and an index from one doesn't fit the
    // other.
    const int index = ShopConfigImp::sharedConfigImp()->getIndexOfClassName(name, ShopTypeNormal);
    farm()->showShopLayer(0, index, 0, true, true, false, nullptr, false);
}

void openTokenShopTab(const std::string& name)
{
    const int index = ShopConfigImp::sharedConfigImp()->getIndexOfClassName(name, ShopTypeToken);
    farm()->showMysteryShopLayer(0, index, 0, false, true, false, false);
}

/// False when the land around it must be cleared first; then the camera shows it.
bool isReachable(AreaBase* building)
{
    GameMapExpandBlock* const land = controllers()->getMapTileController(-1)->getGameMapExpandBlock();
    // Missing land data counts as locked. On false the camera has already been sent to the
    // building, so callers must not open anything on top.
    if (land && land->isAreaBaseUnlocked(building->getId()))
        return true;
    farm()->showFocusAreaBaseLayer(building, 0);
    return false;
}

void openOrders()
{
    // Three outcomes: without a board the shop offers one, on locked land the camera shows it, and
    // otherwise the orders open.
    AreaBase* const board = CGameMapHelper::getArea(OrderBoard::itemId);
    if (!board)
        showInShop(OrderBoard::itemId);
    else if (isReachable(board))
        controllers()->getOrderController()->showOrderUI();
}

void openFactory()
{
    if (CGameMapHelper::getArea(factory))
        getApp()->getLuaService()->requireScript("processing_room/launcher.lua");
    else
        showInShop(factory);
}

void openWheel()
{
    FortuneWheel* const wheel = controllers()->getFortuneWheelController()->getWheelInstance();
    if (!wheel)
        return showInShop(fortuneWheel);
    // A wheel layer that is already open is closed before another one is tried.
    farm()->closeFortuneWheelLayer();
    wheel->tryOpenFortuneWheel();
}

/// The details of the first of these stories that runs.
void openStory(const std::vector<std::string>& storyIds)
{
    CTaskService* const tasks = CTaskService::instance();
    for (const std::string& id : storyIds)
    {
        // Ids without story data are passed over, so one unknown id doesn't stop the search.
        if (!tasks->getStoryData(id))
            continue;
        std::vector<StoryData>& running = tasks->getCurrStories();
        const auto story =
            std::find_if(running.begin(), running.end(), [&](const StoryData& other) { return other.getId() == id; });
        // Data alone isn't enough, the story must also be running. For ids 7 and 9 with only 9
        // running, the details of 9 open; with neither running, nothing happens.
        if (story != running.end())
            return CTaskDetailLayer::showInQueue(id);
    }
}

void showWhereItIs(int itemId, const char* text = "")
{
    CTaskGuideLayer::show(TaskGuideFindObject, 0, 0, itemId, 0, 0, 0, text, 1);
}

/// Where a weekly story's subtask leads.
int getStoryTarget(SubTaskData& subTask)
{
    const std::string_view action = subTask.getAction();
    if (action == "collect_product")
    {
        const ProduceData* const product =
            controllers()->getBarnController()->getProductData(CTaskService::instance()->getItemId(&subTask));
        // With at least one in the barn the player is led there, otherwise to the shop, as for any
        // action not named below.
        return product && product->getNum() > 0 ? kTagGotoBarn : kTagGotoShop;
    }
    return action == "cook"                ? kTagCraft
           : action == "beautyShopProduce" ? kTagBeautyProduce
           : action == "seaFoodProduce"    ? kTagProcess
                                           : kTagGotoShop;
}

// Null stands for both a missing and a disabled feature, so callers need a single test.
Zentik::CFeature* getOpenFeature()
{
    Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("activity");
    return feature && feature->getEnabled() ? feature : nullptr;
}

bool isReached(const Zentik::CFeature& feature)
{
    // The unlock level itself is enough: at level 5 a feature with unlock level 5 is reached.
    return GlobalData::instance()->getPlayerData()->getLevel() >= feature.getUnlcoklevel();
}
}

// The panel's buttons

void CActivityContext::goActivity(Activity* activity)
{
    if (!activity)
        return;
    // What is opened below may cause a reload that drops the list's reference. This one keeps the
    // activity alive until the call ends.
    const engine::Ref<Activity> keep(activity);
    switch (activity->type)
    {
    case kActivityGotoStore:
        return showInShop(activity->storeId);
    case kActivityPromotion:
        // The package id goes along here, while startActivity passes the panel id alone.
        CLuaHelper::executeGlobalFunction(promotionScript, "showPromotionLayer",
                                          {activity->panelId, activity->openPackageId});
        return;
    case kActivityGoFishing:
        // Without a wharf the button does nothing, and no shop is offered.
        if (FishingWharf::sharedInstance())
            FishingWharf::tryEnterFishing(0);
        return;
    case kActivityFortuneWheel:
        return openWheel();
    case kActivityOrder:
        return openOrders();
    case kActivityWeibo:
    case kActivityOpenURL:
        if (!activity->hyperlink.empty())
            getApp()->getApplication()->openURL(activity->hyperlink.c_str());
        return;
    case kActivityGotoTask:
        return openStory(activity->storyIds);
    case kActivityPayGift:
        return getPaymentReward(activity);
    case kActivityDiningTable:
        // isReachable comes second because it needs the table, and because it moves the camera
        // when the land is locked.
        if (CDishTable* const table = CDishTable::getInstanceIfExist(); table && isReachable(table))
            table->open();
        return;
    case kActivityInviteReward:
        farm()->showAddNeighborLayer();
        return;
    case kActivtyOpenGifting:
        return farm()->showSendGiftLayer(0);
    case kActivityWeekly:
        return startWeekly(activity);
    case kActivityOpenShopTab:
        return openShopTab(activity->tabName);
    case kActivtityOpenMysShopTab:
        return openTokenShopTab(activity->tabName);
    case kActivityOpenHelipad:
        CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "clickHelipad");
        return;
    case kActivityShowPetEquip:
        CLuaHelper::executeGlobalFunction("pet_system/controller.lua", "PetSystem_openDressUpByEquipId",
                                          {activity->storeId});
        return;
    case kActivityOpenFactory:
        return openFactory();
    case kActivityGoIsland:
        return getApp()->startSecondFarmLoad();
    // Types without a case do nothing. One of them is kActivityBillBoard, which open_null stands
    // for.
    default:
        return;
    }
}

void CActivityContext::startActivity(int index, ActivityKind kind)
{
    // The index counts within the available subset, as getFirstValidActivityIndex returns it.
    Activity* const activity = getAvailableActivity(index, kind);
    // This compares enum values, so the order of the enumerators matters: a type placed after
    // kActivtityOpenMysShopTab can't be started from here, even if goActivity handles it.
    if (!activity || activity->type > kActivtityOpenMysShopTab)
        return;
    switch (activity->type)
    {
    case kActivityPromotion:
        // Only these four panels open from here; other promotions are ignored.
        if (activity->panelId == "rc_tree" || activity->panelId == "lucky_package" ||
            activity->panelId == "on_sale_package" || activity->panelId == "diy_package")
            CLuaHelper::executeGlobalFunction(promotionScript, "showPromotionLayer", {activity->panelId});
        return;
    case kActivityFortuneWheel:
        // openWheel would offer the shop for a missing wheel. The test in front makes this path do
        // nothing instead.
        if (controllers()->getFortuneWheelController()->getWheelInstance())
            openWheel();
        return;
    case kActivityOrder:
        // Asks the order controller for the board and opens the orders directly, without the land
        // check that openOrders makes.
        if (controllers()->getOrderController()->isThereOrderBoardOnMap())
            controllers()->getOrderController()->showOrderUI();
        else
            showInShop(OrderBoard::itemId);
        return;
    case kActivityDiningTable:
        if (CDishTable* const table = CDishTable::getInstanceIfExist())
            table->open();
        return;
    default:
        return goActivity(activity);
    }
}

void CActivityContext::startWeekly(Activity* activity)
{
    CTaskService* const tasks = CTaskService::instance();
    // A null activity and an unknown story both end in the return below.
    const TaskData* const story = activity ? tasks->getStoryData(activity->storyId) : nullptr;
    SubTaskData* const first = story ? story->getSubTaskData(0) : nullptr;
    if (!first)
        return;
    const int item = tasks->getItemId(first);
    GameMap* const map = farm()->getGameMapLayer();
    // When the wanted item can be collected from objects on the map, the player is shown where
    // they are. The map may be null, so it is tested before use. All other cases go through
    // subTaskGoto with a target chosen from the action.
    if (std::string_view(first->getAction()) == "collect_product" && map && map->getSpecifiedIndexObjects(0, item))
        return showWhereItIs(item);
    tasks->subTaskGoto(first, getStoryTarget(*first));
}

void CActivityContext::getPaymentReward(Activity* activity)
{
    // The reward is paid once, and only when the sum gathered by onPurchasedSuccessfully is
    // enough.
    if (!activity || activity->rewarded || !activity->isPaidAmountEnough())
        return;
    const engine::Ref<Activity> keep(activity);
    // Set before anything is saved or paid, so that a second call coming in meanwhile returns at
    // the test above instead of paying again.
    activity->rewarded = true;
    saveFarmAction("activityPageGetReward",
                   {{"type", "open_payment_reward"}, {"paymentreward_id", activity->paymentRewardId}});
    // Each reward is paid separately under the same source name.
    for (const auto& [name, count] : activity->rewards)
        payReward(name, count, "activity_add_payment_reward");
}

void CActivityContext::startFreeBonusEvent(int index)
{
    const FreeBonus* const bonus = getFreeBonusEvent(index);
    if (!bonus)
        return;
    switch (bonus->type)
    {
    case FreeBonusTypeDailyBonus:
        return farm()->showDailyBonusLayer();
    case FreeBonusTypeCalendar:
        farm()->showCalendarLayer();
        return;
    case FreeBonusTypeWheel:
        // A missing wheel is skipped silently here, unlike in openWheel, which leads to the shop.
        if (FortuneWheel* const wheel = controllers()->getFortuneWheelController()->getWheelInstance())
            wheel->tryOpenFortuneWheel();
        return;
    case FreeBonusTypeAchievement:
        if (AchievementHouse* const house = AchievementHouse::sharedInstance())
            house->tryOpenAchievementLayer();
        return;
    case FreeBonusTypeMysteryStore:
    {
        CMysteryStoreController* const store = controllers()->getMysteryStoreController();
        // The store controller says which class and tab to open, so the layer starts where the
        // controller stands.
        return farm()->showMysteryShopLayer(0, store->getShopClassesIndex(), store->getShopTabNum(), false, true, false,
                                            false);
    }
    // Covers FreeBonusTypeNone, which has no button, as well as FreeBonusTypeInvalid from an
    // unknown name.
    default:
        return;
    }
}

// The panel and the mailbox that opens it

bool CActivityContext::showActivityUI(bool flag)
{
    const Zentik::CFeature* const feature = getOpenFeature();
    if (!feature)
        return false;
    // A player below the unlock level gets a tip in place of the panel, and the caller gets false.
    if (!isReached(*feature))
    {
        constexpr int tipZOrder = 99999;
        if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("magic_bunny_level_up_first")))
            farm()->addChild(tip, tipZOrder);
        return false;
    }
    const char* function = "showActivityLayer";
    // Page 1 is for the weekly stories, page 0 for the system activities. The stories come first
    // when one is new, or when no system activity is valid but a story is. With indexes 2 and 0
    // and nothing new the page is 0; with -1 and 0 it is 1.
    engine::LuaValue page = isWeeklyHasNew() || (getFirstValidActivityIndex(kTagActivityGame) == -1 &&
                                                 getFirstValidActivityIndex(kTagActivityWeekly) != -1)
                                ? 1
                                : 0;
    // A waiting reward goes before the page choice. The other function takes true as its first
    // argument, where showActivityLayer takes the page number.
    if (isWeeklyHasReward())
    {
        function = "claimWeeklyReward";
        page = true;
    }
    // The bubble is hidden only after the script call has succeeded, so a failed attempt leaves
    // the player's hint in place.
    if (!CLuaHelper::executeGlobalFunction(panelScript, function, {page, flag}))
        return false;
    showActivityBoxBubble(false);
    return true;
}

void CActivityContext::guideToBunny()
{
    // With the feature missing or disabled there is no guide at all. Otherwise the guide is shown
    // in either case, and the unlock message is added when the level is too low or the mailbox
    // isn't available.
    if (const Zentik::CFeature* const feature = getOpenFeature())
        showWhereItIs(ActivityMailBox::itemId,
                      isReached(*feature) && isBunnyAvailable() ? "" : "magic_bunny_unlock_first");
}

void CActivityContext::trackCraft(const char* storyId, bool)
{
    // The event is recorded even for a null story id, which is replaced before it goes into the
    // parameters.
    QMGameStateController::instance()->addBIEvent("weekly_story_start",
                                                  actionParameters({{"story_id", storyId ? storyId : ""}}));
}
