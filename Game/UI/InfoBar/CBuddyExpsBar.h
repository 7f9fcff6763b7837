#pragma once

#include "Game/UI/InfoBar/CInfoBar.h"

/// Friendship with the visited neighbour: level and progress inside it.
class CBuddyExpsBar : public CInfoBar
{
public:
    CBuddyExpsBar() : CInfoBar(kPropertyBuddyExp) {}

    void onEnter() override;
    void onExit() override;
    void infoChanged(int relationExperience) override;

protected:
    void addPanel(float scale) override;
    void addIcon() override;
    void addLabel() override;
    void initVal() override;
    void updateNum() override;
};
