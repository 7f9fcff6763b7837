#pragma once

#include "Library/Global/CIocContainer.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <memory>
#include <string>
#include <vector>

/// Keeps requests instead of sending them, so that a test decides how each ends.
class WebRecorder : public Zentik::CWebServiceProxy
{
public:
    /// Takes the place of the sender. The services own it, and must not have asked for the usual one yet.
    static WebRecorder* install(Zentik::CLibraryGlobal& services)
    {
        auto* const recorder = new WebRecorder;
        services.getIocContainer()->registerInstance<Zentik::CWebServiceProxy>(recorder);
        services.getWebServiceProxy(); // takes it over
        return recorder;
    }

    void send(Zentik::CWebRequestBase* request) override { requests.emplace_back(request); }

    static std::string getBody(Zentik::CWebRequestBase& request)
    {
        std::vector<char> body;
        request.writeParametersPost(body);
        return {body.begin(), body.end()};
    }

    /// Ends the oldest request.
    void end(bool succeeds)
    {
        const std::unique_ptr<Zentik::CWebRequestBase> request = std::move(requests.front());
        requests.erase(requests.begin());
        Zentik::IWebRequestDelegate* const delegate = request->getDelegate();
        if (!delegate)
            return;
        if (succeeds)
            delegate->onWebRequestSuccessed(request.get());
        else
        {
            request->setRetryFlag(true); // As the client does, which has no more retries.
            delegate->onWebRequestFailed(request.get());
        }
    }

    std::vector<std::unique_ptr<Zentik::CWebRequestBase>> requests;
};
