#include "Game/Common/GlobalData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/CControllerManager.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/Map/MapData.h"
#include "Game/MapObject/AreaData.h"
#include "Game/Neighbor/CNeighborController.h"

MapData* GlobalData::getMapData(int scene) const
{
    if (!getFastSwitch())
        return m_mapSingle.get();
    const int farm = scene > 0 ? scene : controllers()->getSceneManager()->getCurrentWorkingScene();
    return farm == SceneTypeSecondFarm ? m_mapSecond.get() : m_mapHome.get();
}

engine::Array* GlobalData::getMapDataArray(int scene) const
{
    return getMapData(scene)->getDataArray();
}

MapData* GlobalData::getNeighborMapData() const
{
    return m_mapVisit.get();
}

void GlobalData::swapMapData()
{
    const SceneType visited = controllers()->getNeighborController()->getNeighborLoadingScence();
    if (!getFastSwitch())
        m_mapVisit.swap(m_mapSingle);
    else
        m_mapVisit.swap(visited == SceneTypeSecondFarm ? m_mapSecond : m_mapHome);
}

AreaData* GlobalData::getAreaData(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaData* GlobalData::getAreaData(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaData* GlobalData::getObjectItemByOid(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int GlobalData::getObjectItemIdByOid(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::isThereAreaOnMap(int) const
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::setAreaDataPlaceType(AreaData*, AreaDataPlaceType)
{
    NOT_BUILT_YET;
}

void GlobalData::resetObjectNumber()
{
    NOT_BUILT_YET;
}

int GlobalData::getObjectNumberAndIncrease()
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::setObjectMaxNumber(int)
{
    NOT_BUILT_YET;
}

void GlobalData::setCurrentMapSize(const engine::Size& size)
{
    constexpr float tilesInBlock = 4;
    m_currentMapSize = size;
    m_mapBlockCount = static_cast<int>(size.width / tilesInBlock);
}

void GlobalData::swapMapSizes()
{
    const engine::Size shown = m_currentMapSize;
    setCurrentMapSize(m_stashedMapSize);
    m_stashedMapSize = shown;
}

int GlobalData::getCurrentMapMirror(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::setCurrentMapMirror(int, int)
{
    NOT_BUILT_YET;
}

void GlobalData::setIsNeighbor(bool visiting)
{
    isNeighborVisit = visiting;
    if (visiting)
        isStrangerVisit = false;
}

void GlobalData::setStranger(bool visiting)
{
    isStrangerVisit = visiting;
    if (visiting)
        isNeighborVisit = false;
}

bool GlobalData::isBuddy() const
{
    NOT_BUILT_YET;
    return false;
}

PlayerData* GlobalData::getCurrentNeighbour() const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* GlobalData::getNextNeighbor()
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* GlobalData::getUserDataByUid(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

PlayerData* GlobalData::getFbUserDataByPlatformId(const char*) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int GlobalData::removePlayersFromPlayerListByIds(engine::Array*, engine::Array*)
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getCleanTicket() const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getMaxCleanTicketNum() const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::addCleanTicket(int)
{
    NOT_BUILT_YET;
}
