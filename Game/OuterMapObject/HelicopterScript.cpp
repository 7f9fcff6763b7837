/*
 * Defines two free functions whose bodies are the NOT_BUILT_YET macro and a result of 0.
 */
#include "Game/OuterMapObject/HelicopterScript.h"

#include "Engine/Platform/NotBuiltYet.h"

int getPortBindingTile(int&)
{
    NOT_BUILT_YET;
    return 0;
}

int getRewardingItemId()
{
    NOT_BUILT_YET;
    return 0;
}
