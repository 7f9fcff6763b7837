#pragma once

#include "Engine/Scene/Application.h"
#include "Framework/GameLoad/GameLoader.h"
#include "Game/Session/Application/CComponentManager.h"
#include "Game/Session/Application/IForcePostCallback.h"

#include <ctime>
#include <string>

class QMGameLoader;

/// The one application object: starts, pauses, resumes and loads the game. It stands as soon as the library is loaded.
class GameApplication : public engine::Application,
                        public CComponentManager,
                        public Zentik::GameLoaderDelegate,
                        public IForcePostCallback
{
public:
    /// The scene that the player is on the way to. The next load, or the next return to the game, leads there.
    enum ShortcutLoad : int
    {
        ShortcutLoadNone = -1,
        ShortcutLoadSecondFarm = 0,
        ShortcutLoadFishing = 1, ///< the farm has no view yet and builds it behind the fishing scene
        ShortcutLoadThirdFarm = 2,
        ShortcutLoadSecondFarmOnResume = 3,
        ShortcutLoadStayHome = 4 ///< coming back reloads nothing
    };

    GameApplication();
    ~GameApplication() override;

    // The life of the program

    bool onLaunched() override;
    void onBackground() override;
    void onForeground() override;
    void onInactive() override;
    void onActive() override;
    void onTerminate() override;
    void onLocalNotification(const std::string& text) override;
    void onMemoryWarning() override;

    bool init() override;
    void start() override;
    void pause() override;
    void resume() override;
    void stop() override;
    bool isLaunched() const { return m_isLaunched; }
    /// Whether the farm may be reloaded when the player returns after a long pause. False counts for the next return
    /// only.
    void setPerformResumeLightLoad(bool perform) override { m_performResumeLightLoad = perform; }

    // Loads. There is one at a time; a further one is refused.

    bool isOnLoading();
    QMGameLoader* getGameLoader() const { return m_gameLoader.get(); }
    void startNormalLoad();
    void startNormalLoadWithNewAccount();
    /// Loads everything as at the start of the game. No other load goes on.
    void startAnew();
    /// Ends a load that leads elsewhere, and loads the own farm.
    void returnHome();
    /// Fetches the state of the farm anew. False when no load can begin now.
    bool startLightLoad(bool showImageAd);
    void internalLightLoad();
    void startFishingLoad();
    void startNeighborLoad(const std::string& uid);
    /// Visits an entry of the farm contest. The number is the contest's; the flag says that the player comes from its
    /// ranking.
    void startFCVisitLoad(const std::string& id, int number, bool flag);
    void startEMartStrangerLoad(const std::string& uid, bool forcePost);
    void startSecondFarmLoad();
    void startThirdFarmLoad();
    void forceEndLoad();
    /// Begins the running load anew from its first step. Nothing happens without one.
    void restartLoad();
    void endStep(Zentik::GameLoader* loader) override;
    void endProcess(Zentik::GameLoader* loader) override;
    void onForcePostFinished(int code, bool isSaved) override;

    // Values that other parts of the game leave here for each other

    /// The channel that the game was got from; may be empty.
    std::string getChannel();
    virtual const std::string& getNeighborUidToVisit() const { return m_neighborUidToVisit; }
    virtual void setNeighborUidToVisit(const std::string& uid) { m_neighborUidToVisit = uid; }
    /// The id of the farm contest's entry that the player visits.
    virtual const std::string& getFCVisitId() const { return m_fcVisitId; }
    virtual void setFCVisitId(const std::string& id) { m_fcVisitId = id; }
    /// The id of the player from the market whose farm is visited.
    virtual const std::string& getEMartStrangerUid() const { return m_eMartStrangerUid; }
    virtual void setEMartStrangerUid(const std::string& uid) { m_eMartStrangerUid = uid; }
    virtual bool getIsLightLoadByResume() const { return m_isLightLoadByResume; }
    virtual void setIsLightLoadByResume(bool is) { m_isLightLoadByResume = is; }
    virtual bool getIsFirstLoadingFinished() const { return m_isFirstLoadingFinished; }
    virtual void setIsFirstLoadingFinished(bool is) { m_isFirstLoadingFinished = is; }
    virtual time_t getLastLoadingTime() const { return m_lastLoadingTime; }
    virtual void setLastLoadingTime(time_t seconds) { m_lastLoadingTime = seconds; }
    virtual ShortcutLoad getShortcutLoad() const { return m_shortcutLoad; }
    virtual void setShortcutLoad(ShortcutLoad scene) { m_shortcutLoad = scene; }
    /// True while the log-in panel shows. The game then does as little as possible when it comes to the foreground.
    void setOnLoginLayer(bool is) { m_onLoginLayer = is; }

    // What brought the player here

    /// The link that opened the game.
    virtual std::string getOpenUrl() const { return m_openUrl; }
    virtual void setOpenUrl(const std::string& url) { m_openUrl = url; }
    /// A decoded value of its query; empty when there is none.
    std::string getOpenUrlQueryValue(const std::string& key) const;
    /// These report the tap on a notification to the server.
    void recordLocalNotification();
    void recordRemoteNotification();

    static bool s_launched; ///< the tap started the game, and didn't only bring it back
    static std::string s_localNotifType;
    static std::string s_localMessage;
    static std::string s_remoteMessage;
    static std::string s_remoteExtra;

private:
    void initEngine();
    void checkVersion();
    void resumeAfterLongPause();
    void resumeAfterShortPause(float seconds);

    // These own the loader from now on.

    void replaceLoader(QMGameLoader* loader);
    void startLoader(QMGameLoader* loader);
    void dropLoader();
    bool canStartLightLoad();
    /// Also logs the message when it is true.
    bool isOnTheWayElsewhere(ShortcutLoad destination, const char* message) const;
    void completeLoad(int type);
    void reportTappedNotification();

    engine::Ref<QMGameLoader> m_gameLoader;
    bool m_performResumeLightLoad = true;
    bool m_fcVisitFlag = false;
    int m_fcVisitNumber = 0;
    bool m_isLaunched = false;
    time_t m_pauseTime = 0; ///< seconds of SteadyClock; 0 while the game isn't paused
    bool m_onLoginLayer = false;
    std::string m_neighborUidToVisit;
    std::string m_fcVisitId;
    std::string m_eMartStrangerUid;
    bool m_isLightLoadByResume = false;
    bool m_isFirstLoadingFinished = false;
    time_t m_lastLoadingTime;
    ShortcutLoad m_shortcutLoad = ShortcutLoadNone;
    std::string m_openUrl;
};

/// The application object, from anywhere in the game.
GameApplication* getApp();
