/*
 * Reads one data section into the mystery store controller and the token counts in GlobalData. The
 * controller is emptied first, then filled kind by kind, then given the refresh rules of
 * "general"; the tokens come last. Each step needs the one before it, and a failure on the way
 * empties the store again rather than leaving it half filled. The offers of a kind come from the
 * section or from the game's own settings, while its state for the player comes from the section.
 */
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"

#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

using Zentik::DataMembers;
using Zentik::getDictionary;
using Zentik::getMember;
using Zentik::IDataObject;
using Zentik::isDictionary;

namespace
{
CMysteryStoreController& store()
{
    return *CMysteryStoreController::getInstance();
}

/// The server sends these two itself; all others come with the game's settings.
bool isSentWhole(const std::string& kind)
{
    return kind == "cruisers" || kind == "vip";
}

/// False when they aren't complete.
bool readRefreshRules(IDataObject* setting, IDataObject* data, RefreshConfig& rules)
{
    // Each cost may give its id as a name or as a number, and the list keeps the order of the
    // document.
    IDataObject* const costs = getMember(setting, "cost_times");
    if (!isDictionary(setting) || !costs || !costs->isArray())
        return false;
    rules.freeTimes = setting->tryGetInt32("free_times", 0);
    rules.recoverIncrement = setting->tryGetInt32("recover_increament", 0);
    rules.recoverInterval = setting->tryGetInt32("recover_interval", 0);
    for (IDataObject* const cost : Zentik::DataElements(costs))
    {
        IDataObject* const id = cost->getObject("id");
        const bool isName = id && id->isString();
        rules.costs.push_back({isName ? CMysteryStoreData::mapStrToID(id->getString()) : cost->getInt32("id", 0),
                               cost->tryGetInt32("num", 0)});
    }
    // The present value is the default, so a missing key leaves the field as it was.
    rules.refreshedFreeTimes = data->tryGetInt32("refresh_free_times", rules.refreshedFreeTimes);
    rules.refreshedCostTimes = data->tryGetInt32("refresh_cost_times", rules.refreshedCostTimes);
    rules.lastRecoverTime = data->tryGetInt32("last_general_recover_time", rules.lastRecoverTime);
    // Widened before the sum, so that two large 32-bit values can't overflow. A last recovery at
    // 1000 with an interval of 3600 ends at 4600.
    rules.endTime = int64_t(rules.lastRecoverTime) + rules.recoverInterval;
    return true;
}

// GlobalData is looked up when the callback runs, not when this object is built at program start.
const OnPlayerChange forgetTokens([] { GlobalData::instance()->clearTokenData(); });
}

void GetInitData_MysteryStore::parse(IDataObject* section)
{
    store().clearData();
    if (!isDictionary(section))
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::MysStore,
                                                     "GetInitData_MysteryStore: invalid dict");
    // The tokens aren't reached in this case, so their counts stay as they were.
    if (!parseMysteryStoreData(section))
        return store().clearData();
    if (parseTokenData(section))
        return store().scheduleUpdate();
    // The store has been filled by now, so it is emptied again together with the tokens.
    store().clearData();
    GlobalData::instance()->clearTokenData();
}

bool GetInitData_MysteryStore::parseMysteryStoreData(IDataObject* section)
{
    IDataObject* const setting = getDictionary(section, "setting");
    IDataObject* const shipped = getApp()->getSettingManager()->get("mysterystore");
    IDataObject* const data = getDictionary(section, "data");
    if (!setting || !isDictionary(shipped) || !data)
        return false;
    // Set only when the key is there, so that a missing one doesn't pass for level 0.
    if (setting->hasKey("unlock_red_store_by_close_friend_level"))
        store().setRedStoreUnlockByCFLevel(setting->tryGetInt32("unlock_red_store_by_close_friend_level", 0));
    // One kind that can't be read fails the whole store. A kind without offers doesn't, as
    // parseKind() returns true for it.
    for (const std::string& kind : m_kinds)
        if (!parseKind(kind, section, isSentWhole(kind) ? setting : shipped))
            return false;
    if (data->getBool("is_update", false))
        for (const char* const kind : {"green", "blue", "yellow", "purple"})
            store().getFreshStatus().setFreshStatus(kind, true);

    // Filled locally and handed to the store only once complete.
    RefreshConfig rules;
    if (!readRefreshRules(setting->getObject("refresh_setting"), data, rules))
        return false;
    for (const auto [key, count] : DataMembers(data->getObject("trade_history")))
        store().setItemTradeCount(std::atoi(key), count->tryGetInt32());
    store().setRefreshConfigbyKind("general", rules);
    // Fresh while a free refresh is left: with 3 free times, 2 used ones give true and 3 give
    // false.
    store().getFreshStatus().setFreshStatus("general", rules.refreshedFreeTimes < rules.freeTimes);
    return true;
}

bool GetInitData_MysteryStore::parseKind(const std::string& kind, IDataObject* section, IDataObject* offers)
{
    IDataObject* const setting = section->getObject("setting");
    IDataObject* const data = section->getObject("data");
    const auto key = [&kind](const char* suffix) { return kind + suffix; };
    // Only the shipped offers need a list of deletions; a kind that is sent whole simply omits
    // what is gone.
    IDataObject* const deleted = isSentWhole(kind) ? nullptr : setting->getObject(key("_del").c_str());
    if (!parseMysterySetting(kind, offers->getObject(key("_setting").c_str()), deleted))
        return true; // the player has no store of this kind
    if (!parseMysteryData(kind, data->getObject(key("_data").c_str())) ||
        !parseMysteryHistory(kind, data->getObject(key("_history").c_str())) || !data->hasKey("deadline"))
        return false;
    store().setDeadlinebyKind(kind, data->tryGetInt64("deadline"));

    // The level has precedence: "cruisers_unlock" is read only when there is no
    // "cruisers_unlock_level".
    if (const std::string level = key("_unlock_level"); setting->hasKey(level.c_str()))
        store().setKindUnlockLevel(kind, setting->tryGetInt32(level.c_str(), 0));
    else if (kind == "cruisers" && setting->hasKey("cruisers_unlock"))
        store().setCruisersStoreUnlocked(setting->tryGetBool("cruisers_unlock"));
    // This flag lies in the section itself, for example "green_enable", not under "setting" or
    // "data".
    if (const std::string enabled = key("_enable"); section->hasKey(enabled.c_str()))
        store().setShopKindEnable(kind, section->tryGetBool(enabled.c_str()));
    return true;
}

bool GetInitData_MysteryStore::parseTokenData(IDataObject* section)
{
    IDataObject* const data = getDictionary(section, "data");
    if (!data)
        return false;
    // A null "ticket" is accepted and leaves the player with no tokens; one of another type is
    // refused. Both checks come before the clearing, so a false return has changed nothing here.
    IDataObject* const tokens = data->getObject("ticket");
    if (tokens && !tokens->isDictionary())
        return false;
    GlobalData::instance()->clearTokenData();
    // Keys are ids in text form. "12" with 5 adds 5 of token 12, while "abc" becomes 0 and is
    // skipped.
    for (const auto [key, count] : DataMembers(tokens))
        if (const int id = std::atoi(key); id > 0)
            GlobalData::instance()->addTokenData(id, count->tryGetInt32());
    return true;
}
