/*
 * Shows the fortune wheel panel and lets the player claim rewards and buy further spins. The
 * controller holds the progress; checkState reads it and sets up items, mask, lamps, button and
 * caption to match. It runs once while the panel is built and again after a claim or a purchase,
 * so those steps change the controller first and redraw afterwards. A reward that waits is a
 * pressable icon on a mask over the wheel; pressing it hands out the reward, sends the icon to the
 * HUD and brings on the next stage. Two guide hands help a newcomer, one for turning the wheel and
 * one for claiming.
 */
#include "Game/Daily/FortuneWheel/FortuneWheelLayer.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Daily/Calendar/RewardFlight.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Daily/FortuneWheel/WheelPart.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <numbers>

using engine::Delay;
using engine::MoveBy;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::RepeatForever;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr int stageCount = 3;
// The mask is found again by this tag, so it needs no field of its own and must be unique among
// the panel's children.
constexpr int maskTag = 9528;
constexpr int itemTag = 1000;
constexpr int priceTag = 100;
constexpr int fontSize = 13;
constexpr int aboveWheel = 10;
constexpr float pulseSeconds = 0.8f;
constexpr const char* sheet = "RCBalloon";

CFortuneWheelController& controller()
{
    return *controllers()->getFortuneWheelController();
}

engine::Action* makePulse(float scale)
{
    // One beat takes 1.6 seconds, half of it growing and half shrinking. It ends at scale 1, so a
    // node should start from that scale to pulse without a jump.
    return RepeatForever::create(
        Sequence::create({ScaleTo::create(pulseSeconds, scale), ScaleTo::create(pulseSeconds, 1)}));
}

Sprite* makeHand()
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
}

/// The stage whose items the wheel carries. A reward that waits stays on the wheel where it was won.
int getShownStage()
{
    const int spins = controller().getSpinTimes();
    // Without a spin it is stage 1. After 1 spin it is still stage 1 while the reward waits, and
    // stage 2 once it is claimed. After 3 claimed spins it remains 3, for there is no fourth.
    return spins == 0 || (controller().GetHaveGotReward() && spins < stageCount) ? spins + 1 : spins;
}
}

FortuneWheelLayer* FortuneWheelLayer::create()
{
    return engine::make<FortuneWheelLayer>();
}

FortuneWheelLayer::FortuneWheelLayer() : CBaseLayer("FortuneWheelLayer")
{
    loadTextureSheet("RCBalloon.plist");
}

FortuneWheelLayer::~FortuneWheelLayer()
{
    // Balances the load in the constructor.
    unloadTextureSheet(sheet);
}

// Building

bool FortuneWheelLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    addMask();
    // The layout's buttons share one handler, which tells them apart by their sender.
    Node* const root =
        getApp()->getLayoutManager()->loadCCBLayout("FortuneWheelLayer.ccb", {this, &FortuneWheelLayer::onMenuPressed});
    if (!root)
        return false;
    addChild(root);
    // Must come before initParam, because find and findNode search below the panel.
    setPanel(root);
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    // From here on the parts found by initParam are used without null checks, so a layout that
    // lacks one must end the building now.
    if (!initParam())
        return false;
    checkState();
    initWheelRotation();
    initGuildHand();
    return true;
}

bool FortuneWheelLayer::initParam()
{
    m_wheel = find(WheelPart::Wheel);
    m_closeButton = dynamic_cast<engine::MenuItem*>(findNode(getPanel(), {WheelPart::Buttons, WheelPart::Close}));
    m_buyButton = dynamic_cast<engine::MenuItem*>(findNode(getPanel(), {WheelPart::Buttons, WheelPart::Buy}));
    m_info = findNode(getPanel(), {WheelPart::Texts, WheelPart::Info});
    // Lamps and hint are looked up just to prove they exist; showLamps and offerSpin fetch them
    // again and use them unchecked. A button of the wrong type fails here too, since the cast then
    // gives null.
    return m_wheel && m_closeButton && m_buyButton && m_info && find(WheelPart::Lamps) && find(WheelPart::Hint);
}

Node* FortuneWheelLayer::find(int tag) const
{
    return getPanel()->childByTag(tag);
}

// Coming and going

void FortuneWheelLayer::onEnter()
{
    // The map leaves the state by the back key, which the panel must hear first.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_fortune_wheel);
    CBaseLayer::onEnter();
    startTouches(this, false);
    runGuideAction();
}

