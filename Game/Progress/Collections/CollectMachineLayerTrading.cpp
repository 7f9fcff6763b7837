/*
 * Carries out what the panel's buy and trade buttons ask for and shows the outcome. Item trades go
 * straight to the controller, while premium trades may first wait for the player's answer in an
 * alert, with the touched button kept in m_waitingButton. Both ways meet in finishTrade once the
 * controller has accepted the trade. From there the numbers roll to their new values, the slot is
 * refreshed, and the reward either flies to the gift box or is celebrated. Trading the last of the
 * other rewards also opens the lock on the big one.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/Construction/MaterialCard.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectMachineLayer.h"
#include "Game/Progress/Collections/CollectMachineRewardLayer.h"
#include "Game/Progress/Collections/CollectMachineTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/Captions.h"

using engine::CallFunction;
using engine::Curve;
using engine::Delay;
using engine::Ease;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;
using Zentik::localized;
using namespace collectMachine;

namespace
{
// Tells the confirmation apart from the plain notices, which get -1, when clickedButtonAtIndex is
// called.
constexpr int confirmationTag = 26;
constexpr int alertZOrder = 20;
constexpr int celebrationZOrder = 100;
constexpr int flyingZOrder = 5;

int getBalance()
{
    return GlobalData::instance()->getPlayerData()->getMoney();
}

bool isForPremium(engine::Object* button)
{
    // Premium buttons have odd tags and item buttons even ones, so a change to the tag numbering
    // has to keep this.
    return static_cast<Node*>(button)->getTag() % 2;
}

int getRewardIndex(engine::Object* button)
{
    return rewardOf(static_cast<Node*>(button)->getTag());
}

void showAlert(Node* panel, int itemId, const char* text, QMAlertWindowDelegate* delegate = nullptr, int tag = -1)
{
    QMAlertWindow* const window = QMAlertWindow::create(text, delegate, localized("OK"), localized("cancel"));
    window->showIcon(IconType_Item, itemId);
    panel->addChild(window, alertZOrder, tag);
}
}

// One more item

void CollectMachineLayer::onBuyItemClicked(engine::Object* button)
{
    const int price = CCollectController::getPriceOfItems(1);
    if (!checkFunds({kPropertyRc, price}))
        return;
    RCConsumeReminder::instance()->showReminderIfNeeded(price, {this, &CollectMachineLayer::buyCollectItem}, button);
}

void CollectMachineLayer::buyCollectItem(engine::Object* button)
{
    const int balance = getBalance();
    controllers()->getCollectController()->buyCollectItem(1, m_machineId);
    // The price paid is read from the balance: a fall from 50 to 47 means 3. No difference means
    // that nothing was bought, so nothing is animated.
    const int paid = balance - getBalance();
    if (!paid)
        return;
    rollNumbers();
    floatFromButton(static_cast<Node*>(button), getSpentText({kPropertyRc, paid}), this);
}

// Trading

void CollectMachineLayer::tradeMenuClicked(engine::Object* button, bool big)
{
    const CollectReward* const reward = getReward(getRewardIndex(button));
    if (!reward || !reward->canTradeReward())
        return;
    const std::string name = GlobalData::instance()->getStoreData(reward->getRewardId())->getName();
    if (isForPremium(button))
    {
        const int price = reward->getRcCost();
        if (!checkFunds({kPropertyRc, price}))
            return;
        // Without a need for a reminder the trade goes through at once; otherwise it waits for
        // clickedButtonAtIndex.
        if (!RCConsumeReminder::instance()->checkIfNeedRemind(price))
            return buyCollectReward(button);
        m_waitingButton = button;
        return showAlert(this, reward->getRewardId(),
                         Zentik::getFilledText("collect_machine_RC_confirm", {name, std::to_string(price)}), this,
                         confirmationTag);
    }

    const int price = reward->getCollectItemCost();
    // The count is not compared here beforehand. The controller's refusal is what leads to the
    // message about missing items.
    if (!controllers()->getCollectController()->collectItemTradeReward(price, m_machineId, reward->getRewardId()))
    {
        const StoreData* const item = GlobalData::instance()->getStoreData(getCollectId());
        return showAlert(this, getCollectId(),
                         getApp()->getLocalizationManager()->getStringWithString("collect_machine_out_of_collection",
                                                                                 item ? item->getName().c_str() : ""));
    }
    finishTrade(button, big, std::to_string(price) + " " + std::to_string(getCollectId()));
}

void CollectMachineLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (!window || window->getTag() != confirmationTag)
        return;
    // Taken out of the member whatever the answer is, so a cancelled trade leaves no button
    // behind. The local reference keeps the button alive during the trade.
    const engine::Ref<engine::Object> button = std::move(m_waitingButton);
    m_waitingButton = nullptr;
    if (index == AlertButtonOk && button)
        buyCollectReward(button);
}

void CollectMachineLayer::buyCollectReward(engine::Object* button)
{
    const int index = getRewardIndex(button);
    const CollectReward* const reward = getReward(index);
    // Reward and price are read again, because the records may have been replaced while the alert
    // was open. A missing reward gives 0, which ends the condition below before the pointer is
    // used.
    const int price = reward ? reward->getRcCost() : 0;
    if (price > 0 && controllers()->getCollectController()->rcTradeReward(price, m_machineId, reward->getRewardId()))
        finishTrade(button, index == bigReward, std::to_string(price) + " RC");
}

void CollectMachineLayer::finishTrade(engine::Object* button, bool big, const std::string& paid)
{
    rollNumbers();
    updateStateAfterTrading(button);
    if (big)
        celebrateReward(getRewardIndex(button));
    else
        flyReward(getRewardIndex(button));
    floatFromButton(static_cast<Node*>(button), "-" + paid, this);
}

void CollectMachineLayer::rollNumbers()
{
    m_balance.rollTo(getBalance());
    if (const CollectMachineData* const machine = getMachine())
        m_count.rollTo(machine->getCollectionCount());
    // The timer runs only while something moves: updateNumbers removes it when both numbers have
    // arrived, and each call here starts it again.
    schedule({this, &CollectMachineLayer::updateNumbers}, 0);
}

void CollectMachineLayer::updateNumbers(float)
{
    m_balance.advance();
    m_count.advance();
    if (const Node* const area = findNode(m_body.get(), {BalanceTag}))
        setFittedText(m_balanceLabel.get(), std::to_string(m_balance.getShown()),
                      CFontManager::shareFontManager()->getStatNumberFont(10), area->getContentSize().width);
    if (m_countLabel)
        m_countLabel->setString(std::to_string(m_count.getShown()));
    if (!m_balance.isRolling() && !m_count.isRolling())
        unschedule({this, &CollectMachineLayer::updateNumbers});
}

// What a trade changes

Sprite* CollectMachineLayer::addTradedMark(int index)
{
    Node* const slot = getSlot(index);
    // Null when the mark is already there, so a second trade of the same reward does not replay
    // the animation in updateStateAfterTrading.
    if (!slot || slot->childByTag(TradedMarkTag))
        return nullptr;
    Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_select.png");
    mark->setPosition(0.95f * slot->getContentSize().width, 0.8f * slot->getContentSize().height);
    slot->addChild(mark, 2, TradedMarkTag);
    return mark;
}

void CollectMachineLayer::updateStateAfterTrading(engine::Object* button)
{
    constexpr uint8_t pale = 100;
    const int index = getRewardIndex(button);
    if (Sprite* const mark = addTradedMark(index))
    {
        mark->setOpacity(pale);
        mark->setScale(0.5f);
        // Grows from half size to 1.2 in 0.5 s while fading in, rests for 0.3 s and settles at 1
        // in 0.2 s, so 1 s in all.
        mark->runAction(Sequence::create(
            {Parallel::create({Ease::create(ScaleTo::create(0.5f, 1.2f), Curve::In, 2), engine::FadeIn::create(0.5f)}),
             Delay::create(0.3f), ScaleTo::create(0.2f, 1)}));
    }
    showQuantity(index);
    showPrices(index);
    if (index != bigReward && m_lock && getMachine()->lastRewardActivated())
        openLock();
}

void CollectMachineLayer::openLock()
{
    constexpr float seconds = 1;
    m_lock->runAction(Sequence::create({engine::FadeOut::create(seconds), engine::RemoveSelf::create()}));
    // Cleared at once, although the sprite goes on fading in its slot for a second. showPrices
    // below would otherwise still treat the reward as locked.
    m_lock = nullptr;
    if (Node* const text = findNode(m_body.get(), {UnlockTextTag}))
        text->removeAllChildren();
    showPrices(bigReward);
    // showPrices has just made the buttons visible, so they are turned transparent before they can
    // appear suddenly. The fade starts after 0.8 s, shortly before the lock is gone.
    for (const int tag : {premiumButton(bigReward), itemButton(bigReward)})
        FX::setRecursiveOpacity(getButton(tag), 0);
    m_menu->runAction(
        Sequence::create({Delay::create(0.8f), CallFunction::create({this, &CollectMachineLayer::fadeInBigPrices})}));
    showAlert(this, getCollectId(), localized("collect_machine_unlock"));
}

void CollectMachineLayer::fadeInBigPrices()
{
    constexpr float seconds = 1;
    constexpr int opaque = 255;
    for (const int tag : {premiumButton(bigReward), itemButton(bigReward)})
        FX::recursiveRunFadeTo(getButton(tag), seconds, opaque);
}

// The reward goes to the gift box

void CollectMachineLayer::flyReward(int index)
{
    auto* const picture = dynamic_cast<Sprite*>(findNode(getSlot(index), {PictureTag}));
    HUDLayer* const hud = hudOnScreen();
    Sprite* const copy = hud ? GameUtil::deepCopyFromSprite(picture, true) : nullptr;
    if (!copy)
        return;
    // The picture sits in its slot but the copy is added to the layer, so both ends of the flight
    // are converted through world space.
    const Point start = convertToNodeSpace(picture->getParent()->convertToWorldSpace(picture->getPosition()));
    const Point end = convertToNodeSpace(hud->getGiftBoxPosition());
    const float scale = copy->getScale();
    copy->setPosition(start);
    addChild(copy, flyingZOrder);
    // Control point of the curve, 30% of the way across. From (100, 200) to (500, 600) it is (220,
    // 800), which bends the path upwards.
    const Point high(start.x + 0.3f * (end.x - start.x), start.y + end.y);
    // The four scale steps last 0.2 + 0.2 + 0.1 + 0.2 = 0.7 s, as long as the flight beside them.
    // They multiply the copy's own scale, since the picture was already scaled to fit its slot.
    copy->runAction(Sequence::create(
        {ScaleTo::create(0.2f, 1.2f * scale), Delay::create(0.3f),
         Parallel::create({Ease::create(engine::BezierTo::create(0.7f, start, high, end), Curve::InOut, 1.5f),
                           Sequence::create({ScaleTo::create(0.2f, 1.3f * scale),
                                             Ease::create(ScaleTo::create(0.2f, 1.4f * scale), Curve::InOut, 1.5f),
                                             ScaleTo::create(0.1f, 1.1f * scale),
                                             Ease::create(ScaleTo::create(0.2f, 0.8f * scale), Curve::InOut, 1.5f)})}),
         CallFunction::create({hud, &HUDLayer::giftBoxHighLight}), engine::RemoveSelf::create()}));
}

void CollectMachineLayer::celebrateReward(int index)
{
    auto* const picture = dynamic_cast<Sprite*>(findNode(getSlot(index), {PictureTag}));
    CollectMachineRewardLayer* const celebration = CollectMachineRewardLayer::create();
    const Node* const slot = getSlot(index);
    if (!celebration || !slot)
        return;
    addChild(celebration, celebrationZOrder);
    // The slot's middle is passed in world coordinates, because the celebration is not a child of
    // the slot.
    celebration->setSprite(
        picture, slot->convertToWorldSpace({slot->getContentSize().width / 2, slot->getContentSize().height / 2}));
}
