/*
 * Holds the text, first-seen and synchronising methods of Activity; the yes or no questions about
 * its availability are defined in ActivityAvailability.cpp. The text methods give an empty string,
 * the reward list is null and the first-seen checks are false. None of them reads or changes the
 * activity.
 */
#include "Game/Activity/Activity.h"

#include "Engine/Platform/NotBuiltYet.h"

Activity::~Activity() = default;

std::string Activity::getActivityTimeStr()
{
    NOT_BUILT_YET;
    // An empty string and not a null pointer, so the result can be shown or joined to other text
    // without a test.
    return {};
}

std::string Activity::getStartTimeCountDownStr()
{
    NOT_BUILT_YET;
    return {};
}

std::string Activity::getLocalTimeStr(int)
{
    NOT_BUILT_YET;
    return {};
}

std::string Activity::getLevelStr()
{
    NOT_BUILT_YET;
    return {};
}

engine::Array* Activity::getRewardDataArray()
{
    NOT_BUILT_YET;
    // Null, not an array with no elements: a caller has to test it before asking for a count or
    // looping.
    return nullptr;
}

bool Activity::isFirstSeeFinish()
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isFirstSeeExpire()
{
    NOT_BUILT_YET;
    return false;
}

bool Activity::isFirstSeeNew()
{
    NOT_BUILT_YET;
    return false;
}

void Activity::scheduleSyncStatus()
{
    NOT_BUILT_YET;
}

void Activity::syncStart(float)
{
    NOT_BUILT_YET;
}

void Activity::syncExpire(float)
{
    NOT_BUILT_YET;
}
