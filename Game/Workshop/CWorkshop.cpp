/*
 * Defines a building on top of ConstructableBuilding, of which the constructor is the part that
 * does work.
 */
#include "Game/Workshop/CWorkshop.h"

#include "Engine/Platform/NotBuiltYet.h"

CWorkshop* CWorkshop::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Each workshop hands its base the same text; the record alone tells two workshops apart.
CWorkshop::CWorkshop(AreaData* record) : ConstructableBuilding(record, "610000") {}

void CWorkshop::openUI()
{
    NOT_BUILT_YET;
}

void CWorkshop::runAnimation(const char*)
{
    NOT_BUILT_YET;
}

bool CWorkshop::setSelcectProduct(int) const
{
    NOT_BUILT_YET;
    return false;
}
