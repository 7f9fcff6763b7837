/*
 * Asks the server for the second farm and turns the reply into game state, in two passes over the
 * same kind of reply. The request's process() applies configuration updates, checks that there is
 * a farm in the reply and settles the mirror change. The parser's process() then clears what
 * belongs to the farm shown before and reads the reply section by section into the controllers and
 * services. The player's own data comes after the sections, and an error there is recorded without
 * ending the parse.
 */
#include "Game/Farm/Island/SecondFarmLoading.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/Activities/GetInitData_Activity.h"
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"
#include "Game/Daily/OnlineGifts/GetInitData_OnlineGiftPackage.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GetInitData_Map.h"
#include "Game/Farm/Map/GetInitData_MapTiles.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/CollectingDecorations/GetInitData_CollectableDecoration.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/GetInitData_BatchProducing.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/GetInitData_Discount.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/GetInitData_LevelStory.h"
#include "Game/Progress/Stories/Mission/GetInitData_TimeLimitedMission.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/Configuration/CConfigDiff.h"
#include "Game/Session/WebService/Configuration/GetVersionData.h"
#include "Game/Session/WebService/InitData/GetInitDataBase.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_ClientInfo.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_Feature.h"
#include "Game/Session/WebService/InitData/Sections/GetInitData_MobileConfig.h"
#include "Library/Debugging/LogTypes.h"

#include <string>

using Zentik::IDataObject;

// The mirror is remembered as it was when the request was made, because the global value can
// change before the reply arrives.
SecondFarmLoadingRequest::SecondFarmLoadingRequest() : m_mirror(GlobalData::instance()->getScene2MirrorChange())
{
    initWithMobileGateway("SecondFarmDataHandler.handle", "secondFarm_loading", "retrieve");
    setRequestType("secondFarm_loading");
    // Zero means that no change of layout is wanted, so the parameter is left out altogether.
    if (m_mirror != 0)
        addDataParam("apply_mirror_id", std::to_string(m_mirror).c_str());
    CConfigDiff::addConifgVersionParams(this, true);
    makeDocPostReq();
}

// Checks and applies only what must be settled before the farm is parsed. The sections of the farm
// itself are left to SecondFarmLoadingParseData.
void SecondFarmLoadingRequest::process(IDataObject* reply)
{
    // A reply without this part goes straight on. If the update can't be applied, nothing further
    // in the reply is used.
    if (IDataObject* const update = reply->getObject("update_conf"); update && !GetVersionData::apply(update, *this))
        return;
    // Going on would show an empty island as the player's.
    if (!Zentik::isDictionary(reply->getObject("map")) || !reply->hasKey("expand"))
        return setError(LogCategory::UserData, ErrorCode::ReplyEmpty, "No second farm");
    GlobalData* const global = GlobalData::instance();
    // Clears the wish only if it is still the one that was sent. If 2 was sent and 3 has been
    // chosen meanwhile, 3 stays for the next request; clearing it blindly would lose that choice.
    if (global->getScene2MirrorChange() == m_mirror)
        global->setScene2MirrorChange(0);
    GetVersionData::applyFeatures(reply->getObject("feature_list"));
    // Without this section the count stays as it was; with the section but no total it becomes 0.
    if (IDataObject* const videos = reply->getObject("video"))
        AdCenter::instance()->getAdContext()->setCurrentWatchCount(videos->tryGetInt32("total", 0));
}

// The resets must come before parseSections(), which fills the same state again. Done afterwards,
// they would wipe out what was just read.
void SecondFarmLoadingParseData::process(IDataObject* reply)
{
    // Lives until the end of the method, so that its effect covers the resets and the whole parse.
    const CUseLoadingSceneAsWorkingScene workingScene;
    controllers()->getBatchProducingController()->getContext()->clear();
    GlobalData::instance()->resetObjectNumber();
    // A reply that doesn't name its layout counts as layout 1.
    GlobalData::instance()->setCurrentMapMirror(reply->tryGetInt32("cur_mirror", 1), SceneTypeSecondFarm);
    CNeighborController::giveBackOwnFarm();
    CGiftService::instance()->clearGift();
    CTaskService::instance()->clear();
    parseSections(reply);
}

