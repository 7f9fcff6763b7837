/*
 * Runs one card of the upgrade panel: it shows what a single condition asks for and offers ways to
 * meet it, such as buying, using owned pieces, asking friends or skipping. The condition's type
 * chooses the buttons once, during setup; later they are hidden, relabelled or given another
 * target. Progress is kept in the object's AreaData and read anew for each use. A tap acts at once
 * or raises a question, whose answer returns through clickedButtonAtIndex or a callback. After a
 * change the panel is told, since the last piece may complete the upgrade and close it.
 */
#include "Game/Objects/Upgrade/IncompleteLevelUpUICell.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Objects/Upgrade/UpgradeEvents.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <utility>

using engine::Node;
using engine::Size;
using Place = MaterialCard::Place;
using Zentik::localized;

namespace
{
// Compared with an item's producer in craftMaterials, which opens this one through its own
// controller.
constexpr int kitchen = 600000;

/// Of the buttons in a card.
enum Button
{
    // The values are the tags by which m_card finds a button again, so they must differ within a
    // card.
    ButtonBuy = 1,     ///< or skip, or exchange
    ButtonFriends = 2, ///< asks them, or leads to what makes the material; pays coins
    ButtonUse = 3
};

/// Of the questions over the panel.
enum Question
{
    // Set as the tag of the alert window, so that one delegate method can tell the answers apart.
    QuestionBuy = 99,
    QuestionUseGift = 9538,
    QuestionUseFromBarn = 9539,
    QuestionUseFromLab = 9540
};

const char* textWithInt(const char* key, int number)
{
    return getApp()->getLocalizationManager()->getStringWithInt(key, number);
}
}

// Leaves the cell without a condition, object or card: setUp must follow before it is used.
IncompleteLevelUpUICell::IncompleteLevelUpUICell() = default;

IncompleteLevelUpUICell::IncompleteLevelUpUICell(const UpgradeCond& condition, AreaBase* object,
                                                 IncompleteLevelUpUI* panel)
{
    setUp(condition, object, panel);
}

IncompleteLevelUpUICell::~IncompleteLevelUpUICell() = default;

// The object must not be null here, because the card is drawn from its record. Many later methods
// check it again, as it may be gone by then.
void IncompleteLevelUpUICell::setUp(const UpgradeCond& condition, AreaBase* object, IncompleteLevelUpUI* panel)
{
    m_condition = condition;
    m_area = object;
    m_panel = panel;
    // Reads the three fields above, so it has to come after them.
    createCellAppropriateButtons();
    // Coins may come and go while the panel is open, and the pay button has to follow.
    if (m_condition.type == kRequireConsumeCoins)
        getApp()->getEventCenter()->sigGoldChanged.connect(this, &IncompleteLevelUpUICell::updatePayButton);
    // Connected for each type of condition; the slot itself drops what doesn't concern this card.
    getApp()->getEventCenter()->sigUseGiftToGear.connect(this, &IncompleteLevelUpUICell::onUseGiftToGear);
}

// Counts and prices

int IncompleteLevelUpUICell::getRequiredCountInt()
{
    return m_condition.qty;
}

// Without an object the result is 0, so the condition then counts as not begun.
int IncompleteLevelUpUICell::getObtainedCountInt()
{
    return m_area ? m_area->m_areaData->getUpgradeObtainedCount(m_condition) : 0;
}

// Stores the count under the item id, so it suits item conditions. Coins and events are stored
// under a name, in setPaid.
void IncompleteLevelUpUICell::setObtainedCount(int count)
{
    if (m_area)
        m_area->m_areaData->setCurrObtainedMaterialCount(m_condition.item_id, count);
}

// The cases match those of getTotalSkipRcCount. Other types, such as kRequireProduceItem, can't be
// skipped at any price.
bool IncompleteLevelUpUICell::canSkipByRc()
{
    switch (m_condition.type)
    {
    case kRequireConsumeItem:
        return getMissingPieces().price.price > 0;
    case kRequireConsumeCoins:
    case kRequireEvent:
        return m_condition.rp_price > 0;
    default:
        return false;
    }
}

