/*
 * Runs both halves of a shared feed. For the sender, setCurrentFeed() keeps a copy of the config,
 * share() hands text, picture and link to the social network, onShared() tells the server and
 * onFeedAnswered() settles payment and panel. For the receiver, sendGetReceiverRewardRequest()
 * takes the key from the link that opened the game, gotReceiverFeedReward() stores the status and
 * pays, and showReceiverRewardIfNeed() shows the outcome later. The key,
 * "uid:triggerId:type:configId", joins the halves: its head tells whose feed it is, its tail what
 * it pays. setCurrentFeed() has to come before share().
 */
#include "Game/Players/SharedNews/CFeedRewardController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Players/SharedNews/CFeedRewardLayer.h"
#include "Game/Players/SharedNews/CFeedRewardReceiverLayer.h"
#include "Game/Players/SharedNews/GetFeedRewardByKey.h"
#include "Game/Players/SharedNews/SetFeedRewardKey.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Tracking/CTrackingService.h"

#include <algorithm>
#include <cstdlib>

using engine::Ref;
using Zentik::localized;

namespace
{
constexpr int popupZOrder = 10;
// The query parameter that generateFeedLink() writes and sendGetReceiverRewardRequest() reads
// back. GetFeedRewardByKey sends the key under the same name, spelled out there, so a change has
// to be made in both places.
constexpr const char* openedFeedKey = "feedreward_uniq_id";

/// As the page behind the link names it.
std::string getPageLanguage()
{
    const std::string language = getApp()->getLocalizationManager()->getServerLanguage();
    if (language == "en_US")
        return "en";
    if (language == "jp")
        return "ja";
    // Codes without a rule of their own go through unchanged, "de" as "de".
    return language == "ae" ? "ar" : language;
}
}

CFeedRewardController::CFeedRewardController() = default;
CFeedRewardController::~CFeedRewardController() = default;

void CFeedRewardController::clearFeedRewardConfigs()
{
    // Pointers that findConfig() or getReceiverReward() gave out dangle after this. The current
    // feed is a copy and stays.
    m_configs.clear();
}

bool CFeedRewardController::isFeedRewardNeeded(const char* type, const char* id) const
{
    // The null checks must come first, because the lambda turns both pointers into std::string,
    // which is undefined for null.
    return type && id &&
           std::any_of(m_configs.begin(), m_configs.end(),
                       [&](const CFeedRewardConfig& config) { return config.isTriggerPulled(type, id); });
}

// Sharing

void CFeedRewardController::setCurrentFeed(const CFeedRewardConfig& config, const std::string& triggerId)
{
    // A copy, so that new configs from the server can replace m_configs while the player is still
    // sharing this one.
    m_currentConfig = config;
    m_triggerType = config.getEventType();
    m_triggerId = triggerId;
}

void CFeedRewardController::resetCurrentConfig()
{
    m_triggerId.clear();
    m_triggerType.clear();
}

/// Names the feed. Who opens it is rewarded by the number at the end.
std::string CFeedRewardController::getFeedKey() const
{
    constexpr size_t longest = 199;
    // For player 42, trigger id 7, type "level" and config 3 this gives "42:7:level:3". The uid
    // has to stay first and the config number last: gotReceiverFeedReward() compares the head and
    // getReceiverReward() reads the tail.
    const std::string key = GlobalData::instance()->getPlayerData()->getUid() + ":" + m_triggerId + ":" +
                            m_triggerType + ":" + std::to_string(m_currentConfig ? m_currentConfig->getId() : 0);
    return key.substr(0, longest);
}

std::string CFeedRewardController::generateFeedLink() const
{
    // With that key and the server language "jp", the query ends in
    // "feedreward_uniq_id=42:7:level:3&lang=ja&type=level".
    return GlobalData::instance()->getConfigData()->getFeedLink() + "?page=HomeQMS&from_like=true&" + openedFeedKey +
           "=" + getFeedKey() + "&lang=" + getPageLanguage() + "&type=" + m_triggerType;
}

