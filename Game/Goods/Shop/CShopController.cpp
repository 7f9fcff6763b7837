/*
 * Sorts the catalogue into the shop's lists and answers questions about prices, counts and tabs.
 * fillShopData builds the lists from the shared store list, and updateShopDict later adds the
 * decorations that are sold as purchase packs, as soon as their configuration and prices are
 * there. Most lookups go through getShopDict, which makes up for such additions first. Prices are
 * layered: special deal, tier or catalogue price at the bottom, then a limited offer, then the
 * offer for a single item. Paying uses up the offers, so a price must be asked for before it.
 */
#include "Game/Goods/Shop/CShopController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CDynamicPriceContext.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Array;
using engine::Ref;

namespace
{
// Holds the packs themselves. The decorations sold through them are in lists of their own, one for
// each tab.
constexpr const char* discountGroup = "discount_deco_group";

/// The lists that the catalogue fills. The special deals' come later.
constexpr const char* lists[] = {"seeds",
                                 "Fruit Tree",
                                 "Wood Tree",
                                 "gear",
                                 "animals",
                                 "water",
                                 "fertilizer",
                                 "automation",
                                 "expand_ranch",
                                 "materials",
                                 "flags",
                                 "upgrader_animal",
                                 "upgrader_machine",
                                 "loop",
                                 "base",
                                 "land_mark",
                                 "decorations",
                                 "buildings",
                                 "coins",
                                 "rc",
                                 "currencyItems",
                                 "special",
                                 "collectable",
                                 "stovebook",
                                 "farm_theme",
                                 "daily special deals",
                                 "weekly special deals"};

// The first match decides. A loop that is both upgradable and a base goes to "loop", and one that
// is neither is sorted like any other decoration.
const char* decorationList(StoreData& item)
{
    const std::string kind = item.getKind();
    for (const char* const own : {"flags", "upgrader_animal", "upgrader_machine"})
        if (kind == own)
            return own;
    if (kind == "loop" && item.getBoolValue("upgradable"))
        return "loop";
    if (kind == "loop" && item.getBoolValue("base"))
        return "base";
    return item.getMaxUpDevPoint() >= 1 ? "land_mark" : "decorations";
}

const char* currencyList(const StoreData& item)
{
    const std::string kind = item.getKind();
    return kind == "coins" ? "coins" : kind == "rc" ? "rc" : "currencyItems";
}

/// Null for what the shop doesn't sell.
const char* listFor(StoreData& item)
{
    const std::string type = item.getType();
    // Currency is decided before the check for being buyable, so packs that are no longer sold
    // keep a record. fillShopData then hides it.
    if (type == "currency")
        return currencyList(item);
    if (!item.isBuyable())
        return nullptr;
    if (type == "trees")
        return isWoodTree(&item) ? "Wood Tree" : "Fruit Tree";
    if (type == "decorations")
        return decorationList(item);
    if (type == "special_events")
        return "fertilizer";
    if (type == "luckybox")
        return "special";
    for (const char* const own : {"seeds", "gear", "animals", "water", "automation", "expand_ranch", "materials",
                                  "buildings", "special", "collectable", "stovebook", "farm_theme"})
        if (type == own)
            return own;
    return nullptr;
}

float catalogueKey(const StoreData& item)
{
    const std::string_view type = item.getStringValue("type");
    // Trees and seeds follow the level that they need, everything else its place in the store.
    const char* const key = type == "trees" || type == "seeds" ? "level" : "store_pos";
    // The catalogue writes whole numbers as integers.
    const float position = item.getFloatValue(key);
    return position != 0 ? position : static_cast<float>(item.getIntValue(key));
}

Array* getList(const engine::Dictionary* dictionary, std::string_view key)
{
    return static_cast<Array*>(dictionary->objectForKey(key));
}

std::string discountList(size_t tab)
{
    // Tabs count from 0 and list names from 1, so tab 0 is "discount_deco_1".
    return "discount_deco_" + std::to_string(tab + 1);
}

ShopData* findItem(const Array* list, int itemId)
{
    for (int i = 0; list && i < list->count(); ++i)
        if (auto* const item = static_cast<ShopData*>(list->objectAtIndex(i)); item->getId() == itemId)
            return item;
    return nullptr;
}

/// The remembered tab is the same on the home farm and on the third one.
int currentMapKey()
{
    const CSceneManager* const scenes = controllers()->getSceneManager();
    // The result is a key of m_shopTabs: 0 off the second farm, 2 on its water map, 1 on its other
    // maps.
    if (scenes->getCurrentScene() != SceneTypeSecondFarm)
        return 0;
    return scenes->getCurrentMap() == WaterMap ? 2 : 1;
}

void logCatalogueFault(const char* text, int id)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::Store,
                                                 "CShopController::updateShopDict, %s: %d\n", text, id);
}
}

