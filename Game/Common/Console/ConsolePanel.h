#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Menu;
}

class MenuItemLabelImage;

/// The board that all layers of the console are written on.
class ConsolePanel : public CBaseLayer
{
protected:
    /// The handler also gets the layout's own close button, which has tag 0.
    bool initBoard(const engine::MenuHandler& handler);
    void addTitle(const char* text, int fontSize);
    /// The place is a part of the board's size.
    void addButton(const char* text, float x, float y, int tag);
    const engine::Size& getBoardSize() const { return m_board->getContentSize(); }

private:
    MenuItemLabelImage* createMenuItem(const char* text, const engine::Point& position);

    engine::MenuHandler m_handler;
    engine::Weak<engine::Node> m_board;
    engine::Weak<engine::Menu> m_menu;
};
