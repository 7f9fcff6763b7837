#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

/// Experience bar: the level and the progress inside it.
class CExpsBar : public CInfoBar
{
public:
    CExpsBar() : CInfoBar(kPropertyExperience) {}

    void onEnter() override;
    void onExit() override;
    void infoChanged(int experience) override;

    /// What tells the progress. It may be null.
    engine::Sprite* getFill() const { return m_progressBar.get(); }

protected:
    void addPanel(float scale) override;
    void addIcon() override;
    void addLabel() override;
    void initVal() override;
    /// The experience gained inside the level.
    int getCurrentShowVal() override;
    void updateNum() override;

private:
    engine::Weak<engine::Sprite> m_progressBar;
    engine::Weak<engine::Label> m_levelLabel;
    int m_showLevel = 1; ///< to which the experience shown belongs
    // Experience in all, at which that level begins and ends
    int m_levelStartExp = 0;
    int m_levelEndExp = 0;
};