// Pieces are priced by the shop for the missing count, coins cost the full rp_price, and an event
// costs the share of rp_price that is still missing.
int IncompleteLevelUpUICell::getTotalSkipRcCount()
{
    const int required = getRequiredCountInt();
    // More may have been obtained than is required; the clamp keeps the missing count from falling
    // below zero.
    const int missing = std::max(0, required - getObtainedCountInt());
    switch (m_condition.type)
    {
    case kRequireConsumeItem:
        return getMissingPieces().price.price;
    case kRequireConsumeCoins:
        return m_condition.rp_price;
    case kRequireEvent:
    {
        // Also keeps the division below from having a zero divisor.
        if (required < 1 || m_condition.rp_price < 1)
            return 0;
        const float share = std::min(static_cast<float>(missing) / static_cast<float>(required), 1.0f);
        // Rounded up, so that even a small remainder costs at least 1. With 7 of 10 done and an
        // rp_price of 25 the share is 0.3, and 7.5 becomes 8.
        return static_cast<int>(std::ceil(m_condition.rp_price * static_cast<double>(share)));
    }
    default:
        return 0;
    }
}

MissingPieces IncompleteLevelUpUICell::getMissingPieces()
{
    // A surplus counts as nothing missing: 6 obtained of 5 gives 0, not -1.
    const int count = std::max(0, getRequiredCountInt() - getObtainedCountInt());
    return {m_condition.item_id, count,
            controllers()->getShopController()->getPriceOfPieces(m_condition.item_id, count)};
}

USER_PROPERTY_TYPE IncompleteLevelUpUICell::getPriceType()
{
    return m_condition.type == kRequireEvent ? kPropertyInvaild : getMissingPieces().price.currency;
}

// Null for a real building, but also once the panel or the object is gone. Null alone therefore
// doesn't prove that this is a building.
IFeatureLevelupCallback* IncompleteLevelUpUICell::getCallback() const
{
    return m_panel && m_area ? m_panel->getFeatureLevelupCallback() : nullptr;
}

bool IncompleteLevelUpUICell::isFeature() const
{
    return m_area && m_area->m_areaData->getBoolValue("is_feature_levelup");
}

// The card

/// Four fill the panel's width before they fill its height.
std::string IncompleteLevelUpUICell::getCardPicture() const
{
    constexpr size_t fullRow = 4;
    // Counts the conditions of the whole level, not of this card, so that the cards of one panel
    // get the same picture.
    const bool isFull = m_area && m_area->m_areaData->getCurrRequiredMaterials()->getConditions().size() == fullRow;
    return isFull ? "images/material_card_high.png" : "";
}

void IncompleteLevelUpUICell::createCellAppropriateButtons()
{
    // The card has to exist before an icon, a count or buttons can be put on it.
    m_card.create(this, getCardPicture());
    IncompleteLevelUpUI::refreshUpgradeMaterialIcon(m_condition, m_card.getIcon(), m_area->m_areaData);
    updateCountLabel();
    switch (m_condition.type)
    {
    case kRequireConsumeItem:
        // An item without store data keeps its icon and count but gets no name and no buttons.
        if (StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id))
            addItemButtons(item);
        return;
    case kRequireConsumeCoins:
        m_card.writeName(localized("GAME_NORMAL_CURRENCY"));
        return addCoinsButtons();
    case kRequireProduceItem:
        m_card.writeName(localized("machine_upgrade_require_produce"));
        return addProgressBar();
    case kRequireEvent:
        // An unknown event stays without a name, yet it may still get its skip button.
        if (const UpgradeEventKind* const event = findUpgradeEvent(m_condition.event.name))
            m_card.writeName(event->label(m_condition).c_str());
        return addEventButtons();
    default:
        return;
    }
}

