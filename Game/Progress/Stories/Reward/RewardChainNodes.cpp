#include "Game/Progress/Stories/Reward/RewardChainNodes.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/UI/Widget/RewardIconNode.h"

namespace
{
struct Kind
{
    int (RewardsData::*amount)() const;
    IconType icon;
    void (*pay)(GlobalData& player, int amount);
};

template <int token> void payToken(GlobalData& player, int amount)
{
    player.changeTokenData(token, amount);
}

void payPower(GlobalData& player, int amount)
{
    if (KitchenData* const kitchen = player.getKitchenData())
        kitchen->addPower(amount);
}

/// By RewardKind. Items are no amount.
constexpr Kind kinds[] = {
    {&RewardsData::getRC, IconType_RC, [](GlobalData& player, int amount) { player.addMoney(amount); }},
    {&RewardsData::getCoins, IconType_Coins, [](GlobalData& player, int amount) { player.addGold(amount); }},
    {&RewardsData::getExperience, IconType_Experience,
     [](GlobalData& player, int amount) { player.addExperience(amount); }},
    {&RewardsData::getDevelopPoint, IconType_DevelopPoints,
     [](GlobalData& player, int amount) { player.addDevPoint(amount); }},
    {},
    {&RewardsData::getOP, IconType_OP, [](GlobalData& player, int amount) { player.addOP(amount); }},
    {&RewardsData::getGas, IconType_Gas, [](GlobalData& player, int amount) { player.addGas(amount); }},
    {&RewardsData::getFertilizer, IconType_NorFertilizer,
     [](GlobalData& player, int amount) { player.addFertilizer(true, amount); }},
    {&RewardsData::getSuperFertilizer, IconType_SupFertilizer,
     [](GlobalData& player, int amount) { player.addFertilizer(false, amount); }},
    {&RewardsData::getWateringCan, IconType_NorKettle,
     [](GlobalData& player, int amount) { player.addKettle(true, amount); }},
    {&RewardsData::getSuperWateringCan, IconType_SupKettle,
     [](GlobalData& player, int amount) { player.addKettle(false, amount); }},
    {&RewardsData::getGreenMystoken, IconType_GreenToken, payToken<1001>},
    {&RewardsData::getYellowMystoken, IconType_YellowToken, payToken<1002>},
    {&RewardsData::getBlueMystoken, IconType_BlueToken, payToken<1003>},
    {&RewardsData::getPurpleMystoken, IconType_PurpleToken, payToken<1005>},
    {&RewardsData::getPower, IconType_Power, payPower},
    {&RewardsData::getNormalSaw, IconType_NorSaw, [](GlobalData& player, int amount) { player.addSaw(true, amount); }},
    {&RewardsData::getSuperSaw, IconType_SupSaw, [](GlobalData& player, int amount) { player.addSaw(false, amount); }},
    {&RewardsData::getFluid, IconType_Fluid, [](GlobalData& player, int amount) { player.addFluid(amount); }},
};

const Kind& getKind(RewardKind kind)
{
    return kinds[static_cast<size_t>(kind)];
}

engine::Node* createIcon(IconType type, int count, int itemId)
{
    RewardIconNode* const icon = RewardIconNode::create(CRewardChainNode::getIconNodeSize());
    icon->setIcon(type, count, itemId);
    return icon;
}
}

AbsChainNode* CAmountRewarNode::getSuccessor()
{
    if (m_kind == RewardKind::Fluid)
        return nullptr;
    const auto next = static_cast<RewardKind>(static_cast<int>(m_kind) + 1);
    if (next == RewardKind::Items)
        return new CItemsRewarNode(getRewardData(), getUpdateType());
    return new CAmountRewarNode(next, getRewardData(), getUpdateType());
}

void CAmountRewarNode::addReward()
{
    const int amount = getRewardCount();
    if (amount > 0)
        getKind(m_kind).pay(*GlobalData::instance(), amount);
}

engine::Node* CAmountRewarNode::createIconNode()
{
    const int amount = getRewardCount();
    return amount > 0 ? createIcon(getKind(m_kind).icon, amount, 0) : nullptr;
}

int CAmountRewarNode::getRewardCount()
{
    const RewardsData* const data = getRewardData();
    return data ? (data->*getKind(m_kind).amount)() : 0;
}

AbsChainNode* CItemsRewarNode::getSuccessor()
{
    return new COpRewarNode(getRewardData(), getUpdateType());
}

void CItemsRewarNode::addReward()
{
    if (!getRewardData())
        return;
    for (const auto& [id, count] : getRewardData()->getItems())
    {
        StoreData* const item = GlobalData::instance()->getStoreData(id);
        if (item && isRareSeedsPlant(item))
            addRareSeeds(id, count);
        else
            CGiftService::instance()->addGift(id, count, false, "add_farm_task_reward");
    }
}

engine::Node* CItemsRewarNode::createIconNode()
{
    if (getRewardData())
        for (const auto& [id, count] : getRewardData()->getItems())
            createIcon(IconType_Item, count, id);
    return nullptr;
}

engine::Node* CItemsRewarNode::createCountLabel()
{
    if (getRewardData())
        for (const auto& [id, count] : getRewardData()->getItems())
            createLabelFor(count);
    return nullptr;
}
