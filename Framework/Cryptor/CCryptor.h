#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

namespace Zentik
{
/// The base of all ciphers over one buffer. Holds the result until the next call.
class CCryptor
{
public:
    virtual size_t getProcessedBuffSize() const { return m_processed.size(); }
    /// Null while there is nothing.
    virtual const uint8_t* getProcessedBuffData() const { return m_processed.empty() ? nullptr : m_processed.data(); }
    virtual ~CCryptor() = default;

    /// How many blocks so many bytes need.
    size_t getStepsNum(size_t length) const { return (length + m_stepSize - 1) / m_stepSize; }
    /// Has no effect: the length before the blocks always has 64 bits.
    void setForceUse64Bit(bool force) { m_forceUse64Bit = force; }

protected:
    std::vector<uint8_t> m_processed;
    size_t m_stepSize = 8;
    bool m_forceUse64Bit = false;
};
}
