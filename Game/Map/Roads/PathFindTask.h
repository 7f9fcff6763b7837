#pragma once

#include "Library/Threading/QMRunnable.h"

class PathFinder;

/// Runs one path search on a worker thread.
class PathFindTask : public Zentik::QMRunnable
{
public:
    PathFindTask(PathFinder* finder, int callback, int priority);
    void Run() override;

protected:
    PathFinder* m_finder; ///< which waits for the task before it dies
    int m_callback;
};
