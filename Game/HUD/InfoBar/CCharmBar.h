#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

/// Shows the farm's charm points, on demand with a guide arrow.
class CCharmBar : public CInfoBar
{
public:
    CCharmBar() : CInfoBar(kPropertyCharmPoint) {}

    void onEnter() override;
    void onExit() override;
    void guide() override;

protected:
    void addIcon() override;
    void addLabel() override;
    void charmChanged();

private:
    engine::Weak<engine::Label> m_valueLabel;
};
