/*
 * Offers two forms of flyToBarn(), told apart by their arguments: the node form returns nothing,
 * the sprite form null.
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

void FX::flyToBarn(engine::Node*, int, const char*, int)
{
    NOT_BUILT_YET;
}

// Null comes back for a valid sprite too, so keep the pointer that was passed in.
engine::Sprite* FX::flyToBarn(engine::Sprite*, float, float, CollectProductDemo*, bool, float, engine::CallFunction*)
{
    NOT_BUILT_YET;
    return nullptr;
}
