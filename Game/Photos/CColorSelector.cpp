/*
 * Turns a slider into a colour picker by cutting its track into equal segments, one for each
 * colour of the list. Setting up replaces the background sprite by the selector at the same place
 * and makes the slider's range as long as the track. Reading a colour maps the value to a segment,
 * and setting one moves the value to the middle of its segment, so a colour that was set is the
 * one that is read back.
 */
#include "Game/Photos/CColorSelector.h"

#include "Engine/Render/Sprite.h"

#include <algorithm>

CColorSelector* CColorSelector::createWithSprites(engine::Sprite* thumb, engine::Sprite* background)
{
    auto* const selector = new CColorSelector;
    // initWithSprites() runs first, as an argument, so autoreleased() receives both the new object
    // and whether its set-up succeeded.
    return engine::autoreleased(selector, selector->initWithSprites(thumb, background));
}

bool CColorSelector::initWithSprites(engine::Sprite* thumb, engine::Sprite* background)
{
    if (!thumb || !background)
        return false;
    // Both positions are read now because the base class takes the sprites over in its own set-up,
    // after which their coordinates no longer refer to the old parent. With the background at y
    // 100 and the thumb at y 104, thumbAbove is 4.
    const engine::Point place = background->getPosition();
    const float thumbAbove = thumb->getPositionY() - place.y;
    if (!ControlSlider::initWithSprites(thumb, background))
        return false;
    // With the anchor respected and set to the centre, the position below is that of the
    // selector's middle, not of its lower left corner.
    setIgnoreAnchor(false);
    setAnchorPoint({0.5f, 0.5f});
    setPosition(place);
    // Restores the height the thumb had relative to the track, now in the selector's coordinates:
    // the background's new y plus the 4 of the example.
    thumb->setPositionY(background->getPositionY() + thumbAbove);
    // Makes the upper end of the range equal to the track's width, so a track 300 wide has a
    // maximum of 300.
    setMaximum(background->getContentSize().width);
    setTouchEnabled(true);
    return true;
}

engine::Color3B CColorSelector::getSelectedColor() const
{
    const auto count = static_cast<float>(m_colors.size());
    const float range = getMaximum() - getMinimum();
    // The share of the track to the left of the value, from 0 to 1. An empty range gives 0, and so
    // the first colour, instead of a division by zero.
    const float part = range > 0 ? (getValue() - getMinimum()) / range : 0;
    // The cast cuts off the fraction. With 6 colours on a range from 0 to 300, the value 125 gives
    // 2.5 and so index 2. At the right end, 300 gives 6, one past the last colour, which the clamp
    // brings back to 5.
    return m_colors[static_cast<size_t>(std::clamp(part * count, 0.0f, count - 1))];
}

void CColorSelector::setSelectedColor(const engine::Color3B& color)
{
    const auto found = std::find(m_colors.begin(), m_colors.end(), color);
    const auto index = static_cast<float>(found == m_colors.end() ? 0 : found - m_colors.begin());
    // Half a segment is added to aim at the middle. Index 2 of 6 gives 2.5 / 6, or 125 on a range
    // from 0 to 300, which getSelectedColor() turns back into index 2. On the segment's edge,
    // rounding could yield the neighbour. The list must not be empty, since its size is the
    // divisor. If a colour occurs twice, its first place is used.
    const float part = (index + 0.5f) / static_cast<float>(m_colors.size());
    setValue(getMinimum() + part * (getMaximum() - getMinimum()));
}
