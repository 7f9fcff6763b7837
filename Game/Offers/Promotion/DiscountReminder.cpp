/*
 * Schedules a reminder shortly before the normal currency discount ends, quoting the best rate on
 * offer.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

void scheduleNormalDiscountExpirationNotification()
{
    const NotifSetting* const setting = getNotificationContext().getNotifSetting(NotificationTypeDiscount);
    const DiscountData* const discount = DiscountData::sharedInstance();
    // The first-purchase discount has no end to warn about, and a lead time under one minute turns
    // the reminder off.
    if (!setting || !setting->m_bEnable || setting->m_nEndMinutes < 1 || !discount || discount->getIsFirstDiscount())
        return;
    const int rate = std::max(discount->getDiscountRate(1), discount->getDiscountRate(2));
    // Seconds from now until the reminder: with an end of 10000, 10 minutes of lead and a present
    // time of 4000, it is 10000 - 600 - 4000 = 5400. The 64-bit cast makes the whole sum signed,
    // so a moment already past comes out negative instead of wrapping.
    remind(discount->getEndTime() - 60 * static_cast<int64_t>(setting->m_nEndMinutes) - getServerSeconds(),
           getReminderText("notific_discount_extrabonus", std::to_string(rate) + "%"), NotificationTypeDiscount);
}