// Places up to three buttons: buying, one other way to get the piece, and using an owned one. A
// giftable item with a price of 5 has buying on the left and asking on the right; with a price of
// 0 asking stands in the middle.
void IncompleteLevelUpUICell::addItemButtons(StoreData* item)
{
    m_card.writeName(item->getName().c_str());
    // A card that starts out completed has no buttons, so code that looks one up must expect null.
    if (isCompleted())
        return;
    const int id = m_condition.item_id;
    const GlobalData& game = *GlobalData::instance();
    // Kept because it is the price that the player sees: buyMaterials compares it with the shop's
    // before paying.
    m_price = controllers()->getShopController()->getItemPrice(id);
    const int price = m_price.price;
    // There is one place for a second button, though an item may qualify in several ways. Trading
    // goes before making, and making before asking.
    const bool isTraded = m_panel && m_panel->checkIsNeedShowCollectMachine(id);
    const bool isMade = game.isProductOfProducerType(id, "buildings");
    const bool hasSecond = isTraded || isMade || item->isGiftable();
    if (price >= 1)
        m_card.addButton("button_blue3.png", getBuyCaption(m_price), hasSecond ? Place::Left : Place::Middle, ButtonBuy,
                         {this, &IncompleteLevelUpUICell::buy});
    const Place second = price >= 1 ? Place::Right : Place::Middle;
    // Needed as arguments for isFreeSpecialGift; their values aren't used afterwards.
    int level = 0;
    int value = 0;
    if (isTraded)
        m_card.addButton("button_green3.png", localized("collect_machine_trade_material"), second, ButtonFriends,
                         {this, &IncompleteLevelUpUICell::collectMachineTrade});
    else if (isMade)
        m_card.addButton("button_green3.png", localized("task_go_to_beauty_shop"), second, ButtonFriends,
                         {this, &IncompleteLevelUpUICell::craft});
    else if (hasSecond)
        m_card.addButton(
            "button_yellow3.png",
            localized(CGiftService::instance()->isFreeSpecialGift(id, level, value) ? "buddy_gift_ask" : "ASK"), second,
            ButtonFriends, {this, &IncompleteLevelUpUICell::invite});

    // Doesn't depend on the price or the second button. If there is no source now the button is
    // never made, as updateLabelsAndButtons changes or hides existing buttons but adds none.
    const MaterialSource source = findMaterialSource(id, true);
    if (source != MaterialSource::None)
        m_card.addButton(getButtonFrame(source), "", Place::BesideIcon, ButtonUse,
                         {this, &IncompleteLevelUpUICell::onUse});
}

void IncompleteLevelUpUICell::addCoinsButtons()
{
    // On a neighbor's farm the card only shows the progress.
    if (isCompleted() || GlobalData::instance()->isNeighbor())
        return;
    // Kept in the field, since the tap later charges this very amount.
    m_skipPrice = getTotalSkipRcCount();
    const bool canSkip = m_skipPrice >= 1;
    // The left place leads to the exchange if the trade currency is unlocked, and otherwise to
    // skipping. Both need a skip price; without one the pay button takes the middle.
    if (canSkip && GlobalData::instance()->getIsTradeCurrencyUnlocked())
        m_card.addButton("button_blue3.png", localized("letter_goExchange"), Place::Left, ButtonBuy,
                         {this, &IncompleteLevelUpUICell::tradeForCoins});
    else if (canSkip)
        m_card.addButton("button_blue3.png", textWithInt("task_skip_for_rp", m_skipPrice), Place::Left, ButtonBuy,
                         {this, &IncompleteLevelUpUICell::trySkipConsumingCoins});
    m_card.addButton("button_green3.png", localized("special_mission_complete"), canSkip ? Place::Right : Place::Middle,
                     ButtonFriends, {this, &IncompleteLevelUpUICell::useConis});
    // The button was made as if the player could pay; this corrects caption and target to the
    // coins at hand.
    updatePayButton(player().getGold());
}

