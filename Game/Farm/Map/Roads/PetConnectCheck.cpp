/*
 * Knows which roads, ponds, pet house and helipad on the home map touch each other, and answers
 * where pets can walk. Edits merely set m_isDirty; updateConnect() then rebuilds everything at the
 * next question that calls it. A rebuild turns map objects into pieces with a tag, enters their
 * tiles in a road and a water table, links pieces that touch, and joins them into groups for
 * roads, ponds or both. Questions go from tile or object to tag, and from tag to group. The mutex
 * guards the rebuild against path searches on worker threads, which read through
 * isValidPosInTables() and convertToCenter().
 */
#include "Game/Farm/Map/Roads/PetConnectCheck.h"

#include "Engine/Platform/Random.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/PondPathController.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
// These must equal the kinds in the object data, as buildings are found by comparing with them.
constexpr const char* petHouseKind = "pet_house";
constexpr const char* helipadKind = "helipad";

GameMap* homeMap()
{
    return GameScene::sharedFirstInstance()->getGameMapLayer();
}

// Returns 0 for a tile without a piece, which is why callers treat just tags above 0 as real.
int findTag(const std::map<int, int>& tags, int x, int y)
{
    const auto found = tags.find(RoadPondInfo::getTileKey(x, y));
    return found == tags.end() ? 0 : found->second;
}

// Tags 3 and 7 become "[3,7]", and no tags become "[]".
std::string listTags(const std::vector<int>& tags)
{
    std::string text;
    for (const int tag : tags)
        text += (text.empty() ? "" : ",") + std::to_string(tag);
    return "[" + text + "]";
}
}

PetConnectCheck* PetConnectCheck::sharedInstance()
{
    static Zentik::Lasting<PetConnectCheck> one;
    return one.get();
}

PetConnectCheck::PetConnectCheck()
{
    // From here on each edit of a map object reaches update().
    getApp()->getEventCenter()->sigMapObjEdited.connect(this, &PetConnectCheck::update);
}

// The tables

void PetConnectCheck::update(int objectId, const std::string& action)
{
    // Nothing is rebuilt yet, so a series of edits costs a single rebuild at the next question.
    m_isDirty = true;
    PondPathController::sharedInstance()->update(objectId, action.c_str());
}

void PetConnectCheck::updateRoadsAndPondsMoved(AreaData*)
{
    m_isDirty = true;
}

void PetConnectCheck::updateConnect()
{
    // The lock comes before the look at the flag and lasts for the whole rebuild, so a worker
    // can't read tables that are half filled. What is called below must not take this mutex again.
    const Zentik::QMMutexKeeper lock(m_mutex);
    if (!m_isDirty)
        return;
    // All pieces are made anew and numbered afresh, so a tag from before an edit may later mean
    // another piece or none. Don't keep tags.
    RoadPondInfo::resetNum();
    getAllRoadsAndPonds();
    updateConnectedRelations();
    m_isDirty = false;
}

void PetConnectCheck::getAllRoadsAndPonds()
{
    // Emptied before the map is looked up: without a map there are no pieces, rather than those of
    // the former state.
    m_waterTiles.clear();
    m_roadTiles.clear();
    m_infos.clear();
    GameMap* const map = homeMap();
    if (!map)
        return;
    updatePetHeliEdited();
    // Ponds are taken in as well; whether they count is decided later, by the table or the group
    // that a question uses.
    for (AreaBase* const object : map->getObjects())
        if (isValidObject(object->m_areaData, true))
            RoadPondInfo::create(object->m_areaData, m_infos);
    // Whatever is not water goes into the road table, so a question without ponds needs that table
    // alone.
    for (const auto& [tag, info] : m_infos)
        info.getAllPosToTag(info.isWater() ? m_waterTiles : m_roadTiles);
}

// Adds the first building of each kind, if it stands on the map, so that ways can begin or end
// there.
void PetConnectCheck::updatePetHeliEdited()
{
    for (const char* const kind : {petHouseKind, helipadKind})
        if (AreaBase* const building = getAreaBaseByKind(kind))
            RoadPondInfo::create(building->m_areaData, m_infos);
}

