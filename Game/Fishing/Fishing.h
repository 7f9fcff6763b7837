#pragma once

#include "Game/Common/CControllerManager.h"

inline CFishingController& fishing()
{
    return *controllers()->getFishingController();
}
