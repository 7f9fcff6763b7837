/*
 * Defines the reward request; process() leaves the data object it is given unread.
 */
#include "Game/RCBalloon/RequestRCBalloonReward.h"

#include "Engine/Platform/NotBuiltYet.h"

RequestRCBalloonReward::RequestRCBalloonReward()
{
    NOT_BUILT_YET;
}

void RequestRCBalloonReward::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
