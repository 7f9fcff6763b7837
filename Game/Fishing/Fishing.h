/*
 * Shortcuts to the fishing controller and its context, looked up afresh on each call.
 */
#pragma once

#include "Game/Common/CControllerManager.h"
#include "Game/Fishing/CFishingController.h"

inline CFishingController& fishing()
{
    return *controllers()->getFishingController();
}

inline CFishingContext& fishingContext()
{
    return *fishing().getContext();
}
