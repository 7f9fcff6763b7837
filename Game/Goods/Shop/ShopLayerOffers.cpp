/*
 * Runs the timed parts of the shop window: the daily and weekly deals with their countdowns, the
 * paid renewal of the daily deals, and the countdown of the limited offer. End times and renewal
 * prices come from the SpecialDealContext of the shop controller and are measured against server
 * time. The countdown labels hang on tab buttons and are held weakly, so either may be null. A
 * renewal takes two steps: askToRefreshDeals stores the offered price and puts the question, and
 * payForRefresh goes on only if that price still holds.
 */
#include "Game/Goods/Shop/ShopLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/CStringBuffer.h"

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
constexpr int emptyTipTag = 1000;
constexpr int day = 86400;

SpecialDealContext* deals()
{
    return controllers()->getShopController()->getSpecialDealContext();
}

int now()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

/// As the counters have it.
const char* currencyName(USER_PROPERTY_TYPE currency)
{
    return Zentik::localized(currency == kPropertyCoins           ? "hud_coins"
                             : currency == kPropertyTradeCurrency ? "hud_tc"
                                                                  : "hud_rc");
}
}

// Special deals

void ShopLayer::refreshSpecialDeal(SpecialDealType type)
{
    // Clearing the flag lets updateSpecialDealCountingDown send a new request the next time the
    // daily deals run out.
    m_hasAskedForDeals = false;
    // Tab 0 holds the daily deals and tab 1 the weekly ones, the same order as in
    // checkSpecialDealHasKind. A refresh of the other kind leaves the list alone.
    if (type != SpecialDealNone && m_tab == (type == SpecialDealDaily ? 0 : 1))
        updateClass("special_deal");
}

bool ShopLayer::initSpecialDealCountingDownLable()
{
    // These are places in m_tabButtons, not the m_tab values 0 and 1 that stand for the same deals
    // elsewhere.
    constexpr int dailyTab = 3;
    constexpr int weeklyTab = 4;
    constexpr int fontSize = 15;
    if (!getItemListContainer())
        return false;
    const CFontManager::fontConfig body = CFontManager::shareFontManager()->getBodyTextFont(false);
    const CFontManager::fontConfig font =
        CFontManager::shareFontManager()->getFont(body.fontFile, fontSize, body.color);
    const std::pair<int, engine::Weak<Label>*> labels[] = {{dailyTab, &m_dailyCountdown},
                                                           {weeklyTab, &m_weeklyCountdown}};
    for (const auto& [tab, label] : labels)
    {
        // A missing button leaves its label member unset and the method still returns true. Only a
        // missing list container makes it fail.
        Node* const button = m_tabButtons[static_cast<size_t>(tab)].get();
        if (!button)
            continue;
        const Size& size = button->getContentSize();
        Label* const text = makeCaption("00:00:00:00", font, {size.width * 0.9f, size.height * 0.6f});
        // Anchored at its top edge and set to a negative height, the text hangs below the button:
        // with a button 50 high its top is at -5.
        text->setAnchorPoint({0.5f, 1});
        text->setPosition(size.width / 2, size.height * -0.1f);
        button->addChild(text, BIG_ZORDER);
        *label = text;
    }
    return true;
}

void ShopLayer::updateSpecialDealCountingDown(float)
{
    // Only the visibility depends on the shown class. The end times below are checked whichever
    // class is open.
    const bool isShown = getShownClass() == "special_deal";
    setNodeVisible(m_dailyCountdown.get(), isShown);
    setNodeVisible(m_weeklyCountdown.get(), isShown);
    // At exactly 0 seconds the deals still count as running, and the request goes out from -1 on.
    // When autoRefreshSpecialDeal returns false the flag stays false, so the next tick tries
    // again.
    const int daily = deals()->getDailyEndTime() - now();
    if (daily >= 0)
        setSpecialDealCountingDown(m_dailyCountdown.get(), daily, false);
    else if (!m_hasAskedForDeals)
        m_hasAskedForDeals = controllers()->getShopController()->autoRefreshSpecialDeal(); // until the answer comes
    setSpecialDealCountingDown(m_weeklyCountdown.get(), deals()->getWeeklyEndTime() - now(), true);
}

void ShopLayer::setSpecialDealCountingDown(Label* label, int seconds, bool weekly)
{
    if (!label)
        return;
    // Example for a weekly deal: 200000 seconds give 2 whole days, so the text starts with "02:",
    // and the remaining 27200 seconds go to the clock text. From 0 down the label is emptied.
    const std::string days = weekly ? Zentik::CStringBuffer<16>("%02d:", seconds / day).toString() : "";
    label->setString(seconds > 0 ? days + getClockText(seconds % day) : "");
}

