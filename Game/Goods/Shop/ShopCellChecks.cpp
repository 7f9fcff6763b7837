/*
 * Takes a tap on the buy button through to the purchase, stopping where the player has to agree or
 * read something first. tryBuyItem compares the current offer with the one on the button,
 * confirmAndBuy checks the money and may ask about spending it, buyItem brings up the notice of
 * limited time and the guides, and excuteBuyItem completes the purchase. Alerts and guides answer
 * later through handlers, so the progress between the steps is kept in m_isAsked,
 * m_isLimitAlertShown and the window's buying state. Farm themes join the same path through
 * setFarmThemeByRC.
 */
#include "Game/Goods/Shop/ShopCell.h"

#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Library/Debugging/Logging.h"

namespace
{
/// What an alert of the cell asks.
enum AlertTag
{
    // The value travels as the alert's node tag, and clickedButtonAtIndex reads it back to choose
    // where the path goes on. None may be 0, which stands there for a missing window.
    AlertPurchase = 96,
    AlertOtherPurchase = 98,
    AlertPremiumCurrency = 99,
    AlertLimitedTime = 100,
    AlertTradeCurrency = 101
};
constexpr int overlayTag = 1;
constexpr int aboveWindow = 20;

// The cell becomes the alert's delegate, so the answer arrives in clickedButtonAtIndex. The cell
// must have an item, because its id is read for the icon.
void showAlert(ShopLayer* window, ShopCell* cell, const std::string& text, int tag)
{
    if (!window)
        return;
    QMAlertWindow* const alert =
        QMAlertWindow::create(text.c_str(), cell, Zentik::localized("OK"), Zentik::localized("cancel"));
    alert->showIcon(IconType_Item, cell->getShopData()->getId());
    window->addChild(alert, aboveWindow, tag);
}

bool isTree(const ShopData& item)
{
    return item.getType() == "trees";
}
}

// The state belongs to the window, not to the cell, and a cell without a window skips it.
void ShopCell::setBuying(bool buying)
{
    if (ShopLayer* const window = getShopLayer())
        window->setBuyingItem(buying);
}

void ShopCell::onMenuItemBuy(engine::Object*)
{
    // The item is tested first because the scene mask is read from it. A touch that has scrolled
    // the list, or that comes while the type list scrolls, doesn't count as a tap.
    const ShopLayer* const window = getShopLayer();
    if (!m_shopData || !controllers()->getSceneManager()->isAvailableForCurrentScene(m_shopData->getSceneMask()) ||
        QMUtils::isParentScrollLayerMoved(this) || (window && window->isTypeListScrolling()))
        return;
    playClick();
    tryBuyItem();
}

void ShopCell::tryBuyItem()
{
    // The script or a redrawn offer may let go of this cell while the method still runs.
    const engine::Ref<ShopCell> keep(this);
    CLuaHelper::Values results;
    // A result of 1 means that the script has dealt with the tap, so the ordinary path ends here.
    if (!m_shopData || dispatch("tryBuyItem", {m_shopData->getId(), {this, "ShopCell"}}, results, 0) == 1)
        return;
    // This just logs. The purchase is stopped by isStillOffered, which returns false for any
    // refusal.
    if (m_offer.refusal == Refusal::Level)
        getApp()->getDefaultLogger()->writeFormatLog(
            Zentik::LogError, LogCategory::Store,
            "Cannot buy item %d, level not enough(required level %d, user level %d)", m_shopData->getId(),
            m_shopData->getUnlockLevel(), GlobalData::instance()->getPlayerData()->getLevel());
    if (isStillOffered())
        confirmAndBuy();
}

// Needs an item. A changed offer returns false even if it can be bought: if the button says 20 and
// the price is now 25, the button is redrawn and the player has to tap again, so nobody pays a
// price they haven't seen.
bool ShopCell::isStillOffered()
{
    const Offer offer = offerOf(*m_shopData);
    if (offer.refusal == Refusal::Over)
        CGameMapHelper::showTopTipMessage(Zentik::localized("promotion_expired"), getShopLayer());
    if (offer == m_offer)
        return offer.refusal == Refusal::None;
    showOffer();
    return false;
}

