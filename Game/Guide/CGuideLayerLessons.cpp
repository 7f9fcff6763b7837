/*
 * The four lesson checks of CGuideLayer. Each gives false, which stands for a lesson that is not
 * complete.
 */
#include "Game/Guide/CGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGuideLayer::updateHarvestLesson()
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideLayer::updateAnimalLesson()
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideLayer::updateMachineLesson()
{
    NOT_BUILT_YET;
    return false;
}

bool CGuideLayer::updatePlantLesson()
{
    NOT_BUILT_YET;
    return false;
}
