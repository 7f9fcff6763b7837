#pragma once

#include <cstddef>
#include <vector>

namespace Zentik
{
/// A byte array that grows as it is appended to.
class Buffer : public std::vector<char>
{
public:
    Buffer() = default;
    /// Starts with this many zero bytes.
    explicit Buffer(int size) : std::vector<char>(size > 0 ? static_cast<size_t>(size) : 0) {}

    void append(const void* bytes, size_t length)
    {
        if (!bytes || !length)
            return;
        const char* const first = static_cast<const char*>(bytes);
        insert(end(), first, first + length);
    }
};
}
