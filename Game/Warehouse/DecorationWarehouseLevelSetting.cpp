/*
 * Serves the level settings of the decoration warehouse: parsing, capacity by level, and the
 * level-up context with its callback. parse does not run parseLevelUp or
 * parseDecorationWarehouseCapacity; each reports its own false. Capacity and levels are 0, and the
 * context, dummy area and callback are null, so callers must test the pointers.
 */
#include "Game/Warehouse/DecorationWarehouseLevelSetting.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Warehouse/DecorationWarhouseLevelUpCallBack.h"

DecorationWarehouseLevelSetting::DecorationWarehouseLevelSetting()
{
    NOT_BUILT_YET;
}

DecorationWarehouseLevelSetting::~DecorationWarehouseLevelSetting() = default;

bool DecorationWarehouseLevelSetting::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool DecorationWarehouseLevelSetting::parseLevelUp(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool DecorationWarehouseLevelSetting::parseDecorationWarehouseCapacity(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void DecorationWarehouseLevelSetting::clear()
{
    NOT_BUILT_YET;
}

// The level is not checked against getMaxLevel: -1, 0 and 99 all give 0.
int DecorationWarehouseLevelSetting::getCapacity(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int DecorationWarehouseLevelSetting::getMaxLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

// Current and maximum level are both 0, so a test of current >= maximum holds (0 >= 0).
int DecorationWarehouseLevelSetting::getCurrentLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

// A const method that hands out a non-const pointer: const on the setting does not protect the
// context behind it.
CLevelupContext* DecorationWarehouseLevelSetting::getLevelupContext() const
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* DecorationWarehouseLevelSetting::getDummyAreabase()
{
    NOT_BUILT_YET;
    return nullptr;
}

CLevelupContext* DecorationWarehouseLevelSetting::initLevelUpContext()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Works from the context passed in and does not fetch one through getLevelupContext.
DecorationWarhouseLevelUpCallBack* DecorationWarehouseLevelSetting::getDecorationWarhouseCallback(CLevelupContext*)
{
    NOT_BUILT_YET;
    return nullptr;
}
