#include "Game/HUD/HUDLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::onTaskChanged(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void HUDLayer::onSubTaskCompleted(const std::set<TaskProgressData>&)
{
    NOT_BUILT_YET;
}

void HUDLayer::autoShowNextTask(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateTaskCount()
{
    NOT_BUILT_YET;
}

void HUDLayer::addDailyQuestNumNode()
{
    NOT_BUILT_YET;
}

void HUDLayer::showMessageBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::updateEnhanceHudStatus()
{
    NOT_BUILT_YET;
}

void HUDLayer::updateUnreadSupportMessagesCount(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateVisitRewardUnReadPot()
{
    NOT_BUILT_YET;
}

void HUDLayer::showAchievementTipBtn(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::showStoveTimerTipBtn(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::showChatEntryBtn(bool)
{
    NOT_BUILT_YET;
}

engine::MenuItemSprite* HUDLayer::createChatMenuBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::updateLBBtnPos()
{
    NOT_BUILT_YET;
}

void HUDLayer::iconAchievementCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::showCalendarIcon(bool)
{
    NOT_BUILT_YET;
}

engine::Point HUDLayer::getCalendarIconPosition()
{
    NOT_BUILT_YET;
    return {};
}

void HUDLayer::iconMenuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::showActiveIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::closeActiveIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::initSFRIconLayer()
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::initFarmChallengeIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::updateStoreButton()
{
    NOT_BUILT_YET;
}

bool HUDLayer::shouldShowMysteryStoreButton()
{
    NOT_BUILT_YET;
    return false;
}

bool HUDLayer::isAutoBargainOn()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::onAddMoney(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::showShareDialogIfNeed(float)
{
    NOT_BUILT_YET;
}

void HUDLayer::opChanged(int, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setStoreBtnVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setTaskBtnVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setMenuBtnVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setShopBtnVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setToolsBtnVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setRightBtnsVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setBatchProductVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setOnlineGiftVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setShowFPS(bool)
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::createSimpleHUD()
{
    NOT_BUILT_YET;
    return nullptr;
}
