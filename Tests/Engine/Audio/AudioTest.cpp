/*
 * Drives the shared audio player and asks SDL_mixer itself how many channels play, whether music
 * plays and whether the device is open. The player is a single instance that outlives each test,
 * so the fixture puts a playable and an unreadable file into the writable folder beforehand and
 * ends the audio afterwards.
 */
#include "Engine/Audio/Audio.h"

#include "Engine/Files/Files.h"
#include "Tests/Support/Wave.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <set>

using namespace engine;

namespace
{
class AudioTest : public testing::Test
{
protected:
    AudioTest()
    {
        Files::replace("moo.wav", secondOfSilence());
        Files::replace("broken.mp3", "moo");
    }
    ~AudioTest() override { audio->end(); }

    Audio* const audio = Audio::instance();
    const std::string moo = Files::getWritablePath() + "moo.wav";
    const std::string broken = Files::getWritablePath() + "broken.mp3";
};
}

TEST_F(AudioTest, PlaysManyEffectsBesideTheMusicUntilTheEnd)
{
    audio->playMusic(moo, true);
    const unsigned first = audio->playEffect(moo, true);
    const unsigned second = audio->playEffect(moo, true);
    EXPECT_EQ(Mix_Playing(-1), 2);
    audio->stopEffect(first);
    // The first effect is already gone and nothingPlayed names none, so neither call may touch the
    // second effect.
    audio->stopEffect(first);
    audio->stopEffect(Audio::nothingPlayed);
    EXPECT_EQ(Mix_Playing(-1), 1);

    const unsigned third = audio->playEffect(moo, true);
    // The third effect may have taken over the channel of the first, yet the old id must not stop
    // it.
    audio->stopEffect(first);
    EXPECT_EQ(Mix_Playing(-1), 2);
    audio->pauseAllEffects();
    // Mix_Playing also counts channels that are merely paused, so zero asks for more than
    // Mix_Pause.
    EXPECT_EQ(Mix_Playing(-1), 0);
    Files::replace("next.wav", secondOfSilence());
    audio->preloadMusic(Files::getWritablePath() + "next.wav");
    EXPECT_TRUE(Mix_PlayingMusic());

    audio->end();
    // After end() an old id and a resume have no effect, and the next playEffect() starts the
    // player again.
    audio->stopEffect(third);
    audio->resumeMusic();
    const unsigned fourth = audio->playEffect(moo, true);
    EXPECT_EQ(Mix_Playing(-1), 1);
    EXPECT_FALSE(Mix_PlayingMusic());
    EXPECT_EQ(std::set({first, second, third, fourth, Audio::nothingPlayed}).size(), 5u);
}

TEST_F(AudioTest, CopiesThatBeginTogetherAreOneSound)
{
    for (int i = 0; i < 60; ++i)
        audio->playEffect(moo, false);
    EXPECT_LT(Mix_Playing(-1), 10) << "one, or a few on a busy machine";
}

TEST_F(AudioTest, MissingAndBrokenFilesAreSilence)
{
    for (const std::string& path : {std::string("missing.mp3"), broken})
    {
        // Good music plays first, so that silence afterwards proves the bad file replaced it.
        audio->playMusic(moo, true);
        audio->playMusic(path, true);
        audio->preloadEffect(path);
        EXPECT_EQ(audio->playEffect(path, false), Audio::nothingPlayed);
        EXPECT_FALSE(Mix_PlayingMusic());
    }
}

TEST_F(AudioTest, LetsThePhoneSleepAndGoesOnWithTheMusic)
{
    audio->playMusic(moo, true);
    Mix_SetMusicPosition(0.5);
    audio->pauseMusic();
    audio->sleep();
    EXPECT_FALSE(Mix_QuerySpec(nullptr, nullptr, nullptr)) << "the device is still open";
    audio->wake();
    // The music was paused before the sleep, yet wake() is expected to set it playing.
    EXPECT_TRUE(Mix_PlayingMusic() && !Mix_PausedMusic());
}

TEST_F(AudioTest, AnswersAsUsualWithoutADevice)
{
    // The variable must be set for the run, as a std::string cannot be built from null.
    const std::string driver = std::getenv("SDL_AUDIODRIVER");
    setenv("SDL_AUDIODRIVER", "nosuchdriver", 1);
    const unsigned first = audio->playEffect(moo, true);
    EXPECT_NE(first, Audio::nothingPlayed);
    EXPECT_NE(first, audio->playEffect(moo, true));
    EXPECT_EQ(audio->playEffect("missing.mp3", true), Audio::nothingPlayed);
    audio->playMusic(moo, true);
    audio->stopEffect(first);
    audio->stopAllEffects();
    audio->stopMusic();
    setenv("SDL_AUDIODRIVER", driver.c_str(), 1);
}
