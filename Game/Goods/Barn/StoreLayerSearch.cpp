/*
 * Decides which goods the list shows and in what order. prepareStoreData takes the goods of the
 * present tab, narrows them by m_searchText, sorts them by the settings the barn controller keeps
 * and adds them to m_products. The text field, the recent words and the sort buttons don't touch
 * that list themselves: they store what the player changed and call reloadTab. The field and the
 * history menu may be missing, so the methods check for them before use.
 */
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/BarnStartMenu.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <iterator>

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
constexpr int sortIconTag = 100;

// Used both to create the field and to fit its text, so the fitting starts from the size the field
// was made with.
CFontManager::fontConfig fieldFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(true);
}
}

// The list

void StoreLayer::prepareStoreData()
{
    // Goods are appended to m_products, which isn't emptied here. It has to be empty beforehand,
    // or the exchange at the end would use indices of found that don't match.
    engine::Array* const goods = engine::Array::create();
    barn().getProductListByCategory(goods, m_currentTab, currentScene(), false, 0, false);

    // The search counts in the tab for all goods alone. Elsewhere the word is empty and lets
    // everything through, though m_searchText is kept.
    const std::string word =
        m_currentTab == BarnCategoryAll ? GameUtil::preprocessKeyWord(m_searchText) : std::string();
    std::vector<ProduceData*> found;
    bool hasMatch = false;
    for (engine::Object* const entry : *goods)
    {
        auto* const item = static_cast<ProduceData*>(entry);
        if (!matchesSearch(*item, word))
            continue;
        // Set before the limited goods are left out: a word that matches only those still counts
        // as a match, though the list stays empty.
        hasMatch = true;
        if (!item->getBoolValue("is_limited"))
            found.push_back(item);
    }
    if (!word.empty() && hasMatch)
        barn().addToRecentSearchList(word);
    // A barn tab without goods isn't a failed search, hence the count.
    m_hasNoMatch = !word.empty() && !hasMatch && goods->count();

    const bool isMini = barn().getBarnViewType() == BarnViewMini;
    // The direction applies to the view with small tiles; the classic one is always descending.
    const bool isAscending = isMini && barn().isBarnSortAscending();
    const BarnViewSort method = barn().getBarnViewSortMethod();
    const auto key = [method, isMini](const ProduceData* item)
    {
        switch (method)
        {
        case BarnSortByCoins:
            return item->getSellFor();
        case BarnSortByAmount:
            // In the classic view all keys are equal here, so the stable sort leaves the order of
            // the controller as it was.
            return isMini ? item->getNum() : 0;
        case BarnSortByFarm:
            return item->getSceneMask();
        default:
            return 0;
        }
    };
    // Time has no key of its own: the order in which the controller hands out the goods stands for
    // it, and ascending means reversing that.
    if (method == BarnSortByTime)
    {
        if (isAscending)
            std::ranges::reverse(found);
    }
    else
        std::ranges::stable_sort(found, [&key, isAscending](const ProduceData* first, const ProduceData* second)
                                 { return isAscending ? key(first) < key(second) : key(first) > key(second); });
    for (ProduceData* const item : found)
        m_products->addObject(item);

    // The pending item trades places with the first one, the rest stay put: A, B, C with C pending
    // becomes C, B, A.
    const auto wanted = std::ranges::find(found, m_pendingItemId, &ProduceData::getId);
    if (m_pendingItemId > 0 && wanted != found.end())
        m_products->exchange(0, static_cast<int>(wanted - found.begin()));
}

bool StoreLayer::matchesSearch(const ProduceData& goods, const std::string& word) const
{
    // The word must have gone through preprocessKeyWord already, as the name does here. A match
    // anywhere in the name is enough.
    return word.empty() || GameUtil::preprocessKeyWord(goods.getName()).find(word) != std::string::npos;
}

// The field

bool StoreLayer::initTextField()
{
    Node* const holder = child(TagSearch);
    if (!holder)
        return false;
    m_searchField = CursorTextField::addSearchField(holder, fieldFont());
    return true;
}

bool StoreLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    return false;
}

bool StoreLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    // The search runs once, when the keyboard leaves the field. Typing and deleting only refit the
    // text and switch the hint and the clear button.
    if (m_searchField)
        doSearchAndLoadResults(m_searchField->getInput().c_str());
    return false;
}

bool StoreLayer::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    if (!m_searchField)
        return false;
    // The field handles the input first, as the fitting and the buttons go by what it holds
    // afterwards. Its answer is passed on unchanged.
    const bool isRefused = m_searchField->onTextFieldInsertText(field, text, length);
    fitSearchText();
    updateSearchBtnsVisible();
    return isRefused;
}

bool StoreLayer::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    if (!m_searchField)
        return false;
    const bool isRefused = m_searchField->onTextFieldDeleteBackward(field, deleted, length);
    fitSearchText();
    updateSearchBtnsVisible();
    return isRefused;
}

void StoreLayer::fitSearchText()
{
    // Callers must have checked m_searchField.
    m_searchField->fitText(m_searchField->getTouchSize().width, fieldFont().size);
}

