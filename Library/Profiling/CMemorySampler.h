#pragma once

#include <cstdint>

namespace Zentik
{
struct MemorySnapshot;

/// Fills memory counters where the platform can tell them. This one can't.
class CMemorySampler
{
public:
    virtual ~CMemorySampler() = default;

    virtual uint32_t getPhysicalMemory() const { return m_physicalMemory; }
    virtual uint32_t getUserMemory() const { return m_userMemory; }
    void sample(MemorySnapshot*) {}

private:
    uint32_t m_physicalMemory = 0;
    uint32_t m_userMemory = 0;
};
}
