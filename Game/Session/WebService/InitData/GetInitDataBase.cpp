#include "Game/Session/WebService/InitData/GetInitDataBase.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/GL.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/GetInitData_Activity.h"
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"
#include "Game/Daily/OnlineGifts/GetInitData_OnlineGiftPackage.h"
#include "Game/Daily/WelcomeBack/WelcomeBackController.h"
#include "Game/Farm/Map/Expansion/GetInitData_BuildingArea.h"
#include "Game/Farm/Map/GetInitData_Map.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Fishing/LoadFishingData.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/MysteryBox/GetInitData_MysteryBox.h"
#include "Game/Goods/Shop/CDynamicPriceContext.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/GetInitData_SpecialDeal.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Houses/Kitchen/GetInitData_Kitchen.h"
#include "Game/Houses/SeafoodHouse/GetInitData_SeefoodHouse.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Game/Objects/LargeOrders/GetInitData_BatchProducing.h"
#include "Game/Objects/OuterMap/CruiserLevelupController.h"
#include "Game/Objects/Upgrade/MarketLevelupController.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Balloon/GetInitData_RCBalloon.h"
#include "Game/Offers/GemTree/GetInitData_RcTree.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/GetInitData_Discount.h"
#include "Game/Players/Inbox/GetCurrentMessageCount.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Awards/GetInitData_Achievement.h"
#include "Game/Progress/Collections/GetInitData_CollectSurprise.h"
#include "Game/Progress/InviteAwards/GetInitData_InviteAchievement.h"
#include "Game/Progress/Orders/GetInitData_Order.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/GetInitData_LevelStory.h"
#include "Game/Progress/Stories/Mission/GetInitData_TimeLimitedMission.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_ClientInfo.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_Feature.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"
#include "Library/Debugging/CCrashHandler.h"

#include <string_view>
#include <utility>

using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
/// Such as "3.2"; empty when the driver doesn't say.
std::string getGLVersion()
{
    constexpr std::string_view mark = "OpenGL ES ";
    constexpr size_t length = 3;
    const std::string text = engine::gl::version();
    const size_t found = text.find(mark);
    if (found == text.npos || text.size() < found + mark.size() + length)
        return "";
    return text.substr(found + mark.size(), length);
}

void storeSession(IDataObject* data)
{
    const std::string token = data->getString("qms_sso", "");
    if (token == "undefined")
    {
        engine::Dictionary* const facts = engine::Dictionary::create();
        facts->setObject(engine::String::create("sso invalid"), "error");
        QMSToraviService::rumLogEvent("QMS_SSO", facts);
    }
    CWebService::setQMSToken(token);
}

/// The server keeps for the player whether textures save memory, once he has chosen. Until then it is as his screen
/// asks. That counts from the first load on.
void applyTextureMode()
{
    static bool s_isFirstLoad = true;
    Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    const bool is16Bit = ServerStoredData::instance()->getBoolForKey("16bit", graphics->is16BitMode());
    if (std::exchange(s_isFirstLoad, false))
        graphics->set16BitMode(is16Bit);
    getApp()->getCrashHandler()->reportKeyValue("16bit", is16Bit ? "1" : "0");
}

void parseMessageCount(IDataObject* section)
{
    if (section && section->isDictionary())
        GetCurrentMessageCount().process(section);
}
}

