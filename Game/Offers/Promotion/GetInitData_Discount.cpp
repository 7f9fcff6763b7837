/*
 * Spreads one dictionary of offers over the objects that the game reads them from. parse hands
 * each member to its own parser, which fills either the shared DiscountData or one of the contexts
 * reached through promotions(). Targets are emptied before they are refilled, so reading a new
 * dictionary replaces the old offers instead of adding to them. Packs of currency are looked up in
 * the shop by store id, so the shop's data has to be loaded first. Single items and lucky packages
 * share one parser.
 */
#include "Game/Offers/Promotion/GetInitData_Discount.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/CStoreItemPromotionContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/Promotions.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/NearestInt.h"

#include <cstdlib>
#include <cstring>
#include <string>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
ShopData* getPack(int storeId, const char* kind)
{
    // Finds nothing unless both the store id and the kind match, so callers check the result for
    // null.
    return controllers()->getShopController()->getShopDataForType(storeId, kind);
}

void logError(const char* text)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::Discount, text);
}

/// The member when it is there and above 0.
int getPositive(IDataObject* object, const char* key, int fallback)
{
    // A missing member reads as 0 and so takes the fallback, just like a negative one.
    const int value = object->tryGetInt32(key, 0);
    return value > 0 ? value : fallback;
}

bool isNull(IDataObject* element)
{
    // Null is recognised by exclusion: an element that is none of the six known kinds.
    return !(element->isDictionary() || element->isArray() || element->isString() || element->isBool() ||
             element->isInt64() || element->isDouble());
}

/// False for a package that can't be sold as it is.
bool readItems(IDataObject* items, CSalePackage& package)
{
    // Without a list of items there is nothing to sell, so the package is refused.
    if (!items || !items->isArray())
        return false;
    for (IDataObject* const item : DataElements(items))
    {
        // Null entries are tolerated as gaps in the list, while an entry of another wrong kind
        // refuses the whole package. Items added before that point don't matter, because the
        // caller then drops the package.
        if (isNull(item))
            continue;
        if (!item->isDictionary())
            return false;
        // An entry is a small dictionary such as {"1205": 3}, meaning 3 of item 1205. The break
        // ends the loop after the first member, so further members are ignored.
        for (const auto [id, count] : DataMembers(item))
        {
            package.addPackageItem({std::atoi(id), count->tryGetInt32()});
            break;
        }
    }
    return true;
}

// Fills in one of two ways to pay: a currency pack from the shop, or a price in RC. False means
// that the pack wasn't found, and the package then can't be paid for.
bool readPayment(IDataObject* data, PaymentInfo& payment)
{
    // A missing pay_type reads as "", which isn't "currency", so RC is the default.
    if (std::strcmp(data->getString("pay_type", ""), "currency") != 0)
    {
        payment.setRCPrice(data->tryGetInt32("price", 0));
        return true;
    }
    payment.setPayType(PayTypeCurrency);
    payment.setShopData(getPack(data->tryGetInt32("store_of_currency", 0), "gift_package"));
    return payment.getShopData();
}

// Empties the five offer contexts so that one player's offers don't carry over to the next. The
// lookups sit inside the lambda and happen when it runs, not when this static object is built at
// program start. The currency discounts aren't among them; parse clears those itself.
const OnPlayerChange forgetOffers(
    []
    {
        promotions().getStoreItemPromotionContext()->clear();
        promotions().getFirstTimesPurchasePromotionContext()->clear();
        promotions().getSalePackageContext()->clear();
        promotions().getSingleItemPromotionContext()->clearPromotionContext();
        promotions().getLuckyPackageContexts()->clear();
    });
}

