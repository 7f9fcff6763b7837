/*
 * Feeds a vertical table with the gift seeds first and the picker's seeds after them, and converts
 * between the table's offset and a ratio from 0 at the top to 1 at the bottom. The constructor
 * gathers the gifts and then loads the table, which calls back into this class for the number,
 * size and content of its rows. Cells of ordinary seeds are kept and refreshed, while gift cells
 * are made anew when asked for.
 */
#include "Game/Goods/Shop/SeedPicker/SeedsTableView.h"

#include "Engine/Base/Array.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/SeedPicker/SeedsCell.h"
#include "Game/Goods/Shop/SeedPicker/SeedsShopLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <iterator>

using engine::Ref;

namespace
{
SeedsCell* makeCell(engine::Object* seed, const engine::Size& size, int index, bool isGift)
{
    auto* const cell = new SeedsCell(static_cast<StoreData*>(seed), size, index, isGift);
    return engine::autoreleased(cell, cell->init());
}
}

SeedsTableView::SeedsTableView(SeedsShopLayer* picker, engine::Array* seeds, const engine::Rect& area,
                               bool cropHarvester)
    : m_picker(picker), m_seeds(seeds), m_giftSeeds(engine::Array::create())
{
    m_cellSize = makeSprite("planting_whiteback.png")->getContentSize();
    m_cellSize.height += getApp()->getGraphicsContext()->adjustedY(0.6f);
    // Has to happen before the table is loaded, as the gifts count as rows. With the crop
    // harvester the gift list stays empty.
    if (!cropHarvester)
        initGiftSeedsData();

    engine::TableView* const table = engine::TableView::create(this, area.size);
    m_table = table;
    table->setPosition(area.origin);
    table->setTableDelegate(this);
    table->setDirection(engine::ScrollDirection::Vertical);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setupIndicators(true, {0, 0, 0, 0});
    table->setPreTouchOrder(1);
    addChild(table);
    // Asks this object for its rows at once, so the lists and the cell size must be ready by now.
    table->reloadData();
}

SeedsTableView::~SeedsTableView() = default;

void SeedsTableView::setContentOffset(float ratio)
{
    // Negative when the content is taller than the view. For a view of 300 and content of 1000 it
    // is -700, the offset that shows the top; offset 0 shows the bottom. The clamp below stops
    // just short of both ends.
    const float hidden = m_table->getViewSize().height - m_table->getContentSize().height;
    m_table->setContentOffset({0, hidden * (1 - std::clamp(ratio, 0.001f, 0.999f))});
}

void SeedsTableView::stopScrolling()
{
    m_table->stopScrolling();
}

void SeedsTableView::scrollViewDidScroll(engine::ScrollView* view)
{
    const float hidden = view->getViewSize().height - view->getContentSize().height;
    // The reverse of setContentOffset(): with -700 hidden, an offset of -350 gives 0.5. When
    // everything fits there is no ratio to tell, and the check also prevents a division by zero.
    if (m_picker && hidden < 0)
        m_picker->reactAtOffset((hidden - view->getContentOffset().y) / hidden);
}

engine::Size SeedsTableView::cellSizeForTable(engine::TableView*)
{
    return m_cellSize;
}

engine::TableViewCell* SeedsTableView::tableCellAtIndex(engine::TableView*, unsigned index)
{
    const int row = static_cast<int>(index);
    const int gifts = m_giftSeeds->count();
    if (row < gifts)
        return makeCell(m_giftSeeds->objectAtIndex(row), m_cellSize, row, true);
    const std::list<int> order = SeedsCell::getIdxList();
    // The index list holds the order of the ordinary seeds, and a row beyond its end gets no cell.
    if (row - gifts >= static_cast<int>(order.size()))
        return nullptr;
    // With 2 gifts, row 5 takes the fourth entry of the order. That entry is the place in m_seeds
    // and the key in m_cells, so a cell stays with its seed when the order changes.
    const int place = *std::next(order.begin(), row - gifts);
    Ref<SeedsCell>& cell = m_cells[place];
    if (cell)
        cell->updateCell();
    else
        cell = makeCell(m_seeds->objectAtIndex(place), m_cellSize, place, false);
    return cell;
}

unsigned SeedsTableView::numberOfCellsInTableView(engine::TableView*)
{
    // A seed of which the player has a gift counts twice, once among the gifts and once in the
    // full list.
    return static_cast<unsigned>(m_giftSeeds->count() + m_seeds->count());
}

void SeedsTableView::initGiftSeedsData()
{
    const CSceneManager* const scenes = controllers()->getSceneManager();
    CGiftService* const gifts = CGiftService::instance();
    gifts->init();
    gifts->setCurrentGiftType(GIFT_TYPE_ALL);
    // On the water map of the second farm these gifts are left out. Elsewhere the scene mask of
    // the seed decides.
    if (scenes->getCurrentScene() != SceneTypeSecondFarm || scenes->getCurrentMap() != WaterMap)
    {
        std::vector<int> ids;
        gifts->getItemIdByValue(ids, "s_community", "1");
        for (const int id : ids)
        {
            StoreData* const seed = GlobalData::instance()->getStoreData(id);
            if (seed && scenes->isAvailableForCurrentScene(seed->getSceneMask()))
                m_giftSeeds->addObject(Ref<ShopData>::adopt(new ShopData(seed)));
        }
    }
    for (engine::Object* const seed : *m_seeds)
        if (gifts->getGiftItemCountById(static_cast<StoreData*>(seed)->getId(), false) > 0)
            m_giftSeeds->addObject(seed);
}
