/*
 * Stores and reads back the name of the config server in the user defaults under one key, with a
 * flush after each accepted write. The other functions run the NOT_BUILT_YET marker and return
 * false where a result is due.
 */
#include "Game/WebService/Configuration/CConfigFirstRun.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/NotBuiltYet.h"

namespace
{
// The setter and the getter must use the same key; after a change, a name already stored on a
// device is no longer found.
constexpr const char* configServerKey = "config_server";
}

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

void CConfigFirstRun::setConfigServer(const char* name)
{
    // Null is tested before the first character is read. An empty name is ignored as well, so this
    // method cannot clear a stored name.
    if (!name || !*name)
        return;
    engine::UserDefaults::instance()->setString(configServerKey, name);
    engine::UserDefaults::instance()->flush();
}

const char* CConfigFirstRun::getConfigServer(std::string& out)
{
    // The returned pointer points into the caller's string, so it holds only as long as that
    // string lives and is not changed.
    out = engine::UserDefaults::instance()->getString(configServerKey);
    return out.c_str();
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
