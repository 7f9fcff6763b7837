/*
 * Defines the path search that PathFindTask runs. Tests answer false and costs zero after the
 * NOT_BUILT_YET marker.
 */
#include "Game/Map/Roads/PathFinder.h"

#include "Engine/Platform/NotBuiltYet.h"

// Start and end stay at -1, as the header sets them.
PathFinder::PathFinder(int width, int height, bool includePonds)
    : m_includePonds(includePonds), m_width(width), m_height(height)
{
    NOT_BUILT_YET;
}

PathFinder::~PathFinder() = default;

bool PathFinder::evaluate(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void PathFinder::setExpandInfo(int, int)
{
    NOT_BUILT_YET;
}

void PathFinder::findPath(int, int, int, int, bool)
{
    NOT_BUILT_YET;
}

void PathFinder::findPathAsync(int, int, int, int, int, bool)
{
    NOT_BUILT_YET;
}

void PathFinder::findPathLua(int, int, int, int, int, int, bool)
{
    NOT_BUILT_YET;
}

void PathFinder::update()
{
    NOT_BUILT_YET;
}

void PathFinder::appendCallback(int)
{
    NOT_BUILT_YET;
}

bool PathFinder::isPond(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void PathFinder::clear()
{
    NOT_BUILT_YET;
}

// PathFindTask::Run() calls this on a worker thread, before it passes the callback on.
void PathFinder::iterativeSearch()
{
    NOT_BUILT_YET;
}

void PathFinder::smoothenPath()
{
    NOT_BUILT_YET;
}

// The header names y first and x second, unlike its neighbours; both are int, so the compiler
// accepts a swap.
int PathFinder::heuristic(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

std::string PathFinder::getKey(int, int)
{
    NOT_BUILT_YET;
    return {};
}

PathPoint PathFinder::convertToCenter(PathNode*)
{
    NOT_BUILT_YET;
    return {};
}
