/*
 * Defines the tips layer of the token store, with its mask, panel, menu and token icon and
 * description. The setup steps that have a result each return false, and init does so without
 * calling them, so they place no order on one another here. The menu and animation callbacks
 * change no state.
 */
#include "Game/Store/TokenStore/CMysteryShopTipsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CMysteryShopTipsLayer::CMysteryShopTipsLayer()
{
    NOT_BUILT_YET;
}

CMysteryShopTipsLayer::~CMysteryShopTipsLayer() = default;

bool CMysteryShopTipsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryShopTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CMysteryShopTipsLayer::onExit()
{
    NOT_BUILT_YET;
}

void CMysteryShopTipsLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMysteryShopTipsLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CMysteryShopTipsLayer::initMask()
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryShopTipsLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryShopTipsLayer::initMenu(float)
{
    NOT_BUILT_YET;
}

bool CMysteryShopTipsLayer::initTokenIconAndDesc()
{
    NOT_BUILT_YET;
    return false;
}

// False for every pair of numbers, with no icon created, so a caller that sums up the results of
// several icons gets a failure from the first one.
bool CMysteryShopTipsLayer::addTokenIcon(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryShopTipsLayer::addTokenDesc(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}
