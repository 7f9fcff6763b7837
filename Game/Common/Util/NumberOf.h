#pragma once

#include <vector>

namespace engine
{
class Array;
class Object;
}

/// The whole number in a text or number object; 0 for null and for all others.
int numberOf(const engine::Object* value);
/// Those of a whole list, empty for null.
std::vector<int> numbersOf(const engine::Array* values);
/// 0 outside the list.
int numberAt(int place, const std::vector<int>& numbers);
/// -1 when it isn't there.
int placeOf(int number, const std::vector<int>& numbers);
