#pragma once

#include "Engine/Scene/Layer.h"

/// Opens the neighbour list in place of a panel of its own.
class FacebookNeighbor : public engine::Layer
{
public:
    /// Always null.
    static FacebookNeighbor* create();
    bool init() override;
};
