/*
 * Takes a rewarded video from offer to payment, and shows picture ads beside it. A timer has the
 * provider look for a film, onAdReady offers it with a balloon, and playVideo keeps the purpose in
 * m_enter, by which onAdFinished chooses between callback, script and reward layer. A balloon's
 * video is noted as unclaimed until onGotAdRewards pays it, so that checkUnclaimedAd can offer the
 * reward later. Limits and counts come from AdContext, whose channel must be set before
 * initVideoAd can make a provider. Picture ads have their own settings in ImageAdContext.
 */
#include "Game/Offers/Ads/AdCenter.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Ads/AdFloatingLayer.h"
#include "Game/Offers/Ads/GetAdImageConfig.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Offers/Ads/TrackAdClick.h"
#include "Game/Offers/Ads/TrackAdView.h"
#include "Game/Offers/Ads/VideoAdRewardLayer.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/Md5.h"

#include <utility>

namespace
{
constexpr const char* unclaimedKey = "ad_action_1_8888"; ///< balloon videos that were watched and not paid
// Seconds between two looks when the settings leave the interval at 0.
constexpr float usualInterval = 3600;
constexpr float shortDelay = 0.1f;

bool isForPlayer(int limit)
{
    const bool hasPaid = controllers()->getPromotionController()->getPurchasedTimes() > 0;
    switch (limit)
    {
    case PaidUserLimitNone:
        return true;
    case PaidUserLimitPaid:
        return hasPaid;
    case PaidUserLimitUnpaid:
        return !hasPaid;
    // A limit that is not known here shuts everybody out. isImageAdAvailable handles such values
    // itself, before it calls this.
    default:
        return false;
    }
}

const std::string& getCountry()
{
    return getApp()->getDeviceContext()->getCountryCode();
}

void leaveTrace(const char* text)
{
    // The text goes in as an argument, so a percent sign in it is not read as a format.
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::All, "%s", text);
}

void sendQuietly(CWebService* request)
{
    request->setWillIgnoreError(true);
    request->send();
}

// The context lives as long as the center, so without this one player's watched videos would count
// against the next. The number of reminders is left alone, as it is kept for the device.
const OnPlayerChange forgetFilms([] { AdCenter::instance()->getAdContext()->setCurrentWatchCount(0); });
}

AdCenter::AdCenter()
    : m_adContext(engine::Ref<AdContext>::adopt(new AdContext)),
      m_imageAdContext(engine::Ref<ImageAdContext>::adopt(new ImageAdContext))
{
}

// The timer is bound to this object and must not outlive it.
AdCenter::~AdCenter()
{
    stopAdRemindSchedule();
}

Zentik::IVideoAdProvider* AdCenter::getVideoAdProvider()
{
    return getApp()->getIocContainer()->getInstance<Zentik::IVideoAdProvider>();
}

// Works once: with a provider registered it returns at once, so a channel or key that is set later
// does not reach that provider. After an empty channel, or one for which the factory makes
// nothing, it can be called again.
void AdCenter::initVideoAd()
{
    const std::string& channel = m_adContext->getChannelId();
    if (getVideoAdProvider() || channel.empty())
        return;
    m_provider.reset(CQMObjectFactory::createAdProvider(channel, m_adContext->getSecretKey()));
    if (!m_provider)
        return;
    m_provider->setDelegate(this);
    // The container gets the bare pointer, while m_provider stays the owner. The delegate is set
    // first, so whoever finds the provider there finds it connected.
    getApp()->getIocContainer()->registerInstance(m_provider.get());
}

// Whether there is a video for the player

bool AdCenter::isAdAvailable(EAdVideoEnter enter)
{
    const AdContext& ads = *m_adContext;
    // Only balloons have a daily number. With 3 reminders a day, counts 0 to 2 pass and 3 does
    // not.
    return isAdAllowed(enter) && (enter != AdEnterBalloon || ads.getCurrentRemindTimes() < ads.getRemindsPerDay());
}

