#pragma once

#include <string_view>

namespace engine
{
class Object;

/// Reads the content of a binary property list ("bplist00"), simple values as String objects. Null when it is broken.
Object* parseBinaryPropertyList(std::string_view bytes);
}
