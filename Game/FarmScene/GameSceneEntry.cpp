/*
 * Defines the GameScene members for entering and leaving, for answers from alert windows, and for
 * the checks that may put up a guide or a notice. The bodies hold the NOT_BUILT_YET marker and
 * read no scene state. The bool ones answer false, so a caller that tries them one after another
 * until one answers true would run through them all.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameScene::onEnter()
{
    NOT_BUILT_YET;
}

void GameScene::onExit()
{
    NOT_BUILT_YET;
}

void GameScene::onOpeningEnter()
{
    NOT_BUILT_YET;
}

void GameScene::onOpeningExit()
{
    NOT_BUILT_YET;
}

void GameScene::onGetLoginReward(int, int)
{
    NOT_BUILT_YET;
}

void GameScene::addRCImage(QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// The two overloads are told apart by the window type, and the one for QMCheckWindow takes an
// extra bool.
void GameScene::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void GameScene::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

void GameScene::onForcePostFinished(int)
{
    NOT_BUILT_YET;
}

bool GameScene::showNovicePromotionLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::checkToShowWelcomeBackLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::checkToShowComeBackPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::checkToShowAlertWhenNotEnoughDiskSpace()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showUpdateIntroductionLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showFishingWharfGuideLayer()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showFirstBackFromIslandGuideLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showUnlockSFGuideLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::showAirShipFirstGuideIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::showAlertWindowsForUpgradeVersion()
{
    NOT_BUILT_YET;
}
