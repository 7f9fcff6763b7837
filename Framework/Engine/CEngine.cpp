/*
 * Runs the application's services through their life: setup, start, pause, resume and stop, and
 * attaches the optional writers for logs and tracking events. The services come from the base
 * class or are singletons, while the engine itself holds pointers to the writers it adds as
 * consumers. Each writer can be set up again while running, and all of them are removed when the
 * engine is destroyed. Callers reach the engine through getEngine(), which installs a fallback
 * where no engine is in place.
 */
#include "Framework/Engine/CEngine.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Log.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Device/CPowerManager.h"
#include "Framework/Diagnostic/RLSLogWriter.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Tracking/CTSDBEventWriter.h"
#include "Framework/UI/CUIContext.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/ILogFormatter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Lasting.h"

#include <string_view>

namespace Zentik
{
namespace
{
constinit Lasting<CEngine> fallback;

/// Only the beginning of the name counts.
LogSeverity getLogLevel(const char* name)
{
    // The order must be that of the severities from LogFatal on, as the level serves as the index.
    // "debugging" gives LogDebug; null or an unknown name gives LogWarning.
    constexpr std::string_view names[] = {"fatal", "error", "warning", "info", "debug"};
    const std::string_view text = name ? name : "";
    for (int level = LogFatal; level <= LogDebug; ++level)
        if (text.starts_with(names[level]))
            return static_cast<LogSeverity>(level);
    return LogWarning;
}
}

CEngine* getEngine()
{
    // The cast below holds only for an engine, so a missing global or a plain library one makes
    // the fallback step in first.
    if (!g_pLibraryGlobal || !g_pLibraryGlobal->isEngine())
        fallback->install();
    return static_cast<CEngine*>(g_pLibraryGlobal);
}

CEngine::CEngine(CFrameworkObjectFactory* factory) : CLibraryGlobal(factory)
{
    m_isEngine = true;
}

CEngine::~CEngine()
{
    // The writers must go while the engine's members still exist. Clearing the flag then stops
    // getEngine() from casting an object of which only the base part is left.
    deleteWriters();
    m_isEngine = false;
}

bool CEngine::init()
{
    // A factory given to the constructor stays; the default one must be in place before the base
    // class sets itself up.
    if (!getObjectFactory())
        setObjectFactory(engine::Ref<CFrameworkObjectFactory>::adopt(new CFrameworkObjectFactory));

    const CPerfEnterExit scope("CEngine::init");
    return CLibraryGlobal::init();
}

void CEngine::start()
{
    const CPerfEnterExit scope("CEngine::start");
    // The pool starts before the services and stop() ends it after them, so it is there for their
    // whole run.
    QMThreadPool::Start(true);
    QMHttpClient::instance()->init();
    getTrackingService()->start();
    getPowerManager()->start();

    getAppContext()->dump();
    getDeviceContext()->dump();
    getUserContext()->dump();
    getGraphicsContext()->dump();
    getUIContext()->dump();
    getResourceManager()->dump();
}

void CEngine::pause()
{
    const CPerfEnterExit scope("CEngine::pause");
    getPowerManager()->pause();
    // A phone may end a paused application without further notice, so settings and version
    // information are saved here and not left to stop().
    getUserContext()->getUserDefault()->flush();
    getAudioService()->pauseFromEngine();
    getResourceManager()->saveLocalVersionInfo();
    getTrackingService()->pause();
    QMHttpClient::instance()->pause();
    MessageHub::instance()->pause();
}

void CEngine::resume()
{
    const CPerfEnterExit scope("CEngine::resume");
    getAudioService()->resumeFromeEngine();
    getPowerManager()->resume();
    getTrackingService()->resume();
    QMHttpClient::instance()->resume();
}

void CEngine::stop()
{
    const CPerfEnterExit scope("CEngine::stop");
    getPowerManager()->stop();
    if (CCrashHandler* const crashHandler = getExistingCrashHandler())
        crashHandler->uninstall();
    getTrackingService()->stop();
    QMThreadPool::Stop();
}

void CEngine::initRLSLog(const char* serviceURL, const char* signingKey, const char* alias, const char* appCategory,
                         const char* level)
{
    if (CStringHelper::isNullOrEmpty(serviceURL) || CStringHelper::isNullOrEmpty(signingKey) ||
        CStringHelper::isNullOrEmpty(alias))
        return;

    // A repeated call only passes new values to init(). The formatter and the level stay, and the
    // writer is not added to its consumers twice.
    const bool isNew = !m_rlsLogWriter;
    if (isNew)
        m_rlsLogWriter = new RLSLogWriter;
    m_rlsLogWriter->init(serviceURL, signingKey, alias, appCategory, getDefaultLogger()->getCacheRootPath().c_str());
    if (!isNew)
        return;

    if (CFrameworkObjectFactory* const factory = getFrameworkFactory())
        m_rlsLogWriter->setLogFormatter(keep(factory->createRLSLogFormatter()));
    m_rlsLogWriter->setLogLevel(getLogLevel(level));
    // Must come before the writer gets lines from the logger, as it replaces the pending lines in
    // memory with those of the file.
    m_rlsLogWriter->postPendingLogs();
    getDefaultLogger()->addConsumer(m_rlsLogWriter);
    getCrashHandler()->addConsumer(m_rlsLogWriter);
    // Comes last, so that the writer is already among the crash handler's consumers when the
    // reports go out.
    getCrashHandler()->uploadCrashReport();
}

void CEngine::setEnableRLSTrace(bool enabled)
{
    if (m_rlsLogWriter)
        m_rlsLogWriter->setTraceEnabled(enabled);
}

bool CEngine::isEnableRLSTrace() const
{
    return m_rlsLogWriter && m_rlsLogWriter->getTraceEnabled();
}

void CEngine::initTSDBEventWriter(const char* serverUri, bool enabled)
{
    constexpr int line = 130; ///< by which the logs of all versions name this place
    if (CStringHelper::isNullOrEmpty(serverUri))
        engine::reportAssertion("Framework/Engine/Engine", "initTSDBEventWriter", line);

    // The writer and its delegate are made once; later calls change only the address and whether
    // it is enabled.
    if (!m_eventWriter)
    {
        m_eventWriter = new CTSDBEventWriter;
        if (CFrameworkObjectFactory* const factory = getFrameworkFactory())
            m_eventWriter->setDelegate(keep(factory->createEventWriterDelegate()));
        getTrackingService()->addConsumer(m_eventWriter);
    }
    m_eventWriter->setServerUri(serverUri);
    m_eventWriter->setEnabled(enabled);
}

void CEngine::initMixpanel(const char* token)
{
    // The old consumer goes first, whatever the new token is. A null or empty token therefore just
    // switches the service off, which deleteWriters() uses.
    if (m_mixpanel)
        getTrackingService()->deleteConsumer(std::exchange(m_mixpanel, nullptr));
    CFrameworkObjectFactory* const factory = getFrameworkFactory();
    if (CStringHelper::isNullOrEmpty(token) || !factory)
        return;
    m_mixpanel = factory->createMixpanel(token);
    if (m_mixpanel)
        getTrackingService()->addConsumer(m_mixpanel);
}

// The log writer stands in two owning sets. The writers go before the services that they describe in their lines.
void CEngine::deleteWriters()
{
    if (m_rlsLogWriter)
    {
        // The crash handler lets go first, so it holds no pointer to the writer when the logger
        // deletes it. The writer's destructor then saves its pending lines.
        getCrashHandler()->removeConsumer(m_rlsLogWriter);
        getDefaultLogger()->deleteConsumer(std::exchange(m_rlsLogWriter, nullptr));
    }
    if (m_eventWriter)
        getTrackingService()->deleteConsumer(std::exchange(m_eventWriter, nullptr));
    initMixpanel(nullptr);
}
}
