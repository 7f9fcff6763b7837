/*
 * Defines the Android calls for request traces and log events, which take plain C strings and
 * numbers.
 */
#include "Payment/RumServiceAndroid.h"

#include "Engine/Platform/NotBuiltYet.h"

void RumServiceAndroid::traceServiceMonitoring(const char*, const char*, const char*, int, int, int)
{
    NOT_BUILT_YET;
}

void RumServiceAndroid::rumLogEvent(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
