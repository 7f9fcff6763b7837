/*
 * Keeps one shared access point for skill data that is addressed by a pair of ints. hasData,
 * getSkillData and getSKillDataForLuaStr agree with each other: false, an empty map and an empty
 * string.
 */
#include "Game/Skill/SkillDataForAreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

SkillDataForAreaBase* SkillDataForAreaBase::getInstace()
{
    // Built on the first call; later calls reach the same holder. Callers share the object and
    // must not delete it.
    static Zentik::Lasting<SkillDataForAreaBase> one;
    return one.get();
}

void SkillDataForAreaBase::setSkillData(int, int, const std::string&, int)
{
    NOT_BUILT_YET;
}

void SkillDataForAreaBase::removeData(int, int)
{
    NOT_BUILT_YET;
}

bool SkillDataForAreaBase::hasData(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Returns the map by value, so changes a caller makes to it stay in the caller's copy.
std::map<std::string, int> SkillDataForAreaBase::getSkillData(int, int)
{
    NOT_BUILT_YET;
    return {};
}

std::string SkillDataForAreaBase::getSKillDataForLuaStr(int, int)
{
    NOT_BUILT_YET;
    return {};
}

// Three ints in a row: the compiler cannot notice two swapped arguments.
void SkillDataForAreaBase::setAreaBaseSkillLevel(int, int, int)
{
    NOT_BUILT_YET;
}