/// While coins are missing it leads to the barn: selling goods brings them.
void IncompleteLevelUpUICell::updatePayButton(int coins)
{
    // The gold signal also reaches cards that were made without a pay button, such as completed
    // ones.
    MenuItemLabelImage* const pay = m_card.getButton(ButtonFriends);
    if (!pay)
        return;
    // The same conversion as in useConis, so the button promises payment for exactly the amount
    // that will be charged.
    const bool canPay = coins >= getCoinsToPay(getRequiredCountInt());
    pay->setTextString(localized(canPay ? "special_mission_complete" : "task_go_to_barn"), 0.0f);
    // Caption and target must change together, or the button would do something other than it
    // says.
    pay->setTarget({this, canPay ? &IncompleteLevelUpUICell::useConis : &IncompleteLevelUpUICell::gotoToBarn});
}

void IncompleteLevelUpUICell::addProgressBar()
{
    constexpr float fillSeconds = 1;
    constexpr int progressTag = 1;
    // Shares of the background's size: on one of 200 by 100 the center lies at 100, 60.
    constexpr engine::Point place{0.5f, 0.6f};
    // The sheet is loaded before its frames are asked for by name below.
    getApp()->getTextureManager()->loadTextureSheet("achievement.plist");
    engine::Sprite* const background = m_card.getBackground();
    const Size& size = background->getContentSize();
    const auto add = [&](Node* node, int tag)
    {
        node->setAnchorPoint({0.5f, 0.5f});
        node->setPosition(place.x * size.width, place.y * size.height);
        background->addChild(node, -1, tag);
    };
    add(getApp()->getTextureManager()->spriteWithFrameNameSafe("achievementpanel_pro.png"), -1);
    engine::ProgressTimer* const progress = engine::ProgressTimer::create(
        getApp()->getTextureManager()->spriteWithFrameNameSafe("achievementpanel_pro0.png"));
    const int required = getRequiredCountInt();
    // Nothing required gives 0 instead of a division by zero, and a surplus stops at a full bar. 3
    // of 12 gives 0.25, so the bar runs from 0 to 25 percent.
    const float share =
        required < 1 ? 0 : static_cast<float>(std::min(getObtainedCountInt(), required)) / static_cast<float>(required);
    progress->runAction(engine::ProgressFromTo::create(fillSeconds, 0, 100 * share));
    add(progress, progressTag);
}

void IncompleteLevelUpUICell::addEventButtons()
{
    const bool canSkip = !isCompleted() && !GlobalData::instance()->isNeighbor();
    // Zero covers three cases at once: the condition is met, the farm is a neighbor's, or the
    // event has no price. None of them gets a button.
    m_skipPrice = canSkip ? getTotalSkipRcCount() : 0;
    if (m_skipPrice)
        m_card.addButton("button_blue3.png", textWithInt("task_skip_for_rp", m_skipPrice), Place::Middle, ButtonBuy,
                         {this, &IncompleteLevelUpUICell::trySkipConsumingCoins});
}

void IncompleteLevelUpUICell::updateCountLabel()
{
    // A level counts the coins that it lists, whatever the player pays for them.
    const bool isPrice = m_condition.type == kRequireConsumeCoins;
    const auto shown = [isPrice](int count) { return isPrice ? getCoinsToPay(count) : count; };
    // Both numbers are converted alike, so a paid condition still shows as full.
    m_card.writeCount(shown(getObtainedCountInt()), shown(getRequiredCountInt()));
}

void IncompleteLevelUpUICell::hideMenu()
{
    m_card.hideMenu();
}

