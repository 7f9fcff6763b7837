/*
 * Requests a contest farm with the step as its delegate, and parses the features before the base
 * class handles the successful reply.
 */
#include "Game/Players/Visit/GameLoadStepLoadFCVisit.h"

#include "Game/Players/Visit/GetFCVisitData.h"

void GameLoadStepLoadFCVisit::execute()
{
    auto* const request = new GetFCVisitData(m_id.c_str(), m_cid, m_isRankVisit);
    request->setNextDelegate(this);
    request->send();
}

void GameLoadStepLoadFCVisit::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    parseFeatures();
    GameLoadStepForWebRequest::onWebRequestSuccessed(request);
}
