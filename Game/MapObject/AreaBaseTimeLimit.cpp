/*
 * Defines how AreaBase answers for items with a limited duration. Tests return false, and the end
 * time and both remaining values are 0. The removal calls do not consult
 * readyToRemoveForLimitedItem(), so that check is up to the caller.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

bool AreaBase::isCurrentBoughtLimitedTimeItem()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isLimitedTimeItem()
{
    NOT_BUILT_YET;
    return false;
}

// A 0 cannot tell a caller whether the time has run out or the item has no limit.
int AreaBase::getLimitDurationItemEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::remainingProcessingTimeForLimitedDuration()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::remainingLimitedProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

bool AreaBase::isValidToProduceForLimitedItem()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::showTimeLimitedStatusUI()
{
    NOT_BUILT_YET;
}

void AreaBase::removeLimitedDurationItemStatusUI()
{
    NOT_BUILT_YET;
}

void AreaBase::adjustAreaBaseTimeLimitedPopupPosition(float)
{
    NOT_BUILT_YET;
}

void AreaBase::limitedDurationItemTimeUp()
{
    NOT_BUILT_YET;
}

void AreaBase::removeLimitedDurationItemFromMap()
{
    NOT_BUILT_YET;
}

bool AreaBase::readyToRemoveForLimitedItem()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::ifNeedLimitDurationByNewInstance() const
{
    NOT_BUILT_YET;
    return false;
}
