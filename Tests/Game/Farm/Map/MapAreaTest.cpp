/*
 * Checks the tile grids of the map's areas: how tiles and screen points match, what keeps an
 * object from standing somewhere, and which object a tile belongs to after placing and removing.
 * Most tests share a main area of 48 x 48 tiles, where put() enters objects and collides() asks
 * about a newcomer without adding it. A random run compares the grid with a plain list, and the
 * last test covers the water with its closed middle.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/MainMapArea.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/MapObjects.h"

#include <gtest/gtest.h>

#include <random>

using engine::Point;
using engine::Ref;

namespace
{
// The sizes are in tiles, first along x and then along y. The tree's last 1, the duck's true and
// the name of the fence give them the special cases in the table below.
constexpr MapItem bench = {1000, "decorations", 2, 2};
constexpr MapItem plot = {1, "soil", 4, 4};
constexpr MapItem tree = {300, "trees", 1, 1, 1};
constexpr MapItem pond = {39999, "water", 4, 4};
constexpr MapItem duck = {30132, "animals", 2, 2, 0, "", true};
constexpr MapItem fence = {92, "decorations", 3, 1, 0, "fence"};

/// A main area of 48 x 48 tiles.
class MapAreaTest : public testing::Test
{
protected:
    MapAreaTest()
    {
        // The sizes are set before init(), and the steps of 15 and 7 points expected below are
        // half of this tile.
        area->setTileWidth(30);
        area->setTileHeight(14);
        area->setMapWidth(48);
        area->setMapHeight(48);
        area->init();
    }
    // Enters the object without asking whether it fits, so tests can lay a duck over a pond. The
    // result should be kept as long as the grid is used.
    Ref<AreaBase> put(const MapItem& item, int x, int y, int objectId)
    {
        const Ref<AreaBase> object = makeObject(item, x, y, objectId);
        area->addObjToHashMap(object, false);
        return object;
    }
    /// Where it can't stand it counts as colliding.
    bool collides(const MapItem& item, int x, int y, std::set<AreaBase*>* plots = nullptr)
    {
        // The id 999 belongs to none of the objects that stand, so the newcomer is never taken for
        // one of them.
        return area->isCollision(makeObject(item, x, y, 999), plots);
    }

    const GameServices services;
    const Ref<MainMapArea> area = Ref<MainMapArea>::adopt(new MainMapArea);
};
}

TEST_F(MapAreaTest, TilesAndPointsMatch)
{
    const Point top = area->convertToScreen(0, 0);
    EXPECT_EQ(top, area->getVertex(3));
    // One tile along x goes half a tile left and half a tile down, and one along y goes right and
    // down.
    EXPECT_EQ(area->convertToScreen(1, 0), top + Point(-15, -7));
    EXPECT_EQ(area->convertToScreen(0, 1), top + Point(15, -7));
    for (const MapPosition tile : {MapPosition(0, 0), MapPosition(17, 3), MapPosition(47, 47)})
    {
        // A little below the tile's top corner
        EXPECT_EQ(area->convertToMap(area->convertToScreen(tile) + Point(0, -3)), tile);
        EXPECT_TRUE(area->isVaildMapPosition(tile));
    }
    EXPECT_FALSE(area->isVaildMapPosition({48, 0}));
    EXPECT_TRUE(area->isRectInMap({0, 0}));
    EXPECT_FALSE(area->isRectInMap({800, 0}));
    EXPECT_FALSE(area->isRectInMap({600, 300}));

    BuildingArea building;
    building.setMapXBase(1500);
    building.setMapYBase(1500);
    // It is enough for one coordinate to reach the base of 1500; only below it in both does a
    // place belong to the main area.
    EXPECT_TRUE(building.posBelongToThisArea({1500, 10}));
    EXPECT_TRUE(building.posBelongToThisArea({10, 1600}));
    EXPECT_FALSE(building.posBelongToThisArea({1499, 1499}));
    EXPECT_TRUE(area->posBelongToThisArea({1499, 1499}));
}

TEST_F(MapAreaTest, WhatStandsInTheWay)
{
    // Kept in an array, as later checks refer to them by index: 0 is the bench, 4 the fence and 5
    // the plot.
    const Ref<AreaBase> objects[] = {put(bench, 10, 20, 1), put(tree, 5, 5, 2),   put(pond, 20, 20, 3),
                                     put(duck, 20, 20, 4),  put(fence, 30, 0, 5), put(plot, 0, 40, 6)};
    // The bench covers x 10 to 11 and y 20 to 21, so one at 12,20 is free, while 11,21 and 9,19
    // each share a single tile with it. The fence covers x 30 to 32: one from 32 shares just the
    // end, one from 31 overlaps the middle.
    const struct
    {
        const char* what;
        MapItem item;
        int x, y;
        bool isFree;
    } cases[] = {
        {"beside", bench, 12, 20, true},
        {"on a corner", bench, 11, 21, false},
        {"on a bench, from behind", bench, 9, 19, false},
        {"trees need room around them", tree, 6, 6, false},
        {"and have it here", tree, 7, 5, true},
        {"a bench needs none", bench, 6, 5, true},
        {"beside a duck on the pond", duck, 22, 22, true},
        {"on a duck", duck, 21, 21, false},
        {"a duck on dry land", duck, 0, 0, false},
        {"a bench in the pond", bench, 20, 20, false},
        {"fences share their ends", fence, 32, 0, true},
        {"but not their middles", fence, 31, 0, false},
        {"a plot on a plot", plot, 2, 42, false},
    };
    for (const auto& expected : cases)
        EXPECT_EQ(!collides(expected.item, expected.x, expected.y), expected.isFree) << expected.what;

    // Given a set, isCollision gathers the plots below the bench instead of refusing it. The bench
    // at 3,43 shares just the tile 3,43 with the plot, and that is enough.
    std::set<AreaBase*> plots;
    EXPECT_FALSE(collides(bench, 3, 43, &plots));
    EXPECT_EQ(plots, std::set<AreaBase*>{objects[5]}); // it would make room
    AreaBase* hit = nullptr;
    // This query, called with true, does report the plot as a hit.
    EXPECT_TRUE(area->isObjCollisonInHashMapConsideSeed(makeObject(bench, 3, 43, 999), &hit, true));
    EXPECT_EQ(hit, objects[5]);
    // Counts shared tiles for each object: a bench at 11,20 has 11,20 and 11,21 in common with the
    // first, hence 2.
    std::map<AreaBase*, int> counts;
    EXPECT_TRUE(area->getCollisionCountMap(makeObject(bench, 11, 20, 999), counts));
    EXPECT_EQ(counts, (std::map<AreaBase*, int>{{objects[0], 2}}));

    // Both fences claim the tile 32,0 and the first keeps it. When that one goes, the tile must
    // pass to the other and not become empty, while 31,0 had a single owner and is freed.
    const Ref<AreaBase> next = put(fence, 32, 0, 7);
    EXPECT_EQ(area->getObjInHashMap(32, 0), objects[4]);
    area->removeObjFromHashMap(objects[4]);
    EXPECT_EQ(area->getObjInHashMap(32, 0), next);
    EXPECT_EQ(area->getObjInHashMap(31, 0), nullptr);

    constexpr MapItem post{1003, "decorations", 1, 1, 0, "fence"};
    const Ref<AreaBase> first = put(post, 40, 0, 8);
    const Ref<AreaBase> turned = makeObject(post, 40, 0, 999);
    turned->m_areaData->setFlipped(1);
    EXPECT_TRUE(area->isCollision(turned, nullptr)) << "a post would cover the other one";
}

TEST_F(MapAreaTest, HoldsExactlyTheFootprintsAfterAnySequence)
{
    // Sizes that are uneven and of one tile are mixed in, so swapped sides or a missed edge would
    // show in the grid.
    constexpr MapItem items[] = {bench, plot, {1001, "gear", 3, 5}, {1002, "decorations", 1, 1}};
    std::mt19937 random(7);
    std::vector<Ref<AreaBase>> standing;
    int objectId = 0;
    for (int step = 0; step < 3000; ++step)
    {
        // The growth falls in the middle of the run, so objects from before it are also removed
        // after it.
        if (step == 1500)
            area->extend(56, 56); // the farm grows, and what stands on it stays
        // Gives -6 to 53, so some objects start before the land or reach beyond its end and must
        // be refused.
        const MapPosition tile(static_cast<int>(random() % 60) - 6, static_cast<int>(random() % 60) - 6);
        // Once more than twenty stand, about half of the steps remove one, so tiles are freed and
        // taken again many times.
        if (standing.size() > 20 && random() % 2)
        {
            const auto gone = standing.begin() + static_cast<long>(random() % standing.size());
            area->removeObject(*gone);
            standing.erase(gone);
            continue;
        }
        const Ref<AreaBase> object = makeObject(items[random() % std::size(items)], tile.x, tile.y, ++objectId);
        std::set<AreaBase*> plots;
        // Places over a plot are passed over too. So nothing in the list overlaps, and a tile has
        // at most one owner in the search below.
        if (area->isCollision(object, &plots) || !plots.empty())
            continue;
        area->addObject(object);
        standing.push_back(object);
    }
    // Goes over the grown land tile by tile. The owner is found from the footprints alone, whose
    // far edges don't count, and a tile without one must give null.
    for (int x = 0; x < 56; ++x)
        for (int y = 0; y < 56; ++y)
        {
            const auto owner = std::find_if(standing.begin(), standing.end(),
                                            [x, y](const Ref<AreaBase>& object)
                                            {
                                                const AreaBaseRect place = object->getRect();
                                                return x >= place.x && x < place.x + place.width && y >= place.y &&
                                                       y < place.y + place.height;
                                            });
            ASSERT_EQ(area->getObjInHashMap(x, y), owner == standing.end() ? nullptr : owner->get()) << x << ", " << y;
        }
}

TEST_F(MapAreaTest, NothingFloatsInTheMiddleOfTheWater)
{
    const auto water = Ref<WaterMapArea>::adopt(new WaterMapArea);
    water->setMapWidth(96);
    water->setMapHeight(72);
    // The water starts at this base, and the table below leaves the base out to keep its numbers
    // small.
    water->setMapXBase(2976);
    water->setMapYBase(3000);
    const auto object = makeObject({1000, "decorations", 4, 4}, 0, 0);
    const struct
    {
        // Positions name the corner beyond the 4 x 4 object. The closed middle covers x 48 to 71
        // and y 24 to 47, so one dropped at 52,36 goes to 48,36 and covers x 44 to 47, just before
        // it. Outside the water the place is held at its edges: -5,90 becomes 4,72.
        MapPosition dropped, placed;
    } cases[] = {{{52, 36}, {48, 36}}, {{74, 35}, {76, 35}}, {{70, 46}, {70, 52}},
                 {{60, 26}, {60, 24}}, {{20, 30}, {20, 30}}, {{-5, 90}, {4, 72}}};
    for (const auto& [dropped, placed] : cases)
        EXPECT_EQ(water->calculateServerPosition(MapPosition(dropped.x + 2976, dropped.y + 3000), object),
                  MapPosition(placed.x + 2976, placed.y + 3000))
            << dropped.x << ", " << dropped.y;
    // 47 is the last column before the closed middle, and 50 lies within it.
    EXPECT_TRUE(water->isVaildMapPosition({2976 + 47, 3000 + 30}));
    EXPECT_FALSE(water->isVaildMapPosition({2976 + 50, 3000 + 30}));
    EXPECT_FALSE(water->isTileUnlocked(12)) << "there are eleven parts";
}
