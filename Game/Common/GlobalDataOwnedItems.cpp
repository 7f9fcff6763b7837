#include "Game/Common/GlobalData.h"

#include "Engine/Platform/NotBuiltYet.h"

int GlobalData::getItemOwnedCount(StoreData*) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getItemOwnedCount(StoreData*, int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getItemOwnedCount(int, bool) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getItemOwnedCountAllScene(StoreData*, int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool GlobalData::isStoreItemNumReachMax(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::isStoreItemNumReachMax(const std::string&, int) const
{
    NOT_BUILT_YET;
    return false;
}

int GlobalData::getMaterialUseCount(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getItemNumberInFarmBarn(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getItemNumberInAllBarnAllFarm(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getCollectableHouseAreaCount(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getAlreadyHaveAreaCount(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int GlobalData::getTreeCountInTreeWareHouse(int) const
{
    NOT_BUILT_YET;
    return 0;
}