// Brings the card in line with the record after pieces have arrived or a price has changed. It can
// be called at any time, since each button is looked up and may be missing.
void IncompleteLevelUpUICell::updateLabelsAndButtons()
{
    const bool isMissing = !isCompleted();
    // The use button isn't among these, as it follows a rule of its own below.
    for (const int tag : {ButtonBuy, ButtonFriends})
        if (Node* const button = m_card.getButton(tag))
            button->setVisible(isMissing);
    // Null for coins and events, so their left button keeps its caption for skipping or
    // exchanging.
    StoreData* const item =
        m_condition.type == kRequireConsumeItem ? GlobalData::instance()->getStoreData(m_condition.item_id) : nullptr;
    if (MenuItemLabelImage* const buy = item ? m_card.getButton(ButtonBuy) : nullptr)
    {
        m_price = controllers()->getShopController()->getItemPrice(item->getId()); // an offer may have ended
        buy->setTextString(getBuyCaption(m_price), 0.0f);
    }
    if (MenuItemLabelImage* const use = m_card.getButton(ButtonUse))
    {
        // Looked up again, as the pieces may now come from another place than before; the picture
        // has to show the new one.
        const MaterialSource source = findMaterialSource(m_condition.item_id, true);
        use->setVisible(m_area && m_area->canUseMaterial(m_condition.item_id) > 0 && source != MaterialSource::None);
        MaterialCard::changePicture(use, getButtonFrame(source));
    }
    updateCountLabel();
}

// The trade currency goes before coins, and with neither flag the amount is in RC: 5 with both
// false floats up as "-5 RC".
void IncompleteLevelUpUICell::playDeductPropertyAnimation(int amount, Node* button, bool coins, bool tradeCurrency)
{
    if (button)
        floatFromButton(button,
                        "-" + std::to_string(amount) +
                            (tradeCurrency ? " TC"
                             : coins       ? " Coins"
                                           : " RC"),
                        this);
}

// Buying pieces

void IncompleteLevelUpUICell::buy(engine::Object* sender)
{
    playClick();
    buyMaterials(sender);
}

// Buys one piece for each call. The checks run in a fixed order, and payment comes after all of
// them, so an early return costs nothing.
void IncompleteLevelUpUICell::buyMaterials(engine::Object* sender)
{
    // Read and cleared before any return, so one confirmation serves one attempt and can't carry
    // over to a later tap.
    const bool isConfirmed = std::exchange(m_isPurchaseConfirmed, false);
    // The last piece may close the panel and release this cell; these references keep both alive
    // until the method ends.
    const engine::Ref<IncompleteLevelUpUICell> self(this);
    const engine::Ref<IncompleteLevelUpUI> panel(m_panel);
    StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id);
    if (!panel || !item || !m_area || isCompleted())
        return;
    // The price has changed since the button was labelled. Nothing is bought: the card shows the
    // new price and the player has to tap again.
    if (controllers()->getShopController()->getItemPrice(item->getId()) != m_price)
    {
        updateLabelsAndButtons();
        return panel->updateMenuItem();
    }
    const PieceCheck check = checkPiece(m_price);
    if (check == PieceCheck::TooExpensive)
        return;
    // The answer arrives in a later call, so the sender is kept for it. clickedButtonAtIndex then
    // starts this method again with the flag set, and all checks, the price included, are
    // repeated.
    if (check == PieceCheck::MustAsk && !isConfirmed)
    {
        m_pendingSender = dynamic_cast<Node*>(sender);
        return askToBuyPiece(*item, m_price, this, panel, QuestionBuy);
    }

    // Leaves before the payment and the counting below, neither of which is done here for this
    // item.
    if (item->getId() == m_area->m_areaData->getSprinkerId())
        return startPlacingSprinklers(item->getId(), panel);
    // Either the text that floats up from the button or, if nothing was paid, an empty one.
    const std::string paid = buyAt(*item, m_price);
    if (paid.empty())
        return;
    if (auto* const button = dynamic_cast<Node*>(sender))
        floatFromButton(button, paid, this);
    // Has to precede the panel's check, which is to find the new piece already counted.
    setObtainedCount(getObtainedCountInt() + 1);
    // True means that the upgrade is complete and the panel has saved it, so the single purchase
    // isn't sent as well.
    if (panel->checkForCompleteBuilding(m_condition.item_id, 1, true))
        return;
    updateLabelsAndButtons();
    sendBuyMaterialsRequest(m_condition.item_id, 1);
}

