/*
 * Provides the one shared DPTaskController through a holder that is set up on the first call.
 */
#include "Game/Task/Story/DPTaskController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

DPTaskController* DPTaskController::sharedInstance()
{
    // A local static is initialised once, even when several threads make the first call together.
    static Zentik::Lasting<DPTaskController> one;
    return one.get();
}

DPTaskController::DPTaskController()
{
    NOT_BUILT_YET;
}

DPTaskController::~DPTaskController() = default;

void DPTaskController::developPointChanged(int, int)
{
    NOT_BUILT_YET;
}
