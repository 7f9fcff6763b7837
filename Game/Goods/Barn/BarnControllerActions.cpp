/*
 * Carries out what the player does with the goods in the barn: selling, recycling, buying,
 * building with them and marking favourites. Each deed goes out as a farm action that carries ids
 * and numbers as text. A sale first reports its counts, then runs every item through
 * onSellProduct, which tells the listeners, lowers the stock and returns the coins, and at last
 * pays the whole sum once through earn. Building takes the smaller of stock and need, and a
 * feature upgrade goes another way than an ordinary object. Favourites change only in memory until
 * saveFavoriteBarn sends the whole list.
 */
#include "Game/Goods/Barn/BarnController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/MaterialUseTip.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdint>

namespace
{
// Must run before the stock is lowered, because sellAll compares the count with what the barn
// still holds. With 5 in stock, a count of 5 gives "true" and a count of 3 gives "false".
void addSale(engine::Array* sales, const ProduceData& goods, int count)
{
    sales->addObject(actionParameters({{"id", std::to_string(goods.getId())},
                                       {"qty", std::to_string(count)},
                                       {"sellAll", count == goods.getNum() ? "true" : "false"}}));
}

// Wraps the list once more, since the action takes a dictionary and looks for the sales under one
// key.
void sendSales(engine::Array* sales)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(sales, "sell_list");
    saveFarmAction("sell_partial_storage", parameters);
}

/// Those of a whole sale at once: whenever coins come, all stories and achievements look at them.
void earn(int64_t coins)
{
    // A sale that brought nothing gives no gold event at all.
    if (coins > 0)
        GlobalData::instance()->addGold(nearestInt(coins));
}
}

// Selling

void BarnController::sellItemInBarn(ProduceData* goods, int count)
{
    if (!goods)
        return;
    // Caps the wish at the stock: 10 asked with 4 in the barn sells 4. A zero or negative count,
    // or an empty stock, ends below 1 and nothing is sent.
    const int sold = std::min(count, goods->getNum());
    if (sold < 1)
        return;
    engine::Array* const sales = engine::Array::create();
    // The report is built while the stock is still whole; onSellProduct lowers it afterwards.
    addSale(sales, *goods, sold);
    sendSales(sales);
    earn(onSellProduct(goods, sold));
}

// Works in two passes: the first collects and reports what can be sold, the second sells it. If
// the two vectors differ in length, the surplus of the longer one is ignored.
void BarnController::sellItemInBarn(const std::vector<int>& ids, const std::vector<int>& counts)
{
    engine::Array* const sales = engine::Array::create();
    // Keeps ids instead of pointers, so that the second pass can look each item up afresh.
    std::vector<std::pair<int, int>> sold;
    for (size_t i = 0; i < std::min(ids.size(), counts.size()); ++i)
    {
        const ProduceData* const goods = getProductData(ids[i]);
        // An id without goods counts as 0 and drops out below, just like an empty stock.
        const int count = goods ? std::min(goods->getNum(), counts[i]) : 0;
        if (count < 1)
            continue;
        addSale(sales, *goods, count);
        sold.emplace_back(ids[i], count);
    }
    sendSales(sales);

    // Those who hear of a sale may change the barn.
    int64_t coins = 0;
    // Looks up and caps again. If 5 were noted and a listener has meanwhile used 2 of these 5,
    // only 3 are sold and paid here; an item that is gone is passed over.
    for (const auto& [id, count] : sold)
        if (ProduceData* const goods = getProductData(id))
            coins += onSellProduct(goods, std::min(goods->getNum(), count));
    earn(coins);
}

void BarnController::sellAllInBarn()
{
    // Needs no list of ids or counts, as the action itself stands for the whole stock.
    saveFarmAction("sell_all_storage");
    int64_t coins = 0;
    for (const auto& entry : *m_products)
        if (const auto goods = dynamic_cast<ProduceData*>(entry.value.get()))
            coins += onSellProduct(goods, goods->getNum());
    earn(coins);
}

// Does the local part of a sale and sends no farm action, so the caller has to report the sale and
// pay the returned coins. The event and the script call come before the deduction, so whoever
// hears of the sale still finds the old count.
int64_t BarnController::onSellProduct(ProduceData* goods, int count)
{
    if (!goods || count < 1)
        return 0;
    // Holds the goods through the deduction, which may drop them from the barn, because the price
    // is read from them afterwards.
    const engine::Ref<ProduceData> sold(goods);
    const int id = sold->getId();
    getApp()->getEventCenter()->sigGameEvent(QMEvent("sell_items", std::to_string(id), count));
    getApp()->getLuaService()->executeOnSheepOrderProgress(id, count);
    setSellingProductId(id);
    deductProductFromStore(id, count);
    // Multiplies in 64 bits: 100,000 pieces at 30,000 coins make 3,000,000,000, which no longer
    // fits a 32-bit int.
    return int64_t{count} * sold->getSellFor();
}

