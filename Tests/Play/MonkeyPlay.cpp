/*
 * Short plays of the monkey with fixed seeds, so that they draw the same steps on every run:
 * plain, as a newcomer and with a troubled server.
 */
#include "Tests/Play/Monkey.h"

#include <gtest/gtest.h>

// Longer ones are played by hand, see CONTRIBUTING.md.

TEST(MonkeyPlay, FindsNothingOnTheSampleFarm)
{
    Monkey({.seed = 1, .steps = 1000}).play();
}

TEST(MonkeyPlay, FindsNothingAsANewcomer)
{
    Monkey({.seed = 2, .steps = 600, .farmChanges = R"({"server": {"newcomer": true}})"}).play();
}

TEST(MonkeyPlay, FindsNothingWhileTheServerIsInTrouble)
{
    Monkey({.seed = 3, .steps = 600, .isServerInTrouble = true}).play();
}