// A feature reports through its callback, while a building saves an action under its own record.
// The object must still exist, which buyMaterials has checked.
void IncompleteLevelUpUICell::sendBuyMaterialsRequest(int itemId, int count)
{
    if (IFeatureLevelupCallback* const callback = getCallback())
    {
        callback->buyItemForLevelup(itemId, count, false);
        CLuaHelper::executeGlobalFunction("mission_panel/controller.lua", "checkTodoProgress",
                                          {"LevelUpItem", callback->getName(true)});
        return;
    }
    QMGameStateController::instance()->saveAction(
        m_area->m_areaData, "buyoneitem", "spend_rp",
        actionParameters({{"id", std::to_string(itemId)}, {"from", std::to_string(m_area->getId())}}), 0, 1, true);
}

// What the player has already

void IncompleteLevelUpUICell::onUse(engine::Object* sender)
{
    playClick();
    const int item = m_condition.item_id;
    if (!m_area || m_area->canUseMaterial(item) < 1) // its time may be over
        return updateLabelsAndButtons();
    // The source is looked up at the tap and not remembered from the drawing, as it may have
    // changed in between.
    switch (findMaterialSource(item, true))
    {
    case MaterialSource::GiftBox:
        return useMaterialsFromGiftBox(item, sender);
    case MaterialSource::Barn:
        return useMaterialsFromBarn(item, sender);
    case MaterialSource::LabBarn:
        return useMaterialsFromLabStore(item, sender);
    default:
        return;
    }
}

// clickedButtonAtIndex turns the tag back into the source, so a new source needs an entry in both.
// Here whatever is neither gift box nor barn counts as the lab's.
void IncompleteLevelUpUICell::askToUse(MaterialSource source, int itemId)
{
    const int question = source == MaterialSource::GiftBox ? QuestionUseGift
                         : source == MaterialSource::Barn  ? QuestionUseFromBarn
                                                           : QuestionUseFromLab;
    askToUseMaterial(source, itemId, m_area, this, m_panel, question);
}

void IncompleteLevelUpUICell::useMaterialsFromGiftBox(int itemId, engine::Object*)
{
    askToUse(MaterialSource::GiftBox, itemId);
}

void IncompleteLevelUpUICell::useMaterialsFromBarn(int itemId, engine::Object*)
{
    askToUse(MaterialSource::Barn, itemId);
}

void IncompleteLevelUpUICell::useMaterialsFromLabStore(int itemId, engine::Object*)
{
    askToUse(MaterialSource::LabBarn, itemId);
}

void IncompleteLevelUpUICell::onUseGiftToGear(const std::string& itemId, int count, int x, int y, int buildingItemId)
{
    // The signal isn't addressed to one cell, so each has to find out whether its own item is
    // meant.
    if (m_condition.type != kRequireConsumeItem || m_condition.item_id != std::atoi(itemId.c_str()) || !m_area ||
        !m_panel)
        return;
    const AreaData& record = *m_area->m_areaData;
    // For a building the position and id must match too, or a gift used on another building would
    // count here. A feature is matched by the item alone.
    if (!isFeature() && (record.getPosX() != x || record.getPosY() != y || m_area->getId() != buildingItemId))
        return;
    const engine::Ref<IncompleteLevelUpUICell> self(this);
    // Unlike after a purchase, the panel is told not to save. The count may be more than one.
    if (!m_panel->checkForCompleteBuilding(m_condition.item_id, count, false))
        updateLabelsAndButtons();
}

void IncompleteLevelUpUICell::use(MaterialSource source)
{
    useMaterial(source, m_condition.item_id, m_area, m_panel);
}

