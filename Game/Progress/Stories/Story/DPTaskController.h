#pragma once

#include "Engine/Base/Signal.h"

/// Begins a story when the develop points cross its threshold.
class DPTaskController : public engine::has_slots
{
public:
    static DPTaskController* sharedInstance();
    DPTaskController();
    ~DPTaskController() override;

    void developPointChanged(int oldPoints, int newPoints);
};
