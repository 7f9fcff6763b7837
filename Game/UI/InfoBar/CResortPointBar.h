#pragma once

#include "Game/UI/InfoBar/CInfoBar.h"

/// Shows the resort points of the water map and their level.
class CResortPointBar : public CInfoBar
{
public:
    CResortPointBar() : CInfoBar(kPropertyResortPoint) {}

    void onEnter() override;
    void onExit() override;
    /// Halves the way to the new number at each drawing.
    void refresh() override;

protected:
    void addPanel(float scale) override;
    void addIcon() override;
    void addLabel() override;
    void resortPointChanged();
    /// The points shown, or -1 while there are no levels.
    int computeResortLevelInfo(int& level, int& levelEnd);
};
