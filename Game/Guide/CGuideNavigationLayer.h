#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Array;
}

/// Shows the pages of a feature guide one after another.
class CGuideNavigationLayer : public CBaseLayer
{
public:
    static CGuideNavigationLayer* create();
    CGuideNavigationLayer();
    ~CGuideNavigationLayer() override;
    bool init() override;

    /// The pages, as nodes. Before the panel enters the scene.
    void setSteps(engine::Array* steps);
    void setPanelBtn(const char*) {}
    void updateStep();

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

protected:
    void onMenuPressed(engine::Object* sender);
};
