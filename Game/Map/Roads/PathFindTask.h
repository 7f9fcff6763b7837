#pragma once

#include "Library/Threading/QMRunnable.h"

class PathFinder;

/// Runs one path search on a worker thread.
class PathFindTask : public Zentik::QMRunnable
{
public:
    PathFindTask(PathFinder* finder, int callback, int priority);
    ~PathFindTask() override;
    void Run() override;
    /// The finder has gone. Only while no worker can run the task.
    void forgetFinder() { m_finder = nullptr; }

protected:
    PathFinder* m_finder; ///< which waits for a task that runs
    int m_callback;
};
