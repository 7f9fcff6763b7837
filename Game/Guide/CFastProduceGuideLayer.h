#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Label;
}

/// Shows the illustrated guide to speeding up production.
void showFastProduceGuideNavigationLayer(engine::Layer* parent);

/// One page of it. Its number, from 1, decides what it shows.
class CFastProduceGuideLayerStep : public engine::Layer
{
public:
    /// Null when the layout is missing.
    static CFastProduceGuideLayerStep* create();
    ~CFastProduceGuideLayerStep() override;
    bool init() override;
    void onEnter() override;

    virtual int getcurStep() { return m_curStep; }
    virtual void setcurStep(int step) { m_curStep = step; }
    void setDescription(const char* text);

private:
    int m_curStep = 0;
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
};
