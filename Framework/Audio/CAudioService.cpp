#include "Framework/Audio/CAudioService.h"

#include "Engine/Audio/Audio.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Audio/IAudioPlayer.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Library/Files/IFileManager.h"
#include "Library/Files/Path.h"
#include "Library/Util/Text.h"

using namespace engine;

namespace Zentik
{
namespace
{
constexpr const char* backgroundKey = "Audio_Background_Enabled";
constexpr const char* effectKey = "Audio_Effect_Enabled";

UserDefaults* getStore()
{
    return getEngine()->getUserContext()->getUserDefault();
}

std::string inAudioFolder(const std::string& path)
{
    std::string root;
    getEngine()->getResourceManager()->getBuiltInAudioRootPath(root);
    return root + path;
}

/// Where a piece of music lies; empty when there is none.
std::string musicPath(const std::string& path)
{
    return path.empty() || isAbsolutePath(path) ? path : inAudioFolder(path);
}
}

CAudioService* CAudioService::create()
{
    auto* const service = new CAudioService;
    service->loadConfig();
    return service;
}

CAudioService::CAudioService() = default;

CAudioService::~CAudioService()
{
    delete m_environmentPlayer;
}

void CAudioService::loadConfig()
{
    UserDefaults* const store = getStore();
    m_backgroundEnabled = store->getBool(backgroundKey, m_backgroundEnabled);
    m_effectEnabled = store->getBool(effectKey, m_effectEnabled);
}

void CAudioService::saveConfig()
{
    UserDefaults* const store = getStore();
    store->setBool(backgroundKey, m_backgroundEnabled);
    store->setBool(effectKey, m_effectEnabled);
    store->flush();
}

void CAudioService::start()
{
    loadConfig();
    if (m_backgroundEnabled)
        playBackgroundMusic();
}

void CAudioService::stop()
{
    stopAllEffect();
    Audio::instance()->stopMusic();
    if (m_environmentPlayer)
        m_environmentPlayer->stop();
    Audio::instance()->end();
}

void CAudioService::pause()
{
    Audio::instance()->pauseAllEffects();
    Audio::instance()->pauseMusic();
    if (m_environmentPlayer)
        m_environmentPlayer->pause();
    saveConfig();
}

void CAudioService::resume()
{
    if (!m_backgroundEnabled)
        return;
    Audio::instance()->resumeMusic();
    if (m_environmentPlayer)
        m_environmentPlayer->resume();
}

void CAudioService::pauseFromEngine()
{
    if (m_environmentPlayer)
        m_environmentPlayer->stop();
    pause();
    Audio::instance()->sleep();
}

void CAudioService::resumeFromeEngine()
{
    if (m_backgroundEnabled)
        Audio::instance()->wake();
    resume();
}

void CAudioService::playBackgroundMusic()
{
    const std::string background = musicPath(m_backgroundPath);
    if (!background.empty())
        Audio::instance()->playMusic(background, true);

    const std::string environment = musicPath(m_environmentPath);
    if (environment.empty() || !getEnvirommentMusicPlayer())
        return;
    m_environmentPlayer->load(environment.c_str());
    m_environmentPlayer->play();
}

void CAudioService::turningBackground(bool save)
{
    if (!m_backgroundEnabled)
        playBackgroundMusic();
    else
    {
        Audio::instance()->stopMusic();
        if (m_environmentPlayer)
            m_environmentPlayer->stop();
    }
    m_backgroundEnabled = !m_backgroundEnabled;
    if (save)
        saveConfig();
}

void CAudioService::turningEffect(bool save)
{
    if (m_effectEnabled)
        stopAllEffect();
    m_effectEnabled = !m_effectEnabled;
    if (save)
        saveConfig();
}

unsigned CAudioService::playEffect(const char* name, bool loop)
{
    std::string path;
    return m_effectEnabled ? playEffectByPath(getEffectFullPath(name, path), loop) : nothingPlayed;
}

unsigned CAudioService::playEffectByPath(const char* path, bool loop)
{
    if (!m_effectEnabled || !path || !getEngine()->getFileManager()->fileExistsAtPath(path))
        return nothingPlayed;
    return Audio::instance()->playEffect(path, loop);
}

void CAudioService::preLoadEffectInAudioFolder(const char* name)
{
    std::string path;
    if (getEffectFullPath(name, path))
        Audio::instance()->preloadEffect(path);
}

void CAudioService::stopAllEffect()
{
    Audio::instance()->stopAllEffects();
}

void CAudioService::stopEffect(unsigned id)
{
    Audio::instance()->stopEffect(id);
}

const char* CAudioService::getEffectFullPath(const char* name, std::string& path)
{
    if (!name || !*name)
        return nullptr;
    path = inAudioFolder(name);
    return path.c_str();
}

bool CAudioService::setBackgroudMusicRelativePath(const char* path)
{
    return assignUnlessNull(m_backgroundPath, path);
}

bool CAudioService::setEnvirommentMusicRelativePath(const char* path)
{
    return assignUnlessNull(m_environmentPath, path);
}

IAudioPlayer* CAudioService::getEnvirommentMusicPlayer()
{
    CFrameworkObjectFactory* const factory = getEngine()->getFrameworkFactory();
    if (!m_environmentPlayer && factory)
        m_environmentPlayer = factory->createAudioPlayer();
    return m_environmentPlayer;
}
}