void CFeedRewardController::sendTrackingEvent()
{
    if (m_currentConfig && !m_currentConfig->getTrackingEvent().empty())
        getApp()->getTrackingService()->fire(m_currentConfig->getTrackingEvent().c_str(), 1);
}

bool CFeedRewardController::share()
{
    if (!m_currentConfig)
        return false;
    // Connected before the network is asked, so that an answer given during the call isn't missed.
    // onShared() or forgetShare() takes the connection away again.
    getApp()->getEventCenter()->sigShared.connect(this, &CFeedRewardController::onShared);
    // Fired before the outcome is known, so it counts attempts, also those that can't begin.
    sendTrackingEvent();
    const std::string title = getApp()->getLocalizationManager()->getStringWithInt("facebook_share_pageshow_title",
                                                                                   m_currentConfig->getCollectAmount());
    std::string picture;
    // The picture is drawn anew for each share, and its full address comes back through the second
    // argument.
    getApp()->getResourceManager()->getResourceURL(m_currentConfig->getRandomFeedImgUrl().c_str(), picture, 0);
    constexpr int cannotBegin = 0;
    constexpr int isDone = 1;
    const int result = controllers()->getSNSManager()->share(title, localized("facebook_share_pageshow_text"),
                                                             generateFeedLink(), picture, "");
    // These two results are final, so onShared() is called by hand: 0 merely disconnects, 1
    // disconnects and tells the server. After another result the share is still under way, and
    // sigShared brings its end.
    if (result == cannotBegin || result == isDone)
        onShared(result == isDone);
    return result != cannotBegin;
}

void CFeedRewardController::forgetShare()
{
    getApp()->getEventCenter()->sigShared.disconnect(this);
}

void CFeedRewardController::onShared(bool success)
{
    // Comes first and whatever the outcome, since a connection is meant for one share and share()
    // makes a new one.
    forgetShare();
    // A share that failed or was cancelled isn't reported, so no reward can follow from it. The
    // ids are those of the current feed at this moment.
    if (success && m_currentConfig)
        QMGameStateController::instance()->syncWebService(
            new SetFeedRewardKey(m_triggerId, m_triggerType, m_currentConfig->getId()));
}

void CFeedRewardController::onFeedAnswered(int configId, bool isRewarded)
{
    // Four cases follow. Rewarded and current: pay, and let the panel show it. Rewarded but no
    // longer current: pay, and leave the panel alone, as it may be about another feed. Refused and
    // current: close the panel. Refused and not current: do nothing.
    const bool isCurrent = m_currentConfig && m_currentConfig->getId() == configId;
    if (isRewarded && isCurrent)
        return rewardSender();
    if (isRewarded)
    {
        // The list may have been replaced since the feed was shared; a config that is gone pays
        // nothing.
        if (const CFeedRewardConfig* const config = findConfig(configId))
            creditSender(*config);
    }
    else if (isCurrent && m_layerInstance)
        m_layerInstance->close();
}

void CFeedRewardController::creditSender(const CFeedRewardConfig& config)
{
    const FeedRewardReward reward = config.getSenderReward();
    CGiftService::instance()->addGift(reward.storeId, reward.quantity, false, "feed_reward");
}

void CFeedRewardController::rewardSender()
{
    // Pays from the copy, so this works even after m_configs was cleared. The gift doesn't depend
    // on the panel, which the player may have closed by now.
    if (m_currentConfig)
        creditSender(*m_currentConfig);
    if (m_layerInstance)
        m_layerInstance->rewardFlyToGiftBox();
}

void CFeedRewardController::closeShareDialog()
{
    // No node is named here, so this is for panels and alerts that were put into the queue. Both
    // CFeedRewardLayer::leave() and the button of the failure alert end up here.
    controllers()->getNodeQueueManager()->popNodeFromQueue();
}

