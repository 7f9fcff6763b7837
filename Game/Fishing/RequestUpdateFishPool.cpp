/*
 * Asks the server for the fish pool of one hook and hands the answer to the hook of the current
 * cast, ending the scene's wait on success and on error alike.
 */
#include "Game/Fishing/RequestUpdateFishPool.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Scene/CFishingScene.h"

namespace
{
void stopWaiting()
{
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->onRequestUpdateFishPoolSuccessed();
}
}

RequestUpdateFishPool::RequestUpdateFishPool(int hookId)
{
    initWithMobile();
    setRequestType("RequestUpdateFishPool");
    addActionParams("getFishPool", true);
    addInt32("hookid", hookId);
}

void RequestUpdateFishPool::process(Zentik::IDataObject* root)
{
    // Comes before the checks, so an answer without a usable pool ends the wait too.
    stopWaiting();
    Zentik::IDataObject* const pool = Zentik::getMember(root, "pool");
    const CFishingState* const cast = fishingContext().getFishingState();
    if (pool && pool->isDictionary() && cast && cast->getFishhook())
        fishing().updateFishPool(cast->getFishhook(), pool);
}

void RequestUpdateFishPool::processError()
{
    stopWaiting();
}
