#include "Game/UI/Widget/IconNode.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/UI/Widget/IconData.h"

IconNode* IconNode::create(const engine::Size&)
{
    NOT_BUILT_YET;
    return nullptr;
}

IconNode::IconNode()
{
    NOT_BUILT_YET;
}

void IconNode::setIcon(const char*, int)
{
    NOT_BUILT_YET;
}

void IconNode::setIcon(IconType, int)
{
    NOT_BUILT_YET;
}

void IconNode::setIcon(const IconData*)
{
    NOT_BUILT_YET;
}

void IconNode::setIconPath(const char*)
{
    NOT_BUILT_YET;
}

void IconNode::setIconSpriteFrame(const char*)
{
    NOT_BUILT_YET;
}

void IconNode::clear()
{
    NOT_BUILT_YET;
}

engine::Sprite* IconNode::getIcon() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void IconNode::setScaleSprite(bool)
{
    NOT_BUILT_YET;
}

void IconNode::setGrayMode(bool)
{
    NOT_BUILT_YET;
}

void IconNode::setContentSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

void IconNode::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void IconNode::loadIcon()
{
    NOT_BUILT_YET;
}

void IconNode::addSprite(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void IconNode::setItemIcon(const char*)
{
    NOT_BUILT_YET;
}
