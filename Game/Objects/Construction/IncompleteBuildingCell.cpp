#include "Game/Objects/Construction/IncompleteBuildingCell.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/CStoreController.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/IncompleteBuilding.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

using engine::Node;
using engine::Point;
using engine::Size;
using Place = MaterialCard::Place;
using Zentik::localized;

namespace
{
constexpr float tipSeconds = 3;
constexpr int infoTag = 3;
constexpr Point infoPlace{0.8f, 0.5f};

/// Of the buttons in a card.
enum Button
{
    ButtonBuy = 1,
    ButtonFriends = 2, ///< asks them, sends to them, or leads to what makes the material
    ButtonUse = 3
};

/// Of the questions over the panel.
enum Question
{
    QuestionBuy = 99,
    QuestionUseGift = 9528,
    QuestionUseFromBarn = 9529
};

/// What the friend picker offers to ask for.
constexpr int freeGifts = 0;
constexpr int specialGifts = 5;

const char* textWithName(const char* key, const StoreData& item)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, item.getName().c_str());
}
}

IncompleteBuildingCell::IncompleteBuildingCell(const UpgradeCond& condition, AreaBase* object,
                                               IncompleteBuilding* panel)
    : m_condition(condition), m_area(object), m_panel(panel)
{
    getApp()->getEventCenter()->sigUseGiftToGear.connect(this, &IncompleteBuildingCell::onUseGiftToGear);
    const EventConfig* const event = panel ? panel->getEventConfig() : nullptr;
    m_card.create(this, event ? event->frameId : "");
    if (m_condition.type == kRequireConsumeItem)
        m_card.getIcon()->setIcon(IconType_Item, m_condition.item_id);
    createCellAppropriateButtons();
    if (event)
        addInfoIcon();
}

IncompleteBuildingCell::~IncompleteBuildingCell() = default;

int IncompleteBuildingCell::getRequiredCountInt()
{
    return m_condition.qty;
}

int IncompleteBuildingCell::getObtainedCountInt()
{
    return m_area && m_condition.type == kRequireConsumeItem
               ? m_area->m_areaData->getCurrObtainedMaterialCount(m_condition.item_id)
               : 0;
}

void IncompleteBuildingCell::setObtainedCountInt(int count)
{
    if (m_area)
        m_area->m_areaData->setCurrObtainedMaterialCount(m_condition.item_id, count);
}

bool IncompleteBuildingCell::canSkipByRc()
{
    return m_condition.type == kRequireConsumeItem && m_hasPrice;
}

int IncompleteBuildingCell::getTotalSkipRcCount()
{
    StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id);
    if (!canSkipByRc() || !item)
        return 0;
    return std::max(0, getRequiredCountInt() - getObtainedCountInt()) *
           GlobalData::instance()->getCurrentCurrencyPrice(item);
}

// The card

void IncompleteBuildingCell::createCellAppropriateButtons()
{
    StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id);
    if (!item)
        return;
    m_priceType = controllers()->getShopController()->getItemPrice(m_condition.item_id).currency;
    m_card.writeName(item->getName().c_str());
    m_card.writeCount(getObtainedCountInt(), getRequiredCountInt());
    if (isCompleted())
        return;
    if (GlobalData::instance()->isNeighbor())
        addSendButton(item);
    else
        addOwnButtons(item);
}

void IncompleteBuildingCell::addOwnButtons(StoreData* item)
{
    const int id = m_condition.item_id;
    const GlobalData& game = *GlobalData::instance();
    const int price = game.getCurrentCurrencyPrice(item);
    m_hasPrice = price != 0;

    const bool isMade = GlobalData::instance()->isProductOfProducerType(id, "buildings");
    const bool isSpecial =
        !isMade && CGiftService::instance()->isFreeSpecialGift(id, m_specialGiftLevel, m_specialGiftValue);
    const bool hasSecond = isMade || item->isGiftable();
    if (m_hasPrice)
    {
        const std::string amount = std::to_string(price) + " " + game.getPurchaseCurrencyString(item);
        m_card.addButton("button_blue3.png",
                         getApp()->getLocalizationManager()->getStringWithString("BUY_MATERIAL_PRICE", amount.c_str()),
                         hasSecond ? Place::Left : Place::Middle, ButtonBuy, {this, &IncompleteBuildingCell::buy});
    }
    const Place second = m_hasPrice ? Place::Right : Place::Middle;
    if (isMade)
        m_card.addButton("button_green3.png", localized("task_go_to_beauty_shop"), second, ButtonFriends,
                         {this, &IncompleteBuildingCell::craft});
    else if (hasSecond)
        m_card.addButton("button_yellow3.png", localized(isSpecial ? "buddy_gift_ask" : "ASK"), second, ButtonFriends,
                         {this, &IncompleteBuildingCell::invite});

    const MaterialSource source = findMaterialSource(id, false);
    if (source != MaterialSource::None)
        m_card.addButton(getButtonFrame(source), "", Place::BesideIcon, ButtonUse,
                         {this, &IncompleteBuildingCell::onUse});
}

