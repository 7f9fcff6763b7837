#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Scene/Layer.h"

#include <array>
#include <map>

/// The content of a list. It tells listeners when a finger comes onto one of its items, leaves it or lets go there.
class MTouchContainer : public engine::Layer
{
public:
    enum EventType : int
    {
        TouchBegan = 0,
        TouchEnded = 1,
        TouchCancelled = 2 ///< also when the finger slides off the item
    };

    static MTouchContainer* create(int, bool swallow);
    using engine::Layer::init;
    virtual bool init(int, bool swallow);

    /// Called with the item. One listener for each target and type; a new one replaces the old.
    void addListenerEvent(int type, const engine::Callback<engine::Node*>& listener);
    void removeListenerEvent(int type, engine::Target target);
    /// Tells all listeners of the type about the present item.
    void dispatch(int type);

    // The items, which need not be children. The first one under the finger counts.

    void addTouchChild(engine::Node* item);
    void removeTouchChild(engine::Node* item);
    void removeTouchChild(int index);
    void removeTouchAll();

    /// Off: no new touch is taken.
    void turnOnTouchEvent(bool on) { m_isTouchOn = on; }
    /// Where the last touch began, in the world.
    const engine::Point& getLocationTouchPoint() const { return m_touchLocation; }
    engine::Node* itemForTouch(engine::Touch* touch) const;
    /// Where a finger rests, or null. Items that were exchanged under the finger count as touched.
    engine::Node* getTouchedItem();

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void setCurrentItem(engine::Node* item);
    void finishTouch(EventType type);

    engine::Array m_items;
    engine::Weak<engine::Node> m_currentItem;
    engine::Point m_touchLocation;
    engine::Ref<engine::Touch> m_touch; ///< the finger that is followed
    bool m_swallows = true;
    bool m_isTouchOn = true;
    bool m_isItemStale = false; ///< the item has been taken out since it was touched
    std::array<std::map<const void*, engine::Callback<engine::Node*>>, 3> m_listeners; ///< by type, then target
};
