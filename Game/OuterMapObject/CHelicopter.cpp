/*
 * Defines the helicopter that comes, shows a reward and flies off. The bodies other than the
 * destructor go through NOT_BUILT_YET. create() then returns null and init() false, while the
 * remaining methods give no result, so a caller can't learn from them whether an animation ran.
 */
#include "Game/OuterMapObject/CHelicopter.h"

#include "Engine/Platform/NotBuiltYet.h"

CHelicopter* CHelicopter::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CHelicopter::~CHelicopter() = default;

bool CHelicopter::init()
{
    NOT_BUILT_YET;
    return false;
}

void CHelicopter::runComeAnimation()
{
    NOT_BUILT_YET;
}

void CHelicopter::runOffAnimation()
{
    NOT_BUILT_YET;
}

void CHelicopter::setNeedAddReward()
{
    NOT_BUILT_YET;
}

void CHelicopter::removeRewardIcon()
{
    NOT_BUILT_YET;
}

// The four ints are told apart by position alone, so check their order at each call.
void CHelicopter::runGetRewardAnimation(int, int, int, int)
{
    NOT_BUILT_YET;
}

void CHelicopter::onEnter()
{
    NOT_BUILT_YET;
}

void CHelicopter::onExit()
{
    NOT_BUILT_YET;
}

void CHelicopter::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CHelicopter::addRewardIcon()
{
    NOT_BUILT_YET;
}

void CHelicopter::flyAway()
{
    NOT_BUILT_YET;
}

void CHelicopter::onLanded()
{
    NOT_BUILT_YET;
}

void CHelicopter::showItemReward()
{
    NOT_BUILT_YET;
}
