#pragma once

#include "Game/FarmScene/GameSceneLoader.h"
#include "Game/Loading/SplashDecorated.h"

#include <string>

namespace engine
{
class Scene;
}

namespace Zentik
{
class IGameLoadStep;
}

/// The full-screen loading scene of the own farm, with a bar, texts and tips. It follows the loader by its signals.
class NewLoadingSceneV2 : public GameSceneLoader, public SplashDecorated
{
public:
    static constexpr int sceneTag = 1111;

    /// A reload takes the farm scene that is there already, and shows no splash.
    static engine::Scene* scene(bool reload, bool lightLoad, bool showImageAd);
    static NewLoadingSceneV2* create();
    NewLoadingSceneV2();
    ~NewLoadingSceneV2() override;
    bool init() override;

    void setLoadingText(const char* text);
    void setProgressText(const char* text);
    void setProgress(float fraction);
    void repositionLabel(bool centred);
    void showLoadingBar(bool visible);
    bool isLightLoad() const { return m_isLightLoad; }
    void addFarmIdLabel();
    void addVersionLabel();
    std::string getRandomTip();

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    void onSplashDismiss() override;
    void onSplashReady(SplashAble* splash) override;

protected:
    void updateLoadingProgress(int current, int count) override;
    void onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count);
    void onReportDownloadSize(unsigned bytes);
    void onResourceDownloadProgress(int done, int total, int64_t, int64_t);
    void onUpdateUnzippingProgress(int done, int total);
    void onLoadingMapProgress(float fraction);
    void onChangeLightLoadToNormalLoad();
    void startGame(float);
};
