#pragma once

#include "Engine/Files/Files.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Host/GameServer.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/Services.h"

/// A new installation with a server on this machine, and the workers that download.
class Installation
{
public:
    /// Both folders end with "/". The server's files stand below "static" as on real servers.
    explicit Installation(const std::string& device, const std::string& content) : root(device), server({content})
    {
        services.getConfigurationManager()->setCacheRootPath((root + "Config").c_str());
        resources->setCacheRootPath((root + "Resources").c_str());
        Zentik::QMThreadPool::Start();
        Zentik::QMHttpClient::instance()->init();
    }
    ~Installation() { Zentik::QMThreadPool::Stop(); }

    /// The paths that the server was asked for since the last time.
    std::vector<std::string> takeUrls()
    {
        std::vector<std::string> urls;
        for (const GameServer::Request& request : server.takeRequests())
            urls.push_back(request.url);
        return urls;
    }

    const std::string root;
    Services services;
    GameServer server;
    Zentik::CResourceManager* const resources = services.getResourceManager();
};
