/*
 * Defines GetFBDeepLinkReward's constructor and reply handler, both marked NOT_BUILT_YET.
 */
#include "Game/WebService/Delegate/GetFBDeepLinkReward.h"

#include "Engine/Platform/NotBuiltYet.h"

GetFBDeepLinkReward::GetFBDeepLinkReward(const char*)
{
    NOT_BUILT_YET;
}

void GetFBDeepLinkReward::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
