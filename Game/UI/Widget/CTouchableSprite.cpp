/*
 * Turns touches on a sprite into a short swell and a floating caption. A touch that begins inside
 * starts the growth and shows the text; lifting or leaving lets the sprite shrink back.
 * m_isPressed and the tagged growth action together decide when shrinking may start, so that even
 * the quickest tap shows the full swell. Scales are reckoned from m_baseScale, the scale at rest.
 */
#include "Game/UI/Widget/CTouchableSprite.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Layer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <utility>

namespace
{
// Separate tags let the growth be looked up and stopped apart from the shrinking.
constexpr int growTag = 16;
constexpr int shrinkTag = 17;
constexpr float swelling = 1.2f;
constexpr float shrinkSeconds = 0.3f;
constexpr float growSecondsPerScale = 0.06f;
}

CTouchableSprite* CTouchableSprite::create(const char* file, bool swallows)
{
    auto* const sprite = new CTouchableSprite;
    return setUp(sprite, file && sprite->initWithFile(file), swallows);
}

CTouchableSprite* CTouchableSprite::createWithSpriteFrameNameEx(const char* frameName, bool swallows)
{
    engine::SpriteFrame* const frame = frameName ? engine::SpriteFrameCache::instance()->frame(frameName) : nullptr;
    // The fallback goes through create, so it gets the same set-up and can still be null if the
    // blank picture fails to load.
    if (!frame)
        return create("blank.png", swallows);
    auto* const sprite = new CTouchableSprite;
    return setUp(sprite, sprite->initWithFrame(frame), swallows);
}

// Runs before the sprite enters a scene, since onEnter hands m_swallows to the touch system.
CTouchableSprite* CTouchableSprite::setUp(CTouchableSprite* sprite, bool isLoaded, bool swallows)
{
    sprite->m_swallows = swallows;
    sprite->m_baseScale = sprite->getScale();
    return engine::autoreleased(sprite, isLoaded);
}

void CTouchableSprite::setDisplayStringByStoreId(int id)
{
    // An unknown id leaves the earlier text in place.
    if (StoreData* const item = GlobalData::instance()->getStoreData(id))
        m_text = item->getName();
}

void CTouchableSprite::setStringDisplayLayer(engine::Layer* layer)
{
    m_textLayer = layer;
}

void CTouchableSprite::setScale(float scale)
{
    Sprite::setScale(scale);
    m_baseScale = scale;
}

// Touches

void CTouchableSprite::onEnter()
{
    startTouches(this, m_swallows);
    Sprite::onEnter();
}

void CTouchableSprite::onExit()
{
    stopTouches(this);
    Sprite::onExit();
}

bool CTouchableSprite::isTouchInSprite(engine::Touch* touch)
{
    const engine::Point point = convertTouchToNodeSpace(touch);
    const engine::Size& size = getContentSize();
    // The point is in the sprite's own space, so its scale is already accounted for. Points
    // exactly on an edge count as outside.
    return point.x > 0 && point.x < size.width && point.y > 0 && point.y < size.height;
}

bool CTouchableSprite::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Returning false declines the touch, so its later moves and its end don't come here.
    if (!isOnShow() || !isTouchInSprite(touch))
        return false;
    m_isPressed = true;
    enlargeSprite();
    showText();
    return true;
}

void CTouchableSprite::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (isTouchInSprite(touch))
        return;
    // Leaving ends the press for good: coming back with the same finger doesn't swell the sprite
    // again.
    m_isPressed = false;
    recoverSprite();
}

void CTouchableSprite::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // If the finger has already left, the shrinking was started then and isn't started anew.
    if (std::exchange(m_isPressed, false))
        recoverSprite();
}

void CTouchableSprite::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    ccTouchEnded(touch, event);
}

// What the finger sees

void CTouchableSprite::enlargeSprite()
{
    stopActionsByTag(shrinkTag);
    stopActionsByTag(growTag);
    const float target = m_baseScale * swelling;
    // The time follows the distance still to grow. From rest at base 1 it is (1.2 - 1) / 1 * 0.06
    // = 0.012 s; from 1.1, half of that. The test keeps a base of zero out of the division.
    const float seconds = m_baseScale > 0 ? (target - getScale()) / m_baseScale * growSecondsPerScale : 0;
    engine::Action* const growth = engine::Sequence::create(
        {engine::ScaleTo::create(seconds, target), engine::CallFunction::create({this, &CTouchableSprite::onGrown})});
    growth->setTag(growTag);
    runAction(growth);
}

void CTouchableSprite::onGrown()
{
    // The sequence is still running while it calls this, so its tag must go first; otherwise
    // recoverSprite would find the growth and return without shrinking.
    stopActionsByTag(growTag);
    recoverSprite();
}

/// Waits for the finger, and for the end of the growth, which calls it again.
void CTouchableSprite::recoverSprite()
{
    if (m_isPressed || actionByTag(growTag))
        return;
    stopActionsByTag(shrinkTag);
    engine::Action* const shrinking = engine::ScaleTo::create(shrinkSeconds, m_baseScale);
    shrinking->setTag(shrinkTag);
    runAction(shrinking);
}

void CTouchableSprite::showText()
{
    if (m_text.empty() || !getParent())
        return;
    // A layer that was never set, or has been destroyed, reads as null through the weak pointer,
    // and the HUD takes its place from then on.
    if (!m_textLayer)
        m_textLayer = dynamic_cast<engine::Layer*>(GameScene::sharedInstance()->getHUDLayer());
    if (!m_textLayer)
        return;
    // Half the resting height above the position, which is the top edge of a centred sprite:
    // height 80 at base 0.5 gives 20. The base scale keeps the text from shifting with the swell.
    const engine::Point top = getPosition() + engine::Point(0, getContentSize().height * m_baseScale * 0.5f);
    // The position is in the parent's space, so it goes by way of world space into that of the
    // text layer.
    const engine::Point place = m_textLayer->convertToNodeSpace(getParent()->convertToWorldSpace(top));
    QMAnimation::showAnimatedLabel(m_text, place, {255, 255, 255}, m_textLayer);
}
