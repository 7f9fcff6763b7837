/*
 * Runs the keyword search: the text field, the clear button and the list of recent words end in
 * doSearchAndLoadResults, which asks the controller for matching ids and hands them to the grid.
 * Typing merely refits the text and swaps the buttons; the search starts when the keyboard closes.
 * The layer's touch handling is here as well, moving the slider's knob and closing the word list.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenCookbookLayer.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/CursorTextField.h"

using engine::Node;

namespace
{
constexpr int searchBoxTag = 3;

// Tags in the same menu as the page and favourites buttons, so the values must not overlap.
enum Button : int
{
    ButtonRecentWords = 25,
    ButtonSearch = 26,
    ButtonClear = 27
};

CFontManager::fontConfig fieldFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(false);
}
}

// Without a search box in the layout m_searchField stays null, which is why the other methods
// check it.
void KitchenCookbookLayer::initSearch()
{
    Node* const box = m_root->childByTag(searchBoxTag);
    if (!box)
        return;
    box->setZOrder(1);
    m_searchField = CursorTextField::addSearchField(box, fieldFont());
    // The layout's name table has no entry for this button, so its target is set here.
    if (engine::MenuItem* const clear = getButton(ButtonClear))
        clear->setTarget({this, &KitchenCookbookLayer::onClearButton});
    updateSearchButtons();
}

void KitchenCookbookLayer::doSearchAndLoadResults(const std::string& key)
{
    // Compares the prepared form of the key, so a word that differs only before preparation isn't
    // searched twice. Changed favourites force a new search, since the hits may differ.
    if (GameUtil::preprocessKeyWord(key) == kitchen::controller().getCurrSearchKey() && !m_haveFavouritesChanged)
        return;
    m_selectedId = 0;
    // Matters when loadGridOfMode runs below, because it keeps the current page number.
    m_pages->setCurrPage(0, false);
    m_haveFavouritesChanged = false;
    std::vector<int> found;
    if (kitchen::controller().searchCookBook(key, found, m_isInFavourites))
    {
        loadCookbook(found);
        if (m_historyMenu && (!found.empty() || m_isInFavourites))
            m_historyMenu->setNeedRecreate(true);
    }
    else
        loadGridOfMode();
    updateSlider();
}

void KitchenCookbookLayer::clearSearch()
{
    clearCookBookSearchString();
    kitchen::controller().setCurrSearchKey("");
}

void KitchenCookbookLayer::clearCookBookSearchString()
{
    if (m_searchField)
        m_searchField->setText("");
    updateSearchButtons();
}

void KitchenCookbookLayer::updateSearchButtons()
{
    // A missing field counts as empty. Search and clear exclude each other, so they are switched
    // together.
    const bool isEmpty = !m_searchField || m_searchField->getInput().empty();
    showButton(ButtonSearch, isEmpty);
    showButton(ButtonClear, !isEmpty);
}

void KitchenCookbookLayer::onSearchButton(engine::Object*)
{
    if (m_searchField && !m_isBlocked)
        m_searchField->openIME();
}

void KitchenCookbookLayer::onClearButton(engine::Object*)
{
    if (m_isBlocked)
        return;
    // Empties the field but not the stored key. With clearSearch the key would be reset as well,
    // and the comparison in doSearchAndLoadResults could return before the old hits are replaced.
    clearCookBookSearchString();
    doSearchAndLoadResults("");
}

// Typing

bool KitchenCookbookLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    return false;
}

bool KitchenCookbookLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    if (m_searchField)
        doSearchAndLoadResults(m_searchField->getInput());
    return false;
}

bool KitchenCookbookLayer::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    // The field handles the text first, then the refit measures the result. Its answer is passed
    // on unchanged.
    const bool isRefused = m_searchField && m_searchField->onTextFieldInsertText(field, text, length);
    fitSearchText();
    return isRefused;
}

bool KitchenCookbookLayer::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    const bool isRefused = m_searchField && m_searchField->onTextFieldDeleteBackward(field, deleted, length);
    fitSearchText();
    return isRefused;
}

void KitchenCookbookLayer::fitSearchText()
{
    if (m_searchField)
        m_searchField->fitText(m_searchField->getTouchSize().width, fieldFont().size);
    updateSearchButtons();
}

// Recent words

void KitchenCookbookLayer::onRecentKeywordButton(engine::Object*)
{
    Node* const box = m_root->childByTag(searchBoxTag);
    // The history is set up for the box's size at each tap, and no list opens if that fails.
    if (m_isBlocked || !box || !m_historyData.initForBox(box->getContentSize()))
        return;
    if (!m_historyMenu)
    {
        CDropdownMenu* const menu = CDropdownMenu::create(&m_historyData, this);
        if (!menu)
            return;
        // The list hangs from the middle of the box's lower edge. It is made once and reused at
        // later taps.
        menu->setPosition(box->getContentSize().width / 2, 0);
        box->addChild(menu);
        m_historyMenu = menu;
    }
    m_historyMenu->showDropdownMenu(!m_historyMenu->getIsShowed());
}

void KitchenCookbookLayer::onSelectDropdownMenuItem(Node* item)
{
    const auto* const chosen = dynamic_cast<CSearchHistoryItem*>(item);
    if (!chosen)
        return;
    // Copied, because the item belongs to the menu, which the search may mark for rebuilding.
    const std::string word = chosen->getKeyword();
    if (m_searchField)
        m_searchField->setText(word);
    fitSearchText();
    doSearchAndLoadResults(word);
}

void KitchenCookbookLayer::closeHistoryMenu()
{
    if (m_historyMenu && m_historyMenu->getIsShowed())
        m_historyMenu->showDropdownMenu(false);
}

// Touches beside the buttons: the knob of the page slider

bool KitchenCookbookLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A touch outside the open list closes it, even while input is blocked. The button for recent
    // words is left out because it toggles the list: closing it here first would make the same tap
    // open it again.
    if (!isOnShow())
        return false;
    // The layer is asked before the list and its button, which need the touch themselves.
    if (m_historyMenu && !m_historyMenu->isOpenAt(touch) && !containsTouchLocation(touch, getButton(ButtonRecentWords)))
        closeHistoryMenu();
    // With no pages there is nothing to slide to, so the knob doesn't take the touch.
    if (m_isBlocked || !m_slider || m_pages->getPageNum() < 1 ||
        !containsTouchLocation(touch, m_slider->getProgressButton()))
        return false;
    m_slider->slideBegin(touch);
    // Claims the touch, so the handlers below run with a slider known to exist.
    return true;
}

void KitchenCookbookLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    m_slider->slideMove(touch);
}

void KitchenCookbookLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_slider->slideEnd(touch);
}

// A cancelled touch ends the slide just like a lifted finger, so the knob isn't left in mid-drag.
void KitchenCookbookLayer::ccTouchCancelled(engine::Touch* touch, engine::Event*)
{
    m_slider->slideEnd(touch);
}
