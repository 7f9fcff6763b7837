#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Label;
}

/// Shows the illustrated guide to building a pond.
void showBuildPondGuideNavigationLayer(engine::Layer* parent);

/// One page of it. Its number, from 1, decides what it shows.
class CBuildPondGuideLayerStep : public engine::Layer
{
public:
    /// Null when the layout is missing.
    static CBuildPondGuideLayerStep* create();
    bool init() override;
    void onEnter() override;

    virtual int getcurStep() { return m_curStep; }
    virtual void setcurStep(int step) { m_curStep = step; }
    void setDescription(const char* text);

private:
    engine::Node* at(int tag) const;
    void beginTap();
    void press();
    void onTap();
    void onTapEnd();
    /// Of the four screens only this one is seen.
    void showScreen(int screen);
    engine::Point moveWaveToLand();
    void goTo(const engine::Point& place);

    int m_curStep = 0;
    int m_taps = 0;
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
};
