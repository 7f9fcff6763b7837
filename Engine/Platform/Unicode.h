#pragma once

#include <string>
#include <string_view>

namespace engine
{

/// Between the encodings of Unicode. What is malformed becomes U+FFFD.
std::u16string toUtf16(std::string_view utf8);
std::u32string toUtf32(std::string_view utf8);
std::string toUtf8(std::u16string_view utf16);
std::string toUtf8(std::u32string_view utf32);

/// Where the last character of the text starts; 0 for an empty text.
size_t lastCharacter(std::string_view utf8);
int countCharacters(std::string_view utf8);
/// Bytes of the first characters; of all when there are no more.
size_t prefixLength(std::string_view utf8, int characters);

}
