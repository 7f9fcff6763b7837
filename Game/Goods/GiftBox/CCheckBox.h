/*
 * Declares a layer that shows a yes or no as a sliding knob over a toggle item. The toggle holds
 * the state; the knob is a picture that is moved to match. Callers hear of a change through a menu
 * handler or a script function, depending on the constructor.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
class Event;
class MenuItemToggle;
class Node;
class Object;
class Sprite;
class Touch;
}

/// A switch with a knob that slides.
class CCheckBox : public engine::Layer
{
public:
    // Takes the settings pictures with a knob of their own, and no labels.
    CCheckBox(engine::Object* target, const engine::MenuHandler& handler, bool checked);
    /// The labels may be null.
    CCheckBox(const char* checkedImage, const char* uncheckedImage, const char* knobImage, engine::Object* target,
              const engine::MenuHandler& handler, bool checked, engine::Node* checkedLabel,
              engine::Node* uncheckedLabel);
    // Takes the usual knob picture.
    CCheckBox(const char* checkedImage, const char* uncheckedImage, engine::Object* target,
              const engine::MenuHandler& handler, bool checked, engine::Node* checkedLabel,
              engine::Node* uncheckedLabel);
    /// For scripts.
    CCheckBox(const char* checkedImage, const char* uncheckedImage, int handler, bool checked);
    // The result is autoreleased, so add it to a parent or hold a reference.
    static CCheckBox* create(const char* checkedImage, const char* uncheckedImage, int handler, bool checked);

    // Reads the toggle, not the knob, so it is right even while the knob slides.
    bool isChecked();
    /// Tells nobody.
    void switchState();
    /// Moves only the knob.
    void setChecked(bool checked);
    engine::MenuItemToggle* getMenuItem() { return m_toggle; }
    // The toggle's callback; the sender is not used.
    void onCheckChanged(engine::Object* sender);

    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    /// How far the knob goes to either side.
    float getReach() const;

    // Its selected index is the state: 0 is checked, 1 is unchecked.
    engine::Ref<engine::MenuItemToggle> m_toggle;
    engine::Ref<engine::Sprite> m_knob;
    // May be empty, as it is for boxes made by scripts.
    engine::MenuHandler m_handler;
    engine::ScriptHandler m_scriptHandler;
    engine::Point m_grabPoint; ///< from the knob's middle
    // True from a touch that began on the knob until it ends or is cancelled.
    bool m_isDragging = false;
};
