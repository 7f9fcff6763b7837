/*
 * Builds and sends signed form requests to a text service, which is either the profanity filter or
 * a translator. The setters supply address, app id and key, and request() adds the text and the
 * user, encodes the parameters, signs them and posts them with this object as delegate. When the
 * answer comes, takeUserData() gives back the object that went along, and readAnswer() checks the
 * JSON.
 */
#include "Game/Players/Chat/MessageHandleCommon.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Util/QMUtils.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Platform/IApplication.h"
#include "Library/Util/Md5.h"

#include <ctime>
#include <string_view>

using engine::Object;
using engine::Ref;
using Zentik::CWebRequestBase;

namespace
{
constexpr const char* profanityService = "profanity_filter";

// Null keeps the old value and gives false. An empty text is taken and gives true.
bool assign(std::string& value, const char* text)
{
    if (text)
        value = text;
    return text;
}

// Always in UTC, as the Z at the end says. 0 gives 1970-01-01T00:00:00Z.
std::string formatTime(int seconds)
{
    const time_t time = seconds;
    tm utc;
    gmtime_r(&time, &utc);
    char text[64];
    return {text, std::strftime(text, sizeof(text), "%Y-%m-%dT%H:%M:%SZ", &utc)};
}

/// Host and path of a URL, a line each. Empty for one that isn't below ".com".
std::string splitAddress(const std::string& url)
{
    constexpr std::string_view domain = ".com";
    const size_t host = url.find("//");
    const size_t end = host == std::string::npos ? host : url.find(domain, host);
    if (end == std::string::npos)
        return {};
    const size_t path = end + domain.size();
    // With "//" at 6 and ".com" at 19, path is 23: the host is the 15 characters from 8, and the
    // rest from 23 is the path.
    return url.substr(host + 2, path - host - 2) + "\n" + url.substr(path);
}
}

MessageHandleCommon::MessageHandleCommon(const char* serviceName) : m_serviceName(serviceName) {}

// Any service name but that of the profanity filter counts as a translator.
bool MessageHandleCommon::isTranslator() const
{
    return m_serviceName != profanityService;
}

bool MessageHandleCommon::setServiceURI(const char* uri)
{
    return assign(m_serviceURI, uri);
}

bool MessageHandleCommon::setAppId(const char* id)
{
    return assign(m_appId, id);
}

bool MessageHandleCommon::setSecretKey(const char* key)
{
    return assign(m_secretKey, key);
}

// Worked out once and then kept, so a service address set later doesn't change it. Translators
// have a fixed host. The profanity filter takes its own from the service address, with a fixed one
// when that can't be split.
const std::string& MessageHandleCommon::getPostAddress()
{
    if (m_postAddress.empty() && isTranslator())
        m_postAddress = TRANSLATION_HOST "\n/api/v2/translate";
    else if (m_postAddress.empty())
        m_postAddress = splitAddress(m_serviceURI);
    if (m_postAddress.empty())
        m_postAddress = PROFANITY_HOST "\n/api/v2/profanity";
    return m_postAddress;
}

// Null or an empty text makes getPostAddress() work the address out again.
void MessageHandleCommon::setPostAddress(const char* address)
{
    m_postAddress = address ? address : "";
}

/// Each value is encoded alone, so that none can add fields. False when the platform can't.
bool MessageHandleCommon::writeBody(std::string& body) const
{
    for (const auto& [name, value] : m_parameters.getMap())
    {
        body += (body.empty() ? "" : "&") + name + "=";
        // An empty value stays as "name=" and isn't sent through the encoder.
        if (value.empty())
            continue;
        const char* const encoded = Zentik::getLibraryGlobal()->getApplication()->urlEncoding(value.c_str(), "");
        // The body is half written here, so the caller must not use it.
        if (!encoded)
            return false;
        // These four signs are encoded here in case the platform leaves them as they are. A "("
        // that comes through becomes "%28".
        for (const char* sign = encoded; *sign; ++sign)
            switch (*sign)
            {
            case '\'':
                body += "%27";
                break;
            case '!':
                body += "%21";
                break;
            case '(':
                body += "%28";
                break;
            case ')':
                body += "%29";
                break;
            default:
                body += *sign;
            }
    }
    return true;
}

bool MessageHandleCommon::request(const char* text, const char* userId, int timestamp, Object* userData)
{
    // Both are needed, and nothing is sent without them. The secret key isn't checked.
    if (m_serviceURI.empty() || m_appId.empty())
        return false;
    m_parameters.addEntry("q", text);
    m_parameters.addEntry("appId", m_appId.c_str());
    m_parameters.addEntry("userId", userId);
    m_parameters.addEntry("timeStamp", formatTime(timestamp).c_str());
    std::string body;
    if (!writeBody(body))
        return false;

    auto* const request = new CWebRequestBase;
    request->setServiceURL(m_serviceURI.c_str());
    request->setRetryCount(0);
    request->setWebMethod(Zentik::WebMethodPost);
    request->setDelegate(this);
    request->setPostData(body.data(), body.size());
    request->setRequestType(m_serviceName.c_str());
    // The signature covers the method, host, path and body, a line each. It is made from the same
    // bytes that are posted, so the body must not change in between.
    const std::string signature = QMUtils::hAndroidsha256(m_secretKey, "POST\n" + getPostAddress() + "\n" + body);
    request->addHeader(("Authorization: " + signature).c_str());
    request->addHeader("Content-Type: application/x-www-form-urlencoded");
    // Only translations with a "target" among the parameters get this header, so it has to be set
    // before the call.
    if (const char* const target = m_parameters.getValue("target"); target && isTranslator())
        request->addHeader(("Token: " + Zentik::md5Hex(m_appId + target)).c_str());
    // The request holds a bare pointer, so a reference is added for it here. takeUserData() takes
    // that reference over.
    if (userData)
        userData->retain();
    request->setUserData(userData);
    Zentik::getLibraryGlobal()->getWebServiceProxy()->send(request);
    return true;
}

Ref<Object> MessageHandleCommon::takeUserData(CWebRequestBase& request)
{
    auto* const data = static_cast<Object*>(request.getUserData());
    // Cleared so that a second call gives null instead of releasing the object twice.
    request.setUserData(nullptr);
    return Ref<Object>::adopt(data);
}

Zentik::IDataObject* MessageHandleCommon::readAnswer(CWebRequestBase& request, Zentik::CJSONReader& reader)
{
    if (!reader.parse(&request.getResponseData()))
        return nullptr;
    Zentik::IDataObject* const root = reader.getRootDataObject();
    // An answer without an error code counts as failed, because -1 stands in for it. The object
    // returned is the root of the caller's reader.
    return root->getInt32("errorCode", -1) == 0 ? root : nullptr;
}

static const auto binding = engine::ScriptClass<MessageHandleCommon>("Game", "MessageHandleCommon")
                                .method("setServiceURI", &MessageHandleCommon::setServiceURI)
                                .method("setAppId", &MessageHandleCommon::setAppId)
                                .method("setSecretKey", &MessageHandleCommon::setSecretKey)
                                .method("getPostAddress", &MessageHandleCommon::getPostAddress)
                                .method("setPostAddress", &MessageHandleCommon::setPostAddress);
