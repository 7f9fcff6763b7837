#include "Game/Fishing/Items/CFishhook.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishhook::~CFishhook() = default;

int CFishhook::getCostTC() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishhook::getCostBait() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishhook::canBoost()
{
    NOT_BUILT_YET;
    return false;
}

bool CFishhook::isBetter(CFishhook*) const
{
    NOT_BUILT_YET;
    return false;
}

engine::Array* CFishhook::getFishSchool()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishhook::clearFishSchool()
{
    NOT_BUILT_YET;
}
