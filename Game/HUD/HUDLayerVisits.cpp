#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::setNeigborAvailableFertilizer()
{
    NOT_BUILT_YET;
}

int HUDLayer::canHelpNeighbor()
{
    NOT_BUILT_YET;
    return 0;
}

bool HUDLayer::removeFertilizer()
{
    NOT_BUILT_YET;
    return false;
}

void HUDLayer::neighborListButtonPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::backHomeButtonPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::backHomeFromNeighborOrFishing()
{
    NOT_BUILT_YET;
}

void HUDLayer::switchNeighorFarm(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::addUnfoldInfoBtnForFishingOrForNeighbor()
{
    NOT_BUILT_YET;
}

void HUDLayer::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

bool HUDLayer::initForVisit()
{
    NOT_BUILT_YET;
    return false;
}
