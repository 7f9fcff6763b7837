#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Farm/Scene/GameSceneLoader.h"

#include <string>
#include <vector>

namespace engine
{
class Label;
class NineSliceSprite;
class Scene;
class Sprite;
}

namespace Zentik
{
class IGameLoadStep;
}

/// The loading screen of the second farm, with progress and tips.
class CSecondFarmLoadingLayer : public GameSceneLoader, public engine::AnimationDelegate, public engine::MemberAssigner
{
public:
    static constexpr int sceneTag = 1112;

    /// Null when the screen can't be built.
    static engine::Scene* scene();
    static CSecondFarmLoadingLayer* create();
    CSecondFarmLoadingLayer();
    ~CSecondFarmLoadingLayer() override;
    bool init() override;

    void setProgress(float fraction);
    void setProgressText(const char* text);
    void setLoadingText(const char* text);

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    void updateLoadingProgress(int done, int total) override;
    void onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count);
    void onReportDownloadSize(unsigned bytes);
    void onResourceDownloadProgress(int done, int total, int64_t, int64_t);
    void onLoadingMapProgress(float fraction);
    void onLoadingCompleted(float);
    void fadeOutToExit();

private:
    bool addLayout();
    void addLabels(const engine::Node& textBox);
    void showTip();
    /// From 0%.
    void startCounting(const char* text);
    void alignText(bool centred);
    void leave();

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::NineSliceSprite> m_background;
    engine::Ref<engine::Sprite> m_progressBar;
    engine::Ref<engine::Node> m_tipNode;
    engine::Weak<engine::Node> m_bar; ///< grows with the progress
    engine::Weak<engine::Label> m_tip;
    engine::Weak<engine::Label> m_text;
    engine::Weak<engine::Label> m_percentage;
    engine::Point m_textPlace; ///< its left end
    std::vector<std::string> m_tips;
    int m_stepType = 0;
};
