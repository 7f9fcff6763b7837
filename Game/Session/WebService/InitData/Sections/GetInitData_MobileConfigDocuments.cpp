/*
 * Spreads one server section over the objects that use its values, among them the shared config
 * data, several controllers, the HTTP client and the log service. parseDocuments drives the work:
 * it hands nested objects to the parse methods, then reads the flat values through a table and
 * readSharedValues. The targets outlive the call, so an absent object has different effects: some
 * methods return early and leave the old state, others clear or reset first. Ad settings come from
 * the setting manager, which must hold them before this runs.
 */
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"

#include "Engine/Render/Texture.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/DataRange.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Console/CConsoleController.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/ABTestController.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Application/LogService.h"
#include "Game/Session/WebService/Configuration/GetVersionData.h"
#include "Game/Session/WebService/InitData/Sections/ConfigValue.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Library/Net/HTTP/QMHttpClient.h"

#include <string>
#include <vector>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
// Pairs a key of the section with the ConfigData setter that takes its value; parseDocuments walks
// the rows. A further plain value needs only a new row. The keys are matched as text, so spellings
// such as "enabel_shortcut_load" belong to the format and can't be tidied on this side alone.
constexpr ConfigValue values[] = {
    {"gift_package_enable", &ConfigData::setIsGiftPackageEnabled},
    {"enabel_shortcut_load", &ConfigData::setIsEnableShortcutLoad},
    {"enabel_plcrashreport", &ConfigData::setPLCrashReportEnabled},
    {"activitydetail_hud_always_switch", &ConfigData::setSysActHudWhenNew},
    {"rc_tc_exchangeRate", &ConfigData::setRcToTcCount},
    {"tc_coins_exchangeRate", &ConfigData::setTcToCoinsCount},
    {"tc_coins_exchangeLimit", &ConfigData::setTcToCoinsLimit},
    {"enable_mystery_store_button_show", &ConfigData::setEnableMysStoreButtonShow},
    {"enable_newplayer_guide_track", &ConfigData::setNewPlayerGuideTrackEnabled},
    {"system_msg_announcement", &ConfigData::setShowAnnoucementInSysMsg},
};

// Gives the live shared object, not a copy, so what the parsers set is seen by all who read it
// there.
ConfigData& getConfig()
{
    return *GlobalData::instance()->getConfigData();
}

// Copies the elements as strings in list order and keeps duplicates. The result owns its texts, so
// it doesn't depend on the document afterwards.
std::vector<std::string> toTexts(IDataObject* list)
{
    std::vector<std::string> texts;
    for (IDataObject* const text : DataElements(list))
        texts.emplace_back(text->getString());
    return texts;
}

/// Small pictures for small devices.
void chooseTextureFormat(const std::string& devices)
{
    // The limit itself counts as small: a reading of 799 qualifies, 800 doesn't. The memory, the
    // resolution type and the device text must all fit, otherwise the default format stays as it
    // was.
    constexpr int smallMemory = 799;
    constexpr int smallScreen = 5;
    // The search finds "android" anywhere in the text, so a list such as "ios,android" matches
    // too.
    if (devices.find("android") != devices.npos && QMUtils::getTotalRAM() <= smallMemory &&
        getApp()->getGraphicsContext()->getResolutionType() == smallScreen)
        engine::Texture::defaultFormat = engine::PixelFormat::RGBA4444;
}

// Handles values whose targets lie outside ConfigData and so can't be rows of the table, whose
// setters are all members of that class.
void readSharedValues(IDataObject* section)
{
    GlobalData* const global = GlobalData::instance();
    apply(section, "min_level_download_resource", global, &GlobalData::setMinDownloadLevel);
    apply(section, "max_level_download_resource", global, &GlobalData::setMaxDownloadLevel);
    apply(section, "halloween_theme_enable", global, &GlobalData::setHalloweenThemeEnabled);
    // Without a limit in the document the old one holds.
    apply(section, "dp_max", global->getPlayerData(), &PlayerData::setDevPointMax);
    apply(section, "ccbi_use_cache", getApp()->getLayoutManager(), &Zentik::CLayoutManager::setCacheOnOff);
    // These static fields are written directly, so the key is checked by hand. Without it the
    // field keeps its present value instead of falling back to whatever the getter gives for an
    // absent key.
    if (section->hasKey("long_press_enable"))
        GameMapLongPressHandleLayer::m_bEnabled = section->tryGetBool("long_press_enable");
    if (section->hasKey("long_press_duration"))
        GameMapLongPressHandleLayer::m_fPressDuration = section->tryGetFloat("long_press_duration");
    if (section->hasKey("abtest_url"))
        ABTestController::m_strUrl = section->getString("abtest_url", "");
}
}

