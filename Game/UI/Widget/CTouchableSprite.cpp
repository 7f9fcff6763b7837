#include "Game/UI/Widget/CTouchableSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

CTouchableSprite* CTouchableSprite::create(const char*, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CTouchableSprite* CTouchableSprite::createWithSpriteFrameNameEx(const char*, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTouchableSprite::setDisplayStringByStoreId(int)
{
    NOT_BUILT_YET;
}

void CTouchableSprite::setStringDisplayLayer(engine::Layer*)
{
    NOT_BUILT_YET;
}

void CTouchableSprite::setScale(float)
{
    NOT_BUILT_YET;
}

void CTouchableSprite::onEnter()
{
    NOT_BUILT_YET;
}

void CTouchableSprite::onExit()
{
    NOT_BUILT_YET;
}

bool CTouchableSprite::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CTouchableSprite::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTouchableSprite::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CTouchableSprite::isTouchInSprite(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CTouchableSprite::enlargeSprite()
{
    NOT_BUILT_YET;
}

void CTouchableSprite::recoverSprite()
{
    NOT_BUILT_YET;
}

void CTouchableSprite::showText()
{
    NOT_BUILT_YET;
}
