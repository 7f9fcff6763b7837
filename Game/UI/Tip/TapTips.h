#pragma once

#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

/// The bubble with a single line of text, and perhaps an icon before it.
class TapTips : public CMaterialTapTipsLayer
{
public:
    /// Removes the bubble before it. The caller places the new one: the arrow points at its position.
    static TapTips* create(engine::Node* icon, const char* text);
    TapTips(engine::Node* icon, const char* text);
    ~TapTips() override;

    engine::Size calculateTipsSize() override;

protected:
    bool addTipsMessage() override;
    void moveTipsBackgroundAndLabelBy(float dx) override;

private:
    /// What the icon takes, with the gap behind it.
    float getIconWidth() const;

    engine::Ref<engine::Node> m_icon; ///< may be null
};
