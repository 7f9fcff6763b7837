/*
 * Both createParticle() overloads return null and emit() returns false, whatever they are given.
 */
#include "Game/Fx/Particles/FireworkEmitter.h"

#include "Engine/Platform/NotBuiltYet.h"

FireworkParticle* FireworkParticle::createParticle(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FireworkParticle* FireworkParticle::createParticle(const FireworkParticle*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void FireworkParticle::deleteParticle(FireworkParticle*)
{
    NOT_BUILT_YET;
}

void FireworkParticle::draw()
{
    NOT_BUILT_YET;
}

void FireworkParticle::update()
{
    NOT_BUILT_YET;
}

// Takes three strings, with none for common values as the fertilizer and star dust emitters have.
// Swapped arguments would still compile.
FireworkEmitter::FireworkEmitter(const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// Members go in reverse order of declaration, the rays before m_prototype.
FireworkEmitter::~FireworkEmitter() = default;

bool FireworkEmitter::emit()
{
    NOT_BUILT_YET;
    return false;
}

void FireworkEmitter::reset()
{
    NOT_BUILT_YET;
}

void FireworkEmitter::update()
{
    NOT_BUILT_YET;
}

void FireworkEmitter::render()
{
    NOT_BUILT_YET;
}
