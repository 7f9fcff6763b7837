#pragma once

#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

/// An item bubble with a warning in red.
class CMaterialTapTipsLayerWithWarningMsg : public CMaterialTapTipsLayer
{
public:
    static CMaterialTapTipsLayerWithWarningMsg* create(int itemId, const char* warning, const char* tips = nullptr,
                                                       const char* name = nullptr);
    CMaterialTapTipsLayerWithWarningMsg(int itemId, const char* warning, const char* tips, const char* name);
    bool init() override;

    engine::Size calculateTipsSize() override;

protected:
    bool addTipsMessage() override;
    void moveTipsBackgroundAndLabelBy(float dx) override;
    void flipY() override;

    std::string m_warning;
    engine::Ref<engine::Label> m_warningLabel;
};
