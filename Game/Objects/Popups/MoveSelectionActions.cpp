/*
 * Carries out what the buttons of the ring around a moved object do: put it down, give up, rotate,
 * combine, level up, store or sell. A press usually goes first to a callback that others have set,
 * and the ring's own action follows when there is none. The tick runs from tickPressed() through
 * an optional question about plots to putDown(), tickPressedAndClose() and continueTickPress().
 * What happens depends on the map's state and on whether the object is being detached from a
 * combined one. Many steps can remove the ring or the object, so the methods hold references to
 * both while they work.
 */
#include "Game/Objects/Popups/MoveSelectionPopup.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/SteadyClock.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/SpecialDealContext.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/DecorationWarehouseContext.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Objects/Landmarks/LandMarkPanel.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <algorithm>
#include <set>

namespace
{
// Missing counts as true, so the question comes until its box has been ticked.
constexpr const char* askKey = "check_placing_soil";

/// The states in which objects come out of storage and go into it, one after another.
bool isStoringInSeries(int state)
{
    return state == GameMapState_treeStorage || state == GameMapState_useTreeStorage ||
           state == GameMapState_collectable_move_in || state == GameMapState_collectable_move_out;
}

void changeState(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}

CBatchProducingContext* batches()
{
    return controllers()->getBatchProducingController()->getContext();
}
}

// What others let the buttons do

void MoveSelectionPopup::setTickFuncCallback(engine::CallFunction* callback)
{
    // A null callback brings back the ring's own action.
    m_tickCallback = callback;
}

void MoveSelectionPopup::setCrossFuncCallback(engine::CallFunction* callback)
{
    m_crossCallback = callback;
}

void MoveSelectionPopup::setSellButtonFuncCallback(engine::CallFunction* callback)
{
    m_sellCallback = callback;
}

void MoveSelectionPopup::setCrossProudctCallback(engine::CallFunction* callback)
{
    m_crossProductCallback = callback;
}

void MoveSelectionPopup::setMoveToWarehouseCallback(engine::CallFunction* callback)
{
    // May be called before or after createView(): without a button the second line does nothing,
    // and makeExtraButtons() later looks at the stored callback.
    m_moveToWarehouseCallback = callback;
    setWarehouseBtnEnabled(callback != nullptr);
}

void MoveSelectionPopup::setRotateFuncCallback(engine::CallFunction* callback)
{
    m_rotateCallback = callback;
}

void MoveSelectionPopup::setRoadPondDecoStoreCallback(engine::CallFunction* callback)
{
    m_storeCallback = callback;
}

void MoveSelectionPopup::setSoilSellCallback(engine::CallFunction* callback)
{
    m_soilSellCallback = callback;
}

/// False without one.
bool MoveSelectionPopup::runCallback(const engine::Ref<engine::CallFunction>& callback)
{
    // The argument refers to a member, which the callback may replace or clear while it runs. The
    // ring is held for the same reason, but just until this method returns, so callers that touch
    // members afterwards need a reference of their own.
    const engine::Ref<engine::CallFunction> keep = callback;
    const engine::Ref<MoveSelectionPopup> ring(this);
    if (!keep)
        return false;
    keep->startWithTarget(this);
    keep->execute();
    return true;
}

bool MoveSelectionPopup::isHeldByGuide() const
{
    // While a guide layer is there, the handlers that ask this do nothing. The tick doesn't ask,
    // so a guided player can still put the object down.
    return CGuideService::instance()->getGuideLayer();
}

void MoveSelectionPopup::closeRing()
{
    // This may release the last reference to the ring, so callers hold one before they come here.
    if (m_area)
        m_area->removeMoveSelectionPopup();
}

void MoveSelectionPopup::leaveMoving()
{
    // In the move state the map stays as it is, ready for the next object. From map editing, for
    // example, it goes back to normal.
    const GameMap* const map = getMap();
    if (map && map->getState() != GameMapState_move)
        changeState(GameMapState_normal);
}

// Putting down

void MoveSelectionPopup::tipPressed(engine::Object*)
{
    // The button of a new plot. A press that belongs to a drag is no choice, hence the look at
    // touchMoved.
    GameMap* const map = getMap();
    if (map && m_area && !m_area->touchMoved)
        map->onMapObjSelected(m_area);
}

