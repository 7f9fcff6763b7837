/*
 * Holds a label as a child and copies its size whenever the label or its text is set through the
 * item.
 */
#include "Engine/Menu/MenuItemLabel.h"

#include "Engine/Text/Label.h"

namespace engine
{
MenuItemLabel* MenuItemLabel::create(Label* label, MenuHandler handler)
{
    MenuItemLabel* const item = new MenuItemLabel;
    return autoreleased(item, item->initWithLabel(label, handler));
}

bool MenuItemLabel::initWithLabel(Label* label, MenuHandler handler)
{
    if (!initWithHandler(handler))
        return false;
    setLabel(label);
    return true;
}

void MenuItemLabel::setLabel(Label* label)
{
    if (label == m_label)
        return;
    if (m_label)
        removeChild(m_label);
    m_label = label;
    // Without a label the item keeps its last size.
    if (!label)
        return;
    label->setAnchorPoint({});
    addChild(label);
    fitToLabel();
}

void MenuItemLabel::setString(const std::string& text)
{
    if (!m_label)
        return;
    m_label->setString(text);
    fitToLabel();
}

void MenuItemLabel::fitToLabel()
{
    // Needs a label; both callers make sure of one. The size is also the area that Menu tests
    // touches against.
    setContentSize(m_label->getContentSize());
}

void MenuItemLabel::forEachPart(const std::function<void(ColorProtocol&)>& call)
{
    if (m_label)
        call(*m_label);
}
}
