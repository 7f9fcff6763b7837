#pragma once

#include "Engine/Scene/Layer.h"

/// Stays above every scene when scenes change, and does not move with the farm.
class ConstLayer : public engine::Layer
{
public:
    static ConstLayer* sharedInstance();

    ConstLayer();
    bool init() override;
    /// Removes everything but the loading notice board.
    void reset();

    void update(float) override {}
    void draw() override {}
};
