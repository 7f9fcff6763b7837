/*
 * Defines the manager for the reward animation; create and playRewardAnimation are separate calls.
 */
#include "Game/Task/UI/CRewardAnimationManager.h"

#include "Engine/Platform/NotBuiltYet.h"

// The header allows a null result, so test it before calling playRewardAnimation.
CRewardAnimationManager* CRewardAnimationManager::create(const std::vector<engine::Point>&, const engine::Point&,
                                                         engine::Array*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CRewardAnimationManager::CRewardAnimationManager()
{
    NOT_BUILT_YET;
}

CRewardAnimationManager::~CRewardAnimationManager() = default;

void CRewardAnimationManager::playRewardAnimation()
{
    NOT_BUILT_YET;
}
