#include "Game/Common/CControllerManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Achievement/CAchievementController.h"
#include "Game/Activity/CActivityContext.h"
#include "Game/AppUpdate/CUpdateGiftController.h"
#include "Game/Application/ABTestController.h"
#include "Game/Application/CAccountManager.h"
#include "Game/AreaCombine/CombineController.h"
#include "Game/Barn/BarnController.h"
#include "Game/BatchProduction/CBatchProducingController.h"
#include "Game/Beautyshop/BeautyShopController.h"
#include "Game/Calendar/CalendarController.h"
#include "Game/CollectMachine/CCollectController.h"
#include "Game/CollectableDecoration/CollectableDecorationController.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/CNotificationContext.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/FacebookRelatedLayers/CFacebookLoginReminderController.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/FeedReward/CFeedRewardController.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/FortuneWheel/CFortuneWheelController.h"
#include "Game/GiftBoxLayers/LuckyPackage/CLuckyPackageController.h"
#include "Game/GiftBoxLayers/MysteryBox/MysteryBoxController.h"
#include "Game/GiftPackage/GiftPackageController.h"
#include "Game/InviteAchievement/InviteAchieveController.h"
#include "Game/Kitchen/KitchenController.h"
#include "Game/LabBarn/LabBarnController.h"
#include "Game/Levelup/CLevelPreviewController.h"
#include "Game/Message/CMessageController.h"
#include "Game/Neighbor/CNeighborController.h"
#include "Game/Notice/CNoticeCenter.h"
#include "Game/OnlineGiftPackage/COnlineGiftPackageController.h"
#include "Game/OrderSyetem/COrderController.h"
#include "Game/Promotion/CPromotionController.h"
#include "Game/RCBalloon/RCBalloonController.h"
#include "Game/Rating/CRatingController.h"
#include "Game/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/SecondFarm/CSecondFarmController.h"
#include "Game/SocialNetwork/CSNSManager.h"
#include "Game/Store/CShopController.h"
#include "Game/Store/TokenStore/CMysteryStoreController.h"
#include "Game/Task/Mission/CTLMissionController.h"
#include "Game/Task/Story/CLevelStoryController.h"
#include "Game/ThirdFarm/CThirdFarmController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/Warehouse/WarehouseController.h"
#include "Game/Workshop/CWorkshopController.h"
#include "Library/Net/HTTP/QMHttpClient.h"

CControllerManager::CControllerManager()
{
    NOT_BUILT_YET;
    // By name.
    m_accountManager = std::make_shared<CAccountManager>();
    m_achievementController = std::make_shared<CAchievementController>();
    m_activityContext = std::make_shared<CActivityContext>();
    m_barnController = std::make_shared<BarnController>();
    m_batchProducingController = std::make_shared<CBatchProducingController>();
    m_beautyShopController = std::make_shared<BeautyShopController>();
    m_calendarController = std::make_shared<CalendarController>();
    m_collectableDecorationController = std::make_shared<CollectableDecorationController>();
    m_collectController = std::make_shared<CCollectController>();
    m_combineController = std::make_shared<CombineController>();
    m_facebookLoginReminderController = std::make_shared<CFacebookLoginReminderController>();
    m_feedRewardController = std::make_shared<CFeedRewardController>();
    m_fishingController = std::make_shared<CFishingController>();
    m_fortuneWheelController = std::make_shared<CFortuneWheelController>();
    m_giftPackageController = std::make_shared<GiftPackageController>();
    m_inviteAchieveController = std::make_shared<InviteAchieveController>();
    m_kitchenController = std::make_shared<KitchenController>();
    m_levelPreviewController = std::make_shared<CLevelPreviewController>();
    m_levelStoryController = std::make_shared<CLevelStoryController>();
    m_luckyPackageController = std::make_shared<CLuckyPackageController>();
    m_messageController = std::make_shared<CMessageController>();
    m_mysteryBoxController = std::make_shared<MysteryBoxController>();
    m_neighborController = std::make_shared<CNeighborController>();
    m_nodeQueueManager = std::make_shared<CNodeQueueManager>();
    m_noticeCenter = std::make_shared<CNoticeCenter>();
    m_notificationContext = std::make_shared<CNotificationContext>();
    m_orderController = std::make_shared<COrderController>();
    m_promotionController = std::make_shared<CPromotionController>();
    m_ratingController = std::make_shared<CRatingController>();
    m_rcBalloonController = std::make_shared<RCBalloonController>();
    m_sceneManager = std::make_shared<CSceneManager>();
    m_seafoodHouseController = std::make_shared<CSeafoodHouseController>();
    m_secondFarmController = std::make_shared<CSecondFarmController>();
    m_secondShopController = std::make_shared<CShopController>();
    m_secondWarehouseController = std::make_shared<WarehouseController>();
    m_shopController = std::make_shared<CShopController>();
    m_snsManager = std::make_shared<CSNSManager>();
    m_thirdFarmController = std::make_shared<CThirdFarmController>();
    m_tlMissionController = std::make_shared<CTLMissionController>();
    m_updateGiftController = std::make_shared<CUpdateGiftController>();
    m_warehouseController = std::make_shared<WarehouseController>();
    m_workshopController = std::make_shared<CWorkshopController>();

    m_secondShopController->setOwnerScene(SceneTypeSecondFarm);
    Zentik::QMHttpClient::instance()->updateDNSServers(QMUtils::getDNSServersForCURL());
}

CControllerManager::~CControllerManager() = default;

ABTestController* CControllerManager::getABTestController()
{
    if (!m_abTestController)
        m_abTestController = std::make_shared<ABTestController>();
    return m_abTestController.get();
}

void CControllerManager::save()
{
    NOT_BUILT_YET;
}

WarehouseController* CControllerManager::getWarehouseController() const
{
    const bool onSecondFarm =
        GlobalData::instance()->getFastSwitch() && m_sceneManager->getCurrentWorkingScene() == SceneTypeSecondFarm;
    return (onSecondFarm ? m_secondWarehouseController : m_warehouseController).get();
}

MapTileController* CControllerManager::getMapTileController(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

CMysteryStoreController* CControllerManager::getMysteryStoreController() const
{
    return CMysteryStoreController::getInstance();
}

LabBarnController* CControllerManager::getLabBarnController() const
{
    return LabBarnController::instance();
}

COnlineGiftPackageController* CControllerManager::getOnlineGiftPackageController() const
{
    return COnlineGiftPackageController::getInstance();
}
