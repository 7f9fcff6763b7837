#pragma once

#include "Engine/Menu/MenuItem.h"

#include <string>

namespace engine
{
class Label;

/// A menu item that is a text.
class MenuItemLabel : public MenuItem
{
public:
    static MenuItemLabel* create(Label* label, MenuHandler handler = {});

    bool initWithLabel(Label* label, MenuHandler handler);

    Label* getLabel() const { return m_label.get(); }
    void setLabel(Label* label);

    /// Changes the text, and the item's size with it.
    void setString(const std::string& text);

protected:
    void forEachPart(const std::function<void(ColorProtocol&)>& call) override;

private:
    void fitToLabel();

    Ref<Label> m_label;
};
}
