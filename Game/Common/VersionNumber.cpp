#include "Game/Common/VersionNumber.h"

#include <algorithm>
#include <cstdint>
#include <limits>

/// What is no digit doesn't count: "1.2b" is 1.2.
bool VersionNumber::init(const char* text)
{
    m_parts.clear();
    if (!text || !*text)
        return true;
    constexpr int64_t largest = std::numeric_limits<int>::max();
    int64_t part = 0;
    for (const char* character = text; *character; ++character)
    {
        if (*character >= '0' && *character <= '9')
            part = std::min(largest, part * 10 + (*character - '0'));
        // Nothing stands before a full stop at the beginning.
        if (*character != '.' || character == text)
            continue;
        m_parts.push_back(static_cast<int>(part));
        part = 0;
    }
    m_parts.push_back(static_cast<int>(part));
    return true;
}

int VersionNumber::compare(const VersionNumber& other) const
{
    const auto partOf = [](const VersionNumber& version, size_t index)
    { return index < version.m_parts.size() ? version.m_parts[index] : 0; };
    for (size_t i = 0; i < std::max(m_parts.size(), other.m_parts.size()); ++i)
        if (partOf(*this, i) != partOf(other, i))
            return partOf(*this, i) < partOf(other, i) ? -1 : 1;
    return 0;
}
