/*
 * Holds the server calls that fill and renew the token stores. A constructor sets the request's
 * type, action and parameters; process then writes the reply into the mystery store controller.
 * Calls for new offers end by telling the controller whether they worked, on a bad reply as well
 * as on a failed connection, so that it isn't left waiting. Three of the calls share the type
 * "getMysteryStore" and differ by their action.
 */
#include "Game/Goods/Shop/TokenStore/MysteryStoreRequests.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/GetInitData_MysteryStore.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <string_view>

using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
constexpr std::string_view dataSuffix = "_data";

CMysteryStoreController& store()
{
    return *CMysteryStoreController::getInstance();
}

void prepare(CWebService& request, const char* type, const char* action)
{
    request.initWithMobile();
    request.setRequestType(type);
    request.addActionParams(action, true);
}

// The server names a kind's list with a suffix: "blue" becomes "blue_data".
// GetAdTimeMysteryStoreData cuts the same suffix off again.
std::string dataKey(const std::string& kind)
{
    return kind + std::string(dataSuffix);
}

// Keeps the length and order of the list: a null entry becomes 0, so 5, null, 7 gives 5, 0, 7.
std::vector<int> readIds(IDataObject* list)
{
    std::vector<int> ids;
    for (IDataObject* const id : Zentik::DataElements(list))
        ids.push_back(id ? id->tryGetInt32() : 0);
    return ids;
}

void logFault(const char* text)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Store, "%s", text);
}
}

// The whole store

GetMysteryStoreData::GetMysteryStoreData()
{
    prepare(*this, "getMysteryStore", "getMysteryStore");
}

void GetMysteryStoreData::process(IDataObject* root)
{
    // The reply must be parsed before the shop reloads, or the shop would be rebuilt from the old
    // offers. "general" isn't in the list below because its mark follows from its free refreshes.
    GetInitData_MysteryStore().parse(root);
    GameScene::sharedInstance()->reloadMysteryShopForUpdate();
    for (const char* const kind : {"green", "blue", "yellow", "purple", "cruisers"})
        store().getFreshStatus().setFreshStatus(kind, true);
}

// Other offers of "general"

RefreshMysteryStoreData::RefreshMysteryStoreData(const char* type)
{
    prepare(*this, "getMysteryStore", "refreshMysteryStore");
    addEntry("type", type);
}

void RefreshMysteryStoreData::process(IDataObject* root)
{
    constexpr const char* general = "general";
    IDataObject* const ids = root->getObject("data");
    // Without a list there is nothing to show, so this takes the same way out as a failed request.
    if (!ids || !ids->isArray())
    {
        logFault("RefreshMysteryStoreData: update data missing!");
        return store().onRefreshFailed();
    }
    RefreshConfig* const rules = store().getRefreshConfigbyKind(general);
    // The limits are updated only if all three values came, so they can't end up half old and half
    // new. The offers themselves are replaced either way.
    if (rules && root->hasKey("last_general_recover_time") && root->hasKey("refresh_free_times") &&
        root->hasKey("refresh_cost_times"))
    {
        rules->lastRecoverTime = root->tryGetInt32("last_general_recover_time", 0);
        rules->refreshedFreeTimes = root->tryGetInt32("refresh_free_times", 0);
        rules->refreshedCostTimes = root->tryGetInt32("refresh_cost_times", 0);
        // Widened before the addition so that two large 32-bit values can't overflow. A last
        // recovery at 1000 with an interval of 3600 ends at 4600.
        rules->endTime = int64_t(rules->lastRecoverTime) + rules->recoverInterval;
        // "general" counts as fresh while a free refresh is left: 1 used of 2 sets the mark, 2 of
        // 2 clears it.
        store().getFreshStatus().setFreshStatus(general, rules->refreshedFreeTimes < rules->freeTimes);
        store().clearTradeHistory(general);
        store().scheduleUpdateGeneral();
    }
    // Last, for an open window shows all of this then.
    store().refreshShownIDs(general, readIds(ids));
}

void RefreshMysteryStoreData::processError()
{
    store().onRefreshFailed();
}

// New offers of one kind

UpgradeOneMysteryStoreData::UpgradeOneMysteryStoreData(const std::string& kind) : m_kind(kind)
{
    prepare(*this, "getMysteryStore", "upgradeMysteryStore");
    addEntry("dtype", dataKey(kind).c_str());
}

