#include "Game/Fishing/Scene/CFishingScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingScene::initNetFishingUI()
{
    NOT_BUILT_YET;
}

void CFishingScene::throwFishNet()
{
    NOT_BUILT_YET;
}

void CFishingScene::placeFishNets()
{
    NOT_BUILT_YET;
}

void CFishingScene::startNetFishing()
{
    NOT_BUILT_YET;
}

void CFishingScene::startNetFishing2()
{
    NOT_BUILT_YET;
}

void CFishingScene::finishNetFishingUI()
{
    NOT_BUILT_YET;
}

void CFishingScene::updateNetFishingPeriod(bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::onNetFishCountChange(int)
{
    NOT_BUILT_YET;
}

void CFishingScene::popNetFishPeriodStaus()
{
    NOT_BUILT_YET;
}

void CFishingScene::showNetFishingTouchLight(bool)
{
    NOT_BUILT_YET;
}

void CFishingScene::popNetFishingNotifyTip()
{
    NOT_BUILT_YET;
}

void CFishingScene::hideNetFishingNotifyTip()
{
    NOT_BUILT_YET;
}

void CFishingScene::popNetFishingQuickOpFinishTip()
{
    NOT_BUILT_YET;
}

void CFishingScene::updateNetFishingQuickTip()
{
    NOT_BUILT_YET;
}

bool CFishingScene::isTouchQuickFinish(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingScene::setQuickFinishColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void CFishingScene::touchQuickFinishBegin(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CFishingScene::touchQuickFinishMove(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CFishingScene::touchQuickFinishEnd(engine::Touch*)
{
    NOT_BUILT_YET;
}
