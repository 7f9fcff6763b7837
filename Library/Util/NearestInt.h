#pragma once

#include <limits>

/// A number as an int, without its fraction. Numbers beyond the range of int give its largest or smallest value, NaN
/// gives 0. Call it with the wider type, as in nearestInt(int64_t{count} + more).
template <class Number> constexpr int nearestInt(Number number)
{
    static_assert(sizeof(Number) > sizeof(int) || !std::numeric_limits<Number>::is_integer,
                  "an int has overflowed before it comes here");
    constexpr int least = std::numeric_limits<int>::min();
    constexpr int most = std::numeric_limits<int>::max();
    if (number >= static_cast<Number>(most))
        return most;
    if (number <= static_cast<Number>(least))
        return least;
    return number == number ? static_cast<int>(number) : 0;
}
