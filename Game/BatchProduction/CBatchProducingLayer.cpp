/*
 * Covers the drawer's static entry points, its life cycle and the refreshing of cells, labels and
 * buttons. The static methods work without an object at hand, while the rest belong to one layer.
 * NOT_BUILT_YET stands for the work, so show and hide leave m_isShowing alone and no timer is
 * started. Touch and focus handling is defined in CBatchProducingLayerTouch.cpp.
 */
#include "Game/BatchProduction/CBatchProducingLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Gives nullptr, which a caller has to expect: the drawer does not exist at all times.
CBatchProducingLayer* CBatchProducingLayer::getInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns nullptr as well, so do not add the result to a parent without a check.
CBatchProducingLayer* CBatchProducingLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CBatchProducingLayer::show()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::restore()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::hide()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::updateUIOnLevelup()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::onBatchProducibleTapped(AreaBase*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::onBatchProducibleStored(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::onBatchProducibleMovingOutFromWarehouse(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::showLevelupLayer()
{
    NOT_BUILT_YET;
}

CBatchProducingLayer::CBatchProducingLayer()
{
    NOT_BUILT_YET;
}

// Defaulted and without steps of its own, so it stops no timer explicitly.
CBatchProducingLayer::~CBatchProducingLayer() = default;

bool CBatchProducingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::onExit()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::reloadCell()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::batchProducingSchedule(bool)
{
    NOT_BUILT_YET;
}

// The float has no name and is ignored, so a direct call and a timed one do the same.
void CBatchProducingLayer::updateCells(float)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::onBatchProducingStarted(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::removeState()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::tryQuickFinishState()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::updateLightningBtn()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::updateIndicator(int)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::updateCapacityLabel()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::updateTimeLabel(float)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::disableAllUI()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::enableAllUI(float)
{
    NOT_BUILT_YET;
}

// Returns a default Point by value, for which Geometry.h must be included.
engine::Point CBatchProducingLayer::getLevelupPosition()
{
    NOT_BUILT_YET;
    return {};
}
