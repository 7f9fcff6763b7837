/*
 * Registers the classes behind the shop's promotions with the script engine, under the name
 * "Game". Each static object describes one class, and its initializer does the registration before
 * any function here could be called. Scripts mostly start at CPromotionController, whose getters
 * lead to the contexts, and from there to packages and their payment details; the pages that show
 * them follow at the end. Derived classes name their base and list only what they add. Statics in
 * one source file are initialized from top to bottom, and each base bound here stands above the
 * classes derived from it, an order to keep when adding one. The quoted names are what scripts
 * use, and the compiler doesn't check them.
 */
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Offers/GemTree/RcTreeData.h"
#include "Game/Offers/GemTree/RcTreeSetting.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CLuckyPackagePromotionLayer.h"
#include "Game/Offers/Promotion/CNovicePromotionPackageLayer.h"
#include "Game/Offers/Promotion/CPackagePromotionLayer.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CRcTreePromotionLayer.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Offers/Promotion/CStoreItemPromotionContext.h"
#include "Game/Offers/Promotion/PromotionPage.h"

#include <tuple>

// Has a constructor entry, so scripts can create a part themselves and fill in its two fields. To
// read the parts of an existing package, CSalePackage's getItem gives the same two values as plain
// numbers.
static const auto part = engine::ScriptClass<PackageItem>("Game", "PackageItem")
                             .constructor<>()
                             .field("storeId", &PackageItem::storeId)
                             .field("count", &PackageItem::count);

// There is no constructor entry here, so scripts don't create payment details but work on those
// they are given, for which CSalePackage offers getPaymentInfoPtr. Each getter has its setter
// beside it; a new property needs both if scripts are to change it.
static const auto payment = engine::ScriptClass<PaymentInfo>("Game", "PaymentInfo")
                                .method("getPayType", &PaymentInfo::getPayType)
                                .method("setPayType", &PaymentInfo::setPayType)
                                .method("getRCPrice", &PaymentInfo::getRCPrice)
                                .method("setRCPrice", &PaymentInfo::setRCPrice)
                                .method("getShopData", &PaymentInfo::getShopData)
                                .method("setShopData", &PaymentInfo::setShopData);

// Mostly plain member pointers, with two lambdas where the C++ signature doesn't suit scripts:
// getItem takes a part to pieces, and getRCPrice saves the detour through the payment details when
// only that price is wanted. That price is read from getPaymentInfo on each call and isn't a copy
// kept by the binding. Packages have no constructor entry, so scripts get them from elsewhere,
// such as CSalePackageContext.
static const auto package =
    engine::ScriptClass<CSalePackage, engine::Object>("Game", "CSalePackage")
        .method("getId", &CSalePackage::getId)
        .method("getEndTime", &CSalePackage::getEndTime)
        .method("getDiscountRate", &CSalePackage::getDiscountRate)
        .method("getItemCount", &CSalePackage::getItemCount)
        .method("getItem",
                [](const CSalePackage& offer, int index)
                {
                    // The pointer can be null, and scripts have to be spared that case, so it is
                    // resolved here.
                    const PackageItem* const item = offer.getItem(index);
                    // Scripts get two numbers either way: a part with store id 120 and count 3
                    // gives 120 and 3, and no part gives 0 and 0, so a loop can stop at a store id
                    // of 0. Both branches have to make the same tuple type. If storeId or count
                    // stopped being an int, the zeros would have to change with it, or this
                    // wouldn't compile.
                    return item ? std::tuple(item->storeId, item->count) : std::tuple(0, 0);
                })
        .method("getItemVec", &CSalePackage::getItemVec)
        .method("addPackageItem", &CSalePackage::addPackageItem)
        .method("getPaymentInfoPtr", &CSalePackage::getPaymentInfoPtr)
        .method("getRCPrice", [](const CSalePackage& offer) { return offer.getPaymentInfo().getRCPrice(); })
        .method("isOnlyForFirstPayUser", &CSalePackage::isOnlyForFirstPayUser)
        .method("isOnlyForPayedUser", &CSalePackage::isOnlyForPayedUser)
        .method("isValidPackage", &CSalePackage::isValidPackage);

