/*
 * Supplies the cells of the token store's list, taking the offers from a CMysteryStoreData and
 * reusing cells that the table gives back. init() must succeed before there are cells to show, and
 * clear() drops both pointers, after which no cell is given out. Cells with an offer are also
 * entered in the window's own array, through which it reaches them for touches.
 */
#include "Game/Goods/Shop/TokenStore/MysteryDataSource.h"

#include "Engine/Base/Array.h"
#include "Game/Goods/Shop/TokenStore/CMysteryShopCell.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreData.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"

bool MysteryDataSource::init(const engine::Size& cellSize, int count, MysteryShopLayer* window, CMysteryStoreData* data,
                             int focusTradeId)
{
    constexpr float nothing = 0.0001f;
    // Checked before anything is assigned, so a refused call leaves the source unchanged.
    if (count <= 0 || !window || !data || cellSize.width < nothing || cellSize.height < nothing)
        return false;
    m_focusTradeId = focusTradeId;
    setCellSize(cellSize);
    setNumberOfCells(focusTradeId > 0 ? 1 : static_cast<unsigned>(count));
    m_window = window;
    m_data = data;
    return true;
}

int MysteryDataSource::getDataCount()
{
    return m_data ? m_data->getMysteryStoreSize() : 0;
}

void MysteryDataSource::clear()
{
    QMTableViewDataSource::clear();
    m_window = nullptr;
    m_data = nullptr;
}

engine::TableViewCell* MysteryDataSource::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    if (!table || !m_data || index >= getNumberOfCells())
        return nullptr;
    // A focused trade that isn't shown gives way to the trade at this index.
    const int tradeId =
        m_data->isTradeShow(m_focusTradeId) ? m_focusTradeId : m_data->getTradeIdByIdx(static_cast<int>(index));
    const CMysteryStoreConfig* const offer = m_data->getMysteryStoreConfigByTradeId(tradeId);
    // An empty cell stands in, so that the table still gets one for a valid index.
    if (!offer)
        return engine::autoreleased(new CMysteryShopCell);
    const bool isTraded = m_data->isTradeDoneToday(tradeId);
    auto* cell = dynamic_cast<CMysteryShopCell*>(table->dequeueCell());
    if (cell)
    {
        cell->clearCell();
        cell->initWithShopdata(offer, tradeId, isTraded, m_window, m_data->getKind());
    }
    else
        cell = CMysteryShopCell::create(offer, tradeId, isTraded, m_window, m_data->getKind());
    if (!cell)
        return engine::autoreleased(new CMysteryShopCell);
    cell->startDownloadCall();
    // A reused cell may be in the array already and mustn't be entered twice.
    if (!m_window->getShopCells()->contains(cell))
        m_window->getShopCells()->addObject(cell);
    return cell;
}
