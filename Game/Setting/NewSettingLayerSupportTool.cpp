/*
 * Touch and support-menu entry points of the settings panel; each runs NOT_BUILT_YET, and
 * ccTouchBegan then returns false, claiming no touch.
 */
#include "Game/Setting/NewSettingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool NewSettingLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void NewSettingLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NewSettingLayer::showCSPanel()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onCSMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
