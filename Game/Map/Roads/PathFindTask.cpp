#include "Game/Map/Roads/PathFindTask.h"

#include "Game/Map/Roads/PathFinder.h"

#include <utility>

PathFindTask::PathFindTask(PathFinder* finder, int callback, int priority)
    : QMRunnable(priority), m_finder(finder), m_callback(callback)
{
    m_finder->m_task = this;
}

PathFindTask::~PathFindTask()
{
    if (m_finder) // the pool has refused or dropped the task
        m_finder->m_task = nullptr;
}

void PathFindTask::Run()
{
    if (m_finder)
    {
        m_finder->iterativeSearch();
        // From here on the finder may die at any time.
        std::exchange(m_finder, nullptr)->endSearch(m_callback);
    }
    delete this;
}
