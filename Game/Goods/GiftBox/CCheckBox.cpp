/*
 * Draws a two-state switch and keeps its knob and its toggle in step. The toggle's index is the
 * one record of the state, and the knob's place merely follows it. A tap goes to the toggle, which
 * calls onCheckChanged; a drag goes through the touch methods and switches when the knob is let go
 * past the middle. Both paths slide the knob with setChecked, and x = 0 is the middle of the
 * switch. The other constructors delegate to the one that takes a knob image, which builds the
 * nodes before it places the knob.
 */
#include "Game/Goods/GiftBox/CCheckBox.h"

#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <utility>

using engine::MenuItemSprite;
using engine::Sprite;

namespace
{
constexpr float slideSeconds = 0.2f;
constexpr const char* usualKnob = "setting_button.png";

// The values are positions in the array that the constructor gives to the toggle, so the order
// there must match.
enum State
{
    StateChecked = 0,
    StateUnchecked = 1
};

/// The label stands beside the knob.
MenuItemSprite* makeState(const char* image, engine::Node* label, float labelPart)
{
    // The normal and the pressed look need a sprite each, because a node can have only one parent.
    MenuItemSprite* const item = MenuItemSprite::create(makeSprite(image), makeSprite(image));
    if (label)
    {
        label->setPosition(labelPart * item->getContentSize().width, item->getContentSize().height / 2);
        item->addChild(label);
    }
    return item;
}
}

CCheckBox::CCheckBox(engine::Object* target, const engine::MenuHandler& handler, bool checked)
    : CCheckBox("setting_buttonop_back.png", "setting_buttoncl_back.png", "setting_button_cri.png", target, handler,
                checked, nullptr, nullptr)
{
}

CCheckBox::CCheckBox(const char* checkedImage, const char* uncheckedImage, engine::Object* target,
                     const engine::MenuHandler& handler, bool checked, engine::Node* checkedLabel,
                     engine::Node* uncheckedLabel)
    : CCheckBox(checkedImage, uncheckedImage, usualKnob, target, handler, checked, checkedLabel, uncheckedLabel)
{
}

// The script handler is set after the shared constructor has run, with an empty menu handler that
// is tested before each call.
CCheckBox::CCheckBox(const char* checkedImage, const char* uncheckedImage, int handler, bool checked)
    : CCheckBox(checkedImage, uncheckedImage, usualKnob, nullptr, {}, checked, nullptr, nullptr)
{
    m_scriptHandler.reset(handler);
}

CCheckBox::CCheckBox(const char* checkedImage, const char* uncheckedImage, const char* knobImage, engine::Object*,
                     const engine::MenuHandler& handler, bool checked, engine::Node* checkedLabel,
                     engine::Node* uncheckedLabel)
    : m_knob(makeSprite(knobImage)), m_handler(handler)
{
    engine::Array* const states = engine::Array::create();
    // A checked knob rests on the right, so its label goes left of the middle, at 35 of 100 units;
    // the unchecked one goes to 65.
    states->addObject(makeState(checkedImage, checkedLabel, 0.35f));
    states->addObject(makeState(uncheckedImage, uncheckedLabel, 0.65f));
    m_toggle = engine::MenuItemToggle::create(states, {this, &CCheckBox::onCheckChanged});
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(m_toggle);
    addChild(menu);
    addChild(m_knob);
    m_toggle->setSelectedIndex(checked ? StateChecked : StateUnchecked);
    setChecked(checked);
    // The knob can be dragged although the switch below it takes taps.
    setPreTouchOrder(1);
    setTouchEnabled(true);
}

CCheckBox* CCheckBox::create(const char* checkedImage, const char* uncheckedImage, int handler, bool checked)
{
    return engine::autoreleased(new CCheckBox(checkedImage, uncheckedImage, handler, checked));
}

// Its state

bool CCheckBox::isChecked()
{
    return m_toggle->getSelectedIndex() == StateChecked;
}

float CCheckBox::getReach() const
{
    // The knob's edge meets the switch's edge at this distance: a switch of 100 and a knob of 40
    // give 30. The floor of zero keeps the bounds of the clamp in ccTouchMoved in order when the
    // knob is the wider one.
    return std::max(0.0f, (m_toggle->getContentSize().width - m_knob->getContentSize().width) / 2);
}

void CCheckBox::setChecked(bool checked)
{
    // A slide still under way would pull the knob against the new one.
    m_knob->stopAllActions();
    m_knob->runAction(
        engine::MoveTo::create(slideSeconds, {checked ? getReach() : -getReach(), getContentSize().height / 2}));
}

void CCheckBox::switchState()
{
    // The index changes first, so that the second isChecked already reads the new state.
    m_toggle->setSelectedIndex(isChecked() ? StateUnchecked : StateChecked);
    setChecked(isChecked());
}

void CCheckBox::onCheckChanged(engine::Object*)
{
    // A handler may drop the last reference to the box, yet m_scriptHandler is still read after
    // it.
    const engine::Ref<CCheckBox> self(this);
    setChecked(isChecked());
    if (m_handler)
        m_handler(this);
    m_scriptHandler.call();
}

// The knob under the finger

void CCheckBox::registerWithTouchDispatcher()
{
    startTouches(this, false);
}

bool CCheckBox::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // The flag tells the later touch methods whether this touch began on the knob.
    m_isDragging = isOnShow() && containsTouchLocation(touch, m_knob);
    if (m_isDragging)
        m_grabPoint = m_knob->convertTouchToNodeSpaceAR(touch);
    return true;
}

void CCheckBox::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!m_isDragging)
        return;
    m_knob->stopAllActions();
    // The finger's offset is measured from the knob where it stands now. With the knob at 10,
    // grabbed 3 right of its middle and the finger 5 further on, this gives 10 + 8 - 3 = 15.
    const float x = m_knob->getPositionX() + m_knob->convertTouchToNodeSpaceAR(touch).x - m_grabPoint.x;
    m_knob->setPositionX(std::clamp(x, -getReach(), getReach()));
}

void CCheckBox::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The flag is cleared before any return, so no way out leaves a drag open.
    if (!std::exchange(m_isDragging, false))
        return;
    // On the switch, its own tap decides.
    if (containsTouchLocation(touch, m_toggle))
        return setChecked(isChecked());
    // A finger that only pulled a list, or thought better of it, has left the knob on its side.
    if (isChecked() != (m_knob->getPositionX() < 0))
        return setChecked(isChecked());
    const engine::Ref<CCheckBox> self(this);
    // Reached when a checked knob was left below zero, or an unchecked one at zero or above.
    switchState();
    if (m_handler)
        m_handler(this);
}

/// The knob returns to the side that is true.
void CCheckBox::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    if (std::exchange(m_isDragging, false))
        setChecked(isChecked());
}

// Scripts can read and switch the state, but setChecked is kept from them, as it moves the knob
// alone.
static const auto binding = engine::ScriptClass<CCheckBox, engine::Layer>("Game", "CCheckBox")
                                .constructor<const char*, const char*, int, bool>()
                                .function("create", &CCheckBox::create)
                                .method("isChecked", &CCheckBox::isChecked)
                                .method("switchState", &CCheckBox::switchState);
