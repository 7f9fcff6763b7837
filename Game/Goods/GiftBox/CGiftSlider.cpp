/*
 * Lets a finger pick a whole number from m_min to m_max by moving a knob along a bar. The number
 * and the knob's x are two forms of one state: setValue places the knob by the number, slideMove
 * works the number out from the knob, and update then writes the labels and stretches the bar.
 * init has to measure the sprites first, since both ways need m_left and m_right. Touches come in
 * as slideBegin, slideMove and slideEnd, and the delegate hears of each accepted value and of the
 * end of a drag.
 */
#include "Game/Goods/GiftBox/CGiftSlider.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <algorithm>
#include <string>

using engine::Label;
using engine::Sprite;

CGiftSlider* CGiftSlider::create(int value, int max, Sprite* front, Sprite* button, Label* current, Label* min,
                                 Label* max_)
{
    return engine::make<CGiftSlider>(value, max, front, button, current, min, max_);
}

bool CGiftSlider::init(int value, int max, Sprite* front, Sprite* button, Label* current, Label* min, Label* max_)
{
    // Nothing is stored before this check. With m_min at 1, a max of 0 can't pass; an owner who
    // wants that sets the parts singly and calls the other init.
    if (value > max || value < m_min || !front || !button)
        return false;
    m_max = max;
    setProgressFront(front);
    setProgressButton(button);
    setLabelCurr(current);
    setLabelMin(min);
    setLabelMax(max_);
    return init() && setValue(value);
}

bool CGiftSlider::init()
{
    if (!m_progressFront || !m_progressButton)
        return false;
    // Half a knob is kept free at both ends so that it stays on the bar. A bar at x 10, 200 long,
    // with a knob 20 wide gives m_left 20 and m_right 200.
    const float halfKnob = m_progressButton->getContentSize().width / 2;
    // The scale counts here, and update changes it later. So measure while the bar has its full
    // length; after an update the shortened bar would be taken for the whole.
    const float length = m_progressFront->getContentSize().width * m_progressFront->getScaleX();
    m_left = m_progressFront->getPositionX() + halfKnob;
    m_right = m_progressFront->getPositionX() + length - halfKnob;
    return true;
}

// The value

bool CGiftSlider::setValueWithOutUpdate(int value)
{
    // 0 is let through even if m_min is 1: with m_max 10 it becomes 1, with m_max 0 it stays 0.
    if (value < 0 || value > m_max)
        return false;
    // With nothing to choose from, 0 stays 0.
    m_value = m_max >= 1 ? std::max(value, m_min) : value;
    // The delegate is called before the looks are updated: getValue is new already, but the
    // labels, and after setValue the knob too, still show the old number.
    if (m_delegate)
        m_delegate->onSliderValueChanged();
    return true;
}

bool CGiftSlider::setValue(int value)
{
    if (!setValueWithOutUpdate(value))
        return false;
    update(true);
    return true;
}

float CGiftSlider::getProgress()
{
    // These cases would divide by zero or lack a knob; a range of one number counts as full.
    if (m_max == m_min || !m_progressButton || m_right == m_left)
        return 1;
    return (m_progressButton->getPositionX() - m_left) / (m_right - m_left);
}

// The looks

void CGiftSlider::update(bool moveKnob)
{
    if (m_labelMin)
        m_labelMin->setString(std::to_string(m_min));
    if (m_labelMax)
        m_labelMax->setString(std::to_string(m_max));
    if (m_labelCurr)
        m_labelCurr->setString(std::to_string(m_value));
    if (!m_progressFront || !m_progressButton)
        return;
    // During a drag this is false, so the knob stays under the finger instead of jumping to the
    // place of the whole number.
    if (moveKnob)
    {
        // With a range of 1 to 5, the number 3 gives 2 / 4 = 0.5, which puts the knob at 110
        // between 20 and 200.
        const float progress = m_max <= m_min ? 1 : static_cast<float>(m_value - m_min) / (m_max - m_min);
        m_progressButton->setPositionX(m_left + progress * (m_right - m_left));
    }
    m_progressFront->setScaleX(getProgressFrontScale());
}

