/*
 * Each callback of the share window runs the NOT_BUILT_YET macro and reads neither its arguments
 * nor a member; ccTouchBegan then answers false, so it reports the touch as not taken.
 */
#include "Game/ScreenShot/WechatShareWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

WechatShareWindow::WechatShareWindow(const char*, WechatWindowDelegate*)
{
    NOT_BUILT_YET;
}

WechatShareWindow::~WechatShareWindow() = default;

void WechatShareWindow::onEnter()
{
    NOT_BUILT_YET;
}

void WechatShareWindow::onExit()
{
    NOT_BUILT_YET;
}

bool WechatShareWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void WechatShareWindow::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void WechatShareWindow::clickedButtonAtAtIndex(int)
{
    NOT_BUILT_YET;
}

void WechatShareWindow::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