void FortuneWheelLayer::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    CBaseLayer::onExit();
}

void FortuneWheelLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    if (sender == m_buyButton.get())
        buySpinTime();
    else if (sender == m_closeButton.get())
        onMenuItemClose(sender);
}

void FortuneWheelLayer::onMenuItemClose(engine::Object*)
{
    if (m_clickHand)
        m_clickHand->removeFromParent();
    willClose();
}

bool FortuneWheelLayer::respondToBackBtn()
{
    // While the wheel turns, the key does nothing, yet true is returned as in the other case.
    if (!m_isSpinning)
        onMenuItemClose(nullptr);
    return true;
}

void FortuneWheelLayer::close()
{
    // The scene may let go of the last other reference in the next call; without this one,
    // getParent could then run on a destroyed panel.
    const engine::Ref<FortuneWheelLayer> keep(this);
    GameScene::sharedInstance()->closeFortuneWheelLayer();
    if (getParent())
        CBaseLayer::close();
}

// How far the player is

void FortuneWheelLayer::checkState()
{
    // Exactly one of the four states below holds. With 1 spin: an unclaimed reward is waiting;
    // once claimed, the next spin must be bought; once paid, the wheel is ready. With 3 spins and
    // the last reward claimed it is over. With 0 spins it is ready whatever the purchase flag
    // says, as the first spin is free.
    const int spins = controller().getSpinTimes();
    const bool isWaiting = spins > 0 && !controller().GetHaveGotReward();
    const bool isOver = !isWaiting && spins >= stageCount;
    const bool mustBuy = !isWaiting && !isOver && spins > 0 && !controller().getHaveBoughtSpin();
    const bool isReady = !isWaiting && !isOver && !mustBuy;

    // The mask takes its children with it, the light and the reward button included, so each call
    // starts from a bare wheel and adds one mask at most.
    getPanel()->removeChildByTag(maskTag, true);
    controller().BlinkIfNeed();
    // New items are laid out for the first spin, when the next stage goes on sale, or when the
    // wheel is still empty. Otherwise they must stay: addItemsToWheel turns the wheel back to 0,
    // which would undo the place where a spin has just stopped.
    if (spins == 0 || mustBuy || m_positions.empty())
        addItemsToWheel();
    if (isWaiting)
        addRewardToWheel();
    else if (!isReady)
        maskWheel();
    m_isBlocked = !isReady;
    offerSpin(mustBuy);
    // A spin that is ready lights its own pair in advance: 1 pair before the first spin, still 1
    // while its reward waits, 2 once the second spin is paid.
    showLamps(isReady ? spins + 1 : spins);
    const char* const text = spins == 0 ? "Wheel_panel_freespin" : isOver ? "Wheel_panel_end" : nullptr;
    m_info->removeAllChildren();
    if (text)
        addCaption(m_info, Zentik::localized(text), CFontManager::shareFontManager()->getTabTitleFont(fontSize));
    // The jumping figure takes the place of a caption while a reward waits, as no text is chosen
    // in that state unless there are no spins.
    if (Node* const boy = isWaiting ? FX::createBoyJump() : nullptr)
    {
        constexpr float boyScale = 0.68f; ///< fits below the turns
        boy->setScale(boyScale);
        boy->setPosition(0.62f * m_info->getContentSize().width, 0.5f * m_info->getContentSize().height);
        m_info->addChild(boy);
    }
}

/// The button and the hint behind it pulse.
void FortuneWheelLayer::offerSpin(bool offer)
{
    constexpr float growth = 1.2f;
    Node* const hint = find(WheelPart::Hint);
    for (Node* const part : {static_cast<Node*>(m_buyButton.get()), hint})
    {
        // An earlier call may have left the part in the middle of a beat. Without the stop and the
        // reset, a second pulse would run on top of the first and start from an odd scale.
        part->stopAllActions();
        part->setScale(1);
        part->setVisible(offer);
    }
    const WheelData* const next = offer ? controller().getWheelData(controller().getSpinTimes() + 1) : nullptr;
    if (!next)
        return;
    // The price differs from stage to stage; the old caption goes first, or the two would lie on
    // top of each other.
    m_buyButton->removeChildByTag(priceTag, true);
    addCaption(m_buyButton,
               getApp()->getLocalizationManager()->getStringWithInt("Wheel_panel_button", next->getRCCost()),
               CFontManager::shareFontManager()->getButtonFont(fontSize))
        ->setTag(priceTag);
    m_buyButton->runAction(makePulse(growth));
    // Keeps time with the button: both grow for 0.8 seconds and shrink for 0.8, while the hint
    // also fades in and out.
    hint->runAction(RepeatForever::create(Sequence::create(
        {Parallel::create({ScaleTo::create(pulseSeconds, growth), engine::FadeIn::create(pulseSeconds)}),
         Parallel::create({ScaleTo::create(pulseSeconds, 1), engine::FadeOut::create(pulseSeconds)})})));
}

