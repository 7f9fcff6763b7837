/*
 * Runs the NOT_BUILT_YET marker and doesn't keep the splash it is given.
 */
#include "Game/Loading/SplashDecorated.h"

#include "Engine/Platform/NotBuiltYet.h"

void SplashDecorated::setSplash(SplashAble*)
{
    NOT_BUILT_YET;
}
