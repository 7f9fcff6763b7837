/*
 * Answers the availability questions of Activity, each on its own and each with false. No question
 * is derived from another here, so isActivityAvailable does not reflect what isActivityStarted or
 * isActivityExpired say.
 */
#include "Game/Activity/Activity.h"

#include "Engine/Platform/NotBuiltYet.h"

bool Activity::isActivityEternal() const
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isActivityStarted() const
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isActivityExpired() const
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isActivityLevelLimited() const
{
    NOT_BUILT_YET;
    return false;
}

// Not const, and neither are the next three questions. Through a const Activity only the eternal,
// started, expired, level limit and paid amount checks can be called.
bool Activity::isActivityFinished()
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isActivityActive()
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isValid()
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isActivityAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isPaidAmountEnough() const
{
    NOT_BUILT_YET;
    return false;
}
