/*
 * Declares the notification center that answers its interface by calling Java; it has no fields,
 * so it doesn't remember what was scheduled.
 */
#pragma once

#include "Framework/Device/ILocalNotificationCenter.h"

namespace Zentik
{
/// Schedules and cancels notifications through Java.
class CLocalNotificationCenter : public ILocalNotificationCenter
{
public:
    void cancelAllNotificactions() override;
    void scheduleNotifcation(unsigned delay, const char* text) override;
    void scheduleNotifcationNew(unsigned delay, const char* text, const char* extra) override;
};
}
