/*
 * Runs NOT_BUILT_YET in each method and returns an empty answer, which is null, an empty text or
 * false, whatever the arguments.
 */
#include "Game/Common/Util/CWorkshopToProductionHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

CWorkshopToProductionHouse* CWorkshopToProductionHouse::create(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CWorkshopToProductionHouse::getNeedBuildingFirstTips(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CWorkshopToProductionHouse::setSelcectProduct(int, int)
{
    NOT_BUILT_YET;
    return false;
}
