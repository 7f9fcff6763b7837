/*
 * Runs the scale actions of a button: an endless pulse around the base scale, a shrink on press
 * and a way back on release. Each kind has its own tag, so that one can be stopped without the
 * others. The overrides call the base class first and then start or stop the pulse, because
 * startAnimation checks the selected and enabled states.
 */
#include "Game/UI/Animation/CAnimatedMenuItem.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"

using engine::Curve;
using engine::Ease;

namespace
{
enum Tag
{
    Pulse = 17,
    Press = 18,
    Release = 19
};

constexpr float large = 1.1f;
constexpr float small = 0.9f;

Ease* scaleTo(float scale, Curve curve, float rate)
{
    return Ease::create(engine::ScaleTo::create(0.4f, scale), curve, rate);
}
}

CAnimatedMenuItem* CAnimatedMenuItem::create(engine::Node* normal, engine::Node* selected, engine::Node* disabled,
                                             const engine::MenuHandler& handler)
{
    auto* const item = new CAnimatedMenuItem;
    return engine::autoreleased(item, item->initWithImages(normal, selected, disabled, handler));
}

CAnimatedMenuItem* CAnimatedMenuItem::create(engine::Node* normal, engine::Node* selected,
                                             const engine::MenuHandler& handler)
{
    return create(normal, selected, nullptr, handler);
}

void CAnimatedMenuItem::startAnimation()
{
    if (isSelected() || !isEnabled() || !m_isAnimated)
        return;
    // A pulse that already runs is replaced, so repeated calls don't stack up.
    stopActionsByTag(Pulse);
    // With a base scale of 1 it goes to 1.1, 1, 0.9 and back to 1, at 0.4 seconds a step. The
    // scales are fixed when the action is made, so a new base scale needs a new pulse.
    engine::Action* const pulse = engine::RepeatForever::create(engine::Sequence::create(
        {scaleTo(large * m_baseScale, Curve::Out, 1.5f), scaleTo(m_baseScale, Curve::In, 1.5f),
         scaleTo(small * m_baseScale, Curve::Out, 1.5f), scaleTo(m_baseScale, Curve::In, 1.5f)}));
    pulse->setTag(Pulse);
    runAction(pulse);
}

void CAnimatedMenuItem::stopPulse()
{
    stopActionsByTag(Pulse);
    // Stopping the action leaves the scale wherever the pulse was, so it is set back here.
    setScale(m_baseScale);
}

void CAnimatedMenuItem::selectAnimation()
{
    // Pulse and release also change the scale and would work against the press. The scale isn't
    // reset, so the press goes on smoothly from the current size.
    stopActionsByTag(Pulse);
    stopActionsByTag(Release);
    runAction(scaleTo(small * m_baseScale, Curve::Out, 2))->setTag(Press);
}

void CAnimatedMenuItem::unselectAnimation()
{
    stopActionsByTag(Press);
    // The pulse takes over from the pressed size; a release action is needed only when there is no
    // pulse.
    if (m_isAnimated)
        startAnimation();
    else
        runAction(scaleTo(m_baseScale, Curve::In, 2))->setTag(Release);
}

void CAnimatedMenuItem::enableAnimated(bool animated)
{
    m_isAnimated = animated;
    if (animated)
        startAnimation();
    else
        stopPulse();
}

void CAnimatedMenuItem::setOriginalScale(float scale)
{
    m_baseScale = scale;
    stopPulse();
    startAnimation();
}

void CAnimatedMenuItem::selected()
{
    MenuItemSprite::selected();
    selectAnimation();
}

void CAnimatedMenuItem::unselected()
{
    MenuItemSprite::unselected();
    unselectAnimation();
}

void CAnimatedMenuItem::setEnabled(bool enabled)
{
    MenuItemSprite::setEnabled(enabled);
    if (enabled)
        startAnimation();
    else
        stopPulse();
}

void CAnimatedMenuItem::onEnter()
{
    MenuItemSprite::onEnter();
    startAnimation();
}
