/*
 * Holds the bodies of CGuideUnlockWharfLayer, each of which runs NOT_BUILT_YET. create() gives
 * null, so a caller tests it before queueing the layer.
 */
#include "Game/Guide/FirstUse/CGuideUnlockWharfLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideUnlockWharfLayer* CGuideUnlockWharfLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideUnlockWharfLayer::CGuideUnlockWharfLayer()
{
    NOT_BUILT_YET;
}

bool CGuideUnlockWharfLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUnlockWharfLayer::light()
{
    NOT_BUILT_YET;
}

bool CGuideUnlockWharfLayer::lightSpotContaintTouch(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUnlockWharfLayer::fireWork()
{
    NOT_BUILT_YET;
}

void CGuideUnlockWharfLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideUnlockWharfLayer::onExit()
{
    NOT_BUILT_YET;
}

// False means, in the Cocos2d touch convention, that the layer does not claim the touch and gets
// no move or end for it.
bool CGuideUnlockWharfLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUnlockWharfLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGuideUnlockWharfLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
