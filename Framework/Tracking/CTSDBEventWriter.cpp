/*
 * Turns a game event into one web request whose URL carries the metric name, the increment and a
 * list of tags. Both onEvent overloads collect the details of their event and end in sendRequest,
 * which lets the delegate add common details and a name prefix, builds the URL and hands the
 * request to the library's web service proxy. Nothing is queued: an event that arrives while the
 * writer is disabled or has no server address is dropped.
 */
#include "Framework/Tracking/CTSDBEventWriter.h"

#include "Engine/Platform/Log.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Tracking/IEvent.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/CNameValueCollection.h"

#include <string_view>

namespace Zentik
{
namespace
{
/// Escapes what would end a value, the parameter or the URL. The server reads the text as it was.
std::string escape(const std::string& text)
{
    std::string escaped;
    for (const char byte : text)
    {
        // The cast matters where char is signed: bytes from 128 up would be negative there and
        // count as control characters. With it, UTF-8 text passes through unchanged.
        const bool isControl = static_cast<unsigned char>(byte) < ' ' || byte == 127;
        // The percent sign has to be escaped too, or the server would decode text that merely
        // looks like an escape. A plus sign could be read as a space.
        if (isControl || std::string_view("\"#%&+").find(byte) != std::string_view::npos)
            escaped += urlEncode(std::string(1, byte));
        else
            escaped += byte;
    }
    return escaped;
}
}

void CTSDBEventWriter::onEvent(IEvent* event, unsigned value)
{
    if (!event)
    {
        engine::reportAssertion("Framework/Tracking/TSDBEventWriter", "onEvent", __LINE__);
        return;
    }
    CNameValueCollection details;
    event->writeUserInfo(&details);
    sendRequest(event->getName(), value, details);
}

void CTSDBEventWriter::onEvent(const char* name, unsigned value)
{
    // An empty name is reported but still sent. Only null ends the call, because sendRequest
    // builds a std::string from the name.
    if (!name || !*name)
        engine::reportAssertion("Framework/Tracking/TSDBEventWriter", "onEvent", __LINE__);
    if (!name)
        return;
    CNameValueCollection details;
    sendRequest(name, value, details);
}

void CTSDBEventWriter::sendRequest(const char* name, unsigned value, CNameValueCollection& details)
{
    if (m_serverUri.empty() || !m_enabled)
        return;

    std::string metric = name;
    // The delegate writes into the same collection as the event, so this has to happen before the
    // tags are put into the URL. With the prefix "game", level2 becomes game.level2; without a
    // delegate it stays level2.
    if (m_delegate)
    {
        m_delegate->writeCommonContext(&details);
        std::string prefix;
        m_delegate->getMetricNamePrefix(prefix);
        metric = prefix + "." + name;
    }
    std::string url = m_serverUri + "mobile.php?controller=eventtrack&action=index&metricName=" + escape(metric) +
                      "&increment=" + std::to_string(value) + "&tags={";
    for (const auto& [tag, text] : details.getMap())
        url += '"' + escape(tag) + "\":\"" + escape(text) + "\",";
    url += '}';

    auto* const request = new CWebRequestBase;
    request->setServiceURL(url.c_str());
    // Losing a metric is accepted: there are no retries, and the failure callback is empty.
    request->setRetryCount(0);
    request->setPriority(2);
    request->setRequestType("logging_request");
    // The request gets a bare pointer to this writer, which therefore has to outlive the
    // callbacks.
    request->setDelegate(this);
    getLibraryGlobal()->getWebServiceProxy()->send(request);
}
}