void GetInitData_Discount::parse(IDataObject* section)
{
    // Done before the section is checked, so a missing section still ends the currency discounts.
    // parseNormalDiscount and parseNoviceDiscount rely on this and clear nothing themselves.
    DiscountData::sharedInstance()->clearDiscountInfo();
    clearPromotionDataLua();
    promotions().resetLuaStateInited();
    // The offer contexts are cleared by their own parsers, so leaving here keeps their present
    // content.
    if (!section || !section->isDictionary())
        return;
    parseNormalDiscount(section->getObject("normal"));
    parseNoviceDiscount(section->getObject("first"));
    parseStoreItemPromotionList(section->getObject("store_discount"));
    parseFirstTimesPurchasePromotionList(section->getObject("first_few_time_pay"));
    parseSalePackageList(section->getObject("onsalepackage"));
    parseSingleItemPromotion(section->getObject("singleItem"));
    ParseAllLuckPackagePromotions(section->getObject("luckypackage"));
    // Without the key the interval set earlier stays in force; a default of 0 would overwrite it.
    if (section->hasKey("promotion_notify_interval"))
        promotions().setPromotionNotifyInterval(section->tryGetInt32("promotion_notify_interval", 0));
}

void GetInitData_Discount::clearPromotionDataLua()
{
    CLuaHelper::executeGlobalFunction("rc_coin_purchase/data.lua", "clearPromotionData");
}

// Packs of currency

void GetInitData_Discount::parseNormalDiscount(IDataObject* discount)
{
    // An absent or empty dictionary means no discount, which is the state that parse has already
    // set.
    if (!discount || !discount->isDictionary() || !discount->dictSize())
        return;
    DiscountData& data = *DiscountData::sharedInstance();
    data.setLeftTime(static_cast<uint32_t>(discount->tryGetInt32("lefttime", 0)));
    // Read in 64 bits and then narrowed to the unsigned 32 bits that DiscountData compares with
    // the server's clock.
    data.setEndTime(static_cast<uint32_t>(nearestInt(discount->tryGetInt64("endtime"))));
    for (const auto [key, pack] : DataMembers(discount->getObject("discount_data")))
    {
        if (!pack->isDictionary() || !pack->dictSize())
            continue;
        DiscountData::DiscountInfo info;
        // The pack is stored under this id, not under its key in the dictionary, so of two packs
        // with the same id the later one stays.
        info.id = pack->tryGetInt32("id", 0);
        info.kind = pack->getString("kind", "");
        info.currencyPrice = pack->getString("currency_price", "");
        info.quantity = pack->tryGetInt32("quantity", 0);
        info.newQuantity = pack->tryGetInt32("new_quantity", 0);
        info.discount = pack->tryGetInt32("discount", 0);
        // Packs below 1 percent are left out. If none remains, isNowDiscounting reports no normal
        // discount even before the end time.
        if (info.discount >= 1)
            data.addDiscountInfo(info.id, info);
    }
}

void GetInitData_Discount::parseNoviceDiscount(IDataObject* discount)
{
    if (!discount || !discount->isDictionary() || !discount->dictSize())
        return;
    // Once this flag is set, the first rate takes precedence over all normal packs in
    // getDiscountRate.
    DiscountData::sharedInstance()->setIsFirstDiscount(discount->getBool("hasfirstdiscount", false));
    DiscountData::sharedInstance()->setFirstDiscountRate(discount->tryGetInt32("firstdiscount", 0));
}

void GetInitData_Discount::parseFirstTimesPurchasePromotionList(IDataObject* offers)
{
    CFirstTimesPurchasePromotionContext* const context = promotions().getFirstTimesPurchasePromotionContext();
    // Cleared before any check, so missing or malformed offers leave an empty list and not the
    // previous one.
    context->clear();
    // Can stand before the check below because parseBaseInfo returns on null itself.
    parseBaseInfo(offers, context);
    if (!offers || !offers->isDictionary())
        return;
    promotions().setFourNovicePromtCycleTimeServerConfig(offers->tryGetInt64("show_interval"));
    promotions().setFourNovicePromtCountTimeServerConfig(offers->tryGetInt64("show_how_long"));
    for (IDataObject* const offer : DataElements(offers->getObject("data")))
        parseFirstTimesPurchasePromotion(offer);
}

