/*
 * Declares a Layer that can be set up from native code, with a target object and a MenuHandler, or
 * from a script, with an int handler. The class adds no data members of its own. Callers can
 * change the state through two separate methods, while touch and enter or exit events arrive
 * through the overrides.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
// Declarations are enough because these classes appear below only as pointers. Code that calls
// into them must include their own headers.
class Event;
class MenuItemToggle;
class Node;
class Object;
class Touch;
}

/// A switch with a knob that slides.
class CCheckBox : public engine::Layer
{
public:
    // The handler is taken by const reference and the target as a raw pointer, so the signature
    // shows no transfer of ownership.
    CCheckBox(engine::Object* target, const engine::MenuHandler& handler, bool checked);
    /// The labels may be null.
    CCheckBox(const char* checkedImage, const char* uncheckedImage, const char* knobImage, engine::Object* target,
              const engine::MenuHandler& handler, bool checked, engine::Node* checkedLabel,
              engine::Node* uncheckedLabel);
    // Matches the constructor above without the knob image. The compiler tells them apart by
    // count, seven arguments against eight.
    CCheckBox(const char* checkedImage, const char* uncheckedImage, engine::Object* target,
              const engine::MenuHandler& handler, bool checked, engine::Node* checkedLabel,
              engine::Node* uncheckedLabel);
    /// For scripts.
    CCheckBox(const char* checkedImage, const char* uncheckedImage, int handler, bool checked);
    // Its parameters mirror the script constructor, so a change to one list should be carried to
    // the other.
    static CCheckBox* create(const char* checkedImage, const char* uncheckedImage, int handler, bool checked);

    // Not const, so it cannot be called through a const CCheckBox.
    bool isChecked();
    /// Tells nobody.
    void switchState();
    /// Moves only the knob.
    void setChecked(bool checked);
    engine::MenuItemToggle* getMenuItem();
    void onCheckChanged(engine::Object* sender);

    void onEnter() override;
    void onExit() override;
    // The only touch override with a result. The other two cannot report anything back to the
    // sender.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
};
