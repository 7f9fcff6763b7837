#pragma once

#include "Engine/Base/Object.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Util/CNameValueCollection.h"

#include <string>

namespace Zentik
{
class CJSONReader;
class CWebRequestBase;
class IDataObject;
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

    /// The object comes back with the answer and may be null. False when nothing was sent, and no answer will come.
    bool request(const char* text, const char* userId, int timestamp, engine::Object* userData);

protected:
    /// The object that was sent along. Each answer gives it back once.
    static engine::Ref<engine::Object> takeUserData(Zentik::CWebRequestBase& request);
    /// The answer's document, null when it reports an error or is none.
    static Zentik::IDataObject* readAnswer(Zentik::CWebRequestBase& request, Zentik::CJSONReader& reader);

    Zentik::CNameValueCollection m_parameters;

private:
    bool isTranslator() const;
    bool writeBody(std::string& body) const;

    std::string m_serviceURI;
    std::string m_appId;
    std::string m_secretKey;
    std::string m_serviceName;
    std::string m_postAddress;
};
