#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <string>

namespace engine
{
class Node;
}

class RewardsData;

/// What a walk along the reward chain does.
enum RewardUpdateType : int
{
    RewardUpdateTypeCredit = 1,
    RewardUpdateTypeIcon = 2,
    RewardUpdateTypeLabel = 3,
    RewardUpdateTypeIconAndLabel = 4
};

/// A step of a chain that knows the step after it.
class AbsChainNode : public engine::Object
{
public:
    using engine::Object::update;
    virtual void update() = 0;
    /// A new node, which belongs to the caller, or null at the end.
    virtual AbsChainNode* getSuccessor() = 0;
};

/// The base of the steps that each handle one kind of reward.
class CRewardChainNode : public AbsChainNode
{
public:
    explicit CRewardChainNode(RewardsData* data = nullptr, RewardUpdateType type = {});
    ~CRewardChainNode() override;

    using AbsChainNode::update;
    /// Does its part and goes on to the next step.
    void update() override;
    virtual void addReward() = 0;
    /// Null when there is nothing of this kind, as the label is.
    virtual engine::Node* createIconNode() = 0;
    virtual engine::Node* createCountLabel();
    virtual int getRewardCount() = 0;

    RewardsData* getRewardData() const;
    void setRewardData(RewardsData* data);
    RewardUpdateType getUpdateType() const { return m_updateType; }

    static const engine::Size& getIconNodeSize() { return m_iconNodeSize; }
    static void setIconNodeSize(const engine::Size& size) { m_iconNodeSize = size; }
    /// How a count is written, with "%d" for the number.
    static const std::string& getCountLabelFormat() { return m_countLabelFormat; }
    static void setCountLabelFormat(const std::string& format) { m_countLabelFormat = format; }

protected:
    static engine::Node* createLabelFor(int count);

private:
    static inline constinit engine::Size m_iconNodeSize = {60, 60};
    static inline std::string m_countLabelFormat;

    engine::Ref<RewardsData> m_rewardData;
    RewardUpdateType m_updateType;
};
