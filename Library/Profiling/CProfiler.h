/*
 * Declares the source of all snapshots that the meters in this folder compare. It owns a memory
 * sampler and an object tracker, and holds one switch for each.
 */
#pragma once

#include <memory>

namespace Zentik
{
class CMemorySampler;
class CObjectTracker;
struct PerfSnapshot;

/// Takes snapshots of time and memory.
class CProfiler
{
public:
    CProfiler();
    virtual ~CProfiler();

    virtual bool getPerfSampleEnabled() const { return m_perfSampleEnabled; }
    virtual void setPerfSampleEnabled(bool enabled) { m_perfSampleEnabled = enabled; }
    // The profiler only keeps this flag and doesn't act on it itself.
    virtual bool getObjectTrackingEnabled() const { return m_objectTrackingEnabled; }
    virtual void setObjectTrackingEnabled(bool enabled) { m_objectTrackingEnabled = enabled; }

    /// These leave the snapshot as it is while sampling is off.
    void sample(PerfSnapshot* snapshot);
    void sampleTime(PerfSnapshot* snapshot);
    void sampleMemory(PerfSnapshot* snapshot);

    // Made at the first call and owned by the profiler, so callers must not delete them.
    CMemorySampler* getMemorySampler();
    CObjectTracker* getObjectTracker();

private:
    bool m_perfSampleEnabled = true;
    bool m_objectTrackingEnabled = false;
    std::unique_ptr<CMemorySampler> m_memorySampler;
    std::unique_ptr<CObjectTracker> m_objectTracker;
};
}
