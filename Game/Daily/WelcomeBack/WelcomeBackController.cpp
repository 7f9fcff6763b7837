/*
 * Reads a reward index and a list of rewards from a data section, holds them until the player
 * collects, then hands each reward to the animator and saves a farm action that carries the index.
 * Both index and list must be filled for a collection to happen.
 */
#include "Game/Daily/WelcomeBack/WelcomeBackController.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Animation/CRewardAnimator.h"

#include <utility>

void WelcomeBackController::parse(Zentik::IDataObject* section)
{
    // Old data goes first, so a null or malformed section leaves no reward behind.
    m_rewardIndex.clear();
    m_rewardList.clear();
    if (!section || !section->isDictionary())
        return;
    if (Zentik::IDataObject* const index = section->getObject("index"))
        m_rewardIndex = index->getString();
    for (const auto [name, count] : Zentik::DataMembers(section->getObject("reward")))
    {
        CollectRewardData& reward = m_rewardList.emplace_back();
        // An entry with a null value still joins the list, with amount 0.
        reward.parse(name, count ? count->tryGetInt32() : 0);
        reward.text = name;
    }
}

void WelcomeBackController::collectReward()
{
    if (!hasReward())
        return;
    for (const CollectRewardData& reward : m_rewardList)
        CRewardAnimator::addReward(reward, false);
    // The exchange sends the index and empties it in one step, so hasReward() turns false and a
    // second call pays nothing. The list stays filled.
    saveFarmAction("welcomebackReward", {{"index", std::exchange(m_rewardIndex, {})}});
}
