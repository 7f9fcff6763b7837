/*
 * Shows the shop's items in a scrolling list and passes taps and scrolling on to the ShopLayer.
 * The data source keeps the item array and fills a recycled or new ShopCell for each index the
 * table asks for. The list knows the window weakly and checks it, while the data source holds a
 * plain pointer, so the window must exist whenever cells are requested.
 */
#include "Game/Goods/Shop/ShopListLayer.h"

#include "Engine/Base/Array.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/ItemInfoTip.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopLayer.h"

ShopListLayer* ShopListLayer::create(engine::TableViewDataSource* source, const engine::Size& viewSize, int columns)
{
    ShopListLayer* const list = engine::autoreleased(new ShopListLayer);
    if (!list->initWithViewSize(viewSize))
        return nullptr;
    // The content size is worked out last, once columns and source are known.
    list->setColumns(columns);
    list->setDataSource(source);
    list->_updateContentSize();
    return list;
}

void ShopListLayer::setShopLayer(ShopLayer* window)
{
    m_shopLayer = window;
}

bool ShopListLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    CustomColumnTableView::ccTouchBegan(touch, event);
    // The touch is claimed whatever the base class answers, so that its end reaches ccTouchEnded
    // and can count as a tap.
    return true;
}

void ShopListLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    CustomColumnTableView::ccTouchMoved(touch, event);
}

void ShopListLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    CustomColumnTableView::ccTouchEnded(touch, event);
    // What is scrolled out of the view can't be meant.
    if (m_shopLayer && !isScrollYMoved() && getViewRect().contains(touch->getLocation()))
        m_shopLayer->checkToTurnCell(touch);
}

void ShopListLayer::scrollViewDidScroll(engine::ScrollView* view)
{
    // The flag works once: a dirty list gets one full pass, then scrolling is handled as usual
    // again.
    if (m_isDirty)
        scrollViewDidScrollAll(view);
    else
        CustomColumnTableView::scrollViewDidScroll(view);
    m_isDirty = false;
    if (!m_shopLayer)
        return;
    removeItemInfoTip(m_shopLayer);
    m_shopLayer->onScrollViewDidScroll();
}

ShopListViewDataSource::ShopListViewDataSource(ShopLayer* window) : m_shopLayer(window) {}

ShopListViewDataSource::~ShopListViewDataSource() = default;

void ShopListViewDataSource::setShopData(engine::Array* items)
{
    m_shopData = items;
    // The count is taken once here. If the array grows or shrinks later, this must be called
    // again.
    setNumberOfCells(items ? static_cast<unsigned>(items->count()) : 0);
}

void ShopListViewDataSource::clear()
{
    QMTableViewDataSource::clear();
    m_shopData = nullptr;
}

engine::TableViewCell* ShopListViewDataSource::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    auto* const item =
        static_cast<ShopData*>(m_shopData ? m_shopData->objectAtIndex(static_cast<int>(index)) : nullptr);
    if (!item)
        return nullptr;
    // The cast gives null both when there is nothing to reuse and when the cell is of another
    // type.
    auto* cell = dynamic_cast<ShopCell*>(table->dequeueCell());
    if (!cell)
        cell = ShopCell::create();
    if (!cell)
        return nullptr;
    // A reused cell is already registered, so the check prevents duplicates.
    if (!m_shopLayer->getShopCells()->contains(cell))
        m_shopLayer->getShopCells()->addObject(cell);
    cell->setShopData(item, m_shopLayer);
    cell->startDownloadCall();
    // The wanted item may get its cell only after scrolling, so the arrow is decided each time a
    // cell is filled.
    if (item->getId() == m_shopLayer->getShowID())
        m_shopLayer->showArrow(cell);
    return cell;
}
