#include "Game/Common/Audio/AudioConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

bool AudioConfig::loadBackGroundMusicConfig(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool AudioConfig::loadEffectSoundConfig(bool)
{
    NOT_BUILT_YET;
    return false;
}

void AudioConfig::saveBackGroundMusicConfig(bool)
{
    NOT_BUILT_YET;
}

void AudioConfig::saveEffectSoundConfig(bool)
{
    NOT_BUILT_YET;
}
