#pragma once

#include <cstring>

namespace Zentik
{
/// Orders C texts by their bytes, despite its name.
struct token_equal_to
{
    bool operator()(const char* one, const char* other) const { return std::strcmp(one, other) < 0; }
};

/// The attribution tokens of the game's events, which differ for each sales channel.
class AdjustTokenConvert
{
public:
    /// Null for an event without one. The first known channel holds for the whole process.
    static const char* getAdjustToken(const char* channel, const char* eventName);
};
}
