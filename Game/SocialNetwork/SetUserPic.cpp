/*
 * Runs NOT_BUILT_YET on construction, in process() and in addPlatform(), and keeps nothing between
 * them.
 */
#include "Game/SocialNetwork/SetUserPic.h"

#include "Engine/Platform/NotBuiltYet.h"

SetUserPic::SetUserPic(const std::string&)
{
    NOT_BUILT_YET;
}

void SetUserPic::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void SetUserPic::addPlatform()
{
    NOT_BUILT_YET;
}
