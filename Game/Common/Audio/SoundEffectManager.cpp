#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Common/Audio/SoundEffectManager.h"

#include "Engine/Platform/NotBuiltYet.h"

SoundEffectManager* SoundEffectManager::sharedInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SoundEffectManager::addSoundObject(AreaBase*)
{
    NOT_BUILT_YET;
}

void SoundEffectManager::removeSoundObject(AreaBase*)
{
    NOT_BUILT_YET;
}

bool SoundEffectManager::containsSoundObject(AreaBase*) const
{
    NOT_BUILT_YET;
    return false;
}

void SoundEffectManager::playSpecificSound(AreaBase*)
{
    NOT_BUILT_YET;
}

void SoundEffectManager::playRandomSound(float)
{
    NOT_BUILT_YET;
}

void SoundEffectManager::invalidate(SceneType)
{
    NOT_BUILT_YET;
}

SoundEffectManager::SoundEffectManager()
{
    NOT_BUILT_YET;
}

SoundEffectManager::~SoundEffectManager()
{
    NOT_BUILT_YET;
}

bool SoundEffectManager::checkSoundTimer(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// A free function, not the member playRandomSound(), so it needs no manager object.
void playRandomEffect()
{
    NOT_BUILT_YET;
}
