#include "Game/UI/Widget/MenuItemLabelImage.h"

#include "Engine/Platform/NotBuiltYet.h"

MenuItemLabelImage* MenuItemLabelImage::create(const char*, const char*, float, engine::Node*, engine::Node*,
                                               engine::Node*, engine::MenuHandler, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MenuItemLabelImage* MenuItemLabelImage::create(const char*, const char*, float, engine::Node*, engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MenuItemLabelImage* MenuItemLabelImage::create(const char*, const char*, float, engine::Node*, engine::Node*,
                                               engine::MenuHandler, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MenuItemLabelImage::initFromNormalSprite(const char*, const char*, float, engine::Node*, engine::Node*,
                                              engine::Node*, engine::MenuHandler, int)
{
    NOT_BUILT_YET;
    return false;
}

engine::Label* MenuItemLabelImage::getLabel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MenuItemLabelImage::setTextString(const char*, float)
{
    NOT_BUILT_YET;
}

void MenuItemLabelImage::setTextString(const char*, const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void MenuItemLabelImage::setTextColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void MenuItemLabelImage::updateSelectedFrame(bool)
{
    NOT_BUILT_YET;
}

void MenuItemLabelImage::selected()
{
    NOT_BUILT_YET;
}

void MenuItemLabelImage::unselected()
{
    NOT_BUILT_YET;
}
