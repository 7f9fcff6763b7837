/*
 * Takes parts out of a combined base, puts them back, and reports each change as a farm action.
 * tryDetachObjectFromBase remembers the base in m_detachBase, and choosing a slot, confirming and
 * cancelling all read it from there, so it has to run first. The combine record keeps the part's
 * slot until the detaching is confirmed, which is how takeBack knows where the part belongs. A
 * part held in m_hubObject has no such slot to return to and goes to the map editor instead. The
 * last functions rebuild the bond between bases and parts while a farm loads.
 */
#include "Game/Objects/CombinedBases/CombineController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CPartSelectPanel.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateManager.h"

#include <algorithm>

using engine::Ref;

namespace
{
// getItemInSlot and getSlotIdxOfItem are tested against this value too, so it has to stay equal to
// what they return for a miss.
constexpr int none = -1;

void changeState(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}
}

// The player takes a part out

int CombineController::tryDetachObjectFromBase(AreaBase* base)
{
    CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    // Leaves before m_detachBase is touched, so a base without parts doesn't replace the one
    // remembered earlier.
    if (!record || record->isEmpty())
        return none;
    m_detachBase = base;
    m_detachingPart = nullptr;
    // A single part needs no choice, and its object id goes straight to the caller. With several
    // parts the panel opens and the caller gets -1, the same result as for a base that has nothing
    // to give.
    if (record->getItemsCount() == 1)
        return record->getFirstItem();
    GameScene::sharedInstance()->showPanel(CPartSelectPanel::create(record), "CPartSelectPanel");
    return none;
}

// Gives the object id of the detached part, -1 if the slot is empty, and 0 if the move is over or
// the base or its record is gone. Callers have to treat both 0 and -1 as no part.
int CombineController::tryDetachObjectOfSlot(int slot)
{
    const Ref<AreaBase> base(m_detachBase.get());
    const CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    const GameMap* const map = mapOnScreen();
    // A new level or a finished story may have ended the move while the player chose.
    if (!record || !map || map->getState() != GameMapState_move)
        return 0;
    const int part = record->getItemInSlot(slot);
    if (part != none)
        base->detachObject(part);
    return part;
}

void CombineController::setDetachingComponent(AreaBase* part)
{
    m_detachingPart = part;
}

// False means that the part, the remembered base or the map is missing. True doesn't prove that
// the part was placed, because a hub part on a refused spot returns true as well.
bool CombineController::confirmDetachObject(AreaBase* object)
{
    const Ref<AreaBase> part(object);
    const Ref<AreaBase> base(m_detachBase.get());
    GameMap* const map = mapOnScreen();
    if (!part || !base || !map)
        return false;
    // A hub part is reported with moveOutHub, and the combine records and the charm stay as they
    // are.
    if (part == m_hubObject)
    {
        // On a refused spot m_hubObject and the detaching flag are kept, so the next confirmation
        // takes this branch again. While combining, the test is skipped.
        if (!m_isCombining && !map->tryFinalizeMovingObjPosition())
            return true;
        requestMoveOutofHub(part);
        part->removeMoveSelectionPopup();
        map->finalizeMovingObjPosition();
        part->setIsDetachingFromBase(false);
        m_hubObject = nullptr;
        m_detachingPart = nullptr;
        return true;
    }
    part->removeMoveSelectionPopup();
    map->finalizeMovingObjPosition();
    const int baseOid = base->getObjectId();
    const CombineData* const record = getCombineData(baseOid);
    // Has to be read before the detaching, which removes the part from the record. The group
    // animation is taken down afterwards and still needs the slot.
    const int slot = record ? record->getSlotIdxOfItem(part->getObjectId()) : none;
    detachComponentWithCharmDecrease(baseOid, part);
    removeCombinationIfNeed(base, slot);
    displayCollectableDecorationState(base);
    part->setIsDetachingFromBase(false);
    m_detachingPart = nullptr;
    map->delayPostLspChanged();
    return true;
}

/// Only a confirmed detaching is noted and saved, so the part simply goes back.
bool CombineController::cancelDetachObject(AreaBase* object)
{
    const Ref<AreaBase> part(object);
    const Ref<AreaBase> base(m_detachBase.get());
    GameMap* const map = mapOnScreen();
    if (!part || !base || !map)
        return false;
    // Comes before takeBack, which would merely hide a hub part and return false. Here the part is
    // handed to the editor and the cancelling counts as done.
    if (parkHubObject())
    {
        displayCollectableDecorationState(base);
        m_detachingPart = nullptr;
        return true;
    }
    if (!takeBack(part))
        return false;
    if (map->getState() != GameMapState_move)
        changeState(GameMapState_normal);
    return true;
}

