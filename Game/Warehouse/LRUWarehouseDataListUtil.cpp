/*
 * Answers every call of LRUWarehouseDataListUtil with the NOT_BUILT_YET marker, followed in the
 * non-void functions by false, 0 or nullptr. Parameters are unnamed, so a list or set passed by
 * reference comes back unchanged.
 */
#include "Game/Warehouse/LRUWarehouseDataListUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void LRUWarehouseDataListUtil::saveStorageDataByList(const std::string&, const std::list<int>&)
{
    NOT_BUILT_YET;
}

bool LRUWarehouseDataListUtil::loadStorageDataToList(const std::string&, std::list<int>&, const engine::Callback<int>&)
{
    NOT_BUILT_YET;
    return false;
}

bool LRUWarehouseDataListUtil::adjustSortedList(int, std::list<int>&)
{
    NOT_BUILT_YET;
    return false;
}

int LRUWarehouseDataListUtil::getStorageIds(engine::Array*, std::set<int>&)
{
    NOT_BUILT_YET;
    return 0;
}

StoreData* LRUWarehouseDataListUtil::getStoredData(engine::Array*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
