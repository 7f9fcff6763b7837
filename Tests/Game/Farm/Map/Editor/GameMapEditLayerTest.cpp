/*
 * Calls the layout editor's layer directly, on a small farm that the fixture builds anew for each
 * case. The map state drives it: edit() enters the editing state and hands out the map's layer,
 * and going back to the normal state ends the edit and brings back whatever wasn't saved. In
 * between, objects are selected, moved, turned, put aside or set down, and farmText shows the
 * outcome as one line of text while saved() shows what was sent. The store, the farm's data and
 * the scene are shared by the whole process, so the fixture clears them before and after.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/IDataReader.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/CQMObjectFactory.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/GridCheck.h"
#include "Tests/Support/MapObjects.h"
#include "Tests/Support/Stage.h"

#include <algorithm>
#include <fstream>
#include <random>
#include <sstream>

using engine::Ref;

namespace
{
constexpr int benchId = 1000;
constexpr int boardId = 1001;

/// A home farm of 48 x 48 tiles with four benches and a long board, whose layout 1 is in use.
class GameMapEditLayerTest : public ActionQueue
{
protected:
    // The order matters: items are offered before anything is placed, because place() reads them
    // from the store, and the scene knows the map before the stage runs.
    GameMapEditLayerTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        data.getStoreDict()->removeAll();
        offer(bench);
        offer(board);
        data.setCurrentMapSize({48, 48});
        data.setCurrentMapMirror(1, 0);
        config.setPostMergeEnabled(false);
        // The data outlives a single case, so whatever another one left is removed first.
        farm.clearAll();
        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        stage.add(map);
        stage.run();
        for (int i = 1; i <= 4; ++i)
            place(bench, 10 * i, 10, i);
        // With the benches at x 10, 20, 30 and 40 this gives the text in asBuilt.
        place(board, 10, 30, 5);
    }
    ~GameMapEditLayerTest() override
    {
        // An edit that is still open ends here while its map and objects exist; only then are they
        // taken apart.
        enter(GameMapState_normal);
        GameScene::sharedInstance()->closeMapChooseMirrorLayer();
        map->removeFromParent();
        GameScene::sharedInstance()->gameMap = nullptr;
        map = nullptr;
        farm.clearAll();
        // A file that stayed behind would offer its edit to the next case.
        GameMapEditLayer::removeLocalFile();
    }

    void offer(const MapItem& item)
    {
        // Every item can be flipped, or the cases that turn objects would have nothing to turn.
        const Ref<StoreData> record = makeItem(item);
        record->setBoolValue("flipable", true);
        data.getStoreDict()->setObject(record, std::to_string(item.id));
    }
    void place(const MapItem& item, int x, int y, int objectId)
    {
        const Ref<AreaData> record = Ref<AreaData>::adopt(new AreaData(data.getStoreData(item.id)));
        record->setObjectId(objectId);
        record->setPosX(x);
        record->setPosY(y);
        // The record goes in first, since the manager is then asked for the object by its number
        // alone.
        farm.addObject(record);
        map->addObject(AreaBaseManager::sharedInstance(0)->getAreaBase(objectId));
    }
    static void enter(int state) { getApp()->getEventCenter()->sigMapStateChanged(state); }
    GameMapEditLayer& edit()
    {
        // The layer belongs to the map and is there only after the state has changed, so the order
        // of these two lines counts.
        enter(GameMapState_mapEdit);
        return *map->getMapEditLayer();
    }
    static AreaBase* object(int objectId) { return AreaBaseManager::sharedInstance(0)->getAreaBase(objectId); }
    /// "1:10,10 2:20,10f" for what stands on the map and can be tapped there.
    std::string farmText()
    {
        std::map<int, std::string> places;
        for (AreaBase* const each : map->getObjects())
        {
            const MapPosition tile = each->getPosAtServerMap();
            // Left out is what is hidden, and what the grid doesn't return for its own tile,
            // because something else or nothing is there.
            if (each->isVisible() && map->getObjInHashMap(tile.x, tile.y) == each)
                places[each->getObjectId()] =
                    std::to_string(tile.x) + "," + std::to_string(tile.y) + (each->m_areaData->getFlipped() ? "f" : "");
        }
        std::string text;
        for (const auto& [objectId, tile] : places)
            text += (text.empty() ? "" : " ") + std::to_string(objectId) + ":" + tile;
        return text;
    }
    /// Selects them and brings the buttons, as the player's taps do.
    void lift(GameMapEditLayer& editor, std::initializer_list<int> objectIds)
    {
        // All of them are selected before the buttons come, so that the buttons serve the whole
        // group.
        for (const int objectId : objectIds)
            editor.insertToCurrentSelectCheck(object(objectId), true);
        editor.addSelectPopup(false);
    }
    /// What the last request told the server, as "mirror data".
    std::string saved()
    {
        // Stays empty if no request carried data, which is how a case proves that nothing was
        // saved.
        std::string text;
        while (!web.requests.empty())
        {
            const auto* const request = dynamic_cast<CWebService*>(web.requests.front().get());
            if (request && request->getValue("data"))
                text = std::string(request->getValue("mirror")) + " " + request->getValue("data");
            // Answering is what takes a request off the queue, so those without data are answered
            // too, or the loop wouldn't end.
            answer("{}");
        }
        return text;
    }

    // The two numbers after the kind are the footprint in tiles, so a bench takes 2 by 2 and the
    // board is 1 wide and 3 deep.
    static constexpr MapItem bench{benchId, "decorations", 2, 2};
    static constexpr MapItem board{boardId, "decorations", 1, 3};
    static constexpr MapItem house{93, "buildings", 12, 12};
    static constexpr MapItem soil{1, "soil", 4, 4};
    static constexpr const char* asBuilt = "1:10,10 2:20,10 3:30,10 4:40,10 5:10,30";

    GlobalData& data = *GlobalData::instance();
    MapData& farm = *data.getMapData(0);
    Stage stage;
    Ref<GameMap> map;
};

void move(GameMapEditLayer& editor, int dx, int dy)
{
    // Only the way between the two tiles counts, so starting from 0,0 makes the second one the
    // distance. With false the buttons go along at once instead of gliding.
    editor.moveSelectAreaBase({0, 0}, {dx, dy}, false);
}
}

// Goes through one whole edit: a move that is taken back, one that is kept, a turn, and the save.
TEST_F(GameMapEditLayerTest, MovesTurnsAndSavesWhatThePlayerChose)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {1, 2});
    move(editor, 2, 5);
    editor.batchActionCrossPressed(nullptr);
    EXPECT_EQ(farmText(), asBuilt);

    lift(editor, {1, 2});
    // The land has 48 rows and a bench is 2 deep, so y ends at 48 - 2 = 46. Both benches are held
    // back together and keep their distance.
    move(editor, 0, 90); // only as far as the land goes
    editor.batchActionTicketPressed(nullptr);
    EXPECT_EQ(farmText(), "1:10,46 2:20,46 3:30,10 4:40,10 5:10,30");
    lift(editor, {5});
    editor.rotateSelects();
    editor.batchActionTicketPressed(nullptr);
    EXPECT_EQ(farmText(), "1:10,46 2:20,46 3:30,10 4:40,10 5:10,30f");

    editor.saveToGameMap();
    // Only what changed is sent, so benches 3 and 4 are missing. The 1 in front is the layout, and
    // the numbers go as text.
    EXPECT_EQ(saved(), R"(1 {"map_move":[{"oid":"1","x":"10","y":"46","f":"0"},{"oid":"2","x":"20","y":"46","f":"0"},)"
                       R"({"oid":"5","x":"10","y":"30","f":"1"}]})");
    enter(GameMapState_normal);
    // Since the edit was saved, leaving no longer brings the old places back.
    EXPECT_EQ(farmText(), "1:10,46 2:20,46 3:30,10 4:40,10 5:10,30f");
}

TEST_F(GameMapEditLayerTest, TheButtonsGoWhereATapCallsTheSelection)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {1});
    // Looks the buttons up each time, so that every call gives their present place.
    const auto getPlace = [&] { return map->getMainMapArea()->childByTag(HUDTag::moveSelection)->getPosition(); };
    const engine::Point before = getPlace();
    // Goes there and back at once, just to learn where the buttons belong at the end of the way.
    move(editor, 2, 9);
    const engine::Point there = getPlace();
    move(editor, -2, -9);
    // The same way as a tap makes it: the buttons are still at the start right after the call and
    // arrive only as the stage runs on.
    editor.moveSelectAreaBase({0, 0}, {2, 9}, true);
    EXPECT_EQ(getPlace(), before);
    stage.run(30);
    EXPECT_EQ(getPlace(), there);
}

TEST_F(GameMapEditLayerTest, LeavingWithoutSavingLosesNothing)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {5});
    editor.rotateSelects();
    editor.batchActionTicketPressed(nullptr);
    // The board was turned before it is put aside, so leaving has to undo both the turn and the
    // lifting.
    lift(editor, {1, 3, 5});
    editor.moveSelectToTempArea(true);
    EXPECT_EQ(farmText(), "2:20,10 4:40,10");
    editor.addFloatingObject(benchId); // the last that was lifted
    // The cross sends the hovering bench back among the waiting ones, from where the next line
    // fetches it again.
    editor.placeToMapCrossPressed(nullptr);
    editor.addFloatingObject(benchId);
    editor.placeToMapTicketPressed(nullptr);
    // One bench was set down, but another and the board still wait, and with those the layout in
    // use can't be saved.
    EXPECT_TRUE(editor.isAvailFloatingAreaBase());
    EXPECT_FALSE(editor.checkIfCanSave());
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);
    // Giving up an edit must not send anything either.
    EXPECT_EQ(saved(), "");

    // The same with an empty map, where every object has to come back.
    edit().moveAllMapAreaBaseToTemp();
    EXPECT_EQ(farmText(), "");
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);
}

TEST_F(GameMapEditLayerTest, TheIslandLeavesTheHomeFarmsCharm)
{
    PlayerData& player = *data.getPlayerData();
    edit();
    // Set after the edit has begun, so that a recount on leaving would show as another number.
    player.setCharmPoint(7);
    map->setOwnerScene(SceneTypeSecondFarm);
    enter(GameMapState_normal);
    // The map is a home farm again before the fixture takes it down, and the charm goes back to 0
    // below because the player's data is shared.
    map->setOwnerScene(SceneTypeDefault);
    EXPECT_EQ(player.getCharmPoint(), 7);
    player.setCharmPoint(0);
}

TEST_F(GameMapEditLayerTest, PlacesManyWaitingObjectsInARectangle)
{
    // The pins are at 0,0 and at the far tile. The benches fill up in steps of their width 2:
    // bench 4 at 0,0, 3 at 2,0, 2 at 0,2 and 1 at 2,2.
    const struct
    {
        int itemId;
        MapPosition far;
        const char* farm;
    } cases[] = {
        {benchId, {5, 4}, "1:2,2 2:0,2 3:2,0 4:0,0 5:10,30"},         // two rows, the last that was lifted first
        {boardId, {10, 4}, "1:10,10 2:20,10 3:30,10 4:40,10 5:0,0f"}, // wider than deep: the board turns
    };
    for (const auto& each : cases)
    {
        GameMapEditLayer& editor = edit();
        if (each.itemId == benchId)
            lift(editor, {1, 2, 3, 4});
        else
            lift(editor, {5});
        editor.moveSelectToTempArea(false);
        // One object must hover before many can, as the others of its item join it. Then the pins
        // span the area, rectFloating fills it, and the two ticks settle first the area and then
        // the objects.
        editor.addFloatingObject(each.itemId);
        editor.enabledBatchFloating();
        editor.setPin(0, {0, 0});
        editor.setPin(1, each.far);
        editor.rectFloating();
        editor.selectPinTickPressed(nullptr);
        editor.placeToMapTicketPressed(nullptr);
        EXPECT_EQ(farmText(), each.farm);
        // Nothing was saved, so the next case starts from the same farm.
        enter(GameMapState_normal);
        EXPECT_EQ(farmText(), asBuilt);
    }
}

TEST_F(GameMapEditLayerTest, TakesUpAnEditThatBrokeOff)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {1});
    // Bench 1 goes from 10,10 to 10,19 and bench 2 is put aside, so the file holds both a move and
    // a waiting object.
    move(editor, 0, 9);
    editor.batchActionTicketPressed(nullptr);
    lift(editor, {2});
    editor.moveSelectToTempArea(true);
    const std::string path = GameMapEditLayer::getLocalFilePath();
    std::stringstream bytes;
    // Read while the edit is still open. The test keeps its own copy, because it writes damaged
    // ones over the file.
    bytes << std::ifstream(path, std::ios::binary).rdbuf();
    const std::string whole = bytes.str();
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);

    // A file that was cut off, or lies about its length, offers nothing.
    std::string tooMany = whole;
    // If the lowest byte comes first, 0x7f as the fourth makes a number of at least 0x7f000000,
    // far beyond what the file holds.
    tooMany[3] = 0x7f;
    for (const std::string& damaged : {std::string(), whole.substr(0, 3), whole.substr(0, whole.size() - 32), tooMany})
    {
        // The stream lives only for this statement, so the file is written and closed before the
        // editor looks at it.
        std::ofstream(path, std::ios::binary) << damaged;
        EXPECT_FALSE(edit().diffLocalFile());
        // Loading is tried although nothing is offered, and even then the farm must stay as it is.
        map->getMapEditLayer()->loadFromLocalFile();
        EXPECT_EQ(farmText(), asBuilt);
        enter(GameMapState_normal);
    }

    std::ofstream(path, std::ios::binary) << whole;
    place(bench, 20, 30, 6); // has come since
    GameMapEditLayer& next = edit();
    EXPECT_TRUE(next.diffLocalFile());
    next.loadFromLocalFile();
    // Bench 6 stands on the farm but not in the file. It has no place in this edit and therefore
    // waits, together with bench 2.
    EXPECT_EQ(farmText(), "1:10,19 3:30,10 4:40,10 5:10,30");
    std::vector<AreaData*> waiting;
    next.getTemporaryAreaBases(waiting, 0);
    EXPECT_EQ(waiting.size(), 2u);
    enter(GameMapState_normal);
    // Leaving puts both waiting benches back, the new one where it was placed.
    EXPECT_EQ(farmText(), std::string(asBuilt) + " 6:20,30");
}

TEST_F(GameMapEditLayerTest, EditsAnotherLayoutAndLeavesTheFarmAsItIs)
{
    // Holds the odd cases on purpose: 3 is missing, 4 has a place but is also in the store, 6 is
    // stored on the farm but stands here, and 77 doesn't exist.
    const std::string layout = R"({"map": {"1": {"x": 5, "y": 5}, "2": {"x": 20, "y": 20, "f": 0}, "5": {"x": 1, "y": 1,
        "f": 1}, "4": {"x": 9, "y": 9}, "6": {"x": 30, "y": 30}, "77": {"x": 1, "y": 1}}, "house": {"hub": {"4": 1}}})";
    // One more than the length, so that the closing zero goes along to the parser.
    std::vector<char> text(layout.c_str(), layout.c_str() + layout.size() + 1);
    const std::unique_ptr<Zentik::IDataReader> reader(CQMObjectFactory::createDataReader(0));
    ASSERT_TRUE(reader->parse(&text));
    const Ref<AreaData> stored = makeRecord(bench, 0, 0, 6);
    // Started at 100 and stored at 160, so it had worked for 60 seconds. Coming out of the store
    // must set its start to 60 seconds ago, however long it lay there.
    stored->setPlaceType(storeInWareHouse);
    stored->setStartTime(100);
    stored->setStoreTime(160);
    farm.addObject(stored);

    GameMapEditLayer& editor = edit();
    editor.initFromOtherMirror(reader->getRootDataObject(), 2);
    // Being in the store outweighs a place on the map, so 4 is absent, as are 3 and the unknown
    // 77.
    EXPECT_EQ(farmText(), "1:5,5 2:20,20 5:1,1f 6:30,30");
    EXPECT_NEAR(QMGameStateController::getServerTime() - stored->getStartTime(), 60, 1) << "it has worked for a minute";

    lift(editor, {2});
    editor.moveSelectToTempArea(true);
    lift(editor, {1});
    move(editor, 1, 0);
    editor.batchActionTicketPressed(nullptr);
    // Objects still wait, yet this layout can be saved: it is not the one in use, and bench 2 goes
    // to its store instead.
    EXPECT_TRUE(editor.checkIfCanSave());
    editor.saveToGameMap();
    // Sent for layout 2 and only with what differs from it. Bench 2 is listed with its last place
    // and also goes into the store; 5 and 6 are unchanged.
    EXPECT_EQ(saved(), R"(2 {"map_move":[{"oid":"1","x":"6","y":"5","f":"0"},{"oid":"2","x":"20","y":"20","f":"0"}],)"
                       R"("hub":{"in":["2"],"out":[]}})");
    // The farm is back as soon as the layout is saved, even before the editor is left.
    EXPECT_EQ(farmText(), asBuilt);
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);
}

TEST_F(GameMapEditLayerTest, AGreenhouseTakesItsPlotsAlong)
{
    offer(house);
    offer(soil);
    place(house, 20, 20, 7);
    // The house covers 20 to 31 along both axes, so this plot lies inside, 1 and 2 tiles from its
    // corner.
    place(soil, 21, 22, 8);

    GameMapEditLayer& editor = edit();
    lift(editor, {8});
    EXPECT_FALSE(editor.hasSelectPopup()) << "a plot inside doesn't move alone";
    lift(editor, {7});
    move(editor, 3, -2);
    editor.batchActionTicketPressed(nullptr);
    EXPECT_EQ(object(7)->getPosAtServerMap(), MapPosition(23, 18));
    // Moved by the same 3 and -2 as the house, so it keeps its distance from the corner.
    EXPECT_EQ(object(8)->getPosAtServerMap(), MapPosition(24, 20));
    lift(editor, {7});
    editor.rotateSelects();
    editor.batchActionTicketPressed(nullptr);
    // The turn swaps the distances, 1 and 2 becoming 2 and 1, which gives 23 + 2 and 18 + 1.
    EXPECT_EQ(object(8)->getPosAtServerMap(), MapPosition(25, 19));

    lift(editor, {7});
    editor.moveSelectToTempArea(false);
    EXPECT_FALSE(object(8)->isVisible());
    EXPECT_FALSE(editor.getAvailFloatingAreaBase(soil.id)) << "it waits with its house";
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), std::string(asBuilt) + " 7:20,20 8:21,22");
}

TEST_F(GameMapEditLayerTest, AGreenhouseThatHoversLeavesOtherPlotsAlone)
{
    offer(house);
    offer(soil);
    place(house, 20, 20, 7);
    // Outside the house, so the two are lifted one after the other and wait separately.
    place(soil, 4, 36, 8);
    GameMapEditLayer& editor = edit();
    lift(editor, {8});
    editor.moveSelectToTempArea(false);
    lift(editor, {7});
    editor.moveSelectToTempArea(false);
    editor.addFloatingObject(house.id);
    // The editor chooses where the house hovers, so the way to 2,35 is worked out from there. Its
    // 12 by 12 tiles then cover 4,36, where the plot used to be.
    const MapPosition tile = object(7)->getPosAtServerMap();
    move(editor, 2 - tile.x, 35 - tile.y); // onto the plot's old place
    editor.placeToMapTicketPressed(nullptr);
    EXPECT_EQ(editor.getAvailFloatingAreaBase(soil.id), object(8)) << "the plot still waits";
    EXPECT_FALSE(object(8)->isVisible());

    enter(GameMapState_normal);
    GameMapEditLayer& next = edit();
    lift(next, {7});
    next.moveSelectToTempArea(false);
    next.addFloatingObject(house.id);
    // Tried once just to learn where the house will hover, so that a new plot can be placed right
    // under it.
    const MapPosition start = object(7)->getPosAtServerMap();
    next.placeToMapCrossPressed(nullptr);
    place(soil, start.x + 4, start.y + 4, 9);
    next.addFloatingObject(house.id); // over the new plot
    // If the house came up elsewhere, the plot wouldn't be beneath it and the last check would
    // prove nothing.
    ASSERT_EQ(object(7)->getPosAtServerMap(), start);
    next.placeToMapCrossPressed(nullptr);
    EXPECT_TRUE(object(9)->isVisible());
}

// Plays eight days of random edits and moves, and compares the grid with the objects' footprints
// after every stage. The farm has the things that share tiles: plots in a house, a duck on a pond,
// and fences that meet.
TEST_F(GameMapEditLayerTest, TheGridHoldsExactlyTheFootprintsWhateverThePlayerDoes)
{
    constexpr MapItem pond{39999, "water", 4, 4};
    constexpr MapItem duck{30132, "animals", 2, 2, 0, "", true};
    constexpr MapItem tree{300, "trees", 1, 1, 1};
    constexpr MapItem fence{92, "decorations", 3, 1, 0, "fence"};
    for (const MapItem& item : {house, soil, pond, duck, tree, fence})
        offer(item);
    place(house, 30, 30, 7);
    place(soil, 31, 32, 8);
    // This plot is free, the one before it lies in the house.
    place(soil, 20, 30, 9);
    place(pond, 2, 2, 10);
    place(duck, 3, 3, 11);
    place(pond, 6, 2, 12);
    place(tree, 2, 20, 13);
    place(tree, 6, 20, 14);
    place(fence, 30, 2, 15);
    // Each fence is 3 wide, so the two share tile 32.
    place(fence, 32, 2, 16);
    ASSERT_EQ(findGridFault(*map), "");

    // A fixed seed and a plain remainder give the same run everywhere, which the library's
    // distributions don't promise. The day and step in a failure can thus be reached again.
    std::mt19937 random(11);
    const auto pick = [&random](int count) { return static_cast<int>(random() % static_cast<unsigned>(count)); };
    const auto choose = [&]
    { return map->getObjects()[static_cast<size_t>(pick(static_cast<int>(map->getObjects().size())))]; };
    // A tap there means the duck.
    const auto carriesDuck = [&](AreaBase* object)
    {
        // Goes through the footprint row by row: in one 4 wide, the index 6 is column 2 of row 1.
        // True if a cell of this object also holds something on the water.
        const AreaBaseRect place = object->getRect();
        for (int i = 0; i < place.width * place.height; ++i)
            if (const AreaItem* const cell =
                    map->getAreaItemInHashMap(place.x + i % place.width, place.y + i / place.width);
                cell && cell->areaBase == object && cell->waterModeObj)
                return true;
        return false;
    };
    const auto hoverAround = [&](GameMapEditLayer& editor)
    {
        // From -15 to 15 tiles each way, then a turn in one case of three, then up to 2 tiles
        // more, so that a turned object is moved as well.
        move(editor, pick(31) - 15, pick(31) - 15);
        if (pick(3) == 0)
            editor.rotateSelects();
        move(editor, pick(5) - 2, pick(5) - 2);
    };
    const auto canStay = [&](GameMapEditLayer& editor)
    {
        // Asks all objects on the map and not just those that hover, since an overlap can show at
        // either one.
        return std::none_of(map->getObjects().begin(), map->getObjects().end(),
                            [&](AreaBase* object)
                            { return object->isOverLapped() || editor.isAreaBaseOverPosition(object); });
    };
    for (int day = 0; day < 8; ++day)
    {
        GameMapEditLayer& editor = edit();
        for (int step = 0; step < 10; ++step)
        {
            // One to three tries; hidden objects and ponds with a duck are passed over, so fewer
            // may be selected.
            for (int i = pick(3); i >= 0; --i)
                if (AreaBase* const object = choose(); object->isVisible() && !carriesDuck(object))
                    editor.insertToCurrentSelectCheck(object, true);
            editor.addSelectPopup(false);
            // The selection can be empty or refused, as for a plot inside a house, and then there
            // is nothing to move.
            if (editor.hasSelectPopup())
            {
                hoverAround(editor);
                if (pick(3) == 0)
                    editor.moveSelectToTempArea(false);
                else if (canStay(editor))
                    editor.batchActionTicketPressed(nullptr);
                else
                    editor.batchActionCrossPressed(nullptr);
            }
            ASSERT_EQ(findGridFault(*map), "") << "after a move, day " << day << ", step " << step;
            // With 0 any item will do. Half of the time the waiting object is left for later, so
            // that several gather.
            if (AreaBase* const waiting = editor.getAvailFloatingAreaBase(0); waiting && pick(2))
            {
                editor.addFloatingObject(waiting->getId());
                hoverAround(editor);
                if (canStay(editor))
                    editor.placeToMapTicketPressed(nullptr);
                // Pressed after the tick too, because the next one of the same item may hover by
                // then.
                editor.placeToMapCrossPressed(nullptr);
            }
            ASSERT_EQ(findGridFault(*map), "") << "after placing, day " << day << ", step " << step;
        }
        // Saves on some days only, so that leaving is tried both with and without changes to bring
        // back.
        if (pick(2) && editor.checkIfCanSave())
            editor.saveToGameMap();
        enter(GameMapState_normal);
        // Called only to answer the requests, so that they don't pile up from day to day.
        saved();
        ASSERT_EQ(findGridFault(*map), "") << "after day " << day;

        // On the farm itself
        AreaBase* const object = choose();
        if (carriesDuck(object))
            continue;
        enter(GameMapState_move);
        map->onMapObjSelected(object);
        // Any tile from 0 to 47, so the object may well end up over others or over the edge.
        map->moveObject(MapPosition(pick(48), pick(48)), object);
        if (pick(2))
            object->rotateObject();
        // The place is made final only if the map accepts it; otherwise the return to the normal
        // state has to sort the move out, and the grid must be right either way.
        if (map->tryFinalizeMovingObjPosition())
            map->finalizeMovingObjPosition();
        enter(GameMapState_normal);
        ASSERT_EQ(findGridFault(*map), "") << "after the farm's day " << day;
    }
}
