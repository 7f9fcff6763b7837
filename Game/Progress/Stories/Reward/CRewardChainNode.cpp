/*
 * Walks a chain of reward steps. In update() a node does the part that its update type selects,
 * then asks getSuccessor() for the next node and updates that, until null ends the walk. Derived
 * classes supply the crediting, the icon and the count. The label format and icon size are static,
 * so one setting serves all nodes.
 */
#include "Game/Progress/Stories/Reward/CRewardChainNode.h"

#include "Engine/Text/Label.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/UI/Text/CFontManager.h"
#include "Library/Util/Text.h"

CRewardChainNode::CRewardChainNode(RewardsData* data, RewardUpdateType type) : m_rewardData(data), m_updateType(type) {}

CRewardChainNode::~CRewardChainNode() = default;

void CRewardChainNode::update()
{
    if (m_updateType == RewardUpdateTypeCredit)
        addReward();
    if (m_updateType == RewardUpdateTypeIcon || m_updateType == RewardUpdateTypeIconAndLabel)
        createIconNode();
    if (m_updateType == RewardUpdateTypeLabel || m_updateType == RewardUpdateTypeIconAndLabel)
        createCountLabel();
    // The new node belongs to this call: adopt() takes it over, and it is held until the rest of
    // the chain has run.
    if (const auto next = engine::Ref<AbsChainNode>::adopt(getSuccessor()))
        next->update();
}

engine::Node* CRewardChainNode::createCountLabel()
{
    return createLabelFor(m_rewardData ? getRewardCount() : 0);
}

engine::Node* CRewardChainNode::createLabelFor(int count)
{
    // Also catches the -1 that stands for items.
    if (count <= 0)
        return nullptr;
    std::string text = m_countLabelFormat;
    Zentik::replaceAll(text, "%d", std::to_string(count).c_str());
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    return label;
}

RewardsData* CRewardChainNode::getRewardData() const
{
    return m_rewardData.get();
}

void CRewardChainNode::setRewardData(RewardsData* data)
{
    m_rewardData = data;
}
