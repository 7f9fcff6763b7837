#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

AreaBase* CTaskGuideLayer::focusOneAreaBaseForFertilize(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CTaskGuideLayer::focusOneAreaBaseForWater(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* CTaskGuideLayer::getOneSeedAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTaskGuideLayer::focusWateringCan(bool, bool, bool)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowFertilizer()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateWaterAppleTree()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFindTreeAndFertilize()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGuideToLabBarn()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGuideToLightHouse()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGuideGeneralPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideBuildingPanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuidePlant()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideHarvestCrops()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideHarvestTree()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideUseFilterlizeWater()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideCollectAnimal()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideCollectMachine()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskGuideCollectCollectable()
{
    NOT_BUILT_YET;
}
