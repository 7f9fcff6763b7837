/*
 * Holds the server's rules for reminders and answers when one may come. Settings per kind, quiet
 * hours and control periods are filled in first; updateTimeEdgeVec must then run, since getPeriod
 * reads the free parts of the day from the edges it collects. getActualSendTime moves a single
 * reminder, while getPeriod tells which part of the day a moment is in. Both turn a delay in
 * seconds into a local minute of the day and turn the result back into a delay.
 */
#include "Game/Common/Notification/CNotificationContext.h"

#include "Engine/Platform/Clock.h"

#include <algorithm>
#include <cstring>
#include <ctime>

namespace
{
constexpr int secondsPerMinute = 60;
constexpr int minutesPerDay = 1440;

// Several names may lead to one kind, as the two passport names do. A name must stand here once
// only, as the first match wins.
constexpr struct
{
    const char* name;
    NOTIFICATION_TYPE type;
} types[] = {{"logout", NotificationTypeLogout},
             {"crops", NotificationTypeCrops},
             {"crops_all", NotificationTypeAllCrops},
             {"tree", NotificationTypeTree},
             {"tree_all", NotificationTypeAllTrees},
             {"machine", NotificationTypeMachine},
             {"machine_all", NotificationTypeAllMachines},
             {"collectable_decoration", NotificationTypeCollectableDecoration},
             {"kitchen_power", NotificationTypeKitchenPower},
             {"batch_production", NotificationTypeBatchProduction},
             {"fishing_chance", NotificationTypeFishingChance},
             {"seafood_house", NotificationTypeSeafoodHouse},
             {"dailybonus_calendar", NotificationTypeDailyBonus},
             {"lucky_wheel", NotificationTypeLuckyWheel},
             {"time_limit_story", NotificationTypeLimitedStory},
             {"normal_discount", NotificationTypeDiscount},
             {"wood_tree", NotificationTypeWoodTree},
             {"production_house", NotificationTypeProductionHouse},
             {"helicopter", NotificationTypeHelicopter},
             {"transfer", NotificationTypeTransfer},
             {"gallery", NotificationTypeGallery},
             {"mystery_coins_store", NotificationTypeMysteryStore},
             {"garden_pot", NotificationTypeGardenPot},
             {"garden_pot_all", NotificationTypeAllGardenPots},
             {"monkey_boost", NotificationTypeMonkeyBoost},
             {"passport_avail", NotificationTypePassport},
             {"npc_passport_restored", NotificationTypePassport},
             {"pet_low_stamina", NotificationTypePetStamina},
             {"resort_order_done", NotificationTypeResortOrder}};

/// The moment so many seconds from now, on the device's clock.
struct TimeOfDay
{
    explicit TimeOfDay(int delay)
    {
        // The whole moment is converted, not just the present time of day, so a delay past
        // midnight or over a clock change gives the right local minute.
        const time_t moment = static_cast<time_t>(engine::Clock::seconds()) + delay;
        tm local{};
        localtime_r(&moment, &local);
        minute = local.tm_hour * 60 + local.tm_min;
        second = local.tm_sec;
    }

    int minute;
    int second;
};

/// Minutes from one minute of the day to the next time that it is another.
int minutesUntil(int from, int to)
{
    // Equal minutes give 0, not a whole day. From 1380 (23:00) to 480 (08:00) it is 480 + 1440 -
    // 1380 = 540.
    return to < from ? to + minutesPerDay - from : to - from;
}
}

// The control count, the interval and the parsed mark keep their values.
void CNotificationContext::clear()
{
    m_settings.clear();
    m_blacklist.clear();
    m_controlPeriods.clear();
    m_timeEdges.clear();
    m_protectStart = 0;
    m_protectEnd = 0;
    m_protectRemainCount = 0;
}

const NotifSetting* CNotificationContext::getNotifSetting(NOTIFICATION_TYPE type) const
{
    const auto found = m_settings.find(type);
    return found == m_settings.end() ? nullptr : &found->second;
}

bool CNotificationContext::willSendLcoalNotification(NOTIFICATION_TYPE type) const
{
    const NotifSetting* const setting = getNotifSetting(type);
    return !setting || setting->m_bEnable;
}

int CNotificationContext::getReminderTime(NOTIFICATION_TYPE type) const
{
    const NotifSetting* const setting = getNotifSetting(type);
    return setting ? setting->m_nReminderTime : 0;
}

int CNotificationContext::getNotifPriority(NOTIFICATION_TYPE type) const
{
    const NotifSetting* const setting = getNotifSetting(type);
    // A kind without settings gets 0, the priority that CNotificationCenter sends at once instead
    // of leaving it to the queue.
    return setting ? setting->m_nPriority : 0;
}

NOTIFICATION_TYPE CNotificationContext::getNotificationType(const char* name)
{
    for (const auto& [known, type] : types)
        if (name && std::strcmp(name, known) == 0)
            return type;
    return NotificationTypeNone;
}

void CNotificationContext::addNotificationBlacklist(int itemId)
{
    if (!isInBlacklist(itemId))
        m_blacklist.push_back(itemId);
}

bool CNotificationContext::isInBlacklist(int itemId) const
{
    return std::find(m_blacklist.begin(), m_blacklist.end(), itemId) != m_blacklist.end();
}

