#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/Editor/MapEditChooseMirror.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Host/GameServer.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"
#include "Tests/Support/GridCheck.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace std::chrono_literals;

namespace
{
enum Object : int
{
    Fountain = 1,
    Bench = 2
};
const std::string twoObjects = meadowAround(R"({"oid": 1, "itemid": 2403, "x": 20, "y": 20},
    {"oid": 2, "itemid": 2403, "x": 26, "y": 26})");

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

/// In the list, by its number.
void tapLayout(Player& player, int number)
{
    constexpr int first = 6;
    tapIn<MapEditChooseMirror>(player, first + number - 1);
}

void openEditor(Player& player)
{
    player.tap("Edit");
    player.pass(1s);
}

/// Each point is a tile or so to the right of the last one.
void carry(Player& player, int object, float toTheRight)
{
    player.tapObject(object);
    player.pass(500ms);
    const engine::Point place = player.getPlace(object);
    player.drag({place, place + engine::Point(toTheRight, 0)});
    player.pass(500ms);
    player.tap(MoveRingTag::tick);
    player.pass(500ms);
}

// Buttons of the editor
constexpr int TapToLift = 1113;
constexpr int RemoveAll = 1114;
constexpr int PlaceMany = 12345;
constexpr int StoreNow = 4321;

/// What waits first in the strip.
void tapFirstWaiting(Player& player)
{
    tapNode(player,
            []
            {
                auto* const strip = findVisible<engine::ScrollView>(findVisible<MapEditPanel>());
                return findVisible<engine::Label>(strip);
            });
}

/// All that stands there, what can't be seen or tapped with a mark.
std::string lookAtFarm()
{
    GameMap* const map = mapOnScreen();
    std::map<int, std::string> objects;
    for (AreaBase* const object : map->getObjects())
    {
        const MapPosition tile = object->getPosAtServerMap();
        const AreaItem* const cell = map->getAreaItemInHashMap(tile.x, tile.y);
        const bool isThere = cell && (cell->areaBase || cell->tree || cell->waterModeObj || cell->greenHouse);
        objects[object->getObjectId()] = std::to_string(object->getObjectId()) + " at " + std::to_string(tile.x) + "," +
                                         std::to_string(tile.y) + (object->m_areaData->getFlipped() ? " flipped" : "") +
                                         (object->isVisible() ? "" : " hidden") + (isThere ? "" : " untouchable") +
                                         "\n";
    }
    std::string text;
    for (const auto& [objectId, line] : objects)
        text += line;
    return text + findGridFault(*map);
}

double placeOf(Player& player, int object)
{
    const Json objects = player.getFarm()["map"]["map"];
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
    player.waitFor("Farm layouts");
    player.pass(1s);
    player.look("layouts-saved");
    const double first = placeOf(player, Fountain);
    EXPECT_LT(first, 20);

    player.tap("Copy");
    player.pass(500ms);
    player.look("layouts-copying");
    tapLayout(player, 3);
    player.tap("OK");
    player.pass(1s);
    player.look("layouts-copied");
    EXPECT_EQ(player.getFarm()["server"]["layouts"]["first"]["3"]["map"]["1"]["x"].number(), first);

    tapLayout(player, 2);
    player.pass(500ms);
    openEditor(player);
    carry(player, Fountain, -240);
    player.look("editor-second");
    player.tap("Save");
    player.waitFor("Farm layouts");
    EXPECT_EQ(placeOf(player, Fountain), first) << "the farm itself stays as it is";

    tapLayout(player, 2);
    player.pass(500ms);
    player.tap("Use");
    player.pass(2s);
    player.waitForFarm();
    EXPECT_GT(placeOf(player, Fountain), first);
    EXPECT_EQ(placeOf(player, Bench), 26);
}

TEST(EditorPlay, NoWayOutLosesAnything)
{
    Player player;
    openLayouts(player);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    openEditor(player);
    player.tap(RemoveAll);
    player.tap("OK");
    player.pass(1s);
    tapFirstWaiting(player);
    player.pass(1s);
    player.look("editor-placing");
    player.tap(PlaceMany);
    player.pass(1s);
    player.look("editor-placing-many");
    player.tap("Cancel");
    player.tap("OK");
    player.waitFor("Farm layouts");
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openEditor(player);
    player.tap("Start anew");
    player.tap(TapToLift);
    player.pass(1s);
    player.tapObject(static_cast<int>(player.findObject(93)["oid"].number())); // the greenhouse
    player.pass(1s);
    player.look("editor-lifted");
    player.restart();
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openLayouts(player);
    openEditor(player);
    player.look("editor-broke-off");
    player.tap("Go on");
    player.pass(1s);
    player.look("editor-taken-up");
    EXPECT_NE(player.ask([] { return lookAtFarm(); }), farm);
    tapFirstWaiting(player);
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.look("editor-placed");
    player.tap("Cancel");
    player.tap("OK");
    player.waitFor("Farm layouts");
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);
}

