#include "Game/Fishing/Panels/CFishingHookSelectCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CFishingHookSelectCell* CFishingHookSelectCell::create(StoreData*, CFishingHookSelectLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Size CFishingHookSelectCell::getCellSize()
{
    NOT_BUILT_YET;
    return {};
}

CFishingHookSelectCell::CFishingHookSelectCell()
{
    NOT_BUILT_YET;
}

CFishingHookSelectCell::~CFishingHookSelectCell() = default;

void CFishingHookSelectCell::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingHookSelectCell::onExit()
{
    NOT_BUILT_YET;
}

int CFishingHookSelectCell::getHookId() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::MenuItem* CFishingHookSelectCell::getChangeBtn() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CFishingHookSelectCell::getHookIconSprite() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFishingHookSelectCell::updateState(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFishingHookSelectCell::showBoostButton(bool)
{
    NOT_BUILT_YET;
}

void CFishingHookSelectCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CFishingHookSelectCell::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
