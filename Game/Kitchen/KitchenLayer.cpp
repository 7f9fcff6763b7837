/*
 * Defines KitchenLayer's life cycle, touch, panel-switching and panel-geometry methods, whose
 * bodies run the NOT_BUILT_YET marker. Where a result is due it is fixed: null, false, 0 or a
 * default-built value. The methods do not call each other, so opening, showing and closing a
 * cooking layer stay separate steps.
 */
#include "Game/Kitchen/KitchenLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Returns null without calling init(), so a caller has to test the pointer before using the layer.
KitchenLayer* KitchenLayer::create(int, int, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

KitchenLayer::KitchenLayer()
{
    NOT_BUILT_YET;
}

// Defaulted outside the class, so the code that destroys the members is generated here and not in
// each file that includes the header.
KitchenLayer::~KitchenLayer() = default;

bool KitchenLayer::init(int, int, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenLayer::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenLayer::onExit()
{
    NOT_BUILT_YET;
}

bool KitchenLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenLayer::close()
{
    NOT_BUILT_YET;
}

bool KitchenLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The braces build an empty handler for any selector name; a caller should test it before invoking
// it.
engine::MenuHandler KitchenLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler KitchenLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void KitchenLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenLayer::openCookingLayer(int)
{
    NOT_BUILT_YET;
}

void KitchenLayer::openCookBookLayer(int, bool)
{
    NOT_BUILT_YET;
}

void KitchenLayer::showCookingLayer(int, bool)
{
    NOT_BUILT_YET;
}

void KitchenLayer::closeCookingLayer(int)
{
    NOT_BUILT_YET;
}

void KitchenLayer::layerAction(engine::Node*, KitchenLayer::PanelMove, bool, bool)
{
    NOT_BUILT_YET;
}

void KitchenLayer::dragLayers(float)
{
    NOT_BUILT_YET;
}

// Returned by value, which needs the complete type and not just a forward declaration, as does the
// point below.
engine::Size KitchenLayer::getPanelSize()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point KitchenLayer::getPanelLeftBoundPos()
{
    NOT_BUILT_YET;
    return {};
}

// The scale is 0, so a length multiplied by it collapses to 0, and it must not be used as a
// divisor.
float KitchenLayer::getPanelScale()
{
    NOT_BUILT_YET;
    return 0;
}

void KitchenLayer::disableTouchAndSchedule()
{
    NOT_BUILT_YET;
}

void KitchenLayer::enableTouch(float)
{
    NOT_BUILT_YET;
}

void KitchenLayer::showFavoriteGuide()
{
    NOT_BUILT_YET;
}

void KitchenLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void KitchenLayer::checkLimitedProducts(float)
{
    NOT_BUILT_YET;
}

void KitchenLayer::onRewardWindowShown(engine::Layer*, bool)
{
    NOT_BUILT_YET;
}
