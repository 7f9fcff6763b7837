/*
 * Each method runs the NOT_BUILT_YET marker; no level, requirement or delivery is stored, and the
 * two queries return 0 and null.
 */
#include "Game/Npc/CNpcSystemLevelupContext.h"

#include "Engine/Platform/NotBuiltYet.h"

CNpcSystemLevelupContext::CNpcSystemLevelupContext()
{
    NOT_BUILT_YET;
}

void CNpcSystemLevelupContext::levelup()
{
    NOT_BUILT_YET;
}

int CNpcSystemLevelupContext::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Dictionary* CNpcSystemLevelupContext::getObtainedMaterial()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNpcSystemLevelupContext::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}

// An overload beside those of the base, which the header brings in with using declarations;
// without them this name would hide the base's.
void CNpcSystemLevelupContext::parseLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

void CNpcSystemLevelupContext::parseLevelupConfig(const char*, int)
{
    NOT_BUILT_YET;
}

void CNpcSystemLevelupContext::updateObtainedInfo(bool)
{
    NOT_BUILT_YET;
}

void CNpcSystemLevelupContext::updateRequiredInfo()
{
    NOT_BUILT_YET;
}

void CNpcSystemLevelupContext::addLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

void CNpcSystemLevelupContext::updateAreaBase()
{
    NOT_BUILT_YET;
}
