#pragma once

#include <initializer_list>
#include <string>

namespace Zentik
{
/// The text for a key with its numbered parameters filled in. It lasts until the end of the frame.
const char* getFilledText(const char* key, std::initializer_list<std::string> values);
}
