#pragma once

#include <string>
#include <string_view>

namespace engine
{
std::string encodeBase64(std::string_view bytes);

/// False for anything but whole Base64; white space between the letters is passed over.
bool decodeBase64(std::string_view text, std::string& bytes);
}
