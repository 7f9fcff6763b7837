/*
 * Gives typed access to the fields of one configured achievement. Getter and setter of a field
 * share one key in the DataBase store, so a key must be changed in both; values pass through as
 * they are, with no range check here.
 */
#include "Game/Progress/Awards/AchievementData.h"

const char* AchievementData::getId() const
{
    return getStringValue("id");
}

void AchievementData::setId(const char* id)
{
    setStringValue("id", id);
}

const char* AchievementData::getType() const
{
    return getStringValue("type");
}

void AchievementData::setType(const char* type)
{
    setStringValue("type", type);
}

const char* AchievementData::getTarget() const
{
    return getStringValue("target");
}

void AchievementData::setTarget(const char* target)
{
    setStringValue("target", target);
}

int AchievementData::getQuantity() const
{
    return getIntValue("quantity");
}

void AchievementData::setQuantity(int quantity)
{
    setIntValue("quantity", quantity);
}

float AchievementData::getProgress() const
{
    return getFloatValue("progress");
}

void AchievementData::setProgress(float progress)
{
    setFloatValue("progress", progress);
}
