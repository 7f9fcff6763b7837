#include "Game/HUD/HUDLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::foldButtons(int, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::resetToolsPosition()
{
    NOT_BUILT_YET;
}

void HUDLayer::finishedFold(engine::Node*)
{
    NOT_BUILT_YET;
}

void HUDLayer::finishedShow()
{
    NOT_BUILT_YET;
}

void HUDLayer::focusPlowMenu(float)
{
    NOT_BUILT_YET;
}

void HUDLayer::resetMenuFold()
{
    NOT_BUILT_YET;
}

bool HUDLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::moveMenu(bool, bool, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::finishedMove()
{
    NOT_BUILT_YET;
}

void HUDLayer::hideExtraMenus()
{
    NOT_BUILT_YET;
}

void HUDLayer::showExtraMenus()
{
    NOT_BUILT_YET;
}

void HUDLayer::hideMenus()
{
    NOT_BUILT_YET;
}

void HUDLayer::setMenuVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::setTaskExpand(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateToolsBtn(int)
{
    NOT_BUILT_YET;
}

bool HUDLayer::setRedPointOnMenu(engine::MenuItemSprite*, bool, int)
{
    NOT_BUILT_YET;
    return false;
}

bool HUDLayer::setLockIconOnMenuItem(engine::MenuItemSprite*, bool, int)
{
    NOT_BUILT_YET;
    return false;
}

engine::Point HUDLayer::getPlowBtnUnfoldedPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getMoveBtnPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getSellBtnPosition()
{
    NOT_BUILT_YET;
    return {};
}

void HUDLayer::showHelpBtnInEditMode(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::afterTransparentBtnShow()
{
    NOT_BUILT_YET;
}

void HUDLayer::onHelpBtnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
