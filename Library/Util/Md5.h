#pragma once

#include <string>
#include <string_view>

namespace Zentik
{
/// The MD5 digest of bytes as 32 lower-case hexadecimal digits.
std::string md5Hex(std::string_view bytes);
}
