#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Session/GameState/ServerSeconds.h"

void scheduleFishingPierNotification()
{
    if (!GlobalData::instance()->getConfigData()->getIsFishingPierNotificationEnabled() ||
        !isReminderOn(NotificationTypeFishingChance))
        return;
    const CFishingContext& fishing = *controllers()->getFishingController()->getContext();
    const int64_t missing = fishing.getMaxFishingChance() - fishing.getCurrFishingChance();
    if (missing >= 1)
        remind(missing * fishing.getFishingChanceIncreaseInterval() -
                   (getServerSeconds() - fishing.getFishingChanceLastRecoverTime()),
               getReminderText("Fishing_FC_notification"), NotificationTypeFishingChance);
}

void scheduleNetFishing()
{
    CFishingController* const fishing = controllers()->getFishingController();
    if (isReminderOn(NotificationTypeFishingChance) && fishing->isNetFishingUnlocked() &&
        fishing->getContext()->isNetFishing())
        remind(fishing->getContext()->getNetFishEndTime() - getServerSeconds(), getReminderText("notific_net_fish"),
               NotificationTypeFishingChance);
}
