/*
 * Provides the access token that the load needs, either the one already held or a new one from the
 * account service. A reply is judged in two layers: first the outer error_code, then, if that is
 * 0, the inner code and token in readAccount. The step completes only with a token in hand. The
 * other outcomes go to the account manager or the error handler and leave the step open.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepGetAccountData.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Delegate/GetAccountData.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"

namespace
{
constexpr int secondsOfDay = 24 * 60 * 60;

constexpr int severalFarms = 18; ///< the account service's code

CAccountManager* accounts()
{
    return controllers()->getAccountManager();
}

int now()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

bool isHeldTokenOld()
{
    const int last = accounts()->getLastLoginTime();
    // With 30 days to expire the limit is 2592000 seconds: a login 31 days ago is too old, one of
    // exactly 30 days is not. A last time of 0 means that none is known and never counts as old.
    return accounts()->shouldProcessExpiredToken() && last && now() - last > accounts()->getExpireDays() * secondsOfDay;
}

// Stores the error in the request and passes it to the error handler. It does not complete the
// step, so callers simply return.
void report(Zentik::CWebRequestBase* request, int category, int code, const char* message)
{
    request->setError(category, code, message);
    getApp()->getErrorHandler()->onError(request->getError());
}
}

void GameLoadStepGetAccountData::execute()
{
    // A forced reload skips the held token even if there is one.
    if (!accounts()->isForceReload() && !GlobalData::instance()->getAccessToken().empty())
        return useHeldToken();

    preExecute();
    auto* const request = new GetAccountData(!accounts()->isUsing3rdPartyAccount());
    request->setDelegate(this);
    getApp()->getWebServiceProxy()->send(request);
}

void GameLoadStepGetAccountData::useHeldToken()
{
    // The time stays as it is, else the next start would take the old token for a new one. This ends the load.
    if (isHeldTokenOld())
        return accounts()->onTokenExpired(false);
    // The time is renewed with each use, so the days count from the last use of the token and not
    // from when it was issued.
    accounts()->setLastLoginTime(now());
    complete();
}

void GameLoadStepGetAccountData::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    Zentik::CJSONReader reader;
    Zentik::IDataObject* const reply = reader.parse(&request->getResponseData()) ? reader.getRootDataObject() : nullptr;
    // The key is checked here because tryGetInt32 below would turn a missing error_code into 0,
    // which stands for success. An unusable reply takes the same way as a failed request.
    if (!reply || !reply->isDictionary() || !reply->hasKey("error_code"))
    {
        request->setError(LogCategory::UserData, ErrorCode::ReplyUnusable, "The account service has not answered.");
        return onWebRequestFailed(request);
    }

    const int code = reply->tryGetInt32("error_code", 0);
    const char* const message = reply->getString("error_msg", "");
    switch (code)
    {
    // This says only that the service answered. The inner code can still refuse the player.
    case 0:
        return readAccount(reply, request);
    case ErrorCode::AccountCheats:
        return report(request, LogCategory::User, ErrorCode::Cheating, message);
    case ErrorCode::AccountInUse:
        GlobalData::instance()->setIsLoggedIn(false);
        return report(request, LogCategory::User, ErrorCode::LoggedInElsewhere, message);
    default:
        report(request, LogCategory::Network, code, message);
    }
}

void GameLoadStepGetAccountData::readAccount(Zentik::IDataObject* reply, Zentik::CWebRequestBase* request)
{
    // A missing code becomes -1, so it can't pass for success.
    const int code = reply->tryGetInt32("code", -1);
    Zentik::IDataObject* const data = reply->getObject("data");
    // Stays empty if the code is not 0, the data is missing or it holds no token. A code of 0
    // without a token thus falls to the last branch, which reports ReplyUnusable, as 0 would name
    // no error.
    const std::string token = code == 0 && data ? data->getString("access_token", "") : "";
    if (!token.empty())
    {
        GlobalData::instance()->setAccessToken(token);
        // Not before, or another attempt would take the last account's token, and open its farm.
        accounts()->setForceReload(false);
        if (!accounts()->isUsing3rdPartyAccount())
            accounts()->setChannelAlias("");
        accounts()->setLastLoginTime(now());
        complete();
    }
    else if (code == severalFarms)
        accounts()->onProcessMultiBind();
    else if (code == ErrorCode::TokenExpired)
        accounts()->onTokenExpired(true);
    else
        report(request, LogCategory::Network, code ? code : ErrorCode::ReplyUnusable, reply->getString("msg", ""));
}
