/*
 * Defines GetVersionCheck's constructor, its two process overloads, the callbacks for a request's
 * success and failure, and three handlers, each body starting with the NOT_BUILT_YET marker.
 */
#include "Game/WebService/Configuration/GetVersionCheck.h"

#include "Engine/Platform/NotBuiltYet.h"

GetVersionCheck::GetVersionCheck(bool)
{
    NOT_BUILT_YET;
}

bool GetVersionCheck::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}

// The argument's pointer type selects the overload: text goes to the bool one above, a data object
// comes here without a result.
void GetVersionCheck::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionCheck::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GetVersionCheck::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GetVersionCheck::processFallback(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionCheck::processNetAnalysis(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The version is a non-const reference, so it must be an existing object and the signature lets it
// be changed for the caller.
void GetVersionCheck::handle(Zentik::IDataDictMember*, VersionNumber&)
{
    NOT_BUILT_YET;
}
