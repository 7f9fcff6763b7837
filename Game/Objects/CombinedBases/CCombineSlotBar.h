#pragma once

#include "Engine/Scene/Layer.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <map>
#include <vector>

namespace engine
{
class Event;
class Touch;
}
class CCombineDisplayPanel;

/// Bar with the items that fit one slot.
class CCombineSlotBar : public engine::Layer, public engine::ScrollViewDelegate, public CResourceZipDownloaderDelegate
{
public:
    /// The node is a copy of the panel's template.
    static CCombineSlotBar* create(CCombineDisplayPanel* panel, int slot, engine::Node* node);

    CCombineSlotBar();
    ~CCombineSlotBar() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    void setSlotItemsVec(const std::vector<int>& itemIds);
    /// 0 for none. Opening: it sits in the slot now.
    void setSelectedItem(int itemId, bool opening);
    void checkSlotAvailable();
    bool isAvailable() const { return m_isAvailable; }
    /// What the player has and may put in.
    int getAvailableCount(int itemId) const;

private:
    void build(CCombineDisplayPanel* panel, int slot, engine::Node* node);
    bool showsProducts() const;
    engine::Node* makeEntry(int itemId);
    engine::Node* makeProductEntry(int itemId);
    engine::Node* findEntry(engine::Touch* touch) const;
    void onLockPressed(engine::Object* sender);
    void removeSpinners();

    engine::Weak<CCombineDisplayPanel> m_panel;
    engine::Weak<engine::Node> m_node;
    engine::Weak<engine::ScrollView> m_list;
    std::vector<engine::Weak<engine::Node>> m_entries;
    std::map<int, int> m_counts; ///< by item
    int m_slot = 0;
    int m_selectedItem = 0;
    bool m_isAvailable = false;
    bool m_hasMoved = false; ///< the present touch
    engine::Weak<engine::Node> m_touchedEntry;
    engine::Ref<CResourceDownloadManager> m_download;
};
