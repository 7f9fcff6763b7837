#pragma once

#include <string>

/// Changes for a player who has won no land there yet, so that nothing of his stands in the mist.
inline const std::string newIsland = R"("second_farm": {"expand": {"data": []}, "map": {"map": [
    {"oid": 1, "itemid": 30006, "x": 100, "y": 34}, {"oid": 2, "itemid": 2404, "x": 98, "y": 44},
    {"oid": 3, "itemid": 2205, "x": 84, "y": 60}, {"oid": 4, "itemid": 8017, "x": 104, "y": 44, "start_time": 1},
    {"oid": 5, "itemid": 8017, "x": 108, "y": 48, "start_time": 1},
    {"oid": 6, "itemid": 4, "x": 84, "y": 50, "start_time": 1},
    {"oid": 7, "itemid": 4, "x": 84, "y": 54, "start_time": 1},
    {"oid": 8, "itemid": 13, "x": 88, "y": 50, "start_time": 1},
    {"oid": 9, "itemid": 13, "x": 88, "y": 54, "start_time": 1},
    {"oid": 10, "itemid": 4, "x": 92, "y": 50, "start_time": 1}, {"oid": 11, "itemid": 1, "x": 92, "y": 54},
    {"oid": 12, "itemid": 16, "x": 100, "y": 58, "start_time": 1},
    {"oid": 13, "itemid": 16, "x": 104, "y": 58, "start_time": 1},
    {"oid": 14, "itemid": 14, "x": 100, "y": 62, "start_time": 1},
    {"oid": 15, "itemid": 14, "x": 104, "y": 62, "start_time": 1},
    {"oid": 16, "itemid": 48, "x": 74, "y": 50, "start_time": 1},
    {"oid": 17, "itemid": 59, "x": 78, "y": 56, "start_time": 1}, {"oid": 18, "itemid": 2407, "x": 120, "y": 36},
    {"oid": 19, "itemid": 2407, "x": 123, "y": 48}, {"oid": 20, "itemid": 2407, "x": 121, "y": 56},
    {"oid": 21, "itemid": 2407, "x": 117, "y": 69}, {"oid": 22, "itemid": 2407, "x": 97, "y": 69},
    {"oid": 23, "itemid": 2407, "x": 74, "y": 69}]}})";
