/*
 * Declares the panel that offers the machines and buildings on which one gift can be used. The
 * gift id and the flag for who opened the panel are plain state with setters, because create()
 * takes no arguments. The class is also its own scroll delegate and touch handler, and
 * isScrollMoved() lets the code tell a scroll from a tap.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
// These types appear below only as pointers, so forward declarations are enough and the header
// stays light.
class Event;
class Node;
class Object;
class Touch;
}

class AreaBase;

/// Asks on which machine or building a material is used.
class CGiftUseToGearLayer : public CBaseLayer, public engine::ScrollViewDelegate, public engine::has_slots
{
public:
    static CGiftUseToGearLayer* create();
    ~CGiftUseToGearLayer() override;
    bool init() override;

    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    virtual int getGiftId() const { return m_giftId; }
    // Stores the id and nothing more: it does not call fillGearList() or fillTable(), so a list
    // that is already filled does not follow a new id by itself.
    virtual void setGiftId(int id) { m_giftId = id; }
    /// The gift box opened it, and not the shop.
    virtual bool getIsGiftBox() const { return m_isGiftBox; }
    virtual void setIsGiftBox(bool isGiftBox) { m_isGiftBox = isGiftBox; }
    virtual void fillGearList();
    virtual void fillTable();
    void close() override;
    void internetImageReady(const char* file, const char* itemId, const char* third) override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    void setTitle(const char* title);
    void onMenuPressed(engine::Object* sender);
    /// Whether the last touch scrolled. Asking resets it.
    bool isScrollMoved();

protected:
    engine::Node* createCell(AreaBase* area);

private:
    // Starts as true, so a panel counts as opened from the gift box until setIsGiftBox(false) is
    // called.
    bool m_isGiftBox = true;
    // Stays 0 until setGiftId() is called, as neither create() nor init() takes an id.
    int m_giftId = 0;
};
