/*
 * Adapts CEngine to the game: it installs the game's object factory, passes life cycle calls on to
 * the engine and narrows the engine's service pointers to the game's types. Each life cycle method
 * runs its own part first and the engine's second. The web context is obtained through getService
 * with a creator function.
 */
#include "Game/Application/CComponentManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Application/CQMObjectFactory.h"
#include "Game/WebService/CWebContext.h"
#include "Library/Global/CIocContainer.h"

CComponentManager::CComponentManager()
{
    // Set in the constructor, so the factory is in place before init or start can be called.
    setObjectFactory(engine::Ref<CQMObjectFactory>::adopt(new CQMObjectFactory));
}

bool CComponentManager::init()
{
    NOT_BUILT_YET;
    // The engine's result is returned unchanged, so its failure is the failure of this init.
    return CEngine::init();
}

void CComponentManager::cleanup()
{
    NOT_BUILT_YET;
    // Comes last, so anything placed above it runs before the engine cleans up.
    CEngine::cleanup();
}

void CComponentManager::start()
{
    NOT_BUILT_YET;
    CEngine::start();
}

void CComponentManager::pause()
{
    NOT_BUILT_YET;
    CEngine::pause();
}

void CComponentManager::resume()
{
    NOT_BUILT_YET;
    CEngine::resume();
}

void CComponentManager::stop()
{
    NOT_BUILT_YET;
    CEngine::stop();
}

CQMAppContext* CComponentManager::getAppContext()
{
    // The cast is unchecked: it is valid only while the engine holds a CQMAppContext, and null
    // stays null. The CEngine:: prefix is needed, as without it the method would call itself. The
    // four getters below follow the same pattern.
    return static_cast<CQMAppContext*>(CEngine::getAppContext());
}

CQMUserContext* CComponentManager::getUserContext()
{
    return static_cast<CQMUserContext*>(CEngine::getUserContext());
}

CQMLocalizationManager* CComponentManager::getLocalizationManager()
{
    return static_cast<CQMLocalizationManager*>(CEngine::getLocalizationManager());
}

CQMEventCenter* CComponentManager::getEventCenter()
{
    return static_cast<CQMEventCenter*>(CEngine::getEventCenter());
}

CQMLuaService* CComponentManager::getLuaService()
{
    return static_cast<CQMLuaService*>(CEngine::getLuaService());
}

IOpenGraphService* CComponentManager::getOpenGraphService()
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::IWebViewUtility* CComponentManager::getWebViewUtility()
{
    NOT_BUILT_YET;
    return nullptr;
}

CWebContext* CComponentManager::getWebContext()
{
    // The lambda puts off construction: no CWebContext is made unless getService runs it.
    // m_webContext is passed along as the member for this service.
    return Zentik::getService(m_webContext, getIocContainer(), [] { return new CWebContext; });
}

// Callers must handle null here, as with the open graph and web view getters.
CSessionManager* CComponentManager::getSessionManager()
{
    NOT_BUILT_YET;
    return nullptr;
}
