/*
 * Holds handlers with the event bits they want and calls them when a control reports events.
 * Changes of state end in a layout call that derived controls override. A control that stops
 * taking touches or leaves the stage also drops its current touch.
 */
#include "Engine/Menu/Control.h"

#include "Engine/Input/Touch.h"
#include "Engine/Scroll/ScrollView.h"

#include <algorithm>

namespace engine
{
bool Control::init()
{
    if (!Layer::init())
        return false;
    setIgnoreAnchor(false);
    setAnchorPoint({0.5f, 0.5f});
    Layer::setContentSize({});
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void Control::addTarget(ControlHandler handler, unsigned events)
{
    std::erase_if(m_actions, [](const Action& action) { return !action.handler; });
    const auto known = std::find_if(m_actions.begin(), m_actions.end(),
                                    [&](const Action& action) { return action.handler == handler; });
    // A handler has one entry, and asking again adds bits: TouchDown (1) and then TouchUpInside
    // (2) make 3.
    if (known != m_actions.end())
        known->events |= events;
    else if (handler)
        m_actions.push_back({handler, events});
}

void Control::removeTarget(ControlHandler handler, unsigned events)
{
    for (Action& action : m_actions)
        if (action.handler == handler)
            action.events &= ~events;
    std::erase_if(m_actions, [](const Action& action) { return !action.events; });
}

void Control::sendActions(unsigned events)
{
    // Keeps the control alive should a handler release it.
    const Ref<Control> self(this);
    const auto isWanted = [this](const ControlHandler& handler, unsigned event)
    {
        return std::any_of(m_actions.begin(), m_actions.end(),
                           [&](const Action& action) { return (action.events & event) && action.handler == handler; });
    };
    // Handlers may add or remove targets, which would upset a loop over the list itself. The copy
    // is walked while the real list is asked before each call, so a target removed meanwhile is no
    // longer called and a new one waits for the next sending.
    const std::vector<Action> actions = m_actions;
    for (unsigned event = TouchDown; event <= ValueChanged; event <<= 1)
        for (const Action& action : actions)
            if ((events & event) && isWanted(action.handler, event))
                action.handler(this, event);
}

bool Control::isTouchInside(Touch* touch)
{
    return touch && Rect({}, getContentSize()).contains(convertTouchToNodeSpace(touch)) &&
           ScrollView::isUnclipped(this, touch->getLocation());
}

void Control::setTouchEnabled(bool enabled)
{
    Layer::setTouchEnabled(enabled);
    if (!enabled)
        forgetTouch();
}

void Control::onExit()
{
    forgetTouch();
    Layer::onExit();
}

void Control::setEnabled(bool enabled)
{
    m_isEnabled = enabled;
    needsLayout();
}

void Control::setSelected(bool selected)
{
    m_isSelected = selected;
    needsLayout();
}
}
