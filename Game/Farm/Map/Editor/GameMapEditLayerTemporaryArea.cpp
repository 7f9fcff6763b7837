/*
 * Takes objects off the farm into a waiting list, m_temporaryArea, and decides which of them the
 * panel shows and the editor places next. Selected objects, a given set and the whole map take the
 * same way in: they become the current selection, and moveSelectToTempArea turns that into entries
 * of the list. The list keeps objects with the same item id next to each other, and the lookups
 * walk it in that order. Its being empty also decides whether a save may go ahead and whether a
 * collision check is finished.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <utility>

using namespace MapEditor;

namespace
{
bool isInMainArea(AreaBase* object)
{
    return object->getPosAtServerMap().isOnMainLand();
}
}

// Lifting

void GameMapEditLayer::moveSelectToTempArea(bool saveFile)
{
    if (!hasMap() || m_selectedList.empty())
        return;
    // Read before the loop, because the selection is cleared by the time the panel needs the
    // category.
    const MapEditCategory first = getMapAreaBaseType(m_selectedList.front()->getId());
    bool isMixed = false;
    // Walks a copy, so the loop doesn't depend on m_selectedList staying as it is while objects
    // are taken off the map.
    for (AreaBase* const object : std::vector<AreaBase*>(m_selectedList))
    {
        // A greenhouse takes its plants along: m_greenHouses removes house and plants from the
        // hash map and hides the plants. Other objects have only themselves to remove.
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
            m_greenHouses.addToGreenHouseAreasMap(house, true);
        else
            removeAreaBaseFromHashMap(object);
        // One object of another category is enough: two trees open the trees tab, a tree and an
        // animal open the tab for all.
        isMixed = isMixed || getMapAreaBaseType(object->getId()) != first;
        object->setVisible(false);
        object->setObjectHightLightAndOverLapped(false, false, true);
        setPlaceType(object, storeInTemporyArea);
        addToAreaBaseTempory(object);
    }
    removeSelectPopup();
    clearCurrentSelect(true);
    if (m_panel)
        m_panel->showTemporyArea(isMixed ? MapEditCategoryAll : first);
    // Charm is worked out once, after the whole selection has left the ground, and not for each
    // object.
    refreshMapCharmPoint();
    CGameMapHelper::updateAllRoadCharmPoint(0);
    if (saveFile)
        saveToLocalFile();
    // Both modes exist to gather a selection, and that is gone now. Other modes stay as they are.
    if (m_mode == MapEditMode::DragSelect || m_mode == MapEditMode::BatchSelect)
        setDragSelectMode(MapEditMode::Normal);
}

void GameMapEditLayer::addToTempArea(const std::set<AreaBase*>& objects, bool saveFile)
{
    if (!hasMap())
        return;
    // Drops what was selected before, otherwise it would be lifted together with the given
    // objects.
    clearCurrentSelect(true);
    // By their numbers: addresses would show them in another order each time.
    std::vector<AreaBase*> inOrder(objects.begin(), objects.end());
    std::ranges::sort(inOrder, {}, &AreaBase::getObjectId);
    std::set<AreaBase*> plants;
    // Houses go first, so that the plants inside them are known before the second pass decides
    // about single objects.
    for (AreaBase* const object : inOrder)
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
        {
            // moveSelectToTempArea makes this call again for the same house. The second call finds
            // the house noted and keeps its list of plants.
            m_greenHouses.addToGreenHouseAreasMap(house, true);
            std::vector<Plant*> inside;
            m_greenHouses.getFromGreenHouseAreaMap(house, inside);
            plants.insert(inside.begin(), inside.end());
            insertToCurrentSelectPlace(house, false);
        }
    // Plants of a lifted house are left out here. They wait as part of their house and get no
    // entry of their own in the list.
    for (AreaBase* const object : inOrder)
        if (!plants.count(object))
            insertToCurrentSelectPlace(object, false);
    moveSelectToTempArea(saveFile);
}

void GameMapEditLayer::addTempAreaWhenInit(const std::set<AreaBase*>& objects, bool collisionMode, bool changeMirror)
{
    addToTempArea(objects, true);
    // With nothing to lift, or without a panel, the two flags below keep their former values.
    if (objects.empty() || !m_panel)
        return;
    // showWaitingObjects reads this flag: once the list is empty during a collision check, the
    // layout is saved and the editor left.
    m_isCollisionCheck = collisionMode;
    m_needsChangeMirror = changeMirror;
    if (changeMirror)
        m_panel->setMainButtonCaption(Zentik::localized("mirror_change"), cancelButton, false);
    else
    {
        m_panel->setMainButtonEnabled(false, cancelButton);
        m_panel->setMainButtonVisible(false, cancelButton);
    }
    m_panel->playTouchGuideAnimation();
}

void GameMapEditLayer::moveAllMapAreaBaseToTemp()
{
    if (!hasMap())
        return;
    // Ends a move that is still going on before the selection is filled anew.
    abandonSelectMove();
    // Lifts what stands on the ground by itself. Objects on water or locked tiles and attached
    // ones stay. The test of the place type also passes over objects that wait already, as these
    // carry storeInTemporyArea.
    for (AreaBase* const object : m_map->getObjects())
        if (!object->getPosAtServerMap().isOnWater() && !object->isInLockedTile() && !object->isObjectAttached() &&
            object->m_areaData->getPlaceType() == placeOnGround)
            insertToCurrentSelectCheck(object, false);
    updateAreaBaseOutline();
    moveSelectToTempArea(true);
}

// The order in which they wait

void GameMapEditLayer::addToAreaBaseTempory(AreaBase* object)
{
    // An object that waits already keeps its place, so each appears once in the list.
    if (!object || std::count(m_temporaryArea.begin(), m_temporaryArea.end(), object))
        return;
    const int itemId = object->getId();
    // Goes in front of the first object with the same item id, or to the end if there is none.
    // With ids 5, 7, 7 waiting, a new 7 gives 5, new 7, 7, 7, and a 9 would go last. The object
    // lifted last is thus the first of its kind to be found again.
    m_temporaryArea.insert(std::find_if(m_temporaryArea.begin(), m_temporaryArea.end(),
                                        [itemId](AreaBase* other) { return other->getId() == itemId; }),
                           object);
}

void GameMapEditLayer::removeAreaBaseTempory(AreaBase* object)
{
    std::erase(m_temporaryArea, object);
}

MapEditCategory GameMapEditLayer::getMapAreaBaseType(int itemId)
{
    constexpr int featureBuildings[] = {31000, 32000, 600000, 610000};
    // Id 0 stands for no particular item and isn't looked up. It ends as MapEditCategorySpecial,
    // like an id without store data.
    const StoreData* const item = itemId == 0 ? nullptr : GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return MapEditCategorySpecial;
    const std::string type = item->getType();
    if (type == "seeds" || type == "soil")
        return MapEditCategoryFarming;
    if (type == "trees")
        return MapEditCategoryTrees;
    if (type == "animals")
        return MapEditCategoryAnimals;
    if (type == "gear")
        return MapEditCategoryGears;
    // The listed ids count as buildings although their type may say otherwise. This has to come
    // before the test for decorations, or a listed item of that type would land there.
    if (item->getKind() == "production_house" || type == "buildings" ||
        std::count(std::begin(featureBuildings), std::end(featureBuildings), itemId))
        return MapEditCategoryBuildings;
    return type == "decorations" ? MapEditCategoryDecorations : MapEditCategorySpecial;
}

// Fills records in three groups: ordinary objects in waiting order, then gear and decorations
// under construction, then trees.
void GameMapEditLayer::getTemporaryAreaBases(std::vector<AreaData*>& records, int category)
{
    records.clear();
    std::vector<AreaData*> trees;
    std::vector<AreaData*> unfinished;
    for (AreaBase* const object : m_temporaryArea)
    {
        AreaData* const record = object->m_areaData;
        if (category != MapEditCategoryAll && getMapAreaBaseType(record->getId()) != category)
            continue;
        const std::string type = record->getType();
        // Tested before the type, so a tree with a water pipe stays in the first group and isn't
        // sorted with the other trees.
        if (record->getWaterPipe() != 0)
            records.push_back(record);
        else if (type == "trees")
            trees.push_back(record);
        else if ((type == "gear" || type == "decorations") && record->isUnderConstruction())
            unfinished.push_back(record);
        else
            records.push_back(record);
    }
    // The longest time until collecting comes first: 30, 90, 30 becomes 90, 30, 30. The sort is
    // stable, so trees with equal times keep their waiting order.
    std::stable_sort(trees.begin(), trees.end(),
                     [](const AreaData* a, const AreaData* b)
                     { return a->getCalculatedCollectIn() > b->getCalculatedCollectIn(); });
    records.insert(records.end(), unfinished.begin(), unfinished.end());
    records.insert(records.end(), trees.begin(), trees.end());
}

// What is placed next

AreaBase* GameMapEditLayer::getAvailFloatingAreaBase(int itemId)
{
    // Gives the first waiting object that has the item id and passes the extra test, or null. Id 0
    // matches any item.
    const auto find = [&](auto isWanted)
    {
        const auto found = std::find_if(m_temporaryArea.begin(), m_temporaryArea.end(),
                                        [&](AreaBase* object)
                                        { return (itemId == 0 || object->getId() == itemId) && isWanted(object); });
        return found == m_temporaryArea.end() ? nullptr : *found;
    };
    AreaBase* preferred = nullptr;
    // Of farming items, one on the main land with a water pipe is taken first. If there is none,
    // the first match will do, wherever it lies.
    if (getMapAreaBaseType(itemId) == MapEditCategoryFarming)
        preferred =
            find([](AreaBase* object) { return isInMainArea(object) && object->m_areaData->getWaterPipe() != 0; });
    return preferred ? preferred : find([](AreaBase*) { return true; });
}

bool GameMapEditLayer::isAvailFloatingAreaBase()
{
    return std::any_of(m_temporaryArea.begin(), m_temporaryArea.end(), isInMainArea);
}

void GameMapEditLayer::getAllAvailFloatingAreaBase(int itemId, std::vector<AreaBase*>& objects)
{
    objects.clear();
    const MapEditCategory category = getMapAreaBaseType(itemId);
    // These two categories may go on with other items of the same size once the chosen one runs
    // out. The rest get only the item itself, and only from the main land. Id 0 is never of these
    // categories, so it takes the lower way.
    if (category == MapEditCategoryFarming || category == MapEditCategoryTrees)
        return getTemporaryObjsInOrder(objects, itemId);
    std::copy_if(m_temporaryArea.begin(), m_temporaryArea.end(), std::back_inserter(objects),
                 [itemId](AreaBase* object)
                 { return (itemId == 0 || object->getId() == itemId) && isInMainArea(object); });
}

void GameMapEditLayer::getTemporaryObjsInOrder(std::vector<AreaBase*>& objects, int itemId)
{
    objects.clear();
    const auto sizeOf = [](const StoreData* item)
    { return item ? std::pair(item->getIntValue("size_x"), item->getIntValue("size_y")) : std::pair(0, 0); };
    const std::pair<int, int> size = sizeOf(GlobalData::instance()->getStoreData(itemId));
    // An unknown item or one without a size gives 0 here and leaves the list empty.
    if (size.first == 0 || size.second == 0)
        return;
    // Groups by item id. The map keeps the ids ascending, and the order of the result rests on
    // that.
    std::map<int, std::vector<AreaBase*>> groups;
    for (AreaBase* const object : m_temporaryArea)
        if (getMapAreaBaseType(object->getId()) == getMapAreaBaseType(itemId) &&
            sizeOf(GlobalData::instance()->getStoreData(object->getId())) == size)
            groups[object->getId()].push_back(object);
    // If the chosen item itself no longer waits, nothing is offered, even when others of its size
    // do.
    const auto chosen = groups.find(itemId);
    if (chosen == groups.end())
        return;
    const auto append = [&objects](auto from, auto to)
    {
        for (; from != to; ++from)
            objects.insert(objects.end(), from->second.begin(), from->second.end());
    };
    // Starts with the chosen item, goes on to the higher ids and then begins again at the lowest:
    // groups 3, 5 and 8 with item 5 chosen give 5, 8, 3.
    append(chosen, groups.end());
    append(groups.begin(), chosen);
}

// Saving with objects that wait

bool GameMapEditLayer::checkIfCanSave()
{
    // Waiting objects hold up a save only while the current mirror is edited.
    return !isInCurrentMirror() || m_temporaryArea.empty();
}

void GameMapEditLayer::tryToSaveCollision()
{
    if (m_temporaryArea.empty()) // the last one has gone by another way than the editor's
        return saveAndLeave();
    showFarmTip(Zentik::localized("overlap_checking_map_editor"));
}

// Returns false only when the editor has been saved and left, so a caller must not go on working
// with it then.
bool GameMapEditLayer::showWaitingObjects(int category)
{
    if (!m_temporaryArea.empty())
    {
        if (m_panel)
            m_panel->showTemporyArea(category);
        return true;
    }
    if (m_isCollisionCheck)
    {
        saveAndLeave();
        return false;
    }
    if (m_panel)
        m_panel->hideTemporyArea();
    return true;
}
