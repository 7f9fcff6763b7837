/*
 * Slides the drawer of batches between its open, resting and hidden places and turns touches into
 * drags of the handle, taps on it and taps on cells. A touch gets its mode when it begins, may
 * move m_root while it lasts, and is acted on when it ends; a cancelled one first sends a dragged
 * drawer back, then goes through the same ending. m_isShowing is set before a slide starts,
 * because the sound, the guide and the end of the slide read it. m_isSliding keeps new touches out
 * until onAnimationEnd. A handle gesture that changes the state is announced through
 * sigMapStateChanged instead of sliding the drawer itself.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/LargeOrders/CBatchProducingCell.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Node;
using engine::Point;
using engine::Touch;

namespace
{
constexpr float slideSeconds = 0.2f;
}

// Sliding

void CBatchProducingLayer::slideTo(const Point& place, bool withEffect)
{
    m_isSliding = true;
    // This also drops the closing callback of a slide still under way. The new sequence brings its
    // own, so m_isSliding is still cleared at the end.
    m_root->stopAllActions();
    if (withEffect)
        playPanelEffect();
    m_root->runAction(
        engine::Sequence::create({engine::MoveTo::create(slideSeconds, place),
                                  engine::CallFunction::create({this, &CBatchProducingLayer::onAnimationEnd})}));
}

void CBatchProducingLayer::show()
{
    CBatchProducingLayer* const list = getInstance();
    if (!list)
        return;
    constexpr float above = 7.5f;
    constexpr float aboveNotch = 17.5f;
    // Must come before slideTo: playPanelEffect offers the guide only if the drawer already counts
    // as showing.
    list->m_isShowing = true;
    list->getPart(BadgeHolder)->setVisible(false);
    const bool hasNotch = getApp()->getGraphicsContext()->isIphoneX();
    // The x of the rest place is kept. With a notch the drawer stops higher, at 17.5 instead of
    // 7.5 before scaling.
    list->slideTo({list->m_restPlace.x, adjusted(hasNotch ? aboveNotch : above)}, true);
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("batch_production_tip_board")))
        list->addChild(tip);
}

void CBatchProducingLayer::restore()
{
    CBatchProducingLayer* const list = getInstance();
    if (!list)
        return;
    // The old value decides whether this is a real closing. If the drawer was already down, as
    // after a cancelled drag, it slides back without sound and the controller is not told.
    const bool wasShowing = std::exchange(list->m_isShowing, false);
    list->getPart(BadgeHolder)->setVisible(true);
    list->slideTo(list->m_restPlace, wasShowing);
    if (wasShowing)
        controllers()->getBatchProducingController()->doCloseReturn();
}

// Unlike restore, it plays no sound, leaves the badge as it is and does not call doCloseReturn.
void CBatchProducingLayer::hide()
{
    CBatchProducingLayer* const list = getInstance();
    if (!list)
        return;
    list->m_isShowing = false;
    list->slideTo(list->m_hiddenPlace, false);
}

// The sound goes with opening and closing alike; the guide part runs only while opening, until the
// feature is marked as done.
void CBatchProducingLayer::playPanelEffect()
{
    getApp()->getAudioService()->playEffect("batch_panel.mp3");
    CGuideService* const guide = CGuideService::instance();
    if (!m_isShowing || !guide->isFeatureNeedFTUE(featureName))
        return;
    if (Node* const button = getButton(Guide); button && !CTaskGuideLayer::isInProgress(TaskGuideBatchProduction))
        if (CArrowGuideLayer* const arrow = CArrowGuideLayer::create(button))
            addChild(arrow);
    // Marked even if no arrow was added, so the next opening skips this part.
    guide->setFeatureFTUEDone(featureName);
    updateIndicator();
}

void CBatchProducingLayer::onAnimationEnd()
{
    m_isSliding = false;
    // A flying picture is finished only when the drawer has come to rest closed; while it is
    // showing, the picture stays.
    Node* const icon = m_isShowing ? nullptr : childByTag(flyingProducerTag);
    if (!icon)
        return;
    icon->stopAllActions();
    // The cell is handed the picture while it is still a child of this layer; it is removed
    // afterwards.
    if (m_focusedCell)
        m_focusedCell->makerFlyEnd(icon);
    removeChildByTag(flyingProducerTag);
}

// Touches. Only the first finger counts.

Point CBatchProducingLayer::toPanel(const Touch& touch) const
{
    // Measured in the layer and not in m_root, so the result does not shift while the root is
    // being dragged.
    return convertToNodeSpace(touch.getLocation());
}

void CBatchProducingLayer::tintHandle(bool pressed)
{
    constexpr engine::Color3B white{255, 255, 255};
    constexpr engine::Color3B grey{150, 150, 150};
    for (const int tag : {Handle, BadgeHolder})
        if (auto* const sprite = dynamic_cast<engine::Sprite*>(getPart(tag)))
            sprite->setColor(pressed ? grey : white);
}

bool CBatchProducingLayer::ccTouchBegan(Touch* touch, engine::Event*)
{
    if (!m_isEnabled || m_isSliding || !isVisible() || !getPart(Handle)->isVisible())
        return false;
    // Later fingers are claimed but do nothing. They are kept in the list so that the menu stays
    // off until the last one is lifted.
    if (!m_touches.empty())
    {
        m_touches.push_back(touch);
        return true;
    }
    m_touchStart = touch->getLocation();
    m_hasMoved = false;
    m_touchedCell = nullptr;
    if (containsTouchLocation(touch, getPart(Handle)))
    {
        m_touchMode = TouchMode::Handle;
        tintHandle(true);
        // Keeps the buttons from reacting during a drag; ccTouchEnded turns them on again.
        if (auto* const menu = dynamic_cast<engine::Menu*>(getPart(Buttons)))
            menu->setEnabled(false);
    }
    else if (m_isShowing && containsTouchLocation(touch, getPart(ListFrame)))
    {
        m_touchMode = TouchMode::List;
        const auto touched =
            std::find_if(m_cells.begin(), m_cells.end(),
                         [touch](CBatchProducingCell* cell) { return containsTouchLocation(touch, cell); });
        // Stays null for a touch between cells, and ccTouchEnded then ignores it.
        m_touchedCell = touched == m_cells.end() ? nullptr : touched->get();
    }
    else
        return false;
    m_touches.push_back(touch);
    return true;
}

void CBatchProducingLayer::ccTouchMoved(Touch* touch, engine::Event*)
{
    constexpr float tolerance = 3;
    const bool isFirst = !m_touches.empty() && m_touches.front() == touch;
    if (!isFirst || !controllers()->getBatchProducingController()->getContext()->isUnlocked())
        return;
    // A small tremble still counts as a tap. Once the handle has moved, the distance no longer
    // matters, so the finger can drag it back to where it began.
    if (!m_hasMoved && touch->getLocation().distance(m_touchStart) < adjusted(tolerance))
        return;
    if (m_touchMode != TouchMode::Handle)
        return;
    m_hasMoved = true;
    Node* const handle = getPart(Handle);
    const float half = handle->getContentSize().height / 2;
    // Half and top are the lowest and highest middle of the handle. With a handle 40 high and a
    // frame of 200 they are 20 and 220, so the root's y runs from -200 to 0.
    const float top = half + getPart(ListFrame)->getContentSize().height;
    m_root->setPosition(m_restPlace.x, std::clamp(toPanel(*touch).y, half, top) - top);
    // The handle stops at its limits while the finger may go on, so it loses its tint once the
    // finger is off it.
    tintHandle(containsTouchLocation(touch, handle));
}

void CBatchProducingLayer::ccTouchEnded(Touch* touch, engine::Event*)
{
    const bool isFirst = !m_touches.empty() && m_touches.front() == touch;
    // If the first finger leaves before a second one, the second moves to the front of the list.
    // It does nothing even so, because the mode is None by then.
    std::erase(m_touches, touch);
    // What follows may release this layer, and the menu is still needed below.
    const engine::Ref<CBatchProducingLayer> keep(this);
    if (isFirst)
    {
        tintHandle(false);
        const TouchMode mode = std::exchange(m_touchMode, TouchMode::None);
        if (mode == TouchMode::Handle)
            endOnHandle(*touch);
        else if (mode == TouchMode::List && m_touchedCell && containsTouchLocation(touch, m_touchedCell) &&
                 !m_list->isScrollXMoved() && controllers()->getBatchProducingController()->getContext()->isUnlocked())
            endOnCell();
    }
    if (auto* const menu = dynamic_cast<engine::Menu*>(getPart(Buttons)); menu && m_touches.empty())
        menu->setEnabled(true);
}

void CBatchProducingLayer::ccTouchCancelled(Touch* touch, engine::Event* event)
{
    // As if it had never begun: the drawer springs back.
    const bool isFirst = !m_touches.empty() && m_touches.front() == touch;
    // Setting the mode to None makes ccTouchEnded skip the tap handling and just clean up: the
    // tint, the list of touches and the menu.
    if (isFirst && std::exchange(m_touchMode, TouchMode::None) == TouchMode::Handle && m_hasMoved)
        m_isShowing ? show() : restore();
    ccTouchEnded(touch, event);
}

void CBatchProducingLayer::endOnHandle(const Touch& touch)
{
    const Node* const handle = getPart(Handle);
    CBatchProducingContext* const context = controllers()->getBatchProducingController()->getContext();
    // A locked drawer cannot be dragged, so the gesture ends here with a hint naming the level
    // that unlocks it.
    if (!context->isUnlocked())
    {
        const std::string text =
            getApp()->getLocalizationManager()->getStringWithInt("batch_production_unlock", context->getUnlockLevel());
        if (HUDLayer* const hud = hudOnScreen())
            hud->showLockingHint(text, handle->convertToWorldSpaceAR({}));
        return;
    }
    // Halfway between the limits of the drag: with a frame of 200 and a handle of 40 it is 120,
    // midway between 20 and 220.
    const float middle = (getPart(ListFrame)->getContentSize().height + handle->getContentSize().height) / 2;
    // A drag is decided by where the finger ends, a tap simply flips the state.
    const bool isWanted = m_hasMoved ? toPanel(touch).y >= middle : !m_isShowing;
    // Nothing changes, so the drawer just slides back to the place it was dragged from.
    if (isWanted == m_isShowing)
        return m_isShowing ? show() : restore();
    getPart(BadgeHolder)->setVisible(!isWanted);
    getApp()->getEventCenter()->sigMapStateChanged(isWanted ? GameMapState_batchProducing : GameMapState_normal);
}

void CBatchProducingLayer::endOnCell()
{
    // The first tap on a cell focuses it, and a tap on the focused one leads to its producer.
    if (m_touchedCell != m_focusedCell)
        focusCell(m_touchedCell);
    else if (CBatchProducingState* const state = m_touchedCell->getBatchProducingState())
        showProducer(state);
}

/// On the farm, or the player hears where it is.
void CBatchProducingLayer::showProducer(CBatchProducingState* state)
{
    constexpr float middle = 0.5f;
    constexpr float seconds = 0.3f;
    const SceneType scene = currentScene();
    if (AreaBase* const producer = state->getAreaBase())
        return sceneMoveToNode(producer, middle, middle, seconds, 0);
    if (state->getScene() != scene)
    {
        // The producer is on the farm the player is not on, so the name is that of the other farm.
        const char* const farm = Zentik::localized(scene == SceneTypeDefault ? "farm2_name" : "farm1_name");
        const std::string text = getApp()->getLocalizationManager()->getStringWithString("batch_production_sf", farm);
        QMAlertWindow::Show(AskSwitchFarm, text.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"),
                            Zentik::localized("batch_production_wait"))
            ->showIcon(IconType_Item, state->getProductId());
        return;
    }
    if (!state->isMachineInWarehouse())
        return;
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("item_in_warehouse_batch_production")))
        addChild(tip);
}
