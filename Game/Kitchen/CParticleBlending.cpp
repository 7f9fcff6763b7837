/*
 * Defines a particle effect whose factory returns null and whose two init methods both return
 * false.
 */
#include "Game/Kitchen/CParticleBlending.h"

#include "Engine/Platform/NotBuiltYet.h"

CParticleBlending* CParticleBlending::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CParticleBlending::init()
{
    NOT_BUILT_YET;
    return false;
}

bool CParticleBlending::initWithTotalParticles(unsigned int)
{
    NOT_BUILT_YET;
    return false;
}
