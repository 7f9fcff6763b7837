/*
 * Takes changes to the stored items and answers questions about them. Counts and limits are 0,
 * checks are false and the save path is empty, whichever item is asked about. No method calls
 * another or reads what another left, so the order of calls makes no difference here.
 */
#include "Game/Warehouse/BuildingUI.h"

#include "Engine/Platform/NotBuiltYet.h"

void BuildingUI::addItem(int)
{
    NOT_BUILT_YET;
}

void BuildingUI::reduceItem(int, int)
{
    NOT_BUILT_YET;
}

void BuildingUI::ClearStorageData()
{
    NOT_BUILT_YET;
}

int BuildingUI::getCurStorageNum()
{
    NOT_BUILT_YET;
    return 0;
}

int BuildingUI::getMaxStorageNum()
{
    NOT_BUILT_YET;
    return 0;
}

// Not worked out from the two counts. Both are 0, so a test of current >= maximum would say full
// (0 >= 0), while this returns false.
bool BuildingUI::isWarehouseFull()
{
    NOT_BUILT_YET;
    return false;
}

int BuildingUI::getCurItemStackCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool BuildingUI::isWareHouseStackFull(int)
{
    NOT_BUILT_YET;
    return false;
}

int BuildingUI::getStorageNum(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Overload for a store record. A literal 0 picks the int version as an exact match, while nullptr
// picks this one.
int BuildingUI::getStorageNum(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

bool BuildingUI::isWareHouseContain(int)
{
    NOT_BUILT_YET;
    return false;
}

int BuildingUI::getAvailableObjectIdByItemId(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The list belongs to the caller and is not cleared, so entries already in it stay.
void BuildingUI::getSortedItemsArray(std::list<int>&)
{
    NOT_BUILT_YET;
}

void BuildingUI::removeStoreage(int, int)
{
    NOT_BUILT_YET;
}

// The vector is passed by pointer, so the compiler accepts null for it. The outcome is in the
// bool, not in the vector.
bool BuildingUI::sellStorage(int, int, std::vector<int>*)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::getSellStorage(int, int, std::vector<int>*)
{
    NOT_BUILT_YET;
    return false;
}

int BuildingUI::getAnimalCountFromStorageNum(AreaData*)
{
    NOT_BUILT_YET;
    return 0;
}

void BuildingUI::setLevelupNeededMaterialNum(int, StoreData*)
{
    NOT_BUILT_YET;
}

int BuildingUI::getLevelupNeededMaterialNum(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

std::string BuildingUI::getStorageSavePath()
{
    NOT_BUILT_YET;
    return {};
}

void BuildingUI::saveStorageData()
{
    NOT_BUILT_YET;
}

void BuildingUI::loadStorageData()
{
    NOT_BUILT_YET;
}
