/*
 * Defines the constructor and both answer handlers of a web request; each body consists only of
 * NOT_BUILT_YET.
 */
#include "Game/CookActivity/CDishTableUpdateRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

CDishTableUpdateRequest::CDishTableUpdateRequest(const char*)
{
    NOT_BUILT_YET;
}

void CDishTableUpdateRequest::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CDishTableUpdateRequest::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
