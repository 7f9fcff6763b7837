/*
 * Keeps the four corners and the line states as they were at construction, since neither setter
 * writes to m_vertices or m_lines.
 */
#include "Game/Fx/Particles/DustContainerV2.h"

#include "Engine/Platform/NotBuiltYet.h"

DustContainerV2::DustContainerV2()
{
    NOT_BUILT_YET;
}

DustContainerV2::~DustContainerV2() = default;

void DustContainerV2::setVertices(const engine::Point&, const engine::Point&, const engine::Point&,
                                  const engine::Point&)
{
    NOT_BUILT_YET;
}

void DustContainerV2::setLineState(int, int, bool)
{
    NOT_BUILT_YET;
}

// False for every pair of ends: after setLineState(0, 1, true), getLineState(0, 1) still gives
// false.
bool DustContainerV2::getLineState(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

void DustContainerV2::onAnimationEnter()
{
    NOT_BUILT_YET;
}

void DustContainerV2::onAnimationExit()
{
    NOT_BUILT_YET;
}

void DustContainerV2::update(float)
{
    NOT_BUILT_YET;
}

void DustContainerV2::draw()
{
    NOT_BUILT_YET;
}
