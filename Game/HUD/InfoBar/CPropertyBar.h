#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

class CQMEventCenter;

/// A counter that shows an icon and the plain amount, and follows one signal of the event centre.
class CPropertyBar : public CInfoBar
{
public:
    void onEnter() override;
    void onExit() override;

protected:
    /// The signal that brings the new amount.
    using Changed = engine::Signal<int> CQMEventCenter::*;

    struct Look
    {
        const char* icon; ///< sprite frame
        float iconScale = 1;
        bool hasPlusBtn = true;
    };

    CPropertyBar(USER_PROPERTY_TYPE type, const Look& look, Changed changed);

    virtual int readAmount() = 0;
    void addIcon() override;
    void initVal() override;

    Look m_look;
    Changed m_changed;
};
