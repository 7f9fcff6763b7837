/*
 * Turns the place of a touch along the background into a value between two limits, and places the
 * thumb by the reverse sum. A touch passes through a location clamped to the track and then a
 * value, and setting that value moves the thumb and tells the targets. The selected state marks a
 * running touch. Both sprites are children, so their positions and the touch are compared in the
 * slider's own space.
 */
#include "Engine/Menu/ControlSlider.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"

#include <algorithm>

namespace engine
{
namespace
{
/// Where the sprite's left edge lies in its parent.
float leftEdge(const Sprite& sprite)
{
    // At position 50 with width 80 and anchor 0.5, the edge lies at 50 - 40 = 10.
    return sprite.getPositionX() - sprite.getContentSize().width * sprite.getAnchorPoint().x;
}
}

ControlSlider* ControlSlider::create(Sprite* thumb, Sprite* background)
{
    ControlSlider* const slider = new ControlSlider;
    return autoreleased(slider, slider->initWithSprites(thumb, background));
}

bool ControlSlider::initWithSprites(Sprite* thumb, Sprite* background)
{
    if (!thumb || !background || !Control::init())
        return false;

    // Layout does nothing until both sprites are there, so setting them one after the other is
    // fine.
    setBackground(background);
    setThumb(thumb);
    const Size track = background->getContentSize();
    const Size knob = thumb->getContentSize();
    const Size size(std::max(track.width, knob.width), std::max(track.height, knob.height));
    setContentSize(size);
    background->setPosition({size.width / 2, size.height / 2});
    thumb->setPosition({size.width / 2, size.height / 2});
    // Centring has just moved the thumb, so it must go back to the place of the value.
    needsLayout();
    return true;
}

void ControlSlider::setThumb(Sprite* thumb)
{
    if (m_thumb)
        removeChild(m_thumb);
    m_thumb = thumb;
    if (thumb)
        addChild(thumb, 1);
    needsLayout();
}

void ControlSlider::setBackground(Sprite* background)
{
    if (m_background)
        removeChild(m_background);
    m_background = background;
    if (background)
        addChild(background, 0);
    needsLayout();
}

void ControlSlider::setValue(float value)
{
    // In this nesting a value that is not a number ends at the minimum. Targets are told even when
    // the value stays the same.
    m_value = std::max(m_minimum, std::min(value, m_maximum));
    needsLayout();
    sendActions(ValueChanged);
}

void ControlSlider::setMinimum(float minimum)
{
    m_minimum = minimum;
    // Pushes the other limit along so that the range never turns over: a minimum of 5 on a range
    // of 0 to 1 makes both 5. Setting the value again then clamps it and tells the targets.
    m_maximum = std::max(m_maximum, minimum);
    setValue(m_value);
}

void ControlSlider::setMaximum(float maximum)
{
    m_maximum = maximum;
    m_minimum = std::min(m_minimum, maximum);
    setValue(m_value);
}

Point ControlSlider::getLocationFromTouch(Touch* touch)
{
    if (!touch || !m_background)
        return {};
    const Point inParent = convertTouchToNodeSpace(touch);
    const float x = inParent.x - leftEdge(*m_background);
    // A finger beyond either end of the track counts as being at that end.
    return {std::clamp(x, 0.0f, m_background->getContentSize().width), inParent.y};
}

float ControlSlider::valueForLocation(const Point& location) const
{
    const float width = m_background ? m_background->getContentSize().width : 0;
    // On a track 200 wide with limits 10 and 20, x = 50 gives 10 + 0.25 * 10 = 12.5. Without a
    // width the minimum stands.
    return width > 0 ? m_minimum + location.x / width * (m_maximum - m_minimum) : m_minimum;
}

bool ControlSlider::isTouchInside(Touch* touch)
{
    // A touch must start on the thumb; the rest of the track does not respond.
    return touch && m_thumb && m_thumb->getBoundingBox().contains(convertTouchToNodeSpace(touch));
}

void ControlSlider::needsLayout()
{
    if (!m_thumb || !m_background)
        return;
    const float range = m_maximum - m_minimum;
    // Equal limits would divide by zero, so the thumb then rests at the left end.
    const float fraction = range > 0 ? (m_value - m_minimum) / range : 0;
    m_thumb->setPositionX(leftEdge(*m_background) + fraction * m_background->getContentSize().width);
}

void ControlSlider::forEachPart(const std::function<void(ColorProtocol&)>& call)
{
    for (Sprite* const part : {m_thumb.get(), m_background.get()})
        if (part)
            call(*part);
}

bool ControlSlider::ccTouchBegan(Touch* touch, Event*)
{
    if (isSelected() || !isEnabled() || !isOnShow() || !isTouchInside(touch))
        return false;
    // Selected first, so that targets told of the new value already see the slider as held. The
    // thumb's centre then jumps to the finger's x if its anchor is in the middle.
    setSelected(true);
    setValue(valueForLocation(getLocationFromTouch(touch)));
    return true;
}

void ControlSlider::ccTouchMoved(Touch* touch, Event*)
{
    // Disabling the slider during a touch stops the value, but the slider stays selected until the
    // touch ends.
    if (isSelected() && isEnabled())
        setValue(valueForLocation(getLocationFromTouch(touch)));
}

void ControlSlider::ccTouchEnded(Touch*, Event*)
{
    forgetTouch();
}

void ControlSlider::ccTouchCancelled(Touch*, Event*)
{
    forgetTouch();
}

void ControlSlider::forgetTouch()
{
    // Sends no event and keeps the last value, also when the touch is cancelled.
    setSelected(false);
}
}
