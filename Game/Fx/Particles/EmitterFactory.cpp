/*
 * createEmitter() runs NOT_BUILT_YET and returns null for whatever string it gets.
 */
#include "Game/Fx/Particles/EmitterBase.h"

#include "Engine/Platform/NotBuiltYet.h"

EmitterBase* createEmitter(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void deleteEmitter(EmitterBase*)
{
    NOT_BUILT_YET;
}
