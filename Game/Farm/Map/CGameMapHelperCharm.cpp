/*
 * Keeps the charm that roads and other receivers get from the objects whose zone overlaps them.
 * The sum is stored on each receiver and kept up in two ways: updateRoadReceivedCharmByObj adds or
 * takes away the share of one object, while updateRoadCharmPoint and updateAllRoadCharmPoint start
 * from zero and add up all givers. The first way relies on the stored sums being right beforehand.
 */
#include "Game/Farm/Map/CGameMapHelper.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"

namespace
{
constexpr int farmOnScreen = 0;

bool givesCharm(AreaBase* object)
{
    return object && object->m_areaData && object->hasRoadCharmSize() && object->getExportLandscape() > 0;
}

/// On its own: what is hidden gives nothing, and what is put into a base counts with that.
bool givesOwnCharm(AreaBase* object)
{
    if (!givesCharm(object) || !object->isVisible())
        return false;
    // Parts are known by their numbers at home, which other objects have on the island.
    return object->getOwnerScene() != SceneTypeDefault ||
           !controllers()->getCombineController()->isObjAttached(object->getObjectId());
}

std::vector<AreaBase*> visibleReceivers()
{
    std::vector<AreaBase*> receivers;
    AreaBaseManager::sharedInstance(farmOnScreen)->getLandscapeAreaBases(receivers);
    std::erase_if(receivers, [](AreaBase* object) { return !object->isVisible(); });
    return receivers;
}

// A negative charm takes away what was given earlier.
void receive(AreaBase* receiver, int charm)
{
    receiver->setReceivedLandscape(receiver->getReceivedLandscape() + charm);
}
}

// Adding and removing cancel out only if the object has the same zone and charm both times: a road
// at 5 goes to 8 with a charm of 3 and back to 5. Remove it before either changes. Visibility and
// attachment of the object are not tested here.
int CGameMapHelper::updateRoadReceivedCharmByObj(AreaBase* object, std::vector<AreaBase*>* roads, bool remove)
{
    if (givesCharm(object))
    {
        std::vector<AreaBase*> changed;
        findRoadsInCharmZone(changed, object);
        const int charm = remove ? -object->getExportLandscape() : object->getExportLandscape();
        for (AreaBase* const road : changed)
            receive(road, charm);
        if (roads)
            roads->insert(roads->end(), changed.begin(), changed.end());
    }
    // Counted even if the object gives nothing, so a null object simply asks for the total.
    int total = 0;
    for (const AreaBase* const road : visibleReceivers())
        total += road->getReceivedLandscape();
    return total;
}

int CGameMapHelper::updateRoadReceivedCharmByObj(int objectId, std::vector<AreaBase*>* roads, bool remove)
{
    return updateRoadReceivedCharmByObj(getAreaByObjId(objectId), roads, remove);
}

void CGameMapHelper::updateRoadCharmPoint(AreaBase* road)
{
    if (!road)
        return;
    // Starting from zero makes repeated calls give the same result.
    road->setReceivedLandscape(0);
    const AreaBaseRect place = road->getRect();
    for (AreaBase* const object : getObjects())
        if (givesOwnCharm(object) && place.overlaps(object->getLandscapeRect()))
            receive(road, object->getExportLandscape());
}

void CGameMapHelper::updateAllRoadCharmPoint(int excludedObjectId)
{
    std::vector<AreaBase*> receivers;
    AreaBaseManager::sharedInstance(farmOnScreen)->getLandscapeAreaBases(receivers);
    if (receivers.empty())
        return;
    // Comes before the hidden receivers are dropped, so that these end at zero too.
    for (AreaBase* const road : receivers)
        road->setReceivedLandscape(0);
    std::erase_if(receivers, [](AreaBase* object) { return !object->isVisible(); });
    for (AreaBase* const object : getObjects())
    {
        // The excluded object is treated as if it were already gone.
        if (!givesOwnCharm(object) || object->getObjectId() == excludedObjectId)
            continue;
        const AreaBaseRect zone = object->getLandscapeRect();
        const int charm = object->getExportLandscape();
        for (AreaBase* const road : receivers)
            if (zone.overlaps(road->getRect()))
                receive(road, charm);
    }
}

// Adds to the list without clearing it, and does not ask whether the object gives charm.
void CGameMapHelper::findRoadsInCharmZone(std::vector<AreaBase*>& roads, AreaBase* object)
{
    if (!object || !object->m_areaData)
        return;
    const AreaBaseRect zone = object->getLandscapeRect();
    for (AreaBase* const road : visibleReceivers())
        if (zone.overlaps(road->getRect()))
            roads.push_back(road);
}

void CGameMapHelper::findRoadsInCharmZone(std::vector<AreaBase*>& roads, int objectId)
{
    findRoadsInCharmZone(roads, getAreaByObjId(objectId));
}
