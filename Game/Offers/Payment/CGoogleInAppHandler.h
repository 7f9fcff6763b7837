#pragma once

#include "Game/Offers/Payment/CStoreInAppHandler.h"

/// Buys packs through Google Play.
class CGoogleInAppHandler : public CStoreInAppHandler
{
public:
    CGoogleInAppHandler();
};
