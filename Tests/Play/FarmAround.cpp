#include "Tests/Play/FarmAround.h"

#include <cstdlib>
#include <regex>
#include <set>

namespace
{
struct Thing
{
    int item, x, y;
};
constexpr int path = 1008;
constexpr int pond = 39999;
constexpr int pathSize = 4; ///< tiles on a side
constexpr int crossing = 20;
constexpr Thing plants[] = {
    {48, 12, 3},  {59, 16, 4},  {8017, 17, 0}, {8020, 25, 3}, {4, 30, 1},   {4, 30, 5},   {4, 34, 1},
    {4, 34, 5},   {13, 38, 1},  {13, 38, 5},   {13, 38, 9},   {15, 42, 1},  {15, 42, 5},  {18, 42, 9},
    {18, 38, 13}, {15, 42, 13}, {48, 38, 25},  {59, 43, 25},  {48, 38, 31}, {48, 17, 38}, {59, 8, 38},
    {59, 3, 36},  {48, 3, 42},  {48, 8, 31},   {59, 13, 44},  {48, 26, 45},
};
constexpr Thing others[] = {
    {2205, 1, 2},     {2201, 1, 12},    {2202, 1, 21},  {2431, 42, 28}, {2401, 41, 28},   {2402, 44, 29},
    {2404, 43, 31},   {2401, 34, 40},   {2402, 34, 42}, {36, 28, 38},   {36, 25, 42},     {2402, 14, 38},
    {2401, 14, 40},   {2410, 13, 26},   {2403, 25, 13}, {11, 29, 10},   {5, 33, 30},      {5, 30, 33},
    {2401, 16, 30},   {2402, 17, 31},   {2402, 30, 26}, {2401, 31, 27}, {100026, 18, 14}, {100026, 18, 25},
    {100026, 25, 18}, {100026, 25, 32}, {2408, 18, 28}, {3004, 25, 25}, {2401, 18, 10},   {2402, 18, 11},
    {2401, 24, 9},    {2402, 24, 10},   {2402, 18, 34}, {2401, 18, 35}, {2401, 24, 36},   {2402, 24, 37},
    {pond, 36, 36},   {pond, 36, 40},   {pond, 40, 36}, {pond, 40, 40}, {2401, 46, 46},
};
constexpr int largest = 8; ///< tiles on a side of one of the play's objects

/// Tiles on a side, or more.
int getSize(int item)
{
    static const std::set<int> small = {1, 4, 11, 13, 15, 18, 48, 59, 2403, path, pond};
    return small.count(item) ? pathSize : largest;
}

/// Whether something there would stand in the way of one of the objects, which have so much room in front of them.
bool isInTheWay(const Thing& thing, const std::string& objects, int room)
{
    static const std::regex object(R"("itemid": (\d+)[^}]*"x": (\d+), "y": (\d+))");
    for (std::sregex_iterator found(objects.begin(), objects.end(), object); found != std::sregex_iterator(); ++found)
    {
        const int size = getSize(std::stoi((*found)[1]));
        const auto meets = [room, size](int way) { return way > -room && way < size; };
        if (meets(thing.x - std::stoi((*found)[2])) && meets(thing.y - std::stoi((*found)[3])))
            return true;
    }
    return false;
}

std::string surround(const std::string& objects, const std::string& more, const std::string& ofTheMap, bool hasPaths)
{
    std::string all = objects;
    int number = 20;
    const auto add = [&](const Thing& thing, const char* time)
    {
        const bool isPath = thing.item == path || thing.item == pond;
        if (isInTheWay(thing, objects, hasPaths ? pathSize : largest) || (isPath && !hasPaths))
            return;
        all += (all.empty() ? "" : ", ") + std::string(R"({"oid": )") + std::to_string(++number) + R"(, "itemid": )" +
               std::to_string(thing.item) + R"(, "x": )" + std::to_string(thing.x) + R"(, "y": )" +
               std::to_string(thing.y) + time + "}";
    };
    for (const Thing& plant : plants)
        add(plant, R"(, "start_time": -600)");
    for (const Thing& thing : others)
        add(thing, "");
    for (int way = 0; way < 48; way += pathSize)
    {
        add({path, crossing, way}, "");
        if (way > 4 && way != crossing)
            add({path, way, crossing}, "");
    }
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
