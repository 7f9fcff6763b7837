#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Leads the player once to the achievement house.
class CAchievementGuideLayer : public engine::Layer, public QMAlertWindowDelegate
{
public:
    /// Under it the server remembers that the player has seen the guide.
    static constexpr const char* shownKey = "ach_gui_shed";

    static CAchievementGuideLayer* create();
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void addHandOnAchievementHouse(float);
    void close();

private:
    bool m_touchMoved = false;
    bool m_isHandShown = false;
};
