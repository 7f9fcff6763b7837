#include "Game/Fishing/Scene/CFishingScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingScene::tryStartFishing()
{
    NOT_BUILT_YET;
}

void CFishingScene::throwFishRod()
{
    NOT_BUILT_YET;
}

void CFishingScene::actualStartFishing()
{
    NOT_BUILT_YET;
}

void CFishingScene::onFishingCompleted(float)
{
    NOT_BUILT_YET;
}

void CFishingScene::enterPrepare(bool)
{
    NOT_BUILT_YET;
}

bool CFishingScene::showPromoteRodTip()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingScene::hideFishingUINodeExceptBaitBarrel()
{
    NOT_BUILT_YET;
}

void CFishingScene::boostStartFishing(int)
{
    NOT_BUILT_YET;
}

void CFishingScene::setBoostContinueVisible(bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::updateBoostIcon()
{
    NOT_BUILT_YET;
}

void CFishingScene::updateFishChanceIcon()
{
    NOT_BUILT_YET;
}

void CFishingScene::updateFishChanceIcon(int)
{
    NOT_BUILT_YET;
}

void CFishingScene::setFishingChanceNodesVisible(bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::updateFishingChanceCountDownLabel()
{
    NOT_BUILT_YET;
}

void CFishingScene::showBuyChanceAlert()
{
    NOT_BUILT_YET;
}

void CFishingScene::showTextAnimationForBuyChance(QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CFishingScene::initBaitCountBar()
{
    NOT_BUILT_YET;
}

void CFishingScene::updateBaitCountBar()
{
    NOT_BUILT_YET;
}

void CFishingScene::setBaitImage(const char*)
{
    NOT_BUILT_YET;
}
