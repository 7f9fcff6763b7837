#pragma once

#include "Game/Common/StoreData.h"

/// A fishing net, used in place of a rod. What it does stands in the scripts.
class CFishNet : public StoreData
{
public:
    using StoreData::StoreData;
};
