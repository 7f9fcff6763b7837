/*
 * Requests the player's data and lets the scripted features read their part before the loader
 * hears of the success. An expired token takes a path of its own, past the base class's retry and
 * failure report.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepGetUserData.h"

#include "Framework/Context/CDeviceContext.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/InitData/GetInitData.h"

void GameLoadStepGetUserData::execute()
{
    // Comes before the request, and so before parseFeatures() runs on the answer.
    getApp()->getLuaService()->copyLocalScripts();
    auto* const request =
        new GetInitData(getApp()->getDeviceContext()->getDeviceId().c_str(),
                        GlobalData::instance()->gamecenterID.c_str(), getApp()->getUserContext()->getSNSID().c_str());
    request->setNextDelegate(this);
    request->send();
}

void GameLoadStepGetUserData::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    parseFeatures();
    QMSToraviService::getInstance()->logUserInfoUpdate();
    // Comes last, because the report may end the load and this step with it.
    GameLoadStepForWebRequest::onWebRequestSuccessed(request);
}

void GameLoadStepGetUserData::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    if (!endForExpiredToken(request))
        GameLoadStepForWebRequest::onWebRequestFailed(request);
}
