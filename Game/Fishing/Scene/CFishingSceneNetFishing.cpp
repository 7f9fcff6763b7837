/*
 * Runs net fishing on the fishing screen, from the cast through the wait to the paid early finish,
 * and fills the season panel. startNetFishing() checks whether a cast is allowed, and
 * startNetFishing2() pays, sends the request and marks the net as out. While it is out, the
 * quick-finish tip shows the time left and its price in OP; a tap there asks, and skipNetTime()
 * carries out the answer. updateNetFishingPeriod() is meant to be called again and again and
 * rebuilds only what has changed. Labels and buttons are found again by their tags, so a wrong tag
 * leaves old ones behind or adds new ones on top.
 */
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishFloat.h"
#include "Game/Fishing/Items/CFishNet.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/CNetFishingUI.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Point;
using Zentik::localized;

namespace
{
constexpr engine::Color3B green = {0, 102, 0};
constexpr engine::Color3B blue = {12, 91, 156};
constexpr engine::Color3B yellow = {255, 229, 92};
constexpr engine::Color3B pressed = {100, 100, 100};
constexpr engine::Color3B white = {255, 255, 255};
constexpr float openingTime = 0.25f;
// Marks the lines that updateSeasonTexts() removes and builds again. A line that is to survive
// this needs another tag.
constexpr int textTag = 100;
/// Holders of a season's panel.
constexpr int countHolder = 3;
constexpr int seasonHolder = 5;
/// The part of the quick-finish tip that shows the price, and its neighbours, which are one button.
constexpr int priceHolder = 7;
constexpr int tapAreas[] = {priceHolder, 8, 9};

CFontManager::fontConfig numberFont(int size, const engine::Color3B& color)
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(size);
    font.color = color;
    return font;
}

// Grows the tip from nothing to full size, a little beyond it on the way. The action runs next to
// others on the same node, so a caller that reopens a tip should stop its old actions first.
void open(Node& tip)
{
    tip.setVisible(true);
    tip.setScale(0);
    tip.runAction(engine::Ease::create(engine::ScaleTo::create(openingTime, 1), engine::Curve::BackOut));
}

/// A line of the season's panel.
Label* addLine(Node* holder, const std::string& text, const engine::Color3B& color, bool hasOutline)
{
    constexpr int size = 12;
    Label* const line =
        Label::create(text, numberFont(size, color).fontFile, getApp()->getGraphicsContext()->adjustedFontSize(size));
    line->setColor(color);
    if (hasOutline)
        line->enableStroke(blue, 1);
    // The line starts at the left and grows to the right, so its width tells the caller where the
    // next thing can stand.
    line->setAnchorPoint({0, 0.5f});
    line->setPosition(-hud::adjusted(5), holder->getContentSize().height / 2);
    holder->addChild(line, 0, textTag);
    return line;
}
}

// The cast net

bool CFishingScene::initNetFishingUI()
{
    // One view serves all casts: finishNetFishingUI() only hides it, and the next throw shows it
    // again.
    if (m_netView)
        return true;
    m_netView = CNetFishingUI::create();
    if (!m_netView)
        return false;
    m_netView->setAnchorPoint({0, 0});
    m_netView->setPosition(0, 0);
    addChild(m_netView.get());
    return true;
}

void CFishingScene::throwFishNet()
{
    if (!initNetFishingUI())
        return;
    m_netView->setVisible(true);
    m_netView->throwNet();
    getApp()->getAudioService()->playEffect("fishnet_cast.mp3");
}

