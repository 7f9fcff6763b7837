/*
 * Builds the JSON text of a player's changes: the objects a play passes in, followed by those of a
 * fixed table that don't get in their way. Both public functions go through surround and differ
 * only in whether it lays paths and pond. Sizes and kinds of items come from items.json, which is
 * read once, at the first question.
 */
#include "Tests/Play/FarmAround.h"

#include "Tests/Play/Json.h"

#include <algorithm>
#include <fstream>
#include <iterator>
#include <set>
#include <vector>

namespace
{
struct Thing
{
    // The place is the corner with the lowest coordinates; isInTheWay lets the item reach from
    // there upwards.
    int item, x, y;
    // Pasted as it stands behind the "y" member, so it must be empty or begin with a comma.
    const char* state = ""; ///< further members
};
constexpr const char* ripe = R"(, "start_time": -600)";
constexpr int path = 1008;
constexpr int pond = 39999;

/// The sample farm a few levels earlier: the same fields, barn, street, yard and pond, with less on them.
constexpr Thing things[] = {
    // Fields behind their fence, fruit trees and the wheel
    {4, 25, 2, ripe},
    {4, 25, 6, ripe},
    {4, 25, 10, ripe},
    {4, 25, 14, ripe},
    {15, 29, 2, ripe},
    {15, 29, 6, ripe},
    {15, 29, 10, ripe},
    {15, 29, 14, ripe},
    {13, 33, 2, ripe},
    {13, 33, 6, ripe},
    {24, 33, 10, ripe},
    {24, 33, 14, ripe},
    {92, 25, 19},
    {92, 26, 19},
    {92, 27, 19},
    {92, 28, 19},
    {92, 29, 19},
    {92, 30, 19},
    {92, 31, 19},
    {92, 32, 19},
    {92, 33, 19},
    {92, 34, 19},
    {92, 35, 19},
    {92, 36, 19},
    {100, 28, 0},
    {60, 42, 1, ripe},
    {48, 42, 6, ripe},
    {48, 42, 11, ripe},
    {2410, 41, 15},
    // The barn and the trees beside it
    {30005, 12, 12, R"(, "upgrade_level": 1)"},
    {2412, 9, 13},
    {8020, 17, 3, ripe},
    {8017, 17, 8, ripe},
    {50, 18, 6},
    // The street
    {2205, 2, 14},
    {10, 12, 25},
    {2201, 12, 33},
    {2202, 12, 42},
    {59, 3, 27, ripe},
    {48, 3, 32, ripe},
    {59, 3, 37, ripe},
    {48, 3, 42, ripe},
    {100026, 18, 14},
    {100026, 45, 24},
    {2408, 18, 28},
    {1004, 18, 31},
    {3004, 17, 39},
    // The yard
    {5, 31, 28},
    {5, 35, 28},
    {36, 35, 32},
    {11, 30, 32, R"(, "animals": 3)"},
    {59, 40, 28, ripe},
    {48, 45, 27, ripe},
    {60, 45, 31, ripe},
    {2403, 26, 36},
    {2404, 25, 42},
    {48, 33, 44, ripe},
    {1001, 37, 45},
    {2431, 41, 45},
    // The pond
    {pond, 36, 36},
    {pond, 36, 40},
    {pond, 40, 36},
    {pond, 40, 40},
    {2402, 35, 35},
    {2401, 35, 37},
    {2402, 35, 39},
    {2401, 35, 41},
    // A cross of paths
    {path, 20, 12},
    {path, 20, 16},
    {path, 20, 20},
    {path, 20, 24},
    {path, 20, 28},
    {path, 20, 32},
    {path, 20, 36},
    {path, 20, 40},
    {path, 20, 44},
    {path, 0, 20},
    {path, 4, 20},
    {path, 8, 20},
    {path, 12, 20},
    {path, 16, 20},
    {path, 24, 20},
    {path, 28, 20},
    {path, 32, 20},
    {path, 36, 20},
    {path, 40, 20},
    {path, 44, 20},
};

// The file is parsed at the first call and kept, since surround asks for every pair of a thing and
// a given object.
Json findItem(int item)
{
    static const Json catalogue = []
    {
        std::ifstream file(CONTENT_FOLDER "/server/items.json");
        return Json::parse(std::string(std::istreambuf_iterator<char>(file), {}));
    }();
    return catalogue[std::to_string(item).c_str()];
}

/// Whether a farm has many of them. Of all else, a play's own is the only one.
bool isCommon(int item)
{
    static const std::set<std::string> kinds = {"seeds", "trees", "wood_trees", "fence", "road", "water", "animals"};
    return kinds.count(findItem(item)["kind"].text());
}

// Both count as squares with size_x as their side, and they meet when they overlap along x and
// along y. A thing of size 4 meets an object of size 3 at x = 20 from x = 17 to x = 22, where way
// runs from -3 to 2.
bool isInTheWay(const Thing& thing, const Thing& object)
{
    const int64_t size = findItem(thing.item)["size_x"].number();
    const int64_t room = findItem(object.item)["size_x"].number();
    // Both comparisons are strict, so neighbours that share an edge don't meet.
    const auto meets = [&](int way) { return way > -size && way < room; };
    return meets(thing.x - object.x) && meets(thing.y - object.y);
}

std::string surround(const std::string& objects, const std::string& more, const std::string& ofTheMap, bool hasPaths)
{
    std::vector<Thing> given;
    const Json list = Json::parse("[" + objects + "]");
    // There is no count to ask for: the loop ends at the first index whose element converts to
    // false.
    for (int i = 0; const Json object = list[i]; ++i)
        given.push_back({static_cast<int>(object["itemid"].number()), static_cast<int>(object["x"].number()),
                         static_cast<int>(object["y"].number())});
    std::string all = objects;
    // The first thing added gets 21, so given objects with numbers up to 20 can't clash with it.
    // Things left out use up no number.
    int number = 20;
    for (const Thing& thing : things)
    {
        // Two reasons to leave a thing out: it would overlap a given object, or it is the same
        // item as one and not of a common kind. The second holds wherever the given one stands.
        const bool isLeftOut =
            std::any_of(given.begin(), given.end(),
                        [&](const Thing& object)
                        { return isInTheWay(thing, object) || (thing.item == object.item && !isCommon(thing.item)); });
        if (isLeftOut || (!hasPaths && (thing.item == path || thing.item == pond)))
            continue;
        // Without given objects the first thing has nothing before it and goes without a comma.
        all += (all.empty() ? "" : ", ") + std::string(R"({"oid": )") + std::to_string(++number) + R"(, "itemid": )" +
               std::to_string(thing.item) + R"(, "x": )" + std::to_string(thing.x) + R"(, "y": )" +
               std::to_string(thing.y) + thing.state + "}";
    }
    // What belongs to the map goes beside the inner list, the rest beside the outer "map". The
    // commas are added here, so callers pass members without one at either end.
    return R"({"map": {"map": [)" + all + "]" + (ofTheMap.empty() ? "" : ", ") + ofTheMap + "}" +
           (more.empty() ? "" : ", ") + more + "}";
}
}

std::string farmAround(const std::string& objects, const std::string& more, const std::string& ofTheMap)
{
    return surround(objects, more, ofTheMap, true);
}

std::string meadowAround(const std::string& objects, const std::string& more, const std::string& ofTheMap)
{
    return surround(objects, more, ofTheMap, false);
}
