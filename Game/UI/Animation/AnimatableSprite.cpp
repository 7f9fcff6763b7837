/*
 * Shows the first of the named frames at once and steps through the others on a timer.
 * startAnimation schedules playAnimation, and each tick moves the index on by one. The tick that
 * reaches the last frame also runs the callback, and the next one takes the node out of its
 * parent. Four names at 0.1 seconds give the callback after about 0.3 and the removal after about
 * 0.4.
 */
#include "Game/UI/Animation/AnimatableSprite.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"

AnimatableSprite* AnimatableSprite::create(engine::Array* frameNames, float interval, engine::CallFunction* callback)
{
    return new AnimatableSprite(frameNames, interval, callback);
}

AnimatableSprite::AnimatableSprite(engine::Array* frameNames, float interval, engine::CallFunction* callback)
    : m_frameNames(engine::Array::create(frameNames)), m_interval(interval), m_callback(callback)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheetToTexSet("sprinkleAnimation.plist");
    m_sprite = textures->spriteWithFrameNameSafe(getFrameName(0));
    if (m_sprite)
        addChild(m_sprite);
}

AnimatableSprite::~AnimatableSprite() = default;

const char* AnimatableSprite::getFrameName(int index) const
{
    const auto* const name = dynamic_cast<engine::String*>(m_frameNames->objectAtIndex(index));
    return name ? name->c_str() : "";
}

void AnimatableSprite::startAnimation()
{
    schedule({this, &AnimatableSprite::playAnimation}, m_interval);
}

void AnimatableSprite::playAnimation(float)
{
    // The callback or the removal may drop the last other reference, so this one keeps the members
    // valid until the tick ends.
    const engine::Ref<AnimatableSprite> kept(this);
    ++m_frameIndex;
    if (m_frameIndex >= m_frameNames->count())
        return removeFromParent();
    if (m_frameIndex == m_frameNames->count() - 1)
        if (const engine::Ref<engine::CallFunction> callback = std::exchange(m_callback, nullptr))
            callback->execute();
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(getFrameName(m_frameIndex));
    if (frame && m_sprite)
        m_sprite->setDisplayFrame(frame);
}
