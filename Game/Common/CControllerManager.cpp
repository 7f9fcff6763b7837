/*
 * Builds the controllers of the game's features once, in a fixed order, and afterwards answers
 * requests for them. When the last one is made, the constructor joins the social network service
 * to its delegate and gives the HTTP client its DNS servers. The getters for the warehouse and the
 * map tiles choose between two instances of one class, by the fast switch and by what the scene
 * manager reports. Three controllers are singletons of their own classes and are only passed on,
 * and the A/B test controller waits until it is asked for. Saving goes through a short list of
 * controllers, written out by hand.
 */
#include "Game/Common/CControllerManager.h"

#include "Framework/SocialNetwork/ISNSService.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/CNotificationContext.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/ThirdFarm/CThirdFarmController.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxController.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/Houses/Workshop/CWorkshopController.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderController.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/InviteAwards/InviteAchieveController.h"
#include "Game/Progress/Levels/CLevelPreviewController.h"
#include "Game/Progress/Orders/COrderController.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/CLevelStoryController.h"
#include "Game/Session/Application/ABTestController.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Game/Settings/Rating/CRatingController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Net/HTTP/QMHttpClient.h"

// The order of these assignments counts, not the order of the fields in the header. A field is
// null until its line has run, so moving a controller up can make its constructor meet a null
// where it expects another controller.
CControllerManager::CControllerManager()
{
    // Some of them ask those before them.
    m_inviteAchieveController = std::make_shared<InviteAchieveController>();
    m_promotionController = std::make_shared<CPromotionController>();
    m_shopController = std::make_shared<CShopController>();
    // Both shops are of one class and are told apart by the owner scene, which is set right after
    // each is made, before any later controller can ask for the shop.
    m_shopController->setOwnerScene(SceneTypeDefault);
    m_secondShopController = std::make_shared<CShopController>();
    m_secondShopController->setOwnerScene(SceneTypeSecondFarm);
    m_achievementController = std::make_shared<CAchievementController>();
    m_tlMissionController = std::make_shared<CTLMissionController>();
    m_neighborController = std::make_shared<CNeighborController>();
    m_kitchenController = std::make_shared<KitchenController>();
    m_levelStoryController = std::make_shared<CLevelStoryController>();
    m_orderController = std::make_shared<COrderController>();
    m_collectController = std::make_shared<CCollectController>();
    m_batchProducingController = std::make_shared<CBatchProducingController>();
    m_rcBalloonController = std::make_shared<RCBalloonController>();
    m_fortuneWheelController = std::make_shared<CFortuneWheelController>();
    m_fishingController = std::make_shared<CFishingController>();
    m_barnController = std::make_shared<BarnController>();
    m_warehouseController = std::make_shared<WarehouseController>();
    // A second instance of the same class, with nothing set on it to mark its farm. Which farm it
    // serves is decided in getWarehouseController alone.
    m_secondWarehouseController = std::make_shared<WarehouseController>();
    m_mysteryBoxController = std::make_shared<MysteryBoxController>();
    m_levelPreviewController = std::make_shared<CLevelPreviewController>();
    m_calendarController = std::make_shared<CalendarController>();
    m_ratingController = std::make_shared<CRatingController>();
    m_seafoodHouseController = std::make_shared<CSeafoodHouseController>();
    m_beautyShopController = std::make_shared<BeautyShopController>();
    m_workshopController = std::make_shared<CWorkshopController>();
    m_collectableDecorationController = std::make_shared<CollectableDecorationController>();
    m_updateGiftController = std::make_shared<CUpdateGiftController>();
    m_nodeQueueManager = std::make_shared<CNodeQueueManager>();
    m_secondFarmController = std::make_shared<CSecondFarmController>();
    m_thirdFarmController = std::make_shared<CThirdFarmController>();
    m_noticeCenter = std::make_shared<CNoticeCenter>();
    m_giftPackageController = std::make_shared<GiftPackageController>();
    m_sceneManager = std::make_shared<CSceneManager>();
    m_mapTileController = std::make_shared<MapTileController>();
    // As with the warehouses, the two instances are made alike and getMapTileController picks
    // between them.
    m_secondMapTileController = std::make_shared<MapTileController>();
    m_feedRewardController = std::make_shared<CFeedRewardController>();
    m_facebookLoginReminderController = std::make_shared<CFacebookLoginReminderController>();
    m_snsManager = std::make_shared<CSNSManager>();
    m_luckyPackageController = std::make_shared<CLuckyPackageController>();
    m_messageController = std::make_shared<CMessageController>();
    m_activityContext = std::make_shared<CActivityContext>();
    m_combineController = std::make_shared<CombineController>();
    m_accountManager = std::make_shared<CAccountManager>();
    m_notificationContext = std::make_shared<CNotificationContext>();

    // There may be no service, and then no delegate is set. The service gets a bare pointer that
    // doesn't keep the object alive, and m_snsManager must be made before this line, or the
    // pointer would be null.
    if (Zentik::ISNSService* const network = getApp()->getSNSService())
        network->setDelegate(m_snsManager.get());
    // This comes after the controllers are made, so a request that one of their constructors
    // starts would begin before the servers are set.
    Zentik::QMHttpClient::instance()->updateDNSServers(QMUtils::getDNSServersForCURL());
}

