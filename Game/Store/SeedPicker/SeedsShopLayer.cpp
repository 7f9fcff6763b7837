/*
 * Runs NOT_BUILT_YET for the panel's touches, sliding, seed lists and page number. create() then
 * gives null, and init() and ccTouchBegan() false. The panel's flags keep the values from the
 * header until setIsActive() changes the one it sets.
 */
#include "Game/Store/SeedPicker/SeedsShopLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

SeedsShopLayer* SeedsShopLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// No initialiser list is needed for the flags: moved, moving and active all start false in the
// header.
SeedsShopLayer::SeedsShopLayer()
{
    NOT_BUILT_YET;
}

SeedsShopLayer::~SeedsShopLayer() = default;

bool SeedsShopLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void SeedsShopLayer::onEnter()
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::onExit()
{
    NOT_BUILT_YET;
}

bool SeedsShopLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SeedsShopLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Nothing here changes m_isMenuMoved, so getIsMenuMoved() gives the same answer before and after
// the call.
void SeedsShopLayer::moveMenu(bool, bool, bool)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::reactAtOffset(float)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::initSeedsData(bool)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::initRareSeedsData()
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::unlockSeeds()
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::sortSeeds(engine::Array*)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::addIndicator()
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::addNum()
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::setNumByIndex(int)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::setNumByRatio(float)
{
    NOT_BUILT_YET;
}

void SeedsShopLayer::finishedMove()
{
    NOT_BUILT_YET;
}
