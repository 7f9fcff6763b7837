#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Action* GameUtil::getArrowAction(float, float, float, const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::setupArrowAnimation(engine::Sprite*, bool, float, bool)
{
    NOT_BUILT_YET;
}

engine::Sprite* GameUtil::showArrowToObject(engine::Node*, const engine::Point&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* GameUtil::showArrowToMapPosition(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::runWarningSignAction(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GameUtil::showBubbleAnimation(engine::Node*, float, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::setupClaimRewardAnimation(engine::Node*, const engine::Point&)
{
    NOT_BUILT_YET;
}

void GameUtil::runRewardFlyToPosition(engine::Node*, const engine::Point&, int, float, const engine::Callback<>&,
                                      const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void GameUtil::playIconsFlyToAnimation(engine::Node*, const engine::Point&, const engine::Point&, const char*, int, int,
                                       int, float)
{
    NOT_BUILT_YET;
}

void GameUtil::playAddGardenExpAnimation(engine::Node*, const engine::Point&, const engine::Point&, const char*)
{
    NOT_BUILT_YET;
}

engine::Sprite* GameUtil::getProductIconForAnim(int, int, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Action* GameUtil::createJumpAction(engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::menuButtonJumpAction(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameUtil::rapidJumpAction(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameUtil::runBarnJumpAnimation(engine::Node*, float)
{
    NOT_BUILT_YET;
}

void GameUtil::showStarAnimation(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameUtil::showDustAnimation(engine::Node*, AreaBase*, const engine::Point&)
{
    NOT_BUILT_YET;
}

void GameUtil::deductOpAnimation(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void GameUtil::setNodeBlinkRecur(engine::Node*, bool, const engine::Color3B&)
{
    NOT_BUILT_YET;
}
