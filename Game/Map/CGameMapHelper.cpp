/*
 * Map queries that run the NOT_BUILT_YET marker and answer as if the map held nothing. Single
 * lookups and array results are null, counts are 0 and yes-or-no questions get false. Results
 * handed back through a reference are left as the caller passed them. No method calls another or
 * keeps anything between calls.
 */
#include "Game/Map/CGameMapHelper.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

AreaBase* CGameMapHelper::getAreaByObjId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getAreaByData(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getArea(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getAreaByScene(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The vector is not cleared, so a caller that reuses one still sees its earlier entries. Start
// with an empty one.
void CGameMapHelper::getAreasById(int, std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CGameMapHelper::getAreasById(int, std::vector<AreaBase*>&, bool, int)
{
    NOT_BUILT_YET;
}

void CGameMapHelper::getAreasByIds(const std::vector<int>&, std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

// Null and not an empty array: check the pointer before looping over it. The same goes for the
// other methods here that return an Array.
engine::Array* CGameMapHelper::getAreasToArrayById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getAreaByKind(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CGameMapHelper::getAreasByType(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::findMapObjectByItemId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CGameMapHelper::getMapObjs()
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getCompletedArea(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getInConstructionArea(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CGameMapHelper::getIdleArea(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* CGameMapHelper::checkObjsByName(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The array isn't looked at, so null, empty and filled ones all give false.
bool CGameMapHelper::hasMapObject(engine::Array*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::doesHaveTheSameItemIdObject(const MapPosition&, int)
{
    NOT_BUILT_YET;
    return false;
}

// The count is 0 for either value of the flag.
int CGameMapHelper::getItemCount(int, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int CGameMapHelper::getItemCountOnMap(int, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int CGameMapHelper::getTaskAnimalCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CGameMapHelper::getBuildingFinishedCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CGameMapHelper::getTotalSprinklerCount()
{
    NOT_BUILT_YET;
    return 0;
}

// 0 means that no more of the item can be added.
int CGameMapHelper::itemCountCanAddOn(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CGameMapHelper::itemCountCanUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

// False for any id, so code that waits for a building goes on waiting.
bool CGameMapHelper::isBuildingFinished(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::isMapObjAvailable(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::isObjCanSell(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::isNewMachine(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::ifGreenHouse(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::isWaterWell(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

// The question is put in the negative, so false reads as a well that exists and is finished.
// isBuildingFinished() gives the opposite picture with the same false.
bool CGameMapHelper::waterwellIsNotExistOrUnderContruction()
{
    NOT_BUILT_YET;
    return false;
}

bool CGameMapHelper::checkIfPlantSameSeed(Plant*, long, int)
{
    NOT_BUILT_YET;
    return false;
}

// False reports no collision, whichever way round the two areas are passed.
bool CGameMapHelper::checkForGreenHouseCollision(AreaBase*, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// The item keeps the contents it came with, so the caller has to set its fields beforehand.
void CGameMapHelper::getExtraParams(AreaBase*, AreaItem&)
{
    NOT_BUILT_YET;
}

// A value-initialised point, which the caller can't tell from a real position of the same value.
// Returned by value, it needs the full type from Geometry.h.
engine::Point CGameMapHelper::getWorldPosition(AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

void CGameMapHelper::getRegisterTargets(std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CGameMapHelper::getUnregisterTargets(std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

void CGameMapHelper::showTopTipMessage(const char*, engine::Layer*)
{
    NOT_BUILT_YET;
}

// Null, as from getMakerById(), so test it before opening anything on the machine.
MakerUI* CGameMapHelper::getCheeseMachineAny()
{
    NOT_BUILT_YET;
    return nullptr;
}

MakerUI* CGameMapHelper::getMakerById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
