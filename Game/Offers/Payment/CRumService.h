/*
 * An interface that takes network timings and named events, so that callers needn't know what
 * receives them.
 */
#pragma once

/// Takes what the monitoring wants to know.
class CRumService
{
public:
    virtual ~CRumService() = default;

    virtual void traceServiceMonitoring(const char* name, const char* url, const char* statusCode, int latencyMs,
                                        int requestBytes, int responseBytes) = 0;
    virtual void rumLogEvent(const char* name, const char* json, const char* farmId) = 0;
};
