#pragma once

#include "engine-additions/CustomColumnTableView.h"

class StoreLayer;

/// The barn window's list: taps select cells or ask for a count.
class StoreListLayer : public CustomColumnTableView
{
public:
    static StoreListLayer* create(engine::TableViewDataSource* source, const engine::Size& viewSize, int columns);

    StoreLayer* getStoreLayer() const;
    void setStoreLayer(StoreLayer* window);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    template <class F> void forEachCellInSight(F&& call);
    void letGoOfCells(engine::Touch* touch);
    bool selectAt(class StoreCell& cell, engine::Touch& touch);
    void openSelectPanel(class StoreCellMini& tile, const engine::Point& point);

    engine::Weak<StoreLayer> m_storeLayer;
    // In the present touch
    bool m_hasMoved = false;
    bool m_isForCross = false; ///< of a small tile, which then isn't meant itself
};
