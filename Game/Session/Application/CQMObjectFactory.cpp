/*
 * Decides which classes stand behind the framework's services, by overriding its factory methods
 * with ones that return the game's types. Each call makes a new object and keeps no hold on it.
 * Two static helpers choose by a value instead: the reader by the protocol of a reply, the ad
 * provider by the payment channel.
 */
#include "Game/Session/Application/CQMObjectFactory.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CMPReader.h"
#include "Game/Common/Audio/CQMAudioService.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Offers/Ads/CYomobAndroidImpl.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/Neighbours/COpenGraphService.h"
#include "Game/Session/Application/CQMAppContext.h"
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/CQMRLSLogFormatter.h"
#include "Game/Session/Application/CQMUserContext.h"
#include "Game/Session/Application/CTSDBEventWriterDelegate.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

Zentik::CErrorHandler* CQMObjectFactory::createErrorHandler()
{
    // CQMErrorHandler::instance() casts the application's handler to this class and would give
    // null for another.
    return new CQMErrorHandler;
}

Zentik::ILogFormatter* CQMObjectFactory::createRLSLogFormatter()
{
    return new CQMRLSLogFormatter;
}

Zentik::IEventWriterDelegate* CQMObjectFactory::createEventWriterDelegate()
{
    return new CTSDBEventWriterDelegate;
}

Zentik::CLuaService* CQMObjectFactory::createLuaService()
{
    return new CQMLuaService;
}

Zentik::CAudioService* CQMObjectFactory::createAudioService()
{
    return CQMAudioService::create();
}

Zentik::CUserContext* CQMObjectFactory::createUserContext()
{
    return new CQMUserContext;
}

Zentik::CAppContext* CQMObjectFactory::createAppContext()
{
    return new CQMAppContext;
}

Zentik::CLocalizationManager* CQMObjectFactory::createLocalizationManager()
{
    // It knows no languages yet; its init must run before one is asked for.
    return new CQMLocalizationManager;
}

Zentik::CResourceManager* CQMObjectFactory::createResourceManager()
{
    return new CQMResourceManager;
}

Zentik::CEventCenter* CQMObjectFactory::createEventCenter()
{
    return new CQMEventCenter;
}

IOpenGraphService* CQMObjectFactory::createOpenGraphService()
{
    return new COpenGraphService;
}

Zentik::IDataReader* CQMObjectFactory::createDataReader(int protocol)
{
    // Any protocol other than MsgPack, an unknown one too, gets the JSON reader, so the result is
    // never null.
    if (protocol == Zentik::IDataObject::MsgPack)
        return new Zentik::CMPReader;
    return new Zentik::CJSONReader;
}

Zentik::IVideoAdProvider* CQMObjectFactory::createAdProvider(const std::string& channelId, const std::string& key)
{
    constexpr int channelWithVideos = 8;
    // Null is the normal answer on other channels, so the caller must test for it.
    if (QMSToraviService::getInstance()->getChannelId() != channelWithVideos)
        return nullptr;
    return new Zentik::CYomobAndroidImpl(channelId.c_str(), key.c_str());
}
