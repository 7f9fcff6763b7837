/*
 * Sends the request for the fishing data, with this step as its next delegate.
 */
#include "Game/Session/GameState/LoadStep/FishingLoadStepGetData.h"

#include "Game/Fishing/LoadFishingData.h"

void FishingLoadStepGetData::execute()
{
    auto* const request = new LoadFishingData;
    request->setNextDelegate(this);
    request->send();
}
