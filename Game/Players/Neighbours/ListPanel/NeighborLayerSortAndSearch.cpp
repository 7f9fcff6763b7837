/*
 * Runs the sorting list and the search bar of the neighbour panel. A touch is first matched to the
 * arrow, the sorting button or an unfolded row, which is stored in m_touchedNode; the release
 * reads that node and either reverses the order, folds or unfolds the list, or applies the rule
 * held in the row's tag. Search text, whether typed or picked from the history, goes to the
 * controller, and the answer decides if the data source shows results or the full list. Both paths
 * end by reloading the table from its top.
 */
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/ListPanel/CNeighborsTableDataSource.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayerParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/CustomColumnTableView.h"

#include <algorithm>
#include <iterator>

using engine::Label;
using engine::NineSliceSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using namespace NeighborLayerParts;

namespace
{
struct RuleLook
{
    NeighborsSortingRules rule;
    const char* icon;
    const char* textKey;
};
// Icon and text key for each rule. The order here doesn't matter for the display, since rows
// follow CNeighborList::getSortingRules. A rule that is missing here still gets a row, but without
// an icon and with an empty text.
constexpr RuleLook ruleLooks[] = {
    {BY_FAVORITE, "kitchenbutton_like0.png", "sf_neighbor_select_isfavorite"},
    {BY_RECENTHELPEDME, "panelui_neighbor.png", "sf_neighbor_select_recent_helper"},
    {BY_BIRTHDAY, "birthday_cake.png", "sf_neighbor_select_birthday"},
    {BY_BECAMENEIGHBORDATE, "neighbours_button_sort_new.png", "sf_neighbor_select_new"},
    {BY_DISHANDCLEANBAGS, "neighbours_button_sort_fr0.png", "sf_neighbor_select_dish_cleanbags"},
    {BY_LEVEL, "neighbours_button_sort_lv.png", "sf_neighbor_select_level"},
    {BY_LANDSCAPE, "icon_landscape.png", "gallery_charm"},
    {BY_LASTLOGIN, "neighbours_button_sort_loudsp.png", "sf_neighbor_select_call"},
    {BY_UNLOCKSF, "panelui_island.png", "sf_neighbor_select_sf"},
    {BY_FERTILIZERCOUNT, "neighbours_button_sort_fr.png", "sf_neighbor_select_fertilizable"}};

constexpr engine::Color3B white = {255, 255, 255};
constexpr engine::Color3B pressed = {180, 180, 180};
constexpr engine::Color3B ruleTextColor = {155, 75, 15};
constexpr float unfoldSeconds = 0.05f;
// Delay between one row and the next while unfolding; the background waits just as long before it
// grows.
constexpr float nextRuleSeconds = 0.033f;
/// Children of the button that shows the present rule.
constexpr int ruleIconTag = 1;
constexpr int ruleTextTag = 2;

CNeighborList& neighbors()
{
    return *CNeighborList::sharedNeighborList();
}

// An unknown frame gives a zero size, so the cap insets computed from it become zero as well.
Size getFrameSize(const char* name)
{
    const engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(name);
    return frame ? frame->getUntrimmedSize() : Size();
}

// Nodes that don't implement ColorProtocol are left as they are, so this can be called on whatever
// was touched.
void setColor(Node* node, const engine::Color3B& color)
{
    if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(node))
        colored->setColor(color);
}

/// Where a folded rule hides.
float getFoldedY(const Node& parent, float height, int index)
{
    // Rows hide closer together and higher up than they end. With a parent 500 high and rows 40
    // high, row 2 hides at 500 - (1.9 + 1.25) * 40 = 374; the unfolding then moves it down by (0.2
    // + 0.5) * 40 = 28 to 346.
    return parent.getContentSize().height - (static_cast<float>(index) * 0.95f + 1.25f) * height;
}

// Assumes a label anchored at its middle, so half its width is added: a left edge of 50 and a
// width of 80 give x = 90. Captions of different lengths then start at the same place.
void alignLeft(Label& label, float left)
{
    label.setPosition(left + label.getContentSize().width / 2, label.getPositionY());
}
}

// The list of rules

void NeighborLayer::loadSortingRuleDesc()
{
    m_sortingRuleTexts.clear();
    for (const RuleLook& look : ruleLooks)
        m_sortingRuleTexts[look.rule] = Zentik::localized(look.textKey);
}

