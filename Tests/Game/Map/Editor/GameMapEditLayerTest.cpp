/*
 * Tests the map editor's layer directly, without taps. Objects are lifted, then moved, turned or
 * put into a waiting area, and each step is confirmed by a "Ticket" call or undone by a "Cross"
 * call. Nothing is final until saveToGameMap; leaving edit mode before that brings the old farm
 * back. The tests compare the map as a line of text, and the request to the server as another.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/IDataReader.h"
#include "Game/Application/CQMObjectFactory.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/AreaBaseManager.h"
#include "Game/Map/GameMap.h"
#include "Game/Map/MapData.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/MapObjects.h"
#include "Tests/Support/Stage.h"

#include <fstream>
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
    GameMapEditLayerTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        data.getStoreDict()->removeAll();
        // Without the flipable flag in their records, the tests that turn objects would have
        // nothing to turn.
        for (const MapItem& item : {bench, board})
        {
            const Ref<StoreData> record = makeItem(item);
            record->setBoolValue("flipable", true);
            data.getStoreDict()->setObject(record, std::to_string(item.id));
        }
        data.setCurrentMapSize({48, 48});
        data.setCurrentMapMirror(1, 0);
        config.setPostMergeEnabled(false);
        farm.clearAll();
        map = Ref<GameMap>::adopt(new GameMap(48, 48, SceneTypeDefault));
        GameScene::sharedInstance()->gameMap = map;
        stage.add(map);
        stage.run();
        // Benches 1 to 4 stand at x = 10, 20, 30 and 40 in row 10, and the board is object 5. The
        // map has to be in the scene before, as place adds to it.
        for (int i = 1; i <= 4; ++i)
            place(bench, 10 * i, 10, i);
        place(board, 10, 30, 5);
    }
    ~GameMapEditLayerTest() override
    {
        // Edit mode is left first, while the map still exists. The local file goes last, so that
        // no later test finds an edit to take up.
        enter(GameMapState_normal);
        GameScene::sharedInstance()->closeMapChooseMirrorLayer();
        map->removeFromParent();
        GameScene::sharedInstance()->gameMap = nullptr;
        map = nullptr;
        farm.clearAll();
        GameMapEditLayer::removeLocalFile();
    }

    void place(const MapItem& item, int x, int y, int objectId)
    {
        // The record enters the farm data first; the map object is then fetched from the manager
        // by its id, not made here.
        const Ref<AreaData> record = Ref<AreaData>::adopt(new AreaData(data.getStoreData(item.id)));
        record->setObjectId(objectId);
        record->setPosX(x);
        record->setPosY(y);
        farm.addObject(record);
        map->addObject(AreaBaseManager::sharedInstance(0)->getAreaBase(objectId));
    }
    static void enter(int state) { getApp()->getEventCenter()->sigMapStateChanged(state); }
    // Switches to edit mode and returns the layer that belongs to it. After a return to the normal
    // state the tests call this again and don't go on with the old reference.
    GameMapEditLayer& edit()
    {
        enter(GameMapState_mapEdit);
        return *map->getMapEditLayer();
    }
    static AreaBase* object(int objectId) { return AreaBaseManager::sharedInstance(0)->getAreaBase(objectId); }
    /// "1:10,10 2:20,10f" for what stands on the map and can be tapped there.
    std::string farmText()
    {
        // Sorted by object id, so the text doesn't depend on the order in which the map keeps its
        // objects.
        std::map<int, std::string> places;
        for (AreaBase* const each : map->getObjects())
        {
            const MapPosition tile = each->getPosAtServerMap();
            // Being visible isn't enough: the lookup by tile has to return this very object. One
            // that was moved without its tile entry would be missing from the text.
            if (each->isVisible() && map->getObjInHashMap(tile.x, tile.y) == each)
                places[each->getObjectId()] =
                    std::to_string(tile.x) + "," + std::to_string(tile.y) + (each->m_areaData->getFlipped() ? "f" : "");
        }
        std::string text;
        for (const auto& [objectId, tile] : places)
            text += (text.empty() ? "" : " ") + std::to_string(objectId) + ":" + tile;
        return text;
    }
    /// Moves it as the player does who drags it, up to the tick.
    void lift(GameMapEditLayer& editor, std::initializer_list<int> objectIds)
    {
        // All objects join the selection before the popup opens, so they are handled as one group.
        for (const int objectId : objectIds)
            editor.insertToCurrentSelectCheck(object(objectId), true);
        editor.addSelectPopup(false);
    }
    /// What the last request told the server, as "mirror data".
    std::string saved()
    {
        std::string text;
        // Answers every waiting request and keeps the last one that carries data. If none does,
        // the text stays empty, which is how a test sees that nothing was saved. The loop relies
        // on answer taking the front request away.
        while (!web.requests.empty())
        {
            const auto* const request = dynamic_cast<CWebService*>(web.requests.front().get());
            if (request && request->getValue("data"))
                text = std::string(request->getValue("mirror")) + " " + request->getValue("data");
            answer("{}");
        }
        return text;
    }

    static constexpr MapItem bench{benchId, "decorations", 2, 2};
    // One tile wide and three deep; turned, it is three wide and one deep.
    static constexpr MapItem board{boardId, "decorations", 1, 3};
    static constexpr const char* asBuilt = "1:10,10 2:20,10 3:30,10 4:40,10 5:10,30";

    GlobalData& data = *GlobalData::instance();
    // Comes from data, which therefore has to be declared before it.
    MapData& farm = *data.getMapData(0);
    Stage stage;
    Ref<GameMap> map;
};

void move(GameMapEditLayer& editor, int dx, int dy)
{
    // With 0,0 as the starting tile, the end tile is simply the distance.
    editor.moveSelectAreaBase({0, 0}, {dx, dy}, false);
}
}

TEST_F(GameMapEditLayerTest, MovesTurnsAndSavesWhatThePlayerChose)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {1, 2});
    move(editor, 2, 5);
    // The cross drops the move by 2,5, and both benches are back where they were.
    editor.batchActionCrossPressed(nullptr);
    EXPECT_EQ(farmText(), asBuilt);

    lift(editor, {1, 2});
    // The land has 48 rows and a bench is 2 deep, so the benches stop at 48 - 2 = 46 instead of 10
    // + 90 = 100.
    move(editor, 0, 90); // only as far as the land goes
    editor.batchActionTicketPressed(nullptr);
    EXPECT_EQ(farmText(), "1:10,46 2:20,46 3:30,10 4:40,10 5:10,30");
    lift(editor, {5});
    editor.rotateSelects();
    editor.batchActionTicketPressed(nullptr);
    EXPECT_EQ(farmText(), "1:10,46 2:20,46 3:30,10 4:40,10 5:10,30f");

    editor.saveToGameMap();
    // Only changed objects are sent; benches 3 and 4 don't appear. The leading 1 is the layout,
    // and f tells whether an object is turned.
    EXPECT_EQ(saved(), R"(1 {"map_move":[{"oid":"1","x":"10","y":"46","f":"0"},{"oid":"2","x":"20","y":"46","f":"0"},)"
                       R"({"oid":"5","x":"10","y":"30","f":"1"}]})");
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), "1:10,46 2:20,46 3:30,10 4:40,10 5:10,30f");
}

TEST_F(GameMapEditLayerTest, LeavingWithoutSavingLosesNothing)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {5});
    editor.rotateSelects();
    editor.batchActionTicketPressed(nullptr);
    lift(editor, {1, 3, 5});
    editor.moveSelectToTempArea(true);
    EXPECT_EQ(farmText(), "2:20,10 4:40,10");
    editor.addFloatingObject(benchId); // the last that was lifted
    // The cross sends the floating bench back to the waiting ones, so the next call can take it up
    // again.
    editor.placeToMapCrossPressed(nullptr);
    editor.addFloatingObject(benchId);
    editor.placeToMapTicketPressed(nullptr);
    EXPECT_TRUE(editor.isAvailFloatingAreaBase());
    // Bench 1 and the board are still waiting, and this edit of the layout in use can't be saved
    // like that. Another layout can, as a later test shows: there the waiting bench goes into the
    // hub.
    EXPECT_FALSE(editor.checkIfCanSave());
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);
    EXPECT_EQ(saved(), "");

    // The same with everything lifted at once: an empty map also comes back whole.
    edit().moveAllMapAreaBaseToTemp();
    EXPECT_EQ(farmText(), "");
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);
}

TEST_F(GameMapEditLayerTest, PlacesManyWaitingObjectsInARectangle)
{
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
        // One object has to float before the batch is switched on. The two pins then span the
        // rectangle, their tick accepts it, and the last tick places the objects.
        editor.addFloatingObject(each.itemId);
        editor.enabledBatchFloating();
        editor.setPin(0, {0, 0});
        editor.setPin(1, each.far);
        editor.rectFloating();
        editor.selectPinTickPressed(nullptr);
        editor.placeToMapTicketPressed(nullptr);
        EXPECT_EQ(farmText(), each.farm);
        // Leaving without saving restores the farm, so the next case starts from the same places.
        enter(GameMapState_normal);
        EXPECT_EQ(farmText(), asBuilt);
    }
}

TEST_F(GameMapEditLayerTest, TakesUpAnEditThatBrokeOff)
{
    GameMapEditLayer& editor = edit();
    lift(editor, {1});
    move(editor, 0, 9);
    editor.batchActionTicketPressed(nullptr);
    lift(editor, {2});
    editor.moveSelectToTempArea(true);
    // The file is read while the edit is still open and kept in memory, because the test writes
    // its own versions to this path.
    const std::string path = GameMapEditLayer::getLocalFilePath();
    std::stringstream bytes;
    bytes << std::ifstream(path, std::ios::binary).rdbuf();
    const std::string whole = bytes.str();
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);

    // A file that was cut off, or lies about its length, offers nothing.
    std::string tooMany = whole;
    // Only one byte changes and the size stays the same, so the file has to be refused for what it
    // says.
    tooMany[3] = 0x7f;
    for (const std::string& damaged : {std::string(), whole.substr(0, 3), whole.substr(0, whole.size() - 32), tooMany})
    {
        std::ofstream(path, std::ios::binary) << damaged;
        // Loading is tried even though nothing is offered, to show that a damaged file leaves the
        // map alone.
        EXPECT_FALSE(edit().diffLocalFile());
        map->getMapEditLayer()->loadFromLocalFile();
        EXPECT_EQ(farmText(), asBuilt);
        enter(GameMapState_normal);
    }

    std::ofstream(path, std::ios::binary) << whole;
    place(bench, 20, 30, 6); // has come since
    GameMapEditLayer& next = edit();
    EXPECT_TRUE(next.diffLocalFile());
    next.loadFromLocalFile();
    // Bench 1 is at 10 + 9 = 19 again. Bench 2 was waiting when the edit broke off, and bench 6 is
    // unknown to the file, so both wait now: two in all.
    EXPECT_EQ(farmText(), "1:10,19 3:30,10 4:40,10 5:10,30");
    std::vector<AreaData*> waiting;
    next.getTemporaryAreaBases(waiting, 0);
    EXPECT_EQ(waiting.size(), 2u);
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), std::string(asBuilt) + " 6:20,30");
}

TEST_F(GameMapEditLayerTest, EditsAnotherLayoutAndLeavesTheFarmAsItIs)
{
    const std::string layout = R"({"map": {"1": {"x": 5, "y": 5}, "2": {"x": 20, "y": 20, "f": 0}, "5": {"x": 1, "y": 1,
        "f": 1}, "4": {"x": 9, "y": 9}, "77": {"x": 1, "y": 1}}, "house": {"hub": {"4": 1}}})";
    // The extra 1 takes the closing zero of the string along.
    std::vector<char> text(layout.c_str(), layout.c_str() + layout.size() + 1);
    const std::unique_ptr<Zentik::IDataReader> reader(CQMObjectFactory::createDataReader(0));
    ASSERT_TRUE(reader->parse(&text));
    GameMapEditLayer& editor = edit();
    editor.initFromOtherMirror(reader->getRootDataObject(), 2);
    // Bench 3 isn't named in the layout, bench 4 lies in its hub in spite of having a place, and
    // the farm has no object 77, so none of them appears.
    EXPECT_EQ(farmText(), "1:5,5 2:20,20 5:1,1f");

    lift(editor, {2});
    editor.moveSelectToTempArea(true);
    lift(editor, {1});
    move(editor, 1, 0);
    editor.batchActionTicketPressed(nullptr);
    EXPECT_TRUE(editor.checkIfCanSave());
    editor.saveToGameMap();
    // Bench 2 is sent with its last place and also as having gone into the hub. Bench 1 has moved
    // from 5 to 6, and the unchanged board is left out.
    EXPECT_EQ(saved(), R"(2 {"map_move":[{"oid":"1","x":"6","y":"5","f":"0"},{"oid":"2","x":"20","y":"20","f":"0"}],)"
                       R"("hub":{"in":["2"],"out":[]}})");
    // The map shows the farm's own layout again right after saving, even before edit mode is left.
    EXPECT_EQ(farmText(), asBuilt);
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), asBuilt);
}

TEST_F(GameMapEditLayerTest, AGreenhouseTakesItsPlotsAlong)
{
    constexpr int houseId = 93;
    constexpr int soilId = 1;
    const Ref<StoreData> house = makeItem({houseId, "buildings", 12, 12});
    house->setBoolValue("flipable", true);
    data.getStoreDict()->setObject(house, std::to_string(houseId));
    data.getStoreDict()->setObject(makeItem({soilId, "soil", 4, 4}), std::to_string(soilId));
    // The id is enough, since place reads nothing else from the item.
    place({houseId}, 20, 20, 7);
    place({soilId}, 21, 22, 8);

    GameMapEditLayer& editor = edit();
    lift(editor, {8});
    EXPECT_FALSE(editor.hasSelectPopup()) << "a plot inside doesn't move alone";
    lift(editor, {7});
    move(editor, 3, -2);
    editor.batchActionTicketPressed(nullptr);
    EXPECT_EQ(object(7)->getPosAtServerMap(), MapPosition(23, 18));
    // The plot keeps its distance of 1,2 from the corner of the house: 23 + 1 and 18 + 2.
    EXPECT_EQ(object(8)->getPosAtServerMap(), MapPosition(24, 20));
    lift(editor, {7});
    editor.rotateSelects();
    editor.batchActionTicketPressed(nullptr);
    // Turning the house swaps that distance to 2,1, so the plot goes to 23 + 2 and 18 + 1 while
    // the house keeps its corner.
    EXPECT_EQ(object(8)->getPosAtServerMap(), MapPosition(25, 19));

    lift(editor, {7});
    editor.moveSelectToTempArea(false);
    EXPECT_FALSE(object(8)->isVisible());
    EXPECT_FALSE(editor.getAvailFloatingAreaBase(soilId)) << "it waits with its house";
    enter(GameMapState_normal);
    EXPECT_EQ(farmText(), std::string(asBuilt) + " 7:20,20 8:21,22");
}
