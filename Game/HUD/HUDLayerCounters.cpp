#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

void HUDLayer::initExpsBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initCoinBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initRCBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::onTcUnlocked()
{
    NOT_BUILT_YET;
}

void HUDLayer::refreshInfoBars()
{
    NOT_BUILT_YET;
}

bool HUDLayer::addInfoBar(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::showDisPlayInfoBar(USER_PROPERTY_TYPE)
{
    NOT_BUILT_YET;
}

void HUDLayer::foldInfoGroup()
{
    NOT_BUILT_YET;
}

void HUDLayer::foldCurrencyGroup()
{
    NOT_BUILT_YET;
}

void HUDLayer::onInfoBarGroupUnfolded(CInfoBarGroup*, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::showHUDBar(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::isTouchHUDBar(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::infoAnimationOver(engine::Node*, void*)
{
    NOT_BUILT_YET;
}

void HUDLayer::charmPosintGuide()
{
    NOT_BUILT_YET;
}

void HUDLayer::removeStatusUI()
{
    NOT_BUILT_YET;
}

void HUDLayer::resetCloseRateVisible()
{
    NOT_BUILT_YET;
}

void HUDLayer::initCleanDecoBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::intBuddyFertiBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initBuddyCleanDecoBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initFriendTreeBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initKitchenActivityBar()
{
    NOT_BUILT_YET;
}
