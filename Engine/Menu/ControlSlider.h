#pragma once

#include "Engine/Menu/Control.h"

namespace engine
{
class Sprite;

/// A thumb that is dragged along a background and stands for a value.
class ControlSlider : public Control
{
public:
    static ControlSlider* create(Sprite* thumb, Sprite* background);

    bool initWithSprites(Sprite* thumb, Sprite* background);

    void setThumb(Sprite* thumb);
    Sprite* getThumb() const { return m_thumb.get(); }
    void setBackground(Sprite* background);
    Sprite* getBackground() const { return m_background.get(); }

    /// Kept between the limits. Sends ValueChanged, also for the same value.
    virtual void setValue(float value);
    float getValue() const { return m_value; }
    void setMinimum(float minimum);
    float getMinimum() const { return m_minimum; }
    void setMaximum(float maximum);
    float getMaximum() const { return m_maximum; }

    /// Along the background, from its left edge.
    virtual Point getLocationFromTouch(Touch* touch);

    bool isTouchInside(Touch* touch) override;
    void needsLayout() override;

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

protected:
    /// The value that belongs to a place on the background.
    float valueForLocation(const Point& location) const;

    void forgetTouch() override;
    void forEachPart(const std::function<void(ColorProtocol&)>& call) override;

private:
    Ref<Sprite> m_thumb;
    Ref<Sprite> m_background;
    float m_minimum = 0;
    float m_maximum = 1;
    float m_value = 0;
};
}