// The reward of the feed that opened the game

bool CFeedRewardController::sendGetReceiverRewardRequest(Zentik::IWebRequestDelegate* next)
{
    const std::string key = getApp()->getOpenUrlQueryValue(openedFeedKey);
    if (key.empty())
        return false;
    auto* const request = new GetFeedRewardByKey(key);
    // The delegate is set before sending, so it is in place when the answer comes. It is null when
    // a script asks, as no load step waits then.
    request->setNextDelegate(next);
    request->send(); // What travels with farm actions tells no load that it has come.
    // The link is used up, so that a later call doesn't ask for the same reward again.
    getApp()->setOpenUrl("");
    return true;
}

void CFeedRewardController::gotReceiverFeedReward(const std::string& key, kFeedRewardRecieverRewardStatus status)
{
    const std::string& player = GlobalData::instance()->getPlayerData()->getUid();
    // The player's own feed overrides what the server said. The colon belongs to the comparison:
    // player "1" must not match the key "12:7:level:3", while player "12" must. Without a known
    // uid the feed counts as the player's own too, and nothing is paid.
    m_receiverRewardStatus = player.empty() || key.starts_with(player + ":") ? kFeedRewardReceiverSelf : status;
    const CFeedRewardConfig* const config = getReceiverReward(key);
    // The status is already stored here, so a refusal still gets its alert from
    // showReceiverRewardIfNeed().
    if (m_receiverRewardStatus != kFeedRewardReceiverSuccess || !config)
        return;
    const FeedRewardReward reward = config->getReceiverReward();
    CGiftService::instance()->addGift(reward.storeId, reward.quantity, false, "feed_receive_reward");
}

const CFeedRewardConfig* CFeedRewardController::getReceiverReward(const std::string& key) const
{
    const size_t colon = key.rfind(':');
    // Searching from the end lets the trigger id contain colons itself. "42:7:level:3" gives 3; a
    // key without a colon gives null.
    return colon == std::string::npos ? nullptr : findConfig(std::atoi(key.c_str() + colon + 1));
}

const CFeedRewardConfig* CFeedRewardController::findConfig(int id) const
{
    const auto found = std::find_if(m_configs.begin(), m_configs.end(),
                                    [id](const CFeedRewardConfig& config) { return config.getId() == id; });
    // Points into m_configs, so it holds until the list is next added to or cleared. Use it at
    // once and don't store it. If two configs share an id, the first one wins.
    return found == m_configs.end() ? nullptr : &*found;
}

bool CFeedRewardController::showReceiverRewardIfNeed()
{
    // The status is reset before anything is shown, so one answer leads to one popup: a second
    // call finds kFeedRewardReceiverNone and returns false.
    switch (std::exchange(m_receiverRewardStatus, kFeedRewardReceiverNone))
    {
    case kFeedRewardReceiverSuccess:
        if (CFeedRewardReceiverLayer* const panel = CFeedRewardReceiverLayer::create())
            controllers()->getNodeQueueManager()->pushNodeToQueue(panel, popupZOrder, 0, false, true);
        return true;
    case kFeedRewardReceiverRanOut:
        showReceiverFailedAlert(getReceiverFailedRanOutText());
        return true;
    case kFeedRewardReceiverRepeated:
        showReceiverFailedAlert(getReceiverFailedRepeatText());
        return true;
    case kFeedRewardReceiverSelf:
        showReceiverFailedAlert(getReceiverFailedSelfText());
        return true;
    // Reached by kFeedRewardReceiverNone and also by numbers from the server that the enum doesn't
    // list.
    default:
        return false;
    }
}

void CFeedRewardController::showReceiverFailedAlert(const std::string& message)
{
    // The controller is the alert's delegate, so that its button comes back through
    // clickedButtonAtIndex(), which takes the alert off the queue.
    QMAlertWindow* const alert = QMAlertWindow::create(message.c_str(), this, localized("OK"));
    controllers()->getNodeQueueManager()->pushNodeToQueue(alert, popupZOrder, 0, false, false);
}

