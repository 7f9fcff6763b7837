/*
 * Lets the player pick objects on the farm and hands them to the buttons that act on them.
 * setDragSelectMode() switches between the ways of selecting: a rectangle between two pins, check
 * marks on the objects, or a rectangle for a group still to be placed. They share m_selection,
 * m_selectedList and m_selectedTreeCount, which must change together. Pressing the tick confirms
 * the selection: its objects leave the hash map of tiles, and a popup with the actions opens over
 * their middle. Taking the confirmation back brings the pins or the check marks again.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/Editor/ObjectPlacing.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <algorithm>
#include <unordered_set>
#include <utility>

using engine::Point;
using engine::Ref;
using namespace MapEditor;

namespace
{
// The first pin is drawn over the second, so its tick stays in reach when the two pins meet.
constexpr int pinOrders[] = {1000000000, 999999999};
/// The tick over the selection, within its menu.
constexpr int tickItemTag = 1;

/// What stands on the screen with the same size, however near the camera is.
float sizeOnFarm()
{
    // The inverse of the camera's scale cancels it out: at scale 2 a node gets 0.5 and keeps its
    // size on the screen. Without a camera, or with a scale of 0, the factor is 1.
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    return camera && camera->getScale() > 0 ? 1 / camera->getScale() : 1;
}

/// The editor's own buttons stand on all sides. The farm moves until none of them covers those of the selection.
void bringIntoSight(const MoveSelectionPopup& popup)
{
    // The margins grow with the window's height, those at the sides too. In a window of 1000 x 600
    // with a popup of 200 x 100, x has to lie within 262 and 702 and y within 150 and 410. A popup
    // at (100, 300) then belongs at (262, 300), and the farm moves to bring it there.
    constexpr float seconds = 0.3f;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const engine::Size size = popup.getBgSprite()->getBoundingBox().size;
    const float left = 0.27f * window.height + size.width / 2;
    const float right = window.width - 0.33f * window.height - size.width / 2;
    const float bottom = 0.25f * window.height;
    const float top = 0.85f * window.height - size.height;
    const Point place = popup.convertToWorldSpaceAR({});
    // In a narrow window right can fall below left, and std::clamp needs ordered bounds. The
    // larger of the two keeps them in order, so the popup then stands at left.
    const Point free(std::clamp(place.x, left, std::max(left, right)), std::clamp(place.y, bottom, top));
    if (free != place)
        GameUtil::sceneMoveToPosition(place, free.x / window.width, free.y / window.height, seconds, 0);
}
}

// Modes

void GameMapEditLayer::setDragSelectMode(MapEditMode mode)
{
    // RemoveAll is a question and not a mode that lasts: m_mode becomes Normal, and the objects go
    // when clickedButtonAtIndex() gets the OK for removeAllAlert.
    if (mode == MapEditMode::RemoveAll)
    {
        setDragSelectMode(MapEditMode::Normal); // the player may say no
        if (getGroundObjsNumber() < 1)
            return;
        QMAlertWindow::Show(removeAllAlert, Zentik::localized("confirm_remove_all_map_editor"), this,
                            Zentik::localized("OK"), Zentik::localized("cancel"));
        return;
    }

    if (m_mode == MapEditMode::BatchPlace)
        abandonSelectFloating();
    // The id and tile of the hovering object are noted before abandonSelectMove() ends the move.
    // The tile is needed at the end of this method, where it becomes the first corner of the
    // rectangle for BatchPlace.
    m_floatingItemId = m_floatingObject ? m_floatingObject->getId() : 0;
    const MapPosition floatingTile = m_floatingObject ? m_floatingObject->getPosAtServerMap() : MapPosition();
    abandonSelectMove();
    // A confirmed rectangle has its pins hidden by setDragSelectChecked(). The old value of the
    // flag therefore tells whether DragSelect has to bring them back although the mode stays the
    // same.
    const bool hadNoPins = std::exchange(m_isDragSelectConfirmed, false);
    m_isBatchSelectConfirmed = false;
    if (mode == MapEditMode::DragSelect)
    {
        removeAreaBaseChks();
        updateSelectTickButton();
        // Choosing DragSelect again while the pins are showing leaves them where the player has
        // put them.
        if (std::exchange(m_mode, mode) != mode || hadNoPins)
            addSelectPins(0, 0);
        return;
    }
    hideSelectPins(true);
    if (mode == MapEditMode::BatchSelect)
    {
        m_mode = mode;
        return addAreaBaseChks();
    }
    // Normal and BatchPlace both come through here, so check marks left from BatchSelect are gone
    // before the new mode begins.
    removeAreaBaseChks();
    updateSelectTickButton();
    const MapEditMode before = std::exchange(m_mode, mode);
    if (mode == MapEditMode::Normal)
    {
        if (m_panel)
            m_panel->resetButtons();
        resetHUDTransStatus();
    }
    else if (mode == MapEditMode::BatchPlace && before != mode)
        addSelectPins(floatingTile.x, floatingTile.y);
}

// What is selected

void GameMapEditLayer::insertToCurrentSelectCheck(AreaBase* object, bool refreshOutline)
{
    // The entry for objects the player picks on the farm: what isInGreenHouse() reports is left
    // out. insertToCurrentSelectPlace() takes such objects too.
    if (object && !isInGreenHouse(object))
        insertToCurrentSelectPlace(object, refreshOutline);
}

// Notes the object with the place it has now. emplace() leaves an existing entry alone, so
// selecting an object twice neither overwrites its first place nor counts it again. Pass false for
// refreshOutline when adding many, and refresh once afterwards.
void GameMapEditLayer::insertToCurrentSelectPlace(AreaBase* object, bool refreshOutline)
{
    if (!object || !m_selection.emplace(object, getPlaceOf(object)).second)
        return;
    m_selectedList.push_back(object);
    // The comparison adds 1 for a tree and 0 for anything else. removeFromCurrentSelect() takes
    // off the same amount, so the area type must not change while the object is selected.
    m_selectedTreeCount += object->m_areaData->getAreaType() == AreaTypeTrees;
    if (refreshOutline)
        updateAreaBaseOutline();
}

// An object that isn't selected is ignored, which keeps the list and the count of trees in step
// with m_selection.
void GameMapEditLayer::removeFromCurrentSelect(AreaBase* object, bool refreshOutline)
{
    if (!m_selection.erase(object))
        return;
    std::erase(m_selectedList, object);
    m_selectedTreeCount -= object->m_areaData->getAreaType() == AreaTypeTrees;
    if (refreshOutline)
        updateAreaBaseOutline();
}

// Forgets the selection and leaves the objects as they are. Whoever wants the highlight gone has
// to turn it off on the objects, and needs a copy of the list for that if this runs first.
void GameMapEditLayer::clearCurrentSelect(bool refreshOutline)
{
    m_selection.clear();
    m_selectedList.clear();
    m_selectedTreeCount = 0;
    if (refreshOutline)
        updateAreaBaseOutline();
}

void GameMapEditLayer::removeSelectHighLight()
{
    // The loop runs over a copy, so m_selectedList may change while the highlights go off. The
    // selection is not cleared here.
    for (AreaBase* const object : std::vector<AreaBase*>(m_selectedList))
        object->setObjectHightLightAndOverLapped(false, false, true);
}

void GameMapEditLayer::removeFromHashMap()
{
    // This loop runs over m_selectedList itself, so removeAreaBaseFromHashMap() must not add to or
    // take from the selection.
    for (AreaBase* const object : m_selectedList)
        removeAreaBaseFromHashMap(object);
}

// A rectangle between two pins

MapPosition GameMapEditLayer::clampToLand(MapPosition tile) const
{
    MapAreaBase* const land = m_map->getMainMapArea();
    // The bounds are the first and last tile with the expansion included: a width of 60 expanded
    // by 4 gives 0 to 63.
    tile.standardNumber(0, 0, land->getMapWidth() + land->getExpandWidth() - 1,
                        land->getMapHeight() + land->getExpandHeight() - 1);
    return tile;
}

// Needs the map and an existing pin. The sprite is placed by the clamped tile, so what the player
// sees agrees with the corner rectSelect() reads.
void GameMapEditLayer::setPin(int index, const MapPosition& tile)
{
    m_pinTiles[index] = clampToLand(tile);
    m_pins[index]->setPosition(m_map->convertToScreen(m_pinTiles[index]));
}

// Makes the pins on first use and later shows the same ones again. Then it puts them at their
// starting tiles and selects at once by them. Passing 0, 0 means that no starting tile is given.
void GameMapEditLayer::addSelectPins(int x, int y)
{
    // For objects to be placed, the rectangle begins where the first one hovers.
    constexpr MapEditMode placing = MapEditMode::BatchPlace;
    constexpr int placingWidth = 33;
    constexpr int placingDepth = 32;
    if (!hasMap())
        return;
    for (int i = 0; i < 2; ++i)
    {
        if (m_pins[i])
            continue;
        m_pins[i] = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_regionselection.png");
        m_pins[i]->setAnchorPoint({0.5f, 0});
        m_pins[i]->setScale(engine::Director::instance()->getContentScaleFactor());
        m_map->addChild(m_pins[i], pinOrders[i]);
    }
    if (m_mode == placing && (x != 0 || y != 0))
    {
        // A first object hovering at (10, 20) gives corners (10, 20) and (43, 52). setPin() pulls
        // back whatever lies beyond the land.
        setPin(0, {x, y});
        setPin(1, {x + placingWidth, y + placingDepth});
    }
    else
    {
        // Shares of the window keep both pins in view wherever the camera is: in 1000 x 600 they
        // start from the points (500, 120) and (700, 480).
        const engine::Size window = engine::Director::instance()->getWindowSize();
        setPin(0, m_map->convertToMainMapArea({window.width * 0.5f, window.height * 0.2f}));
        setPin(1, m_map->convertToMainMapArea({window.width * 0.7f, window.height * 0.8f}));
    }
    // The pin may be an old one that still carries its tick. Clearing its children first keeps a
    // second tick from piling up on it.
    m_pins[0]->removeAllChildren();
    addSelectTickButton(m_pins[0]);
    for (const Ref<engine::Sprite>& pin : m_pins)
        pin->setVisible(true);
    m_map->getMainMapArea()->setSelectRectEnabled(true);
    scaleSelectPins();
    if (m_mode == placing)
        rectFloating();
    else
        rectSelect();
}

// The pins are hidden and kept for addSelectPins(). Pass false for cancelMove when the selection
// has to live on, as it does once confirmed.
void GameMapEditLayer::hideSelectPins(bool cancelMove)
{
    for (const Ref<engine::Sprite>& pin : m_pins)
        if (pin)
            pin->setVisible(false);
    if (hasMap())
        m_map->getMainMapArea()->setSelectRectEnabled(false);
    if (cancelMove)
        abandonSelectMove();
}

// The pins, the tick and the popup stand on the farm and would grow and shrink with it. Call this
// after any of them is added or the camera's scale changes.
void GameMapEditLayer::scaleSelectPins()
{
    if (!hasMap())
        return;
    const float size = sizeOnFarm();
    // Both pins are made in the same loop of addSelectPins(), so the second exists whenever the
    // first does. The first pin's own tick is its descendant and scales with it.
    if (m_pins[0] && m_pins[0]->isVisible() && m_pins[1]->isVisible())
        for (const Ref<engine::Sprite>& pin : m_pins)
            pin->setScale(size);
    if (engine::Node* const menu = m_map->getMainMapArea()->childByTag(batchTickTag))
        if (engine::Node* const tick = menu->childByTag(tickItemTag))
            tick->setScale(size);
    if (engine::Node* const popup = m_map->getMainMapArea()->childByTag(popupTag))
        popup->setScale(size);
}

// Makes the selection match the rectangle. It gathers the objects tile by tile, settles which
// ponds go along with the animals on them, and then swaps the old selection for the new one.
void GameMapEditLayer::rectSelect()
{
    if (!hasMap())
        return;
    MapAreaBase* const land = m_map->getMainMapArea();
    std::vector<AreaBase*> found;
    std::unordered_set<AreaBase*> seen;
    std::set<AreaBase*> ponds;
    std::vector<AreaBase*> animals;
    const MapPosition from = m_pinTiles[0];
    const MapPosition to = m_pinTiles[1];
    // The pins may lie in any order. From x = 5 to x = 2 the step is -1, the loop visits 5, 4, 3
    // and 2 and stops at 1, so both corners are included.
    const int stepX = to.x < from.x ? -1 : 1;
    const int stepY = to.y < from.y ? -1 : 1;
    const auto select = [&found](AreaBase* object)
    {
        // Objects on locked tiles are neither highlighted nor selected, whichever way they were
        // found.
        if (object->isInLockedTile())
            return;
        found.push_back(object);
        object->setObjectHightLightAndOverLapped(true, false, true);
    };
    for (int x = from.x; x != to.x + stepX; x += stepX)
        for (int y = from.y; y != to.y + stepY; y += stepY)
        {
            const AreaItem* const cell = land->getAreaItemInHashMap(x, y);
            // A greenhouse on the tile comes before the object there, so the house is selected in
            // place of what it holds.
            AreaBase* const object = !cell ? nullptr : cell->greenHouse ? cell->greenHouse : cell->areaBase;
            // A large object turns up on several tiles. It is handled at the first one and skipped
            // at the others.
            if (!object || !seen.insert(object).second)
                continue;
            if (!cell->isWater)
            {
                select(object);
                continue;
            }
            // All ponds found are noted, but one with an animal on it isn't selected yet: the rest
            // of the animal's ponds may come later in the loop.
            ponds.insert(object);
            AreaBase* const animal = getAreaBaseOnPond(dynamic_cast<Pond*>(object));
            if (animal && seen.insert(animal).second)
                animals.push_back(animal);
            if (!animal)
                select(object);
        }

    // Ponds and the animal on them go together, or not at all.
    for (AreaBase* const animal : animals)
    {
        std::set<AreaBase*> under;
        getPondsUnderWaterAnimal(animal, under);
        // std::includes needs both ranges in the same order, which the two std::set provide. If an
        // animal lies over ponds A and B and the rectangle holds just A, isComplete is false and
        // neither pond is added.
        const bool isComplete = std::includes(ponds.begin(), ponds.end(), under.begin(), under.end());
        select(animal);
        animal->setOverLappedIgnored(isComplete);
        if (!isComplete)
            continue;
        // A pond may already be among the found ones, and adding it twice would repeat it in the
        // list.
        for (AreaBase* const pond : under)
            if (std::find(found.begin(), found.end(), pond) == found.end())
                select(pond);
    }

    // The rectangle is given by its lowest corner and its extent, whichever pin is where: pins at
    // (8, 3) and (5, 9) give corner (5, 3) and extent 3 by 6.
    const MapPosition corner(std::min(from.x, to.x), std::min(from.y, to.y));
    land->setSelectRect(corner.x, corner.y, std::abs(to.x - from.x), std::abs(to.y - from.y), false);
    // Objects that drop out of the rectangle lose their highlight. Those in both selections keep
    // the one select() has just given them.
    const std::unordered_set<AreaBase*> chosen(found.begin(), found.end());
    for (AreaBase* const object : std::vector<AreaBase*>(m_selectedList))
        if (!chosen.count(object))
            object->setObjectHightLightAndOverLapped(false, false, true);
    // Rebuilding from nothing also notes the places anew and puts the list in the order of
    // finding.
    clearCurrentSelect(false);
    for (AreaBase* const object : found)
        insertToCurrentSelectCheck(object, false);
}

// Objects with check marks

void GameMapEditLayer::addAreaBaseChks()
{
    if (!hasMap())
        return;
    // Objects on water and those in a greenhouse get no check mark, so BatchSelect can't pick
    // them.
    for (AreaBase* const object : m_map->getObjects())
        if (!object->getPosAtServerMap().isOnWater() && !isInGreenHouse(object))
            object->setMultiCheckEnabled(true);
}

void GameMapEditLayer::removeAreaBaseChks()
{
    if (!hasMap())
        return;
    for (AreaBase* const object : m_map->getObjects())
    {
        // Objects without a mark are passed over, so calling this in a mode that has no marks
        // changes nothing.
        if (!object->isMultiCheckEnabled() || isInGreenHouse(object))
            continue;
        object->setChecked(false);
        object->setMultiCheckEnabled(false);
    }
}

void GameMapEditLayer::setBatchCheckedIconVisible(bool visible)
{
    for (AreaBase* const object : m_selectedList)
        object->setCheckedIconVisible(visible);
}

// Serves two parents. On the main area the menu gets a tag, by which updateSelectTickButton()
// finds and moves it. On a pin it sits at the middle of the top edge and goes with the pin's
// children.
void GameMapEditLayer::addSelectTickButton(engine::Node* parent)
{
    if (!parent)
        return;
    // The button needs one sprite for its normal state and one for its pressed state, so a new one
    // is made per call.
    const auto frame = []
    { return getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_moveselection5.png"); };
    engine::MenuItemSprite* const tick =
        engine::MenuItemSprite::create(frame(), frame(), nullptr, {this, &GameMapEditLayer::selectPinTickPressed});
    tick->setAnchorPoint({0.5f, 0});
    tick->setTag(tickItemTag);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(tick);
    if (hasMap() && parent == m_map->getMainMapArea())
        return parent->addChild(menu, mapEffectZOrder, batchTickTag);
    const engine::Size size = parent->getContentSize();
    menu->setPosition(size.width / 2, size.height);
    parent->addChild(menu);
}

void GameMapEditLayer::updateSelectTickButton()
{
    if (!hasMap())
        return;
    MapAreaBase* const land = m_map->getMainMapArea();
    // An empty selection has nothing to confirm, so its tick goes away.
    if (m_selectedList.empty())
        return land->removeChildByTag(batchTickTag);
    if (!land->childByTag(batchTickTag))
        addSelectTickButton(land);
    // The tick follows the object selected last. With the object at (300, 200), its base sprite at
    // (0, 20) and a sprite height of 80, it stands at (300, 260).
    AreaBase* const last = m_selectedList.back();
    Point place = last->getPosition();
    if (last->m_baseSprite)
        place += last->m_baseSprite->getPosition() + Point(0, last->m_baseSprite->getContentSize().height / 2);
    land->childByTag(batchTickTag)->setPosition(place);
    scaleSelectPins();
}

// The selection is complete

void GameMapEditLayer::selectPinTickPressed(engine::Object*)
{
    // A group to be placed can't be confirmed while one of its objects overlaps something. The
    // player gets a message and the mode, pins and selection stay as they are.
    if (m_mode == MapEditMode::BatchPlace && std::any_of(m_selectedList.begin(), m_selectedList.end(),
                                                         [](AreaBase* object) { return object->isOverLapped(); }))
    {
        const engine::Size window = engine::Director::instance()->getWindowSize();
        return QMAnimation::showAnimatedLabel(Zentik::localized("mapedit_cant_put"),
                                              {window.width / 2, window.height / 2}, {255, 255, 255},
                                              GameScene::sharedInstance());
    }
    if (m_selectedList.empty())
        return;
    if (m_mode == MapEditMode::DragSelect || m_mode == MapEditMode::BatchPlace)
        setDragSelectChecked(true);
    else if (m_mode == MapEditMode::BatchSelect)
        setBatchSelectChecked(true);
}

void GameMapEditLayer::liftGreenHousesOfSelection()
{
    for (AreaBase* const object : m_selectedList)
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
            m_greenHouses.addToGreenHouseAreasMap(house, false);
}

// Confirming hides the pins, opens the popup and takes the objects off their tiles. Taking it back
// lays the pins out at their starting places and selects anew, so the former rectangle is not
// restored.
void GameMapEditLayer::setDragSelectChecked(bool checked)
{
    m_isDragSelectConfirmed = checked;
    if (!checked)
        return addSelectPins(0, 0);
    liftGreenHousesOfSelection();
    // The highlight is set again with the overlap state the object already has, so confirming
    // doesn't wipe out that mark.
    for (AreaBase* const object : m_selectedList)
        object->setObjectHightLightAndOverLapped(true, object->isOverLapped(), true);
    hideSelectPins(false);
    addSelectPopup(m_mode == MapEditMode::BatchPlace);
    removeFromHashMap();
}

// Confirms the checked objects or takes that back. With an empty selection nothing happens, and
// the flag keeps its value.
void GameMapEditLayer::setBatchSelectChecked(bool checked)
{
    if (m_selectedList.empty() || !hasMap())
        return;
    m_isBatchSelectConfirmed = checked;
    if (checked)
    {
        m_map->getMainMapArea()->removeChildByTag(batchTickTag);
        liftGreenHousesOfSelection();
        // The chosen objects are drawn above the others while they are moved. restoreOrder()
        // undoes this when the confirmation is taken back.
        for (AreaBase* const object : m_selectedList)
            object->setZOrder(mapEffectZOrder);
        addSelectPopup(false);
        setBatchCheckedIconVisible(false);
        return removeFromHashMap();
    }
    setBatchCheckedIconVisible(true);
    // The objects are copied before abandonSelectMove() ends the move, because the loop below has
    // to check and select them again afterwards.
    const std::vector<AreaBase*> objects = m_selectedList;
    abandonSelectMove();
    for (AreaBase* const object : objects)
    {
        object->setChecked(true);
        insertToCurrentSelectCheck(object, false);
        restoreOrder(object);
    }
    // The loop adds objects without refreshing, so the outline is worked out once for all of them.
    updateAreaBaseOutline();
    updateSelectTickButton();
}

// The buttons around the selection

/// On its tile, to which it may still be sliding.
Point GameMapEditLayer::getDisplayPoint(AreaBase* object) const
{
    // The tile gives the point where a slide will end, while getPosition() would give a point on
    // the way. It serves just for objects without an area.
    MapAreaBase* const area = areaOf(object);
    const Point place = area ? area->adjustPosition(object->getPosAtServerMap(), object, true) : object->getPosition();
    if (!object->m_baseSprite)
        return place;
    const Point middle =
        object->m_baseSprite->getPosition() + Point(0, object->m_baseSprite->getContentSize().height / 2);
    // In flat mode the way up to the middle of the sprite is halved: (0, 60) becomes (0, 30).
    return place + (m_map->isFlatMode() ? middle / 2 : middle);
}

/// Over the middle of the selection, in the main area's space.
Point GameMapEditLayer::getPopupPlace()
{
    MapAreaBase* const land = m_map->getMainMapArea();
    Point sum;
    for (AreaBase* const object : m_selectedList)
        sum += getDisplayPoint(object);
    // The average of the points: (100, 50) and (300, 150) give (200, 100). The divisor is at least
    // 1, so an empty selection doesn't divide by zero.
    const Point middle = sum / static_cast<float>(std::max<size_t>(1, m_selectedList.size()));
    // The first object's area stands for the whole selection, so the points must all come from one
    // area. If that isn't the main one, world space links the two.
    MapAreaBase* const area = m_selectedList.empty() ? land : areaOf(m_selectedList.front());
    return area && area != land ? land->convertToNodeSpace(area->convertToWorldSpace(middle)) : middle;
}

// Needs the map; without a popup it does nothing.
void GameMapEditLayer::movePopup(bool animate)
{
    constexpr int slideTag = 20150724;
    constexpr float slideSeconds = 0.2f;
    engine::Node* const popup = m_map->getMainMapArea()->childByTag(popupTag);
    if (!popup)
        return;
    // A slide still under way would pull the popup towards its old goal, so it ends before the new
    // place is set.
    popup->stopActionsByTag(slideTag);
    if (!animate)
        return popup->setPosition(getPopupPlace());
    engine::Action* const slide = engine::MoveTo::create(slideSeconds, getPopupPlace());
    slide->setTag(slideTag);
    popup->runAction(slide);
}

// Opens the popup with the buttons that suit the whole selection. The flags start out true, or as
// the collision check allows, and one object that doesn't fit clears them for the group.
void GameMapEditLayer::addSelectPopup(bool placing)
{
    if (!hasMap() || m_selectedList.empty())
        return;
    const bool canRotate = m_selectedList.size() > 1 || m_selectedList.front()->m_areaData->getFlipable();
    bool isSurface = true;
    bool isStorable = m_wasMadeForCollisionCheck;
    bool isSoil = true;
    for (AreaBase* const object : m_selectedList)
    {
        const AreaData* const record = object->m_areaData;
        // Objects that stand on the ground are taken off their tiles here. Those still waiting to
        // be placed are left alone.
        if (record->getPlaceType() == placeOnGround)
        {
            if (auto* const house = dynamic_cast<GreenHouse*>(object))
                m_greenHouses.addToGreenHouseAreasMap(house, false);
            else
                removeAreaBaseFromHashMap(object);
        }
        const bool isDecoration = record->getType() == "decorations";
        const bool isBuilt = !record->isUnderConstruction();
        // A road with a plain decoration clears isSurface but can leave isStorable on. A road with
        // a soil plot clears all three, so the popup gets neither a store nor a soil sale
        // callback.
        isSurface = isSurface && isBuilt && RoadPieces::isRoadOrPond(object) && !isDecoration;
        isStorable =
            isStorable && isBuilt && (RoadPieces::isRoadOrPond(object) || (isDecoration && !object->canBeDecomposed()));
        isSoil = isSoil && isBuilt && record->getType() == "soil";
    }

    // The general sale needs a running collision check, nothing but finished soil plots, and at
    // least one of them waiting in the temporary area and fit for sale.
    const bool isSellable = m_isCollisionCheck && isSoil && hasCanSelledObjectInCurrentChecked();
    const auto popup = Ref<MoveSelectionPopup>::adopt(new MoveSelectionPopup(nullptr, false, true, isSellable));
    popup->createView(isSurface, isStorable, isSoil);
    const auto call = [this](void (GameMapEditLayer::*function)(engine::Object*)) {
        return engine::CallFunction::create(engine::Callback<engine::Object*>{this, function}, nullptr);
    };
    // The same popup serves two cases. Objects still to be placed use the placeToMap handlers, and
    // objects lifted from the farm use the batchAction ones.
    popup->setTickFuncCallback(
        call(placing ? &GameMapEditLayer::placeToMapTicketPressed : &GameMapEditLayer::batchActionTicketPressed));
    popup->setCrossFuncCallback(
        call(placing ? &GameMapEditLayer::placeToMapCrossPressed : &GameMapEditLayer::batchActionCrossPressed));
    if (canRotate)
        popup->setRotateFuncCallback(
            call(placing ? &GameMapEditLayer::placeToMapRotatePressed : &GameMapEditLayer::batchActionRotatePressed));
    if (isSurface || isStorable)
        popup->setRoadPondDecoStoreCallback(
            call(placing ? &GameMapEditLayer::roadPondNotOnMapStore : &GameMapEditLayer::roadPondStorePressed));
    else if (isSoil)
        popup->setSoilSellCallback(
            call(placing ? &GameMapEditLayer::soidNotOnMapSell : &GameMapEditLayer::soidSellPressed));
    popup->setSellButtonFuncCallback(call(&GameMapEditLayer::placeToMapSellButtonPressed));
    popup->setRotateEnabled(canRotate);

    MapAreaBase* const land = m_map->getMainMapArea();
    // The popup is looked up by its tag, so an earlier one must go before the new one is added.
    land->removeChildByTag(popupTag);
    land->addChild(popup, popupOrder, popupTag);
    popup->setPosition(getPopupPlace());
    if (m_panel)
        m_panel->showControllButtons();
    scaleSelectPins();
    // Comes last, as it works out the popup's place in world space and so needs its parent and
    // position set.
    bringIntoSight(*popup);
}

void GameMapEditLayer::removeSelectPopup()
{
    // The panel's control buttons come and go with the popup. Without a popup the panel is left
    // alone.
    if (!hasSelectPopup())
        return;
    m_map->getMainMapArea()->removeChildByTag(popupTag);
    if (m_panel)
        m_panel->hideControllButtons();
}

bool GameMapEditLayer::hasSelectPopup()
{
    return hasMap() && m_map->getMainMapArea()->childByTag(popupTag);
}

void GameMapEditLayer::setPopupTickButtonEnabled(bool enabled)
{
    auto* const popup =
        hasMap() ? dynamic_cast<MoveSelectionPopup*>(m_map->getMainMapArea()->childByTag(popupTag)) : nullptr;
    if (popup && enabled)
        popup->enableTick();
    else if (popup)
        popup->disableTick();
}

/// One object or a group can stay where it hovers.
void GameMapEditLayer::updateTick()
{
    // An empty selection passes this test, and so do the panel tests below that use std::all_of.
    setPopupTickButtonEnabled(std::all_of(m_selectedList.begin(), m_selectedList.end(),
                                          [this](AreaBase* object) { return canStay(object); }));
}

// Which buttons of the panel make sense for the selection

bool GameMapEditLayer::isTempControllButtonEnabled()
{
    return std::all_of(m_selectedList.begin(), m_selectedList.end(),
                       [](AreaBase* object) { return object->m_areaData->getPlaceType() == placeOnGround; });
}

bool GameMapEditLayer::isWarehouseControllButtonEnabled()
{
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    // Storing is possible in the current mirror alone, and a single greenhouse or refused object
    // rules it out for the whole selection.
    return warehouse && isInCurrentMirror() &&
           std::all_of(m_selectedList.begin(), m_selectedList.end(),
                       [warehouse](AreaBase* object)
                       { return !dynamic_cast<GreenHouse*>(object) && warehouse->canStorageToWareHouse(object); });
}

bool GameMapEditLayer::isBatchFloatingControllButtonEnabled()
{
    AreaBase* const object = m_floatingObject;
    return object && hasMap() && !dynamic_cast<GreenHouse*>(object) &&
           getMapAreaBase(object) == m_map->getMainMapArea();
}
