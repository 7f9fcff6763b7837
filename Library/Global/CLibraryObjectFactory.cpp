/*
 * Ties the service interfaces to the concrete classes used on Android, so that callers need only
 * the interfaces. Nothing is kept here: each call gives a new object. CLibraryGlobal calls these
 * methods when both its field and its container are empty, and deletes the results in cleanup().
 */
#include "Library/Global/CLibraryObjectFactory.h"

#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Files/CFileManager.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Platform/CAndroidPlatform.h"
#include "Library/Platform/CApplication.h"
#include "Library/Platform/CDateTimeAndroid.h"
#include "Library/Tracking/CTrackingService.h"

namespace Zentik
{
// The other services are looked up through the container, so CLibraryGlobal asks for it before it
// makes them. It isn't registered in itself.
CIocContainer* CLibraryObjectFactory::createIocContainer()
{
    return new CIocContainer;
}

IPlatform* CLibraryObjectFactory::createPlatform()
{
    return new CAndroidPlatform;
}

IFileManager* CLibraryObjectFactory::createFileManager()
{
    return new CFileManager;
}

IApplication* CLibraryObjectFactory::createApplication()
{
    return new CApplication;
}

CDateTime* CLibraryObjectFactory::createDateTime()
{
    return new CDateTimeAndroid;
}

CCrashHandler* CLibraryObjectFactory::createCrashHandler()
{
    return new CCrashHandler;
}

CErrorHandler* CLibraryObjectFactory::createErrorHandler()
{
    return new CErrorHandler;
}

CWebServiceProxy* CLibraryObjectFactory::createWebServiceProxy()
{
    return new CWebServiceProxy;
}

CTrackingService* CLibraryObjectFactory::createTrackingService()
{
    return new CTrackingService;
}
}
