/*
 * Builds the texts and reward icons for an activity's panel, reports what the player has seen of a
 * weekly story, and refreshes the panel when the activity starts and ends. scheduleSyncStatus()
 * sets a timer for the next of the two moments; syncStart() and syncExpire() remove their own
 * timer, ask the server's clock again, then refresh or set the next timer. The countdown texts can
 * start the same sync, and the two synchronised flags keep each refresh to one.
 */
#include "Game/Daily/Activities/Activity.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Library/Util/CStringBuffer.h"

#include <algorithm>
#include <ctime>

namespace
{
constexpr int minute = 60;
constexpr int hour = 60 * minute;
constexpr int day = 24 * hour;

/// Whole seconds until a moment of the server's time.
int getSecondsTo(int moment)
{
    return moment - static_cast<int>(QMGameStateController::getServerTime());
}

float getDelay(int moment)
{
    // Subtracts before narrowing: a float is exact only up to 16777216, far less than a
    // present-day time in seconds.
    return static_cast<float>(moment - QMGameStateController::getServerTime());
}

engine::Scheduler* scheduler()
{
    return engine::Director::instance()->getScheduler();
}
}

// Texts for the panel

std::string Activity::getActivityTimeStr()
{
    // The result is a Lua chunk that returns a table of single digits. With 93784 seconds left,
    // which is 1 day, 2:03:04, day2 is 1, hour2 is 2, min2 is 3, sec2 is 4 and the rest are 0. The
    // cap of 99 days keeps day1 to one digit.
    constexpr int mostDays = 99;
    const int left = getSecondsTo(endTime);
    // Leaves the refresh to the scheduler, so that it doesn't run in the middle of building this
    // text.
    if (isActivityStarted() && left < 1 && !m_endSynchronised)
        scheduler()->schedule({this, &Activity::syncExpire}, 0);
    const int time = std::max(0, left);
    const int days = std::min(mostDays, time / day);
    const int hours = time / hour % 24;
    const int minutes = time / minute % 60;
    const int seconds = time % minute;
    return Zentik::CStringBuffer<256>(
               "local timeValue = {sec1 = %d,sec2 = %d,min1 = %d,min2 = %d,hour1 = %d,hour2 = %d,"
               "day1 = %d,day2 = %d} return timeValue",
               seconds / 10, seconds % 10, minutes / 10, minutes % 10, hours / 10, hours % 10, days / 10, days % 10)
        .toString();
}

std::string Activity::getStartTimeCountDownStr()
{
    const int left = getSecondsTo(startTime);
    if (left < 1 && type == kActivityWeekly && !m_startSynchronised)
        scheduler()->schedule({this, &Activity::syncStart}, 0);
    return getClockText(left);
}

std::string Activity::getLocalTimeStr(int seconds)
{
    const time_t moment = seconds;
    std::tm local{};
    localtime_r(&moment, &local);
    // tm_year counts from 1900 and tm_mon from 0. Minutes are dropped, so 14:37 reads 14:00.
    return Zentik::CStringBuffer<64>("%d.%d.%d %d:00", local.tm_year + 1900, local.tm_mon + 1, local.tm_mday,
                                     local.tm_hour)
        .toString();
}

std::string Activity::getLevelStr()
{
    return isActivityLevelLimited() ? std::to_string(minLevel) + " -- " + std::to_string(maxLevel)
                                    : Zentik::localized("activity_panel_level_content");
}

engine::Array* Activity::getRewardDataArray()
{
    const TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    if (!story || !story->rewardsData)
        return nullptr;
    std::vector<IconData> icons;
    IconNodeUtil::getIconData(story->rewardsData.get(), icons);
    engine::Array* const result = engine::Array::create();
    for (const IconData& icon : icons)
        result->addObject(IconData::create(icon.type, icon.count, icon.id));
    return result;
}

// What the player has seen

bool Activity::reportSight(bool& seen, const char* what)
{
    // The flag is the caller's own field, set before the action is sent, so a second call sends
    // nothing. These fields start as true: nothing is reported until a setter has cleared one.
    if (seen)
        return false;
    seen = true;
    saveFarmAction("weeklyStorySetStatus", {{"story_id", storyId}, {"type", what}, {"value", "1"}});
    return true;
}

bool Activity::isFirstSeeFinish()
{
    // reportSight() has to come last, because it marks the state as seen and the other tests must
    // hold first.
    return type == kActivityWeekly && isActivityFinished() && reportSight(seenFinished, "checked_finish");
}

bool Activity::isFirstSeeExpire()
{
    return type == kActivityWeekly && isActivityExpired() && reportSight(seenExpired, "checked_expire");
}

bool Activity::isFirstSeeNew()
{
    return type == kActivityWeekly && isActivityActive() && reportSight(seenNew, "checked_new");
}

// Timers. They may run a little early, and then wait for the rest.

void Activity::scheduleSyncStatus()
{
    // Sets at most one timer. An expired activity gets none.
    if (!isActivityStarted())
        scheduler()->schedule({this, &Activity::syncStart}, getDelay(startTime));
    else if (!isActivityExpired())
        scheduler()->schedule({this, &Activity::syncExpire}, getDelay(endTime));
}

void Activity::syncStart(float)
{
    scheduler()->unschedule({this, &Activity::syncStart});
    if (isActivityStarted() && !m_startSynchronised)
    {
        m_startSynchronised = true;
        CActivityContext::refreshActivityUI();
    }
    // The end may have passed by now too. scheduleSyncStatus() would set no timer then, so the end
    // is handled at once.
    if (isActivityExpired())
        syncExpire();
    else
        scheduleSyncStatus();
}

void Activity::syncExpire(float)
{
    scheduler()->unschedule({this, &Activity::syncExpire});
    // Too early, so the timer is set again for the time that remains.
    if (!isActivityExpired())
        return scheduleSyncStatus();
    if (m_endSynchronised)
        return;
    m_endSynchronised = true;
    CActivityContext::refreshActivityUI();
}

void Activity::stopTimers()
{
    scheduler()->unscheduleAll(this);
}
