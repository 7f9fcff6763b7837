/*
 * Keeps a list of the rectangles that water animals cover on the farm map and answers from it
 * whether a tile is free. The list is read from the map's objects on construction, on an update
 * with 0 and no event, and in each hasAnimalOnPond call; between these, update follows single add,
 * move and remove events. Path checks through isValidForPath use the list as it stands, so they
 * depend on those events being passed on.
 */
#include "Game/Farm/Map/Roads/PondPathController.h"

#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <string_view>

namespace
{
constexpr int waterAnimalIds[] = {30132, 40003};
}

PondPathController::WaterAnimalRect::WaterAnimalRect(AreaBase* object)
{
    initArea(object);
}

void PondPathController::WaterAnimalRect::initArea(AreaBase* object)
{
    // A null object leaves the old values, so an animal that can't be found after a move keeps its
    // last rectangle.
    if (!object)
        return;
    const AreaBaseRect place = object->getRect();
    objectId = object->getObjectId();
    x0 = place.x;
    y0 = place.y;
    // Both ends belong to the animal: one at (10, 20), 3 by 2 tiles, gets x1 = 12 and y1 = 21.
    x1 = place.x + place.width - 1;
    y1 = place.y + place.height - 1;
}

void PondPathController::WaterAnimalRect::update(const char* event)
{
    if (event && std::string_view(event) == "move_object")
        initArea(CGameMapHelper::getAreaByObjId(objectId));
}

bool PondPathController::WaterAnimalRect::isValidForPath(int x, int y) const
{
    return x < x0 || x > x1 || y < y0 || y > y1;
}

PondPathController* PondPathController::sharedInstance()
{
    static Zentik::Lasting<PondPathController> one;
    return one.get();
}

PondPathController::PondPathController()
{
    getAllWaterAnimal();
}

void PondPathController::getAllWaterAnimal()
{
    // Cleared before the map is checked, so without a map the list is empty and every tile counts
    // as free.
    m_animals.clear();
    const GameMap* const map = GameScene::sharedFirstInstance()->getGameMapLayer();
    if (!map)
        return;
    for (AreaBase* const object : map->getObjects())
        if (isWaterAnimal(object->getId()))
            m_animals.emplace_back(object);
}

bool PondPathController::isWaterAnimal(int itemId) const
{
    return std::find(std::begin(waterAnimalIds), std::end(waterAnimalIds), itemId) != std::end(waterAnimalIds);
}

void PondPathController::update(int objectId, const char* event)
{
    // A string_view must not be built from a null pointer.
    const std::string_view action = event ? event : "";
    if (objectId == 0 && action.empty())
        return getAllWaterAnimal();
    if (action == "add_object")
    {
        AreaBase* const object = CGameMapHelper::getAreaByObjId(objectId);
        if (object && isWaterAnimal(object->getId()))
            m_animals.emplace_back(object);
        return;
    }
    const auto found = std::find_if(m_animals.begin(), m_animals.end(),
                                    [objectId](const WaterAnimalRect& animal) { return animal.objectId == objectId; });
    if (found == m_animals.end())
        return;
    if (action == "remove_object")
        m_animals.erase(found);
    else
        found->update(event);
}

bool PondPathController::isValidForPath(int x, int y) const
{
    return std::all_of(m_animals.begin(), m_animals.end(),
                       [x, y](const WaterAnimalRect& animal) { return animal.isValidForPath(x, y); });
}

bool PondPathController::hasAnimalOnPond(AreaBase* pond)
{
    if (!pond)
        return false;
    // Read anew, so the answer doesn't rest on events having arrived.
    getAllWaterAnimal();
    const AreaBaseRect place = pond->getRect();
    for (const int x : {place.x, place.x + place.width - 1})
        for (const int y : {place.y, place.y + place.height - 1})
            if (!isValidForPath(x, y))
                return true;
    return false;
}
