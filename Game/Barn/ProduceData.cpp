#include "Game/Barn/ProduceData.h"

#include "Engine/Platform/NotBuiltYet.h"

ProduceData::ProduceData(StoreData*)
{
    NOT_BUILT_YET;
}
