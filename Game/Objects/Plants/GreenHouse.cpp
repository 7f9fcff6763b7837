/*
 * Runs a building that shows plants between a front and a back layer, opens and closes its cover
 * on taps, and can take its plants along when it is moved. The front is a child of the greenhouse
 * but the back is its sibling, so position, visibility, depth and mirroring have to be passed on
 * to the back by hand. Plants inside are found anew from the map's objects, either by their tiles
 * or by the greenhouse id in their records. A move goes from beginMove to endMove and then to
 * clearMoveCache, on land only after the player has answered a question.
 */
#include "Game/Objects/Plants/GreenHouse.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/ActivityBubble.h"

using engine::Node;
using engine::Point;

namespace
{
// Only the sign tells open from closed: toggleCover flips it, so the state goes from 3 to -3 and
// back.
constexpr int openCoverState = -3;
// Ties the question asked in endMove to its answer in clickedButtonAtIndex.
constexpr int moveAlertTag = 23446;
constexpr int construction = 1;

/// The children of both layers, of which one shows.
enum Look
{
    // The values are also the tags by which showLook finds the children, so their order must agree
    // with the layouts.
    LookSite,
    LookClosed,
    LookOpen,
    Looks
};

float contentScale()
{
    return engine::Director::instance()->getContentScaleFactor();
}

/// In tiles. Edges that touch count.
bool intersects(const AreaBaseRect& a, const AreaBaseRect& b)
{
    // A span from 0 to 2 meets one from 2 to 3, since 2 <= 2 holds. checkForBoundriesCollision
    // makes up for this by one tile.
    return a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
}

int depthOf(AreaBase* object)
{
    // The local position is the far corner, so half the size leads back to the middle: a far x of
    // 10 and a size of 4 give 8.
    const MapPosition far = object->getPosAtLocalMap();
    const AreaBaseDimention size = object->getDimention();
    return QMUtils::zIndexAtGridPoint(far.x - size.xDimention / 2, far.y - size.yDimention / 2);
}
}

GreenHouse::GreenHouse(AreaData* record, int kind) : ContructableAreaBase(record), m_nKind(kind)
{
    const std::string id = std::to_string(getId());
    const std::string path = QMUtils::getDocumentResourcePath(false, getId()) + "/" + id + "/" + id;
    // The sheet is loaded before the layouts so that their pictures can be found in it.
    getApp()->getTextureManager()->loadTextureSheetToTexSet((path + ".plist").c_str());
    m_pFrontNode = loadLayer(path + ".ccbi");
    m_pBackNode = loadLayer(path + "_back.ccbi");

    // This sprite has no picture of its own. It takes the size of the front, from which
    // showActivityBubble works out its place.
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setPosition(getOffset());
    if (m_pFrontNode)
    {
        m_pFrontNode->setPosition(getOffset());
        addChild(m_pFrontNode);
        m_baseSprite->setContentSize(m_pFrontNode->getContentSize());
    }
    addChild(m_baseSprite, 2);
    showLook(record->isUnderConstruction() ? LookSite : LookClosed);
    initBobbing();
}

GreenHouse::~GreenHouse()
{
    // The set holds plain pointers, so the greenhouse must leave it before it is gone.
    GlobalData::instance()->greenhouses.erase(this);
    // The back hangs in the parent and would otherwise stay on the map without its greenhouse.
    removeBackSprite();
}

engine::Ref<Node> GreenHouse::loadLayer(const std::string& file)
{
    Node* const layer = getApp()->getLayoutManager()->loadCCBILayoutFromCache(file.c_str(), this);
    if (layer)
        layer->setScale(contentScale());
    return engine::Ref<Node>(layer);
}

Point GreenHouse::getOffset() const
{
    return {static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY())};
}

// What it holds

bool GreenHouse::canBeContain(AreaBase* object) const
{
    if (!object)
        return false;
    const std::string type = object->m_areaData->getType();
    const bool isCrop = type == "soil" || type == "seeds";
    const bool isTree = type == "trees";
    // Each test rules out only the opposite kind, so GreenHouseOfBoth passes both.
    return (isCrop && m_nKind != GreenHouseOfTrees) || (isTree && m_nKind != GreenHouseOfCrops);
}

