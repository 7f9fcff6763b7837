/*
 * The clean-decoration bar answers its scene, menu and drawing calls with the NOT_BUILT_YET marker
 * alone. Only isPanelClicked has a result, and it is false for any touch.
 */
#include "Game/UI/InfoBar/CCleanDecoBar.h"

#include "Engine/Platform/NotBuiltYet.h"

CCleanDecoBar::~CCleanDecoBar() = default;

void CCleanDecoBar::onEnter()
{
    NOT_BUILT_YET;
}

void CCleanDecoBar::onExit()
{
    NOT_BUILT_YET;
}

bool CCleanDecoBar::isPanelClicked(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CCleanDecoBar::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CCleanDecoBar::addMenuItem(engine::MenuHandler, const char*)
{
    NOT_BUILT_YET;
}

void CCleanDecoBar::addIcon()
{
    NOT_BUILT_YET;
}

void CCleanDecoBar::addLabel()
{
    NOT_BUILT_YET;
}

void CCleanDecoBar::initVal()
{
    NOT_BUILT_YET;
}

void CCleanDecoBar::updateNum()
{
    NOT_BUILT_YET;
}
