/*
 * Defines two methods of the order configuration, neither of which returns a result.
 */
#include "Game/OrderSyetem/COrderConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

void COrderConfig::setOrderPointReward(int, int)
{
    NOT_BUILT_YET;
}

void COrderConfig::clear()
{
    NOT_BUILT_YET;
}
