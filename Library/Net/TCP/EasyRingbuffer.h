#pragma once

#include <algorithm>
#include <atomic>
#include <cstddef>
#include <vector>

namespace easy
{
/// Bytes on their way from the one thread that writes to the one that reads. Neither waits for the other.
class EasyRingbuffer
{
public:
    explicit EasyRingbuffer(size_t size) : m_bytes(size) {}

    /// For the writer: how much fits now.
    size_t getRoom() const { return m_bytes.size() - (m_written - m_taken); }
    /// No more than fits.
    void write(const char* bytes, size_t count)
    {
        const size_t place = m_written % m_bytes.size();
        const size_t first = std::min(count, m_bytes.size() - place);
        std::copy_n(bytes, first, m_bytes.begin() + static_cast<ptrdiff_t>(place));
        std::copy_n(bytes + first, count - first, m_bytes.begin());
        m_written += count;
    }

    /// For the reader: copies bytes without taking them. False when there are fewer.
    bool pre_read(char* out, size_t count) const
    {
        if (m_written - m_taken < count)
            return false;
        const size_t place = m_taken % m_bytes.size();
        const size_t first = std::min(count, m_bytes.size() - place);
        std::copy_n(m_bytes.begin() + static_cast<ptrdiff_t>(place), first, out);
        std::copy_n(m_bytes.begin(), count - first, out + first);
        return true;
    }
    bool read(char* out, size_t count)
    {
        if (!pre_read(out, count))
            return false;
        m_taken += count;
        return true;
    }

private:
    std::vector<char> m_bytes;
    std::atomic<size_t> m_written{0}; ///< bytes since the beginning, like m_taken
    std::atomic<size_t> m_taken{0};
};
}
