/*
 * Runs only the NOT_BUILT_YET marker in process and the two parse methods; process calls neither
 * of them.
 */
#include "Game/WebService/Configuration/GetNotificationSetting.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetNotificationSetting::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetNotificationSetting::parseGeneralConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetNotificationSetting::parseNotificationConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
