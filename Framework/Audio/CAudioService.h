#pragma once

#include <string>

namespace Zentik
{
class IAudioPlayer;

/// Music, surrounding sounds and effects, with two switches that outlive the program.
class CAudioService
{
public:
    static constexpr unsigned nothingPlayed = 0xFFFFFFFF;

    /// A service that has loaded its switches. The caller owns it.
    static CAudioService* create();

    CAudioService();
    virtual ~CAudioService();
    CAudioService(const CAudioService&) = delete;
    CAudioService& operator=(const CAudioService&) = delete;

    virtual void loadConfig();
    virtual void saveConfig();

    void start();
    void stop();
    void pause();
    void resume();
    void pauseFromEngine();
    void resumeFromeEngine();

    /// Plays the music even when the player has switched it off.
    void playBackgroundMusic();
    /// These flip a switch, and stop or start what it governs.
    void turningBackground(bool save);
    void turningEffect(bool save);

    /// The name lies in the audio folder. Gives an id for stopEffect, or nothingPlayed.
    unsigned playEffect(const char* name, bool loop = false);
    unsigned playEffectByPath(const char* path, bool loop = false);
    void preLoadEffectInAudioFolder(const char* name);
    void stopAllEffect();
    void stopEffect(unsigned id);
    /// Null without a name.
    const char* getEffectFullPath(const char* name, std::string& path);

    bool getIsAudioBackgroundEnabled() const { return m_backgroundEnabled; }
    bool getIsAudioEffectEnabled() const { return m_effectEnabled; }
    /// These only flip the switch.
    void setIsAudioBackgroundEnabled(bool enabled) { m_backgroundEnabled = enabled; }
    void setIsAudioEffectEnabled(bool enabled) { m_effectEnabled = enabled; }

    /// Relative to the audio folder, or absolute. False, and the old one stays, for null.
    bool setBackgroudMusicRelativePath(const char* path);
    const std::string& getBackgroudMusicRelativePath() const { return m_backgroundPath; }
    bool setEnvirommentMusicRelativePath(const char* path);
    const std::string& getEnvirommentMusicRelativePath() const { return m_environmentPath; }

    /// Made on the first call.
    IAudioPlayer* getEnvirommentMusicPlayer();

private:
    std::string m_backgroundPath;
    std::string m_environmentPath;
    bool m_backgroundEnabled = true;
    bool m_effectEnabled = true;
    IAudioPlayer* m_environmentPlayer = nullptr;
};
}
