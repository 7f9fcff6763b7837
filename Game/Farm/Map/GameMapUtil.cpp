/*
 * Finds the object nearest to a tile among those that a condition accepts. The public functions
 * differ only in their condition and share findClosest, which measures distances in the map's
 * space and asks the condition only about objects nearer than the best so far. On the second farm
 * the item that the player has chosen also limits the search to water or to land. Without a map on
 * screen nothing is found.
 */
#include "Game/Farm/Map/GameMapUtil.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/WoodTree.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"

namespace
{
constexpr int ripe = 100; ///< percent
constexpr float outOfReach = 999999;

/// On the second farm, the part of it to which the chosen item belongs.
class FarmPart
{
public:
    // Leaves m_water null, and so lets every object pass, when nothing is chosen, the item has no
    // store data or another scene is shown.
    explicit FarmPart(GameMap* map)
    {
        const StoreData* const item =
            map->getSelectedItemId() ? GlobalData::instance()->getStoreData(map->getSelectedItemId()) : nullptr;
        if (!item || currentScene() != SceneTypeSecondFarm)
            return;
        m_water = map->getWaterMapArea();
        m_isWater = item->isInWaterMap();
    }
    bool contains(AreaBase* object) const { return !m_water || m_water->isObjInAreaRange(object) == m_isWater; }

private:
    WaterMapArea* m_water = nullptr;
    bool m_isWater = false;
};

/// Objects stand in the space of their area.
engine::Point placeInMap(AreaBase* object, GameMap* map)
{
    // An object at (20, 10) in an area shifted by (100, 50) gives (120, 60). Only one level is
    // converted, so the area has to be a direct child of the map.
    const engine::Node* const area = object->getParent();
    return area && area != map ? area->getNodeToParentTransform().apply(object->getPosition()) : object->getPosition();
}

template <class Condition>
AreaBase* findClosest(const std::vector<AreaBase*>& objects, const MapPosition& tile, const Condition& condition)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return nullptr;
    const engine::Point place = map->convertToScreen(tile);
    const FarmPart part(map);
    AreaBase* closest = nullptr;
    float shortest = outOfReach;
    for (AreaBase* const object : objects)
    {
        // A null object gets the starting distance and is skipped before anything reads it. Equal
        // distances are skipped too, so with 80, 50 and 50 the second object wins.
        const float distance = object ? placeInMap(object, map).distance(place) : outOfReach;
        if (distance >= shortest || !part.contains(object) || !condition(object))
            continue;
        closest = object;
        shortest = distance;
    }
    return closest;
}
}

bool SearchConditon::operator()(AreaBase* object) const
{
    if (!object || !object->m_areaData)
        return false;
    if (type.empty())
        return true;
    const AreaData* const record = object->m_areaData;
    if (record->getType() != type)
        return false;
    const std::string objectKind = record->getKind();
    const bool isRare = objectKind == "rare_seeds";
    // An empty kind accepts any kind but rare seeds, which must be asked for by name.
    if ((!kind.empty() || isRare) && kind != objectKind)
        return false;
    if (auto* const rarePlant = isRare ? dynamic_cast<RareSeedsPlant*>(object) : nullptr)
    {
        if (className != record->getClass())
            return false;
        // Only the search for ripe rare plants leaves out excludedObjectId; a growing plant is
        // accepted whatever its id.
        return mature ? object->getObjectId() != excludedObjectId && rarePlant->getCurrentState() == RareSeedsRipe
                      : rarePlant->getCurrentState() == RareSeedsGrowing;
    }
    // 100 counts as ripe here, whatever the method's name suggests. At 60 only a search with
    // mature off succeeds; soil passes such a search at 100 as well.
    const int percent = object->remainingProcessingTimeInPercentage();
    return mature ? percent == ripe : percent < ripe || type == "soil";
}

bool SearchTreeCondition::operator()(AreaBase* object) const
{
    // The inner condition must stay in front: it refuses null objects and those without
    // m_areaData, which is read next.
    return condition(object) && !isWoodTree(object->m_areaData);
}

bool IdleObjsCondition::operator()(AreaBase* object) const
{
    if (!object || !object->m_areaData)
        return false;
    if (!idleOnly)
        return true;
    auto* const house = dynamic_cast<ProductionHouse*>(object);
    return house && house->noProducing();
}

namespace GameMapUtil
{
AreaBase* getClosestAreaBase(const std::vector<AreaBase*>& objects, const MapPosition& tile,
                             const SearchConditon& condition)
{
    return findClosest(objects, tile, condition);
}

AreaBase* getClosestAreaBase(const std::vector<AreaBase*>& objects, const MapPosition& tile,
                             const SearchTreeCondition& condition)
{
    return findClosest(objects, tile, condition);
}

AreaBase* getClosestAreaBase(const std::vector<AreaBase*>& objects, const MapPosition& tile,
                             const IdleObjsCondition& condition)
{
    return findClosest(objects, tile, condition);
}

AreaBase* getClosestIdleObjs(const std::vector<AreaBase*>& objects, const MapPosition& tile, bool idleOnly)
{
    return findClosest(objects, tile, IdleObjsCondition{idleOnly});
}
}
