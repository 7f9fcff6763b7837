/*
 * Each member runs only the NOT_BUILT_YET marker, and no state is read or written here. The three
 * bool members then return false whatever they are given, so isSameDay() answers false even for
 * two equal times.
 */
#include "Game/TreeWarehouse/CTreeWarehouseLevelupUI.h"

#include "Engine/Platform/NotBuiltYet.h"

CTreeWarehouseLevelupUI::CTreeWarehouseLevelupUI(AreaBase*)
{
    NOT_BUILT_YET;
}

bool CTreeWarehouseLevelupUI::isSameDay(int64_t, int64_t)
{
    NOT_BUILT_YET;
    return false;
}

bool CTreeWarehouseLevelupUI::init(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void CTreeWarehouseLevelupUI::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CTreeWarehouseLevelupUI::checkForCompleteBuilding(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CTreeWarehouseLevelupUI::setProductNum(int, int)
{
    NOT_BUILT_YET;
}

void CTreeWarehouseLevelupUI::initLabels()
{
    NOT_BUILT_YET;
}

void CTreeWarehouseLevelupUI::refreshLabel()
{
    NOT_BUILT_YET;
}
