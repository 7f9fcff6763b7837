/*
 * Requests the farm anew and keeps the answered request, so that the loader can hand it to a later
 * parsing step.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepLightLoad.h"

#include "Game/Common/GlobalData.h"
#include "Game/Session/WebService/InitData/LightLoad.h"

void GameLoadStepLightLoad::execute()
{
    GlobalData::instance()->setIsNeighbor(false);
    GlobalData::instance()->setStranger(false);
    auto* const request = new LightLoad;
    request->setNextDelegate(this);
    request->send();
}

void GameLoadStepLightLoad::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    // Must precede the base call: the loader can use getRequest() only while it is being told of
    // the completion.
    setRequest(request);
    parseFeatures();
    GameLoadStepForWebRequest::onWebRequestSuccessed(request);
}

void GameLoadStepLightLoad::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    if (!endForExpiredToken(request))
        GameLoadStepForWebRequest::onWebRequestFailed(request);
}
