#include "Game/Session/WebService/Delegate/IdentityVerification.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CSerializer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Util/CEncoding.h"

void IdentityVerification::doVerify(const char* idCard, const char* realName, int handler)
{
    const bool isComplete = idCard && *idCard && realName && *realName;
    if (isComplete)
        getApp()->getWebServiceProxy()->send(new IdentityVerification(idCard, realName, handler));
    else
        engine::ScriptHandler(handler).reset();
}

void IdentityVerification::pass()
{
    getApp()->getEventCenter()->sigVerificationPassed(true);
}

IdentityVerification::IdentityVerification(const char* idCard, const char* realName, int handler) : m_handler(handler)
{
    setDelegate(this);
    setRequestType("IdentityVerification");
    setWebMethod(Zentik::WebMethodPost);
    setRetryCount(0);
    setServiceURL(IDENTITY_URL);
    // Nobody may read names and cards in the log.
    Zentik::QMHttpClient::instance()->getNoLoggingRequestTypes().insert(getRequestType());
    const std::string question =
        "key=" IDENTITY_KEY "&idcard=" + Zentik::urlEncode(idCard) + "&realname=" + Zentik::urlEncode(realName);
    setPostData(question.data(), question.size());
}

void IdentityVerification::process(Zentik::IDataObject* root)
{
    tellScript(true, Zentik::toJson(root));
}

void IdentityVerification::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    Zentik::CJSONReader reader;
    if (reader.parse(&request->getResponseData()))
        process(reader.getRootDataObject());
}

void IdentityVerification::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    tellScript(false, "");
}

void IdentityVerification::tellScript(bool success, const std::string& answer) const
{
    m_handler.call({engine::Boolean::create(success), engine::String::create(answer)});
}

static const auto binding = engine::ScriptClass<IdentityVerification>("Game", "IdentityVerification")
                                .function("doVerify", &IdentityVerification::doVerify)
                                .function("pass", &IdentityVerification::pass);
