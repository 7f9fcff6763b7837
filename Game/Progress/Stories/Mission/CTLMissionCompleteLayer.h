#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>
#include <vector>

class RewardIconNode;
class RewardsData;
class TaskData;

/// Hands out the special reward that ends a phase of a time-limited mission.
class CTLMissionCompleteLayer : public CBaseLayer, public engine::has_slots
{
public:
    /// Null for an unknown story.
    static CTLMissionCompleteLayer* create(int storyId);
    CTLMissionCompleteLayer();
    ~CTLMissionCompleteLayer() override;
    using CBaseLayer::init;
    bool init(int storyId);

    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    void close() override;
    bool respondToBackBtn() override;

    void sendOpenGraphs() {}
    void sendRewardOpenGraph(int) {}

protected:
    void onMenuPressed(engine::Object* sender);
    /// An empty path is a picture that is still on its way.
    void setupItem(const std::string& path, int index);

private:
    void addTitle();
    void addItems(RewardsData& reward);
    void addNpc(const TaskData& story);
    void addConfirmButton();

    engine::Weak<engine::Node> m_container;
    std::vector<engine::Ref<RewardIconNode>> m_icons;
};
