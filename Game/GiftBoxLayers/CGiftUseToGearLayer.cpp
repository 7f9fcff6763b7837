/*
 * Covers the layer for choosing an object to use a gift on: its creation and list, its scrolling
 * and touch callbacks, and its menu. The factory and createCell give null, while init,
 * isScrollMoved and ccTouchBegan give false.
 */
#include "Game/GiftBoxLayers/CGiftUseToGearLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Takes no arguments, so it receives neither a gift nor a target.
CGiftUseToGearLayer* CGiftUseToGearLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Defaulted here so that the members' full types are needed in this file and not by every user of
// the header.
CGiftUseToGearLayer::~CGiftUseToGearLayer() = default;

bool CGiftUseToGearLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGiftUseToGearLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::fillGearList()
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::fillTable()
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::close()
{
    NOT_BUILT_YET;
}

// The three strings share a type, so the compiler cannot detect a changed order.
void CGiftUseToGearLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::onExit()
{
    NOT_BUILT_YET;
}

// The result is false, which in cocos2d's convention means this layer does not claim the touch, so
// the move, end and cancel calls below do not follow from it.
bool CGiftUseToGearLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftUseToGearLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::setTitle(const char*)
{
    NOT_BUILT_YET;
}

void CGiftUseToGearLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CGiftUseToGearLayer::isScrollMoved()
{
    NOT_BUILT_YET;
    return false;
}

// Takes the AreaBase itself, not an index or an id, and gives null, so callers must test the node
// before adding it.
engine::Node* CGiftUseToGearLayer::createCell(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}
