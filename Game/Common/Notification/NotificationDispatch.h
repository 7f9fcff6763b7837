#pragma once

#include "Game/Common/Notification/CNotificationCenter.h"

#include <map>

/// The reminders of a scheduling pass, by the delay that was asked for.
using NotificationQueue = std::map<int, NOTIFIC_BODY>;
NotificationQueue& getNotificationQueue();

/// Hands one reminder to the device.
void actualScheduleNotification(int sendTime, const char* text, NOTIFICATION_TYPE type);

/// Lets go what each part of the day allows, and empties the queue.
void sendInQueueNotification();
/// The reminders from this one on that fall into one part of the day. `last` is the first one after them.
void getNotificationInPeriod(NotificationQueue::iterator first, NotificationQueue::iterator& last, NOTIF_POLICY& kind);
void sendNotificationInPeriod(NotificationQueue::iterator first, NotificationQueue::iterator last, NOTIF_POLICY kind);
