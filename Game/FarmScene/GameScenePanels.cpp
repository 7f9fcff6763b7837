/*
 * Defines the GameScene members that show, close and reopen panels and layers. The bodies hold the
 * NOT_BUILT_YET marker, their parameters have no names, and so no argument changes the outcome.
 * The bool ones return false, which is the only result a caller gets. No method here calls
 * another, so showing and closing a layer share no state in this code.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameScene::registerAndAddChild(engine::Node*, int, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closeCurrentLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeAllLayers(const char*)
{
    NOT_BUILT_YET;
}

void GameScene::showPanel(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closePanel(const char*)
{
    NOT_BUILT_YET;
}

void GameScene::showLayer(engine::Layer*, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closeLayer(const char*)
{
    NOT_BUILT_YET;
}

void GameScene::showIncompleteUI(engine::Layer*, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closeIncompleteUI(const char*)
{
    NOT_BUILT_YET;
}

void GameScene::showIncompleteLevelUpUI(IncompleteLevelUpUI*, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closeIncompleteLevelUpUI(const char*)
{
    NOT_BUILT_YET;
}

void GameScene::addLoading()
{
    NOT_BUILT_YET;
}

void GameScene::removeLoading()
{
    NOT_BUILT_YET;
}

void GameScene::willShowPannel(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameScene::willClosePannel(engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
}

void GameScene::closePannel(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameScene::showSettingLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeSettingLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showMapChooseMirrorLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeMapChooseMirrorLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showCIssueReportLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeCIssueReportLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showMesssageLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::closeMessageLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showNeighborLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeNeighborLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showAchievementLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeAchievementLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showLevelPreviewLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeLevelPreviewLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showInviteAchievementLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeInviteAchievementLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showUpdatingRewardLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeUpdatingRewardLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showMapExpandLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeMapExpandLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showScreenShotLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeScreenShotLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showGiftPackageLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeGiftPackageLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showGiftPackageRewardLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeGiftPackageRewardLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showBonusIntroductionLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeBonusIntroductionLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showDailyBonusLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeDailyBonusLayer(bool)
{
    NOT_BUILT_YET;
}

bool GameScene::showCalendarLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showCalendarLayeratDaily()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::closeCalendarLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showSettingSupportLayer(bool)
{
    NOT_BUILT_YET;
}

void GameScene::popSettingSupportLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeSettingSupportLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showWarehouseLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::closeWarehouseLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showCollectMachineLayer(int, int)
{
    NOT_BUILT_YET;
}

void GameScene::closeCollectMachineLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showCollectOpTradeLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::closeCollectOpTradeLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showCollectMachineTipLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::closeCollectMachineTipLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showGettingOnlineGiftPackageLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeGettingOnlineGiftPackageLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showFacebookNeighborLayer()
{
    NOT_BUILT_YET;
}

bool GameScene::showAddNeighborLayer()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::closeAddNeighborLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showSelectFriendLayer(int, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::showSelectFriendLayerForSpecial(int, const char*, int, int, int, bool, PlayerData*)
{
    NOT_BUILT_YET;
}

void GameScene::closeSelectFriendLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showVideoAdRewardLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::showVideoAdRewardLayerLater(int)
{
    NOT_BUILT_YET;
}

void GameScene::showVideoAdRewardLayerInQueue(int)
{
    NOT_BUILT_YET;
}

void GameScene::closeVideoAdRewardLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showImageAdLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeImageAdLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showFocusAreaBaseLayer(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void GameScene::closeFocusAreaBaseLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showCombineDisplayPanel(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void GameScene::showRcTreeRenewalLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeRcTreeRenewalLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showIncompleteBuildLayer(AreaBase*, const engine::Callback<int>&)
{
    NOT_BUILT_YET;
}

void GameScene::showIntroDialogue(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closeIntroDialogue()
{
    NOT_BUILT_YET;
}

void GameScene::showConnectSNSLayer(int, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::closeConnectSNSLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeNovicePromotionLayer()
{
    NOT_BUILT_YET;
}

void GameScene::closeNovicePromoitonLayerFromHUD()
{
    NOT_BUILT_YET;
}

void GameScene::closeUpdateIntroductionLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showFishingWharfGuideLayerFireWorks()
{
    NOT_BUILT_YET;
}

void GameScene::showLightMaskLayer(float, float, float, bool, uint8_t, bool)
{
    NOT_BUILT_YET;
}

void GameScene::moveLightMaskLayer(float, float, float, float)
{
    NOT_BUILT_YET;
}

void GameScene::showRectLightMaskLayer(float, float, float, float, bool, uint8_t, bool)
{
    NOT_BUILT_YET;
}

void GameScene::moveRectLightMaskLayer(float, float, float, float, float)
{
    NOT_BUILT_YET;
}

bool GameScene::closeLightMaskLayer()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::showShopLayer(int, int, int, bool, bool, bool, const char*, bool, engine::Array*, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::openShop(float)
{
    NOT_BUILT_YET;
}

void GameScene::closeShopLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showMysteryShopLayer(int, int, int, bool, bool, bool, bool)
{
    NOT_BUILT_YET;
}

void GameScene::openMysteryShop(float)
{
    NOT_BUILT_YET;
}

void GameScene::closeMysteryShopLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showStoreLayer(int, const char*, int)
{
    NOT_BUILT_YET;
}

void GameScene::openStore(float)
{
    NOT_BUILT_YET;
}

void GameScene::closeStoreLayer(bool)
{
    NOT_BUILT_YET;
}

// Overloaded with the vector version below: the argument list decides which one runs, an int with
// an AreaBase pointer here and a list of ints there.
void GameScene::showGiftBoxLayer(int, AreaBase*)
{
    NOT_BUILT_YET;
}

void GameScene::showGiftBoxLayer(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void GameScene::openGiftBox(float)
{
    NOT_BUILT_YET;
}

void GameScene::closeGiftBoxLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showKitchenLayer(int, int, bool, bool, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::openKitchen(float)
{
    NOT_BUILT_YET;
}

void GameScene::closeKitchenLayer()
{
    NOT_BUILT_YET;
}

void GameScene::__closeKitchenLayer()
{
    NOT_BUILT_YET;
}

bool GameScene::checkIfKitchenLocked()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::showSendGiftLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::openSendGiftLayer(float)
{
    NOT_BUILT_YET;
}

void GameScene::closeSendGiftLayer()
{
    NOT_BUILT_YET;
}

// This and the other reopen methods below answer false, so a caller can tell that no layer came
// back.
bool GameScene::reopenKitchenLayerIfNeeded()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::reopenSeafoodHouseLayerIfNeeded()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::reopenBeautyShopLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::reopenWorkshopLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::reopenProductionHouseIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::reopenSheepOrderLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::reopenDollLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::refreshShopCell(int)
{
    NOT_BUILT_YET;
}

void GameScene::shopToGiftbox(int)
{
    NOT_BUILT_YET;
}

void GameScene::updateShopLayerForRCPromotion(bool)
{
    NOT_BUILT_YET;
}

void GameScene::reloadMysteryShopForUpdate()
{
    NOT_BUILT_YET;
}

void GameScene::cleanMysteryShopForUpdate()
{
    NOT_BUILT_YET;
}
