#pragma once

#include "Game/Progress/Stories/Reward/CRewardChainNode.h"

/// The kinds of reward, in the order in which the chain pays them.
enum class RewardKind
{
    RC,
    Coins,
    Exp,
    Dp,
    Items,
    Op,
    Gas,
    Fertilizer,
    SuperFertilizer,
    Kettle,
    SuperKettle,
    GreenMystoken,
    YellowMystoken,
    BlueMystoken,
    PurpleMystoken,
    Power,
    Saw,
    SuperSaw,
    Fluid
};

/// Handles a kind of reward that is a mere amount, such as coins.
class CAmountRewarNode : public CRewardChainNode
{
public:
    CAmountRewarNode(RewardKind kind, RewardsData* data, RewardUpdateType type)
        : CRewardChainNode(data, type), m_kind(kind)
    {
    }

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;

private:
    RewardKind m_kind;
};

template <RewardKind kind> class CAmountRewarNodeOf : public CAmountRewarNode
{
public:
    explicit CAmountRewarNodeOf(RewardsData* data = nullptr, RewardUpdateType type = {})
        : CAmountRewarNode(kind, data, type)
    {
    }
};

using CRCRewarNode = CAmountRewarNodeOf<RewardKind::RC>;
using CCoinsRewarNode = CAmountRewarNodeOf<RewardKind::Coins>;
using CExpRewarNode = CAmountRewarNodeOf<RewardKind::Exp>;
using CDpRewarNode = CAmountRewarNodeOf<RewardKind::Dp>;
using COpRewarNode = CAmountRewarNodeOf<RewardKind::Op>;
using CGasRewarNode = CAmountRewarNodeOf<RewardKind::Gas>;
using CFertilizerRewarNode = CAmountRewarNodeOf<RewardKind::Fertilizer>;
using CSuperFertilizerRewarNode = CAmountRewarNodeOf<RewardKind::SuperFertilizer>;
using CKettleRewarNode = CAmountRewarNodeOf<RewardKind::Kettle>;
using CSuperKettleRewarNode = CAmountRewarNodeOf<RewardKind::SuperKettle>;
using CGreenMystokenRewarNode = CAmountRewarNodeOf<RewardKind::GreenMystoken>;
using CYellowMystokenRewarNode = CAmountRewarNodeOf<RewardKind::YellowMystoken>;
using CBlueMystokenRewarNode = CAmountRewarNodeOf<RewardKind::BlueMystoken>;
using CPurpleMystokenRewarNode = CAmountRewarNodeOf<RewardKind::PurpleMystoken>;
using CPowerRewarNode = CAmountRewarNodeOf<RewardKind::Power>;
using CSawRewarNode = CAmountRewarNodeOf<RewardKind::Saw>;
using CSuperSawRewarNode = CAmountRewarNodeOf<RewardKind::SuperSaw>;
using CFluidRewarNode = CAmountRewarNodeOf<RewardKind::Fluid>;

/// Pays the items: rare seeds into their store, all others into the gift box.
class CItemsRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    engine::Node* createCountLabel() override;
    /// The items have no common count: -1.
    int getRewardCount() override { return -1; }
};
