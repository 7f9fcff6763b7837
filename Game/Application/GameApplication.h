#pragma once

#include "Engine/Scene/Application.h"
#include "Framework/GameLoad/GameLoader.h"
#include "Game/Application/CComponentManager.h"
#include "Game/Application/IForcePostCallback.h"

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
    /// The scene that the player is on the way to. The next load, or the next return to the game, heeds it.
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
    /// Whether a return after a long pause may reload the farm. Off, it holds for one return.
    void setPerformResumeLightLoad(bool perform) override { m_performResumeLightLoad = perform; }

    // Loads. There is one at a time; a further one is refused.

    bool isOnLoading();
    QMGameLoader* getGameLoader() const { return m_gameLoader.get(); }
    void startNormalLoad();
    void startNormalLoadWithNewAccount();
    /// Fetches the state of the farm anew. The flag goes to the loading scene. False when it can't be now.
    bool startLightLoad(bool flag);
    void internalLightLoad();
    void startFishingLoad();
    void startNeighborLoad(const std::string& uid);
    void startFCVisitLoad(const std::string& id, int number, bool flag);
    void startEMartStrangerLoad(const std::string& uid, bool forcePost);
    void startSecondFarmLoad();
    void startThirdFarmLoad();
    void forceEndLoad();
    void endStep(Zentik::GameLoader* loader) override;
    void endProcess(Zentik::GameLoader* loader) override;
    void onForcePostFinished(int code) override;

    // What other parts of the game note here

    /// The channel that the game was got from; may be empty.
    std::string getChannel();
    virtual const std::string& getNeighborUidToVisit() const { return m_neighborUidToVisit; }
    virtual void setNeighborUidToVisit(const std::string& uid) { m_neighborUidToVisit = uid; }
    /// An entry of the farm contest.
    virtual const std::string& getFCVisitId() const { return m_fcVisitId; }
    virtual void setFCVisitId(const std::string& id) { m_fcVisitId = id; }
    /// A player from the market.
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
    /// The log-in panel shows: coming back to the game does as little as possible.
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

    // These take the loader over.

    void replaceLoader(QMGameLoader* loader);
    void startLoader(QMGameLoader* loader);
    void dropLoader();
    bool canStartLightLoad();
    /// Tells it to the log, too.
    bool isOnTheWayElsewhere(ShortcutLoad destination, const char* message) const;
    void completeLoad(int type);
    void reportTappedNotification();

    engine::Ref<QMGameLoader> m_gameLoader;
    bool m_performResumeLightLoad = true;
    bool m_fcVisitFlag = false;
    int m_fcVisitNumber = 0;
    bool m_isLaunched = false;
    time_t m_pauseTime = 0; ///< seconds since 1970; 0 while the game isn't paused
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
