/*
 * Turns a data section into the tree offers and the player's own tree, and hands both to
 * promotions(). parse clears the old data, then reads the offers from "setting" and the tree from
 * "data", where the member names are product ids. Values an offer can't do without go through a
 * table of keys, messages and setters; a gap there rejects the offer, while a missing "origin_rc"
 * or "renew" is just logged.
 */
#include "Game/Offers/GemTree/GetInitData_RcTree.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/NearestInt.h"

#include <cstdlib>

using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
void log(Zentik::LogSeverity level, const char* text)
{
    getApp()->getDefaultLogger()->writeLog(level, LogCategory::UserData, text);
}

/// What an offer can't do without, and what is logged when it is missing.
constexpr struct
{
    const char* key;
    const char* message;
    // Called once the value is known to exist. The setters for duration and collect_in multiply in
    // 64 bits because the product may not fit an int: 600000 * 3600 is 2160000000, above
    // 2147483647. A collect_in of 5 is stored as 300.
    void (*store)(RcTreeSetting& setting, IDataObject& value);
    bool mustBeNumber = false; ///< else a text with a number will do
} requiredValues[] = {
    {"collect_times", "parse rc tree : collect_times type null",
     [](RcTreeSetting& setting, IDataObject& value) { setting.setCollectTimes(value.tryGetInt32()); }, true},
    {"collect_rc", "parse rctree : collect_rc: ",
     [](RcTreeSetting& setting, IDataObject& value) { setting.setCollectRCEveryTime(value.tryGetInt32()); }},
    {"storeiap", "parse rctree : storeiap ",
     [](RcTreeSetting& setting, IDataObject& value) { setting.setStoreIAP(value.tryGetInt32()); }},
    {"duration", "parse rctree : duration ",
     [](RcTreeSetting& setting, IDataObject& value)
     { setting.setDuration(nearestInt(int64_t{value.tryGetInt32()} * 3600)); }},
    {"level", "parse rctree : level ",
     [](RcTreeSetting& setting, IDataObject& value) { setting.setLevelNeeded(value.tryGetInt32()); }},
    {"start_time", "parse rctree : start_time ",
     [](RcTreeSetting& setting, IDataObject& value) { setting.setStartTime(value.tryGetInt64()); }},
    {"collect_in", "parse rctree : collect_in ",
     [](RcTreeSetting& setting, IDataObject& value)
     { setting.setCollectInterval(nearestInt(int64_t{value.tryGetInt32()} * 60)); }},
};

/// False when something is missing.
bool readRequired(IDataObject& values, RcTreeSetting& setting)
{
    // Stops at the first gap, so one message is logged even if several values are missing. By then
    // the setting is partly filled, and the caller must drop it.
    for (const auto& [key, message, store, mustBeNumber] : requiredValues)
    {
        IDataObject* const value = values.getObject(key);
        if (!value || (mustBeNumber && !value->isInt32()))
        {
            log(Zentik::LogError, message);
            return false;
        }
        store(setting, *value);
    }
    return true;
}

void readOptional(IDataObject& values, RcTreeSetting& setting)
{
    // Tests for the key first, so that a missing value is logged while a real 0 is stored
    // silently.
    if (values.hasKey("origin_rc"))
        setting.setOriginRcNum(values.tryGetInt32("origin_rc", 0));
    else
        log(Zentik::LogError, "parse rctree : origin_rc ");

    IDataObject* const renewals = values.getObject("renew");
    if (!renewals || !renewals->isDictionary())
        log(Zentik::LogError, "parse rctree : renew ");
    // Maps store id to times: a member "12" with value 3 becomes renew[12] = 3. A name that
    // doesn't start with a number is read as 0 by atoi.
    std::map<int, int> renew;
    for (const auto [storeId, times] : DataMembers(renewals))
        renew[std::atoi(storeId)] = times->tryGetInt32();
    setting.setRenew(renew);
    setting.setRCReward(values.tryGetInt32("quantity", 0));
}

// Never used by name: constructing it at start-up is what hands over the clearing function.
const OnPlayerChange forgetTree([] { promotions().clearRcTreeData(); });
}

void GetInitData_RcTree::parse(IDataObject* section)
{
    // Leaves before the clearing below, so a missing or malformed section keeps the data already
    // held.
    if (!section || !section->isDictionary())
        return;
    promotions().clearRcTreeData();
    // The offers go first: the tree built by parseData carries a product id but no setting
    // pointer, so its offer should already be known when it is handed over.
    parseSetting(section->getObject("setting"));
    parseData(section->getObject("data"));
}

void GetInitData_RcTree::parseSetting(IDataObject* settings)
{
    if (!settings || !settings->isDictionary())
        return log(Zentik::LogWarning, "Parse GetInitData_RcTree: setting missing");
    for (const auto [productId, values] : DataMembers(settings))
    {
        RcTreeSetting setting;
        setting.setProductId(std::atoi(productId));
        // An incomplete offer ends the reading. Offers added before it stay, and those after it
        // are not read.
        if (!readRequired(*values, setting))
            return;
        readOptional(*values, setting);
        promotions().addRcTreeSetting(setting);
    }
}

void GetInitData_RcTree::parseData(IDataObject* data)
{
    if (!data || !data->isDictionary())
        return log(Zentik::LogWarning, "Parse rc tree: data missing");
    for (const auto [productId, values] : DataMembers(data))
    {
        RcTreeData tree;
        tree.setProductId(std::atoi(productId));
        tree.setHaveCollectTimes(values->tryGetInt32("collect_times", 0));
        tree.setCollectDeadline(values->tryGetInt64("deadline"));
        // Returns in the first pass, since the player has one tree; further members are ignored,
        // and an empty dictionary sets none.
        return promotions().setRcTreeData(tree);
    }
}
