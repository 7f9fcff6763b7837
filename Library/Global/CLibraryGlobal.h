#pragma once

#include "Engine/Base/Object.h"

namespace Zentik
{
class CCrashHandler;
class CDateTime;
class CErrorHandler;
class CIocContainer;
class CLibraryObjectFactory;
class CProfiler;
class CTrackingService;
class CWebServiceProxy;
class IApplication;
class IFileManager;
class IPlatform;
class Logger;

/// Holds the services on which everything else rests, and the factory that makes them. Each is made when it is first
/// asked for. Main thread; other threads may only read what has been made.
class CLibraryGlobal
{
public:
    explicit CLibraryGlobal(CLibraryObjectFactory* factory = nullptr);
    virtual ~CLibraryGlobal();
    CLibraryGlobal(const CLibraryGlobal&) = delete;
    CLibraryGlobal& operator=(const CLibraryGlobal&) = delete;

    /// Installs the default factory unless there is one, then readies crash handler and files.
    virtual bool init();
    virtual void cleanup();

    /// The name of a log category, null for a number without one.
    virtual const char* getCategoryString(int category) const;

    virtual Logger* getDefaultLogger();
    virtual CProfiler* getProfiler();
    /// Null without a factory.
    virtual CIocContainer* getIocContainer();

    /// What is registered under the type wins over what the factory makes. Null without a factory.
    virtual IFileManager* getFileManager();
    virtual IPlatform* getPlatform();
    virtual IApplication* getApplication();
    virtual CDateTime* getDateTime();
    virtual CTrackingService* getTrackingService();
    virtual CCrashHandler* getCrashHandler();
    virtual CErrorHandler* getErrorHandler();
    virtual CWebServiceProxy* getWebServiceProxy();

    virtual CLibraryObjectFactory* getObjectFactory() const;
    /// Only what is made from now on comes from the new factory.
    virtual void setObjectFactory(CLibraryObjectFactory* factory);

    /// Becomes the holder of the process, and goes on with the services of an earlier one.
    void install();
    /// Whether it is a CEngine.
    bool isEngine() const { return m_isEngine; }

protected:
    /// The crash handler if there is one already.
    CCrashHandler* getExistingCrashHandler() const { return m_services.crashHandler; }

    bool m_isEngine = false;

private:
    struct Services
    {
        bool operator==(const Services&) const = default;

        CProfiler* profiler = nullptr;
        CIocContainer* iocContainer = nullptr;
        IFileManager* fileManager = nullptr;
        IPlatform* platform = nullptr;
        IApplication* application = nullptr;
        CDateTime* dateTime = nullptr;
        CTrackingService* trackingService = nullptr;
        CCrashHandler* crashHandler = nullptr;
        CErrorHandler* errorHandler = nullptr;
        CWebServiceProxy* webServiceProxy = nullptr;
        Logger* defaultLogger = nullptr;
    };
    template <class T> T* getMade(T*& field, T* (CLibraryObjectFactory::*create)());
    void deleteServices();

    Services m_services;
    engine::Ref<CLibraryObjectFactory> m_factory;
};

/// The holder of the process, the same object as the engine. The application installs itself when it is constructed.
extern CLibraryGlobal* g_pLibraryGlobal;

/// Makes a holder without a factory when none is installed yet.
CLibraryGlobal* getLibraryGlobal();
}
