#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

#include <vector>

namespace engine
{
class Menu;
}

/// Swallows every touch, except on its open rectangles and on what can be pressed of one menu.
class CDisabledMenuNode : public engine::Node, public engine::TouchDelegate
{
public:
    /// The rectangle is in the node's space; the menu may be null.
    CDisabledMenuNode(const engine::Rect& open, engine::Menu* menu);

    void enabledSelf();
    void disabledSelf();
    void popRect();
    void clearAllRect();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    std::vector<engine::Rect> m_openRects;
    engine::Weak<engine::Menu> m_menu;
};
