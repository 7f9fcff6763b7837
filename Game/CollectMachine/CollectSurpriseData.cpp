/*
 * One shared object stands for the surprise data, and sharedInstance() hands it out. The lookups
 * and draws carry NOT_BUILT_YET and answer false or 0.
 */
#include "Game/CollectMachine/CollectSurpriseData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CollectSurpriseData* CollectSurpriseData::sharedInstance()
{
    static Zentik::Lasting<CollectSurpriseData> one;
    return one.get();
}

// The result comes back through the reference. On false that argument is left untouched, so check
// the return value before reading it.
bool CollectSurpriseData::queryCollectSurpriseInfo(int, CollectSurpriseData::CollectSurpriseInfo&) const
{
    NOT_BUILT_YET;
    return false;
}

void CollectSurpriseData::updateCollectSurpriseInfo(int, const CollectSurpriseData::CollectSurpriseInfo&)
{
    NOT_BUILT_YET;
}

int CollectSurpriseData::match(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

int CollectSurpriseData::randomDrop(int, int, bool)
{
    NOT_BUILT_YET;
    return 0;
}

// Differs from the overload above only in the third parameter: true picks the bool version, a
// plain 1 picks this one.
int CollectSurpriseData::randomDrop(int, int, int)
{
    NOT_BUILT_YET;
    return 0;
}

void CollectSurpriseData::randomItemDrop(int)
{
    NOT_BUILT_YET;
}

void CollectSurpriseData::loadCurrRateFromServer(CollectSurpriseData::CollectSurpriseInfo&)
{
    NOT_BUILT_YET;
}

void CollectSurpriseData::saveCurrRateToServer(const CollectSurpriseData::CollectSurpriseInfo&)
{
    NOT_BUILT_YET;
}
