/*
 * Declares a bubble that needs a warning but neither a name nor a hint, and hooks into the size
 * and message steps of its base.
 */
#pragma once

#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

/// An item bubble with a warning in red.
class CMaterialTapTipsLayerWithWarningMsg : public CMaterialTapTipsLayer
{
public:
    // Null when the warning is null or empty.
    static CMaterialTapTipsLayerWithWarningMsg* create(int itemId, const char* warning, const char* tips = nullptr,
                                                       const char* name = nullptr);
    CMaterialTapTipsLayerWithWarningMsg(int itemId, const char* warning, const char* tips, const char* name);
    bool init() override;

    engine::Size calculateTipsSize() override;

protected:
    bool addTipsMessage() override;

    std::string m_warning;
};
