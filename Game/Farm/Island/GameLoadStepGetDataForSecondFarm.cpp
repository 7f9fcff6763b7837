/*
 * Requests the second farm's data and keeps the answered request for others to read.
 */
#include "Game/Farm/Island/GameLoadStepGetDataForSecondFarm.h"

#include "Game/Farm/Island/SecondFarmLoading.h"

void GameLoadStepGetDataForSecondFarm::execute()
{
    auto* const request = new SecondFarmLoadingRequest;
    request->setNextDelegate(this);
    request->send();
}

void GameLoadStepGetDataForSecondFarm::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    // Stored before the base class hears of the success, so that getRequest() is already filled
    // when it passes the news on.
    setRequest(request);
    GameLoadStepForWebRequest::onWebRequestSuccessed(request);
}