// Checks in this order: a net already out, the price, then the day's limit. A player who lacks
// bait hears of that first, even if the limit is reached too. In the guide the price isn't
// checked, but the limit still is.
void CFishingScene::startNetFishing()
{
    fishingContext().resetBoostingByCounter();
    const CFishingState* const cast = fishingContext().getFishingState();
    if (!cast || fishingContext().isNetFishing())
        return;
    if (!CFishingGuideLayer::isInFishGuide())
    {
        const CFishFloat* const fishFloat = cast->getFishFloat();
        if (!fishFloat || !canPay(fishingContext().getNetFishingBaitNeed(), fishFloat->getCostTC()))
            return;
    }
    // At the limit itself the cast is refused: with a limit of 20 and 20 fish caught, nothing is
    // thrown and nothing is paid.
    if (fishingContext().getNetTodayAlreadyGetFishCount() >= fishingContext().getNetCurrentMaxFishGetNum())
        return tellOverFarm("overfish_forbid");
    setBoostContinueVisible(false);
    startNetFishing2();
}

// Casts without asking, so the checks of startNetFishing() must have been made and there must be a
// fishing state. A missing float is allowed and costs no trade currency.
void CFishingScene::startNetFishing2()
{
    throwFishNet();
    const CFishingState& cast = *fishingContext().getFishingState();
    const int bait = fishingContext().getNetFishingBaitNeed();
    const int tc = cast.getFishFloat() ? cast.getFishFloat()->getCostTC() : 0;
    // Bait and trade currency are never both taken. With 5 bait and 3 trade currency as the price,
    // 5 bait go and the currency stays; it is taken only when the bait needed is 0.
    if (bait > 0)
        fishingContext().updateCurrBaitCount(-bait);
    else if (tc > 0)
        GlobalData::instance()->addTradeCurrency(-tc);
    showCost(bait, tc);
    if (fishingContext().getIsFishBoosting())
        fishing().requestStartNetBoost();
    else
        fishing().requestStartNetFishing();
    // The start is kept for the net in use, in server time, the same clock the tips and the season
    // panel use.
    fishingContext().setNetFishStartTime(fishingContext().getCurrFishNetId(), getServerSeconds());
    // From here on startNetFishing() refuses a second cast, the mode switch answers with a refusal
    // and the gear buttons stay shut.
    fishingContext().setNetFishing(true);
}

// Only hides things. It doesn't end the fishing itself, so isNetFishing() may still be true, and
// showFullNet() can bring the view back.
void CFishingScene::finishNetFishingUI()
{
    hud::show(m_netView.get(), false);
    hud::show(getChild({FishingSceneTagQuickFinishTip}), false);
    showNetFishingTouchLight(false);
}

// Shows the net again after finishNetFishingUI() has hidden it, provided that it is still out and
// the player isn't on the way home.
void CFishingScene::showFullNet()
{
    if (!m_isLeaving && fishingContext().isNetFishing())
        hud::show(m_netView.get(), true);
}

// Draws the chosen net and float, or the default ones where none is chosen, so there is something
// to see even before castNet() would allow a throw.
void CFishingScene::placeFishNets()
{
    const CFishingState* const cast = fishingContext().getFishingState();
    const StoreData* const net = cast ? cast->getFishNet() : nullptr;
    const StoreData* const fishFloat = cast ? cast->getFishFloat() : nullptr;
    constexpr float netSize = 70;
    const auto makeIcon = [](const StoreData* item, int otherwise, float size)
    {
        IconNode* const icon = IconNode::create({hud::adjusted(size), hud::adjusted(size)});
        icon->setIcon(IconType_Item, item ? item->getId() : otherwise);
        icon->setAnchorPoint({0.5f, 0.5f});
        return icon;
    };
    IconNode* const tool = makeIcon(net, FishingItemIds::defaultNet, netSize);
    // Places are shares of the net's size. With a net of 70, the first buoy stands at (24.5, 37.1)
    // and the second at (45.5, 31.5), before adjustment to the screen. The side of -1 mirrors the
    // second.
    const std::pair<Point, float> places[] = {{{0.35f, 0.53f}, 1}, {{0.65f, 0.45f}, -1}};
    for (const auto& [part, side] : places)
    {
        constexpr float floatSize = 20;
        IconNode* const buoy = makeIcon(fishFloat, FishingItemIds::defaultFloat, floatSize);
        buoy->setPosition(part.x * hud::adjusted(netSize), part.y * hud::adjusted(netSize));
        buoy->setScaleX(side);
        tool->addChild(buoy, 1);
    }
    placeTool(tool, {-hud::adjusted(10), -hud::adjusted(80)});
    m_fishingTool = tool;
    // The tip follows the tool, so that it opens where the net was placed.
    if (Node* const tip = getChild({FishingSceneTagNetTip}))
        tip->setPosition(tool->getPosition());
}

