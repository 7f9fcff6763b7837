#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::initInfoArray()
{
    NOT_BUILT_YET;
}

void HUDLayer::initCharmBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initDPBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initResortPointsBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::showLandscapeBar()
{
    NOT_BUILT_YET;
}

void HUDLayer::initBuddyExpsBar()
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getCloseReteNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::initCurrentAvatar()
{
    NOT_BUILT_YET;
}

void HUDLayer::updateExpBar(int)
{
    NOT_BUILT_YET;
}
