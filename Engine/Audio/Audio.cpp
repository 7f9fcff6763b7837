#include "Engine/Audio/Audio.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <unordered_map>
#include <vector>

namespace engine
{
namespace
{
constexpr const char* logTag = "audio";
constexpr int mostEffectsAtATime = 64;
}

struct Audio::Player
{
    enum class Device
    {
        Closed,
        Open,
        Absent
    };

    Device device = Device::Closed;
    bool loopsMusic = false;
    double sleepsAt = -1; ///< seconds from the beginning of the music; negative while none waits
    std::string musicPath;
    Mix_Music* music = nullptr;
    std::unordered_map<std::string, Mix_Chunk*> effects;
    std::unordered_map<Mix_Chunk*, Uint32> begun; ///< when each effect began last, milliseconds
    std::vector<unsigned> idsByChannel = std::vector<unsigned>(mostEffectsAtATime, nothingPlayed);
    unsigned nextId = 1;

    bool open()
    {
        if (device != Device::Closed)
            return device == Device::Open;
        constexpr int frequency = 44100;
        constexpr int samplesAhead = 1024;
        const bool hasDevice = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0;
        if (!hasDevice || Mix_OpenAudio(frequency, AUDIO_S16SYS, MIX_DEFAULT_CHANNELS, samplesAhead) != 0)
        {
            logLine(LogLevel::Info, logTag, "no sound device: %s", SDL_GetError());
            if (hasDevice)
                SDL_QuitSubSystem(SDL_INIT_AUDIO);
            device = Device::Absent;
            return false;
        }
        Mix_AllocateChannels(mostEffectsAtATime);
        device = Device::Open;
        return true;
    }

    /// Without a device the name in the log stands for the sound.
    bool canLoad(const std::string& path)
    {
        if (!Files::exists(path))
            logLine(LogLevel::Error, logTag, "no sound file %s", path.c_str());
        else if (open())
            return true;
        else
            logLine(LogLevel::Debug, logTag, "%s", path.c_str());
        return false;
    }

    bool loadMusic(const std::string& path)
    {
        if (music && musicPath == path)
            return true;
        if (!canLoad(path))
            return false;
        // By their content: the names of sounds tell nothing of it.
        Mix_Music* const loaded = Mix_LoadMUS_RW(SDL_RWFromFile(Files::fullPath(path).c_str(), "rb"), 1);
        if (!loaded)
        {
            logLine(LogLevel::Error, logTag, "broken sound file %s: %s", path.c_str(), Mix_GetError());
            return false;
        }
        dropMusic();
        music = loaded;
        musicPath = path;
        return true;
    }

    void dropMusic()
    {
        if (music)
            Mix_FreeMusic(music);
        music = nullptr;
    }

    Mix_Chunk* loadEffect(const std::string& path)
    {
        const auto found = effects.find(path);
        if (found != effects.end())
            return found->second;
        if (!canLoad(path))
            return nullptr;
        Mix_Chunk* const loaded = Mix_LoadWAV(Files::fullPath(path).c_str());
        if (loaded)
            effects[path] = loaded;
        else
            logLine(LogLevel::Error, logTag, "broken sound file %s: %s", path.c_str(), Mix_GetError());
        return loaded;
    }

    /// Notes that an effect begins. True when it has begun a moment ago already: copies that begin together are heard
    /// as one, but add up to a bang. Many do when the farm catches up after a call.
    bool noteBeginning(Mix_Chunk* effect)
    {
        constexpr Uint32 together = 30;
        const Uint32 now = SDL_GetTicks();
        const auto [last, isFirst] = begun.try_emplace(effect, now);
        if (!isFirst && now - last->second < together)
            return true;
        last->second = now;
        return false;
    }

    void close()
    {
        if (device == Device::Open)
        {
            Mix_HaltChannel(-1);
            dropMusic();
            for (const auto& [path, effect] : effects)
                Mix_FreeChunk(effect);
            effects.clear();
            begun.clear();
            Mix_CloseAudio();
            SDL_QuitSubSystem(SDL_INIT_AUDIO);
        }
        device = Device::Closed;
    }
};

Audio::Audio() : m_player(new Player) {}

Audio* Audio::instance()
{
    static auto* const shared = new Audio;
    return shared;
}

/// There is room for one piece, and the one that plays goes on.
void Audio::preloadMusic(const std::string& path)
{
    if (!m_player->music || !Mix_PlayingMusic())
        m_player->loadMusic(path);
}

void Audio::playMusic(const std::string& path, bool loop)
{
    // What plays now ends in any case, also when the new piece is missing.
    stopMusic();
    m_player->loopsMusic = loop;
    if (m_player->loadMusic(path))
        Mix_PlayMusic(m_player->music, loop ? -1 : 1);
}

void Audio::stopMusic()
{
    m_player->sleepsAt = -1;
    if (m_player->music)
        Mix_HaltMusic();
}

void Audio::pauseMusic()
{
    if (m_player->music)
        Mix_PauseMusic();
}

void Audio::resumeMusic()
{
    if (m_player->music)
        Mix_ResumeMusic();
}

void Audio::preloadEffect(const std::string& path)
{
    m_player->loadEffect(path);
}

unsigned Audio::playEffect(const std::string& path, bool loop)
{
    Mix_Chunk* const effect = m_player->loadEffect(path);
    if (!effect)
        return m_player->device == Player::Device::Absent && Files::exists(path) ? m_player->nextId++ : nothingPlayed;
    if (!loop && m_player->noteBeginning(effect))
        return nothingPlayed;
    const int channel = Mix_PlayChannel(-1, effect, loop ? -1 : 0);
    if (channel < 0)
        return nothingPlayed;
    return m_player->idsByChannel[static_cast<size_t>(channel)] = m_player->nextId++;
}

void Audio::stopEffect(unsigned id)
{
    if (m_player->device != Player::Device::Open || id == nothingPlayed)
        return;
    for (int channel = 0; channel < mostEffectsAtATime; ++channel)
        if (m_player->idsByChannel[static_cast<size_t>(channel)] == id)
            Mix_HaltChannel(channel);
}

void Audio::stopAllEffects()
{
    if (m_player->device == Player::Device::Open)
        Mix_HaltChannel(-1);
}

/// Nothing resumes effects, so that paused ones would only keep their channels for ever.
void Audio::pauseAllEffects()
{
    stopAllEffects();
}

void Audio::end()
{
    m_player->close();
}

void Audio::sleep()
{
    if (m_player->music && Mix_PlayingMusic())
        m_player->sleepsAt = std::max(0.0, Mix_GetMusicPosition(m_player->music));
    m_player->close();
}

void Audio::wake()
{
    const double place = m_player->sleepsAt;
    if (place < 0)
        return;
    playMusic(m_player->musicPath, m_player->loopsMusic);
    Mix_SetMusicPosition(place);
}
}
