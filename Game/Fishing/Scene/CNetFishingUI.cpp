#include "Game/Fishing/Scene/CNetFishingUI.h"

#include "Engine/Platform/NotBuiltYet.h"

CNetFishingUI* CNetFishingUI::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CNetFishingUI::init()
{
    NOT_BUILT_YET;
    return false;
}

void CNetFishingUI::onEnter()
{
    NOT_BUILT_YET;
}

void CNetFishingUI::onExit()
{
    NOT_BUILT_YET;
}

bool CNetFishingUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CNetFishingUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CNetFishingUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CNetFishingUI::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CNetFishingUI::throwNet()
{
    NOT_BUILT_YET;
}

void CNetFishingUI::exit()
{
    NOT_BUILT_YET;
}
