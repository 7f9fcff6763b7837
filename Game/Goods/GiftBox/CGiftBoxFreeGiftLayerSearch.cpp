/*
 * Adds the search by word to the gift box: the field, its buttons and the dropdown of recent
 * words. A search starts when typing ends or a recent word is chosen, and both ways lead to
 * showFound, which gives the word to gifts() and refreshes tabs and table. As the field's
 * delegate, the window gets the typing events and passes them back to the field's own handlers.
 * The parts may be null if initSearch stopped early, so the methods check them.
 */
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/CustomColumnTableView.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr const char* fieldFrame = "neighbours_shuru.png";
constexpr float fieldShare = 0.7f; ///< of the box around it

CFontManager::fontConfig fieldFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(false);
}

MenuItemSprite* addButton(engine::Menu& menu, const char* frame, const engine::Point& place,
                          const engine::MenuHandler& handler)
{
    // Each state of the button needs a sprite of its own, since a node has only one parent.
    MenuItemSprite* const button = MenuItemSprite::create(makeSprite(frame), makeSprite(frame), nullptr, handler);
    button->setPosition(place);
    menu.addChild(button);
    return button;
}
}

void CGiftBoxFreeGiftLayer::initSearch()
{
    Node* const root = getPanel();
    const Node* const label = getGiftTypeDescNode();
    // Without these nodes the window still opens, only without a search.
    if (!root || !label)
        return;
    const float width = root->getContentSize().width;
    // The middle of the label's height is taken through world space into the panel's coordinates,
    // which puts the search row level with the label wherever the layout has it.
    const float y = root->convertToNodeSpace(label->convertToWorldSpace({0, label->getContentSize().height / 2})).y;

    Sprite* const box = makeSprite(fieldFrame);
    box->setPosition(0.72f * width, y);
    root->addChild(box);
    m_searchBox = box;

    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    root->addChild(menu, 1);
    addButton(*menu, "panelui_quest.png", {0.87f * width, y}, {this, &CGiftBoxFreeGiftLayer::onSearchHistory})
        ->setTag(searchHistoryButton);
    // Shares its place with the cancel button, and setSearchingMode shows one of the two at a
    // time. Its handler is empty, so it is just a picture.
    m_magnifier = addButton(*menu, "icon_fangdajing.png", {0.57f * width, y}, {});
    m_cancelSearchButton =
        addButton(*menu, "icon_storeClose.png", {0.57f * width, y}, {this, &CGiftBoxFreeGiftLayer::onCancelSearch});
    m_cancelSearchButton->setTag(cancelSearchButton);
    m_cancelSearchButton->setVisible(false);

    // A box 300 wide leaves 210 for the text. fitSearchText later reads this width from the
    // container, the field's parent.
    const Size size(fieldShare * box->getContentSize().width, box->getContentSize().height);
    Node* const container = Node::create();
    container->setAnchorPoint({0.5f, 0.5f});
    container->setContentSize(size);
    container->setPosition(box->getContentSize().width / 2, box->getContentSize().height / 2);
    box->addChild(container);

    constexpr int longestWord = 20;
    const CFontManager::fontConfig font = fieldFont();
    CursorTextField* const field = CursorTextField::textFieldWithPlaceHolder(
        "", size, font.fontFile, static_cast<float>(font.size), longestWord, 0, false);
    if (!field)
        return;
    field->setPosition(size.width / 2, size.height / 2);
    field->setColor(font.color);
    field->setTouchSize({0, 0});
    field->setMeasureParentSize(true);
    container->addChild(field);
    field->setCursorColor({166, 166, 166});
    field->closeIME();
    m_searchField = field;
}

void CGiftBoxFreeGiftLayer::setSearchingMode(bool searching)
{
    if (m_cancelSearchButton)
        m_cancelSearchButton->setVisible(searching);
    if (m_magnifier)
        m_magnifier->setVisible(!searching);
}

void CGiftBoxFreeGiftLayer::cancelSearch()
{
    setSearchingMode(false);
    if (m_searchField)
    {
        // Emptied before the keyboard closes, because the end of typing searches for whatever the
        // field still holds.
        m_searchField->setText("");
        m_searchField->closeIME();
    }
    closeHistoryMenu();
    // Comes last, since closing the keyboard can still lead to a search through
    // onTextFieldDetachWithIME.
    gifts().setSearching(false);
}

void CGiftBoxFreeGiftLayer::onCancelSearch(engine::Object*)
{
    cancelSearch();
    showAllGift();
}

