#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Array;
class Menu;
}

class MenuItemLabelImage;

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
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

protected:
    void onMenuPressed(engine::Object* sender);

private:
    MenuItemLabelImage* createButton(const char* textKey, const char* picture);
    bool isOnLastPage() const;

    engine::Weak<engine::Menu> m_buttons;
    engine::Ref<engine::Array> m_steps;
    int m_current = 0; ///< of the steps
};
