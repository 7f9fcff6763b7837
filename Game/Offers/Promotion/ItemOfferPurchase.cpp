/*
 * Carries out the purchase of a single-item offer and supplies what is shown around it. buyOffer
 * checks the offer, then the funds, then buys, and shows the price paid only after success.
 * getOfferIcons picks pictures by the way of paying, and launchLuckyPackageTips opens the Lua
 * screen for lucky packages.
 */
#include "Game/Offers/Promotion/ItemOfferPurchase.h"

#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"

using Offer = CSingleItemPromotionContext;

OfferIcons getOfferIcons(Offer& offer)
{
    constexpr const char* coins = "icon_coins.png";
    constexpr const char* gems = "icon_rc0.png";
    switch (offer.getPayType())
    {
    case Offer::ItemPayRC:
        return {gems, gems};
    case Offer::ItemPayCoins:
        return {coins, coins};
    case Offer::ItemPayCoinsForRC:
        // The only case with two different pictures, coins first.
        return {coins, gems};
    // Covers payment with real money, which has no currency picture; callers must expect null.
    default:
        return {nullptr, nullptr};
    }
}

namespace
{
/// "-30 RC" rises over the farm.
void showPaidPrice(const PayMethod& price)
{
    // Without a HUD the price isn't shown, but the purchase stands.
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    const engine::Size& size = hud->getContentSize();
    QMAnimation::showSpent(getSpentText(price), {size.width / 2, size.height / 2});
}
}

bool buyOffer(Offer& offer)
{
    if (!offer.isValid() || offer.hasPromotionExpired())
    {
        CGameMapHelper::showTopTipMessage(Zentik::localized("promotion_expired"));
        return false;
    }
    // Real money isn't part of the player's funds in the game, so this path skips both the funds
    // check and the rising price.
    if (offer.getPayType() == Offer::ItemPayMoney)
        return offer.buyPromotionItem(nullptr);
    const PayMethod price = offer.getPrice(); // the purchase uses the offer up
    // Funds come first, so a purchase that can't be paid for is never attempted.
    if (!checkFunds(price) || !offer.buyPromotionItem(nullptr))
        return false;
    showPaidPrice(price);
    return true;
}

void launchLuckyPackageTips(int storeId)
{
    constexpr const char* name = "luckypackage";
    Zentik::CFeature* const feature =
        getApp()->getLuaService()->getEnabled() ? getApp()->getFeatureManager()->getFeature(name) : nullptr;
    // Nothing opens when Lua is disabled or the feature isn't available.
    if (!feature)
        return;
    // Passed on before the launch so that the screen can open with it; 0 means no particular item
    // and leaves the script's value alone.
    if (storeId)
        CLuaHelper::executeGlobalFunction("luckypackage/mainUI.lua", "setStoreID", {storeId});
    feature->launch(nullptr);
}
