#pragma once

#include <string>

/// Standard Base64, filled up with "=".
std::string base64_encode(const unsigned char* bytes, unsigned length);

/// The bytes held in a text. Stops at the first character that isn't Base64, "=" included.
std::string base64_decode(const std::string& text);