void MoveSelectionPopup::tickPressed(engine::Object*)
{
    // Milliseconds, counted from m_placedAt, which continueTickPress() sets. Placed at 10000, a
    // tap at 10250 is dropped and one at 10400 counts. Zero means nothing was placed yet.
    constexpr int64_t secondTap = 400;
    if (m_placedAt && engine::SteadyClock::milliseconds() < m_placedAt + secondTap)
        return; // a double tap means one
    // Another finger would send the object elsewhere, behind the questions below.
    engine::cancelTouches();
    playClick();
    const engine::Ref<MoveSelectionPopup> keep(this);
    // A callback replaces the question as well as the placing. When the question is asked,
    // clickedButtonAtIndex() goes on from there.
    if (runCallback(m_tickCallback) || askAboutPlots())
        return;
    putDown();
}

/// Plots under the object are sold when it is put down. False when there is nothing to ask.
bool MoveSelectionPopup::askAboutPlots()
{
    // A collision means that the object can't stand here anyway, so nothing is asked and the usual
    // way down deals with it. The same call collects the plots underneath.
    GameMap* const map = getMap();
    std::set<AreaBase*> plots;
    if (!map || !m_area || map->isCollision(m_area, &plots) || plots.empty() ||
        !engine::UserDefaults::instance()->getBool(askKey, true))
        return false;
    QMCheckWindow::Show(0, Zentik::localized("Placing_plot_content"), this, Zentik::localized("Placing_plot_title"),
                        Zentik::localized("placing_plot_ask"), Zentik::localized("Placing_plot_place"));
    return true;
}

void MoveSelectionPopup::putDown()
{
    const engine::Ref<MoveSelectionPopup> keep(this);
    const engine::Ref<AreaBase> object(m_area.get());
    // A part taken out of a combined object is settled by the combine controller, and the usual
    // placing with its landmark panel and warehouse signal is passed over.
    if (object && object->isDetachingFromBase())
    {
        controllers()->getCombineController()->confirmDetachObject(object);
        return GameMapLongPressHandleLayer::moveAreaBaseEnded();
    }
    GameMap* const map = getMap();
    if (!map)
        return;
    // Read once, before the position is finalized, so that the choices below go by the state in
    // which the tick was pressed.
    const int state = map->getState();
    if (object && isStoringInSeries(state))
    {
        map->finalizeMovingObjPosition();
        if (state == GameMapState_collectable_move_in || state == GameMapState_treeStorage)
            closeRing();
        // Taking one object out of the tree storage leads back to the storage state. In the state
        // collectable_move_out neither the ring nor the state is touched here.
        if (state == GameMapState_useTreeStorage)
            changeState(GameMapState_treeStorage);
        return;
    }
    CTaskGuideLayer::setMoveSelectionPopup(false);
    tickPressedAndClose();
}

void MoveSelectionPopup::clickedButtonAtIndex(int index, QMCheckWindow*, bool ticked)
{
    // Any other button leaves the object floating and the ring open. A ticked box is then not
    // remembered either.
    if (index != 0)
        return;
    if (ticked)
    {
        engine::UserDefaults::instance()->setBool(askKey, false);
        // Written out at once, so that the answer doesn't depend on a later save.
        engine::UserDefaults::instance()->flush();
    }
    putDown();
}

// The usual way down. Each step can end it early: the landmark panel by taking over, the position
// by being refused. The warehouse hears of the placing after both, and before continueTickPress()
// finalizes the position.
void MoveSelectionPopup::tickPressedAndClose()
{
    const engine::Ref<MoveSelectionPopup> keep(this);
    GameMap* const map = getMap();
    if (!map)
        return;
    // Asked for newly placed objects that can earn upgrade points, but not for those from a
    // warehouse. When the panel doesn't show, placing goes straight on.
    if (!map->isWareHouseItem() && m_isPlacing && m_area && m_area->m_areaData->getMaxUpDevPoint() > 0 &&
        LandMarkPanel::show(m_area->getId(), nullptr, false))
        return; // its dialog goes on with continueTickPress()
    if (!map->tryFinalizeMovingObjPosition())
        return;
    // Only what can stand here leaves its warehouse.
    if (map->isWareHouseItem())
        getApp()->getEventCenter()->sigPlaceStorage(map->getFloatingObj(), true);
    continueTickPress(true);
    GameMapLongPressHandleLayer::moveAreaBaseEnded();
}

void MoveSelectionPopup::continueTickPress(bool confirmed)
{
    // A refusal in the dialog has the same effect as the cross, including its check for a guide.
    if (!confirmed)
        return crossPressed();
    const engine::Ref<MoveSelectionPopup> keep(this);
    GameMap* const map = getMap();
    if (!map)
        return;
    const engine::Ref<AreaBase> object(m_area.get());
    // Both the object and the state are taken before finalizing, which may change them. The ring
    // is then removed through the held object and not through m_area.
    const bool isMoving = map->getState() == GameMapState_move;
    map->finalizeMovingObjPosition();
    // From now on tickPressed() ignores taps for a short while, which matters where the ring stays
    // open.
    m_placedAt = engine::SteadyClock::milliseconds();
    // In states other than move this method leaves the ring standing.
    if (isMoving && object)
        object->removeMoveSelectionPopup();
}

