/*
 * Shows a list or grid of items that unfolds downwards from its top edge and folds away after a
 * choice. CDropdownMenuData gives the sizes, the counts and the items; the menu places them folded
 * and hidden, and showDropdownMenu moves them to their lines and back. A touch counts only while
 * the menu is open: it marks an item, follows the finger, and on release reports the item to the
 * script handler or else to the delegate. After setNeedRecreate the items are rebuilt at the next
 * opening, and the old ones wait in a pool for reuse. The bindings at the end offer this to Lua.
 */
#include "Game/UI/Menu/CDropdownMenu.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"
#include "Game/UI/Panel/ContainsTouch.h"

using engine::Node;

namespace
{
// Keeps the background behind the items, which are added without a z of their own.
constexpr int backgroundZ = -1;
constexpr float openingSeconds = 0.05f;
constexpr float closingSeconds = 0.08f;
constexpr float pauseBetweenLines = 0.033f;
constexpr float foldedScale = 0.25f;  ///< of the background, before it first unfolds
constexpr float lineDistance = 0.95f; ///< of folded lines, in heights of an item
constexpr engine::Color3B touchedColor{180, 180, 180};

/// Items without colour show no touch.
void highlight(Node* item, uint8_t opacity, const engine::Color3B& color)
{
    // The cast also gives null for a null item, so onItemTouchedEnd may pass on an item that is
    // not there.
    if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(item))
    {
        colored->setOpacity(opacity);
        colored->setColor(color);
    }
}
}

unsigned CDropdownMenuData::getLineCount() const
{
    // A column count of 0 means one line that holds all items.
    const unsigned columns = m_columnCount ? m_columnCount : m_itemCount;
    // Adding columns - 1 rounds up, so a partly filled line counts: 7 items in 3 columns give (7 +
    // 2) / 3 = 3 lines. The test for items comes before the division because, with no items and no
    // columns, the divisor would be 0.
    return m_itemCount ? (m_itemCount + columns - 1) / columns : 0;
}

bool CDropdownMenuData::getLineAndColumnIdx(unsigned index, unsigned& line, unsigned& column) const
{
    // A bad index leaves line and column as they were, so callers set them beforehand.
    if (index >= m_itemCount)
        return false;
    line = m_columnCount ? index / m_columnCount : 0;
    column = m_columnCount ? index % m_columnCount : index;
    return true;
}

Node* CLuaDropdownMenuData::dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu)
{
    // An id of 0 or less means that no script function is registered. The null makes
    // createDropdownMenuItems fail.
    if (m_handler.getId() <= 0)
        return nullptr;
    engine::LuaStack& stack = *engine::LuaEngine::instance()->getStack();
    // The order of the pushes is the order of the script function's parameters: index from 0,
    // width, height, menu. Sizes lose their fraction, so a width of 80.5 arrives as 80.
    stack.pushInt(static_cast<int>(index));
    stack.pushInt(static_cast<int>(itemSize.width));
    stack.pushInt(static_cast<int>(itemSize.height));
    stack.pushObject(menu, "CDropdownMenu");
    engine::Array* const results = engine::Array::create();
    // The 4 has to match the number of values pushed above, and the 1 is the single result
    // expected.
    stack.executeFunctionByHandler(m_handler.getId(), 4, 1, results);
    // Only a CSearchHistoryItem is accepted; any other kind of object becomes null and so fails
    // the whole list.
    return dynamic_cast<CSearchHistoryItem*>(results->first());
}

CDropdownMenu::CDropdownMenu() = default;

CDropdownMenu::~CDropdownMenu() = default;

CDropdownMenu* CDropdownMenu::create(CDropdownMenuData* data, CDropdownMenuDelegate* delegate)
{
    return engine::make<CDropdownMenu>(data, delegate);
}

bool CDropdownMenu::init(CDropdownMenuData* data, CDropdownMenuDelegate* delegate)
{
    m_data = data;
    m_delegate = delegate;
    // The order matters: the background step sets the content size, from which getFoldedY works
    // out where the items go. Null data ends the chain before either step uses it.
    return data && createDropdownMenuBackground() && createDropdownMenuItems();
}

