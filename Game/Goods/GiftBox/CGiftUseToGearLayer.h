#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class Event;
class Label;
class Menu;
class Node;
class Object;
class Sprite;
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

    void scrollViewDidScroll(engine::ScrollView*) override {}
    void scrollViewDidZoom(engine::ScrollView*) override {}
    virtual int getGiftId() const { return m_giftId; }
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
    /// Of the close button, and of everything that can be chosen.
    virtual void onMenuPressed(engine::Object* sender);
    /// Whether the last touch scrolled. Asking resets it.
    bool isScrollMoved();

protected:
    engine::Node* createCell(AreaBase* area);
    /// The sender gives the choice to the handler as its user object. Without an icon a spinner turns.
    engine::Node* createCell(int itemId, engine::Sprite* icon, engine::Object* choice);
    /// The icon as the device has it, or null while it is fetched.
    static engine::Sprite* loadIcon(int itemId);
    /// A few stand in the middle, more of them scroll.
    void showCells(const std::vector<engine::Node*>& cells);
    /// Where it is in the gift box, -1 when it's gone.
    int findGift() const;

private:
    void setIcon(engine::Node* cell, engine::Sprite* icon);

    bool m_isGiftBox = true;
    int m_giftId = 0;
    engine::Weak<engine::Label> m_title;
    engine::Weak<engine::Menu> m_closeMenu;
    engine::Weak<engine::ScrollView> m_strip;
    std::vector<engine::Ref<AreaBase>> m_candidates;
};
