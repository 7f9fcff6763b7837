#pragma once

#include <string>

/// Changes for a player who has won no land there yet, so that nothing of his stands in the mist.
inline const std::string newIsland = []
{
    /// The same thing side by side, so many tiles apart.
    struct Group
    {
        int item, x, y, columns, rows, distance;
    };
    constexpr Group groups[] = {
        {30006, 100, 32, 1, 1, 0}, {2404, 112, 30, 2, 2, 5}, {2205, 97, 49, 1, 1, 0},    {4, 80, 50, 3, 2, 4},
        {13, 80, 58, 3, 2, 4},     {1, 68, 50, 2, 2, 4},     {16, 96, 58, 3, 2, 4},      {48, 66, 60, 3, 2, 4},
        {59, 110, 50, 2, 3, 4},    {1001, 94, 46, 1, 1, 0},  {100026, 108, 44, 1, 1, 0}, {2407, 122, 28, 1, 5, 8},
        {2407, 74, 69, 6, 1, 9},   {2407, 112, 63, 2, 1, 7}, {1803, 110, 46, 4, 1, 1},
    };
    std::string objects;
    int number = 0;
    for (const Group& group : groups)
        for (int column = 0; column < group.columns; ++column)
            for (int row = 0; row < group.rows; ++row)
                objects += (objects.empty() ? "" : ", ") + (R"({"oid": )" + std::to_string(++number)) +
                           R"(, "itemid": )" + std::to_string(group.item) + R"(, "start_time": 1, "x": )" +
                           std::to_string(group.x + column * group.distance) + R"(, "y": )" +
                           std::to_string(group.y + row * group.distance) + "}";
    return R"("second_farm": {"expand": {"data": []}, "map": {"map": [)" + objects + "]}}";
}();
