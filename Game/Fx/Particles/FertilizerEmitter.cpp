/*
 * Both createParticle() overloads return null and emit() returns false, whatever they are given.
 */
#include "Game/Fx/Particles/FertilizerEmitter.h"

#include "Engine/Platform/NotBuiltYet.h"

FertilizerParticle* FertilizerParticle::createParticle(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FertilizerParticle* FertilizerParticle::createParticle(const FertilizerParticle*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void FertilizerParticle::deleteParticle(FertilizerParticle*)
{
    NOT_BUILT_YET;
}

void FertilizerParticle::draw()
{
    NOT_BUILT_YET;
}

void FertilizerParticle::update()
{
    NOT_BUILT_YET;
}

// All four arguments have the same type, so the compiler accepts them in any order. The header's
// order is parameters, common, particle, texture.
FertilizerEmitter::FertilizerEmitter(const std::string&, const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// The unique_ptr members free the drops and then the prototype with plain delete, without going
// through deleteParticle().
FertilizerEmitter::~FertilizerEmitter() = default;

bool FertilizerEmitter::emit()
{
    NOT_BUILT_YET;
    return false;
}

void FertilizerEmitter::reset()
{
    NOT_BUILT_YET;
}

void FertilizerEmitter::update()
{
    NOT_BUILT_YET;
}

void FertilizerEmitter::render()
{
    NOT_BUILT_YET;
}
