#pragma once

#include "Game/Offers/Payment/CRumService.h"

/// Hands what the monitoring wants to know to the Java side.
class RumServiceAndroid : public CRumService
{
public:
    void traceServiceMonitoring(const char* name, const char* url, const char* statusCode, int latencyMs,
                                int requestBytes, int responseBytes) override;
    void rumLogEvent(const char* name, const char* json, const char* farmId) override;
};
