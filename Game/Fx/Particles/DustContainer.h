#pragma once

#include "Engine/Scene/Node.h"

class EmitterBase;

/// Shows a dust cloud and removes itself when it is over. Place it, start it, and then add it to its parent.
class DustContainer : public engine::Node
{
public:
    DustContainer();
    ~DustContainer() override;

    void onAnimationEnter();
    void onAnimationExit();
    void update(float dt) override;
    void draw() override;
};
