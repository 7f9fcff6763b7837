/*
 * Covers the gift box screen's creation, its enter and exit events, its menu tabs and the getters
 * for its parts. The factories and getters give null, the handler lookups give empty handlers, and
 * init and respondToBackBtn give false. The class's search and text field methods are defined in
 * CGiftBoxFreeGiftLayerSearch.cpp.
 */
#include "Game/GiftBoxLayers/CGiftBoxFreeGiftLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGiftBoxFreeGiftLayer::CGiftBoxFreeGiftLayer()
{
    NOT_BUILT_YET;
}

// Defaulted here rather than in the header, so the members' destructors are called from this file
// and their full types are needed only here.
CGiftBoxFreeGiftLayer::~CGiftBoxFreeGiftLayer() = default;

// Shares its parameter list, an int and an AreaBase pointer, with scene and init. A change to one
// usually concerns all three.
CGiftBoxFreeGiftLayer* CGiftBoxFreeGiftLayer::createBox(int, AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CGiftBoxFreeGiftLayer* CGiftBoxFreeGiftLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns an engine::Scene, not the layer itself, and it is null, so test it before showing it.
engine::Scene* CGiftBoxFreeGiftLayer::scene(int, AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGiftBoxFreeGiftLayer::close()
{
    NOT_BUILT_YET;
}

bool CGiftBoxFreeGiftLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The menu and control lookups take the same arguments but return different handler types, so
// neither can stand in for the other. The braces give a value-initialised handler.
engine::MenuHandler CGiftBoxFreeGiftLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CGiftBoxFreeGiftLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CGiftBoxFreeGiftLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::onExit()
{
    NOT_BUILT_YET;
}

// A null result means there is no view to forward to, so callers must test it before calling into
// CGiftBoxLayerImp.
CGiftBoxLayerImp* CGiftBoxFreeGiftLayer::getGiftBoxView()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CGiftBoxFreeGiftLayer::getLayerMenu()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CGiftBoxFreeGiftLayer::getGiftListViewNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CGiftBoxFreeGiftLayer::getGiftTypeDescNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CGiftBoxFreeGiftLayer::getCloseMenuItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns the handler by value, so the caller holds its own object and not a reference into this
// layer.
engine::MenuHandler CGiftBoxFreeGiftLayer::getMenuHandler()
{
    NOT_BUILT_YET;
    return {};
}

void CGiftBoxFreeGiftLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::showAllGift()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::setMenuTab()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::selectMenuTab()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::initNewGiftTip()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop()
{
    NOT_BUILT_YET;
}

void CGiftBoxFreeGiftLayer::waitClose()
{
    NOT_BUILT_YET;
}

bool CGiftBoxFreeGiftLayer::init(int, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}
