#include "Game/Fishing/RequestClaimFish.h"

#include "Engine/Platform/NotBuiltYet.h"

RequestClaimFish::RequestClaimFish()
{
    NOT_BUILT_YET;
}

void RequestClaimFish::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
