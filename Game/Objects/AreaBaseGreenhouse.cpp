/*
 * Keeps plants linked to the greenhouse they stand in and saves the move of a greenhouse together
 * with its plants. checkIfInGreehouse chooses the direction: a plant looks for its house, while a
 * finished greenhouse goes through the objects on the map. Links are written by setGreenHouse,
 * which changes the pointer and the stored id together. Outside map editing the greenhouse's pass
 * ends by saving a "move_object" action.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Library/Util/CSingleton.h"

namespace
{
/// Puts the plant into the greenhouse, or out of any.
void setGreenHouse(Plant* plant, GreenHouse* house)
{
    // Pointer and id have to change together, because the greenhouse's pass later recognises its
    // former plants by the id alone. An id of 0 stands for no greenhouse.
    plant->m_pGreenHouse = house;
    plant->m_areaData->changeSpeed("greenhouse_oid", house ? house->getObjectId() : 0);
}

GreenHouse* findGreenHouse(AreaBase* plant)
{
    // If several greenhouses cover the plant, the first in the list wins.
    for (GreenHouse* const house : GlobalData::instance()->greenhouses)
        if (house->checkIfInsideGreenHouse(plant))
            return house;
    return nullptr;
}
}

void AreaBase::checkIfInGreehouse()
{
    if (getPosAtServerMap().isOnWater())
        return;
    // The argument in the greenhouse branch carries no value that is read; it only selects the
    // other overload.
    if (dynamic_cast<Plant*>(this))
        updatePlantGrowthPercentage();
    else if (dynamic_cast<GreenHouse*>(this) && !m_areaData->isUnderConstruction())
        updatePlantGrowthPercentage(false);
}

void AreaBase::updatePlantGrowthPercentage()
{
    auto* const plant = dynamic_cast<Plant*>(this);
    if (!plant)
        return;
    GreenHouse* const house = findGreenHouse(plant);
    // Also runs with null, so a plant that was moved out loses its former house. It stands before
    // the mode check, so the link is updated in that mode too.
    setGreenHouse(plant, house);
    if (Zentik::CSingleton<CDuzovazereController>::instance()->getDuzovazereMode())
        return;
    if (house)
        return house->reOrderGreenHouseObjects();
    removeActiveParticleEffect();
    // Outside a greenhouse the plant is placed anew on the map at the position it already has.
    if (GameMap* const map = mapOf(this))
        map->moveObject(getPosAtLocalMap(), this);
}

void AreaBase::updatePlantGrowthPercentage(bool)
{
    auto* const house = dynamic_cast<GreenHouse*>(this);
    GameMap* const map = mapOf(this);
    if (!house || !map)
        return;
    house->reOrderGreenHouseObjects();
    engine::Array* const inside = engine::Array::create();
    // A copy of the list, so moveObject inside the loop cannot disturb the iteration.
    const std::vector<AreaBase*> objects = map->getObjects();
    for (AreaBase* const object : objects)
    {
        auto* const plant = dynamic_cast<Plant*>(object);
        if (!plant)
            continue;
        if (house->checkIfInsideGreenHouse(plant))
        {
            setGreenHouse(plant, house);
            inside->addObject(plant);
        }
        else if (plant->m_areaData->getGreenHouseId() == house->getObjectId())
        {
            // Only plants that still carry this house's id are released; those of other
            // greenhouses stay as they are.
            setGreenHouse(plant, nullptr);
            map->moveObject(plant->getPosAtLocalMap(), plant);
        }
    }
    if (map->getState() != GameMapState_mapEdit)
        finalizePositionCallToUpdateGreenhouseParams(inside);
}

void AreaBase::finalizePositionCallToUpdateGreenhouseParams(engine::Array* plants)
{
    // Called on something other than a greenhouse, the method takes the object being moved on the
    // map instead, and gives up if there is none.
    AreaBase* house = dynamic_cast<GreenHouse*>(this);
    if (GameMap* const map = house ? nullptr : mapOf(this))
        house = map->getMovingObj();
    if (!house)
        return;
    engine::Array* const inside = engine::Array::create();
    // A null list is allowed: the action is then saved with an empty "plants" array.
    if (plants)
        for (engine::Object* const each : *plants)
            if (auto* const plant = dynamic_cast<AreaBase*>(each))
            {
                const std::string id = std::to_string(plant->getObjectId());
                inside->addObject(actionParameters(
                    {{"oid", id}, {"unique_id", id}, {"flipped", std::to_string(plant->m_areaData->getFlipped())}}));
            }
    const MapPosition place = house->getPosAtServerMap();
    engine::Dictionary* const moved = actionParameters({{"new_x", std::to_string(place.x)},
                                                        {"new_y", std::to_string(place.y)},
                                                        {"oid", std::to_string(house->getObjectId())},
                                                        {"flipped", std::to_string(house->m_areaData->getFlipped())}});
    moved->setObject(inside, "plants");
    // The action expects a list of moved objects, so the single greenhouse is wrapped in an array,
    // with its plants nested inside its own entry.
    engine::Array* const objects = engine::Array::create();
    objects->addObject(moved);
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(objects, "objects");
    saveFarmAction("move_object", parameters);
}

void AreaBase::updatePlantsOnSellGreenHouse()
{
    auto* const house = dynamic_cast<GreenHouse*>(this);
    if (!house)
        return;
    // Releases the plants of a greenhouse that is being sold, so that none keeps a pointer or id
    // to it.
    std::vector<Plant*> plants;
    house->getContainerPlants(plants);
    for (Plant* const plant : plants)
        setGreenHouse(plant, nullptr);
}
