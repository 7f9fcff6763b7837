/*
 * Puts the parts chosen in the panel onto the base, moving each changed slot's old part into a
 * warehouse and bringing the new one in. A press of save first looks for chosen items that would
 * have to come off the farm; if there are some, it asks and stops, and a yes runs the same save
 * again with a flag set. Slots are then handled one at a time, and a new part that is missing or
 * cannot be attached ends the loop while earlier slots stay changed. The panel closes afterwards,
 * or gives way to the upgrade guide when an item was chosen for a locked slot.
 */
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Objects/CombinedBases/CCombineUseMapItemTip.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/MachineBaseUpgradeGuideLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"

using engine::Ref;

namespace
{
CombineController& combining()
{
    return *controllers()->getCombineController();
}

WarehouseController& warehouses()
{
    return *controllers()->getWarehouseController();
}

/// False also for one that works on a large order, which the player is told.
bool isAvailable(int itemId)
{
    // Only the id tells success here; whether the object is stored or stands on the map makes no
    // difference to the answer.
    int oid = 0;
    bool isStored = false;
    combining().getAvailableObj(itemId, oid, isStored);
    return oid > 0;
}

/// False when there is no room.
bool putIntoWarehouse(AreaBase* part)
{
    // The plug-in branch below always succeeds, so only BuildingUI can refuse. The pointer is used
    // unchecked because onMenuItemSave has already left when there is no BuildingUI.
    if (!warehouses().shouldStoredInPlugWarehouse(part->getId()))
        return BuildingUI::sharedInstanceVariable(SceneTypeNull)->storageNonDecoration(part);
    warehouses().storePlugIn(part);
    GlobalData::instance()->setAreaDataPlaceType(part->m_areaData, storeInPlugInWarehosue);
    mapOnScreen()->removeAreaBase(part);
    return true;
}

// 0 stands both for a slot that is not in the map and for one that holds no item, so choosing 0
// for a slot with nothing attached counts as no change.
int findItem(const std::map<int, int>& items, int slot)
{
    const auto found = items.find(slot);
    return found == items.end() ? 0 : found->second;
}
}

void CCombineDisplayPanel::onMenuItemSave(engine::Object*)
{
    if (willBeClosed())
        return;
    // The save ends here while the question is open. It starts again from the top through
    // onUseMapItemsRespond.
    if (const std::vector<int> onMap = checkSaveAction(); !m_mayUseMapItems && !onMap.empty())
    {
        constexpr int level = 5;
        if (CCombineUseMapItemTip* const question = CCombineUseMapItemTip::create())
        {
            question->setParentPanel(this);
            question->setItems(onMap);
            addChild(question, level);
        }
        return;
    }
    // The permission covers one save; a later press asks again.
    m_mayUseMapItems = false;
    // Holds the panel until the function returns, whatever the signal and the closing below do to
    // other references.
    const engine::Ref<CCombineDisplayPanel> keep(this);
    const Ref<AreaBase> base(getBase());
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(SceneTypeNull);
    if (!warehouse) // which would keep what is taken out
        showHudTip(Zentik::localized("BUILD_WAREHOUSE_FIRST"));
    const bool isBusy = base && combining().isInBatch(base);
    if (isBusy)
        CGameMapHelper::showTopTipMessage(Zentik::localized("batch_not_able"));
    if (!warehouse || !base || isBusy)
        return willClose();
    // Nothing may hang in the air while parts change places.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    mapOnScreen()->setLastTapedItem(nullptr);
    // A base under construction skips saveParts altogether and counts as not locked, so the panel
    // just closes without a guide.
    const bool wasLocked = !base->m_areaData->isUnderConstruction() && !saveParts();
    LandscapeDispManager::sharedInstance()->clear();
    MachineBaseUpgradeGuideLayer* const guide = wasLocked ? MachineBaseUpgradeGuideLayer::create(base) : nullptr;
    if (!guide)
        return willClose();
    m_isFromUpgradeList = false;
    close();
    GameScene::sharedInstance()->showPanel(guide, "MachineBaseUpgradeGuideLayer");
}

void CCombineDisplayPanel::onUseMapItemsRespond(bool confirmed)
{
    if (!confirmed)
        return;
    // Must be set before the call, or the save would find the same items on the map and ask again.
    m_mayUseMapItems = true;
    onMenuItemSave(nullptr);
}

// Lists the chosen items that would come off the map: known, meant for an unlocked slot, different
// from what is attached, and found outside a warehouse. With item 500 both attached to slot 2 and
// chosen for it, slot 2 adds nothing.
std::vector<int> CCombineDisplayPanel::checkSaveAction() const
{
    std::vector<int> itemIds;
    for (const auto& [slot, itemId] : m_chosen)
    {
        const StoreData* const item = itemId > 0 ? GlobalData::instance()->getStoreData(itemId) : nullptr;
        if (!item || !isSlotAvailable(slot) || itemId == findItem(m_attached, slot))
            continue;
        int oid = 0;
        bool isStored = false;
        combining().getAvailableObj(itemId, oid, isStored);
        if (oid > 0 && !isStored)
            itemIds.push_back(itemId);
    }
    return itemIds;
}

