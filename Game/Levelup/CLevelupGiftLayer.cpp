/*
 * Defines CLevelupGiftLayer's display, closing and reward queries, whose bodies run the
 * NOT_BUILT_YET marker. The back-button methods both answer false, and the reward count is 0.
 */
#include "Game/Levelup/CLevelupGiftLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns null without calling init(), so the pointer needs a test before use.
CLevelupGiftLayer* CLevelupGiftLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CLevelupGiftLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CLevelupGiftLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CLevelupGiftLayer::onExit()
{
    NOT_BUILT_YET;
}

void CLevelupGiftLayer::afterShow()
{
    NOT_BUILT_YET;
}

void CLevelupGiftLayer::close()
{
    NOT_BUILT_YET;
}

bool CLevelupGiftLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CLevelupGiftLayer::canRespondToBackBtnNow()
{
    NOT_BUILT_YET;
    return false;
}

int CLevelupGiftLayer::getLevelupRewardCount()
{
    NOT_BUILT_YET;
    return 0;
}

// The item is not dereferenced, so the id is 0 for a null pointer too.
int CLevelupGiftLayer::getProductId(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

bool CLevelupGiftLayer::isLimitedItem(int)
{
    NOT_BUILT_YET;
    return false;
}

void CLevelupGiftLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CLevelupGiftLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
