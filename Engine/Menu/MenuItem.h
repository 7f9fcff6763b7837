#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
/// What a menu can press. As it is: an invisible button with a content size.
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

    /// The look of a finger on the item, without a press.
    virtual void selected();
    virtual void unselected();
    bool isSelected() const { return m_isSelected; }

    /// A press. Only an enabled item answers it.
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
