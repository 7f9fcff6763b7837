/*
 * Defines the layer for a dropped item, with three ways to create it and two ways to give it a
 * picture. Each create() returns null, so callers must check before they set the z-order or count.
 */
#include "Game/RandomDrop/SurpriseDropLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

SurpriseDropLayer* SurpriseDropLayer::create(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

SurpriseDropLayer* SurpriseDropLayer::create(int, int, const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

SurpriseDropLayer* SurpriseDropLayer::create(int, const engine::Point&, engine::CallFunction*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SurpriseDropLayer::SurpriseDropLayer()
{
    NOT_BUILT_YET;
}

SurpriseDropLayer::~SurpriseDropLayer() = default;

void SurpriseDropLayer::onEnter()
{
    NOT_BUILT_YET;
}

void SurpriseDropLayer::onExit()
{
    NOT_BUILT_YET;
}

bool SurpriseDropLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SurpriseDropLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SurpriseDropLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Overloads matter here: setSprite(0) picks this one as a drop index, while setSprite(nullptr)
// picks the sprite version.
void SurpriseDropLayer::setSprite(int)
{
    NOT_BUILT_YET;
}

void SurpriseDropLayer::setSprite(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void SurpriseDropLayer::fadeOut()
{
    NOT_BUILT_YET;
}
