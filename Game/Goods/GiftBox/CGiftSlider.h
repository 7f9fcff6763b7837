#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Text/Label.h"

namespace engine
{
class Sprite;
class Touch;
}

/// Hears of a slider.
class CGiftSliderDelegate
{
public:
    virtual void onSliderValueChanged() = 0;
    virtual void onSlideEnd() = 0;
    virtual ~CGiftSliderDelegate() = default;
};

/// Picks a count with a knob on a bar. The nodes are its owner's, who also passes on the touches.
class CGiftSlider : public engine::Object
{
public:
    /// Null when the value or a sprite is wrong. The labels may be null.
    static CGiftSlider* create(int value, int max, engine::Sprite* front, engine::Sprite* button,
                               engine::Label* current, engine::Label* min, engine::Label* max_);

    virtual engine::Label* getLabelMin() const { return m_labelMin.get(); }
    virtual void setLabelMin(engine::Label* label) { m_labelMin = label; }
    virtual engine::Label* getLabelMax() const { return m_labelMax.get(); }
    virtual void setLabelMax(engine::Label* label) { m_labelMax = label; }
    virtual engine::Label* getLabelCurr() const { return m_labelCurr.get(); }
    virtual void setLabelCurr(engine::Label* label) { m_labelCurr = label; }
    virtual engine::Sprite* getProgressFront() const { return m_progressFront.get(); }
    virtual void setProgressFront(engine::Sprite* sprite) { m_progressFront = sprite; }
    virtual engine::Sprite* getProgressButton() const { return m_progressButton.get(); }
    virtual void setProgressButton(engine::Sprite* sprite) { m_progressButton = sprite; }

    bool init(int value, int max, engine::Sprite* front, engine::Sprite* button, engine::Label* current,
              engine::Label* min, engine::Label* max_);
    /// Measures the sprites. For owners who set them one by one.
    bool init();
    /// False for a value outside the range.
    bool setValue(int value);
    bool setValueWithOutUpdate(int value);
    int getValue() const { return m_value; }
    void setMax(int max) { m_max = max; }
    int getMax() const { return m_max; }
    void setMin(int min) { m_min = min; }
    int getMin() const { return m_min; }
    /// Not owned.
    void setDelegate(CGiftSliderDelegate* delegate) { m_delegate = delegate; }
    CGiftSliderDelegate* getDelegate() const { return m_delegate.get(); }

    using engine::Object::update;
    /// Writes the numbers and fills the bar up to the knob.
    void update(bool moveKnob);
    /// Where the knob stands, from 0 to 1.
    float getProgress();
    float getProgressFrontScale();
    /// In the knob's own space.
    engine::Point getPointFromTouch(engine::Touch* touch);
    void slideBegin(engine::Touch* touch);
    void slideMove(engine::Touch* touch);
    void slideEnd(engine::Touch* touch);

private:
    engine::Ref<engine::Label> m_labelMin;
    engine::Ref<engine::Label> m_labelMax;
    engine::Ref<engine::Label> m_labelCurr;
    engine::Ref<engine::Sprite> m_progressFront;
    engine::Ref<engine::Sprite> m_progressButton;
    int m_value = 1;
    int m_max = 0;
    int m_min = 1;
    float m_left = 0; ///< farthest places of the knob
    float m_right = 0;
    engine::Point m_grabPoint;
    bool m_isDragging = false;
    engine::Weak<CGiftSliderDelegate> m_delegate;
};
