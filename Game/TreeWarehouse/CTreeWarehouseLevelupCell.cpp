/*
 * Each member runs only the NOT_BUILT_YET marker and leaves its arguments unread;
 * getObtainedCountInt() then returns 0.
 */
#include "Game/TreeWarehouse/CTreeWarehouseLevelupCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTreeWarehouseLevelupCell::createCell(const UpgradeCond&, AreaBase*, CTreeWarehouseLevelupUI*)
{
    NOT_BUILT_YET;
}

int CTreeWarehouseLevelupCell::getObtainedCountInt()
{
    NOT_BUILT_YET;
    return 0;
}

void CTreeWarehouseLevelupCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
