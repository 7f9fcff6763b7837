/*
 * Reads trade data into the mystery store controller, one kind at a time. The settings define what
 * each trade costs and gives, the data list which trades to show, and the history which were done
 * today. A container of the wrong type makes a method return false, whereas a single bad trade in
 * the settings is skipped and the rest still count.
 */
#include "Game/Goods/Shop/TokenStore/MysteryStoreParseHelper.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"

#include <cstdlib>
#include <set>

using Zentik::DataElements;
using Zentik::IDataObject;

namespace
{
CMysteryStoreController& store()
{
    return *CMysteryStoreController::getInstance();
}
}

bool MysteryStoreParseHelper::parseMysterySetting(const std::string& kind, IDataObject* trades, IDataObject* deleted)
{
    if (!trades || !trades->isDictionary())
        return false;
    std::set<int> deletedIds;
    // The ids are gathered first, so each trade below can be checked against the whole set. The
    // cruisers request passes null here, having no deletions to report.
    for (IDataObject* const id : DataElements(deleted))
        deletedIds.insert(id->tryGetInt32());
    for (const auto [key, trade] : Zentik::DataMembers(trades))
    {
        // Trade ids arrive as text keys. "12" becomes 12, while a key that doesn't start with a
        // number becomes 0 and is dropped by the check for ids below 1.
        const int id = std::atoi(key);
        CMysteryStoreConfig config;
        if (id < 1 || deletedIds.contains(id) || !parseMysteryConfig(trade, config))
            continue;
        store().setMysteryConfig(kind, id, config);
        // The trades of "vip" are shown straight from their settings; the other kinds need a list
        // of ids through parseMysteryData.
        if (kind == "vip")
            store().addTradeIdToShow(kind, id);
    }
    return true;
}

bool MysteryStoreParseHelper::parseMysteryData(const std::string& kind, IDataObject* trades)
{
    if (!trades || !trades->isArray())
        return false;
    // An empty array is valid: it adds nothing and still returns true.
    for (IDataObject* const id : DataElements(trades))
        store().addTradeIdToShow(kind, id->tryGetInt32());
    return true;
}

bool MysteryStoreParseHelper::parseMysteryHistory(const std::string& kind, IDataObject* trades)
{
    if (!trades || !trades->isArray())
        return false;
    for (IDataObject* const id : DataElements(trades))
        store().recordTradeHasDoneToday(kind, id->tryGetInt32());
    return true;
}

bool MysteryStoreParseHelper::parseMysteryConfig(IDataObject* trade, CMysteryStoreConfig& out)
{
    if (!trade || !trade->isDictionary())
        return false;
    IDataObject* const item = trade->getObject("id");
    IDataObject* const token = trade->getObject("ticket_id");
    const bool isKnownItem = item && (item->isString() || item->isInt32() || item->isInt64());
    // Item, quantity, ticket and price are required. All of this is checked before the first
    // setter, so a rejected trade leaves the config untouched.
    if (!isKnownItem || !trade->hasKey("quantity") || !token || !trade->hasKey("cost_ticket"))
        return false;
    if (item->isString())
        out.setItemToBuy(item->getString());
    else
        out.setItemToBuy(item->tryGetInt32());
    out.setQuantityToBuy(trade->tryGetInt32("quantity", 0));
    if (token->isString())
        out.setTokenId(token->getString());
    else if (token->isInt32())
        out.setTokenId(token->tryGetInt32());
    out.setTokenNeedCost(trade->tryGetInt32("cost_ticket", 0));
    // The unlock conditions are optional. A missing key falls back to the value the config already
    // has.
    out.setDepItemId(trade->tryGetInt32("unlock_item_id", out.getDepItemId()));
    out.setDepItemQty(trade->tryGetInt32("unlock_item_num", out.getDepItemQty()));
    out.setVipLevel(trade->tryGetInt32("unlock_vip_level", out.getVipLevel()));
    return true;
}