bool AdCenter::isAdAllowed(EAdVideoEnter enter)
{
    if (enter == AdEnterLuckyWheel &&
        !CLuaHelper::askBool("lucky_wheel/controller.lua", "IsLuckyWheelAdVideoAvailable", {}, true))
        return false;
    const AdContext& ads = *m_adContext;
    const int64_t now = getServerSeconds();
    // The start and end seconds themselves still count as inside. A maximum of 0 videos refuses
    // every balloon, since 0 >= 0.
    if (enter == AdEnterBalloon &&
        (ads.getCurrentWatchCount() >= ads.getMaxWatchCount() || playerLevel() < ads.getStartLevel() ||
         now < ads.getStartTime() || now > ads.getEndTime()))
        return false;
    // Reached by all purposes; for the mystery store it is the only test.
    return isForPlayer(ads.getAdUserType());
}

bool AdCenter::isAdAvailable()
{
    // The mystery store is not asked about, so it alone does not keep the search for videos going.
    return isAdAvailable(AdEnterLuckyWheel) || isAdAvailable(AdEnterBalloon);
}

bool AdCenter::couldPlayVideoAd(EAdVideoEnter enter)
{
    const Zentik::IVideoAdProvider* const provider = getVideoAdProvider();
    // Asks isAdAllowed and not isAdAvailable: onAdReady has already counted the balloon in the
    // air, and with the day's last one the stricter test would refuse its own video.
    return provider && isAdAllowed(enter) && provider->isReady();
}

// Looking for one

void AdCenter::startAdRemindSchedule(float delay)
{
    // Stopping first leaves no second timer behind when this is called again, and ends the old one
    // even if no new one may start.
    stopAdRemindSchedule();
    if (!m_isVideoAdEnabled || !isAdAvailable())
        return;
    const int interval = m_adContext->getAdInterval();
    engine::Director::instance()->getScheduler()->schedule({this, &AdCenter::onAdReminded},
                                                           interval ? static_cast<float>(interval) : usualInterval,
                                                           engine::Scheduler::forever, delay);
}

void AdCenter::stopAdRemindSchedule()
{
    engine::Director::instance()->getScheduler()->unschedule({this, &AdCenter::onAdReminded});
}

void AdCenter::onAdReminded(float)
{
    // Level, time or counts may have changed since the timer was started, so this is asked at each
    // tick.
    if (!isAdAvailable())
        return stopAdRemindSchedule();
    if (Zentik::IVideoAdProvider* const provider = getVideoAdProvider())
        provider->refreshStatus();
}

// Called by the provider as its delegate. The film's state is asked again here, so a call without
// a ready film changes nothing.
void AdCenter::onAdReady()
{
    const Zentik::IVideoAdProvider* const provider = getVideoAdProvider();
    if (!provider || !provider->isReady())
        return;
    if (isAdAvailable(AdEnterBalloon))
    {
        getApp()->getEventCenter()->sigAdVideoReady();
        // On failure the reminder is not counted and the timer goes on, so the player loses none
        // of the day's balloons.
        if (!AdFloatingLayer::addAdFloatingLayer(false))
            return; // another balloon flies, so the film waits for the next look
        m_adContext->onReminded();
        getApp()->getTrackingService()->fire("remind_video_ad", 1);
    }
    // A film is ready, so the search ends, also when only the lucky wheel can use it. onAdFinished
    // starts it again.
    stopAdRemindSchedule();
}

void AdCenter::cancelAllAd()
{
    if (Zentik::IVideoAdProvider* const provider = getVideoAdProvider())
        provider->stop();
    stopAdRemindSchedule();
}

// A video

void AdCenter::playVideo(EAdVideoEnter enter)
{
    if (m_adContext->getType() != AdTypeVideo || !couldPlayVideoAd(enter))
        return;
    // Set before play, because onAdFinished reads it to know what to pay. It is not touched when
    // the checks above refuse the video.
    m_enter = enter;
    getVideoAdProvider()->play();
    leaveTrace("Start playing ad");
    if (m_playCallback)
        m_playCallback(1);
}

