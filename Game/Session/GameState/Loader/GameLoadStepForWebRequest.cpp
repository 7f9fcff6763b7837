/*
 * Turns the outcome of a web request into the outcome of a load step. Derived steps send the
 * request in execute() with themselves as delegate; a success completes the step, and a failure
 * either runs execute() again or goes to the loader. The retry count falls across attempts.
 */
#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"
#include "Library/Net/HTTP/CWebRequestBase.h"

#include <sstream>

void GameLoadStepForWebRequest::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    // With no game loader there is no load to continue, so the answer is dropped.
    if (m_delegate && getApp()->getGameLoader())
        m_delegate->onStepCompleted(nullptr, this);
}

void GameLoadStepForWebRequest::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    Zentik::CError* const error = request->getError();
    // Only errors of the category UserData are retried. With a count of 3, the first three
    // failures send again and the fourth reaches the delegate.
    if (error->getCategory() == LogCategory::UserData && m_retryCount)
    {
        --m_retryCount;
        std::stringstream description;
        error->writeTo(description);
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::GameLoader,
                                                     "Retry load step: %d for error: %s", getType(),
                                                     description.str().c_str());
        // Comes after the logging, because the error belongs to the request.
        request->resetError();
        execute();
        return;
    }
    if (m_delegate)
        m_delegate->onStepCompleted(error, this);
}

void GameLoadStepForWebRequest::preExecute()
{
    // Without this check, an execute() that calls preExecute() would refill the count at each
    // retry, and the retries would never run out.
    if (m_isRetry)
        return;
    m_isRetry = true;
    m_retryCount = static_cast<char>(getApp()->getWebContext()->getRetryCountForConfig());
}

bool GameLoadStepForWebRequest::endForExpiredToken(Zentik::CWebRequestBase* request)
{
    if (!request->hasError() || request->getError()->getErrorCode() != ErrorCode::TokenExpired)
        return false;
    // The account manager takes over from here. On true the caller must not report the failure as
    // well.
    controllers()->getAccountManager()->onTokenExpired(false);
    return true;
}
