#pragma once

#include <string>
#include <vector>

/// The addresses and switches that every game request reads.
class CWebContext
{
public:
    CWebContext();
    virtual ~CWebContext();

    /// The document that names the game's servers.
    virtual const std::string& getServerConfURL() const;
    /// Whether configuration comes as what has changed.
    virtual bool getIncrementUpdating() const;
    virtual void setIncrementUpdating(bool on);
    /// Whether the initial data is asked for as MessagePack.
    virtual bool getUsingMsgpack() const;
    virtual void setUsingMsgpack(bool on);
    /// How often the requests of the loader are sent again.
    virtual int getRetryCountForConfig() const;
    virtual void setRetryCountForConfig(int count);
    virtual int getRetryCountForFallbackServiceURL() const;
    virtual void setRetryCountForFallbackServiceURL(int count);

    /// The base of every request, with a slash at the end. Null empties it.
    const std::string& getServiceURL() const;
    void setServiceURL(const char* url);
    /// Names the host when a request goes to a numeric address.
    const std::string& getDefaultServiceURL() const;
    void setDefaultServiceURL(const char* url);

    /// Other service addresses, tried in their order when a request keeps failing.
    const std::vector<std::string>& getFallbackUrlList() const;
    /// Null beyond the end.
    const char* getFallbackUrlByIndex(int index) const;
    void addFallbackUrl(const char* url);
    void clearFallbackUrls();
};
