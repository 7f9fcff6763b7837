/*
 * Brings the device's sound switches in line with the server's. Loading takes the device values
 * first and lets the server's override them; saving writes both places.
 */
#include "Game/Common/Audio/CQMAudioService.h"

#include "Game/Common/Audio/AudioConfig.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"

CQMAudioService* CQMAudioService::create()
{
    auto* const service = new CQMAudioService;
    service->loadConfig();
    return service;
}

void CQMAudioService::loadConfig()
{
    // Must come first: the device values it loads serve as fallbacks for the server's and as the
    // old values to compare with.
    CAudioService::loadConfig();
    const bool music = AudioConfig::loadBackGroundMusicConfig(getIsAudioBackgroundEnabled());
    const bool effects = AudioConfig::loadEffectSoundConfig(getIsAudioEffectEnabled());
    const bool isMusicNew = music != getIsAudioBackgroundEnabled();
    const bool areEffectsNew = effects != getIsAudioEffectEnabled();
    if (!isMusicNew && !areEffectsNew)
        return;

    // Elsewhere other music plays, which the switch doesn't govern.
    CSceneManager* const scenes = controllers()->getSceneManager();
    const bool isHome = scenes->getCurrentScene() == SceneTypeDefault;
    // Done before the setters below, so the service still has its old flags here.
    if (isMusicNew && isHome)
        turningBackground(false);
    if (areEffectsNew && isHome)
        turningEffect(false);
    setIsAudioBackgroundEnabled(music);
    setIsAudioEffectEnabled(effects);
    // The base version on purpose: our own saveConfig() would send the values just received back
    // to the server.
    CAudioService::saveConfig();
}

void CQMAudioService::saveConfig()
{
    CAudioService::saveConfig();
    AudioConfig::saveBackGroundMusicConfig(getIsAudioBackgroundEnabled());
    AudioConfig::saveEffectSoundConfig(getIsAudioEffectEnabled());
}
