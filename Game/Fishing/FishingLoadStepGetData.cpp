/*
 * Sends a LoadFishingData request with this step set as its next delegate.
 */
#include "Game/Fishing/FishingLoadStepGetData.h"

#include "Game/Fishing/LoadFishingData.h"

void FishingLoadStepGetData::execute()
{
    auto* const request = new LoadFishingData;
    request->setNextDelegate(this);
    request->send();
}