/// False when one was meant for a slot that is still locked.
bool CCombineDisplayPanel::saveParts()
{
    const Ref<AreaBase> base(getBase());
    bool areUnlocked = true;
    // The loop walks over a copy, so a change to m_chosen while parts move cannot upset it.
    const std::map<int, int> choices = m_chosen;
    for (const auto& [slot, itemId] : choices)
    {
        if (itemId == findItem(m_attached, slot))
            continue;
        if (!isSlotAvailable(slot))
        {
            // Once false, it stays false, but the other slots are still handled. With choices {1:
            // 700, 3: 800} and only slot 3 locked, slot 1 is changed, the tip names slot 3 and the
            // result is false. A 0 for a locked slot does no harm.
            areUnlocked = areUnlocked && itemId == 0;
            if (itemId > 0)
                showFarmTip(Zentik::getFilledText("machine_upgrade_upgrade_tips",
                                                  {base->m_areaData->getName(), std::to_string(slot)}));
            continue;
        }
        // The old part leaves only for one that can take its place.
        if (itemId > 0 && !isAvailable(itemId))
            break;
        // An old part that has to stay leaves its slot as it was, and the loop goes on. With item
        // 0 the slot is only emptied.
        if (storeOldPart(slot) && itemId > 0 && !takeNewPart(itemId))
            break;
    }
    return areUnlocked;
}

/// False when it has to stay.
bool CCombineDisplayPanel::storeOldPart(int slot)
{
    const Ref<AreaBase> base(getBase());
    GameMap* const map = mapOnScreen();
    // The reference keeps the part alive once the base and its parent node let go of it. An empty
    // slot gives null and counts as cleared.
    const Ref<AreaBase> part(combining().getComponentAreaAtSlot(base, slot));
    if (!part)
        return true;
    if (!warehouses().shouldStoredInPlugWarehouse(part->getId()))
    {
        // Away from the base, a machine would lose the materials that its plug-ins make room for.
        BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(SceneTypeNull);
        if (!CombineController::isMachineOrAnimal(*part->m_areaData))
            return false;
        // Checked before anything is detached, so that the usual lack of room needs no undoing.
        if (!warehouse->hasRoomFor(part->getId(), WarehouseTypeMain))
        {
            warehouse->storageTip(warehouse, "warehouse_cannot_save");
            return false;
        }
    }

    const int baseOid = base->getObjectId();
    base->detachObject(part->getObjectId());
    part->setIsDetachingFromBase(false);
    combining().setDetachingComponent(nullptr);
    combining().detachComponentWithCharmDecrease(baseOid, part);
    map->delayPostLspChanged();
    if (!putIntoWarehouse(part))
    {
        // The warehouse refused after all, so both steps of the detaching are reversed: the part
        // returns to the same slot and the charm is added again.
        base->assembleObject(part, slot);
        combining().attachComponentWithCharmIncrease(baseOid, part, slot);
        combining().playAnimationCombination(base, nullptr);
        return false;
    }
    combining().removeCombinationIfNeed(base, slot);
    combining().displayCollectableDecorationState(base);
    part->removeMoveSelectionPopup();
    part->removeFromParent();
    map->setMovingObj(nullptr);
    return true;
}

/// Out of a warehouse, or from its place on the farm.
bool CCombineDisplayPanel::takeNewPart(int itemId)
{
    const Ref<AreaBase> base(getBase());
    GameMap* const map = mapOnScreen();
    int oid = 0;
    bool isStored = false;
    // Looked up anew, because isAvailable passed on only a yes or no.
    combining().getAvailableObj(itemId, oid, isStored);
    // Time stood still in the warehouse. A machine reads it when it is made.
    if (AreaData* const record = oid > 0 && isStored ? GlobalData::instance()->getAreaData(oid) : nullptr)
        record->updateStartTimeAfterOutofWarehouse();
    const Ref<AreaBase> part(oid > 0 ? AreaBaseManager::sharedInstance(SceneTypeNull)->getAreaBase(oid) : nullptr);
    if (!part)
        return false;
    // A part from a warehouse has to be put on the map before it can be combined: it gets the
    // base's position, leaves the warehouse that held it and is marked as on the ground. A part
    // already on the farm skips all this.
    if (isStored)
    {
        part->setPosAtServerMap(base->getPosAtServerMap());
        if (CombineController::isMachineOrAnimal(*part->m_areaData))
        {
            BuildingUI::sharedInstanceVariable(SceneTypeNull)->removeStoreage(oid, itemId);
            warehouses().requestUseWarehouseItem(part, WarehouseTypeMain);
        }
        else
            warehouses().placePlugIn(part);
        part->onMovedOutFromWarehouse();
        GlobalData::instance()->setAreaDataPlaceType(part->m_areaData, placeOnGround);
        BuildingUI::sharedInstanceVariable(SceneTypeNull)->forgetCollectableDecoration(oid);
        map->addObjToMap(part);
    }
    // On failure a part from a warehouse goes back there, while one from the farm stays where it
    // stood.
    if (combining().tryCombineObject(base, part, true))
        return true;
    // It would stand on the base's tile.
    if (isStored && putIntoWarehouse(part))
        part->removeFromParent();
    return false;
}
