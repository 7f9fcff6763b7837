/*
 * Fetches a JSON document chosen by application category and server language, and takes from it
 * the server for this version, the data on a newer version and two client switches. Once the base
 * has read the reply, process() fills the public fields, and onWebRequestSuccessed decides from
 * the two kept JSON texts whether the document was usable. The servers must be read before the
 * versions, because handle() looks at m_bServerMatched.
 */
#include "Game/Session/WebService/Configuration/GetVersionCheck.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/LogTypes.h"

namespace
{
// Category "Ab" and language "EN" at second 125 give an address that ends in "ab-en.json?v=2".
// Seconds 120 to 179 share that number, and 180 moves on to 3.
std::string getAddress(bool isSpare)
{
    const std::string category = GameUtil::getLowerCase(getApp()->getAppContext()->getAppCategory());
    const std::string language = GameUtil::getLowerCase(getApp()->getLocalizationManager()->getServerLanguage());
    // Caches on the way keep it for a minute at most.
    return (isSpare ? SPARE_VERSION_URL : VERSION_URL) + category + "-" + language +
           ".json?v=" + std::to_string(engine::Clock::seconds() / 60);
}

// An absent key reads as "" and doesn't count as off, so only an explicit "0" or "false" switches
// something off.
bool isSwitchedOff(Zentik::IDataObject* root, const char* key)
{
    const std::string text = root->getString(key, "");
    return text == "0" || text == "false";
}

// The lower end is included and the upper one is not: with version_min 2.0 and version_max 3.0,
// version 2.0 fits and 3.0 doesn't. A server without version_min fits no version; one without
// version_max has no upper end.
bool isFor(Zentik::IDataObject* server, const VersionNumber& version)
{
    if (!server || !server->isDictionary() || !server->hasKey("version_min") ||
        version < VersionNumber(server->getString("version_min", "")))
        return false;
    return !server->hasKey("version_max") || version < VersionNumber(server->getString("version_max", ""));
}
}

GetVersionCheck::GetVersionCheck(bool alternativeCdn)
{
    initWithUrl(getAddress(alternativeCdn));
    setAskForFileTime(true);
}

/// Without a document there is no version information, and that is what the player hears of.
bool GetVersionCheck::process(const char*)
{
    return true;
}

void GetVersionCheck::process(Zentik::IDataObject* root)
{
    // A document for another product is dropped whole. Both JSON texts then stay empty, which
    // onWebRequestSuccessed turns into "No Version Info".
    if (!root || !root->isDictionary() || root->getString("product", "") != getApp()->getAppContext()->getAppCategory())
        return;

    VersionNumber version(getApp()->getAppContext()->getAppMajorVersion().c_str());
    if (Zentik::IDataObject* const servers = root->getObject("servers"))
    {
        // The first fitting server ends the loop, so the order of the list decides where ranges
        // overlap.
        for (int i = 0; servers->isArray() && i < servers->arraySize() && !m_bServerMatched; ++i)
        {
            Zentik::IDataObject* const server = servers->getArrayObject(i);
            if (!isFor(server, version))
                continue;
            m_strServerUrl = server->getString("url", "");
            m_bServerMatched = true;
            processFallback(server);
            processNetAnalysis(server);
        }
        // Kept without a match too: success depends on this text, and showUpdateLayer() then
        // answers true for an application that no server takes.
        m_strServersJson = Zentik::toJson(servers);
    }

    Zentik::IDataObject* const versions = root->getObject("versions");
    if (versions && versions->isDictionary())
        for (versions->dictBegin(); versions->dictEnd(); versions->dictNext())
            handle(versions->currDictMember(), version);

    // These two switches can only be turned off from here; any other value leaves them as they
    // are.
    if (isSwitchedOff(root, "check_file_integrity"))
        getApp()->getResourceManager()->setCheckIntegrity(false);
    if (isSwitchedOff(root, "wifi_download_notification"))
        GlobalData::instance()->getConfigData()->setWifiDownloadNotify(false);
}

void GetVersionCheck::handle(Zentik::IDataDictMember* member, VersionNumber& applicationVersion)
{
    const std::string key = member->key()->getString();
    Zentik::IDataObject* const value = member->value();
    if (!value->isDictionary())
        return;
    // The key "new" describes the newest version. Other keys are version numbers, and only the
    // application's own one gives an announcement address, provided a server has matched.
    if (key != "new")
    {
        const VersionNumber version(key.c_str());
        if (m_bServerMatched && version.isValid() && version == applicationVersion)
            m_strAnnouncementUrl = value->getString("annocement", "");
        return;
    }

    m_newVersion.init(value->getString("version", ""));
    // The update fields are filled only for a strictly higher version. For an equal one
    // m_nDisplayPerDay keeps its 2, while a higher one without "display_per_day" sets it to 0.
    if (applicationVersion < m_newVersion)
    {
        m_bHasNewVersion = true;
        m_strUpdateNotesUrl = value->getString("url_desc", "");
        m_strStoreUrl = value->getString("url_store", "");
        m_strPackageUrl = value->getString("url_package", "");
        m_strUpdateTitle = value->getString("title_desc", "");
        m_nDisplayPerDay = value->tryGetInt32("display_per_day", 0);
    }
    m_strNewVersionJson = Zentik::toJson(value);
}

void GetVersionCheck::processFallback(Zentik::IDataObject* server)
{
    CWebContext* const context = getApp()->getWebContext();
    // Cleared first, so that the list holds only the addresses of the server matched now.
    context->clearFallbackUrls();
    std::vector<Zentik::IDataObject*> urls;
    server->getArray("fallback", urls);
    for (Zentik::IDataObject* const url : urls)
        if (url->isString())
            context->addFallbackUrl(url->getString());
}

void GetVersionCheck::processNetAnalysis(Zentik::IDataObject* server)
{
    Zentik::IDataObject* const analysis = server->getObject("netanalysis");
    if (!analysis || !analysis->isDictionary())
        return;
    m_bNetAnalysisOpen = analysis->getBool("open", false);
    m_strNetAnalysisUrl53 = analysis->getString("url53", "");
    m_nNetAnalysisThresholdMs = analysis->tryGetInt32("threshold_ms", 0);
    m_nNetAnalysisRatioTo53 = analysis->tryGetInt32("ratio_to_53", 0);
}

void GetVersionCheck::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    const bool isRead = CWebService::process(&request->getResponseData());
    // The client asks again, and tells of the end later.
    if (!isRead && getRetryFlag())
        return;
    if (!isRead && hasError() && getError()->getErrorCode() == ErrorCode::LoggedInElsewhere)
        return CWebService::onWebRequestFailed(request);
    if (isRead && !hasError())
    {
        // Both texts are needed: a document with servers but no "new" entry counts as a failure,
        // even though it was read without an error.
        if (!m_strServersJson.empty() && !m_strNewVersionJson.empty())
        {
            if (Zentik::IWebRequestDelegate* const next = getNextDelegate())
                next->onWebRequestSuccessed(request);
            return;
        }
        setError(LogCategory::UserData, ErrorCode::ConfigurationUnusable, "No Version Info");
    }
    onWebRequestFailed(request);
}

void GetVersionCheck::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    // The error is processed and logged before the early return, so ignored and abandoned requests
    // still leave a log entry, but nobody is told of them.
    processError();
    logWebServiceError(request);
    if (getWillIgnoreError() || isAbandoned())
        return;
    if (Zentik::IWebRequestDelegate* const next = getNextDelegate())
        next->onWebRequestFailed(request);
    else
        getApp()->getErrorHandler()->onError(request->getError());
}
