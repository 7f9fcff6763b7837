/*
 * Tells the player that a price can't be paid and leads on to where the missing currency is sold.
 * showShortage works out the gap and hands it to the method for that currency. Alerts that offer a
 * way out name the scene as their delegate, so the answer arrives in clickedButtonAtIndex, which
 * knows them by tag or, for coins, by m_alertKind. Premium currency is sold by the scripts of one
 * feature; openPremiumPurchases falls back to the built-in shop when that feature can't open.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Audio/CQMAudioService.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Tracking/CTrackingService.h"

using engine::Ref;
using Zentik::localized;

namespace
{
constexpr int premiumClass = 2; ///< of the shop

bool isEnabled(const char* name)
{
    // A feature that isn't found counts as disabled, and so does one whose scripts can't run
    // because the script service is off.
    const Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature(name);
    return feature && feature->getEnabled() && getApp()->getLuaService()->getEnabled();
}

/// The feature that sells premium currency and coins. False when there is none.
bool openPurchases(const char* script)
{
    // The same feature guards each script passed in, for gems and for coins. Sound and script
    // follow the check, so a refusal is silent and the caller can try something else.
    if (!isEnabled("rc_coin_purchase"))
        return false;
    getApp()->getAudioService()->playEffect("openSpecialPanel.mp3");
    getApp()->getLuaService()->executeScript(script);
    return true;
}

/// An open shop turns to premium currency.
void openPremiumShop(const char* event, const char* entry)
{
    getApp()->getTrackingService()->fire(event, 1);
    // Stored before the shop is looked up, so the entry is right for a shop that is already open
    // as well as for a new one.
    GlobalData::instance()->rcPurchaseEntry = entry;
    GameScene* const farm = GameScene::sharedInstance();
    if (auto* const shop = farm->findPanel<ShopLayer>("ShopLayer"))
        shop->showPremiumCurrency();
    else
        farm->showShopLayer(0, premiumClass, 0, true, true, false, nullptr, false);
}

bool canSellPremium()
{
    // Also the guard for isPremiumDiscounted, which uses the DiscountData instance without a null
    // check. Ask this first.
    return DiscountData::sharedInstance() && !CGuideService::sharedInstance()->isInGuideMode();
}

bool isPremiumDiscounted()
{
    DiscountData* const discounts = DiscountData::sharedInstance();
    return discounts->isNowDiscounting() && !discounts->bNoRCDiscount();
}

/// While gems are on sale, the script has a panel for that.
bool openPremiumPurchases(const char* saleScript)
{
    if (!canSellPremium())
        return false;
    // Tries the sale script during a discount, then the regular launcher, then the shop. With a
    // sale on but the feature disabled, both scripts are refused and the shop opens. So the result
    // is true whichever of the three it came to.
    if ((!isPremiumDiscounted() || !openPurchases(saleScript)) && !openPurchases("rc_coin_purchase/rcLauncher.lua"))
        openPremiumShop("openRC_BAR", "buyRC_BAR");
    return true;
}

/// With a caption for no, the alert can be closed without an answer.
void ask(GameScene* farm, IconType about, const char* text, QMAlertWindowDelegate* delegate, const char* yes,
         const char* no = nullptr, int tag = -1)
{
    QMAlertWindow* const alert = QMAlertWindow::create(localized(text), delegate, localized(yes), no);
    alert->showIcon(about);
    farm->addChild(alert, QMALERT_ZORDER, tag);
}
}

void GameScene::showShortage(int price, USER_PROPERTY_TYPE currency)
{
    // The gap is the price less the balance: a price of 500 with 420 coins reports 80. Callers
    // must have found the balance too small, as that isn't checked here. A currency without a case
    // gets the token alert, which names no amount.
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    if (currency == kPropertyCoins)
        coinsNotEnough(price - player->getGold());
    else if (currency == kPropertyTradeCurrency)
        tcNotEnough(price - player->getTradeCurrency());
    else if (currency == kPropertyRc)
        rcNotEnough(price - player->getMoney());
    else
        tokenNotEnough();
}

void GameScene::rcNotEnough(int)
{
    // The tag keeps a second alert from piling up when several purchases fail in a row.
    if (!childByTag(premiumShortageAlertTag))
        ask(this, IconType_RC, "rc_lack_notice", this, "ALERT_RC_FACEBOOK", "cancel", premiumShortageAlertTag);
}

void GameScene::coinsNotEnough(int)
{
    // This alert gets no tag. answerCoinsShortage recognizes it by this kind, so it must be set
    // whenever the alert is shown.
    m_alertKind = AlertKind::CoinsShortage;
    const auto alert = Ref<QMAlertWindow>::adopt(new QMAlertWindow(this));
    addChild(alert.get(), QMALERT_ZORDER);
}

void GameScene::tcNotEnough(int amount)
{
    const GlobalData* const session = GlobalData::instance();
    // Before the currency is unlocked, the player is told so instead of being offered any.
    if (!session->getIsTradeCurrencyUnlocked())
        return showTradeCurrencyLayer(false);
    // With coins left, the alert can lead to the trade currency panel. Without any, premium
    // currency is the way, through the script's panel or the shop.
    if (session->getPlayerData()->getGold() > 0)
        return ask(this, IconType_TradeCurrency, "not_enough_tc", this, "OK", "cancel", tradeShortageAlertTag);
    if (!isEnabled("rc_coins_inequacy"))
        return showRcTabInShop();
    // Rounds up, so that what is bought covers the gap: 25 missing at 10 per premium gives (25 +
    // 9) / 10 = 3. The lower bound of 1 prevents a division by zero.
    const int perPremium = std::max(1, session->getConfigData()->getRcToTcCount());
    showRcInequacyPanel((amount + perPremium - 1) / perPremium);
}

void GameScene::tokenNotEnough()
{
    ask(this, IconType_GreenToken, "mystery_token_not_enough", this, "OK");
}

void GameScene::showItemsInequacyPanel(const char* script, const char* function, int amount)
{
    // Loads the script first, because the function called next is a global that it defines.
    getApp()->getLuaService()->requireScript(script);
    CLuaHelper::executeGlobalFunction(function, CLuaHelper::Values{amount});
}

void GameScene::showRcInequacyPanel(int amount)
{
    showItemsInequacyPanel("rc_coins_inequacy/rcLauncher.lua", "showRcInequacyPanel", amount);
}

void GameScene::showTradeCurrencyLayer(bool fromCoins)
{
    // Nobody has to answer this alert, hence no delegate. fromCoins picks the text here and goes
    // on to the script below.
    if (!GlobalData::instance()->getIsTradeCurrencyUnlocked())
        return ask(this, IconType_TradeCurrency, fromCoins ? "tc_unlocked_coins" : "tc_unlocked", nullptr, "OK");
    if (getApp()->getLuaService()->getEnabled())
        CLuaHelper::executeGlobalFunction("tc/launcher.lua", "showTradeCurrencyLayer", {fromCoins});
}

void GameScene::showRcTabInShop()
{
    openPremiumShop("Alert_Ok_OpenRC", "Alert_Ok_BuyRC");
}

bool GameScene::showRCPurchaseLayerLua()
{
    return openPremiumPurchases("rc_coin_purchase/rcPromotionLauncher.lua");
}

bool GameScene::showRCPromotionLayerLua()
{
    // Unlike showRCPurchaseLayerLua, this checks neither guide mode nor discount and has no shop
    // to fall back on. False means that nothing opened.
    return openPurchases("rc_coin_purchase/rcPromotionLauncher.lua");
}

bool GameScene::showRCPromotionLayerLuaDriect()
{
    // Also where a yes to the alert of rcNotEnough leads.
    return openPremiumPurchases("rc_coin_purchase/rcPromotionLauncherDirect.lua");
}

bool GameScene::showCoinsPromotionLayerLua()
{
    return openPurchases("rc_coin_purchase/coinsPromotionLauncher.lua");
}
