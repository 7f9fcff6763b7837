#include "Game/Fishing/RequestClaimFish.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Scene/CFishingScene.h"

#include <cstdlib>

RequestClaimFish::RequestClaimFish()
{
    initWithMobile();
    setRequestType("syncClaimFish");
    addActionParams("syncClaimFish", true);
}

void RequestClaimFish::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const data = Zentik::getMember(root, "data");
    CFishingContext& context = fishingContext();
    // The net may have come in by an earlier answer.
    if (!context.isNetFishing())
        return;
    if (!data || !data->isDictionary())
        return processError();
    context.clearNetFishReward();
    for (const auto [fish, count] : Zentik::DataMembers(data->getObject("reward")))
        context.addNetFishReward(std::atoi(fish), count->tryGetInt32());
    context.finishNetFishing();
}

/// The catch stays in the net, which the player can tap again.
void RequestClaimFish::processError()
{
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->showFullNet();
}
