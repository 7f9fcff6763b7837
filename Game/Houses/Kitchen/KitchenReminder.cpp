/*
 * Plans the reminder that the kitchen's power is full again, provided the map is on screen, the
 * player wants such reminders and the kitchen is complete.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"

void schedulePowerFullNotification()
{
    const ConfigData& wishes = *GlobalData::instance()->getConfigData();
    if (!mapOnScreen() || !wishes.getIsPowerNotificationEnabled() || !isReminderOn(NotificationTypeKitchenPower) ||
        !controllers()->getKitchenController()->isKitchenComplete())
        return;
    const KitchenConfig& kitchen = wishes.getKitchenConfig();
    const int64_t missing = kitchen.getPowerLimit() - GlobalData::instance()->getKitchenData()->getPower();
    // With a limit of 30, a power of 27 and an interval of 300, remind gets 3 * 300 = 900. Power
    // at or above the limit gives 0 or less, and nothing is planned.
    if (missing >= 1)
        remind(missing * kitchen.getPowerIncInterval(), getReminderText("notific_power_full"),
               NotificationTypeKitchenPower);
}