void StoreLayer::updateSearchBtnsVisible()
{
    const bool isEmpty = !m_searchField || m_searchField->getInput().empty();
    const bool canSearch = m_currentTab == BarnCategoryAll;
    showIf(TagSearchHint, canSearch && isEmpty);
    showButtonIf(ButtonClearSearch, canSearch && !isEmpty);
}

void StoreLayer::doSearchAndLoadResults(const char* text)
{
    m_searchText = text ? text : "";
    reloadTab();
    // A word that matched joins the recent ones in prepareStoreData, so the menu can't go on
    // showing its old entries.
    if (m_historyMenu)
        m_historyMenu->setNeedRecreate(true);
    updateSearchBtnsVisible();
}

void StoreLayer::onTouchClearSearch(engine::Object*)
{
    if (isGuiding())
        return;
    // Changing the text of the field doesn't search by itself, so the empty search follows
    // explicitly.
    if (m_searchField)
        m_searchField->setText("");
    doSearchAndLoadResults("");
}

// Recent words

void StoreLayer::onTouchSearch(engine::Object*)
{
    if (isGuiding() || !initDropdowMenuData())
        return;
    if (!m_historyMenu)
    {
        // Can't be null: initDropdowMenuData has just answered true, which it does only with a
        // holder.
        const Node* const holder = child(TagSearch);
        CDropdownMenu* const menu = CDropdownMenu::create(&m_historyData, this);
        if (!menu)
            return;
        menu->setPosition(holder->getPositionX(), holder->getPositionY() - holder->getContentSize().height / 2);
        m_panelRoot->addChild(menu, 1);
        m_historyMenu = menu;
    }
    // A second touch closes the menu again.
    m_historyMenu->showDropdownMenu(!m_historyMenu->getIsShowed());
}

bool StoreLayer::initDropdowMenuData()
{
    const Node* const holder = child(TagSearch);
    return holder && m_historyData.initForBox(holder->getContentSize());
}

void StoreLayer::onSelectDropdownMenuItem(engine::Node* item)
{
    const auto* const chosen = dynamic_cast<CSearchHistoryItem*>(item);
    if (!chosen)
        return;
    // A copy, as the search marks the menu that owns the item for rebuilding.
    const std::string word = chosen->getKeyword();
    if (m_searchField)
        m_searchField->setText(word);
    doSearchAndLoadResults(word.c_str());
}

void StoreLayer::closeHistoryMenu()
{
    if (m_historyMenu && m_historyMenu->getIsShowed())
        m_historyMenu->showDropdownMenu(false);
}

// Sorting

void StoreLayer::setSortMethod(int method)
{
    barn().setBarnViewSortMethod(static_cast<BarnViewSort>(method));
    setSortImage(method);
    reloadTab();
}

void StoreLayer::setSortImage(int method)
{
    // Indexed by the sort method, so the order here must follow the values of BarnViewSort.
    static constexpr const char* icons[] = {"barn_icon_time.png", "icon_coins1.png", "barn_icon_amount.png",
                                            "panelui_island.png"};
    MenuItemSprite* const item = button(ButtonSortMethod);
    if (!item)
        return;
    // The old icon goes before the range check, so an unknown method leaves the button bare.
    item->removeChildByTag(sortIconTag);
    if (method < 0 || method >= static_cast<int>(std::size(icons)))
        return;
    engine::Sprite* const icon = makeSprite(icons[method]);
    const Size& size = item->getContentSize();
    // The icon takes 80% of the button's width: a button 50 wide and an icon 100 wide give a scale
    // of 0.4.
    icon->setScale(0.8f * size.width / icon->getContentSize().width);
    icon->setPosition(size.width / 2, size.height / 2);
    item->addChild(icon, 1, sortIconTag);
}

void StoreLayer::onSortButton(engine::Object*)
{
    const bool isAscending = barn().isBarnSortAscending();
    // The button is marked while the order is descending. During the guide the mark is set to
    // match the unchanged order; otherwise the old value serves as the mark of the new, opposite
    // one.
    if (isGuiding())
        return markButton(ButtonSortDirection, !isAscending);
    markButton(ButtonSortDirection, isAscending);
    barn().setBarnSortAscending(!isAscending);
    reloadTab();
}

void StoreLayer::onStartMenuButton(engine::Object*)
{
    BarnStartMenu* const menu = isGuiding() ? nullptr : BarnStartMenu::create();
    if (!menu)
        return;
    menu->setDelegate(this);
    menu->setPosition(getStartMenuPosition());
    m_panelRoot->addChild(menu, 1);
}

engine::Point StoreLayer::getStartMenuPosition()
{
    const Node* const item = button(ButtonSortMethod);
    if (!item)
        return {};
    const Size& size = item->getContentSize();
    // The middle of the button's top edge, carried through world space because the menu hangs on
    // the panel root and not on the button.
    return m_panelRoot->convertToNodeSpace(item->convertToWorldSpace({size.width / 2, size.height}));
}