void UpgradeOneMysteryStoreData::process(IDataObject* root)
{
    // The list sits two levels down, for "blue" under data, data, blue_data.
    const std::vector<int> ids =
        readIds(getMember(getMember(root->getObject("data"), "data"), dataKey(m_kind).c_str()));
    for (const int id : ids)
        store().addTradeIdToShow(m_kind, id);
    // A reply without ids counts as a failure, even though the request itself went through.
    store().onRequestUpgradeOneDone(!ids.empty());
}

void UpgradeOneMysteryStoreData::processError()
{
    store().onRequestUpgradeOneDone(false);
}

RequestCruisersMysteryData::RequestCruisersMysteryData()
{
    prepare(*this, "cruisersMysterysData", "cruisersMysterysData");
}

void RequestCruisersMysteryData::process(IDataObject* root)
{
    const std::string kind = "cruisers";
    IDataObject* const reply = root->getObject("data");
    IDataObject* const data = getMember(reply, "data");
    if (!data || !data->isDictionary())
    {
        logFault("parseMysteryStoreData: RequestCruisersMysteryData data missing!");
        return store().onRequestUpgradeOneDone(false);
    }
    // The order matters, since each step runs only if the one before it succeeded: first what the
    // trades are, then which to show, then which are done. One false is enough to report failure,
    // but what the earlier steps stored stays in the controller.
    store().onRequestUpgradeOneDone(parseMysterySetting(kind, reply->getObject("setting"), nullptr) &&
                                    parseMysteryData(kind, data->getObject("cruisers_data")) &&
                                    parseMysteryHistory(kind, data->getObject("cruisers_history")));
}

void RequestCruisersMysteryData::processError()
{
    store().onRequestUpgradeOneDone(false);
}

// What videos renew

AdRefreshMysteryStoreData::AdRefreshMysteryStoreData(const std::string& kind) : m_kind(kind)
{
    prepare(*this, "adRefreshMysteryStore", "adRefreshMysteryStore");
    addEntry("dtype", dataKey(kind).c_str());
}

void AdRefreshMysteryStoreData::process(IDataObject* root)
{
    IDataObject* const data = root->getObject("data");
    IDataObject* const list = getMember(data, dataKey(m_kind).c_str());
    // Any text under "error" rejects the reply, even if it carries offers. The default of "" lets
    // the first character be read when the key is missing.
    if (*root->getString("error", "") || !data || !data->hasKey("refresh_t") || !list || !list->isArray())
        return store().onRequestUpgradeOneDone(false);
    // The time is stored before the offers change and the end is reported, so whatever redraws the
    // button then finds the new time.
    store().setAdsBtnRefreshTime(m_kind, data->tryGetInt32("refresh_t", 0));
    const std::vector<int> ids = readIds(list);
    store().refreshShownIDs(m_kind, ids);
    store().onRequestUpgradeOneDone(!ids.empty());
}

void AdRefreshMysteryStoreData::processError()
{
    store().onRequestUpgradeOneDone(false);
}

GetAdTimeMysteryStoreData::GetAdTimeMysteryStoreData()
{
    prepare(*this, "getAdTimeMysteryStore", "getAdTimeMysteryStore");
}

void GetAdTimeMysteryStoreData::process(IDataObject* root)
{
    for (const auto [key, state] : Zentik::DataMembers(root->getObject("data")))
    {
        // An entry that lacks either value is skipped whole, and that kind keeps the state it had.
        if (!state || !state->hasKey("enable") || !state->hasKey("t"))
            continue;
        const std::string_view name = key;
        // "blue_data" is cut to "blue". A key without the suffix is kept as it is, because substr
        // with npos takes the whole text.
        const std::string kind(name.substr(0, name.find(dataSuffix)));
        // Only the value 1 opens the button; a missing or different number closes it.
        store().setAdsBtnOpenState(kind, state->tryGetInt32("enable", 0) == 1);
        store().setAdsBtnRefreshTime(kind, state->tryGetInt32("t", 0));
    }
    store().refreshAdsBtn();
}

void GetAdTimeMysteryStoreData::processError()
{
    // The button is redrawn after a failure too, from the state the controller already holds.
    store().refreshAdsBtn();
}
