/*
 * Plays the layout editor from the tools menu to the layout in use. The first layout is changed
 * and saved, then the second, and at last the second is put to use. In between, placeOf reads the
 * saved farm, which shows when an edit reaches the farm itself.
 */
#include "Game/HUD/HUDTag.h"
#include "Game/Map/GameMapState.h"
#include "Game/MapObject/Popups/MoveRingTags.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
enum Object : int
{
    Fountain = 1,
    Bench = 2
};
// Both objects share an itemid, so only the oid tells them apart; it has to match the enum above.
constexpr const char* twoObjects = R"({"map": {"map": [{"oid": 1, "itemid": 2403, "x": 20, "y": 20},
    {"oid": 2, "itemid": 2403, "x": 26, "y": 26}]}})";

/// By the way that a player takes.
void openLayouts(Player& player)
{
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::move);
    player.pass(1s);
    player.tap(HUDTag::mapEditor);
    player.pass(1s);
}

void openEditor(Player& player)
{
    player.tap("Edit");
    player.pass(1s);
}

/// Each point is a tile or so to the right of the last one.
void carry(Player& player, int object, float toTheRight)
{
    // The tap selects the object, the drag starts where it now stands on the screen, and the tick
    // confirms. A negative distance carries it to the left.
    player.tapObject(object);
    player.pass(500ms);
    const engine::Point place = player.getPlace(object);
    player.drag({place, place + engine::Point(toTheRight, 0)});
    player.pass(500ms);
    player.tap(MoveRingTag::tick);
    player.pass(500ms);
}

double placeOf(Player& player, int object)
{
    const Json objects = player.getFarm()["map"]["map"];
    // The loop ends at the first index that holds nothing. An object that isn't on the map gives
    // -1.
    for (int i = 0; const Json each = objects[i]; ++i)
        if (each["oid"] == object)
            return each["x"].number();
    return -1;
}
}

TEST(EditorPlay, LaysOutTheFarmTwiceAndChangesBetweenBoth)
{
    Player player(twoObjects);
    openLayouts(player);
    player.look("layouts");
    openEditor(player);
    player.look("editor");
    carry(player, Fountain, 120);
    player.tapObject(Bench);
    player.pass(500ms);
    player.look("editor-selected");
    player.tap(MoveRingTag::cross);
    player.tap("Save");
    player.waitFor("Farm Layouts");
    player.pass(1s);
    player.look("layouts-saved");
    const double first = placeOf(player, Fountain);
    // Going right on the screen lowers x, so 120 to the right ends below 20, and 240 to the left
    // in the second layout ends above this place.
    EXPECT_LT(first, 20);

    player.tap(640, 350); // the second layout
    player.pass(500ms);
    openEditor(player);
    carry(player, Fountain, -240);
    player.look("editor-second");
    player.tap("Save");
    player.waitFor("Farm Layouts");
    EXPECT_EQ(placeOf(player, Fountain), first) << "the farm itself stays as it is";

    player.tap(640, 350);
    player.pass(500ms);
    player.tap("Use");
    player.pass(2s);
    player.waitForFarm();
    EXPECT_GT(placeOf(player, Fountain), first);
    // The bench was only selected and let go with the cross, so it keeps its x in both layouts.
    EXPECT_EQ(placeOf(player, Bench), 26);
}
