/*
 * Turns a finished web request into a result for the script event, the next delegate or the error
 * handler, and picks the service for retries. A reply body is parsed, checked for messages that
 * replace an answer, and handed on as a data object; errors set along the way lead into
 * onWebRequestFailed. If the retry flag is set, the outcome is held back instead. The retry
 * functions derive the service from the retried count alone, so that count must be kept in step
 * with the tries made.
 */
#include "Game/Session/WebService/CWebService.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Framework/Serialize/IDataObject.h"
#include "Framework/Serialize/IDataReader.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ProofServerTime.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Settings/AppUpdate/VersionCheckDelegate.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Debugging/Secrets.h"

#include <algorithm>
#include <cstring>

namespace
{
void noteReload(const char* defaultServer)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    // An empty name keeps the server stored by an earlier reply, while the reload is counted in
    // either case.
    if (*defaultServer)
        defaults->setString("reload_default_url", defaultServer);
    defaults->setInt("need_reload_times", defaults->getInt("need_reload_times") + 1);
    defaults->flush();
}

/// What a server in trouble sends, or a network that wants a log-in first: a page or nothing.
bool isNoReply(const char* text)
{
    // The listed bytes are a set, so white space and the bytes of a UTF-8 byte order mark are
    // skipped in any order. "\r\n<html>" comes down to '<' and is no reply; "{}" is one.
    const char first = text[std::strspn(text, " \t\r\n\xEF\xBB\xBF")];
    return !first || first == '<';
}
}

// The reply

bool CWebService::process(std::vector<char>* body)
{
    // Lives until the end of the call because root is obtained from it and used in process(root).
    const std::unique_ptr<Zentik::IDataReader> reader(CQMObjectFactory::createDataReader(m_protocolType));
    if (!reader->parse(body))
    {
        // What the reader cannot parse may still be a plain text answer. The text ends at the
        // first zero byte, or at the end of the body if there is none.
        std::string text(body->begin(), std::find(body->begin(), body->end(), '\0'));
        if (process(text.c_str()))
            return true;
        // Reached without an error only if the text handler returned false and set none itself;
        // then the reply is recorded as unusable and a retry is requested.
        if (!hasError())
        {
            Zentik::maskSecrets(text);
            setError(LogCategory::UserData, ErrorCode::ReplyUnusable, text.c_str());
            setRetryFlag(true);
        }
        return false;
    }

    Zentik::IDataObject* const root = reader->getRootDataObject();
    if (!root)
    {
        setError(LogCategory::UserData, ErrorCode::ReplyEmpty, "Response data format error!");
        setRetryFlag(true);
        return false;
    }
    if (root->isDictionary())
    {
        // Comes before the clock is synchronized, so a maintenance or error reply does not touch
        // the server time.
        if (isNoAnswer(root))
            return false;
        if (!QMGameStateController::syncServerTime(root->tryGetDouble("servertime")))
            ProofServerTime::startProofServerTime();
    }
    process(root);
    // Handling the data can itself raise the retry flag, so it is read afterwards. An error
    // without that flag still gives true here and is picked up by onWebRequestSuccessed.
    return !getRetryFlag();
}

