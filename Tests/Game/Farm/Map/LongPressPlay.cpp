/*
 * Checks that resting a finger on an object picks it up, while the same finger moving at once only
 * shifts the camera. The mode of the map tells the two apart, and the saved farm shows that the
 * object has moved.
 */
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr engine::Point aside(60, 30); ///< pixels

int mapState(Player& player)
{
    return player.ask([] { return mapOnScreen()->getState(); });
}

/// The finger rests on the object for a second, and then goes aside.
void holdAndDrag(Player& player, int objectId)
{
    // The repeated points keep the finger still for about a second, and only the last point moves
    // it.
    constexpr int steps = 7; ///< of a sixth of a second each
    std::vector<engine::Point> way(steps, player.getPlace(objectId));
    way.push_back(way.back() + aside);
    player.drag(way);
}
}

TEST(LongPressPlay, PicksUpWhatTheFingerRestsOn)
{
    constexpr int snail = 2422; // with grass beside it
    Player player;
    player.pass(1s);
    const Json before = player.findObject(snail);
    const int id = static_cast<int>(before["oid"].number());

    const engine::Point place = player.getPlace(id);
    // The same direction without the rest, so the map must stay in its normal mode.
    player.drag({place, place + aside, place + aside + aside});
    EXPECT_EQ(mapState(player), GameMapState_normal) << "that moves the camera";

    holdAndDrag(player, id);
    player.look("long-press");
    EXPECT_EQ(mapState(player), GameMapState_move);
    // The object is only in hand until the tick is pressed, which places it and ends the mode.
    player.tap(MoveRingTag::tick);
    player.saved("move_object");
    EXPECT_NE(player.findObject(snail)["y"].number(), before["y"].number());
    EXPECT_EQ(mapState(player), GameMapState_normal);
}
