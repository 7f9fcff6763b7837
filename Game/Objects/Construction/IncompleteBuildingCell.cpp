/*
 * Fills one card of the construction panel, with different buttons for the owner and for a
 * visitor. The owner gets the inherited buttons, while a visitor gets at most one send button,
 * whose handler depends on what the gift service says of the item. The handlers check the current
 * neighbour first and then open a gift window, or float the reason for a refusal over the button.
 * With an event the card also takes its picture from the event and can carry an info button. When
 * material is used, the cell tells the panel's owner if that finished the object.
 */
#include "Game/Objects/Construction/IncompleteBuildingCell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/IncompleteBuilding.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;
using engine::Point;
using engine::Size;
using Place = MaterialCard::Place;
using Zentik::localized;

namespace
{
constexpr int sendTag = 2;
constexpr int infoTag = 4;
constexpr Point infoPlace{0.8f, 0.5f};

/// What the friend picker offers to ask for.
constexpr int freeGifts = 0;
// Passed as the first argument of the friend picker. sendFreeGift uses the one and sendCustomGift
// the other.
constexpr int specialGifts = 5;
}

IncompleteBuildingCell::IncompleteBuildingCell(const UpgradeCond& condition, AreaBase* object,
                                               IncompleteBuilding* panel)
    : m_building(panel)
{
    // Called in the body and not in a base constructor, so virtual calls made from it reach the
    // overrides of this class. m_building is set by then, which getCardPicture needs.
    setUp(condition, object, panel);
    if (panel->getEventConfig())
        addInfoIcon();
}

std::string IncompleteBuildingCell::getCardPicture() const
{
    const EventConfig* const event = m_building->getEventConfig();
    return event ? event->frameId : IncompleteLevelUpUICell::getCardPicture();
}

void IncompleteBuildingCell::addItemButtons(StoreData* item)
{
    if (!GlobalData::instance()->isNeighbor())
        return IncompleteLevelUpUICell::addItemButtons(item);
    m_card.writeName(item->getName().c_str());
    // The name is written before this test, so a completed card keeps its name and merely lacks
    // the send button.
    if (isCompleted())
        return;
    CGiftService* const gifts = CGiftService::instance();
    engine::MenuHandler send;
    // The first match wins, so an item that is both a free special gift and a special gift goes to
    // sendCustomGift. The level and value passed here are the fields that isCloseEnough and
    // sendCustomGift read later, so they belong to the item of this card.
    if (gifts->isFreeSpecialGift(item->getId(), m_specialGiftLevel, m_specialGiftValue))
        send = {this, &IncompleteBuildingCell::sendCustomGift};
    else if (gifts->isSpecialGift(item->getId(), m_specialGiftLevel, m_specialGiftValue))
        send = {this, &IncompleteBuildingCell::sendSpecialGift};
    else if (item->isGiftable())
        send = {this, &IncompleteBuildingCell::sendFreeGift};
    else
        return;
    m_card.addButton("button_blue3.png", localized("send"), Place::Middle, sendTag, send);
}

void IncompleteBuildingCell::addInfoIcon()
{
    const StoreData* const item = GlobalData::instance()->getStoreData(m_condition.item_id);
    // The button would have nothing to show for an unknown item or an empty tip.
    if (!item || !*item->getStringValue("tap_tips_construction"))
        return;
    getApp()->getTextureManager()->loadTextureSheet("allbutton.plist");
    MenuItemLabelImage* const info = m_card.addButton("store_button2.png", "", Place::Middle, infoTag,
                                                      {this, &IncompleteBuildingCell::onInfoClicked});
    const Size& size = m_card.getBackground()->getContentSize();
    // Moves the button from the middle place it was created in to its own: on a card of 200 by 240
    // that is (160, 120).
    info->setPosition(infoPlace.x * size.width, infoPlace.y * size.height);
}

void IncompleteBuildingCell::use(MaterialSource source)
{
    // Using the last material can finish the object and close the panel, and this cell with it.
    // The two references keep both alive, and after the inherited call only these locals are read.
    const engine::Ref<AreaBase> object(m_area);
    const engine::Ref<IncompleteBuilding> panel(m_building);
    if (!object || !panel)
        return;
    IncompleteLevelUpUICell::use(source);
    // The warehouse window lets the player place what is finished, and closes then.
    if (!object->m_areaData->isUnderConstruction() && panel->getBuildCompleteFunc())
        panel->getBuildCompleteFunc()(object->m_areaData->getRealId());
    else if (source == MaterialSource::GiftBox)
        GameScene::sharedInstance()->closeWarehouseLayer();
}

// What visitors send

void IncompleteBuildingCell::sendFreeGift(engine::Object* sender)
{
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbour)
        return;
    // A neighbour who has had a gift already gets no second one; the player sees the reason over
    // the button.
    if (neighbour->getIsSendGift())
        return showAnimatedLabel(localized("send_gift_not_ready"), dynamic_cast<Node*>(sender));
    GameScene::sharedInstance()->showSelectFriendLayerForSpecial(freeGifts, std::to_string(m_condition.item_id).c_str(),
                                                                 0, 0, 0, false, neighbour);
}

void IncompleteBuildingCell::sendSpecialGift(engine::Object* sender)
{
    const PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    // No message is needed here on refusal, because isCloseEnough shows it.
    if (neighbour && isCloseEnough(neighbour, dynamic_cast<Node*>(sender)))
        GameScene::sharedInstance()->showSendGiftLayer(m_condition.item_id);
}

void IncompleteBuildingCell::sendCustomGift(engine::Object* sender)
{
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbour)
        return;
    // Special gifts have a flag of their own, apart from the one in sendFreeGift. It is tested
    // before the friendship, so a neighbour who fails both tests brings up one message and not
    // two.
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
    // The level is looked up only with at least 1 point of experience. For a gift of level 3, a
    // neighbour with 0 points gives the "not_buddy" text, and one whose points make level 2 gives
    // the "not_enough_level" text; both name level 3.
    if (isClose && controllers()->getNeighborController()->getCloseFriendLevel(experience) >= m_specialGiftLevel)
        return true;
    showAnimatedLabel(getApp()->getLocalizationManager()->getStringWithInt(
                          isClose ? "not_enough_level_buddy_gift" : "not_buddy_buddy_gift", m_specialGiftLevel),
                      button);
    return false;
}

void IncompleteBuildingCell::showAnimatedLabel(const char* text, Node* button)
{
    // The button is null when the sender was no node. One that has left the stage has no useful
    // place on the screen either, so the text is dropped.
    if (!button || !button->isRunning())
        return;
    const Size& size = button->getContentSize();
    // The label is handed the scene and not the card, hence the world coordinates of the button's
    // centre.
    QMAnimation::showAnimatedLabel(text, button->convertToWorldSpace({size.width / 2, size.height / 2}),
                                   {255, 255, 255}, GameScene::sharedInstance());
}

void IncompleteBuildingCell::onInfoClicked(engine::Object* sender)
{
    if (const auto* const button = dynamic_cast<Node*>(sender))
        showTapTipsLayer(button->getParent()->convertToWorldSpace(button->getPosition()), m_condition.item_id);
}
