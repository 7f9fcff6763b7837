/*
 * Moves objects from the map into the main, decoration, plug-in and construction warehouses and
 * out again. storageObject picks the warehouse; on success the object is handed over, gets its new
 * place type and leaves the map. A combined object goes through storageCombineObjs, which calls
 * storageObject again for its parts and then for its base. Questions to the player open a window
 * that carries the object, and the matching clickedButtonAtIndex carries on from there. The flags
 * storageDecoToNonDeco and confirmedUsingObject pass state between these calls.
 */
#include "Engine/Files/UserDefaults.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMCheckWindow.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>

using engine::Ref;

namespace
{
WarehouseController* getController()
{
    return controllers()->getWarehouseController();
}

DecorationWarehouseContext* getDecorations()
{
    return getController()->getDecorationWarehouseContext();
}

void takeOffMap(AreaBase* object, AreaDataPlaceType place)
{
    // The place type changes even when no map is on screen; only the removal needs one.
    GlobalData::instance()->setAreaDataPlaceType(object->m_areaData, place);
    if (GameMap* const map = mapOnScreen())
        map->removeAreaBase(object);
}

/// Only so many objects of an item give charm. Whether this one does, while it is on the map.
bool givesCharm(const AreaBase& object)
{
    const int max = object.m_areaData->getCPValidInstCnt();
    // A limit below 1 means no limit. With a limit of 3, a count of 3 still gives charm and a
    // count of 4 does not.
    return max < 1 || CGameMapHelper::getItemCountOnMap(object.getId(), false) <= max;
}

std::string getAskKey()
{
    // The player's id is part of the key, so the choice of one player does not silence the
    // question for another.
    return "check_warehouse_collect_using_obj_" + GlobalData::instance()->getPlayerData()->getDisplayId();
}
}

// Whether there is room

bool BuildingUI::isDecorationWarehouseFull()
{
    return getDecorations()->getCurrentStorageNum() >= getDecorations()->getCurrentCapacity();
}

bool BuildingUI::isDecorationWarehouseStackFull(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Same rule as isWareHouseStackFull, with the stack counted in the decoration warehouse.
    return !item || !item->isStack() || getDecorationWarehouseCurItemStackCount(itemId) >= s_nMaxItemStack;
}

int BuildingUI::getDecorationWarehouseCurItemStackCount(int itemId)
{
    return getDecorations()->getCurItemStackCount(itemId);
}

int BuildingUI::getAllAvailableStorageCount()
{
    // Each warehouse is cut off at 0 by itself, so an overfull one does not eat up the room of the
    // other: 52 of 50 places here and 10 of 15 there give 5, not 3.
    const int main = std::max(0, getMaxStorageNum() - getCurStorageNum());
    const int decorations = getDecorations()->getCurrentCapacity() - getDecorations()->getCurrentStorageNum();
    return main + std::max(0, decorations);
}

bool BuildingUI::hasRoomFor(int itemId, WarehouseType type)
{
    const bool isDecoration = type == WarehouseTypeDecoration;
    // A free place is enough for any item. In a full warehouse an item fits only by joining a
    // stack of its own that has at least one object and is still below s_nMaxItemStack.
    if (!(isDecoration ? isDecorationWarehouseFull() : isWarehouseFull()))
        return true;
    const int stack = isDecoration ? getDecorationWarehouseCurItemStackCount(itemId) : getCurItemStackCount(itemId);
    const bool isStackFull = isDecoration ? isDecorationWarehouseStackFull(itemId) : isWareHouseStackFull(itemId);
    return stack > 0 && !isStackFull;
}

// What can be stored

bool BuildingUI::isInBlacklist(AreaBase* object, bool showTip)
{
    static constexpr std::string_view fixedKinds[] = {"Kitchen", "dish_table", "circus"};
    const AreaData& record = *object->m_areaData;
    const std::string kind = record.getKind();
    const bool isFixed = !isCanStorage(record.getType().c_str()) ||
                         std::find(std::begin(fixedKinds), std::end(fixedKinds), kind) != std::end(fixedKinds) ||
                         CGameMapHelper::isWaterWell(object->m_areaData) || isWareHouse(kind.c_str());
    // canStorable() has a say only for the type "buildings"; for other types the fixed list above
    // decides alone.
    const bool isRefused = isFixed || (!record.canStorable() && record.getType() == "buildings");
    if (isRefused && showTip)
        storageTip(isWareHouse(kind.c_str()) ? this : object, "tip_store_unable");
    return isRefused;
}

// Unlike canStorageToWareHouse, this tells the player about a refusal with a tip.
bool BuildingUI::isCanStorageObject(AreaBase* object)
{
    return !isInBlacklist(object, true);
}

