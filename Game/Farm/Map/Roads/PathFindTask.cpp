#include "Game/Farm/Map/Roads/PathFindTask.h"

#include "Game/Farm/Map/Roads/PathFinder.h"

PathFindTask::PathFindTask(PathFinder* finder, int callback, int priority)
    : QMRunnable(priority), m_finder(finder), m_callback(callback)
{
    m_finder->m_isBegun = m_isBegun;
    m_finder->m_callback = callback;
    m_finder->m_isBusy = true;
}

PathFindTask::~PathFindTask()
{
    if (!m_isBegun->exchange(true)) // the pool has refused the task
        m_finder->m_isBusy = false;
}

void PathFindTask::Run()
{
    if (!m_isBegun->exchange(true))
    {
        m_finder->iterativeSearch();
        m_finder->endSearch(m_callback); // from here on the finder may die at any time
    }
    delete this;
}
