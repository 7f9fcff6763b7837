/*
 * Keeps the pressed look and the enabled flag of a menu item and passes an activation on, first to
 * the native handler, then to the script function.
 */
#include "Engine/Menu/MenuItem.h"

namespace engine
{
MenuItem::MenuItem()
{
    setAnchorPoint({0.5f, 0.5f});
}

MenuItem* MenuItem::create(MenuHandler handler)
{
    MenuItem* const item = new MenuItem;
    return autoreleased(item, item->initWithHandler(handler));
}

bool MenuItem::initWithHandler(MenuHandler handler)
{
    m_handler = handler;
    return true;
}

void MenuItem::setTarget(MenuHandler handler)
{
    m_handler = handler;
}

void MenuItem::setScriptHandler(int handler)
{
    m_scriptHandler.reset(handler);
}

void MenuItem::selected()
{
    m_isSelected = true;
}

void MenuItem::unselected()
{
    m_isSelected = false;
}

void MenuItem::activate()
{
    if (!m_isEnabled)
        return;
    // Either call may drop the item or set a new target, so the item and a copy of the handler are
    // held until both are over.
    const Ref<MenuItem> self(this);
    const MenuHandler handler = m_handler;
    handler(this);
    m_scriptHandler.call(this, "MenuItem");
}

void MenuItem::setEnabled(bool enabled)
{
    m_isEnabled = enabled;
}
}
