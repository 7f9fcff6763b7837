#pragma once

#include "Game/Farm/Scene/GameSceneLoader.h"

namespace Zentik
{
class IGameLoadStep;
}

/// A loading screen that tells how far the load is: a line of text, a percentage, a bar, and tips that change. It
/// follows the loader by its signals.
class LoadingScreen : public GameSceneLoader
{
public:
    virtual void setLoadingText(const char* text) = 0;
    virtual void setProgressText(const char* text) = 0;
    virtual void setProgress(float fraction) = 0;
    /// The line of text stands in the middle, or at the left of the percentage.
    virtual void repositionLabel(bool centred) = 0;

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;

protected:
    virtual void showProgress(bool visible) = 0;
    virtual void showTip() = 0;
    virtual void onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count);

    void onReportDownloadSize(unsigned bytes);
    void onResourceDownloadProgress(int done, int total, int64_t = 0, int64_t = 0);
    void onLoadingMapProgress(float fraction);
    /// A text without a percentage, by its key.
    void showText(const char* key);
    /// From 0%.
    void startCounting(const char* text);

private:
    void showPercentage(float fraction, int percentage);

    int m_stepType = 0;
    bool m_hasTip = false;
};
