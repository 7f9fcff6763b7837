/*
 * Gathers the creators that turn a map record into an AreaBase, with one method for each kind of
 * building, and a few methods that dress a maker afterwards. Each creator gives nullptr after the
 * NOT_BUILT_YET marker, whatever the record holds, so callers must check the result before they
 * place it on the map. The creators do not call the assembling methods, so the two steps are
 * joined only by the caller.
 */
#include "Game/MapObject/UIFactory.h"

#include "Engine/Platform/NotBuiltYet.h"

AreaBase* UIFactory::createMakerWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createBeeHiveWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createSupperButterFlyWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The one creator with a second argument, so it does not fit a table of pointers to the others,
// which take the record alone.
AreaBase* UIFactory::createGreenHouseWithRanchObject(AreaData*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createFertilizerWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createWarehouseWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createWaterWellWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createDuzovazereWithRanchObject(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createKitchen(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createOrderBoard(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createSeafoodHouse(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createBeautyShop(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createActivityMailBox(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createTreeWarehouse(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createCoffeeHouse(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createWorkshop(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createProductionHouse(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createFortuneWheel(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createMessageBoard(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createCircus(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createNewMachinePlugIn(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* UIFactory::createLuaMapObject(AreaData*)
{
    NOT_BUILT_YET;
    // The result is a plain AreaBase pointer as with the other creators, so nothing in its type
    // tells a caller which kind was asked for.
    return nullptr;
}

void UIFactory::assembleMakerUI(MakerUI*)
{
    NOT_BUILT_YET;
}

void UIFactory::completeSupperButterFlyHomeUI(MakerUI*)
{
    NOT_BUILT_YET;
}

void UIFactory::updateMakerParts(MakerUI*)
{
    NOT_BUILT_YET;
}

// Takes any AreaBase, while the three methods above it take a MakerUI.
void UIFactory::assembleAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}
