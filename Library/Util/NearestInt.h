#pragma once

#include <limits>

/// The int that comes closest to a number: sums of values from outside may be larger than any int. No number gives 0.
/// Call it with the wider type, as in nearestInt(int64_t{count} + more).
template <class Number> constexpr int nearestInt(Number number)
{
    static_assert(sizeof(Number) > sizeof(int) || !std::numeric_limits<Number>::is_integer,
                  "this has overflown before");
    constexpr int least = std::numeric_limits<int>::min();
    constexpr int most = std::numeric_limits<int>::max();
    if (number >= static_cast<Number>(most))
        return most;
    if (number <= static_cast<Number>(least))
        return least;
    return number == number ? static_cast<int>(number) : 0;
}
