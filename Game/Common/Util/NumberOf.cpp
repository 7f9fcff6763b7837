/*
 * Reads whole numbers out of engine objects by trying their types in turn, and looks numbers up in
 * plain lists. Bad input gives a default instead of an error.
 */
#include "Game/Common/Util/NumberOf.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/LuaStack.h"

#include <algorithm>

int numberOf(const engine::Object* value)
{
    if (const auto* const text = dynamic_cast<const engine::String*>(value))
        return text->toInt();
    if (const auto* const number = dynamic_cast<const engine::Integer*>(value))
        return number->getValue();
    const auto* const number = dynamic_cast<const engine::Double*>(value);
    return number ? engine::cutToInt(number->getValue()) : 0;
}

std::vector<int> numbersOf(const engine::Array* values)
{
    std::vector<int> numbers;
    // Elements that hold no number are kept as 0, so places match those in the array.
    for (int i = 0; values && i < values->count(); ++i)
        numbers.push_back(numberOf(values->objectAtIndex(i)));
    return numbers;
}

int numberAt(int place, const std::vector<int>& numbers)
{
    // The sign is tested first, since -1 as size_t would be huge.
    return place >= 0 && static_cast<size_t>(place) < numbers.size() ? numbers[static_cast<size_t>(place)] : 0;
}

int placeOf(int number, const std::vector<int>& numbers)
{
    // Of equal numbers the first counts: 4 in {4, 7, 4} is at 0.
    const auto found = std::find(numbers.begin(), numbers.end(), number);
    return found == numbers.end() ? -1 : static_cast<int>(found - numbers.begin());
}
