/*
 * Offers two ways to ask for snow, by mode or by picture names, and both give null. The set-up
 * steps init() and loadSprites() answer false. m_flakes stays empty and m_isEnabled stays false,
 * so isEnable() answers false whatever setEnable() or setSnowEnable() was told.
 */
#include "Game/Fx/Ambient/FxSnowLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

FxSnowLayer* FxSnowLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The argument type picks the overload: a list of names comes here, an int goes to the one above.
FxSnowLayer* FxSnowLayer::create(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FxSnowLayer::FxSnowLayer()
{
    NOT_BUILT_YET;
}

FxSnowLayer::~FxSnowLayer() = default;

void FxSnowLayer::startSnow()
{
    NOT_BUILT_YET;
}

void FxSnowLayer::setEnable(bool)
{
    NOT_BUILT_YET;
}

void FxSnowLayer::removeAll()
{
    NOT_BUILT_YET;
}

void FxSnowLayer::refresh()
{
    NOT_BUILT_YET;
}

void FxSnowLayer::onEnter()
{
    NOT_BUILT_YET;
}

void FxSnowLayer::onExit()
{
    NOT_BUILT_YET;
}

// False leaves the touch unclaimed. By the usual ccTouch convention the moved, ended and cancelled
// calls then do not follow for it.
bool FxSnowLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void FxSnowLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FxSnowLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FxSnowLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// An overload beside the inherited init(), not an override. The using declaration in the header
// keeps the base version visible, which this one would otherwise hide.
bool FxSnowLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void FxSnowLayer::setSnowSprites(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

bool FxSnowLayer::loadSprites()
{
    NOT_BUILT_YET;
    return false;
}

void FxSnowLayer::initSprites()
{
    NOT_BUILT_YET;
}

void FxSnowLayer::resetPosition(engine::Sprite*, int, float, float)
{
    NOT_BUILT_YET;
}

void FxSnowLayer::snowSpriteReset(engine::Object*)
{
    NOT_BUILT_YET;
}

// The result is 0, as with the three layer scales below, so none of them may be used as a divisor.
float FxSnowLayer::getSpScale(engine::Node*)
{
    NOT_BUILT_YET;
    return 0;
}

float FxSnowLayer::getZoomLayerScale()
{
    NOT_BUILT_YET;
    return 0;
}

float FxSnowLayer::getMinLayerScale()
{
    NOT_BUILT_YET;
    return 0;
}

float FxSnowLayer::getMaxLayerScale()
{
    NOT_BUILT_YET;
    return 0;
}

void FxSnowLayer::setSnowEnable(bool)
{
    NOT_BUILT_YET;
}