// True means that the reply carries a message in place of data, with an error already set. The
// checks run in order and the first match wins: a reply with both maintenance and needReload is
// treated as maintenance and noteReload is not called.
bool CWebService::isNoAnswer(Zentik::IDataObject* reply)
{
    if (reply->tryGetInt32("maintencing", 0) > 0)
    {
        setError(LogCategory::User, ErrorCode::Maintenance, reply->getString("msg", ""));
        getError()->addEntry("title", reply->getString("title", ""));
        return true;
    }
    if (reply->getBool("needUpdate", false))
    {
        setError(LogCategory::User, ErrorCode::UpdateNeeded, nullptr);
        VersionCheckDelegate::showVersionUpdate(true);
        return true;
    }
    if (reply->tryGetInt32("needReload", 0) >= 1)
    {
        setError(LogCategory::User, ErrorCode::ReloadNeeded, nullptr);
        noteReload(reply->getString("defaultServerUrl", ""));
        return true;
    }

    // Codes other than zero end the request, negative ones included. Two account codes are
    // translated into the game's own; others are passed on unchanged as network errors, so -3
    // stays -3.
    const int code = reply->tryGetInt32("error_code", 0);
    const char* const message = reply->getString("error_msg", "");
    if (code == ErrorCode::AccountInUse)
    {
        setError(LogCategory::User, ErrorCode::LoggedInElsewhere, message);
        GlobalData::instance()->setIsLoggedIn(false);
    }
    else if (code == ErrorCode::AccountCheats)
        setError(LogCategory::User, ErrorCode::Cheating, message);
    else if (code)
        setError(LogCategory::Network, code, message);
    return code;
}

bool CWebService::isAccepted(Zentik::IDataObject* answer)
{
    // Only a dictionary with a non-empty "error" is refused. Null, an array or an empty "error"
    // text counts as accepted.
    const std::string problem = answer && answer->isDictionary() ? answer->getString("error", "") : "";
    if (!problem.empty())
        setError(LogCategory::Network, ErrorCode::Refused, problem.c_str());
    return problem.empty();
}

bool CWebService::process(const char* text)
{
    std::string reply = text ? text : "";
    // The word is accepted bare or in JSON quotes, and nothing else may surround it: a trailing
    // newline makes it an error.
    if (reply == "success" || reply == "\"success\"")
        return true;
    Zentik::maskSecrets(reply);
    setError(LogCategory::UserData, ErrorCode::ReplyUnusable, reply.c_str());
    return false;
}

void CWebService::process(Zentik::IDataObject* root)
{
    callbackLuaEvent(m_luaEvent.get(), this, root);
}

// The end

void CWebService::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    if (!process(&request->getResponseData()))
    {
        // With a retry wanted this is no final result, so neither the script nor a delegate is
        // told.
        if (getRetryFlag())
            return;
        // No kind of request may keep this one to itself.
        if (hasError() && getError()->getErrorCode() == ErrorCode::LoggedInElsewhere)
            CWebService::onWebRequestFailed(request);
        else
            onWebRequestFailed(request);
        return;
    }
    // Processing may succeed and still leave an error behind, for instance one set by isAccepted.
    // The request then counts as failed.
    if (hasError())
        onWebRequestFailed(request);
    else if (Zentik::IWebRequestDelegate* const next = getNextDelegate(); next && getApp()->getGameLoader())
        next->onWebRequestSuccessed(request);
}

void CWebService::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    // Runs before the ignore check, so ignored and abandoned requests still get their error
    // processed and detailed. After that the script event receives null in place of data, and the
    // error goes either to the next delegate or to the error handler, not to both.
    processError();
    logWebServiceError(request);
    if (getWillIgnoreError() || isAbandoned())
        return;
    callbackLuaEvent(m_luaEvent.get(), this, nullptr);
    if (Zentik::IWebRequestDelegate* const next = getNextDelegate(); next && getApp()->getGameLoader())
        next->onWebRequestFailed(request);
    else
        getApp()->getErrorHandler()->onError(request->getError());
}

void CWebService::processError() {}

// Fails the request without a reply of its own. It stops at processError: no script event is fired
// and no delegate is called from here.
void CWebService::refuse()
{
    setError(LogCategory::Network, ErrorCode::Refused, "The actions around it were refused.");
    processError();
}

