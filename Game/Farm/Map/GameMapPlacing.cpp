#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/Guides/CGuideService.h"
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
#include "Game/Objects/Pond.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Objects/TileOption.h"
#include "Game/Offers/GemTree/RcTree.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectableHouseController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
constexpr int floatingOrder = 9999999;
constexpr int plotItemId = 1;
constexpr int guidedStories[] = {90002, 100005}; ///< they move the camera themselves

CGiftService* gifts()
{
    return CGiftService::instance();
}

void playSound(const char* file)
{
    getApp()->getAudioService()->playEffect(file);
}

int serverTime()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

void showLandmark(AreaData* record)
{
    if (record->getMaxUpDevPoint() < 1 || record->isConstructible())
        return;
    LandMarkPanel::show(record->getId(), nullptr, true);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

bool isPondPiece(int itemId)
{
    return RoadController::sharedInstance()->isPondObjectItemId(itemId);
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
    if (!record->getPropertyByName("under_construction"))
        record->setUnderConstruction(record->isConstructible());
    MapPosition tile(static_cast<int>(x), static_cast<int>(y));
    if (controllers()->getSceneManager()->getCurrentMap() == WaterMap)
    {
        m_touchDifference = {};
        tile = {tile.x + waterAreaStartX, tile.y + waterAreaStartY};
    }
    record->setPosX(tile.x);
    record->setPosY(tile.y);
    record->setStartTime(serverTime());
    if (record->getMaxAnimals() > 0)
        record->setAnimals(1);
    if (m_isWareHouseItem)
        controllers()->getWarehouseController()->syncUsefulAreaDataInfo(record);

    m_floatingObjData = record;
    const engine::Ref<AreaBase> object(AreaBaseManager::sharedInstance(m_ownerScene)->objFactory(record));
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

/// Where a new object shows first: as the guide or a feature wants it, else on free land in sight.
void GameMap::findFirstPlace(AreaBase* object)
{
    const AreaBaseDimention size = object->getDimention();
    CGuideService* const guide = CGuideService::instance();
    if (guide->isInGuideMode())
    {
        const MapPosition near = guide->getFloatingAddPos(object->getId());
        moveObject(MapPosition(near.x + size.xDimention, near.y + size.yDimention), object);
        return object->objectMoved(false);
    }

    constexpr Point searchedPart(0.4f, 0.25f);
    constexpr Point windowPart(0.5f, 0.4f);
    constexpr float seconds = 0.5f;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The ring of buttons stands above the object.
    const engine::Rect inReach(window.width * 0.1f, window.height * 0.1f, window.width * 0.8f, window.height * 0.55f);
    const bool found = findEmptyPlaceByPos({window.width * searchedPart.x, window.height * searchedPart.y}, object);
    const bool hasInitPos = m_floatingInitPos.x > 0 && m_floatingInitPos.y > 0;
    const bool hasGuidePos = m_guideBuyInitPos.x >= 0 && m_guideBuyInitPos.y >= 0;
    if (found && hasGuidePos)
    {
        const MapPosition near(static_cast<int>(m_guideBuyInitPos.x), static_cast<int>(m_guideBuyInitPos.y));
        m_guideBuyInitPos = {-1, -1};
        moveObject(MapPosition(near.x + size.xDimention, near.y + size.yDimention), object);
        return showGuidedPlace(object);
    }
    if (found && hasInitPos)
    {
        MapPosition tile(static_cast<int>(m_floatingInitPos.x), static_cast<int>(m_floatingInitPos.y));
        stardardMapPosition(tile);
        return moveObject(tile, object);
    }

    MapPosition tile = object->getPosAtLocalMap();
    stardardMapPosition(tile);
    moveObject(tile, object);
    if (isCollision(object) && !CGameMapHelper::ifGreenHouse(object))
    {
        const MapPosition free = getEmptyPositionForFloatingObj();
        if (free == MapPosition())
            return;
        moveObject(free, object);
    }
    else if (inReach.contains(object->convertToWorldSpaceAR({})))
        return;
    sceneMoveToNode(object, windowPart.x, windowPart.y, seconds, 0);
}

/// Brings the camera there, and so near that the object doesn't fill the screen.
void GameMap::showGuidedPlace(AreaBase* object)
{
    constexpr float largestPart = 0.5f; ///< of the window's height
    constexpr Point windowPart(0.5f, 0.2f);
    constexpr float seconds = 0.5f;
    for (const int story : guidedStories)
        if (CTaskService::instance()->getStory(story))
            return;
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!camera)
        return;
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention size = object->getDimention();
    const Point centre(static_cast<float>(far.x) - static_cast<float>(size.xDimention) / 2,
                       static_cast<float>(far.y) - static_cast<float>(size.yDimention) / 2);
    const Point corner = convertToWorldSpace(convertToScreen(far));
    const Point next = convertToWorldSpace(convertToScreen(MapPosition(far.x + 1, far.y)));
    const float diagonal = std::hypot(static_cast<float>(size.xDimention), static_cast<float>(size.yDimention));
    const float part = corner.distance(next) * diagonal / engine::Director::instance()->getWindowSize().height;
    float scale = camera->getScale();
    if (part > largestPart)
        scale = std::max(scale * largestPart / part, camera->minScale());
    GameUtil::gameSceneMoveToMapPos(centre, windowPart, scale, seconds);
}

/// A collect machine that was stored begins its time anew.
void GameMap::resetStoredCollectMachine(AreaBase* object)
{
    auto* const machine = m_isWareHouseItem ? dynamic_cast<CollectMachine*>(object) : nullptr;
    if (!machine)
        return;
    machine->m_areaData->setLimitStartTime(0);
    machine->removeLevelStars();
}

// Paying

void GameMap::endPlacing()
{
    removeFloatingObj();
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

/// Whether the player can pay. If not, what is missing is offered, and the placing ends.
bool GameMap::checkPayment(StoreData* item, float factor)
{
    int price = 0;
    USER_PROPERTY_TYPE currency{};
    if (GlobalData::instance()->canPerformPurchaseAction(item, price, currency, factor))
        return true;
    GameScene::sharedInstance()->showShortage(price, currency);
    endPlacing();
    return false;
}

/// Takes the price, and tells the player over the object. No next one follows at another price, as after an offer.
void GameMap::pay(StoreData* item, AreaBase* object, float factor)
{
    CShopController* const shop = controllers()->getShopController();
    const PayMethod price = shop->getItemPrice(item->getId(), true);
    if (const char* const text = GlobalData::instance()->performAndGetStringForPurchaseAction(item, factor))
        object->showTextAnimation(text, true, false);
    shop->getSpecialDealContext()->bookIfBuying(item->getId());
    if (shop->getItemPrice(item->getId()) == price)
        return;
    m_slideDeque.clear();
    setSlideAction(Slide_None);
    endPlacing();
}

bool GameMap::isPaidInPremiumCurrency(StoreData* item)
{
    int price = 0;
    USER_PROPERTY_TYPE currency{};
    GlobalData::instance()->canPerformPurchaseAction(item, price, currency, 1);
    return currency == kPropertyRc;
}

/// Books a gift that was put on the map. True when the last one is gone.
bool GameMap::useGift(AreaBase* object, bool toGround, AreaBase* handed)
{
    if (!gifts()->isUsingGiftToGrand())
        return false;
    const AreaData* const record = object->m_areaData;
    gifts()->onGiftUsedToMap(record->getPosX(), record->getPosY(), toGround, record->getFlipped(), handed,
                             record->getObjectId());
    return !gifts()->isUsingGiftToGrand();
}

// Putting it down

GameMap::Placing GameMap::placeFloatingObj(engine::Ref<AreaBase>& placed)
{
    const engine::Ref<AreaBase> floating(m_floatingObj.get());
    const bool isCombining = controllers()->getCombineController()->isCombining();
    if (isCollision(floating) && !(isCombining && mayCombineInState()))
        return Placing::Refused;
    if (m_hasJumped)
    {
        // The next one jumps as far as the player has corrected this one.
        const MapPosition tile = floating->getPosAtLocalMap();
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
    sellCoveredPlots(m_floatingObj);
    if (sound)
        playSound(sound);
    AreaData* const record = addNewAreaData(m_floatingObj);
    if (!record)
        return nullptr;
    if (m_isWareHouseItem)
        GlobalData::instance()->setAreaDataPlaceType(record, placeOnGround);
    else
        record->setStartTime(startTime);
    // The machine that stood there may have made what this one can't yet.
    forgetTileOption({record->getPosX(), record->getPosY()});
    ++m_addedObjectCount;
    AreaBase* const object = AreaBaseManager::sharedInstance(m_ownerScene)->getAreaBase(record);
    if (object)
        object->m_areaData = record; // there is only one warehouse building, and it may have been on the map before
    else if (!m_isWareHouseItem)
        GlobalData::instance()->getMapData(SceneTypeNull)->removeObject(record);
    return object;
}

void GameMap::addPlacedObject(AreaBase* object, bool isCombining)
{
    if (isCombining)
    {
        object->setIsInCombineOperation(true);
        controllers()->getCombineController()->setAttachingComponent(object);
        object->objectAttached(nullptr);
    }
    addObject(object);
    object->setIsInCombineOperation(false);
    object->setObjectHighlight(true);
    object->performPurchase();
}

GameMap::Placing GameMap::placeDecoration(engine::Ref<AreaBase>& placed, bool isCombining)
{
    constexpr int noContest = -1;
    const int itemId = m_floatingObj->getId();
    const bool isGift = gifts()->isUsingGiftToGrand();
    CLuaHelper::Values trophy;
    const bool hasAnswer =
        CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "placeTrophy", {itemId}, trophy, 2);
    const bool isTrophy = hasAnswer && CLuaHelper::getBoolValue(trophy[0]);
    const int contest = hasAnswer ? CLuaHelper::getIntValue(trophy[1], noContest) : noContest;

    StoreData* const chosen = GlobalData::instance()->getStoreData(m_selectedItemId);
    const engine::Ref<StoreData> paid(chosen && chosen->getRealId() == itemId ? chosen : m_floatingObjData.get());
    const bool isFree = isGift || isTrophy || m_isWareHouseItem || WarehousePanelLayer::isPuttingThingsToGround();
    if (!isFree && !checkPayment(paid))
        return Placing::TooExpensive;
    const bool isPremium = !isFree && isPaidInPremiumCurrency(paid);

    startPromotionTree(itemId);
    placed = makePlacedObject("place_machine.mp3", serverTime());
    if (!placed)
        return Placing::Refused;
    addPlacedObject(placed, isCombining);
    jumpSelectedObject();
    AreaData* const record = placed->m_areaData;
    if (m_isWareHouseItem)
    {
        initDecorationState(placed, false);
        showDustAnimationForAreaBase(placed, false);
        return Placing::Done;
    }

    if (isTrophy && !isGift)
    {
        engine::Dictionary* const parameters = engine::Dictionary::create();
        parameters->setObject(engine::String::create(std::to_string(contest)), "cid");
        QMGameStateController::instance()->saveAction(record, "objects", "farmBeautyPutTrophy", parameters, 0, 1, true);
    }
    else
    {
        if (record->getType() == "collectable" && record->getCollectableRewardNum() > 0)
        {
            m_collectableBoughtItemId = itemId;
            ++m_collectableBoughtCount;
        }
        if (!isGift)
        {
            saveActionForAddObject(record);
            pay(paid, placed);
        }
    }
    initDecorationState(placed, true);
    const bool isGiftGone = useGift(placed, true);
    const bool goesOn = !isGiftGone && !isTrophy && !record->getUnderConstruction() && record->getMaxUpDevPoint() < 1 &&
                        !record->getIsCombinableBase() && canBuyItem(record) && (isGift || !isPremium);
    if (!goesOn)
        endPlacing();
    afterDecoration(record);
    showLandmark(record);
    showDustAnimationForAreaBase(placed, false);
    return Placing::Done;
}

void GameMap::afterDecoration(AreaData* record)
{
    HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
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
    if ((known && known->getProductId() != 0) || !setting || setting->getProductId() != itemId)
        return;
    RcTreeData tree;
    tree.setProductId(itemId);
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
    if (isNew)
        decorations->addMapDecorationData(object->getObjectId(), new CollectableDecorationData);
    else
        decoration->initDecorationState(decorations->getMapDecorationData(object->getObjectId()));
}

GameMap::Placing GameMap::placeMachine(engine::Ref<AreaBase>& placed, bool isCombining)
{
    CMysteryStoreController* const mystery = CMysteryStoreController::getInstance();
    const bool isGift = gifts()->isUsingGiftToGrand();
    const bool isMystery = mystery->isPlacingMysteryItem();
    const engine::Ref<AreaData> bought(m_floatingObjData);
    const bool isFree = isGift || isMystery || m_isWareHouseItem || WarehousePanelLayer::isPuttingThingsToGround();
    if (!isFree && !checkPayment(bought))
        return Placing::TooExpensive;
    const bool isPremium = !isFree && isPaidInPremiumCurrency(bought);

    placed = makePlacedObject("place_machine.mp3", 0);
    if (!placed)
        return Placing::Refused;
    if (BuildingUI::isWareHouse(bought->getKind().c_str()))
        removeFloatingObj();
    showDustAnimationForAreaBase(placed, false);
    addPlacedObject(placed, isCombining);
    AreaData* const record = placed->m_areaData;
    EventReactController::sharedInstance()->mapObjEdited(record->getId(), "add_object");

    if (m_isWareHouseItem)
    {
        jumpSelectedObject();
        if (record->getOp() != 0)
        {
            AutomationManager::instance()->addMakerForAutomation(placed);
            if (auto* const maker = dynamic_cast<MakerUI*>(placed.get()))
                maker->setAutomationEnabled(true);
        }
    }
    else if (isMystery)
    {
        mystery->onPlaceMysteryItem(record->getId(), true, record->getPosX(), record->getPosY(), record->getFlipped(),
                                    record->getObjectId());
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    }
    else
    {
        bool goesOn = false;
        if (isGift)
            goesOn = !useGift(placed, true);
        else
        {
            saveActionForAddObject(record);
            pay(bought, placed);
            goesOn = m_mapState == GameMapState_gear && record->getRpPrice() <= 0 && record->getPrice() > 0 &&
                     !isPremium && !record->isConstructible() && canBuyItem(record);
        }
        if (goesOn)
            jumpSelectedObject();
        else
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    }
    showLandmark(record);
    placed->checkIfInGreehouse();
    if (!m_isWareHouseItem && !record->isConstructible())
        CTaskService::instance()->onMachineFinishBuilding(std::to_string(record->getId()));
    return Placing::Done;
}

GameMap::Placing GameMap::placeTool(engine::Ref<AreaBase>& placed)
{
    const bool isGift = gifts()->isUsingGiftToGrand();
    const engine::Ref<AreaData> bought(m_floatingObjData);
    if (!isGift && !checkPayment(bought))
        return Placing::TooExpensive;
    placed = makePlacedObject(isPondPiece(bought->getId()) ? "place_water_pond.mp3" : nullptr, serverTime());
    if (!placed)
        return Placing::Refused;
    addPlacedObject(placed, false);
    jumpSelectedObject();
    if (!isGift)
    {
        saveActionForAddObject(placed->m_areaData);
        pay(bought, placed);
    }
    if (useGift(placed, true))
        endPlacing();
    return Placing::Done;
}

GameMap::Placing GameMap::placeTree(engine::Ref<AreaBase>& placed)
{
    const bool isGift = gifts()->isUsingGiftToGrand();
    const engine::Ref<AreaData> bought(m_floatingObjData);
    if (!isGift && !checkPayment(bought))
        return Placing::TooExpensive;
    const bool isPremium = !isGift && isPaidInPremiumCurrency(bought);
    placed = makePlacedObject("add_object.mp3", serverTime());
    if (!placed)
        return Placing::Refused;
    addPlacedObject(placed, false);
    jumpSelectedObject();
    placed->checkIfInGreehouse();

    AreaData* const record = placed->m_areaData;
    engine::Dictionary* const parameters = engine::Dictionary::create();
    if (auto* const plant = dynamic_cast<Plant*>(placed.get()))
        plant->addWebParamsIfInGreenHouse(parameters);
    if (!isGift)
    {
        saveActionForAddObject(record, parameters);
        pay(bought, placed);
    }
    const bool isHome = controllers()->getSceneManager()->getCurrentScene() == SceneTypeDefault;
    const bool isGiftGone = useGift(placed, true, placed);
    if (isGiftGone || !canBuyItem(record) || (!isHome && !isWoodTree(record)) || record->getMaxUpDevPoint() >= 1 ||
        isPremium)
        endPlacing();
    showLandmark(record);
    return Placing::Done;
}

GameMap::Placing GameMap::placeSpecial(engine::Ref<AreaBase>& placed)
{
    const engine::Ref<AreaData> bought(m_floatingObjData);
    const int itemId = bought->getId();
    const bool isGift = gifts()->isUsingGiftToGrand();
    const bool isFree = isGift || m_isWareHouseItem || WarehousePanelLayer::isPuttingThingsToGround();
    if (!isFree && !checkPayment(bought))
        return Placing::TooExpensive;

    CLuaHelper::Values answer;
    const bool isSurpriseTree = CLuaHelper::dispatch("surprise_tree/controller.lua", "surprise_tree_dispatch",
                                                     "surprise_tree_placed", {itemId, isGift}, answer, 1) == 1 &&
                                !answer.empty() && CLuaHelper::getBoolValue(answer.front());
    placed = makePlacedObject(isSurpriseTree ? "add_object.mp3" : "place_machine.mp3", 0);
    if (!placed)
        return Placing::Refused;
    AreaData* const record = placed->m_areaData;
    if (isSurpriseTree)
    {
        addObject(placed);
        if (!isGift)
            saveActionForAddObject(record);
        useGift(placed, true);
        endPlacing();
        return Placing::TakenOver;
    }

    addPlacedObject(placed, false);
    jumpSelectedObject();
    resetStoredCollectMachine(placed);
    if (!m_isWareHouseItem)
    {
        if (!isGift)
        {
            saveActionForAddObject(record);
            pay(bought, placed);
        }
        const int max = record->getMaximumInstancesAllowed();
        if (useGift(placed, true) || max == 1 || (max > 1 && GlobalData::instance()->getItemOwnedCount(record) >= max))
            endPlacing();
    }
    CCollectController* const collecting = controllers()->getCollectController();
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
    const AreaData* const stored =
        m_floatingObj ? GlobalData::instance()->getObjectItemByOid(m_floatingObj->getObjectId()) : nullptr;
    // What a collectable gathered in its house isn't lost.
    const bool goesOn = stored && m_mapState == GameMapState_collectable_move_out;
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
    const bool hasAnswer =
        CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "plantRareSeedsSuccess", {itemId}, left, 2);
    if (hasAnswer)
    {
        const std::string text = "-" + std::to_string(CLuaHelper::getIntValue(left[1])) + " " + std::to_string(itemId);
        plant->showTextAnimation(text.c_str(), true, false);
    }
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
    if (placed && m_floatingObjData && type != WarehouseTypeConstruction &&
        warehouse->getStorageNum(m_floatingObjData, type) > 0)
    {
        warehouse->syncUsefulAreaDataInfo(m_floatingObjData);
        auto* const machine = dynamic_cast<NewMachine*>(m_floatingObj.get());
        BuildingUI* const building = BuildingUI::sharedInstanceVariable(SceneTypeNull);
        if (machine && building && m_floatingObjData->canAddAnimal())
            machine->setAnimalCount(building->getAnimalCountFromStorageNum(m_floatingObjData));
        return;
    }
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    WarehousePanelLayer::setPuttingThingsToGround(false);
}
