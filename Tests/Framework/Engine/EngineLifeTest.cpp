/*
 * Runs the engine through two lives, each in a process of its own, to show that the second finds
 * what the first saved. Both use one folder, named by an environment variable, and set up their
 * services alike through compose. The parent sees only the exit code, so live turns failed
 * expectations into a code other than 0. A life also checks that the threads its services began
 * have ended.
 */
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Serialize/IDataObject.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Wave.h"

#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>
#include <thread>

using namespace Zentik;

namespace
{
constexpr const char* folderVariable = "MEADOWRUN_LIFE_FOLDER";

using Threads = std::set<std::string>;

/// The game's own threads but for earlier ones. Those of Java and of the sound device give themselves names, but only
/// when they first run.
Threads threadsSince(const Threads& earlier)
{
    const auto nameOf = [](const std::filesystem::path& thread)
    {
        std::string name;
        std::getline(std::ifstream(thread / "comm"), name);
        return name;
    };
    const std::string own = nameOf("/proc/self");
    Threads threads;
    // On Linux a new thread starts with the name of the one that made it, so a name equal to that
    // of the process marks the game's own. A thread that ends before its name is read yields an
    // empty name and is left out.
    for (const auto& thread : std::filesystem::directory_iterator("/proc/self/task"))
        if (nameOf(thread.path()) == own && !earlier.contains(thread.path().filename()))
            threads.insert(thread.path().filename());
    return threads;
}

/// A thread is still listed for a moment after it has been joined.
bool endSince(const Threads& earlier)
{
    // The limit turns a thread that never ends into a failure instead of an endless wait.
    const auto limit = std::chrono::steady_clock::now() + std::chrono::minutes(2);
    while (!threadsSince(earlier).empty())
    {
        if (std::chrono::steady_clock::now() > limit)
            return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}

/// Folders and services as the game sets them up.
void compose(CEngine& engine)
{
    const std::string& root = engine.getAppContext()->getCachePath();
    EXPECT_TRUE(engine.getDefaultLogger()->setCacheRootPath((root + "/Log").c_str()));
    EXPECT_TRUE(engine.getConfigurationManager()->setCacheRootPath((root + "/Config").c_str()));
    EXPECT_TRUE(engine.getSettingManager()->setCacheRootPath((root + "/Resources/settings_conf").c_str()));
    engine.getConfigurationManager()->get("store")->init("storeData.plist");
    // In the first life the music is written only after this, by playFirstTime, so a path to a
    // file that does not exist yet must be accepted.
    engine.getAudioService()->setBackgroudMusicRelativePath((root + "/music.wav").c_str());
    engine.start();
}

void comeAndGo(CEngine& engine)
{
    engine.pause();
    engine.resume();
    engine.stop();
}

void playFirstTime(CEngine& engine)
{
    const std::string root = engine.getAppContext()->getCachePath();
    EXPECT_EQ(engine.getDeviceContext()->getPlatformName(), "android");
    EXPECT_FALSE(engine.getDeviceContext()->getDeviceModel().empty());

    CConfiguration* const store = engine.getConfigurationManager()->get("store");
    // No data of version 7 is stored yet, so an update is due. After the save the second life
    // names the same version and expects none.
    store->setRemoteVersion("7");
    EXPECT_TRUE(store->isNeedUpdate());
    EXPECT_TRUE(store->save("seeds", 5));
    // Goes where the setting manager finds it in the next life: the name ad stands for ad/ad.json,
    // and the values are read from inside data.
    const std::string settings = R"({"data": {"shown": 3}})";
    engine.getFileManager()->createDirectoryAtPath((root + "/Resources/settings_conf/ad").c_str());
    EXPECT_TRUE(engine.getFileManager()->writeToFile((root + "/Resources/settings_conf/ad/ad.json").c_str(),
                                                     settings.data(), settings.size()));

    std::ofstream(root + "/music.wav", std::ios::binary) << secondOfSilence();
    engine.getAudioService()->start();
    EXPECT_NE(engine.getAudioService()->playEffectByPath((root + "/music.wav").c_str()), CAudioService::nothingPlayed);
    // Only the effects are switched off. In the next life the music must still be on, which tells
    // a kept choice from one switch for both.
    engine.getAudioService()->turningEffect(false);
}

void playAgain(CEngine& engine)
{
    CConfiguration* const store = engine.getConfigurationManager()->get("store");
    store->setRemoteVersion("7");
    EXPECT_FALSE(store->isNeedUpdate());
    std::vector<char> bytes;
    EXPECT_TRUE(store->load(bytes));
    // Five bytes were saved but six come back, the last a closing zero. The length 6 takes the
    // zero of the literal into the comparison.
    EXPECT_EQ(std::string(bytes.begin(), bytes.end()), std::string("seeds", 6));

    IDataObject* const ad = engine.getSettingManager()->get("ad");
    ASSERT_TRUE(ad);
    EXPECT_EQ(ad->getInt32("shown", 0), 3);
    EXPECT_FALSE(engine.getAudioService()->getIsAudioEffectEnabled());
    EXPECT_TRUE(engine.getAudioService()->getIsAudioBackgroundEnabled());
}

/// One life of the program, in a process of its own. Its end also looks for leaks.
[[noreturn]] void live(void (*play)(CEngine&))
{
    // Has to come before setRoots. Afterwards the same path would lead to the shared folder, and
    // the second life would lose what the first has saved.
    std::filesystem::remove_all(engine::Files::getWritablePath());
    engine::Files::setRoots(engine::Files::getResourcePath(), std::getenv(folderVariable));
    {
        const JavaMachine java;
        // Counted before the services exist, so that only threads begun after this are expected to
        // end.
        const Threads threads = threadsSince({});
        {
            Services services;
            compose(services);
            // Shows that the count sees the threads at all. Otherwise endSince would succeed
            // without having checked anything.
            EXPECT_FALSE(threadsSince(threads).empty());
            play(services);
            comeAndGo(services);
        }
        EXPECT_TRUE(endSince(threads));
    }
    // The exit does not destroy the locals of this function, so the blocks above have already
    // ended the services and then the Java side. The code is 1 after a failed expectation.
    std::exit(testing::Test::HasFailure());
}
}

TEST(EngineLifeDeathTest, KeepsWhatWasSavedOverARestart)
{
    // In this style the child starts the program anew and runs this test up to its own life,
    // instead of being a copy of a process that may have threads.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const std::string folder = engine::Files::getWritablePath() + "life";
    std::filesystem::create_directory(folder);
    // The 0 keeps a value that is already set. The child passes this line too and must stay with
    // the folder inherited from its parent, not the one it has just named itself.
    setenv(folderVariable, folder.c_str(), 0);

    EXPECT_EXIT(live(playFirstTime), testing::ExitedWithCode(0), "");
    EXPECT_EXIT(live(playAgain), testing::ExitedWithCode(0), "");
    unsetenv(folderVariable);
    std::filesystem::remove_all(folder);
}
