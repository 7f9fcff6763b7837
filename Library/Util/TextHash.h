#pragma once

#include <cstdint>
#include <cstring>

/// Hash of C texts for unordered maps.
struct my_Hash_Func
{
    size_t operator()(const char* text) const
    {
        uint32_t hash = 0;
        for (; *text; ++text)
            hash = hash * 131 + static_cast<unsigned char>(*text);
        return hash & 0x7FFFFFFF;
    }
};

/// Equality of C texts for unordered maps.
struct my_equal_to
{
    bool operator()(const char* one, const char* other) const { return std::strcmp(one, other) == 0; }
};
