/*
 * Gives the item methods of GetStoreData bodies that run the NOT_BUILT_YET marker. The create
 * methods and the two-argument parseItem return null, while the methods that are given a StoreData
 * return nothing and leave it as it was. No body calls another, so an item is not passed along
 * from creation to its process steps.
 */
#include "Game/WebService/Configuration/GetStoreData.h"

#include "Engine/Platform/NotBuiltYet.h"

// This overload returns an object, while the one with a third argument fills a StoreData that the
// caller already has. The number of arguments alone decides which one runs.
engine::Object* GetStoreData::parseItem(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null for every id, so the result has to be tested before it is handed to a process method.
StoreData* GetStoreData::createStoreData(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoreData* GetStoreData::createStoreDataForFishing(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The fishing methods each return their own type, so their results cannot be swapped for one
// another without a cast.
CFishConfig* GetStoreData::createFishConfig(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishhook* GetStoreData::createFishhook(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingRod* GetStoreData::createFishingRod(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishNet* GetStoreData::createFishNet(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishFloat* GetStoreData::createFishFloat(int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Has no result to report success with; the caller has only the StoreData itself to look at.
void GetStoreData::parseItem(const char*, Zentik::IDataObject*, StoreData*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseItemProperties(const char*, Zentik::IDataObject*, StoreData*)
{
    NOT_BUILT_YET;
}

// The process methods from here on share one signature, StoreData first and data second, so the
// compiler cannot notice when one is called in place of another.
void GetStoreData::processRawMaterial(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processProduct(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processAdditionToken(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processMaterials(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processDepth(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processUpdateLevels(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processCanCollectFlowers(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processCollectIns(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processLimitConfig(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::processMachineMastery(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseMachineMasteryLevel(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseMachineMasteryProduct(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseFlowerSellPriceList(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Takes a key first, like parseItem and parseItemProperties, with the StoreData last; the three
// warehouse methods below take the StoreData first.
void GetStoreData::parseWarehouse(const char*, Zentik::IDataObject*, StoreData*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseWarehouseUpgradeLevel(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseWarehouseMaterials(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::parseWarehousePost(StoreData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
