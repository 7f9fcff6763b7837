/*
 * Turns touches on a scrolling list into choices of cells. The base table view handles each touch
 * event before the cells hear of it. A touch that ends in view, without having moved or begun on a
 * tile's cross, is offered to the shown cells until one takes it: a small tile opens a panel for
 * the count, another cell toggles its selection. Two flags, reset when a touch begins, carry what
 * happened to its end.
 */
#include "Game/Goods/Barn/StoreListLayer.h"

#include "Engine/Input/Touch.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreCellMini.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Goods/Barn/StoreSelectPanel.h"

StoreListLayer* StoreListLayer::create(engine::TableViewDataSource* source, const engine::Size& viewSize, int columns)
{
    StoreListLayer* const list = engine::autoreleased(new StoreListLayer);
    if (!list->initWithViewSize(viewSize))
        return nullptr;
    // The content size is worked out last, when the columns and the data source are in place.
    list->setColumns(columns);
    list->setDataSource(source);
    list->_updateContentSize();
    return list;
}

StoreLayer* StoreListLayer::getStoreLayer() const
{
    return m_storeLayer.get();
}

void StoreListLayer::setStoreLayer(StoreLayer* window)
{
    m_storeLayer = window;
}

/// Until the call answers true. It may change the list.
template <class F> void StoreListLayer::forEachCellInSight(F&& call)
{
    // The copy holds its own references, so the loop stays valid while the call alters
    // m_shownCells. A cell taken out in the meantime has no parent and is skipped.
    const std::vector<engine::Ref<engine::TableViewCell>> cells = m_shownCells;
    for (const auto& shown : cells)
    {
        const auto cell = dynamic_cast<StoreCell*>(shown.get());
        if (cell && cell->getParent() && call(*cell))
            return;
    }
}

bool StoreListLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    m_hasMoved = false;
    m_isForCross = false;
    CustomColumnTableView::ccTouchBegan(touch, event);
    forEachCellInSight(
        [this, touch](StoreCell& cell)
        {
            const auto tile = dynamic_cast<StoreCellMini*>(&cell);
            if (tile)
                tile->onTouchBegin(touch->getLocation());
            // The search stops at the first tile whose cross is touched, and the flag then keeps
            // ccTouchEnded from selecting anything.
            m_isForCross = tile && tile->isCrossTouched(touch);
            return m_isForCross;
        });
    return true;
}

void StoreListLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    // One move event is enough, however short, to make the touch a scroll instead of a tap.
    m_hasMoved = true;
    CustomColumnTableView::ccTouchMoved(touch, event);
}

void StoreListLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    CustomColumnTableView::ccTouchEnded(touch, event);
    // Done before the checks below, so that the tiles are released after a scroll too.
    letGoOfCells(touch);
    // What is scrolled out of the view can't be meant.
    if (m_hasMoved || m_isForCross || !m_storeLayer || !getViewRect().contains(touch->getLocation()))
        return;
    forEachCellInSight([this, touch](StoreCell& cell) { return selectAt(cell, *touch); });
}

void StoreListLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    CustomColumnTableView::ccTouchCancelled(touch, event);
    letGoOfCells(touch);
}

void StoreListLayer::letGoOfCells(engine::Touch* touch)
{
    forEachCellInSight(
        [touch](StoreCell& cell)
        {
            if (const auto tile = dynamic_cast<StoreCellMini*>(&cell))
                tile->onTouchEnd(touch->getLocation());
            return false;
        });
}

/// True when the touch was for the cell.
bool StoreListLayer::selectAt(StoreCell& cell, engine::Touch& touch)
{
    if (const auto tile = dynamic_cast<StoreCellMini*>(&cell))
    {
        if (!tile->isTouched(touch.getLocation()))
            return false;
        openSelectPanel(*tile, touch.getLocation());
        return true;
    }

    const engine::Point point = getContainer()->convertTouchToNodeSpace(&touch);
    const engine::Size size = cell.getSize();
    const float buttonTop = cell.getBtnSellHeight();
    // The cell's position is its upper edge, and the strip with the sell button is left out. With
    // y 300, height 100 and a button top of 30, the area runs from 230 to 300.
    const engine::Rect upperPart(cell.getPositionX(), cell.getPositionY() - size.height + buttonTop, size.width,
                                 size.height - buttonTop);
    if (!upperPart.contains(point))
        return false;
    // The touch counts as used although nothing changes, which ends the search.
    if (!cell.canSell())
        return true;
    playClick();
    cell.reverseSelected();
    m_storeLayer->updateSelect(false);
    return true;
}

void StoreListLayer::openSelectPanel(StoreCellMini& tile, const engine::Point& point)
{
    GameScene* const farm = GameScene::sharedInstance();
    ProduceData* const goods = tile.getProduceData();
    if (!goods || !tile.canSell() || farm->hasLayer("StoreSelectPanel"))
        return;
    const int selected = tile.getCurrSelectNum();
    // With 5 pieces selected the panel starts at 5 and goes down to 0, so the selection can be
    // undone. With none selected it starts at 1, its minimum, and the last argument makes 0 the
    // count to return to.
    StoreSelectPanel* const panel =
        StoreSelectPanel::create(goods, goods->getNum(), selected ? 0 : 1, selected ? selected : 1, !selected);
    if (!panel)
        return;
    // Set after create, so the count that create reports doesn't reach the tile.
    panel->setDelegate(&tile);
    panel->setPosition(point);
    // The name registered here blocks a second panel until StoreSelectPanel::close gives it back.
    farm->addChild(panel, BIGGER_ZORDER, farm->registerLayer("StoreSelectPanel"));
}
