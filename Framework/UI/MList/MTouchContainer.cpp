/*
 * Finds the item under one finger and tells the listeners what happens to it. A touch is followed
 * from ccTouchBegan until finishTouch or onExit lets it go. Between these, ccTouchMoved swaps the
 * current item as the finger slides. Taking an item out only marks it stale, and the next query
 * looks under the finger again.
 */
#include "Framework/UI/MList/MTouchContainer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Log.h"

using namespace engine;

MTouchContainer* MTouchContainer::create(int priority, bool swallow)
{
    return make<MTouchContainer>(priority, swallow);
}

bool MTouchContainer::init(int, bool swallow)
{
    m_swallows = swallow;
    return Layer::init();
}

void MTouchContainer::onEnter()
{
    startTouches(this, m_swallows);
    Layer::onEnter();
}

void MTouchContainer::onExit()
{
    // The finger is dropped without a word to the listeners.
    m_touch = nullptr;
    Layer::onExit();
}

// Listeners

void MTouchContainer::addListenerEvent(int type, const Callback<Node*>& listener)
{
    if (type > TouchCancelled)
        return reportAssertion(__FILE__, __func__, __LINE__, "unknown type of event");
    // The target's address is the key, which is how a new listener replaces the old. Negative
    // types are passed over silently.
    if (type >= 0)
        m_listeners[static_cast<size_t>(type)][listener.getTarget().getAddress()] = listener;
}

void MTouchContainer::removeListenerEvent(int type, Target target)
{
    if (type > TouchCancelled)
        return reportAssertion(__FILE__, __func__, __LINE__, "unknown type of event");
    if (type >= 0)
        m_listeners[static_cast<size_t>(type)].erase(target.getAddress());
}

void MTouchContainer::dispatch(int type)
{
    // The item is held only weakly by the container, so this reference keeps it while listeners
    // run.
    const Ref<Node> item = m_currentItem.get();
    if (type < 0 || type > TouchCancelled || !item)
        return;
    // Any of them may add and remove listeners.
    const auto listeners = m_listeners[static_cast<size_t>(type)];
    for (const auto& [target, listener] : listeners)
        listener(item);
}

// Items

void MTouchContainer::addTouchChild(Node* item)
{
    m_items.addObject(item);
}

void MTouchContainer::removeTouchChild(Node* item)
{
    m_items.removeObject(item);
    m_isItemStale |= item == m_currentItem.get();
}

void MTouchContainer::removeTouchChild(int index)
{
    removeTouchChild(static_cast<Node*>(m_items.objectAtIndex(index)));
}

void MTouchContainer::removeTouchAll()
{
    m_items.removeAll();
    m_isItemStale = true;
}

Node* MTouchContainer::itemForTouch(Touch* touch) const
{
    for (int i = 0; i < m_items.count(); ++i)
    {
        Node* const item = static_cast<Node*>(m_items.objectAtIndex(i));
        if (item->isVisible() && Rect({}, item->getContentSize()).contains(item->convertTouchToNodeSpace(touch)))
            return item;
    }
    return nullptr;
}

Node* MTouchContainer::getTouchedItem()
{
    if (!m_touch)
        return nullptr;
    // When a list exchanges a renderer under a resting finger, the new one is found here and gets
    // the end of the touch.
    if (m_isItemStale)
        setCurrentItem(itemForTouch(m_touch));
    return m_currentItem.get();
}

void MTouchContainer::setCurrentItem(Node* item)
{
    m_currentItem = item;
    m_isItemStale = false;
}

// Touches

bool MTouchContainer::ccTouchBegan(Touch* touch, Event*)
{
    // Noted before the checks, so a refused touch changes it too.
    m_touchLocation = touch->getLocation();
    if (!m_isTouchOn || m_touch || !isOnShow())
        return false;
    Node* const item = itemForTouch(touch);
    if (!item)
        return false;

    setCurrentItem(item);
    m_touch = touch;
    dispatch(TouchBegan);
    return true;
}

void MTouchContainer::ccTouchMoved(Touch* touch, Event*)
{
    if (!m_touch)
        return;
    const Ref<Node> item = itemForTouch(touch);
    // Also when the finger is still beside all items, as both are null then.
    if (item == m_currentItem.get())
        return setCurrentItem(item);

    if (m_currentItem)
        dispatch(TouchCancelled);
    // Only after the cancelling, because dispatch reads the current item.
    setCurrentItem(item);
    if (item)
        dispatch(TouchBegan);
}

void MTouchContainer::ccTouchEnded(Touch*, Event*)
{
    finishTouch(TouchEnded);
}

void MTouchContainer::ccTouchCancelled(Touch*, Event*)
{
    finishTouch(TouchCancelled);
}

void MTouchContainer::finishTouch(EventType type)
{
    if (getTouchedItem())
        dispatch(type);
    // Cleared last, so that listeners can still ask for the touched item.
    m_touch = nullptr;
}
