#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::setup(engine::MenuItemSprite*, const char*, bool, float, float)
{
    NOT_BUILT_YET;
}

void HUDLayer::setup(engine::MenuItemSprite*, engine::Node*, float, float)
{
    NOT_BUILT_YET;
}

void HUDLayer::unsetup(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

HUDLayer::PressFeedback* HUDLayer::getMenuItemUserArg(engine::MenuItemSprite*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::onSelected(void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::onUnselected(void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::onRemoved(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::clear()
{
    NOT_BUILT_YET;
}

void HUDLayer::selAnimation(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

void HUDLayer::unselAnimation(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

void HUDLayer::selTransparentBtn(void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::unselTransparentBtn(void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::addNormalImage(engine::MenuItemSprite*)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateMenuSprite(int, const std::string&)
{
    NOT_BUILT_YET;
}

bool HUDLayer::setupBarnBtn()
{
    NOT_BUILT_YET;
    return false;
}
