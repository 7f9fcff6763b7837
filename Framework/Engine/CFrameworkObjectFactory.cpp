/*
 * Settles which concrete classes the framework uses by default on Android; callers see just the
 * types that the functions return. Nothing made here is recorded, so there is one copy of a
 * service only because CEngine stores it in a field. A direct call to createUserContext(), for
 * instance, gives a second object that getEngine()->getUserContext() knows nothing of. Where the
 * framework has no default, the result is either null or a dummy object, depending on the
 * function.
 */
#include "Framework/Engine/CFrameworkObjectFactory.h"

#include "Framework/Audio/CAudioPlayer.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUUIDService.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Device/CLocalNotificationCenter.h"
#include "Framework/Device/CMessageBox.h"
#include "Framework/Device/CPowerManagerAndroidImpl.h"
#include "Framework/Device/WebViewUtility.h"
#include "Framework/Diagnostic/CRLSLogFormatter.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/SocialNetwork/CDummySNSService.h"
#include "Framework/Support/CDummySupportService.h"
#include "Framework/Tracking/CEventWriterDelegate.h"
#include "Framework/UI/CUIContextAndroid.h"
#include "Library/Debugging/CAndroidCrashHandler.h"

namespace Zentik
{
CCrashHandler* CFrameworkObjectFactory::createCrashHandler()
{
    return new CAndroidCrashHandler;
}

// The token isn't used, hence no name for it. An override that does make a reporter receives it
// here.
ICrashReporter* CFrameworkObjectFactory::createTestFlight(const char*)
{
    return nullptr;
}

ICrashReporter* CFrameworkObjectFactory::createCrashlytics()
{
    return nullptr;
}

// Null stands for "no tracker", here and in the two functions below, so a caller must test the
// result before using it.
ITrackingConsumer* CFrameworkObjectFactory::createMixpanel(const char*)
{
    return nullptr;
}

ITrackingConsumer* CFrameworkObjectFactory::createAmazonAnalytics(const char*, const char*)
{
    return nullptr;
}

ITrackingConsumer* CFrameworkObjectFactory::createAdjust(const char*, const char*)
{
    return nullptr;
}

ILogFormatter* CFrameworkObjectFactory::createRLSLogFormatter()
{
    return new CRLSLogFormatter;
}

IEventWriterDelegate* CFrameworkObjectFactory::createEventWriterDelegate()
{
    return new CEventWriterDelegate;
}

CPowerManager* CFrameworkObjectFactory::createPowerManager()
{
    return new CPowerManagerAndroidImpl;
}

CLuaService* CFrameworkObjectFactory::createLuaService()
{
    return new CLuaService;
}

CAudioService* CFrameworkObjectFactory::createAudioService()
{
    // The object comes from a static function of CAudioService and not from new, so which class it
    // really has is settled there.
    return CAudioService::create();
}

IUUIDService* CFrameworkObjectFactory::createUUIDService()
{
    return new CUUIDService;
}

CUserContext* CFrameworkObjectFactory::createUserContext()
{
    return new CUserContext;
}

CAppContext* CFrameworkObjectFactory::createAppContext()
{
    return new CAppContext;
}

CDeviceContext* CFrameworkObjectFactory::createDeviceContext()
{
    return new CDeviceContext;
}

CUIContext* CFrameworkObjectFactory::createUIContext()
{
    return new CUIContextAndroid;
}

CLocalizationManager* CFrameworkObjectFactory::createLocalizationManager()
{
    return new CLocalizationManager;
}

CResourceManager* CFrameworkObjectFactory::createResourceManager()
{
    return new CResourceManager;
}

CEventCenter* CFrameworkObjectFactory::createEventCenter()
{
    return new CEventCenter;
}

ILocalNotificationCenter* CFrameworkObjectFactory::createLocalNotificationCenter()
{
    return new CLocalNotificationCenter;
}

IMessageBox* CFrameworkObjectFactory::createMessageBox()
{
    return new CMessageBox;
}

IWebViewUtility* CFrameworkObjectFactory::createWebViewUtility()
{
    return new WebViewUtility;
}

IAudioPlayer* CFrameworkObjectFactory::createAudioPlayer()
{
    return new CAudioPlayer;
}

// A dummy instead of null, so that CEngine::getSNSService() has an object to hand out even when
// the game's factory doesn't override this. The support service below is handled alike.
ISNSService* CFrameworkObjectFactory::createSNSService()
{
    return new CDummySNSService;
}

ISupportService* CFrameworkObjectFactory::createSupportService()
{
    return new CDummySupportService;
}
}
