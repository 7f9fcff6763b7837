/*
 * Keeps one set of services behind a process-wide pointer and makes them on demand. The getters
 * built on getMade() look in their field, then in the container, and then ask the factory, so
 * without a factory they can give null. install() carries the services over from an earlier
 * holder, and cleanup() deletes them before it lets go of the factory.
 */
#include "Library/Global/CLibraryGlobal.h"

#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Global/CLibraryObjectFactory.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Platform/CDateTime.h"
#include "Library/Platform/IApplication.h"
#include "Library/Platform/IPlatform.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Profiling/CProfiler.h"
#include "Library/Tracking/CTrackingService.h"
#include "Library/Util/Lasting.h"

namespace Zentik
{
namespace
{
constexpr size_t logLineSize = 16384;

constinit Lasting<CLibraryGlobal> fallback;
}

// Set before any code runs, so no later initializer can wipe out a holder that a static
// constructor has installed.
constinit CLibraryGlobal* g_pLibraryGlobal = nullptr;

CLibraryGlobal* getLibraryGlobal()
{
    if (!g_pLibraryGlobal)
        fallback->install();
    return g_pLibraryGlobal;
}

CLibraryGlobal::CLibraryGlobal(CLibraryObjectFactory* factory) : m_factory(factory) {}

CLibraryGlobal::~CLibraryGlobal()
{
    CLibraryGlobal::cleanup();
    if (g_pLibraryGlobal == this)
        g_pLibraryGlobal = nullptr;
}

void CLibraryGlobal::install()
{
    CLibraryGlobal* const earlier = std::exchange(g_pLibraryGlobal, this);
    if (!earlier || earlier == this)
        return;
    // Swapping rather than copying keeps a single owner for each pointer, so the earlier holder's
    // cleanup() can't delete a service that is in use here.
    std::swap(m_services, earlier->m_services);
    // A factory given to this holder wins; the earlier one only fills a gap.
    if (!m_factory)
        std::swap(m_factory, earlier->m_factory);
}

bool CLibraryGlobal::init()
{
    // Has to come first: getCrashHandler() and getFileManager() are used below without a null
    // check, and they need a factory to make anything.
    if (!m_factory)
        m_factory = engine::Ref<CLibraryObjectFactory>::adopt(new CLibraryObjectFactory);

    const CPerfEnterExit scope("CLibraryGlobal::init");
    getCrashHandler()->install();
    getFileManager()->init();
    return true;
}

void CLibraryGlobal::cleanup()
{
    if (m_services.crashHandler)
        m_services.crashHandler->uninstall();
    // While it is deleted, a service may ask once more for another one.
    while (m_services != Services())
        deleteServices();
    // The factory goes last, because a getter called by a dying service may still need it to make
    // another one.
    m_factory = nullptr;
}

void CLibraryGlobal::deleteServices()
{
    // deleteService() clears the field before it deletes, so a getter called from a destructor may
    // fill the field again. The container is read anew for each service: once it is gone itself,
    // the ones after it skip the removal.
    const auto destroy = [this](auto*& service) { deleteService(service, m_services.iocContainer); };
    destroy(m_services.dateTime);
    destroy(m_services.application);
    destroy(m_services.fileManager);
    destroy(m_services.platform);
    destroy(m_services.iocContainer);
    destroy(m_services.webServiceProxy);
    destroy(m_services.profiler);
    destroy(m_services.trackingService);
    destroy(m_services.defaultLogger);
    destroy(m_services.errorHandler);
    destroy(m_services.crashHandler);
}

const char* CLibraryGlobal::getCategoryString(int category) const
{
    return LogCategory::getName(category);
}

Logger* CLibraryGlobal::getDefaultLogger()
{
    // Needs neither container nor factory, so the fallback holder can have a logger too.
    if (!m_services.defaultLogger)
    {
        m_services.defaultLogger = new Logger;
        m_services.defaultLogger->init(logLineSize);
    }
    return m_services.defaultLogger;
}

CProfiler* CLibraryGlobal::getProfiler()
{
    return getService(m_services.profiler, getIocContainer(), [] { return new CProfiler; });
}

CIocContainer* CLibraryGlobal::getIocContainer()
{
    if (!m_services.iocContainer && m_factory)
        m_services.iocContainer = m_factory->createIocContainer();
    return m_services.iocContainer;
}

// A null result isn't registered and leaves the field empty, so a later call tries again once
// there is a factory. A service found in the container lands in the field as well, and cleanup()
// then deletes it.
template <class T> T* CLibraryGlobal::getMade(T*& field, T* (CLibraryObjectFactory::*create)())
{
    return getService(field, getIocContainer(), [&] { return m_factory ? (m_factory->*create)() : nullptr; });
}

IFileManager* CLibraryGlobal::getFileManager()
{
    return getMade(m_services.fileManager, &CLibraryObjectFactory::createFileManager);
}

IPlatform* CLibraryGlobal::getPlatform()
{
    return getMade(m_services.platform, &CLibraryObjectFactory::createPlatform);
}

IApplication* CLibraryGlobal::getApplication()
{
    return getMade(m_services.application, &CLibraryObjectFactory::createApplication);
}

CDateTime* CLibraryGlobal::getDateTime()
{
    return getMade(m_services.dateTime, &CLibraryObjectFactory::createDateTime);
}

CTrackingService* CLibraryGlobal::getTrackingService()
{
    return getMade(m_services.trackingService, &CLibraryObjectFactory::createTrackingService);
}

CCrashHandler* CLibraryGlobal::getCrashHandler()
{
    return getMade(m_services.crashHandler, &CLibraryObjectFactory::createCrashHandler);
}

CErrorHandler* CLibraryGlobal::getErrorHandler()
{
    return getMade(m_services.errorHandler, &CLibraryObjectFactory::createErrorHandler);
}

CWebServiceProxy* CLibraryGlobal::getWebServiceProxy()
{
    return getMade(m_services.webServiceProxy, &CLibraryObjectFactory::createWebServiceProxy);
}

CLibraryObjectFactory* CLibraryGlobal::getObjectFactory() const
{
    return m_factory;
}

void CLibraryGlobal::setObjectFactory(CLibraryObjectFactory* factory)
{
    m_factory = factory;
}
}
