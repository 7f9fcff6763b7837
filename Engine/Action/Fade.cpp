/*
 * Moves a node's opacity in a straight line from the value found at the start to a fixed end,
 * which FadeIn sets to 255 and FadeOut to 0.
 */
#include "Engine/Action/Fade.h"

#include "Engine/Scene/ColorNode.h"

#include <algorithm>
#include <cmath>

namespace engine
{
FadeTo* FadeTo::create(float seconds, uint8_t opacity, bool displayedOnly)
{
    auto* const action = new FadeTo;
    return autoreleased(action, action->initWithOpacity(seconds, opacity, displayedOnly));
}

bool FadeTo::initWithOpacity(float seconds, uint8_t opacity, bool displayedOnly)
{
    m_end = opacity;
    m_displayedOnly = displayedOnly;
    return initWithDuration(seconds);
}

void FadeTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    if (const auto* const colored = dynamic_cast<ColorProtocol*>(target))
        m_start = m_displayedOnly ? colored->getDisplayedOpacity() : colored->getOpacity();
}

void FadeTo::update(float t)
{
    auto* const colored = dynamic_cast<ColorProtocol*>(getTarget());
    if (!colored)
        return;
    // Curves can push t past 1: from 0 to 255, t = 1.1 gives 280.5, which would not fit into the
    // byte.
    const float opacity = std::clamp(m_start + (m_end - m_start) * t, 0.f, 255.f);
    const auto rounded = static_cast<uint8_t>(std::lround(opacity));
    if (m_displayedOnly)
        colored->setDisplayedOpacity(rounded);
    else
        colored->setOpacity(rounded);
}

FadeIn* FadeIn::create(float seconds, bool displayedOnly)
{
    auto* const action = new FadeIn;
    return autoreleased(action, action->initWithOpacity(seconds, 255, displayedOnly));
}

void FadeIn::startWithTarget(Node* target)
{
    FadeTo::startWithTarget(target);
    // A node at full opacity would have nowhere to go, so it starts from 0; one at 100 goes on
    // from 100 to 255.
    if (m_start == 255)
        m_start = 0;
}

FadeOut* FadeOut::create(float seconds, bool displayedOnly)
{
    auto* const action = new FadeOut;
    return autoreleased(action, action->initWithOpacity(seconds, 0, displayedOnly));
}
}
