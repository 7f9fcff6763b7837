/*
 * Covers the data side of the activity context: clearing and adding activities and free bonuses,
 * looking them up, counting them and reacting to task and purchase events. The methods that act on
 * a chosen activity are in CActivityContextActions.cpp. Adding stores nothing here, so every count
 * is 0 and every lookup gives null. Paths are empty strings, and the event handlers change no
 * state.
 */
#include "Game/Activity/CActivityContext.h"

#include "Engine/Platform/NotBuiltYet.h"

CActivityContext::CActivityContext()
{
    NOT_BUILT_YET;
}

CActivityContext::~CActivityContext() = default;

void CActivityContext::clearActivityData()
{
    NOT_BUILT_YET;
}

// Overload limited to one kind; the version without arguments takes none. Neither calls the other.
void CActivityContext::clearActivityData(ActivityKind)
{
    NOT_BUILT_YET;
}

// The activity comes by const reference, so the caller keeps its object and null cannot be passed,
// unlike in the methods that take an Activity pointer.
void CActivityContext::addActivityContent(const Activity&, ActivityKind)
{
    NOT_BUILT_YET;
}

void CActivityContext::scheduleWeekly()
{
    NOT_BUILT_YET;
}

void CActivityContext::clearFreeBonusData()
{
    NOT_BUILT_YET;
}

void CActivityContext::addFreeBonusContent(const FreeBonus&)
{
    NOT_BUILT_YET;
}

int CActivityContext::getActivityType(const char*)
{
    NOT_BUILT_YET;
    // The same number for every name, so 0 cannot be taken as proof that the name was recognised.
    return 0;
}

int CActivityContext::getFreeBonusType(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

int CActivityContext::getActivityCount(ActivityKind)
{
    NOT_BUILT_YET;
    return 0;
}

Activity* CActivityContext::getActivity(int, ActivityKind)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Lookup by name, separate from the one by index and kind. Both can give null, which has to be
// ruled out before the pointer is used.
Activity* CActivityContext::getActivity(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CActivityContext::getAvailableActivities(ActivityKind)
{
    NOT_BUILT_YET;
    // Null and not an empty array, although getAvailableActivityCount gives 0 for the same kind.
    // Test the count or the pointer before looping.
    return nullptr;
}

int CActivityContext::getAvailableActivityCount(ActivityKind, bool)
{
    NOT_BUILT_YET;
    return 0;
}

Activity* CActivityContext::getAvailableActivity(int, ActivityKind)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result alone does not show that an activity exists. For any kind this gives 0,
// getActivityCount also gives 0, and getActivity(0, kind) gives null, so the index is only usable
// after a check of the count.
int CActivityContext::getFirstValidActivityIndex(ActivityKind)
{
    NOT_BUILT_YET;
    return 0;
}

bool CActivityContext::isWeeklyHasReward()
{
    NOT_BUILT_YET;
    return false;
}

bool CActivityContext::isWeeklyHasNew()
{
    NOT_BUILT_YET;
    return false;
}

bool CActivityContext::hasActiveActivity()
{
    NOT_BUILT_YET;
    return false;
}

// The only const method defined here, and its result is const too: a bonus can be read through it
// but not altered.
const FreeBonus* CActivityContext::getFreeBonusEvent(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CActivityContext::getActivityResourceFolder()
{
    NOT_BUILT_YET;
    return {};
}

// Does not build on getActivityResourceFolder: both give an empty string independently, and an
// empty path has to be caught before a picture is loaded from it.
std::string CActivityContext::getActivityPicPath(const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CActivityContext::refreshActivityUI()
{
    NOT_BUILT_YET;
}

void CActivityContext::showActivityBoxBubble(bool)
{
    NOT_BUILT_YET;
}

void CActivityContext::showActivityBoxBunny(bool)
{
    NOT_BUILT_YET;
}

bool CActivityContext::isBunnyAvailable()
{
    NOT_BUILT_YET;
    return false;
}

void CActivityContext::onActivityTaskProgress(const QMEvent&)
{
    NOT_BUILT_YET;
}

// Both lists have the same type, so the compiler does not notice when a caller swaps them.
void CActivityContext::onActivityTaskChanged(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void CActivityContext::onPurchasedSuccessfully(const std::string&, int, const std::string&, int)
{
    NOT_BUILT_YET;
}
