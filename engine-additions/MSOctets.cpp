/*
 * Growth goes through Reserve, which PushBack calls before it inserts, so appending many small
 * values moves the bytes only now and then.
 */
#include "engine-additions/MSOctets.h"

#include <algorithm>
#include <bit>

namespace
{
constexpr size_t smallestCapacity = 16;
}

void MSOctets::Reserve(size_t capacity)
{
    // A request for 5 gives 16, and one for 17 gives 32.
    if (capacity > Capacity())
        m_bytes.reserve(std::bit_ceil(std::max(capacity, smallestCapacity)));
}

void MSOctets::Erase(size_t from, size_t to)
{
    // An end past the last byte is clipped, and an empty or reversed range removes nothing.
    to = std::min(to, Size());
    if (from < to)
        m_bytes.erase(m_bytes.begin() + static_cast<std::ptrdiff_t>(from),
                      m_bytes.begin() + static_cast<std::ptrdiff_t>(to));
}

void MSOctets::Replace(const void* bytes, size_t count)
{
    const auto* const first = static_cast<const char*>(bytes);
    m_bytes.assign(first, first + count);
}

void MSOctets::PushBack(const void* bytes, size_t count)
{
    Reserve(Size() + count);
    const auto* const first = static_cast<const char*>(bytes);
    m_bytes.insert(m_bytes.end(), first, first + count);
}
