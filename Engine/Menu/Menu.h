#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Array;
class MenuItem;

enum class MenuState
{
    Waiting,
    Tracking
};

/// Holds menu items as children and turns touches on them into presses.
class Menu : public Layer
{
public:
    /// Null and an empty array are fine: items can be added as children at any time.
    static Menu* create(const Array* items = nullptr);

    bool init() override;
    bool initWithArray(const Array* items);

    /// Places the items side by side, centred on the menu's origin.
    void alignItemsHorizontally(float gap);

    /// A disabled menu takes no new touch and drops the press that it follows.
    virtual void setEnabled(bool enabled);
    bool isEnabled() const { return m_isEnabled; }

    void setTouchEnabled(bool enabled) override;
    void onExit() override;

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

protected:
    /// The topmost item that can be pressed there, or null.
    MenuItem* itemForTouch(Touch* touch) const;

    MenuState m_state = MenuState::Waiting;
    Weak<MenuItem> m_selectedItem; ///< pressed, with the finger on it

private:
    void dropPress();

    Weak<MenuItem> m_pressedItem; ///< where the press began
    bool m_isEnabled = true;
};
}