// Recycling and buying

void BarnController::useItemInBarn(int id, int count)
{
    const std::string item = std::to_string(id);
    saveFarmAction("recycle_product", {{"id", item}, {"num", std::to_string(count)}});
    getApp()->getEventCenter()->sigGameEvent(QMEvent("recycle_product", item, count));
}

// Sends one action for each piece, so a count of 3 gives three actions with the same parameters,
// and a count of 0 gives none. An id without store data is ignored.
void BarnController::buyItemFromShopByRCorCoin(int id, int count, bool byRC, const char* from)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(id);
    if (!item)
        return;
    engine::Dictionary* const parameters = actionParameters({{"id", std::to_string(id)}, {"type", item->getType()}});
    // Only a purchase for premium currency says where it came from; a null origin is sent as an
    // empty text.
    if (byRC)
        parameters->setObject(engine::String::create(from ? from : ""), "from");
    for (int i = 0; i < count; ++i)
        QMGameStateController::instance()->saveAction(nullptr, "buyoneitem", byRC ? "spend_rp" : "buy_item", parameters,
                                                      0, 1, true);
}

// Building with goods

void BarnController::useBarnItemToMachine(int id, AreaBase* object, engine::Node*)
{
    const int available = getProductCount(id);
    if (!getProductData(id))
        return;
    // Without an object the need is 0, which leads to the same report as an object that can't take
    // this material.
    const int needed = object ? object->canUseMaterial(id) : 0;
    if (available < 1 || needed < 1)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "Nothing to build in");
        return;
    }

    // Keeps the object alive until the end, since the calls below hand control to other code while
    // target and its record are still in use.
    const engine::Ref<AreaBase> target(object);
    const AreaData& record = *target->m_areaData;
    const MaterialUseTip tip(target, id);
    // With 5 needed and 3 in the barn, 3 are used; with 2 needed, the last one stays in the barn.
    const int used = std::min(needed, available);
    if (record.getBoolValue("is_feature_levelup"))
    {
        // A feature upgrade takes the material before the barn gives it up, and the callback hears
        // of it in place of the "use_barn_item" action. An object of another class, or one without
        // a callback, skips that last step.
        target->useMaterial(id, used);
        deductProductFromStore(id, used);
        const auto feature = dynamic_cast<CLevelupDummyAreaBase*>(object);
        if (IFeatureLevelupCallback* const callback = feature ? feature->getFeatureLevelupCallback() : nullptr)
            callback->useBarnItemForLevelup(id, used);
    }
    else
    {
        // Here the barn pays first, then the object takes the material, and the request goes out
        // last with the count really used.
        deductProductFromStore(id, used);
        target->useMaterial(id, used);
        requestUseBarnItemToMachine(id, record.getObjectId(), used);
    }
    tip.show();
}

void BarnController::requestUseBarnItemToMachine(int id, int objectId, int count)
{
    const std::string item = std::to_string(id);
    saveFarmAction("use_barn_item",
                   {{"id", item}, {"target_oid", std::to_string(objectId)}, {"num", std::to_string(count)}});
    // The signal needs the object's position, so it is left out when no record has this object id.
    // The farm action above has gone out by then in either case.
    if (const AreaData* const record = GlobalData::instance()->getObjectItemByOid(objectId))
        getApp()->getEventCenter()->sigUseGiftToGear(item, count, record->getPosX(), record->getPosY(),
                                                     record->getId());
}

// Favourites

void BarnController::addFavoriteBarn(int id)
{
    // Keeps each id in the list once, however often it is added.
    if (!isFavoriteBarn(id))
        m_favorites.push_back(id);
}

void BarnController::removeFavoriteBarn(int id)
{
    // An id that isn't a favourite changes nothing.
    std::erase(m_favorites, id);
}

bool BarnController::isFavoriteBarn(int id) const
{
    return std::ranges::find(m_favorites, id) != m_favorites.end();
}

void BarnController::saveFavoriteBarn()
{
    engine::Dictionary* const ids = engine::Dictionary::create();
    // The keys are the positions in the list: favourites 12 and 7 become "0": "12" and "1": "7".
    // An empty list is sent too, which is how the removal of the last favourite gets through.
    for (size_t i = 0; i < m_favorites.size(); ++i)
        ids->setObject(engine::String::create(std::to_string(m_favorites[i])), std::to_string(i));
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(ids, "data");
    saveFarmAction("saveFavorite", parameters);
}

void BarnController::parseBarnData(Zentik::IDataObject* data)
{
    using namespace Zentik;
    // Adds to the favourites already there and doesn't clear them first; ids that are known
    // already are dropped by addFavoriteBarn.
    for (IDataObject* const id : DataElements(getMember(getMember(data, "data"), "favorite_data")))
        addFavoriteBarn(id->tryGetInt32());
}