float CGiftSlider::getProgressFrontScale()
{
    const float length = m_progressFront ? m_progressFront->getContentSize().width : 0;
    if (length <= 0 || !m_progressButton)
        return 1;
    // Divides by the unscaled width because the result replaces the scale: a bar at 10, 200 wide,
    // with the knob at 110 gets 0.5.
    return (m_progressButton->getPositionX() - m_progressFront->getPositionX()) / length;
}

// The finger

engine::Point CGiftSlider::getPointFromTouch(engine::Touch* touch)
{
    return m_progressButton ? m_progressButton->convertTouchToNodeSpace(touch) : engine::Point();
}

void CGiftSlider::slideBegin(engine::Touch* touch)
{
    if (m_max == m_min)
        return;
    // A drag starts on the knob alone; a touch elsewhere on the bar is ignored until the finger
    // lifts.
    m_isDragging = containsTouchLocation(touch, m_progressButton);
    if (m_isDragging)
        m_grabPoint = getPointFromTouch(touch);
}

void CGiftSlider::slideMove(engine::Touch* touch)
{
    if (m_max == m_min || !m_isDragging)
        return;
    // The touch is measured in the knob's space, which moves along, so m_grabPoint stays valid for
    // the whole drag. Grabbed at 5 and now at 12, the knob moves on by 7.
    const float x = m_progressButton->getPositionX() + getPointFromTouch(touch).x - m_grabPoint.x;
    // std::clamp is undefined when its upper bound is below the lower one, as happens with a bar
    // shorter than the knob; max rules that out.
    m_progressButton->setPositionX(std::clamp(x, m_left, std::max(m_left, m_right)));
    // The knob stands exactly where the count put it until the finger moves: a rounding error must not take one off.
    constexpr float roundingError = 0.001f;
    // The cast below cuts off fractions: in a range of 1 to 5, progress 0.7 makes 2.8 steps, so
    // the number is 2 + 1 = 3. The highest number therefore comes at the right end.
    const float steps = getProgress() * static_cast<float>(m_max - m_min);
    setValueWithOutUpdate(static_cast<int>(steps + roundingError) + m_min);
    update(false);
}

void CGiftSlider::slideEnd(engine::Touch*)
{
    // onSlideEnd is paired with a drag that began on the knob; other touches end unheard.
    if (m_max == m_min || !m_isDragging)
        return;
    m_isDragging = false;
    if (m_delegate)
        m_delegate->onSlideEnd();
}

// Scripts know the class by these strings, so renaming one breaks its callers. init has two forms,
// hence the overload helpers that pick one for each entry.
static const auto binding =
    engine::ScriptClass<CGiftSlider, engine::Object>("Game", "CGiftSlider")
        .constructor<>()
        .function("create", &CGiftSlider::create)
        .method("getLabelMin", &CGiftSlider::getLabelMin)
        .method("setLabelMin", &CGiftSlider::setLabelMin)
        .method("getLabelMax", &CGiftSlider::getLabelMax)
        .method("setLabelMax", &CGiftSlider::setLabelMax)
        .method("getLabelCurr", &CGiftSlider::getLabelCurr)
        .method("setLabelCurr", &CGiftSlider::setLabelCurr)
        .method("getProgressFront", &CGiftSlider::getProgressFront)
        .method("setProgressFront", &CGiftSlider::setProgressFront)
        .method("getProgressButton", &CGiftSlider::getProgressButton)
        .method("setProgressButton", &CGiftSlider::setProgressButton)
        .method("setMax", &CGiftSlider::setMax)
        .method("getMax", &CGiftSlider::getMax)
        .method("setMin", &CGiftSlider::setMin)
        .method("getMin", &CGiftSlider::getMin)
        .method("init", engine::overload<int, int, Sprite*, Sprite*, Label*, Label*, Label*>(&CGiftSlider::init))
        .method("init", engine::overload<>(&CGiftSlider::init))
        .method("setValue", &CGiftSlider::setValue)
        .method("getValue", &CGiftSlider::getValue)
        .method("slideBegin", &CGiftSlider::slideBegin)
        .method("slideMove", &CGiftSlider::slideMove)
        .method("slideEnd", &CGiftSlider::slideEnd);
