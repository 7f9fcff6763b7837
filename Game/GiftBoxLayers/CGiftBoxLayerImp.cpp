/*
 * Sets up the object behind the gift box's table with a link to its owning layer, and defines its
 * scrolling, table and label methods. Construction only stores the owner, and init is a separate
 * step that reports false.
 */
#include "Game/GiftBoxLayers/CGiftBoxLayerImp.h"
#include "Engine/Platform/NotBuiltYet.h"

// Only the owner is set here. The header's defaults give the rest: no table, no first cell and a
// selection of -1.
CGiftBoxLayerImp::CGiftBoxLayerImp(CGiftBoxFreeGiftLayer* owner) : m_owner(owner) {}

// The table, first cell and owner are raw pointers, so destroying this object deletes none of
// them.
CGiftBoxLayerImp::~CGiftBoxLayerImp() = default;

void CGiftBoxLayerImp::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::scrollViewTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::scrollViewTouchBegan(const engine::Point&)
{
    NOT_BUILT_YET;
}

// A false result tells the caller that set-up did not succeed, so the object should not be used as
// a filled table.
bool CGiftBoxLayerImp::init(int, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxLayerImp::reloadGiftTable(bool)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::setTargetAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::resetContentOffset()
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::updateGiftTypeLabel()
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::setupForGuide()
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::hilightSelectedItem()
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::setUserInteractionEnabled(bool)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::initGiftTableView(engine::Node*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::addTradeAllMenu()
{
    NOT_BUILT_YET;
}