void IncompleteBuildingCell::addSendButton(StoreData* item)
{
    CGiftService* const gifts = CGiftService::instance();
    engine::MenuHandler send;
    if (gifts->isFreeSpecialGift(item->getId(), m_specialGiftLevel, m_specialGiftValue))
        send = {this, &IncompleteBuildingCell::sendCustomGift};
    else if (gifts->isSpecialGift(item->getId(), m_specialGiftLevel, m_specialGiftValue))
        send = {this, &IncompleteBuildingCell::sendSpecialGift};
    else if (item->isGiftable())
        send = {this, &IncompleteBuildingCell::sendFreeGift};
    else
        return;
    m_card.addButton("button_blue3.png", localized("send"), Place::Middle, ButtonFriends, send);
}

void IncompleteBuildingCell::addInfoIcon()
{
    const StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id);
    if (!item || !*item->getStringValue("tap_tips_construction"))
        return;
    getApp()->getTextureManager()->loadTextureSheet("allbutton.plist");
    MenuItemLabelImage* const info = m_card.addButton("store_button2.png", "", Place::Middle, infoTag,
                                                      {this, &IncompleteBuildingCell::onInfoClicked});
    const Size& size = m_card.getBackground()->getContentSize();
    info->setPosition(infoPlace.x * size.width, infoPlace.y * size.height);
}

void IncompleteBuildingCell::updateLabelsAndButtons()
{
    m_card.writeCount(getObtainedCountInt(), getRequiredCountInt());
    const bool isMissing = !isCompleted();
    for (const int tag : {ButtonBuy, ButtonFriends})
        if (Node* const button = m_card.getButton(tag))
            button->setVisible(isMissing);
    MenuItemLabelImage* const use = m_card.getButton(ButtonUse);
    const MaterialSource source = findMaterialSource(m_condition.item_id, false);
    if (!use)
        return;
    use->setVisible(isMissing && source != MaterialSource::None);
    MaterialCard::changePicture(use, getButtonFrame(source));
}

// Buying

void IncompleteBuildingCell::buy(engine::Object*)
{
    playClick();
    const bool isConfirmed = std::exchange(m_isPurchaseConfirmed, false);
    const engine::Ref<IncompleteBuildingCell> self(this);
    const engine::Ref<IncompleteBuilding> panel(m_panel);
    StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id);
    if (!item || !panel || !m_area || isCompleted())
        return;
    const PieceCheck check = checkPiece(item);
    if (check == PieceCheck::TooExpensive)
        return;
    if (check == PieceCheck::MustAsk && !isConfirmed)
        return askToBuyPiece(item, this, panel, QuestionBuy);

    const char* const paid = GlobalData::instance()->performAndGetStringForPurchaseAction(item, 1);
    if (!paid)
        return;
    if (Node* const button = m_card.getButton(ButtonBuy))
        floatFromButton(button, paid, this);
    setObtainedCountInt(getObtainedCountInt() + 1);
    if (panel->checkForCompleteBuilding(m_condition.item_id, 0, true))
        return;
    updateLabelsAndButtons();
    QMGameStateController::instance()->saveAction(
        m_area->m_areaData, "buyoneitem", "spend_rp",
        actionParameters({{"from", std::to_string(m_area->getId())}, {"id", std::to_string(m_condition.item_id)}}), 0,
        1, true);
}

void IncompleteBuildingCell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk || !window)
        return;
    switch (window->getTag())
    {
    case QuestionBuy:
        m_isPurchaseConfirmed = true;
        return buy(nullptr);
    case QuestionUseGift:
        return useMaterial(MaterialSource::GiftBox);
    case QuestionUseFromBarn:
        return useMaterial(MaterialSource::Barn);
    default:
        GlobalData::instance()->rcPurchaseEntry.clear();
        GameScene::sharedInstance()->showRcTabInShop();
    }
}

// What the player has already

void IncompleteBuildingCell::onUse(engine::Object*)
{
    playClick();
    const MaterialSource source = findMaterialSource(m_condition.item_id, false);
    if (source != MaterialSource::None)
        askToUseMaterial(source, m_condition.item_id, m_area, this, m_panel,
                         source == MaterialSource::GiftBox ? QuestionUseGift : QuestionUseFromBarn);
}

void IncompleteBuildingCell::useMaterial(MaterialSource source)
{
    // The last piece closes the panel, and the cells with it.
    const engine::Ref<IncompleteBuildingCell> self(this);
    const engine::Ref<AreaBase> object(m_area);
    if (!object || !m_panel)
        return;
    ::useMaterial(source, m_condition.item_id, object, m_panel);
    // The warehouse window lets the player place what is finished, and closes then.
    if (!object->m_areaData->isUnderConstruction() && m_buildCompleteFunc)
        m_buildCompleteFunc(object->m_areaData->getRealId());
    else if (source == MaterialSource::GiftBox)
        GameScene::sharedInstance()->closeWarehouseLayer();
}

