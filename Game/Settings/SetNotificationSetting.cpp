/*
 * Fills a web request with one notification type and its state, "1" or "0".
 */
#include "Game/Settings/SetNotificationSetting.h"

SetNotificationSetting::SetNotificationSetting(const std::string& type, bool open)
{
    initWithMobile();
    setRequestType("setNotification");
    addActionParams("setNotification", true);
    addEntry("open", open ? "1" : "0");
    addEntry("type", type.c_str());
}
