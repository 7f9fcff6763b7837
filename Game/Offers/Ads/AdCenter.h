#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Offers/Ads/IVideoAdProvider.h"
#include "Library/Util/CSingleton.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <utility>

class AdContext;
class ImageAdContext;

/// What a video was asked for.
enum EAdVideoEnter : int
{
    AdEnterNull = 0,
    AdEnterBalloon = 1,
    AdEnterLuckyWheel = 2,
    AdEnterMysteryStore = 3
};

/// Decides when ads are offered, plays them and pays the rewards.
class AdCenter : public Zentik::CSingleton<AdCenter>, public engine::Object, public Zentik::IVideoAdProviderDelegate
{
public:
    AdCenter();
    ~AdCenter() override;

    virtual bool getIsVideoAdEnabled() const { return m_isVideoAdEnabled; }
    virtual void setIsVideoAdEnabled(bool enabled) { m_isVideoAdEnabled = enabled; }
    void onAdFinished(const std::map<std::string, std::string>& info) override;
    void onError(int code) override;
    void onAdReady() override;

    AdContext* getAdContext() const { return m_adContext.get(); }
    ImageAdContext* getImageAdContext() const { return m_imageAdContext.get(); }
    /// Null for none.
    Zentik::IVideoAdProvider* getVideoAdProvider();
    void initVideoAd();

    /// Whether the player may be offered a video, which need not be there yet. Balloons come a few times a day.
    bool isAdAvailable(EAdVideoEnter enter);
    bool isAdAvailable();
    /// Whether one can play at once. For a balloon that is in the air it can, even if that was the day's last.
    bool couldPlayVideoAd(EAdVideoEnter enter);
    void playVideo(EAdVideoEnter enter);

    void startAdRemindSchedule(float delay);
    void stopAdRemindSchedule();
    /// The game pauses.
    void cancelAllAd();
    /// And comes back.
    void restart() {}

    void registerAdFinishScriptHandler(int handler) { m_finishHandler.reset(handler); }
    void unregisterAdFinishScriptHandler() { m_finishHandler.reset(); }
    void executeAdFinishScriptHandler(int value) { m_finishHandler.call(value); }
    void registerAdFinishCallBack(const std::function<void(unsigned long)>& callback) { m_finishCallback = callback; }
    void unregisterAdFinishCallBack() { m_finishCallback = nullptr; }
    void registerAdPlayCallBack(const std::function<void(unsigned long)>& callback) { m_playCallback = callback; }
    void unregisterAdPlayCallBack() { m_playCallback = nullptr; }

    /// Ticket and count that a video brings in the player's country.
    std::pair<int, int> getReward() const;
    void onGotAdRewards();
    void requestGotAdRewards();
    void requestWatchedAd();
    void generateSecret(long time, std::string& secret);
    /// Offers the reward of a video that was watched before the game ended.
    void checkUnclaimedAd();

    bool isImageAdAvailable();
    bool showImageAd();
    void trackImageAdView();
    void trackImageAdClick();
    void getImageAdConfigIfNeed();

protected:
    void onAdReminded(float);

private:
    /// All conditions but the number of the day's balloons.
    bool isAdAllowed(EAdVideoEnter enter);

    bool m_isVideoAdEnabled = true;
    engine::Ref<AdContext> m_adContext;
    engine::Ref<ImageAdContext> m_imageAdContext;
    std::unique_ptr<Zentik::IVideoAdProvider> m_provider;
    EAdVideoEnter m_enter = AdEnterNull; ///< what the video that plays was asked for
    engine::ScriptHandler m_finishHandler;
    std::function<void(unsigned long)> m_finishCallback;
    std::function<void(unsigned long)> m_playCallback;
};