// Giving up

void MoveSelectionPopup::crossPressed(engine::Object*)
{
    if (isHeldByGuide())
        return;
    playClick();
    const engine::Ref<MoveSelectionPopup> keep(this);
    const engine::Ref<AreaBase> object(m_area.get());
    // Stands before the branches, so the snapshot is reset whichever way the object is given up.
    controllers()->getShopController()->getSpecialDealContext()->resetSnapShot();
    if (object && object->isDetachingFromBase())
    {
        CombineController* const combining = controllers()->getCombineController();
        // The highlight goes first, while the object still counts as being detached.
        combining->highlightAllCombinables(object, false);
        combining->cancelDetachObject(object);
        return GameMapLongPressHandleLayer::moveAreaBaseEnded();
    }
    GameMap* const map = getMap();
    const int state = map ? map->getState() : GameMapState_normal;
    if (object && isStoringInSeries(state))
    {
        // The object would otherwise go on adjusting the position of a ring that is about to go.
        object->unschedule({object.get(), &AreaBase::adjustMovePopupPosition});
        // Going into storage, the object belongs to the map and stays there; it merely stops being
        // the moving one. Coming out of storage, it is just floating, so it is removed and the map
        // returns to normal.
        if (state == GameMapState_collectable_move_in || state == GameMapState_treeStorage)
        {
            map->setMovingObj(nullptr);
            return closeRing();
        }
        map->removeFloatingObj();
        return changeState(GameMapState_normal);
    }
    // Unlike the tick's, this callback comes after the cases of detaching and of storage, so it
    // isn't run for them.
    if (runCallback(m_crossCallback))
        return GameMapLongPressHandleLayer::moveAreaBaseEnded();
    if (!map)
        return;

    // The script needs the id, and the signal below needs the object, so both come before
    // removeFloatingObj().
    if (AreaBase* const floating = map->getFloatingObj())
        CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "cancelPlaceTrophy", {floating->getId()});
    CTaskGuideLayer::setMoveSelectionPopup(true);
    getApp()->getAudioService()->playEffect("fish_catch_miss.mp3");
    getApp()->getEventCenter()->sigPlaceStorage(map->getFloatingObj(), false);
    map->removeFloatingObj();
    leaveMoving();
    GameMapLongPressHandleLayer::moveAreaBaseEnded();
}

// The other buttons

void MoveSelectionPopup::rotatePressed(engine::Object*)
{
    if (isHeldByGuide())
        return;
    playClick();
    // When a callback ran, m_area isn't read any more, since the ring may be gone by then.
    if (!runCallback(m_rotateCallback) && m_area)
        m_area->rotateObject();
}

void MoveSelectionPopup::crossProductButton(engine::Object*)
{
    // This button has no action of its own. Without a callback there isn't even a click.
    if (isHeldByGuide() || !m_crossProductCallback)
        return;
    playClick();
    runCallback(m_crossProductCallback);
}

void MoveSelectionPopup::moveToWarehousePressed(engine::Object*)
{
    if (isHeldByGuide() || !m_moveToWarehouseCallback)
        return;
    playClick();
    runCallback(m_moveToWarehouseCallback);
}

void MoveSelectionPopup::sellButtonPressed(engine::Object*)
{
    // Does nothing without a callback, and leaves the sound to whoever set it.
    runCallback(m_sellCallback);
}

void MoveSelectionPopup::combinePressed(engine::Object*)
{
    if (isHeldByGuide() || !m_area)
        return;
    playClick();
    const engine::Ref<MoveSelectionPopup> keep(this);
    const MenuItemLabelImage* const button = getButton(MoveRingTag::combine);
    // An object that is busy with a batch can't be combined. The player gets a message at the
    // button instead, or none if the button isn't found.
    if (!batches()->getStateByArea(m_area->m_areaData))
        m_area->combineAction();
    else if (button)
        QMAnimation::showAnimatedLabel(Zentik::localized("machine_upgrade_put_batch"),
                                       button->convertToWorldSpaceAR({}), {}, GameScene::sharedInstance());
}