void IncompleteBuildingCell::onUseGiftToGear(const std::string& itemId, int, int x, int y, int buildingItemId)
{
    if (m_condition.type != kRequireConsumeItem || m_condition.item_id != std::atoi(itemId.c_str()) || !m_area ||
        !m_panel)
        return;
    const AreaData& record = *m_area->m_areaData;
    if (record.getPosX() != x || record.getPosY() != y || m_area->getId() != buildingItemId)
        return;
    const engine::Ref<IncompleteBuildingCell> self(this);
    if (!m_panel->checkForCompleteBuilding(m_condition.item_id, 0, false))
        updateLabelsAndButtons();
}

// Friends and producers

void IncompleteBuildingCell::invite(engine::Object*)
{
    if (m_panel)
        m_panel->askFriend(m_condition.item_id, getRequiredCountInt() - getObtainedCountInt());
}

void IncompleteBuildingCell::craft(engine::Object*)
{
    const engine::Ref<IncompleteBuildingCell> self(this);
    const auto leave = [this]
    {
        if (m_panel)
            m_panel->willClose();
    };
    if (goToProducer(m_condition.item_id, leave))
        return;
    const Node* const card = m_card.getBackground();
    const Size& size = card->getContentSize();
    showTapTipsLayer(card->convertToWorldSpace({size.width / 2, size.height / 2}), m_condition.item_id);
}

void IncompleteBuildingCell::sendFreeGift(engine::Object* sender)
{
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbour)
        return;
    if (neighbour->getIsSendGift())
        return showAnimatedLabel(localized("send_gift_not_ready"), dynamic_cast<Node*>(sender));
    GameScene::sharedInstance()->showSelectFriendLayerForSpecial(freeGifts, std::to_string(m_condition.item_id).c_str(),
                                                                 0, 0, 0, false, neighbour);
}

void IncompleteBuildingCell::sendSpecialGift(engine::Object* sender)
{
    const PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (neighbour && isCloseEnough(neighbour, dynamic_cast<Node*>(sender)))
        GameScene::sharedInstance()->showSendGiftLayer(m_condition.item_id);
}

void IncompleteBuildingCell::sendCustomGift(engine::Object* sender)
{
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbour)
        return;
    if (neighbour->getIsSendSpecialGift())
        return showAnimatedLabel(localized("send_gift_not_ready"), dynamic_cast<Node*>(sender));
    if (isCloseEnough(neighbour, dynamic_cast<Node*>(sender)))
        GameScene::sharedInstance()->showSelectFriendLayerForSpecial(
            specialGifts, std::to_string(m_condition.item_id).c_str(), m_specialGiftLevel, m_specialGiftValue, 0, false,
            neighbour);
}

bool IncompleteBuildingCell::isCloseEnough(const PlayerData* neighbour, Node* button)
{
    const int experience = neighbour->getRelationExp();
    const bool isClose = experience >= 1;
    if (isClose && controllers()->getNeighborController()->getCloseFriendLevel(experience) >= m_specialGiftLevel)
        return true;
    showAnimatedLabel(getApp()->getLocalizationManager()->getStringWithInt(
                          isClose ? "not_enough_level_buddy_gift" : "not_buddy_buddy_gift", m_specialGiftLevel),
                      button);
    return false;
}

void IncompleteBuildingCell::showAnimatedLabel(const char* text, Node* button)
{
    if (!button || !button->isRunning())
        return;
    const Size& size = button->getContentSize();
    QMAnimation::showAnimatedLabel(text, button->convertToWorldSpace({size.width / 2, size.height / 2}),
                                   {255, 255, 255}, GameScene::sharedInstance(), false, false, BIG_ZORDER);
}

// Hints

void IncompleteBuildingCell::showTapTipsLayer(const Point& point, int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const char* const key = item ? item->getStringValue("tap_tips_construction") : "";
    if (!*key || !m_panel)
        return;
    CMaterialTapTipsLayer* const tip =
        CMaterialTapTipsLayer::create(0, textWithName(key, *item), item->getName().c_str(), tipSeconds);
    if (!tip)
        return;
    tip->setPosition(m_panel->convertToNodeSpace(point));
    tip->adjustTapTipsPosition(point);
    m_panel->addChild(tip, BIG_ZORDER);
}

void IncompleteBuildingCell::onInfoClicked(engine::Object* sender)
{
    if (const auto* const button = dynamic_cast<Node*>(sender))
        showTapTipsLayer(button->getParent()->convertToWorldSpace(button->getPosition()), m_condition.item_id);
}

bool IncompleteBuildingCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_touchMoved = false;
    return containsTouchLocation(touch, m_card.getIcon());
}

void IncompleteBuildingCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_touchMoved = true;
}

void IncompleteBuildingCell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!m_touchMoved && !QMUtils::isParentScrollLayerMoved(this) && m_condition.type == kRequireConsumeItem)
        showTapTipsLayer(touch->getLocation(), m_condition.item_id);
}

void IncompleteBuildingCell::ccTouchCancelled(engine::Touch*, engine::Event*) {}

// On stage

void IncompleteBuildingCell::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void IncompleteBuildingCell::onExit()
{
    stopTouches(this);
    Node::onExit();
}
