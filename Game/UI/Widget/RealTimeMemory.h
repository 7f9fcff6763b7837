#pragma once

#include "Engine/Scene/Layer.h"

/// A bar that shows the memory in use.
class RealTimeMemory : public engine::Layer
{
public:
    static RealTimeMemory* create();
    bool init() override;

    void setBaseMemory(float memory);
    void setCurrMemory(float memory);
    void draw() override;
};
