/*
 * Holds the method bodies of CGuideTipLayer; each one except the defaulted destructor runs
 * NOT_BUILT_YET and leaves its arguments unread. No order of calls matters among them, and they
 * share no state.
 */
#include "Game/Guide/CGuideTipLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Gives null, so a caller has to test the pointer before it sets a tip or adds the layer.
CGuideTipLayer* CGuideTipLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideTipLayer::~CGuideTipLayer() = default;

bool CGuideTipLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideTipLayer::setTip(const char*, bool)
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::setTipWhenNoGuide(const char*, bool)
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::setFlipX(bool)
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::setAutoClose(float)
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::prepareToClose()
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::adjustPosition()
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::adjustPositionToBottom()
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::setTipPositionY(float)
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::close()
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CGuideTipLayer::addPanel()
{
    NOT_BUILT_YET;
}
