/*
 * Handles the charm an object on the map gives to the roads near it: how far it reaches, how much
 * each road can still take, and the figures and shading that show this. AreaData supplies reach,
 * charm and limit, and combined bases add what their parts give. While an object is marked,
 * updateRoadReceivedCharm fills m_charmAffectedRoads and followCharm replaces it when the place
 * changes; the totals, figures and shading of roads read that list. calcLandscaleVertex must run
 * before the zone is drawn or charm is shown, because it sets m_bHasCharmZone. The last part
 * changes the player's own charm counter.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CharmFigures.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <set>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr engine::Color4F zoneColor(1, 0.4f, 0, 0.4f);
constexpr engine::Color4F reachedRoad(0, 0, 0, 0.15f);

/// The largest reach among the parts of a base.
int reachOfParts(AreaBase* base, int (AreaData::*reach)() const)
{
    // The lookup may give null, and a base that is not combinable may still have an entry, so both
    // are tested below. In either case the loop runs over an empty map and the result is 0.
    const CombineData* const parts = controllers()->getCombineController()->getCombineData(base->getObjectId());
    int most = 0;
    for (const auto& [slot, objectId] : parts && base->isCombinableBase() ? parts->getSlotMap() : std::map<int, int>())
        if (const AreaData* const record = GlobalData::instance()->getObjectItemByOid(objectId))
            most = std::max(most, (record->*reach)());
    return most;
}
}

// What the object gives, and how far

int AreaBase::getLandscapeX()
{
    // Only the strongest part counts on top of the object's own reach: own 2 with parts of 1 and 3
    // gives 5, not 6. m_areaData must be set here, which calcLandscaleVertex tests before it
    // calls.
    return m_areaData->getLandscapeX() + reachOfParts(this, &AreaData::getLandscapeX);
}

int AreaBase::getLandscapeY()
{
    return m_areaData->getLandscapeY() + reachOfParts(this, &AreaData::getLandscapeY);
}

bool AreaBase::hasRoadCharmSize()
{
    return getLandscapeX() > 0 || getLandscapeY() > 0;
}

// The reach is added on both sides of each axis, hence the doubling. A 3 by 2 rect at (10, 10)
// with reach 2 and 1 becomes 7 by 4 at (8, 9).
AreaBaseRect AreaBase::getLandscapeRect()
{
    const int x = getLandscapeX();
    const int y = getLandscapeY();
    const AreaBaseRect rect = getRect();
    return {rect.x - x, rect.y - y, rect.width + 2 * x, rect.height + 2 * y};
}

// Pushes the four corners of the object's diamond outwards by its reach. m_drawVertices must be up
// to date first, and the zone has to be computed again whenever they or the reach change. Without
// a zone, m_charmZone keeps its old content, so readers must test m_bHasCharmZone.
void AreaBase::calcLandscaleVertex()
{
    m_bHasCharmZone = m_areaData && getLandscapeX() > 0;
    if (!m_bHasCharmZone)
        return;
    const auto x = static_cast<float>(getLandscapeX());
    const auto y = static_cast<float>(getLandscapeY());
    const float halfWidth = static_cast<float>(tileWidth) / 2;
    const float halfDepth = static_cast<float>(tileHeight) / 2;
    // One tile of reach along a map axis is half a tile across and half a tile up or down on the
    // screen. With x = y = 1, up is (0, tileHeight) and right is (tileWidth, 0); unequal reaches
    // skew both.
    const Point up(halfWidth * (x - y), halfDepth * (x + y));
    const Point right(halfWidth * (x + y), halfDepth * (x - y));
    // The order must match m_drawVertices: corner 0 goes down, 1 left, 2 up and 3 right.
    const Point outwards[] = {-up, -right, up, right};
    std::transform(std::begin(m_drawVertices), std::end(m_drawVertices), outwards, m_charmZone, std::plus<>());
}

int AreaBase::getCharmPoint() const
{
    return m_areaData ? m_areaData->getCharmPoint() : 0;
}

int AreaBase::getExportLandscape()
{
    return isCombinableBase() ? controllers()->getCombineController()->getCombineObjectsCharmPoints(this)
                              : getCharmPoint();
}

int AreaBase::getReceivedLandscape() const
{
    return m_areaData ? m_areaData->getReceivedLandscape() : 0;
}

// Writes to the record only when the value differs.
void AreaBase::setReceivedLandscape(int value)
{
    if (m_areaData && value != m_areaData->getReceivedLandscape())
        m_areaData->setReceivedLandscape(value);
}

int AreaBase::getLandscapeLimit() const
{
    constexpr int usual = 100;
    return m_areaData ? m_areaData->getLandscapeLimit() : usual;
}

bool AreaBase::isReachReceivedCharmLimit() const
{
    return getReceivedLandscape() >= getLandscapeLimit();
}

// Sums what the roads can really take, each up to its own limit. Pass countOwn as true when the
// received values already contain this object's charm, so that it is not held against itself.
int AreaBase::getTotalExportLandscape(const std::vector<AreaBase*>& roads, bool countOwn)
{
    const int charm = getExportLandscape();
    int total = 0;
    for (const AreaBase* const road : roads)
    {
        // With limit 100, received 95 and charm 10, the room is 5 and the road adds 5. With
        // countOwn the room is 15 and the full 10 counts. A road beyond its limit would give
        // negative room, which is cut to 0.
        const int room = road->getLandscapeLimit() - road->getReceivedLandscape() + (countOwn ? charm : 0);
        total += std::min(charm, std::max(0, room));
    }
    return total;
}

int AreaBase::getTotalExportLandscape(bool countOwn)
{
    return getTotalExportLandscape(getCharmAffectedRoads(), countOwn);
}

// Leaves out entries that have become empty, so callers can use each pointer without a test.
std::vector<AreaBase*> AreaBase::getCharmAffectedRoads() const
{
    std::vector<AreaBase*> roads;
    for (const auto& road : m_charmAffectedRoads)
        if (road)
            roads.push_back(road);
    return roads;
}

// While the object is marked, the roads around it show what they get

void AreaBase::updateRoadReceivedCharm(bool show, bool recompute)
{
    // Without a zone or charm nothing happens at all, not even on hiding.
    const int charm = m_bHasCharmZone ? getExportLandscape() : 0;
    if (charm <= 0)
        return;
    LandscapeDispManager* const display = LandscapeDispManager::sharedInstance();
    // On showing without recompute, this remembered list is used again as it stands.
    std::vector<AreaBase*> roads = getCharmAffectedRoads();
    if (!show)
    {
        for (AreaBase* const road : roads)
            display->removeAddedLandscape(road, charm);
        // The old roads have lost their figures, so the recompute starts from an empty list. If it
        // is skipped, no road is left for the inspect mode loop at the end.
        roads.clear();
    }
    // A marked object is lifted off the ground, and its charm with it. A hidden one gives none.
    if (recompute && isVisible())
        CGameMapHelper::updateRoadReceivedCharmByObj(this, &roads, show);
    if (show)
    {
        // Comes after the recompute because the total reads what each road has received. This
        // object's charm is not in those values now, hence false.
        display->showRoadStaticsPanel(this, getTotalExportLandscape(roads, false));
        for (AreaBase* const road : roads)
            display->showAddedLandscape(road, charm);
        m_charmAffectedRoads.assign(roads.begin(), roads.end());
        return;
    }
    m_charmAffectedRoads.clear();
    const GameMap* const map = sceneOf(this)->getGameMapLayer();
    if (!map || !map->isRoadCharmInspectMode())
        return display->removeRoadStaticsPanel();
    // In inspect mode the panel stays, but without an object, and the roads go back to showing
    // their received charm.
    display->showRoadStaticsPanel(nullptr, 0);
    for (AreaBase* const road : roads)
        road->showReceivedCharm(true);
}

/// The object has another place: other roads are in reach, or it is a road itself.
void AreaBase::followCharm()
{
    LandscapeDispManager* const display = LandscapeDispManager::sharedInstance();
    if (m_bHasCharmZone && getExportLandscape() > 0)
    {
        const int charm = getExportLandscape();
        const std::vector<AreaBase*> before = getCharmAffectedRoads();
        std::vector<AreaBase*> now;
        CGameMapHelper::findRoadsInCharmZone(now, this);
        // Sets make the comparison independent of order. Going from roads A, B to B, C removes the
        // figures of A, adds those of C and leaves B alone; with equal sets nothing is redrawn.
        const std::set<AreaBase*> had(before.begin(), before.end());
        const std::set<AreaBase*> has(now.begin(), now.end());
        if (had == has)
            return;
        for (AreaBase* const road : before)
            if (!has.count(road))
                display->removeAddedLandscape(road, charm);
        for (AreaBase* const road : now)
            if (!had.count(road))
                display->showAddedLandscape(road, charm);
        m_charmAffectedRoads.assign(now.begin(), now.end());
        display->showRoadStaticsPanel(this, getTotalExportLandscape(now, false));
    }
    else if (AreaBaseManager::sharedInstance(m_ownerScene)->isLandscapeAreaBase(getObjectId(), getId()))
    {
        CGameMapHelper::updateRoadCharmPoint(this);
        if (RoadController::sharedInstance()->isRoadShowingLandscape())
            display->showRoadStaticsPanel(nullptr, 0);
    }
}

void AreaBase::showCharmAffectedInfo(bool show)
{
    const int charm = getExportLandscape();
    for (AreaBase* const road : getCharmAffectedRoads())
        if (show)
            LandscapeDispManager::sharedInstance()->showAddedLandscape(road, charm);
        else
            LandscapeDispManager::sharedInstance()->removeAddedLandscape(road, charm);
}

void AreaBase::removeCharmAffectedInfo()
{
    showCharmAffectedInfo(false);
}

// Figures are built once with the charm of that moment, so they are taken off and built anew to be
// refreshed.
void AreaBase::updateCharmAffectedInfoDisp()
{
    if (!m_bHasCharmZone || m_charmAffectedRoads.empty())
        return;
    showCharmAffectedInfo(false);
    showCharmAffectedInfo(true);
}

// Figures over the roads

void AreaBase::showReceivedCharm(bool show)
{
    LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    if (!camera || !AreaBaseManager::sharedInstance(m_ownerScene)->isLandscapeAreaBase(getObjectId(), getId()))
        return;
    // The same tag marks two nodes with different parents: the figures on the camera layer and the
    // shade on this object. Both are removed first, so repeated calls don't pile up.
    const int tag = MapObjectTag::receivedCharmBase + getObjectId();
    camera->removeChildByTag(tag);
    removeChildByTag(tag);
    if (!show)
        return;

    const float scale = engine::Director::instance()->getContentScaleFactor();
    Node* const figures = Node::create();
    figures->setPosition(getPlaceOnCamera());
    camera->addChild(figures, mapEffectZOrder, tag);
    Sprite* const shade = getApp()->getTextureManager()->spriteWithFrameNameSafe("fx_soil.png");
    shade->setScale(scale);
    shade->setColor({0, 0, 0});
    shade->setOpacity(40);
    addChild(shade, 0, tag);

    CharmFigures::addTitle(figures, !isReachReceivedCharmLimit(), scale);
    // The figure stops at the limit: 120 received with a limit of 100 shows 100.
    const int received = std::min(getLandscapeLimit(), getReceivedLandscape());
    CharmFigures::addBelow(figures, CharmFigures::make(std::to_string(received), 10, CharmFigures::white, 30), 0,
                           scale);
}

// Called on the giving object: the gain figures become its child, while the select box goes on the
// road.
void AreaBase::showCharmAffectedInfo(AreaBase* road)
{
    if (!road)
        return;
    road->showReceivedCharm(false);
    road->addSelectBox({255, 246, 0}, 255);
    // The child inherits this object's scale, so dividing by it keeps the figures the same size on
    // an enlarged or shrunken object.
    const float scale = engine::Director::instance()->getContentScaleFactor() / getScaleX();
    // The tag is built from the road's id, so one giver can hold figures for several roads.
    // removeCharmAffectedInfo and updateAffectedInfoPos repeat this formula and must change with
    // it.
    const int tag = MapObjectTag::addedCharmBase + 3 * road->getObjectId();
    removeChildByTag(tag);
    addChild(CharmFigures::makeGain(road, getExportLandscape(), scale), 0, tag);
    updateAffectedInfoPos(road);
}

void AreaBase::removeCharmAffectedInfo(AreaBase* road)
{
    if (!road)
        return;
    road->removeSelectBox();
    removeChildByTag(MapObjectTag::addedCharmBase + 3 * road->getObjectId());
    const GameMap* const map = sceneOf(this)->getGameMapLayer();
    if (map && map->isRoadCharmInspectMode())
        road->showReceivedCharm(true);
}

// The figures hang on this object but belong over the road, so the road's origin is converted
// through world space into this object's space. It has to be repeated when either of them moves.
void AreaBase::updateAffectedInfoPos(AreaBase* road)
{
    if (Node* const figures = road ? childByTag(MapObjectTag::addedCharmBase + 3 * road->getObjectId()) : nullptr)
        figures->setPosition(convertToNodeSpace(road->convertToWorldSpace({})));
}

// Drawing

void AreaBase::drawCharmZone()
{
    if (!isSelectedForMove || !m_bHasCharmZone)
        return;
    // The corners are divided by the scale to cancel the one in the node's transform. Unlike
    // drawSelfForCharm, this applies no transform itself.
    Point corners[4];
    std::transform(std::begin(m_charmZone), std::end(m_charmZone), corners,
                   [this](const Point& point) { return point / getScale(); });
    fillPoly(corners, 4, zoneColor);
}

// Shades the reached roads from within this object's own coordinates, so each road's outline has
// to be shifted by its distance on the map.
void AreaBase::drawSelfForCharm()
{
    if (!isSelectedForMove || !m_bHasCharmZone || m_charmAffectedRoads.empty())
        return;
    engine::gl::pushMatrix();
    applyTransform();
    const MapPosition own = getPosAtServerMap();
    for (AreaBase* const road : getCharmAffectedRoads())
    {
        const MapPosition other = road->getPosAtServerMap();
        // Map axes run diagonally on the screen: the difference of x and y gives the sideways
        // distance, their sum the vertical one. For own (10, 10) and a road at (12, 10) both are
        // -2, so the road lies one tileWidth left and one tileHeight down.
        const auto across = static_cast<float>((own.x - own.y) - (other.x - other.y));
        const auto along = static_cast<float>((own.x + own.y) - (other.x + other.y));
        // Corner 2 is the common anchor: the road's corner 2 is first laid on this object's, then
        // moved by the map distance. This keeps objects of different sizes in line.
        const Point way = getVertexToDraw(2) - road->getVertexToDraw(2) +
                          Point(static_cast<float>(tileWidth) / 2 * across, static_cast<float>(tileHeight) / 2 * along);
        Point corners[4];
        for (int i = 0; i < 4; ++i)
            corners[i] = (road->getVertexToDraw(i) + way) / getScale();
        fillPoly(corners, 4, reachedRoad);
    }
    engine::gl::popMatrix();
}

// The player's counter, which is of the home farm only

void AreaBase::CharmPointIncrease(int points)
{
    if (points < 1 || m_ownerScene != SceneTypeDefault)
        return;
    constexpr float whenTheLabelIsUp = 1.8f;
    // The points count at once; only the signal to the charm bar waits for the delay.
    // CharmPointDecrease sends it immediately.
    GlobalData::instance()->getPlayerData()->addCharmPoint(points);
    scheduleOnce({this, &AreaBase::charmBarUpdate}, whenTheLabelIsUp);
    charmPointDescPanelPop();
}

void AreaBase::CharmPointDecrease(int points)
{
    if (points < 1 || m_ownerScene != SceneTypeDefault)
        return;
    GlobalData::instance()->getPlayerData()->subtractCharmPoint(points);
    charmBarUpdate();
    charmPointDescPanelPop();
}

void AreaBase::charmBarUpdate(float)
{
    getApp()->getEventCenter()->sigCharmChanged();
}

void AreaBase::charmPointDescPanelPop()
{
    constexpr const char* shownKey = "key_charm_guide_desc_poped";
    ServerStoredData* const stored = ServerStoredData::instance();
    if (stored->getBoolForKey(shownKey, false))
        return;
    // Stored at the first change of the counter, so later gains and losses return above.
    stored->setBoolForKey(shownKey, true);
    if (HUDLayer* const hud = sceneOf(this)->getHUDLayer2())
        hud->charmPosintGuide();
}

// Counts the items of this kind as if the given one stood on the map. With 3 there, a placed
// record that GlobalData knows is already among them and gives 3, while one not yet placed gives
// 4.
int getItemOnMapIncludingSelf(AreaData* record)
{
    if (!record)
        return 0;
    const bool isCounted =
        record->getPlaceType() == placeOnGround && GlobalData::instance()->getAreaData(record->getObjectId());
    return CGameMapHelper::getItemCountOnMap(record->getId(), false) + (isCounted ? 0 : 1);
}