bool CDropdownMenu::createDropdownMenuBackground()
{
    if (!m_data)
        return false;
    // Runs again from recreate, where the existing sprite is kept and only fitted to the new size.
    if (!m_background)
    {
        m_background = engine::NineSliceSprite::createWithFrameName(m_data->getBGFrameName(), m_data->getBGcapInsets());
        if (!m_background)
            return false;
        addChild(m_background, backgroundZ);
    }
    const engine::Size& item = m_data->getItemSize();
    // Seven items of 100 by 40 in 3 columns give a menu of 300 by 120.
    const engine::Size size(item.width * static_cast<float>(m_data->getItemColumnCount()),
                            item.height * static_cast<float>(m_data->getLineCount()));
    // With the anchor at the middle of the top edge, the menu hangs down from its position, and
    // scaling the background in height leaves its top edge in place.
    constexpr engine::Point top(0.5f, 1);
    setContentSize(size);
    setIgnoreAnchor(false);
    setAnchorPoint(top);
    m_background->setPreferredSize(size);
    m_background->setAnchorPoint(top);
    m_background->setPosition(size.width / 2, size.height);
    m_background->setScaleY(foldedScale);
    m_background->setVisible(false);
    return true;
}

float CDropdownMenu::getFoldedY(unsigned line) const
{
    return getContentSize().height - lineDistance * static_cast<float>(line) * m_data->getItemSize().height;
}

bool CDropdownMenu::createDropdownMenuItems()
{
    m_items.clear();
    const engine::Size& size = m_data->getItemSize();
    for (unsigned i = 0; i < m_data->getItemCount(); ++i)
    {
        // The data gets the menu itself, so it can ask dequeueItem for a used item before it makes
        // a new one.
        Node* const item = m_data->dropdownMenuItemAtIndex(i, size, this);
        if (!item)
        {
            // One missing item fails the whole list, so m_items holds either an entry for each
            // index or none.
            m_items.clear();
            return false;
        }
        unsigned line = 0;
        unsigned column = i;
        m_data->getLineAndColumnIdx(i, line, column);
        item->setIgnoreAnchor(false);
        item->setAnchorPoint({0.5f, 0.5f});
        // Adding half a column finds the centre: column 2 of width 100 is at 250.
        item->setPosition((static_cast<float>(column) + 0.5f) * size.width, getFoldedY(line));
        // The tag carries the index, so a listener that gets only the node can tell which entry
        // was chosen.
        item->setTag(static_cast<int>(i));
        // Stays hidden until unfold reaches its line.
        item->setVisible(false);
        addChild(item);
        m_items.emplace_back(item);
    }
    return true;
}

void CDropdownMenu::recreate()
{
    m_needRecreate = false;
    // The pool takes its references before the list is cleared and the children are removed, so
    // the old items live on. Those that the data does not take back remain here for a later
    // rebuild.
    m_pool.insert(m_pool.end(), m_items.begin(), m_items.end());
    m_items.clear();
    // Holds the sprite while the children are removed, so the same one can be added again.
    const engine::Ref<engine::NineSliceSprite> background = m_background;
    removeAllChildren();
    if (background)
        addChild(background, backgroundZ);
    // The background goes first because the new items are placed by the content size it sets.
    createDropdownMenuBackground();
    createDropdownMenuItems();
}

void CDropdownMenu::showDropdownMenu(bool open)
{
    // The rebuild waits for an opening, so a menu that is on screen does not lose its items under
    // the finger.
    if (open && m_needRecreate)
        recreate();
    m_isShowed = open;
    if (open)
        unfold();
    else
        fold();
}

