#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Engine/Platform/NotBuiltYet.h"

void scheduleLoginNotification()
{
    NOT_BUILT_YET;
}

void schedulePowerFullNotification()
{
    NOT_BUILT_YET;
}

void scheduleBatchProducingNotification()
{
    NOT_BUILT_YET;
}

void scheduleFishingPierNotification()
{
    NOT_BUILT_YET;
}

void scheduleNetFishing()
{
    NOT_BUILT_YET;
}

void scheduleDailyBonusAndCalendarNotification()
{
    NOT_BUILT_YET;
}

void scheduleLimitStoryNotification()
{
    NOT_BUILT_YET;
}

void scheduleNormalDiscountExpirationNotification()
{
    NOT_BUILT_YET;
}

void scheduleLuaFunctionNotification()
{
    NOT_BUILT_YET;
}

void scheduleMysteryCoinStoreNotification()
{
    NOT_BUILT_YET;
}
