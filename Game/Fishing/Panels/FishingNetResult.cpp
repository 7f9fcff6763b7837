#include "Game/Fishing/Panels/FishingNetResult.h"

#include "Engine/Platform/NotBuiltYet.h"

FishingNetResult* FishingNetResult::create(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FishingNetResult::FishingNetResult(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT_YET;
}

FishingNetResult::~FishingNetResult() = default;

bool FishingNetResult::init()
{
    NOT_BUILT_YET;
    return false;
}

void FishingNetResult::onEnter()
{
    NOT_BUILT_YET;
}

void FishingNetResult::onExit()
{
    NOT_BUILT_YET;
}

bool FishingNetResult::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void FishingNetResult::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FishingNetResult::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool FishingNetResult::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void FishingNetResult::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void FishingNetResult::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

int FishingNetResult::getFishSum() const
{
    NOT_BUILT_YET;
    return 0;
}

void FishingNetResult::changeNetFishCurrentStatus()
{
    NOT_BUILT_YET;
}

int FishingNetResult::getTouchedItemID(engine::Touch*)
{
    NOT_BUILT_YET;
    return 0;
}

void FishingNetResult::addFishGrid()
{
    NOT_BUILT_YET;
}

void FishingNetResult::addIcon(int, const char*)
{
    NOT_BUILT_YET;
}
