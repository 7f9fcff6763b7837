/*
 * Runs one throw of the fishing rod from button press to result, along with the boost, chance and
 * bait displays around it. A throw goes through tryStartFishing, the price check, the rod
 * animation and actualStartFishing; onFishingCompleted then reads the outcome, and enterPrepare
 * puts the buttons back for the next throw. The state of the cast, the costs and the counts are
 * read from fishingContext(), while fishing() performs the actions. m_status remembers the last
 * boost so that it can be repeated, and m_hiddenButtons remembers what a throw has hidden.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishhook.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishingRewardLayer.h"
#include "Game/Fishing/Scene/CFishingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr engine::Color3B white = {255, 255, 255};
constexpr engine::Color3B brown = {153, 51, 0};
// Z order for captions laid over a button, high enough to stay above the icons put on the same
// button.
constexpr int inFront = 1000000;

CFontManager::fontConfig buttonFont(int size)
{
    // The shared font settings are copied into a local, so the brown colour set here does not
    // reach other users of the button font.
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(size);
    font.color = brown;
    return font;
}

int getTC()
{
    return GlobalData::instance()->getPlayerData()->getTradeCurrency();
}
}

// A throw

void CFishingScene::tryStartFishing()
{
    // Has to come before the boosting flag is read below, because the flag decides the price, the
    // pool check and whether m_status survives.
    fishingContext().resetBoostingByCounter();
    const CFishingState* const cast = fishingContext().getFishingState();
    CFishhook* const hook = cast ? cast->getFishhook() : nullptr;
    if (!hook)
        return;
    const bool isBoosting = fishingContext().getIsFishBoosting();
    // A boosted throw and the guide skip the fish pool check. For other throws an outdated pool
    // ends the attempt here: the request goes out under a loading screen, and the player has to
    // throw again once it is gone.
    if (!isBoosting && !CFishingGuideLayer::isInFishGuide() && fishing().checkIfNeedUpdateFishPool(hook))
    {
        fishing().requestUpdateFishPool(hook->getId());
        engine::Director::instance()->getRunningScene()->addChild(engine::autoreleased(new CLoadingScreen),
                                                                  BIGGER_ZORDER, FishingSceneTagWaitingScreen);
        return;
    }
    // Set before the price check, so a throw stopped by one of the price alerts already counts as
    // busy. boostStartFishing relies on this when it decides whether to drop the boosting flag.
    m_isBusy = true;
    if (!canPayThrow())
        return;
    // A plain throw forgets the last boost, so the repeat button is not offered after it. A
    // boosted throw keeps m_status, which boostStartFishing has just filled.
    if (!isBoosting)
        m_status = {};
    hideFishingUINodeExceptBaitBarrel();
    throwFishRod();
}

// Clears the screen for the throw. Nodes that were already invisible are left out of
// m_hiddenButtons, so enterPrepare does not reveal something that was hidden for another reason.
// The bait barrel stays because the spent cost is shown at its position.
void CFishingScene::hideFishingUINodeExceptBaitBarrel()
{
    for (const Node* const column : {m_leftColumn.get(), m_rightColumn.get()})
        for (engine::Object* const child : *column->getChildren())
            if (auto* const node = static_cast<Node*>(child);
                node->isVisible() && node->getTag() != FishingSceneTagBaitBarrel)
            {
                node->setVisible(false);
                m_hiddenButtons.emplace_back(node);
            }
    hud::show(findNode(m_rightPanel.get(), {FishingSceneTagBoostRepeat}), false);
    setFishingChanceNodesVisible(false);
}

// Checks chances first, then bait or trade currency, and raises an alert for the first thing that
// is lacking. A plain throw costs 1 chance, a boosted one the hook's boost cost. The guide waives
// bait and currency but still needs the chance.
bool CFishingScene::canPayThrow()
{
    const CFishhook& hook = *fishingContext().getFishingState()->getFishhook();
    const int chances = fishingContext().getIsFishBoosting() ? hook.getBoostChanceCost() : 1;
    if (fishingContext().getCurrFishingChance() < chances)
    {
        showBuyChanceAlert();
        return false;
    }
    return CFishingGuideLayer::isInFishGuide() || canPay(fishingContext().getCurrFishingBaitCost(), hook.getCostTC());
}

// Bait and currency are alternatives, with bait taking precedence. With bait 3 and tc 10, a player
// holding 3 bait and no currency passes; with bait 0 and tc 10 the same player gets the currency
// alert. Nothing is deducted here.
bool CFishingScene::canPay(int bait, int tc)
{
    if (bait > 0 && fishingContext().getCurrBaitCount() < bait)
    {
        m_root->addChild(ask(FishingSceneTagBaitLackAlert, localized("Fishing_tips_bait_lack")), BIGGER_ZORDER);
        return false;
    }
    if (bait <= 0 && tc > getTC())
    {
        m_root->addChild(ask(FishingSceneTagTCLackAlert, localized("Fishing_tips_tc_lack")), BIGGER_ZORDER);
        return false;
    }
    return true;
}

void CFishingScene::onRequestUpdateFishPoolSuccessed()
{
    // The loading screen was added to the running scene rather than to this one, so it is looked
    // up there by the same tag. The interrupted throw is not resumed.
    if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
        scene->removeChildByTag(FishingSceneTagWaitingScreen);
}

void CFishingScene::throwFishRod()
{
    constexpr int frameLimit = 15;
    constexpr float secondsPerFrame = 0.1f;
    constexpr float flight = 0.3f;
    // Without a rod node there is nothing to animate, so the throw goes straight on to its result.
    if (!m_fishingTool)
        return actualStartFishing();
    fishing().playSoundEffect("fish_hurl.mp3");
    const std::string frames = std::to_string(fishingContext().getCurrFishingRodId()) + "_animate0_";
    // The cast starts only after the animation and a pause for the flight of the line. With the
    // full 15 frames that is 15 * 0.1 + 0.3 = 1.8 seconds. Stopping the actions of m_fishingTool
    // in that time would also cancel the call to actualStartFishing, leaving the buttons hidden.
    m_fishingTool->runAction(engine::Sequence::create(
        {engine::Animate::create(fishingFrames(frames.c_str(), frameLimit), secondsPerFrame),
         engine::Delay::create(flight), engine::CallFunction::create({this, &CFishingScene::actualStartFishing})}));
}

void CFishingScene::actualStartFishing()
{
    showTip(localized("Fishing_tips_pull"));
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!cast)
        return;
    // The fish is read from the cast only after this call. If there is none, the scene returns to
    // its ready state at once, before the HUD is hidden or popups are held, so neither has to be
    // undone.
    fishing().startFishing();
    if (!cast->getFish())
        return enterPrepare(true);
    m_hud->setVisible(false);
    // Popups are held back while the fish is being caught; onFishingCompleted releases them.
    holdPopups(true);
    m_sea->startCatchingFish();
    showTip(localized("Fishing_tips_catch"));
    const int bait = fishingContext().getCurrFishingBaitCost();
    if (!CFishingGuideLayer::isInFishGuide())
        showCost(bait, cast->getFishhook()->getCostTC());
}

// Shows one cost with the same precedence as canPay: bait 3 with tc 10 shows only the bait, as "-3
// " followed by the bait item id. If both are zero the text stays empty and no animation runs.
void CFishingScene::showCost(int bait, int tc)
{
    std::string cost;
    if (bait > 0)
        cost = "-" + std::to_string(bait) + " " + std::to_string(FishingItemIds::bait);
    else if (tc > 0)
        cost = getSpentText({kPropertyTradeCurrency, tc});
    // Over all scenes: what the farm shows lies behind the sea.
    if (!cost.empty())
        QMAnimation::showSpent(cost, getBaitBarrelPos());
}

// Ends a throw whose fish was on the hook. A catch is booked and opens the reward panel, except in
// the guide; an escape may suggest a better rod. The ready tip is shown only when neither case has
// taken its place, so messages do not pile up.
void CFishingScene::onFishingCompleted(float)
{
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!cast)
        return;
    bool showsTip = true;
    if (cast->getIsSuccess())
    {
        showsTip = false;
        fishingContext().updateCustActFishFactor();
        fishing().onFishCaught();
        CFishingRewardLayer* const panel =
            CFishingGuideLayer::isInFishGuide() ? nullptr : CFishingRewardLayer::create();
        if (panel)
            m_root->addChild(panel);
    }
    else if (cast->getIsRunAway())
        showsTip = !showPromoteRodTip();
    enterPrepare(showsTip);
    holdPopups(false);
    // Only the flag of this throw is cleared. m_status stays, which lets the repeat button start
    // the same boost again.
    fishingContext().setIsFishBoosting(false);
}

// Returns the scene to its ready state, after a finished throw or one that found no fish.
// onPrepared follows half a second later.
void CFishingScene::enterPrepare(bool tip)
{
    constexpr float untilReady = 0.5f;
    m_hud->setVisible(true);
    showFishingUINode(true);
    for (const auto& button : m_hiddenButtons)
        hud::show(button.get(), true);
    // Emptied after restoring, otherwise the next throw would add to the old list and later show
    // buttons that it had not hidden itself.
    m_hiddenButtons.clear();
    // Must follow the loop above. The boost button may be among the restored nodes, and after a
    // plain throw has reset m_status this call hides it again.
    setBoostContinueVisible(true);
    setFishingChanceNodesVisible(true);
    placeFishTool();
    if (tip)
        showTip(localized("Fishing_tips_prepare"));
    scheduleOnce({this, &CFishingScene::onPrepared}, untilReady);
}

// Returns true when an alert was put up, which tells onFishingCompleted to leave out its own tip.
// The suggested rod travels with the alert as its user object.
bool CFishingScene::showPromoteRodTip()
{
    constexpr int order = 15;
    CFishingRod* const rod = fishingContext().getPromoteRod();
    if (!rod)
        return false;
    QMAlertWindow* const alert = ask(FishingSceneTagPromoteRodAlert, localized("fishing_promote_rod"));
    alert->setUserObject(rod);
    addChild(alert, order);
    return true;
}

// The boost, which one press repeats

void CFishingScene::boostStartFishing(int fishId)
{
    const StoreData* const fish = GlobalData::instance()->getStoreData(fishId);
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!fish || fish->getType() != "fishing" || !cast)
        return;
    // Set before tryStartFishing, which would otherwise charge the plain price, check the pool and
    // wipe m_status.
    fishingContext().setIsFishBoosting(true);
    fishingContext().setBoostFishId(fishId);
    if (fishing().isNetFishState())
        castNet();
    else if (const CFishhook* const hook = cast->getFishhook())
    {
        // Hook, fish and both costs are recorded now, so the repeat button can show its prices and
        // repeatBoost can tell whether the hook has changed since.
        m_status.canRepeatBoost = 1;
        m_status.boostHookId = hook->getId();
        m_status.boostFishId = fishId;
        m_status.boostBaitCost = hook->getBoostBaitCost();
        m_status.boostChanceCost = hook->getBoostChanceCost();
        tryStartFishing();
    }
    // What neither began nor waits for an answer is given up.
    if (!m_isBusy && !fishingContext().isNetFishing())
        fishingContext().setIsFishBoosting(false);
}

// Repeats the last boost only with the hook it was made with. With another hook, or none, nothing
// is thrown and a message names the hook and fish that belong together.
void CFishingScene::repeatBoost()
{
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!m_status.canRepeatBoost || m_status.boostFishId == 0 || !cast)
        return;
    if (cast->getFishhook() && cast->getFishhook()->getId() == m_status.boostHookId)
        return boostStartFishing(m_status.boostFishId);
    const StoreData* const hook = GlobalData::instance()->getStoreData(m_status.boostHookId);
    const StoreData* const fish = GlobalData::instance()->getStoreData(m_status.boostFishId);
    if (hook && fish)
        showMessage(Zentik::getFilledText("fishing_boost_wrong_hook", {hook->getName(), fish->getName()}));
}

void CFishingScene::setBoostContinueVisible(bool show)
{
    constexpr int captionTag = 1;
    // The repeat controls need a remembered rod boost and are not offered while fishing with the
    // net, whatever the caller asks for.
    const bool isShown = show && m_status.canRepeatBoost && !fishing().isNetFishState();
    Node* const panel = findNode(m_rightPanel.get(), {FishingSceneTagBoostRepeat});
    hud::show(panel, isShown);
    hud::show(m_rightColumn->childByTag(FishingSceneTagBoostButton), isShown);
    if (!isShown)
        return;
    // Pairs the tag of each holder inside the panel with the cost it displays; a cost of 5 reads
    // "x5".
    const std::pair<int, int> costs[] = {{24, m_status.boostBaitCost}, {25, m_status.boostChanceCost}};
    for (const auto& [tag, cost] : costs)
    {
        Node* const holder = findNode(panel, {tag});
        if (!holder)
            continue;
        // The old caption is removed by its tag first, otherwise each refresh would write a new
        // number over the previous one.
        holder->removeChildByTag(captionTag);
        addCaption(holder, "x" + std::to_string(cost), buttonFont(11), engine::HorizontalAlignment::Left)
            ->setTag(captionTag);
    }
    updateBoostIcon();
}

// Puts the boosted fish on the button, or a general fish picture when there is no boost to repeat.
// The picture is set on every call, the caption just once.
void CFishingScene::updateBoostIcon()
{
    constexpr int captionTag = 13;
    constexpr float iconSize = 30;
    auto* const button = dynamic_cast<MenuItemSprite*>(m_rightColumn->childByTag(FishingSceneTagBoostButton));
    if (!button)
        return;
    const Size& size = button->getContentSize();
    if (m_status.canRepeatBoost)
    {
        IconNode* const icon = IconNode::create({hud::adjusted(iconSize), hud::adjusted(iconSize)});
        icon->setAnchorPoint({0.5f, 0.5f});
        icon->setIcon(IconType_Item, m_status.boostFishId);
        m_hud->setup(button, icon, 0, hud::adjusted(7));
    }
    else
        m_hud->setup(button, "store_Fish.png", false, 0, hud::adjusted(7));
    // The caption does not depend on the fish, so one found by its tag is kept.
    if (button->childByTag(captionTag))
        return;
    Label* const caption =
        makeCaption(localized("fishing_boost"), buttonFont(13), {0.8f * size.width, 0.25f * size.height});
    caption->setPosition(0.5f * size.width, 0.27f * size.height);
    button->addChild(caption, inFront, captionTag);
}

// Chances

void CFishingScene::buildChanceRing()
{
    constexpr int order = 2;
    auto* const picture =
        dynamic_cast<Sprite*>(findNode(m_chancePanel.get(), {FishingSceneTagChanceIcon, FishingSceneTagChanceRing}));
    if (!picture)
        return;
    m_chanceRing = engine::ProgressTimer::create(Sprite::create(picture->getDisplayFrame()));
    m_chanceRing->setType(engine::ProgressTimer::Type::Radial);
    m_chanceRing->setAnchorPoint(picture->getAnchorPoint());
    m_chanceRing->setPosition(picture->getPosition());
    m_chanceRing->setScale(picture->getScale());
    picture->getParent()->addChild(m_chanceRing.get(), order);
    picture->setVisible(false);
    if (Node* const count = picture->getParent()->childByTag(FishingSceneTagChanceHolder))
        count->setZOrder(order + 1);
}

void CFishingScene::updateFishChanceIcon()
{
    // Brings the stored chance count up to date before it is read and drawn. The overload below
    // draws the number it is given without this step.
    fishingContext().updateFishChance();
    updateFishChanceIcon(fishingContext().getCurrFishingChance());
}

void CFishingScene::updateFishChanceIcon(int chances)
{
    const int most = fishingContext().getMaxFishingChance();
    if (m_chanceRing)
        m_chanceRing->setPercentage(
            most > 0 ? std::clamp(100 * static_cast<float>(chances) / static_cast<float>(most), 0.0f, 100.0f) : 0);
    if (Node* const holder = findNode(m_chancePanel.get(), {FishingSceneTagChanceIcon, FishingSceneTagChanceHolder}))
    {
        holder->removeChildByTag(FishingSceneTagChanceLabel);
        if (Label* const count = addCaption(holder, std::to_string(chances) + "/" + std::to_string(most),
                                            CFontManager::shareFontManager()->getBodyTextFont(true)))
            count->setTag(FishingSceneTagChanceLabel);
    }
    if (!m_buyButton)
        return;
    // The buy button is offered at fewChances or below, and only while the node from getBtn(0) is
    // visible. If that node is hidden, the button is left as it is, so a refresh does not bring it
    // up on its own.
    if (chances > fewChances)
        m_buyButton->setVisible(false);
    else if (const Node* const rod = getBtn(0); rod && rod->isVisible())
        m_buyButton->setVisible(true);
}

void CFishingScene::setFishingChanceNodesVisible(bool show)
{
    m_chancePanel->setVisible(show);
    hud::show(m_buyButton.get(), show && fishingContext().getCurrFishingChance() <= fewChances);
}

// Shows the time until the next chance as minutes and seconds. At the maximum nothing is
// recovering, so the box disappears and the icon moves up.
void CFishingScene::updateFishingChanceCountDownLabel()
{
    constexpr float raised = 40;
    constexpr int secondsInMinute = 60;
    Node* const box = findNode(m_chancePanel.get(), {FishingSceneTagBuyBox});
    Node* const icon = findNode(m_chancePanel.get(), {FishingSceneTagChanceIcon});
    const bool isFull = fishingContext().getCurrFishingChance() >= fishingContext().getMaxFishingChance();
    // The next chance is due one interval after the last recovery.
    const int left = secondsUntil(fishingContext().getFishingChanceLastRecoverTime() +
                                  fishingContext().getFishingChanceIncreaseInterval());
    // The due time has passed but the count has not caught up yet. The display is left alone,
    // because a value such as -5 would be printed as "00:-5".
    if (!isFull && left < 0)
        return;
    hud::show(box, !isFull);
    if (icon)
        icon->setPositionY(isFull ? hud::adjusted(raised) : 0);
    if (isFull)
        return;
    // Built on first need. If the holder is not found the label stays null, and the next update
    // tries again.
    if (!m_countdownLabel)
        buildCountdown();
    if (m_countdownLabel)
        m_countdownLabel->setString(
            engine::String::createWithFormat("%02d:%02d", left / secondsInMinute, left % secondsInMinute)->text());
}

// Lays two lines into the holder: a fixed caption in the upper part and the running time below it.
// Only the time is kept in a member, since the caption does not change.
void CFishingScene::buildCountdown()
{
    constexpr int captionTag = 15;
    Node* const holder = findNode(m_chancePanel.get(), {FishingSceneTagBuyBox, FishingSceneTagChanceHolder});
    if (!holder)
        return;
    const Size& size = holder->getContentSize();
    const Size line = {0.9f * size.width, 0.45f * size.height};
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.color = {137, 34, 17};
    Label* const caption = makeCaption(localized("Fishing_more_in"), font, line);
    caption->setPosition(0.5f * size.width, 0.7f * size.height);
    holder->addChild(caption, 0, captionTag);
    font.color = {6, 85, 0};
    m_countdownLabel = makeCaption("00:00", font, line);
    m_countdownLabel->setPosition(0.5f * size.width, 0.3f * size.height);
    holder->addChild(m_countdownLabel.get());
}

void CFishingScene::showBuyChanceAlert()
{
    const char* const text =
        Zentik::getFilledText("Fishing_purchase_TC", {std::to_string(fishingContext().getFishingChanceBuyCount()),
                                                      std::to_string(fishingContext().getFishingChanceBuyTC())});
    m_root->addChild(ask(FishingSceneTagBuyChanceAlert, text), BIGGER_ZORDER);
}

// The balance is compared with the price before the purchase is sent; if it falls short, the
// currency alert appears and nothing is bought.
void CFishingScene::buyChances(QMAlertWindow* alert)
{
    if (getTC() < fishingContext().getFishingChanceBuyTC())
    {
        m_root->addChild(ask(FishingSceneTagTCLackAlert, localized("not_enough_tc")), BIGGER_ZORDER);
        return;
    }
    fishing().buyChance();
    showTextAnimationForBuyChance(alert);
}

// Lets the price rise from the alert's OK button, whose anchor point is converted to world
// coordinates. Without an alert or button the animation is skipped and the purchase is unaffected.
void CFishingScene::showTextAnimationForBuyChance(QMAlertWindow* alert)
{
    const Node* const button = alert ? alert->getOkButton() : nullptr;
    if (button)
        QMAnimation::showSpent(getSpentText({kPropertyTradeCurrency, fishingContext().getFishingChanceBuyTC()}),
                               button->convertToWorldSpaceAR({}));
}

// Bait

float CFishingScene::getBaitFill() const
{
    const int room = fishingContext().getMaxBaitCount();
    return room > 0 ? std::clamp(static_cast<float>(fishingContext().getCurrBaitCount()) / static_cast<float>(room),
                                 0.0f, 1.0f)
                    : 0;
}

// Builds the bar from a left cap, a middle part stretched to the fill, and a right cap at the end
// of the middle. The parts are anchored at their lower left corner, so scaling the middle extends
// it to the right only.
void CFishingScene::initBaitCountBar()
{
    constexpr float endWidth = 1.2f;
    constexpr int iconOrder = 2;
    Node* const bar = m_leftColumn->childByTag(FishingSceneTagBaitBar);
    if (!bar)
        return;
    const Size& size = bar->getContentSize();
    const float step = getApp()->getGraphicsContext()->adjustedX(1);
    const auto add = [bar](const char* frame, float x, float y)
    {
        Sprite* const part = hud::textures()->spriteWithFrameNameSafe(frame);
        part->setAnchorPoint({0, 0});
        part->setPosition(x, y);
        bar->addChild(part);
        return part;
    };
    const float y = 0.215f * size.height;
    const Sprite* const start = add("panelui_status_l_new.png", 2 * step, y);
    // Starts one step inside the left cap, so that no gap shows between the two.
    m_baitFill = add("panelui_status_m_new.png", start->getPositionX() + start->getContentSize().width - step, y);
    m_baitFill->setScaleX(getBaitFill());
    m_baitFillEnd = add("panelui_status_r_new.png",
                        m_baitFill->getPositionX() + m_baitFill->getContentSize().width * getBaitFill(), y);
    m_baitFillEnd->setScaleX(endWidth);

    Sprite* const holder = hud::textures()->spriteWithFrameNameSafe("panelui_image_collect0.png");
    holder->setPosition(0, size.height / 2);
    bar->addChild(holder, iconOrder);
    IconNode* const icon = IconNode::create(holder->getContentSize() * 0.7f);
    icon->setIcon(IconType_Item, FishingItemIds::bait);
    icon->setAnchorPoint({0.5f, 0.5f});
    icon->setPosition(holder->getContentSize().width / 2, holder->getContentSize().height / 2);
    holder->addChild(icon);

    if (auto* const caption = dynamic_cast<MenuItemSprite*>(m_leftColumn->childByTag(FishingSceneTagBaitCaption)))
        menuItemSelected(caption);
    updateBaitCountBar();
}

void CFishingScene::updateBaitCountBar()
{
    constexpr int inFrontOfFill = 3;
    Node* const bar = m_leftColumn ? m_leftColumn->childByTag(FishingSceneTagBaitBar) : nullptr;
    // May be called before the bar exists. m_baitFillEnd is created together with m_baitFill, so
    // this check covers both.
    if (!bar || !m_baitFill)
        return;
    // A running animation is stopped first, otherwise the old and the new one would both drive the
    // same part.
    m_baitFill->stopAllActions();
    m_baitFill->runAction(engine::ScaleTo::create(0.3f, getBaitFill(), 1));
    m_baitFillEnd->stopAllActions();
    m_baitFillEnd->runAction(
        engine::MoveTo::create(0.4f, {m_baitFill->getPositionX() + m_baitFill->getContentSize().width * getBaitFill(),
                                      m_baitFillEnd->getPositionY()}));
    const std::string text =
        std::to_string(fishingContext().getCurrBaitCount()) + "/" + std::to_string(fishingContext().getMaxBaitCount());
    if (!m_baitLabel)
    {
        const Size& size = bar->getContentSize();
        m_baitLabel = makeCaption(text, CFontManager::shareFontManager()->getBodyTextFont(true),
                                  {0.8f * size.width, size.height});
        m_baitLabel->setColor(white);
        m_baitLabel->setPosition(0.5f * size.width, 0.55f * size.height);
        m_baitLabel->enableStroke({0, 0, 0}, 1);
        bar->addChild(m_baitLabel.get(), inFrontOfFill);
    }
    m_baitLabel->setString(text);
}

// Redraws both displays with freshly read counts and maxima; the level arguments are not needed.
void CFishingScene::onVipLevelUp(int, int)
{
    updateFishChanceIcon(fishingContext().getCurrFishingChance());
    updateBaitCountBar();
}