bool GreenHouse::checkIfInsideGreenHouse(AreaBase* object)
{
    if (getOwnerScene() != currentScene() || !canBeContain(object))
        return false;
    const MapPosition near = getPosAtServerMap();
    const MapPosition far = getPosAtLocalMap();
    const MapPosition objectNear = object->getPosAtServerMap();
    const MapPosition objectFar = object->getPosAtLocalMap();
    // The comparisons are strict: with walls at x 10 and 20, an object from 11 to 19 is inside,
    // and one from 10 to 14 is not.
    return objectFar.x < far.x && objectFar.y < far.y && objectNear.x > near.x && objectNear.y > near.y;
}

void GreenHouse::getContainerPlants(std::vector<Plant*>& plants)
{
    const GameMap* const map = mapOf(this);
    if (!map)
        return;
    // What waits to be placed, stored or sold still has its old tile.
    const int placeType = m_areaData->getPlaceType();
    for (AreaBase* const object : map->getObjects())
        if (auto* const plant = dynamic_cast<Plant*>(object);
            plant && plant->m_areaData->getPlaceType() == placeType && checkIfInsideGreenHouse(plant))
            plants.push_back(plant);
}

void GreenHouse::getPlantInGreenHouse(std::set<AreaBase*>& plants)
{
    const GameMap* const map = mapOf(this);
    if (!map)
        return;
    // The id in the record decides here, not the tiles or the place type, so the result can differ
    // from that of getContainerPlants.
    for (AreaBase* const object : map->getObjects())
        if (dynamic_cast<Plant*>(object) && object->m_areaData->getGreenHouseId() == getObjectId())
            plants.insert(object);
}

int GreenHouse::getBoundryValue(AreaBase* object) const
{
    constexpr int aroundCrops = 1;
    constexpr int aroundTrees = 3;
    constexpr int aroundTreesAmongCrops = 5;
    if (!canBeContain(object))
        return 0;
    if (object->m_areaData->getType() != "trees")
        return aroundCrops;
    return m_nKind == GreenHouseOfTrees ? aroundTrees : aroundTreesAmongCrops;
}

bool GreenHouse::checkForBoundriesCollision(AreaBase* object)
{
    const int wall = getBoundryValue(object);
    const AreaBaseRect house = getRect();
    const AreaBaseRect inner = object->getRect();
    // Moved by one tile because touching edges count as a hit. With the house at x 10 and a wall
    // of 1, the strip ends at 11: an object at 11 is tested as 12 and passes, one at 10 is tested
    // as 11 and collides.
    const AreaBaseRect fromNearWalls{inner.x + 1, inner.y + 1, inner.width, inner.height};
    // The same for the far side: a house from 10 to 20 has its strip from 19. An object from 15 to
    // 19 is tested up to 18 and passes, one that reaches 20 is tested up to 19 and collides.
    const AreaBaseRect fromFarWalls{inner.x, inner.y, inner.width - 1, inner.height - 1};
    return intersects(fromNearWalls, {house.x, house.y, house.width, wall}) ||
           intersects(fromNearWalls, {house.x, house.y, wall, house.height}) ||
           intersects(fromFarWalls, {house.x + house.width - wall, house.y, wall, house.height}) ||
           intersects(fromFarWalls, {house.x, house.y + house.height - wall, house.width, wall}) ||
           m_areaData->isUnderConstruction();
}

void GreenHouse::addPlant(Plant* plant)
{
    auto* const area = dynamic_cast<MapAreaBase*>(getParent());
    if (!plant || !area)
        return;
    // Leaving the old parent may drop the last other reference, so this one keeps the plant alive
    // until it is added again.
    const engine::Ref<Plant> kept(plant);
    plant->removeFromParent(false);
    // The area gives a place in its own coordinates, and a child is placed relative to the
    // greenhouse: (300, 200) with the greenhouse at (100, 50) becomes (200, 150).
    plant->setPosition(area->adjustPosition(plant->getPosAtLocalMap(), plant) - getPosition());
    addChild(plant);
}

// Its two layers, with the plants between them

void GreenHouse::showLook(int look)
{
    // Remembered so that assembleIncompleteUI can tell whether the building site was showing.
    m_nCoverTag = look;
    for (Node* const layer : {m_pFrontNode.get(), m_pBackNode.get()})
        for (int tag = 0; layer && tag < Looks; ++tag)
            if (Node* const child = layer->childByTag(tag))
                child->setVisible(tag == look);
    mirrorLayers();
}

