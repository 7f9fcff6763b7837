/*
 * Searches the tile grid with A* and gives scripts the way as a list of points. A request goes
 * through prepare(), which ends the former search and refreshes the connection tables, then
 * iterativeSearch(), which fills m_path by way of retrace(), and smoothenPath(), which thins it
 * out. The search runs on the calling thread or in a PathFindTask; m_isBegun settles who may end a
 * waiting task, and m_isBusy hides the points meanwhile. Callbacks gather in m_callbacks under a
 * mutex until update() runs them, so somebody has to keep calling update().
 */
#include "Game/Farm/Map/Roads/PathFinder.h"

#include "Engine/Script/AskScript.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Script/ScriptEngine.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/PathFindTask.h"
#include "Game/Farm/Map/Roads/PetConnectCheck.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Library/Threading/QMThreadPool.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <thread>
#include <utility>

namespace
{
// The ratio of 10 to 14 approximates the square root of 2 in whole numbers: three straight steps
// and a diagonal one cost 44.
constexpr int straightCost = 10;
constexpr int diagonalCost = 14;
constexpr int searchPriority = 1;
}

PathFinder::PathFinder(int width, int height, bool includePonds)
    : m_includePonds(includePonds), m_width(width), m_height(height)
{
}

PathFinder::~PathFinder()
{
    // The search has to end first, because ending it can add one more callback to the list that is
    // reset below.
    stopSearch();
    for (const int callback : m_callbacks)
        engine::ScriptHandler(callback).reset();
}

// Whoever sets m_isBegun first owns the search. If that is the finder, the task later finds the
// flag set and leaves the finder alone. Otherwise a worker has it, and is told to break off.
void PathFinder::stopSearch()
{
    // Nobody waits for the beginning of a search: all workers may be busy with a slow server.
    if (m_isBegun && !m_isBegun->exchange(true))
        endSearch(m_callback);
    m_isCancelled = true;
    while (m_isBusy)
        std::this_thread::sleep_for(std::chrono::microseconds(10));
    // The worker clears m_isBusy while it still holds this mutex. Taking the mutex once waits
    // until the worker has let go of it, or the destructor could destroy it while in use.
    const Zentik::QMMutexKeeper untilWorkerIsDone(m_callbackMutex);
    // A flag left set would stop the next search before its first tile.
    m_isCancelled = false;
}

void PathFinder::endSearch(int callback)
{
    // List and flag change under one lock, so that a callback picked up by update() can already
    // read the points.
    const Zentik::QMMutexKeeper lock(m_callbackMutex);
    m_callbacks.push_back(callback);
    m_isBusy = false;
}

void PathFinder::setExpandInfo(int expandWidth, int expandHeight)
{
    sm_nExpandWidth = expandWidth;
    sm_nExpandHeight = expandHeight;
}

bool PathFinder::evaluate(int x, int y)
{
    // The script decides when there is one. Otherwise the tables answer as they were last built;
    // nothing is rebuilt here, so a worker may ask too. The two -1 stand for no second tile.
    if (m_passFunction.getId() > 0)
        return engine::askScript(m_passFunction, {x, y}, true);
    return PetConnectCheck::sharedInstance()->isValidPosInTables(x, y, -1, -1, m_includePonds, m_onlyPonds);
}

bool PathFinder::isPond(int x, int y)
{
    GameMap* const map = mapOnScreen();
    AreaBase* const object = map ? map->getObjInHashMap(x, y) : nullptr;
    return object && RoadController::sharedInstance()->isValidPond(object->m_areaData);
}

// Searching

void PathFinder::findPath(int startX, int startY, int endX, int endY, bool convertEnd)
{
    prepare(startX, startY, endX, endY, convertEnd);
    iterativeSearch();
}

void PathFinder::findPathAsync(int startX, int startY, int endX, int endY, int callback, bool convertEnd)
{
    prepare(startX, startY, endX, endY, convertEnd);
    // A search with a pass function is finished before this returns, yet its callback still waits
    // for the next update().
    if (m_passFunction.getId() > 0)
        iterativeSearch();
    else if (Zentik::QMThreadPool::AddTask(new PathFindTask(this, callback, searchPriority)))
        return;
    // Also when the pool is full: then there is no path.
    appendCallback(callback);
}

