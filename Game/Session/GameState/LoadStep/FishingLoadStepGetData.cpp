#include "Game/Session/GameState/LoadStep/FishingLoadStepGetData.h"

#include "Game/Session/WebService/InitData/LoadFishingData.h"

void FishingLoadStepGetData::execute()
{
    auto* const request = new LoadFishingData;
    request->setNextDelegate(this);
    request->send();
}