void GetInitData_Discount::parseFirstTimesPurchasePromotion(IDataObject* offer)
{
    if (!offer->isDictionary())
        return;
    const int storeId = offer->tryGetInt32("store_id", 0);
    ShopData* const pack = getPack(storeId, "first_few_time_pay");
    // An offer for a pack that the shop doesn't know is skipped, so the context holds only store
    // ids that were found there.
    if (!pack)
        return;
    // Changes the shop's own entry, not a copy: the flag and the rate apply wherever this ShopData
    // is used.
    pack->setIsShowInShop(false);
    pack->setDiscountRate(offer->tryGetInt32("rate", 0));
    promotions().getFirstTimesPurchasePromotionContext()->addPromotion(storeId);
}

// Items of the shop

void GetInitData_Discount::parseStoreItemPromotionList(IDataObject* offers)
{
    promotions().getStoreItemPromotionContext()->clear();
    // The item id is the member's key as text, hence atoi; "1205" becomes 1205. Values that aren't
    // dictionaries are passed over without stopping the rest.
    for (const auto [itemId, offer] : DataMembers(offers))
        if (offer->isDictionary())
            parseStoreItemPromotion(std::atoi(itemId), offer);
}

void GetInitData_Discount::parseStoreItemPromotion(int itemId, IDataObject* offer)
{
    const auto promotion = engine::Ref<CStoreItemPromotion>::adopt(new CStoreItemPromotion);
    // The id has to be set before addPromotion, which uses it as the key.
    promotion->setItemId(itemId);
    promotion->setOriginalPrice(offer->tryGetInt32("original_price", 0));
    promotion->setLeftTime(offer->tryGetInt32("left_time", 0));
    promotions().getStoreItemPromotionContext()->addPromotion(promotion);
}

// Reads the purchase limit that several kinds of offer share. Absent keys leave the target
// untouched, so values set by the caller beforehand act as defaults. The two keys are independent:
// buyed_times alone records purchases without switching a limit on.
void GetInitData_Discount::parseBaseInfo(IDataObject* offer, CPromotionBaseContext* out)
{
    if (!offer || !out)
        return;
    if (offer->hasKey("times"))
    {
        // The mere presence of "times" turns the limit on, even when its value is 0.
        out->setPurchaseTimeLimited(true);
        out->setPurchaseableTimes(offer->tryGetInt32("times", 0));
    }
    if (offer->hasKey("buyed_times"))
        out->setPurchasedTimes(offer->tryGetInt32("buyed_times", 0));
}

// Packages

void GetInitData_Discount::parseSalePackageList(IDataObject* packages)
{
    promotions().getSalePackageContext()->clear();
    for (const auto [key, package] : DataMembers(packages))
        parseSalePackage(package);
}

void GetInitData_Discount::parseSalePackage(IDataObject* data)
{
    // The Ref takes over the new object's first reference, so a package that is refused below is
    // released when the function ends.
    const auto package = engine::Ref<CSalePackage>::adopt(new CSalePackage);
    parseBaseInfo(data, package.get());
    package->setId(data->tryGetInt32("package_id", 0));
    package->setRequireLevel(data->tryGetInt32("require_level", 0));
    // Set only when given, so that a package without an upper level keeps the default of
    // CSalePackage instead of getting 0.
    if (data->hasKey("max_level"))
        package->setMaxLevel(data->tryGetInt32("max_level", 0));
    package->setRequireRC(data->tryGetInt32("require_rc", 0));
    package->setPackageTargetUserType(data->tryGetInt32("is_payment_player", 0));
    package->setEndTime(data->tryGetInt64("deadline"));
    package->setDiscountRate(data->tryGetInt32("rate", 0));
    // Items are checked first, and the payment is read only if they are good. The package joins
    // the list only when both succeed, so a listed package has a valid item list and a way to pay.
    if (readItems(data->getObject("store_ids"), *package) && readPayment(data, *package->getPaymentInfoPtr()))
        promotions().getSalePackageContext()->getPackageList()->addObject(package);
}

// A single item, and lucky packages

void GetInitData_Discount::parseSingleItemPromotion(IDataObject* offer)
{
    parseSingleItemPromotion(*promotions().getSingleItemPromotionContext(), offer);
}

