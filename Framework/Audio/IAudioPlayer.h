#pragma once

namespace Zentik
{
/// Plays one long track beside the background music.
class IAudioPlayer
{
public:
    virtual ~IAudioPlayer() = default;

    virtual bool load(const char* path) = 0;
    virtual void play() = 0;
    virtual void pause() = 0;
    virtual void resume() = 0;
    virtual void stop() = 0;
};
}
