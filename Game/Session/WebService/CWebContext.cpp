/*
 * Keeps the addresses that requests start from. A service URL stored in the user defaults wins
 * over SERVICE_URL, and the default service URL begins as a copy of the result.
 */
#include "Game/Session/WebService/CWebContext.h"

#include "Engine/Files/UserDefaults.h"
#include "Library/Net/HTTP/RequestSigning.h"

CWebContext::CWebContext()
    : m_serverConfURL(SERVER_CONF_URL), m_serviceURL(engine::UserDefaults::instance()->getString("reload_default_url"))
{
    if (m_serviceURL.empty())
        m_serviceURL = SERVICE_URL;
    m_defaultServiceURL = m_serviceURL;
}

void CWebContext::setServiceURL(const char* url)
{
    m_serviceURL = url ? url : "";
    if (url)
        Zentik::add_sign_url(m_serviceURL);
}

void CWebContext::setDefaultServiceURL(const char* url)
{
    m_defaultServiceURL = url ? url : "";
    if (url)
        Zentik::add_sign_url(m_defaultServiceURL);
}

// The pointer is good only until the list changes. With two addresses, 0 and 1 give one, while -1
// and 2 give null.
const char* CWebContext::getFallbackUrlByIndex(int index) const
{
    return index >= 0 && index < static_cast<int>(m_fallbackUrls.size())
               ? m_fallbackUrls[static_cast<size_t>(index)].c_str()
               : nullptr;
}

void CWebContext::addFallbackUrl(const char* url)
{
    if (!url)
        return;
    m_fallbackUrls.emplace_back(url);
    Zentik::add_sign_url(url);
}