void ShopCell::confirmAndBuy()
{
    const auto [price, currency] = m_offer.price;
    SpecialDealContext* const deals = controllers()->getShopController()->getSpecialDealContext();
    // Who lacks money may go elsewhere for more, and other panels don't sell at this deal's price.
    deals->resetSnapShot();
    if (!checkFunds(m_offer.price))
        return;
    // Recorded after the funds check, so a player who is short of money leaves no snapshot of this
    // deal behind.
    deals->recordSnapShot(m_shopData->getId(), m_specialDealType);
    // Both must be set before any branch below, since buyItem can run straight through to
    // excuteBuyItem, which clears them and buys nothing unless m_isAsked is set.
    setBuying(true);
    m_isAsked = true;
    RCConsumeReminder* const reminder = RCConsumeReminder::instance();
    // A price of 0 asks nothing in either currency and goes directly to buyItem, as does premium
    // currency once the reminder counts as confirmed.
    if (price >= 1 && currency == kPropertyRc && !reminder->getConfirmed())
        reminder->showReminderIfNeeded(price, {this, &ShopCell::buyItem}, false, m_shopData->getId(),
                                       {this, &ShopCell::onCancelBuyItem});
    else if (price >= 1 && currency == kPropertyTradeCurrency)
        showAlert(getShopLayer(), this,
                  Zentik::getFilledText("tc_spend_tips_item", {std::to_string(price), m_shopData->getName()}),
                  AlertTradeCurrency);
    else
        buyItem();
}

// May run twice for one purchase: the first pass shows the notice of limited time and stops, and
// OK leads back here, where m_isLimitAlertShown lets the second pass go on to the guides.
void ShopCell::buyItem()
{
    const engine::Ref<ShopCell> keep(this);
    if (!m_shopData)
        return;
    const bool isPack = m_shopData->getType() == "currency" || m_shopData->getPropertyByName("discount_id");
    // The alert is called first, so a pack shows it too but carries on without the answer. A later
    // OK for that pack finds m_isAsked already cleared and buys nothing more.
    if ((showLimitedDurationItemAlertWindow() && !isPack) || showGuideBeforeBuying())
        return;
    GameScene::sharedInstance()->closeWarehouseLayer();
    excuteBuyItem();
}

void ShopCell::showBuyItemConfirmWindow()
{
    if (m_shopData)
        showAlert(
            getShopLayer(), this,
            Zentik::getFilledText("RC_buying_store_item", {m_shopData->getName(), std::to_string(m_offer.price.price)}),
            AlertPremiumCurrency);
}

bool ShopCell::showLimitedDurationItemAlertWindow()
{
    const LimitConfig* const limit = getLimitConfig();
    if (m_isLimitAlertShown || !limit || limit->limitDuration <= 0)
        return false;
    // Set before the answer comes, otherwise OK would lead through buyItem to the same alert
    // again.
    m_isLimitAlertShown = true;
    showAlert(getShopLayer(), this, QMUtils::getDaysOrHoursString(m_shopData, true), AlertLimitedTime);
    return true;
}

void ShopCell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk)
    {
        // The overlay hangs on the running scene rather than on the shop window, so it has to be
        // removed there.
        if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
            scene->removeChildByTag(overlayTag);
        return setBuying(false);
    }
    switch (window ? window->getTag() : 0)
    {
    case AlertPurchase:
    case AlertOtherPurchase:
        return excuteBuyItem();
    // These go back through buyItem, not straight to the purchase, so that a notice or guide still
    // due gets its turn.
    case AlertPremiumCurrency:
    case AlertLimitedTime:
    case AlertTradeCurrency:
        return buyItem();
    default: // the item couldn't be fetched
        if (!m_shopData)
            return;
        setBuying(true);
        showBuyLoadingScreen();
        getDownloadManager()->startProcess(this, m_shopData);
    }
}

// Guides before a purchase