engine::Sprite* NeighborLayer::createSortingRuleIcon(NeighborsSortingRules rule)
{
    const auto* const look = std::ranges::find(ruleLooks, rule, &RuleLook::rule);
    return look == std::end(ruleLooks) ? nullptr : getApp()->getTextureManager()->spriteWithFrameNameSafe(look->icon);
}

bool NeighborLayer::initSortingBtnPanel()
{
    // The list has to set up its rule before it is read on the next line, because that value picks
    // the row that is marked as present below.
    neighbors().initSortingRule();
    m_savedSortingRule = neighbors().getSortingRule();
    m_sortingButton = dynamic_cast<NineSliceSprite*>(m_content->childByTag(PartSortingRule));
    if (!m_sortingButton)
        return false;
    constexpr int aboveTheMenu = 4;
    const Size picture = m_sortingButton->getSpriteRect().size;
    // Only the middle fifth of the picture stretches in each direction. A picture of 100 by 50
    // gives an inset rectangle at 40, 20 that is 20 wide and 10 high.
    m_sortingButton->setCapInsets(
        {0.4f * picture.width, 0.4f * picture.height, 0.2f * picture.width, 0.2f * picture.height});
    m_sortingButton->setZOrder(aboveTheMenu);

    const std::vector<NeighborsSortingRules> rules = CNeighborList::getSortingRules();
    m_sortingBackground = createSortingBtnsBackground(m_sortingButton.get(), rules);
    // The rows get a node of their own, with the same frame as the background. Their tags are rule
    // numbers starting at 1, which would clash with ruleIconTag and ruleTextTag if they were
    // direct children of the button.
    Node* const list = Node::create();
    list->setContentSize(m_sortingBackground->getContentSize());
    list->setAnchorPoint(m_sortingBackground->getAnchorPoint());
    list->setPosition(m_sortingBackground->getPosition());
    m_sortingButton->addChild(list, -1);
    const Size size = m_sortingButton->getContentSize();
    m_ruleButtons = createSortingRuleBtns(list, rules, {0.9f * size.width, 0.86f * size.height});
    if (Node* const present = list->childByTag(m_savedSortingRule))
    {
        // selectSortingBtn reads the touched node, so the present row is put there as if it had
        // been pressed. Nothing is sorted or reloaded by this.
        m_touchedNode = present;
        selectSortingBtn();
    }
    return true;
}

NineSliceSprite* NeighborLayer::createSortingBtnsBackground(NineSliceSprite* button,
                                                            const std::vector<NeighborsSortingRules>& rules)
{
    constexpr const char* frame = "neighbours_back_0.png";
    const Size picture = getFrameSize(frame);
    const Size size = button->getContentSize();
    const float corner = 0.35f * picture.width;
    NineSliceSprite* const background =
        makeNineSlice(frame, {corner, corner, 0.3f * picture.width, picture.height - 2 * corner});
    // Tall enough for the rows once they are unfolded. Ten rules give 10.4 button heights, while
    // the last row, 0.86 of a button high, is placed (9 * 1.05 + 1.75) * 0.86 = 9.63 button
    // heights below the top.
    background->setPreferredSize({size.width, (static_cast<float>(rules.size()) * 0.94f + 1) * size.height});
    // Anchored at the top edge, so scaling in y makes the background grow downwards from the
    // button.
    background->setAnchorPoint({0.5f, 1});
    background->setPosition(size.width / 2, size.height);
    background->setScaleY(0.25f);
    background->setVisible(false);
    button->addChild(background, -2);
    return background;
}

engine::Array* NeighborLayer::createSortingRuleBtns(Node* parent, const std::vector<NeighborsSortingRules>& rules,
                                                    const Size& size)
{
    constexpr const char* frame = "neighbours_back_1.png";
    const Size picture = getFrameSize(frame);
    const float corner = 0.46f * picture.height;
    engine::Array* const buttons = engine::Array::create();
    for (const NeighborsSortingRules rule : rules)
    {
        NineSliceSprite* const button =
            makeNineSlice(frame, {corner, corner, picture.width - 2 * corner, 0.08f * picture.height});
        button->setPreferredSize(size);
        // The count is read before the button is added, so it is the zero-based index of this row,
        // the same one that showSortingRulesBtns uses later.
        button->setPosition(parent->getContentSize().width / 2, getFoldedY(*parent, size.height, buttons->count()));
        button->setScaleY(0);
        button->setVisible(false);
        // The tag carries the rule; selectSortingBtn and onSortingBtnPressed turn it back into
        // one.
        parent->addChild(button, 0, rule);
        addSortingRuleIconAndDesc(button, rule);
        buttons->addObject(button);
    }
    return buttons;
}

