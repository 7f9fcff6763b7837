#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Scene/Layer.h"

#include <vector>

namespace engine
{
/// One bit each, so that a target can be asked for several.
enum ControlEvent : unsigned
{
    TouchDown = 1u << 0,
    TouchUpInside = 1u << 1,
    TouchUpOutside = 1u << 2,
    DragEnter = 1u << 3,
    DragExit = 1u << 4,
    TouchCancel = 1u << 5,
    ValueChanged = 1u << 6
};

enum class ControlState
{
    Normal,
    Highlighted,
    Disabled
};

/// The base of what is touched and tells others about it.
class Control : public Layer, public ColorProtocol
{
public:
    bool init() override;

    /// The handler gets the control and the one event that happened.
    void addTarget(ControlHandler handler, unsigned events);
    void removeTarget(ControlHandler handler, unsigned events);
    void sendActions(unsigned events);

    virtual bool isTouchInside(Touch* touch);

    /// Called after the state or value has changed, to place and redraw the control's parts.
    virtual void needsLayout() {}

    virtual void setEnabled(bool enabled);
    bool isEnabled() const { return m_isEnabled; }
    virtual void setSelected(bool selected);
    bool isSelected() const { return m_isSelected; }

    void setTouchEnabled(bool enabled) override;
    void onExit() override;

protected:
    /// Called when the control will hear nothing more of its current touch, as when it leaves the stage.
    virtual void forgetTouch() {}

private:
    struct Action
    {
        ControlHandler handler;
        unsigned events = 0;
    };

    std::vector<Action> m_actions;
    bool m_isEnabled = true;
    bool m_isSelected = false;
};
}
