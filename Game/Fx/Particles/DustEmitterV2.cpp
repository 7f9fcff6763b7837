/*
 * Mirrors DustEmitter with a particle type of its own. Each type has its own static commonParam,
 * so a change to one does not reach the other. createParticle() gives null and emit() answers
 * false.
 */
#include "Game/Fx/Particles/DustEmitterV2.h"

#include "Engine/Platform/NotBuiltYet.h"

DustParticleV2* DustParticleV2::createParticle(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null for every prototype, so the result does not tell a null argument from a real one.
DustParticleV2* DustParticleV2::createParticle(const DustParticleV2*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void DustParticleV2::deleteParticle(DustParticleV2*)
{
    NOT_BUILT_YET;
}

void DustParticleV2::draw()
{
    NOT_BUILT_YET;
}

void DustParticleV2::update()
{
    NOT_BUILT_YET;
}

DustEmitterV2::DustEmitterV2(const std::string&, const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// Ownership lies in the unique_ptr members, which delete what they hold.
DustEmitterV2::~DustEmitterV2() = default;

bool DustEmitterV2::emit()
{
    NOT_BUILT_YET;
    return false;
}

void DustEmitterV2::reset()
{
    NOT_BUILT_YET;
}

void DustEmitterV2::update()
{
    NOT_BUILT_YET;
}

void DustEmitterV2::render()
{
    NOT_BUILT_YET;
}
