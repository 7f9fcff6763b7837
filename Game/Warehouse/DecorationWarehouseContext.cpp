/*
 * Holds the parsing, item changes, counts, capacity and saving calls of
 * DecorationWarehouseContext. Methods with a bool result return false, counts and capacities are
 * 0, and the save path is empty. No method calls another or keeps state, so a query does not need
 * loadStorageData before it, and clear does not change an answer.
 */
#include "Game/Warehouse/DecorationWarehouseContext.h"

#include "Engine/Platform/NotBuiltYet.h"

bool DecorationWarehouseContext::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

// parse does not call this, so a caller that wants the level settings read has to ask for it
// separately.
bool DecorationWarehouseContext::parseDecorationWarehouseLevelSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void DecorationWarehouseContext::clear()
{
    NOT_BUILT_YET;
}

// Reports its outcome as a bool. addDecorationByObjectId returns nothing, so its caller cannot
// learn of a failure that way.
bool DecorationWarehouseContext::addStoredDecorationsByOid(int)
{
    NOT_BUILT_YET;
    return false;
}

void DecorationWarehouseContext::addDecorationByObjectId(int)
{
    NOT_BUILT_YET;
}

void DecorationWarehouseContext::removeDecorationByObjectId(int)
{
    NOT_BUILT_YET;
}

bool DecorationWarehouseContext::moveToDecorationWarehouseByObjectId(int)
{
    NOT_BUILT_YET;
    return false;
}

void DecorationWarehouseContext::useDecorationWarehouseItemByObjectId(int)
{
    NOT_BUILT_YET;
}

void DecorationWarehouseContext::removeAndUpdateStoredData(int)
{
    NOT_BUILT_YET;
}

void DecorationWarehouseContext::addItem(int)
{
    NOT_BUILT_YET;
}

void DecorationWarehouseContext::reduceItem(int, int)
{
    NOT_BUILT_YET;
}

// Takes the vector by reference, so the caller must have one, where BuildingUI::sellStorage
// accepts a null pointer. There is no bool here either, and entries already in the vector stay.
void DecorationWarehouseContext::sellStorage(int, int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

void DecorationWarehouseContext::getSellStorage(int, int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

int DecorationWarehouseContext::getStorageNum(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

// The lookup by id has a name of its own. getStorageNum(0) passes a null StoreData here, whereas
// BuildingUI takes the same call as item id 0.
int DecorationWarehouseContext::getStorageNumByItemId(int)
{
    NOT_BUILT_YET;
    return 0;
}

int DecorationWarehouseContext::getAvailableObjectIdByItemId(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Gives a yes or no rather than the data itself.
bool DecorationWarehouseContext::getStoredData(int)
{
    NOT_BUILT_YET;
    return false;
}

int DecorationWarehouseContext::getCurrentStorageNum()
{
    NOT_BUILT_YET;
    return 0;
}

int DecorationWarehouseContext::getCurItemStackCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Adds to the caller's list, if at all, without clearing it, so pass an empty one to avoid mixing
// in old ids.
void DecorationWarehouseContext::getLRUDecorationsItemIdsArr(std::list<int>&)
{
    NOT_BUILT_YET;
}

int DecorationWarehouseContext::getCurrentCapacity() const
{
    NOT_BUILT_YET;
    return 0;
}

// Equals getCurrentCapacity, as both are 0, so next minus current is 0. That zero is no sign of
// the top level, since isMaxLevel returns false.
int DecorationWarehouseContext::getNextLevelCapacity() const
{
    NOT_BUILT_YET;
    return 0;
}

bool DecorationWarehouseContext::isMaxLevel() const
{
    NOT_BUILT_YET;
    return false;
}

AreaBase* DecorationWarehouseContext::getDummyAreabase()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returned by value, so the text does not depend on the context living on. Test for an empty path
// before opening a file with it.
std::string DecorationWarehouseContext::getStorageSavePath()
{
    NOT_BUILT_YET;
    return {};
}

void DecorationWarehouseContext::saveStorageData()
{
    NOT_BUILT_YET;
}

void DecorationWarehouseContext::loadStorageData()
{
    NOT_BUILT_YET;
}
