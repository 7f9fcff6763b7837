#pragma once

#include "Engine/Scene/Layer.h"

/// Stays above every scene when scenes change, and does not move with the farm.
class ConstLayer : public engine::Layer
{
public:
    static constexpr int noticeBoardTag = 989898; ///< the notices that show while the game loads

    static ConstLayer* sharedInstance();

    ConstLayer();
    bool init() override { return true; }
    /// Removes everything but the loading notice board.
    void reset();

    void update(float) override {}
    void draw() override {}
};
