/*
 * Hands out the engine's services, makes them on demand and takes them down again. Each getter
 * passes its own field to get(), with a factory function where one is to be used, and get() gives
 * getService the field, the container and a way to make the object. The fields are the shared
 * state: cleanup() works through those that live until then, while what is made with Until::End is
 * held in m_lasting and stays. A getter called during cleanup() may fill its field again, so the
 * teardown repeats until it finds nothing.
 */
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

#include <type_traits>

namespace Zentik
{
void CEngine::cleanup()
{
    deleteWriters();

    bool isDone;
    const auto destroy = [&](auto*& service)
    {
        // Tested before the deletion, so a pass that still met a service is followed by another.
        // If deleting m_resourceManager brings m_eventCenter back, the second pass deletes it, and
        // the third finds every field null and ends the loop.
        isDone &= !service;
        deleteService(service, getIocContainer());
    };
    // While it is deleted, a service may ask once more for another one.
    do
    {
        isDone = true;
        // The texture, layout and setting managers and the SNS and support services must stay out
        // of this list: what get() makes for them belongs to m_lasting, and deleting it here would
        // free it twice.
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
    // The inherited part goes last, because every deletion above still asks it for the container.
    CLibraryGlobal::cleanup();
}

CFrameworkObjectFactory* CEngine::getFrameworkFactory() const
{
    return dynamic_cast<CFrameworkObjectFactory*>(getObjectFactory());
}

template <CEngine::Until until, class T> T* CEngine::get(T*& field, T* (CFrameworkObjectFactory::*create)())
{
    const auto make = [&]() -> T*
    {
        // An abstract T can't be made with new, and without "if constexpr" the line wouldn't
        // compile for it. Such a service needs a factory function.
        if constexpr (!std::is_abstract_v<T>)
            if (!create)
                return new T;
        // The call through the member pointer is virtual, so an override in the game's factory
        // makes the object. Without a framework factory the result is null, which keep() passes on
        // without storing it.
        CFrameworkObjectFactory* const factory = getFrameworkFactory();
        return factory ? (factory->*create)() : nullptr;
    };
    return getService(field, getIocContainer(), [&] { return until == Until::End ? keep(make()) : make(); });
}

CDeviceContext* CEngine::getDeviceContext()
{
    return get(m_deviceContext);
}

CAppContext* CEngine::getAppContext()
{
    return get(m_appContext, &CFrameworkObjectFactory::createAppContext);
}

CUserContext* CEngine::getUserContext()
{
    return get(m_userContext, &CFrameworkObjectFactory::createUserContext);
}

CGraphicsContext* CEngine::getGraphicsContext()
{
    return get(m_graphicsContext);
}

CTextureManager* CEngine::getTextureManager()
{
    return get<Until::End>(m_textureManager);
}

CUIContext* CEngine::getUIContext()
{
    return get(m_uiContext, &CFrameworkObjectFactory::createUIContext);
}

CLayoutManager* CEngine::getLayoutManager()
{
    return get<Until::End>(m_layoutManager);
}

CLocalizationManager* CEngine::getLocalizationManager()
{
    return get(m_localizationManager, &CFrameworkObjectFactory::createLocalizationManager);
}

CResourceManager* CEngine::getResourceManager()
{
    return get(m_resourceManager, &CFrameworkObjectFactory::createResourceManager);
}

CConfigurationManager* CEngine::getConfigurationManager()
{
    return get(m_configurationManager);
}

CSettingManager* CEngine::getSettingManager()
{
    return get<Until::End>(m_settingManager);
}

ILocalNotificationCenter* CEngine::getLocalNotificationCenter()
{
    return get(m_localNotificationCenter, &CFrameworkObjectFactory::createLocalNotificationCenter);
}

CAudioService* CEngine::getAudioService()
{
    return get(m_audioService, &CFrameworkObjectFactory::createAudioService);
}

CEventCenter* CEngine::getEventCenter()
{
    return get(m_eventCenter, &CFrameworkObjectFactory::createEventCenter);
}

CLuaService* CEngine::getLuaService()
{
    return get(m_luaService, &CFrameworkObjectFactory::createLuaService);
}

CFeatureManager* CEngine::getFeatureManager()
{
    return get(m_featureManager);
}

CPowerManager* CEngine::getPowerManager()
{
    return get(m_powerManager, &CFrameworkObjectFactory::createPowerManager);
}

ISNSService* CEngine::getSNSService()
{
    return get<Until::End>(m_snsService, &CFrameworkObjectFactory::createSNSService);
}

ISupportService* CEngine::getSupportService()
{
    return get<Until::End>(m_supportService, &CFrameworkObjectFactory::createSupportService);
}
}
