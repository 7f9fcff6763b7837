#pragma once

#include "Engine/Scene/Layer.h"

/// Shows the player step by step how a task is done.
class CTaskGuideLayer : public engine::Layer
{
public:
    /// Null while none is shown.
    static CTaskGuideLayer* instance();
};
