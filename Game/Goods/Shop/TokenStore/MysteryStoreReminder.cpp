/*
 * Plans a reminder for when the free refreshes of the "general" store are full again.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreData.h"
#include "Game/Session/GameState/ServerSeconds.h"

// Nothing is planned without a map on screen, with the notification switched off in the config, or
// while no free refresh has been used. The delay is the store's end time less the server's time:
// an end at 5000 seen at 4400 gives 600 seconds.
void scheduleMysteryCoinStoreNotification()
{
    if (!mapOnScreen() || !GlobalData::instance()->getConfigData()->getIsMysteryCoinShopNotificationEnabled())
        return;
    CMysteryStoreData* const store = controllers()->getMysteryStoreController()->getMysteryStoreDatabyType("general");
    // Only what was used comes back.
    if (store && store->getRefreshConfig()->refreshedFreeTimes > 0)
        remind(store->getEndTime() - getServerSeconds(), getReminderText("store_chances_full"),
               NotificationTypeMysteryStore);
}
