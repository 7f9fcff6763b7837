/*
 * Collects the rewards of a gift code by word and pays them out on request.
 */
#include "Game/Daily/GiftCodes/GiftPackageContext.h"

#include "Engine/Base/Values.h"
#include "Game/Common/RewardKind.h"

GiftPackageContext::GiftPackageContext() = default;

GiftPackageContext::~GiftPackageContext() = default;

void GiftPackageContext::setResponseKey(engine::String* key)
{
    m_responseKey = key;
}

void GiftPackageContext::addReward(const std::string& word, int amount)
{
    // A new word starts at 0 and a repeated one adds up: 5 and then 3 give 8.
    m_rewards[word] += amount;
}

void GiftPackageContext::addUserReward()
{
    // The rewards stay in the map, so a second call pays them again.
    for (const auto& [word, amount] : m_rewards)
        payReward(word, amount, "gift_package_add_reward");
}
