#pragma once

#include "Framework/Audio/IAudioPlayer.h"

namespace Zentik
{
/// Accepts a track and stays silent.
class CAudioPlayer : public IAudioPlayer
{
public:
    bool load(const char* path) override { return path && *path; }
    void play() override {}
    void pause() override {}
    void resume() override {}
    void stop() override {}
};
}
