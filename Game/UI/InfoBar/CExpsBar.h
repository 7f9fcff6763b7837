#pragma once

#include "Game/UI/InfoBar/CInfoBar.h"

/// Experience bar: the level and the progress inside it.
class CExpsBar : public CInfoBar
{
public:
    CExpsBar() : CInfoBar(kPropertyExperience) {}

    void onEnter() override;
    void onExit() override;
    void infoChanged(int experience) override;

protected:
    void addPanel(float scale) override;
    void addIcon() override;
    void addLabel() override;
    void initVal() override;
    /// The experience gained inside the level.
    int getCurrentShowVal() override;
    void updateNum() override;
};