void GreenHouse::mirrorLayers()
{
    const float scale = contentScale();
    // A negative horizontal scale mirrors a layer. Both have to turn together, or front and back
    // would no longer fit.
    for (Node* const layer : {m_pFrontNode.get(), m_pBackNode.get()})
        if (layer)
            layer->setScaleX(m_areaData->getFlipped() > 0 ? -scale : scale);
}

void GreenHouse::reorderAreaBase(AreaBase* object)
{
    if (!object)
        return;
    // The depth comes from the greenhouse and not from the object, which puts it between the two
    // layers as in reOrderGreenHouseObjects.
    object->setZOrder(depthOf(this));
    object->addActiveParticleEffect();
}

void GreenHouse::reOrderGreenHouseObjects()
{
    if (getOwnerScene() != currentScene() || !getParent())
        return;
    // All depths hang on this one: if it is 50, the back gets 49, the plants 50 and the greenhouse
    // with its front 51.
    const int depth = depthOf(this);
    std::vector<Plant*> plants;
    getContainerPlants(plants);
    for (Plant* const plant : plants)
    {
        plant->setZOrder(depth);
        plant->setVisible(true);
    }
    if (m_pBackNode)
        m_pBackNode->setZOrder(depth - 1);
    setZOrder(depth + 1);
}

/// Only on the land, or over the map while it is moved: a copy in a panel shows its front.
void GreenHouse::adjustBackToFrontParent()
{
    Node* const parent = getParent();
    const bool isOnMap = dynamic_cast<MapAreaBase*>(parent) || dynamic_cast<GameMap*>(parent);
    if (!isOnMap || !m_pBackNode || m_pBackNode->getParent() == parent)
        return;
    // The member still holds a reference, so the back survives the change of parent.
    m_pBackNode->removeFromParent(false);
    // In the parent's coordinates the greenhouse's own position has to be added; the front, being
    // a child, needs the offset alone.
    m_pBackNode->setPosition(getPosition() + getOffset());
    m_pBackNode->setVisible(isVisible());
    parent->addChild(m_pBackNode, getZOrder() - 1);
}

void GreenHouse::removeBackSprite()
{
    // The member is cleared before the removal, so a second call finds nothing to do, and the
    // local reference keeps the node until the end of the block.
    if (const engine::Ref<Node> back = std::exchange(m_pBackNode, nullptr))
        back->removeFromParent();
}

void GreenHouse::setPosition(const Point& position)
{
    // The back does not follow as a child would, so each change of place is repeated for it.
    if (m_pBackNode)
        m_pBackNode->setPosition(position + getOffset());
    ContructableAreaBase::setPosition(position);
}

void GreenHouse::setVisible(bool visible)
{
    ContructableAreaBase::setVisible(visible);
    if (m_pBackNode)
        m_pBackNode->setVisible(visible);
}

void GreenHouse::setObjectHighlight(bool highlight)
{
    ContructableAreaBase::setObjectHighlight(highlight);
}

// Left empty on purpose of the override: a request for flat mode changes nothing on a greenhouse.
void GreenHouse::setFlatMode(bool) {}

void GreenHouse::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    ContructableAreaBase::rotateObject();
    // Mirroring reads the flipped value from the record, so it comes after the base class has
    // turned the object.
    mirrorLayers();
}

void GreenHouse::removeFromMapArea()
{
    if (m_pBackNode)
        m_pBackNode->setVisible(false);
    ContructableAreaBase::removeFromMapArea();
}

void GreenHouse::onEnter()
{
    // Calls Node directly, past the classes between, and so starts the touches itself; onExit does
    // the reverse in the opposite order.
    Node::onEnter();
    if (m_pBackNode)
    {
        m_pBackNode->setVisible(isVisible());
        m_pBackNode->setZOrder(getZOrder() - 1);
    }
    startTouches(this, false);
}

void GreenHouse::onExit()
{
    stopTouches(this);
    Node::onExit();
}

void GreenHouse::showActivityBubble(bool show)
{
    const bool isNew = !m_pActivityBubble;
    ContructableAreaBase::showActivityBubble(show);
    const engine::Size size = m_baseSprite->getContentSize();
    // Placed only when the bubble has just been made; later calls leave it where it is.
    if (isNew && m_pActivityBubble)
        m_pActivityBubble->setPosition(size.width * 0.5f, size.height * 0.6f);
}

