/*
 * Collects species ids: a float hands over its own list, a hook's is built from its school of
 * fish, and null or any other item gives an empty list.
 */
#include "Game/Fishing/Panels/FishOfHook.h"

#include "Engine/Base/Array.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishhook.h"

std::vector<int> getFishOfHook(StoreData* item)
{
    if (auto* const fishFloat = dynamic_cast<CFishFloat*>(item))
        return fishFloat->getFishIds();
    std::vector<int> ids;
    if (auto* const hook = dynamic_cast<CFishhook*>(item))
        for (engine::Object* const fish : *hook->getFishSchool())
            ids.push_back(static_cast<CFishConfig*>(fish)->getId());
    return ids;
}
