/*
 * Plays the greenhouse: its cover opens and closes by tapping, its plants travel with it, and its
 * trees can be harvested while it is open. The helpers work on the running game's own objects, so
 * the tests call them through the player's ask and pass object ids instead of pointers. In the
 * moving test the plot is first put inside, then its way from the house is measured before and
 * after the move.
 */
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Seed.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int greenhouse = 93;
constexpr int corn = 4;

bool isOpen(int house)
{
    // The cast isn't checked, so the id has to be that of a greenhouse.
    return static_cast<GreenHouse*>(CGameMapHelper::getAreaByObjId(house))->isCoverOpen();
}

/// Where the plot stands as seen from the greenhouse: 100 for each tile of x, and 1 for each of y.
int getWay(int house, int plot)
{
    const MapPosition from = CGameMapHelper::getAreaByObjId(house)->getPosAtServerMap();
    const MapPosition to = CGameMapHelper::getAreaByObjId(plot)->getPosAtServerMap();
    // One number holds both distances: 3 tiles in x and 2 in y give 302, and -1 and 5 give -95. On
    // a map less than 50 tiles wide, no two ways share a number.
    return 100 * (to.x - from.x) + to.y - from.y;
}

void putIntoGreenhouse(int house, int plot)
{
    constexpr int wall = 2;
    AreaBase* const object = CGameMapHelper::getAreaByObjId(plot);
    const MapPosition near = CGameMapHelper::getAreaByObjId(house)->getPosAtServerMap();
    const AreaBaseDimention size = object->getDimention();
    // The wall and the plot's own size are both added: with the house at 10 and a plot 3 tiles
    // wide, x becomes 10 + 2 + 3 = 15.
    mapOnScreen()->tryMoveAreaBase(object, {near.x + wall + size.xDimention, near.y + wall + size.yDimention});
}

/// Onto the land of all other plots, which make room.
bool moveAway(int house, int plot)
{
    GameMap* const map = mapOnScreen();
    // The loop walks a vector of its own, so taking objects off the map can't disturb it.
    const std::vector<AreaBase*> objects = map->getObjects();
    for (AreaBase* const object : objects)
        if (dynamic_cast<Seed*>(object) && object->getObjectId() != plot)
            map->removeObject(object);

    AreaBase* const object = CGameMapHelper::getAreaByObjId(house);
    const MapPosition before = object->getPosAtServerMap();
    const bool isFound = map->moveToEmptyPlace({25, 2}, object, 30, 30);
    const MapPosition far = object->getPosAtLocalMap();
    // The search has already put the house in its new place. It goes back to where it stood, so
    // that tryMoveAreaBase makes the whole move from there.
    object->setPosAtServerMap(before);
    map->tryMoveAreaBase(object, far);
    return isFound;
}
}

TEST(GreenHousePlay, OpensItsCover)
{
    Player player;
    const int house = static_cast<int>(player.findObject(greenhouse)["oid"].number());
    player.pass(1s);
    player.drag({{900, 640}, {700, 620}});
    player.pass(1s);
    player.look("greenhouse-closed");
    EXPECT_FALSE(player.ask([](int h) { return isOpen(h); }, house));
    player.tapObject(house);
    player.pass(1s);
    player.look("greenhouse-open");
    EXPECT_TRUE(player.ask([](int h) { return isOpen(h); }, house));
}

TEST(GreenHousePlay, TakesItsPlantsAlong)
{
    Player player;
    const int house = static_cast<int>(player.findObject(greenhouse)["oid"].number());
    const int plot = static_cast<int>(player.findObject(corn)["oid"].number());
    player.pass(1s);
    player.ask([](int h, int p) { putIntoGreenhouse(h, p); }, house, plot);
    const int way = player.ask([](int h, int p) { return getWay(h, p); }, house, plot);
    // Without free land there is no move to confirm, so the test ends here.
    ASSERT_TRUE(player.ask([](int h, int p) { return moveAway(h, p); }, house, plot));
    player.pass(1s);
    player.look("greenhouse-moved");
    player.tap("OK");
    player.pass(1s);
    // The house has changed its place, so the way stays equal only if the plot moved by just as
    // much.
    EXPECT_EQ(player.ask([](int h, int p) { return getWay(h, p); }, house, plot), way);
    player.look("greenhouse-with-plants");
}

TEST(GreenHousePlay, LetsItsTreesBeTappedThroughTheOpenCover)
{
    constexpr int house = 1;
    constexpr int tree = 2;
    Player player(farmAround(R"({"itemid": 65020, "oid": 1, "x": 18, "y": 18},
                                      {"itemid": 59, "oid": 2, "x": 21, "y": 21, "start_time": -10, "greenhouse_oid": 1})"));
    player.pass(1s);
    // A point 60 to the side of the house's place, used both to open the cover and to close it, so
    // that neither tap is meant for the tree.
    const engine::Point wall = player.getPlace(house) + engine::Point(60, 0);
    player.tap(wall.x, wall.y);
    player.pass(1s);
    EXPECT_TRUE(player.ask([](int h) { return isOpen(h); }, house));
    player.tapObject(tree);
    player.pass(3s); // the fruit flies to the barn
    player.look("greenhouse-tree");
    EXPECT_EQ(player.saved("collect_product")["items"][0]["oid"], tree);
    player.tap(wall.x, wall.y);
    player.pass(1s);
    EXPECT_FALSE(player.ask([](int h) { return isOpen(h); }, house));
    player.look("greenhouse-trees-closed");
}