// What the net costs and brings

void CFishingScene::popNetFishingNotifyTip()
{
    constexpr float shown = 3;
    constexpr int baitHolder = 5;
    constexpr int timeHolder = 6;
    constexpr int catchHolder = 7;
    const CFishingState* const cast = fishingContext().getFishingState();
    Node* const tip = getChild({FishingSceneTagNetTip});
    if (!tip || !fishing().isNetFishState() || !cast || !cast->getFishNet() || !cast->getFishFloat())
        return;
    // This also stops the actions of an earlier showing. Without it the old Hide would still be
    // running and would close the new tip too soon.
    hideNetFishingNotifyTip();
    const std::pair<int, std::string> texts[] = {
        {baitHolder, "-" + std::to_string(fishingContext().getNetFishingBaitNeed())},
        {timeHolder, getClockText(fishingContext().getNetFishingTimeCost())},
        {catchHolder, "+" + std::to_string(fishingContext().getNetFishingCanGetNumber())}};
    for (const auto& [tag, text] : texts)
        if (Node* const holder = tip->childByTag(tag))
        {
            holder->removeAllChildren();
            addCaption(holder, text, numberFont(10, green));
        }
    open(*tip);
    // Runs alongside the opening, so the time to open is added: 0.25 + 3 = 3.25 seconds from now.
    tip->runAction(engine::Sequence::create({engine::Delay::create(openingTime + shown), engine::Hide::create()}));
}

void CFishingScene::hideNetFishingNotifyTip()
{
    if (Node* const tip = getChild({FishingSceneTagNetTip}))
    {
        tip->stopAllActions();
        tip->setVisible(false);
    }
}

// The ray turns half round each second for as long as the light is shown. Its actions are stopped
// on each call, so showing the light twice doesn't make it turn twice as fast.
void CFishingScene::showNetFishingTouchLight(bool show)
{
    constexpr int rayTag = 3;
    constexpr int centreTag = 4;
    constexpr float turn = 180; ///< degrees a second
    Node* const light = getChild({FishingSceneTagCollectLight});
    if (!light)
        return;
    light->setVisible(show);
    for (const int tag : {rayTag, centreTag})
        if (Node* const part = light->childByTag(tag))
            part->setVisible(show);
    Node* const ray = light->childByTag(rayTag);
    if (!ray)
        return;
    ray->stopAllActions();
    if (show)
        ray->runAction(engine::RepeatForever::create(engine::RotateBy::create(1, turn)));
}

// The rest of the time for OP

int CFishingScene::getSkipCost()
{
    const int secondsForOne = fishingContext().getNetFishOPTime();
    // Rounds up, so a started unit is paid in full. With 60 seconds for one OP, 61 seconds left
    // give (61 + 59) / 60 = 2, 60 give 1 and 0 give 0. The check also keeps a missing rate from
    // dividing by zero.
    return secondsForOne > 0 ? (fishingContext().getNetFishingLeftTime() + secondsForOne - 1) / secondsForOne : 0;
}

