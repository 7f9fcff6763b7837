#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
/// The base of all menu items. By itself it is an invisible button as large as its content size.
class MenuItem : public ColorNode
{
public:
    static MenuItem* create(MenuHandler handler = {});

    MenuItem();
    bool initWithHandler(MenuHandler handler);

    /// Gets the item at each press. Can be replaced at any time.
    void setTarget(MenuHandler handler);

    /// The script function that is called with the item. The item owns the id.
    void setScriptHandler(int handler);

    /// Switch between the look under a finger and the usual one. Neither presses the item.
    virtual void selected();
    virtual void unselected();
    bool isSelected() const { return m_isSelected; }

    /// Presses the item: calls its handler. Does nothing while the item is disabled.
    virtual void activate();

    virtual void setEnabled(bool enabled);
    bool isEnabled() const { return m_isEnabled; }

private:
    MenuHandler m_handler;
    ScriptHandler m_scriptHandler;
    bool m_isSelected = false;
    bool m_isEnabled = true;
};
}
