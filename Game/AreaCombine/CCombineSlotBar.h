/*
 * Declares a touchable, scrolling bar tied to one slot of a CCombineDisplayPanel. The item list
 * goes in through setSlotItemsVec(), and the current choice and availability are read back from
 * two private fields. The bar is also the delegate for its scroll view and for item downloads.
 */
#pragma once

#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/ResourceDownload/CResourceDownloadManager.h"

#include <vector>

namespace engine
{
class Event;
class Node;
class Touch;
}
class CCombineDisplayPanel;

/// Bar with the items that fit one slot.
class CCombineSlotBar : public engine::Layer, public engine::ScrollViewDelegate, public CResourceZipDownloaderDelegate
{
public:
    /// How many of an item the player has.
    struct ItemCount
    {
        // The counts are kept apart by where the item is. All start at 0, so a default ItemCount
        // means that the player has none.
        int stored = 0;
        int onMap = 0;    ///< in no base
        int attached = 0; ///< 1 when it sat in the slot at first
    };

    // The slot is fixed here, and no setter changes it later.
    static CCombineSlotBar* create(CCombineDisplayPanel* panel, int slot, engine::Node* node);

    CCombineSlotBar();
    ~CCombineSlotBar() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    void setSlotItemsVec(const std::vector<int>& itemIds);
    void setSelectedItem(int itemId, bool opening);
    int getSelectedItem() const { return m_selectedItem; }
    // Returns nothing. isAvailable() reads the stored flag and doesn't run this check itself.
    void checkSlotAvailable();
    bool isAvailable() const { return m_isAvailable; }
    int getAvailableCount(int itemId);

private:
    // Starts at 0, the id that the panel's showItemOnSlot() takes for an empty slot.
    int m_selectedItem = 0;
    // False at first, so a new bar counts as unavailable.
    bool m_isAvailable = false;
};
