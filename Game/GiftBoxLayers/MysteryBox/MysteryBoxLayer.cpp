/*
 * Covers the steps of the mystery box layer, from loading its layout through the opening and the
 * reward to the closing. The bodies run the NOT_BUILT_YET macro and do not call each other, so
 * calling one step does not lead on to the next. Where a result is due it is null or false.
 */
#include "Game/GiftBoxLayers/MysteryBox/MysteryBoxLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/UI/Widget/IconData.h"

MysteryBoxLayer::MysteryBoxLayer()
{
    NOT_BUILT_YET;
}

// The clean-up is left to the destructors of the members and the base classes.
MysteryBoxLayer::~MysteryBoxLayer() = default;

// Null for any number, so a caller must test the result before adding it to a scene.
MysteryBoxLayer* MysteryBoxLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MysteryBoxLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void MysteryBoxLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool MysteryBoxLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void MysteryBoxLayer::onEnter()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::onExit()
{
    NOT_BUILT_YET;
}

bool MysteryBoxLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MysteryBoxLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The answer is false on each call.
bool MysteryBoxLayer::loadCCBI()
{
    NOT_BUILT_YET;
    return false;
}

void MysteryBoxLayer::addRotateSprite()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::addSunSprite()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::addLight()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::addOpenMBox()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::setUpOpenMbox(const char*)
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::addRewardSprite()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::createRewardIcon()
{
    NOT_BUILT_YET;
}

// Null for each IconType, so the result must be checked before it goes into a label.
engine::String* MysteryBoxLayer::createTypeStrForDesc(IconType)
{
    NOT_BUILT_YET;
    return nullptr;
}

void MysteryBoxLayer::rewardAppear()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::addDesc()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::descLabelAction(engine::Node*)
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::touchLayer()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::RCorItemAction()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::flyExplosion()
{
    NOT_BUILT_YET;
}

void MysteryBoxLayer::closeBox()
{
    NOT_BUILT_YET;
}
