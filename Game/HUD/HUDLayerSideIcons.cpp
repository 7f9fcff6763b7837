#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool HUDLayer::needShowDailyQuestBtn()
{
    NOT_BUILT_YET;
    return false;
}

int HUDLayer::getDailyQuestNum()
{
    NOT_BUILT_YET;
    return 0;
}

void HUDLayer::showDailyQuestBtn()
{
    NOT_BUILT_YET;
}

bool HUDLayer::initHUDBuffIcon()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::removeHUDBuffIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::initFCIconLayer()
{
    NOT_BUILT_YET;
}

void HUDLayer::initCBIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::clearIcons()
{
    NOT_BUILT_YET;
}

void HUDLayer::removeLevelPreviewBtn(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::showLevelPreviewBtn(bool)
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getLevelPreviewBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::addUpdatingRewardBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::removeUpdatingRewardBtn()
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getUpdatingRewardBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::onGetNewAvatarOrFrame()
{
    NOT_BUILT_YET;
}

COnlineGiftPackageLayer* HUDLayer::getOnlineGiftLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

float HUDLayer::spaceForTaskList()
{
    NOT_BUILT_YET;
    return 0;
}

void HUDLayer::showLoadingAnimation()
{
    NOT_BUILT_YET;
}

void HUDLayer::connectParseGameStateFinishedSignal()
{
    NOT_BUILT_YET;
}

void HUDLayer::gameStateParseFinished()
{
    NOT_BUILT_YET;
}

void HUDLayer::resetMessageCount()
{
    NOT_BUILT_YET;
}

void HUDLayer::updateMessageCount(float)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateHelpMsgStatus(float)
{
    NOT_BUILT_YET;
}

void HUDLayer::progressBarAction()
{
    NOT_BUILT_YET;
}

CTLMissionTableLayer* HUDLayer::getTLMissionTableLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}
