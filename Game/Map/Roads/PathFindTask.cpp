#include "Game/Map/Roads/PathFindTask.h"

#include "Engine/Platform/NotBuiltYet.h"

PathFindTask::PathFindTask(PathFinder* finder, int callback, int priority)
    : QMRunnable(priority), m_finder(finder), m_callback(callback)
{
    NOT_BUILT_YET;
}

void PathFindTask::Run()
{
    NOT_BUILT_YET;
}