CShopController::CShopController() : m_shopDict(engine::Dictionary::create())
{
    getApp()->getEventCenter()->sigPurchasedDiySuccessfully.connect(this, &CShopController::onPurchasedDiySuccessfully);
}

CShopController::~CShopController() = default;

std::vector<engine::Ref<StoreData>>& CShopController::getStoreList()
{
    // One list for the whole program, not one for each controller. fillShopData sorts it in place.
    static constinit Zentik::Lasting<std::vector<engine::Ref<StoreData>>> items;
    return *items;
}

// Records without any values come first. Two empty ones count as equal, because sorting needs a
// strict order: an item must never come before itself.
bool CShopController::compareStoreData(StoreData* item, StoreData* other)
{
    const bool isEmpty = !item->count();
    const bool isOtherEmpty = !other->count();
    if (isEmpty || isOtherEmpty)
        return isEmpty && !isOtherEmpty;
    return catalogueKey(*item) < catalogueKey(*other);
}

void CShopController::fillShopData(SceneType)
{
    m_shopDict->removeAll();
    // With no ids merged, the count is 0 again, so the next getShopDict sees a difference to the
    // configuration and adds the decorations anew.
    m_discountDecoIds.clear();
    m_discountGroup = Array::create();
    m_isForceUpdated = false;
    // Every list exists from the start, even if it stays empty, so adding below needs no null
    // check.
    for (const char* const key : lists)
        m_shopDict->setObject(Array::create(), key);
    m_shopDict->setObject(m_discountGroup, discountGroup);

    std::vector<engine::Ref<StoreData>>& items = getStoreList();
    // Items with the same position keep the order they had.
    std::ranges::stable_sort(items, compareStoreData);
    for (StoreData* const item : items)
    {
        const bool isDiscountPack = item->getKind() == "dicount_deco";
        // Packs for decorations skip listFor, so they get into their group even when they can't be
        // bought directly.
        const char* const key = isDiscountPack ? discountGroup : listFor(*item);
        if (!key)
            continue;
        // adopt takes over the reference that new created. The list holds its own, so the record
        // outlives this variable.
        const auto record = Ref<ShopData>::adopt(new ShopData(item));
        // Packs that aren't sold any more can still be looked up.
        if (!isDiscountPack && !item->isBuyable())
            record->setIsShowInShop(false);
        getList(m_shopDict, key)->addObject(record);
    }
    QMUtils::loadStore();
}

engine::Dictionary* CShopController::getShopDict()
{
    // Reading the dictionary can therefore fill lists. It costs little once all ids are merged.
    updateShopDict(false);
    return m_shopDict;
}

// Decorations that are sold as purchase packs

