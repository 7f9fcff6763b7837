#pragma once

#include "Engine/Base/Object.h"

class AreaBase;

/// One batch that is being made.
class CBatchProducingState : public engine::Object
{
public:
    /// Seconds.
    int getRemainingTime() const;
    /// The machine that makes it, or null.
    AreaBase* getAreaBase();
};