bool ShopCell::showGuideBeforeBuying()
{
    constexpr int duckPond = 30132;
    constexpr int goosePond = 40003;
    const int id = m_shopData->getId();
    const ServerStoredData* const flags = ServerStoredData::instance();
    const auto load = [](std::initializer_list<const char*> sheets)
    {
        for (const char* const sheet : sheets)
            getApp()->getTextureManager()->loadTextureSheet(sheet);
    };
    if (m_shopData->getType() == "decorations" && !m_shopData->getPropertyByName("discount_id") &&
        controllers()->getCollectableDecorationManager()->checkIsCollectableDecorationByItemId(id))
    {
        if (flags->getIntegerForKey("CollectableDecorationBuyGuide_not_show", 0) >= 1)
            return false;
        load({"Guide_Public.plist", "Guide_Cleanable_Decoration.plist", "Guide.plist", "neighbourAddDock.plist",
              "allpanel.plist", "Guide_Farmbeauty.plist"});
        return showReminderGuide("Guide_Cleanable_Decoration.ccbi", "collect_deco_purchase_title",
                                 "DecorationTutorialViewed");
    }
    if (id == duckPond || id == goosePond)
    {
        SlideWindow* const guide = SlideWindow::create(
            SlideWindow::loadSlides("Guide_Duck.ccbi", {Zentik::localized("guide_duck_title")}), false);
        if (!guide)
            return false;
        // The button calls excuteBuyItem directly. Going through buyItem would open this guide
        // again, as no stored flag turns it off.
        guide->showOkButton({this, &ShopCell::excuteBuyItem}, Zentik::localized("CONTINUE_BUTTON_TEXT"));
        guide->setCloseHandler({this, &ShopCell::onCancelBuyItem});
        showSlideWindow(guide, false);
        return true;
    }
    if (ShopLayer* const window = getShopLayer(); window && m_shopData->isVariSizeCombinableBase())
    {
        constexpr int guideZ = 10;
        SlideWindow* const guide = SlideWindow::create(SlideWindow::loadSlides("Guide_machine.ccbi", {}), false);
        if (!guide)
            return false;
        guide->showConfirmBtn(Zentik::localized("CONTINUE_BUTTON_TEXT"), {this, &ShopCell::excuteBuyItem}, true);
        guide->setCloseHandler({this, &ShopCell::onCancelBuyItem});
        window->addChild(guide, guideZ);
        if (window->getComeForType() == "gadgets")
            guide->dispPage(1);
        return true;
    }
    if (!isWoodTree(m_shopData) || flags->getIntegerForKey("WoodTreeTutorialNoRemind", 0) >= 1)
        return false;
    load({"Guide_Airship.plist", "Guide_woodtree.plist", "Guide.plist", "soilstatusui.plist"});
    return showReminderGuide("Guide_woodtree.ccbi", "woodtree_purchase_title", "WoodTreeTutorialViewed");
}

bool ShopCell::showReminderGuide(const char* layout, const char* title, const char* seenKey)
{
    SlideWindow* const guide = SlideWindow::create(SlideWindow::loadSlides(layout, {Zentik::localized(title)}), false);
    if (!guide)
        return false;
    const bool isSeen = ServerStoredData::instance()->getIntegerForKey(seenKey, 0) != 0;
    // isSeen is false until onBuyItemTutorialViewed has stored 1 under the key for this kind of
    // item, so the keys there must match the seenKey passed in.
    guide->showConfirmBtn(Zentik::localized("CONTINUE_BUTTON_TEXT"), {this, &ShopCell::excuteBuyItem}, isSeen);
    guide->setBtnEnableHandler({this, &ShopCell::onBuyItemTutorialViewed});
    guide->showCheckbox(Zentik::localized("cleanable_not_ask_again"), {this, &ShopCell::onToggleTutorialReminder},
                        false, true);
    guide->setCloseHandler({this, &ShopCell::onCancelBuyItem});
    showSlideWindow(guide, false);
    return true;
}

void ShopCell::completedDuckGooseAnimation()
{
    excuteBuyItem();
}

void ShopCell::onToggleTutorialReminder(engine::Object* toggle)
{
    const auto* const box = dynamic_cast<engine::MenuItemToggle*>(toggle);
    // Index 0 stores 1, which showGuideBeforeBuying reads as "don't show again"; any other index
    // stores 0 and brings the guide back.
    if (box && m_shopData)
        ServerStoredData::instance()->setIntegerForKey(isTree(*m_shopData) ? "WoodTreeTutorialNoRemind"
                                                                           : "CollectableDecorationBuyGuide_not_show",
                                                       box->getSelectedIndex() == 0);
}

void ShopCell::onBuyItemTutorialViewed()
{
    if (m_shopData)
        ServerStoredData::instance()->setIntegerForKey(
            isTree(*m_shopData) ? "WoodTreeTutorialViewed" : "DecorationTutorialViewed", 1);
}

// Farm themes, whose panel is a script

void ShopCell::setFarmThemeByRC(bool byRC)
{
    m_isFarmThemeByRC = byRC;
    tryBuyFarmTheme();
}

void ShopCell::tryBuyFarmTheme()
{
    if (!m_shopData || !isStillOffered())
        return;
    // The premium route goes through the funds check and the spending question. The pack route
    // skips both, so it has to set m_isAsked itself, or excuteBuyItem would return without buying.
    if (m_isFarmThemeByRC)
        return confirmAndBuy();
    m_isAsked = true;
    buyItem();
}

int ShopCell::dispatch(const std::string& command, const CLuaHelper::Values& arguments, CLuaHelper::Values& results,
                       int count)
{
    return CLuaHelper::dispatch("farm_theme/launcher.lua", "farm_theme_dispatch", command, arguments, results, count);
}