void NeighborLayer::addSortingRuleIconAndDesc(Node* button, NeighborsSortingRules rule)
{
    const Size size = button->getContentSize();
    if (engine::Sprite* const icon = createSortingRuleIcon(rule))
    {
        // Scales by height alone, which keeps the icon's proportions: a picture 64 high in a row
        // 32 high gets 0.5.
        icon->setScale(size.height / icon->getContentSize().height);
        icon->setPosition(0.12f * size.width, 0.5f * size.height);
        button->addChild(icon);
    }
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    if (Label* const text = addCaption(button, m_sortingRuleTexts[rule], {font.fontFile, font.size, ruleTextColor},
                                       {0.65f * size.width, 0.5f * size.height}, 0.7f * size.width))
        alignLeft(*text, 0.25f * size.width);
}

/// The touched rule is the present one from now on.
void NeighborLayer::selectSortingBtn()
{
    const auto rule = static_cast<NeighborsSortingRules>(m_touchedNode->getTag());
    const Size size = m_sortingButton->getContentSize();
    // The old icon and text are removed first, otherwise those of the former rule would stay
    // beneath the new ones.
    m_sortingButton->removeChildByTag(ruleIconTag);
    if (engine::Sprite* const icon = createSortingRuleIcon(rule))
    {
        icon->setScale(0.85f * size.height / icon->getContentSize().height);
        icon->setPosition(0.16f * size.width, 0.55f * size.height);
        m_sortingButton->addChild(icon, 0, ruleIconTag);
    }
    m_sortingButton->removeChildByTag(ruleTextTag);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    if (Label* const text =
            addCaption(m_sortingButton.get(), m_sortingRuleTexts[rule], {font.fontFile, font.size, ruleTextColor},
                       {0.6f * size.width, 0.55f * size.height}, 0.5f * size.width))
    {
        alignLeft(*text, 0.275f * size.width);
        text->setTag(ruleTextTag);
    }
    // Must come before the restore, which sets m_touchedNode to null.
    m_selectedRule = m_touchedNode;
    restoreTouchedSortingBtn();
}

// Folding

void NeighborLayer::onButtonTriangleClicked()
{
    showGuideTips();
    // The flag is flipped first, and both calls below take their direction from it, so rows and
    // background can't disagree.
    m_isSortingFolded = !m_isSortingFolded;
    showSortingRulesBtnsBackground(!m_isSortingFolded);
    showSortingRulesBtns(!m_isSortingFolded);
}

void NeighborLayer::showSortingRulesBtnsBackground(bool show)
{
    constexpr float foldSeconds = 0.08f;
    // Stops a running fold or unfold, so that quick taps don't leave two scalings working against
    // each other.
    m_sortingBackground->stopAllActions();
    if (show)
        m_sortingBackground->runAction(
            engine::Sequence::create({engine::Show::create(), engine::Delay::create(nextRuleSeconds),
                                      engine::ScaleTo::create(unfoldSeconds, 1, 1)}));
    else
        m_sortingBackground->runAction(
            engine::Sequence::create({engine::Hide::create(), engine::ScaleTo::create(foldSeconds, 1, 0)}));
}

