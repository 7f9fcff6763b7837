/*
 * Carries a drop of a part onto a base, or of a base onto a part, from the first check to the
 * filled slot. tryCombineObject() checks the drop and notes both objects, then puts a part back
 * where it came from, asks before replacing an occupant, or goes straight to
 * confirmCombineObject(). That one takes the occupant out, puts the moved object down, fills the
 * slot and hands the occupant to the player. The noted objects are weak, and resetCombining()
 * forgets them at the end. The rest lights up matching objects, finds parts the player has, and
 * reads or changes a producer's product.
 */
#include "Game/Objects/CombinedBases/CombineController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Color.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CPartReplacePanel.h"
#include "Game/Objects/CombinedBases/MachineBaseUpgradeGuideLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/INewMachineModel.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <cstdlib>

using engine::Ref;

namespace
{
constexpr int none = -1;
constexpr const char* replacePanel = "CPartReplacePanel";

void changeState(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}

/// The first slot that takes the item and is free or the part's own; else the first that takes it, and 0 for none.
int getSlotFor(CombineController& combining, AreaBase& base, int itemId, int partOid = 0)
{
    const CombineConfig* const config = combining.getCombineConfig(base.getId());
    std::vector<int> slots;
    if (!config || !config->getChildItemSlotIdx(itemId, slots))
        return 0;
    // Without a record nothing has been put in yet, so each slot counts as free.
    const CombineData* const parts = combining.getCombineData(base.getObjectId());
    const auto isFree = [&](int slot)
    {
        const int occupant = parts ? parts->getItemInSlot(slot) : 0;
        // Its own slot counts as free, so a part that is let go over its old base finds its way
        // back there.
        return occupant < 1 || occupant == partOid;
    };
    const auto free = std::ranges::find_if(slots, isFree);
    // If an item fits slots 2 and 3 and 2 is taken, this gives 3. If both are taken it gives 2,
    // and the caller has to deal with the occupant.
    return free == slots.end() ? slots.front() : *free;
}

CBatchProducingContext* getBatches()
{
    return controllers()->getBatchProducingController()->getContext();
}

/// Stands on the farm, finished and in no base.
bool canJoinBase(CombineController& combining, const AreaData* record)
{
    return record && record->getPlaceType() == placeOnGround && !record->isUnderConstruction() &&
           !combining.isObjAttached(record->getObjectId());
}

/// The machines' guide comes with the first one that is put into a base.
void showGuideOnce()
{
    constexpr const char* shownKey = "key_upgrader_guide_shown";
    if (ServerStoredData::instance()->getBoolAndCheckLocal(shownKey))
        return;
    CLuaHelper::executeGlobalFunction("machine/controller.lua", "machine_showGuide");
    ServerStoredData::instance()->setBoolForKey(shownKey, true);
}
}

// A part is dropped onto a base, or a base onto a part

