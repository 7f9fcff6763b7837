#pragma once

#include "Game/Fishing/CFishingContext.h"

/// Decides what is caught, and pays for it.
class CFishingController
{
public:
    CFishingContext* getContext() { return &m_context; }

private:
    CFishingContext m_context;
};
