#pragma once

#include <string>

namespace Zentik
{
class CEncoding
{
public:
    /// The text with every space as "%20". Null changes nothing.
    static void urlEncoding(const char* text, std::string& out);
};

/// Everything but ASCII letters and digits as "%" and two hexadecimal digits.
std::string urlEncode(const std::string& text);
std::string urlDecode(const std::string& text);
/// The text as it is unless it is to be encoded.
std::string encode(const std::string& text, bool encodes);

/// -1 for anything but a hexadecimal digit.
int hexToInt(char digit);
/// Two digits for each byte, in small letters.
std::string toHex(const unsigned char* bytes, size_t length);

/// Replaces "\x" and two hexadecimal digits by their byte, and takes out bells.
void parseUnicode(std::string& text);

/// Whether the host of a URL is a plain number address that a path follows.
bool isUrlIPString(const std::string& url);
}