void CWebService::logWebServiceError(Zentik::CWebRequestBase* request)
{
    if (!request->hasError())
        return;
    const std::string type = request->getRequestType();
    const std::string url = request->getServiceURL();
    const std::string reply = request->getResponseDataString();
    std::string detail;
    if (request->getWebMethod() == Zentik::WebMethodPost)
    {
        std::vector<char> body;
        request->writeParametersPost(body);
        detail = "result: Process Error webservice, response_data=" + reply + ", method=POST, type=" + type +
                 ", url=" + url + ", postData=" + std::string(body.begin(), body.end()) + ", ";
    }
    else if (request->getWebMethod() == Zentik::WebMethodGet)
    {
        std::stringstream query;
        request->writeParameters(query);
        detail = "result: Process Error webservice, method=GET, type=" + type + ", url=" + url +
                 ", params=" + query.str() + ", response_data=" + reply;
    }
    else
        return;

    constexpr size_t longest = 4095;
    // Masking comes before the cut so that it sees whole values. Whatever exceeds 4095 bytes is
    // lost from the end, which is the posted data for POST and the reply for GET.
    Zentik::maskSecrets(detail);
    detail.resize(std::min(detail.size(), longest));
    request->getError()->addEntry("request_detail", detail.c_str());
}

Zentik::IWebRequestDelegate* CWebService::getNextDelegate() const
{
    // The delegate is not owned. Its life token expires along with it, and an empty token counts
    // as expired too, so a delegate that is gone reads as null.
    return m_nextDelegateLife.expired() ? nullptr : m_nextDelegate;
}

void CWebService::setNextDelegate(Zentik::IWebRequestDelegate* delegate)
{
    m_nextDelegate = delegate;
    m_nextDelegateLife = delegate ? delegate->getLife() : std::weak_ptr<const void>();
}

// Retries: first the usual service, then each of the others as often. On any thread.

bool CWebService::canRetry()
{
    // The retry count applies per service. With 3 retries and 2 fallback addresses the limit is 9,
    // so a retried count of 8 allows one more and 9 does not.
    const size_t services = getEnableFallbackURL() ? 1 + m_fallbackUrls.size() : 1;
    return getRetriedCount() < services * getRetryCount();
}

const std::string* CWebService::getFallbackUrl(unsigned retries) const
{
    const unsigned each = getRetryCount();
    if (!getServicePath() || !getEnableFallbackURL() || !each || retries < each)
        return nullptr;
    // With 3 retries each, counts 0 to 2 stay at the usual service, 3 to 5 give index 0 and 6 to 8
    // index 1. The earlier check that retries is at least each keeps the subtraction from wrapping
    // around. The result points into m_fallbackUrls, so that list must not change while it is in
    // use.
    const size_t index = retries / each - 1;
    return index < m_fallbackUrls.size() ? &m_fallbackUrls[index] : nullptr;
}

void CWebService::preRetry()
{
    // Without a fallback for this count the address stays as it is.
    if (const std::string* const service = getFallbackUrl(getRetriedCount()))
        setServiceURL((*service + getServicePath()).c_str());
}

/// The next service may know better, so the request goes on as if all retries at this one were used up.
void CWebService::onRefused()
{
    const unsigned each = getRetryCount();
    if (!getServicePath() || !each)
        return CWebRequestBase::onRefused();
    // Rounds up to the next multiple of the retry count. With 3 each, counts 0 to 3 become 3 and 4
    // becomes 6, where getFallbackUrl moves on to the next service. Without the minimum of 1, a
    // refusal at count 0 would stay at 0.
    setRetriedCount((std::max(getRetriedCount(), 1u) + each - 1) / each * each);
}

void CWebService::onRetrySuccess()
{
    // Whoever has no reply for this request would have none for all later ones.
    if (!getRetriedCount() || isNoReply(getResponseDataString()))
        return;
    // Looks up the count less one: with 3 retries each, 3 gives 2 and no fallback, while 4 gives 3
    // and the first fallback. A service found this way becomes the address in the shared web
    // context.
    if (const std::string* const service = getFallbackUrl(getRetriedCount() - 1))
        getApp()->getWebContext()->setServiceURL(service->c_str());
}