void PathFinder::findPathLua(int startX, int startY, int endX, int endY, int passFunction, int callback,
                             bool convertEnd)
{
    m_passFunction.reset(passFunction);
    findPathAsync(startX, startY, endX, endY, callback, convertEnd);
}

void PathFinder::prepare(int startX, int startY, int endX, int endY, bool convertEnd)
{
    PetConnectCheck::sharedInstance()->updateConnect();
    // The worker reads the fields below, so it must have stopped before they change.
    clear();
    m_searchWidth = m_width + sm_nExpandWidth;
    m_searchHeight = m_height + sm_nExpandHeight;
    m_endX = endX;
    m_endY = endY;
    m_convertEnd = convertEnd;
    // The start is not evaluated and needs no estimate: as the sole open tile it is taken first
    // whatever its cost.
    const auto start = m_nodes.emplace(getKey(startX, startY), PathNode(startX, startY, 0, 0, nullptr)).first;
    m_openList.push_back(&start->second);
}

void PathFinder::iterativeSearch()
{
    // When the open tiles run out or the search is cancelled, m_path stays empty.
    while (!m_openList.empty() && !m_isCancelled)
    {
        std::pop_heap(m_openList.begin(), m_openList.end(), LessThanComp());
        PathNode* const node = m_openList.back();
        m_openList.pop_back();
        node->close();
        // The goal counts when it is taken from the heap, not when it is discovered, since a
        // cheaper way to it may turn up in between.
        if (node->getPosX() == m_endX && node->getPosY() == m_endY)
        {
            retrace(node);
            return smoothenPath();
        }
        visitNeighbours(node);
    }
}

void PathFinder::visitNeighbours(PathNode* node)
{
    const int x = node->getPosX();
    const int y = node->getPosY();
    for (int stepX = -1; stepX <= 1; ++stepX)
        for (int stepY = -1; stepY <= 1; ++stepY)
        {
            const int nextX = x + stepX;
            const int nextY = y + stepY;
            if (nextX < 0 || nextY < 0 || nextX >= m_searchWidth || nextY >= m_searchHeight)
                continue;
            const auto known = m_nodes.find(getKey(nextX, nextY));
            // This also skips the step of 0, 0, as the node itself is closed by now.
            if ((known != m_nodes.end() && known->second.isClosed()) || !evaluate(nextX, nextY))
                continue;
            const bool isDiagonal = stepX != 0 && stepY != 0;
            // A diagonal step needs both tiles beside it, so that nobody cuts a blocked corner:
            // from (2,2) to (3,3) both (2,3) and (3,2) must be free.
            if (isDiagonal && (!evaluate(x, nextY) || !evaluate(nextX, y)))
                continue;
            const int cost = node->getG() + (isDiagonal ? diagonalCost : straightCost);
            if (known == m_nodes.end())
            {
                const PathNode next(nextX, nextY, cost, heuristic(nextY, nextX), node);
                // The heap points into m_nodes, which works because an unordered_map doesn't move
                // its elements when it grows.
                m_openList.push_back(&m_nodes.emplace(getKey(nextX, nextY), next).first->second);
                std::push_heap(m_openList.begin(), m_openList.end(), LessThanComp());
            }
            else if (cost < known->second.getG())
            {
                known->second.setG(cost);
                known->second.setParent(node);
                // The cost of a tile somewhere inside the heap has dropped, so the order is built
                // anew; push_heap would place just the last element.
                std::make_heap(m_openList.begin(), m_openList.end(), LessThanComp());
            }
        }
}

void PathFinder::retrace(PathNode* end)
{
    m_path.push_back(m_convertEnd ? convertToCenter(end) : PathPoint{end->getPosX(), end->getPosY()});
    // Only the start has a cost of 0, so the walk back stops before it and the start is not part
    // of the path.
    for (PathNode* node = end->getParent(); node && node->getG() > 0; node = node->getParent())
        m_path.push_back(convertToCenter(node));
}

void PathFinder::smoothenPath()
{
    if (m_path.empty())
        return;
    // A point is kept when the last kept one can't see past it. With A, B, C, D, where A sees C
    // but not D, the result is A, C, D.
    std::vector<PathPoint> points{m_path.front()};
    for (size_t i = 2; i < m_path.size(); ++i)
        if (!isWayFree(points.back(), m_path[i]))
            points.push_back(m_path[i - 1]);
    points.push_back(m_path.back());
    m_smoothedPath = points;
    m_path = std::move(points);
}