GetInitDataBase::GetInitDataBase(const char* method, const char* udid, const char* gcid, const char* snsid)
{
    const CWebContext& web = *getApp()->getWebContext();
    if (web.getUsingMsgpack())
        setProtocolType(ProtocolTypeMessagePack);
    if (!*method)
        return;

    GlobalData& global = *GlobalData::instance();
    global.getPlayerData()->setUid(snsid);
    initWithMobileGateway("MobileDataHandler.handle", method, "retrieve");
    if (web.getUsingMsgpack())
        addEntry("data_fmt", "msgpack");

    const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
    const std::string gameCenter = std::string_view(gcid) == "-" ? "" : gcid;
    std::string imei;
    QMUtils::getIMEI(imei);

    addDataParam("udid", udid);
    addDataParam("gcid", gameCenter.c_str());
    if (!gameCenter.empty())
        addDataParam("gamecenter", gameCenter.c_str());
    if (const char* const passport = global.getPassportId())
        addDataParam("gmt_passportid", passport);
    else
        addDataParam("snsid", snsid);
    addDataParam("old_session", getApp()->getUserContext()->getLoginSession().c_str());
    addDataParam("session_device_id", udid);
    addDataParam("app_type", "native");
    addDataParam("device_token", device.getDeviceToken().c_str());
    addDataParam("system_version", device.getOSVersion().c_str());
    addDataParam("imei", imei.c_str());
    addDataParam("login_session", device.getDeviceId().c_str());
    addDataParam("gaid", QMUtils::getDeviceGAID().c_str());
    addDataParam("devsn", device.getDevsn().c_str());
    addDataParam("serialNumber", device.getSerialNumber().c_str());
    addDataParam("android_id", device.getAndroidId().c_str());
    addDataParam("devaid", device.getDevaid().c_str());
    addDataParam("device_type", "gcm");
    addDataParam("device_model", device.getDeviceModel().c_str());
    addDataParam("mac_address", device.getMACAddress().c_str());
    addDataParam("resource_type", device.isLowEndDevice() ? "low" : "high");
    addDataParam("mat_id", device.getMatId().c_str());
    addDataParam("ram", static_cast<uint64_t>(device.getRAMSize()));
    addDataParam("cpu", static_cast<uint64_t>(device.getCPUFrequency()));
    if (const std::string version = getGLVersion(); !version.empty())
        addDataParam("gl_version", version.c_str());
}

void GetInitDataBase::internalProcess(IDataObject* reply)
{
    const CUseLoadingSceneAsWorkingScene workingScene;
    CNeighborController::giveBackOwnFarm();
    CGiftService::instance()->clearGift();
    CTaskService::instance()->clear();
    QMGameStateController::syncServerTime(reply->tryGetDouble("time"));
    if (IDataObject* const client = getMember(reply->getObject("config"), "clientconf"))
        RoadController::sharedInstance()->parseRoadConfig(client->getObject("roads"));
    IDataObject* const data = reply->getObject("data");
    if (data)
        storeSession(data);

    parseSections(reply);
    if (hasError())
        return;

    GlobalData::instance()->setUserHH(data->getString("user_hh", ""));
    ShopConfigImp::purgeSharedConfigImp();
    constexpr int levelForNotifications = 7;
    if (!getApp()->getIsFirstLoadingFinished() &&
        GlobalData::instance()->getPlayerData()->getLevel() >= levelForNotifications)
        QMUtils::registerNotification();
    engine::UserDefaults::instance()->setInt("need_reload_times", 0);
    engine::UserDefaults::instance()->flush();
    applyTextureMode();
}

