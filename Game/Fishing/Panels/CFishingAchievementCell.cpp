#include "Game/Fishing/Panels/CFishingAchievementCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CFishingAchievementCell* CFishingAchievementCell::create(engine::Node*, CFishingAchievementLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingAchievementCell::CFishingAchievementCell()
{
    NOT_BUILT_YET;
}

CFishingAchievementCell::~CFishingAchievementCell() = default;

void CFishingAchievementCell::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingAchievementCell::onExit()
{
    NOT_BUILT_YET;
}

void CFishingAchievementCell::setFishConfig(CFishConfig*, bool)
{
    NOT_BUILT_YET;
}

CFishConfig* CFishingAchievementCell::getFishConfig() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingAchievementCell::clearCell()
{
    NOT_BUILT_YET;
}

int CFishingAchievementCell::touchInCell(engine::Touch*)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Point CFishingAchievementCell::getTipDisplayPos(FISH_TIP_TYPE)
{
    NOT_BUILT_YET;
    return {};
}

bool CFishingAchievementCell::hasGotReward()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingAchievementCell::fishPanelStartTurn(bool)
{
    NOT_BUILT_YET;
}

void CFishingAchievementCell::getReward(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingAchievementCell::fishPanelMiddleTurn()
{
    NOT_BUILT_YET;
}

void CFishingAchievementCell::fishPanelEndTurn()
{
    NOT_BUILT_YET;
}

void CFishingAchievementCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
