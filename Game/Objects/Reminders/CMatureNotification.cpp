/*
 * Gathers objects into one time per item, the longest, and turns these times into reminders,
 * soonest first. An object of the wrong type goes down the chain, and doNotify starts the next
 * link after its own items.
 */
#include "Game/Objects/Reminders/CMatureNotification.h"

#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Objects/AreaBase.h"

#include <algorithm>

void CMatureNotification::addToNotify(AreaBase* object)
{
    if (!isRightType(object))
        return CNotificationInterface::addToNotify(object);
    const int seconds = getRemainingTime(object);
    const auto entry = m_times.emplace(object->getId(), seconds).first;
    // For a known item emplace changes nothing, so max decides: 300 s, then 500 s, gives 500.
    entry->second = std::max(entry->second, seconds);
}

void CMatureNotification::doNotify()
{
    for (const auto& [itemId, seconds] : getSorted())
        if (!isBlacklisted(itemId))
            remind(seconds, getNotificationText(itemId), getNotificationType());
    CNotificationInterface::doNotify();
}

std::vector<std::pair<int, int>> CMatureNotification::getSorted() const
{
    std::vector<std::pair<int, int>> sorted(m_times.begin(), m_times.end());
    std::stable_sort(sorted.begin(), sorted.end(), IdTimePairComp());
    return sorted;
}