void GetInitDataBase::parseSections(IDataObject* reply)
{
    const auto own = [this](auto parser) { return [this, parser](IDataObject* section) { (this->*parser)(section); }; };

    const Section sections[] = {
        {nullptr, own(&GetInitDataBase::parseUserInfo)},
        {"sterile_box", own(&GetInitDataBase::parseLabBarn)},
        {"storage", own(&GetInitDataBase::parseStorageData)},
        {"story_data", own(&GetInitDataBase::parseStoryData)},
        {"favourite_fishingbait", own(&GetInitDataBase::parseFishingBaitFavData)},
        {"unlock_sf", own(&GetInitDataBase::parseSFUnlockStroiesData)},
        {"expand_data", own(&GetInitDataBase::parseExpandStoryData)},
        {"gifts", parseGiftMap},
        {"initial_reward", parseGiftMap},
        {"collect_history", own(&GetInitDataBase::parseCollectHistory)},
        {"notification_settings", own(&GetInitDataBase::parseNotificationSettings)},
        {"level_reward", own(&GetInitDataBase::parseLevelRewardingLevel)},
        {"calendar", GetInitData_DailyBonus::parseCalendar},
        {"rating_info", own(&GetInitDataBase::parseRatingInfo)},
        {"updating_gift", own(&GetInitDataBase::parseUpdatingGift)},
        {"machine_mastery", own(&GetInitDataBase::parseMachineMastery)},
        {"gear_token", own(&GetInitDataBase::parseGearToken)},
        {"collectable_decoration", GetInitData_CollectableDecoration::parse},
        {"rc_tree", GetInitData_RcTree::parse},
        {"cruises", parseCruises},
        {"market",
         [](IDataObject* market)
         {
             if (market)
                 MarketLevelupController::sharedInstance()->parseLevelUp(market);
         }},
        {nullptr, own(&GetInitDataBase::parseVipConfig)},
        {nullptr, parseFishing},
        {"activity_construction_panel", own(&GetInitDataBase::parseContructionActPanel)},
        {"opening_animation",
         [](IDataObject* opening)
         {
             if (opening && opening->hasKey("tag"))
                 CGuideService::sharedInstance()->setStoryType(opening->getString("tag", ""));
         }},
        {nullptr, parseMapSize},
        {"decoration_warehouse",
         [](IDataObject* warehouse) { controllers()->getWarehouseController()->parseDecorationWarehouse(warehouse); }},
        {"fish_data", [](IDataObject* fish) { controllers()->getBarnController()->parseBarnData(fish); }},
        {"build_area", GetInitData_BuildingArea::parse},
        {"map", [this](IDataObject* map) { GetInitData_Map::parse(map, *this); }},
        {"mobile_game_config", GetInitData_MobileConfig::parse},
        {"daily_gift", GetInitData_DailyBonus::parse},
        {"discountdata", GetInitData_Discount::parse},
        {"collect_machine", GetInitData_CollectSurprise::parseCollectMachine},
        {"batch_product", GetInitData_BatchProducing::parse},
        {"achievement", GetInitData_Achievement::parse},
        {"kitchen", GetInitData_Kitchen::parse},
        {"level_story_data", GetInitData_LevelStory::parse},
        {"sheeporders", GetInitData_Order::parse},
        {"rc_balloon", GetInitData_RCBalloon::parse},
        {"limit_story", GetInitData_TimeLimitedMission::parse},
        {"mysterious_gift", GetInitData_MysteryBox::parse},
        {"seafood", GetInitData_SeefoodHouse::parse},
        {"mystery_store", [](IDataObject* store) { GetInitData_MysteryStore().parse(store); }},
        {"invitation", GetInitData_InviteAchievement::parse},
        {"onlinegiftpackage", GetInitData_OnlineGiftPackage::parse},
        {"freebonus", GetInitData_Activity::parseFreeBonus},
        {"custom_activity", GetInitData_Activity::parse},
        {"clientInfo", GetInitData_ClientInfo::parse},
        {nullptr, [](IDataObject*) { LoadFishingData::takeChosenGear(); }},
        // The rates that were reached are among what the server keeps for the client.
        {nullptr,
         [](IDataObject*)
         {
             if (IDataObject* const drops = getApp()->getSettingManager()->get("collect_surprise"))
                 GetInitData_CollectSurprise::parseCollectSurprise(drops);
         }},
        {"special_deal", GetInitData_SpecialDeal::parse},
        {"priceEnhance", [](IDataObject* prices) { CShopController::getDynamicPriceContext()->parse(prices); }},
        {"message_count", parseMessageCount},
        {"welcomeback", [](IDataObject* rewards) { WelcomeBackController::instance()->parse(rewards); }},
        {nullptr, own(&GetInitDataBase::parseLandMark)},
        {"machine_story", [](IDataObject* stories) { CTaskService::instance()->parseMachineStory(stories); }},
    };

    IDataObject* const data = reply->getObject("data");
    if (!parseAll(sections, data, *this))
        return;
    if (getApp()->getLuaService()->getEnabled())
        GetInitData_Feature::parseData(data);
    if (IDataObject* const videos = data->getObject("video"))
        AdCenter::instance()->getAdContext()->setCurrentWatchCount(videos->tryGetInt32("total", 0));
    otherInit(data);
}

void GetInitDataBase::parseMapSize(IDataObject* data)
{
    GlobalData::instance()->setCurrentMapSize(
        {static_cast<float>(data->tryGetInt32("size_x", 0)), static_cast<float>(data->tryGetInt32("size_y", 0))});
    GlobalData::instance()->setCurrentMapMirror(data->tryGetInt32("cur_mirror", 1), SceneTypeDefault);
}

void GetInitDataBase::parseFishing(IDataObject* data)
{
    LoadFishingData fishing;
    fishing.parse(data->getObject("fish_data"));
    fishing.parseGoldFishingData(data->getObject("gold_fish_farm"));
}
