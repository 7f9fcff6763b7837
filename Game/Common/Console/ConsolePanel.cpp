/*
 * Builds the common board of the console's layers from the "Support.ccb" layout and puts titles
 * and buttons on it. initBoard() must succeed first, because the other methods use the board, menu
 * and handler that it stores. Places are given as fractions of the board's size, so they follow
 * the layout.
 */
#include "Game/Common/Console/ConsolePanel.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

bool ConsolePanel::initBoard(const engine::MenuHandler& handler)
{
    if (!CView::init())
        return false;
    addMask();
    engine::Node* const layout = Zentik::getEngine()->getLayoutManager()->loadCCBLayout("Support.ccb", handler);
    if (!layout || !layout->getChildCount())
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Players get help on the same board.
    constexpr int helpTag = 10;
    layout->removeChildByTag(helpTag);
    layout->setPosition(window.width / 2, window.height / 2);
    addChild(layout);
    setPanel(layout);

    // Kept for createMenuItem(), which gives the same handler to each button.
    m_handler = handler;
    // The layout's first child is the board; the check above made sure that the layout has
    // children.
    m_board = static_cast<engine::Node*>(layout->getChildren()->first());
    m_menu = engine::Menu::create();
    // With the menu at the board's origin, button positions are plain board coordinates.
    m_menu->setPosition(0, 0);
    // m_menu is a weak reference, so the board, as the parent, is what keeps the menu alive.
    m_board->addChild(m_menu);
    return true;
}

void ConsolePanel::addTitle(const char* text, int fontSize)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getPanelTitleFont(fontSize, true);
    engine::Label* const title = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    title->setColor(font.color);
    title->enableStroke({253, 243, 217}, 2); // the ribbon is as green
    title->setPosition(0.5f * getBoardSize().width, 0.96f * getBoardSize().height);
    m_board->addChild(title);
}

void ConsolePanel::addButton(const char* text, float x, float y, int tag)
{
    // The tag is how the layer's handler tells the buttons apart. For a board 400 wide, x = 0.5
    // gives 200. If no item could be made, the button is left out.
    if (engine::Node* const item = createMenuItem(text, {x * getBoardSize().width, y * getBoardSize().height}))
        m_menu->addChild(item, 0, tag);
}

MenuItemLabelImage* ConsolePanel::createMenuItem(const char* text, const engine::Point& position)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    engine::Sprite* const picture =
        Zentik::getEngine()->getTextureManager()->spriteWithFileNameSafeToTexSet("button_blue0.png", true);
    MenuItemLabelImage* const item =
        MenuItemLabelImage::create(text, font.fontFile, static_cast<float>(font.size), picture, nullptr, m_handler);
    if (item)
        item->setPosition(position);
    return item;
}
