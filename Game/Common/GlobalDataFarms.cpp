#include "Game/Common/GlobalData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/AreaData.h"

MapData* GlobalData::getMapData(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* GlobalData::getMapDataArray(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

MapData* GlobalData::getNeighborMapData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void GlobalData::swapMapData()
{
    NOT_BUILT_YET;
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

void GlobalData::setCurrentMapSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

void GlobalData::swapMapSizes()
{
    NOT_BUILT_YET;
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

void GlobalData::setIsNeighbor(bool)
{
    NOT_BUILT_YET;
}

void GlobalData::setStranger(bool)
{
    NOT_BUILT_YET;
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
