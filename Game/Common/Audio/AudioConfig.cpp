/*
 * Reads and writes the music and effect switches through ServerStoredData, each under a fixed key.
 * The loaders pass the caller's fallback along, so the default is decided by the caller, not here.
 */
#include "Game/Common/Audio/AudioConfig.h"

#include "Game/Common/ServerStoredData.h"

namespace
{
// Loading and saving share these names. Changing one cuts players off from the value they already
// stored.
constexpr const char* musicKey = "Audio_Background_Enabled";
constexpr const char* effectKey = "Audio_Effect_Enabled";
}

bool AudioConfig::loadBackGroundMusicConfig(bool fallback)
{
    return ServerStoredData::instance()->getBoolForKey(musicKey, fallback);
}

bool AudioConfig::loadEffectSoundConfig(bool fallback)
{
    return ServerStoredData::instance()->getBoolForKey(effectKey, fallback);
}

void AudioConfig::saveBackGroundMusicConfig(bool enabled)
{
    ServerStoredData::instance()->setBoolForKey(musicKey, enabled);
}

void AudioConfig::saveEffectSoundConfig(bool enabled)
{
    ServerStoredData::instance()->setBoolForKey(effectKey, enabled);
}