void CFeedRewardController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    closeShareDialog();
}

// Texts

std::string CFeedRewardController::getSenderTitleText() const
{
    return localized("feedreward_title");
}

std::string CFeedRewardController::getSenderDescriptionText() const
{
    return localized("feedreward_ask_to_share");
}

std::string CFeedRewardController::getSenderConfirmButtonText() const
{
    return localized("Share");
}

std::string CFeedRewardController::getReceiverTitleText() const
{
    return localized("feedreward_succeed_title");
}

std::string CFeedRewardController::getReceiverDescriptionText() const
{
    return localized("feedreward_succeed_content");
}

std::string CFeedRewardController::getReceiverConfirmButtonText() const
{
    return localized("OK");
}

std::string CFeedRewardController::getReceiverFailedSelfText() const
{
    return localized("feedreward_collected_self");
}

std::string CFeedRewardController::getReceiverFailedRanOutText() const
{
    return localized("feedreward_failed_late");
}

std::string CFeedRewardController::getReceiverFailedRepeatText() const
{
    return localized("feedreward_failed_dublicated");
}

static const auto config = engine::ScriptClass<CFeedRewardConfig>("Game", "CFeedRewardConfig");
// Scripts find these methods by the given names, so renaming a C++ method must leave the string as
// it is. The overloaded method needs its parameter lists spelled out, and the reward request is
// wrapped because scripts have no delegate to pass.
static const auto binding =
    engine::ScriptClass<CFeedRewardController, engine::Object>("Game", "CFeedRewardController")
        .method("addFeedRewardConfig", &CFeedRewardController::addFeedRewardConfig)
        .method("clearFeedRewardConfigs", &CFeedRewardController::clearFeedRewardConfigs)
        .method("showShareDialogIfNeed",
                engine::overload<const char*, int>(&CFeedRewardController::showShareDialogIfNeed))
        .method("showShareDialogIfNeed",
                engine::overload<const char*, const char*>(&CFeedRewardController::showShareDialogIfNeed))
        .method("closeShareDialog", &CFeedRewardController::closeShareDialog)
        .method("isFeedRewardNeeded", &CFeedRewardController::isFeedRewardNeeded)
        .method("showReceiverRewardIfNeed", &CFeedRewardController::showReceiverRewardIfNeed)
        .method("resetCurrentConfig", &CFeedRewardController::resetCurrentConfig)
        .method("setCurrentConfig", &CFeedRewardController::setCurrentConfig)
        .method("share", &CFeedRewardController::share)
        .method("rewardSender", &CFeedRewardController::rewardSender)
        .method("gotReceiverFeedReward", &CFeedRewardController::gotReceiverFeedReward)
        .method("sendGetReceiverRewardRequest",
                [](CFeedRewardController& self) { return self.sendGetReceiverRewardRequest(nullptr); })
        .method("getSenderTitleText", &CFeedRewardController::getSenderTitleText)
        .method("getSenderDescriptionText", &CFeedRewardController::getSenderDescriptionText)
        .method("getSenderConfirmButtonText", &CFeedRewardController::getSenderConfirmButtonText)
        .method("getReceiverTitleText", &CFeedRewardController::getReceiverTitleText)
        .method("getReceiverDescriptionText", &CFeedRewardController::getReceiverDescriptionText)
        .method("getReceiverConfirmButtonText", &CFeedRewardController::getReceiverConfirmButtonText)
        .method("getReceiverFailedSelfText", &CFeedRewardController::getReceiverFailedSelfText)
        .method("getReceiverFailedRanOutText", &CFeedRewardController::getReceiverFailedRanOutText)
        .method("getReceiverFailedRepeatText", &CFeedRewardController::getReceiverFailedRepeatText);
