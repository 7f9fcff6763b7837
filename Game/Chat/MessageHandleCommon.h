#pragma once

#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Util/CNameValueCollection.h"

#include <string>

namespace engine
{
class Object;
}

/// Posts signed forms to a text service. Scripts set its address, id and key.
class MessageHandleCommon : public Zentik::IWebRequestDelegate
{
public:
    explicit MessageHandleCommon(const char* serviceName);

    // False for null, and then nothing changes.

    bool setServiceURI(const char* uri);
    bool setAppId(const char* id);
    bool setSecretKey(const char* key);
    const std::string& getServiceURI() const { return m_serviceURI; }
    const std::string& getAppId() const { return m_appId; }
    const std::string& getSecretKey() const { return m_secretKey; }

    /// Host and path that the signature covers.
    const std::string& getPostAddress();
    void setPostAddress(const char* address);

    /// The object comes back with the answer and may be null.
    void request(const char* text, const char* userId, int timestamp, engine::Object* userData);

protected:
    Zentik::CNameValueCollection m_parameters;

private:
    std::string m_serviceURI;
    std::string m_appId;
    std::string m_secretKey;
    std::string m_serviceName;
    std::string m_postAddress;
};
