#include "Game/SocialNetwork/CSNSManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CSNSManager::init()
{
    NOT_BUILT_YET;
}

int CSNSManager::getLoginStatus()
{
    NOT_BUILT_YET;
    return 0;
}

void CSNSManager::logout()
{
    NOT_BUILT_YET;
}

void CSNSManager::exitCheck()
{
    NOT_BUILT_YET;
}