void IncompleteLevelUpUICell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk || !window)
        return;
    // The last piece may close the panel.
    const engine::Ref<IncompleteLevelUpUICell> self(this);
    // Keeps the object alive as well while the material is used on it.
    const engine::Ref<AreaBase> object(m_area);
    switch (window->getTag())
    {
    case QuestionBuy:
        // Must be set before the call, which uses it up; otherwise the same question would appear
        // again.
        m_isPurchaseConfirmed = true;
        return buyMaterials(m_pendingSender);
    case QuestionUseGift:
        return use(MaterialSource::GiftBox);
    case QuestionUseFromBarn:
        return use(MaterialSource::Barn);
    case QuestionUseFromLab:
        return use(MaterialSource::LabBarn);
    default:
        // Any window without one of the tags above leads to the shop's RC tab when it is
        // confirmed.
        GlobalData::instance()->rcPurchaseEntry.clear();
        GameScene::sharedInstance()->showRcTabInShop();
    }
}

// Coins and events

void IncompleteLevelUpUICell::saveUse(bool isSkipped)
{
    // Used for buildings, as features report through their callback. The object must exist.
    engine::Dictionary* const parameters = actionParameters(
        {{"type", "coins"}, {"target_oid", std::to_string(m_area->getObjectId())}, {"isSkip", isSkipped ? "1" : "0"}});
    if (m_condition.type == kRequireEvent) // the type is the same
        parameters->setObject(engine::String::create(m_condition.event.name), "event");
    QMGameStateController::instance()->saveAction(m_area->m_areaData, "genericAction", "useUserHubUpgrade", parameters,
                                                  0, 1, true);
}

// Marks the whole condition as met at once, for coins and events aren't paid in parts. The record
// is written first because the icon, the count and the finish button are brought up to date after
// it.
void IncompleteLevelUpUICell::setPaid()
{
    const bool isEvent = m_condition.type == kRequireEvent;
    // The key is the event's name or "coins", not an item id.
    m_area->m_areaData->setCurrObtainedMaterialCount(isEvent ? m_condition.event.name : "coins", getRequiredCountInt());
    if (!isEvent)
        IncompleteLevelUpUI::refreshUpgradeMaterialIcon(m_condition, m_card.getIcon(), m_area->m_areaData);
    updateCountLabel();
    hideMenu();
    if (m_panel)
        m_panel->updateMenuItem();
}

void IncompleteLevelUpUICell::useConis(engine::Object* sender)
{
    playClick();
    // The price is what the player pays. The record and the callback get the listed count instead,
    // and the two may differ.
    const int price = getCoinsToPay(getRequiredCountInt());
    if (!m_area || isCompleted())
        return;
    // On failure the player is told how much is missing: with 320 coins and a price of 500 that is
    // 180. The button then switches to the barn.
    if (!GlobalData::instance()->deductGold(price))
    {
        updateCountLabel();
        GameScene::sharedInstance()->coinsNotEnough(price - player().getGold());
        return updatePayButton(player().getGold());
    }
    playDeductPropertyAnimation(price, dynamic_cast<Node*>(sender), true, false);
    setPaid();
    // A building saves the payment itself, while a feature leaves that to its callback.
    if (!isFeature())
        saveUse(false);
    else if (IFeatureLevelupCallback* const callback = getCallback())
        callback->usCoinsForLevelup(getRequiredCountInt());
}

void IncompleteLevelUpUICell::gotoToBarn(engine::Object*)
{
    playClick();
    // Closing the panel may release this cell while the method is still running.
    const engine::Ref<IncompleteLevelUpUICell> self(this);
    if (m_panel)
        m_panel->close();
    GameScene::sharedInstance()->showStoreLayer(0, nullptr, 1);
}

void IncompleteLevelUpUICell::tradeForCoins(engine::Object*)
{
    playClick();
    GameScene::sharedInstance()->showTradeCurrencyLayer(true);
}

// The first of two steps: it checks the funds and lets the reminder ask if needed. The payment is
// made in skipConsumingCoins, which the reminder calls.
void IncompleteLevelUpUICell::trySkipConsumingCoins(engine::Object* sender)
{
    playClick();
    if (!checkFunds({kPropertyRc, m_skipPrice}))
        return;
    m_pendingSender = dynamic_cast<Node*>(sender);
    RCConsumeReminder::instance()->showReminderIfNeeded(m_skipPrice,
                                                        {this, &IncompleteLevelUpUICell::skipConsumingCoins});
}

