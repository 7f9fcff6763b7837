/*
 * Gives scripts static access to the drops and keeps no state of its own. Surprise rolls and
 * lookups go through the entries of CollectSurpriseData, machine rolls through CCollectController.
 * The binding at the end makes the three functions known to scripts.
 */
#include "Game/Progress/Collections/CCollectSurprise.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectSurpriseData.h"

#include <algorithm>

using Info = CollectSurpriseData::CollectSurpriseInfo;

bool CCollectSurprise::randomDrop(int collectId, int producerId, int productId)
{
    CollectSurpriseData* const surprises = CollectSurpriseData::sharedInstance();
    const auto& infos = surprises->getInfos();
    const auto found = std::find_if(infos.begin(), infos.end(),
                                    [=](const Info& info) {
                                        return info.actionId == producerId && info.productId == productId &&
                                               info.collectId == collectId;
                                    });
    // The entry's position in the list is what roll expects, so a failed search has to be ruled
    // out first.
    if (found == infos.end() || !surprises->roll(static_cast<int>(found - infos.begin())))
        return false;
    surprises->randomItemDrop(collectId);
    return true;
}

int CCollectSurprise::getProductId(int collectId)
{
    const auto& infos = CollectSurpriseData::sharedInstance()->getInfos();
    const auto found =
        std::find_if(infos.begin(), infos.end(), [=](const Info& info) { return info.collectId == collectId; });
    // If several entries give the same item, the first one decides.
    return found == infos.end() ? 0 : found->productId;
}

engine::Array* CCollectSurprise::machineRandomDrop(int producerId)
{
    int collectId = 0;
    int machineId = 0;
    // As a single roll this also signals and reports the drop, and machineId stays 0. Two of item
    // 45 give "45", "0", "2"; a producer below 2 gives "0", "0", "-1".
    const int count = controllers()->getCollectController()->machineRandomDrop(producerId, collectId, machineId, false);
    engine::Array* const texts = engine::Array::create();
    for (const int number : {collectId, machineId, count})
        texts->addObject(engine::String::create(std::to_string(number)));
    return texts;
}

// Nothing uses this object by name: initializing it does the registration.
static const auto binding = engine::ScriptClass<CCollectSurprise>("Game", "CCollectSurprise")
                                .function("randomDrop", &CCollectSurprise::randomDrop)
                                .function("getProductId", &CCollectSurprise::getProductId)
                                .function("machineRandomDrop", &CCollectSurprise::machineRandomDrop);
