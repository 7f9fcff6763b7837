#pragma once

#include "Engine/Base/Object.h"

namespace Zentik
{
class CCrashHandler;
class CDateTime;
class CErrorHandler;
class CIocContainer;
class CTrackingService;
class CWebServiceProxy;
class IApplication;
class IFileManager;
class IPlatform;

/// Makes the lower services. A subclass puts others in their place. The caller owns what it gets.
class CLibraryObjectFactory : public engine::Object
{
public:
    virtual CIocContainer* createIocContainer();
    virtual IPlatform* createPlatform();
    virtual IFileManager* createFileManager();
    virtual IApplication* createApplication();
    virtual CDateTime* createDateTime();
    virtual CCrashHandler* createCrashHandler();
    virtual CErrorHandler* createErrorHandler();
    virtual CWebServiceProxy* createWebServiceProxy();
    virtual CTrackingService* createTrackingService();
};
}
