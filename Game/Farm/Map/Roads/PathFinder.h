#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Library/Threading/QMMutex.h"

#include <atomic>
#include <memory>
#include <unordered_map>
#include <vector>

class PathFindTask;

/// One tile of a path.
struct PathPoint
{
    int x = 0;
    int y = 0;
};

/// A tile that a search has visited, with the cost of the way to it.
class PathNode
{
public:
    PathNode(int x, int y, int g, int h, PathNode* parent) : m_x(x), m_y(y), m_g(g), m_h(h), m_parent(parent) {}

    int getPosX() const { return m_x; }
    int getPosY() const { return m_y; }
    int getG() const { return m_g; }
    void setG(int g) { m_g = g; }
    int getH() const { return m_h; }
    PathNode* getParent() const { return m_parent; }
    void setParent(PathNode* parent) { m_parent = parent; }
    /// The best way to a closed tile is known.
    bool isClosed() const { return m_isClosed; }
    void close() { m_isClosed = true; }

private:
    int m_x;
    int m_y;
    int m_g;
    int m_h;
    PathNode* m_parent;
    bool m_isClosed = false;
};

/// Puts the cheapest open tile on top of the heap.
struct LessThanComp
{
    bool operator()(const PathNode* a, const PathNode* b) const
    {
        return b->getG() + b->getH() < a->getG() + a->getH();
    }
};

/// Finds ways over roads and ponds for pets and visitors, at once or on a worker thread. Scripts make it. All but the
/// search itself belongs to the main thread.
class PathFinder
{
public:
    /// Tiles, without the land that was added piece by piece.
    PathFinder(int width, int height, bool includePonds);
    /// Ends a search that still runs.
    virtual ~PathFinder();
    PathFinder(const PathFinder&) = delete;
    PathFinder& operator=(const PathFinder&) = delete;
    /// Whether one can walk there.
    virtual bool evaluate(int x, int y);
    static void setExpandInfo(int expandWidth, int expandHeight);

    void findPath(int startX, int startY, int endX, int endY, bool convertEnd);
    /// The script function is called by update() when the search has ended. Until then there are no points, and
    /// another search ends this one.
    void findPathAsync(int startX, int startY, int endX, int endY, int callback, bool convertEnd);
    /// Another script function decides where one can walk, from now on. Such searches run at once, for scripts belong
    /// to the main thread.
    void findPathLua(int startX, int startY, int endX, int endY, int passFunction, int callback, bool convertEnd);
    /// Calls the functions of all searches that have ended.
    void update();
    /// Any thread.
    void appendCallback(int callback);

    bool isPond(int x, int y);
    void setOnlyPonds(bool only) { m_onlyPonds = only; }
    void clear();
    /// From the end back to the first step; empty when there is no way.
    const std::vector<PathPoint>& getPath() const { return m_path; }
    int getPathPointSize() const { return sizeOf(m_path); }
    PathPoint getPathPoint(int index) const { return pointAt(m_path, index); }
    /// With corners cut where the straight way is free. Stays until another search finds a way.
    int getSmoothenedPathPointSize() const { return sizeOf(m_smoothedPath); }
    PathPoint getSmoothenedPathPoint(int index) const { return pointAt(m_smoothedPath, index); }

protected:
    friend class PathFindTask;

    void prepare(int startX, int startY, int endX, int endY, bool convertEnd);
    void iterativeSearch();
    void visitNeighbours(PathNode* node);
    void retrace(PathNode* end);
    void smoothenPath();
    bool isWayFree(const PathPoint& from, const PathPoint& to);
    int heuristic(int y, int x) const;
    static int getKey(int x, int y);
    PathPoint convertToCenter(PathNode* node);
    void stopSearch();
    /// Called by the worker as the last thing, or instead of it.
    void endSearch(int callback);
    /// Without points while a search runs.
    int sizeOf(const std::vector<PathPoint>& points) const { return m_isBusy ? 0 : static_cast<int>(points.size()); }
    PathPoint pointAt(const std::vector<PathPoint>& points, int index) const;

    bool m_includePonds;
    int m_width;
    int m_height;
    int m_searchWidth = 0; ///< with the added land, as the search began: another farm may come meanwhile
    int m_searchHeight = 0;
    int m_endX = -1;
    int m_endY = -1;
    engine::ScriptHandler m_passFunction;
    std::unordered_map<int, PathNode> m_nodes; ///< by tile
    std::vector<PathNode*> m_openList;         ///< a heap
    std::vector<PathPoint> m_path;
    std::vector<PathPoint> m_smoothedPath;
    std::vector<int> m_callbacks;
    Zentik::QMMutex m_callbackMutex;
    std::atomic<bool> m_isBusy{false};            ///< also while the search waits for a worker
    std::shared_ptr<std::atomic<bool>> m_isBegun; ///< set by whoever ends the wait, the worker or the finder
    int m_callback = 0;                           ///< of that search
    std::atomic<bool> m_isCancelled{false};
    bool m_convertEnd = true;
    bool m_onlyPonds = false;

    static inline int sm_nExpandWidth = 0;
    static inline int sm_nExpandHeight = 0;
};
