/*
 * Carries out what follows from a player's VIP state: the effects of a new level, the day's
 * claims, the opening of packs and the launch of the VIP panels. The state itself stays in the
 * player's VipData, fetched through getData at each use and checked for null. Packs take a round
 * trip: requestPackItems sends the request, onRequestFinished stores the reply, tells the
 * listeners of requestDone and opens the packs over the farm.
 */
#include "Game/Offers/Vip/VipManager.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"
#include "Game/Houses/DishTable/CANeighborData.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Vip/GetVipPackData.h"
#include "Game/Offers/Vip/VipConfig.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <algorithm>

namespace
{
constexpr const char* openingSound = "openSpecialPanel.mp3";
}

VipData* VipManager::getData() const
{
    return GlobalData::instance()->getPlayerData()->getVipData();
}

// Level and points

int VipManager::getCurrLevel()
{
    const VipData* const data = getData();
    return data ? data->getVipLevel() : -1;
}

int VipManager::getCurrVipPoints()
{
    const VipData* const data = getData();
    return data ? data->getVipPoints() : -1;
}

int VipManager::getLevelPoints(int level)
{
    return VipConfig::inst()->getLevelPoints(level);
}

bool VipManager::reachMaxVipLevel()
{
    const VipData* const data = getData();
    // The top level comes from VipConfig here, not from the fixed number in getMaxVipLevel.
    return data && data->getVipLevel() >= VipConfig::inst()->getMaxLevel();
}

// addVipPoints calls this once the new level is stored, so code run from here already gets it from
// getCurrLevel. The old level has to be passed in, because the extra power and dishes are worked
// out from the difference between the two.
void VipManager::vipLevelUp(int newLevel, int oldLevel)
{
    updatePowerLimit(newLevel, oldLevel);
    getApp()->getEventCenter()->sigVipLevelUp(newLevel, oldLevel);
    CQMLuaService* const scripts = getApp()->getLuaService();
    if (scripts->getEnabled())
    {
        getApp()->getAudioService()->playEffect(openingSound);
        scripts->executeScript("vip/launcherLevelUp.lua");
    }

    const VipConfig& config = *VipConfig::inst();
    const int moreDishes = config.getIncreasedDishOnlevel(newLevel) - config.getIncreasedDishOnlevel(oldLevel);
    // Just the difference is added: going from 4 extra dishes to 6 adds 2. A lower figure at the
    // new level takes nothing away.
    CDishTable::getNeighborData()->m_nTotalCanEatCount += std::max(0, moreDishes);

    // Each level passed is reported by itself, so a rise from 2 to 5 reports 3, 4 and 5.
    if (scripts->getEnabled())
        for (int level = oldLevel + 1; level <= newLevel; ++level)
            scripts->executeOnAvatarMileStoneProgress(QMEvent("", "vip_grades", level));
    QMSToraviService::getInstance()->logUserInfoUpdate();
}

void VipManager::updatePowerLimit(int newLevel, int oldLevel)
{
    GlobalData::instance()->getConfigData()->getKitchenConfig().addPowerLimit(getIncPowerLimit(newLevel, oldLevel));
}

// Claims of the day

bool VipManager::isLoginPointsClaimed()
{
    const VipData* const data = getData();
    return data && data->isLoginPointsClaimed();
}

// Doesn't look at the claimed mark, so the caller must check isLoginPointsClaimed first, or the
// points are added again.
void VipManager::claimLoginPoints()
{
    if (VipData* const data = getData())
    {
        data->addVipPoints(VipConfig::inst()->getLoginPoint());
        data->setClaimLoginPoints(true);
    }
    saveFarmAction("getVipLoginPoint");
}

int VipManager::getCurrPackNum()
{
    // The level's full number, whatever has been claimed of it.
    return getOwnPerk("pack_num");
}

int VipManager::getAwailablePackNum()
{
    const VipData* const data = getData();
    // VipData returns a negative number when more packs were claimed than the level grants;
    // callers here see 0.
    return data ? std::max(0, data->getNumOfPacks()) : 0;
}

void VipManager::addPackClaimedNum(int count)
{
    if (VipData* const data = getData())
        data->addPackClaimedNum(count);
}