// Puts each row back to its folded state first, whichever direction is asked for. Folding is
// therefore immediate, and only unfolding is animated.
void NeighborLayer::showSortingRulesBtns(bool show)
{
    for (int i = 0; i < m_ruleButtons->count(); ++i)
    {
        auto* const button = static_cast<Node*>(m_ruleButtons->objectAtIndex(i));
        const float height = button->getContentSize().height;
        button->stopAllActions();
        // The unfolding uses a relative move. Without this reset, a row interrupted halfway would
        // start from there and end too low.
        button->setPosition(button->getPositionX(), getFoldedY(*button->getParent(), height, i));
        button->setScaleX(1);
        button->setScaleY(0);
        button->setVisible(false);
        if (!show)
            continue;
        const auto index = static_cast<float>(i);
        // Rows appear one after another: row 3 waits 3 * 0.033 = 0.099 seconds, then grows and
        // slides for 0.05 seconds. The slide is longer for later rows, which spreads them apart.
        button->runAction(engine::Sequence::create(
            {engine::Delay::create(index * nextRuleSeconds), engine::Show::create(),
             engine::Parallel::create({engine::ScaleTo::create(unfoldSeconds, 1, 1),
                                       engine::MoveBy::create(unfoldSeconds, {0, -(index * 0.1f + 0.5f) * height})})}));
    }
}

// Touches on the sorting

bool NeighborLayer::isTouchInNode(Node* node, const Point& point)
{
    // The bounding box is in the parent's coordinates, so the point is converted into the parent's
    // space and not into that of the node. Only the node's own visible flag is checked, not those
    // of its ancestors.
    return node && node->isVisible() && node->getParent() &&
           node->getBoundingBox().contains(node->getParent()->convertToNodeSpace(point));
}

bool NeighborLayer::touchSorting(const Point& place)
{
    const auto press = [this](Node* node)
    {
        playClick();
        onTouchSortingBtn(node);
        return true;
    };
    // The arrow and the sorting button are tested before the list, so they react whether it is
    // folded or not.
    Node* const arrow = m_content->childByTag(PartArrow);
    if (isTouchInNode(arrow, place))
        return press(arrow);
    if (isTouchInNode(m_sortingButton.get(), place))
        return press(m_sortingButton.get());
    if (m_isSortingFolded || !m_ruleButtons)
        return false;
    // A touch beside the unfolded list folds it and still returns false, so the caller can use the
    // same touch for something else. A touch on the background between two rows also returns
    // false, but leaves the list open.
    if (!isTouchInNode(m_sortingBackground.get(), place))
    {
        onButtonTriangleClicked();
        return false;
    }
    for (engine::Object* const entry : *m_ruleButtons)
        if (isTouchInNode(static_cast<Node*>(entry), place))
            return press(static_cast<Node*>(entry));
    return false;
}

void NeighborLayer::releaseSorting()
{
    // A strong reference keeps the node alive through the handlers below, which clear the weak
    // m_touchedNode and may reload the list.
    const engine::Ref<Node> touched = m_touchedNode.get();
    if (!touched)
        return;
    if (touched->getTag() == PartArrow)
        onArrowClicked();
    else if (touched == m_sortingButton.get())
    {
        onButtonTriangleClicked();
        restoreTouchedSortingBtn();
    }
    else if (touched == m_selectedRule.get())
        cancelSelectSortingBtn();
    else
        onSortingBtnPressed(touched.get());
}

void NeighborLayer::onTouchSortingBtn(Node* button)
{
    m_touchedNode = button;
    setColor(button, pressed);
    // The sorting button only changes its colour. The background and the rows are its children and
    // would shrink along with it.
    if (button != m_sortingButton.get())
        button->setScale(0.9f);
}

void NeighborLayer::restoreTouchedSortingBtn()
{
    const engine::Ref<Node> touched = m_touchedNode.get();
    m_touchedNode = nullptr;
    if (!touched)
        return;
    setColor(touched.get(), white);
    // A hidden row is left alone: showSortingRulesBtns keeps folded rows at a y scale of zero and
    // sets the scale anew when it unfolds them.
    if (touched->isVisible())
        touched->runAction(engine::ScaleTo::create(0.1f, 1));
}

void NeighborLayer::cancelSelectSortingBtn()
{
    // Restoring comes before folding. For a row, the fold then stops the scaling that was just
    // started and resets the row to its hidden state.
    restoreTouchedSortingBtn();
    if (!m_isSortingFolded)
        onButtonTriangleClicked();
}

void NeighborLayer::onSortingBtnPressed(Node* button)
{
    const int tag = button->getTag();
    // Row tags run from 1 to the number of rules. Any other tag is handled as a cancelled press
    // and never cast to a rule.
    if (tag < 1 || tag > CNeighborList::s_nSortingRulesNum)
        return cancelSelectSortingBtn();
    const auto rule = static_cast<NeighborsSortingRules>(tag);
    sortNeighbors(rule);
    updateArrowMenu();
    m_savedSortingRule = rule;
}

