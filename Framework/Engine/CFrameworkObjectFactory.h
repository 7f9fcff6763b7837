/*
 * Lists what a factory can be asked to make, with a virtual function for each kind, so that a
 * derived factory can replace single defaults and inherit the rest. CEngine reaches it by a
 * dynamic_cast of the installed factory and calls several of these functions through member
 * pointers.
 */
#pragma once

#include "Library/Global/CLibraryObjectFactory.h"

namespace Zentik
{
class CAppContext;
class CAudioService;
class CDeviceContext;
class CEventCenter;
class CLocalizationManager;
class CLuaService;
class CPowerManager;
class CResourceManager;
class CUIContext;
class CUserContext;
class IAudioPlayer;
class ICrashReporter;
class IEventWriterDelegate;
class ILocalNotificationCenter;
class ILogFormatter;
class IMessageBox;
class ISNSService;
class ISupportService;
class ITrackingConsumer;
class IUUIDService;
class IWebViewUtility;

/// Makes the framework's default for every service. The game derives its own factory from it. The caller owns what it
/// gets, which is null where the framework has nothing of the kind.
class CFrameworkObjectFactory : public CLibraryObjectFactory
{
public:
    CCrashHandler* createCrashHandler() override;

    virtual ICrashReporter* createTestFlight(const char* token);
    virtual ICrashReporter* createCrashlytics();
    virtual ITrackingConsumer* createMixpanel(const char* token);
    virtual ITrackingConsumer* createAmazonAnalytics(const char* key, const char* secret);
    virtual ITrackingConsumer* createAdjust(const char* token, const char* environment);
    virtual ILogFormatter* createRLSLogFormatter();
    virtual IEventWriterDelegate* createEventWriterDelegate();
    // CEngine::get() takes this as a T* (CFrameworkObjectFactory::*)() with the same T as the
    // engine's field. Another return type, a parameter or a const would no longer fit. The same
    // holds for the other functions handed to get().
    virtual CPowerManager* createPowerManager();
    virtual CLuaService* createLuaService();
    virtual CAudioService* createAudioService();
    virtual IUUIDService* createUUIDService();
    virtual CUserContext* createUserContext();
    virtual CAppContext* createAppContext();
    virtual CDeviceContext* createDeviceContext();
    virtual CUIContext* createUIContext();
    virtual CLocalizationManager* createLocalizationManager();
    virtual CResourceManager* createResourceManager();
    virtual CEventCenter* createEventCenter();
    virtual ILocalNotificationCenter* createLocalNotificationCenter();
    virtual IMessageBox* createMessageBox();
    virtual IWebViewUtility* createWebViewUtility();
    virtual IAudioPlayer* createAudioPlayer();
    virtual ISNSService* createSNSService();
    virtual ISupportService* createSupportService();
};
}