TEST(EditorPlay, ARefusedLayoutCanBeTakenUpAgain)
{
    Player player(twoObjects);
    player.expectInLog("ErrorCode: 1030006");
    openLayouts(player);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    openEditor(player);
    carry(player, Fountain, 120);
    const char* const refusal = R"({"errorinfo": [{"method": "saveMapedit", "message": "not now"}]})";
    player.getServer().answer("/mobilegateway.php", {.status = 200, .body = refusal});
    player.tap("Save");
    player.waitFor("Reload");
    player.pass(1s);
    player.getServer().answer("/mobilegateway.php", {.times = 0});
    player.tap("Reload");
    player.pass(2s);
    player.waitForFarm();
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openLayouts(player);
    openEditor(player);
    player.tap("Go on");
    player.pass(1s);
    player.tap("Save");
    player.waitFor("Farm layouts");
    EXPECT_LT(placeOf(player, Fountain), 20);
}

TEST(EditorPlay, WhatHasNoPlaceInALayoutGetsOneBeforeItIsUsed)
{
    // The bench has come since the second layout was saved, in which the fountain stands in its place.
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2403, "x": 20, "y": 20},
        {"oid": 2, "itemid": 2403, "x": 26, "y": 26}]},
        "server": {"layouts": {"first": {"2": {"map": {"1": {"x": 26, "y": 26, "f": 0}}, "house": {}}}}}})");
    openLayouts(player);
    tapLayout(player, 2);
    player.pass(500ms);
    player.tap("Use");
    player.waitFor("Something has no place");
    player.pass(1s);
    player.look("editor-conflict");
    tapFirstWaiting(player);
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.tap("Save");
    player.waitFor("Farm layouts");
    tapLayout(player, 2);
    player.pass(500ms);
    player.tap("Use");
    player.pass(2s);
    player.waitForFarm();
    EXPECT_EQ(placeOf(player, Fountain), 26);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    EXPECT_EQ(std::count(farm.begin(), farm.end(), '\n'), 2) << farm;
    EXPECT_EQ(farm.find("untouchable"), std::string::npos) << farm;
}

TEST(EditorPlay, WhatStandsOnTopOfEachOtherIsSortedOutAtTheStart)
{
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2403, "x": 20, "y": 20},
        {"oid": 2, "itemid": 2403, "x": 21, "y": 21}, {"oid": 3, "itemid": 1, "x": 30, "y": 20},
        {"oid": 4, "itemid": 1, "x": 31, "y": 21}]}, "mobile_game_config": {"load_collision_check": 1}})");
    player.pass(2s);
    player.look("editor-overlaps");
    player.tap("Other layout"); // where it is no better
    player.pass(2s);
    player.waitForFarm();
    player.pass(2s);
    EXPECT_EQ(player.getFarm()["cur_mirror"], 2);
    player.pass(5s); // until the banner no longer covers the tick
    tapFirstWaiting(player);
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    tapFirstWaiting(player);
    player.pass(1s);
    player.tap(MoveRingTag::sell);
    player.tap("OK");
    player.pass(2s);
    // That was the last one, so the layout is saved, and the farm goes on.
    const std::string farm = player.ask([] { return lookAtFarm(); });
    EXPECT_EQ(std::count(farm.begin(), farm.end(), '\n'), 3) << farm;
    EXPECT_EQ(farm.find("untouchable"), std::string::npos) << farm;
    EXPECT_EQ(placeOf(player, Bench), 17);
    EXPECT_EQ(player.saved("remove_batch_object")["objects"][0]["oids"][0], "4");
    EXPECT_EQ(placeOf(player, 4), -1);
}

TEST(EditorPlay, StoresAndSellsWhenTheLayoutIsSaved)
{
    enum Object : int
    {
        Fountain = 1,
        Pond = 3,
        Plot = 4
    };
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2403, "x": 14, "y": 20},
        {"oid": 2, "itemid": 30005, "x": 34, "y": 24, "upgrade_level": 1},
        {"oid": 3, "itemid": 39999, "x": 20, "y": 20}, {"oid": 4, "itemid": 1, "x": 20, "y": 30}]}})");
    openLayouts(player);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    const auto mark = [&player]
    {
        player.tapObject(Pond);
        player.pass(500ms);
        player.tap(MoveRingTag::store);
        player.pass(500ms);
        player.tapObject(Plot);
        player.pass(500ms);
        player.tap(MoveRingTag::soilSell);
        player.pass(500ms);
    };
    openEditor(player);
    mark();
    player.tap("Cancel");
    player.tap("OK");
    player.waitFor("Farm layouts");
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openEditor(player);
    player.tap("Go on"); // what was marked still is
    player.pass(1s);
    player.tapObject(Fountain);
    player.pass(500ms);
    player.look("editor-store");
    player.tap(StoreNow);
    player.pass(1s);
    player.tap("Save");
    player.waitFor("Farm layouts");
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), "2 at 34,24\n");
    player.restart();
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), "2 at 34,24\n");
    const Json house = player.getFarm()["map"]["house"];
    EXPECT_TRUE(house["surface"]["3"]);
    EXPECT_TRUE(house["decoration"]["1"]);
    EXPECT_EQ(placeOf(player, Plot), -1);
}
