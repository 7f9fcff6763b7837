/*
 * Holds two member counters that give 0 and two free functions on property maps, which are not
 * members of CTaskHelper.
 */
#include "Game/Task/CTaskHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

int CTaskHelper::getPetNumOnRoad()
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskHelper::getPetNumEGLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The map is passed by reference but is unnamed here, so entries already in it stay. Pass an empty
// map if old entries would matter.
void propertiesToMap(const char*, std::map<std::string, std::string>&)
{
    NOT_BUILT_YET;
}

// False is the result even for two empty or equal maps, since neither is read.
bool isPropertiesMatchForGarden(const std::map<std::string, std::string>&, const std::map<std::string, std::string>&)
{
    NOT_BUILT_YET;
    return false;
}
