#pragma once

// Each works out the reminders of one feature, in a file ...Reminder.cpp of the feature's folder. Those of the player's
// return and of features in scripts are here.

void scheduleLoginNotification();
/// Of everything on the farm that finishes by itself.
void scheduleMatureNotification();
void schedulePowerFullNotification();
void scheduleBatchProducingNotification();
void scheduleFishingPierNotification();
void scheduleNetFishing();
void scheduleDailyBonusAndCalendarNotification();
void scheduleLimitStoryNotification();
void scheduleNormalDiscountExpirationNotification();
void scheduleLuaFunctionNotification();
void scheduleMysteryCoinStoreNotification();
