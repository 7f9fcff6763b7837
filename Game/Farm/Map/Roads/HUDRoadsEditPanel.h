/*
 * Declares a panel that is its own touch and scroll delegate and can receive signals. A touch is
 * remembered in m_touchedItemId and m_moved between its callbacks, while m_checkedItemId holds the
 * lasting selection.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scroll/ScrollView.h"

#include <map>
#include <vector>

/// The strip of road or pond items that can be laid.
class HUDRoadsEditPanel : public engine::Node,
                          public engine::TouchDelegate,
                          public engine::ScrollViewDelegate,
                          public engine::has_slots
{
public:
    /// Null when there is nothing to lay.
    static HUDRoadsEditPanel* create();
    HUDRoadsEditPanel();
    ~HUDRoadsEditPanel() override;
    bool init() override;

    void setItemChecked(int itemId);
    /// How many pieces are in store.
    void updateLabelNumber(int itemId);
    void setItemUnlockStatus(int itemId, bool unlocked);
    void exitAndReturnToRoadsEditMainUI();
    void removeInfoNode();
    void onMenuPressed(engine::Object* sender);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView*) override {}

protected:
    engine::Node* createItemPanel(int itemId);
    /// Null when there is no such item.
    engine::Node* getTile(int itemId) const;
    void addCountLabel(engine::Node* tile, int itemId, bool fewer);
    void fetchIcon(int itemId);
    void scaleIcons();
    void addCloseButton();
    void setItemIcon(int itemId, const char* path);
    int getTouchedItemId(engine::Touch* touch);
    void addLeftRightButton();
    void setLeftMenuVisible(bool visible);
    void setRightMenuVisible(bool visible);
    void internetImageReady(const char* path, const char* name, const char* itemId);

    bool m_moved = false;
    // Weak, because the strip belongs to the panel's children; a null here means there is no strip
    // to search or scroll.
    engine::Weak<engine::ScrollView> m_scrollView;
    // 0 when the touch began on no tile or on an info button.
    int m_touchedItemId = 0;
    int m_checkedItemId = 0;
    // In the order shown, sold-out roads last.
    std::vector<int> m_itemIds;
    // Scale of each loaded icon at rest, without the enlargement of the selected one.
    std::map<int, float> m_iconScales;
};