CControllerManager::~CControllerManager()
{
    // These two are held by their own classes and not by a field here, so they don't go away with
    // the fields and are purged by hand. The body of a destructor runs before the fields are
    // destroyed, so the other controllers still exist during both calls.
    CMysteryStoreController::purgeInstance();
    COnlineGiftPackageController::purgeInstance();
}

ABTestController* CControllerManager::getABTestController()
{
    // Only the first call makes it, and later calls give the same object. This is why the method
    // can't be const like the other getters.
    if (!m_abTestController)
        m_abTestController = std::make_shared<ABTestController>();
    // The field stays the owner. The caller only borrows the pointer and must not delete it.
    return m_abTestController.get();
}

// Nothing is saved by itself here: a new controller with state to keep over a pause needs its own
// line.
void CControllerManager::save()
{
    m_neighborController->getHarvestContext()->save();
    // The barn controller lives on after this call, so its onExit can run more than once in its
    // life, once for each save.
    m_barnController->onExit();
    // It has no field, so it is reached through the getter, which asks its class for the instance.
    getOnlineGiftPackageController()->saveStatus();
    GameUtil::saveTodoData();
}

WarehouseController* CControllerManager::getWarehouseController() const
{
    // Both conditions are needed. With the fast switch off, the first warehouse is given even
    // while the working scene is the second farm; with it on, the working scene decides. The
    // answer can change between two calls, so a pointer kept over a change of farm may be the
    // wrong farm's.
    const bool onSecondFarm =
        GlobalData::instance()->getFastSwitch() && m_sceneManager->getCurrentWorkingScene() == SceneTypeSecondFarm;
    return (onSecondFarm ? m_secondWarehouseController : m_warehouseController).get();
}

MapTileController* CControllerManager::getMapTileController(int scene) const
{
    // The argument can only add a reason to take the second farm. With the fast switch on and the
    // first farm shown, SceneTypeSecondFarm gives the second controller; while the second farm is
    // shown, any argument gives it. With the switch off the argument has no effect. This asks for
    // the current scene, whereas getWarehouseController asks for the working one.
    const bool onSecondFarm =
        GlobalData::instance()->getFastSwitch() &&
        (scene == SceneTypeSecondFarm || m_sceneManager->getCurrentScene() == SceneTypeSecondFarm);
    return (onSecondFarm ? m_secondMapTileController : m_mapTileController).get();
}

CMysteryStoreController* CControllerManager::getMysteryStoreController() const
{
    // Not owned by a field: the class keeps its instance, and the destructor above purges it.
    return CMysteryStoreController::getInstance();
}

LabBarnController* CControllerManager::getLabBarnController() const
{
    // The class keeps this instance too, so the pointer doesn't depend on a field of the manager.
    return LabBarnController::instance();
}

COnlineGiftPackageController* CControllerManager::getOnlineGiftPackageController() const
{
    // save() also comes through here, so it writes the status of the same instance that the
    // callers use.
    return COnlineGiftPackageController::getInstance();
}