// Construction

int GreenHouse::canUseMaterial(int itemId)
{
    return isInLockedTile() ? 0 : ContructableAreaBase::canUseMaterial(itemId);
}

void GreenHouse::useMaterial(int itemId, int count)
{
    addMaterial(*m_areaData, itemId, count);
    checkForCompleteBuilding();
}

void GreenHouse::checkForCompleteBuilding()
{
    // useMaterial calls this after each addition, so it must do nothing until the last material is
    // in.
    if (!checkIfComplete())
        return;
    UIFactory::assembleAreaBase(this);
    setUnderConstruction(false);
    performCustomActions(construction);
    saveFinishedLevel(m_areaData);
}

void GreenHouse::assembleIncompleteUI()
{
    // Has to be tested before showLook overwrites the tag; the animation plays only when the
    // building site was showing.
    if (m_nCoverTag == LookSite && m_pFrontNode)
    {
        const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
        FX::showBuildingUpgradeAnimation(this, m_pFrontNode, screen->adjustedScale(18), screen->adjustedScale(60),
                                         screen->adjustedScale(0.4f));
    }
    showLook(LookClosed);
    initBobbing();
}

// Touches

void GreenHouse::openCover()
{
    // Unlike toggleCover, this makes no sound and leaves an open cover open when called again.
    showLook(LookOpen);
    m_nCoverState = openCoverState;
}

void GreenHouse::toggleCover()
{
    m_nCoverState = -m_nCoverState;
    playClick();
    showLook(isCoverOpen() ? LookOpen : LookClosed);
    // The plants need their depth between the layers again now that the cover has changed.
    reOrderGreenHouseObjects();
}

void GreenHouse::handlePriorityTouchEvent(engine::Touch*)
{
    // Makes ccTouchBegan turn down a touch once, so that the cover opened here is not toggled by
    // it.
    m_bPlantTouched = true;
    GameMap* const map = mapOf(this);
    if (map && map->getState() == GameMapState_normal)
        openCover();
    else if (map)
        map->onMapObjSelected(this);
}

/// Through the open cover, what stands inside is touched first.
bool GreenHouse::isPlantTouched(engine::Touch* touch)
{
    std::set<AreaBase*> plants;
    getPlantInGreenHouse(plants);
    return std::any_of(plants.begin(), plants.end(),
                       [touch](AreaBase* plant) { return plant->isAreaBaseTouched(touch); });
}

bool GreenHouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOf(this);
    // On a neighbour's farm the greenhouse takes touches only while it is under construction.
    if (!ContructableAreaBase::ccTouchBegan(touch, event) ||
        (GlobalData::instance()->isNeighbor() && !m_areaData->isUnderConstruction()))
        return false;
    // With the cover open, the touch is left to a plant under the finger, or to the map while it
    // slides.
    if (isCoverOpen() && (map->isInSlideStatus() || isPlantTouched(touch)))
        return false;
    // The exchange clears the flag as it reads it, so it turns down one touch and not the next.
    if (std::exchange(m_bPlantTouched, false) || AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    touchMoved = false;
    map->setAreaBaseHandledTouch(true);
    return true;
}

void GreenHouse::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    touchMoved = true;
    ContructableAreaBase::ccTouchMoved(touch, event);
}

void GreenHouse::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOf(this);
    if (!touchMoved && map && isAreaBaseTouched(touch))
    {
        const int state = map->getState();
        map->setLastTapedItem(this);
        if (m_areaData->isUnderConstruction() && (state == GameMapState_normal || state == GameMapState_seed))
        {
            // The seed state is left first, so the material panel opens with the map back in its
            // normal state.
            if (state == GameMapState_seed)
                getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
            return showMaterialPanel(this);
        }
        // While plowing, a tap does nothing here and does not reach the base class either.
        if (state == GameMapState_plow)
            return;
        if (state == GameMapState_normal)
            toggleCover();
        else
            map->onMapObjSelected(this);
    }
    ContructableAreaBase::ccTouchEnded(touch, event);
}

// A greenhouse may take its plants along