// Scripts get this object from CPromotionController's getSalePackageContext; it can't be
// constructed from a script. It offers both the whole list and the list of valid packages, so a
// script that shows packages has to choose the one it means. The entries here only read; nothing
// in this binding lets a script add or remove a package.
static const auto packages = engine::ScriptClass<CSalePackageContext>("Game", "CSalePackageContext")
                                 .method("getPackageList", &CSalePackageContext::getPackageList)
                                 .method("getValidPackageList", &CSalePackageContext::getValidPackageList)
                                 .method("isThereValidPackage", &CSalePackageContext::isThereValidPackage)
                                 .method("getLatestDeadline", &CSalePackageContext::getLatestDeadline)
                                 .method("getPackageById", &CSalePackageContext::getPackageById)
                                 .method("getNovicePackage", &CSalePackageContext::getNovicePackage);

// Comes from CPromotionController's getLuckyPackageContexts. It isn't bound as a
// CPromotionBaseContext, so its isValid is listed here on its own, and the purchase counts of that
// base aren't available on it.
static const auto luckyPackages = engine::ScriptClass<CAllLuckyPackageContexts>("Game", "CAllLuckyPackageContexts")
                                      .method("isValid", &CAllLuckyPackageContexts::isValid)
                                      .method("getLongestEndTime", &CAllLuckyPackageContexts::getLongestEndTime);

// The common part of the three contexts bound below, which name it as their base and don't repeat
// its methods. A method added here is meant for all three, while one that only suits a single kind
// of offer belongs in that kind's own entry. It has to stay above them, because they refer to it
// when they are registered.
static const auto offer = engine::ScriptClass<CPromotionBaseContext>("Game", "CPromotionBaseContext")
                              .method("isValid", &CPromotionBaseContext::isValid)
                              .method("isPurchaseTimeLimited", &CPromotionBaseContext::isPurchaseTimeLimited)
                              .method("getPurchaseableTimes", &CPromotionBaseContext::getPurchaseableTimes)
                              .method("getPurchasedTimes", &CPromotionBaseContext::getPurchasedTimes);

// Adds only clear; validity and purchase counts come from the base entry. Unlike the other two
// contexts of this base, it gives scripts a way to reset it, but no way to ask which items it
// holds.
static const auto cheaperItems =
    engine::ScriptClass<CStoreItemPromotionContext, CPromotionBaseContext>("Game", "CStoreItemPromotionContext")
        .method("clear", &CStoreItemPromotionContext::clear);

// Scripts get this from getFirstTimesPurchasePromotionContext. The inherited entries answer for
// the context as a whole, and the ones added here concern its promotions.
static const auto firstPurchases =
    engine::ScriptClass<CFirstTimesPurchasePromotionContext, CPromotionBaseContext>(
        "Game", "CFirstTimesPurchasePromotionContext")
        .method("getPromotionCount", &CFirstTimesPurchasePromotionContext::getPromotionCount)
        .method("getCurrentPromotion", &CFirstTimesPurchasePromotionContext::getCurrentPromotion)
        .method("isFirstTimesPurchase", &CFirstTimesPurchasePromotionContext::isFirstTimesPurchase);

// Both the inherited isValid and isValidPromotion can be called on this object. They are separate
// functions, so one mustn't be swapped for the other in a script without comparing what they
// check. The entries added here only read, and buying isn't among them: a script does that through
// a page's buy.
static const auto singleItem =
    engine::ScriptClass<CSingleItemPromotionContext, CPromotionBaseContext>("Game", "CSingleItemPromotionContext")
        .method("getPromotionId", &CSingleItemPromotionContext::getPromotionId)
        .method("getItemStoreId", &CSingleItemPromotionContext::getItemStoreId)
        .method("getEndTime", &CSingleItemPromotionContext::getEndTime)
        .method("getDiscountRate", &CSingleItemPromotionContext::getDiscountRate)
        .method("isValidPromotion", &CSingleItemPromotionContext::isValidPromotion);

