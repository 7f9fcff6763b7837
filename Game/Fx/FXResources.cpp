/*
 * Selects no shader and loads or frees nothing. Only initFxResource() reports an outcome, and that
 * is false, while the rain functions give the caller no sign.
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

void FX::useColorShader()
{
    NOT_BUILT_YET;
}

void FX::useTexShader()
{
    NOT_BUILT_YET;
}

void FX::useTexColorShader()
{
    NOT_BUILT_YET;
}

bool FX::initFxResource()
{
    NOT_BUILT_YET;
    return false;
}

void FX::initRainResource()
{
    NOT_BUILT_YET;
}

void FX::releaseRainResource()
{
    NOT_BUILT_YET;
}

void FX::releaseBoyResource()
{
    NOT_BUILT_YET;
}

void FX::cleanCCBCache()
{
    NOT_BUILT_YET;
}