bool VipManager::isDailyVipClaimed()
{
    const VipData* const data = getData();
    // Both the points and the packs must be taken. A player without VIP data counts as done, since
    // there is nothing to offer.
    return !data || (data->isLoginPointsClaimed() && data->getNumOfPacks() < 1);
}

void VipManager::requestPackItems(int count)
{
    constexpr int longestWait = 15;
    QMGameStateController::instance()->sendAfterSave(new GetVipPackData(count), longestWait);
}

// The packs were counted as claimed when the request was made. An empty reply gives them back by
// adding the negative count, and does so before requestDone, so that a listening panel redraws
// with the right number.
void VipManager::onRequestFinished(GetVipPackData* request)
{
    CLoadingScreen::dismiss(); // also when the panel that asked has gone
    setVipPackItems(request->getItems());
    const bool isEmpty = m_vipPackItems.empty();
    if (isEmpty)
        addPackClaimedNum(-request->getCount());
    onRequestDone(isEmpty ? VipRequestStatusFailed : VipRequestStatusFinished, request->getRequestType());
    if (!isEmpty && GameScene::hasInstance())
        openPacks();
}

/// The player gets what is in them, also when the panel that asked has gone.
void VipManager::openPacks()
{
    constexpr int zOrder = 100;
    CLuckyPackageController& packages = *controllers()->getLuckyPackageController();
    // Cleared first, so that the packs of this request don't join those of an earlier one.
    packages.clearLuckyPackageData();
    for (rewardItem item : m_vipPackItems)
        packages.addLuckyPackage(item);
    if (CLuckyPackageLayer* const panel = CLuckyPackageLayer::create(0, 1))
        GameScene::sharedInstance()->addChild(panel, zOrder);
}

void VipManager::onRequestDone(VipRequestStatus status, const std::string& text)
{
    requestDone(status, text);
}

// Panels

void VipManager::showVipPanel(const char* blinkName)
{
    GameScene* const farm = GameScene::sharedInstance();
    // A panel that is already open isn't opened again. Without a farm scene there is nothing to
    // look in, and that test is passed over.
    if ((farm && farm->hasLayer("VIPPanel")) || !getApp()->getLuaService()->getEnabled())
        return;
    // Stored before the script starts, so that the panel can read it through getNeedBlinkName.
    // Null becomes an empty string, since a std::string can't be assigned from a null pointer.
    m_blinkName = blinkName ? blinkName : "";
    getApp()->getAudioService()->playEffect(openingSound);
    getApp()->getLuaService()->executeScript(DiscountData::sharedInstance()->isNowDiscounting()
                                                 ? "rc_coin_purchase/vipPromotionLauncher.lua"
                                                 : "rc_coin_purchase/vipLauncher.lua");
}

void VipManager::showMoreVipLevelPanel()
{
    constexpr int tag = 1;
    const std::string yes = Zentik::localized("vip_exception_yes");
    QMAlertWindow::Show(tag, Zentik::localized("vip_exception_lowlevel"), this,
                        Zentik::localized("vip_exception_later"), yes.c_str(), yes.c_str(), true, false);
}

// Takes the answer to the alert of showMoreVipLevelPanel, which names this object as its delegate.
// Buttons other than yes lead to nothing here.
void VipManager::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    constexpr int yes = 3;
    if (index == yes)
        showVipPanel();
}

void VipManager::playPointsAddedAnim(int points)
{
    CLuaHelper::executeGlobalFunction("vip/launcherPointAnim.lua", "lauchAddVipPointAnim", {points});
}

// Farm signs

int VipManager::getSelFarmSignId()
{
    const VipData* const data = getData();
    return data ? data->getSelFarmSignId() : 0;
}

void VipManager::ChangeSelFarmSign(int id)
{
    // Listeners are told before the new id is stored, so they should use the id they are given
    // rather than getSelFarmSignId.
    farmSignChanged(id);
    if (VipData* const data = getData())
        data->setSelFarmSignId(id);
    const auto parameters = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    parameters->setObject(engine::String::create(std::to_string(id)), "id");
    saveFarmAction("updateFarmSignId", parameters);
}
