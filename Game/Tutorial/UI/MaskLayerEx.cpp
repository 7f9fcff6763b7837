/*
 * Each member runs only the NOT_BUILT_YET marker. Holes and rectangles passed in are not stored,
 * so the getters return empty vectors, also after an add.
 */
#include "Game/Tutorial/UI/MaskLayerEx.h"

#include "Engine/Platform/NotBuiltYet.h"

void MaskLayerEx::addHole(const MaskLayerEx::Hole&, bool)
{
    NOT_BUILT_YET;
}

void MaskLayerEx::addRect(const MaskLayerEx::Rect&, bool)
{
    NOT_BUILT_YET;
}

// Returns a vector by value, as getRects() does: changing the result does not change the layer.
std::vector<MaskLayerEx::Hole> MaskLayerEx::getHoles(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::vector<MaskLayerEx::Rect> MaskLayerEx::getRects(bool) const
{
    NOT_BUILT_YET;
    return {};
}

void MaskLayerEx::removeHole(int, bool)
{
    NOT_BUILT_YET;
}

void MaskLayerEx::removeRect(int, bool)
{
    NOT_BUILT_YET;
}

void MaskLayerEx::clearHoles()
{
    NOT_BUILT_YET;
}

void MaskLayerEx::clearRects()
{
    NOT_BUILT_YET;
}

void MaskLayerEx::setColor(const engine::Color4B&)
{
    NOT_BUILT_YET;
}

bool MaskLayerEx::init()
{
    NOT_BUILT_YET;
    return false;
}

void MaskLayerEx::onEnter()
{
    NOT_BUILT_YET;
}

void MaskLayerEx::onExit()
{
    NOT_BUILT_YET;
}

// Returns false for each touch, so the layer claims none.
bool MaskLayerEx::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MaskLayerEx::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MaskLayerEx::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
