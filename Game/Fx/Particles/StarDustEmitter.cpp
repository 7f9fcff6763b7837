/*
 * Both createParticle() overloads return null and emit() returns false, whatever they are given.
 */
#include "Game/Fx/Particles/StarDustEmitter.h"

#include "Engine/Platform/NotBuiltYet.h"

StarDustParticle* StarDustParticle::createParticle(const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The kind is a plain int, so the compiler also accepts values other than Star (0) and Streak (1).
StarDustParticle* StarDustParticle::createParticle(const StarDustParticle*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void StarDustParticle::deleteParticle(StarDustParticle*)
{
    NOT_BUILT_YET;
}

void StarDustParticle::draw()
{
    NOT_BUILT_YET;
}

void StarDustParticle::update()
{
    NOT_BUILT_YET;
}

// Five strings of one type, so their order matters: parameters, common, particle, star texture,
// streak texture.
StarDustEmitter::StarDustEmitter(const std::string&, const std::string&, const std::string&, const std::string&,
                                 const std::string&)
{
    NOT_BUILT_YET;
}

StarDustEmitter::~StarDustEmitter() = default;

bool StarDustEmitter::emit()
{
    NOT_BUILT_YET;
    return false;
}

void StarDustEmitter::reset()
{
    NOT_BUILT_YET;
}

void StarDustEmitter::update()
{
    NOT_BUILT_YET;
}

void StarDustEmitter::render()
{
    NOT_BUILT_YET;
}
