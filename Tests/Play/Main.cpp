#include "Tests/Play/GameProcess.h"
#include "Tests/Play/Monkey.h"

#include <gtest/gtest.h>
#include <jni.h>

#include <cstdlib>
#include <string>
#include <string_view>

/// Says that Java's native methods stand in the program itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad_meadowrun(JavaVM*, void*)
{
    return JNI_VERSION_1_8;
}

namespace
{
/// "--monkey SEED STEPS [CHANGES]" is a play of its own.
void addMonkey(int argc, char** argv)
{
    const Monkey monkey({static_cast<unsigned>(std::atoi(argv[2])), std::atoi(argv[3]), argc > 4 ? argv[4] : ""});
    struct Play : testing::Test
    {
        explicit Play(const Monkey& who) : monkey(who) {}
        void TestBody() override { monkey.play(); }
        const Monkey monkey;
    };
    const std::string name = std::string("Seed") + argv[2];
    testing::RegisterTest("Monkey", name.c_str(), nullptr, nullptr, __FILE__, __LINE__,
                          [monkey]() -> testing::Test* { return new Play(monkey); });
    testing::GTEST_FLAG(filter) = "Monkey.*";
}
}

/// The plays, or the game of one of them.
int main(int argc, char** argv)
{
    if (argc > 1 && std::string_view(argv[1]) == "--game")
        return GameProcess::serve(argc, argv);
    testing::InitGoogleTest(&argc, argv);
    if (argc > 3 && std::string_view(argv[1]) == "--monkey")
        addMonkey(argc, argv);
    return RUN_ALL_TESTS();
}
