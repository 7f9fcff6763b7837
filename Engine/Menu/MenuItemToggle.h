#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"

namespace engine
{
/// Shows one of several items; each press goes on to the next.
class MenuItemToggle : public MenuItem
{
public:
    static MenuItemToggle* create(const Array* items, MenuHandler handler = {});
    bool initWithItems(const Array* items, MenuHandler handler);

    /// Doesn't call the handler. An index without an item changes nothing.
    void setSelectedIndex(int index);
    int getSelectedIndex() const { return m_selectedIndex; }

    /// The item on show, or null.
    MenuItem* getSelectedItem() const;

    void selected() override;
    void unselected() override;
    void activate() override;
    void setEnabled(bool enabled) override;

protected:
    void forEachPart(const std::function<void(ColorProtocol&)>& call) override;

private:
    Ref<Array> m_items;
    int m_selectedIndex = -1;
};
}
