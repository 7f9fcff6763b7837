/*
 * Starts the web request for the fishing data, with this step as its next delegate.
 */
#include "Game/GameState/LoadStep/FishingLoadStepGetData.h"

#include "Game/WebService/InitData/LoadFishingData.h"

void FishingLoadStepGetData::execute()
{
    auto* const request = new LoadFishingData;
    // Set before send(), so that the request already knows its delegate when it goes out.
    request->setNextDelegate(this);
    request->send();
}
