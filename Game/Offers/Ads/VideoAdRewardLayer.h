/*
 * Describes a panel that is fixed at construction to one of four kinds and needs init() before it
 * is shown. The layout reaches it through the resolver methods, and the signal of a ready video
 * through has_slots. Two flags keep its actions from overlapping: one marks the reward as paid,
 * the other blocks taps while the next video is about to start.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class MenuItemSprite;
class Node;
class Object;
}

class QMAlertWindow;

/// What the panel is about.
enum VideoAdRewardLayerType : int
{
    // The values index the tables in init(), and its range check relies on the first and last of
    // them.
    VideoAdOffer = 0,
    VideoAdReward = 1,
    VideoAdTokenStoreOffer = 2,
    VideoAdTokenStoreReward = 3
};

/// Offers a rewarded video, or its reward.
class VideoAdRewardLayer : public CBaseLayer,
                           public engine::SelectorResolver,
                           public engine::has_slots,
                           public QMAlertWindowDelegate
{
public:
    explicit VideoAdRewardLayer(VideoAdRewardLayerType type);
    ~VideoAdRewardLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    // Must be set before close() runs, which chooses by it where the panel is taken from.
    void setShowInQueue(bool inQueue) { m_isShowInQueue = inQueue; }
    void menuCallback(engine::Object* sender);
    static bool isFirstTimeGotAdRewards();

protected:
    /// Pays the reward. Once, however the player leaves.
    void onMenuItemOk();
    void onAdVedioReady();
    void updateCountDown(float dt);
    void schedulePlayerVideo(float);
    /// With the reward's count and picture in place of "%@".
    void addLabel(engine::Node* holder, const std::string& text);
    void addFx();
    void RCAnimation();
    void showTokenGuide();

private:
    engine::Node* getPart(int tag) const;
    engine::MenuItemSprite* getButton(int tag) const;
    void hideButtons(std::initializer_list<int> tags);
    void buildOffer();
    void buildReward();
    void buildTokenStoreOffer();
    void buildTokenStoreReward();
    void showNextVideo(bool isReady);
    void playOrSayNone();

    const VideoAdRewardLayerType m_type;
    float m_countDown = -1; ///< seconds until the player needn't wait for another video
    bool m_isShowInQueue = false;
    // True from a tap on Next until schedulePlayerVideo() runs.
    bool m_isBusy = false;
    // Never goes back to false, so a panel pays at most once.
    bool m_isPaid = false;
};
