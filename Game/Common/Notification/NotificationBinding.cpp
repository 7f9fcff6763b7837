/*
 * Makes the notification center, the per-type settings and the notification context usable from
 * scripts under the module name "Game". The work happens while three constants at namespace scope
 * are initialized, so nothing has to call into this source. Most entries bind a C++ member
 * directly by pointer. Two context calls answer through reference parameters, so they go through
 * small lambdas that return a tuple instead. The quoted strings are the names that scripts use: a
 * C++ member can be renamed freely, a string can't.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Notification/CNotificationCenter.h"
#include "Game/Common/Notification/CNotificationContext.h"

using engine::ScriptClass;

namespace
{
// Bound with function instead of method because no object is involved; remind() calls
// scheduleNotificationOrEnqueue in the same way. The context's getNotificationType is bound like
// this too.
const auto center = ScriptClass<CNotificationCenter>("Game", "CNotificationCenter")
                        .function("scheduleNotificationOrEnqueue", &CNotificationCenter::scheduleNotificationOrEnqueue)
                        .function("cancelAndClearNotifications", &CNotificationCenter::cancelAndClearNotifications);

// Has a constructor and plain fields, so a script can create a setting and fill it without
// setters. A m_nReminderDays below 1 does no harm to the daily schedulers, since getDays() raises
// it to 1.
const auto setting = ScriptClass<NotifSetting, engine::Object>("Game", "NotifSetting")
                         .constructor<>()
                         .field("m_bEnable", &NotifSetting::m_bEnable)
                         .field("m_nReminderTime", &NotifSetting::m_nReminderTime)
                         .field("m_nReminderDays", &NotifSetting::m_nReminderDays)
                         .field("m_nPriority", &NotifSetting::m_nPriority)
                         .field("m_nStartDay", &NotifSetting::m_nStartDay)
                         .field("m_nEndDay", &NotifSetting::m_nEndDay)
                         .field("m_nEndMinutes", &NotifSetting::m_nEndMinutes);

using Context = CNotificationContext;
// The spelling of willSendLcoalNotification is part of the script interface, so correcting it on
// this side alone would break the scripts that call it.
const auto context = ScriptClass<Context>("Game", "CNotificationContext")
                         .method("getNotifProtectTimeStart", &Context::getNotifProtectTimeStart)
                         .method("setNotifProtectTimeStart", &Context::setNotifProtectTimeStart)
                         .method("getNotifProtectTimeEnd", &Context::getNotifProtectTimeEnd)
                         .method("setNotifProtectTimeEnd", &Context::setNotifProtectTimeEnd)
                         .method("getNotifProtectRemainCount", &Context::getNotifProtectRemainCount)
                         .method("setNotifProtectRemainCount", &Context::setNotifProtectRemainCount)
                         .method("getNotifControlRemainCount", &Context::getNotifControlRemainCount)
                         .method("setNotifControlRemainCount", &Context::setNotifControlRemainCount)
                         .method("getNotifInterval", &Context::getNotifInterval)
                         .method("setNotifInterval", &Context::setNotifInterval)
                         .method("getIsNotifSettingParsed", &Context::getIsNotifSettingParsed)
                         .method("setIsNotifSettingParsed", &Context::setIsNotifSettingParsed)
                         .method("clear", &Context::clear)
                         .method("addNotificationSetting", &Context::addNotificationSetting)
                         .method("getNotifSetting", &Context::getNotifSetting)
                         .method("willSendLcoalNotification", &Context::willSendLcoalNotification)
                         .method("getReminderTime", &Context::getReminderTime)
                         .method("getNotifPriority", &Context::getNotifPriority)
                         .method("getActualSendTime",
                                 [](const Context& notices, int delay, NOTIFICATION_TYPE type)
                                 {
                                     // Filled through a reference by the next call. The script
                                     // gets it as the second value of the tuple.
                                     bool movedOutOfProtect = false;
                                     const int sendTime = notices.getActualSendTime(delay, type, movedOutOfProtect);
                                     return std::tuple(sendTime, movedOutOfProtect);
                                 })
                         .method("getPeriod",
                                 [](const Context& notices, int delay)
                                 {
                                     // Equal bounds describe an empty period, which
                                     // getNotificationInPeriod() treats as none because it tests
                                     // start >= end.
                                     int start = 0;
                                     int end = 0;
                                     NOTIF_POLICY kind{};
                                     notices.getPeriod(delay, start, end, kind);
                                     // The policy leaves as a plain number, so reordering
                                     // NOTIF_POLICY changes what scripts see.
                                     return std::tuple(start, end, static_cast<int>(kind));
                                 })
                         .function("getNotificationType", &Context::getNotificationType)
                         .method("addNotificationBlacklist", &Context::addNotificationBlacklist)
                         .method("isInBlacklist", &Context::isInBlacklist)
                         .method("addPolicy", &Context::addPolicy)
                         .method("updateTimeEdgeVec", &Context::updateTimeEdgeVec)
                         .method("checkToPopNotificationPrompt", &Context::checkToPopNotificationPrompt);
}
