/*
 * Defines AreaBase's greenhouse and plant growth hooks, none of which calls another; the two
 * updatePlantGrowthPercentage() overloads are separate entry points.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void AreaBase::checkIfInGreehouse()
{
    NOT_BUILT_YET;
}

void AreaBase::updatePlantGrowthPercentage()
{
    NOT_BUILT_YET;
}

void AreaBase::updatePlantGrowthPercentage(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::finalizePositionCallToUpdateGreenhouseParams(engine::Array*)
{
    NOT_BUILT_YET;
}

void AreaBase::updatePlantsOnSellGreenHouse()
{
    NOT_BUILT_YET;
}