// True only if the part sits in its old slot again. A hub part is dealt with too but gives false,
// so cancelDetachObject then stops without announcing a state.
bool CombineController::takeBack(AreaBase* object)
{
    const Ref<AreaBase> part(object);
    const Ref<AreaBase> base(m_detachBase.get());
    GameMap* const map = mapOnScreen();
    if (!part || !map || !part->isDetachingFromBase())
        return false;
    if (part == m_hubObject)
    {
        // The server keeps it. It shows when the player edits the layout, as it will after the next start.
        m_hubObject = nullptr;
        part->setIsDetachingFromBase(false);
        waitInHub(part);
        return false;
    }
    const CombineData* const record = base ? getCombineData(base->getObjectId()) : nullptr;
    const int slot = record ? record->getSlotIdxOfItem(part->getObjectId()) : none;
    if (slot == none)
        return false;
    // The map has to let go of the part before the base takes it, or it would still hold an
    // assembled part as its moving object.
    map->setMovingObj(nullptr);
    map->setLastTapedItem(nullptr);
    part->setObjectHighlight(false);
    part->removeMoveSelectionPopup();
    base->assembleObject(part, slot);
    part->setIsDetachingFromBase(false);
    resumeCombinationIfNeed(base);
    displayCollectableDecorationState(base);
    m_detachingPart = nullptr;
    CGameMapHelper::updateAllRoadCharmPoint(0);
    return true;
}

void CombineController::detachComponent(int baseOid, AreaBase* part)
{
    CombineData* const record = part ? getCombineData(baseOid) : nullptr;
    if (!record)
        return;
    const int partOid = part->getObjectId();
    // Read before detachItem, since the record can't tell the slot afterwards and both the update
    // and the request below need it.
    const int slot = record->getSlotIdxOfItem(partOid);
    // The two charm updates enclose the change: this one runs while the record still lists the
    // part, the second when it no longer does. Changes to the record belong between them.
    CGameMapHelper::updateRoadReceivedCharmByObj(baseOid, nullptr, true);
    record->detachItem(partOid);
    if (AreaBase* const base = CGameMapHelper::getAreaByObjId(baseOid))
        base->calcLandscaleVertex();
    CGameMapHelper::updateRoadReceivedCharmByObj(baseOid, nullptr, false);
    m_recordsOfParts.erase(partOid);
    updateComponentAfterChangeCombine(baseOid, part, slot, false);
    requestDetachComponentFromBase(baseOid, part, slot);
}

void CombineController::detachComponentWithCharmDecrease(int baseOid, AreaBase* part)
{
    const CombineData* const record = part ? getCombineData(baseOid) : nullptr;
    if (!record)
        return;
    const int slot = record->getSlotIdxOfItem(part->getObjectId());
    detachComponent(baseOid, part);
    AreaBase* const base = CGameMapHelper::getAreaByObjId(baseOid);
    const CombineConfig* const config = base ? getCombineConfig(base->getId()) : nullptr;
    // The bonus depends on the kind of part and on its slot, hence the slot lookup before
    // detachComponent. Without a configuration the part is still detached and just this step is
    // left out.
    if (config)
        base->CharmPointDecrease(config->getChildItemExtraCP(part->getId(), slot));
}

// What the server hears

engine::Dictionary* CombineController::placeParameters(const AreaBase& object,
                                                       std::initializer_list<std::pair<const char*, int>> numbers)
{
    const AreaData& record = *object.m_areaData;
    engine::Dictionary* const parameters = actionParameters({{"x", std::to_string(record.getPosX())},
                                                             {"y", std::to_string(record.getPosY())},
                                                             {"f", std::to_string(record.getFlipped())}});
    // All values travel as text. Detaching part 40 from slot 2 of base 12 adds base_oid "12",
    // index "2" and component_oid "40" to the position and flip of the object passed in.
    for (const auto& [name, number] : numbers)
        parameters->setObject(engine::String::create(std::to_string(number)), name);
    return parameters;
}

