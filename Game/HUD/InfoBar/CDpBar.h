/*
 * Declares a counter with a number label and a fill of its own, which are refreshed by a signal
 * instead of by counting.
 */
#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

/// Shows the development points of the second farm.
class CDpBar : public CInfoBar
{
public:
    CDpBar() : CInfoBar(kPropertyDpPoint) {}

    void onEnter() override;
    void onExit() override;

protected:
    void addPanel(float scale) override;
    void addIcon() override;
    void addLabel() override;
    // Both amounts go unread: the player data is asked instead.
    void devPointChanged(int oldPoints, int newPoints);

private:
    void updateFill();

    engine::Weak<engine::Label> m_valueLabel;
    engine::Weak<engine::Sprite> m_progressBar;
};
