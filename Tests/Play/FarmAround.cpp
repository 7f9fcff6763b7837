#include "Tests/Play/FarmAround.h"

#include <cstdlib>
#include <regex>

namespace
{
struct Thing
{
    int item, x, y;
};
constexpr Thing plants[] = {
    {48, 12, 3},  {59, 16, 4},  {8017, 20, 2}, {8020, 24, 3}, {4, 30, 1},   {4, 30, 5},  {4, 34, 1},   {4, 34, 5},
    {13, 38, 1},  {13, 38, 5},  {13, 38, 9},   {15, 42, 1},   {15, 42, 5},  {18, 42, 9}, {18, 38, 13}, {15, 42, 13},
    {48, 38, 20}, {59, 43, 22}, {48, 38, 32},  {59, 38, 40},  {48, 18, 38}, {59, 8, 38}, {59, 3, 36},  {48, 3, 42},
};
constexpr Thing others[] = {
    {2205, 1, 2},   {2201, 1, 12},  {2202, 1, 21},  {2431, 38, 26}, {2401, 41, 28}, {2402, 43, 28},
    {2404, 42, 34}, {2401, 34, 40}, {2402, 34, 42}, {36, 28, 38},   {36, 24, 42},   {2402, 14, 38},
    {2401, 14, 40}, {2410, 12, 22}, {2403, 22, 12}, {11, 29, 10},   {5, 33, 30},    {5, 30, 33},
    {2401, 16, 30}, {2402, 17, 31}, {2402, 30, 26}, {2401, 31, 27},
};

/// Whether something there would stand in the way of one of the objects.
bool isInTheWay(const Thing& thing, const std::string& objects)
{
    constexpr int largest = 8; ///< tiles on a side
    static const std::regex place(R"("x": (\d+), "y": (\d+))");
    for (std::sregex_iterator found(objects.begin(), objects.end(), place); found != std::sregex_iterator(); ++found)
        if (std::abs(std::stoi((*found)[1]) - thing.x) < largest &&
            std::abs(std::stoi((*found)[2]) - thing.y) < largest)
            return true;
    return false;
}
}

std::string farmAround(const std::string& objects, const std::string& more, const std::string& ofTheMap)
{
    std::string all = objects;
    int number = 20;
    const auto add = [&](const Thing& thing, const char* time)
    {
        if (isInTheWay(thing, objects))
            return;
        all += (all.empty() ? "" : ", ") + std::string(R"({"oid": )") + std::to_string(++number) + R"(, "itemid": )" +
               std::to_string(thing.item) + R"(, "x": )" + std::to_string(thing.x) + R"(, "y": )" +
               std::to_string(thing.y) + time + "}";
    };
    for (const Thing& plant : plants)
        add(plant, R"(, "start_time": -600)");
    for (const Thing& thing : others)
        add(thing, "");
    return R"({"map": {"map": [)" + all + "]" + (ofTheMap.empty() ? "" : ", ") + ofTheMap + "}" +
           (more.empty() ? "" : ", ") + more + "}";
}
