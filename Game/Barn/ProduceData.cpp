/*
 * Builds a product from a store record and decides which item id its icon comes from. The choice
 * depends on the product's producer, looked up in GlobalData.
 */
#include "Game/Barn/ProduceData.h"

#include "Game/Common/GlobalData.h"

#include <strings.h>

// Hands the record on to mergeProperties as it came, with no check for null.
ProduceData::ProduceData(StoreData* item)
{
    mergeProperties(item);
}

// A crop shows its seed's icon. Product 20 with producer 10 of type "Seeds" gives 10; with a
// producer of another type, or with none found, it gives 20.
int ProduceData::getIconItemId() const
{
    const StoreData* const producer = GlobalData::instance()->getStoreData(getProducerId());
    // The null test must come first, as && then skips getType on a missing producer. strcasecmp
    // gives 0 for equal text in either case, hence the negation.
    return producer && !strcasecmp(producer->getType().c_str(), "seeds") ? producer->getId() : getId();
}