// Needs a section that isn't null, as it is used at once. Nested objects may be absent; methods
// such as parseNetConfig test for that themselves, so they are passed on unchecked.
void GetInitData_MobileConfig::parseDocuments(IDataObject* section)
{
    ConfigData& config = getConfig();
    parseWatchConfig(section->getObject("log"));
    parseResourceServerConfig(section->getObject("resource_server_cfg"));
    parseDiscountFlag(section->getObject("discount_panel"));
    parseSpecialCharacters(section->getObject("special_characters"));
    // The server's flag says closed while the setter wants enabled, so the sense is turned round:
    // 0 enables, 1 disables. Without the key the earlier setting stays.
    if (section->hasKey("close_opengraph"))
        config.setEnableOpenGraph(section->tryGetInt32("close_opengraph", 0) == 0);
    parseOpenGraphConfig(section->getObject("closed_opengraph_actions"));
    parseNeighborHarvest(section->getObject("neighbor_harvest"));
    // Unlike its neighbours this reads a setting, so the section has no say in the ads.
    parseAd(getApp()->getSettingManager()->get("ad"));
    parseLuaConfig(section->getObject("lua"));
    parseNetConfig(section->getObject("net"));

    // Both methods below only add to the controller, so the old entries must go first or a second
    // parse would pile new ones on top. Clearing inside either method would tie the result to
    // their order.
    controllers()->getGiftPackageController()->clearEnableInfo();
    parseGiftPackagePlatformEnableInfo(section->getObject("gift_package_enable_platform"));
    parseGiftPackageLanguageEnableInfo(section->getObject("gift_package_enable_language"));

    // Both look up their keys directly in the section, not in an object of their own.
    parseTrackingConfig(section);
    parseFishingConfig(section);
    controllers()->getMessageController()->parse(section->getObject("message"));
    controllers()->getAccountManager()->parseConfig(section->getObject("accountid_bind"));
    CConsoleController::instance()->parseConfig(section->getObject("tools"));
    RCConsumeReminder::instance()->parse(section->getObject("rc_consume_remind"));
    parseTcpConfig(section->getObject("tcp_config"));
    parseCsRobotConfig(section->getObject("cs_robot"));
    parseQueueMethodConfig(section->getObject("queue_method"));

    for (const ConfigValue& value : values)
        value.read(section, config);
    config.setPushGameId(section->getString("push_game_id", ""));
    config.setPushRegistrationUrl(section->getString("push_registration_url", ""));
    readSharedValues(section);
    chooseTextureFormat(section->getString("rgba4444_devices", ""));
}

// Sets the trace switch and rebuilds the list of request types that aren't logged. Without a
// config both stay as they are.
void GetInitData_MobileConfig::parseWatchConfig(IDataObject* config)
{
    if (!config)
        return;
    // Any level above zero turns tracing on; 0, a negative level or a missing one turns it off.
    getApp()->setEnableRLSTrace(config->tryGetInt32("client_watch_level", 0) > 0);
    // A reference to the client's own set, so each change below acts on the client directly.
    std::set<std::string>& quiet = Zentik::QMHttpClient::instance()->getNoLoggingRequestTypes();
    quiet.clear();
    IDataObject* const types = config->getObject("client_no_logging_requests");
    // Without a usable list from the server these two types stay quiet. An empty array is a usable
    // list and replaces them with nothing.
    if (!types || !types->isArray())
        quiet = {"getMessageCount", "resource_download"};
    for (IDataObject* const type : DataElements(types))
        quiet.insert(type->getString());
    // Added last, after the clearing and the server's list, so no server value can bring these two
    // back into the log.
    quiet.insert({"IdentityVerification", "sendPaidItemToUser"}); // they hold the player's papers and receipts
}

// Passes the object on untested, so null is for GetVersionData to deal with.
void GetInitData_MobileConfig::parseResourceServerConfig(IDataObject* config)
{
    GetVersionData::parseResourceServerConfig(config);
}

