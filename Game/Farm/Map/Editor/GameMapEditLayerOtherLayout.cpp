/*
 * Rebuilds the editor's map from a data document that describes another layout.
 * initFromOtherMirror empties the map, reads the stock counts, hub ids and combined decorations,
 * and then walks the document's "map" group twice, bases first. For each entry showInLayout sets
 * the place, attaches the object to its base or adds it alone, and records the result in
 * m_backupOther, which later entries consult to see whether their base is standing. Objects that
 * lie in the hub are collected on the way and go to the temporary area together at the end.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <cstdlib>

using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
constexpr int farmOnScreen = 0;
constexpr int roadsAndPonds = 0;

void showCollectables(IDataObject* data)
{
    Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("collectable_house");
    if (!feature || !data)
        return;
    feature->setParsingData(data);
    feature->parsing();
}

/// Time stands still for what lies in a warehouse here. A machine that stands in the other layout would make up for it.
void skipStoredTime(int objectId)
{
    // The start time is updated while the record still holds the old store time. Setting the store
    // time to now first would lose that value.
    AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    if (!record || !record->isInWarehouse() || record->getStoreTime() < 1)
        return;
    record->updateStartTimeAfterOutofWarehouse();
    record->setStoreTime(static_cast<int>(getServerSeconds()));
}
}

void GameMapEditLayer::initFromOtherMirror(IDataObject* document, int mirror)
{
    if (!hasMap() || !document)
        return;
    m_isEditBeganReported = true;
    EventReactController::sharedInstance()->mapEditbegan();
    m_mirrorId = mirror;
    // These leftovers of an earlier layout must go before any object is placed, since showInLayout
    // takes an entry in m_backupOther as proof that a base stands.
    m_backupOther.clear();
    m_temporaryArea.clear();
    m_greenHouses.clear();
    takeAllOffMap();

    if (IDataObject* const counts = document->getObject("house_cnt"))
    {
        // listMarkedObjects later subtracts this count from the warehouse capacity to see how many
        // marked decorations still fit.
        m_otherDecorationCount = counts->tryGetInt32("decoration", 0);
        m_otherWarehouseCount = counts->tryGetInt32("warehouse", 0);
    }
    std::set<int> hub;
    if (IDataObject* const house = document->getObject("house"))
    {
        for (const auto [objectId, value] : DataMembers(house->getObject("hub")))
            hub.insert(std::atoi(objectId));
        showCollectables(house->getObject("collectable"));
    }
    m_otherLayoutCombines.clear();
    // An entry "12":{"3":"45"} becomes m_otherLayoutCombines[12] with one part, object 45 in slot
    // 3.
    for (const auto [baseId, parts] : DataMembers(document->getObject("super_decoration")))
        for (const auto [slot, part] : DataMembers(parts))
            m_otherLayoutCombines[std::atoi(baseId)].push_back({part->tryGetInt32(), std::atoi(slot)});

    // Every base stands before its parts come.
    std::set<AreaBase*> lifted;
    for (const bool isBaseTurn : {true, false})
        for (const auto [key, place] : DataMembers(document->getObject("map")))
        {
            const int objectId = std::atoi(key);
            // With base 12 holding part 45, the first turn takes 12 and skips 45, and the second
            // does the reverse. Each entry is therefore handled in exactly one turn.
            if (isBaseTurn != (m_otherLayoutCombines.count(objectId) > 0))
                continue;
            skipStoredTime(objectId);
            AreaBase* const object = AreaBaseManager::sharedInstance(farmOnScreen)->getAreaBase(objectId);
            if (object && place && showInLayout(object, *place, hub.count(objectId) > 0))
                lifted.insert(object);
        }
    reorderGreenHouses();
    addToTempArea(lifted, false);
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
}

/// True when the object waits there.
bool GameMapEditLayer::showInLayout(AreaBase* object, IDataObject& place, bool isInHub)
{
    const MapPosition tile(place.tryGetInt32("x", 0), place.tryGetInt32("y", 0));
    if (!getMapAreaBase(object) || !getMapAreaBase(tile.x, tile.y))
        return false;
    // The place is read before returnToPlace overwrites it, and emplace keeps the first one if the
    // object is already known.
    if (!m_backupCurrent.count(object))
        m_storedObjects.emplace(object, getPlaceOf(object));
    returnToPlace(object, {tile.x, tile.y, 0, 0, place.tryGetInt32("f", 0), placeOnGround});
    if (isInHub)
    {
        object->m_areaData->setIsInServerHub(true);
        setPlaceType(object, storeInTemporyArea);
    }
    int baseId = 0, slot = 0;
    getComponentBaseInOtherMirror(object->getObjectId(), baseId, slot);
    // Both numbers are 0 when no base lists the object, and then no base is looked up.
    auto* const base =
        baseId && slot
            ? dynamic_cast<Ornament*>(AreaBaseManager::sharedInstance(farmOnScreen)->getAreaBaseWithoutCreating(baseId))
            : nullptr;
    // A part whose base was not shown, or whose base refuses it, still appears, as an object of
    // its own.
    if (base && m_backupOther.count(base) && base->assembleObject(object, slot))
        m_map->addObjToMap(object);
    else
        m_map->addObject(object);
    if (isInHub)
        object->setVisible(false);
    // Recorded last, so that the entry holds the finished place, including the hub flag and the
    // place type set above.
    m_backupOther.emplace(object, getPlaceOf(object));
    return isInHub;
}

void GameMapEditLayer::getComponentBaseInOtherMirror(int objectId, int& baseId, int& slot)
{
    baseId = slot = 0;
    for (const auto& [base, parts] : m_otherLayoutCombines)
        for (const Part& part : parts)
            if (part.objectId == objectId)
            {
                baseId = base;
                slot = part.slot;
                return;
            }
}
