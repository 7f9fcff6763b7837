/*
 * Lifts, moves, turns and puts down a greenhouse and its plants as one unit. The plants are noted
 * in m_plants at the first lift, and the later steps work from that note without asking the house
 * again. The order is addToGreenHouseAreasMap, then moves and turns as needed, then finishMove,
 * which enters everything in the hash map again and drops the note.
 */
#include "Game/Farm/Map/Editor/GreenHouseStructs.h"

#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Editor/ObjectPlacing.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Plant.h"

bool GreenHouseStructs::isNoted(GreenHouse* house) const
{
    return house && m_plants.count(house->getObjectId());
}

std::vector<Plant*> GreenHouseStructs::plantsOf(GreenHouse* house) const
{
    std::vector<Plant*> plants;
    // A null house is treated like one that isn't noted and gives no plants.
    const auto found = house ? m_plants.find(house->getObjectId()) : m_plants.end();
    if (found != m_plants.end())
        for (const engine::Weak<Plant>& plant : found->second)
            if (plant)
                plants.push_back(plant);
    return plants;
}

void GreenHouseStructs::addToGreenHouseAreasMap(GreenHouse* house, bool hide)
{
    if (!house)
        return;
    MapAreaBase* const area = areaOf(house);
    if (area)
        area->removeObjFromHashMap(house);
    // Only the first call asks the house for its plants. Later calls, perhaps with another value
    // of hide, reuse the note. A house with id 0 is never noted.
    if (house->getObjectId() != 0 && !isNoted(house))
    {
        std::vector<Plant*> plants;
        house->getContainerPlants(plants);
        m_plants[house->getObjectId()].assign(plants.begin(), plants.end());
    }
    for (Plant* const plant : plantsOf(house))
    {
        if (area)
            area->removeObjFromHashMap(plant);
        GlobalData::instance()->setAreaDataPlaceType(plant->m_areaData, hide ? storeInTemporyArea : placeOnGround);
        plant->setVisible(!hide);
    }
}

void GreenHouseStructs::getFromGreenHouseAreaMap(GreenHouse* house, std::vector<Plant*>& plants)
{
    // For a null house or id 0 the caller's list stays untouched, it isn't emptied.
    if (house && house->getObjectId() != 0)
        plants = plantsOf(house);
}

void GreenHouseStructs::removeFromGreenHouseAreasMap(GreenHouse* house)
{
    if (house)
        m_plants.erase(house->getObjectId());
}

void GreenHouseStructs::bringOut(GreenHouse* house)
{
    for (Plant* const plant : plantsOf(house))
        plant->setVisible(true);
}

void GreenHouseStructs::checkOverlaps(GreenHouse* house, const std::vector<Plant*>& plants)
{
    bool overlaps = false;
    const auto check = [&overlaps](AreaBase* object)
    {
        // The result so far is handed on, so after one overlapping plant the remaining plants and
        // the house are told of an overlap too.
        object->objectMoved(overlaps);
        overlaps = overlaps || object->isOverLapped();
    };
    for (Plant* const plant : plants)
        check(plant);
    check(house);
    house->adjustBackToFrontParent();
}

void GreenHouseStructs::moveGreenHouse(GreenHouse* house, const MapPosition& from, const MapPosition& to, bool animate)
{
    // A house has to be noted first, otherwise it doesn't move at all.
    if (!isNoted(house) || from == to)
        return;
    const std::vector<Plant*> plants = plantsOf(house);
    const auto move = [&](AreaBase* object)
    {
        // Keeps the distance to the house: if that goes from (10, 5) to (14, 5), a plant at (12,
        // 7) goes to (16, 7).
        const MapPosition near = object->getPosAtServerMap();
        putOnTile(object, areaOf(house), {near.x + to.x - from.x, near.y + to.y - from.y}, animate);
    };
    for (Plant* const plant : plants)
        move(plant);
    move(house);
    checkOverlaps(house, plants);
}

void GreenHouseStructs::rotateGreenHouse(GreenHouse* house)
{
    if (!house)
        return;
    // Position and flip are taken before the turn, since rotateObject may change both.
    const MapPosition before = house->getPosAtServerMap();
    const int flippedBefore = house->m_areaData->getFlipped();
    house->rotateObject();
    const MapPosition after = house->getPosAtServerMap();
    const std::vector<Plant*> plants = plantsOf(house);
    // If the flip is unchanged, the house didn't turn and the plants stay where they are.
    if (house->m_areaData->getFlipped() != flippedBefore)
        for (Plant* const plant : plants)
        {
            const MapPosition near = plant->getPosAtServerMap();
            // Swaps the plant's distances along x and y. With the house at (10, 5) before and
            // after, a plant at (12, 6) goes to (11, 7).
            putOnTile(plant, areaOf(house), {after.x + near.y - before.y, after.y + near.x - before.x});
        }
    checkOverlaps(house, plants);
}

void GreenHouseStructs::finishMove(GreenHouse* house)
{
    if (!isNoted(house))
        return;
    MapAreaBase* const area = areaOf(house);
    for (Plant* const plant : plantsOf(house))
    {
        GlobalData::instance()->setAreaDataPlaceType(plant->m_areaData, placeOnGround);
        if (area)
            area->addObjToHashMap(plant, false);
    }
    if (area)
        area->addObjToHashMap(house, false);
    // The house no longer counts as noted, so a second finishMove does nothing.
    removeFromGreenHouseAreasMap(house);
    house->reOrderGreenHouseObjects();
}

bool GreenHouseStructs::canMoveToBuildingArea(GreenHouse* house)
{
    // Goes by the noted plants, so the house must have been noted before. Without a note it counts
    // as empty.
    return house && house->getObjectId() != 0 && plantsOf(house).empty();
}
