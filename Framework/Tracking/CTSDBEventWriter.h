/*
 * Declares the metric writer and the delegate through which a game adds its own details to it. The
 * writer has to be given a server address before it sends anything, while the delegate is
 * optional. It takes part in tracking as a consumer of events and in networking as the receiver of
 * request results, which it ignores.
 */
#pragma once

#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Tracking/ITrackingConsumer.h"

#include <string>

namespace Zentik
{
class CNameValueCollection;

/// Supplies the common details and the name prefix of metrics.
class IEventWriterDelegate
{
public:
    virtual ~IEventWriterDelegate() = default;
    virtual void writeCommonContext(CNameValueCollection* details) = 0;
    virtual void getMetricNamePrefix(std::string& prefix) = 0;
};

/// Sends each event to the game server as a metric.
class CTSDBEventWriter : public ITrackingConsumer, public IWebRequestDelegate
{
public:
    void onEvent(const char* name, unsigned value) override;
    void onEvent(IEvent* event, unsigned value) override;
    // Each event is sent as it arrives and none is stored, so opening, pausing, resuming and
    // closing have nothing to flush.
    void open() override {}
    void pause() override {}
    void resume() override {}
    void close() override {}
    void setUserId(const char*) override {}

    void onWebRequestSuccessed(CWebRequestBase*) override {}
    void onWebRequestFailed(CWebRequestBase*) override {}

    virtual const char* getServerUri() const { return m_serverUri.c_str(); }
    // Null clears the address, which stops sending just as disabling does.
    virtual void setServerUri(const char* uri) { m_serverUri = uri ? uri : ""; }
    virtual bool getEnabled() const { return m_enabled; }
    virtual void setEnabled(bool enabled) { m_enabled = enabled; }
    /// The writer doesn't own it.
    virtual IEventWriterDelegate* getDelegate() const { return m_delegate; }
    virtual void setDelegate(IEventWriterDelegate* delegate) { m_delegate = delegate; }

private:
    void sendRequest(const char* name, unsigned value, CNameValueCollection& details);

    bool m_enabled = true;
    IEventWriterDelegate* m_delegate = nullptr;
    // The script name is appended directly, so the address has to bring its own closing slash.
    std::string m_serverUri;
};
}