// The groups "first" and "normal" carry the same two keys but feed different setters. Swapping the
// setters would still compile and would mix up the two kinds of promotion.
void GetInitData_MobileConfig::parseDiscountFlag(IDataObject* config)
{
    CPromotionController* const promotions = controllers()->getPromotionController();
    if (IDataObject* const first = getMember(config, "first"))
    {
        apply(first, "is_shown_rcpopup", promotions, &CPromotionController::setIsFirstPromotionPopup);
        apply(first, "is_shown_promotionicon", promotions, &CPromotionController::setIsFirstPromotionIcon);
    }
    if (IDataObject* const normal = getMember(config, "normal"))
    {
        apply(normal, "is_shown_rcpopup", promotions, &CPromotionController::setIsRCPromotionPopup);
        apply(normal, "is_shown_promotionicon", promotions, &CPromotionController::setIsRCPromotionIcon);
    }
}

// Replaces the whole list instead of adding to it, so characters from an earlier parse don't
// linger.
void GetInitData_MobileConfig::parseSpecialCharacters(IDataObject* config)
{
    getConfig().getSpecialCharacters() = toTexts(config);
}

// Replaces the list of disabled actions in the same way; the general switch is set apart from it,
// by "close_opengraph".
void GetInitData_MobileConfig::parseOpenGraphConfig(IDataObject* config)
{
    getConfig().getOGDisabledActions() = toTexts(config);
}

// Starts from a reset context and lays the server's values over it.
void GetInitData_MobileConfig::parseNeighborHarvest(IDataObject* config)
{
    NeighborHarvestContext& harvest = *controllers()->getNeighborController()->getHarvestContext();
    // Stands before the null test, so a section without this object also drops the values of an
    // earlier parse.
    harvest.reset();
    if (!config)
        return;
    if (config->hasKey("is_enabled"))
        harvest.isEnabled = config->tryGetBool("is_enabled");
    // The current value serves as the fallback, and after the reset that is the reset value. With
    // only "min_percent" sent, the count and the initial percentage stay as reset left them.
    harvest.maxFallingCount = config->tryGetInt32("max_falling_count", harvest.maxFallingCount);
    harvest.initPercent = config->tryGetInt32("init_percent", harvest.initPercent);
    harvest.minPercent = config->tryGetInt32("min_percent", harvest.minPercent);
}

// Works on two objects: the center holds the switch for video ads, its context the details. Only
// the context is reset here.
void GetInitData_MobileConfig::parseAd(IDataObject* setting)
{
    // A setting that is absent or of the wrong kind leaves the earlier ad state whole, because the
    // reset comes later.
    if (!setting || !setting->isDictionary())
        return;
    AdCenter* const center = AdCenter::instance();
    AdContext& ads = *center->getAdContext();
    ads.reset();
    IDataObject* const config = setting->getObject("config");
    // By now the context is already reset, so a setting without "config" leaves it so, while the
    // center's switch isn't touched.
    if (!config || !config->isDictionary())
        return;

    apply(config, "enable", center, &AdCenter::setIsVideoAdEnabled);
    ads.setAdUserType(config->tryGetInt32("user_type", 0));
    ads.setType(config->tryGetInt32("type", 0));
    ads.setStartLevel(config->tryGetInt32("level", 0));
    ads.setStartTime(config->tryGetInt64("start_time"));
    ads.setEndTime(config->tryGetInt64("end_time"));
    ads.setRemindsPerDay(config->tryGetInt32("daily_display_times", 0));
    ads.setMaxWatchCount(config->tryGetInt32("max_get_times", 0));
    ads.setAdInterval(config->tryGetInt32("ad_interval", 0));
    ads.setLanguage(config->getString("language", ""));
    // The keys and channel ids are split by platform, and only the "android" entry is taken.
    // Without the object the setter isn't called, so the state after the reset holds.
    if (IDataObject* const keys = config->getObject("keys"))
        ads.setSecretKey(keys->getString("android", ""));
    if (IDataObject* const channels = config->getObject("zone_id"))
        ads.setChannelId(channels->getString("android", ""));
    ads.setWillShowError(config->tryGetBool("will_show_error"));
    // The rewards sit beside "config" in the setting, not within it. The name of each member is
    // the country; members that aren't dictionaries are skipped, and an absent ticket id or count
    // is passed on as 0.
    for (const auto [country, reward] : DataMembers(setting->getObject("reward_ticket")))
        if (reward->isDictionary())
            ads.addAdReward(country, reward->tryGetInt32("ticket_id", 0), reward->tryGetInt32("count", 0));
    ads.setVipSettingSwitchLevel(config->tryGetInt32("vip", 0));
}

