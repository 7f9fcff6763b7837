/*
 * Picks the item whose icon stands for the goods, comparing the type "seeds" without regard to
 * case, and copies item properties.
 */
#include "Game/Goods/Barn/ProduceData.h"

#include "Game/Common/GlobalData.h"

#include <strings.h>

int getIconItemId(const StoreData& goods)
{
    const StoreData* const producer = GlobalData::instance()->getStoreData(goods.getProducer());
    return producer && !strcasecmp(producer->getType().c_str(), "seeds") ? producer->getId() : goods.getId();
}

ProduceData::ProduceData(StoreData* item)
{
    mergeProperties(item);
}
