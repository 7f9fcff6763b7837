/*
 * Each function here holds the NOT_BUILT_YET marker, followed by a plain 0 or an empty string
 * where a result is due, and no field is read or changed.
 */
#include "Game/Common/CSessionManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CSessionManager::startSession()
{
    NOT_BUILT_YET;
}

void CSessionManager::endSession()
{
    NOT_BUILT_YET;
}

void CSessionManager::sessionRecord()
{
    NOT_BUILT_YET;
}

void CSessionManager::sessionClear()
{
    NOT_BUILT_YET;
}

int CSessionManager::getRecord() const
{
    NOT_BUILT_YET;
    return 0;
}

std::string CSessionManager::genSessionId() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CSessionManager::genRandomId(int)
{
    NOT_BUILT_YET;
    return {};
}