void NeighborLayer::sortNeighbors(NeighborsSortingRules rule)
{
    // Compared before setSortingRule below, after which the two would be equal and the sorting
    // button would keep its old icon and text. It also has to run before the fold, while the
    // touched row is still marked.
    if (rule != neighbors().getSortingRule())
        selectSortingBtn();
    onButtonTriangleClicked();
    neighbors().setSortingRule(rule);
    // The former scroll offset means nothing in a new order, so it is dropped and the list starts
    // at its top.
    reloadNeighborList(false, true);
}

void NeighborLayer::onArrowClicked()
{
    // Releases the arrow and folds the list if it is open, before the direction is reversed. The
    // chosen rule stays the same.
    cancelSelectSortingBtn();
    CNeighborList::setIsReverseSort(!CNeighborList::getIsReverseSort());
    updateArrowMenu();
    reloadNeighborList(false, true);
    showGuideTips();
}

void NeighborLayer::updateArrowMenu()
{
    auto* const arrow = dynamic_cast<engine::Sprite*>(m_content->childByTag(PartArrow));
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(
        CNeighborList::getIsReverseSort() ? "neighbours_button_sort_up.png" : "neighbours_button_sort_up0.png");
    // If the layout has no arrow sprite or the frame isn't loaded, the present picture stays.
    if (arrow && frame)
        arrow->setDisplayFrame(frame);
}

// Search

namespace
{
/// Children of the search bar.
enum SearchPart : int
{
    SearchBackground = 30,
    SearchMenu = 31
};
}

bool NeighborLayer::initTextField()
{
    // Without a search bar or its background there is nothing to put the field on, and the
    // function reports failure before m_searchField is set.
    Node* const background = m_searchBar ? m_searchBar->childByTag(SearchBackground) : nullptr;
    if (!background)
        return false;
    m_searchField =
        CursorTextField::addSearchField(background, CFontManager::shareFontManager()->getBodyTextFont(true));

    if (const Node* const menu = m_searchBar->childByTag(SearchMenu))
        for (engine::Object* const child : *menu->getChildren())
            if (auto* const item = dynamic_cast<engine::MenuItemSprite*>(child))
            {
                item->setTarget({this, &NeighborLayer::onMenuPressed});
                menuItemSelected(item);
            }
    return true;
}

void NeighborLayer::toggleSearchBar()
{
    m_isSearchOpen = !m_isSearchOpen;
    if (m_isSearchOpen)
    {
        m_animations->runAnimationsForSequenceNamed("anim1");
        return updateClearButton();
    }
    // A keyboard that closes searches once more.
    m_searchField->closeIME();
    m_animations->runAnimationsForSequenceNamed("idle_1");
    // Has to follow closeIME: the closing keyboard runs a search with the text still in the field,
    // which could switch the source back to results.
    m_source->setIsSearched(false);
    reloadNeighborList(false, true);
}

void NeighborLayer::updateClearButton()
{
    const Node* const menu = m_searchBar->childByTag(SearchMenu);
    // The clear button shows only while the field has input, so this is called after each change
    // of the text.
    if (Node* const clear = menu ? menu->childByTag(ButtonClearSearch) : nullptr)
        clear->setVisible(!m_searchField->getInput().empty());
}

bool NeighborLayer::onTextFieldAttachWithIME(engine::TextField*)
{
    // False refuses nothing, in the same sense as the isRefused results below, so the keyboard may
    // open.
    return false;
}

bool NeighborLayer::onTextFieldDetachWithIME(engine::TextField*)
{
    // Closing the keyboard is what starts a typed search. The field is held weakly and may already
    // be gone when the keyboard closes, in which case nothing is searched.
    if (m_searchField)
        doSearchAndLoadResults(m_searchField->getInput(), true);
    return false;
}

bool NeighborLayer::onTextFieldInsertText(engine::TextField* field, const char* text, int length)
{
    // The field handles the input first, and its answer is kept for the return. The text is then
    // fitted to the touch width, starting from the original font size, so it isn't measured from
    // an already reduced size.
    const bool isRefused = m_searchField->onTextFieldInsertText(field, text, length);
    m_searchField->fitText(m_searchField->getTouchSize().width, static_cast<int>(m_searchField->getOriFontSize()));
    updateClearButton();
    return isRefused;
}