bool CombineController::tryCombineObject(AreaBase* base, AreaBase* part, bool partIsMoving)
{
    // While the panel waits for an answer no other drop may start, or it would overwrite the two
    // objects that the question is about.
    if (!base || !part || GameScene::sharedInstance()->hasLayer(replacePanel))
        return false;
    if (isMachineOrAnimal(*part->m_areaData))
        showGuideOnce();
    if (base->m_areaData->isUnderConstruction() || part->m_areaData->isUnderConstruction())
        return false;
    // A large order needs its machine and parts as they are, so neither the base with its contents
    // nor the new part may be working on one.
    if (isInBatch(base) || getBatches()->isInBatchProducing(part->m_areaData))
    {
        CGameMapHelper::showTopTipMessage(Zentik::localized("batch_not_able"));
        return false;
    }
    // The part's own id goes along, so that its present slot isn't taken for occupied.
    const int slot = getSlotFor(*this, *base, part->getId(), part->getObjectId());
    // A slot without a node on the base has no place where the part could hang.
    if (slot == 0 || !base->getChildSlotNode(slot))
        return false;
    // A base that grows opens one slot with each level: at level 2, slots 1 and 2 can be filled
    // and slot 3 is refused.
    if (base->m_areaData->isVariSizeCombinableBase() && base->m_areaData->getUpgradeLevel() < slot)
    {
        refuseLockedSlot(base, slot);
        return false;
    }

    // From here on the drop is under way. Each path has to end in resetCombining(), or leave the
    // state for the panel's answer.
    m_isBaseMoving = !partIsMoving;
    m_isCombining = true;
    m_targetBase = base;
    m_attachingPart = part;
    const CombineData* const record = getCombineData(base->getObjectId());
    const int occupant = record ? record->getItemInSlot(slot) : none;
    // A part in the air is still listed in its slot until the removal is confirmed. Dropped on the
    // same base it just goes back, without a question.
    if (occupant > 0 && occupant == part->getObjectId() && m_detachBase == base)
    {
        returnToBase(base, part, slot);
        return true;
    }
    // An occupant without area data isn't asked about; confirmCombineObject() takes it out at
    // once.
    if (const AreaData* const present = occupant > 0 ? GlobalData::instance()->getAreaData(occupant) : nullptr)
        return askToReplace(part, slot, present->getId(), part->getId());
    confirmCombineObject();
    return true;
}

// Needs a base that isn't null; the callers check that first.
bool CombineController::isInBatch(AreaBase* base)
{
    CBatchProducingContext* const batches = getBatches();
    if (batches->isInBatchProducing(base->m_areaData))
        return true;
    const CombineData* const record = getCombineData(base->getObjectId());
    // An empty map stands in for a missing record, and any_of then gives false.
    const std::map<int, int> slots = record ? record->getSlotMap() : std::map<int, int>();
    return std::any_of(slots.begin(), slots.end(),
                       [batches](const auto& slot) {
                           // Ids below 1 mark an empty slot and are not looked up.
                           return slot.second > 0 &&
                                  batches->isInBatchProducing(GlobalData::instance()->getAreaData(slot.second));
                       });
}

/// The base has to grow first. Meanwhile the part returns to where it was.
void CombineController::refuseLockedSlot(AreaBase* base, int slot)
{
    showFarmTip(
        Zentik::getFilledText("machine_upgrade_upgrade_tips", {base->m_areaData->getName(), std::to_string(slot)}));
    // When parkHubObject() has dealt with a part that was pushed out, the map keeps its state and
    // no guide opens.
    if (parkHubObject())
        return;
    if (GameMap* const map = mapOnScreen())
        map->removeFloatingObj();
    changeState(GameMapState_normal);
    GameScene::sharedInstance()->showPanel(MachineBaseUpgradeGuideLayer::create(base), "MachineBaseUpgradeGuideLayer");
}

bool CombineController::askToReplace(AreaBase* part, int slot, int presentItemId, int newItemId)
{
    constexpr int level = 10;
    CPartReplacePanel* const panel = CPartReplacePanel::create(m_targetBase->getId(), slot, presentItemId, newItemId);
    if (!panel)
    {
        // Without a panel nobody could answer, and m_isCombining would stay set.
        resetCombining();
        return false;
    }
    panel->setComponentItem(part);
    // tryCombineObject() looks for this name to see that a question is still open. True means no
    // more than that: the slot is not filled before the answer.
    GameScene::sharedInstance()->registerAndAddChild(panel, level, replacePanel);
    return true;
}

