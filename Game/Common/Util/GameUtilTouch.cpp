#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

bool containsTouchLocation(engine::Touch*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool containsTouchLocation(const engine::Point&, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool GameUtil::nodeContainPoint(engine::Node*, const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool GameUtil::isTouchedNode(engine::Node*, int, int)
{
    NOT_BUILT_YET;
    return false;
}

engine::Point GameUtil::touchPoint(engine::Touch*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point GameUtil::touchesPoint(engine::Set*)
{
    NOT_BUILT_YET;
    return {};
}

bool GameUtil::setSwallowTouchEventEnabled(engine::TouchDelegate*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool GameUtil::setSwallowTouchEventEnabled(engine::Layer*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void GameUtil::setTouchDispatcherPrivilegeMode(bool)
{
    NOT_BUILT_YET;
}

void GameUtil::setHighestOrderForMenuRecursive(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameUtil::recurDisableNodeTouch(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameUtil::blockTouch()
{
    NOT_BUILT_YET;
}

void GameUtil::unblockTouch()
{
    NOT_BUILT_YET;
}

void GameUtil::stopScrollViewScrolling(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void GameUtil::setCCScrollViewLockedForLua(engine::ScrollView*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::setScrollViewTouchFix(engine::ScrollView*, bool)
{
    NOT_BUILT_YET;
}
