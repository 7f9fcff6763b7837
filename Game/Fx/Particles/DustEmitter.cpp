/*
 * Yields no puffs: both forms of createParticle() give null and emit() answers false. m_prototype
 * stays null and m_particles empty.
 */
#include "Game/Fx/Particles/DustEmitter.h"

#include "Engine/Platform/NotBuiltYet.h"

DustParticle* DustParticle::createParticle(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

DustParticle* DustParticle::createParticle(const DustParticle*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void DustParticle::deleteParticle(DustParticle*)
{
    NOT_BUILT_YET;
}

void DustParticle::draw()
{
    NOT_BUILT_YET;
}

void DustParticle::update()
{
    NOT_BUILT_YET;
}

// Four strings in a row, which the compiler accepts in any order, so check them against the names
// in the header.
DustEmitter::DustEmitter(const std::string&, const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// The prototype and the puffs are held by unique_ptr and go with the emitter, so no loop is
// needed.
DustEmitter::~DustEmitter() = default;

bool DustEmitter::emit()
{
    NOT_BUILT_YET;
    return false;
}

void DustEmitter::reset()
{
    NOT_BUILT_YET;
}

void DustEmitter::update()
{
    NOT_BUILT_YET;
}

void DustEmitter::render()
{
    NOT_BUILT_YET;
}