/// It was being taken out of this very slot.
void CombineController::returnToBase(AreaBase* base, AreaBase* part, int slot)
{
    if (GameMap* const map = mapOnScreen())
    {
        // The popup belongs to the moving state, so it goes before the move is finished below.
        if (map->getState() == GameMapState_move)
            part->removeMoveSelectionPopup();
        map->finalizeMovingObjPosition();
        // attachComponent() isn't needed, because the record never lost the part; only the picture
        // has to be put together again.
        base->assembleObject(part, slot);
        map->setLastTapedItem(nullptr);
    }
    part->setIsDetachingFromBase(false);
    // Otherwise a later confirmCombineObject() with this part would confirm a removal that didn't
    // take place.
    m_detachingPart = nullptr;
    resumeCombinationIfNeed(base);
    resetCombining();
}

// Tries a part the player doesn't have yet, made only from its item id. It then goes the same way
// as a dragged one, with the part as the moving side.
bool CombineController::tryCombineObjectWithChildId(AreaBase* base, int itemId)
{
    const Ref<AreaData> record = Ref<AreaData>::adopt(createAreaData(GlobalData::instance()->getStoreData(itemId)));
    if (!base || !record)
        return false;
    // An id below 1 marks the part as new, and fillSlot() registers it only then.
    record->setObjectId(0);
    const Ref<AreaBase> part(AreaBaseManager::sharedInstance(base->getOwnerScene())->objFactory(record));
    return part && tryCombineObject(base, part, true);
}

void CombineController::confirmCombineObject()
{
    // The members are weak, and the steps below take objects off the map or exchange them. These
    // references keep both alive until the end.
    const Ref<AreaBase> base(m_targetBase.get());
    const Ref<AreaBase> part(m_attachingPart.get());
    GameMap* const map = mapOnScreen();
    // The slot is worked out again, because the answer may come long after the drop. With either
    // object or the map gone it is 0. The helpers below rely on the map being there.
    const int slot = base && part && map ? getSlotFor(*this, *base, part->getId(), part->getObjectId()) : 0;
    if (slot == 0)
        return resetCombining();

    // The part has to leave its old base or the server's keeping before it is filed anew, or it
    // would count in two places.
    if (part == m_detachingPart)
        confirmDetachObject(part);
    else if (part == m_hubObject)
        requestMoveOutofHub(part);
    // Forgotten before an occupant may take its place. Otherwise handOverHubObject() would lift
    // the part that was just put in.
    m_hubObject = nullptr;
    // Looked up only now, since confirming the removal above may have changed this base's record.
    const CombineData* const record = getCombineData(base->getObjectId());
    // The slot has to be empty before the new part is assembled into it.
    if (const int occupant = record ? record->getItemInSlot(slot) : none; occupant > 0)
        takeOutOccupant(base, occupant);
    // The members are read again, because the map may have exchanged the moved object meanwhile.
    if (putDownMovedObject())
        fillSlot(Ref<AreaBase>(m_targetBase.get()), Ref<AreaBase>(m_attachingPart.get()), slot);
    // Runs even when nothing was put in, so an occupant already taken out still reaches the
    // player.
    handOverHubObject(base);
    resetCombining();
}

/// The server keeps it until the player has found a place for it.
void CombineController::takeOutOccupant(AreaBase* base, int occupantOid)
{
    m_detachBase = base;
    AreaBase* const occupant = base->detachObject(occupantOid);
    // May be null when the base has no such object, and then nothing is filed or sent.
    m_hubObject = occupant;
    if (!occupant)
        return;
    // The record and the charm follow the picture: the part has left the base, so its extra points
    // go too.
    detachComponentWithCharmDecrease(base->getObjectId(), occupant);
    requestMoveToHub(occupantOid);
    displayCollectableDecorationState(base);
}

/// The map makes a bought object anew, and tells by setAttachingComponent(). False when it couldn't be paid for.
bool CombineController::putDownMovedObject()
{
    GameMap* const map = mapOnScreen();
    const Ref<AreaBase> moved(getMovedObject());
    // Has to be read before the position is finalized, as that can change what the map holds.
    const bool isHovering = map->getFloatingObj() == moved;
    if (map->getState() == GameMapState_move)
        moved->removeMoveSelectionPopup();
    // Reported while the map still knows that the object came from the warehouse.
    if (map->isWareHouseItem())
        getApp()->getEventCenter()->sigPlaceStorage(moved, true);
    map->finalizeMovingObjPosition();
    // An object that hovered and is still the same was not made anew, so the drop fails. One that
    // didn't hover needs no exchange and passes.
    return !isHovering || getMovedObject() != moved;
}

