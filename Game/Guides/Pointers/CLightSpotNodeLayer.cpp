/*
 * Marks one control with a light spot and a nodding hand, takes the touches itself and passes a
 * tap on to the control. init keeps the target and places a hidden hand; onEnter runs
 * lightSpotNode at once or after the delay, which sizes the spot, turns the hand away from the
 * screen's edge and starts it nodding. A touch that begins on a ready target sets m_isPressed, and
 * its end activates the target and removes the layer. On exit, the event center hears that the
 * layer has closed.
 */
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Widget/LayerButton.h"
#include "Game/UI/Widget/Pieces.h"

#include <cmath>
#include <numbers>

using engine::Point;
using engine::Size;

namespace
{
constexpr float handRotation = 227; ///< degrees; the picture's finger points to the upper left
constexpr float spotMargin = 10;
constexpr float nodLength = 15;

/// A menu item that can be pressed now, or null.
engine::MenuItemSprite* enabledItem(engine::Node* node)
{
    auto* const item = dynamic_cast<engine::MenuItemSprite*>(node);
    return item && item->isEnabled() ? item : nullptr;
}
}

bool isContainTouchInNode(engine::Touch* touch, engine::Node* node)
{
    // An info bar is measured by its bounding rectangle, which is in the bar's own space, so the
    // touch is converted to that space first.
    if (const auto* const bar = dynamic_cast<CInfoBar*>(node))
        return bar->getBoundingRect().contains(bar->convertTouchToNodeSpace(touch));
    return containsTouchLocation(touch, node);
}

CLightSpotNodeLayer* CLightSpotNodeLayer::create(engine::Node* target, bool withArrow, bool blockAllTouches,
                                                 float delay, bool withLightSpot)
{
    const auto layer = new CLightSpotNodeLayer;
    return engine::autoreleased(layer, layer->init(target, withArrow, blockAllTouches, delay, withLightSpot));
}

CLightSpotNodeLayer::CLightSpotNodeLayer() = default;

CLightSpotNodeLayer::~CLightSpotNodeLayer() = default;

bool CLightSpotNodeLayer::init(engine::Node* target, bool withArrow, bool blockAllTouches, float delay,
                               bool withLightSpot)
{
    // The methods below use m_target without a check, so a null target has to stop the layer here.
    if (!target || !Layer::init())
        return false;
    m_target = target;
    m_withArrow = withArrow;
    m_blockAllTouches = blockAllTouches;
    m_delay = delay;
    // The hand is placed for the default rotation of 45 here. lightSpotNode places it again, so a
    // setArrowRotation made before that still counts.
    addArrow();
    if (withLightSpot)
        m_lightSpot = LightSpot::create(0.8f, 0.95f);
    if (m_lightSpot)
        addChild(m_lightSpot);
    return true;
}

void CLightSpotNodeLayer::setOpacity(uint8_t opacity)
{
    if (m_lightSpot)
        m_lightSpot->setOpacity(opacity);
}

// The target

Point CLightSpotNodeLayer::getNodePosition()
{
    if (const auto* const bar = dynamic_cast<CInfoBar*>(m_target.get()))
    {
        const engine::Rect box = bar->getBoundingRect();
        return convertToNodeSpace(bar->convertToWorldSpace({box.midX(), box.midY()}));
    }
    // A node's position is in the space of its parent, so it goes through the world to reach the
    // layer's space. Without a parent it is taken as a world place.
    const engine::Node* const parent = m_target->getParent();
    const Point& place = m_target->getPosition();
    return convertToNodeSpace(parent ? parent->convertToWorldSpace(place) : place);
}

Size CLightSpotNodeLayer::getNodeViewSize()
{
    if (const auto* const bar = dynamic_cast<CInfoBar*>(m_target.get()))
        return bar->getBoundingRect().size;
    // The node's own scale counts, but not that of its parents: 100 by 40 at a scale of 0.5 gives
    // 50 by 20.
    const Size& size = m_target->getContentSize();
    return {size.width * m_target->getScaleX(), size.height * m_target->getScaleY()};
}

bool CLightSpotNodeLayer::isTargetReady() const
{
    engine::Node* const target = m_target;
    // A menu item has to be enabled as well; an info bar or a layer button is ready as soon as it
    // is on stage and shown.
    return target->isOnStage() && target->isOnShow() &&
           (enabledItem(target) || dynamic_cast<CInfoBar*>(target) || dynamic_cast<LayerButton*>(target));
}

// The hand and the spot

Point CLightSpotNodeLayer::getArrowDirection() const
{
    // Sine for x and cosine for y make 0 point up and 90 to the right. The default 45 gives about
    // (0.71, 0.71), above and to the right of the target.
    const float angle = static_cast<float>(m_arrowRotation) * std::numbers::pi_v<float> / 180;
    return {std::sin(angle), std::cos(angle)};
}

Point CLightSpotNodeLayer::getArrowPlace(float gap)
{
    const Size size = getNodeViewSize();
    // Half the diagonal clears the corners at whatever angle the hand stands: a target of 60 by 80
    // gives 50, and the adjusted gap is added to that.
    return getNodePosition() + getArrowDirection() * (std::hypot(size.width, size.height) / 2 + adjusted(gap));
}

void CLightSpotNodeLayer::keepArrowOnScreen()
{
    // Both tests use the place found before a flip. Negating the angle mirrors it left to right,
    // and 180 minus the angle mirrors it top to bottom: 45 beyond the right edge becomes -45, and
    // if it is beyond the top too, 225.
    const Point place = convertToWorldSpace(getArrowPlace(2 * spotMargin));
    const Size window = getWindow();
    if (place.x < 0 || place.x > window.width)
        m_arrowRotation = -m_arrowRotation;
    if (place.y < 0 || place.y > window.height)
        m_arrowRotation = 180 - m_arrowRotation;
}

