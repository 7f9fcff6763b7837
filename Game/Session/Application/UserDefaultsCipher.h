#pragma once

#include <string>
#include <string_view>

/// The two halves of the cipher for values that are stored on the device; see UserDefaults::setCipher.
bool userDefaultsEncrypt(std::string_view plain, std::string& stored);
/// False for a value that is not enciphered.
bool userDefaultsDecrypt(std::string_view stored, std::string& plain);