void CNotificationContext::addPolicy(int start, int end)
{
    // Empty and reversed periods are dropped, so unlike the quiet hours a control period cannot
    // run over midnight; it takes two calls, one for each side.
    if (start < end)
        m_controlPeriods.push_back({start, end});
}

void CNotificationContext::updateTimeEdgeVec()
{
    // Built anew from the present values, so call this after each change to the quiet hours or the
    // periods.
    m_timeEdges.clear();
    pushToTimeEdgeVec(m_protectStart);
    pushToTimeEdgeVec(m_protectEnd);
    for (const NotifControlPeriod& period : m_controlPeriods)
    {
        pushToTimeEdgeVec(period.start);
        pushToTimeEdgeVec(period.end);
    }
}

void CNotificationContext::pushToTimeEdgeVec(int minute)
{
    // That of quiet hours that are off would cut the last minute out of the day.
    if (minute < 0)
        return;
    // Keeps the edges ascending, as the binary search in getPeriod needs, and keeps an edge shared
    // by two neighbouring periods only once.
    const auto place = std::lower_bound(m_timeEdges.begin(), m_timeEdges.end(), minute);
    if (place == m_timeEdges.end() || *place != minute)
        m_timeEdges.insert(place, minute);
}

// Works in two moves: first to the kind's own minute, then out of the quiet hours. With quiet
// hours from 1320 to 480 and no such minute, a delay of 600 due at 23:00:20 gains 540 minutes: 600
// + 32400 - 20 = 32980, which is 08:00:00 sharp.
int CNotificationContext::getActualSendTime(const int& delay, NOTIFICATION_TYPE type, bool& movedOutOfProtect) const
{
    movedOutOfProtect = false;
    const TimeOfDay due(delay);
    int minute = due.minute;
    int sendTime = delay;

    const int reminderMinute = getReminderTime(type);
    // A minute of 0 means none, so midnight itself cannot be chosen.
    if (reminderMinute >= 1)
    {
        // A minute already past on the due day means the next day: due at 600 with a reminder
        // minute of 540 adds 1380 minutes.
        sendTime += minutesUntil(minute, reminderMinute) * secondsPerMinute;
        // The quiet hours must be checked against the new minute, as the kind's own minute may lie
        // within them.
        minute = reminderMinute;
    }

    // Unlike elsewhere, the last minute still belongs to the quiet hours here.
    const bool isOvernight = m_protectStart > m_protectEnd;
    const bool isProtected = m_protectStart >= 0 && m_protectEnd >= 0 &&
                             (isOvernight ? minute >= m_protectStart || minute <= m_protectEnd
                                          : minute >= m_protectStart && minute <= m_protectEnd);
    if (isProtected)
    {
        sendTime += minutesUntil(minute, m_protectEnd) * secondsPerMinute;
        movedOutOfProtect = true;
    }

    // What was moved comes as its minute begins, but never in the past.
    if (reminderMinute >= 1 || isProtected)
        sendTime = std::max(sendTime - due.second, 1);
    return sendTime;
}

void CNotificationContext::getPeriod(int delay, int& start, int& end, NOTIF_POLICY& kind) const
{
    // A delay of 0 or less returns with these values: an empty free period.
    start = 0;
    end = 0;
    kind = NotifPolicyFree;
    if (delay <= 0)
        return;

    const TimeOfDay moment(delay);
    const int minute = moment.minute;
    const auto found = [&](int from, int to, NOTIF_POLICY policy)
    {
        // Goes from the moment back to the start of its minute, then by whole minutes to each end.
        // For a delay of 7200 that falls at 10:30:15 in a period from 600 to 660, start is 7200 -
        // 15 - 1800 = 5385 and end is 8985. The start is negative if the period has already begun.
        start = delay - moment.second - (minute - from) * secondsPerMinute;
        end = delay - moment.second + (to - minute) * secondsPerMinute;
        kind = policy;
    };

    // The quiet hours are tried before the control periods, so they win where the two overlap.
    if (m_protectStart >= 0 && m_protectEnd >= 0)
    {
        if (m_protectStart <= m_protectEnd)
        {
            if (minute >= m_protectStart && minute < m_protectEnd)
                return found(m_protectStart, m_protectEnd, NotifPolicyProtect);
        }
        else if (minute >= m_protectStart)
            return found(m_protectStart, m_protectEnd + minutesPerDay, NotifPolicyProtect);
        else if (minute < m_protectEnd)
            return found(m_protectStart - minutesPerDay, m_protectEnd, NotifPolicyProtect);
    }

    for (const NotifControlPeriod& period : m_controlPeriods)
        if (minute >= period.start && minute < period.end)
            return found(period.start, period.end, NotifPolicyControl);

    if (m_timeEdges.empty())
        return found(0, minutesPerDay, NotifPolicyFree);
    // A free part runs from the last edge at or before the minute to the first one after it,
    // wrapping round midnight. With edges 480, 720 and 1320, minute 600 gives 480 to 720; before
    // the first edge, the start is the last edge less a day.
    const auto next = std::upper_bound(m_timeEdges.begin(), m_timeEdges.end(), minute);
    found(next == m_timeEdges.begin() ? m_timeEdges.back() - minutesPerDay : *(next - 1),
          next == m_timeEdges.end() ? m_timeEdges.front() + minutesPerDay : *next, NotifPolicyFree);
}
