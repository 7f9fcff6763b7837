#include "Game/Barn/ProduceData.h"

ProduceData::ProduceData(StoreData* item)
{
    mergeProperties(item);
}
