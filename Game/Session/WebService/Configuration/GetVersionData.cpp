/*
 * Asks the gateway for the current configuration versions and spreads the reply over the shared
 * parts of the client, such as the HTTP client, the configurations, the languages, the resource
 * servers and the script features. process() hands each section to its own parse method, and
 * m_bFullApply holds back the sections meant for the start of the game. apply() runs a document
 * from another reply through the same path without those sections. The results live in the shared
 * objects, so a second document overwrites what the first one set.
 */
#include "Game/Session/WebService/Configuration/GetVersionData.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Director.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/FamilyUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/Configuration/CConfigFirstRun.h"
#include "Game/Session/WebService/Configuration/VersionKeys.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/Settings/Notices/CNoticeCenter.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Logging.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Net/HTTP/RequestSigning.h"

#include <algorithm>
#include <cstdlib>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getDictionary;
using Zentik::IDataObject;

namespace
{
constexpr int usualInactiveTime = 900; ///< seconds
constexpr const char* resourceFolder = "/static/";

Zentik::CConfiguration* getConfiguration(const VersionKeys& keys)
{
    return getApp()->getConfigurationManager()->get(keys.configuration);
}
}

GetVersionData::GetVersionData(bool fullApply) : m_bFullApply(fullApply)
{
    initWithMobileGateway("MobileDataHandler.getConfigVersion", "get_version", "get");
    setRequestType("getVersionData");
    makeDocPostReq();

    const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
    addDataParam("platform", device.getPlatformName().c_str());
    // The local version goes out under the same key from which parseConfigVersion later reads the
    // remote one. Entries without a key for the full data are not sent.
    for (const VersionKeys& keys : versionKeys)
        if (keys.full)
            addDataParam(keys.version, getConfiguration(keys)->getLocalVersion().c_str());
    std::string server;
    addDataParam("config_server", CConfigFirstRun::getConfigServer(server));
    addDataParam("gaid", QMUtils::getDeviceGAID().c_str());
    addDataParam("serialNumber", device.getSerialNumber().c_str());
    addDataParam("device_type", "gcm");
    addDataParam("device_model", device.getDeviceModel().c_str());
    addDataParam("mac_address", device.getMACAddress().c_str());
}

void GetVersionData::process(IDataObject* root)
{
    if (!root || !root->isDictionary())
        return;
    // An absent key turns cookies off here, whereas the settings in parseHttpConfig keep their
    // value when their key is absent.
    Zentik::QMHttpClient::instance()->setUseCookie(root->getBool("cookie", false));
    // The store must be read first, because the gift is looked up by the version found there.
    const std::string version = parseStore(root);
    parseUpdatingGiftVersion(root->getObject("updating_gift"), version);
    if (IDataObject* const configVersion = getDictionary(root, "config_version"))
        parseConfigVersion(root, configVersion);
    parseLanguage(root->getObject("language_selects"));
    if (m_bFullApply)
        parseLogConfig(root->getObject("log"));
    parseHttpConfig(root);

    controllers()->getNoticeCenter()->parseConfig(root->getObject("annoucement"));
    controllers()->getMessageController()->setAnnoucementHistoryUrl(root->getString("annoucement_history", ""));
    AdCenter::instance()->getImageAdContext()->setIsServiceEnabled(root->tryGetBool("image_ad"));
    parseSwitches(root);
    if (m_bFullApply)
    {
        parseResourceServerConfig(root->getObject("resource_server_cfg"));
        Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
        // Without a list the features parsed earlier stay. The level is set in either case, and
        // becomes 0 when the reply has none; applyFeatures takes it from the player's data
        // instead.
        if (root->hasKey("feature_list"))
            features->parseFeatures(root->getObject("feature_list"));
        features->setLevel(root->tryGetInt32("user_level", 0));
    }
    // A reply without this key turns signing off, also when it comes through apply().
    Zentik::enable_sign(root->getBool("sign_enable", false));
}

bool GetVersionData::apply(IDataObject* document, CWebService& request)
{
    // This object serves only to parse. It ends with the function, so its error has to be copied
    // to the request that brought the document.
    GetVersionData versions(false);
    versions.process(document);
    if (!versions.hasError())
        return true;
    const Zentik::CError& error = *versions.getError();
    request.setError(error.getCategory(), error.getErrorCode(), error.getMessage());
    return false;
}

void GetVersionData::applyFeatures(IDataObject* list)
{
    if (!getApp()->getLuaService()->getEnabled())
        return;
    Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
    // Null leaves the parsed features alone, and only the level is brought up to date.
    if (list)
        features->parseFeatures(list);
    features->setLevel(GlobalData::instance()->getPlayerData()->getLevel());
}

