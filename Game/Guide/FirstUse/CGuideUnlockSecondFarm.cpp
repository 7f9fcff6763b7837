/*
 * Holds the bodies of CGuideUnlockSecondFarm, which run NOT_BUILT_YET, apart from the defaulted
 * destructor. create() gives null, and the methods with a bool result answer false.
 */
#include "Game/Guide/FirstUse/CGuideUnlockSecondFarm.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideUnlockSecondFarm* CGuideUnlockSecondFarm::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideUnlockSecondFarm::CGuideUnlockSecondFarm()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the header, where LightSpot and CGuideIntroductionLayer are only
// forward-declared.
CGuideUnlockSecondFarm::~CGuideUnlockSecondFarm() = default;

bool CGuideUnlockSecondFarm::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUnlockSecondFarm::guideButtonPressed()
{
    NOT_BUILT_YET;
}

void CGuideUnlockSecondFarm::showLightPot(const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CGuideUnlockSecondFarm::initIntroduceLayer(const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CGuideUnlockSecondFarm::lightSpotContaintTouch(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUnlockSecondFarm::light()
{
    NOT_BUILT_YET;
}

void CGuideUnlockSecondFarm::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideUnlockSecondFarm::onExit()
{
    NOT_BUILT_YET;
}

// By the Cocos2d convention for targeted touches, false leaves the touch unclaimed, so its move
// and end are not sent here.
bool CGuideUnlockSecondFarm::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideUnlockSecondFarm::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGuideUnlockSecondFarm::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
