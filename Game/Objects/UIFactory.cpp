/*
 * Turns an AreaData record into the object that stands for it on the map, with one creator for
 * each sort of object. Many creators only run a constructor through construct(), which leaves the
 * new object to the autorelease pool, so a caller that wants to keep it must retain it in time.
 * Others hand the record to the create function of the class itself. Makers, harvesters, plug-ins
 * and script objects need a second step once they are constructed, and that step is taken here,
 * before the caller sees them.
 */
#include "Game/Objects/UIFactory.h"

#include "Game/Common/GlobalData.h"
#include "Game/Daily/Activities/ActivityMailBox.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Houses/BeautyShop/BeautyShop.h"
#include "Game/Houses/CoffeeHouse/CCoffeeHouse.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Houses/SeafoodHouse/SeafoodHouse.h"
#include "Game/Houses/Workshop/CWorkshop.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/Circus.h"
#include "Game/Objects/Building/Kitchen.h"
#include "Game/Objects/CropHarvester/Duzovazere.h"
#include "Game/Objects/LuaMapObject.h"
#include "Game/Objects/Machines/BeeMakerUI.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachineByproductPlugIn.h"
#include "Game/Objects/NewMachines/NewMachineCapacityPlugIn.h"
#include "Game/Objects/OuterMap/FortuneWheel.h"
#include "Game/Objects/Plants/FertilizerUI.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Sprinklers/WaterWell.h"
#include "Game/Players/Neighbours/CMessageBoard.h"
#include "Game/Progress/Orders/OrderBoard.h"

namespace
{
// The arguments are taken by value, which is enough for the record pointers and numbers passed
// here. The pool takes over the reference that new gives, so an object that nobody retains goes
// when the pool is drained.
template <class T, class... A> T* construct(A... arguments)
{
    return engine::autoreleased(new T(arguments...));
}
}

AreaBase* UIFactory::createMakerWithRanchObject(AreaData* record)
{
    if (!record)
        return nullptr;
    // Both must hold: a record of kind "hive" for whose id isBeeCCBIExist() says no still becomes
    // a plain MakerUI.
    const bool isHive = record->getKind() == "hive" && BeeMakerUI::isBeeCCBIExist(record->getId());
    MakerUI* const maker = isHive ? construct<BeeMakerUI>(record) : construct<MakerUI>(record);
    if (!GlobalData::instance()->isMyFarm())
        maker->createNeighborMakerUI();
    else if (record->isUnderConstruction())
        maker->createIncompleteMakerUI();
    else
    {
        // Only a finished maker on the player's own farm gets here. The farm is asked about first,
        // so an unfinished maker on a neighbour's farm gets the neighbour's look, not the
        // incomplete one.
        assembleMakerUI(maker);
        maker->updateAnimals();
    }
    return maker;
}

AreaBase* UIFactory::createGreenHouseWithRanchObject(AreaData* record, int kind)
{
    return construct<GreenHouse>(record, kind);
}

AreaBase* UIFactory::createFertilizerWithRanchObject(AreaData* record)
{
    return construct<FertilizerUI>(record);
}

AreaBase* UIFactory::createWarehouseWithRanchObject(AreaData* record)
{
    return BuildingUI::createStroage(record);
}

AreaBase* UIFactory::createWaterWellWithRanchObject(AreaData* record)
{
    return construct<WaterWell>(record);
}

AreaBase* UIFactory::createDuzovazereWithRanchObject(AreaData* record)
{
    auto* const harvester = construct<Duzovazere>(record);
    harvester->init();
    return harvester;
}

AreaBase* UIFactory::createKitchen(AreaData* record)
{
    return construct<Kitchen>(record);
}

AreaBase* UIFactory::createOrderBoard(AreaData* record)
{
    return construct<OrderBoard>(record);
}

AreaBase* UIFactory::createSeafoodHouse(AreaData* record)
{
    return construct<SeafoodHouse>(record);
}

AreaBase* UIFactory::createBeautyShop(AreaData* record)
{
    return construct<BeautyShop>(record);
}

AreaBase* UIFactory::createActivityMailBox(AreaData* record)
{
    return construct<ActivityMailBox>(record);
}

AreaBase* UIFactory::createTreeWarehouse(AreaData* record)
{
    return construct<TreeWarehouse>(record);
}

AreaBase* UIFactory::createCoffeeHouse(AreaData* record)
{
    return construct<CCoffeeHouse>(record);
}

AreaBase* UIFactory::createWorkshop(AreaData* record)
{
    return CWorkshop::create(record);
}

AreaBase* UIFactory::createProductionHouse(AreaData* record)
{
    return ProductionHouse::create(record);
}

AreaBase* UIFactory::createFortuneWheel(AreaData* record)
{
    return FortuneWheel::create(record);
}

AreaBase* UIFactory::createMessageBoard(AreaData* record)
{
    return CMessageBoard::create(record);
}

AreaBase* UIFactory::createCircus(AreaData* record)
{
    return Circus::create(record);
}

// The record is asked at once, so it must not be null. Capacity is tested first and wins if a
// record answers yes to both questions. The object comes from a bare new and not from construct(),
// so the reference passes to the caller, who has to release it.
AreaBase* UIFactory::createNewMachinePlugIn(AreaData* record)
{
    NewMachinePlugIn* plugIn = nullptr;
    if (record->isAddQueueCombinableChild())
        plugIn = new NewMachineCapacityPlugIn(record);
    else if (record->isByProductCombinableChild())
        plugIn = new NewMachineByproductPlugIn(record);
    else
        plugIn = new NewMachinePlugIn(record);
    plugIn->initView();
    return plugIn;
}

AreaBase* UIFactory::createLuaMapObject(AreaData* record)
{
    auto* const object = construct<LuaMapObject>(record);
    // A failed object needs no delete: it is in the pool already and goes with it.
    return object->init() ? object : nullptr;
}

void UIFactory::assembleAreaBase(AreaBase* object)
{
    object->assembleIncompleteUI();
}