// Typing

bool CGiftBoxFreeGiftLayer::onTextFieldAttachWithIME(engine::TextField* field)
{
    setSearchingMode(true);
    // Typing begins from the full list, whichever tab was open.
    showAllGift();
    return m_searchField && m_searchField->onTextFieldAttachWithIME(field);
}

bool CGiftBoxFreeGiftLayer::onTextFieldDetachWithIME(engine::TextField* field)
{
    if (!m_searchField)
        return false;
    const bool isRefused = m_searchField->onTextFieldDetachWithIME(field);
    closeHistoryMenu();
    showFound(m_searchField->getInput());
    if (m_historyMenu)
    {
        // Read after showFound, so that the word just searched for can be among them. The menu
        // holds a pointer to m_historyData, so the new words reach it without a new menu.
        m_historyData.setHistory(gifts().getRecentSearchWords());
        m_historyMenu->setNeedRecreate(true);
    }
    return isRefused;
}

bool CGiftBoxFreeGiftLayer::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    const bool isRefused = m_searchField && m_searchField->onTextFieldInsertText(field, text, length);
    fitSearchText();
    return isRefused;
}

bool CGiftBoxFreeGiftLayer::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    const bool isRefused = m_searchField && m_searchField->onTextFieldDeleteBackward(field, deleted, length);
    fitSearchText();
    return isRefused;
}

void CGiftBoxFreeGiftLayer::fitSearchText()
{
    if (m_searchField && m_searchField->getParent())
        m_searchField->fitText(m_searchField->getParent()->getContentSize().width, fieldFont().size);
}

void CGiftBoxFreeGiftLayer::showFound(const std::string& word)
{
    gifts().doSearch(word);
    setMenuTab();
    m_imp->reloadGiftTable(true);
    // The new results start at the table's minimum offset, not where the previous list was
    // scrolled to.
    if (CustomColumnTableView* const table = m_imp->getGiftListView())
        table->setContentOffset(table->getMinContainerOffset());
}

// Recent words

void CGiftBoxFreeGiftLayer::closeHistoryMenu()
{
    if (m_historyMenu && m_historyMenu->getIsShowed())
        m_historyMenu->showDropdownMenu(false);
}

bool CGiftBoxFreeGiftLayer::initDropdowMenuData()
{
    const std::vector<std::string> words = gifts().getRecentSearchWords();
    if (words.empty() || !m_searchBox)
        return false;
    const Size& size = m_searchBox->getContentSize();
    // The inner rectangle is the middle half of the frame each way: for a box of 200 by 40 it
    // starts at 50, 10 and measures 100 by 20.
    return m_historyData.init(words, size, fieldFrame,
                              {0.25f * size.width, 0.25f * size.height, 0.5f * size.width, 0.5f * size.height});
}

void CGiftBoxFreeGiftLayer::onSearchHistory(engine::Object*)
{
    // The same button opens and closes the menu.
    if (m_historyMenu && m_historyMenu->getIsShowed())
        return closeHistoryMenu();
    if (!initDropdowMenuData())
        return;
    // The old menu is replaced, not shown again, so the rows match the words just fetched.
    if (m_historyMenu)
        m_historyMenu->removeFromParent();
    // The menu gets the address of a member, so it must not outlive the window.
    CDropdownMenu* const menu = CDropdownMenu::create(&m_historyData, this);
    m_historyMenu = menu;
    if (!menu)
        return;
    const Size& size = m_searchBox->getContentSize();
    // The menu is a child of the window, not of the panel, so the middle of the box's lower edge
    // is converted to the window's coordinates.
    menu->setPosition(convertToNodeSpace(m_searchBox->convertToWorldSpace({size.width / 2, 0})));
    addChild(menu, 1);
    menu->showDropdownMenu(true);
}

void CGiftBoxFreeGiftLayer::onSelectDropdownMenuItem(engine::Node* item)
{
    const auto* const chosen = dynamic_cast<CSearchHistoryItem*>(item);
    if (!chosen || !m_searchField)
        return;
    // A copy, because the rows may be rebuilt before the word is last used.
    const std::string word = chosen->getKeyword();
    m_searchField->setText(word);
    fitSearchText();
    setSearchingMode(true);
    showAllGift();
    m_searchField->closeIME();
    // Runs after showAllGift and closeIME, both of which can refill the table, so the list ends up
    // with the matches for the chosen word.
    showFound(word);
}
