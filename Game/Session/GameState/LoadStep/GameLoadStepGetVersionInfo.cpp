/*
 * Sends one version request; the inherited callbacks then retry, report a failure or complete the
 * step.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepGetVersionInfo.h"

#include "Game/Session/WebService/Configuration/GetVersionData.h"

void GameLoadStepGetVersionInfo::execute()
{
    auto* const request = new GetVersionData(true);
    request->setNextDelegate(this);
    request->send();
}
