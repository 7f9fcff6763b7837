/*
 * Sends the request for a stranger's farm with the step as its delegate; on success, features are
 * parsed before the base class takes over.
 */
#include "Game/Players/Visit/GameLoadStepLoadEMartStrangerVisit.h"

#include "Game/Players/Visit/GetEMartStrangerData.h"

void GameLoadStepLoadEMartStrangerVisit::execute()
{
    auto* const request = new GetEMartStrangerData(m_uid.c_str());
    request->setNextDelegate(this);
    request->send();
}

void GameLoadStepLoadEMartStrangerVisit::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    parseFeatures();
    GameLoadStepForWebRequest::onWebRequestSuccessed(request);
}
