/*
 * Leaves the node as it is on update() and draw(). onAnimationEnter() and onAnimationExit() are
 * declared without override, beside the two engine methods.
 */
#include "Game/Fx/Particles/DustContainer.h"

#include "Engine/Platform/NotBuiltYet.h"

DustContainer::DustContainer()
{
    NOT_BUILT_YET;
}

DustContainer::~DustContainer() = default;

void DustContainer::onAnimationEnter()
{
    NOT_BUILT_YET;
}

void DustContainer::onAnimationExit()
{
    NOT_BUILT_YET;
}

void DustContainer::update(float)
{
    NOT_BUILT_YET;
}

void DustContainer::draw()
{
    NOT_BUILT_YET;
}
