#pragma once

#include "Library/Threading/QMRunnable.h"

#include <atomic>
#include <memory>

class PathFinder;

/// Runs one path search on a worker thread.
class PathFindTask : public Zentik::QMRunnable
{
public:
    PathFindTask(PathFinder* finder, int callback, int priority);
    ~PathFindTask() override;
    void Run() override;

protected:
    PathFinder* m_finder; ///< waits for a search that has begun, and may be gone in any other case
    int m_callback;
    std::shared_ptr<std::atomic<bool>> m_isBegun = std::make_shared<std::atomic<bool>>(false);
};
