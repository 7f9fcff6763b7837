#include "Game/Fishing/RequestUpdateFishPool.h"

#include "Engine/Platform/NotBuiltYet.h"

RequestUpdateFishPool::RequestUpdateFishPool(int)
{
    NOT_BUILT_YET;
}

void RequestUpdateFishPool::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