// Asks ahead whether an object could be stored, without tips and without changing anything here.
// Objects that can be decomposed get false, since storageObject treats them part by part.
bool BuildingUI::canStorageToWareHouse(AreaBase* object)
{
    if (!object || !object->m_areaData)
        return false;
    if (object->isLimitedTimeItem() && object->remainingProcessingTimeForLimitedDuration() > 0)
        return false;
    const bool isBusy =
        object->isObjectAttached() &&
        controllers()->getBatchProducingController()->getContext()->isInBatchProducing(object->m_areaData);
    if (isBusy || isInBlacklist(object, false) || object->canBeDecomposed())
        return false;
    // No room is asked for here: plug-ins are accepted before the capacity check below.
    if (getController()->shouldStoredInPlugWarehouse(object->getId()))
        return true;
    const bool isDecoration = object->m_areaData->getType() == "decorations";
    return hasRoomFor(object->getId(), isDecoration ? WarehouseTypeDecoration : WarehouseTypeMain);
}

// Into the warehouses

bool BuildingUI::storageObject(AreaBase* object)
{
    GameMap* const map = mapOnScreen();
    // Storing needs the map to be in its storage state, so the state must not be left before the
    // object has been handed over.
    if (!object || !object->m_areaData || !map || map->getState() != GameMapState_storage)
        return false;
    // Holds the object while it is taken off the map, which may let go of its own reference.
    const Ref<AreaBase> keep(object);
    // On the second farm a combined object is refused before any part is detached.
    if (object->canBeDecomposed())
        return scene != SceneTypeSecondFarm && storageCombineObjs(object);

    const std::string type = object->m_areaData->getType();
    bool isStored = true;
    // The order of the tests matters: an item for the plug-in warehouse goes there even while it
    // is under construction. These first two branches report no failure, so isStored stays true;
    // only the last one can turn it false.
    if (getController()->shouldStoredInPlugWarehouse(object->getId()))
    {
        getController()->storePlugIn(object);
        takeOffMap(object, storeInPlugInWarehosue);
    }
    else if (object->m_areaData->isUnderConstruction() &&
             (type == "gear" || type == "decorations" || type == "animals"))
    {
        getController()->storeBuild(object);
        takeOffMap(object, storeInBuildWarehosue);
    }
    else
        isStored = type == "decorations" ? storageDecoration(object) : storageNonDecoration(object);
    // 0 means that no collectable decoration is noted, and only then is one looked for, even if
    // storing has just failed.
    if (collectableDecorationOid == 0)
        checkForCollectableDecoration();
    return isStored;
}

bool BuildingUI::storageDecoration(AreaBase* object)
{
    if (isInBlacklist(object, true))
        return false;
    const int itemId = object->getId();
    const StoreData* const item = object->m_areaData.get();
    // The stack must have room in both warehouses. A full stack in either one refuses the item,
    // even if the other could still take it.
    if (item->isStack() && (isDecorationWarehouseStackFull(itemId) || isWareHouseStackFull(itemId)))
    {
        const std::string text =
            Zentik::getFilledText("warehouse_stack_max", {std::to_string(s_nMaxItemStack), item->getName()});
        if (TipUiUtils* const tip = TipUiUtils::getTip(text.c_str()))
            GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
        return false;
    }
    if (hasRoomFor(itemId, WarehouseTypeDecoration))
    {
        getController()->storageDecoration(object);
        takeOffMap(object, storeInDecorationWareHouse);
        return true;
    }

    // The decoration warehouse has no room from here on, so only the main one is left to ask
    // about.
    const bool areBothFull = !hasRoomFor(itemId, WarehouseTypeMain);
    // With no room and no upgrade left on either side there is nothing to offer, so a tip takes
    // the place of the alert.
    if (areBothFull && level >= maxLevel && getDecorations()->isMaxLevel())
    {
        storageTip("both_warehouse_full_maxlevel");
        return false;
    }
    // Set while storageCombineObjs stores the parts. They move on to the main warehouse without a
    // question, as the loop cannot wait for an answer.
    if (storageDecoToNonDeco)
        return storageNonDecoration(object);
    engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    QMAlertWindow* const alert = hud ? QMAlertWindow::createDecWarehouseFullAlert(this, areBothFull) : nullptr;
    if (!alert)
        return false;
    // The alert carries the object to clickedButtonAtIndex, which finishes the job. Until then
    // nothing is stored, hence the false below.
    alert->setUserObject(object);
    hud->addChild(alert);
    return false;
}

