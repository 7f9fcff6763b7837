/*
 * Holds the farm maps, the object numbers, the map size and mirror settings, and the flags that
 * say whose farm is being visited. Lookups go through getMapData, which picks a map by scene when
 * fast switching is on and uses a single one otherwise. For a visit, swapMapData exchanges the
 * visited farm's map with an own one, so the same lookups then answer from the visited map; a
 * second call puts the own map back. Questions about neighbours and clean tickets are passed on to
 * the neighbour list and controller.
 */
#include "Game/Common/GlobalData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"

#include <algorithm>
#include <cstdlib>

MapData* GlobalData::getMapData(int scene) const
{
    if (!getFastSwitch())
        return m_mapSingle.get();
    // Zero or less means the scene being worked on. Of the scenes, just the second farm has a map
    // of its own; the rest get the home map.
    const int farm = scene > 0 ? scene : controllers()->getSceneManager()->getCurrentWorkingScene();
    return farm == SceneTypeSecondFarm ? m_mapSecond.get() : m_mapHome.get();
}

engine::Array* GlobalData::getMapDataArray(int scene) const
{
    return getMapData(scene)->getDataArray();
}

MapData* GlobalData::getNeighborMapData() const
{
    // Between the two calls of swapMapData this is the player's own map, as the visited one then
    // stands in its place.
    return m_mapVisit.get();
}

bool GlobalData::isFarmReplaced() const
{
    // The mark travels with the visited map, so finding it in one of the own places means that a
    // visit has taken that place.
    return m_mapSingle->isVisited() || m_mapHome->isVisited() || m_mapSecond->isVisited();
}

int GlobalData::getFarmOf(const AreaData* record, int otherwise) const
{
    // The pointers are compared, so a copy that merely shares the object id is not found and the
    // caller gets its fallback.
    if (record && getFastSwitch())
        for (const SceneType farm : {SceneTypeDefault, SceneTypeSecondFarm})
            if (getMapData(farm)->getAreaDataByOID(record->getObjectId()) == record)
                return farm;
    return otherwise;
}

void GlobalData::swapMapData()
{
    // The own farm goes back to where it was, although another one may be on its way by now.
    for (std::unique_ptr<MapData>* const place : {&m_mapSingle, &m_mapHome, &m_mapSecond})
        if ((*place)->isVisited())
        {
            (*place)->setVisited(false);
            return m_mapVisit.swap(*place);
        }
    // Marked before the swap, so that the mark moves with the map and the next call finds the
    // place to restore.
    m_mapVisit->setVisited(true);
    const SceneType visited = controllers()->getNeighborController()->getNeighborLoadingScence();
    if (!getFastSwitch())
        m_mapVisit.swap(m_mapSingle);
    else
        m_mapVisit.swap(visited == SceneTypeSecondFarm ? m_mapSecond : m_mapHome);
}

AreaData* GlobalData::getAreaData(int objectId) const
{
    return getMapData(0)->getAreaDataByOID(objectId);
}

AreaData* GlobalData::getAreaData(const char* objectId) const
{
    return objectId ? getAreaData(std::atoi(objectId)) : nullptr;
}

AreaData* GlobalData::getObjectItemByOid(int objectId) const
{
    return objectId ? getAreaData(objectId) : nullptr;
}

int GlobalData::getObjectItemIdByOid(int objectId) const
{
    const AreaData* const record = getObjectItemByOid(objectId);
    return record ? record->getId() : 0;
}

bool GlobalData::isThereAreaOnMap(int itemId) const
{
    return getMapData(0)->getAreaDataCountByID(itemId) > 0;
}

void GlobalData::setAreaDataPlaceType(AreaData* record, AreaDataPlaceType type)
{
    if (!record)
        return;
    if (AreaData* const onMap = getAreaData(record->getObjectId()))
        onMap->setPlaceType(type);
    record->setPlaceType(type);
}

void GlobalData::resetObjectNumber()
{
    // With fast switching the other farm stays built. Its ids must not be given out again once the player is back.
    if (!getFastSwitch())
        m_objectNumber = 0;
}

int GlobalData::getObjectNumberAndIncrease()
{
    // Without fast switching the counter is raised first, so the first number after a reset is 1.
    return getFastSwitch() ? MapData::getObjectNumberAndIncrease() : ++m_objectNumber;
}

