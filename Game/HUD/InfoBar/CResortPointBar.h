#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

#include <vector>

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

private:
    /// The points, or that there are no more to win.
    void showPoints(int levelEnd);

    std::vector<int> m_levelPoints; ///< at which each level ends
    int m_showPoints = 0;
    int m_targetPoints = 0;
    engine::Weak<engine::Sprite> m_progressBar;
    engine::Weak<engine::Label> m_pointsLabel;
    engine::Weak<engine::Label> m_levelLabel;
};
