/*
 * Declares the scrolling list inside the seed picker, which is data source and delegate of its own
 * table. The picker sets the place by ratio, and scrolling is reported back to it as a ratio.
 */
#pragma once

#include "Engine/Scroll/TableView.h"

#include <map>

class SeedsCell;
class SeedsShopLayer;

namespace engine
{
class Array;
}

/// The seed picker's list of gift seeds and unlocked seeds.
class SeedsTableView : public engine::Layer, public engine::TableViewDataSource, public engine::TableViewDelegate
{
public:
    SeedsTableView(SeedsShopLayer* picker, engine::Array* seeds, const engine::Rect& area, bool cropHarvester);
    ~SeedsTableView() override;

    /// From 0, the top, to 1.
    void setContentOffset(float ratio);
    void stopScrolling();

    void scrollViewDidScroll(engine::ScrollView* view) override;
    void tableCellTouched(engine::TableView*, engine::TableViewCell*) override {}
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;

protected:
    void initGiftSeedsData();

    // Weak, because the picker holds this list as its child; a counted reference back would keep
    // both alive.
    engine::Weak<SeedsShopLayer> m_picker;
    engine::Ref<engine::Array> m_seeds;
    engine::Ref<engine::Array> m_giftSeeds;
    // Holding the cells here lets a row that scrolls back be refreshed and not built again.
    std::map<int, engine::Ref<SeedsCell>> m_cells; ///< by index in the list of seeds
    engine::Weak<engine::TableView> m_table;
    engine::Size m_cellSize;
};
