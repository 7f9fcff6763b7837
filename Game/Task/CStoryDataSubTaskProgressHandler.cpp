/*
 * Reports false from both ways of changing a collected count and 0 when the count is read,
 * whatever the arguments.
 */
#include "Game/Task/CStoryDataSubTaskProgressHandler.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CStoryDataSubTaskProgressHandler::setCollected(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CStoryDataSubTaskProgressHandler::addCollected(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

int CStoryDataSubTaskProgressHandler::getCollected(int)
{
    NOT_BUILT_YET;
    return 0;
}
