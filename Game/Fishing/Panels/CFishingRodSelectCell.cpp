#include "Game/Fishing/Panels/CFishingRodSelectCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CFishingRodSelectCell* CFishingRodSelectCell::create(StoreData*, CFishingRodSelectLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Size CFishingRodSelectCell::getCellSize()
{
    NOT_BUILT_YET;
    return {};
}

CFishingRodSelectCell::CFishingRodSelectCell()
{
    NOT_BUILT_YET;
}

CFishingRodSelectCell::~CFishingRodSelectCell() = default;

void CFishingRodSelectCell::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::onExit()
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::newClickedButtonAtIndex(int, NewQMAlertWindow*)
{
    NOT_BUILT_YET;
}

int CFishingRodSelectCell::getRodId() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::MenuItem* CFishingRodSelectCell::getChangeBtn() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::MenuItem* CFishingRodSelectCell::getBuyBtn() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingRodSelectCell::updateState(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::buyRod()
{
    NOT_BUILT_YET;
}

void CFishingRodSelectCell::changeRod()
{
    NOT_BUILT_YET;
}
