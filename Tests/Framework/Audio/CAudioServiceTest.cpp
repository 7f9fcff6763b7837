#include "Framework/Audio/CAudioService.h"

#include "Engine/Audio/Audio.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Audio/IAudioPlayer.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Wave.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <filesystem>

using namespace Zentik;

namespace
{
/// Notes what happens to the surrounding sounds.
class Player : public IAudioPlayer
{
public:
    static inline std::string notes;

    bool load(const char* path) override
    {
        notes = std::string(path) + ":";
        return true;
    }
    void play() override { notes += "play "; }
    void pause() override { notes += "pause "; }
    void resume() override { notes += "resume "; }
    void stop() override { notes += "stop "; }
};

struct Factory : CFrameworkObjectFactory
{
    IAudioPlayer* createAudioPlayer() override { return new Player; }
};

class CAudioServiceTest : public testing::Test
{
protected:
    CAudioServiceTest()
    {
        services.setObjectFactory(engine::Ref<Factory>::adopt(new Factory));
        services.getResourceManager()->setBuiltInRootPath((folder + "packaged").c_str());
        std::filesystem::create_directories(folder + "packaged/music");
        engine::Files::replace(folder + "packaged/music/moo.wav", secondOfSilence());
        audio->setBackgroudMusicRelativePath("moo.wav");
        audio->setEnvirommentMusicRelativePath("/wind.mp3");
    }
    ~CAudioServiceTest() override
    {
        audio->stop();
        store->setBool(backgroundKey, true);
        store->setBool(effectKey, true);
    }

    static constexpr const char* backgroundKey = "Audio_Background_Enabled";
    static constexpr const char* effectKey = "Audio_Effect_Enabled";
    const std::string folder = engine::Files::getWritablePath();
    engine::UserDefaults* const store = engine::UserDefaults::instance();
    Services services;
    CAudioService* const audio = services.getAudioService();
};
}

TEST_F(CAudioServiceTest, MusicFollowsItsSwitch)
{
    audio->start();
    EXPECT_TRUE(Mix_PlayingMusic());
    EXPECT_EQ(Player::notes, "/wind.mp3:play ");

    audio->turningBackground(false);
    EXPECT_FALSE(Mix_PlayingMusic());
    EXPECT_TRUE(store->getBool(backgroundKey, true));
    audio->pauseFromEngine();
    EXPECT_FALSE(store->getBool(backgroundKey, true));
    Player::notes.clear();
    audio->resumeFromeEngine();
    EXPECT_EQ(Player::notes, "");

    audio->turningBackground(true);
    EXPECT_TRUE(Mix_PlayingMusic());
    EXPECT_TRUE(store->getBool(backgroundKey, false));
    audio->pause();
    EXPECT_TRUE(Mix_PausedMusic());
    audio->resume();
    EXPECT_FALSE(Mix_PausedMusic());
    EXPECT_EQ(Player::notes, "/wind.mp3:play pause resume ");
}

TEST_F(CAudioServiceTest, EffectsFollowTheirSwitch)
{
    const unsigned cow = audio->playEffect("moo.wav", true);
    EXPECT_NE(cow, CAudioService::nothingPlayed);
    EXPECT_NE(audio->playEffectByPath((folder + "packaged/music/moo.wav").c_str(), true), CAudioService::nothingPlayed);
    audio->stopEffect(cow);
    EXPECT_EQ(Mix_Playing(-1), 1);
    for (const char* const name : {"missing.wav", "", static_cast<const char*>(nullptr)})
        EXPECT_EQ(audio->playEffect(name), CAudioService::nothingPlayed);

    audio->turningEffect(true);
    EXPECT_EQ(Mix_Playing(-1), 0);
    EXPECT_EQ(audio->playEffect("moo.wav"), CAudioService::nothingPlayed);
    EXPECT_FALSE(std::unique_ptr<CAudioService>(CAudioService::create())->getIsAudioEffectEnabled());
}
