#pragma once

class AreaBase;

/// What the road editor's parts share, and the rest of the map asks about roads.
namespace RoadPieces
{
/// Tiles of a side of every piece.
constexpr int size = 4;

// Buildings that roads lead to. The ground below them looks like the road beside them.
constexpr int petHouseId = 650010;
constexpr int helipadId = 650011;

/// Asks before a whole line of pieces is bought.
constexpr int buyLineAlert = 1158;

/// What stands on the tile of the farm's main land, or null.
AreaBase* findAt(int x, int y);
bool isRoadOrPond(AreaBase* object);
/// A road, or one of the buildings that roads lead to.
bool isLikeRoad(int itemId);
/// No longer sold, and none is in store.
bool isSoldOut(int itemId);
}
