#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

/// Shows the landscape points of roads and ponds.
class CLandscapeBar : public CInfoBar
{
public:
    CLandscapeBar() : CInfoBar(kPropertyLandscape) {}

    void onEnter() override;
    void onExit() override;

protected:
    void addIcon() override;
    void addLabel() override;
    void landscapeChanged();

private:
    engine::Weak<engine::Label> m_valueLabel;
};
