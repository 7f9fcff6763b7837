/*
 * Completes from the copy on the device if that is current and readable, and otherwise asks the
 * server. A reply is saved to the device before the base class goes on with it, so that a later
 * load can do without the request.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepGetConfigInOne.h"

#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/Configuration/GetConfigInOne.h"
#include "Library/Debugging/Logging.h"

namespace
{
Zentik::CConfiguration* getConfiguration()
{
    return getApp()->getConfigurationManager()->get("config_in_one");
}

void warn(const char* format, const char* name)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::GameLoader, format, name);
}

/// From the copy on the device.
bool readCached()
{
    std::vector<char> bytes;
    if (!getConfiguration()->load(bytes))
    {
        warn("Faild to load %s from local", "GetConfigInOne");
        return false;
    }
    GetConfigInOne reader;
    // Naming the class calls exactly that version of process, not an override. The reader must
    // also be free of errors, as the result alone is not enough.
    if (reader.CWebService::process(&bytes) && !reader.hasError())
        return true;
    warn("Faild to read %s data from local", "GetConfigInOne");
    return false;
}
}

void GameLoadStepGetConfigInOne::execute()
{
    preExecute();
    // The copy is not even opened when an update is due. One that can't be read falls through to
    // the request.
    if (!getConfiguration()->isNeedUpdate() && readCached())
        return complete();
    auto* const request = new GetConfigInOne;
    request->setNextDelegate(this);
    request->send();
}

void GameLoadStepGetConfigInOne::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    // The zero byte behind the reply is no part of it.
    const std::vector<char>& reply = request->getResponseData();
    // The check for an empty reply comes first, since its size less one would wrap round to a huge
    // number. A failed save is only logged, as the reply itself is still good.
    if (reply.empty() || !getConfiguration()->save(reply.data(), reply.size() - 1))
        warn("Failed to save %s to local.", "config_in_one");
    GameLoadStepForWebRequest::onWebRequestSuccessed(request);
}
