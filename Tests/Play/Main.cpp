#include "Tests/Play/GameProcess.h"

#include <gtest/gtest.h>
#include <jni.h>

#include <string_view>

/// Says that Java's native methods stand in the program itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad_meadowrun(JavaVM*, void*)
{
    return JNI_VERSION_1_8;
}

/// The plays, or the game of one of them.
int main(int argc, char** argv)
{
    if (argc > 1 && std::string_view(argv[1]) == "--game")
        return GameProcess::serve(argc, argv);
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}
