#pragma once

#include <string>
#include <vector>

/// Addresses and switches that every game request reads.
class CWebContext
{
public:
    CWebContext();
    virtual ~CWebContext() = default;

    /// The document that names the game servers.
    virtual const std::string& getServerConfURL() const { return m_serverConfURL; }
    /// Configuration comes as differences to the last one.
    virtual bool getIncrementUpdating() const { return m_incrementUpdating; }
    virtual void setIncrementUpdating(bool on) { m_incrementUpdating = on; }
    /// The initial data comes as MessagePack.
    virtual bool getUsingMsgpack() const { return m_usingMsgpack; }
    virtual void setUsingMsgpack(bool on) { m_usingMsgpack = on; }
    virtual int getRetryCountForConfig() const { return m_retryCountForConfig; }
    virtual void setRetryCountForConfig(int count) { m_retryCountForConfig = count; }
    virtual int getRetryCountForFallbackServiceURL() const { return m_retryCountForFallbackServiceURL; }
    virtual void setRetryCountForFallbackServiceURL(int count) { m_retryCountForFallbackServiceURL = count; }

    /// The base of every game request, with "/" at its end. What is posted below it is signed from now on. Null empties
    /// it.
    void setServiceURL(const char* url);
    const std::string& getServiceURL() const { return m_serviceURL; }
    /// Names the host where a request goes to a bare address.
    void setDefaultServiceURL(const char* url);
    const std::string& getDefaultServiceURL() const { return m_defaultServiceURL; }

    /// Tried in this order when a request keeps failing.
    const std::vector<std::string>& getFallbackUrlList() const { return m_fallbackUrls; }
    /// Null beyond the end.
    const char* getFallbackUrlByIndex(int index) const;
    void addFallbackUrl(const char* url);
    void clearFallbackUrls() { m_fallbackUrls.clear(); }

private:
    std::string m_serverConfURL;
    std::string m_serviceURL;
    std::string m_defaultServiceURL;
    std::vector<std::string> m_fallbackUrls;
    bool m_incrementUpdating = false;
    bool m_usingMsgpack = false;
    int m_retryCountForConfig = 3;
    int m_retryCountForFallbackServiceURL = 2;
};
