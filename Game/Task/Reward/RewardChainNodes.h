/*
 * Declares one class for each kind of reward, all built on CRewardChainNode, so that code can
 * treat them alike: ask a step for its icon and count, let it pay, then go on to its successor.
 * The classes add no fields and inherit the constructors of the base, so what they work on has to
 * come from there. They differ only in their overrides. The items are the exception, as they also
 * replace the count label.
 */
#pragma once

#include "Game/Task/Reward/CRewardChainNode.h"

// The steps of the reward chain, in their order.

/// Pays the premium currency.
class CRCRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // The link to the next step is a method of each class and not an entry in a shared table.
    // Putting a new class between two others therefore touches the one before it too, and a null
    // successor ends the chain.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    // The base keeps a single icon size for all steps, 60 by 60 until setIconNodeSize() changes
    // it. A change is seen by every class here, not just by the one through which it was made.
    engine::Node* createIconNode() override;
    // Not const, as is true of all the overrides here, so a step can't be asked for its count
    // through a const pointer.
    int getRewardCount() override;
};

/// Pays the coins.
class CCoinsRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // The order of the classes isn't that of rewardKeys: the keys begin with op, reward_points and
    // gas, while here the premium currency, the coins and the experience come first. Don't use a
    // position in one as an index into the other.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the experience.
class CExpRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the develop points.
class CDpRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the items.
class CItemsRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // The items have no entry in rewardKeys, since a reward can hold several of them, each with
    // its own id and count.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    // Overridden in this class alone: a single number can't describe several items with different
    // counts.
    engine::Node* createCountLabel() override;
    /// The items have no common count: -1.
    int getRewardCount() override;
};

/// Pays the OP points.
class COpRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // The OP points come sixth here, though their key is the first in rewardKeys.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the gas.
class CGasRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the normal fertilizer.
class CFertilizerRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // From this class to the super saws the order matches rewardKeys again, from nor_fertilizer to
    // sup_saw. Keep both in step when adding a kind in this stretch.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the super fertilizer.
class CSuperFertilizerRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // Derives straight from the chain base and not from the normal fertilizer, so the two share no
    // behaviour beyond that base.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the normal watering cans.
class CKettleRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the super watering cans.
class CSuperKettleRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the green mystokens.
class CGreenMystokenRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // The colours run green, yellow, blue, purple, as their keys do in rewardKeys.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the yellow mystokens.
class CYellowMystokenRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the blue mystokens.
class CBlueMystokenRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the purple mystokens.
class CPurpleMystokenRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the kitchen power.
class CPowerRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the normal saws.
class CSawRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the super saws.
class CSuperSawRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};

/// Pays the fluid; the last step.
class CFluidRewarNode : public CRewardChainNode
{
public:
    using CRewardChainNode::CRewardChainNode;

    // Like the items, the fluid has no entry in rewardKeys, so code that goes through the keys
    // alone doesn't come across it. With these two added to the 17 keys, the chain has 19 classes.
    AbsChainNode* getSuccessor() override;
    void addReward() override;
    engine::Node* createIconNode() override;
    int getRewardCount() override;
};
