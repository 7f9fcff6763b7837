/*
 * Runs only the NOT_BUILT_YET marker in each body; the constructor's flag is unnamed and has no
 * effect on the handlers.
 */
#include "Game/WebService/Configuration/GetServerUriConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

GetServerUriConfig::GetServerUriConfig(bool)
{
    NOT_BUILT_YET;
}

void GetServerUriConfig::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetServerUriConfig::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GetServerUriConfig::parseMaintain(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