// "enabled" decides whether the object counts at all: a config with only "lua_error_popup" changes
// nothing.
void GetInitData_MobileConfig::parseLuaConfig(IDataObject* config)
{
    if (!config || !config->hasKey("enabled"))
        return;
    CQMLuaService* const scripts = getApp()->getLuaService();
    apply(config, "enabled", scripts, &CQMLuaService::setEnabled);
    apply(config, "lua_error_popup", scripts, &CQMLuaService::setLuaErrorPopup);
}

// Sets the timeouts on the shared client, the same one whose quiet list parseWatchConfig fills.
void GetInitData_MobileConfig::parseNetConfig(IDataObject* config)
{
    if (!config)
        return;
    Zentik::QMHttpClient* const client = Zentik::QMHttpClient::instance();
    apply(config, "connection_timeout", client, &Zentik::QMHttpClient::setConnTimeout);
    apply(config, "read_timeout", client, &Zentik::QMHttpClient::setReadTimeout);
}

// Adds to what the controller holds and relies on parseDocuments to have cleared it.
void GetInitData_MobileConfig::parseGiftPackagePlatformEnableInfo(IDataObject* config)
{
    GiftPackageController* const codes = controllers()->getGiftPackageController();
    for (const std::string& platform : toTexts(config))
    {
        if (platform == "android")
            codes->addEnabledPlatform(engine::Platform::Android);
        // "ios" stands for two engine platforms, so ["android", "ios"] adds three entries:
        // Android, IPhone and IPad. Names other than these two add nothing.
        if (platform != "ios")
            continue;
        codes->addEnabledPlatform(engine::Platform::IPhone);
        codes->addEnabledPlatform(engine::Platform::IPad);
    }
}

// Also only adds, so it too needs the clearing in parseDocuments. The languages are passed on as
// the server spells them.
void GetInitData_MobileConfig::parseGiftPackageLanguageEnableInfo(IDataObject* config)
{
    for (const std::string& language : toTexts(config))
        controllers()->getGiftPackageController()->addEnabledLanguages(language);
}

// Tracking is on unless the server turns it off: a missing config or key counts as on.
void GetInitData_MobileConfig::parseTrackingConfig(IDataObject* config)
{
    const bool isOn = !config || !config->hasKey("enable_mixpanel") || config->tryGetBool("enable_mixpanel");
    // The call is made in either case; null in place of the token is how "off" is passed on.
    getApp()->initMixpanel(isOn ? ANALYTICS_TOKEN : nullptr);
}

// Takes the whole section, hence the long key names with "fishing" in them.
void GetInitData_MobileConfig::parseFishingConfig(IDataObject* config)
{
    CFishingContext* const fishing = controllers()->getFishingController()->getContext();
    apply(config, "fishing_feature_enabled", fishing, &CFishingContext::setIsFeatureEnabled);
    apply(config, "fishing_unlock_level", fishing, &CFishingContext::setUnlockLevel);
}

// Passes the switch, address, port and intervals to the log service. Without the object the
// service is left alone.
void GetInitData_MobileConfig::parseTcpConfig(IDataObject* config)
{
    if (!config)
        return;
    LogService* const probe = LogService::getInstance();
    apply(config, "open", probe, &LogService::setLogEnabled);
    apply(config, "addr", probe, &LogService::setLogServerAddr);
    apply(config, "port", probe, &LogService::setLogServerPort);
    apply(config, "chat_interval", probe, &LogService::setLogChatInterval);
    apply(config, "ping_interval", probe, &LogService::setLogPingInterval);
}

// Both this and parseQueueMethodConfig write to the shared ConfigData, and both leave it alone
// when their object is absent.
void GetInitData_MobileConfig::parseCsRobotConfig(IDataObject* config)
{
    if (config)
        apply(config, "open", &getConfig(), &ConfigData::setCSRobotEnabled);
}

void GetInitData_MobileConfig::parseQueueMethodConfig(IDataObject* config)
{
    if (!config)
        return;
    apply(config, "enable", &getConfig(), &ConfigData::setWebQueueLimitEnabled);
    apply(config, "length", &getConfig(), &ConfigData::setWebQueueLimitLength);
}
