/*
 * Turns the record of a map object into the live object that stands on the farm. objFactory is the
 * way in: it loads the icons of the record's products, then makeObject chooses a class by area
 * type. Decorations, animals, event items, machines and buildings go through a further function,
 * which looks at the item id, the kind or the flags of the record. A finished object passes to
 * introduce, which registers it with the map, the sound effects and the automation. Meanwhile the
 * texture cache is held at a raised level, which has to be put back before objFactory returns.
 */
#include "Game/Farm/Map/AreaBaseManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/TextureCache.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/BayUI.h"
#include "Game/Objects/Building/CollectMachine.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/Decoration/Furniture.h"
#include "Game/Objects/Decoration/Ornament.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/CloseFriendTree.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/Plants/WoodTree.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Objects/SoundEffectManager.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Offers/GemTree/RcTree.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Profiling/CPerfTrace.h"

namespace
{
using Creator = AreaBase* (*)(AreaData*);

// Hands the new object to the autorelease pool, so the caller gets it without owning it and must
// retain what it wants to keep.
template <class T> AreaBase* make(AreaData* record)
{
    return engine::autoreleased(new T(record));
}

/// For what UIFactory leaves to its caller.
template <Creator create> AreaBase* takeOver(AreaData* record)
{
    // Only for create functions whose result is still owned by the caller. Wrapping one that
    // already releases its result would give up one reference too many.
    return engine::autoreleased(create(record));
}

// Binds the greenhouse kind at compile time, because the table below holds plain function pointers
// that take nothing but the record.
template <int kind> AreaBase* makeGreenHouse(AreaData* record)
{
    return UIFactory::createGreenHouseWithRanchObject(record, kind);
}

struct SpecialItem
{
    int itemId;
    Creator create;
};

// makeBuilding searches this from the top and takes the first equal id. The ids all differ, so
// their order does not matter. An id that is not listed goes on to the tests by kind.
constexpr SpecialItem buildings[] = {{100249, makeGreenHouse<GreenHouseOfBoth>},
                                     {65020, makeGreenHouse<GreenHouseOfTrees>},
                                     {93, makeGreenHouse<GreenHouseOfCrops>},
                                     {31000, UIFactory::createSeafoodHouse},
                                     {32000, UIFactory::createBeautyShop},
                                     {100234, UIFactory::createDuzovazereWithRanchObject},
                                     {650027, UIFactory::createDuzovazereWithRanchObject},
                                     {600000, UIFactory::createKitchen},
                                     {610000, UIFactory::createWorkshop},
                                     {690000, UIFactory::createOrderBoard},
                                     {33000, UIFactory::createActivityMailBox},
                                     {34000, UIFactory::createFortuneWheel},
                                     {650000, UIFactory::createTreeWarehouse},
                                     {650001, UIFactory::createMessageBoard},
                                     {650005, UIFactory::createCircus},
                                     {650006, UIFactory::createCoffeeHouse}};
// Tested apart from the table, after the map_object_lua flag: with the flag this id becomes a Lua
// object, without it an order board. Inside the table the flag would no longer count.
constexpr int scriptedOrderBoard = 650034;

// Both ids are also in the buildings table with the same create function, so these items work
// under the automation type as well as under the building type.
bool isCropHarvester(int itemId)
{
    return itemId == 650027 || itemId == 100234;
}

// The tests run from special to general and the first that fits decides. Warehouses and water
// wells are recognised before any id in the table is compared, and a building that no test claims
// becomes a maker.
AreaBase* makeBuilding(AreaData* record)
{
    const std::string kind = record->getKind();
    if (BuildingUI::isWareHouse(kind.c_str()))
        return UIFactory::createWarehouseWithRanchObject(record);
    if (CGameMapHelper::isWaterWell(record))
        return UIFactory::createWaterWellWithRanchObject(record);
    for (const SpecialItem& building : buildings)
        if (building.itemId == record->getId())
            return building.create(record);
    if (kind == "production_house")
        return UIFactory::createProductionHouse(record);
    if (kind == "dish_table")
        return CDishTable::create(record);
    if (record->getBoolValue("map_object_lua"))
        return UIFactory::createLuaMapObject(record);
    if (record->getId() == scriptedOrderBoard)
        return UIFactory::createOrderBoard(record);
    return UIFactory::createMakerWithRanchObject(record);
}

AreaBase* makeDecoration(AreaData* record)
{
    // Combinable children come first: one of the four flags is enough to make a plug-in, even if
    // the id would also pass as a collectable decoration.
    if (record->isAddQueueCombinableChild() || record->isAddProductCombinableChild() ||
        record->isChangeThemeCombinableChild() || record->isByProductCombinableChild())
        return takeOver<UIFactory::createNewMachinePlugIn>(record);
    CollectableDecorationController* const collectables = controllers()->getCollectableDecorationManager();
    // On another player's farm this test fails, so the same item is tried as a collectable
    // decoration next and otherwise becomes an Ornament.
    if (GlobalData::instance()->isMyFarm() && collectables->checkIsValidRcTree(record->getId()))
        return make<RcTree>(record);
    if (collectables->checkIsCollectableDecorationByItemId(record->getId()))
        return make<CollectableDecoration>(record);
    return make<Ornament>(record);
}

// Serves gear and animals alike, so the old_machine flag chooses the classic maker for both.
AreaBase* makeMachine(AreaData* record)
{
    return record->getBoolValue("old_machine") ? UIFactory::createMakerWithRanchObject(record)
                                               : make<NewMachine>(record);
}

AreaBase* makeAnimal(AreaData* record)
{
    const std::string kind = record->getKind();
    if (kind == "hive")
        return takeOver<UIFactory::createBeeHiveWithRanchObject>(record);
    if (kind == "butterfly")
        return takeOver<UIFactory::createSupperButterFlyWithRanchObject>(record);
    // Animals other than hives and butterflies are made like machines.
    return makeMachine(record);
}

// Three kinds become a fertilizer. Other event items give null, which objFactory hands on to its
// caller.
AreaBase* makeEventItem(AreaData* record)
{
    const std::string kind = record->getKind();
    const bool isFertilizer = kind == "fertilizer" || kind == "kettle" || kind == "reward_fertilizer";
    return isFertilizer ? UIFactory::createFertilizerWithRanchObject(record) : nullptr;
}

AreaBase* makeObject(AreaData* record)
{
    // Null means that no object is made for this record. Area types without a case end there, and
    // so can automation and event items.
    switch (record->getAreaType())
    {
    case AreaTypeSeeds:
        return isRareSeedsPlant(record) ? make<RareSeedsPlant>(record) : make<Seed>(record);
    case AreaTypeTrees:
        // The cast gives both branches of the conditional one type, since the two create functions
        // belong to different classes.
        return isWoodTree(record) ? static_cast<AreaBase*>(WoodTree::create(record)) : Tree::create(record);
    case AreaTypeSoil:
        return make<Seed>(record);
    case AreaTypeWater:
        return make<Pond>(record);
    case AreaTypeDecorations:
    case AreaTypeCollectable:
    case AreaTypeRoad:
        return makeDecoration(record);
    case AreaTypeAnimals:
        return makeAnimal(record);
    case AreaTypeFriendTree:
        return CloseFriendTree::create(record);
    case AreaTypeBuildings:
        return makeBuilding(record);
    case AreaTypeAutomation:
        return isCropHarvester(record->getId()) ? UIFactory::createDuzovazereWithRanchObject(record) : nullptr;
    case AreaTypeSpecialEvents:
        return makeEventItem(record);
    case AreaTypeGear:
        return makeMachine(record);
    case AreaTypeSpecial:
        return make<CollectMachine>(record);
    case AreaTypeBay:
        return make<BayUI>(record);
    case AreaTypeFurniture:
        return make<Furniture>(record);
    default:
        return nullptr;
    }
}

void loadProductIcons(AreaData* record)
{
    CQMResourceManager* const resources = getApp()->getResourceManager();
    // The list holds item ids as strings, and an entry of another type is skipped.
    for (engine::Object* const product : *record->get_all_products())
        if (const auto* const itemId = dynamic_cast<engine::String*>(product))
            resources->loadResourceForItemIcon(itemId->toInt());
}

/// What the rest of the game has to know of a new object.
void introduce(AreaBase* object, GameMap* map)
{
    AreaData* const record = object->m_areaData;
    const AreaType type = record->getAreaType();
    // Ponds are told by their class and not by the area type, so the map's set can hold them as
    // Pond pointers.
    if (auto* const pond = dynamic_cast<Pond*>(object))
        map->getPonds().insert(pond);
    if (type == AreaTypeAnimals || type == AreaTypeGear)
        map->linkAreaBaseToBatchProducingState(object);
    if (type == AreaTypeAnimals)
        SoundEffectManager::sharedInstance()->addSoundObject(object);
    if (type == AreaTypeBuildings)
        object->updateSnowTexture();

    // The record's op value alone decides, whatever the area type. All such objects are enrolled,
    // but the switch is set on MakerUI objects only.
    if (record->getOp() != 0)
    {
        AutomationManager::instance()->addMakerForAutomation(object);
        if (auto* const maker = dynamic_cast<MakerUI*>(object))
            maker->setAutomationEnabled(true);
    }
}
}