void CombineController::fillSlot(AreaBase* base, AreaBase* part, int slot)
{
    GameMap* const map = mapOnScreen();
    // Either may have vanished while the moved object was put down.
    if (!base || !part)
        return;
    // From now on the part hangs in the base and no longer in the map's own area. The caller's
    // reference keeps it alive in between.
    if (auto* const area = dynamic_cast<MapAreaBase*>(part->getParent()))
        area->removeObjFromMapArea(part);
    const bool isNew = part->getObjectId() < 1;
    // For a new part this is the object that the manager has for the record, which need not be the
    // one that was dropped.
    const Ref<AreaBase> placed(isNew ? registerNewPart(base, part) : part);
    // Nothing has been filed in a record yet, so a refusal here leaves the slot empty.
    if (!placed || !base->assembleObject(placed, slot))
        return;
    // A part has no place of its own on the map and shares that of its base.
    placed->setPosAtServerMap(base->getPosAtServerMap());
    if (isNew)
        CGiftService::instance()->forceUseToGrandById(placed);
    (m_isBaseMoving ? base : placed.get())->endMove();

    // Into the area anew, so that it is drawn in its place among the others.
    if (auto* const area = dynamic_cast<MapAreaBase*>(base->getParent()))
        area->removeObjFromMapArea(base);
    map->addObjectToMapArea(base);
    // attachComponent() does nothing without a record, so a base that gets its first part needs
    // one now.
    createCombineData(base->getObjectId());
    attachComponentWithCharmIncrease(base->getObjectId(), placed, slot);
    // Only after the charm of the base has changed, since the roads are worked out from it.
    CGameMapHelper::updateAllRoadCharmPoint(0);
    playAnimationCombination(base, nullptr);
    displayCollectableDecorationState(base);
    // Machines and animals get no tip; it is for what is added to them.
    if (!isMachineOrAnimal(*placed->m_areaData))
        showMachinePlugInTipsLayer(base, placed);
}

/// A gift goes straight into the base, and has never stood on the farm.
AreaBase* CombineController::registerNewPart(AreaBase* base, AreaBase* part)
{
    AreaData* const record = part->m_areaData;
    // The number has to be set before the record goes to the farm, which files it by its id.
    record->setObjectId(GlobalData::instance()->getObjectNumberAndIncrease());
    part->setPosAtServerMap(base->getPosAtServerMap());
    MapData* const farm = GlobalData::instance()->getMapData(SceneTypeDefault);
    // If the farm doesn't take the record, null tells fillSlot() to stop before anything is
    // assembled.
    if (!farm || !farm->addObject(record))
        return nullptr;
    AreaBase* const placed = AreaBaseManager::sharedInstance(SceneTypeDefault)->getAreaBase(record);
    mapOnScreen()->tryAdd(placed);
    return placed;
}

/// What was pushed out hovers beside the base, for the player to put it down.
void CombineController::handOverHubObject(AreaBase* base)
{
    constexpr engine::Point aside(-50, 50);
    GameMap* const map = mapOnScreen();
    // Null when no part was pushed out. An object without a parent can't be placed either, as its
    // coordinates would have nothing to refer to.
    const Ref<AreaBase> object(m_hubObject.get());
    const engine::Node* const area = base->getParent();
    const engine::Node* const parent = object ? object->getParent() : nullptr;
    if (!map || !area || !parent)
        return;
    // The map has to be in the moving state before it is given an object to move.
    if (map->getState() != GameMapState_move)
        changeState(GameMapState_move);
    // The two may hang under different nodes, so the base's position goes through world space. If
    // both share one node and the base is at (300, 200), the object comes to (250, 250).
    const engine::Point place = parent->convertToNodeSpace(area->convertToWorldSpace(base->getPosition())) + aside;
    map->moveObject(parent->convertToWorldSpace(place), object);
    map->setLastTapedItem(object);
    map->onMapObjSelected(object);
    object->objectMoved(false);
}