void CLightSpotNodeLayer::addArrow()
{
    if (!m_withArrow)
        return;
    engine::Sprite* const hand = getApp()->getTextureManager()->spriteWithFrameNameSafe("noviceguide_hand.png");
    // In the picture the finger points to 315 degrees; 227 more makes 542, which is 182, nearly
    // straight down. That suits a hand above the target, and the node around it adds the arrow
    // rotation, so the finger faces the target from other sides too.
    hand->setRotation(handRotation);
    m_arrowNode = engine::Node::create();
    m_arrowNode->addChild(hand);
    m_arrowNode->setPosition(getArrowPlace(spotMargin));
    m_arrowNode->setRotation(getArrowRotation());
    m_arrowNode->setVisible(false);
    addChild(m_arrowNode);
}

void CLightSpotNodeLayer::lightSpotNode(float)
{
    if (m_lightSpot)
    {
        const Point place = getNodePosition();
        const Size size = getNodeViewSize();
        // A target of 60 by 80 with an adjusted margin of 10 gives a radius of 110, or 55 when the
        // big spot is off.
        const float radius = std::hypot(size.width, size.height) + adjusted(spotMargin);
        m_lightSpot->setup(place.x, place.y, m_bigSpot ? radius : radius / 2, false, true, true);
    }
    // Has to come before addArrowWithAction, which reads the rotation that may be flipped here.
    keepArrowOnScreen();
    addArrowWithAction();
}

void CLightSpotNodeLayer::addArrowWithAction()
{
    if (!m_arrowNode)
        return;
    m_arrowNode->setPosition(getArrowPlace(2 * spotMargin));
    m_arrowNode->setRotation(getArrowRotation());
    nod();
}

void CLightSpotNodeLayer::nod()
{
    using namespace engine;
    const Point way = getArrowDirection() * adjusted(nodLength);
    m_arrowNode->setVisible(true);
    // Ends an earlier loop, so that two don't move the hand at once. MoveBy is relative, which is
    // why addArrowWithAction sets the position before it calls this.
    m_arrowNode->stopAllActions();
    // The hand shrinks and moves toward the target for 0.3 seconds, then grows and returns for
    // 0.5. The two moves cancel out, so the hand doesn't drift however often the loop runs.
    m_arrowNode->runAction(RepeatForever::create(
        Parallel::create({Sequence::create({ScaleTo::create(0.3f, 0.8f), ScaleTo::create(0.5f, 1)}),
                          Sequence::create({MoveBy::create(0.3f, -way), MoveBy::create(0.5f, way)})})));
}

// Coming and going

void CLightSpotNodeLayer::onEnter()
{
    // Touches are taken from the start, also while the delay runs and nothing is lit yet.
    startTouches(this, true);
    Layer::onEnter();
    if (m_delay > 0)
        scheduleOnce({this, &CLightSpotNodeLayer::lightSpotNode}, m_delay);
    else
        lightSpotNode();
}

void CLightSpotNodeLayer::onExit()
{
    stopTouches(this);
    Layer::onExit();
    getApp()->getEventCenter()->sigLightLayerClosed(this);
}

// Touches

bool CLightSpotNodeLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (m_blockAllTouches || !isTargetReady() || !isContainTouchInNode(touch, m_target))
        return true;
    m_isPressed = true;
    if (engine::MenuItemSprite* const item = enabledItem(m_target))
        item->selected();
    return true;
}

void CLightSpotNodeLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    engine::MenuItemSprite* const item = m_isPressed ? enabledItem(m_target) : nullptr;
    if (!item)
        return;
    if (isContainTouchInNode(touch, item))
        item->selected();
    else
        item->unselected();
}

void CLightSpotNodeLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // A layer that blocks all touches has to be removed from outside. A press that began on the
    // target and slid off it still ends the guide, but activates nothing.
    if (m_blockAllTouches || (!m_isPressed && !m_clickToRemove && isTargetReady()))
        return;
    // Activating the target can run code that removes this layer, so the reference keeps it alive
    // to the end. The pressed flag is cleared before that call, so it can't activate the target
    // twice.
    const engine::Ref<CLightSpotNodeLayer> self(this);
    if (std::exchange(m_isPressed, false))
        activateTarget(touch, event);
    removeFromParent();
}

void CLightSpotNodeLayer::activateTarget(engine::Touch* touch, engine::Event* event)
{
    const bool isOnTarget = isContainTouchInNode(touch, m_target);
    // The cast doesn't ask whether the item is enabled, so the highlight also goes from an item
    // that was disabled during the press.
    if (auto* const item = dynamic_cast<engine::MenuItemSprite*>(m_target.get()))
    {
        item->unselected();
        if (isOnTarget)
            item->activate();
    }
    else if (!isOnTarget)
        return;
    else if (auto* const bar = dynamic_cast<CInfoBar*>(m_target.get()))
        bar->activate();
    else if (auto* const button = dynamic_cast<LayerButton*>(m_target.get()))
        button->ccTouchEnded(touch, event);
}

void CLightSpotNodeLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    if (m_blockAllTouches)
        return;
    // Only the press is undone; the guide stays and waits for another tap.
    if (auto* const item = dynamic_cast<engine::MenuItemSprite*>(m_target.get()))
        item->unselected();
    m_isPressed = false;
}
