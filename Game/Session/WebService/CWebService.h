#pragma once

#include "Engine/Base/Object.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Util/CNameValueCollection.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
class LuaEvent;
}

/// How a reply is written.
enum ProtocolType : int
{
    ProtocolTypeJSON = 0,
    ProtocolTypeMessagePack = 1
};

/// The base of every request to the game servers: common parameters, signature, the checks that every reply goes
/// through, and other addresses when the first one fails. The request is its own delegate; once it is sent, it belongs
/// to the HTTP client. It is an Object only so that scripts which keep it too long notice it.
class CWebService : public engine::Object,
                    public Zentik::CWebRequestBase,
                    public Zentik::CNameValueCollection,
                    public Zentik::IWebRequestDelegate
{
public:
    CWebService();
    ~CWebService() override;
    /// For scripts: the function is called with the request and the reply, or null for a failure.
    static CWebService* createWithHandler(int handler);

    // What the classes of requests override

    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;
    /// Reads the reply and checks what every reply may say. True when it went on to the request's own part.
    virtual bool process(std::vector<char>* body);
    /// A reply that is no document. True when that is right.
    virtual bool process(const char* text);
    /// Comes first when the request has failed: the server has refused it, or nobody knows whether it was followed.
    virtual void processError();
    bool isRefused() const { return hasError() && !getRetryFlag(); }
    /// For one that travelled with actions which the server has refused: it was not followed either.
    void refuse();
    /// The request's own part: what the reply means. An error set here makes the request fail.
    virtual void process(Zentik::IDataObject* root);

    /// Is told of the end too, while the game loads.
    virtual Zentik::IWebRequestDelegate* getNextDelegate() const;
    virtual void setNextDelegate(Zentik::IWebRequestDelegate* delegate);
    /// Whoever waits for the end is gone, such as a load that another log-in has replaced.
    bool isAbandoned() const { return m_nextDelegate && m_nextDelegateLife.expired(); }
    virtual ProtocolType getProtocolType() const { return m_protocolType; }
    virtual void setProtocolType(ProtocolType type) { m_protocolType = type; }
    /// Whether a failure stays unreported.
    virtual bool getWillIgnoreError() const { return m_willIgnoreError; }
    virtual void setWillIgnoreError(bool ignores) { m_willIgnoreError = ignores; }

    bool canRetry() override;
    void preRetry() override;
    void onRefused() override;
    void onRetrySuccess() override;

    void writeParametersPost(std::vector<char>& body) override;
    void writeParameters(std::stringstream& out) override;
    void setServiceURL(const char* url) override;
    void logToRUM() override;

    // Where it goes

    /// An empty address is that of the service.
    void initWithUrl(const std::string& url);
    /// A form.
    void initWithMobile();
    /// A document: a method with its parameters, for one of the server's handlers.
    void initWithMobileGateway(const char* target, const char* method, const char* verb);
    /// Sends the request. One that is handed to the HTTP client directly doesn't fall back to other addresses.
    void send();

    // What it carries

    void addActionParams(const char* action, bool withCommon);
    void addGiftActionParams(const char* action);
    void addOpenGraphActionParams(const char* action);
    void addCommonParams();
    /// Makes it a POST.
    void makeDocPostReq();

    void addDataParam(const char* name, const char* text);
    void addDataParam(const char* name, int value);
    void addDataParam(const char* name, int64_t value);
    void addDataParam(const char* name, uint64_t value);
    void addDataParam(const char* name, double value);
    void addDataParam(const char* name, bool value);
    void addDataArrayParam(const char* name, const char* text);
    void addDataDictionaryParam(const char* name, const char* key, const char* text);
    void addCommonDataParams();
    /// Obsolete: only logs that it was called.
    void addAppVersion();

    static std::string getSign(int64_t timestamp);
    /// Counts all requests.
    static uint64_t getReqID() { return s_reqID; }
    static void incReqID() { ++s_reqID; }
    /// The session, which the server names after the log-in.
    static const std::string& getQMSToken() { return s_qmsToken; }
    static void setQMSToken(const std::string& token) { s_qmsToken = token; }
    static bool isTokenValid();
    /// Names a request that the server must not follow twice.
    static std::string getRequestId();

    /// It carries a document.
    bool isForGateway() const { return m_urlKind == UrlKindGateway; }

    // For scripts

    Zentik::LuaEvent* getLuaEvent() const { return m_luaEvent.get(); }
    Zentik::CNameValueCollection* kvMap() { return this; }
    bool isSuccess() const { return !hasError(); }

protected:
    /// Decides what follows another service address.
    enum UrlKind : int
    {
        UrlKindPlain,
        UrlKindForm,
        UrlKindGateway
    };

    /// The path that this kind has on every service, null when it stays at its address.
    virtual const char* getServicePath() const;
    /// Makes it a request of that kind, to the usual service.
    void useService(UrlKind kind);
    void setHost();
    /// What the gateway's method gets. Null when the request is no document.
    rapidjson::Value* getDataParams();
    /// Whether the reply is no answer: the server rests, wants another version or a reload, or found an error. The
    /// request gets the error, and what follows from it begins.
    bool isNoAnswer(Zentik::IDataObject* reply);
    /// False when the answer names an "error", with which the request has failed.
    bool isAccepted(Zentik::IDataObject* answer);
    /// Adds to the error what was asked and answered.
    void logWebServiceError(Zentik::CWebRequestBase* request);
    rapidjson::Document& getDocument() { return *m_document; }

    UrlKind m_urlKind = UrlKindPlain;

private:
    static std::string s_qmsToken;
    /// Part of every signature; the game servers know it too.
    static const std::string s_saltStr;
    static inline uint64_t s_reqID = 0;

    template <class T> void appendDataParam(const char* name, T value);
    /// Made with the type, unless it is there. Null for a name that can't be.
    rapidjson::Value* getDataParam(const char* name, int type);
    /// The service that the attempt after so many retries goes to; null for the usual one.
    const std::string* getFallbackUrl(unsigned retries) const;

    Zentik::IWebRequestDelegate* m_nextDelegate = nullptr;
    std::weak_ptr<const void> m_nextDelegateLife;
    ProtocolType m_protocolType = ProtocolTypeJSON;
    bool m_willIgnoreError = false;
    std::unique_ptr<rapidjson::Document> m_document; ///< what goes to the gateway
    engine::Ref<Zentik::LuaEvent> m_luaEvent;
    std::string m_hostHeader;
    // Retries are made on other threads, where the web context must not be asked.
    std::vector<std::string> m_fallbackUrls;
    std::string m_defaultServiceURL;
};

/// What a request is for, in the monitoring: its action, else its type.
std::string getServiceName(CWebService* request);
/// Calls the script functions with the request and the reply. Null is a failure.
void callbackLuaEvent(Zentik::LuaEvent* event, CWebService* request, Zentik::IDataObject* data);
