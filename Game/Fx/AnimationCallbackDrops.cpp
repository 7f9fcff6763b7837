/*
 * Adds randomDrop() to the class, with three plain ints that the compiler cannot tell apart when
 * they are swapped.
 */
#include "Game/Fx/AnimationCallback.h"

#include "Engine/Platform/NotBuiltYet.h"

void AnimationCallback::randomDrop(int, int, int)
{
    NOT_BUILT_YET;
}