void GreenHouse::beginMove()
{
    ContructableAreaBase::beginMove();
    std::vector<Plant*> plants;
    getContainerPlants(plants);
    // The plants are noted while the greenhouse is still at its old place, since they are found by
    // its tiles. The references keep them alive until the move is settled.
    m_movedPlants.assign(plants.begin(), plants.end());
    m_moveStartPos = getPosAtServerMap();
    m_nMoveStartFlipped = m_areaData->getFlipped();
    adjustBackToFrontParent();
}

bool GreenHouse::isCachePlantsAllAvailable()
{
    // One plant that still has a parent is enough, and an empty list gives false. clearMoveCache
    // skips those without a parent.
    return std::any_of(m_movedPlants.begin(), m_movedPlants.end(),
                       [](const engine::Ref<Plant>& plant) { return plant->getParent(); });
}

void GreenHouse::endMove()
{
    GameMap* const map = mapOf(this);
    // A greenhouse that is turned on the spot, or that held no plants, asks nothing and moves
    // nothing.
    if (map && getPosAtServerMap() != m_moveStartPos && isCachePlantsAllAvailable())
    {
        const std::vector<AreaBase*>& objects = map->getObjects();
        // Asked at the new place: one object that the greenhouse could hold there is enough to
        // drop the question.
        const bool isFree = std::none_of(objects.begin(), objects.end(),
                                         [this](AreaBase* object) { return checkIfInsideGreenHouse(object); });
        // The editor takes the plants along without asking; elsewhere the player decides.
        if (map->getState() == GameMapState_mapEdit)
            clearMoveCache(true);
        else if (isFree && !dynamic_cast<BuildingArea*>(getParent()))
            QMAlertWindow::Show(
                moveAlertTag,
                Zentik::localized(m_nKind == GreenHouseOfCrops ? "greenhouse_move_land" : "greenhouse_move_tree"), this,
                Zentik::localized("OK"), Zentik::localized("CANCLE"))
                ->showIcon(IconType_Item, getId());
    }
    adjustBackToFrontParent();
    ContructableAreaBase::endMove();
}

void GreenHouse::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (!window || window->getTag() != moveAlertTag)
        return;
    // Index 0 moves the plants; any other index only empties the list.
    clearMoveCache(index == 0);
    GameMapEditLayer::saveToLocalFile();
}

void GreenHouse::clearMoveCache(bool move)
{
    // The list is emptied before anything else, so it is forgotten on every way out and a second
    // call moves nothing.
    const std::vector<engine::Ref<Plant>> plants = std::exchange(m_movedPlants, {});
    GameMap* const map = mapOf(this);
    if (!move || plants.empty() || !map)
        return;
    const MapPosition place = getPosAtServerMap();
    const bool isTurned = m_areaData->getFlipped() != m_nMoveStartFlipped;
    for (Plant* const plant : plants)
    {
        if (!plant->getParent())
            continue;
        const MapPosition before = plant->getPosAtServerMap();
        // The distance from the old corner is kept. A greenhouse that goes from (10, 10) to (30,
        // 20) with a plant at (12, 15) gives (2, 5), so the plant's near corner lands on (32, 25).
        MapPosition way(before.x - m_moveStartPos.x, before.y - m_moveStartPos.y);
        // A turn exchanges the axes: (2, 5) becomes (5, 2), and the plant in that example lands on
        // (35, 22).
        if (isTurned)
            std::swap(way.x, way.y);
        const AreaBaseDimention size = plant->getDimention();
        // The size is added because the far corner is what both ways of placing take: (32, 25)
        // with a size of 2 by 2 gives (34, 27).
        const MapPosition far(place.x + way.x + size.xDimention, place.y + way.y + size.yDimention);
        if (map->getState() == GameMapState_mapEdit)
            placeInEditor(map, plant, far);
        else
            map->tryMoveAreaBase(plant, far);
    }
    checkIfInGreehouse();
    reOrderGreenHouseObjects();
}

void GreenHouse::placeInEditor(GameMap* map, Plant* plant, const MapPosition& far)
{
    MapAreaBase* const area = map->getMainMapArea();
    // The tile is set first because depthOf reads it further down.
    plant->setPosAtLocalMap(far);
    plant->setPosition(area->adjustPosition(far, plant));
    plant->setVisible(true);
    plant->setZOrder(depthOf(plant));
    plant->m_pGreenHouse = this;
    area->addObjToHashMap(plant, false);
}