/// From the middle of the row outwards, two for each stage.
void FortuneWheelLayer::showLamps(int pairs)
{
    // With three stages there are six lamps, at offsets 0 to 5. Pair 1 is 2 and 3, pair 2 is 1 and
    // 4, pair 3 is 0 and 5, so two pairs light offsets 1 to 4.
    Node* const lamps = find(WheelPart::Lamps);
    for (int pair = 1; pair <= stageCount; ++pair)
        for (const int lamp : {WheelPart::FirstLamp + stageCount - pair, WheelPart::FirstLamp + stageCount + pair - 1})
            if (Node* const light = lamps->childByTag(lamp))
                light->setVisible(pair <= pairs);
}

// The items

void FortuneWheelLayer::addItemsToWheel()
{
    constexpr int firstTopPosition = 2;
    constexpr int betweenTop = 6;
    // Emptied before the stage is looked up: if there is none, checkState sees an empty wheel next
    // time and tries again.
    m_positions.clear();
    // Positions are counted on the unturned wheel, so it has to stand at 0 while it is filled.
    m_wheel->setRotation(0);
    const WheelData* const stage = controller().getWheelData(getShownStage());
    if (!stage)
        return engine::reportAssertion("Game/Daily/FortuneWheel/FortuneWheelLayer", __func__, __LINE__);
    // Top tier items are spread out first, six positions apart: 2, then 8, and so on.
    int position = firstTopPosition;
    for (const int item : stage->getVecItems(WheelData::topTier))
    {
        addItem(item, position);
        position += betweenTop;
    }
    position = 1;
    for (const int tier : {1, 2})
        for (const int item : stage->getVecItems(tier))
        {
            // The other items fill the gaps and step over the top places, where the remainder by 6
            // is 2. Ten of them go to 1, 3 to 7 and 9 to 12. One step is enough, since two top
            // places are never neighbours.
            if (position % betweenTop == firstTopPosition)
                ++position;
            addItem(item, position++);
        }
    // The flight is for one filling only; rewardSpritePressed asks for it again before the next
    // stage comes.
    m_animatesItems = false;
}

void FortuneWheelLayer::addItem(int itemId, int position)
{
    Node* const sector = m_wheel->childByTag(WheelPart::FirstSector + position - 1);
    if (!sector)
        return engine::reportAssertion("Game/Daily/FortuneWheel/FortuneWheelLayer", __func__, __LINE__);
    // Noted only once the sector is found, so findPosition can't name a place that the layout
    // lacks.
    m_positions[position] = itemId;
    // The icon of the previous stage still sits here under the same tag.
    sector->removeChildByTag(itemTag, true);
    IconNode* const icon = IconNode::create(sector->getContentSize());
    icon->setIcon(IconType_Item, itemId);
    icon->setAnchorPoint({0.5f, 0.5f});
    icon->setPosition(middleOf(*sector));
    icon->setRotation(WheelPart::getAngle(position));
    sector->addChild(icon, 1, itemTag);
    // Has to follow setPosition, because itemAction takes the icon's current place as the end of
    // its flight.
    if (m_animatesItems)
        itemAction(icon, position);
}

/// Flies in from outside, one after the other.
void FortuneWheelLayer::itemAction(Node* item, int position)
{
    constexpr float seconds = 0.1f;
    constexpr float distance = 50;
    const float angle = WheelPart::getAngle(position) * std::numbers::pi_v<float> / 180;
    const float way = getApp()->getGraphicsContext()->adjustedScale(distance);
    const Point home = item->getPosition();
    // Angle 0 shifts the icon along y only and 90 degrees along x only, so each icon starts
    // further out in the direction of its own position.
    item->setPosition(home + Point(way * std::sin(angle), way * std::cos(angle)));
    item->setVisible(false);
    // Each flight takes as long as the step between two delays, so one icon lands as the next sets
    // off: position 1 starts at once, position 12 after 1.1 seconds. Until its turn an icon is
    // hidden.
    item->runAction(Sequence::create({Delay::create(seconds * static_cast<float>(position - 1)), engine::Show::create(),
                                      engine::MoveTo::create(seconds, home)}));
}

