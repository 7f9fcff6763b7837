/*
 * Defines the balloon context, whose setters take engine::String pointers. The two checks,
 * checkNeedShowRCBalloon() and languageAllowed(), each return false without consulting the other.
 */
#include "Game/RCBalloon/RCBalloonContext.h"

#include "Engine/Platform/NotBuiltYet.h"

RCBalloonContext::RCBalloonContext()
{
    NOT_BUILT_YET;
}

RCBalloonContext::~RCBalloonContext() = default;

// The pointer is not stored or retained here, so the caller's ownership does not change.
void RCBalloonContext::setRewardTypeStr(engine::String*)
{
    NOT_BUILT_YET;
}

void RCBalloonContext::setActivityId(engine::String*)
{
    NOT_BUILT_YET;
}

void RCBalloonContext::setRCBalloonDescStr(engine::String*)
{
    NOT_BUILT_YET;
}

void RCBalloonContext::reset()
{
    NOT_BUILT_YET;
}

void RCBalloonContext::parseRewardType()
{
    NOT_BUILT_YET;
}

bool RCBalloonContext::checkNeedShowRCBalloon()
{
    NOT_BUILT_YET;
    return false;
}

bool RCBalloonContext::languageAllowed()
{
    NOT_BUILT_YET;
    return false;
}
