/*
 * Pays or displays each kind of reward by stepping through the table of reward kinds. A node holds
 * a pointer to its table entry, and its successor gets the entry after it with the same rewards
 * and update type. Items take a path of their own, because they come as a map of ids and counts
 * where other kinds have a single amount.
 */
#include "Game/Progress/Stories/Reward/RewardChainNodes.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/UI/Widget/RewardIconNode.h"

namespace
{
void payItem(int id, int count)
{
    StoreData* const item = GlobalData::instance()->getStoreData(id);
    if (item && isRareSeedsPlant(item))
        addRareSeeds(id, count);
    else
        CGiftService::instance()->addGift(id, count, false, "add_farm_task_reward");
}

engine::Node* createIcon(IconType type, int count, int itemId)
{
    RewardIconNode* const icon = RewardIconNode::create(CRewardChainNode::getIconNodeSize());
    icon->setIcon(type, count, itemId);
    return icon;
}
}

AbsChainNode* CRewarNode::getSuccessor()
{
    // The end is found by comparing addresses, so m_kind must point into the table itself. With a
    // copy of the last entry the test would fail and m_kind + 1 would not be a table entry.
    const bool isLast = m_kind == &getRewardKinds().back();
    return isLast ? nullptr : new CRewarNode(m_kind + 1, getRewardData(), getUpdateType());
}

void CRewarNode::addReward()
{
    if (isItems() && getRewardData())
        for (const auto& [id, count] : getRewardData()->getItems())
            payItem(id, count);
    else if (const int amount = getRewardCount(); amount > 0)
        payReward(*m_kind, amount);
}

engine::Node* CRewarNode::createIconNode()
{
    if (isItems() && getRewardData())
        for (const auto& [id, count] : getRewardData()->getItems())
            createIcon(IconType_Item, count, id);
    const int amount = getRewardCount();
    return amount > 0 ? createIcon(m_kind->type, amount, 0) : nullptr;
}

engine::Node* CRewarNode::createCountLabel()
{
    if (isItems() && getRewardData())
        for (const auto& [id, count] : getRewardData()->getItems())
            createLabelFor(count);
    return CRewardChainNode::createCountLabel();
}

int CRewarNode::getRewardCount()
{
    // Being negative, -1 fails the "amount > 0" tests, so items are never paid as a plain amount.
    if (isItems())
        return -1;
    return getRewardData() && m_kind->isReward() ? getRewardData()->getAmount(*m_kind) : 0;
}
