/*
 * Puts a filter in front of other touch listeners for as long as the node is in the scene. A touch
 * is first compared with the open rectangles, then with the items of the menu; a hit in either
 * lets it through, and anything else is claimed and so kept from others. The rectangles are given
 * at construction and can only be taken away later.
 */
#include "Game/UI/Menu/CDisabledMenuNode.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <algorithm>

// The list starts with exactly one rectangle, so a single popRect closes the only gap beside the
// menu.
CDisabledMenuNode::CDisabledMenuNode(const engine::Rect& open, engine::Menu* menu) : m_openRects{open}, m_menu(menu) {}

void CDisabledMenuNode::enabledSelf()
{
    startTouches(this, true);
}

void CDisabledMenuNode::disabledSelf()
{
    stopTouches(this);
}

void CDisabledMenuNode::popRect()
{
    // pop_back on an empty vector is undefined behaviour, so a surplus call has to stop here.
    if (!m_openRects.empty())
        m_openRects.pop_back();
}

void CDisabledMenuNode::clearAllRect()
{
    m_openRects.clear();
}

void CDisabledMenuNode::onEnter()
{
    // The base comes first on the way in and last on the way out, so the node listens only while
    // it is properly in the scene.
    Node::onEnter();
    enabledSelf();
}

void CDisabledMenuNode::onExit()
{
    disabledSelf();
    Node::onExit();
}

bool CDisabledMenuNode::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // The rectangles are in the node's space, so the touch has to be brought there before the
    // comparison. With an open rectangle from (0, 0) to (100, 50), a touch at (20, 30) returns
    // false and passes through.
    const engine::Point place = convertTouchToNodeSpace(touch);
    if (std::any_of(m_openRects.begin(), m_openRects.end(),
                    [&place](const engine::Rect& rect) { return rect.contains(place); }))
        return false;
    // Without a menu, whatever lies outside the rectangles is claimed.
    if (!m_menu)
        return true;
    for (engine::Object* const object : *m_menu->getChildren())
    {
        // Children that are not menu items give null and are passed over; a hidden or disabled
        // item does not let the touch through either.
        auto* const item = dynamic_cast<engine::MenuItem*>(object);
        if (item && item->isVisible() && item->isEnabled() && containsTouchLocation(touch, item))
            return false;
    }
    return true;
}
