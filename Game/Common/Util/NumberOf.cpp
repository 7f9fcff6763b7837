#include "Game/Common/Util/NumberOf.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/LuaStack.h"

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
    for (int i = 0; values && i < values->count(); ++i)
        numbers.push_back(numberOf(values->objectAtIndex(i)));
    return numbers;
}