// Can be constructed by scripts, which makes it possible to build a setting there: create it, fill
// it through the setters, then pass it on with CPromotionController's addRcTreeSetting. Every
// property has a getter and a setter, and each pair is bound under its C++ names. A property added
// to the class stays invisible to scripts until both are listed here.
static const auto treeSetting = engine::ScriptClass<RcTreeSetting>("Game", "RcTreeSetting")
                                    .constructor<>()
                                    .method("getCollectTimes", &RcTreeSetting::getCollectTimes)
                                    .method("setCollectTimes", &RcTreeSetting::setCollectTimes)
                                    .method("getCollectInterval", &RcTreeSetting::getCollectInterval)
                                    .method("setCollectInterval", &RcTreeSetting::setCollectInterval)
                                    .method("getCollectRCEveryTime", &RcTreeSetting::getCollectRCEveryTime)
                                    .method("setCollectRCEveryTime", &RcTreeSetting::setCollectRCEveryTime)
                                    .method("getStartTime", &RcTreeSetting::getStartTime)
                                    .method("setStartTime", &RcTreeSetting::setStartTime)
                                    .method("getDuration", &RcTreeSetting::getDuration)
                                    .method("setDuration", &RcTreeSetting::setDuration)
                                    .method("getLevelNeeded", &RcTreeSetting::getLevelNeeded)
                                    .method("setLevelNeeded", &RcTreeSetting::setLevelNeeded)
                                    .method("getProductId", &RcTreeSetting::getProductId)
                                    .method("setProductId", &RcTreeSetting::setProductId)
                                    .method("getStoreIAP", &RcTreeSetting::getStoreIAP)
                                    .method("setStoreIAP", &RcTreeSetting::setStoreIAP)
                                    .method("getOriginRcNum", &RcTreeSetting::getOriginRcNum)
                                    .method("setOriginRcNum", &RcTreeSetting::setOriginRcNum)
                                    .method("getRCReward", &RcTreeSetting::getRCReward)
                                    .method("setRCReward", &RcTreeSetting::setRCReward);

// Holds the player's side of the tree, while RcTreeSetting holds its terms. Both carry a product
// id, which is what can tie the two together. Scripts can create one and hand it over with
// setRcTreeData, read the current one with getRcTreeData, and drop it with clearRcTreeData.
static const auto treeData = engine::ScriptClass<RcTreeData>("Game", "RcTreeData")
                                 .constructor<>()
                                 .method("getProductId", &RcTreeData::getProductId)
                                 .method("setProductId", &RcTreeData::setProductId)
                                 .method("getHaveCollectTimes", &RcTreeData::getHaveCollectTimes)
                                 .method("setHaveCollectTimes", &RcTreeData::setHaveCollectTimes)
                                 .method("getCollectDeadline", &RcTreeData::getCollectDeadline)
                                 .method("setCollectDeadline", &RcTreeData::setCollectDeadline);

