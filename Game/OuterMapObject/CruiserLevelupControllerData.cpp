#include "Game/OuterMapObject/CruiserLevelupController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CruiserLevelupController::parseLevelUp(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
