/*
 * Takes objects off the farm, by storing them at once or by marking them for storing or sale. The
 * button handlers check the selection and may put a question first; clickedButtonAtIndex() then
 * carries on with the same work, chosen by the alert's tag. Marked objects are hidden, get a
 * waiting place type and are kept in the pending lists. The handlers copy m_selectedList before
 * they clear it, since the marking still needs the objects. Sales from the temporary area are
 * gathered in m_pendingSell and reported to the server in one action.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <utility>

using engine::Ref;
using Zentik::localized;
using namespace MapEditor;

namespace
{
bool isWaiting(AreaBase* object)
{
    return object->m_areaData->getPlaceType() == storeInTemporyArea;
}
}

// Storing at once

void GameMapEditLayer::moveSelectToWarehouse()
{
    // Stores the objects one by one and stops at the first refusal: if the third of five is
    // refused, two are stored and the last two aren't tried.
    if (!hasMap() || m_selectedList.empty())
        return;
    MapEditCategory category = MapEditCategorySpecial;
    const int state = m_map->getState();
    // The map is in its storage state for the length of the loop. The loop is left by break and
    // not by return, so the former state is put back.
    m_map->setState(GameMapState_storage);
    for (AreaBase* const selected : std::vector<AreaBase*>(m_selectedList))
    {
        // Leaving the map may drop the last reference to the object, and the lines below still use
        // it. The Ref keeps it alive until the end of the round.
        const Ref<AreaBase> object(selected);
        // Read before the move, so the request to the hub depends on where the object was
        // beforehand.
        const bool wasInHub = object->m_areaData->getIsInServerHub();
        category = getMapAreaBaseType(object->getId());
        // Some refusals count as handled, too: only what has left the map is stored.
        if (!m_map->moveAreaBaseToWarehouse(object, false) || m_map->hasObject(object))
            break;
        removeAreaBaseFromBkMaps(object);
        removeAreaBaseTempory(object);
        if (!wasInHub)
            continue;
        object->m_areaData->setIsInServerHub(false);
        controllers()->getCombineController()->requestMoveOutofHub(object);
    }
    m_map->setState(state);
    abandonSelectMove();
    refreshMapCharmPoint();
    saveToLocalFile();
    if (m_panel)
        m_panel->updateTemporySelect(0);
    setDragSelectMode(MapEditMode::Normal);
    // The panel shows the category of the last object tried, whether it was stored or refused.
    showWaitingObjects(category);
}

// Marking for the warehouses

int GameMapEditLayer::isCanStore()
{
    // The answer has three values: 1 to store, 0 when refused, and -1 when the decoration
    // warehouse is too small and the player has to agree to use the main one.
    constexpr int fits = 1;
    constexpr int refused = 0;
    constexpr int tooMany = -1;
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    if (!warehouse || !warehouse->getIsCompleted())
    {
        showHudTip(localized("warehouse_unfinished"));
        return refused;
    }
    DecorationWarehouseContext* const decorations =
        controllers()->getWarehouseController()->getDecorationWarehouseContext();
    int freeInMain = warehouse->getMaxStorageNum();
    int freeForDecorations = decorations->getCurrentCapacity();
    if (isInCurrentMirror())
    {
        // Free room is capacity less stock and at least 0: 100 with 97 stored leaves 3, and 10
        // with 12 stored leaves 0. Outside the current mirror the counts kept in this layer stand
        // in for the stock.
        freeInMain = std::max(0, freeInMain - warehouse->getCurStorageNum());
        freeForDecorations = std::max(0, freeForDecorations - decorations->getCurrentStorageNum());
    }
    else
    {
        freeInMain -= m_otherWarehouseCount;
        freeForDecorations -= m_otherDecorationCount;
    }

    CombineController* const combining = controllers()->getCombineController();
    const int marked = static_cast<int>(m_pendingDecorationStore.size());
    int needed = 0;
    for (AreaBase* const object : m_selectedList)
    {
        // One object that can't be stored refuses the whole selection.
        if (!m_map->checkIfDecoCanStore(object, true))
            return refused;
        // Roads, ponds and whatever else isn't a decoration take up no counted room.
        if (object->m_areaData->getType() != "decorations")
            continue;
        needed += object->canBeDecomposed() ? combining->getNeededWarehouseSpace(object->getObjectId()) : 1;
        // Decorations marked earlier still need their room. With 2 marked, 4 more needed and 3 + 2
        // free, 6 exceeds 5 and the selection is refused.
        if (marked + needed > freeInMain + freeForDecorations)
        {
            warehouse->storageTip(warehouse, "tip_store_maxlevel");
            return refused;
        }
    }
    // With nothing marked, 5 free in the main warehouse and 2 for decorations, a need of 4 fits
    // into both together but not into the 2, so the answer is tooMany.
    return needed > freeForDecorations ? tooMany : fits;
}

/// True when the selection can be stored without a question.
bool GameMapEditLayer::askBeforeStoring(int tag)
{
    // A missing map counts as a refusal. After -1 this returns false as well, and the work goes on
    // if the player presses OK.
    const int answer = hasMap() ? isCanStore() : 0;
    if (answer < 0)
        QMAlertWindow::Show(tag, localized("edit_warehouse_full"), this, localized("OK"), localized("cancel"));
    return answer > 0;
}

void GameMapEditLayer::roadPondStorePressed(engine::Object*)
{
    if (askBeforeStoring(storeMovedAlert))
        storeRoadPondDeco();
}

void GameMapEditLayer::roadPondNotOnMapStore(engine::Object*)
{
    if (askBeforeStoring(storePlacedAlert))
        storeRoadPondDecoNotOnMap();
}

void GameMapEditLayer::storeRoadPondDeco()
{
    if (!hasMap())
        return;
    removeSelectPopup();
    // Clearing comes before the change of mode, so setDragSelectMode() finds no selection left
    // over from the marked objects.
    std::vector<AreaBase*> objects = m_selectedList;
    clearCurrentSelect(true);
    addWaitForStoreRoad(objects);
    setDragSelectMode(MapEditMode::Normal);
    saveToLocalFile();
    if (m_temporaryArea.empty())
        showWaitingObjects(MapEditCategoryAll);
}

void GameMapEditLayer::storeRoadPondDecoNotOnMap()
{
    if (!hasMap())
        return;
    std::vector<AreaBase*> objects = m_selectedList;
    // Taken from the first object, so endMarking() can offer more of the same item. 0 stands for
    // an empty selection.
    const int itemId = objects.empty() ? 0 : objects.front()->getId();
    takeFromTemporaryArea(objects);
    addWaitForStoreRoad(objects);
    endMarking(itemId);
}

/// What hovers over the farm leaves the temporary area, and isn't placed.
void GameMapEditLayer::takeFromTemporaryArea(const std::vector<AreaBase*>& objects)
{
    removeSelectPopup();
    // Has to be noted here, because endMarking() sets the mode to Normal later.
    m_isBatchPlaced = m_isBatchPlaced || m_mode == MapEditMode::BatchPlace;
    m_floatingObject = nullptr;
    clearCurrentSelect(true);
    for (AreaBase* const object : objects)
    {
        removeAreaBaseTempory(object);
        object->setObjectHightLightAndOverLapped(false, false, true);
    }
}

/// The player goes on placing the item while there is more of it.
void GameMapEditLayer::endMarking(int itemId)
{
    setDragSelectMode(MapEditMode::Normal);
    saveToLocalFile();
    if (m_panel)
        m_panel->updateTemporySelect(0);
    // The waiting objects are shown in any case, as the first operand runs before the others are
    // tested. A new object hovers if there are waiting ones to show, an item is known and more of
    // it is available.
    if (showWaitingObjects(getMapAreaBaseType(itemId)) && itemId != 0 && getAvailFloatingAreaBase(itemId))
        addFloatingObject(itemId);
}

void GameMapEditLayer::addWaitForStoreRoad(std::vector<AreaBase*>& objects)
{
    // Roads and ponds are tested first, so they go to the surface list whatever their type says.
    // Decorations are split between the plug warehouse and the ordinary list.
    for (AreaBase* const object : objects)
    {
        if (RoadPieces::isRoadOrPond(object))
            m_pendingSurfaceStore.push_back(object);
        else if (object->m_areaData->getType() != "decorations")
        {
            // Neither a surface nor a decoration: the object goes back to the hash map and stays
            // visible.
            addToHashMap(object);
            continue;
        }
        else if (controllers()->getWarehouseController()->shouldStoredInPlugWarehouse(object->getId()))
            m_pendingPlugStore.push_back(object);
        else
            m_pendingDecorationStore.push_back(object);
        // Marking hides the object and changes its place type but doesn't take it out of the map
        // here.
        object->setVisible(false);
        object->setObjectHightLightAndOverLapped(false, false, true);
        setPlaceType(object, waitForRoadStore);
    }
    refreshMapCharmPoint();
}

// Marking plots for sale

void GameMapEditLayer::soidSellPressed(engine::Object*)
{
    removeSelectPopup();
    // The copy outlives clearCurrentSelect(), which empties the selection before the plots are
    // marked.
    std::vector<AreaBase*> plots = m_selectedList;
    clearCurrentSelect(true);
    addWaitForSellSoid(plots);
    setDragSelectMode(MapEditMode::Normal);
    saveToLocalFile();
}

void GameMapEditLayer::soidNotOnMapSell(engine::Object*)
{
    std::vector<AreaBase*> plots = m_selectedList;
    const int itemId = plots.empty() ? 0 : plots.front()->getId();
    // The plots leave the temporary area before they are marked, so they don't count as waiting
    // objects any more.
    takeFromTemporaryArea(plots);
    addWaitForSellSoid(plots);
    endMarking(itemId);
}

void GameMapEditLayer::addWaitForSellSoid(std::vector<AreaBase*>& objects)
{
    for (AreaBase* const object : objects)
    {
        if (object->m_areaData->getType() != "soil")
        {
            // Anything but soil can't be sold this way and goes back to its tiles.
            addToHashMap(object);
            continue;
        }
        object->setVisible(false);
        object->setObjectHightLightAndOverLapped(false, false, true);
        setPlaceType(object, waitForSoilSale);
        m_pendingSoilSell.push_back(object);
    }
    refreshMapCharmPoint();
}

// Selling what has no room on the farm

bool GameMapEditLayer::hasCanSelledObjectInCurrentChecked()
{
    // One waiting object that can be sold is enough; an empty selection gives false.
    return std::any_of(m_selectedList.begin(), m_selectedList.end(),
                       [](AreaBase* object) { return isWaiting(object) && CGameMapHelper::isObjCanSell(object); });
}

void GameMapEditLayer::placeToMapSellButtonPressed(engine::Object*)
{
    if (!m_isCollisionCheck || !m_map)
        return;
    // The first run covers the whole map, to learn what can be sold at all and whether something
    // can't. The second run fills m_pendingSell with the selection, which is what gets sold.
    std::vector<AreaBase*> all = m_map->getObjects();
    addWaitForSellObjects(all);
    const bool hasUnsellable = m_hasUnsellable;
    const size_t sellable = m_pendingSell.size();
    std::vector<AreaBase*> selected = m_selectedList;
    addWaitForSellObjects(selected);
    // Something will be left over if the map holds unsellable objects or the player chose fewer
    // than could go: 3 selected out of 5 sellable sets the flag.
    m_hasUnsellable = hasUnsellable || m_pendingSell.size() < sellable;
    if (m_pendingSell.empty())
        return;
    // With both totals at 0 there is no price to agree to, so the sale goes ahead without a
    // question.
    if (m_pendingSellRcTotal < 1 && m_pendingSellCoinTotal < 1)
        return sellObjectsSelected();
    const char* const question =
        Zentik::getFilledText(m_pendingSellRcTotal >= 1 ? "overlap_sellRc_tips" : "overlap_sell_tips",
                              {m_pendingSell.front()->m_areaData->getName(), std::to_string(m_pendingSellCoinTotal)});
    QMAlertWindow::Show(sellAlert, question, this, localized("OK"), localized("cancel"))
        ->showIcon(IconType_Item, m_pendingSell.front()->getId());
}

void GameMapEditLayer::addWaitForSellObjects(std::vector<AreaBase*>& objects)
{
    // The results are reset first, so repeated calls don't add up. At the end the order changes as
    // well: a base followed by parts A and B becomes A, B and the base.
    m_pendingSell.clear();
    m_hasUnsellable = false;
    m_pendingSellRcTotal = m_pendingSellCoinTotal = 0;
    for (AreaBase* const object : objects)
    {
        // Objects that aren't in the temporary area are passed over and don't count as unsellable.
        if (!isWaiting(object))
            continue;
        if (!CGameMapHelper::isObjCanSell(object))
        {
            m_hasUnsellable = true;
            continue;
        }
        m_pendingSellCoinTotal += object->m_areaData->getSellPrice();
        m_pendingSellRcTotal += object->m_areaData->getRpPrice();
        m_pendingSell.push_back(object);
    }
    // Parts go before their bases.
    std::stable_partition(m_pendingSell.begin(), m_pendingSell.end(),
                          [](AreaBase* object) { return !object->isCombinableBase(); });
}

void GameMapEditLayer::sellObjectsSelected()
{
    removeSelectPopup();
    if (m_pendingSell.empty())
        return;
    m_floatingObject = nullptr;
    clearCurrentSelect(true);
    // The category has to be read now, because sellWaitForSellObjs() empties m_pendingSell.
    const MapEditCategory category = getMapAreaBaseType(m_pendingSell.front()->getId());
    sellWaitForSellObjs();
    refreshMapCharmPoint();
    saveToLocalFile();
    // What the player has placed meanwhile is kept.
    showWaitingObjects(category);
}

void GameMapEditLayer::sellWaitForSellObjs()
{
    if (!m_map)
        return;
    // The ids are gathered before anything is sold, while all the objects are still there to be
    // asked.
    engine::Array* const ids = engine::Array::create();
    for (AreaBase* const object : m_pendingSell)
        ids->addObject(engine::String::create(std::to_string(object->getObjectId())));
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(ids, "oids");
    parameters->setObject(engine::String::create("collision"), "type");

    QMGameStateController* const server = QMGameStateController::instance();
    // The exchange empties the member before the loop begins, so nothing called during the sale
    // finds a half-sold list.
    for (AreaBase* const sold : std::exchange(m_pendingSell, {}))
    {
        // The object is removed from two places in this round, and the Ref keeps it alive through
        // both.
        const Ref<AreaBase> object(sold);
        removeAreaBaseTempory(object);
        if (auto* const plot = dynamic_cast<Seed*>(sold))
        {
            // A plot is harvested before sellObject() takes it off the map.
            plot->runSoldAnimation();
            plot->harvestForSale();
        }
        m_map->sellObject(object, false);
    }
    server->saveAction(nullptr, "objects", "remove_batch_object", parameters, 0, 1, true);
    if (m_hasUnsellable && !m_isCollisionCheck && m_panel)
        m_panel->setMainButtonCaption(localized("save_map_editor"), saveButton, true);
}

// Answers

void GameMapEditLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (!window || !hasMap())
        return;
    const int tag = window->getTag();
    // The autosave question gives both buttons a meaning: the left one loads the local file and
    // the right one deletes it. For the other alerts anything but OK changes nothing here.
    if (tag == autosaveAlert)
    {
        if (index == AlertButtonLeft)
            loadFromLocalFile();
        else if (index == AlertButtonRight)
            removeLocalFile();
        return;
    }
    if (index != AlertButtonOk)
        return;
    switch (tag)
    {
    case removeAllAlert:
        setDragSelectMode(MapEditMode::Normal);
        moveAllMapAreaBaseToTemp();
        break;
    // Relies on m_pendingSell as placeToMapSellButtonPressed() filled it before asking, so the
    // list must stay untouched while the alert is open.
    case sellAlert:
        sellObjectsSelected();
        break;
    case storeMovedAlert:
        storeRoadPondDeco();
        break;
    case storePlacedAlert:
        storeRoadPondDecoNotOnMap();
        break;
    default:
        break;
    }
}
