/*
 * Pinches the view of a new farm and keeps a picture of it.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(RoadsPlay, ShowsPathsAndAPondWithDucks)
{
    Player player;
    player.pinch(640, 520, 2);
    player.pass(1s);
    player.look("roads-pond");
}
