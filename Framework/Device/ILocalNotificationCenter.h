#pragma once

namespace Zentik
{
/// Schedules notifications that the device shows later.
class ILocalNotificationCenter
{
public:
    virtual ~ILocalNotificationCenter() = default;

    virtual void cancelAllNotificactions() = 0;
    /// The delay is in seconds from now.
    virtual void scheduleNotifcation(unsigned delay, const char* text) = 0;
    virtual void scheduleNotifcationNew(unsigned /*delay*/, const char* /*text*/, const char* /*extra*/) {}
};
}
