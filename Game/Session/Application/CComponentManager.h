#pragma once

#include "Framework/Engine/CEngine.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Session/Application/CQMAppContext.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/CQMUserContext.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

namespace Zentik
{
class IAudioRecordPlayback;
class IWebViewUtility;
}

class CSessionManager;
class CWebContext;
class IOpenGraphService;

/// The game's engine object: sets up and owns its services.
class CComponentManager : public Zentik::CEngine
{
public:
    CComponentManager();

    bool init() override;
    void cleanup() override;
    void start() override;
    void pause() override;
    void resume() override;
    void stop() override;

    // What the game's own factory makes

    CQMAppContext* getAppContext() override;
    CQMUserContext* getUserContext() override;
    CQMLocalizationManager* getLocalizationManager() override;
    CQMResourceManager* getResourceManager() override;
    CQMEventCenter* getEventCenter() override;
    CQMLuaService* getLuaService() override;

    // What the framework doesn't know

    virtual IOpenGraphService* getOpenGraphService();
    virtual Zentik::IWebViewUtility* getWebViewUtility();
    virtual CWebContext* getWebContext();
    virtual CSessionManager* getSessionManager();
    /// Null: nothing records on this platform.
    virtual Zentik::IAudioRecordPlayback* getAudioRecordPlayback() { return nullptr; }

private:
    /// Gives every service its folders and files.
    void initComponents();
    void makeFolder(const std::string& path);
    /// Those who report installations and crashes.
    void addReporters();
    template <class T> void destroy(T*& service);

    IOpenGraphService* m_openGraphService = nullptr;
    Zentik::IWebViewUtility* m_webViewUtility = nullptr;
    CWebContext* m_webContext = nullptr;
    CSessionManager* m_sessionManager = nullptr;
};
