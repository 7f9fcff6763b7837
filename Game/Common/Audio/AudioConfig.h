#pragma once

/// The sound switches that are kept on the server.
class AudioConfig
{
public:
    static bool loadBackGroundMusicConfig(bool fallback);
    static bool loadEffectSoundConfig(bool fallback);
    static void saveBackGroundMusicConfig(bool enabled);
    static void saveEffectSoundConfig(bool enabled);
};
