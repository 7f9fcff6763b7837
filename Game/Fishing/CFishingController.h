#pragma once

#include "Game/Fishing/CFishingContext.h"

/// Decides what is caught, and pays for it.
class CFishingController
{
public:
    CFishingContext* getContext() { return &m_context; }

    /// The player leaves the pier.
    void postFishing();
    bool isNetFishingUnlocked() const { return m_isNetFishingUnlocked; }

private:
    CFishingContext m_context;
    bool m_isNetFishingUnlocked = false;
};
