/*
 * One node class serves all reward kinds, with the table entry it is given deciding what it
 * handles. CRewarNodeOf looks that entry up by icon type, and the aliases give the results
 * readable names. A walk begun at an alias covers its kind and the ones after it in the table, but
 * none before it.
 */
#pragma once

#include "Game/Common/RewardKind.h"
#include "Game/Progress/Stories/Reward/CRewardChainNode.h"

/// Handles one kind of reward. The kind after it in the table comes next.
class CRewarNode : public CRewardChainNode
{
public:
    // The entry is neither copied nor checked, so it must not be null and must outlive the node.
    CRewarNode(const RewardKind* kind, RewardsData* data, RewardUpdateType type)
        : CRewardChainNode(data, type), m_kind(kind)
    {
    }

    // The successor is a plain CRewarNode, even when the walk began at a CRewarNodeOf.
    AbsChainNode* getSuccessor() override;
    /// Rare seeds go to their store, all other items into the gift box.
    void addReward() override;
    engine::Node* createIconNode() override;
    engine::Node* createCountLabel() override;
    /// Items have no common count: -1.
    int getRewardCount() override;

private:
    bool isItems() const { return m_kind->type == IconType_Item; }

    // Moved on by pointer arithmetic in getSuccessor(), so it has to be an element of the
    // getRewardKinds() table.
    const RewardKind* m_kind;
};

template <IconType type> class CRewarNodeOf : public CRewarNode
{
public:
    // Left out, the update type is 0, which equals no enumerator: update() then walks the chain
    // without doing anything.
    explicit CRewarNodeOf(RewardsData* data = nullptr, RewardUpdateType update = {})
        : CRewarNode(findRewardKind(type), data, update)
    {
    }
};

using CRCRewarNode = CRewarNodeOf<IconType_RC>;
using CCoinsRewarNode = CRewarNodeOf<IconType_Coins>;
using CExpRewarNode = CRewarNodeOf<IconType_Experience>;
using CDpRewarNode = CRewarNodeOf<IconType_DevelopPoints>;
using CItemsRewarNode = CRewarNodeOf<IconType_Item>;
using COpRewarNode = CRewarNodeOf<IconType_OP>;
using CGasRewarNode = CRewarNodeOf<IconType_Gas>;
using CFertilizerRewarNode = CRewarNodeOf<IconType_NorFertilizer>;
using CSuperFertilizerRewarNode = CRewarNodeOf<IconType_SupFertilizer>;
using CKettleRewarNode = CRewarNodeOf<IconType_NorKettle>;
using CSuperKettleRewarNode = CRewarNodeOf<IconType_SupKettle>;
using CGreenMystokenRewarNode = CRewarNodeOf<IconType_GreenToken>;
using CYellowMystokenRewarNode = CRewarNodeOf<IconType_YellowToken>;
using CBlueMystokenRewarNode = CRewarNodeOf<IconType_BlueToken>;
using CPurpleMystokenRewarNode = CRewarNodeOf<IconType_PurpleToken>;
using CPowerRewarNode = CRewarNodeOf<IconType_Power>;
using CSawRewarNode = CRewarNodeOf<IconType_NorSaw>;
using CSuperSawRewarNode = CRewarNodeOf<IconType_SupSaw>;
using CFluidRewarNode = CRewarNodeOf<IconType_Fluid>;
