/*
 * Finds, for one shop item, the price to show and the first reason that stands against buying it
 * now. offerOf joins the two: the shop controller gives the price, findRefusal the reason. When
 * several reasons apply, the order of the tests decides which one the player sees. Nothing is
 * stored here, so an offer is a snapshot of the player, the shop and the limited offers at the
 * time of the call.
 */
#include "Game/Goods/Shop/Offer.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Player.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"

namespace
{
CShopController& shop()
{
    return *controllers()->getShopController();
}

LimitPromotionController& limitedOffers()
{
    return *LimitPromotionController::getInstance();
}

// A limited offer that is over fails the first test even with no pieces left, so that findRefusal
// can go on to Over.
bool isSoldOut(ShopData& item)
{
    const int id = item.getId();
    const SpecialDealType deal = shop().getSpecialDealType(&item);
    return (LimitPromotionController::isOfferItself(item) && !limitedOffers().isOver(id) &&
            limitedOffers().getPiecesLeft(id) == 0) ||
           (deal != SpecialDealNone &&
            shop().getSpecialDealContext()->isBoughtLimitReached(id, deal == SpecialDealDaily)) ||
           GlobalData::instance()->isStoreItemNumReachMax(id, 0);
}

/// Scripts may go on selling a farm theme.
bool isThemeKept(const ShopData& item)
{
    // isExpired[0] is read only when dispatch returns 1; on any other result the theme isn't kept.
    CLuaHelper::Values isExpired;
    return item.getType() == "farm_theme" && ShopCell::dispatch("isExpired", {item.getId()}, isExpired, 1) == 1 &&
           !CLuaHelper::getBoolValue(isExpired[0]);
}

bool isOver(ShopData& item)
{
    const int id = item.getId();
    if (LimitPromotionController::isOfferItself(item))
        return limitedOffers().isOver(id);
    // An item without a store record doesn't count as over, nor does one in a special deal.
    StoreData* const record = GlobalData::instance()->getStoreData(id);
    return record && shop().getSpecialDealType(&item) == SpecialDealNone && !shop().isItemNotExpired(record) &&
           !isThemeKept(item);
}

Refusal findRefusal(ShopData& item)
{
    if (const Refusal lock = findLock(item); lock != Refusal::None)
        return lock;
    // Books are settled here: stock and expiry aren't looked at for them.
    if (item.getType() == "stovebook")
        return CLuaHelper::askBool("stove/controller.lua", "isBookUnlocked", {item.getId()}) ? Refusal::Learnt
                                                                                             : Refusal::None;
    if (isSoldOut(item))
        return Refusal::SoldOut;
    return isOver(item) ? Refusal::Over : Refusal::None;
}
}

Refusal findLock(const ShopData& item)
{
    if (player().getLevel() < item.getUnlockLevel())
        return Refusal::Level;
    if (player().getDevelopPoints() < item.getUnlockDevelopPoints())
        return Refusal::DevelopPoints;
    // The resort level matters only while the water map is the current one.
    return controllers()->getSceneManager()->getCurrentMap() == WaterMap &&
                   player().getResortLevel() < item.getResortLevel()
               ? Refusal::ResortLevel
               : Refusal::None;
}

Offer offerOf(ShopData& item)
{
    const bool isPaidInMoney = item.getType() == "currency" || item.getPropertyByName("discount_id");
    return {isPaidInMoney ? PayMethod() : shop().getItemPrice(item.getId(), false, shop().getSpecialDealType(&item)),
            findRefusal(item)};
}
