/*
 * Routes a tap on a map object to what the current map mode does with it. onMapObjSelected filters
 * the tap, remembers the object as last tapped and calls one handler by m_mapState; a handler that
 * returns false leads to the invalid-operation signal. Handlers that spend something copy
 * m_payment first, check it, act, and then settle with that copy, leaving the placing mode when
 * settle returns false. Moving and storing record the object's start tile, area and flip in the
 * m_moveStart fields instead.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Progress/Collections/CollectableHouseController.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

namespace
{
constexpr int liftedOrder = 100;

// Pairs an animal's item id with the sound played when the player tries to add it; an id without a
// row stays silent.
struct AnimalSound
{
    int itemId;
    const char* file;
};
constexpr AnimalSound animalSounds[] = {
    {12, "animals_chicken.mp3"}, {9502, "animals_pig.mp3"}, {30133, "animals_goose.mp3"}, {40004, "animals_duck.mp3"}};

/// The island's water is unlocked tile by tile, which its scripts know.
bool isReachable(AreaBase* item)
{
    // The script is asked about parts of 24 by 24 tiles. A tile 50 right and 30 down from the
    // water's start gives 50 / 24 - 1 = 1 and 30 / 24 = 1, so it asks for part (1, 1).
    constexpr int tilesPerPart = 24;
    const MapPosition near = item->getPosAtServerMap();
    if (!near.isOnWater())
        return true;
    CLuaHelper::Values answer;
    // The answer is read only after the call reports success, so a failed script call counts as
    // locked.
    return CLuaHelper::executeGlobalFunction(
               "resort/controller.lua", "Resort_IsTileUnlocked",
               {(near.x - waterAreaStartX) / tilesPerPart - 1, (near.y - waterAreaStartY) / tilesPerPart}, answer, 1) &&
           CLuaHelper::getBoolValue(answer.front());
}

/// A message that names the object.
void showTopTip(const char* key, AreaBase* object)
{
    CGameMapHelper::showTopTipMessage(
        getApp()->getLocalizationManager()->getStringWithString(key, object->m_areaData->getName().c_str()));
}
}

// The object tapped last

void GameMap::setLastTapedItem(AreaBase* object)
{
    // During a batch action the last tapped object stays as it was; even a null argument doesn't
    // clear it.
    if (m_batchActionEnabled)
        return;
    // Keeps the object alive through unselectLastTapedItem, which may be letting go of this same
    // object.
    const engine::Ref<AreaBase> keep(object);
    unselectLastTapedItem();
    if (!object)
        return;
    m_lastTapedItem = object;
    object->setLastTaped(true);
}

void GameMap::unselectLastTapedItem()
{
    // The field is emptied before setLastTaped runs, so code reached from that call already finds
    // no last tapped object.
    if (const engine::Ref<AreaBase> object = std::exchange(m_lastTapedItem, nullptr))
        object->setLastTaped(false);
}

void GameMap::onSale(AreaBase* object)
{
    removeObject(object);
}

void GameMap::onHarvest(AreaBase* object)
{
    removeObject(object);
}

void GameMap::onCentring(AreaBase* object)
{
    auto* const camera = dynamic_cast<LayerPanZoom*>(getParent());
    if (!object || !camera)
        return;
    const engine::Node* const area = object->getParent();
    // An object inside an area node has a position relative to that node, so it is taken over into
    // the map's space first. One that hangs directly on the map is there already.
    const engine::Point place =
        area && area != this ? area->getNodeToParentTransform().apply(object->getPosition()) : object->getPosition();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    camera->setScale(camera->maxScale());
    // The layer shifts against the object: in a 960 by 640 window, an object at (1000, 700) puts
    // the layer at (-520, -380).
    camera->setPosition(engine::Point(window.width * 0.5f - place.x, window.height * 0.5f - place.y));
}

// A tap on an object

void GameMap::onMapObjSelected(AreaBase* item)
{
    if (!item || !item->m_areaData)
        return;
    // A handler may take the object off the map, as storing does, yet it is still used afterwards.
    const engine::Ref<AreaBase> keep(item);
    // Set before the refusals below, so a refused tap counts as handled too.
    m_tapHandled = true;
    // While a batch action runs, only plots answer taps.
    if ((m_batchActionEnabled && !dynamic_cast<Seed*>(item)) || !isReachable(item))
        return;
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::MapObjectSelected);
    // With something carried or hovering, the tap is about that object and the last tapped one
    // isn't replaced.
    if (!m_movingObj && !m_floatingObj)
        setLastTapedItem(item);

    // Modes that don't assign this count as done and raise no signal.
    bool isDone = true;
    switch (m_mapState)
    {
    case GameMapState_plow:
        isDone = placePlot(item);
        break;
    case GameMapState_move:
        isDone = pickUp(item);
        break;
    case GameMapState_sell:
        isDone = m_batchActionEnabled || tapToSell(item);
        break;
    case GameMapState_seed:
        isDone = plantSeed(item);
        break;
    case GameMapState_storage:
        // The result is dropped, so a refused storing raises no invalid-operation signal.
        moveAreaBaseToWarehouse(item, false);
        break;
    case GameMapState_addAnimal:
        isDone = addAnimalTo(item);
        break;
    case GameMapState_sprinkle:
        isDone = addSprinklerTo(item);
        break;
    case GameMapState_register:
        if (CCollectionHouse* const gallery = CCollectionHouse::sharedInstance())
        {
            playClick();
            gallery->checkAndConfirmRegister(item);
        }
        break;
    case GameMapState_treeStorage:
    {
        // One object at a time: nothing new is taken while m_movingObj is set, and the warehouse
        // itself must accept the object.
        TreeWarehouse* const warehouse = getTreeWarehouse();
        if (!m_movingObj && warehouse && warehouse->onMapObjectSelected(item))
            startStoring(item);
        break;
    }
    case GameMapState_collectable_move_in:
        if (!m_movingObj && CollectableHouseController::onMapSelectToMoveIn(item))
            startStoring(item);
        break;
    default:
        break;
    }
    // A finger that has dragged isn't told off for where it ended.
    if (!isDone && !m_touchMoved)
        getApp()->getEventCenter()->sigInvalidOperation();
}

/// The hovering plot becomes land, and the next one hovers beside it.
bool GameMap::placePlot(AreaBase* item)
{
    // Only a tap on the hovering plot itself places it; a tap on another object is invalid in this
    // mode.
    if (!m_floatingObj || item != m_floatingObj || !isInBoundry(item) || isCollision(item))
        return false;
    if (m_hasJumped)
    {
        const MapPosition tile = item->getPosAtLocalMap();
        // The step from the start tile to this one: from (40, 40) to (43, 40) it is (3, 0).
        m_jumpOffset = {static_cast<float>(tile.x - m_moveStartPos.x), static_cast<float>(tile.y - m_moveStartPos.y)};
    }
    // The data and the payment are kept from before the placing, because the calls below may
    // change both members while settle still needs the old values.
    const engine::Ref<AreaData> bought(m_floatingObjData);
    const Payment payment = m_payment;
    // A failed check still returns true: the tap was understood, so no invalid-operation signal
    // follows. The other paying handlers do the same.
    if (!checkPayment(payment))
        return true;

    // The x coordinate alone tells water from land here; it picks both the sound and the action
    // that is saved.
    const bool isWater = item->getPosAtServerMap().x >= waterAreaStartX;
    const engine::Ref<AreaBase> plot(makePlacedObject(isWater ? "resort_put_item.mp3" : "create_soil.mp3", 0));
    if (!plot)
        return true;
    addObject(plot);
    plot->setObjectHighlight(true);
    plot->performPurchase();
    jumpSelectedObjectWhenPlow();
    plot->checkIfInGreehouse();
    if (auto* const soil = dynamic_cast<Seed*>(plot.get()))
        soil->playPlowAnimation();
    // A plot out of the warehouse stops here: no plowing action is saved and nothing is settled.
    if (payment.by == PaidBy::Warehouse)
        return true;

    QMGameStateController::instance()->saveAction(plot->m_areaData, "soils", isWater ? "plow_water_soil" : "plow_soils",
                                                  nullptr, 0, 1, true);
    if (!settle(payment, bought, plot, true))
        endPlacing();
    return true;
}

/// Why an object can't be moved now, as a text's key. Null when it can.
const char* GameMap::whyNotMovable(AreaBase* item)
{
    RoadController* const roads = RoadController::sharedInstance();
    const int itemId = item->getId();
    const bool isPond = roads->isPondObjectItemId(itemId);
    // Ids that are neither pond nor road are never refused here.
    if (!isPond && !RoadPieces::isLikeRoad(itemId))
        return nullptr;
    // The kind as a whole is asked first, then this one object by its object id, and each refusal
    // has its own text.
    if (isPond ? !roads->isPondStoreable() : !roads->isRoadStoreable())
        return "npc_cannot_move";
    return roads->isRoadEditable(item->getObjectId()) ? nullptr : "npc_chest_remove";
}

// Starts carrying an object. Alone, it gets the highlight and the ring; in a batch, it is ticked
// or unticked instead.
bool GameMap::pickUp(AreaBase* item)
{
    auto* const pond = dynamic_cast<Pond*>(item);
    // These refusals hold only outside a batch, where several objects are picked up one after
    // another although m_movingObj is already set.
    if (!m_batchActionEnabled && ((pond && !canSellPond(pond)) || m_movingObj))
        return false;
    if (const char* const reason = whyNotMovable(item))
    {
        showHudTip(Zentik::localized(reason));
        return false;
    }
    const MapPosition tile = item->getPosAtServerMap();
    // Tile, area and flip are noted before liftObject and beginMove act on the object.
    m_movingObj = item;
    m_moveStartPos = tile;
    m_moveStartArea = chooseMapArea(tile);
    m_moveStartFlip = item->m_areaData->getFlipped();
    liftObject(item, liftedOrder);
    item->beginMove();
    if (!m_batchActionEnabled)
    {
        item->setObjectHighlight(true);
        item->addMoveSelectionPopup(false, false);
        return true;
    }
    // The tick is flipped first and then read, so only a tap that ticks the object adds a batch
    // entry.
    item->setChecked(!item->isChecked());
    if (item->isChecked())
        m_batch.push_back({engine::Ref<AreaBase>(item), tile, item->getPosition()});
    return true;
}

/// Answers the tap with the question whether to sell, or with the reason why not.
bool GameMap::tapToSell(AreaBase* item)
{
    AreaData* const record = item->m_areaData;
    const bool isInBatch = controllers()->getBatchProducingController()->getContext()->isInBatchProducing(record);
    const bool hasParts = item->canBeDecomposed();
    auto* const pond = dynamic_cast<Pond*>(item);
    auto* const rarePlant = dynamic_cast<RareSeedsPlant*>(item);
    // A time-limited special object is refused while at least 1 of its remaining time is left;
    // below that it no longer counts as limited here.
    const bool isLimited = record->getType() == "special" && item->isLimitedTimeItem() &&
                           item->remainingProcessingTimeForLimitedDuration() >= 1;
    const bool isRefused = (pond && !canSellPond(pond)) || isLimited || (rarePlant && !rarePlant->canBeSell());
    if (!isInBatch && !isRefused && !hasParts && record->canSell())
    {
        trySellObject(item, false);
        return true;
    }
    // The first reason that fits wins: batch production, then parts, then the time limit. The
    // general text covers ponds, rare plants and records that can't be sold.
    if (isInBatch)
        showTopTip("batch_produtcion_cant_sell", item);
    else if (hasParts)
        CGameMapHelper::showTopTipMessage(Zentik::localized("super_deco_sell_tip"));
    else
        showTopTip(isLimited ? "collect_machine_sell" : "operation_sell_fail", item);
    return true;
}

bool GameMap::plantSeed(AreaBase* item)
{
    auto* const plot = dynamic_cast<Seed*>(item);
    StoreData* const seed = GlobalData::instance()->getStoreData(m_selectedItemId);
    // The plot's record must still be of type "soil" and a slide tool must be out; otherwise the
    // tap is invalid.
    if (!plot || !seed || !m_slideTool || m_slideState == Slide_None || item->m_areaData->getType() != "soil")
        return false;
    // Read before applySeed, so the check, the count and the settling use the same value even if
    // planting changes the record.
    const float part = item->m_areaData->getPriceSavePercent();
    const Payment payment = m_payment;
    if (!checkPayment(payment, part))
        return true;
    plot->applySeed(m_selectedItemId, payment.by == PaidBy::Gift);
    m_slideTool->increaseSeedCount(1);
    countSlideSeed(part);
    if (!settle(payment, seed, item, true, part))
        endPlacing();
    return true;
}

bool GameMap::addAnimalTo(AreaBase* item)
{
    StoreData* const animal = GlobalData::instance()->getStoreData(m_selectedItemId);
    const Payment payment = m_payment;
    if (!animal)
        return false;
    if (!checkPayment(payment))
        return true;
    // Two classes can house animals; when the cast to the first succeeds, the second isn't asked.
    auto* const maker = dynamic_cast<MakerUI*>(item);
    auto* const machine = dynamic_cast<NewMachine*>(item);
    if (!maker && !machine)
        return true;
    AreaData* const record = item->m_areaData;
    if (controllers()->getBatchProducingController()->getContext()->isInBatchProducing(record))
    {
        showTopTip("batch_produtcion_cant_add", item);
        return true;
    }
    // An animal that doesn't belong here is an invalid tap, while a full home below is answered
    // with a tip.
    if (!(maker ? maker->canAnimalBeAdded(m_selectedItemId) : machine->canAnimalBeAdded(m_selectedItemId)))
        return false;

    // Comes before the test for room, so a full home makes the sound too.
    for (const AnimalSound& sound : animalSounds)
        if (sound.itemId == m_selectedItemId)
            playSound(sound.file);
    if (record->getAnimals() >= record->getMaxAnimals())
    {
        showTopTip("ANIMAL_FULL_MESSAGE", item);
        return true;
    }
    const bool isAdded = maker ? maker->addAnimal() : machine->addAnimal();
    item->removeTouchArrow();
    // Nothing is settled unless the animal really went in.
    if (isAdded && !settle(payment, animal, item, false))
        endPlacing();
    return true;
}

bool GameMap::addSprinklerTo(AreaBase* item)
{
    auto* const plot = dynamic_cast<Seed*>(item);
    StoreData* const sprinkler = GlobalData::instance()->getStoreData(m_selectedItemId);
    // A plot whose water pipe value isn't 0 takes no sprinkler, and the tap is invalid.
    if (!plot || !sprinkler || item->m_areaData->getWaterPipe() != 0)
        return false;
    const Payment payment = m_payment;
    if (!checkPayment(payment))
        return true;
    // Plots on water are passed over without a message, and the mode goes on.
    if (plot->isInWaterMap())
        return true;
    if (!plot->canAddSprinkler())
    {
        CGameMapHelper::showTopTipMessage(Zentik::localized("giftbox_water_well_upgrade"));
        endPlacing();
        return true;
    }
    plot->applySprinkle(m_selectedItemId, payment.by == PaidBy::Gift);
    if (!settle(payment, sprinkler, item, false))
        endPlacing();
    return true;
}

/// An object that a feature takes in: the ring's tick shows a cart.
void GameMap::startStoring(AreaBase* item)
{
    // Fills the same fields as pickUp, but neither lifts the object nor calls beginMove.
    m_movingObj = item;
    m_moveStartPos = item->getPosAtServerMap();
    m_moveStartFlip = item->m_areaData->getFlipped();
    m_moveStartArea = chooseMapArea(m_moveStartPos);
    item->addMoveSelectionPopup(false, false);
    // The ring is looked for on the HUD by its tag, so the popup has to be added first.
    HUDLayer* const hud = hudOnScreen();
    auto* const ring = hud ? dynamic_cast<MoveSelectionPopup*>(hud->childByTag(MapObjectTag::moveRing)) : nullptr;
    auto* const tick = ring ? dynamic_cast<engine::MenuItemSprite*>(ring->getTickBtn()) : nullptr;
    if (!tick)
        return;
    // The selected and disabled pictures are dropped along with the normal one, so the old tick
    // doesn't stay behind in those states.
    tick->setNormalImage(getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_treemove.png"));
    tick->setSelectedImage(nullptr);
    tick->setDisabledImage(nullptr);
}
