/*
 * Constructor that takes a string and a flag and runs NOT_BUILT_YET.
 */
#include "Game/Setting/SetNotificationSetting.h"

#include "Engine/Platform/NotBuiltYet.h"

SetNotificationSetting::SetNotificationSetting(const std::string&, bool)
{
    NOT_BUILT_YET;
}
