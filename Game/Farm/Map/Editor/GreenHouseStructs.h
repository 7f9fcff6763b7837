#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <vector>

class GreenHouse;
struct MapPosition;
class Plant;

/// Moves greenhouses together with the plants inside them. A greenhouse that is moved is noted with its plants until it
/// is put down.
class GreenHouseStructs
{
public:
    /// Takes house and plants off the ground. Hidden plants wait with their house in the temporary area.
    void addToGreenHouseAreasMap(GreenHouse* house, bool hide);
    void getFromGreenHouseAreaMap(GreenHouse* house, std::vector<Plant*>& plants);
    void removeFromGreenHouseAreasMap(GreenHouse* house);
    void bringOut(GreenHouse* house);
    void moveGreenHouse(GreenHouse* house, const MapPosition& from, const MapPosition& to, bool animate);
    void rotateGreenHouse(GreenHouse* house);
    void finishMove(GreenHouse* house);
    /// Only an empty one.
    bool canMoveToBuildingArea(GreenHouse* house);
    void clear() { m_plants.clear(); }

private:
    /// Those that still live.
    std::vector<Plant*> plantsOf(GreenHouse* house) const;
    bool isNoted(GreenHouse* house) const;
    /// The house comes last, and counts as overlapping when a plant does.
    static void checkOverlaps(GreenHouse* house, const std::vector<Plant*>& plants);

    std::map<int, std::vector<engine::Weak<Plant>>> m_plants; ///< by the house's object id
};
