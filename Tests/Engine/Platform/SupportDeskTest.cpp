/*
 * Checks that a session opened before its listener registers ends once, and only after frames run.
 */
#include "Engine/Platform/SupportDesk.h"

#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(SupportDesk, EndsASessionForWhoRegistersAfterOpeningIt)
{
    static int ended;
    // A static outlasts a repeated run of the test.
    ended = 0;
    Stage stage;
    SupportDesk::showFAQs();
    SupportDesk::registerSessionDelegates(nullptr, [] { ++ended; });
    EXPECT_EQ(ended, 0);
    stage.run(2);
    EXPECT_EQ(ended, 1);
    SupportDesk::registerSessionDelegates(nullptr, nullptr);
}
