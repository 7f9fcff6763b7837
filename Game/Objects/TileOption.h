#pragma once

struct MapPosition;

// The device remembers by tile what was chosen for the machine there, such as its recipe.

/// To be called for whatever moves.
void moveTileOption(const MapPosition& from, const MapPosition& to);
void forgetTileOption(const MapPosition& tile);
