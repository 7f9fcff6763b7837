#pragma once

// Each works out the reminders of one feature.

void scheduleLoginNotification();
void schedulePowerFullNotification();
void scheduleBatchProducingNotification();
void scheduleFishingPierNotification();
void scheduleNetFishing();
void scheduleDailyBonusAndCalendarNotification();
void scheduleLimitStoryNotification();
void scheduleNormalDiscountExpirationNotification();
void scheduleLuaFunctionNotification();
void scheduleMysteryCoinStoreNotification();