std::map<int, CShopController::DiscountPrice> CShopController::findDiscountPrices()
{
    // Maps each decoration to its pack and to the currency item with the same product id, from
    // which the price comes.
    std::map<int, DiscountPrice> prices;
    for (engine::Object* const object : *m_discountGroup)
    {
        auto* const pack = static_cast<ShopData*>(object);
        ShopData* priced = nullptr;
        for (const char* const key : {"rc", "coins", "currencyItems"})
            for (engine::Object* const candidate : *getList(m_shopDict, key))
            {
                auto* const other = static_cast<ShopData*>(candidate);
                // The first match with a price wins, and the rest is passed over.
                if (priced || other->getIOSProductId() != pack->getIOSProductId())
                    continue;
                // Either an amount or a price text will do. A match with neither is logged, and
                // the search goes on.
                if (other->getCurrency() > 0 || !other->getCurrencyPrice().empty())
                    priced = other;
                else
                    logCatalogueFault("Invalid Price", other->getId());
            }
        const Array* const decorations = pack->getCCArray("deco");
        // Without a price or decorations the pack adds nothing, and its decorations don't show up
        // in the tabs.
        if (!priced || !decorations)
            continue;
        // The pack itself gets the price too, since onPurchasedDiySuccessfully later reads its
        // dollar price.
        pack->setCurrency(priced->getCurrency());
        pack->setUSDPrice(priced->getUSDPrice());
        pack->setCurrencyCode(priced->getCurrencyCode());
        pack->setCurrencySymbol(priced->getCurrencySymbol());
        for (engine::Object* const id : *decorations)
            prices.emplace(static_cast<engine::String*>(id)->toInt(), DiscountPrice{pack, priced});
    }
    return prices;
}

void CShopController::updateShopDict(bool force)
{
    ShopConfigImp* const config = ShopConfigImp::sharedConfigImp();
    const Ref<Array> tabs = config->getDiscountDecoCfg();
    // Equal counts mean that every configured id has been merged, and the work is skipped. force
    // does it regardless. Before fillShopData has run there is no group, and nothing can be done.
    if (!tabs->count() || !m_discountGroup || (!force && config->getDiscountDecoNum() == getDiscountDecoNum()))
        return;
    const std::map<int, DiscountPrice> prices = findDiscountPrices();
    // Until a price is known the tabs stay unsized, so the count stays 0 and a later call tries
    // again.
    if (!prices.empty())
        m_discountDecoIds.resize(static_cast<size_t>(tabs->count()));
    for (size_t tab = 0; tab < m_discountDecoIds.size() && !prices.empty(); ++tab)
    {
        const std::string key = discountList(tab);
        // A forced update starts the list afresh. Otherwise the list is kept and only gets the ids
        // that it lacks.
        if (force || !getList(m_shopDict, key))
            m_shopDict->setObject(Array::create(), key);
        Array* const list = getList(m_shopDict, key);
        std::set<int>& merged = m_discountDecoIds[tab];
        for (engine::Object* const text : *static_cast<Array*>(tabs->objectAtIndex(static_cast<int>(tab))))
        {
            const int id = static_cast<engine::String*>(text)->toInt();
            const auto price = prices.find(id);
            // An id without a price is not marked as merged, so it gets another chance when prices
            // arrive. When forced, merged ids are added again, because their list is new.
            if (price == prices.end() || (!force && merged.count(id)))
                continue;
            if (StoreData* const item = GlobalData::instance()->getStoreData(id))
                list->addObject(price->second.makeRecord(item));
            else
                logCatalogueFault("Invalid ID", id);
            // Marked even when the catalogue lacks the item. Otherwise the counts would never
            // agree, and the same fault would be logged on each call.
            merged.insert(id);
        }
    }
    // Stays set once an update was forced, until fillShopData starts over.
    m_isForceUpdated |= force;
}

ShopData* CShopController::DiscountPrice::makeRecord(StoreData* item) const
{
    // The record is autoreleased, so the list that it is added to must keep it.
    auto* const record = engine::autoreleased(new ShopData(item));
    record->setCurrency(priced->getCurrency());
    record->setCurrencyCode(priced->getCurrencyCode());
    record->setCurrencyPrice(priced->getCurrencyPrice());
    record->setCurrencySymbol(priced->getCurrencySymbol());
    // The factory for purchases looks for this property, so it decides that the item is bought
    // through its pack.
    record->setStringValue("discount_id", std::to_string(pack->getId()).c_str());
    record->setStringValue("discount_product_id", pack->getIOSProductId().c_str());
    return record;
}