void IncompleteLevelUpUICell::skipConsumingCoins()
{
    const engine::Ref<IncompleteLevelUpUICell> self(this);
    IFeatureLevelupCallback* const callback = getCallback();
    const PayMethod price(kPropertyRc, m_skipPrice);
    // Checked afresh, as things may have changed while the reminder was open. The feature flag
    // must agree with the callback, or a feature that has lost its panel would be treated as a
    // building. Paying comes last in the chain, so nothing is charged when an earlier test fails.
    if (!m_area || isCompleted() || isFeature() != (callback != nullptr) || !payOrTell(price))
        return;
    playDeductPropertyAnimation(m_skipPrice, m_pendingSender, false, false);
    if (!callback)
    {
        saveUse(true);
        return setPaid();
    }
    const bool isEvent = m_condition.type == kRequireEvent;
    // The callback gets what is still missing, not the full count: with 3 of 10 done it is 7.
    callback->skipEventByRc(isEvent ? m_condition.event.name.c_str() : "coins",
                            getRequiredCountInt() - getObtainedCountInt());
    hideMenu();
    // This path doesn't write the record itself, unlike setPaid, so the label shows the count as
    // it stands after the callback.
    updateCountLabel();
    if (m_panel)
        m_panel->updateMenuItem();
}

// Friends and producers

void IncompleteLevelUpUICell::invite(engine::Object* sender)
{
    askMaterialsFromNeighbor(m_condition.item_id, sender);
}

void IncompleteLevelUpUICell::askMaterialsFromNeighbor(int itemId, engine::Object*)
{
    // Asks for the missing pieces only: with 2 of 5 obtained that is 3.
    if (m_panel)
        m_panel->askFriend(itemId, getRequiredCountInt() - getObtainedCountInt());
}

void IncompleteLevelUpUICell::craft(engine::Object* sender)
{
    playClick();
    craftMaterials(m_condition.item_id, sender);
}

void IncompleteLevelUpUICell::craftMaterials(int itemId, engine::Object*)
{
    // Closing all layers below may release this cell before the method is done.
    const engine::Ref<IncompleteLevelUpUICell> self(this);
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Zero if the item is unknown; the steps below still run with it.
    const int producer = item ? item->getProducer() : 0;
    if (IFeatureLevelupCallback* const callback = getCallback())
        callback->onWillCraft(producer);
    // Taken only while an idle kitchen is found; otherwise the general way below is tried.
    if (producer == kitchen && CGameMapHelper::getIdleArea(producer))
    {
        GameScene::sharedInstance()->closeAllLayers();
        return controllers()->getKitchenController()->kitchenCraftPressed(itemId);
    }
    // Closing the layers is handed over as a callback and not done beforehand, because on failure
    // the card is still needed to place the tip.
    if (goToProducer(itemId, [] { GameScene::sharedInstance()->closeAllLayers(); }))
        return;
    const Node* const card = m_card.getBackground();
    const Size& size = card->getContentSize();
    // There is nowhere to go, so a tip appears at the middle of the card, given in world
    // coordinates.
    showTapTipsLayer(card->convertToWorldSpace({size.width / 2, size.height / 2}), itemId);
}

void IncompleteLevelUpUICell::collectMachineTrade(engine::Object*)
{
    if (m_panel)
        m_panel->showMachineGuideLayer(m_condition.item_id);
}

// On stage

void IncompleteLevelUpUICell::onEnter()
{
    Layer::onEnter();
    startTouches(this, false);
}

void IncompleteLevelUpUICell::onExit()
{
    // Undoes onEnter in reverse order, so that touch handling ends before the layer leaves the
    // stage.
    stopTouches(this);
    Layer::onExit();
}
