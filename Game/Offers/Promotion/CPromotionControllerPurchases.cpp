/*
 * Starts purchases and hands out what was bought. A sale package is either paid from the player's
 * balance and delivered at once, or sent to the store, whose success comes back through
 * onPurchasedSuccessfully. That method offers the purchase to several handlers, which pick out
 * their own by item and product id, while onPurchasedDiySuccessfully sorts packages sold by
 * scripts by the text of their payload. Currency goes straight to the balance and other goods to
 * the gift box. A tip or window then leads there, with the window's tag telling
 * clickedButtonAtIndex what to open.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Tracking/AdjustTokenConvert.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Debugging/Logging.h"
#include "Library/Tracking/CTrackingService.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <string_view>

using Zentik::localized;

namespace
{
// Opens the payload of every package handled in onPurchasedDiySuccessfully, including those with a
// more special prefix.
constexpr std::string_view diyPrefix = "diydiscount-";
constexpr const char* panelScript = "discountdata/PromotionLayerImp.lua";
// Passed in place of an item id, which is what openGiftBox gets when one particular gift is to be
// shown.
constexpr int wholeGiftBox = -100;

StoreData* getItem(int id)
{
    return GlobalData::instance()->getStoreData(id);
}

bool contains(const std::string& text, const char* part)
{
    return text.find(part) != std::string::npos;
}

void tellScripts(int storeId)
{
    CLuaHelper::executeGlobalFunction("common/game/eventReact.lua", "onEventLua_onItemPurchased", {storeId});
}

void playGiftSound()
{
    getApp()->getAudioService()->playEffect("collect_barngift.mp3");
}

void addVipPoints(const StoreData& pack)
{
    // A price that does not begin with a number is read as 0.
    GlobalData::instance()->addVPByCharge(std::strtof(pack.getStringValue("usd_price"), nullptr));
}

/// What was paid may come while the player is at a neighbour's or at sea, where gifts have no place.
void openGiftBox(int tab)
{
    // Only the opening is dropped. The goods were added before the player was asked, so they stay
    // in the box.
    if (GlobalData::instance()->isMyFarm() && !hud::isFishing())
        GameScene::sharedInstance()->showGiftBoxLayer(tab);
}

void sayMissing()
{
    std::puts("storeiap not available");
}

/// What "501:100_3-200_5" holds of pack 501: counts by item. Empty when it is about something else, or damaged.
std::map<int, int> readPackage(std::string_view text, int storeId)
{
    // The copy is needed because atoi reads up to a terminating zero, which a string_view does not
    // have. Text without a leading number gives 0.
    const auto getNumber = [](std::string_view digits) { return std::atoi(std::string(digits).c_str()); };
    const size_t colon = text.find(':');
    if (colon == std::string_view::npos)
    {
        std::puts("ids not fit");
        return {};
    }
    // The payload must name the pack that was really paid for, otherwise none of its contents are
    // given.
    if (getNumber(text.substr(0, colon)) != storeId)
    {
        std::puts("ids not fit storeiap");
        return {};
    }
    std::map<int, int> counts;
    text.remove_prefix(colon + 1);
    while (!text.empty())
    {
        const size_t middle = text.find('_');
        if (middle == std::string_view::npos)
        {
            // One damaged entry voids the whole list, including the items already read, so a
            // package is never handed out in part because of its text.
            std::printf("ids format error : %s\n", std::string(text).c_str());
            return {};
        }
        // In "100_3-200_5" the underscore is at 3 and the dash at 5, so the item is 100 and the
        // count is the one character between them, 3. The last entry has no dash, and its end is
        // the end of the text.
        const size_t end = std::min(text.find('-', middle), text.size());
        // If an item is listed twice, emplace keeps the first count.
        counts.emplace(getNumber(text.substr(0, middle)), getNumber(text.substr(middle + 1, end - middle - 1)));
        // Skips the dash as well. After the last entry end + 1 lies beyond the text, and removing
        // more than there is would be undefined behaviour.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return counts;
}
}

// Starting a purchase

void CPromotionController::purchaseSpecialRC(ShopData* pack)
{
    // Until the server has answered, nobody knows whether the offer is sold out.
    if (pack && !QMSToraviService::getInstance()->tellOfOpenOrder(pack->getId()))
        GameUtil::buyProduct(pack);
}

void CPromotionController::purchaseSalePackage(CSalePackage* package)
{
    if (!package)
        return;
    // The panel may still show a package that is sold out or over.
    if (!package->isValid() || package->isNovicePackageExpired())
        return CGameMapHelper::showTopTipMessage(localized("promotion_expired"));
    const PaymentInfo& payment = package->getPaymentInfo();
    // Nothing is marked or delivered on this path yet. That happens in onPurchasedSuccessfully,
    // which finds the package again through getSalePackage.
    if (payment.getPayType() == PayTypeCurrency)
        return purchaseSpecialRC(payment.getShopData());
    // If the balance can't be charged, the package stays unsold and nothing is given. All the
    // steps below rely on the payment having been made.
    if (!GlobalData::instance()->deductMoney(payment.getRCPrice(), true))
        return;
    package->setPurchased();
    requestPurchaseSalePackage(package);
    addSalePackageToGiftBox(package);
    // Comes last, when the package is already marked as purchased and may no longer be on offer.
    updatePromotionBtnAfterPurchase();
}

void CPromotionController::requestPurchaseSalePackage(CSalePackage* package)
{
    const auto parameters = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    // Only the package's id is recorded, as text, and not what the package holds.
    parameters->setObject(engine::String::create(std::to_string(package->getId())), "package_id");
    saveFarmAction("purchase_package", parameters);
}

// The store has sold something

void CPromotionController::onPurchasedSuccessfully(const std::string& productId, int quantity, const std::string& kind,
                                                   int storeId)
{
    tellScripts(storeId);
    onPurchesedRcTreeRenewalSuccessfully(productId, quantity, kind, storeId);
    onPurchasedrcTreeSuccessfully(productId, quantity, kind, storeId);
    onPurchasedSigleItemSuccessfully(productId, quantity, kind, storeId);
    onPurchasedLuckyPackageSuccessfully(productId, quantity, kind, storeId);

    HUDLayer* const hud = hudOnScreen();
    // Must be tested before the counter is raised below, or the first purchase would never be
    // recognised and its discount would stay on.
    if (m_purchasedTimes == 0)
    {
        // From here on getProductQuantity no longer applies the rate of the first purchase.
        DiscountData::sharedInstance()->setIsFirstDiscount(false);
        if (hud)
            hud->updateRCPromotionLabel();
        GameScene::sharedInstance()->updateShopLayerForRCPromotion(false);
    }
    if (hud)
    {
        hud->closeRCPromotionLayer(false);
        hud->closeNovicePromotionLayer();
    }
    // For this kind the quantity reported with the purchase is itself the amount of premium
    // currency to add.
    if (kind == "first_few_time_pay")
        GlobalData::instance()->addMoney(quantity);
    ++m_purchasedTimes;
    // Completes what purchaseSalePackage handed to the store. Purchases that belong to no sale
    // package get null here and skip the delivery.
    if (CSalePackage* const package = getSalePackage(productId.c_str(), storeId))
    {
        package->setPurchased();
        addSalePackageToGiftBox(package);
    }
    updatePromotionBtnAfterPurchase();

    // Buying from the offer for new players ends its round.
    const int id = std::atoi(productId.c_str());
    const CSalePackage* const novicePackage = m_salePackages->getNovicePackage();
    // The round is made to look fully used. With a round of 3600 seconds and a clock at 10000, the
    // beginning is set to 6400, so its time is up now.
    if (m_firstTimes->isFirstTimesPurchase(id) || (novicePackage && novicePackage->getId() == id))
        setFourNovicePromotionBeginDate(static_cast<double>(engine::Clock::seconds() - m_fourNoviceCountTime));
    // The 0 tells the scripts that something other than one of their own packages was bought.
    updatePurchaseTime(0);
    CLuaHelper::executeGlobalFunction("discountdata/controller.lua", "PromotionController_addPurchased",
                                      {storeId, productId});
    trackPurchaseSuccess(storeId);
}

void CPromotionController::onPurchasedSigleItemSuccessfully(const std::string& productId, int, const std::string&,
                                                            int storeId)
{
    StoreData* const item = m_singleItem->getPromotionStoreData();
    // Both ids have to match, as this handler also sees purchases that have nothing to do with the
    // single offer.
    if (item && item->getId() == storeId && item->getGooglePlayProductId() == productId)
        m_singleItem->setPurchased();
}

void CPromotionController::onPurchasedLuckyPackageSuccessfully(const std::string& productId, int, const std::string&,
                                                               int storeId)
{
    const auto& offers = m_luckyPackages->getAllPackages();
    for (size_t i = 0; i < offers.size(); ++i)
    {
        StoreData* const item = offers[i]->getPromotionStoreData();
        if (!item || item->getId() != storeId || item->getGooglePlayProductId() != productId)
            continue;
        // The item that is paid for and the package that is given are two different entries; the
        // first names the second in lucky_package_id.
        const StoreData* const package = GlobalData::instance()->getStoreData(item->getStringValue("lucky_package_id"));
        if (!package)
            continue;
        playGiftSound();
        CGiftService::instance()->addGift(package->getId(), 1, false, "purchase_luckypackage");
        // Remembered for clickedButtonAtIndex, which asks for the offer just bought when the
        // player answers the window. It has to be set before that window is shown.
        m_luckyPackages->setJustPurchasedIndex(static_cast<int>(i));
        offers[i]->setPurchased();
        // Ends the search, so one payment delivers one offer even if several entries match.
        return sayWhereItIs(package->getName(), AlertLuckyPackage);
    }
}

// Packages that scripts sell: what they hold stands in the payment

void CPromotionController::onPurchasedDiySuccessfully(int storeId, const std::string& payload)
{
    saveFarmAction("loadPayment");
    trackPurchaseSuccess(storeId);
    tellScripts(storeId);
    // The more special prefixes are examined first, because they also begin with the general one
    // and would otherwise be read as a list of items.
    if (onPurchasedPiggyBank(storeId, payload))
        return GameScene::sharedInstance()->refreshShopCell(storeId);

    const StoreData* const pack = getItem(storeId);
    if (contains(payload, "diydiscount-bonus-"))
    {
        // The script decides whether the bonus counts. If it says no, neither the number of
        // purchases nor the points change.
        if (!CLuaHelper::askBool("bonus_discount/controller.lua", "onPurchaseBonusDiscount", {storeId, payload}))
            return;
        ++m_purchasedTimes;
        updatePromotionBtnAfterPurchase();
        playGiftSound();
        // An unknown pack costs only the points here, whereas the plain packages further down
        // can't go on without it.
        if (pack)
            addVipPoints(*pack);
        return;
    }

    if (contains(payload, "diydiscount-furniture_sale-"))
    {
        // The furniture is left to the script, and onPackagePurchased follows only if it agrees.
        if (CLuaHelper::askBool("vavuzu/controller.lua", "vavuzu_onFurniturePurchased", {storeId, payload}))
            onPackagePurchased(storeId);
        return;
    }
    if (!pack)
        return sayMissing();
    // The prefix must stand at the very beginning, unlike in the checks above, which find their
    // text anywhere.
    if (payload.compare(0, diyPrefix.size(), diyPrefix) != 0)
        return;
    // Turns "diydiscount-501:100_3" into "501:100_3". The view points into payload, which outlives
    // the call.
    const std::map<int, int> goods = readPackage(std::string_view(payload).substr(diyPrefix.size()), storeId);
    // A payload that could not be read ends here, before anything is given or counted.
    if (goods.empty())
        return;
    // The goods are handed out before the window that tells of them is put up.
    for (const auto& [itemId, count] : goods)
        addSingleProductOfDiy(itemId, count);
    onPackagePurchased(storeId);
}

void CPromotionController::onPackagePurchased(int storeId)
{
    // Counted before the pack is looked up, so the purchase is registered even if the pack is
    // unknown and no message can be shown.
    ++m_purchasedTimes;
    updatePurchaseTime(storeId);
    updatePromotionBtnAfterPurchase();
    const StoreData* const pack = getItem(storeId);
    if (!pack)
        return sayMissing();
    playGiftSound();
    addVipPoints(*pack);
    sayWhereItIs(pack->getName(), AlertPackage);
}

bool CPromotionController::onPurchasedPiggyBank(int storeId, const std::string& payload)
{
    // The result says whose payload this is, not whether it succeeded. The caller stops at true,
    // even if the script has refused the purchase.
    if (!contains(payload, "diydiscount-piggybank-"))
        return false;
    if (CLuaHelper::askBool("piggy_bank/controller.lua", "onPiggyBankPurchasedSuccess", {storeId, payload}))
    {
        ++m_purchasedTimes;
        playGiftSound();
        if (const StoreData* const pack = getItem(storeId))
            addVipPoints(*pack);
    }
    return true;
}

void CPromotionController::addSingleProductOfDiy(int itemId, int count)
{
    const StoreData* const item = getItem(itemId);
    // Logged and skipped, so that the other items of a paid package still arrive.
    if (!item)
        return getApp()->getDefaultLogger()->writeFormatLog(
            Zentik::LogError, LogCategory::IAP, "A paid package holds %d of the unknown item %d", count, itemId);
    const std::string kind = item->getKind();
    // Currency is added to the balance directly, and the comparison is case-sensitive. Whatever is
    // neither of the two goes to the gift box.
    if (kind == "rc")
        GlobalData::instance()->addMoney(count);
    else if (kind == "coins")
        GlobalData::instance()->addGold(count);
    else
        CGiftService::instance()->addGift(itemId, count, false, "add_single_diy_product");
}

// What packs and packages give

int CPromotionController::getProductQuantity(const char* productId, int storeId)
{
    // The product id only has to be present: its text is not used, and the item is found by
    // storeId alone.
    const StoreData* const item = productId ? getItem(storeId) : nullptr;
    if (!item)
        return 0;
    int quantity = item->getQuantity();
    const std::string kind = item->getKind();
    bool isDiscounted = false;
    // Only currency packs and lucky packages can be raised by a discount. The kinds occur in
    // several spellings, and each has to be listed because the comparison is exact.
    for (const char* const each :
         {"rc", "RC", "coins", "Coins", "rc_mm", "coins_mm", "rc_unicom", "coins_unicom", "lucky_package"})
        isDiscounted = isDiscounted || kind == each;
    if (!isDiscounted)
        return quantity;

    DiscountData& discount = *DiscountData::sharedInstance();
    DiscountData::DiscountInfo info;
    // The discount on the first purchase takes precedence over a running one, and they are not
    // added up. A rate of 20 turns 50 into 60; a rate of 50 turns 45 into 67.5, which is rounded
    // to 68.
    if (discount.getIsFirstDiscount())
        quantity = static_cast<int>(
            std::lround(static_cast<double>(quantity) * (discount.getFirstDiscountRate() + 100) / 100));
    else if (discount.isNowDiscounting() && discount.queryDiscountInfo(storeId, info))
        quantity = info.newQuantity;
    // The pack may be on offer by itself, too. Each offer names what it gives, and the player gets the better one.
    if (m_singleItem->isSingleItemPromotion(storeId) && m_singleItem->isValidPromotion())
        quantity = std::max(quantity, m_singleItem->getNewCurrencyQuantity());
    return quantity;
}

int CPromotionController::getBonusOfPromotion(int storeId)
{
    const StoreData* const item = getItem(storeId);
    // Never negative, even if an offer names less than the usual quantity. A pack of 50 that now
    // gives 60 has a bonus of 10.
    return item ? std::max(0, getProductQuantity("", storeId) - item->getQuantity()) : 0;
}

CSalePackage* CPromotionController::getSalePackage(const char* productId, int storeId)
{
    if (!productId)
        return nullptr;
    for (engine::Object* const object : *m_salePackages->getPackageList())
    {
        // The cast is unchecked, so the list may hold nothing but sale packages.
        auto* const package = static_cast<CSalePackage*>(object);
        ShopData* const pack = package->getPaymentInfo().getShopData();
        // A storeId of 0 or less matches on the product id alone. Packages without a pack from the
        // shop are passed over, and the first match wins.
        if (pack && pack->getGooglePlayProductId() == productId && (storeId <= 0 || pack->getId() == storeId))
            return package;
    }
    return nullptr;
}

int CPromotionController::getSalePackageIapId(int packageId)
{
    const CSalePackage* const package = m_salePackages->getPackageById(packageId);
    // A package can exist without a pack in the shop, and then it has no id to return either.
    const ShopData* const pack = package ? package->getPaymentInfo().getShopData() : nullptr;
    return pack ? pack->getId() : -1;
}

void CPromotionController::addSalePackageToGiftBox(CSalePackage* package)
{
    GlobalData& data = *GlobalData::instance();
    for (const PackageItem& part : package->getItemVec())
    {
        const StoreData* const item = getItem(part.storeId);
        // An unknown item is left out without stopping the rest of the package.
        if (!item)
            continue;
        const std::string kind = item->getKind();
        // Currency is credited at once, and only other goods become gifts.
        if (item->getType() != "currency")
            CGiftService::instance()->addGift(part.storeId, part.count, false, "add_salepackage");
        else if (item->getQuantity() > 0 && (kind == "coins" || kind == "Coins"))
            data.addGold(item->getQuantity());
        else if (item->getQuantity() > 0 && kind == "rc")
            data.addMoney(item->getQuantity());
    }
    // Shown once for the whole package, after all its parts have been handed out.
    tipGetPackage(localized("packer_checkgiftbox"));
}

// Telling the player

void CPromotionController::sayWhereItIs(const std::string& name, AlertTag bought)
{
    constexpr int zOrder = 10;
    // The tree has texts of its own, while lucky packages and ordinary ones share the other pair.
    const bool isTree = bought == AlertRcTree;
    const std::string message = getOfferText(isTree ? "rc_tree_get_tip" : "lucky_package_get_tip", name);
    const char* const button = localized(isTree ? "rc_tree_get_button" : "lucky_package_get_button");
    QMAlertWindow* const window =
        QMAlertWindow::create(message.c_str(), this, button, localized("cancel"), nullptr, false, true);
    // The tag is all that clickedButtonAtIndex has to tell the windows apart, so it must be set
    // before the window is queued.
    window->setTag(bought);
    controllers()->getNodeQueueManager()->pushNodeToQueue(window, zOrder, 0, false, false);
}

void CPromotionController::tipGetPackage(const char* text)
{
    HUDLayer* const hud = hudOnScreen();
    // Without the HUD there is nothing to attach the tip to. Only the message is lost, as the
    // goods were given beforehand.
    if (!text || !hud)
        return;
    const auto tip = engine::Ref<TipUiUtils>::adopt(new TipUiUtils(
        text, {this, &CPromotionController::gotoGiftBox}, {this, &CPromotionController::closeTip}, true, 1, nullptr));
    MaskLayer* const mask = MaskLayer::create();
    mask->setScale(3);
    mask->setAnchorPoint({0.5f, 0.5f});
    tip->addChild(mask, -1);
    hud->addChild(tip);
}

void CPromotionController::gotoGiftBox(engine::Object*)
{
    openGiftBox(wholeGiftBox);
}

void CPromotionController::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Button 0 is the one that leads to the gift box; any other index changes nothing.
    if (index != 0 || !window)
        return;
    if (window->getTag() == AlertPackage)
        openGiftBox(wholeGiftBox);
    else if (window->getTag() == AlertLuckyPackage)
    {
        CLuckyPackageContext* const offer = m_luckyPackages->getJustPurchasedContext();
        const StoreData* const item = offer ? offer->getPromotionStoreData() : nullptr;
        // With no remembered offer, or an id that can't be read as a number, this is 0 and the box
        // stays closed. An id such as "7301" is passed on as 7301, so that the box opens for that
        // package.
        if (const int package = item ? std::atoi(item->getStringValue("lucky_package_id")) : 0; package >= 1)
            openGiftBox(package);
    }
    else if (window->getTag() == AlertRcTree)
    {
        // The tree just bought is selected first, and then the box is opened for the same id.
        controllers()->getBeautyShopController()->setSelectedBeautyId(m_rcTreeProductId);
        openGiftBox(m_rcTreeProductId);
    }
}

void CPromotionController::trackPurchaseSuccess(int storeId)
{
    const ShopData* const pack = controllers()->getShopController()->getShopData(storeId);
    const std::string price = pack ? pack->getUSDPrice() : "";
    // Covers an unknown pack as well as one without a price in dollars, since the event can't be
    // named without it.
    if (price.empty())
        return;
    // The event is named after the price, so 4.99 is looked up as "buy4.99". If there is no token
    // for it, nothing is sent.
    if (const char* const token = Zentik::AdjustTokenConvert::getAdjustToken(
            GlobalData::instance()->getAppCategory().c_str(), ("buy" + price).c_str()))
        getApp()->getTrackingService()->fire(token, 2);
}

void CPromotionController::updatePurchaseTime(int storeId)
{
    // The same condition as in getDiyDeadline: the panel's script is called only with scripting
    // enabled and its feature switched on.
    if (!getApp()->getLuaService()->getEnabled() || !getApp()->getFeatureManager()->getFeature("discountdata"))
        return;
    // Packages sold by scripts come with their id through onPackagePurchased, and purchases from
    // onPurchasedSuccessfully come with 0, so the panel can tell them apart.
    if (storeId)
        CLuaHelper::executeGlobalFunction(panelScript, "diydiscountPurchased", {storeId});
    else
        CLuaHelper::executeGlobalFunction(panelScript, "otherDiscountPurchased");
}