void CFishingScene::popNetFishingQuickOpFinishTip()
{
    constexpr int catchHolder = 6;
    Node* const tip = getChild({FishingSceneTagQuickFinishTip});
    if (!tip)
        return;
    // A second call closes the tip, so the same tap opens and shuts it.
    if (tip->isVisible())
        return tip->setVisible(false);
    if (m_netView && !m_netView->isVisible())
        return;
    // The time and the visibility must both be set before the update below: it returns at once for
    // a hidden tip, and with an old time it would close this one again.
    m_quickTipTime = getServerSeconds();
    open(*tip);
    if (Node* const holder = tip->childByTag(catchHolder))
    {
        holder->removeAllChildren();
        addCaption(holder, std::to_string(fishingContext().getNetFishingCanGetNumber()), numberFont(9, green));
    }
    updateNetFishingQuickTip();
}

// Renews the price and the time while the tip is open, and closes it by server time rather than by
// an action. Opened at second 1000, it still stands at 1009 and goes with the first call from 1010
// on.
void CFishingScene::updateNetFishingQuickTip()
{
    constexpr int shown = 10; ///< seconds
    constexpr int timeHolder = 4;
    Node* const tip = getChild({FishingSceneTagQuickFinishTip});
    if (!tip || !tip->isVisible())
        return;
    if (getServerSeconds() - m_quickTipTime >= shown)
        return tip->setVisible(false);
    setNetText(tip->childByTag(priceHolder), std::to_string(getSkipCost()), {0.55f, 0.5f}, white);
    setNetText(tip->childByTag(timeHolder), getClockText(fishingContext().getNetFishingLeftTime()), {0.5f, 0.5f},
               green);
}

// The label is made on the first call and later only gets a new string. The place and the colour
// therefore count just that once; other values in later calls change nothing.
void CFishingScene::setNetText(Node* holder, const std::string& text, const Point& part, const engine::Color3B& color)
{
    if (!holder)
        return;
    if (auto* const label = dynamic_cast<Label*>(holder->childByTag(FishingSceneTagQuickFinishLabel)))
        return label->setString(text);
    Label* const label = addCaption(holder, text, numberFont(10, color));
    label->setPosition(part.x * holder->getContentSize().width, part.y * holder->getContentSize().height);
    label->setTag(FishingSceneTagQuickFinishLabel);
}

bool CFishingScene::isTouchQuickFinish(engine::Touch* touch)
{
    Node* const tip = getChild({FishingSceneTagQuickFinishTip});
    return tip && tip->isVisible() &&
           std::any_of(std::begin(tapAreas), std::end(tapAreas),
                       [&](int tag) { return containsTouchLocation(touch, tip->childByTag(tag)); });
}

// Colours all the parts together, because to the player they are one button.
void CFishingScene::setQuickFinishColor(const engine::Color3B& color)
{
    for (const int tag : tapAreas)
        FX::setRecursiveColor(getChild({FishingSceneTagQuickFinishTip, tag}), color);
}

// Settles whether the touch belongs to the tip. One that begins elsewhere sets the colour to white
// and is ignored by the move and the end.
void CFishingScene::touchQuickFinishBegin(engine::Touch* touch)
{
    m_isQuickFinishTouch = isTouchQuickFinish(touch);
    setQuickFinishColor(m_isQuickFinishTouch ? pressed : white);
}

void CFishingScene::touchQuickFinishMove(engine::Touch* touch)
{
    if (m_isQuickFinishTouch)
        setQuickFinishColor(isTouchQuickFinish(touch) ? pressed : white);
}

// Leaves in m_isQuickFinishTouch whether the finger was lifted on the button, which ccTouchEnded()
// reads next. If the cost is 0, the touch is used up without a question.
void CFishingScene::touchQuickFinishEnd(engine::Touch* touch)
{
    if (!m_isQuickFinishTouch)
        return;
    playClick();
    m_isQuickFinishTouch = isTouchQuickFinish(touch);
    const int cost = getSkipCost();
    if (m_isQuickFinishTouch && cost > 0)
    {
        const bool isRich = GlobalData::instance()->getPlayerData()->getOP() >= cost;
        QMAlertWindow* const alert = isRich
                                         ? ask(FishingSceneTagSkipNetAlert,
                                               Zentik::getFilledText("fishnet_skip_confirm", {std::to_string(cost)}))
                                         : ask(FishingSceneTagOPLackAlert, localized("batch_production_op_not_enough"));
        // The window carries the price the player is shown. The price falls with the time left, so
        // skipNetTime() reads it from here instead of working it out again.
        alert->setUserObject(engine::Integer::create(cost));
        GameScene::sharedInstance()->addChild(alert, BIGGER_ZORDER);
    }
    setQuickFinishColor(white);
}

