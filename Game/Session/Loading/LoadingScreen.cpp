/*
 * Turns the loader's signals into text, percentage and bar, which the derived scene draws through
 * its virtual methods. A signal that brings a new step or size chooses the text; the progress
 * signals then only move the number and the bar. The signals are connected while the screen is on
 * stage, and update() changes the tips.
 */
#include "Game/Session/Loading/LoadingScreen.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/Session/Loading/LoadingPictures.h"

#include <cmath>

using Zentik::localized;

void LoadingScreen::onEnter()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    // Connected before the base class enters, so that a signal sent during that call already
    // arrives.
    events->sigStartLoadStep.connect(this, &LoadingScreen::onStartLoadStep);
    events->sigReportDownloadSize.connect(this, &LoadingScreen::onReportDownloadSize);
    events->sigResourceDownloadProgress.connect(this, &LoadingScreen::onResourceDownloadProgress);
    events->sigLoadingMapProgress.connect(this, &LoadingScreen::onLoadingMapProgress);
    GameSceneLoader::onEnter();
}

void LoadingScreen::onExit()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigStartLoadStep.disconnect(this);
    events->sigReportDownloadSize.disconnect(this);
    events->sigResourceDownloadProgress.disconnect(this);
    events->sigLoadingMapProgress.disconnect(this);
    GameSceneLoader::onExit();
}

void LoadingScreen::update(float dt)
{
    constexpr int64_t secondsPerTip = 4;
    static int64_t shownAt = 0; ///< goes on from one load to the next
    GameSceneLoader::update(dt);
    const int64_t now = getServerSeconds();
    // A new screen gets its tip at once, whatever the shared time says. A tip shown at second 100
    // stays through 103 and changes at 104. If the server time jumps back, the last test fails and
    // the tip changes too, instead of staying until the clock catches up.
    if (m_hasTip && now < shownAt + secondsPerTip && now >= shownAt)
        return;
    shownAt = now;
    m_hasTip = true;
    showTip();
}

// What the loader tells

void LoadingScreen::onStartLoadStep(Zentik::IGameLoadStep*, int type, int)
{
    // Kept because the report of the download size doesn't say which step it belongs to.
    m_stepType = type;
    showProgress(false);
    if (type == LOADSTEP_LoadMap)
        startCounting(localized("loading_get_map"));
}

void LoadingScreen::onReportDownloadSize(unsigned bytes)
{
    const bool isSettings = m_stepType == LOADSTEP_DownloadSettings;
    // Zero bytes means nothing to fetch: for settings a plain text without a percentage, otherwise
    // the map's text from 0%.
    if (bytes)
        startCounting(describeDownload(isSettings, bytes).c_str());
    else if (isSettings)
        showText("loading_checking_update");
    else
        startCounting(localized("loading_get_map"));
}

void LoadingScreen::onResourceDownloadProgress(int done, int total, int64_t, int64_t)
{
    // Guards the division below; without a total the bar stays as it is.
    if (total <= 0)
        return;
    const float fraction = static_cast<float>(done) / static_cast<float>(total);
    // Rounded down: 199 of 200 shows 99%.
    showPercentage(fraction, static_cast<int>(fraction * 100));
}

void LoadingScreen::onLoadingMapProgress(float fraction)
{
    // Rounded up, so even a small beginning shows 1%.
    showPercentage(fraction, static_cast<int>(std::ceil(fraction * 100)));
}

void LoadingScreen::showText(const char* key)
{
    setLoadingText(localized(key));
    repositionLabel(true);
    showProgress(false);
}

void LoadingScreen::startCounting(const char* text)
{
    setLoadingText(text);
    // Moves the text to the left first, to make room for the percentage that appears beside it.
    repositionLabel(false);
    showPercentage(0, 0);
    showProgress(true);
}

void LoadingScreen::showPercentage(float fraction, int percentage)
{
    setProgress(fraction);
    setProgressText((std::to_string(percentage) + "%").c_str());
}
