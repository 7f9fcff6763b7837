/*
 * Each method body here is NOT_BUILT_YET alone, and the arguments stay unnamed because nothing
 * reads them.
 */
#include "Game/Fx/Particles/FertilizerContainer.h"

#include "Engine/Platform/NotBuiltYet.h"

FertilizerContainer::FertilizerContainer(int)
{
    NOT_BUILT_YET;
}

// Adds no clean-up of its own beyond that of the members and the engine::Node base.
FertilizerContainer::~FertilizerContainer() = default;

void FertilizerContainer::onAnimationEnter()
{
    NOT_BUILT_YET;
}

void FertilizerContainer::onAnimationExit()
{
    NOT_BUILT_YET;
}

void FertilizerContainer::update(float)
{
    NOT_BUILT_YET;
}

void FertilizerContainer::draw()
{
    NOT_BUILT_YET;
}

void FertilizerContainer::remove(float)
{
    NOT_BUILT_YET;
}