int CShopController::getDiscountDecoNum() const
{
    size_t count = 0;
    // Counts per tab: an id that is in two tabs counts twice.
    for (const std::set<int>& ids : m_discountDecoIds)
        count += ids.size();
    return static_cast<int>(count);
}

// Looking up

ShopData* CShopController::getShopDataForType(int itemId, const char* key)
{
    if (!key)
        return nullptr;
    std::string name = key;
    // "trees" is a type and not a list, so the catalogue has to tell which of the two tree lists
    // is meant.
    if (name == "trees")
    {
        StoreData* const item = GlobalData::instance()->getStoreData(itemId);
        if (!item)
            return nullptr;
        name = isWoodTree(item) ? "Wood Tree" : "Fruit Tree";
    }
    const engine::Dictionary* const dictionary = getShopDict();
    const Array* const list = getList(dictionary, name);
    // An unknown list name falls back to the currency items. An existing list without the item
    // doesn't, and gives null.
    return findItem(list ? list : getList(dictionary, "currencyItems"), itemId);
}

ShopData* CShopController::getShopDataForRC(int itemId)
{
    return getShopDataForType(itemId, "rc");
}

// Finds packs and the decorations sold through them, but not seeds, animals or other goods; those
// need getShopDataForType with their list.
ShopData* CShopController::getShopData(int itemId)
{
    for (const char* const key : {"rc", "coins", "currencyItems", discountGroup})
        if (ShopData* const found = getShopDataForType(itemId, key))
            return found;
    // The lookups above went through getShopDict, so the tabs are up to date and can be read
    // directly.
    for (size_t tab = 0; tab < m_discountDecoIds.size(); ++tab)
        if (ShopData* const found = findItem(getList(m_shopDict, discountList(tab)), itemId))
            return found;
    return nullptr;
}

std::string CShopController::getKindForID(int itemId)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item || !item->isBuyable())
        return "";
    // An item on special deal is shown under the deal, whatever its type.
    if (const SpecialDealType deal = getSpecialDealType(item))
        return deal == SpecialDealDaily ? "daily special deals" : "weekly special deals";
    const std::string type = item->getType();
    const std::string kind = item->getKind();
    if (type == "trees")
        return isWoodTree(item) ? "Wood Tree" : "Fruit Tree";
    if (type == "special_events")
        return "fertilizer";
    if (type == "decorations")
        return kind == "flags" ? "flags_subtab" : "decor_subtab";
    if (type == "currency" && (kind == "coins" || kind == "rc"))
        return kind + "_subtab";
    return type;
}

// Prices and counts

PayMethod CShopController::getItemPrice(int itemId, int fewer, SpecialDealType deal)
{
    // The offer for a single item comes last, so it lowers the price that a limited offer or a
    // deal has left.
    PayMethod price = getUsualPrice(itemId, fewer, deal);
    if (CSingleItemPromotionContext* const offer = controllers()->getPromotionController()->findItemOffer(itemId))
        offer->lower(price.price, price.currency);
    return price;
}

PayMethod CShopController::getUsualPrice(int itemId, int fewer, SpecialDealType deal)
{
    PayMethod offered;
    // A limited offer replaces the price underneath completely, tiers and special deals included.
    if (LimitPromotionController::getInstance()->getItemPriceAndType(itemId, offered.price, offered.currency))
        return getPriceToPay(offered);
    return getPriceWithoutOffers(itemId, fewer, deal);
}