void GetInitData_Discount::parseSingleItemPromotion(CSingleItemPromotionContext& out, IDataObject* offer)
{
    // Read before the clear, so the comparison further down is with the previous offer even if
    // clearing resets the id.
    const int lastId = out.getPromotionId();
    // Comes before the checks, so an absent or malformed offer leaves a cleared context behind.
    out.clearPromotionContext();
    if (!offer)
        return;
    if (!offer->isDictionary())
        return logError("ParseDiscount: discountData.singleItem error");
    // These five keys are required. The first one missing is named in the log and ends the reading
    // before any value is set, so the context is never half filled.
    for (const char* const key : {"id", "store_id", "start_time", "end_time", "rate"})
        if (!offer->hasKey(key))
            return logError(("ParseDiscount: discountData.singleItem." + std::string(key) + " missing").c_str());

    out.setPromotionId(offer->tryGetInt32("id", 0));
    if (out.getPromotionId() != lastId)
    {
        // What was bought of the last offer doesn't count for this one.
        out.setPurchaseTimeLimited(true);
        // The default for a new offer is a single purchase with none made yet.
        out.setPurchaseableTimes(1);
        out.setPurchasedTimes(0);
    }
    // Has to follow the defaults above, so that "times" and "buyed_times" from the data overrule
    // them. With "times" 3 a new offer can be bought three times, not once.
    parseBaseInfo(offer, &out);
    out.setItemStoreId(offer->tryGetInt32("store_id", 0));
    // Final for an offer without a duration; with one it is replaced below.
    out.setEndTime(offer->tryGetInt64("end_time"));
    out.setDiscountRate(offer->tryGetInt32("rate", 0));
    if (offer->hasKey("vip_level"))
        out.setVipLevel(offer->tryGetInt32("vip_level", 0));
    // A missing, zero or negative bound opens that side of the range: 1 below, 999 above.
    out.setMinLevel(getPositive(offer, "min_level", 1));
    out.setMaxLevel(getPositive(offer, "max_level", 999));
    out.setCoinsNum(getPositive(offer, "coins_num", 0));

    // An offer with a duration begins when the player accepts it.
    const int duration = getPositive(offer, "duration", 0);
    out.setDuration(duration);
    // Without a duration the offer ends at end_time, and the purchase count read above stands.
    if (!duration)
        return;
    const int64_t accepted = offer->tryGetInt64("accept_time");
    // Both ends are inclusive. Only the moment of acceptance has to lie in this window; the
    // duration may run beyond it.
    const bool isInTime = accepted >= offer->tryGetInt64("start_time") && accepted <= offer->tryGetInt64("end_time");
    // With a window of 1000 to 5000 and a duration of 600, acceptance at 2000 ends the offer at
    // 2600 and acceptance at 4900 ends it at 5500. An acceptance outside the window, such as 0,
    // gives an end time of 0.
    out.setEndTime(isInTime ? accepted + duration : 0);
    // For a single item with a duration, is_buy overrides buyed_times: true becomes 1 purchase and
    // false becomes 0. A missing is_buy counts as bought. Lucky packages keep the count from
    // parseBaseInfo.
    if (!dynamic_cast<CLuckyPackageContext*>(&out))
        out.setPurchasedTimes(!offer->hasKey("is_buy") || offer->tryGetBool("is_buy"));
}

void GetInitData_Discount::ParseAllLuckPackagePromotions(IDataObject* offers)
{
    // Emptied first because parseLuckyPackagePromotion only ever appends.
    promotions().getLuckyPackageContexts()->clear();
    for (IDataObject* const offer : DataElements(offers))
        parseLuckyPackagePromotion(offer);
}

void GetInitData_Discount::parseLuckyPackagePromotion(IDataObject* offer)
{
    // The type matters to the shared parser, whose dynamic_cast recognises a lucky package and
    // leaves is_buy aside for it.
    auto* const context = new CLuckyPackageContext;
    parseSingleItemPromotion(*context, offer);
    promotions().getLuckyPackageContexts()->addContexts(context);
}
