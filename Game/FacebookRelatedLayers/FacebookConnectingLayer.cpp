/*
 * Defines the panel for the time of connecting. Apart from the defaulted destructor, its methods
 * run the NOT_BUILT_YET marker, with null from create() and false from init().
 */
#include "Game/FacebookRelatedLayers/FacebookConnectingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

FacebookConnectingLayer* FacebookConnectingLayer::create()
{
    NOT_BUILT_YET;
    // Callers have to test for null before they show the panel.
    return nullptr;
}

FacebookConnectingLayer::FacebookConnectingLayer()
{
    NOT_BUILT_YET;
}

FacebookConnectingLayer::~FacebookConnectingLayer() = default;

bool FacebookConnectingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void FacebookConnectingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void FacebookConnectingLayer::hideCloseButton()
{
    NOT_BUILT_YET;
}

void FacebookConnectingLayer::showCloseButton()
{
    NOT_BUILT_YET;
}

void FacebookConnectingLayer::updateContent(bool)
{
    NOT_BUILT_YET;
}

void FacebookConnectingLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void FacebookConnectingLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
