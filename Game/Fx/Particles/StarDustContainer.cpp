/*
 * Each method runs NOT_BUILT_YET, and getLineState() then answers false for any pair of numbers.
 */
#include "Game/Fx/Particles/StarDustContainer.h"

#include "Engine/Platform/NotBuiltYet.h"

StarDustContainer::StarDustContainer()
{
    NOT_BUILT_YET;
}

StarDustContainer::~StarDustContainer() = default;

// The four points share one type, so a caller that mixes up their order gets no compile error.
void StarDustContainer::setVertices(const engine::Point&, const engine::Point&, const engine::Point&,
                                    const engine::Point&)
{
    NOT_BUILT_YET;
}

void StarDustContainer::setLineState(int, int, bool)
{
    NOT_BUILT_YET;
}

// Being const, a query can't alter the container's ordinary members.
bool StarDustContainer::getLineState(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

void StarDustContainer::onAnimationEnter()
{
    NOT_BUILT_YET;
}

void StarDustContainer::onAnimationExit()
{
    NOT_BUILT_YET;
}

void StarDustContainer::update(float)
{
    NOT_BUILT_YET;
}

void StarDustContainer::draw()
{
    NOT_BUILT_YET;
}
