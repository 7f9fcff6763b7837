#include "Engine/Menu/Menu.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"

#include <utility>
#include <vector>

namespace engine
{
namespace
{
constexpr int defaultPriority = -128;

std::vector<Weak<Menu>> pressedMenus; ///< each with a finger of its own
}

Menu* Menu::create(const Array* items)
{
    Menu* const menu = new Menu;
    return autoreleased(menu, menu->initWithArray(items));
}

bool Menu::init()
{
    return initWithArray(nullptr);
}

bool Menu::initWithArray(const Array* items)
{
    if (!Layer::init())
        return false;

    const Size window = Director::instance()->getWindowSize();
    setPosition({window.width / 2, window.height / 2});
    setTouchMode(TouchMode::OneByOne);
    setTouchPriority(defaultPriority);
    setTouchEnabled(true);
    if (items)
        for (Object* const item : *items)
            if (Node* const node = dynamic_cast<Node*>(item))
                addChild(node);
    return true;
}

void Menu::alignItemsHorizontally(float gap)
{
    std::vector<MenuItem*> items;
    float width = -gap;
    for (Object* const child : *getChildren())
        if (MenuItem* const item = dynamic_cast<MenuItem*>(child))
        {
            items.push_back(item);
            width += gap + item->getBoundingBox().size.width;
        }

    float x = -width / 2;
    for (MenuItem* const item : items)
    {
        const Rect box = item->getBoundingBox();
        item->setPosition({x + item->getPositionX() - box.minX(), item->getPositionY() - box.midY()});
        x += box.size.width + gap;
    }
}

void Menu::setEnabled(bool enabled)
{
    m_isEnabled = enabled;
    if (!enabled)
        dropPress();
}

void Menu::setTouchEnabled(bool enabled)
{
    Layer::setTouchEnabled(enabled);
    if (!enabled)
        dropPress();
}

void Menu::onExit()
{
    dropPress();
    Layer::onExit();
}

void Menu::dropPress()
{
    std::erase_if(pressedMenus, [this](const Weak<Menu>& menu) { return !menu || menu.get() == this; });
    const bool isPressed = std::exchange(m_state, MenuState::Waiting) == MenuState::Tracking;
    const Ref<MenuItem> item(std::exchange(m_selectedItem, nullptr).get());
    m_pressedItem = nullptr;
    if (isPressed && item)
        item->unselected();
}

MenuItem* Menu::itemForTouch(Touch* touch) const
{
    if (!touch || !isOnShow() || !ScrollView::isUnclipped(this, touch->getLocation()))
        return nullptr;

    const Array* const children = getChildren();
    for (int i = children->count() - 1; i >= 0; --i)
    {
        MenuItem* const item = dynamic_cast<MenuItem*>(children->objectAtIndex(i));
        if (item && item->isShown() && item->isEnabled() &&
            Rect({}, item->getContentSize()).contains(item->convertTouchToNodeSpace(touch)))
            return item;
    }
    return nullptr;
}

bool Menu::ccTouchBegan(Touch* touch, Event*)
{
    if (m_state != MenuState::Waiting || !m_isEnabled)
        return false;
    const Ref<MenuItem> item = itemForTouch(touch);
    if (!item)
        return false;
    // The finger only stops the list.
    if (ScrollView::isPulled(this))
        return true;

    pressedMenus.emplace_back(this);
    m_state = MenuState::Tracking;
    m_pressedItem = item;
    m_selectedItem = item;
    item->selected();
    return true;
}

/// Only the item where the press began counts, as long as the finger is on it.
void Menu::ccTouchMoved(Touch* touch, Event*)
{
    const Ref<MenuItem> item(m_pressedItem.get());
    if (m_state != MenuState::Tracking || !item)
        return;
    // The item goes with the finger, which only wants to scroll.
    if (ScrollView::isPulled(this))
        return dropPress();

    const bool isOn = itemForTouch(touch) == item;
    if (isOn == (m_selectedItem.get() != nullptr))
        return;
    m_selectedItem = isOn ? item.get() : nullptr;
    isOn ? item->selected() : item->unselected();
}

/// Where the finger is was judged when it moved last: an item may shrink under it while it is pressed. Of two buttons
/// that are pressed at once, only the first that is let go acts: the other was meant for what stood there before.
void Menu::ccTouchEnded(Touch*, Event*)
{
    if (m_state != MenuState::Tracking)
        return;
    const Ref<MenuItem> item(m_selectedItem.get());
    const bool isStillThere = item && item->getParent() == this && item->isOnShow();
    dropPress();
    if (!isStillThere)
        return;
    for (const Weak<Menu>& other : std::vector(pressedMenus))
        if (other)
            other->dropPress();
    item->activate();
}

void Menu::ccTouchCancelled(Touch*, Event*)
{
    dropPress();
}
}
