#include "Game/Fishing/Panels/CNetFishingNetRodTips.h"

#include "Engine/Platform/NotBuiltYet.h"

CNetFishingNetRodTips* CNetFishingNetRodTips::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CNetFishingNetRodTips::CNetFishingNetRodTips()
{
    NOT_BUILT_YET;
}

CNetFishingNetRodTips::~CNetFishingNetRodTips() = default;

bool CNetFishingNetRodTips::init()
{
    NOT_BUILT_YET;
    return false;
}

void CNetFishingNetRodTips::onEnter()
{
    NOT_BUILT_YET;
}

void CNetFishingNetRodTips::onExit()
{
    NOT_BUILT_YET;
}

bool CNetFishingNetRodTips::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CNetFishingNetRodTips::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CNetFishingNetRodTips::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CNetFishingNetRodTips::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

int CNetFishingNetRodTips::getTouchedItemID(engine::Touch*)
{
    NOT_BUILT_YET;
    return 0;
}

void CNetFishingNetRodTips::addIcon(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

void CNetFishingNetRodTips::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
