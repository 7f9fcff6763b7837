/*
 * Gives the whole game one place from which to reach its feature controllers, through plain
 * pointers that the manager goes on owning. Most getters just read a field that the constructor
 * filled, so they cost nothing and can be called each time instead of keeping the pointer. A few
 * do more: they choose by farm, ask another singleton or make the object on first use. C++ code
 * comes in through controllers() at the end, which gives the same object as the singleton template
 * does.
 */
#pragma once

#include "Library/Util/CSingleton.h"

#include <memory>

// Names are enough here, as the header only passes pointers on and shared_ptr accepts an
// incomplete type. Code that calls a method on a controller must include that controller's own
// header, and a change in one of those headers doesn't rebuild everything that includes this one.
class ABTestController;
class BarnController;
class BeautyShopController;
class CAccountManager;
class CAchievementController;
class CActivityContext;
class CalendarController;
class CBatchProducingController;
class CCollectController;
class CFacebookLoginReminderController;
class CFeedRewardController;
class CFishingController;
class CFortuneWheelController;
class CLevelPreviewController;
class CLevelStoryController;
class CLuckyPackageController;
class CMessageController;
class CMysteryStoreController;
class CNeighborController;
class CNodeQueueManager;
class CNoticeCenter;
class CNotificationContext;
class CollectableDecorationController;
class CombineController;
class COnlineGiftPackageController;
class COrderController;
class CPromotionController;
class CRatingController;
class CSceneManager;
class CSeafoodHouseController;
class CSecondFarmController;
class CShopController;
class CSNSManager;
class CThirdFarmController;
class CTLMissionController;
class CUpdateGiftController;
class CWorkshopController;
class GiftPackageController;
class InviteAchieveController;
class KitchenController;
class LabBarnController;
class MapTileController;
class MysteryBoxController;
class RCBalloonController;
class WarehouseController;

/// Makes and keeps the features' controllers, which all live as long as the game:
///     controllers()->getShopController()
/// None of them is ever null.
class CControllerManager
{
public:
    // Defined in the source file, where the controllers' full types are known, as make_shared
    // needs them.
    CControllerManager();
    ~CControllerManager();
    // A copy would share the controllers, but its destructor would still purge the two singletons
    // that the first manager goes on using. So copying is forbidden.
    CControllerManager(const CControllerManager&) = delete;
    CControllerManager& operator=(const CControllerManager&) = delete;

    /// The game pauses: what the controllers hold is written away.
    void save();

    // This getter and those like it below lend the pointer: the caller must not delete it or use
    // it after the manager is gone. They are const for the manager only, and the controller they
    // give can be changed.
    InviteAchieveController* getInviteAchieveController() const { return m_inviteAchieveController.get(); }
    CPromotionController* getPromotionController() const { return m_promotionController.get(); }
    // Gives the shop whose owner scene is SceneTypeDefault, whatever scene is shown. It makes no
    // choice by farm as getWarehouseController does.
    CShopController* getShopController() const { return m_shopController.get(); }
    CAchievementController* getAchievementController() const { return m_achievementController.get(); }
    CTLMissionController* getTLMissionController() const { return m_tlMissionController.get(); }
    CNeighborController* getNeighborController() const { return m_neighborController.get(); }
    KitchenController* getKitchenController() const { return m_kitchenController.get(); }
    CLevelStoryController* getLevelStoryController() const { return m_levelStoryController.get(); }
    COrderController* getOrderController() const { return m_orderController.get(); }
    CCollectController* getCollectController() const { return m_collectController.get(); }
    CBatchProducingController* getBatchProducingController() const { return m_batchProducingController.get(); }
    RCBalloonController* getRCBalloonController() const { return m_rcBalloonController.get(); }
    CFortuneWheelController* getFortuneWheelController() const { return m_fortuneWheelController.get(); }
    CFishingController* getFishingController() const { return m_fishingController.get(); }
    BarnController* getBarnController() const { return m_barnController.get(); }
    MysteryBoxController* getMysteryBoxController() const { return m_mysteryBoxController.get(); }
    CLevelPreviewController* getLevelPreviewController() const { return m_levelPreviewController.get(); }
    CalendarController* getCalendarController() const { return m_calendarController.get(); }
    CRatingController* getRatingController() const { return m_ratingController.get(); }
    CSeafoodHouseController* getSeafoodHouseController() const { return m_seafoodHouseController.get(); }
    BeautyShopController* getBeautyShopController() const { return m_beautyShopController.get(); }
    CWorkshopController* getWorkshopController() const { return m_workshopController.get(); }
    // Named a manager, but what comes back is the CollectableDecorationController. The getters for
    // the updating gift and the FB login reminder also differ a little from the names of their
    // fields.
    CollectableDecorationController* getCollectableDecorationManager() const
    {
        return m_collectableDecorationController.get();
    }
    CUpdateGiftController* getUpdatingGiftController() const { return m_updateGiftController.get(); }
    CNodeQueueManager* getNodeQueueManager() const { return m_nodeQueueManager.get(); }
    CSecondFarmController* getSecondFarmController() const { return m_secondFarmController.get(); }
    CThirdFarmController* getThirdFarmController() const { return m_thirdFarmController.get(); }
    CNoticeCenter* getNoticeCenter() const { return m_noticeCenter.get(); }
    GiftPackageController* getGiftPackageController() const { return m_giftPackageController.get(); }
    // The getters for the warehouse and the map tiles ask this same object which farm counts, so a
    // change of its scene changes what they return.
    CSceneManager* getSceneManager() const { return m_sceneManager.get(); }
    CFeedRewardController* getFeedRewardController() const { return m_feedRewardController.get(); }
    CFacebookLoginReminderController* getFBLoginReminderController() const
    {
        return m_facebookLoginReminderController.get();
    }
    // This is also the object that the constructor sets as the delegate of the social network
    // service.
    CSNSManager* getSNSManager() const { return m_snsManager.get(); }
    CLuckyPackageController* getLuckyPackageController() const { return m_luckyPackageController.get(); }
    CMessageController* getMessageController() const { return m_messageController.get(); }
    CActivityContext* getActivityContext() const { return m_activityContext.get(); }
    CombineController* getCombineController() const { return m_combineController.get(); }
    CAccountManager* getAccountManager() const { return m_accountManager.get(); }
    CNotificationContext* getNotificationContext() const { return m_notificationContext.get(); }

