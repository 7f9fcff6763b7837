/*
 * Paints used memory as a filled bar with two numbers, from a base value and a current one that
 * the owner passes in.
 */
#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Label;
}

/// A bar that shows the memory in use.
class RealTimeMemory : public engine::Layer
{
public:
    static RealTimeMemory* create();
    bool init() override;

    void setBaseMemory(float memory);
    void setCurrMemory(float memory);
    void draw() override;

private:
    engine::Size m_size;
    float m_base = 0;
    // Between 0 and m_size.height.
    float m_barHeight = 0;
    engine::Weak<engine::Label> m_baseLabel;
    engine::Weak<engine::Label> m_currentLabel;
};
