/*
 * Fades a black veil in and out tick by tick. m_alpha stops exactly at 128 or 0, and that is how
 * the caller learns that the fade is over.
 */
#include "Game/UI/Fx/Weather/DarkeningOverlay.h"

#include "Engine/Scene/ColorLayer.h"

#include <algorithm>

DarkeningOverlay::DarkeningOverlay() : m_veil(engine::ColorLayer::create({0, 0, 0, 0})) {}

DarkeningOverlay::~DarkeningOverlay() = default;

void DarkeningOverlay::setAlpha(int alpha)
{
    m_alpha = alpha;
    m_veil->setOpacity(static_cast<uint8_t>(alpha));
}

bool DarkeningOverlay::darken()
{
    // With the default step of 2 the way from 0 to 128 takes 64 ticks.
    setAlpha(std::min(darkest, m_alpha + m_step));
    return m_alpha == darkest;
}

bool DarkeningOverlay::brighten()
{
    setAlpha(std::max(0, m_alpha - m_step));
    return m_alpha == 0;
}

void DarkeningOverlay::draw()
{
    m_veil->visit();
}
