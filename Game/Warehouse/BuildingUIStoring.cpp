/*
 * Holds BuildingUI's storing calls, the checks around them, and the tips and alerts. Storing calls
 * and checks return false, and counts are 0. storageObject does not pass on to the decoration,
 * non-decoration or combined variants, nor does it consult canStorageToWareHouse or isInBlacklist,
 * so a caller that wants a check makes it itself.
 */
#include "Game/Warehouse/BuildingUI.h"

#include "Engine/Platform/NotBuiltYet.h"

bool BuildingUI::storageObject(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::storageDecoration(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::storageNonDecoration(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::storageCombineObjs(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void BuildingUI::addStoreData(AreaBase*)
{
    NOT_BUILT_YET;
}

bool BuildingUI::canStorageToWareHouse(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// Reads the opposite way to canStorageToWareHouse: false here means not listed, while false there
// refuses the object.
bool BuildingUI::isInBlacklist(AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::isCanStorageObject(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::isDecorationWarehouseFull()
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingUI::isDecorationWarehouseStackFull(int)
{
    NOT_BUILT_YET;
    return false;
}

int BuildingUI::getDecorationWarehouseCurItemStackCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int BuildingUI::getAllAvailableStorageCount()
{
    NOT_BUILT_YET;
    return 0;
}

void BuildingUI::placeStorage(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void BuildingUI::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool BuildingUI::showUsingConfirmAlert(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// The extra bool sets this apart from the QMAlertWindow overload, so the right one is picked even
// when the window argument is nullptr.
void BuildingUI::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

void BuildingUI::storageTip(const std::string&)
{
    NOT_BUILT_YET;
}

// A body of its own: it does not go through the overload that takes only the text.
void BuildingUI::storageTip(AreaBase*, const std::string&)
{
    NOT_BUILT_YET;
}
