#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Game/Players/SharedNews/CFeedRewardConfig.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <optional>
#include <string>
#include <vector>

namespace Zentik
{
class IWebRequestDelegate;
}

class CFeedRewardLayer;

/// How asking for the reward of an opened feed ended. The server knows the numbers.
enum kFeedRewardRecieverRewardStatus : int
{
    kFeedRewardReceiverSuccess = 1,
    kFeedRewardReceiverRanOut = 0,
    kFeedRewardReceiverRepeated = -1,
    kFeedRewardReceiverSelf = -2,
    kFeedRewardReceiverNone = -3 ///< nothing to show
};

/// Shares what happens in the game and rewards both who shares and who opens it. Texts are localized.
class CFeedRewardController : public engine::Object, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    CFeedRewardController();
    ~CFeedRewardController() override;

    virtual kFeedRewardRecieverRewardStatus getReceiverRewardStatus() const { return m_receiverRewardStatus; }
    virtual void setReceiverRewardStatus(kFeedRewardRecieverRewardStatus status) { m_receiverRewardStatus = status; }
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // What can be shared

    void addFeedRewardConfig(const CFeedRewardConfig& config) { m_configs.push_back(config); }
    void clearFeedRewardConfigs();
    bool isFeedRewardNeeded(const char* type, const char* id) const;

    // Sharing

    void showShareDialogIfNeed(const char*, int) {}
    void showShareDialogIfNeed(const char*, const char*) {}
    void closeShareDialog();
    /// The player gave up: what another feature shares next is not for this feed.
    void forgetShare();
    void setCurrentConfig(const CFeedRewardConfig&) {}
    /// What share() is about, and which level, achievement or other thing.
    void setCurrentFeed(const CFeedRewardConfig& config, const std::string& triggerId);
    void resetCurrentConfig();
    const std::string& getTriggerType() const { return m_triggerType; }
    const std::string& getTriggerId() const { return m_triggerId; }
    std::string generateFeedLink() const;
    void sendTrackingEvent();
    /// False when it can't begin.
    bool share();
    void onShared(bool success);
    /// The server has heard of a shared feed. By now the player may be about to share another one.
    void onFeedAnswered(int configId, bool isRewarded);
    void rewardSender();
    /// The panel that is on screen, or null.
    CFeedRewardLayer* getLayerInstance() const { return m_layerInstance; }
    void setLayerInstance(CFeedRewardLayer* layer) { m_layerInstance = layer; }

    // The reward of the feed that opened the game

    /// False when none did.
    bool sendGetReceiverRewardRequest(Zentik::IWebRequestDelegate* next);
    void gotReceiverFeedReward(const std::string& key, kFeedRewardRecieverRewardStatus status);
    /// Null for an unknown feed.
    const CFeedRewardConfig* getReceiverReward(const std::string& key) const;
    /// True when something is shown.
    bool showReceiverRewardIfNeed();
    void showReceiverFailedAlert(const std::string& message);

    std::string getSenderTitleText() const;
    std::string getSenderDescriptionText() const;
    std::string getSenderConfirmButtonText() const;
    std::string getReceiverTitleText() const;
    std::string getReceiverDescriptionText() const;
    std::string getReceiverConfirmButtonText() const;
    std::string getReceiverFailedSelfText() const;
    std::string getReceiverFailedRanOutText() const;
    std::string getReceiverFailedRepeatText() const;

private:
    std::string getFeedKey() const;
    /// Null for an unknown one.
    const CFeedRewardConfig* findConfig(int id) const;
    static void creditSender(const CFeedRewardConfig& config);

    std::string m_triggerType;
    std::string m_triggerId;
    kFeedRewardRecieverRewardStatus m_receiverRewardStatus = kFeedRewardReceiverNone;
    std::vector<CFeedRewardConfig> m_configs;
    std::optional<CFeedRewardConfig> m_currentConfig;
    CFeedRewardLayer* m_layerInstance = nullptr; ///< it takes itself out
};
