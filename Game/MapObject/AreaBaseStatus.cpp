/*
 * Defines the status and progress calls of AreaBase, with 0 for the time getters and a
 * value-initialised point for the progress view.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

int AreaBase::remainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

// Not calculated from remainingProcessingTime(), so there is no division and no zero total to
// guard against.
int AreaBase::remainingProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::getCollectIn() const
{
    NOT_BUILT_YET;
    return 0;
}

void AreaBase::setStartTime(int)
{
    NOT_BUILT_YET;
}

void AreaBase::showStatusUI(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::removeStatusUI()
{
    NOT_BUILT_YET;
}

void AreaBase::adjustAreaBasePopupPosition(float)
{
    NOT_BUILT_YET;
}

engine::Point AreaBase::getProgressViewBottomPosition()
{
    NOT_BUILT_YET;
    return {};
}

void AreaBase::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}
