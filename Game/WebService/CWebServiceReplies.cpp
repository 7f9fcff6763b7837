/*
 * Defines the reply and retry handlers of CWebService as bodies that run the NOT_BUILT_YET marker,
 * with false where a result is due. They do not call one another, so a reply is not passed on from
 * the success handler to a process overload.
 */
#include "Game/WebService/CWebService.h"

#include "Engine/Platform/NotBuiltYet.h"

void CWebService::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void CWebService::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

// Three overloads share this name and differ only in the pointer type, so a bare nullptr is
// ambiguous. A derived class that declares one process hides the others unless it brings them in
// with a using declaration.
bool CWebService::process(std::vector<char>*)
{
    NOT_BUILT_YET;
    return false;
}

bool CWebService::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CWebService::processError()
{
    NOT_BUILT_YET;
}

void CWebService::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// With false for an answer, a caller that asks first has no reason to go on to preRetry.
bool CWebService::canRetry()
{
    NOT_BUILT_YET;
    return false;
}

void CWebService::preRetry()
{
    NOT_BUILT_YET;
}

void CWebService::endRetry()
{
    NOT_BUILT_YET;
}

void CWebService::onRetrySuccess()
{
    NOT_BUILT_YET;
}

void CWebService::logWebServiceError(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
