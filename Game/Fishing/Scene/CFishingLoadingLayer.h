#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Layer.h"
#include "Framework/Graphics/PropertyProtocol.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine
{
class Label;
class ProgressTimer;
}
class QMAlertWindow;

/// Loading screen with tips while fishing data and resources arrive. Making one starts the loading.
class CFishingLoadingLayer : public engine::Layer,
                             public engine::has_slots,
                             public engine::AnimationDelegate,
                             public PropertyProtocol<float>,
                             public QMAlertWindowDelegate
{
public:
    static CFishingLoadingLayer* create();

    CFishingLoadingLayer();
    ~CFishingLoadingLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void refresh() override;
    /// Lets the loader go on, which has no clock of its own.
    void update(float dt) override;
    void completedAnimationSequenceNamed(const char*) override {}
    /// The shown progress, from 0 to 1, whatever the name.
    void setProperty(const char* name, const float& value) override;
    void getProperty(const char* name, float& value) const override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// Offers to leave.
    void onLoadingFailed();
    void updateLoadingProgress(int stage, int value);
    void onResourceDownloadComplete(int done, int total, int64_t, int64_t);

protected:
    void addTips();
    void initLoadingTitle();
    void initProgressLable();
    void startProgressUpdateAction(float duration, bool);
    void updateLoadingTitle(float = 0);
    void onLoadingCompleted(float = 0);

private:
    void addBackground();
    void addBar();

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::Node> m_barHolder;
    engine::Weak<engine::ProgressTimer> m_bar;
    engine::Weak<engine::Label> m_label;
    std::vector<std::string> m_titles; ///< for checking, then for downloads
    float m_targetProgress = 0.9f;
    float m_shownProgress = 0.1f;
    int m_filesDone = 0;
    int m_filesTotal = 0;
};