bool NeighborLayer::onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length)
{
    // Runs the same steps as an insertion, so that shorter text is fitted anew and the clear
    // button disappears with the last character.
    const bool isRefused = m_searchField->onTextFieldDeleteBackward(field, deleted, length);
    m_searchField->fitText(m_searchField->getTouchSize().width, static_cast<int>(m_searchField->getOriFontSize()));
    updateClearButton();
    return isRefused;
}

void NeighborLayer::doSearchAndLoadResults(const std::string& text, bool flag)
{
    // Three outcomes: an accepted search shows its results, even when there are none and the table
    // becomes empty; a declined one after an earlier search goes back to the full count; a
    // declined one without an earlier search leaves the source unchanged.
    if (controllers()->getNeighborController()->searchNeighbors(text, flag))
    {
        const unsigned found = neighbors().getSearchedNeighborsCount();
        // Only a search that found somebody marks the history menu for rebuilding, and only if
        // that menu has been made.
        if (found && m_searchHistory)
            m_searchHistory->setNeedRecreate(true);
        m_source->setIsSearched(true);
        m_source->setNumberOfCells(found);
    }
    else if (m_source->getIsSearched())
    {
        m_source->setIsSearched(false);
        m_source->setNumberOfCells(countCells());
    }
    reloadTable();
    scrollNeighborListToTop(false);
}

void NeighborLayer::clearSearch()
{
    m_searchField->setText("");
    updateClearButton();
    // Goes through the normal search path, so the table and the data source are brought up to date
    // together.
    doSearchAndLoadResults("", true);
    if (m_searchHistory)
        m_searchHistory->showDropdownMenu(false);
}

// Names that were searched for

bool NeighborLayer::initDropdowMenuData()
{
    const Node* const background = m_searchBar ? m_searchBar->childByTag(SearchBackground) : nullptr;
    const size_t words = controllers()->getNeighborController()->getRecentSearchList().size();
    // No recent words means no menu at all, and the button press that asked for it has no effect.
    if (!background || !words)
        return false;
    const Size size = background->getContentSize();
    // The sizes follow the search background: one of 200 by 40 gives a size of 200 by 56 and
    // insets of 50 and 12.
    return m_searchHistoryData.init(static_cast<unsigned>(words), {size.width, 1.4f * size.height},
                                    "neighbours_shuru.png",
                                    {0.25f * size.width, 0.3f * size.height, 0.25f * size.width, 0.3f * size.height});
}

void NeighborLayer::onMenuItemTrianggle()
{
    // Run at every press, even when the menu exists, so that the number of words is current before
    // the menu is shown.
    if (!initDropdowMenuData())
        return;
    if (!m_searchHistory)
    {
        Node* const background = m_searchBar->childByTag(SearchBackground);
        m_searchHistory = CDropdownMenu::create(&m_searchHistoryData, this);
        if (!m_searchHistory)
            return;
        m_searchHistory->setPosition(background->getContentSize().width / 2, 0);
        background->addChild(m_searchHistory.get());
    }
    // The menu and the keyboard take turns: showing one closes the other. Closing the keyboard
    // also runs a search with the present text, through onTextFieldDetachWithIME.
    m_searchHistory->showDropdownMenu(!m_searchHistory->getIsShowed());
    if (m_searchHistory->getIsShowed())
        m_searchField->closeIME();
    else
        m_searchField->openIME();
}

void NeighborLayer::onSelectDropdownMenuItem(Node* item)
{
    const auto* const chosen = dynamic_cast<CSearchHistoryItem*>(item);
    if (!chosen)
        return;
    // A copy, so the word doesn't depend on the menu item during the search, which may mark the
    // menu for rebuilding.
    const std::string word = chosen->getKeyword();
    m_searchField->setText(word);
    // The keyboard is closed a moment later and not within this callback. When it closes, the same
    // word is searched for once more.
    m_searchField->scheduleOnce({m_searchField.get(), &CursorTextField::closeIME}, 0.01f);
    doSearchAndLoadResults(word, true);
    updateClearButton();
}
