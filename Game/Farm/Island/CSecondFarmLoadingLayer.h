/*
 * Declares a loading screen that is its own layout binder and animation delegate. Nodes named in
 * the layout are held by strong references, while the bar and the labels are held weakly, since
 * the node tree owns them. The loader of the base class drives it through the protected overrides.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Session/Loading/LoadingScreen.h"

#include <string>
#include <vector>

namespace engine
{
class Label;
class NineSliceSprite;
class Scene;
class Sprite;
}

/// The loading screen of the second farm.
class CSecondFarmLoadingLayer : public LoadingScreen, public engine::AnimationDelegate, public engine::MemberAssigner
{
public:
    static constexpr int sceneTag = 1112;

    /// Null when the screen can't be built.
    static engine::Scene* scene();
    static CSecondFarmLoadingLayer* create();
    CSecondFarmLoadingLayer();
    ~CSecondFarmLoadingLayer() override;
    bool init() override;

    void setProgress(float fraction) override;
    void setProgressText(const char* text) override;
    void setLoadingText(const char* text) override;
    void repositionLabel(bool centred) override;

    void onEnter() override;
    void onExit() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // The delegate interface asks for it, but nothing here waits for the end of an animation.
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    void updateLoadingProgress(int done, int total) override;
    void showProgress(bool visible) override;
    void showTip() override;
    void onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count) override;
    void onLoadingCompleted(float);
    void fadeOutToExit();

private:
    bool addLayout();
    void addLabels(const engine::Node& textBox);
    void leave();

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::NineSliceSprite> m_background;
    engine::Ref<engine::Sprite> m_progressBar;
    // May be null, and then no tip label is made.
    engine::Ref<engine::Node> m_tipNode;
    engine::Weak<engine::Node> m_bar; ///< grows with the progress
    engine::Weak<engine::Label> m_tip;
    engine::Weak<engine::Label> m_text;
    engine::Weak<engine::Label> m_percentage;
    // In the layer's coordinates, margin included. repositionLabel() goes back to it after
    // centring.
    engine::Point m_textPlace; ///< its left end
    std::vector<std::string> m_tips;
};
