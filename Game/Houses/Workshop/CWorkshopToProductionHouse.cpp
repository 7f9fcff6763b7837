/*
 * Keeps one tip text and passes a chosen product on to the production house's Lua controller.
 */
#include "Game/Houses/Workshop/CWorkshopToProductionHouse.h"

#include "Game/Common/Scripting/CLuaHelper.h"

CWorkshopToProductionHouse* CWorkshopToProductionHouse::create(const std::string& tip)
{
    auto* const guide = new CWorkshopToProductionHouse;
    guide->m_tip = tip;
    return guide;
}

std::string CWorkshopToProductionHouse::getNeedBuildingFirstTips(int)
{
    return m_tip;
}

bool CWorkshopToProductionHouse::setSelcectProduct(int producer, int product)
{
    CLuaHelper::Values results;
    // The bool is the helper's own return value; whatever lands in results is dropped when the
    // function ends.
    return CLuaHelper::executeGlobalFunction("production_house/controller.lua", "setSelProductForProductionHouse",
                                             {producer, product}, results, 1);
}