/// Returns the version that the store has.
std::string GetVersionData::parseStore(IDataObject* root)
{
    std::string version = root->getString("google_play_app_version", "");
    std::string page = root->getString("google_play_app_page_link", "");
    // Version and page change over as a pair. If the first version is empty, its page is dropped
    // even when it was given, and both come from the general keys; a page that is still empty
    // becomes STORE_PAGE.
    if (version.empty())
    {
        version = root->getString("app_version", "");
        page = root->getString("app_page_link", "");
    }
    GlobalData::instance()->getConfigData()->setAppPageLink(page.empty() ? STORE_PAGE : page);
    return version;
}

void GetVersionData::parseSwitches(IDataObject* root)
{
    // Switches behind hasKey() keep their earlier value when the document lacks them. The others
    // fall back to a default each time: without its key, "lua_reset" becomes true and
    // "inactive_time_lightload" 900.
    ConfigData* const config = GlobalData::instance()->getConfigData();
    if (root->hasKey("min_level_update_store_story"))
        config->setMinLevelToUpdateStoreStory(root->tryGetBool("min_level_update_store_story"));
    config->setIsNewUser(root->getBool("new_user", false));
    config->setIsEnableRUM(root->getBool("enable_rum", false));
    // Farms that stand were built for one way between them, and keep it until the game starts anew.
    if (m_bFullApply && !getApp()->getIsFirstLoadingFinished())
        GlobalData::instance()->setFastSwitch(root->getBool("fast_scene_switch", true));
    config->setIsResetLua(root->getBool("lua_reset", true));
    config->setPauseTimeLightLoad(root->tryGetInt32("pause_time_lightload", 0));
    config->setInactionTimeLightLoad(root->tryGetInt32("inactive_time_lightload", usualInactiveTime));
    // Any pause time above 0 keeps the director updating in the background. An absent key gives 0
    // and stops that again.
    engine::Director::instance()->setUpdateInBackground(config->getPauseTimeLightLoad() > 0);
    if (root->hasKey("client_info_track"))
        config->setClientInfoTrackEnabled(root->tryGetBool("client_info_track"));
}

void GetVersionData::parseUpdatingGiftVersion(IDataObject* gifts, const std::string& applicationVersion)
{
    CUpdateGiftController* const controller = controllers()->getUpdatingGiftController();
    // Reset before anything else, so that a gift from an earlier document isn't offered on when
    // this one has no gifts or none for the store's version.
    controller->setNeedUpdate(false);
    if (!gifts || !gifts->isDictionary())
        return;
    controller->setServerAppVersion(applicationVersion);
    // Gifts are keyed by version. With store version "5.2" an entry "5.1" is passed over and "5.2"
    // is taken, which ends the search.
    for (const auto [version, gift] : DataMembers(gifts))
    {
        if (version != applicationVersion || !gift->isDictionary())
            continue;
        controller->setGiftVersion(version);
        controller->setDescription(gift->getString("des", ""));
        controller->setGiftType(gift->getString("reward_type", ""));
        controller->setRewardNumber(gift->tryGetInt32("reward_quantity", 0));
        // Set last, when all the details of the gift are in place.
        controller->setNeedUpdate(true);
        return;
    }
}

void GetVersionData::parseConfigVersion(IDataObject*, IDataObject* configVersion)
{
    if (configVersion->hasKey("download_from_cdn"))
        getApp()->getConfigurationManager()->setDownloadFromCDN(configVersion->tryGetBool("download_from_cdn"));
    if (configVersion->hasKey("localstring_new"))
        getApp()->getLocalizationManager()->setUseNewLocSystem(configVersion->tryGetBool("localstring_new"));

    // A key missing from the document empties the remote version or address. An empty delta
    // address matters later: IncrementUpdatable then fetches the whole configuration.
    for (const VersionKeys& keys : versionKeys)
    {
        Zentik::CConfiguration* const configuration = getConfiguration(keys);
        configuration->setRemoteVersion(configVersion->getString(keys.version, ""));
        // Entries without a key for the full data have a version to compare but no addresses to
        // fetch from.
        if (!keys.full)
            continue;
        configuration->setFullDataURL(configVersion->getString(keys.full, ""));
        configuration->setDeltaDataURL(configVersion->getString(keys.delta, ""));
    }

    CConfigFirstRun::setConfigServer(configVersion->getString("config_server", ""));
    // The three resource values are set together, and only when the section is there; without it
    // the resource manager keeps what it has.
    if (IDataObject* const resource = getDictionary(configVersion, "resource"))
        getApp()->getResourceManager()->setRVVersion(resource->getString("resource_git", ""),
                                                     resource->getString("resource_version", ""),
                                                     resource->getString("resource_conf", ""));
}

