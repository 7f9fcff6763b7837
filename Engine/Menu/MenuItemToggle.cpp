/*
 * Holds a list of menu items of which only the selected one is a child, and passes the pressed
 * look and the enabled flag on to it. A press moves to the next item before the handler runs, so
 * the handler finds the new index.
 */
#include "Engine/Menu/MenuItemToggle.h"

namespace engine
{
MenuItemToggle* MenuItemToggle::create(const Array* items, MenuHandler handler)
{
    MenuItemToggle* const toggle = new MenuItemToggle;
    return autoreleased(toggle, toggle->initWithItems(items, handler));
}

bool MenuItemToggle::initWithItems(const Array* items, MenuHandler handler)
{
    if (!initWithHandler(handler))
        return false;
    m_items = Ref<Array>::adopt(new Array);
    // Leaves out what is no menu item, which the static casts in the other methods rely on.
    // Indices count only what is left.
    if (items)
        for (Object* const item : *items)
            if (dynamic_cast<MenuItem*>(item))
                m_items->addObject(item);
    setSelectedIndex(0);
    return true;
}

MenuItem* MenuItemToggle::getSelectedItem() const
{
    return m_items ? static_cast<MenuItem*>(m_items->objectAtIndex(m_selectedIndex)) : nullptr;
}

void MenuItemToggle::setSelectedIndex(int index)
{
    MenuItem* const old = getSelectedItem();
    MenuItem* const item = m_items ? static_cast<MenuItem*>(m_items->objectAtIndex(index)) : nullptr;
    if (!item || index == m_selectedIndex)
        return;

    m_selectedIndex = index;
    if (old)
        removeChild(old, false);
    addChild(item);
    const Size size = item->getContentSize();
    setContentSize(size);
    // A menu item is anchored at its middle unless that was changed, so one of 100 by 40 goes to
    // (50, 20) and fills the toggle.
    item->setPosition({size.width / 2, size.height / 2});
    // Items that are not on show miss calls of setEnabled() and catch up here.
    item->setEnabled(isEnabled());
}

void MenuItemToggle::selected()
{
    MenuItem::selected();
    if (MenuItem* const item = getSelectedItem())
        item->selected();
}

void MenuItemToggle::unselected()
{
    MenuItem::unselected();
    if (MenuItem* const item = getSelectedItem())
        item->unselected();
}

void MenuItemToggle::activate()
{
    if (!isEnabled())
        return;
    // Wraps around: of three items, 2 is followed by 0. The count is checked first, as a remainder
    // by 0 is undefined. Menu calls unselected() before this, so the item that leaves doesn't keep
    // its pressed look.
    if (m_items && m_items->count())
        setSelectedIndex((m_selectedIndex + 1) % m_items->count());
    MenuItem::activate();
}

void MenuItemToggle::setEnabled(bool enabled)
{
    MenuItem::setEnabled(enabled);
    if (MenuItem* const item = getSelectedItem())
        item->setEnabled(enabled);
}

void MenuItemToggle::forEachPart(const std::function<void(ColorProtocol&)>& call)
{
    // Goes to the hidden items too, so that they have the right colour when their turn comes.
    if (m_items)
        for (Object* const item : *m_items)
            call(*static_cast<MenuItem*>(item));
}
}
