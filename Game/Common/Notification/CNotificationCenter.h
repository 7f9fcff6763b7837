#pragma once

#include "Game/Common/Notification/CNotificationContext.h"

#include <string>

/// One reminder in the queue of a scheduling pass.
struct NOTIFIC_BODY
{
    NOTIFICATION_TYPE type;
    std::string text;
    bool sent;    ///< the device has it
    int sendTime; ///< seconds from now
    int priority;
};

/// Schedules the reminders that show while the game is closed.
class CNotificationCenter
{
public:
    /// All of them, from the state of the farm.
    static void scheduleLocalNotifications();
    /// One of them, so many seconds from now. Ask first whether its kind is on.
    static void scheduleNotificationOrEnqueue(int delay, const char* text, NOTIFICATION_TYPE type);
    static void cancelAndClearNotifications() {}
};