void CombineController::cancelCombineObject()
{
    // Read before the reset, which clears both sides and the flag that tells them apart.
    const Ref<AreaBase> moved(getMovedObject());
    const bool isHovering = moved && moved->getParent();
    // The player still holds the object, so what it fits has to shine again for the next try.
    if (isHovering)
        highlightAllCombinables(moved, true);
    resetCombining();
    // A gift that still hovers stays one, or it would have to be paid for. Straight from the gift box it hangs nowhere.
    if (!isHovering)
        CGiftService::instance()->clearUsingGiftToGrandStatus();
}

// Leaves m_detachingPart and m_hubObject alone: a part in the air stays there when a drop is given
// up.
void CombineController::resetCombining()
{
    m_isCombining = false;
    m_isBaseMoving = false;
    m_targetBase = nullptr;
    m_attachingPart = nullptr;
}

// Replaces the side that was dragged, so that confirmCombineObject() goes on with the new object.
void CombineController::setAttachingComponent(AreaBase* object)
{
    (m_isBaseMoving ? m_targetBase : m_attachingPart) = object;
}

bool CombineController::isBaseValidForChild(AreaBase* base, int itemId)
{
    const int slot = base ? getSlotFor(*this, *base, itemId) : 0;
    const CombineData* const record = slot > 0 ? getCombineData(base->getObjectId()) : nullptr;
    // getSlotFor() names an occupied slot when none is free, so the slot has to be looked at once
    // more. If slots 2 and 3 are both taken it gives 2, and the answer is false.
    return slot > 0 && (!record || record->getItemInSlot(slot) < 1);
}

// Filing a part

void CombineController::attachComponent(int baseOid, AreaBase* part, int slot)
{
    // Files the part only if the base has a record and is on the map; otherwise nothing changes.
    CombineData* const record = part ? getCombineData(baseOid) : nullptr;
    AreaBase* const base = record ? CGameMapHelper::getAreaByObjId(baseOid) : nullptr;
    if (!base)
        return;
    // This call and the one with false below enclose the change, so the first still sees the base
    // without the part and the second sees it with it.
    CGameMapHelper::updateRoadReceivedCharmByObj(baseOid, nullptr, true);
    record->attachItemToSlot(slot, part->getObjectId());
    base->calcLandscaleVertex();
    CGameMapHelper::updateRoadReceivedCharmByObj(baseOid, nullptr, false);
    // isObjAttached() and getBaseItemOid() read this index, so it has to change along with the
    // record.
    m_recordsOfParts[part->getObjectId()] = record;
    requestAttachComponentToBase(base, part, slot);
    updateComponentAfterChangeCombine(baseOid, part, slot, true);
}

void CombineController::attachComponentWithCharmIncrease(int baseOid, AreaBase* part, int slot)
{
    attachComponent(baseOid, part, slot);
    AreaBase* const base = CGameMapHelper::getAreaByObjId(baseOid);
    const CombineConfig* const config = base && part ? getCombineConfig(base->getId()) : nullptr;
    // Adds just the extra for this slot; the part's own points are not part of it.
    if (config)
        base->CharmPointIncrease(config->getChildItemExtraCP(part->getId(), slot));
}

// Objects that shine because the moved one fits