int FortuneWheelLayer::findPosition(int itemId) const
{
    const auto found = std::ranges::find(m_positions, itemId, &std::pair<const int, int>::second);
    // Positions start at 1, so 0 can stand for an item that isn't on the wheel. If an item is
    // there twice, the lowest position wins, as the map is sorted by position.
    return found == m_positions.end() ? 0 : found->first;
}

// The reward

Node* FortuneWheelLayer::maskWheel()
{
    Sprite* const mask = getApp()->getTextureManager()->spriteWithFrameNameSafe("wheel_panel0_0.png");
    mask->setPosition(m_wheel->getPosition());
    // A child of the panel and not of the wheel, so it doesn't turn along.
    getPanel()->addChild(mask, aboveWheel, maskTag);
    return mask;
}

void FortuneWheelLayer::addRewardToWheel()
{
    constexpr float turnSeconds = 6;
    constexpr float rewardPart = 0.3f; ///< of the wheel's size
    getApp()->getAudioService()->playEffect("fast_production_sound_effect.mp3");
    Node* const mask = maskWheel();
    Sprite* const sunshine = getApp()->getTextureManager()->spriteWithFrameNameSafe("wheel_light.png");
    sunshine->setPosition(middleOf(*mask));
    sunshine->runAction(RepeatForever::create(engine::RotateBy::create(turnSeconds, 360)));
    mask->addChild(sunshine, 1);

    // The count already includes the spin that won, so it names the stage directly, without the +1
    // used for a stage still to come.
    const WheelData* const stage = controller().getWheelData(controller().getSpinTimes());
    if (!stage)
        return engine::reportAssertion("Game/Daily/FortuneWheel/FortuneWheelLayer", __func__, __LINE__);
    const engine::Size size = m_wheel->getContentSize() * rewardPart;
    IconNode* const icon = IconNode::create(size);
    icon->setIcon(IconType_Item, stage->getRewardId());
    icon->setPosition(size.width / 2, size.height / 2);
    icon->setAnchorPoint({0.5f, 0.5f});
    engine::MenuItem* const reward = engine::MenuItem::create({this, &FortuneWheelLayer::rewardSpritePressed});
    reward->setContentSize(size);
    reward->addChild(icon);
    reward->runAction(makePulse(1.3f));
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(middleOf(*mask));
    menu->addChild(reward);
    mask->addChild(menu, aboveWheel);
    // Only now is the button attached to the panel through menu and mask, which the guide needs to
    // work out its place in world coordinates.
    showClickRewardGuide(reward);
}

void FortuneWheelLayer::rewardSpritePressed(engine::Object* sender)
{
    constexpr int currency = 1;
    constexpr int giftBox = 3;
    const auto* const reward = dynamic_cast<Node*>(sender);
    const WheelData* const stage = controller().getWheelData(controller().getSpinTimes());
    // A press after the claim is ignored, so the icon doesn't fly twice for one reward.
    if (!reward || !stage || controller().GetHaveGotReward())
        return;
    if (m_clickHand)
        m_clickHand->removeFromParent();
    WheelPart::report("got reward, have spin %d times");
    // Set before checkState, which may fill the wheel with the next stage; its items then fly in.
    m_animatesItems = true;
    // Must run before the flight, for it decides whether the reward counts as premium currency and
    // so where the icon goes.
    controller().fortuneWheelGotReward();
    flyIconToHud(*reward, stage->getRewardId(), controller().getIsRcReward() ? currency : giftBox);
    // Comes after the flight because it removes the mask, and with it the button whose icon has
    // just been used as the starting point.
    checkState();
    getApp()->getAudioService()->playEffect("collectRewardfromBoard.mp3");
}

