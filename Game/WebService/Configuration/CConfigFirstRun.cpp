#include "Game/WebService/Configuration/CConfigFirstRun.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CConfigFirstRun::checkIfNeedFirstRun()
{
    NOT_BUILT_YET;
    return false;
}

bool CConfigFirstRun::copyConfigToCacheFromBuiltIn()
{
    NOT_BUILT_YET;
    return false;
}

bool CConfigFirstRun::checkToCopy(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void CConfigFirstRun::checkToCopy(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CConfigFirstRun::setConfigServer(const char*)
{
    NOT_BUILT_YET;
}

const char* CConfigFirstRun::getConfigServer(std::string&)
{
    NOT_BUILT_YET;
    return "";
}

void CConfigFirstRun::clearAllConfigCache()
{
    NOT_BUILT_YET;
}

void CConfigFirstRun::clearLangConfigCache()
{
    NOT_BUILT_YET;
}

void clearConfigCache(const char**, int)
{
    NOT_BUILT_YET;
}
