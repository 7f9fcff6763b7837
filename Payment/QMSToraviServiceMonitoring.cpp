/*
 * Monitoring part of the service; getRum() gives null, so whoever asks for that object must test
 * it first.
 */
#include "Payment/QMSToraviService.h"

#include "Engine/Platform/NotBuiltYet.h"

CRumService* QMSToraviService::getRum()
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMSToraviService::traceHttp(const char*, const char*, const char*, int, int, int)
{
    NOT_BUILT_YET;
}

void QMSToraviService::rumLogEvent(const char*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}
