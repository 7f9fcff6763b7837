#include "Game/Warehouse/BuildingUI.h"

#include "Engine/Platform/NotBuiltYet.h"

BuildingUI* BuildingUI::sharedInstanceVariable(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void BuildingUI::saveStorageData()
{
    NOT_BUILT_YET;
}
