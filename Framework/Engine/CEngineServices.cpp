#include "Framework/Audio/CAudioService.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Device/CPowerManager.h"
#include "Framework/Device/ILocalNotificationCenter.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/SocialNetwork/ISNSService.h"
#include "Framework/Support/ISupportService.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Library/Debugging/ILogFormatter.h"
#include "Library/Global/CIocContainer.h"

namespace Zentik
{
void CEngine::cleanup()
{
    deleteWriters();

    bool isDone;
    const auto destroy = [&](auto*& service)
    {
        isDone &= !service;
        deleteService(service, getIocContainer());
    };
    // While it is deleted, a service may ask once more for another one.
    do
    {
        isDone = true;
        destroy(m_powerManager);
        destroy(m_featureManager);
        destroy(m_luaService);
        destroy(m_eventCenter);
        destroy(m_audioService);
        destroy(m_localNotificationCenter);
        destroy(m_resourceManager);
        destroy(m_configurationManager);
        destroy(m_localizationManager);
        destroy(m_uiContext);
        destroy(m_graphicsContext);
        destroy(m_userContext);
        destroy(m_appContext);
        destroy(m_deviceContext);
    } while (!isDone);
    CLibraryGlobal::cleanup();
}

CFrameworkObjectFactory* CEngine::getFrameworkFactory() const
{
    return dynamic_cast<CFrameworkObjectFactory*>(getObjectFactory());
}

template <class T> T* CEngine::makeByFactory(T* (CFrameworkObjectFactory::*create)()) const
{
    CFrameworkObjectFactory* const factory = getFrameworkFactory();
    return factory ? (factory->*create)() : nullptr;
}

template <class T> T* CEngine::getOwn(T*& field)
{
    return getService(field, getIocContainer(), [] { return new T; });
}

template <class T> T* CEngine::getMade(T*& field, T* (CFrameworkObjectFactory::*create)())
{
    return getService(field, getIocContainer(), [&] { return makeByFactory(create); });
}

template <class T> T* CEngine::getLastingOwn(T*& field)
{
    return getService(field, getIocContainer(), [this] { return keep(new T); });
}

template <class T> T* CEngine::getLastingMade(T*& field, T* (CFrameworkObjectFactory::*create)())
{
    return getService(field, getIocContainer(), [&] { return keep(makeByFactory(create)); });
}

CDeviceContext* CEngine::getDeviceContext()
{
    return getOwn(m_deviceContext);
}

CAppContext* CEngine::getAppContext()
{
    return getMade(m_appContext, &CFrameworkObjectFactory::createAppContext);
}

CUserContext* CEngine::getUserContext()
{
    return getMade(m_userContext, &CFrameworkObjectFactory::createUserContext);
}

CGraphicsContext* CEngine::getGraphicsContext()
{
    return getOwn(m_graphicsContext);
}

CTextureManager* CEngine::getTextureManager()
{
    return getLastingOwn(m_textureManager);
}

CUIContext* CEngine::getUIContext()
{
    return getMade(m_uiContext, &CFrameworkObjectFactory::createUIContext);
}

CLayoutManager* CEngine::getLayoutManager()
{
    return getLastingOwn(m_layoutManager);
}

CLocalizationManager* CEngine::getLocalizationManager()
{
    return getMade(m_localizationManager, &CFrameworkObjectFactory::createLocalizationManager);
}

CResourceManager* CEngine::getResourceManager()
{
    return getMade(m_resourceManager, &CFrameworkObjectFactory::createResourceManager);
}

CConfigurationManager* CEngine::getConfigurationManager()
{
    return getOwn(m_configurationManager);
}

CSettingManager* CEngine::getSettingManager()
{
    return getLastingOwn(m_settingManager);
}

ILocalNotificationCenter* CEngine::getLocalNotificationCenter()
{
    return getMade(m_localNotificationCenter, &CFrameworkObjectFactory::createLocalNotificationCenter);
}

CAudioService* CEngine::getAudioService()
{
    return getMade(m_audioService, &CFrameworkObjectFactory::createAudioService);
}

CEventCenter* CEngine::getEventCenter()
{
    return getMade(m_eventCenter, &CFrameworkObjectFactory::createEventCenter);
}

CLuaService* CEngine::getLuaService()
{
    return getMade(m_luaService, &CFrameworkObjectFactory::createLuaService);
}

CFeatureManager* CEngine::getFeatureManager()
{
    return getOwn(m_featureManager);
}

CPowerManager* CEngine::getPowerManager()
{
    return getMade(m_powerManager, &CFrameworkObjectFactory::createPowerManager);
}

ISNSService* CEngine::getSNSService()
{
    return getLastingMade(m_snsService, &CFrameworkObjectFactory::createSNSService);
}

ISupportService* CEngine::getSupportService()
{
    return getLastingMade(m_supportService, &CFrameworkObjectFactory::createSupportService);
}
}
