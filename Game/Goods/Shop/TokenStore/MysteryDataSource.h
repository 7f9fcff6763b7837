#pragma once

#include "Game/UI/Scroll/QMTableViewDataSource.h"

class CMysteryStoreData;
class MysteryShopLayer;

/// Feeds the token store's item list with its cells.
class MysteryDataSource : public QMTableViewDataSource
{
public:
    /// With a trade to focus, it is the only one. False without cells.
    bool init(const engine::Size& cellSize, int count, MysteryShopLayer* window, CMysteryStoreData* data,
              int focusTradeId);
    void setShopLayer(MysteryShopLayer* window) { m_window = window; }
    void setMysteryData(CMysteryStoreData* data) { m_data = data; }
    int getDataCount();
    void clear() override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;

protected:
    MysteryShopLayer* m_window = nullptr;
    CMysteryStoreData* m_data = nullptr;
    int m_focusTradeId = 0;
};