// Answers the alert of storageDecoration. Left stores in the main warehouse, or upgrades that
// warehouse if it is full; right upgrades the decoration warehouse; OK opens a tab of the shop.
void BuildingUI::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index == AlertButtonRight)
    {
        if (getDecorations()->isMaxLevel())
            return storageTip("decoration_warehouse_maxlevel");
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        return getController()->decorationWarehouseLevelUp();
    }
    if (index == AlertButtonOk)
        return GameScene::sharedInstance()->showRcTabInShop();
    // Stays null without a window or an AreaBase in it, and the left button then does nothing. The
    // reference also keeps the object for the tip that names it after it has left the map.
    const Ref<AreaBase> object(window ? dynamic_cast<AreaBase*>(window->getUserObject()) : nullptr);
    if (index != AlertButtonLeft || !object)
        return;
    if (hasRoomFor(object->getId(), WarehouseTypeMain))
    {
        if (storageNonDecoration(object))
            storageTip(object, "choose_store_intoWarehouse_result");
    }
    else if (level < maxLevel)
    {
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        getController()->mainWarehouseLevelUp(GameScene::sharedInstance());
    }
    else
        storageTip("main_warehouse_maxlevel");
}

bool BuildingUI::storageNonDecoration(AreaBase* object)
{
    // A full warehouse still accepts an item that stacks and has at least one object stored,
    // because it needs no new place.
    if (isWarehouseFull())
    {
        const StoreData* const item = object->m_areaData.get();
        if (getCurItemStackCount(object->getId()) < 1 || !item->isStack())
        {
            storageTip(this, "warehouse_cannot_save");
            // Called only for its tip; the object is refused either way.
            isInBlacklist(object, true);
            return false;
        }
        // Shown even if the object can still join its stack, to tell the player that the places
        // are used up.
        storageTip(this, level < maxLevel ? "tip_store_full" : "tip_store_maxlevel");
        if (isWareHouseStackFull(object->getId()))
            return false;
    }
    if (isInBlacklist(object, true))
        return false;
    const Ref<AreaBase> keep(object);
    // The object is noted and the request sent while it is still on the map; only then is it taken
    // off.
    addStoreData(object);
    takeOffMap(object, storeInWareHouse);
    return true;
}

void BuildingUI::addStoreData(AreaBase* object)
{
    const int objectId = object->getObjectId();
    // The controller's dictionary follows only if storage accepted the id.
    if (storage.store(objectId))
        noteStored(objectId, true);
    if (CGameMapHelper::ifGreenHouse(object))
        object->updatePlantsOnSellGreenHouse();
    // Keeps the map from holding on to a tapped item that is about to leave it.
    if (GameMap* const map = mapOnScreen())
        map->setLastTapedItem(nullptr);
    getController()->requestMoveToWarehouse(object, WarehouseTypeMain);
}

/// The parts go first, and their charm with them; the base follows when it is empty.
bool BuildingUI::storageCombineObjs(AreaBase* base)
{
    GameMap* const map = mapOnScreen();
    CombineController* const combining = controllers()->getCombineController();
    const int baseId = base->getObjectId();
    if (!map)
        return false;
    // Checked before anything is detached. The free places of both warehouses count together,
    // since parts without room among the decorations go to the main warehouse.
    if (getAllAvailableStorageCount() < combining->getNeededWarehouseSpace(baseId))
    {
        storageTip(this, "super_deco_storage_tip");
        return false;
    }
    CombineData* const content = combining->getCombineData(baseId);
    if (!content)
        return false;
    const CombineConfig* const config = combining->getCombineConfig(base->getId());
    // A copy, because detaching parts changes the content while the loops below walk through the
    // slots.
    const std::map<int, int> slots = content->getSlotMap();
    CBatchProducingContext* const batches = controllers()->getBatchProducingController()->getContext();
    // This first pass only looks. A single part in batch production stops the whole before the
    // base has lost anything.
    for (const auto& [slot, partId] : slots)
        if (partId > 0 && batches->isInBatchProducing(GlobalData::instance()->getAreaData(partId)))
        {
            CGameMapHelper::showTopTipMessage(Zentik::localized("batch_not_able"));
            return false;
        }

    int charm = 0;
    // This setting and the flag below are put back further down, so there must be no return in
    // between.
    map->setCharmAnimWhenRemoveObj(false);
    storageDecoToNonDeco = true;
    for (const auto& [slot, partId] : slots)
    {
        const Ref<AreaBase> part(partId > 0 ? base->detachObject(partId) : nullptr);
        // Empty slots and parts that could not be detached are passed over.
        if (!part)
            continue;
        // The editor's layout tells the server itself.
        if (map->getIsMapEditModeNoRequest())
            content->detachItem(partId);
        else
            combining->detachComponent(baseId, part);
        // Worked out before the part is stored, as givesCharm depends on what is on the map. The
        // slot's extra comes on top even for a part beyond its limit: with an extra of 5 such a
        // part adds 0 + 5.
        const int partCharm = (givesCharm(*part) ? part->m_areaData->getCharmPoint() : 0) +
                              (config ? config->getChildItemExtraCP(part->getId(), slot) : 0);
        // A part that finds no room goes back into its slot and ends the loop. Parts stored before
        // it stay stored, and its own charm is not added.
        if (!storageObject(part))
        {
            base->assembleObject(part, slot);
            part->setIsDetachingFromBase(false);
            combining->attachComponent(baseId, part, slot);
            break;
        }
        part->removeFromParent();
        charm += partCharm;
    }
    // Cleared before the base is stored, so for the base a full decoration warehouse may open the
    // alert again.
    storageDecoToNonDeco = false;

    // Parts left in their slots keep the base on the map, and its charm then stays too.
    const bool isEmpty = content->isEmpty();
    if (isEmpty && givesCharm(*base))
        charm += base->m_areaData->getCharmPoint();
    // charm holds the loss as a positive sum: parts of 25 and 10 and a base of 50 play -85 here,
    // and 85 is subtracted below.
    base->playCharmPointAnimation(-charm);
    if (base->getOwnerScene() == SceneTypeDefault) // only the home farm has charm
        GlobalData::instance()->getPlayerData()->subtractCharmPoint(charm);
    getApp()->getEventCenter()->sigCharmChanged();
    // The base comes last, after its animation and its scene have been used.
    const bool isStored = isEmpty && storageObject(base);
    map->setCharmAnimWhenRemoveObj(true);
    CGameMapHelper::updateAllRoadCharmPoint(0);
    return isStored;
}