void CDropdownMenu::unfold()
{
    using namespace engine;
    if (m_background)
        m_background->runAction(Sequence::create(
            {Show::create(), Delay::create(pauseBetweenLines), ScaleTo::create(openingSeconds, 1, 1)}));
    for (size_t i = 0; i < m_items.size(); ++i)
    {
        unsigned line = 0;
        unsigned column = 0;
        m_data->getLineAndColumnIdx(static_cast<unsigned>(i), line, column);
        const auto lines = static_cast<float>(line);
        const float way = (lines * (1 - lineDistance) + 0.5f) * m_items[i]->getContentSize().height;
        // MoveBy is relative, so the items have to be at their folded height when this starts;
        // createDropdownMenuItems and fold put them there. The delay by line lets the lines roll
        // out one after another, while items of one line move together.
        m_items[i]->runAction(Sequence::create(
            {Delay::create(lines * pauseBetweenLines), Show::create(),
             Parallel::create({ScaleTo::create(openingSeconds, 1, 1), MoveBy::create(openingSeconds, {0, -way})})}));
    }
}

void CDropdownMenu::fold()
{
    // Hidden at once, then flattened out of sight, so the next unfolding grows from height 0 and
    // not from foldedScale.
    if (m_background)
        m_background->runAction(
            engine::Sequence::create({engine::Hide::create(), engine::ScaleTo::create(closingSeconds, 1, 0)}));
    // The test comes before the decrement, so the unsigned index runs from the last item to 0
    // without wrapping, and an empty list is passed over.
    for (size_t i = m_items.size(); i-- > 0;)
    {
        Node* const item = m_items[i];
        // An item that has been taken out of its parent is left alone.
        if (!item->getParent())
            continue;
        unsigned line = 0;
        unsigned column = 0;
        m_data->getLineAndColumnIdx(static_cast<unsigned>(i), line, column);
        // Comes before the reset, or an unfolding still under way would go on to move the item and
        // show it again.
        item->stopAllActions();
        item->setPositionY(getFoldedY(line));
        item->setScaleY(0);
        item->setVisible(false);
    }
}

// Hands out the item that was put in the pool last, or null when the pool is empty and the caller
// has to make a new one.
Node* CDropdownMenu::dequeueItem()
{
    if (m_pool.empty())
        return nullptr;
    const engine::Ref<Node> item = std::move(m_pool.back());
    m_pool.pop_back();
    // The local reference gives up its hold at the end of this method. The extra retain, paired
    // with autorelease, keeps the item alive until the caller can add it to a parent or retain it.
    item->retain();
    item->autorelease();
    return item;
}

Node* CDropdownMenu::getMenuItemByIndex(unsigned index)
{
    return index < m_items.size() ? m_items[index].get() : nullptr;
}

void CDropdownMenu::onEnter()
{
    Node::onEnter();
    // The menu listens while folded too; ccTouchBegan turns those touches away.
    startTouches(this, true);
}

void CDropdownMenu::onExit()
{
    stopTouches(this);
    Node::onExit();
}

Node* CDropdownMenu::findItem(engine::Touch* touch) const
{
    // Looks only at the place, not at visibility, so a folded item can be found too. If items
    // overlap, the lowest index wins.
    for (const engine::Ref<Node>& item : m_items)
        if (containsTouchLocation(touch, item))
            return item;
    return nullptr;
}

bool CDropdownMenu::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // The check for an open menu is needed because hidden items still have a place.
    Node* const item = m_isShowed ? findItem(touch) : nullptr;
    if (item)
        onItemTouched(item);
    // The pointer turns into true when an item was hit, which claims the touch. A touch beside the
    // items is left to others and does not close the menu.
    return item;
}

void CDropdownMenu::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    Node* const item = findItem(touch);
    // Still on the same item, so its mark stays. Otherwise the old mark goes, even when the finger
    // is now beside the items, and a new item takes it over.
    if (item && item == m_touchedItem)
        return;
    onItemTouchedEnd();
    if (item)
        onItemTouched(item);
}

void CDropdownMenu::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // The finger slid off the items before it was lifted: nothing is chosen and the menu stays
    // open.
    if (!m_touchedItem)
        return;
    // The listener may remove the menu or rebuild its items. These two references keep both alive
    // until this method is done with them.
    const engine::Ref<CDropdownMenu> self(this);
    const engine::Ref<Node> item = m_touchedItem.get();
    // A script handler takes precedence, and the delegate then hears nothing of the choice.
    if (m_selectHandler.getId() > 0)
        m_selectHandler.call(item, "Node");
    else if (m_delegate)
        m_delegate->onSelectDropdownMenuItem(item);
    // Comes after the report, so getTouchedItem still names the chosen item while the listener
    // runs.
    onItemTouchedEnd();
    showDropdownMenu(false);
}