/// Whether one can stand on all tiles of the straight line, the first one left out.
bool PathFinder::isWayFree(const PathPoint& from, const PathPoint& to)
{
    // This is Bresenham's line: error tells which axis is behind. From (0,0) to (3,1) it starts at
    // 2 and the tiles tested are (1,0), (2,1) and (3,1).
    const int width = std::abs(to.x - from.x);
    const int height = std::abs(to.y - from.y);
    const int stepX = from.x < to.x ? 1 : -1;
    const int stepY = from.y < to.y ? 1 : -1;
    int error = width - height;
    for (PathPoint tile = from; tile.x != to.x || tile.y != to.y;)
    {
        const int twice = 2 * error;
        if (twice > -height)
        {
            error -= height;
            tile.x += stepX;
        }
        if (twice < width)
        {
            error += width;
            tile.y += stepY;
        }
        if (!evaluate(tile.x, tile.y))
            return false;
    }
    return true;
}

int PathFinder::heuristic(int y, int x) const
{
    // Counted in tiles, not in step costs, so it can't exceed the real cost: a diagonal step costs
    // 14 and lowers it by 2 at most. For 3 across and 1 down it says 4, while the way costs at
    // least 34. Closed tiles are therefore final.
    return std::abs(x - m_endX) + std::abs(y - m_endY);
}

int PathFinder::getKey(int x, int y)
{
    return RoadPondInfo::getTileKey(x, y);
}

PathPoint PathFinder::convertToCenter(PathNode* node)
{
    const MapPoint centre = PetConnectCheck::sharedInstance()->convertToCenter(node->getPosX(), node->getPosY(),
                                                                               m_includePonds, m_onlyPonds);
    return {centre.x, centre.y};
}

// Results

void PathFinder::clear()
{
    stopSearch();
    m_nodes.clear();
    m_openList.clear();
    m_path.clear();
}

PathPoint PathFinder::pointAt(const std::vector<PathPoint>& points, int index) const
{
    // A bad index, or a search still running, gives (0,0), which can also be a real tile; ask for
    // the size first.
    return index >= 0 && index < sizeOf(points) ? points[static_cast<size_t>(index)] : PathPoint();
}

void PathFinder::appendCallback(int callback)
{
    const Zentik::QMMutexKeeper lock(m_callbackMutex);
    m_callbacks.push_back(callback);
}

void PathFinder::update()
{
    // The list is taken over under the lock and run without it, because a callback may start
    // another search, which needs the same mutex. What is added meanwhile waits for the next call.
    std::vector<int> callbacks;
    {
        const Zentik::QMMutexKeeper lock(m_callbackMutex);
        callbacks.swap(m_callbacks);
    }
    engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
    for (const int callback : callbacks)
    {
        // It has a name so that it lives until the event has run.
        const engine::ScriptHandler handler(callback);
        if (callback != 0 && scripts && scripts->getScriptType() == engine::ScriptEngine::lua)
            scripts->executeEvent(callback, "");
    }
}

static const auto pointBinding = engine::ScriptClass<PathPoint>("Game", "PathPoint")
                                     .constructor<>()
                                     .field("x", &PathPoint::x)
                                     .field("y", &PathPoint::y);

static const auto finderBinding = engine::ScriptClass<PathFinder>("Game", "PathFinder")
                                      .constructor<int, int, bool>(false)
                                      .method("findPath", &PathFinder::findPath, true)
                                      .method("findPathAsync", &PathFinder::findPathAsync, true)
                                      .method("findPathLua", &PathFinder::findPathLua, true)
                                      .method("getPathPointSize", &PathFinder::getPathPointSize)
                                      .method("getPathPoint", &PathFinder::getPathPoint)
                                      .method("getSmoothenedPathPointSize", &PathFinder::getSmoothenedPathPointSize)
                                      .method("getSmoothenedPathPoint", &PathFinder::getSmoothenedPathPoint)
                                      .method("clear", &PathFinder::clear)
                                      .method("setOnlyPonds", &PathFinder::setOnlyPonds)
                                      .method("evaluate", &PathFinder::evaluate)
                                      .method("isPond", &PathFinder::isPond)
                                      .method("update", &PathFinder::update);
