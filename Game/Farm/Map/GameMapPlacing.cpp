/*
 * Takes an object from hovering over the farm to lying on it, paid for. addFloatingObj builds the
 * hovering object from an item, and placeFloatingObj checks for collisions and picks a place
 * method by the map's state. Where something is paid, that method checks the funds, makes a
 * lasting object with its own record, puts it on the map, reports it to the server and then
 * settles with whoever pays. The payer also decides who reports it and whether another one hovers
 * next. The place methods hold their own copies of the payment and the item, because ending the
 * placing takes the floating object away.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/CollectMachine.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Landmarks/LandMarkPanel.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Objects/TileOption.h"
#include "Game/Offers/GemTree/RcTree.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectableHouseController.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"

using engine::Point;

namespace
{
constexpr int floatingOrder = 9999999;
constexpr int plotItemId = 1;

CGiftService* gifts()
{
    return CGiftService::instance();
}

int serverTime()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

void showLandmark(AreaData* record)
{
    // Items without such points, and those that must be built first, show no panel and leave the
    // state as it is.
    if (record->getMaxUpDevPoint() < 1 || record->isConstructible())
        return;
    LandMarkPanel::show(record->getId(), nullptr, true);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

bool isPondPiece(int itemId)
{
    return RoadController::sharedInstance()->isPondObjectItemId(itemId);
}

bool isPaidInGems(const Payment& payment)
{
    // A price of 0 doesn't count, nor does anything that isn't paid from the purse. The place
    // methods use this to stop after one purchase in gems.
    return payment.by == PaidBy::Purse && payment.price.currency == kPropertyRc && payment.price.price > 0;
}
}

// The object that hovers until the player puts it down

bool GameMap::addFloatingObj(const char*, int itemId, float x, float y)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const auto record = engine::Ref<AreaData>::adopt(createAreaData(item));
    if (!record)
        return false;
    record->isFloating_ = true;
    // Set just when the record doesn't carry the property yet, so a value it came with isn't
    // overwritten.
    if (!record->getPropertyByName("under_construction"))
        record->setUnderConstruction(record->isConstructible());
    MapPosition tile(static_cast<int>(x), static_cast<int>(y));
    if (controllers()->getSceneManager()->getCurrentMap() == WaterMap)
    {
        m_touchDifference = {};
        // On the water map the given tile counts from the corner of the water area, so that corner
        // is added to get a tile of the whole map.
        tile = {tile.x + waterAreaStartX, tile.y + waterAreaStartY};
    }
    record->setPosX(tile.x);
    record->setPosY(tile.y);
    record->setStartTime(serverTime());
    if (record->getMaxAnimals() > 0)
        record->setAnimals(1);
    if (isWareHouseItem())
        controllers()->getWarehouseController()->syncUsefulAreaDataInfo(record);
    if (m_selectedItemId != itemId)
        setSelectedItemId(itemId, m_payment.by); // the next plot, after the player has laid paths

    m_floatingObjData = record;
    const engine::Ref<AreaBase> object(AreaBaseManager::sharedInstance(m_ownerScene)->objFactory(record));
    // Nothing hovers yet at this point, so dropping the record and returning to the normal state
    // is enough.
    if (!object)
    {
        m_floatingObjData = nullptr;
        setState(GameMapState_normal);
        return false;
    }
    m_floatingObj = object;
    m_moveStartArea = chooseMapArea(tile);
    object->setIsFloating(true);
    if (auto* const plant = dynamic_cast<RareSeedsPlant*>(object.get()))
        plant->justForFloattingObj();
    resetStoredCollectMachine(object);

    // The hovering object is a child of the map itself and not of an area. removeObjectFromMapArea
    // tells it by that parent, and adjustPosition gives its place in the map's coordinates.
    addChild(object, floatingOrder);
    object->setPosition(adjustPosition(object->getPosAtLocalMap(), object));
    setObjectOpacity(object);
    object->setObjectHighlight(true, false);
    object->addMoveSelectionPopup(itemId == plotItemId, true);
    controllers()->getCombineController()->highlightAllCombinables(object, true);
    findFirstPlace(object);
    setLastTapedItem(nullptr);
    return true;
}

/// A collect machine that was stored begins its time anew.
void GameMap::resetStoredCollectMachine(AreaBase* object)
{
    // Null unless the object comes from the warehouse and is a collect machine, so callers may
    // pass any object.
    auto* const machine = isWareHouseItem() ? dynamic_cast<CollectMachine*>(object) : nullptr;
    if (!machine)
        return;
    machine->m_areaData->setLimitStartTime(0);
    machine->removeLevelStars();
}

// Paying

void GameMap::endPlacing()
{
    // Callers that still need the item afterwards hold a reference of their own.
    removeFloatingObj();
    controllers()->getShopController()->getSpecialDealContext()->resetSnapShot(); // its price was for this
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

/// Whether the player can pay for it, or for a part of it. If not, what is missing is offered, and the placing ends.
bool GameMap::checkPayment(const Payment& payment, float part)
{
    // Gifts, mystery items and stored things need no funds, so they pass at once.
    if (payment.by != PaidBy::Purse || checkFunds(payment.getPart(part)))
        return true;
    endPlacing();
    return false;
}

/// Takes what the player has placed, planted or added from whoever pays. False when none follows: that was the last
/// gift, or the next one costs something else than the player was told.
bool GameMap::settle(const Payment& payment, StoreData* item, AreaBase* object, bool toGround, float part)
{
    // Read from the placed object's record, so whoever pays learns where it really lies and under
    // which object id.
    const AreaData& record = *object->m_areaData;
    switch (payment.by)
    {
    case PaidBy::Purse:
    {
        CShopController* const shop = controllers()->getShopController();
        const std::string text = buyAt(*item, payment.getPart(part));
        if (!text.empty())
            object->showTextAnimation(text.c_str(), true, false);
        // Booked after the purchase; the price is compared after that, since a used-up deal may
        // have changed it.
        shop->getSpecialDealContext()->bookIfBuying(item->getId());
        // If the player paid 80 in a deal and the item now costs 100, the answer is false and no
        // second one is sold unseen at the new price.
        return shop->getItemPrice(item->getId()) == payment.price;
    }
    case PaidBy::Gift:
        // The gift service gets the place and the object id itself, so the callers don't save an
        // add_object action for gifts.
        gifts()->onGiftUsedToMap(record.getPosX(), record.getPosY(), toGround, record.getFlipped(), object,
                                 record.getObjectId());
        return gifts()->isUsingGiftToGrand();
    case PaidBy::MysteryShop:
        CMysteryStoreController::getInstance()->onPlaceMysteryItem(
            record.getId(), true, record.getPosX(), record.getPosY(), record.getFlipped(), record.getObjectId());
        // A mystery item is placed one at a time, so none follows.
        return false;
    case PaidBy::Warehouse:
        // Nothing is owed here. Whether another one is in store is asked in continueFromWarehouse.
        return true;
    }
    return false;
}

// Putting it down

GameMap::Placing GameMap::placeFloatingObj(engine::Ref<AreaBase>& placed)
{
    // Held because the place methods may drop the floating object while this call is still
    // running.
    const engine::Ref<AreaBase> floating(m_floatingObj.get());
    const bool isCombining = controllers()->getCombineController()->isCombining();
    // An overlap is refused, except with a base that is about to take the object, and then just in
    // the states that pass isCombining on below.
    if (isCollision(floating) && !(isCombining && mayCombineInState()))
        return Placing::Refused;
    if (m_hasJumped)
    {
        // The next one jumps as far as the player has corrected this one.
        const MapPosition tile = floating->getPosAtLocalMap();
        // If the object had landed on (4, 4) and the player moved it to (6, 4), the next jump is
        // shifted by (2, 0).
        m_jumpOffset = {static_cast<float>(tile.x - m_moveStartPos.x), static_cast<float>(tile.y - m_moveStartPos.y)};
    }
    switch (m_mapState)
    {
    case GameMapState_ornament:
    case GameMapState_ornament_place:
    case GameMapState_ornament_script:
    case GameMapState_collectable:
        return placeDecoration(placed, isCombining);
    case GameMapState_gear:
    case GameMapState_gear_place:
    case GameMapState_buildings:
    case GameMapState_place_mystery:
        return placeMachine(placed, isCombining);
    case GameMapState_buy:
    case GameMapState_buy_place:
    case GameMapState_pond:
        return placeTool(placed);
    case GameMapState_tree:
    case GameMapState_tree_place:
        return placeTree(placed);
    case GameMapState_special:
        return placeSpecial(placed);
    case GameMapState_useTreeStorage:
    case GameMapState_plant_rare_seeds:
    case GameMapState_collectable_move_out:
        return placeForFeature(placed);
    default:
        return Placing::Refused;
    }
}

/// Only decorations, machines and buildings are put into bases.
bool GameMap::mayCombineInState() const
{
    // These must be the same states as the ones that lead to placeDecoration and placeMachine. In
    // any other state isCombining isn't handed on, and an overlap would be let through without a
    // base taking the object.
    switch (m_mapState)
    {
    case GameMapState_ornament:
    case GameMapState_ornament_place:
    case GameMapState_ornament_script:
    case GameMapState_collectable:
    case GameMapState_gear:
    case GameMapState_gear_place:
    case GameMapState_buildings:
    case GameMapState_place_mystery:
        return true;
    default:
        return false;
    }
}

/// The lasting object where the floating one hovers, with a record of its own. Null when nothing can show it.
AreaBase* GameMap::makePlacedObject(const char* sound, int64_t startTime)
{
    // Covered plots go before the new object is made, so they no longer occupy its tiles.
    sellCoveredPlots(m_floatingObj);
    if (sound)
        playSound(sound);
    // For a new object this makes the record and adds it to the farm; for a stored one it finds
    // the old record and updates its place.
    AreaData* const record = addNewAreaData(m_floatingObj);
    if (!record)
        return nullptr;
    // A stored thing keeps the start time that addNewAreaData has just updated, and is marked as
    // standing on the ground again.
    if (isWareHouseItem())
        GlobalData::instance()->setAreaDataPlaceType(record, placeOnGround);
    else
        record->setStartTime(startTime);
    // The machine that stood there may have made what this one can't yet.
    forgetTileOption({record->getPosX(), record->getPosY()});
    ++m_addedObjectCount;
    AreaBase* const object = AreaBaseManager::sharedInstance(m_ownerScene)->getAreaBase(record);
    if (object)
        object->m_areaData = record; // there is only one warehouse building, and it may have been on the map before
    else if (!isWareHouseItem())
        GlobalData::instance()->getMapData(SceneTypeNull)->removeObject(record);
    return object;
}

void GameMap::addPlacedObject(AreaBase* object, bool isCombining)
{
    if (isCombining)
    {
        // The mark and the attaching part are set before addObject, so they are in place while the
        // object joins the map. The mark is cleared right after it, also for objects that never
        // had it.
        object->setIsInCombineOperation(true);
        controllers()->getCombineController()->setAttachingComponent(object);
        object->objectAttached(nullptr);
    }
    addObject(object);
    object->setIsInCombineOperation(false);
    object->setObjectHighlight(true);
    // Comes last, when the object is already on the map and in the list.
    object->performPurchase();
}

GameMap::Placing GameMap::placeDecoration(engine::Ref<AreaBase>& placed, bool isCombining)
{
    constexpr int noContest = -1;
    const int itemId = m_floatingObj->getId();
    const Payment payment = m_payment;
    CLuaHelper::Values trophy;
    // The script gives two answers: whether the item is a contest trophy, and the number of the
    // contest.
    const bool hasAnswer =
        CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "placeTrophy", {itemId}, trophy, 2);
    // A trophy skips the funds check and settle, so it costs nothing, and it is reported by an
    // action of its own.
    const bool isTrophy = payment.by == PaidBy::Purse && hasAnswer && CLuaHelper::getBoolValue(trophy[0]);
    const int contest = hasAnswer ? CLuaHelper::getIntValue(trophy[1], noContest) : noContest;

    StoreData* const chosen = GlobalData::instance()->getStoreData(m_selectedItemId);
    // The chosen shop entry may stand for another item. If entry 900 has the real id 35 and the
    // floating object is item 35, entry 900 is what gets charged; otherwise it is the floating
    // record.
    const engine::Ref<StoreData> bought(chosen && chosen->getRealId() == itemId ? chosen : m_floatingObjData.get());
    if (!isTrophy && !checkPayment(payment))
        return Placing::TooExpensive;

    startPromotionTree(itemId);
    placed = makePlacedObject("place_machine.mp3", serverTime());
    if (!placed)
        return Placing::Refused;
    addPlacedObject(placed, isCombining);
    // The floating object moves on before it is known whether another may follow. If none may,
    // endPlacing takes it away below.
    jumpSelectedObject();
    AreaData* const record = placed->m_areaData;
    initDecorationState(placed, payment.by != PaidBy::Warehouse);
    // A stored decoration owes nothing and isn't reported from here, so the steps for purchases
    // are left out.
    if (payment.by == PaidBy::Warehouse)
    {
        showDustAnimationForAreaBase(placed, false);
        return Placing::Done;
    }

    bool goesOn = false;
    if (isTrophy)
    {
        engine::Dictionary* const parameters = engine::Dictionary::create();
        parameters->setObject(engine::String::create(std::to_string(contest)), "cid");
        QMGameStateController::instance()->saveAction(record, "objects", "farmBeautyPutTrophy", parameters, 0, 1, true);
    }
    else
    {
        // Counts purchases and gifts, but neither trophies nor things from the warehouse, which
        // don't get this far.
        if (record->getType() == "collectable" && record->getCollectableRewardNum() > 0)
        {
            m_collectableBoughtItemId = itemId;
            ++m_collectableBoughtCount;
        }
        // Comes before settle, because saveActionForAddObject asks which special deal is being
        // bought and settle then books it. Gifts and mystery items are passed on inside settle.
        if (payment.by == PaidBy::Purse)
            saveActionForAddObject(record);
        // settle must stand first, since it takes the payment. The tests after it just decide
        // whether another one hovers, and behind a false test it would be skipped.
        goesOn = settle(payment, bought, placed, true) && !isPaidInGems(payment) && !record->getUnderConstruction() &&
                 record->getMaxUpDevPoint() < 1 && !record->getIsCombinableBase() && canBuyItem(record);
    }
    if (!goesOn)
        endPlacing();
    afterDecoration(record);
    showLandmark(record);
    showDustAnimationForAreaBase(placed, false);
    return Placing::Done;
}

void GameMap::afterDecoration(AreaData* record)
{
    HUDLayer* const hud = hudOnScreen();
    if (hud && record->isVariSizeCombinableBase())
        hud->onFreshInMysteryShop("", false);
    if (record->getType() == "decorations" && record->getKind() == "loop" && record->isUpgradable())
        CLuaHelper::executeGlobalFunction("decoration_upgrades/controller.lua", "Decoration_addDecoration",
                                          {record->getObjectId()});
}

/// The first tree of a promotion begins its time as it is planted.
void GameMap::startPromotionTree(int itemId)
{
    CPromotionController* const promotions = controllers()->getPromotionController();
    const RcTreeData* const known = promotions->getRcTreeData();
    const RcTreeSetting* const setting = promotions->getRcTreeSetting();
    // Does nothing when a promotion tree is already known, when no promotion runs, or when the
    // item isn't its tree.
    if ((known && known->getProductId() != 0) || !setting || setting->getProductId() != itemId)
        return;
    RcTreeData tree;
    tree.setProductId(itemId);
    // The deadline lies one interval in the past. At server time 10000 with an interval of 3600 it
    // is 6400.
    tree.setCollectDeadline(serverTime() - setting->getCollectInterval());
    promotions->setRcTreeData(tree);
}

void GameMap::initDecorationState(AreaBase* object, bool isNew)
{
    auto* const decoration = dynamic_cast<CollectableDecoration*>(object);
    // Nobody cleans the gem tree: it knows itself when it is ripe.
    if (!decoration || dynamic_cast<RcTree*>(object))
        return;
    CollectableDecorationController* const decorations = controllers()->getCollectableDecorationManager();
    // A new decoration gets fresh data under its object id; a stored one takes up the data kept
    // under the same id.
    if (isNew)
        decorations->addMapDecorationData(object->getObjectId(), new CollectableDecorationData);
    else
        decoration->initDecorationState(decorations->getMapDecorationData(object->getObjectId()));
}

GameMap::Placing GameMap::placeMachine(engine::Ref<AreaBase>& placed, bool isCombining)
{
    const Payment payment = m_payment;
    const engine::Ref<AreaData> bought(m_floatingObjData);
    if (!checkPayment(payment))
        return Placing::TooExpensive;

    // Machines get the start time 0, where decorations and trees get the server's time.
    placed = makePlacedObject("place_machine.mp3", 0);
    if (!placed)
        return Placing::Refused;
    // There is just one warehouse building, so the floating one goes before the lasting one is
    // added. The reference in bought keeps the item's record alive for settle.
    if (BuildingUI::isWareHouse(bought->getKind().c_str()))
        removeFloatingObj();
    showDustAnimationForAreaBase(placed, false);
    addPlacedObject(placed, isCombining);
    AreaData* const record = placed->m_areaData;
    EventReactController::sharedInstance()->mapObjEdited(record->getId(), "add_object");

    const bool isNew = payment.by != PaidBy::Warehouse;
    if (payment.by == PaidBy::Purse)
        saveActionForAddObject(record);
    // Kept apart from the tests below so that the payment happens whatever they say.
    bool goesOn = settle(payment, bought, placed, true);
    // With the purse another machine hovers just in the gear state, when this one had a plain
    // price, needs no building time and can be bought again. For the other payers the answer of
    // settle stands alone.
    if (payment.by == PaidBy::Purse)
        goesOn = goesOn && m_mapState == GameMapState_gear && !isPaidInGems(payment) && record->getRpPrice() <= 0 &&
                 record->getPrice() > 0 && !record->isConstructible() && canBuyItem(record);
    if (goesOn)
        jumpSelectedObject();
    else
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    // removeAreaBase takes a machine out of the automation, so a stored one whose op isn't 0 is
    // entered again and its automation switched on.
    if (!isNew && record->getOp() != 0)
    {
        AutomationManager::instance()->addMakerForAutomation(placed);
        if (auto* const maker = dynamic_cast<MakerUI*>(placed.get()))
            maker->setAutomationEnabled(true);
    }
    showLandmark(record);
    placed->checkIfInGreehouse();
    // A machine that must be built first isn't finished by being put down, and one from the
    // warehouse isn't new, so neither counts for the tasks.
    if (isNew && !record->isConstructible())
        CTaskService::instance()->onMachineFinishBuilding(std::to_string(record->getId()));
    return Placing::Done;
}

GameMap::Placing GameMap::placeTool(engine::Ref<AreaBase>& placed)
{
    const Payment payment = m_payment;
    const engine::Ref<AreaData> bought(m_floatingObjData);
    if (!checkPayment(payment))
        return Placing::TooExpensive;
    // Pieces of a pond have their own sound; for other tools the null keeps it silent.
    placed = makePlacedObject(isPondPiece(bought->getId()) ? "place_water_pond.mp3" : nullptr, serverTime());
    if (!placed)
        return Placing::Refused;
    addPlacedObject(placed, false);
    jumpSelectedObject();
    if (payment.by == PaidBy::Purse)
        saveActionForAddObject(placed->m_areaData);
    // Nothing but settle decides here, so the player can go on laying pieces while the price stays
    // the same.
    if (!settle(payment, bought, placed, true))
        endPlacing();
    return Placing::Done;
}

GameMap::Placing GameMap::placeTree(engine::Ref<AreaBase>& placed)
{
    const Payment payment = m_payment;
    const engine::Ref<AreaData> bought(m_floatingObjData);
    if (!checkPayment(payment))
        return Placing::TooExpensive;
    placed = makePlacedObject("add_object.mp3", serverTime());
    if (!placed)
        return Placing::Refused;
    addPlacedObject(placed, false);
    jumpSelectedObject();
    // Done before the parameters are filled, which depend on whether the plant is in a greenhouse.
    placed->checkIfInGreehouse();

    AreaData* const record = placed->m_areaData;
    engine::Dictionary* const parameters = engine::Dictionary::create();
    // The cast is null for a tree that isn't a Plant, and the parameters then stay empty.
    if (auto* const plant = dynamic_cast<Plant*>(placed.get()))
        plant->addWebParamsIfInGreenHouse(parameters);
    if (payment.by == PaidBy::Purse)
        saveActionForAddObject(record, parameters);
    // settle is the leftmost operand, so it runs in any case; the rest are reasons to stop. Away
    // from the home farm just wood trees may go on.
    if (!settle(payment, bought, placed, true) || isPaidInGems(payment) || !canBuyItem(record) ||
        (!isOnHomeFarm() && !isWoodTree(record)) || record->getMaxUpDevPoint() >= 1)
        endPlacing();
    showLandmark(record);
    return Placing::Done;
}

GameMap::Placing GameMap::placeSpecial(engine::Ref<AreaBase>& placed)
{
    const engine::Ref<AreaData> bought(m_floatingObjData);
    const int itemId = bought->getId();
    const Payment payment = m_payment;
    if (!checkPayment(payment))
        return Placing::TooExpensive;

    // The surprise tree's own code is asked before the object is made, because its answer chooses
    // the sound and the shorter way below.
    const bool isTree = askSurpriseTree("surprise_tree_placed", {itemId, payment.by == PaidBy::Gift});
    placed = makePlacedObject(isTree ? "add_object.mp3" : "place_machine.mp3", 0);
    if (!placed)
        return Placing::Refused;
    AreaData* const record = placed->m_areaData;
    if (isTree)
    {
        // Goes straight to addObject, so the tree gets neither the highlight nor performPurchase
        // from addPlacedObject.
        addObject(placed);
        if (payment.by == PaidBy::Purse)
            saveActionForAddObject(record);
        // The answer is ignored, because the placing ends after one surprise tree in any case.
        settle(payment, bought, placed, true);
        endPlacing();
        return Placing::TakenOver;
    }

    addPlacedObject(placed, false);
    jumpSelectedObject();
    resetStoredCollectMachine(placed);
    if (payment.by == PaidBy::Purse)
        saveActionForAddObject(record);
    const int max = record->getMaximumInstancesAllowed();
    // With a limit of 3, the placing ends once 3 are owned. A limit of 1 needs no count, and one
    // of 0 or less sets no limit.
    const bool isLast = max == 1 || (max > 1 && GlobalData::instance()->getItemOwnedCount(record) >= max);
    // At the limit the placing still goes on for things from the warehouse, which the player owns
    // already.
    if (!settle(payment, bought, placed, true) || (isLast && payment.by != PaidBy::Warehouse))
        endPlacing();
    CCollectController* const collecting = controllers()->getCollectController();
    // The tip comes once for an item, since its id is marked right after it is shown.
    if (!collecting->hasMachineBought(itemId))
    {
        collecting->showTipLayerOnHud(itemId);
        collecting->setMachineBought(itemId);
    }
    return Placing::Done;
}

/// Out of the tree warehouse or the collectables' house, and rare seeds: they tell the server themselves.
GameMap::Placing GameMap::placeForFeature(engine::Ref<AreaBase>& placed)
{
    // Looked up before makePlacedObject, which may add a record under the same object id. Whether
    // it was null here tells later if the record is a new one.
    const AreaData* const stored =
        m_floatingObj ? GlobalData::instance()->getObjectItemByOid(m_floatingObj->getObjectId()) : nullptr;
    // What a collectable gathered in its house isn't lost.
    const bool goesOn = stored && m_mapState == GameMapState_collectable_move_out;
    // A collectable that leaves its house with a known record keeps its start time; anything else
    // begins now.
    placed = makePlacedObject("add_object.mp3", goesOn ? stored->getStartTime() : serverTime());
    if (!placed)
        return Placing::Refused;
    if (m_mapState == GameMapState_useTreeStorage)
    {
        if (TreeWarehouse* const warehouse = getTreeWarehouse())
            warehouse->removeTree(placed);
    }
    else if (m_mapState != GameMapState_collectable_move_out)
        plantRareSeed(placed);
    else if (!CollectableHouseController::finishMoveOutItem(placed))
    {
        // It stays in the house.
        if (!stored)
            GlobalData::instance()->getMapData(SceneTypeNull)->removeObject(placed->m_areaData);
        return Placing::Refused;
    }
    return Placing::Done;
}

void GameMap::plantRareSeed(AreaBase* plant)
{
    constexpr int hasMore = 1;
    addObject(plant);
    CLuaHelper::Values left;
    const int itemId = m_selectedItemId;
    // The script gives two numbers: the first is 1 while more seeds are left, the second is the
    // amount shown over the plant.
    const bool hasAnswer =
        CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "plantRareSeedsSuccess", {itemId}, left, 2);
    if (hasAnswer)
    {
        // An amount of 3 for item 870 gives the text "-3 870".
        const std::string text = "-" + std::to_string(CLuaHelper::getIntValue(left[1])) + " " + std::to_string(itemId);
        plant->showTextAnimation(text.c_str(), true, false);
    }
    // Without an answer nothing is known about more seeds, so the placing ends as if this was the
    // last.
    if (hasAnswer && CLuaHelper::getIntValue(left[0]) == hasMore)
        jumpSelectedObject();
    else
        endPlacing();
    plant->setObjectHighlight(false);
    QMGameStateController::instance()->saveAction(plant->m_areaData, "genericAction", "plantRareSeeds", nullptr, 0, 1,
                                                  true);
}

/// When more of them are stored, the next one hovers at once.
void GameMap::continueFromWarehouse(AreaBase* placed)
{
    WarehouseController* const warehouse = controllers()->getWarehouseController();
    const WarehouseType type = warehouse->getCurrentWarehouseType();
    if (placed)
        placed->onMovedOutFromWarehouse();
    // Going on takes three things: something was put down, the type isn't construction, and at
    // least one more is in store. Otherwise the map returns to its normal state.
    if (placed && m_floatingObjData && type != WarehouseTypeConstruction &&
        warehouse->getStorageNum(m_floatingObjData, type) > 0)
    {
        // The floating record still describes the one just placed, so it is brought up to date for
        // the next.
        warehouse->syncUsefulAreaDataInfo(m_floatingObjData);
        auto* const machine = dynamic_cast<NewMachine*>(m_floatingObj.get());
        BuildingUI* const building = BuildingUI::sharedInstanceVariable(SceneTypeNull);
        // The number of animals is taken for the next stored machine, so the hovering one shows
        // its own and not those of the one before.
        if (machine && building && m_floatingObjData->canAddAnimal())
            machine->setAnimalCount(building->getAnimalCountFromStorageNum(m_floatingObjData));
        return;
    }
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}