void AdCenter::onAdFinished(const std::map<std::string, std::string>&)
{
    // Networks may tell of one video twice.
    switch (std::exchange(m_enter, AdEnterNull))
    {
    case AdEnterMysteryStore:
        if (m_finishCallback)
            m_finishCallback(0);
        break;
    case AdEnterLuckyWheel:
        executeAdFinishScriptHandler(1);
        break;
    case AdEnterBalloon:
        GameScene::sharedInstance()->showVideoAdRewardLayer(VideoAdReward);
        // Noted now, not when the player takes the reward, so that a video survives the game
        // ending while the layer is open.
        requestWatchedAd();
        getApp()->getEventCenter()->sigGameEvent(QMEvent("getAdReward", "all", 1, nullptr));
        break;
    case AdEnterNull:
        return;
    }
    // Looks for the next film soon, not after a whole interval.
    startAdRemindSchedule(shortDelay);
    leaveTrace("Ad playing finished");
}

void AdCenter::onError(int)
{
    // The message needs a scene to hang on, and the settings can silence it.
    if (!m_adContext->getWillShowError() || !GameScene::hasInstance())
        return;
    using Zentik::localized;
    GameScene::sharedInstance()->addChild(
        QMAlertWindow::create(localized("ad_video_error"), nullptr, localized("OK"), localized("cancel")),
        QMALERT_ZORDER);
}

// Its reward

std::pair<int, int> AdCenter::getReward() const
{
    return {m_adContext->getRewardTicketId(getCountry()), m_adContext->getRewardCount(getCountry())};
}

// Pays for a balloon's video. The tickets are booked first, then the video is counted, then the
// server is told and the unclaimed number cleared.
void AdCenter::onGotAdRewards()
{
    const auto [ticket, count] = getReward();
    // An answer of -1 means the change did not take place, and the tickets are entered with
    // addTokenData.
    if (GlobalData::instance()->changeTokenData(ticket, count) == -1)
        GlobalData::instance()->addTokenData(ticket, count);
    m_adContext->onWatched();
    requestGotAdRewards();
    // Depends on onWatched above: with a maximum of 5, the fifth reward raises the count to 5, the
    // balloon is no longer allowed and any that still flies goes away.
    if (!isAdAvailable(AdEnterBalloon))
        AdFloatingLayer::dismiss();
    getApp()->getTrackingService()->fire("watched_video_ad", 1);
}

void AdCenter::requestWatchedAd()
{
    ServerStoredData* const data = ServerStoredData::instance();
    // A number that was never stored counts as 0, so the first video makes it 1.
    data->setIntegerForKey(unclaimedKey, data->getIntegerForKey(unclaimedKey, 0) + 1);
}

void AdCenter::requestGotAdRewards()
{
    // The same second goes into the signature and into "t"; reading the clock twice could make the
    // two disagree.
    const auto now = static_cast<long>(engine::Clock::seconds());
    std::string signature;
    generateSecret(now, signature);
    saveFarmAction("set_user_reward_points1", {{"zone_id", m_adContext->getChannelId()},
                                               {"type", std::to_string(m_adContext->getType())},
                                               {"t", std::to_string(static_cast<int>(now))},
                                               {"s", signature},
                                               {"country", getCountry()}});
    // Cleared, not lowered by one: if 2 videos were unclaimed, one reward settles both.
    ServerStoredData::instance()->setIntegerForKey(unclaimedKey, 0);
}

void AdCenter::generateSecret(long time, std::string& secret)
{
    // The parts are joined without separators, so their order is part of the format and the
    // receiver must join them alike. The key enters only the hash and is not among the fields
    // sent.
    secret = Zentik::md5Hex(m_adContext->getChannelId() + m_adContext->getSecretKey() + std::to_string(time) +
                            GlobalData::instance()->getPlayerData()->getUid() + std::to_string(m_adContext->getType()));
}