void CombineController::highlightAllCombinables(AreaBase* object, bool on)
{
    // Done first in any case, so a call with on set to false does nothing but put the lights out.
    clearCombineList();
    const GameMap* const map = mapOnScreen();
    if (!on || !object || !map)
        return;
    // Set only when a base is dragged. It turns the test below around: the others are then looked
    // at as parts, not as bases.
    const CombineConfig* const config = object->isCombinableBase() ? getCombineConfig(object->getId()) : nullptr;
    const std::vector<AreaBase*> objects = map->getObjects();
    for (AreaBase* const other : objects)
    {
        if (other == object || other->m_areaData->isUnderConstruction() || isObjAttached(other->getObjectId()))
            continue;
        // A dragged base lights up machines and animals only, no plug-ins. Whether a slot is taken
        // doesn't matter here, because tryCombineObject() offers to replace the occupant.
        if (config ? isMachineOrAnimal(*other->m_areaData) && config->isChildItem(other->getId())
                   : isBaseAndComponentMatch(other->getId(), object->getId()))
            addToCombineList(other);
    }
}

void CombineController::addToCombineList(AreaBase* object)
{
    constexpr engine::Color3B green{70, 129, 0};
    constexpr int opacity = 204;
    object->addSelectBox(green, opacity);
    // clearCombineList() undoes this flag and the box, so objects have to be in the list to lose
    // them.
    object->setIsCurrentBase(true);
    m_candidates.push_back(object);
}

void CombineController::removeFromCombineList(AreaBase* object)
{
    // Entries whose object is gone are swept out as well. Box and flags of the object stay as they
    // are.
    std::erase_if(m_candidates,
                  [object](const engine::Weak<AreaBase>& candidate) { return !candidate || candidate == object; });
}

void CombineController::clearCombineList()
{
    // The list is emptied before the loop, so a change to m_candidates meanwhile can't disturb it.
    const auto candidates = std::exchange(m_candidates, {});
    for (AreaBase* const candidate : candidates)
        if (candidate)
        {
            candidate->removeSelectBox();
            candidate->setIsCurrentBase(false);
            candidate->setIsMostSuitableBase(false);
        }
}

bool CombineController::isInCombineList(AreaBase* object)
{
    return object && std::find(m_candidates.begin(), m_candidates.end(), object) != m_candidates.end();
}

// Picks the shining object with the largest overlap. With 3, 5 and 5 tiles for objects 4, 12 and
// 9, it takes object 9, the lower id of the two equals.
AreaBase* CombineController::findMostCollided(const std::map<AreaBase*, int>& overlaps)
{
    // Takes the mark off the last winner, so that at most one of them carries it.
    for (AreaBase* const candidate : m_candidates)
        if (candidate)
            candidate->setIsMostSuitableBase(false);
    AreaBase* best = nullptr;
    int most = 0;
    for (const auto& [object, tiles] : overlaps)
    {
        // Of equals the one that came first, wherever they lie in memory.
        const bool isBetter = !best || tiles > most || (tiles == most && object->getObjectId() < best->getObjectId());
        // An object that doesn't shine never raises the mark to beat, however much it overlaps.
        if (!isBetter || !isInCombineList(object))
            continue;
        best = object;
        most = tiles;
    }
    if (best)
        best->setIsMostSuitableBase(true);
    return best;
}

// Parts that the player has

int CombineController::getItemCount(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return 0;
    // Machines and animals are stored in the main warehouse, all else in that for plug-ins.
    int count = controllers()->getWarehouseController()->getStorageNum(
        itemId, isMachineOrAnimal(*item) ? WarehouseTypeMain : WarehouseTypePlugIn);
    const MapData* const farm = GlobalData::instance()->getMapData(SceneTypeDefault);
    const std::vector<int>* const oids = farm ? farm->getOidListOfId(itemId) : nullptr;
    // Only objects that are free to be put in count. With 2 stored and 3 on the farm, one of them
    // in a base, the result is 4.
    for (const int oid : oids ? *oids : std::vector<int>())
        if (canJoinBase(*this, farm->getAreaDataByOID(oid)))
            ++count;
    return count;
}