void SecondFarmLoadingParseData::parseSections(IDataObject* reply)
{
    // Wraps a member function as a section parser bound to this object, so that inherited and
    // static parsers can stand in the same table.
    const auto own = [this](auto parser) { return [this, parser](IDataObject* section) { (this->*parser)(section); }; };
    CSecondFarmContext* const context = controllers()->getSecondFarmController()->getContext();

    // Pairs a key of the reply with the code that reads it. A new section needs only a new row.
    // The lambdas that capture by reference are good only while this method runs, so the table
    // must not be kept. Those for the first load and the purchase count accept a null section and
    // then set false and 0, so that no value of an earlier load remains.
    const Section sections[] = {
        {"first_load", [&](IDataObject* isFirst) { context->setFirstLoad(isFirst && isFirst->tryGetBool()); }},
        {"config", [&](IDataObject* config) { context->parseConfig(config); }},
        {"collectable_decoration", GetInitData_CollectableDecoration::parse},
        {"decoration_warehouse",
         [](IDataObject* warehouse) { controllers()->getWarehouseController()->parseDecorationWarehouse(warehouse); }},
        {"map", [this](IDataObject* map) { GetInitData_Map::parse(map, *this); }},
        {"expand", GetInitData_MapTiles::parse},
        {"storage", own(&SecondFarmLoadingParseData::parseStorageData)},
        {"story_data", own(&SecondFarmLoadingParseData::parseStoryData)},
        {"limit_story", GetInitData_TimeLimitedMission::parse},
        {"level_story_data", GetInitData_LevelStory::parse},
        {"discountdata", GetInitData_Discount::parse},
        {"mobile_game_config", GetInitData_MobileConfig::parse},
        {"daily_gift", GetInitData_DailyBonus::parse},
        {"calendar", GetInitData_DailyBonus::parseCalendar},
        {"machine_mastery", own(&SecondFarmLoadingParseData::parseMachineMastery)},
        {"gifts", GetInitDataBase::parseGiftMap},
        {"mystery_store", [](IDataObject* store) { GetInitData_MysteryStore().parse(store); }},
        {"onlinegiftpackage", GetInitData_OnlineGiftPackage::parse},
        {"activity_page", GetInitData_Activity::parse},
        {"batch_product", GetInitData_BatchProducing::parse},
        {"clientInfo", GetInitData_ClientInfo::parse},
        {"custom_activity", GetInitData_Activity::parse},
        {"pay_count", [](IDataObject* count)
         { controllers()->getPromotionController()->setPurchasedTimes(count ? count->tryGetInt32() : 0); }},
        {nullptr, own(&SecondFarmLoadingParseData::parseVipConfig)},
    };
    // A failure among the sections ends the parse here, before the player's data, the landmarks,
    // the machine stories and the cruises.
    if (!parseAll(sections, reply, *this))
        return;

    // An error of the player's part doesn't keep the rest from being read.
    parseUserInfo(reply);
    // Reached even if parseUserInfo() has set an error, as that method returns nothing and its
    // result isn't checked.
    parseLandMark(reply);
    CTaskService::instance()->parseMachineStory(reply->getObject("machine_story"));
    parseCruises(reply->getObject("cruises"));
    // Feature data is read only while the script service is enabled.
    if (getApp()->getLuaService()->getEnabled())
        GetInitData_Feature::parseData(reply);
}

// Reads the player's numbers and the farm aides. If the reply has no usable player data, it sets
// an error and the retry flag and leaves both unread.
void SecondFarmLoadingParseData::parseUserInfo(IDataObject* reply)
{
    // A reply that isn't a dictionary is passed over without an error, unlike a dictionary that
    // lacks the player's data.
    if (!reply->isDictionary())
        return;
    IDataObject* const data = reply->getObject("userinfo");
    if (!tellsOfPlayer(data))
    {
        setError(LogCategory::User, ErrorCode::ReplyEmpty,
                 getApp()->getLocalizationManager()->getString("No user data."));
        setRetryFlag(true);
        return;
    }
    parsePlayerNumbers(data);
    parseFarmAides(reply->getObject("farm_aides"));
}
