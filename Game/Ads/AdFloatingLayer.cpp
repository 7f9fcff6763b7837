/*
 * Implements the floating balloon: static methods create, add and dismiss it, and the instance
 * methods move it, test touches and remove it. Creation gives null, initialisation and the hit
 * tests give false, and no balloon is put into the scene. The public counter countRCBalloonAppear
 * keeps its starting value of 0 as far as these methods go.
 */
#include "Game/Ads/AdFloatingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

AdFloatingLayer* AdFloatingLayer::create(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns nothing, so a caller cannot tell from the call whether a balloon was added.
void AdFloatingLayer::addAdFloatingLayer(bool)
{
    NOT_BUILT_YET;
}

// Static, so it acts without a balloon at hand, while removeLayer belongs to one particular
// instance.
void AdFloatingLayer::dismiss()
{
    NOT_BUILT_YET;
}

engine::Node* AdFloatingLayer::getPanZoomLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Stands beside the inherited init, which the header keeps visible with a using declaration. Only
// a call with an argument ends up here.
bool AdFloatingLayer::init(bool)
{
    NOT_BUILT_YET;
    return false;
}

void AdFloatingLayer::update(float)
{
    NOT_BUILT_YET;
}

void AdFloatingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void AdFloatingLayer::onExit()
{
    NOT_BUILT_YET;
}

bool AdFloatingLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void AdFloatingLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AdFloatingLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AdFloatingLayer::loadSpine()
{
    NOT_BUILT_YET;
}

bool AdFloatingLayer::isTouchInSprite(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool AdFloatingLayer::isTouchInSpine(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void AdFloatingLayer::showAdInfo()
{
    NOT_BUILT_YET;
}

void AdFloatingLayer::removeLayer()
{
    NOT_BUILT_YET;
}

// An override, so the base class can reach this answer as well; false means the balloon is still
// within bounds.
bool AdFloatingLayer::isOutOfBounds()
{
    NOT_BUILT_YET;
    return false;
}