void ShopLayer::showSheep(const std::string& text)
{
    Node* const container = getItemListContainer();
    // The old tip goes first, so repeated calls never stack two of them, and an empty text is the
    // way to take the tip away.
    container->removeChildByTag(emptyTipTag);
    if (text.empty())
        return;
    const Size& room = container->getContentSize();
    const Size size(room.width * 0.6f, room.height * 0.3f);
    Node* const tip = Node::create();
    tip->setContentSize(size);
    tip->setAnchorPoint({0.5f, 0.5f});
    tip->setPosition(room.width / 2, room.height / 2);
    engine::Sprite* const sheep = makeSprite("image_panel_sheep1.png");
    sheep->setPosition(sheep->getContentSize().width / 2, room.height * 0.15f);
    tip->addChild(sheep);
    Label* const label =
        makeCaption(text, CFontManager::shareFontManager()->getBodyTextFont(false), {size.width * 0.7f, size.height});
    // Adding half the label's own width starts the text at 30 percent of the tip, beside the
    // sheep, however long it is. A tip 300 wide with a label of 100 gives 140.
    label->setPosition(size.width * 0.3f + label->getContentSize().width / 2, size.height / 2);
    tip->addChild(label, 0, 1);
    container->addChild(tip, 0, emptyTipTag);
}

void ShopLayer::showSpecialDealEmptyTips(bool show)
{
    showSheep(show ? Zentik::localized("special_deal_empty") : "");
}

// Looks for the first deal of this kind that can still be bought, daily before weekly. Both
// results are written only on a hit, so the caller's values stand when nothing is found or a list
// is missing.
void ShopLayer::checkSpecialDealHasKind(const char* kind, int& classIndex, int& tab)
{
    constexpr int dealsClass = 1;
    const char* const lists[] = {"daily special deals", "weekly special deals"};
    for (int i = 0; i < 2; ++i)
    {
        const engine::Array* const items = getShopDataByType(lists[i]);
        for (int j = 0; items && j < items->count(); ++j)
        {
            auto* const item = static_cast<ShopData*>(items->objectAtIndex(j));
            if (item->getKind() != kind || !canBuyContinue(item))
                continue;
            classIndex = dealsClass;
            tab = i;
            return;
        }
    }
}

void ShopLayer::askToRefreshDeals()
{
    const std::optional<PayMethod> costs = deals()->getCurrentRefreshCosts();
    if (!costs)
        return;
    // Kept so that payForRefresh can tell whether the price changed while the question was open.
    m_offeredRefresh = *costs;
    const std::string price = std::to_string(costs->price) + " " + currencyName(costs->currency);
    QMAlertWindow::Show(
        refreshDealsTag,
        getApp()->getLocalizationManager()->getStringWithString("special_deal_manualRefresh_tips", price.c_str()), this,
        Zentik::localized("OK"), Zentik::localized("cancel"));
}

void ShopLayer::payForRefresh()
{
    const PayMethod costs = m_offeredRefresh;
    // An empty result differs from any price too. Then askToRefreshDeals is called, finds no costs
    // either and returns without a question. If the player agreed to 20 and the price is now 10,
    // the question comes again with 10.
    if (deals()->getCurrentRefreshCosts() != costs)
        return askToRefreshDeals(); // a new day has begun under the question
    // The funds are checked first, so no renewal is requested that the player can't pay. The
    // animation below runs only after the request was accepted.
    if (!checkFunds(costs) || !controllers()->getShopController()->manualRefreshSpecialDeal())
        return;
    if (const Node* const button = findPart({TagRenewDeals, TagRenewDeals}))
        QMAnimation::showSpent(getSpentText(costs), button->convertToWorldSpace({button->getContentSize().width / 2,
                                                                                 button->getContentSize().height / 2}));
}

// The limited offer

void ShopLayer::updateLimitStoreCountingDown(float)
{
    constexpr int textTag = 1;
    constexpr int paperTag = 2;
    constexpr int fontSize = 16;
    Node* const holder = findPart({TagOfferTime});
    if (!holder)
        return;
    // Starts at 0, so the offer counts as over unless a remaining time is filled in.
    int seconds = 0;
    LimitPromotionController::getInstance()->getItemTimeLeft(seconds);
    const std::string text = getClockText(seconds);
    // The label is made on the first tick that finds the holder, and found again by its tag on
    // later ones.
    auto* label = dynamic_cast<Label*>(holder->childByTag(textTag));
    if (!label)
    {
        CFontManager* const fonts = CFontManager::shareFontManager();
        label =
            addCaption(holder, text, fonts->getFont(fonts->getBodyTextFont(false).fontFile, fontSize, {255, 255, 255}));
        label->setTag(textTag);
        showPart({TagOfferTime, paperTag}, true); // the token store has the same holder, without a paper
    }
    label->setString(text);
    if (seconds > 0)
        return;
    // What is over is no longer sold. Another offer may go on.
    if (!LimitPromotionController::getInstance()->hasPromotion())
        unschedule({this, &ShopLayer::updateLimitStoreCountingDown});
    // Done whether or not the timer was stopped. If it goes on, the next tick looks up the holder
    // afresh, so a rebuilt page does no harm.
    updateClass("store_limit");
}
