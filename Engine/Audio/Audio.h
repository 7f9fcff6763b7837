#pragma once

#include <string>

namespace engine
{
/// One piece of music and many effects at a time. A file that is missing or broken is silence and one log line; without
/// a sound device everything answers as usual.
class Audio
{
public:
    static constexpr unsigned nothingPlayed = 0xFFFFFFFF;

    static Audio* instance();

    void preloadMusic(const std::string& path);
    void playMusic(const std::string& path, bool loop);
    void stopMusic();
    void pauseMusic();
    void resumeMusic();

    void preloadEffect(const std::string& path);
    /// Gives an id that is never used again, or nothingPlayed: also when the same effect has begun this very moment.
    unsigned playEffect(const std::string& path, bool loop);
    void stopEffect(unsigned id);
    void stopAllEffects();
    void pauseAllEffects();

    /// Stops all sound and closes the device; the next call opens it again.
    void end();
    /// The same, for a while: an open device plays silence, which keeps a phone awake.
    void sleep();
    /// The music goes on where it was.
    void wake();

private:
    Audio();
    ~Audio() = delete;

    struct Player;
    Player* const m_player;
};
}