// Things may have changed while the question stood open. If the net is no longer out, nothing
// happens. If it has filled by itself, it is collected and no OP is used. Otherwise the price
// shown in the question is used, even if the rest would cost less by now.
void CFishingScene::skipNetTime(const QMAlertWindow* alert)
{
    const auto* const cost = dynamic_cast<engine::Integer*>(alert->getUserObject());
    if (!cost || !fishingContext().isNetFishing())
        return;
    const bool isFull = fishingContext().checkIfNetFishingFinished(); // while the player thought about it
    // The farm's automated machines go on using OP.
    if (!isFull && GlobalData::instance()->getPlayerData()->getOP() < cost->getValue())
        return;
    finishNetFishingUI();
    if (isFull)
        fishing().collectNetFish();
    else
        fishing().skipNetFishByOp(cost->getValue());
}

// Seasons

void CFishingScene::onNetFishCountChange(int)
{
    // Has to be forced: the number of fish isn't among the values that updateNetFishingPeriod()
    // compares, so the old count would stay in the panel.
    updateNetFishingPeriod(true);
}

void CFishingScene::updateNetFishingPeriod(bool force)
{
    constexpr int firstIcon = 1;
    constexpr int otherIcon = 2;
    constexpr int closedMark = 4;
    if (!m_seasonPanel || !fishing().isNetFishingUnlocked())
        return;
    fishingContext().checkNetFishDayIncrease();
    const int64_t now = getServerSeconds();
    // Does its work once a second at most, however often it is called, unless forced.
    if (now == m_seasonTime && !force)
        return;
    m_seasonTime = now;
    const int season = fishingContext().getNetFishingPeriod();
    const int limit = fishingContext().getNetCurrentMaxFishGetNum();
    // A normal season shows only the other icon. A closed one shows the first icon with the mark
    // on it, and the remaining one the first icon alone.
    const std::pair<int, bool> parts[] = {
        {firstIcon, season != PeriodNormal}, {otherIcon, season == PeriodNormal}, {closedMark, season == PeriodClosed}};
    for (const auto& [tag, isShown] : parts)
        if (Node* const part = m_seasonPanel->childByTag(tag))
            part->setVisible(isShown);
    const bool canUpgrade = !fishingContext().isNetSkillReachMax("period");
    // The lines of text are built again only when something in them may differ; the countdown
    // below is renewed each time.
    if (force || season != m_shownSeason || limit != m_shownLimit || canUpgrade != m_isUpgradeOffered)
    {
        m_shownSeason = season;
        m_shownLimit = limit;
        m_isUpgradeOffered = canUpgrade;
        updateSeasonTexts(season);
    }
    updateSeasonCountdown(now);
}

// Expects m_isUpgradeOffered to be up to date. The countdown shares the first holder but has its
// own tag, so it survives the removal here.
void CFishingScene::updateSeasonTexts(int season)
{
    if (Node* const holder = m_seasonPanel->childByTag(countHolder))
    {
        holder->removeChildByTag(textTag);
        holder->removeChildByTag(FishingSceneTagUpgradePeriodButton);
        const Label* const count = addLine(
            holder,
            Zentik::getFilledText("catch_intro", {std::to_string(fishingContext().getNetTodayAlreadyGetFishCount()),
                                                  std::to_string(fishingContext().getNetCurrentMaxFishGetNum())}),
            white, true);
        // The button's place depends on the width of the text, so both are removed and built
        // together. When the count grows from 9 to 10, the button moves along.
        if (m_isUpgradeOffered)
            addUpgradeButton(count->getContentSize().width + hud::adjusted(6));
    }
    if (Node* const holder = m_seasonPanel->childByTag(seasonHolder))
    {
        holder->removeChildByTag(textTag);
        const std::string text =
            season == PeriodClosed ? localized("forbidcatch_intro")
            : season == PeriodNormal
                ? localized("normalcatch_intro")
                : Zentik::getFilledText("firstcatch_intro",
                                        {" " + std::to_string(fishingContext().getNetFishingProportion())});
        addLine(holder, text, yellow, false);
    }
}

