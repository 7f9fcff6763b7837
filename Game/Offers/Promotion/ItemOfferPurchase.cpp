#include "Game/Offers/Promotion/ItemOfferPurchase.h"

#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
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
        return {coins, gems};
    default:
        return {nullptr, nullptr};
    }
}

namespace
{
/// "-30 RC" rises over the farm. Money shows nothing.
void showPaidPrice(Offer::ItemPayType type, const std::string& price)
{
    HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
    if (!hud || type == Offer::ItemPayMoney || type == Offer::ItemPayNone)
        return;
    const engine::Size& size = hud->getContentSize();
    QMAnimation::showAnimatedLabel("-" + price + (type == Offer::ItemPayRC ? " RC" : " Coins"),
                                   {size.width / 2, size.height / 2}, {255, 255, 255}, hud, true, false, 0);
}
}

bool buyOffer(Offer& offer)
{
    if (!offer.isValid() || offer.hasPromotionExpired())
    {
        CGameMapHelper::showTopTipMessage(Zentik::localized("promotion_expired"));
        return false;
    }
    // A purchase uses the offer up.
    const Offer::ItemPayType type = offer.getPayType();
    const std::string shownPrice = offer.getNewPrice();
    int price = 0;
    if (offer.buyPromotionItem(&price))
    {
        showPaidPrice(type, shownPrice);
        return true;
    }
    const PlayerData& player = *GlobalData::instance()->getPlayerData();
    GameScene& farm = *GameScene::sharedInstance();
    if (type == Offer::ItemPayRC && price > player.getMoney())
        farm.rcNotEnough(price - player.getMoney());
    else if ((type == Offer::ItemPayCoins || type == Offer::ItemPayCoinsForRC) && price > player.getGold())
        farm.coinsNotEnough(price - player.getGold());
    return false;
}

void launchLuckyPackageTips(int storeId)
{
    constexpr const char* name = "luckypackage";
    Zentik::CFeature* const feature =
        getApp()->getLuaService()->getEnabled() ? getApp()->getFeatureManager()->getFeature(name) : nullptr;
    if (!feature)
        return;
    if (storeId)
        CLuaHelper::executeGlobalFunction("luckypackage/mainUI.lua", "setStoreID", {storeId});
    feature->launch(nullptr);
}
