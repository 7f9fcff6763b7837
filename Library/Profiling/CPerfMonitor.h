#pragma once

#include "Engine/Base/Object.h"
#include "Library/Profiling/PerfSnapshot.h"

#include <cstdio>
#include <vector>

namespace Zentik
{
/// Writes the memory counters to a file of the log folder every second. For developers: the game never starts it.
class CPerfMonitor : public engine::Object
{
public:
    ~CPerfMonitor() override;

    void start();
    void stop();
    void onSample(float);

private:
    std::vector<PerfSnapshot> m_snapshots;
    std::FILE* m_file = nullptr;
};
}
