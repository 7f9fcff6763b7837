#pragma once

class AreaBase;
class MapAreaBase;
struct MapPosition;

/// Puts an object with its near corner on a tile of the area. It may slide there.
void putOnTile(AreaBase* object, MapAreaBase* area, const MapPosition& tile, bool slides = false);
/// The area in which the object stands, or null.
MapAreaBase* areaOf(AreaBase* object);
