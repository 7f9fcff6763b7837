#pragma once

#include "Game/UI/Scroll/QMTableViewDataSource.h"
#include "engine-additions/CustomColumnTableView.h"

class ShopLayer;

namespace engine
{
class Array;
}

/// The shop window's item list in several columns.
class ShopListLayer : public CustomColumnTableView
{
public:
    static ShopListLayer* create(engine::TableViewDataSource* source, const engine::Size& viewSize, int columns);

    void setShopLayer(ShopLayer* window);
    /// The next scrolling asks for all cells in sight again.
    void setDirty(bool dirty) { m_isDirty = dirty; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;

protected:
    engine::Weak<ShopLayer> m_shopLayer;
    bool m_isDirty = false;
};

/// Feeds the shop's item list with its cells.
class ShopListViewDataSource : public QMTableViewDataSource
{
public:
    explicit ShopListViewDataSource(ShopLayer* window);
    ~ShopListViewDataSource() override;

    /// ShopData.
    void setShopData(engine::Array* items);
    void clear() override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;

protected:
    ShopLayer* m_shopLayer;
    engine::Ref<engine::Array> m_shopData;
};
