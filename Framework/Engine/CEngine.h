#pragma once

#include "Library/Global/CLibraryGlobal.h"

#include <memory>
#include <vector>

namespace Zentik
{
class CAppContext;
class CAudioService;
class CConfigurationManager;
class CDeviceContext;
class CEventCenter;
class CFeatureManager;
class CFrameworkObjectFactory;
class CGraphicsContext;
class CLayoutManager;
class CLocalizationManager;
class CLuaService;
class CPowerManager;
class CResourceManager;
class CSettingManager;
class CTextureManager;
class CTSDBEventWriter;
class CUIContext;
class CUserContext;
class ILocalNotificationCenter;
class ISNSService;
class ISupportService;
class ITrackingConsumer;
class RLSLogWriter;

/// The one object through which framework and game reach their services, and which starts and stops them. A service is
/// made when it is first asked for: what is registered under its type wins, else the factory makes it.
/// Main thread; other threads may only read what has been made.
class CEngine : public CLibraryGlobal
{
public:
    explicit CEngine(CFrameworkObjectFactory* factory = nullptr);
    ~CEngine() override;

    bool init() override;
    /// Deletes the services. Some stay for those who still hold them, and go with the engine itself.
    void cleanup() override;

    virtual void start();
    virtual void pause();
    virtual void resume();
    virtual void stop();

    /// Whether the farm may be reloaded when the player next comes back. Only the game's own engine object reloads.
    virtual void setPerformResumeLightLoad(bool) {}

    virtual CDeviceContext* getDeviceContext();
    virtual CAppContext* getAppContext();
    virtual CUserContext* getUserContext();
    virtual CGraphicsContext* getGraphicsContext();
    virtual CTextureManager* getTextureManager();
    virtual CUIContext* getUIContext();
    virtual CLayoutManager* getLayoutManager();
    virtual CLocalizationManager* getLocalizationManager();
    virtual CResourceManager* getResourceManager();
    virtual CConfigurationManager* getConfigurationManager();
    virtual CSettingManager* getSettingManager();
    virtual ILocalNotificationCenter* getLocalNotificationCenter();
    virtual CAudioService* getAudioService();
    virtual CEventCenter* getEventCenter();
    virtual CLuaService* getLuaService();
    virtual CFeatureManager* getFeatureManager();
    virtual CPowerManager* getPowerManager();
    virtual ISNSService* getSNSService();
    virtual ISupportService* getSupportService();

    /// The object factory, null when it makes only the lower services.
    CFrameworkObjectFactory* getFrameworkFactory() const;

    /// Begins to send log lines to the log service, or changes how. Nothing happens without URL, key or alias.
    /// The level is "fatal", "error", "warning", "info" or "debug".
    void initRLSLog(const char* serviceURL, const char* signingKey, const char* alias, const char* appCategory,
                    const char* level);
    void setEnableRLSTrace(bool enabled);
    bool isEnableRLSTrace() const;

    /// Begins to send events to the game server as metrics, or changes how.
    void initTSDBEventWriter(const char* serverUri, bool enabled);

    /// Puts another analytics tracker in the place of the present one, or none for an empty token.
    void initMixpanel(const char* token);

private:
    /// Until when a service lives that is made here.
    enum class Until
    {
        Cleanup,
        End ///< of the engine
    };
    /// Without a function of the factory, the engine makes the service itself.
    template <Until until = Until::Cleanup, class T>
    T* get(T*& field, T* (CFrameworkObjectFactory::*create)() = nullptr);
    /// For objects that live as long as the engine.
    template <class T> T* keep(T* fresh)
    {
        if (fresh)
            m_lasting.push_back(std::shared_ptr<T>(fresh));
        return fresh;
    }
    void deleteWriters();

    CDeviceContext* m_deviceContext = nullptr;
    CAppContext* m_appContext = nullptr;
    CUserContext* m_userContext = nullptr;
    CGraphicsContext* m_graphicsContext = nullptr;
    CTextureManager* m_textureManager = nullptr;
    CUIContext* m_uiContext = nullptr;
    CLayoutManager* m_layoutManager = nullptr;
    CLocalizationManager* m_localizationManager = nullptr;
    CResourceManager* m_resourceManager = nullptr;
    CConfigurationManager* m_configurationManager = nullptr;
    CSettingManager* m_settingManager = nullptr;
    ILocalNotificationCenter* m_localNotificationCenter = nullptr;
    CAudioService* m_audioService = nullptr;
    CEventCenter* m_eventCenter = nullptr;
    CLuaService* m_luaService = nullptr;
    CFeatureManager* m_featureManager = nullptr;
    CPowerManager* m_powerManager = nullptr;
    ISNSService* m_snsService = nullptr;
    ISupportService* m_supportService = nullptr;
    RLSLogWriter* m_rlsLogWriter = nullptr;
    CTSDBEventWriter* m_eventWriter = nullptr;
    ITrackingConsumer* m_mixpanel = nullptr;

    std::vector<std::shared_ptr<void>> m_lasting; ///< what was made here and cleanup() leaves
};

/// The engine object of the process. Made without a factory when none is installed yet.
CEngine* getEngine();
}
