#pragma once

#include "Engine/Scene/Layer.h"

/// Covers the farm while the fishing scene loads.
class CFishingLoadingLayer : public engine::Layer
{
public:
    /// Offers to leave.
    void onLoadingFailed();
};
