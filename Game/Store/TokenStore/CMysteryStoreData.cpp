/*
 * Answers every query about the store's trades with a neutral value after running NOT_BUILT_YET:
 * ids and sizes are 0, tests are false and the config lookup is null. The arguments are unnamed,
 * so ids and lists passed in are not read.
 */
#include "Game/Store/TokenStore/CMysteryStoreData.h"

#include "Engine/Platform/NotBuiltYet.h"

// The pointer is never read, so null is accepted; the id is 0 whatever the text.
int CMysteryStoreData::mapStrToID(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

void CMysteryStoreData::addMysteryStoreConfig(int, const CMysteryStoreConfig&)
{
    NOT_BUILT_YET;
}

// Null is the result for every trade id, so callers must check it before using the config.
CMysteryStoreConfig* CMysteryStoreData::getMysteryStoreConfigByTradeId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMysteryStoreData::clear()
{
    NOT_BUILT_YET;
}

void CMysteryStoreData::addTradeIdToShow(int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreData::refreshShownIDs(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

bool CMysteryStoreData::checkItemShow(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryStoreData::isTradeShow(int)
{
    NOT_BUILT_YET;
    return false;
}

int CMysteryStoreData::getMysteryStoreSize()
{
    NOT_BUILT_YET;
    return 0;
}

// Agrees with getMysteryStoreSize(): the size 0 there goes with false here. Keep the two in step
// when either changes.
bool CMysteryStoreData::hasMysteryStoreSize()
{
    NOT_BUILT_YET;
    return false;
}

// An index and an item id are both plain ints, so the compiler will not catch a mix-up between
// this and getTradeIdOfItem().
int CMysteryStoreData::getTradeIdByIdx(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CMysteryStoreData::getTradeIdOfItem(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CMysteryStoreData::isTradeDoneToday(int) const
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryStoreData::addRefreshedFreeTimes(int)
{
    NOT_BUILT_YET;
}

void CMysteryStoreData::addRefreshedCostTimes(int)
{
    NOT_BUILT_YET;
}