void CombineController::requestAttachComponentToBase(AreaBase* base, AreaBase* part, int slot)
{
    // The position sent is that of the base, while detaching sends that of the part.
    saveFarmAction("attachSuperDecoration", placeParameters(*base, {{"base_oid", base->getObjectId()},
                                                                    {"index", slot},
                                                                    {"component_oid", part->getObjectId()}}));
}

void CombineController::requestDetachComponentFromBase(int baseOid, AreaBase* part, int slot)
{
    saveFarmAction(
        "detachSuperDecoration",
        placeParameters(*part, {{"base_oid", baseOid}, {"index", slot}, {"component_oid", part->getObjectId()}}));
}

void CombineController::requestMoveToHub(int oid)
{
    saveFarmAction("moveInHub", {{"oid", std::to_string(oid)}});
}

void CombineController::requestMoveOutofHub(AreaBase* object)
{
    if (object)
        saveFarmAction("moveOutHub", placeParameters(*object, {{"oid", object->getObjectId()}}));
}

// Parts without a place

void CombineController::waitInHub(AreaBase* object)
{
    // Only changes the local data and hides the object; no action is saved here.
    object->m_areaData->setPlaceType(storeInTemporyArea);
    object->m_areaData->setIsInServerHub(true);
    object->setVisible(false);
}

/// What another part has pushed out can't go back. It waits in the editor.
bool CombineController::parkHubObject()
{
    GameMap* const map = mapOnScreen();
    const Ref<AreaBase> moving(map && map->getState() == GameMapState_move ? map->getMovingObj() : nullptr);
    // The null test matters: with nothing moving and no hub part, the two would compare equal.
    if (!moving || moving != m_hubObject)
        return false;
    moving->setIsDetachingFromBase(false);
    // Cleared before the state is announced, so a listener that ends up here again finds nothing
    // to park.
    m_hubObject = nullptr;
    changeState(GameMapState_mapEdit);
    waitInHub(moving);
    if (GameMapEditLayer* const editor = map->getMapEditLayer())
    {
        // Undoes the hiding by waitInHub, because the editor shows the part. Without an editor
        // layer it stays hidden, and the result is still true.
        moving->setVisible(true);
        QMGameStateManager::sharedManager()->postActions(true);
        editor->addTempAreaWhenInit({moving}, true, false);
    }
    return true;
}

// True means that a hub part was parked and the editor state is already announced. After an
// ordinary part is cancelled the result is false, and changing to the editor is left to the
// caller.
bool CombineController::checkAndGotoMapEdit()
{
    if (parkHubObject())
        return true;
    GameMap* const map = mapOnScreen();
    if (m_detachingPart && map && map->getState() == GameMapState_move && map->getMovingObj() == m_detachingPart)
        cancelDetachObject(m_detachingPart);
    return false;
}

// While the map loads

void CombineController::adjustBaseMapDataPosition()
{
    // The farm that loads. A neighbour's has taken the place of the player's own by now.
    const MapData* const farm = GlobalData::instance()->getMapData(SceneTypeNull);
    engine::Array* const records = farm ? farm->getDataArray() : nullptr;
    for (const auto& [baseOid, record] : m_records)
        if (const Ref<AreaData> base{records ? farm->getAreaDataByOID(baseOid) : nullptr})
        {
            // Moves the base to the front, so that it's on the map before its parts look for it in
            // checkWhenLoadingAndCombineObjects. With base 12, the order 5, 40, 12 becomes 12, 5,
            // 40. The local reference holds the data between removal and insertion.
            records->removeObject(base);
            records->insertObject(base, 0);
        }
}

bool CombineController::checkWhenLoadingAndCombineObjects(AreaBase* object)
{
    if (!object || currentScene() != SceneTypeDefault)
        return false;
    const int partOid = object->getObjectId();
    // Searches all records, because m_recordsOfParts gets its entry for this part only below, once
    // the base has accepted it.
    const auto found = std::find_if(m_records.begin(), m_records.end(),
                                    [partOid](const auto& entry) { return entry.second->isObjAttached(partOid); });
    AreaBase* const base =
        found == m_records.end() || found->first < 1 ? nullptr : CGameMapHelper::getAreaByObjId(found->first);
    if (!base || !base->assembleObject(object, found->second->getSlotIdxOfItem(partOid)))
        return false;
    // A plain pointer into m_records, which owns the record. Whoever drops a record has to drop
    // the entries of its parts as well.
    m_recordsOfParts[partOid] = found->second.get();
    return true;
}
