#pragma once

/// Tags in the ring of buttons around a moved object.
namespace MoveRingTag
{
constexpr int background = 23452;
constexpr int menu = 23472;
// Its buttons
constexpr int tick = 23562;
constexpr int rotate = 23462;
constexpr int cross = 23662;
constexpr int combine = 23762;
constexpr int levelUp = 23862;
constexpr int display = 23962;
constexpr int sell = 23963;
constexpr int moveToWarehouse = 23964;
constexpr int crossProduct = 45348; ///< takes the tick's place
constexpr int store = 45358;
constexpr int soilSell = 45368;
// Of a new plot
constexpr int soilBackground = 200;
constexpr int soilMenu = 100;
}
