/*
 * Declares a multi-column table tied to the barn window it belongs to. The table machinery comes
 * from CustomColumnTableView, while this class adds the window link and its own touch handling.
 */
#pragma once

#include "engine-additions/CustomColumnTableView.h"

// A forward declaration is enough while the header only names StoreLayer in pointers and in
// engine::Weak. Code that calls the window must include StoreLayer.h itself.
class StoreLayer;

/// The barn window's list: taps select cells or ask for a count.
class StoreListLayer : public CustomColumnTableView
{
public:
    static StoreListLayer* create(engine::TableViewDataSource* source, const engine::Size& viewSize, int columns,
                                  int touchPriority, bool swallow);

    StoreLayer* getStoreLayer() const;
    void setStoreLayer(StoreLayer* window);

    // With override the compiler checks these three against the base. A changed signature there
    // becomes an error instead of a handler that is silently not called.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    // Held through engine::Weak and not engine::Ref, so do not count on the list to keep the
    // window alive.
    engine::Weak<StoreLayer> m_storeLayer;
};
