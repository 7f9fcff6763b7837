#include "Engine/Render/SpriteBatcher.h"
#include "Tests/Play/Day.h"
#include "Tests/Play/GameProcess.h"
#include "Tests/Play/Liar.h"
#include "Tests/Play/Monkey.h"
#include "Tests/Play/Reloads.h"

#include <gtest/gtest.h>
#include <jni.h>

#include <cstdlib>
#include <ctime>
#include <string>
#include <string_view>

/// Says that Java's native methods stand in the program itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad_meadowrun(JavaVM*, void*)
{
    return JNI_VERSION_1_8;
}

namespace
{
/// A play that is run by hand, and then alone.
template <class T> void addPlay(const std::string& suite, const std::string& name, const T& play)
{
    struct Play : testing::Test
    {
        explicit Play(const T& toPlay) : play(toPlay) {}
        void TestBody() override { play.play(); }
        const T play;
    };
    testing::RegisterTest(suite.c_str(), name.c_str(), nullptr, nullptr, __FILE__, __LINE__,
                          [play]() -> testing::Test* { return new Play(play); });
    testing::GTEST_FLAG(filter) = suite + ".*";
}
}

/// The plays, or the game of one of them.
int main(int argc, char** argv)
{
    if (argc > 1 && std::string_view(argv[1]) == "--game")
    {
        // The plays are drawn without a graphics card.
        engine::SpriteBatcher::instance()->takeSingleTextures();
        return GameProcess::serve(argc, argv);
    }
    // The server lives here, and its days begin when the game's do.
    setenv("TZ", "UTC", 1);
    tzset();
    testing::InitGoogleTest(&argc, argv);
    const std::string_view kind = argc > 2 ? argv[1] : "";
    if (kind == "--monkey" && argc > 3)
        addPlay("Monkey", std::string("Seed") + argv[2],
                Monkey({static_cast<unsigned>(std::atoi(argv[2])), std::atoi(argv[3]), argc > 4 ? argv[4] : "",
                        argc > 5 && std::string_view(argv[5]) == "trouble"}));
    if (kind == "--liar" && argc > 3)
        addPlay("Liar", std::string("Seed") + argv[2],
                Liar{static_cast<unsigned>(std::atoi(argv[2])), std::atoi(argv[3])});
    if (kind == "--day")
        addPlay("Day", std::string("Seed") + argv[2], Day(static_cast<unsigned>(std::atoi(argv[2]))));
    if (kind == "--reloads")
        addPlay("Reloads", "LeaveNothingBehind", Reloads{std::atoi(argv[2]), argc > 3 ? argv[3] : ""});
    return RUN_ALL_TESTS();
}