PayMethod CShopController::getPriceWithoutOffers(int itemId, int fewer, SpecialDealType deal)
{
    // A caller that names the deal gets its price even when no purchase of it has begun.
    if (deal != SpecialDealNone)
        return m_specialDealContext.getPayment(itemId, deal);
    // While a special deal is being bought, its price holds for callers that name no deal, such as
    // payForItem. It ends when saveSpecialDeal resets the snapshot. The check for a positive id
    // keeps 0 from matching an empty one.
    if (itemId > 0 && itemId == m_specialDealContext.getBuyingSpecialDealItemId())
        return m_specialDealContext.getBuyingPayment();

    DynamicPrice prices;
    // A tier replaces the catalogue's prices as a whole; the two are never mixed. An unknown item
    // ends with a price of 0 coins.
    if (const DynamicPrice* const tier = getDynamicPrice(itemId, fewer))
        prices = *tier;
    else if (const StoreData* const item = GlobalData::instance()->getStoreData(itemId))
        prices = {0, item->getRpPrice(), item->getPrice(), item->getTcPrice()};
    // The first price above 0 decides, in the order trade currency, premium currency, coins. With
    // 5 premium and 200 coins the player pays 5 premium.
    return getPriceToPay(prices.tc_price > 0   ? PayMethod(kPropertyTradeCurrency, prices.tc_price)
                         : prices.rp_price > 0 ? PayMethod(kPropertyRc, prices.rp_price)
                                               : PayMethod(kPropertyCoins, prices.price));
}

PayMethod CShopController::getPriceOfPieces(int itemId, int pieces)
{
    // The offer of the day is for one piece, a limited offer for some.
    const int first = std::min(pieces, 1);
    // Five pieces with three left in the limited offer make offered 3: one piece at the item
    // price, two at the usual price and two without offers. With none left, offered is still 1,
    // since the first piece has a part of its own, and the other four go without offers.
    const int offered = std::clamp(LimitPromotionController::getInstance()->getPiecesLeft(itemId), first, pieces);
    const std::pair<PayMethod, int> parts[] = {{getItemPrice(itemId), first},
                                               {getUsualPrice(itemId), offered - first},
                                               {getPriceWithoutOffers(itemId, 0, SpecialDealNone), pieces - offered}};
    const USER_PROPERTY_TYPE currency = parts[0].first.currency;
    int64_t sum = 0;
    for (const auto& [price, count] : parts)
    {
        // Amounts in different currencies can't be added, so the result is an empty PayMethod. A
        // part without pieces doesn't count here.
        if (count > 0 && price.currency != currency)
            return {};
        // Added up in 64 bits, because a price times a count can exceed an int.
        sum += int64_t{price.price} * count;
    }
    return {currency, nearestInt(sum)};
}

std::vector<PayMethod> CShopController::getPricesOfPlaced(int itemId, int pieces)
{
    const int offered = LimitPromotionController::getInstance()->getPiecesLeft(itemId);
    std::vector<PayMethod> prices;
    // The first entry gets all offers, the next ones the limited offer while it lasts. With 4
    // pieces and 2 left in the offer, fewer runs 4, 3, 2, 1: item price, usual price, then twice
    // without offers. Each entry passes its own fewer on, so tiers can differ between the pieces.
    for (int fewer = pieces; fewer > 0; --fewer)
        prices.push_back(fewer == pieces            ? getItemPrice(itemId, fewer)
                         : pieces - fewer < offered ? getUsualPrice(itemId, fewer)
                                                    : getPriceWithoutOffers(itemId, fewer, SpecialDealNone));
    return prices;
}

bool CShopController::payForItem(int itemId, const PayMethod& price, int pieces)
{
    // Nothing is recorded unless the payment went through, so a failed one uses up no offer.
    if (!pay(price))
        return false;
    PiggyBankController::instance()->onPaid(itemId, price);
    LimitPromotionController::getInstance()->boughtPieces(itemId, pieces);
    // Marks the offer as used, so the price has to be settled before this call.
    if (CSingleItemPromotionContext* const offer = controllers()->getPromotionController()->findItemOffer(itemId))
        offer->setPurchased();
    return true;
}

