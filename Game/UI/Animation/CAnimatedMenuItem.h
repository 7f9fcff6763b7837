#pragma once

#include "Engine/Menu/MenuItemSprite.h"

/// A button that keeps pulsing, and shrinks while it is pressed.
class CAnimatedMenuItem : public engine::MenuItemSprite
{
public:
    static CAnimatedMenuItem* create(engine::Node* normal, engine::Node* selected, engine::Node* disabled = nullptr,
                                     const engine::MenuHandler& handler = {});
    static CAnimatedMenuItem* create(engine::Node* normal, engine::Node* selected, const engine::MenuHandler& handler);

    virtual void selectAnimation();
    virtual void unselectAnimation();
    /// Only for an animated item that is enabled and not pressed.
    virtual void startAnimation();
    virtual void enableAnimated(bool animated);
    /// The two factors are only kept: pulse and press have fixed ones.
    virtual float getSmallScaleFactor() const { return m_smallScaleFactor; }
    virtual void setSmallScaleFactor(float factor) { m_smallScaleFactor = factor; }
    virtual float getLargeScaleFactor() const { return m_largeScaleFactor; }
    virtual void setLargeScaleFactor(float factor) { m_largeScaleFactor = factor; }
    /// The size around which it pulses.
    void setOriginalScale(float scale);

    void selected() override;
    void unselected() override;
    void setEnabled(bool enabled) override;
    void onEnter() override;

protected:
    bool m_isAnimated = true;
    float m_baseScale = 1;
    float m_smallScaleFactor = 0.9f;
    float m_largeScaleFactor = 1.1f;

private:
    void stopPulse();
};
