#include "Game/HUD/HUDLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

engine::Point HUDLayer::getExpPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getCharmPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getCoinPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getOPPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getRCImagePosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getOPImagePosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getGiftBoxPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getBarnPosition(bool)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getBackHomeBtnPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getRareSeedsBarnPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point HUDLayer::getSpecialBarnPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Sprite* HUDLayer::getGiftBoxIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* HUDLayer::getRareSeedsBarnSprite()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::barnHighlight()
{
    NOT_BUILT_YET;
}

void HUDLayer::giftBoxHighLight()
{
    NOT_BUILT_YET;
}

void HUDLayer::backHomeBtnHighLight()
{
    NOT_BUILT_YET;
}

void HUDLayer::playEffectSound(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

engine::MenuItem* HUDLayer::getBtnOnHud(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Point HUDLayer::getBtnPosition(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Node* HUDLayer::getChatBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool HUDLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void HUDLayer::update(float)
{
    NOT_BUILT_YET;
}

void HUDLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}