    /// The one of the farm that the game works on.
    WarehouseController* getWarehouseController() const;
    /// The shown farm's, unless the second farm's is asked for before it is shown.
    MapTileController* getMapTileController(int scene = -1) const;

    // This one and the next two have no field below. Their classes hold the instance, and the
    // getters only save the caller from knowing that.
    CMysteryStoreController* getMysteryStoreController() const;
    LabBarnController* getLabBarnController() const;
    COnlineGiftPackageController* getOnlineGiftPackageController() const;
    /// Made when it is first asked for.
    ABTestController* getABTestController();

private:
    // Fields are destroyed in the reverse of this order, so m_abTestController goes first and this
    // one last. The constructor makes them in another order: m_inviteAchieveController stands
    // further down but is made first. Moving a field changes which controllers still exist while
    // another one's destructor runs.
    std::shared_ptr<CPromotionController> m_promotionController;
    std::shared_ptr<CShopController> m_shopController;
    // Differs from m_shopController only by the owner scene that the constructor sets,
    // SceneTypeSecondFarm.
    std::shared_ptr<CShopController> m_secondShopController;
    std::shared_ptr<CAchievementController> m_achievementController;
    std::shared_ptr<CTLMissionController> m_tlMissionController;
    std::shared_ptr<CNeighborController> m_neighborController;
    std::shared_ptr<KitchenController> m_kitchenController;
    std::shared_ptr<CLevelStoryController> m_levelStoryController;
    std::shared_ptr<COrderController> m_orderController;
    std::shared_ptr<CCollectController> m_collectController;
    std::shared_ptr<CBatchProducingController> m_batchProducingController;
    std::shared_ptr<RCBalloonController> m_rcBalloonController;
    std::shared_ptr<CFortuneWheelController> m_fortuneWheelController;
    std::shared_ptr<CFishingController> m_fishingController;
    std::shared_ptr<BarnController> m_barnController;
    std::shared_ptr<WarehouseController> m_warehouseController;
    // Given out only while the fast switch is on and the working scene is the second farm.
    // Otherwise m_warehouseController serves.
    std::shared_ptr<WarehouseController> m_secondWarehouseController;
    std::shared_ptr<MysteryBoxController> m_mysteryBoxController;
    std::shared_ptr<CLevelPreviewController> m_levelPreviewController;
    std::shared_ptr<InviteAchieveController> m_inviteAchieveController;
    std::shared_ptr<CalendarController> m_calendarController;
    std::shared_ptr<CRatingController> m_ratingController;
    std::shared_ptr<CSeafoodHouseController> m_seafoodHouseController;
    std::shared_ptr<BeautyShopController> m_beautyShopController;
    std::shared_ptr<CWorkshopController> m_workshopController;
    std::shared_ptr<CollectableDecorationController> m_collectableDecorationController;
    std::shared_ptr<CUpdateGiftController> m_updateGiftController;
    std::shared_ptr<CNodeQueueManager> m_nodeQueueManager;
    std::shared_ptr<CSecondFarmController> m_secondFarmController;
    std::shared_ptr<CThirdFarmController> m_thirdFarmController;
    std::shared_ptr<CNoticeCenter> m_noticeCenter;
    std::shared_ptr<GiftPackageController> m_giftPackageController;
    // Must be filled before the warehouse or the map tiles are asked for with the fast switch on,
    // since those getters call it without a check.
    std::shared_ptr<CSceneManager> m_sceneManager;
    std::shared_ptr<MapTileController> m_mapTileController;
    // Given out only with the fast switch on, when the second farm is shown or asked for.
    std::shared_ptr<MapTileController> m_secondMapTileController;
    std::shared_ptr<CFeedRewardController> m_feedRewardController;
    std::shared_ptr<CFacebookLoginReminderController> m_facebookLoginReminderController;
    // The social network service is given a bare pointer to this object, so the shared_ptr here is
    // what must keep it alive.
    std::shared_ptr<CSNSManager> m_snsManager;
    std::shared_ptr<CLuckyPackageController> m_luckyPackageController;
    std::shared_ptr<CMessageController> m_messageController;
    std::shared_ptr<CActivityContext> m_activityContext;
    std::shared_ptr<CombineController> m_combineController;
    std::shared_ptr<CAccountManager> m_accountManager;
    std::shared_ptr<CNotificationContext> m_notificationContext;
    // Null until getABTestController is first called, so read it through that method even inside
    // the class.
    std::shared_ptr<ABTestController> m_abTestController;
};

/// The one of the game.
inline CControllerManager* controllers()
{
    // The script binding names the same singleton, so scripts and C++ code work on one manager.
    return Zentik::CSingleton<CControllerManager>::instance();
}