void PetConnectCheck::updateConnectedRelations()
{
    // By their near edges: what begins beyond the far edge of a piece doesn't touch it, nor does what follows.
    std::vector<RoadPondInfo*> pieces;
    // The pointers stay valid because m_infos gains and loses nothing until the links are made.
    for (auto& [tag, info] : m_infos)
        pieces.push_back(&info);
    std::ranges::sort(pieces, {}, &RoadPondInfo::x0);
    // Each pair is met once, hence the two insertions. A piece with x from 4 to 6 is compared with
    // those that begin at 7 or before; the first that begins at 8 ends the inner loop. This relies
    // on the sorting above.
    for (auto a = pieces.begin(); a != pieces.end(); ++a)
        for (auto b = std::next(a); b != pieces.end() && (*b)->x0 <= (*a)->x1 + 1; ++b)
            if ((*a)->isConnected(**b))
            {
                (*a)->insertConnect(**b);
                (*b)->insertConnect(**a);
            }
    // The groups are built from the links, so this has to follow the loop above.
    m_onlyRoads.clear();
    m_roadsPonds.clear();
    m_onlyPonds.clear();
    for (auto& [tag, info] : m_infos)
    {
        info.pushOnlyRoads(m_onlyRoads);
        info.pushRoadsPonds(m_roadsPonds);
        info.pushOnlyPonds(m_onlyPonds);
    }
    // Empty groups contain no tag and can't change an answer; without them the searches are
    // shorter.
    for (RoadPondInfo::Groups* const groups : {&m_onlyRoads, &m_roadsPonds, &m_onlyPonds})
        std::erase_if(*groups, [](const std::set<int>& group) { return group.empty(); });
}

// What is connected

bool PetConnectCheck::checkConnectTags(int a, int b, bool withPonds)
{
    // Sharing a group is enough, the pieces need not touch: if 1 touches 2 and 2 touches 3, then 1
    // and 3 are connected too. The flag decides whether a way over water counts.
    const RoadPondInfo::Groups& groups = withPonds ? m_roadsPonds : m_onlyRoads;
    return std::any_of(groups.begin(), groups.end(),
                       [a, b](const std::set<int>& group) { return group.count(a) && group.count(b); });
}

bool PetConnectCheck::isOidConnect(int objectIdA, int objectIdB, bool withPonds)
{
    updateConnect();
    std::vector<int> tagsOfA;
    std::vector<int> tagsOfB;
    getTagsByOid(objectIdA, tagsOfA);
    getTagsByOid(objectIdB, tagsOfB);
    // An object can have several pieces; one connected pair is enough. An object without pieces is
    // connected to nothing.
    for (const int a : tagsOfA)
        for (const int b : tagsOfB)
            if (checkConnectTags(a, b, withPonds))
                return true;
    return false;
}

bool PetConnectCheck::isAreaConnect(AreaBase* a, AreaBase* b, bool withPonds)
{
    return a && b && isOidConnect(a->getObjectId(), b->getObjectId(), withPonds);
}

bool PetConnectCheck::isHelipadPetConnect(bool withPonds)
{
    return isAreaConnect(getAreaBaseByKind(helipadKind), getAreaBaseByKind(petHouseKind), withPonds);
}

bool PetConnectCheck::isPosConnect(int x0, int y0, int x1, int y1, bool withPonds)
{
    updateConnect();
    std::vector<int> a;
    std::vector<int> b;
    getTagsByPos(x0, y0, a, withPonds, false);
    getTagsByPos(x1, y1, b, withPonds, false);
    // The first tag stands for the tile. On a tile with both water and road that is the water, if
    // ponds count.
    return !a.empty() && !b.empty() && checkConnectTags(a.front(), b.front(), withPonds);
}

bool PetConnectCheck::isPosAreaConnect(int x, int y, AreaBase* object, bool withPonds)
{
    updateConnect();
    std::vector<int> a;
    std::vector<int> b;
    getTagsByPos(x, y, a, withPonds, false);
    // For a null object b stays empty, and the answer is no.
    if (object)
        getTagsByOid(object->getObjectId(), b);
    return !a.empty() && !b.empty() && checkConnectTags(a.front(), b.front(), withPonds);
}

void PetConnectCheck::getTagsByOid(int objectId, std::vector<int>& tags)
{
    for (const auto& [tag, info] : m_infos)
        if (info.objectId == objectId)
            tags.push_back(tag);
}

// Appends the tags at a tile, water before road, and callers that take front() depend on this
// order. With water 5 and road 2 on one tile, withPonds gives 5, 2; neither flag gives 2;
// onlyPonds gives 5 and overrules withPonds.
void PetConnectCheck::getTagsByPos(int x, int y, std::vector<int>& tags, bool withPonds, bool onlyPonds)
{
    const int water = withPonds || onlyPonds ? findTag(m_waterTiles, x, y) : 0;
    const int road = onlyPonds ? 0 : findTag(m_roadTiles, x, y);
    for (const int tag : {water, road})
        if (tag > 0)
            tags.push_back(tag);
}

