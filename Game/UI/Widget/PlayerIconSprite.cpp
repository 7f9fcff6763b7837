#include "Game/UI/Widget/PlayerIconSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

PlayerIconSprite* PlayerIconSprite::create(const char*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool PlayerIconSprite::initWithString(const char*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void PlayerIconSprite::setTargetSize(const engine::Size&)
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::internetImageFailed(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::onExit()
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::addToParent()
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::updateIconImage()
{
    NOT_BUILT_YET;
}

void PlayerIconSprite::loadIconCompleted(bool)
{
    NOT_BUILT_YET;
}