void AdCenter::checkUnclaimedAd()
{
    // Offers one layer however many videos are noted, and none once the maximum of watched videos
    // is reached.
    if (ServerStoredData::instance()->getIntegerForKey(unclaimedKey, 0) > 0 &&
        m_adContext->getCurrentWatchCount() < m_adContext->getMaxWatchCount())
        GameScene::sharedInstance()->showVideoAdRewardLayerInQueue(VideoAdReward);
}

// Pictures

bool AdCenter::isImageAdAvailable()
{
    const ImageAdContext& ad = *m_imageAdContext;
    const int limit = ad.getPaidUserLimit();
    // Any limit other than the two named ones means everybody here, whereas isForPlayer would
    // refuse an unknown one.
    const bool isForAll = limit != PaidUserLimitPaid && limit != PaidUserLimitUnpaid;
    return !CGuideService::sharedInstance()->isInGuideMode() && ad.getIsAvailable() &&
           playerLevel() >= ad.getStartLevel() && (isForAll || isForPlayer(limit));
}

bool AdCenter::showImageAd()
{
    if (!isImageAdAvailable() || !GameScene::hasInstance())
        return false;
    // What is still on its way shows the next time.
    const char* const picture = getApp()->getResourceManager()->loadImage(
        m_imageAdContext->getImageUrl().c_str(), m_imageAdContext->getImageFile().c_str(), "ad_image", 3);
    // takeTurn comes last, so it is not asked while the picture is missing.
    if (!picture || !*picture || !m_imageAdContext->takeTurn())
        return false;
    GameScene::sharedInstance()->showImageAdLayer();
    return true;
}

void AdCenter::trackImageAdView()
{
    sendQuietly(new TrackAdView);
}

void AdCenter::trackImageAdClick()
{
    sendQuietly(new TrackAdClick);
}

void AdCenter::getImageAdConfigIfNeed()
{
    // The joined name is a temporary that lasts until sendQuietly returns.
    if (m_imageAdContext->getIsServiceEnabled())
        sendQuietly(new GetAdImageConfig(("qms_cn_" + QMUtils::getDeviceTypeForAd()).c_str()));
}

// Filled in when the program starts. The two forms of isAdAvailable share one script name, and
// engine::overload picks each by its parameters.
static const auto binding = engine::ScriptClass<AdCenter>("Game", "AdCenter")
                                .function("instance", &AdCenter::instance)
                                .method("isAdAvailable", engine::overload<EAdVideoEnter>(&AdCenter::isAdAvailable))
                                .method("isAdAvailable", engine::overload<>(&AdCenter::isAdAvailable))
                                .method("couldPlayVideoAd", &AdCenter::couldPlayVideoAd)
                                .method("playVideo", &AdCenter::playVideo)
                                .method("startAdRemindSchedule", &AdCenter::startAdRemindSchedule)
                                .method("stopAdRemindSchedule", &AdCenter::stopAdRemindSchedule)
                                .method("cancelAllAd", &AdCenter::cancelAllAd)
                                .method("restart", &AdCenter::restart)
                                .method("registerAdFinishScriptHandler", &AdCenter::registerAdFinishScriptHandler)
                                .method("unregisterAdFinishScriptHandler", &AdCenter::unregisterAdFinishScriptHandler)
                                .method("isImageAdAvailable", &AdCenter::isImageAdAvailable)
                                .method("showImageAd", &AdCenter::showImageAd)
                                .method("trackImageAdView", &AdCenter::trackImageAdView)
                                .method("trackImageAdClick", &AdCenter::trackImageAdClick)
                                .method("getImageAdConfigIfNeed", &AdCenter::getImageAdConfigIfNeed)
                                .constant("AdEnterNull", AdEnterNull)
                                .constant("AdEnterBalloon", AdEnterBalloon)
                                .constant("AdEnterLuckyWheel", AdEnterLuckyWheel);