bool PetConnectCheck::isValidPos(int x0, int y0, int x1, int y1, bool withPonds, bool onlyPonds)
{
    // The mutex is released again before the next call takes it, so the two locks are not nested.
    updateConnect();
    return isValidPosInTables(x0, y0, x1, y1, withPonds, onlyPonds);
}

// Leaves out the rebuild so that workers can call it. With a negative second position it tells
// whether the first tile can be walked on, otherwise whether both tiles lie on connected pieces.
bool PetConnectCheck::isValidPosInTables(int x0, int y0, int x1, int y1, bool withPonds, bool onlyPonds)
{
    const Zentik::QMMutexKeeper lock(m_mutex);
    if (x1 < 0 || y1 < 0)
        return isSinglePosValid(x0, y0, withPonds, onlyPonds);
    std::vector<int> a;
    std::vector<int> b;
    getTagsByPos(x0, y0, a, withPonds, onlyPonds);
    getTagsByPos(x1, y1, b, withPonds, onlyPonds);
    return !a.empty() && !b.empty() && checkConnectTags(a.front(), b.front(), withPonds || onlyPonds);
}

// Takes no lock itself; isValidPosInTables() already holds it.
bool PetConnectCheck::isSinglePosValid(int x, int y, bool withPonds, bool onlyPonds)
{
    return (!onlyPonds && findTag(m_roadTiles, x, y)) || ((withPonds || onlyPonds) && isInWater(x, y));
}

bool PetConnectCheck::isInWater(int x, int y)
{
    return findTag(m_waterTiles, x, y) > 0;
}

MapPoint PetConnectCheck::convertToCenter(int x, int y, bool withPonds, bool onlyPonds)
{
    const Zentik::QMMutexKeeper lock(m_mutex);
    std::vector<int> tags;
    getTagsByPos(x, y, tags, withPonds, onlyPonds);
    const auto info = tags.empty() ? m_infos.end() : m_infos.find(tags.front());
    // On roads and ponds one walks along the middle of the piece. In a building, or where there is
    // no piece, the tile stays as it is.
    return info == m_infos.end() || info->second.isBuild() ? MapPoint(x, y) : info->second.getCenterPoint();
}

int PetConnectCheck::getItemIdByPos(int x, int y)
{
    std::vector<int> tags;
    // Water comes first, so a pond hides a road on the same tile. The result is 0 where there is
    // neither.
    getTagsByPos(x, y, tags, true, false);
    const auto info = tags.empty() ? m_infos.end() : m_infos.find(tags.front());
    return info == m_infos.end() ? 0 : info->second.itemId;
}

// Where to walk

MapPoint PetConnectCheck::getNearbyPos(int x, int y, int targetX, int targetY, bool withPonds, bool onlyPonds)
{
    constexpr int farthest = 3;
    const int wayX = x < targetX ? 1 : -1;
    const int wayY = y < targetY ? 1 : -1;
    // Looks at growing squares around the tile, so a nearer ring wins. The test for ring skips the
    // inner tiles that were tried before: ring 2 adds 16 tiles to the 8 of ring 1. With a negative
    // target, any tile that can be walked on will do.
    for (int ring = 1; ring <= farthest; ++ring)
        for (int i = -ring; i <= ring; ++i)
            for (int j = -ring; j <= ring; ++j)
            {
                const MapPoint tile(x + wayX * i, y + wayY * j);
                if ((std::abs(i) == ring || std::abs(j) == ring) &&
                    isValidPos(tile.x, tile.y, targetX, targetY, withPonds, onlyPonds))
                    return tile;
            }
    // Getting the start back means that nothing was found within three tiles.
    return {x, y};
}

MapPoint PetConnectCheck::getWanderingPos(int x, int y, bool withPonds, bool onlyPonds)
{
    std::vector<int> tags;
    // Reads the tables as they were last built, without a refresh. Away from roads and ponds the
    // result is a default point.
    getTagsByPos(x, y, tags, withPonds, onlyPonds);
    if (tags.empty())
        return {};
    return getRandomPosByConnTag(onlyPonds ? m_onlyPonds : (withPonds ? m_roadsPonds : m_onlyRoads), tags.front(),
                                 false, false);
}