// Scripts handle promotion types as plain numbers, so lambdas cast results to int and arguments
// back to PromotionType. That cast checks nothing: scripts should pass one of the constants listed
// first, whose names, including kInvaildPromotion, have to keep their spelling.
// isPackagePromotionAvailable is registered twice, with a package id and without one; the lambdas
// spell out each form, which a bare member pointer couldn't do for an overload or a default
// argument. A new method that takes or returns the enum needs the same kind of wrapper, while the
// others can be bound directly.
static const auto promotions =
    engine::ScriptClass<CPromotionController, engine::Object>("Game", "CPromotionController")
        .constant("kInvaildPromotion", kInvaildPromotion)
        .constant("kRCPromotion", kRCPromotion)
        .constant("kPackageNovicePromotion", kPackageNovicePromotion)
        .constant("kFourNovicePromotion", kFourNovicePromotion)
        .constant("kPackagePromotion", kPackagePromotion)
        .constant("kSingleItemPromotion", kSingleItemPromotion)
        .constant("kRcTreePromotion", kRcTreePromotion)
        .constant("kLuckyPackagePromotion", kLuckyPackagePromotion)
        .constant("kDiyPackagePromotion", kDiyPackagePromotion)
        .constant("kSpecialPromotion", kSpecialPromotion)
        .constant("kBonusDiscountPromotion", kBonusDiscountPromotion)
        .method("getPurchasedTimes", &CPromotionController::getPurchasedTimes)
        .method("setPurchasedTimes", &CPromotionController::setPurchasedTimes)
        .method("getIsRCPromotionPopup", &CPromotionController::getIsRCPromotionPopup)
        .method("setIsRCPromotionPopup", &CPromotionController::setIsRCPromotionPopup)
        .method("getIsRCPromotionIcon", &CPromotionController::getIsRCPromotionIcon)
        .method("setIsRCPromotionIcon", &CPromotionController::setIsRCPromotionIcon)
        .method("getIsFirstPromotionPopup", &CPromotionController::getIsFirstPromotionPopup)
        .method("setIsFirstPromotionPopup", &CPromotionController::setIsFirstPromotionPopup)
        .method("getIsFirstPromotionIcon", &CPromotionController::getIsFirstPromotionIcon)
        .method("setIsFirstPromotionIcon", &CPromotionController::setIsFirstPromotionIcon)
        .method("getPromotionNotifyInterval", &CPromotionController::getPromotionNotifyInterval)
        .method("setPromotionNotifyInterval", &CPromotionController::setPromotionNotifyInterval)
        .method("getSalePackageContext", &CPromotionController::getSalePackageContext)
        .method("getLuckyPackageContexts", &CPromotionController::getLuckyPackageContexts)
        .method("getStoreItemPromotionContext", &CPromotionController::getStoreItemPromotionContext)
        .method("getFirstTimesPurchasePromotionContext", &CPromotionController::getFirstTimesPurchasePromotionContext)
        .method("getSingleItemPromotionContext", &CPromotionController::getSingleItemPromotionContext)
        .method("getRCPromotionWillPopup", &CPromotionController::getRCPromotionWillPopup)
        .method("getRCPromotionWillShowIcon", &CPromotionController::getRCPromotionWillShowIcon)
        .method("autoChoosePromotion",
                [](CPromotionController& offers) { return static_cast<int>(offers.autoChoosePromotion()); })
        .method("getPromotionType",
                [](CPromotionController& offers) { return static_cast<int>(offers.getPromotionType()); })
        .method("startPromotionCountDown", [](CPromotionController& offers, int type)
                { offers.startPromotionCountDown(static_cast<PromotionType>(type)); })
        .method("stopPromotionCountDown", [](CPromotionController& offers, int type)
                { offers.stopPromotionCountDown(static_cast<PromotionType>(type)); })
        .method("promotionCountDown", &CPromotionController::promotionCountDown)
        .method("getDiscountRemainTime", [](CPromotionController& offers, int type)
                { return offers.getDiscountRemainTime(static_cast<PromotionType>(type)); })
        .method("isNovicePackageAvailable", &CPromotionController::isNovicePackageAvailable)
        .method("isNovicePromotionAvailable", &CPromotionController::isNovicePromotionAvailable)
        .method("isPackagePromotionAvailable", [](CPromotionController& offers, int packageId)
                { return offers.isPackagePromotionAvailable(packageId); })
        .method("isPackagePromotionAvailable",
                [](CPromotionController& offers) { return offers.isPackagePromotionAvailable(); })
        .method("isAutoShowFourNovicePromotion", &CPromotionController::isAutoShowFourNovicePromotion)
        .method("setFourNovicePromtCycleTimeServerConfig",
                &CPromotionController::setFourNovicePromtCycleTimeServerConfig)
        .method("setFourNovicePromtCountTimeServerConfig",
                &CPromotionController::setFourNovicePromtCountTimeServerConfig)
        .method("getFourNovicePromotionCountTimes", &CPromotionController::getFourNovicePromotionCountTimes)
        .method("getPackageNovicePromotionCountTimes", &CPromotionController::getPackageNovicePromotionCountTimes)
        .method("getRcTreePromotionCountTime", &CPromotionController::getRcTreePromotionCountTime)
        .method("getPopPromotionTypeAndIndex", &CPromotionController::getPopPromotionTypeAndIndex)
        .method("getPopPromotionTypeName",
                [](CPromotionController& offers) { return static_cast<int>(offers.getPopPromotionTypeName()); })
        .method("getPopPromotionIndex", &CPromotionController::getPopPromotionIndex)
        .method("purchaseSpecialRC", &CPromotionController::purchaseSpecialRC)
        .method("purchaseSalePackage", &CPromotionController::purchaseSalePackage)
        .method("getProductQuantity", &CPromotionController::getProductQuantity)
        .method("getBonusOfPromotion", &CPromotionController::getBonusOfPromotion)
        .method("getSalePackageIapId", &CPromotionController::getSalePackageIapId)
        .method("tipGetPackage", &CPromotionController::tipGetPackage)
        .method("onPurchasedDiySuccessfully", &CPromotionController::onPurchasedDiySuccessfully)
        .method("addRcTreeSetting", &CPromotionController::addRcTreeSetting)
        .method("getRcTreeSetting", &CPromotionController::getRcTreeSetting)
        .method("setRcTreeData", &CPromotionController::setRcTreeData)
        .method("getRcTreeData", &CPromotionController::getRcTreeData)
        .method("clearRcTreeData", &CPromotionController::clearRcTreeData)
        .method("collectRcTree", &CPromotionController::collectRcTree)
        .method("IsRcTreeDataValid", &CPromotionController::IsRcTreeDataValid)
        .method("isShowRcTreePromotion", &CPromotionController::isShowRcTreePromotion)
        .method("isAutoShowRcTreePromotion", &CPromotionController::isAutoShowRcTreePromotion)
        .method("getRcTreeAutoShowTime", &CPromotionController::getRcTreeAutoShowTime)
        .method("setRcTreeAutoTime", &CPromotionController::setRcTreeAutoTime)
        .method("getRcTreeLastCollectTime", &CPromotionController::getRcTreeLastCollectTime)
        .method("setRcTreeLastCollectTime", &CPromotionController::setRcTreeLastCollectTime);

