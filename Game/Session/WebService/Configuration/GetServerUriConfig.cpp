/*
 * Applies a small document to the running session. Unless the request is silent, it takes the
 * service address for this major version and the switch for the first-run configurations. The
 * maintenance notice is read in both modes, and one that is on becomes an error of this request,
 * with its title attached.
 */
#include "Game/Session/WebService/Configuration/GetServerUriConfig.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogTypes.h"

namespace
{
constexpr const char* usualTitle = "Dear user!";
constexpr const char* usualBody = "The farm is in maintenance right now. Please take a break and it will be back very "
                                  "soon.  Have a good day";
}

GetServerUriConfig::GetServerUriConfig(bool silent) : m_bSilent(silent)
{
    // The seconds make the address differ from one request to the next, so a cache on the way
    // doesn't answer with an old document.
    initWithUrl(getApp()->getWebContext()->getServerConfURL() + "?t=" + std::to_string(engine::Clock::seconds()));
    setRequestType("getServerUriConfig");
}

void GetServerUriConfig::process(Zentik::IDataObject* root)
{
    if (!root)
        return;
    Zentik::IDataObject* const android = root->getObject("android");
    if (android && android->isDictionary() && !m_bSilent)
    {
        // Addresses are listed by major version. If this one has no entry or an empty address, the
        // service address stays unchanged.
        Zentik::IDataObject* const server = android->getObject(getApp()->getAppContext()->getAppMajorVersion().c_str());
        const std::string url = server ? server->getString("url", "") : "";
        if (!url.empty())
            getApp()->getWebContext()->setServiceURL(url.c_str());
        if (android->hasKey("config_first_run"))
            GlobalData::instance()->getConfigData()->setConfigFirstRunEnabled(android->tryGetBool("config_first_run"));
    }
    parseMaintain(root->getObject("maintain"));
}

void GetServerUriConfig::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    // A failure without a request or an error counts as a network failure here, so silence covers
    // it too. Maintenance has the category User and is passed on.
    const Zentik::CError* const error = request ? request->getError() : nullptr;
    if (m_bSilent && (!error || error->getCategory() == LogCategory::Network))
        return;
    CWebService::onWebRequestFailed(request);
}

void GetServerUriConfig::parseMaintain(Zentik::IDataObject* maintenanceNotice)
{
    if (!maintenanceNotice || !maintenanceNotice->isDictionary() || !maintenanceNotice->tryGetBool("on"))
        return;
    const Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    std::string title = usualTitle;
    std::string body = usualBody;
    // The player's language goes first, then the default one. The first dictionary found ends the
    // search, even if its title or body is empty. The usual texts remain only when neither
    // language has one.
    for (const std::string& language : {texts->getCurrentLanguage(), texts->getDefaultLanguage()})
    {
        Zentik::IDataObject* const notice = maintenanceNotice->getObject(language.c_str());
        if (!notice || !notice->isDictionary())
            continue;
        title = notice->getString("title", "");
        body = notice->getString("body", "");
        break;
    }
    setError(LogCategory::User, ErrorCode::Maintenance, body.c_str());
    // Has to follow setError, which provides the error that carries the title.
    getError()->addEntry("title", title.c_str());
}
