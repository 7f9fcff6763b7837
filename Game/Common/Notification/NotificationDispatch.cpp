/*
 * Decides which queued reminders reach the device and when. sendInQueueNotification() walks the
 * queue in order of delay; for each round getNotificationInPeriod() cuts off a run of entries and
 * may postpone them, then sendNotificationInPeriod() picks by policy and priority. That order
 * matters, because send() passes on whatever sendTime holds by then. The steps share the static
 * queue and the sent flag of its entries, and what wasn't sent is dropped when the queue is
 * cleared.
 */
#include "Game/Common/Notification/NotificationDispatch.h"

#include "Framework/Device/ILocalNotificationCenter.h"
#include "Framework/Engine/CEngine.h"
#include "Game/Common/Notification/ReminderTexts.h"

#include <algorithm>

namespace
{
constexpr int mostPeriods = 30;
// A longer run is cut here, and the rest is handled in the next round with a fresh allowance.
constexpr int mostInPeriod = 50;
constexpr int farthestLook = 30;
// Priority 0 is urgent and handled apart; 1 goes before 2 and 3.
constexpr int lastPriority = 3;

void send(NOTIFIC_BODY& reminder)
{
    actualScheduleNotification(reminder.sendTime, reminder.text.c_str(), reminder.type);
    reminder.sent = true;
}

/// The last ones of the highest priorities. They come together when the quiet part of the day is over.
void sendAfterQuietPart(NotificationQueue::iterator first, NotificationQueue::iterator last, int count)
{
    // All priorities draw on the same count. With count 2 and priorities 1, 2, 1, 1 in the queue,
    // the last two of priority 1 go out and priority 2 gets nothing.
    for (int priority = 1; priority <= lastPriority; ++priority)
    {
        int seen = 0;
        for (auto entry = last; entry != first && count > 0 && seen < mostInPeriod; ++seen)
        {
            NOTIFIC_BODY& reminder = (--entry)->second;
            if (reminder.sent || reminder.priority != priority)
                continue;
            send(reminder);
            --count;
        }
    }
}

bool isAnySentAfter(NotificationQueue::iterator entry, NotificationQueue::iterator last)
{
    int seen = 0;
    for (++entry; entry != last && seen < farthestLook; ++entry, ++seen)
        if (entry->second.sent)
            return true;
    return false;
}

/// One priority of a free part of the day. Ends where two would follow each other too closely.
void sendSpaced(NotificationQueue::iterator first, NotificationQueue::iterator last, int priority, int interval)
{
    for (auto entry = first; entry != last; ++entry)
    {
        NOTIFIC_BODY& reminder = entry->second;
        if (reminder.sent || reminder.priority != priority)
            continue;
        if (entry != first)
        {
            const NOTIFIC_BODY& previous = std::prev(entry)->second;
            // The interval is in minutes, the times in seconds. With interval 10 and reminders at
            // 1000, 1500 and 5000, the first is sent, the second is only 500 < 600 seconds later,
            // and the return gives up the third as well.
            if (previous.sent && reminder.sendTime - previous.sendTime < interval * 60)
                return;
        }
        if (interval < 1 || !isAnySentAfter(entry, last))
            send(reminder);
    }
}
}

NotificationQueue& getNotificationQueue()
{
    static NotificationQueue queue;
    return queue;
}

void actualScheduleNotification(int sendTime, const char* text, NOTIFICATION_TYPE type)
{
    // A negative time would become a huge unsigned number, so the least is 1.
    Zentik::getEngine()->getLocalNotificationCenter()->scheduleNotifcationNew(
        static_cast<unsigned>(std::max(sendTime, 1)), text, std::to_string(type).c_str());
}

void sendInQueueNotification()
{
    NotificationQueue& queue = getNotificationQueue();
    auto entry = queue.begin();
    for (int i = 0; i < mostPeriods && entry != queue.end(); ++i)
    {
        NotificationQueue::iterator last;
        NOTIF_POLICY kind;
        getNotificationInPeriod(entry, last, kind);
        sendNotificationInPeriod(entry, last, kind);
        // An empty range leaves last at entry; without the single step each further round would
        // meet the same entry.
        entry = last == entry ? std::next(entry) : last;
    }
    queue.clear();
}

void getNotificationInPeriod(NotificationQueue::iterator first, NotificationQueue::iterator& last, NOTIF_POLICY& kind)
{
    last = first;
    int start = 0;
    int end = 0;
    getNotificationContext().getPeriod(first->first, start, end, kind);
    if (start >= end)
        return;

    const auto queueEnd = getNotificationQueue().end();
    // Outside free periods all but urgent reminders wait for the period's end. Only sendTime
    // changes; the map key, and so the order, stays.
    for (int i = 0; i < mostInPeriod && last != queueEnd && last->first < end; ++i, ++last)
        if (kind != NotifPolicyFree && last->second.priority >= 1)
            last->second.sendTime = end;
}

void sendNotificationInPeriod(NotificationQueue::iterator first, NotificationQueue::iterator last, NOTIF_POLICY kind)
{
    bool hasUrgent = false;
    for (auto entry = first; entry != last; ++entry)
    {
        NOTIFIC_BODY& reminder = entry->second;
        if (reminder.priority != 0)
            continue;
        hasUrgent = true;
        if (!reminder.sent)
            send(reminder);
    }

    const CNotificationContext& context = getNotificationContext();
    // In a protected period one urgent reminder silences the others.
    if (kind == NotifPolicyProtect && hasUrgent)
        return;
    if (kind != NotifPolicyFree)
        return sendAfterQuietPart(first, last,
                                  kind == NotifPolicyProtect ? context.getNotifProtectRemainCount()
                                                             : context.getNotifControlRemainCount());
    for (int priority = 1; priority <= lastPriority; ++priority)
        sendSpaced(first, last, priority, context.getNotifInterval());
}
