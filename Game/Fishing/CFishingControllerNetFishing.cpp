/*
 * Runs net fishing from the choice of gear to the taking in of the catch. Choosing a net or float
 * updates the context and saves an action; the start and boost requests later read the chosen ids
 * back from that context. A finished or skipped run ends in collectNetFish, which picks one of two
 * claim requests by whether the context already holds reward fish.
 */
#include "Engine/Platform/Log.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/FishingActions.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/RequestClaimFish.h"

bool CFishingController::isNetFishing()
{
    return m_context.isNetFishing();
}

int64_t CFishingController::getNetFishEndTime()
{
    return m_context.getNetFishEndTime();
}

int CFishingController::getAllNetFishTimes()
{
    return m_context.getAllNetFishTimes();
}

// Gear

void CFishingController::changeCurrNet(int id)
{
    auto* const net = dynamic_cast<CFishNet*>(GlobalData::instance()->getStoreData(id));
    if (!net)
        engine::reportAssertion("CFishingController", __func__, __LINE__, "no net");
    // The fishing state gets the object and the context gets the id. Both must change together,
    // because requestStartNetFishing and requestStartNetBoost send the id from the context.
    m_context.getFishingState()->setFishNet(net);
    m_context.setCurrFishNetId(id);
    requestChangeNet(id);
}

void CFishingController::changeCurrFloat(int id)
{
    auto* const fishFloat = dynamic_cast<CFishFloat*>(GlobalData::instance()->getStoreData(id));
    if (!fishFloat)
        engine::reportAssertion("CFishingController", __func__, __LINE__, "no float");
    m_context.getFishingState()->setFishFloat(fishFloat);
    m_context.setCurrFishFloatId(id);
    requestChangeFloat(id);
}

void CFishingController::requestChangeNet(int id)
{
    FishingParameters parameters;
    parameters.add("netid", id);
    parameters.save("fishFarmChooseNet");
}

void CFishingController::requestChangeFloat(int id)
{
    FishingParameters parameters;
    parameters.add("pendantid", id);
    parameters.save("fishFarmChoosePendant");
}

// A run

void CFishingController::requestStartNetFishing()
{
    FishingParameters parameters;
    parameters.add("netid", m_context.getCurrFishNetId());
    parameters.add("pendantid", m_context.getCurrFishFloatId());
    // The bait cost is sent only when it is above 0, so a run without bait has no baitCost entry
    // at all.
    if (const int bait = m_context.getNetFishingBaitNeed(); bait > 0)
        parameters.add("baitCost", bait);
    // The hook travels as the item id of the action, not among the parameters.
    parameters.save("beginNetFish", m_context.getCurrFishhookId());
}

void CFishingController::requestStartNetBoost()
{
    FishingParameters parameters;
    parameters.add("netid", m_context.getCurrFishNetId());
    parameters.add("pendantid", m_context.getCurrFishFloatId());
    // The fish to boost is the one thing a boosted start sends beyond what a plain start does.
    parameters.add("fishid", m_context.getBoostFishId());
    if (const int bait = m_context.getNetFishingBaitNeed(); bait > 0)
        parameters.add("baitCost", bait);
    parameters.save("beginBoostNetFish", m_context.getCurrFishhookId());
}

void CFishingController::requestCollectNetFishRewardsASync()
{
    FishingParameters().save("claimFish");
}

void CFishingController::requestCollectNetFishRewardsSync()
{
    constexpr int longestWait = 60;
    QMGameStateController::instance()->sendAfterSave(new RequestClaimFish, longestWait);
}

void CFishingController::collectNetFish()
{
    // With no reward fish in the context the catch is still unknown. The run is then not finished
    // here, as finishNetFishing is reached only on the path below.
    if (m_context.getRewardFishCount() == 0)
        return requestCollectNetFishRewardsSync();
    requestCollectNetFishRewardsASync();
    m_context.finishNetFishing();
}

void CFishingController::popNetFishingFinishedLayer()
{
    // Does nothing while the run is still going, so it can be called at a moment when the end is
    // uncertain.
    if (m_context.checkIfNetFishingFinished())
        collectNetFish();
}

void CFishingController::skipNetFishByOp(int op)
{
    FishingParameters parameters;
    parameters.add("opCost", op);
    parameters.save("skipNetFishTime");
    // What is paid for stays so, also when the catch doesn't come at the first time of asking.
    m_context.endNetFishingNow();
    // First the price: collecting may save at once, with the OP that the player has by then.
    GlobalData::instance()->getPlayerData()->deductOP(op, false);
    collectNetFish();
}
