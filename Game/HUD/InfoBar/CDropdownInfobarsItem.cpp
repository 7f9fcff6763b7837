/*
 * Wraps one counter as a cell of a dropdown list and passes the cell's colour and opacity on to
 * the counter's panel.
 */
#include "Game/HUD/InfoBar/CDropdownInfobarsItem.h"

#include "Game/HUD/InfoBar/CInfoBar.h"

CDropdownInfobarsItem* CDropdownInfobarsItem::create(USER_PROPERTY_TYPE type, const engine::Size& size, float scale)
{
    auto* const item = new CDropdownInfobarsItem;
    return engine::autoreleased(item, item->init(type, size, scale));
}

bool CDropdownInfobarsItem::init(USER_PROPERTY_TYPE type, const engine::Size& size, float scale)
{
    propertyType = type;
    setContentSize(size);
    if (!initInforBar(scale))
        return false;
    // This has to follow initInforBar(), so that the new counter's panel gets the opacity too.
    setOpacity(0); // The list fades its items in.
    return true;
}

bool CDropdownInfobarsItem::initInforBar(float scale)
{
    constexpr int barTag = 1;
    // A reused cell still holds the counter of its former type, which would stay visible beside
    // the new one.
    removeChildByTag(barTag);
    CInfoBar* const bar = CInfoBar::create(propertyType, scale);
    if (!bar)
        return false;
    bar->setTouchEnabled(false);
    bar->setPosition(getContentSize().width / 4, getContentSize().height / 2);
    bar->hideAddBtn();
    addChild(bar, 0, barTag);
    infobar = bar;
    return true;
}

void CDropdownInfobarsItem::setColor(const engine::Color3B& color)
{
    ColorNode::setColor(color);
    // The counter is missing before the first initInforBar() and after one that failed.
    if (infobar)
        infobar->setPanelColor(color);
}

void CDropdownInfobarsItem::setOpacity(uint8_t opacity)
{
    ColorNode::setOpacity(opacity);
    if (infobar)
        infobar->setPanelOpacity(opacity);
}
