#pragma once

#include "Engine/Scene/Node.h"

class EmitterBase;

/// Shows fertilizer drops over a plot for two seconds. Place it, start it, and then add it to its parent.
class FertilizerContainer : public engine::Node
{
public:
    explicit FertilizerContainer(int kind);
    ~FertilizerContainer() override;

    void onAnimationEnter();
    void onAnimationExit();
    void update(float dt) override;
    void draw() override;
    void remove(float);
};