// What the four pages below have in common, bound once. It builds on engine::Node, so a page can
// be used by scripts wherever they use a node. There is no constructor entry: scripts get a page
// from the getInstance of its own class, or from create where there is one. Methods that need a
// particular page, such as setTitle, are bound with that page and can't be called on the others.
static const auto page = engine::ScriptClass<PromotionPage, engine::Node>("Game", "PromotionPage")
                             .method("initWithRootNode", &PromotionPage::initWithRootNode)
                             .method("preEntry", &PromotionPage::preEntry)
                             .method("preClose", &PromotionPage::preClose)
                             .method("isTimeLimited", &PromotionPage::isTimeLimited)
                             .method("getTimeLeft", &PromotionPage::getTimeLeft)
                             .method("getTitleString", &PromotionPage::getTitleString)
                             .method("getPurchaseTimes", &PromotionPage::getPurchaseTimes)
                             .method("isPurchaseTimesLimited", &PromotionPage::isPurchaseTimesLimited)
                             .method("getPurchaseConfirmMsg", &PromotionPage::getPurchaseConfirmMsg)
                             .method("buy", &PromotionPage::buy)
                             .method("showDesiredItem", &PromotionPage::showDesiredItem)
                             .method("setPriceUpdateHandle", &PromotionPage::setPriceUpdateHandle)
                             .method("setNewPrice", &PromotionPage::setNewPrice)
                             .method("setOldPrice", &PromotionPage::setOldPrice)
                             .method("getPriceLabelNode", &PromotionPage::getPriceLabelNode);

// These entries use function instead of method because they belong to the class and need no page
// object. A script can therefore ask for the longest end time, or whether there is no time limit,
// without having a page in hand. What is done with a page itself comes from PromotionPage.
static const auto novicePackage =
    engine::ScriptClass<CNovicePromotionPackageLayer, PromotionPage>("Game", "CNovicePromotionPackageLayer")
        .function("getInstance", &CNovicePromotionPackageLayer::getInstance)
        .function("getLongestEndTime", &CNovicePromotionPackageLayer::getLongestEndTime)
        .function("ifHasNoTimeLimited", &CNovicePromotionPackageLayer::ifHasNoTimeLimited);

// The only page here with a create beside getInstance, so scripts can ask for a page of their own
// as well as for the shared access. setTitle is bound as a method and needs such a page, while the
// two questions about time are asked of the class.
static const auto packagePage =
    engine::ScriptClass<CPackagePromotionLayer, PromotionPage>("Game", "CPackagePromotionLayer")
        .function("getInstance", &CPackagePromotionLayer::getInstance)
        .function("create", &CPackagePromotionLayer::create)
        .function("getLongestEndTime", &CPackagePromotionLayer::getLongestEndTime)
        .function("ifHasNoTimeLimited", &CPackagePromotionLayer::ifHasNoTimeLimited)
        .method("setTitle", &CPackagePromotionLayer::setTitle);

// getLongestEndTime exists here and on CAllLuckyPackageContexts. Here it is called on the class,
// there on the object from getLuckyPackageContexts, so a script has to use the matching form of
// call.
static const auto luckyPage =
    engine::ScriptClass<CLuckyPackagePromotionLayer, PromotionPage>("Game", "CLuckyPackagePromotionLayer")
        .function("getInstance", &CLuckyPackagePromotionLayer::getInstance)
        .function("getLongestEndTime", &CLuckyPackagePromotionLayer::getLongestEndTime)
        .function("ifHasNoTimeLimited", &CLuckyPackagePromotionLayer::ifHasNoTimeLimited);

// Offers the same three class functions as the other pages, so scripts can treat all four alike
// when they decide what to show. getTimeString is the one addition and needs a page object. The
// tree's setting and the player's progress aren't reached through the page but through
// CPromotionController.
static const auto treePage = engine::ScriptClass<CRcTreePromotionLayer, PromotionPage>("Game", "CRcTreePromotionLayer")
                                 .function("getInstance", &CRcTreePromotionLayer::getInstance)
                                 .function("getLongestEndTime", &CRcTreePromotionLayer::getLongestEndTime)
                                 .function("ifHasNoTimeLimited", &CRcTreePromotionLayer::ifHasNoTimeLimited)
                                 .method("getTimeString", &CRcTreePromotionLayer::getTimeString);
