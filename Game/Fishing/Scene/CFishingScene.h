#pragma once

#include "Engine/Scene/Layer.h"

/// The pier where the player fishes.
class CFishingScene : public engine::Layer
{
public:
    /// Null while the player is elsewhere.
    static CFishingScene* getInstance();
};