AreaBase* AreaBaseManager::objFactory(AreaData* record)
{
    Zentik::CPerfTrace::getInstance()->trace("start of GameMap::objFactory");
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "Create Map Object %d %s %s",
                                                         record->getId(), record->getType().c_str(),
                                                         record->getName().c_str());
    // Runs ahead of the map test, so the icons are requested even when there is no map and null is
    // returned.
    loadProductIcons(record);
    GameMap* const map = mapOnScreen();
    if (!map)
        return nullptr;

    constexpr int keepWhileLoading = 2;
    constexpr int keepAsUsual = 1;
    engine::TextureCache* const textures = engine::TextureCache::instance();
    // No early return may stand between here and the reset below, or the cache would stay at the
    // loading level. A null object is therefore carried through to the end.
    textures->setHoldLevel(keepWhileLoading);
    AreaBase* const object = makeObject(record);
    if (object)
        introduce(object, map);
    Zentik::CPerfTrace::getInstance()->trace("end of GameMap::objFactory");
    // It also ends what ran out while the game was closed.
    if (object && GlobalData::instance()->isMyFarm() && !map->getFloatingObjData() && object->isLimitedTimeItem())
        object->showTimeLimitedStatusUI();
    textures->setHoldLevel(keepAsUsual);
    return object;
}