/// One that works on a large order doesn't count, but is noted.
int CombineController::findObject(int itemId, bool& fromWarehouse, bool& isInBatch)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(SceneTypeNull);
    const MapData* const farm = GlobalData::instance()->getMapData(SceneTypeDefault);
    if (!item || !warehouse || !farm)
        return 0;
    const bool isProducer = isMachineOrAnimal(*item);
    const auto isFree = [&isInBatch, isProducer](const AreaData* record)
    {
        // Only producers can work on an order. One that does is passed over but noted, so that the
        // caller can tell this from having none at all.
        const bool works = isProducer && getBatches()->getStateByBatchId(record->getStringValue("batch_id"));
        isInBatch = isInBatch || works;
        return !works;
    };
    // The warehouse is searched before the farm, so a stored part is used before one that stands
    // somewhere.
    if (!isProducer)
    {
        const int stored = controllers()->getWarehouseController()->getAvailablePlugInObjectIdByItemId(itemId);
        if (stored > 0)
            return stored;
    }
    else
        for (const int oid : warehouse->getSortedArray())
            if (const AreaData* const record = farm->getAreaDataByOID(oid);
                record && record->getId() == itemId && isFree(record))
                return oid;

    // From here on only the farm is left, so the flag falls even when nothing is found there.
    fromWarehouse = false;
    const std::vector<int>* const oids = farm->getOidListOfId(itemId);
    for (const int oid : oids ? *oids : std::vector<int>())
        if (const AreaData* const record = farm->getAreaDataByOID(oid); canJoinBase(*this, record) && isFree(record))
            return oid;
    return 0;
}

void CombineController::getAvailableObj(int itemId, int& oid, bool& fromWarehouse)
{
    // findObject() only ever clears this flag, so it has to start as true.
    fromWarehouse = true;
    bool isInBatch = false;
    oid = findObject(itemId, fromWarehouse, isInBatch);
    // The message is for a player who has the item but can't use it now. isInBatch is set only for
    // a known item, so its store data is there.
    if (oid < 1 && isInBatch)
        showFarmTip(Zentik::getFilledText("conbination_cannot_save_1",
                                          {GlobalData::instance()->getStoreData(itemId)->getName()}));
}

int CombineController::getProductId(int oid)
{
    AreaBase* const object = CGameMapHelper::getAreaByObjId(oid);
    // The id is kept as text here, and text that is no number gives 0. An unknown object fails
    // both casts and gives -1.
    if (const auto* const producer = dynamic_cast<const MakerUI*>(object))
        return std::atoi(producer->getCurrentOutputId().c_str());
    const auto* const machine = dynamic_cast<const NewMachine*>(object);
    return machine ? machine->getOptionProductId() : none;
}

void CombineController::changeMachineProduct(int, int oid, int productId)
{
    AreaBase* const object = CGameMapHelper::getAreaByObjId(oid);
    // Animals and other objects have no product to choose here and are left alone.
    if (!object || object->m_areaData->getAreaType() != AreaTypeGear)
        return;
    if (auto* const machine = dynamic_cast<NewMachine*>(object))
    {
        // The product is looked up among the active ones, but setOptionIndex() counts through all
        // of them, hence the conversion. A product that isn't active leaves the choice as it was.
        const int active = placeOf(productId, machine->getModel()->getActiveProducts());
        if (active != none)
            machine->setOptionIndex(machine->getModel()->convertActiveToAll(active));
    }
    else if (auto* const producer = dynamic_cast<MakerUI*>(object); producer && !producer->getMachineInputs().empty())
    {
        // The place in the list of all products is what the input expects. Only the first input is
        // set, and an unknown product changes nothing.
        const int index = placeOf(productId, numbersOf(producer->m_areaData->get_all_products()));
        if (index != none)
            producer->getMachineInputs().front()->setCurrentInputMaterialIndex(index);
    }
}
