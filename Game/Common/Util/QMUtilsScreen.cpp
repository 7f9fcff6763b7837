#include "Game/Common/Util/QMUtils.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Size QMUtils::getDesignResolutionSize()
{
    NOT_BUILT_YET;
    return {};
}

engine::Size QMUtils::getAdjustedWinSize()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point QMUtils::getAdjustedWinPosition(engine::Node*)
{
    NOT_BUILT_YET;
    return {};
}

void QMUtils::GUIAdjustment(engine::Node*, int)
{
    NOT_BUILT_YET;
}

bool QMUtils::isParentScrollLayerMoved(engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void QMUtils::setIconButtonContentCenter(engine::MenuItem*, engine::Node*, float, float)
{
    NOT_BUILT_YET;
}

engine::Size getScreenSize()
{
    NOT_BUILT_YET;
    return {};
}
