/*
 * Keeps the settings and progress of the tree that yields premium currency, decides when its offer
 * may appear, and applies a purchase or a renewal once the store reports it. Settings collect in a
 * list, and m_rcTreeProductId picks the one in force; getRcTreeSetting joins the two, and the
 * checks and purchase handlers start from its result, which may be null. The times of the last
 * automatic show and the last harvest stay on the device in UserDefaults and follow the device
 * clock, while the deadline set by a renewal counts in server seconds.
 */
#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Framework/Audio/CAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/GemTree/RcTree.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdio>

namespace
{
constexpr const char* lastShowKey = "RC_TREE_LAST_AUTO_SHOW_TIME";
constexpr const char* lastCollectKey = "RC_TREE_LAST_COLLECT";

double getDeviceTime()
{
    return static_cast<double>(engine::Clock::seconds());
}

// Equal numbers mean the same block of 86400 seconds, not less than a day apart: 86399 gives 0 and
// 86400 gives 1.
int64_t getDay(double time)
{
    constexpr int64_t secondsPerDay = 86400;
    return static_cast<int64_t>(time) / secondsPerDay;
}
}

// What the server tells

void CPromotionController::addRcTreeSetting(const RcTreeSetting& setting)
{
    m_rcTreeSettings.push_back(setting);
}

// m_rcTreeProductId is left as it was, so a setting added afterwards for the same product is found
// again.
void CPromotionController::clearRcTreeData()
{
    m_rcTreeSettings.clear();
    m_rcTreeData.setToDefault();
}

void CPromotionController::setRcTreeData(const RcTreeData& data)
{
    m_rcTreeData = data;
    m_rcTreeProductId = data.getProductId();
}

RcTreeSetting* CPromotionController::getRcTreeSetting()
{
    // The first match wins if a product was added twice. The pointer leads into the list itself,
    // so a renewal can change the setting through it, but it must not be kept across
    // clearRcTreeData.
    const auto found =
        std::find_if(m_rcTreeSettings.begin(), m_rcTreeSettings.end(),
                     [this](const RcTreeSetting& setting) { return setting.getProductId() == m_rcTreeProductId; });
    return found == m_rcTreeSettings.end() ? nullptr : &*found;
}

RcTreeData* CPromotionController::getRcTreeData()
{
    // Product 0 stands for having no tree. Otherwise the link to the setting is renewed on each
    // call, because the list may have changed since the last one; it can be null.
    if (m_rcTreeData.getProductId() == 0)
        return nullptr;
    m_rcTreeData.setRcTreeSetting(getRcTreeSetting());
    return &m_rcTreeData;
}

bool CPromotionController::IsRcTreeDataValid()
{
    const RcTreeData* const tree = getRcTreeData();
    const RcTreeSetting* const setting = tree ? tree->getRcTreeSetting() : nullptr;
    // With 30 harvests allowed, 29 taken still counts as valid and 30 does not.
    return setting && tree->getHaveCollectTimes() < setting->getCollectTimes();
}

// The offer

bool CPromotionController::isShowRcTreePromotion()
{
    // A tree already owned, or one still waiting in the gift box, holds the offer back. Dates and
    // the shop are not looked at here; isRcTreePromotionValid adds those.
    const RcTreeSetting* const setting = getRcTreeSetting();
    return setting && GlobalData::instance()->getPlayerData()->getLevel() >= setting->getLevelNeeded() &&
           !getRcTreeData() && CGiftService::instance()->getGiftItemCountById(setting->getProductId(), false) <= 0;
}

bool CPromotionController::isRcTreePromotionValid()
{
    if (!isShowRcTreePromotion())
        return false;
    const RcTreeSetting& setting = *getRcTreeSetting();
    return setting.isDateValid() &&
           controllers()->getShopController()->getShopDataForType(setting.getStoreIAP(), "gift");
}

bool CPromotionController::isAutoShowRcTreePromotion()
{
    const double now = getDeviceTime();
    if (!isShowRcTreePromotion() || getDay(now) == getDay(getRcTreeAutoShowTime()))
        return false;
    // Stored before the answer is given, so asking already uses up the day: a second call on the
    // same day returns false.
    setRcTreeAutoTime(now);
    return true;
}

double CPromotionController::getRcTreeAutoShowTime()
{
    return engine::UserDefaults::instance()->getDouble(lastShowKey);
}

void CPromotionController::setRcTreeAutoTime(double time)
{
    storeTime(lastShowKey, time);
}

// Collecting

double CPromotionController::getRcTreeLastCollectTime()
{
    return engine::UserDefaults::instance()->getDouble(lastCollectKey);
}

void CPromotionController::setRcTreeLastCollectTime(double time)
{
    storeTime(lastCollectKey, time);
}

void CPromotionController::collectRcTree()
{
    // The sum is made in 64 bits, so adding one cannot overflow before nearestInt takes it.
    // Whether a harvest is left is not checked here; IsRcTreeDataValid tells that.
    m_rcTreeData.setHaveCollectTimes(nearestInt(int64_t{m_rcTreeData.getHaveCollectTimes()} + 1));
    setRcTreeLastCollectTime(getDeviceTime());
}

// The store has sold something

void CPromotionController::onPurchasedrcTreeSuccessfully(const std::string& productId, int, const std::string&,
                                                         int storeId)
{
    // Whatever was bought.
    saveFarmAction("loadPayment");

    const RcTreeSetting* const setting = getRcTreeSetting();
    StoreData* const pack = setting ? GlobalData::instance()->getStoreData(setting->getStoreIAP()) : nullptr;
    // Both the store id and the Google Play product id must match the pack named by the setting,
    // or nothing is handed out.
    if (!pack || pack->getId() != storeId || pack->getGooglePlayProductId() != productId)
        return;
    // Needed for the name in the message alone; without it the gift and the reward are still
    // given.
    const StoreData* const tree = GlobalData::instance()->getStoreData(setting->getProductId());
    CGiftService::instance()->addGift(std::to_string(setting->getProductId()), 1, false, "purchase_rc_tree");
    GlobalData::instance()->addMoney(setting->getRCReward());
    getApp()->getAudioService()->playEffect("collect_barngift.mp3");
    sayWhereItIs(tree ? tree->getName() : "", AlertRcTree);
}

void CPromotionController::onPurchesedRcTreeRenewalSuccessfully(const std::string&, int, const std::string&,
                                                                int storeId)
{
    RcTreeSetting* const setting = getRcTreeSetting();
    if (!setting)
        return;
    // The map leads from the id of a renewal pack to the number of harvests it brings.
    const auto renewal = setting->getRenew().find(storeId);
    if (renewal == setting->getRenew().end())
        return;
    // The new harvests replace the old ones instead of adding to them: with 5 left, a pack of 30
    // leaves 30, because the count taken goes back to 0 below.
    setting->setCollectTimes(renewal->second);
    m_rcTreeData.setProductId(setting->getProductId());
    m_rcTreeData.setCollectDeadline(getServerSeconds() + setting->getCollectInterval());
    m_rcTreeData.setRcTreeSetting(setting);
    m_rcTreeData.setHaveCollectTimes(0);
    // The cast gives null if the area found is not an RcTree. The renewed data stands even then,
    // and the panel still closes.
    if (auto* const tree = dynamic_cast<RcTree*>(CGameMapHelper::getArea(setting->getProductId())))
        tree->restartWorking();
    else
        std::printf("Wrong RC Tree ID: %d\n", setting->getProductId());
    GameScene::sharedInstance()->closeRcTreeRenewalLayer();
}
