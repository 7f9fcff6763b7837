/*
 * Forwards traces and events to static methods of the Java class named below, with the arguments
 * in the order in which they came.
 */
#include "Game/Offers/Payment/RumServiceAndroid.h"

#include "Engine/Platform/Java.h"

namespace
{
constexpr const char* sdk = "com/zentik/meadowrun/QMSToraviSDK";
}

void RumServiceAndroid::traceServiceMonitoring(const char* name, const char* url, const char* statusCode, int latencyMs,
                                               int requestBytes, int responseBytes)
{
    // Without a Java environment the trace is dropped, and the caller isn't told.
    if (engine::java::getEnvironment())
        engine::java::run(sdk, "traceServiceMonitoring", name, url, statusCode, latencyMs, requestBytes, responseBytes);
}

void RumServiceAndroid::rumLogEvent(const char* name, const char* json, const char* farmId)
{
    if (engine::java::getEnvironment())
        engine::java::run(sdk, "rumLogEvent", name, json, farmId);
}