void GlobalData::setObjectMaxNumber(int number)
{
    constexpr int highest = 2'000'000'000; ///< what the server says must leave room for new objects
    // Without fast switching the counter never goes down here: at 50, a number of 30 leaves it at
    // 50 and the next object gets 51.
    number = std::min(number, highest);
    if (getFastSwitch())
        MapData::setObjectMaxNumber(number);
    else
        m_objectNumber = std::max(m_objectNumber, number);
}

void GlobalData::setCurrentMapSize(const engine::Size& size)
{
    constexpr float tilesInBlock = 4;
    constexpr float longest = 1000; ///< tiles; the grid has room for them
    m_currentMapSize = {std::clamp(size.width, 0.0f, longest), std::clamp(size.height, 0.0f, longest)};
    // Blocks are counted along the width alone and cut off: 50 tiles make 12 blocks.
    m_mapBlockCount = static_cast<int>(m_currentMapSize.width / tilesInBlock);
}

void GlobalData::swapMapSizes()
{
    const engine::Size shown = m_currentMapSize;
    // Set through the method so that the block count follows the size.
    setCurrentMapSize(m_stashedMapSize);
    m_stashedMapSize = shown;
}

// A pointer lets reading and writing share the same choice. A named scene that is neither farm
// gives null, which reads as 0 and ignores writes.
int* GlobalData::mirrorOf(int scene)
{
    switch (scene ? scene : currentScene())
    {
    case SceneTypeDefault:
        return &m_currentMirrorScene1;
    case SceneTypeSecondFarm:
        return &m_currentMirrorScene2;
    default:
        // While neither is shown, the second one stands for the farm on screen.
        return scene ? nullptr : &m_currentMirrorScene2;
    }
}

int GlobalData::getCurrentMapMirror(int scene) const
{
    const int* const mirror = const_cast<GlobalData*>(this)->mirrorOf(scene);
    return mirror ? *mirror : 0;
}

void GlobalData::setCurrentMapMirror(int mirror, int scene)
{
    if (int* const current = mirrorOf(scene))
        *current = mirror;
}

void GlobalData::setIsNeighbor(bool visiting)
{
    isNeighborVisit = visiting;
    // Starting a neighbour visit ends the other kinds; ending one leaves them alone.
    if (visiting)
        isStrangerVisit = isFCVisit = false;
}

void GlobalData::setStranger(bool visiting)
{
    isStrangerVisit = visiting;
    // isFCVisit is left as it is, so it can hold together with a stranger visit.
    if (visiting)
        isNeighborVisit = false;
}

void GlobalData::endVisits()
{
    isNeighborVisit = isStrangerVisit = isFCVisit = false;
}

bool GlobalData::isBuddy() const
{
    const PlayerData* const neighbor = isNeighbor() ? getCurrentNeighbour() : nullptr;
    return neighbor && neighbor->isBuddy();
}

PlayerData* GlobalData::getCurrentNeighbour() const
{
    return CNeighborList::sharedNeighborList()->getCurrentNeighbor();
}

PlayerData* GlobalData::getNextNeighbor()
{
    return CNeighborList::sharedNeighborList()->getNextNeighbor();
}

PlayerData* GlobalData::getUserDataByUid(const char* uid) const
{
    return CNeighborList::sharedNeighborList()->getNeighborByUid(uid);
}

PlayerData* GlobalData::getFbUserDataByPlatformId(const char* id) const
{
    if (!id)
        return nullptr;
    for (const engine::Array* const friends : {nonGameFriends.get(), gameFriends.get()})
        for (engine::Object* const one : *friends)
            if (const auto player = static_cast<PlayerData*>(one); player->getPlatformId() == id)
                return player;
    return nullptr;
}

int GlobalData::removePlayersFromPlayerListByIds(engine::Array* players, engine::Array* uids)
{
    if (!players || !uids)
        return 0;
    const int before = players->count();
    for (engine::Object* const player : *players)
        if (uids->contains(engine::String::create(static_cast<PlayerData*>(player)->getUid())))
            players->removeObject(player);
    return before - players->count();
}

int GlobalData::getCleanTicket() const
{
    return controllers()->getNeighborController()->getTicketNum();
}

int GlobalData::getMaxCleanTicketNum() const
{
    return controllers()->getNeighborController()->getMaxTicketNum();
}

void GlobalData::addCleanTicket(int count)
{
    controllers()->getNeighborController()->addTicket(count);
}
