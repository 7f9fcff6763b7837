#include "Game/Fishing/CFishingController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingController::postFishing()
{
    NOT_BUILT_YET;
}
