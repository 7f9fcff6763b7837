/*
 * Builds the gift table's cells on request. init has to come first, as it sets the gift box, the
 * cell size and the number of rows. Rows follow the order of gifts in CGiftService, moved down by
 * one when the box has a use-all cell.
 */
#include "Game/Goods/GiftBox/CGiftTableViewDataSource.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Goods/GiftBox/CGiftBoxCell.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftBoxUseAllCell.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/Application/GameApplication.h"

bool CGiftTableViewDataSource::init(CGiftBoxLayerImp* giftBox, unsigned count)
{
    if (!giftBox)
        return false;
    setGiftBox(giftBox);
    initCellSize();
    setNumberOfCells(count);
    return true;
}

void CGiftTableViewDataSource::initCellSize()
{
    const engine::Size& picture =
        getApp()->getTextureManager()->spriteWithFrameNameSafe("panel_Whitebackplane.png")->getContentSize();
    setCellSize({picture.width * 1.01f, picture.height * 1.05f});
}

engine::TableViewCell* CGiftTableViewDataSource::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    if (!m_giftBox || index >= getNumberOfCells())
        return nullptr;
    // With a use-all cell, row 0 is that cell and row 3 becomes gift 2; without one, rows and
    // gifts have the same numbers.
    int position = static_cast<int>(index);
    if (m_giftBox->hasUseAllCell() && position-- == 0)
        return CGiftBoxUseAllCell::create(m_giftBox, GIFT_TYPE_BARN_STORED);

    // A recycled cell of another class fails the cast and is replaced by a new one.
    auto* cell = dynamic_cast<CGiftBoxCell*>(table->dequeueCell());
    if (!cell)
        cell = CGiftBoxCell::create();
    if (!cell)
        return nullptr;
    CGiftService* const gifts = CGiftService::instance();
    cell->update(m_giftBox, gifts->getStrIdByIndx(position), m_giftBox->getSelectItem());
    if (position == 0)
        m_giftBox->setFirstCell(cell);
    return cell;
}
