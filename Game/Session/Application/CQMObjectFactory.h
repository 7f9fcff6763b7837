#pragma once

#include "Framework/Engine/CFrameworkObjectFactory.h"

#include <string>

namespace Zentik
{
class IDataReader;
class IVideoAdProvider;
}

class IOpenGraphService;

/// Makes the game's own versions of the framework's services.
class CQMObjectFactory : public Zentik::CFrameworkObjectFactory
{
public:
    Zentik::CErrorHandler* createErrorHandler() override;
    Zentik::ILogFormatter* createRLSLogFormatter() override;
    Zentik::IEventWriterDelegate* createEventWriterDelegate() override;
    Zentik::CLuaService* createLuaService() override;
    Zentik::CAudioService* createAudioService() override;
    Zentik::CUserContext* createUserContext() override;
    Zentik::CAppContext* createAppContext() override;
    Zentik::CLocalizationManager* createLocalizationManager() override;
    Zentik::CResourceManager* createResourceManager() override;
    Zentik::CEventCenter* createEventCenter() override;
    virtual IOpenGraphService* createOpenGraphService();

    /// A reader for the protocol of a reply: 1 is MessagePack, anything else JSON. The caller owns it.
    static Zentik::IDataReader* createDataReader(int protocol);
    /// The rewarded videos of the one channel that has them, else null. The caller owns it.
    static Zentik::IVideoAdProvider* createAdProvider(const std::string& channelId, const std::string& key);
};