MapPoint PetConnectCheck::getWanderingPosByArea(AreaBase* object, bool withPonds, bool onlyPonds)
{
    std::vector<int> tags;
    if (object)
        getTagsByOid(object->getObjectId(), tags);
    if (tags.empty())
        return {};
    // Without ponds the roads-only filter is on, and it takes precedence in
    // getRandomPosByConnTag(); onlyPonds therefore matters just together with withPonds.
    return getRandomPosByConnTag(withPonds ? m_roadsPonds : m_onlyRoads, tags.front(), !withPonds, onlyPonds);
}

MapPoint PetConnectCheck::getWanderingConnectPondPos(int x, int y)
{
    std::vector<int> tags;
    getTagsByPos(x, y, tags, true, false);
    // The start may be a road: the mixed groups lead from it to the ponds that it reaches.
    return tags.empty() ? MapPoint() : getRandomPosByConnTag(m_roadsPonds, tags.front(), false, true);
}

/// A point on another piece of the tag's group.
MapPoint PetConnectCheck::getRandomPosByConnTag(const RoadPondInfo::Groups& groups, int tag, bool roadsOnly,
                                                bool pondsOnly)
{
    MapPoint point;
    for (const std::set<int>& group : groups)
    {
        if (!group.count(tag))
            continue;
        std::vector<const RoadPondInfo*> pieces;
        for (const int other : group)
        {
            const auto found = m_infos.find(other);
            // The piece one stands on is left out, so that wandering leads somewhere else.
            if (other == tag || found == m_infos.end())
                continue;
            const RoadPondInfo& info = found->second;
            if (roadsOnly ? !info.isWater() : (!pondsOnly || info.isWater()))
                pieces.push_back(&info);
        }
        // The remainder needs at least one piece. When the tag is alone in its group, or the
        // filter leaves nothing, the point keeps its default value.
        if (!pieces.empty())
            pieces[static_cast<size_t>(engine::Random::next()) % pieces.size()]->getRandomPoint(point);
    }
    return point;
}

MapPoint PetConnectCheck::getNearestPondPos(int x, int y)
{
    std::vector<int> tags;
    getTagsByPos(x, y, tags, true, false);
    MapPoint nearest;
    if (tags.empty())
        return nearest;
    // Just ponds in the same group are considered, so a closer pond without a connection is passed
    // over.
    for (const std::set<int>& group : m_roadsPonds)
    {
        if (!group.count(tags.front()))
            continue;
        int shortest = 99999999;
        for (const int tag : group)
        {
            const auto info = m_infos.find(tag);
            if (tag == tags.front() || info == m_infos.end() || !info->second.isWater())
                continue;
            // The distance goes to the start point of the pond, not to its nearest tile. Fractions
            // are cut off, and among equals the lowest tag stays, as a set is walked in ascending
            // order.
            const MapPoint point = info->second.getStartPoint();
            const int distance = static_cast<int>(point.getDistance({x, y}));
            if (distance >= shortest)
                continue;
            shortest = distance;
            nearest = point;
        }
        // A default point has a negative x, so this tells whether a pond was found.
        if (nearest.x >= 0)
            break;
    }
    return nearest;
}

MapPoint PetConnectCheck::getBuildStartPos(bool petHouse)
{
    updateConnect();
    // Goes from the highest tag down and takes the first piece of the wanted sort; a default point
    // means that there is none.
    for (auto info = m_infos.rbegin(); info != m_infos.rend(); ++info)
        if (petHouse ? info->second.isPetHouse() : info->second.isHelipad())
            return info->second.getStartPoint();
    return {};
}

// For scripts

std::string PetConnectCheck::getConnectedRoads(AreaBase* object)
{
    updateConnect();
    std::vector<int> tags;
    if (object)
        getTagsByOid(object->getObjectId(), tags);
    std::vector<int> roads;
    // The tags come from m_infos itself, so the brackets find existing entries; for an unknown tag
    // they would add an empty piece. A road that touches two pieces of the object is listed twice.
    for (const int tag : tags)
        for (const int neighbour : m_infos[tag].roadNeighbours)
            if (m_infos[neighbour].isRoad())
                roads.push_back(neighbour);
    return listTags(roads);
}

std::string PetConnectCheck::getCurrTags(int x, int y)
{
    std::vector<int> tags;
    getTagsByPos(x, y, tags, true, false);
    // A tile without pieces gives an empty text here, not the "[]" that getConnectedRoads()
    // returns for no roads.
    return tags.empty() ? "" : listTags(tags);
}

