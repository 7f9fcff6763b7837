/*
 * Lets the player swap the offers of the kind that is on show, by one of two routes. For "general"
 * the panel counts the free refreshes, popRefreshAlert picks the question to ask, and doRefresh
 * pays, requests new offers and fades the old cells. For the kinds that videos can renew, the
 * button plays an advert, and its finish callback sends the request. Both routes take their limits
 * from the mystery store controller. m_isRefreshAnimating spans the fade and turns away a second
 * refresh until refreshAnimDone clears it.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::MenuItemSprite;
using engine::Node;

namespace
{
constexpr const char* vipPerk = "mystery_store_refresh_increase";
constexpr int refreshButton = 17;

CMysteryStoreController* store()
{
    return CMysteryStoreController::getInstance();
}

bool hasAllVipRefreshes()
{
    return VipManager::instance()->isReachTheMaxVipValue(vipPerk, -1);
}

// Starts a fade on the node and then, by recursion, on each node below it, so the result doesn't
// rely on a parent passing its opacity down.
void fadeAll(Node* node, float seconds, uint8_t opacity)
{
    node->runAction(engine::FadeTo::create(seconds, opacity));
    for (engine::Object* const child : *node->getChildren())
        fadeAll(static_cast<Node*>(child), seconds, opacity);
}
}

void MysteryShopLayer::initRefreshPanel()
{
    const std::string kind = getKind();
    const bool isLocked = isTypeCellLocked(m_classIndex);
    // The refresh panel and the countdown exclude each other: "general" gets the first, an
    // unlocked cell of another kind the second, and a locked cell neither. The video panel starts
    // hidden, and refreshAdsBtn alone decides here whether it comes back.
    showPart({TagItems, TagRefreshPanel}, !isLocked && kind == "general");
    showPart({TagItems, TagVideoPanel}, false);
    showPart({TagItems, TagTokenCountdown}, !isLocked && kind != "general");
    showPart({TagRenewDeals}, false);
    if (isLocked)
        return;
    if (kind == "general")
        updateRefreshTimes();
    else if (kind != "festival" && kind != "cruisers" && kind != "vip")
        refreshAdsBtn();
}

/// "1/2" on a bar: the free refreshes that are left.
void MysteryShopLayer::updateRefreshTimes()
{
    constexpr int fontSize = 10;
    const RefreshConfig* const rules = store()->getRefreshConfigbyKind(getKind());
    Node* const panel = findPart({TagItems, TagRefreshPanel});
    if (!rules || !panel)
        return;
    // With 3 free refreshes and 1 used, 2 are left: the caption reads "2/3" and the bar is scaled
    // to about 0.67. If more were used than the rules now grant, the result stays at 0 instead of
    // going negative.
    const int left = std::max(0, rules->freeTimes - rules->refreshedFreeTimes);
    if (Node* const holder = panel->childByTag(3))
    {
        holder->removeAllChildren();
        addCaption(holder, std::to_string(left) + "/" + std::to_string(rules->freeTimes),
                   CFontManager::shareFontManager()->getStatNumberFont(fontSize));
    }
    // A kind without free refreshes gets an empty bar, which also keeps the division away from
    // zero.
    if (Node* const bar = panel->childByTag(2))
        bar->setScaleX(rules->freeTimes > 0 ? static_cast<float>(left) / static_cast<float>(rules->freeTimes) : 0);
    addVipAddButton();
    m_animationManager->runAnimationsForSequenceNamed(left > 0 ? "saodong0" : "idle");
    // The button turns grey only when the free refreshes are gone and no paid one follows. It is
    // tinted, not disabled, so a tap can still explain why nothing is left.
    const bool isOver = left == 0 && !rules->getNextCost();
    if (auto* const button = dynamic_cast<MenuItemSprite*>(findPart({TagItems, TagRefreshPanel, 5, refreshButton})))
        if (auto* const picture = dynamic_cast<engine::Sprite*>(button->getNormalImage()))
            picture->setColor(isOver ? engine::Color3B{150, 150, 150} : engine::Color3B{255, 255, 255});
}

void MysteryShopLayer::addVipAddButton()
{
    auto* const button = dynamic_cast<MenuItemSprite*>(findPart({TagItems, TagRefreshPanel, 5, 1}));
    if (!button)
        return;
    // The button leads to the VIP panel, so it goes away once a higher VIP level can't add any
    // more refreshes.
    button->setVisible(!hasAllVipRefreshes());
    button->setTarget({this, &MysteryShopLayer::onOpenVipButton});
}

void MysteryShopLayer::onOpenVipButton(engine::Object*)
{
    VipManager::instance()->showVipPanel(vipPerk);
}

// Refreshing "general"

void MysteryShopLayer::popRefreshAlert()
{
    // The cases run from cheapest to last resort: a free refresh, a paid one, then a hint at VIP
    // if that could still add some. With 2 of 2 free ones used and a next cost set, the player is
    // asked to pay; without a next cost the VIP case decides between the last two alerts.
    const RefreshConfig* const rules = store()->getRefreshConfigbyKind(getKind());
    if (!rules || m_isRefreshAnimating)
        return;
    if (rules->refreshedFreeTimes < rules->freeTimes)
        return showAlert(AlertFreeRefresh, Zentik::localized("store_free_fresh_confirm"), true);
    if (rules->getNextCost())
        return askToPayForRefresh();
    if (hasAllVipRefreshes())
        return showAlert(AlertCantRefresh, Zentik::localized("store_general_cannot_refresh"), false);
    showAlert(AlertVip, Zentik::localized("store_general_cannot_refresh_vip"), true);
}

// Needs the refresh rules of the current kind to exist. popRefreshAlert has checked both them and
// the next cost before it comes here.
void MysteryShopLayer::askToPayForRefresh()
{
    constexpr int premium = -1;
    constexpr int coins = -2;
    const RefreshCost cost = store()->getRefreshConfigbyKind(getKind())->getNextCost().value_or(RefreshCost());
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const auto ask = [&](int funds, const char* question, const char* shortage)
    {
        // Funds equal to the price are enough: at a price of 50, a player with 50 gets the
        // question and one with 49 the shortage alert.
        if (funds < cost.num)
            return showAlert(AlertCantRefresh, Zentik::localized(shortage), false);
        showAlert(AlertPaidRefresh, getApp()->getLocalizationManager()->getStringWithInt(question, cost.num), true);
    };
    if (getKind() != "general")
        return;
    // The cost's id selects the purse, and with it the matching pair of texts. An id that is
    // neither of the two ends in the plain refusal, so nothing is charged in an unknown currency.
    if (cost.id == coins)
        ask(player->getGold(), "store_refresh_confirm_coins", "mystery_no_coins");
    else if (cost.id == premium)
        ask(player->getMoney(), "store_refresh_confirm_rc", "mystery_no_rc");
    else
        showAlert(AlertCantRefresh, Zentik::localized("store_general_cannot_refresh"), false);
}

void MysteryShopLayer::doRefresh(bool free)
{
    if (m_isRefreshAnimating)
        return;
    // Payment goes first so that the panel, redrawn on the next line, reads the rules after it.
    // The request for new offers follows, and only then do the old cells fade.
    store()->payForRefresh(free);
    updateRefreshTimes();
    store()->refreshMysteryGeneral();
    playRefreshAnim();
    // The list stays closed to touches until refreshAnimDone opens it again, so a fading offer
    // can't be bought.
    setShopListTouchEnabled(false);
    m_showId = 0;
    if (HUDLayer* const hud = hudOnScreen())
        hud->updateStoreButton();
}

/// The old offers fade until the new ones are there.
void MysteryShopLayer::playRefreshAnim()
{
    // The fade and the delay share this length, so the callback comes when the cells have reached
    // their low opacity: 20 of 255, or about 8 percent.
    constexpr float seconds = 0.6f;
    constexpr uint8_t faded = 20;
    m_isRefreshAnimating = true;
    for (engine::Object* const cell : *m_shopCells)
        fadeAll(static_cast<Node*>(cell), seconds, faded);
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &MysteryShopLayer::refreshAnimDone})}));
}

void MysteryShopLayer::refreshAnimDone()
{
    // The flag drops before the controller is told, so a refresh set off from there would not be
    // turned away.
    m_isRefreshAnimating = false;
    store()->refreshAnimationDone();
    setShopListTouchEnabled(true);
}

// Refreshing the others by a video

MenuItemSprite* MysteryShopLayer::getAdsBtn()
{
    // Gives null when the part isn't there or isn't a sprite button, so callers must be ready for
    // that.
    return dynamic_cast<MenuItemSprite*>(findPart({TagItems, TagVideoPanel, 5, 403517}));
}

void MysteryShopLayer::refreshAdsBtn()
{
    const std::string kind = getKind();
    // Two separate states count here. isAdsBtnOpen decides whether the panel shows at all, while
    // canRefreshAds only picks the icon. A button that can't refresh yet stays tappable, and
    // onViewAdsBtn then answers with a notice.
    showPart({TagItems, TagVideoPanel}, store()->isAdsBtnOpen(kind) && !isTypeCellLocked(m_classIndex));
    MenuItemSprite* const button = getAdsBtn();
    if (!button)
        return;
    button->setTarget({this, &MysteryShopLayer::onViewAdsBtn});
    button->setNormalImage(makeSprite(store()->canRefreshAds(kind) ? "video_icon01.png" : "video_icon02.png"));
}

void MysteryShopLayer::onViewAdsBtn(engine::Object*)
{
    constexpr int offer = 2;
    if (store()->canRefreshAds(getKind()))
    {
        GameScene::sharedInstance()->showVideoAdRewardLayer(offer);
        // Nothing is renewed at this point: the new offers are requested in onAdsFinish, once the
        // video has ended.
        AdCenter::instance()->registerAdPlayCallBack([this](unsigned long result)
                                                     { onAdsPlay(static_cast<int>(result)); });
        AdCenter::instance()->registerAdFinishCallBack([this](unsigned long result)
                                                       { onAdsFinish(static_cast<int>(result)); });
        return;
    }
    Node* const button = getAdsBtn();
    const int level = controllers()->getSecondFarmController()->getContext()->getUnlockLevel();
    // The button's position is relative to its parent, so it is the parent that must convert it
    // for the label.
    QMAnimation::showAnimatedLabel(
        getApp()->getLocalizationManager()->getStringWithInt("ad_mysterystore_refresh_notice", level),
        button->getParent()->convertToWorldSpace(button->getPosition()), {255, 255, 255}, this);
}

void MysteryShopLayer::onAdsFinish(int)
{
    constexpr int reward = 3;
    GameScene::sharedInstance()->showVideoAdRewardLayer(reward);
    store()->requestAdRefreshMysteryStore(getKind());
}
