#pragma once

#include "Game/Offers/Payment/CStoreInAppHandler.h"

/// Buys packs through Huawei's store.
class CHuaweiInAppHandler : public CStoreInAppHandler
{
public:
    CHuaweiInAppHandler();
};
