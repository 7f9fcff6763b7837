#pragma once

#include "Game/HUD/InfoBar/CPropertyBar.h"

/// Friendship with the visited neighbour: level and progress inside it.
class CBuddyExpsBar : public CPropertyBar
{
public:
    CBuddyExpsBar();

protected:
    int readAmount() override;
    void addLabel() override;
    void updateNum() override;

private:
    engine::Weak<engine::Label> m_levelLabel;
};
