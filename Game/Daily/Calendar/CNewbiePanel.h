#pragma once

#include "Game/Daily/Calendar/CNewbieCell.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class AnimationManager;
class Label;
class MenuItemSprite;
}
class CalendarSignInLayer;

/// Tab with the seven login rewards of a new player.
class CNewbiePanel : public CBaseLayer
{
public:
    /// Takes the node over. Null without one.
    static CNewbiePanel* create(engine::Node* node, engine::AnimationManager* manager);

    CNewbiePanel();
    ~CNewbiePanel() override;
    using CBaseLayer::init;
    bool init(engine::Node* node, engine::AnimationManager* manager);
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    /// The hosting window. It clears this before it goes.
    void setDelegate(CalendarSignInLayer* window) { m_delegate = window; }
    CalendarSignInLayer* getDelegate() const { return m_delegate; }
    void refreshLoginButton();
    /// The one to claim now, or null.
    CNewbieCell* getRewardCell();
    void updateLoginDays(float = 0);

private:
    void menuCallback(engine::Object* sender);

    CalendarSignInLayer* m_delegate = nullptr;
    std::vector<CNewbieCell> m_cells;
    engine::Weak<engine::Node> m_countDown;
    engine::Weak<engine::Label> m_countDownText;
    engine::Weak<engine::MenuItemSprite> m_claim;
};
