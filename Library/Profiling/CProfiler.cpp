/*
 * Fills snapshots from the memory sampler and the engine's clock, unless sampling is switched off
 * or the snapshot is null.
 */
#include "Library/Profiling/CProfiler.h"

#include "Engine/Platform/Clock.h"
#include "Library/Profiling/CMemorySampler.h"
#include "Library/Profiling/CObjectTracker.h"
#include "Library/Profiling/PerfSnapshot.h"

namespace Zentik
{
// Both are defined here, where the sampler and the tracker are complete types, as unique_ptr needs
// to delete them.
CProfiler::CProfiler() = default;
CProfiler::~CProfiler() = default;

void CProfiler::sample(PerfSnapshot* snapshot)
{
    sampleMemory(snapshot);
    sampleTime(snapshot);
}

void CProfiler::sampleTime(PerfSnapshot* snapshot)
{
    if (!snapshot || !m_perfSampleEnabled)
        return;
    const int64_t now = engine::Clock::now();
    // Splits the clock's microseconds: 2,500,000 gives 2 seconds and 500,000 microseconds.
    snapshot->seconds = now / 1'000'000;
    snapshot->microseconds = static_cast<int32_t>(now % 1'000'000);
}

void CProfiler::sampleMemory(PerfSnapshot* snapshot)
{
    if (snapshot && m_perfSampleEnabled)
        getMemorySampler()->sample(snapshot);
}

CMemorySampler* CProfiler::getMemorySampler()
{
    // Nothing is built until somebody asks for it.
    if (!m_memorySampler)
        m_memorySampler = std::make_unique<CMemorySampler>();
    return m_memorySampler.get();
}

CObjectTracker* CProfiler::getObjectTracker()
{
    if (!m_objectTracker)
        m_objectTracker = std::make_unique<CObjectTracker>();
    return m_objectTracker.get();
}
}
