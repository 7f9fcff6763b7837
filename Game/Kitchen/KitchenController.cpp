#include "Game/Kitchen/KitchenController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool KitchenController::isKitchenComplete()
{
    NOT_BUILT_YET;
    return false;
}
