/*
 * Offers the click animation as a free function, so any node can be passed without a shared base
 * class beyond engine::Node.
 */
#include "Game/Skill/Effect/ClickAnimation.h"

#include "Engine/Platform/NotBuiltYet.h"

void runClickAnimation(engine::Node*)
{
    NOT_BUILT_YET;
}
