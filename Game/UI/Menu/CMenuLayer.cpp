/*
 * Gives the menu layer's methods their bodies, which, apart from the defaulted destructor, each
 * consist of the NOT_BUILT_YET marker and, where a result is due, a neutral value after it. That
 * value is null for the layer and the scene, a default point for the neighbour's position, and
 * false for set-up, the back button, the start of a touch and the area check. Parameters stay
 * unnamed because no body reads them, and the methods share no state.
 */
#include "Game/UI/Menu/CMenuLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CMenuLayer* CMenuLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Scene* CMenuLayer::scene()
{
    NOT_BUILT_YET;
    return nullptr;
}

CMenuLayer::CMenuLayer()
{
    NOT_BUILT_YET;
}

CMenuLayer::~CMenuLayer() = default;

bool CMenuLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

engine::Point CMenuLayer::getNeighborButtonPos()
{
    NOT_BUILT_YET;
    return {};
}

void CMenuLayer::close()
{
    NOT_BUILT_YET;
}

void CMenuLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CMenuLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CMenuLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CMenuLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CMenuLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMenuLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMenuLayer::itemScaleFunc(engine::Node*)
{
    NOT_BUILT_YET;
}

void CMenuLayer::addItemContent(int)
{
    NOT_BUILT_YET;
}

void CMenuLayer::addItemBtn(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

void CMenuLayer::addDiscountLabel()
{
    NOT_BUILT_YET;
}

bool CMenuLayer::checkInItemArea(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CMenuLayer::gotoLayers(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMenuLayer::gotoRCPromotion(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMenuLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
