/*
 * Covers the layer for setting up a batch: the count, the slider, the time and cost labels and the
 * start. Input arrives through touches and button callbacks, and the update methods are there for
 * the display. The bodies hold NOT_BUILT_YET, so they do not call each other, the chosen count is
 * not kept, and the methods with a result return false.
 */
#include "Game/BatchProduction/CBatchProducingSetupLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The producer is given once, at construction, and the parameter is unnamed, so the pointer is
// neither kept nor checked for null.
CBatchProducingSetupLayer::CBatchProducingSetupLayer(AreaBase*)
{
    NOT_BUILT_YET;
}

// Has no steps of its own. The members are destroyed in this source.
CBatchProducingSetupLayer::~CBatchProducingSetupLayer() = default;

bool CBatchProducingSetupLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingSetupLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::onExit()
{
    NOT_BUILT_YET;
}

// False leaves the touch to other layers, and under cocos2d rules the two handlers below stay
// silent for it.
bool CBatchProducingSetupLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingSetupLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The back button is not taken, so the caller may handle it in its own way.
bool CBatchProducingSetupLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingSetupLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::onBatchAdd(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::onBatchDeduct(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::chooseProductCount()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateUI()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateSlider()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateBatchBtn()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateForProduceNumChange()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateTimeLabel()
{
    NOT_BUILT_YET;
}

void CBatchProducingSetupLayer::updateOpCostLabel()
{
    NOT_BUILT_YET;
}

// False means that no batch began, so a caller must not close the layer as if it had succeeded.
bool CBatchProducingSetupLayer::startBatchProducing()
{
    NOT_BUILT_YET;
    return false;
}

// Only a query: it takes no materials. False here goes together with the false from
// startBatchProducing.
bool CBatchProducingSetupLayer::checkMaterialsEnough()
{
    NOT_BUILT_YET;
    return false;
}