// Out of them

void BuildingUI::placeStorage(AreaBase* object, bool confirmed)
{
    GameMap* const map = mapOnScreen();
    // Goes on only if the placing was confirmed and the map is handling an item from a warehouse.
    if (!confirmed || !object || !map || !map->isWareHouseItem())
        return;
    const int objectId = object->getObjectId();
    switch (getController()->getCurrentWarehouseType())
    {
    case WarehouseTypePlugIn:
        getController()->placePlugIn(object);
        break;
    case WarehouseTypeConstruction:
        getController()->placeBuild(object);
        break;
    case WarehouseTypeDecoration:
        getController()->placeDecoration(object, true);
        break;
    case WarehouseTypeMain:
        // Only the main warehouse is counted in storage, so its entry is removed here; the other
        // types are left to the controller.
        removeStoreage(objectId, object->getId());
        getController()->requestUseWarehouseItem(object, WarehouseTypeMain);
        break;
    }
    GlobalData::instance()->setAreaDataPlaceType(object->m_areaData, placeOnGround);
    forgetCollectableDecoration(objectId);
}

// A machine at work

bool BuildingUI::showUsingConfirmAlert(AreaBase* object)
{
    // True means that a window is open and the answer has to be awaited. The stored setting
    // defaults to true, which means ask. A given confirmation lets one call pass and is cleared
    // below, so the next machine in use asks again.
    if (!object || !object->isUsing() || confirmedUsingObject ||
        !ServerStoredData::instance()->getBoolAndCheckLocal(getAskKey().c_str(), true))
    {
        confirmedUsingObject = false;
        return false;
    }
    // Builds the text keys, for example "title_warehouse_collect_using_machine".
    const auto text = [](const char* part)
    { return Zentik::localized((std::string(part) + "_warehouse_collect_using_machine").c_str()); };
    QMCheckWindow* const window =
        QMCheckWindow::Show(0, text("text"), this, text("title"), text("ask"), text("button"));
    window->setUserObject(object);
    return true;
}

void BuildingUI::clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked)
{
    // Any other button changes nothing, and a tick is then ignored as well.
    if (index != 0)
        return;
    if (ticked)
    {
        // This false is what stops showUsingConfirmAlert from asking this player again.
        ServerStoredData::instance()->setBoolForKey(getAskKey().c_str(), false);
        engine::UserDefaults::instance()->flush();
    }
    const Ref<AreaBase> object(dynamic_cast<AreaBase*>(window->getUserObject()));
    // Set before storing, so that a check by showUsingConfirmAlert lets the object through. If the
    // window held no AreaBase, storageObject gets null and refuses.
    confirmedUsingObject = true;
    storageObject(object);
}

// Tips

void BuildingUI::storageTip(const std::string& key)
{
    showHudTip(Zentik::localized(key.c_str()));
}

void BuildingUI::storageTip(AreaBase* object, const std::string& key)
{
    // Fills the object's name into the text, so the object needs its area data here.
    showHudTip(
        getApp()->getLocalizationManager()->getStringWithString(key.c_str(), object->m_areaData->getName().c_str()));
}
