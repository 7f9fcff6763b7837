#pragma once

#include "Engine/Base/Object.h"

/// Cooks, and keeps the kitchen's power.
class KitchenController : public engine::Object
{
public:
    /// A finished kitchen stands on the farm.
    bool isKitchenComplete();
};
