/*
 * Runs NOT_BUILT_YET in each method and keeps no state. create() gives null without calling
 * init(), which itself reports false. The two questions about a touch, ccTouchBegan() and
 * isTouchInNode(), are answered with false wherever the touch is.
 */
#include "Game/UI/Guide/CFocusAreaBaseLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFocusAreaBaseLayer* CFocusAreaBaseLayer::create(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFocusAreaBaseLayer::init(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void CFocusAreaBaseLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFocusAreaBaseLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CFocusAreaBaseLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFocusAreaBaseLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFocusAreaBaseLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFocusAreaBaseLayer::showArrowAnimation(float)
{
    NOT_BUILT_YET;
}

bool CFocusAreaBaseLayer::isTouchInNode(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}
