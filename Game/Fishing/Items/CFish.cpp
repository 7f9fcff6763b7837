#include "Game/Fishing/Items/CFish.h"

#include "Engine/Platform/NotBuiltYet.h"

CFish::CFish(CFishConfig*)
{
    NOT_BUILT_YET;
}

CFish::~CFish() = default;

CFishConfig* CFish::getConfig() const
{
    NOT_BUILT_YET;
    return nullptr;
}
