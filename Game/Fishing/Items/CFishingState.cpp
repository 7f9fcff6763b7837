#include "Game/Fishing/Items/CFishingState.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingState::CFishingState()
{
    NOT_BUILT_YET;
}

CFishingState::~CFishingState() = default;

CFishingRod* CFishingState::getFishingRod() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingState::setFishingRod(CFishingRod*)
{
    NOT_BUILT_YET;
}

CFishhook* CFishingState::getFishhook() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingState::setFishhook(CFishhook*)
{
    NOT_BUILT_YET;
}

CFishNet* CFishingState::getFishNet() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingState::setFishNet(CFishNet*)
{
    NOT_BUILT_YET;
}

CFishFloat* CFishingState::getFishFloat() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingState::setFishFloat(CFishFloat*)
{
    NOT_BUILT_YET;
}

CFish* CFishingState::getFish() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingState::setFish(CFish*)
{
    NOT_BUILT_YET;
}

void CFishingState::generateActivityId()
{
    NOT_BUILT_YET;
}

void CFishingState::clearState()
{
    NOT_BUILT_YET;
}