void FortuneWheelLayer::showClickRewardGuide(Node* reward)
{
    constexpr float seconds = 0.5f;
    if (controller().getHaveShowClickGuide())
        return;
    // Stored as soon as the hand is shown, not when the reward is pressed, so the hint appears
    // once even if the player leaves the panel.
    controller().setHaveShowClickGuide(true);
    Sprite* const hand = makeHand();
    const engine::Size& size = hand->getContentSize();
    // The hand hangs on the panel, above the mask, so the button's place has to be carried over
    // from one coordinate space to the other. It also outlives the mask, which is why claiming and
    // closing remove it themselves.
    const Point place = getPanel()->convertToNodeSpace(reward->convertToWorldSpaceAR({}));
    hand->setAnchorPoint({0.5f, 0.2f});
    hand->setPosition(place + Point(0.3f * size.width, -size.height));
    // The two moves of 20 cancel out, so the hand doesn't drift however often the one-second beat
    // repeats.
    hand->runAction(RepeatForever::create(
        Sequence::create({Parallel::create({ScaleTo::create(seconds, 0.8f), MoveBy::create(seconds, {0, 20})}),
                          Parallel::create({ScaleTo::create(seconds, 1), MoveBy::create(seconds, {0, -20})})})));
    getPanel()->addChild(hand, aboveWheel + 1);
    m_clickHand = hand;
}

// The next spin

void FortuneWheelLayer::buySpinTime()
{
    const int spins = controller().getSpinTimes();
    // The same rule as in the controller: after 1 spin stage 2 is for sale, after 2 spins stage 3,
    // and otherwise nothing happens. No money moves here; payForSpin is handed over as the
    // callback.
    const WheelData* const next = spins == 1 || spins == 2 ? controller().getWheelData(spins + 1) : nullptr;
    if (next)
        RCConsumeReminder::instance()->showReminderIfNeeded(next->getRCCost(), {this, &FortuneWheelLayer::payForSpin});
}

void FortuneWheelLayer::payForSpin()
{
    int cost = 0;
    // The controller looks up the price and checks the state anew, so nothing depends on what held
    // when the button was pressed.
    const int result = controller().buySpinTime(cost);
    // The cost is filled in for this result too, so the shortage can be shown with the right
    // amount.
    if (result == CFortuneWheelController::SpinTooExpensive)
        return GameScene::sharedInstance()->showShortage(cost, kPropertyRc);
    // Also ends a second confirmation for a spin that is already paid, without a charge.
    if (result != CFortuneWheelController::SpinBought)
        return;
    WheelPart::report("buy extra spin time, have spin %d times");
    rcFlyingAnimation(cost);
    checkState();
}

void FortuneWheelLayer::rcFlyingAnimation(int cost)
{
    const Point place = m_buyButton->convertToWorldSpaceAR({});
    QMAnimation::showSpent(getSpentText({kPropertyRc, cost}), place);
}

// The hand that shows how to turn the wheel

void FortuneWheelLayer::initGuildHand()
{
    // The turning hand is for players who have no spin on this wheel and no stored mark under
    // hasRunKey.
    if (controller().getSpinTimes() || ServerStoredData::instance()->getBoolAndCheckLocal(WheelPart::hasRunKey))
        return;
    const engine::Size& size = m_wheel->getContentSize();
    Sprite* const hand = makeHand();
    // The same spot as the first point of the path in runGuideAction; change both together.
    hand->setPosition(0.7f * size.width, 0.65f * size.height);
    m_wheel->addChild(hand, aboveWheel);
    m_hand = hand;
}

void FortuneWheelLayer::runGuideAction()
{
    constexpr int times = 3;
    // Parts of the wheel's size, so the path fits any scale. It bows out from 0.7 of the width to
    // 0.85 and back to 0.7, following the rim. On a wheel 200 wide and high, the first point is
    // (140, 130).
    constexpr Point way[] = {{0.7f, 0.65f}, {0.8f, 0.55f}, {0.82f, 0.5f}, {0.85f, 0.4f},
                             {0.82f, 0.3f}, {0.8f, 0.25f}, {0.7f, 0.2f}};
    if (!m_hand)
        return;
    const engine::Size& size = m_wheel->getContentSize();
    std::vector<Point> points;
    for (const Point& part : way)
        points.emplace_back(part.x * size.width, part.y * size.height);
    // Three rounds of 1 second plus a pause of 0.5 make 4.5 seconds; after another 0.5 of fading
    // the hand removes itself.
    m_hand->runAction(Sequence::create(
        {engine::Repeat::create(Sequence::create({engine::SplineTo::create(1, points), Delay::create(0.5f)}), times),
         engine::FadeOut::create(0.5f), engine::RemoveSelf::create()}));
}

// Scripts can only create the panel by this binding; what else they do with it comes from the base
// class named here.
static const auto binding = engine::ScriptClass<FortuneWheelLayer, engine::Layer>("Game", "FortuneWheelLayer")
                                .function("create", &FortuneWheelLayer::create);
