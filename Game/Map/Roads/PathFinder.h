#pragma once

#include "Library/Threading/QMMutex.h"

#include <atomic>
#include <map>
#include <string>
#include <vector>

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

private:
    int m_x;
    int m_y;
    int m_g;
    int m_h;
    PathNode* m_parent;
};

/// Puts the cheapest open tile first.
struct LessThanComp
{
    bool operator()(const PathNode* a, const PathNode* b) const
    {
        return a->getG() + a->getH() < b->getG() + b->getH();
    }
};

/// Finds ways over roads and ponds for pets and visitors, at once or on a worker thread. Scripts make it.
class PathFinder
{
public:
    /// Tiles, without the land that was added piece by piece.
    PathFinder(int width, int height, bool includePonds);
    /// Waits for a search that still runs.
    virtual ~PathFinder();
    /// Whether one can walk there.
    virtual bool evaluate(int x, int y);
    static void setExpandInfo(int expandWidth, int expandHeight);

    void findPath(int startX, int startY, int endX, int endY, bool convertEnd);
    /// The script function is called by update() when the search has ended.
    void findPathAsync(int startX, int startY, int endX, int endY, int callback, bool convertEnd);
    /// Another script function decides where one can walk, from now on.
    void findPathLua(int startX, int startY, int endX, int endY, int passFunction, int callback, bool convertEnd);
    /// Calls the functions of all searches that have ended.
    void update();
    void appendCallback(int callback);

    bool isPond(int x, int y);
    void setOnlyPonds(bool only) { m_onlyPonds = only; }
    void clear();
    const std::vector<PathPoint>& getPath() const { return m_path; }
    int getPathPointSize() const { return static_cast<int>(m_path.size()); }
    const PathPoint& getPathPoint(int index) const { return m_path[static_cast<size_t>(index)]; }
    /// With corners cut where the straight way is free.
    int getSmoothenedPathPointSize() const { return static_cast<int>(m_smoothedPath.size()); }
    const PathPoint& getSmoothenedPathPoint(int index) const { return m_smoothedPath[static_cast<size_t>(index)]; }

protected:
    friend class PathFindTask;

    void iterativeSearch();
    void smoothenPath();
    int heuristic(int y, int x) const;
    static std::string getKey(int x, int y);
    PathPoint convertToCenter(PathNode* node);

    bool m_includePonds;
    int m_width;
    int m_height;
    int m_startX = -1;
    int m_startY = -1;
    int m_endX = -1;
    int m_endY = -1;
    int m_passFunction = 0;
    std::vector<PathNode*> m_openList; ///< a heap; the tables own the nodes
    std::map<std::string, PathNode*> m_openTable;
    std::map<std::string, PathNode*> m_closedTable;
    std::vector<PathPoint> m_path;
    std::vector<PathPoint> m_smoothedPath;
    std::vector<int> m_callbacks;
    Zentik::QMMutex m_callbackMutex;
    std::atomic<bool> m_busy{false};
    bool m_convertEnd = true;
    bool m_onlyPonds = false;

    static inline int sm_nExpandWidth = 0;
    static inline int sm_nExpandHeight = 0;
};
