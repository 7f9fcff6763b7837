#pragma once

/// A tile of the farm, in server coordinates unless told otherwise.
struct MapPosition
{
    MapPosition() = default;
    MapPosition(int tileX, int tileY) : x(tileX), y(tileY) {}
    bool operator==(const MapPosition&) const = default;

    /// Brings each coordinate into its range.
    void standardNumber(int minX, int minY, int maxX, int maxY);

    // Scripts call them xPos and yPos.
    int x = 0;
    int y = 0;
};
