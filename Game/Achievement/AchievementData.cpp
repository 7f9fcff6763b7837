/*
 * Supplies constant results for the properties of AchievementData: a string literal for texts and
 * zero for numbers. The literals live as long as the program and must not be freed. Calling a
 * setter does not change what its getter returns.
 */
#include "Game/Achievement/AchievementData.h"

#include "Engine/Platform/NotBuiltYet.h"

const char* AchievementData::getId() const
{
    NOT_BUILT_YET;
    return "";
}

void AchievementData::setId(const char*)
{
    NOT_BUILT_YET;
}

const char* AchievementData::getType() const
{
    NOT_BUILT_YET;
    return "";
}

void AchievementData::setType(const char*)
{
    NOT_BUILT_YET;
}

const char* AchievementData::getTarget() const
{
    NOT_BUILT_YET;
    return "";
}

void AchievementData::setTarget(const char*)
{
    NOT_BUILT_YET;
}

int AchievementData::getQuantity() const
{
    NOT_BUILT_YET;
    return 0;
}

void AchievementData::setQuantity(int)
{
    NOT_BUILT_YET;
}

float AchievementData::getProgress() const
{
    NOT_BUILT_YET;
    return 0;
}

void AchievementData::setProgress(float)
{
    NOT_BUILT_YET;
}