void CDropdownMenu::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // A cancelled touch closes the menu without reporting a choice, even if an item was marked.
    onItemTouchedEnd();
    showDropdownMenu(false);
}

void CDropdownMenu::onItemTouched(Node* item)
{
    m_touchedItem = item;
    highlight(item, 255, touchedColor);
}

void CDropdownMenu::onItemTouchedEnd()
{
    // Takes back what onItemTouched set: opacity 0 and white in place of 255 and grey. With no
    // item marked this has no effect, so it may be called twice.
    highlight(m_touchedItem, 0, {255, 255, 255});
    m_touchedItem = nullptr;
}

// Registered when the program initialises its statics. No constructor is offered for this type;
// scripts build the derived CLuaDropdownMenuData.
static const auto dataBinding = engine::ScriptClass<CDropdownMenuData>("Game", "CDropdownMenuData")
                                    .method("getItemColumnCount", &CDropdownMenuData::getItemColumnCount)
                                    .method("setItemColumnCount", &CDropdownMenuData::setItemColumnCount)
                                    .method("getItemCount", &CDropdownMenuData::getItemCount)
                                    .method("setItemCount", &CDropdownMenuData::setItemCount)
                                    .method("getItemSize", &CDropdownMenuData::getItemSize)
                                    .method("setItemSize", &CDropdownMenuData::setItemSize)
                                    .method("getBGFrameName", &CDropdownMenuData::getBGFrameName)
                                    .method("setBGFrameName", &CDropdownMenuData::setBGFrameName)
                                    .method("getBGcapInsets", &CDropdownMenuData::getBGcapInsets)
                                    .method("setBGcapInsets", &CDropdownMenuData::setBGcapInsets)
                                    .method("getLineCount", &CDropdownMenuData::getLineCount)
                                    .method("getLineAndColumnIdx",
                                            [](CDropdownMenuData& data, unsigned index)
                                            {
                                                // Lua has no reference parameters, so the flag, line
                                                // and column come back as three values: index 5 in 3
                                                // columns gives true, 1, 2. An index past the end
                                                // gives false, 0, 0.
                                                unsigned line = 0;
                                                unsigned column = 0;
                                                const bool isThere = data.getLineAndColumnIdx(index, line, column);
                                                return std::tuple(isThere, line, column);
                                            });

// Names the plain data type as its base, so it stands after that binding: statics in one source
// file are initialised in the order they are written.
static const auto scriptDataBinding =
    engine::ScriptClass<CLuaDropdownMenuData, CDropdownMenuData>("Game", "CLuaDropdownMenuData")
        .constructor<>()
        .method("registerMenuItemAtIndexHandler", &CLuaDropdownMenuData::registerMenuItemAtIndexHandler)
        .method("unregisterMenuItemAtIndexHandler", &CLuaDropdownMenuData::unregisterMenuItemAtIndexHandler);

// create takes only the data here, so a script learns of a choice through registerSelectHandler
// and not through a delegate.
static const auto binding = engine::ScriptClass<CDropdownMenu, Node>("Game", "CDropdownMenu")
                                .function("create", [](CDropdownMenuData* data) { return CDropdownMenu::create(data); })
                                .method("showDropdownMenu", &CDropdownMenu::showDropdownMenu)
                                .method("getIsShowed", &CDropdownMenu::getIsShowed)
                                .method("setNeedRecreate", &CDropdownMenu::setNeedRecreate)
                                .method("dequeueItem", &CDropdownMenu::dequeueItem)
                                .method("getMenuItemByIndex", &CDropdownMenu::getMenuItemByIndex)
                                .method("getTouchedItem", &CDropdownMenu::getTouchedItem)
                                .method("registerSelectHandler", &CDropdownMenu::registerSelectHandler)
                                .method("unregisterSelectHandler", &CDropdownMenu::unregisterSelectHandler);
