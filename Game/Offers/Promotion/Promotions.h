/*
 * Shortens access to the promotion controller, which must exist by then.
 */
#pragma once

#include "Game/Common/CControllerManager.h"

inline CPromotionController& promotions()
{
    return *controllers()->getPromotionController();
}
