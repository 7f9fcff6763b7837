/*
 * Schedules a reminder for the end of each batch in the controller's list whose producer is not in
 * a warehouse.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"

void scheduleBatchProducingNotification()
{
    // Both the configuration and the player's reminder setting must allow it; otherwise the list
    // isn't read at all.
    if (!GlobalData::instance()->getConfigData()->getIsBatchProducingNotificationEnabled() ||
        !isReminderOn(NotificationTypeBatchProduction))
        return;
    for (engine::Object* const object : *controllers()->getBatchProducingController()->getContext()->getStateList())
    {
        // The cast is unchecked, so the state list must hold nothing but CBatchProducingState
        // objects.
        auto* const batch = static_cast<CBatchProducingState*>(object);
        if (batch->isMachineInWarehouse()) // where it doesn't go on
            continue;
        // The machine may stand on the farm that isn't shown.
        remind(batch->getRemainingTime(),
               getReminderText("batch_produtcion_notification_finish", getItemName(batch->getProducerId())),
               NotificationTypeBatchProduction);
    }
}
