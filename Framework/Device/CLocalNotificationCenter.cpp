/*
 * Hands requests for local notifications to static methods in Java and keeps nothing itself. The
 * delay crosses as decimal text, so 90 seconds arrive as "90".
 */
#include "Framework/Device/CLocalNotificationCenter.h"

#include "Library/Platform/JNIEnvPtr.h"
#include "Library/Platform/NativeInterpreter.h"

namespace Zentik
{
void CLocalNotificationCenter::cancelAllNotificactions()
{
    NativeInterpreter::callStaticVoidMethod(nativeUtils, "cancelAndClearNotifications");
}

void CLocalNotificationCenter::scheduleNotifcation(unsigned delay, const char* text)
{
    engine::java::run(nativeUtils, "scheduleLocalNotifications", std::to_string(delay), text);
}

// Differs from the older call in its Java method and in the extra text passed along.
void CLocalNotificationCenter::scheduleNotifcationNew(unsigned delay, const char* text, const char* extra)
{
    engine::java::run(nativeUtils, "scheduleLocalNotificationsNew", std::to_string(delay), text, extra);
}
}
