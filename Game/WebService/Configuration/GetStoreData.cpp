/*
 * Sets up the store request by passing a config name and a request type to IncrementUpdatable. The
 * processing steps run the NOT_BUILT_YET marker; those that build single items are in
 * GetStoreDataItems.cpp.
 */
#include "Game/WebService/Configuration/GetStoreData.h"

#include "Engine/Platform/NotBuiltYet.h"

// Delegates to the constructor below, so the base is initialised in one place. Another config can
// reuse this class by passing its own two names.
GetStoreData::GetStoreData() : GetStoreData("store", "getStoreData") {}

GetStoreData::GetStoreData(const char* configName, const char* requestType)
    : IncrementUpdatable(configName, requestType)
{
}

void GetStoreData::internalProcess(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetStoreData::fillStoreItemList()
{
    NOT_BUILT_YET;
}

void GetStoreData::parseShopData()
{
    NOT_BUILT_YET;
}

void GetStoreData::parseFreeGiftData()
{
    NOT_BUILT_YET;
}

// False for every pair makes all gifts equivalent, which is still a valid ordering for a sort. A
// real comparison must also give false for equal gifts.
bool GetStoreData::compareGiftData(const GiftData*, const GiftData*)
{
    NOT_BUILT_YET;
    return false;
}