engine::Rect PetConnectCheck::getRectOfTag(int tag)
{
    const auto info = m_infos.find(tag);
    return info == m_infos.end() ? engine::Rect() : info->second.getRect();
}

AreaBase* PetConnectCheck::getAreaBaseByKind(const char* kind)
{
    GameMap* const map = kind ? homeMap() : nullptr;
    if (!map)
        return nullptr;
    const std::vector<AreaBase*>& objects = map->getObjects();
    // The first match in the map's order wins, and objects without data are passed over. The
    // result is null without a map, a kind or a match.
    const auto found =
        std::find_if(objects.begin(), objects.end(),
                     [kind](AreaBase* object) { return object->m_areaData && object->m_areaData->getKind() == kind; });
    return found == objects.end() ? nullptr : *found;
}

AreaBase* PetConnectCheck::getAreaBaseByOid(int objectId)
{
    return AreaBaseManager::sharedInstance(SceneTypeDefault)->getAreaBaseWithoutCreating(objectId);
}

AreaData* PetConnectCheck::getAreaByOid(int objectId)
{
    AreaBase* const object = getAreaBaseByOid(objectId);
    // The object keeps ownership of its data, so the pointer must not outlive it.
    return object ? object->m_areaData.get() : nullptr;
}

bool PetConnectCheck::isValidPond(AreaData* record)
{
    return RoadController::sharedInstance()->isValidPond(record);
}

bool PetConnectCheck::isValidObject(AreaData* record, bool withPonds)
{
    // Accepts null, which the rebuild relies on for objects without data. Roads are known by item
    // id, ponds by the rule of the road controller.
    return record && (RoadController::sharedInstance()->isRoadsObjectItemId(record->getId()) ||
                      (withPonds && isValidPond(record)));
}

bool PetConnectCheck::isPetHouseOrHeliPad(AreaData* record)
{
    return record && (record->getKind() == petHouseKind || record->getKind() == helipadKind);
}

static const auto pointBinding = engine::ScriptClass<MapPoint>("Game", "MapPoint")
                                     .constructor<int, int>(-1, -1)
                                     .field("x", &MapPoint::x)
                                     .field("y", &MapPoint::y)
                                     .method("getDistance", &MapPoint::getDistance);

static const auto binding = engine::ScriptClass<PetConnectCheck>("Game", "PetConnectCheck")
                                .function("sharedInstance", &PetConnectCheck::sharedInstance)
                                .method("isOidConnect", &PetConnectCheck::isOidConnect)
                                .method("isPosConnect", &PetConnectCheck::isPosConnect)
                                .method("isAreaConnect", &PetConnectCheck::isAreaConnect)
                                .method("isPosAreaConnect", &PetConnectCheck::isPosAreaConnect)
                                .method("update", &PetConnectCheck::update)
                                .method("getConnectedRoads", &PetConnectCheck::getConnectedRoads)
                                .method("getWanderingPos", &PetConnectCheck::getWanderingPos)
                                .method("getWanderingConnectPondPos", &PetConnectCheck::getWanderingConnectPondPos)
                                .method("getBuildStartPos", &PetConnectCheck::getBuildStartPos)
                                .method("getCurrTags",
                                        [](PetConnectCheck& check, int x, int y)
                                        {
                                            static std::string tags; // lasts until scripts have copied it
                                            tags = check.getCurrTags(x, y);
                                            // Scripts get null instead of an empty text when the
                                            // tile has no pieces.
                                            return tags.empty() ? nullptr : tags.c_str();
                                        })
                                .method("getRectOfTag", &PetConnectCheck::getRectOfTag)
                                .method("getNearestPondPos", &PetConnectCheck::getNearestPondPos)
                                .method("getAreaBaseByOid", &PetConnectCheck::getAreaBaseByOid)
                                .method("getAreaBaseByKind", &PetConnectCheck::getAreaBaseByKind)
                                .method("isValidPos", &PetConnectCheck::isValidPos)
                                .method("isInWater", &PetConnectCheck::isInWater)
                                .method("getWanderingPosByArea", &PetConnectCheck::getWanderingPosByArea)
                                .method("isPosOids", &PetConnectCheck::isPosOids)
                                .method("getNearbyPos", &PetConnectCheck::getNearbyPos)
                                .method("getItemIdByPos", &PetConnectCheck::getItemIdByPos);
