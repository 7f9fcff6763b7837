/*
 * Defines the GameScene members that open and close the feature layers, and those that try to open
 * the other farms. The bodies hold the NOT_BUILT_YET marker and leave their arguments unread.
 * Where a method has a bool result it is false, while the void ones give the caller no sign of the
 * outcome.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

bool GameScene::showPanelSendGiftLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showFortuneWheelLayer()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::closeFortuneWheelLayer()
{
    NOT_BUILT_YET;
}

bool GameScene::showBeautyShopLayer()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::closeBeautyShopLayer()
{
    NOT_BUILT_YET;
}

bool GameScene::showAvatarLayer()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::showLabBarnLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showMapSearchLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showCruisersOrderLayer(bool)
{
    NOT_BUILT_YET;
}

void GameScene::showCruisersDisplayLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showBuffIntroductionLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showBuffLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showSeafoodHouseLayer(int)
{
    NOT_BUILT_YET;
}

void GameScene::showSeafoodHouseByProduct(int)
{
    NOT_BUILT_YET;
}

void GameScene::closeSeafoodHouseLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showLightHouseKeyEvent(int)
{
    NOT_BUILT_YET;
}

bool GameScene::showLightHouseComic(int)
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showRareSeedsLayer(int)
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showActivityPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showActivityPanelAtBegin()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::closeActivityPanel()
{
    NOT_BUILT_YET;
}

void GameScene::reShowMission2Layer()
{
    NOT_BUILT_YET;
}

void GameScene::reSwitchDailyQuestNav()
{
    NOT_BUILT_YET;
}

void GameScene::TaskGuideShowMeNew(int, int, int, int, int, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::showBatchProducingLayer()
{
    NOT_BUILT_YET;
}

void GameScene::showBatchProducingLayerDaily()
{
    NOT_BUILT_YET;
}

void GameScene::showHelpShiftLayer()
{
    NOT_BUILT_YET;
}

void GameScene::openBuildingIfNeed()
{
    NOT_BUILT_YET;
}

void GameScene::openBuildingForProduct(int, int)
{
    NOT_BUILT_YET;
}

// Answers false, as tryOpenThirdFarm() does, so a caller that goes by the result stays on the farm
// it is on.
bool GameScene::tryOpenSecondFarm()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::tryOpenThirdFarm()
{
    NOT_BUILT_YET;
    return false;
}
