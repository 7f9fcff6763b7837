/*
 * Gives null for every name, so the caller has to test the result before it takes ownership.
 */
#include "Game/Fx/Ambient/ButterflyBase.h"

#include "Engine/Platform/NotBuiltYet.h"

ButterflyBase* createButterfly(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}