// True means that the caller must stop, and that the player has already been told why. The parts
// inside a combined object are looked at one by one, and the first that is producing a batch
// decides. What can't be decomposed, or has no combine data, gives false.
bool MoveSelectionPopup::checkForCombinedObject(AreaBase* base)
{
    CombineController* const combining = controllers()->getCombineController();
    const CombineData* const parts =
        base && base->canBeDecomposed() ? combining->getCombineData(base->getObjectId()) : nullptr;
    // The conditional yields a map of its own, which lives as long as the loop, so there is no
    // dangling reference when parts is null.
    for (const auto& [slot, partId] : parts ? parts->getSlotMap() : std::map<int, int>())
    {
        AreaData* const part = GlobalData::instance()->getObjectItemByOid(partId);
        // An id without data is passed over and doesn't block the object.
        if (!part || !batches()->isInBatchProducing(part))
            continue;
        CGameMapHelper::showTopTipMessage(Zentik::localized("batch_not_able"));
        return true;
    }
    return false;
}

void MoveSelectionPopup::levelUpPressed(engine::Object*)
{
    if (isHeldByGuide() || !m_area)
        return;
    playClick();
    const engine::Ref<MoveSelectionPopup> keep(this);
    if (checkForCombinedObject(m_area))
        return;
    // Opened while m_area is still set, because closing the ring comes next. When a part is busy,
    // the ring stays open.
    IncompleteLevelUpUI::show(m_area);
    closeRing();
    changeState(GameMapState_normal);
}

void MoveSelectionPopup::displayBtnPressed(engine::Object*)
{
    if (isHeldByGuide() || !m_area)
        return;
    playClick();
    if (!checkForCombinedObject(m_area))
        GameScene::sharedInstance()->showPanel(CCombineDisplayPanel::create(m_area, false), "CCombineDisplayPanel");
}

// Storing and selling

int MoveSelectionPopup::isCanStore()
{
    // Gives 1 when there is room, -1 when there is none, and 0 when the warehouse is missing or
    // unfinished, after showing a tip. roadPondStore() turns back at 0 alone.
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(SceneTypeNull);
    if (!warehouse || !warehouse->getIsCompleted())
    {
        if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("warehouse_unfinished")))
            GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
        return 0;
    }
    DecorationWarehouseContext* const decorations =
        controllers()->getWarehouseController()->getDecorationWarehouseContext();
    // Each store is cut off at zero, so that an overfull one doesn't use up the room of the other.
    // With 53 of 50 in the warehouse and 18 of 20 decorations, the room is 0 + 2 and not -3 + 2.
    const int room = std::max(0, warehouse->getMaxStorageNum() - warehouse->getCurStorageNum()) +
                     std::max(0, decorations->getCurrentCapacity() - decorations->getCurrentStorageNum());
    return room >= 1 ? 1 : -1;
}

engine::Ref<AreaBase> MoveSelectionPopup::putBack()
{
    GameMap* const map = getMap();
    // The id is copied first, since m_area may be gone once the floating object is removed. The
    // object is then looked up afresh on the map, and null comes back if it isn't there. Callers
    // must have checked the map and m_area.
    const int objectId = m_area->getObjectId();
    map->unselectLastTapedItem();
    map->removeFloatingObj();
    return engine::Ref<AreaBase>(CGameMapHelper::getAreaByObjId(objectId));
}

void MoveSelectionPopup::roadPondStore(engine::Object*)
{
    const engine::Ref<MoveSelectionPopup> keep(this);
    GameMap* const map = getMap();
    // The callback has the first say, even without a map. isCanStore() stands last because it can
    // show a tip.
    if (runCallback(m_storeCallback) || !map || !m_area || isCanStore() == 0)
        return;
    const engine::Ref<AreaBase> object = putBack();
    if (object && m_isDecoration)
    {
        // The move to the warehouse needs the storage state around it. The old state is put back
        // so that leaveMoving() judges by it and not by the storage state.
        const int state = map->getState();
        map->setState(GameMapState_storage);
        map->moveAreaBaseToWarehouse(object, false);
        map->setState(state);
    }
    else if (object)
        RoadController::sharedInstance()->storeRoadObject(object);
    leaveMoving();
}

void MoveSelectionPopup::sellSoid(engine::Object*)
{
    const engine::Ref<MoveSelectionPopup> keep(this);
    GameMap* const map = getMap();
    if (runCallback(m_soilSellCallback) || !map || !m_area)
        return;
    // The callback and the checks come before this, as putBack() already takes the floating object
    // off the map. If no plot is found, nothing is sold and the state stays.
    const engine::Ref<AreaBase> plot = putBack();
    if (!plot)
        return;
    map->trySellObject(plot, false);
    leaveMoving();
}
