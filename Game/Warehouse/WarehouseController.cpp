/*
 * Answers calls on the warehouse controller with the NOT_BUILT_YET marker and, where a result is
 * due, a fixed one: 0 for counts and ids, false for yes-or-no questions, nullptr for pointers.
 * Methods that deliver through a reference or pointer to a list or vector leave the caller's
 * container as it was. The bodies share no state and call none of the others, so no order of calls
 * matters among them. More members of the same class are defined in
 * WarehouseControllerLevelup.cpp.
 */
#include "Game/Warehouse/WarehouseController.h"

#include "Engine/Platform/NotBuiltYet.h"

WarehouseController::WarehouseController()
{
    NOT_BUILT_YET;
}

WarehouseController::~WarehouseController() = default;

void WarehouseController::clear()
{
    NOT_BUILT_YET;
}

void WarehouseController::setStorehouseItems(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void WarehouseController::requestMoveToWarehouse(AreaBase*, WarehouseType)
{
    NOT_BUILT_YET;
}

void WarehouseController::requestUseWarehouseItem(AreaBase*, WarehouseType)
{
    NOT_BUILT_YET;
}

// The result is null, so a caller has to test it before adding to the dictionary or reading from
// it.
engine::Dictionary* WarehouseController::createParamsDictForWareHouse(AreaBase*, WarehouseType)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The two overloads differ only in their first argument: a literal 0 is an int and picks this one,
// while nullptr picks the StoreData one.
int WarehouseController::getStorageNum(int, WarehouseType)
{
    NOT_BUILT_YET;
    return 0;
}

int WarehouseController::getStorageNum(StoreData*, WarehouseType)
{
    NOT_BUILT_YET;
    return 0;
}

// Ids and counts share the same fallback of 0, so a caller cannot read it as proof that an object
// with id 0 exists.
int WarehouseController::getWarehouseObjectsId(int)
{
    NOT_BUILT_YET;
    return 0;
}

void WarehouseController::sellStorage(WarehouseType, int, int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

// The vector is left untouched, so a caller who reuses one still finds its earlier contents there
// afterwards.
void WarehouseController::getSellStorage(WarehouseType, int, int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

void WarehouseController::sellWarehouseItem(WarehouseType, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

void WarehouseController::syncUsefulAreaDataInfo(AreaData*)
{
    NOT_BUILT_YET;
}

int WarehouseController::searchItem(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

// Null and an empty array are different answers: this is null, and a loop over the result needs a
// test first.
engine::Array* WarehouseController::getWareHousePosts()
{
    NOT_BUILT_YET;
    return nullptr;
}

void WarehouseController::buyFriendToFinishWarehouse(AreaBase*)
{
    NOT_BUILT_YET;
}

void WarehouseController::parseDecorationWarehouse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool WarehouseController::addStoredDecorationsByOid(int)
{
    NOT_BUILT_YET;
    return false;
}

// Like the other list getters here, it neither clears nor fills the list, so a caller who needs a
// fresh list has to pass an empty one.
void WarehouseController::getDecorationWarehouseData(std::list<int>&)
{
    NOT_BUILT_YET;
}

void WarehouseController::saveDecorationWarehouse()
{
    NOT_BUILT_YET;
}

void WarehouseController::loadDecorationWarehouse()
{
    NOT_BUILT_YET;
}

// The pointer is null, so it must be tested before it goes on to code that reads the AreaBase.
AreaBase* WarehouseController::getDecorationWarehouseDummyAreabase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void WarehouseController::storageDecoration(AreaBase*)
{
    NOT_BUILT_YET;
}

bool WarehouseController::placeDecoration(AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool WarehouseController::shouldStoredInPlugWarehouse(int)
{
    NOT_BUILT_YET;
    return false;
}

void WarehouseController::storePlugIn(AreaBase*)
{
    NOT_BUILT_YET;
}

void WarehouseController::placePlugIn(AreaBase*)
{
    NOT_BUILT_YET;
}

void WarehouseController::addStoredPlugInData(int, int)
{
    NOT_BUILT_YET;
}

void WarehouseController::removeStoredPlugInData(int, int)
{
    NOT_BUILT_YET;
}

int WarehouseController::getAvailablePlugInObjectIdByItemId(int)
{
    NOT_BUILT_YET;
    return 0;
}

void WarehouseController::getPlugInWarehouseData(std::list<int>&)
{
    NOT_BUILT_YET;
}

// The vector comes by pointer and not by reference, so the signature admits null, unlike
// sellStorage and getSellStorage, which need a real vector.
void WarehouseController::addPlugInData(int, std::vector<int>*)
{
    NOT_BUILT_YET;
}

void WarehouseController::removePlugInData(int)
{
    NOT_BUILT_YET;
}

void WarehouseController::clearPlugInData()
{
    NOT_BUILT_YET;
}

void WarehouseController::reducePlugInData(int, int)
{
    NOT_BUILT_YET;
}

void WarehouseController::getAllPlugInList(std::list<int>&)
{
    NOT_BUILT_YET;
}

int WarehouseController::getPlugInCountByItemId(int)
{
    NOT_BUILT_YET;
    return 0;
}

void WarehouseController::storeBuild(AreaBase*)
{
    NOT_BUILT_YET;
}

void WarehouseController::placeBuild(AreaBase*)
{
    NOT_BUILT_YET;
}

// The spelling Bulid is part of the name, here and in getAvailableBulidObjectIdByItemId, while
// removeStoredBuildData is spelled the usual way; a search for one spelling misses the other.
bool WarehouseController::addStoredBulidData(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void WarehouseController::removeStoredBuildData(int, int)
{
    NOT_BUILT_YET;
}

void WarehouseController::sortStoredBuildData()
{
    NOT_BUILT_YET;
}

bool WarehouseController::sortSlot(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void WarehouseController::getBuildListData(std::list<int>&)
{
    NOT_BUILT_YET;
}

int WarehouseController::getBuildStorageNum(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

int WarehouseController::getBuildStorageOid(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int WarehouseController::getAvailableBulidObjectIdByItemId(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The result is an int and not a bool; the 0 reads as false if a caller tests it directly.
int WarehouseController::canUseMaterial(int, std::vector<AreaBase*>*)
{
    NOT_BUILT_YET;
    return 0;
}
