#pragma once

#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

/// An item bubble whose texts wrap within a width.
class CMaterialTapTipsLayerWithWidthLimited : public CMaterialTapTipsLayer
{
public:
    /// Without a limit above 0 it is the plain bubble.
    static CMaterialTapTipsLayerWithWidthLimited* create(int itemId, const char* tips, const char* name,
                                                         float widthLimit);
    CMaterialTapTipsLayerWithWidthLimited(int itemId, const char* tips, const char* name, float widthLimit);

    engine::Size calculateTipsSize() override;

protected:
    bool addTipsMessage() override;
    void adjustTipsBackgroundPosition() override;
    void flipY() override;

private:
    float m_widthLimit;
    engine::Size m_nameSize;
    engine::Size m_tipsSize;
};
