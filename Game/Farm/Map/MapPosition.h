#pragma once

#include <string>

// The areas beside the main land have tiles of their own, which begin here.
constexpr int buildingAreaStart = 1500; ///< both coordinates
constexpr int waterAreaStartX = 2976;   ///< the second farm's water
constexpr int waterAreaStartY = 3000;

/// A tile of the farm, in server coordinates unless told otherwise.
struct MapPosition
{
    MapPosition() = default;
    MapPosition(int tileX, int tileY) : x(tileX), y(tileY) {}
    bool operator==(const MapPosition&) const = default;

    bool isOnMainLand() const { return x < buildingAreaStart && y < buildingAreaStart; }
    bool isOnWater() const { return x >= waterAreaStartX || y >= waterAreaStartY; }
    /// Brings each coordinate into its range.
    void standardNumber(int minX, int minY, int maxX, int maxY);
    /// Under this the device remembers what the machine on the tile makes.
    std::string optionKey() const;

    // Scripts call them xPos and yPos.
    int x = 0;
    int y = 0;
};
