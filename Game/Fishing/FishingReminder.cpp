/*
 * Works out how many seconds from now a fishing reminder is due and hands it to remind(), once for
 * refilled fishing chances and once for a finished net; both obey the player's switch for
 * NotificationTypeFishingChance.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Session/GameState/ServerSeconds.h"

void scheduleFishingPierNotification()
{
    if (!GlobalData::instance()->getConfigData()->getIsFishingPierNotificationEnabled() ||
        !isReminderOn(NotificationTypeFishingChance))
        return;
    const CFishingContext& context = fishingContext();
    const int64_t missing = context.getMaxFishingChance() - context.getCurrFishingChance();
    // Each missing chance takes one interval, less the time already passed since the last
    // recovery: 3 missing at 600 seconds each, 100 seconds in, gives 1700. A full stock needs no
    // reminder.
    if (missing >= 1)
        remind(missing * context.getFishingChanceIncreaseInterval() -
                   (getServerSeconds() - context.getFishingChanceLastRecoverTime()),
               getReminderText("Fishing_FC_notification"), NotificationTypeFishingChance);
}

void scheduleNetFishing()
{
    if (isReminderOn(NotificationTypeFishingChance) && fishing().isNetFishing())
        remind(fishing().getNetFishEndTime() - getServerSeconds(), getReminderText("notific_net_fish"),
               NotificationTypeFishingChance);
}