int CShopController::getItemCount(int itemId)
{
    GlobalData* const session = GlobalData::instance();
    StoreData* const item = itemId > 0 ? session->getStoreData(itemId) : nullptr;
    if (!item)
        return 0;
    // For special deals the number bought counts, not what stands on the farm.
    if (const SpecialDealType deal = getSpecialDealType(item))
        return deal == SpecialDealWeekly ? m_specialDealContext.getWeeklyHistory(itemId)
                                         : m_specialDealContext.getDailyHistory(itemId);
    const int placed = item->getType() == "collectable" ? session->getAlreadyHaveAreaCount(itemId)
                                                        : session->getMapData(0)->getAreaDataCountByID(itemId);
    // Pieces that still wait in the gift box are owned too: two placed and one in the box make 3.
    return placed + CGiftService::instance()->getGiftItemCountById(itemId, false);
}

bool CShopController::willItemShowInShop(StoreData* item)
{
    return item && item->isBuyable() && isItemNotExpired(item);
}

bool CShopController::isShopItemForScene(int itemId, SceneType scene)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item && controllers()->getSceneManager()->isAvailableForScene(item->getSceneMask(), scene) &&
           willItemShowInShop(item);
}

void CShopController::setIAPCurrencyAndPrice(const std::string& symbol)
{
    for (const char* const key : {"coins", "rc", "currencyItems"})
    {
        const Array* const packs = getList(m_shopDict, key);
        for (int i = 0; packs && i < packs->count(); ++i)
        {
            auto* const pack = static_cast<ShopData*>(packs->objectAtIndex(i));
            // An empty symbol leaves the packs' own symbols alone.
            if (!symbol.empty())
                pack->setCurrencySymbol(symbol);
            // "USD 4.99"
            const std::string text = pack->getCurrencyPrice();
            // The text is split at the first space, into "USD" as the code and 4.99 as the amount.
            // Without a space both keep their old values.
            const size_t space = text.find(' ');
            if (space == std::string::npos)
                continue;
            pack->setCurrencyCode(text.substr(0, space));
            pack->setCurrency(std::strtof(text.c_str() + space + 1, nullptr));
        }
    }
}

void CShopController::onPurchasedDiySuccessfully(int packId, const std::string& product)
{
    // Other offers are the promotions'.
    if (getOwnerScene() != SceneTypeDefault || product.find("diydiscount-desc-") == std::string::npos)
        return;
    // The number after the last dash is the item: "diydiscount-desc-900-1234" gives 1234. The
    // check above makes sure that there is a dash.
    const int decoration = std::atoi(product.c_str() + product.rfind('-') + 1);
    const StoreData* const item = GlobalData::instance()->getStoreData(decoration);
    GameScene* const farm = GameScene::sharedInstance();
    // A theme takes effect at once, while other items go to the gift box. Without a farm scene
    // neither happens.
    if (farm && item && item->getType() == "farm_theme")
        farm->changeTheme(decoration, "money");
    else if (farm && item)
        farm->shopToGiftbox(decoration);
    // Counts the pack's dollar price, not the item's, and does so for themes and decorations
    // alike.
    if (const ShopData* const pack = getShopData(packId))
        GlobalData::instance()->addVPByCharge(std::strtof(pack->getUSDPrice().c_str(), nullptr));
}

// The tab that the player saw last

void CShopController::setShopTab(int classIndex, int tabIndex)
{
    m_shopTabs[currentMapKey()] = {classIndex, tabIndex};
}

void CShopController::getShopTab(ShopTab& tab)
{
    const int key = currentMapKey();
    // try_emplace keeps a remembered tab and stores the default only the first time: class 2 for
    // key 0, class 1 on the second farm, both with tab 0.
    tab = m_shopTabs.try_emplace(key, ShopTab{key == 0 ? 2 : 1, 0}).first->second;
}

CDynamicPriceContext* CShopController::getDynamicPriceContext()
{
    // Shared by the whole program, so tiers that are parsed once hold for every caller.
    static Zentik::Lasting<CDynamicPriceContext> one;
    return one.get();
}
