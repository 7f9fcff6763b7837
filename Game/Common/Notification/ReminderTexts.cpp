/*
 * Gives the schedulers short ways to the shared notification context, to localized texts and to
 * item names. A scheduler typically asks isReminderOn(), builds its text with getReminderText()
 * and passes both delay and text to remind(), which forwards them to the notification center. The
 * controllers and the engine have to exist before any of this is used.
 */
#include "Game/Common/Notification/ReminderTexts.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/CNotificationCenter.h"
#include "Game/Common/StoreData.h"

#include <limits>

namespace
{
const Zentik::CLocalizationManager& getTexts()
{
    return *Zentik::getEngine()->getLocalizationManager();
}
}

const CNotificationContext& getNotificationContext()
{
    return *controllers()->getNotificationContext();
}

bool isReminderOn(NOTIFICATION_TYPE type)
{
    return getNotificationContext().willSendLcoalNotification(type);
}

bool isBlacklisted(int itemId)
{
    return getNotificationContext().isInBlacklist(itemId);
}

void remind(int64_t delay, const std::string& text, NOTIFICATION_TYPE type)
{
    // Checked before the cast to int: 0, negative delays and those above 2147483647 seconds are
    // dropped silently instead of wrapping around.
    if (delay >= 1 && delay <= std::numeric_limits<int>::max())
        CNotificationCenter::scheduleNotificationOrEnqueue(static_cast<int>(delay), text.c_str(), type);
}

std::string getReminderText(const char* key)
{
    return getTexts().getString(key, "");
}

std::string getReminderText(const char* key, const std::string& value)
{
    return getTexts().getStringWithString(key, value.c_str());
}

std::string getReminderText(const char* key, std::initializer_list<std::string> values)
{
    return Zentik::getFilledText(key, values);
}

std::string getItemName(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? item->getName() : "";
}
