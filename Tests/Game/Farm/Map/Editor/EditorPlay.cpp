/*
 * Plays the layout editor as a player does, with taps and drags on a farm that farmAround or the
 * default Player supplies. The way in is openLayouts and then openEditor, which needs the list
 * that the former brings. Results are read from two sides: lookAtFarm tells what the map shows and
 * lets a player tap, while getFarm, saved and placeOf tell what the server has. The waits between
 * the steps belong to them, since the next tap needs what the one before has brought up.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/GameMapEditTypeCell.h"
#include "Game/Farm/Map/Editor/MapEditChooseMirror.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Host/GameServer.h"
#include "Tests/Game/Farm/Map/TilePlace.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"
#include "Tests/Support/GridCheck.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <regex>
#include <set>
#include <sstream>

using namespace std::chrono_literals;

namespace
{
constexpr int fountain = 2403;
constexpr int wheel = 2410;
constexpr int statue = 3004;
constexpr int lantern = 100026;
constexpr int cherryTree = 59;
constexpr int sheep = 36;

/// The number of the farm's only object of an item, or its first one.
int find(Player& player, int itemId)
{
    // The object must exist, since its number is read without a check.
    return static_cast<int>(player.findObject(itemId)["oid"].number());
}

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
    // The entries are counted on from 6, so layout 3 is tapped as 6 + 3 - 1 = 8.
    constexpr int first = 6;
    tapIn<MapEditChooseMirror>(player, first + number - 1);
}

void openEditor(Player& player)
{
    player.tap("Edit");
    player.pass(1s);
}

/// By so many tiles.
void carry(Player& player, int object, int x, int y)
{
    // Only the difference between two tiles' places on the screen counts, so the object needn't
    // stand at 24,24. For x 3 and y 0 it is the way from tile 24,24 to tile 27,24.
    const engine::Point way = getTilePlace(player, 24 + x, 24 + y) - getTilePlace(player, 24, 24);
    player.tapObject(object);
    player.pass(500ms);
    // Asked for after the tap and the wait, so that the drag starts where the object is by then.
    const engine::Point place = player.getPlace(object);
    player.drag({place, place + way});
    player.pass(500ms);
    // Until the tick the object only hovers; the cross would send it back.
    player.tap(MoveRingTag::tick);
    player.pass(500ms);
}

/// What hovers comes there.
void tapTile(Player& player, int x, int y)
{
    // A tile's place is one of its corners, so the point halfway to the next tile along both axes
    // lies inside it.
    const engine::Point middle = (getTilePlace(player, x, y) + getTilePlace(player, x + 1, y + 1)) / 2;
    player.tap(middle.x, middle.y);
}

// Buttons of the editor
constexpr int DragSelect = 1111;
constexpr int BatchSelect = 1112;
constexpr int TapToLift = 1113;
constexpr int RemoveAll = 1114;
constexpr int PlaceMany = 12345;
constexpr int StoreNow = 4321;
constexpr int PinTick = 1;

/// What waits first in the strip.
void tapFirstWaiting(Player& player)
{
    // Takes the first visible label in the panel's scroll view, whatever item that is. With a tab
    // chosen before, it is the first of that tab.
    tapNode(player,
            []
            {
                auto* const strip = findVisible<engine::ScrollView>(findVisible<MapEditPanel>());
                return findVisible<engine::Label>(strip);
            });
}

/// Whether a button for a mode is on, pressed, or both.
constexpr auto lookAtButton = [](int tag)
{
    // The parts of a button have tags made from its own: for 1111, the sprite that is tinted has
    // 11111, and the part that is there only while the mode is on has 11113.
    engine::Node* const button = findTagged(findVisible<MapEditPanel>(), tag);
    const int onFace = tag * 10 + 3;
    // Any tint but white counts as pressed.
    const bool isPressed =
        findTagged<engine::Sprite>(button, tag * 10 + 1)->getColor() != engine::Color3B{255, 255, 255};
    return std::string(findTagged(button, onFace) ? "on" : "off") + (isPressed ? " pressed" : "");
};

/// All that stands there, what can't be seen or tapped with a mark.
std::string lookAtFarm()
{
    GameMap* const map = mapOnScreen();
    // Sorted by number, so that two looks at the same farm give equal texts, in whatever order the
    // map holds its objects.
    std::map<int, std::string> objects;
    for (AreaBase* const object : map->getObjects())
    {
        const MapPosition tile = object->getPosAtServerMap();
        const AreaItem* const cell = map->getAreaItemInHashMap(tile.x, tile.y);
        // The grid cell at the object's own tile must hold something of one of these four kinds,
        // or a tap there would find nothing.
        const bool isThere = cell && (cell->areaBase || cell->tree || cell->waterModeObj || cell->greenHouse);
        objects[object->getObjectId()] = std::to_string(object->getObjectId()) + " at " + std::to_string(tile.x) + "," +
                                         std::to_string(tile.y) + (object->m_areaData->getFlipped() ? " flipped" : "") +
                                         (object->isVisible() ? "" : " hidden") + (isThere ? "" : " untouchable") +
                                         "\n";
    }
    std::string text;
    for (const auto& [objectId, line] : objects)
        text += line;
    // A sound grid adds nothing here, so a comparison with an earlier text also fails when the
    // grid has gone wrong.
    return text + findGridFault(*map);
}

/// The charm that paths and ponds have, where that isn't what they get from all that stands around them.
std::string findCharmFault()
{
    // Has to be read before the recount, as the same getter is asked again after it.
    const int held = RoadController::sharedInstance()->getlandscapeValue();
    CGameMapHelper::updateAllRoadCharmPoint(0);
    const int received = RoadController::sharedInstance()->getlandscapeValue();
    return held == received ? "" : std::to_string(held) + " instead of " + std::to_string(received);
}

long countLines(const std::string& text)
{
    // lookAtFarm ends each object with a line break, so this is the number of objects.
    return std::count(text.begin(), text.end(), '\n');
}

/// As the server keeps it: each object of such a farm where it stands, or in its item's other place. Some items have
/// none.
std::string layoutOf(const std::string& farm, const std::set<int>& without,
                     const std::map<int, engine::Point>& otherPlaces)
{
    // Finds only objects written in exactly this order and spacing, with whole numbers that aren't
    // negative. The groups are number, item, x and y.
    static const std::regex object(R"("oid": (\d+), "itemid": (\d+), "x": (\d+), "y": (\d+))");
    std::ostringstream layout;
    for (std::sregex_iterator found(farm.begin(), farm.end(), object); found != std::sregex_iterator(); ++found)
    {
        const int item = std::stoi((*found)[2]);
        if (without.count(item))
            continue;
        // The other place goes by item and not by object, so it suits items that the farm has
        // once; several would land on the same tile.
        const auto other = otherPlaces.find(item);
        const engine::Point place =
            other != otherPlaces.end() ? other->second : engine::Point(std::stof((*found)[3]), std::stof((*found)[4]));
        // Gives entries such as "2": {"x": 17, "y": 39, "f": 0}, with a comma before each but the
        // first, as nothing has been written by then.
        layout << (layout.tellp() > 0 ? ", " : "") << '"' << (*found)[1] << R"(": {"x": )" << place.x << R"(, "y": )"
               << place.y << R"(, "f": 0})";
    }
    return layout.str();
}

double placeOf(Player& player, int object)
{
    // Goes on until an index has no entry. The result is x alone, so a move along y doesn't show,
    // and -1 means that the object isn't on the map, as after it was sold or stored.
    const Json objects = player.getFarm()["map"]["map"];
    for (int i = 0; const Json each = objects[i]; ++i)
        if (each["oid"] == object)
            return each["x"].number();
    return -1;
}
}

// The first layout is the one in use, so saving it changes the farm at once. The second is saved
// without touching the farm until it is put to use.
TEST(EditorPlay, LaysOutTheFarmTwiceAndChangesBetweenBoth)
{
    Player player(farmAround(""));
    const int moved = find(player, fountain);
    const double before = placeOf(player, moved);
    openLayouts(player);
    player.look("layouts");
    openEditor(player);
    player.pass(1s); // until the hand has come to the help
    player.look("editor");
    carry(player, moved, 3, 0);
    // A selection that is dropped with the cross must not get in the way of saving.
    player.tapObject(find(player, wheel));
    player.pass(500ms);
    player.look("editor-selected");
    player.tap(MoveRingTag::cross);
    player.tap("Save");
    player.waitFor("Farm layouts");
    player.pass(1s);
    player.look("layouts-saved");
    // Asked for after the save, as the later checks compare with the place in the saved first
    // layout and not with the one before the edit.
    const double first = placeOf(player, moved);
    EXPECT_GT(first, before);

    player.tap("Copy");
    player.pass(500ms);
    player.look("layouts-copying");
    tapLayout(player, 3);
    player.tap("OK");
    player.pass(1s);
    player.look("layouts-copied");
    const std::string number = std::to_string(moved);
    // A layout is kept under its number, and in it each object under its own number as text.
    EXPECT_EQ(player.getFarm()["server"]["layouts"]["first"]["3"]["map"][number.c_str()]["x"].number(), first);

    tapLayout(player, 2);
    player.pass(500ms);
    openEditor(player);
    carry(player, moved, 3, 0);
    player.look("editor-second");
    player.tap("Save");
    player.waitFor("Farm layouts");
    EXPECT_EQ(placeOf(player, moved), first) << "the farm itself stays as it is";

    // Saving leads back to the list, where the second layout is chosen again before it is used.
    tapLayout(player, 2);
    player.pass(500ms);
    player.tap("Use");
    player.pass(2s);
    player.waitForFarm();
    // Only now does the farm take the fountain's place from the second layout, where it was
    // carried further along x.
    EXPECT_GT(placeOf(player, moved), first);
}

// Lifts all cherry trees and a mix of other things, sets one down by hand, and then lets the
// editor lay out all waiting trees at once. The charm is checked while much is lifted and again
// after one thing is placed.
TEST(EditorPlay, WhatIsLiftedIsPlacedElsewhereOrInARow)
{
    Player player(farmAround(""));
    const std::vector<int> trees = findObjects(player.getFarm(), cherryTree);
    const std::vector<int> lanterns = findObjects(player.getFarm(), lantern);
    const auto lift = [&player](const std::vector<int>& objects)
    {
        for (const int object : objects)
        {
            // Away from the editor's buttons
            player.ask([](int id) { sceneMoveToNode(CGameMapHelper::getAreaByObjId(id), 0.5f, 0.5f, 0, 0); }, object);
            player.tapObject(object);
            player.pass(500ms);
        }
    };
    openLayouts(player);
    openEditor(player);
    // While this mode is on, one tap on an object takes it off the map into the strip. The second
    // tap on the button below ends the mode, so that later taps on tiles only place things.
    player.tap(TapToLift);
    lift(trees);
    lift({lanterns[0], lanterns[1], find(player, 2431), find(player, 2404), find(player, statue), find(player, wheel),
          find(player, fountain)});
    player.tap(TapToLift);
    player.pass(5s); // the words about it go
    EXPECT_EQ(player.ask([] { return findCharmFault(); }), "");
    tapFirstWaiting(player);
    player.pass(1s);
    tapTile(player, 19, 33);
    player.pass(1s);
    player.look("editor-placing");
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.tap(MoveRingTag::cross); // for the next one
    player.pass(1s);
    EXPECT_EQ(player.ask([] { return findCharmFault(); }), "");

    // An avenue beside the road
    tapNode(player,
            []
            {
                // Counted from 0, so this is the second tab.
                constexpr int trees = 1; // after the tab for all
                return findVisible<GameMapEditTypeCell>(findVisible<MapEditPanel>(), [](GameMapEditTypeCell& tab)
                                                        { return tab.getIndex() == trees; });
            });
    tapFirstWaiting(player);
    player.pass(1s);
    tapTile(player, 29, 25);
    player.pass(1s);
    // From here the waiting trees are laid out together. The first tick settles the area between
    // the pins, the second puts the trees down.
    player.tap(PlaceMany);
    player.pass(1s);
    player.look("editor-placing-many");
    player.tap(PinTick);
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    // Each tree must stand in the row y 24. The word boundary keeps tree 12 from matching in 112,
    // and the line break right after 24 rules out trees that are flipped, hidden or untouchable.
    for (const int tree : trees)
        EXPECT_TRUE(std::regex_search(farm, std::regex("\\b" + std::to_string(tree) + " at \\d+,24\n"))) << farm;
}

TEST(EditorPlay, ASecondFingerPressesNoOtherButton)
{
    Player player(farmAround(""));
    openLayouts(player);
    openEditor(player);
    // Both places are looked up before the tap, so that the fingers come down together, the first
    // on one button and the second on the other.
    player.ask([](const engine::Point& first, const engine::Point& second)
               { return Hands::get().tapTwo(first, second), 0; },
               waitForPlace(player, DragSelect), waitForPlace(player, BatchSelect));
    player.pass(1s);
    // The whole text is compared, so "on pressed" would fail as well: the button must have been
    // let go again.
    EXPECT_EQ(player.ask(lookAtButton, DragSelect), "on");
    EXPECT_EQ(player.ask(lookAtButton, BatchSelect), "off");
}

// Leaves the editor by cancelling with things still hovering, by a restart in the middle of an
// edit, and by cancelling an edit that was taken up again. After each, the farm must read exactly
// as it did before.
TEST(EditorPlay, NoWayOutLosesAnything)
{
    Player player;
    openLayouts(player);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    openEditor(player);
    // Asks first, hence the OK.
    player.tap(RemoveAll);
    player.tap("OK");
    player.pass(1s);
    tapFirstWaiting(player);
    player.pass(1s);
    // Cancels in the middle of placing many, when objects are neither on the map nor simply
    // waiting in the strip.
    player.tap(PlaceMany);
    player.pass(1s);
    player.tap("Cancel");
    player.tap("OK");
    player.waitFor("Farm layouts");
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openEditor(player);
    // The cancelled edit is still offered when the editor opens, so it is turned down here to
    // begin with the farm as it is.
    player.tap("Start anew");
    player.tap(TapToLift);
    player.pass(1s);
    player.tapObject(static_cast<int>(player.findObject(93)["oid"].number())); // the greenhouse
    player.pass(1s);
    player.look("editor-lifted");
    // Nothing was saved, so the farm comes back whole, greenhouse included, while the edit itself
    // outlives the restart and is offered below.
    player.restart();
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openLayouts(player);
    openEditor(player);
    player.look("editor-broke-off");
    player.tap("Go on");
    player.pass(1s);
    player.look("editor-taken-up");
    // The greenhouse is lifted again, which proves that the edit was really taken up.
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
    Player player(farmAround(""));
    // The refusal below puts this code into the log, so the player is told to expect it.
    player.expectInLog("ErrorCode: 1030006");
    const int moved = find(player, fountain);
    const double before = placeOf(player, moved);
    openLayouts(player);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    openEditor(player);
    carry(player, moved, 3, 0);
    // The request itself succeeds with status 200; only the body says that the save was refused.
    const char* const refusal = R"({"errorinfo": [{"method": "saveMapedit", "message": "not now"}]})";
    player.getServer().answer("/mobilegateway.php", {.status = 200, .body = refusal});
    player.tap("Save");
    player.waitFor("Reload");
    player.pass(1s);
    // With zero times the refusal no longer applies. That has to come before the reload, whose
    // requests need the server's own answers.
    player.getServer().answer("/mobilegateway.php", {.times = 0});
    player.tap("Reload");
    player.pass(2s);
    player.waitForFarm();
    // The refused save has left the farm untouched, yet the edit is offered again below.
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), farm);

    openLayouts(player);
    openEditor(player);
    player.tap("Go on");
    player.pass(1s);
    player.tap("Save");
    player.waitFor("Farm layouts");
    EXPECT_GT(placeOf(player, moved), before);
}

TEST(EditorPlay, WhatHasNoPlaceInALayoutGetsOneBeforeItIsUsed)
{
    // The statue and a sheep have come since the second layout was saved, in which the fountain and the wheel stand
    // where they are now.
    const std::string farm = farmAround("");
    // The second layout puts the fountain on the statue's tile and leaves the statue out, so the
    // statue can't simply stay where it is.
    const engine::Point statuePlace(17, 39);
    Player player(farmAround("", R"("server": {"layouts": {"first": {"2": {"map": {)" +
                                     layoutOf(farm, {sheep, statue}, {{fountain, statuePlace}, {wheel, {35, 31}}}) +
                                     R"(}, "house": {}}}}})"));
    const std::string before = player.ask([] { return lookAtFarm(); });
    openLayouts(player);
    tapLayout(player, 2);
    player.pass(500ms);
    player.tap("Use");
    // The layout isn't used yet. The editor opens instead, with the statue and the sheep waiting.
    player.waitFor("Something has no place");
    player.pass(1s);
    player.look("editor-conflict");
    player.pass(4s); // until the banner has left, which may lie over the tick
    // One round for each of the two; the tick accepts the place that the editor offers.
    for (int waiting = 2; waiting > 0; --waiting)
    {
        tapFirstWaiting(player);
        player.pass(1s);
        player.tap(MoveRingTag::tick);
        player.pass(1s);
    }
    player.tap("Save");
    player.waitFor("Farm layouts");
    tapLayout(player, 2);
    player.pass(500ms);
    // The same button as before, but now everything has a place and the change goes through.
    player.tap("Use");
    player.pass(2s);
    player.waitForFarm();
    EXPECT_EQ(placeOf(player, find(player, fountain)), statuePlace.x);
    const std::string after = player.ask([] { return lookAtFarm(); });
    // As many objects as at the start: the statue and the sheep weren't lost on the way.
    EXPECT_EQ(countLines(after), countLines(before)) << after;
    EXPECT_EQ(after.find("untouchable"), std::string::npos) << after;
}

TEST(EditorPlay, WhatStandsOnTopOfEachOtherIsSortedOutAtTheStart)
{
    enum Object : int
    {
        // The later one of each overlapping pair. It stands one tile further along both axes than
        // its partner, 27,37 against 26,36 and 34,10 against 33,9.
        Fountain = 2,
        Plot = 4
    };
    // The setting turns on the check for overlaps when the farm is loaded, so the editor comes up
    // without a tap on the tools.
    Player player(
        farmAround(R"({"oid": 1, "itemid": 2403, "x": 26, "y": 36}, {"oid": 2, "itemid": 2403, "x": 27, "y": 37},
        {"oid": 3, "itemid": 1, "x": 33, "y": 9}, {"oid": 4, "itemid": 1, "x": 34, "y": 10})",
                   R"("mobile_game_config": {"load_collision_check": 1})"));
    player.pass(2s);
    player.look("editor-overlaps");
    player.tap("Other layout"); // where it is no better
    player.pass(2s);
    player.waitForFarm();
    player.pass(2s);
    // The change to the other layout has reached the server, although the overlaps are still
    // there.
    EXPECT_EQ(player.getFarm()["cur_mirror"], 2);
    player.pass(5s); // until the banner no longer covers the tick
    const std::string before = player.ask([] { return lookAtFarm(); });
    // The first waiting object gets a new place and the second is sold, which covers both ways to
    // settle an overlap.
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
    const std::string after = player.ask([] { return lookAtFarm(); });
    // Just one line less, that of the sold plot.
    EXPECT_EQ(countLines(after), countLines(before) - 1) << after;
    EXPECT_EQ(after.find("untouchable"), std::string::npos) << after;
    EXPECT_NE(placeOf(player, Fountain), 27);
    EXPECT_EQ(player.saved("remove_batch_object")["objects"][0]["oids"][0], std::to_string(Plot).c_str());
    EXPECT_EQ(placeOf(player, Plot), -1);
}

TEST(EditorPlay, StoresAndSellsWhenTheLayoutIsSaved)
{
    enum Object : int
    {
        // Object 2 isn't named, as it is left alone and must still be there at the end.
        Fountain = 1,
        Pond = 3,
        Plot = 4
    };
    Player player(farmAround(R"({"oid": 1, "itemid": 2403, "x": 16, "y": 32},
        {"oid": 2, "itemid": 30005, "x": 11, "y": 11, "upgrade_level": 1},
        {"oid": 3, "itemid": 39999, "x": 32, "y": 36}, {"oid": 4, "itemid": 1, "x": 34, "y": 9})"));
    openLayouts(player);
    const std::string farm = player.ask([] { return lookAtFarm(); });
    // Only marks the pond for the store and the plot for sale; both happen when the layout is
    // saved. It is undone by cancelling, as the check after it shows.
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
    // The third way off the map: the selected fountain goes to the store with the panel's own
    // button.
    player.tap(StoreNow);
    player.pass(1s);
    player.tap("Save");
    player.waitFor("Farm layouts");
    // Drops the lines of objects 1, 3 and 4 from the first look. The word boundary spares longer
    // numbers that merely end in one of these digits.
    const std::string rest = std::regex_replace(farm, std::regex("\\b[134] at .*\n"), "");
    // Makes sure that exactly three lines went, or the comparisons below would check against a
    // wrong text.
    EXPECT_EQ(countLines(rest), countLines(farm) - 3);
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), rest);
    player.restart();
    // Once more after a restart, when the farm comes from what the server kept.
    EXPECT_EQ(player.ask([] { return lookAtFarm(); }), rest);
    const Json house = player.getFarm()["map"]["house"];
    // Stored things are listed by kind and number, the pond under surface and the fountain under
    // decoration.
    EXPECT_TRUE(house["surface"]["3"]);
    EXPECT_TRUE(house["decoration"]["1"]);
    EXPECT_EQ(placeOf(player, Plot), -1);
}