void CFishingScene::addUpgradeButton(float x)
{
    Node* const holder = m_seasonPanel->childByTag(countHolder);
    engine::MenuItemImage* const button = engine::MenuItemImage::create(
        "panelui_jia.png", "panelui_jia.png", "panelui_jia.png", {this, &CFishingScene::menuCallBack});
    if (!button)
        return;
    // The tag is used twice. On the button it tells menuCallBack() what was pressed; on the menu,
    // set below, it lets updateSeasonTexts() remove the whole thing.
    button->setTag(FishingSceneTagUpgradePeriodButton);
    menuItemSelected(button);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(x, holder->getContentSize().height / 2);
    menu->addChild(button);
    holder->addChild(menu, 0, FishingSceneTagUpgradePeriodButton);
}

void CFishingScene::updateSeasonCountdown(int64_t now)
{
    Node* const holder = m_seasonPanel->childByTag(countHolder);
    if (!holder)
        return;
    constexpr int day = CFishingContext::secondsInDay;
    // Days are counted in whole multiples from the server's zero. A second before the turn the
    // rest is 1, and at the turn it is a full day, never 0.
    const std::string text = std::string(localized("fishseason_refresh")) + " " + getClockText(day - now % day);
    if (auto* const countdown = dynamic_cast<Label*>(holder->childByTag(FishingSceneTagSeasonCountdown)))
        return countdown->setString(text);
    Label* const countdown = addLine(holder, text, white, true);
    // Replaces the tag that addLine() gave. Otherwise the search above would miss the label and
    // add another each second, and updateSeasonTexts() would remove it with its own lines.
    countdown->setTag(FishingSceneTagSeasonCountdown);
    countdown->setAnchorPoint({0.5f, 0.5f});
    countdown->setPositionX(holder->getContentSize().width + hud::adjusted(13));
}

void CFishingScene::popNetFishPeriodStaus()
{
    constexpr int bodyTag = 101;
    constexpr float upsideDown = 180;
    Node* const icon = findNode(m_seasonPanel.get(), {1});
    if (!icon)
        return;
    const int season = fishingContext().getNetFishingPeriod();
    // A normal season tells how many fish may still be caught: with a limit of 50 and 12 caught,
    // 38. The abundant one tells the proportion and the times left: 5 allowed and 2 played leave
    // 3.
    const std::string text =
        season == PeriodClosed ? localized("forbid_intro")
        : season == PeriodNormal
            ? Zentik::getFilledText("normperiod_intro",
                                    {std::to_string(fishingContext().getNetCurrentMaxFishGetNum() -
                                                    fishingContext().getNetTodayAlreadyGetFishCount())})
            : Zentik::getFilledText("abundant_intro", {std::to_string(fishingContext().getNetFishingProportion()),
                                                       std::to_string(fishingContext().getNetFishingAbundantTimes() -
                                                                      fishingContext().getNetPlayTimes())});
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(0, text.c_str(), "");
    if (!tip)
        return;
    tip->setPosition(icon->getPosition());
    // The whole tip is turned over and its body turned back, so the frame stands the other way
    // round while the text stays upright.
    tip->setRotation(upsideDown);
    if (Node* const body = tip->childByTag(bodyTag))
        body->setRotation(upsideDown);
    m_seasonPanel->addChild(tip);
}
