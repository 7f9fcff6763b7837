/*
 * Declares a list cell that pairs one invite achievement's data with a node to show it on.
 * InviteAchievementLayer makes a cell for each achievement, calls setAchievementTableLayer on it,
 * places it and then adds it to its scroll list. The cell shares ownership of the data and the
 * node through Ref, while the panel and the single parts are Weak.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class MenuItemSprite;
}

class InviteAchieveData;
class InviteAchievePhase;
class InviteAchievementLayer;

/// One invite achievement with its progress and its reward.
class InviteAchievementCell : public engine::Node, public engine::has_slots
{
public:
    /// The node is a copy of the panel's template.
    InviteAchievementCell(InviteAchieveData* data, engine::Node* node);
    ~InviteAchievementCell() override;

    void setAchievementTableLayer(InviteAchievementLayer* layer);
    void updateUI();
    void internetImageReady(const char* path, const char* name, const char* kind);

protected:
    void initCell();
    void getNode();
    void updateDesc();
    void updateProgress();
    void updateReward();
    void addRewardIconAndLabel(const char* frameName, int amount);
    void setRewardItemIcon(const char* path);
    void addRewardLabel(int amount);
    void onMenuItemGetReward(engine::Object* sender);
    void playRewardAnimation(InviteAchievePhase* phase);
    void scheduleUpdateUI(float);

private:
    void showIcon(engine::Node* icon);
    void addCounts(int collected, int target);

    engine::Ref<InviteAchieveData> m_data;
    // Weak because the panel's scroll list holds the cell: a Ref back would close a cycle and keep
    // both alive.
    engine::Weak<InviteAchievementLayer> m_panel;
    engine::Ref<engine::Node> m_node;
    engine::Weak<engine::Node> m_description;
    engine::Weak<engine::Node> m_rewardIcon;
    engine::Weak<engine::Node> m_rewardCount;
    engine::Weak<engine::Node> m_progress;
    engine::Weak<engine::Node> m_completedMark;
    engine::Weak<engine::MenuItemSprite> m_claimButton;
};