void GetVersionData::parseLanguage(IDataObject* languages)
{
    // Leaving here keeps the supported languages and the current one, since the list is cleared
    // only further down.
    if (!languages || !languages->isArray())
        return;
    CQMLocalizationManager* const texts = getApp()->getLocalizationManager();
    // Empty when no choice is stored, in which case the device's language gets its turn.
    const std::string chosen = engine::UserDefaults::instance()->getString("CurrentLang");
    std::string device;
    CQMLocalizationManager::getRealOSLanguage(getApp()->getDeviceContext()->getOSLanguage(), device);

    texts->clearSupportLanguageList();
    bool hasChosen = false;
    bool hasDevice = false;
    for (IDataObject* const language : DataElements(languages))
    {
        if (!language->isDictionary())
            continue;
        // "front_lang" is the code compared with the player's choice and the device's language;
        // "backend_lang" is only passed on as its counterpart.
        const std::string code = language->getString("front_lang", "");
        hasChosen = hasChosen || code == chosen;
        hasDevice = hasDevice || code == device;
        texts->addSupportLanguage(code.c_str());
        FamilyUtil::addLang(code.c_str(), language->getString("backend_lang", ""));
    }

    // A stored choice that is still in the list changes nothing here. With choice "fr", device
    // "de" and a list of "en" and "de", the language becomes "de"; with device "pt" it becomes the
    // default.
    if (chosen.empty() || !hasChosen)
        texts->setCurrentLanguage(hasDevice ? device.c_str() : texts->getDefaultLanguage().c_str());
    if (texts->getCurrentLanguage().empty())
        texts->addSupportLanguage(texts->getDefaultLanguage().c_str());
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::Config, "Curr Language=%s",
                                                 texts->getCurrentLanguage().c_str());
}

void GetVersionData::parseLogConfig(IDataObject* log)
{
    if (!log || !log->isDictionary())
        return;
    const std::string& category = getApp()->getAppContext()->getAppCategory();
    getApp()->initRLSLog(log->getString("rls_server", ""), log->getString("rls_secret_key", ""),
                         log->getString("rls_app_alias", ""), category.c_str(),
                         log->getString("rls_log_level", "info"));

    Zentik::Logger* const logger = getApp()->getDefaultLogger();
    std::vector<IDataObject*> platforms;
    log->getArray("debug_platform", platforms);
    // Debugging is on only if the application's category is in the list. An empty list turns it
    // off, as any_of() is false for no elements.
    logger->setPlatformDebugEnabled(std::any_of(platforms.begin(), platforms.end(),
                                                [&](IDataObject* platform)
                                                { return platform->isString() && platform->getString() == category; }));
    // The keys count from 1 and the logger's categories from 0, so the key "3" sets the mask of
    // category 2.
    for (const auto [number, mask] : DataMembers(log->getObject("debug_switch")))
        logger->setAllowCategory(std::atoi(number) - 1, static_cast<uint32_t>(mask->tryGetInt32()));
}

void GetVersionData::parseHttpConfig(IDataObject* root)
{
    CWebContext* const context = getApp()->getWebContext();
    Zentik::QMHttpClient* const client = Zentik::QMHttpClient::instance();
    // Each setting is touched only if its key is present, so a reply without it keeps the value of
    // an earlier one. An explicit 0 for a retry count does get through.
    if (root->hasKey("using_msgpack"))
        context->setUsingMsgpack(root->tryGetBool("using_msgpack"));
    if (root->hasKey("retry_count_for_config"))
        context->setRetryCountForConfig(root->tryGetInt32("retry_count_for_config", 0));
    if (root->hasKey("retry_count_for_fallback_service_url"))
        context->setRetryCountForFallbackServiceURL(root->tryGetInt32("retry_count_for_fallback_service_url", 0));
    if (root->hasKey("enable_dns_share"))
        client->setShareDNS(root->tryGetBool("enable_dns_share"));
    if (root->hasKey("dns_cache_timeout"))
        client->setDNSCacheTimeout(root->tryGetInt32("dns_cache_timeout", 0));
}

void GetVersionData::parseResourceServerConfig(IDataObject* servers)
{
    // This check has to come before the clearing: a missing section must leave the present servers
    // in use.
    if (!servers || !servers->isDictionary())
        return;
    CQMResourceManager* const resources = getApp()->getResourceManager();
    resources->clearResourceServer();
    // The folder brings its own slashes, so a url "host" becomes "host/static/". These servers
    // carry a weight, which is 0 when absent.
    for (IDataObject* const server : DataElements(servers->getObject("res_url")))
        if (server->isDictionary())
            resources->addResourceServerEntry(
                {std::string(server->getString("url", "")) + resourceFolder, server->tryGetInt32("weight", 0)});
    // Fallback servers are plain strings without a weight. They get the same folder and are added
    // after the weighted ones.
    for (IDataObject* const server : DataElements(servers->getObject("res_fallback_url")))
        if (server->isString())
            resources->addResourceServer((std::string(server->getString()) + resourceFolder).c_str());
}
